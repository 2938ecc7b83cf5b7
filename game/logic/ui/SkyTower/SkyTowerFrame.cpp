// The way up the sky tower: which floor is next, who has come highest, and what the hero learns there.

#include <algorithm>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Activity/FinalBoss/BossExplainFrame.h"
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/SkyTower/TowerScene.h"
#include "game/logic/ui/SkyTower/TowerTopThree.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FullBalckFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr auto INFO = "CampaignInfoFrame";
constexpr int BLACK = 500;
constexpr opSkyTowerRewardChoose LEARNERS[] = {playerExp, petExp};
constexpr const char* LOCKED[] = {"describ", "start", "team", "restart", "tips_bg", "return"};

SkyTower& tower() { return GetActivity<SkyTower>(); }

struct SkyTowerFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("TITLE_TIANKONGZHITA", Layer::Top);
    CreateElem({
        control<TowerScene>("scene", {0, 62, 640, 895}).untouched(),
        panel("floor", "tips", {205, 78, 230, 104}),
        label("cur_layer_title", "ht_20_cc_stroke", {0, 8, 230, 28})
            .in("floor")
            .says("TOWER_CURRENT_LAYER")
            .colour("gold"),
        area("cur_layer", {75, 38, 80, 56}).in("floor"),
        button("describ", "TKZTshuoMing", {576, 78, 50, 50}, &SkyTowerFrame::onRules),
        control<TowerTopThree>("renkWnd", {394, 196, 230, 190}).on(MOUSE_UP, &SkyTowerFrame::onRankClick),
        panel("prizeChooseWnd", "tips", {16, 196, 220, 130}),
        label("choose_title", "ht_18_cc_stroke", {0, 6, 220, 28})
            .in("prizeChooseWnd")
            .says("SKYTOWER_CURPRIZE")
            .colour("gold"),
        tab("learners", &SkyTowerFrame::onClickPrize),
        checkBox("title_1", "beibaotab", {12, 38, 196, 40})
            .in("prizeChooseWnd")
            .of("learners")
            .says("SKYTOWER_PLYAER_EXP", "ht_18_cc_stroke"),
        checkBox("title_2", "beibaotab", {12, 82, 196, 40})
            .in("prizeChooseWnd")
            .of("learners")
            .says("SKYTOWER_PET_EXP", "ht_18_cc_stroke"),
        label("server_tips", "ht_18_cc_stroke", {40, 650, 560, 38}).onPanel("zhiTiao").colour("lime"),
        button("tips_bg", "zhiTiao", {40, 692, 560, 44}, &SkyTowerFrame::onPrizes).inFont("ht_20_cc_stroke"),
        button("start", "anNiu2_default", {24, 752, 190, 78}, &SkyTowerFrame::onStartGame).says("BTN_DANRENKAISHI"),
        button("team", "anNiu2_default", {225, 752, 190, 78}, &SkyTowerFrame::onClickTeam).says("BTN_KAISHIZUDUI"),
        button("restart", "anNiu2_default", {426, 752, 190, 78}, &SkyTowerFrame::onRestartGame).says("TOWER_RESET"),
        button("fastBtn", "anNiu2_default", {24, 846, 190, 78}, &SkyTowerFrame::onClickFastJump)
            .says("SKYTOWER_FAST_JUMP"),
    });
    elem("team").setGrey(true);  // so far everybody climbs alone
    elem("return").toFront();    // the scene fills the whole screen
    refreshOn(DAILY_ACTIVITY_RECORD_UPDATE, HERO_INFO_UPDATE, EXCITE_DATA);
    whileShown(DAILY_ACTIVITY_ENTER_FLOOR, &SkyTowerFrame::onSureStartGame);
    whileShown(SKYTOWER_TOP_RANK, &SkyTowerFrame::onTopRankEvent);
  }

  void onShow() override {
    choice = record().saveChooseType;
    setAllBtnEnable(true);
    SlideWnd::onShow();
    askForPrizes();
    Send<C2G_GET_DAILY_RANK>();
  }
  void onHide() override {
    sendSavePrizeTypeToServer();
    countUp.stop();
    scene().stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    if (hasFloorPassed() && WngMrg::getInstance().isVisible(INFO)) exitFloor();
    if (!countUp.isLive() && canClick) drawFloor(record().nextFloor());
    elem<Tab>("learners").select(int(std::ranges::find(LEARNERS, choice) - LEARNERS));
    const int own = tower().getNearFloorByCurFloor(), server = tower().getServerNearFloor();
    elem("tips_bg").setTitle(own ? Localize_cns("SKYTOWER_FLOOR_GET_PRIZE", own) : Localize_cns("SKYTOWER_PRIZES"));
    elem("server_tips").setVisible(server);
    elem("server_tips")
        .setTitle(server ? Localize_cns("CHAMPION_SERVER_FIRST") + Localize_cns("SKYTOWER_FLOOR_GET_PRIZE", server)
                         : "");
  }

  void drawFloor(int floor) {
    shownFloor = floor;
    auto& box = elem("cur_layer");
    const Size size = DrawImageBoxNumberString(box, "num_", floor);
    box.setPos((elem("floor").w() - size.w) / 2, box.y());
    box.setSize(size.w, size.h);
  }

  // While the scene plays, nothing of it may be touched.
  void setAllBtnEnable(bool enable) {
    canClick = enable;
    for (const char* name : LOCKED) elem(name).setEnabled(enable);
  }

  // --- onto a floor

  void onStartGame() {
    const std::tm now = Engine::current().clock.local(GetServerTime());
    if (now.tm_hour == 23 && now.tm_min >= 55) return tip("SKYTOWER_RESET_TIPS");
    if (record().nextFloor() > opSkyTowerMaxFloor) return tip("SKYTOWER_MORE_FLOOR_NO_OPEN");
    sendSavePrizeTypeToServer();
    clickEnterGame = true;
    Send<C2G_DAILY_ENTER_FLOOR>();
  }

  void onSureStartGame() {
    if (!std::exchange(clickEnterGame, false) || !canClick) return;
    setAllBtnEnable(false);
    scene().onEnterTower({&SkyTowerFrame::showFloor, this});
  }

  // Midnight has led the hero back to the foot of the tower while he stood before a fight.
  static bool hasFloorPassed() {
    return tower().inside && tower().getFloorData() && record().nextFloor() < tower().getFloorData()->currentFloor;
  }

  void showFloor() {
    if (!isVisible() || !tower().getFloorData()) return;
    tower().inside = true;
    if (hasFloorPassed()) return exitFloor();
    tower().enterFloor = {&SkyTowerFrame::showFloor, this};
    tower().onOutFloorNextFloor = {&SkyTowerFrame::onOutFloorNextFloor, this};
    const G2C_DAILY_ENTER_FLOOR& floor = *tower().getFloorData();
    FightPreview fight{.enemy = {floor.enemy.begin(), floor.enemy.end()}, .camLevel = floor.camLevel};
    for (const int32_t entry : floor.prize) fight.prize.push_back(std::to_string(entry));
    showCampaignInfoFrame({.showType = ShowType::SkyTower,
                           .preview = std::move(fight),
                           .fight = {[] { Send<C2G_DAILY_FIGHT>(); }},
                           .back = {[this] {
                                      showFullBalckFrame(BLACK, {&SkyTowerFrame::exitFloor, this});
                                    },
                                    this},
                           .edit = {[] { showEmbattleFrame(BattleQueueType::DailySix); }},
                           .firstPlayer = floor.first});
  }

  void leaveFloor() {
    tower().inside = false;
    WngMrg::getInstance().hideWindow(INFO);
  }
  void exitFloor() {
    leaveFloor();
    scene().onOutTower({[this] {
                          setAllBtnEnable(true);
                          refresh();
                        },
                        this});
  }

  // The record of the won floor arrives while the hero comes out.
  void onOutFloorNextFloor() {
    leaveFloor();
    if (!isVisible()) return;
    setAllBtnEnable(false);
    scene().onOutTower({[this] {
                          const int floors = record().jumpFloor;
                          refreshFloorAnimation(TowerScene::climbTime(floors) / std::max(floors, 1));
                          askForPrizes();
                          scene().climb(floors, {[this] { setAllBtnEnable(true); }, this});
                        },
                        this});
  }

  void refreshFloorAnimation(int step) {
    drawFloor(record().currentFloor);
    countUp.start(
        step, {[this] { shownFloor < record().nextFloor() ? drawFloor(shownFloor + 1) : countUp.stop(); }, this}, true);
  }

  // --- around the climb

  void onClickTeam() { tellNotOpen(); }
  void onRules() { showBossExplainFrame("skyTower"); }
  void onPrizes() { openWindow("SkyTowerServerPrizeFrame"); }
  void onRankClick() {
    if (canClick) openWindow("SkyTowerRankFrame");
  }
  void onTopRankEvent(const G2C_SKYTOWER_TOP_RANK& rank) { elem<TowerTopThree>("renkWnd").show(rank); }

  void onRestartGame() {
    if (record().resets <= 0) {
      if (VipSystem::GetVipLevel() >= TOWER_RESETS_FROM_VIP) return tip("SKYTOWER_VIP_COUNT1");
      return ask(Localize_cns("SKYTOWER_VIP_COUNT", TOWER_RESETS_FROM_VIP), [] { showPayFrame(); });
    }
    if (record().currentFloor == 0) return tip("SKYTOWER_FLOOR_ONE");
    ask(Localize_cns("TOWER_RESET_CONFIRM"), [] { Send<C2G_DAILY_RESET_RECORD>(); });
  }

  void onClickFastJump() {
    if (VipSystem::GetVipLevel() < TOWER_FAST_JUMP_VIP) return tip("SKYTOWER_FAST_JUMP_TIPS", TOWER_FAST_JUMP_VIP);
    sendSavePrizeTypeToServer();
    Send<C2G_SKY_GET_ALL_PRIZE>();
  }

  void onClickPrize(const GuiArgs& args) {
    if (!CampaignSystem::getInstance().isCampaignPass(TOWER_CHOICE_STAGE))
      tip("SKYTOWER_CAN_CHOOSE_PRIZE", CampaignSystem::getInstance().getCampaignName(TOWER_CHOICE_STAGE));
    else if (canClick)
      choice = LEARNERS[args.index];
    refresh();
  }
  void sendSavePrizeTypeToServer() {
    if (choice != record().saveChooseType) Send<C2G_SKYTOWER_REWARD_CHOOSE>({choice});
  }

  static void askForPrizes() {
    for (const char* kind : {"singletower", "servertower"}) Send<C2G_EXCITE_DATA>({kind});
  }
  static const G2C_DAILY_RECORD& record() { return tower().getFloorRecord(); }
  TowerScene& scene() const { return elem<TowerScene>("scene"); }

  opSkyTowerRewardChoose choice = petExp;
  bool canClick = true, clickEnterGame = false;
  int shownFloor = 0;
  TimerOwner countUp;
};

REGISTER_WND(SkyTowerFrame, {.stopsHero = true});
const RegisterMenuButton TOWER({.menu = "SecondMenuFrame",
                                .name = "skyTower",
                                .titleKey = "TITLE_TIANKONGZHITA",
                                .image = "menu_taijie",
                                .order = 12,
                                .window = "SkyTowerFrame",
                                .function = GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA});
const NoticeJump FROM_A_NOTICE(SKY_TOWER, [] { openWindow("SkyTowerFrame"); });

}  // namespace
