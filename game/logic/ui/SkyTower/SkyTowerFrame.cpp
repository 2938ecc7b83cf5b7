// The way up the sky tower: which floor is next, who has come highest, and what the hero learns there. He climbs alone,
// with a team, or by itself.

#include <algorithm>
#include <utility>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/InputLock.h"
#include "game/logic/team/HeldUp.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/SkyTower/SkyTowerMapFrame.h"
#include "game/logic/ui/SkyTower/SkyTowerPopups.h"
#include "game/logic/ui/SkyTower/TowerScene.h"
#include "game/logic/ui/SkyTower/TowerTopThree.h"
#include "game/logic/ui/Team/TeamFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/Team/TeamQuestions.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr const char* LOCKED[] = {"describ", "start", "team", "restart", "tips_bg", "autoStartBtn", "return"};
constexpr const char* PRIZES[] = {"singletower", "servertower"};
constexpr opSkyTowerRewardChoose LEARNERS[] = {playerExp, petExp};
constexpr auto BUTTON_FONT = "ht_20_cc";
constexpr int AUTO_LEVEL = 30;
constexpr int AUTO_COUNT = 4;  // a second each, the last of which begins
constexpr int REST = 150;      // milliseconds before the window slides away

SkyTower& tower() { return GetActivity<SkyTower>(); }
const TeamSystem& team() { return TeamSystem::getInstance(); }

struct SkyTowerFrame final : SlideWnd {
  SkyTowerFrame() { comesFrom = 0; }
  void init() override { RegisterEvent(DAILY_ACTIVITY_ENTER_FLOOR, &SkyTowerFrame::onSureStartGame, this); }

  void onLoad() override {
    buildScreen("", {.look = "Wnd/template10"});
    CreateElem({
        area("bg_window", {0, 65, 640, 895}),
        control<TowerScene>("scene", {0, 0, 640, 895}).in("bg_window"),
        panel("board", "tips", {4, 684, 632, 276}).untouched(),
        panel("history_bg", "biaoTiLan", {0, 0, 640, 65}).untouched(),
        label("history_title", "ht_28_cc_stroke", {0, 0, 640, 62}).says("TITLE_TIANKONGZHITA").untouched(),
        panel("floor", "tips", {205, 76, 230, 100}).untouched(),
        label("cur_layer_title", "ht_20_cc_stroke", {0, 8, 230, 28})
            .in("floor")
            .says("TOWER_CURRENT_LAYER")
            .colour("gold"),
        area("cur_layer", {75, 36, 80, 50}).in("floor"),
        button("describ", "TKZTshuoMing", {576, 78, 50, 50}, &SkyTowerFrame::onRules),
        panel("tips_panel", "zhiTiao", {14, 347, 460, 94}).untouched(),
        richText("skyTowerTips", {24, 353, 592, 90}).untouched(),
        control<TowerTopThree>("renkWnd", {16, 446, 230, 190}).on(MOUSE_UP, &SkyTowerFrame::onRankClick),
        panel("prizeChooseWnd", "tips", {404, 446, 220, 108}),
        panel("title_", "zhiTiao", {12, 12, 196, 40})
            .in("prizeChooseWnd")
            .repeated(int(std::size(LEARNERS)), 1, {0, 44})
            .on(MOUSE_UP, &SkyTowerFrame::onClickPrize),
        picture("image_", "gou", {6, 4, 32, 32}).in("title_").untouched(),
        label("learner", "ht_18_cc_stroke", {38, 0, 152, 40}).in("title_").untouched(),
        picture("server_tips_bg", "duiHuaKuang", {110, 650, 420, 38}).untouched(),
        label("server_tips", "ht_18_cc", {0, 0, 420, 27}).in("server_tips_bg").colour("black"),
        button("tips_bg", "zhiTiao", {40, 692, 560, 46}, &SkyTowerFrame::onPrizes),
        label("tips", "ht_20_cc_stroke", {0, 0, 560, 46}).in("tips_bg").untouched(),
        button("start", "anNiu2_default", {24, 752, 190, 78}, &SkyTowerFrame::onStartGame),
        picture("start_icon", "TB_zhanDou", {14, 20, 36, 36}).in("start").untouched(),
        button("team", "anNiu2_default", {225, 752, 190, 78}, &SkyTowerFrame::onClickTeam),
        picture("team_icon", "wjcd_icon3", {10, 20, 36, 36}).in("team").untouched(),
        button("restart", "anNiu2_default", {426, 752, 190, 78}, &SkyTowerFrame::onRestartGame).says("TOWER_RESET"),
        panel("reset_bg", "zhiTiao", {426, 758, 190, 66}).untouched(),
        label("reset_tips", "ht_18_cc_stroke", {426, 762, 190, 30}).says("SKYTOWER_VIP_RESET_TIPS1").untouched(),
        label("reset_tips1", "ht_18_cc_stroke", {426, 790, 190, 30}).colour("gold").untouched(),
        area("fastWnd", {24, 846, 190, 78}),
        button("fastBtn", "anNiu2_default", {0, 0, 190, 78}, &SkyTowerFrame::onClickFastJump).in("fastWnd"),
        label("fastContent", BUTTON_FONT, {0, 0, 190, 78}).in("fastBtn").says("SKYTOWER_FAST_JUMP").untouched(),
        area("autoStart_wnd", {225, 846, 190, 78}),
        button("autoStartBtn", "anNiu2_default", {0, 0, 190, 78}, &SkyTowerFrame::onClickAutoStart).in("autoStart_wnd"),
        label("autoStartContent", BUTTON_FONT, {0, 0, 190, 78})
            .in("autoStartBtn")
            .says("SKYTOWER_CONTENT2")
            .untouched(),
    });
    elem("return").toFront();          // the scene fills the whole screen
    const std::string indent(6, ' ');  // beside their icons
    elem("start").setTitle(indent + Localize_cns("BTN_DANRENKAISHI"));
    elem("team").setTitle(indent + Localize_cns("BTN_KAISHIZUDUI"));
    elem("learner1").setTitle(Localize_cns("SKYTOWER_PLYAER_EXP"));
    elem("learner2").setTitle(Localize_cns("SKYTOWER_PET_EXP"));
    auto& tips = elem<RichDisplayer>("skyTowerTips");
    AddRdContent(tips,
                 Localize_cns("TEAM_TIPS_EASY") + "#br" + Localize_cns("TEAM_TIPS_EASY1") + "#br" +
                     Localize_cns("TEAM_TIPS_EASY3"),
                 {.defalut_font = "ht_20_lc_stroke_ublack", .default_color = "navajowhite"});
    const float below = tips.y() + tips.textSize().h;
    const float margin = tips.y() - elem("tips_panel").y();  // below the last row, too, behind what stands there
    elem("tips_panel").setSize(elem("tips_panel").w(), below + margin - elem("tips_panel").y());
    for (const char* panel : {"renkWnd", "prizeChooseWnd"}) elem(panel).setPos(elem(panel).x(), below);
    elem("reset_tips1").setTitle(Localize_cns("SKYTOWER_VIP_RESET_TIPS2", TOWER_RESETS_FROM_VIP[0]));
    addRedDot(elem("tips_bg"));
    refreshOn(DAILY_ACTIVITY_RECORD_UPDATE, HERO_INFO_UPDATE, EXCITE_DATA, TEAM_INFO_UPDATE);
    whileShown(DAILY_ACTIVITY_RECORD_UPDATE, &SkyTowerFrame::endCount);
    whileShown(NEXT_SECOND, &SkyTowerFrame::showWhetherOpen);
    whileShown(SKYTOWER_PRIZE_CHOOSE, &SkyTowerFrame::updateSavePrizeType);
    whileShown(SKYTOWER_TOP_RANK, &SkyTowerFrame::onTopRankEvent);
    whileShown(TEAM_ADD, &SkyTowerFrame::firstAddTeam);
    whileShown(TEAM_INFO_UPDATE, &SkyTowerFrame::onTeamInfo);
    whileShown(ROOTWINDOW_MOUSE_DOWN, &SkyTowerFrame::resetAutoTimer);
  }

  void onShow() override {
    curChoosePrizeType = record().saveChooseType;
    setAllBtnEnable(true);
    scene().begin();
    SlideWnd::onShow();
  }
  void askServer() override {
    for (const char* kind : PRIZES)
      if (!GetActivity<ExcitePrizes>().isKnown(kind)) Send<C2G_EXCITE_DATA>({kind});
    Send<C2G_GET_DAILY_RANK>();
  }
  void onHide() override {
    sendSavePrizeTypeToServer();
    GuideSystem::getInstance().leaveWaiting(CLIMB_TIPS);
    jumpFloorTimer.stop();
    rest.stop();
    SetGlobalInputStatus(true, "SkyTowerFrame");
    scene().stop();
    SlideWnd::onHide();
    if (const auto withTeam = std::exchange(arrivesWithTeam, {})) onFloor(*withTeam);
  }

  void refresh() override {
    if (!jumpFloorTimer.isLive() && canClick) drawFloor(record().nextFloor());
    elem("fastBtn").setGrey(skipRefusal() || tower().isAtBest());
    for (size_t i = 0; i < std::size(LEARNERS); ++i) {
      elem("image_", i).setVisible(LEARNERS[i] == curChoosePrizeType);
      elem("title_", i).setGrey(!mayChoose());
    }
    const int own = tower().getNearFloorByCurFloor(), server = tower().getServerNearFloor();
    elem("tips_bg").child("btnTips")->setVisible(tower().floorWhosePrizeWaits());
    elem("tips").setTitle(own ? Localize_cns("SKYTOWER_FLOOR_GET_PRIZE", own) : Localize_cns("CHAMPION_STORE"));
    elem("server_tips_bg").setVisible(server);
    if (server)
      elem("server_tips")
          .setTitle(Localize_cns("CHAMPION_SERVER_FIRST") + Localize_cns("SKYTOWER_FLOOR_GET_PRIZE", server));
    scene().updatePlayerWnd();
    const bool mayStartOver = towerResets(VipSystem::GetVipLevel());
    elem("restart").setVisible(mayStartOver);
    elem("restart").setGrey(restartRefusal());
    showWhetherOpen();
    for (const char* note : {"reset_bg", "reset_tips", "reset_tips1"}) elem(note).setVisible(!mayStartOver);
  }

  void showWhetherOpen() {  // until shortly before midnight
    elem("start").setGrey(startRefusal());
    elem("autoStartBtn").setGrey(autoRefusal());
  }

  void drawFloor(int floor) {  // there is none above the last
    shownFloor = floor;
    const bool isTop = floor > opSkyTowerMaxFloor;
    elem("cur_layer_title").setTitle(Localize_cns(isTop ? "SKYTOWER_TOP" : "TOWER_CURRENT_LAYER"));
    drawNumberInMiddle(elem("cur_layer"), "num_", std::min(floor, opSkyTowerMaxFloor));
  }

  // While the scene plays, nothing but the leap may be touched. The buttons keep their colours: they refuse nothing.
  void setAllBtnEnable(bool enable) {
    if (!enable) sendSavePrizeTypeToServer();
    canClick = enable;
    for (const char* name : LOCKED) elem(name).setPassesTouches(!enable);
  }

  // --- onto a floor, and back

  static const char* refusal() {
    if (isTowerSwept(Engine::current().clock.local(GetServerTime()))) return "SKYTOWER_RESET_TIPS";
    return record().nextFloor() > opSkyTowerMaxFloor ? "SKYTOWER_MORE_FLOOR_NO_OPEN" : nullptr;
  }
  static const char* startRefusal() {
    const char* why = refusal();
    return !why && follows() ? "TEAM_MEMBER_NO_DO" : why;
  }
  bool onStartGame() {
    if (const char* why = startRefusal()) return tip(why), false;
    if (team().isHaveTeam()) return showTeamStep(), false;
    enterFloor();
    return true;
  }
  void enterFloor() {
    Send<C2G_DAILY_ENTER_FLOOR>();
    clickEnterGame = true;
  }

  // A member follows his captain, from wherever he is, and even while the scene still plays. So does whoever has asked:
  // the end of what he was in before, or a battle, may have hidden this window meanwhile.
  void onSureStartGame() {
    const bool asked = std::exchange(clickEnterGame, false), withTeam = team().isHaveTeam();
    if (!isVisible()) return tower().isInside() || !(asked || withTeam) ? void() : onFloor(withTeam);
    if (!asked && !isMember()) return;
    if (!canClick) scene().stop();
    jumpFloorTimer.stop();
    WngMrg::getInstance().hideWindow("TeamMemberFrame");
    setAllBtnEnable(false);
    arrivesWithTeam = team().isHaveTeam();
    scene().onEnterTower({&SkyTowerFrame::hideWnd, this});
  }

  void onFloor(bool withTeam) { showTowerFloor(withTeam, {&SkyTowerFrame::onOutTower, this}); }

  // The record of a won floor arrives while the hero comes out.
  void onOutTower(bool won) {
    showWnd();
    if (!isVisible()) return;
    if (won) drawFloor(tower().getFloorData()->currentFloor);
    setAllBtnEnable(false);
    scene().onOutTower({[this, won] { won ? climb() : onArrived(false); }, this});
  }
  void climb() {
    const int floors = record().jumpFloor;
    refreshFloorAnimation(TowerScene::climbTime(floors));
    for (const char* kind : PRIZES) Send<C2G_EXCITE_DATA>({kind});
    scene().climb(floors, {[this] { onArrived(true); }, this});
  }
  void onArrived(bool won) {
    setAllBtnEnable(true);
    refresh();
    if (won && tower().getAutoFight()) return restartAuto();
    if (team().isHaveTeam()) showTeamStep();
    if (const int box = tower().getBoxInfo()) showSkyTowerGetPrizeFrame(box);  // won with a team
  }

  void refreshFloorAnimation(int animationTime) {
    const int step = animationTime / std::max(record().jumpFloor, 1);
    drawFloor(record().currentFloor);
    jumpFloorTimer.start(
        step, {[this] { shownFloor < record().nextFloor() ? drawFloor(shownFloor + 1) : jumpFloorTimer.stop(); }, this},
        true);
  }
  void endCount() {  // he has come further meanwhile
    if (!jumpFloorTimer.isLive()) return;
    jumpFloorTimer.stop();
    drawFloor(record().nextFloor());
  }

  // --- with a team

  // Whoever is on his way in alone is there at once, and the floor sends him back to his team.
  void firstAddTeam() {
    scene().checkAndFinishEnter();
    if (!team().isCaptain()) return;
    TeamSystem::getInstance().offer(teamStep());  // whoever joins him now is called when he begins
    showTeamMemberFrame();
  }
  static bool follows() { return team().isHaveTeam() && !team().isCaptain(); }
  // Whether the hero is a member of a team that climbs: others let their members come and go.
  static bool isMember() { return team().follows(ConfigTeamStatus::ACTIVITY_1); }
  void onClickTeam() { team().isHaveTeam() ? showTeamStep() : showTeamFrame(ConfigTeamStatus::ACTIVITY_1); }
  void showTeamStep() { showTeamMemberFrame(teamStep()); }
  TeamStep teamStep() {
    TeamStep step{ConfigTeamStatus::ACTIVITY_1, BattleQueueType::DailySix};
    if (follows() || !refusal()) step.start = {&SkyTowerFrame::enterFloor, this};  // a captain calls nobody in vain
    return step;
  }

  void closeWnd() override { leaveTeamStep(ConfigTeamStatus::ACTIVITY_1, {&SkyTowerFrame::leaveTower, this}); }
  void leaveTower() {
    const bool climbs = team().getTeamState() == ConfigTeamStatus::ACTIVITY_1;
    if (climbs && team().isCaptain()) Send<C2G_TEAM_SET_STATUS>();
    if (std::exchange(clickEnterGame, false)) Send<C2G_DAILY_EXIT_FLOOR>();  // he goes elsewhere, whatever answer comes
    SetGlobalInputStatus(false, "SkyTowerFrame");
    rest.start(REST, {[this] {
                        rest.stop();
                        SetGlobalInputStatus(true, "SkyTowerFrame");
                        SlideWnd::closeWnd();
                      },
                      this});
  }

  // --- by itself: it counts down before each floor, wherever the player is, until he touches anything else here

  static WhyNot autoRefusal() {  // whether the floor is open, he reads when the count has ended
    if (GetHeroProperty(HERO_LEVEL) < AUTO_LEVEL) return {"SKYTOWER_CONTENT3", AUTO_LEVEL};
    return follows() ? "TEAM_MEMBER_NO_DO" : nullptr;
  }
  void onClickAutoStart() {
    if (const WhyNot why = autoRefusal()) return why.tell();
    tower().climbs = !tower().climbs;
    tower().climbs ? restartAuto() : endAuto();
  }
  void restartAuto() {
    if (team().isHaveTeam()) showTeamStep();  // his people have to be ready when it goes on
    startTime = AUTO_COUNT;
    autoTimer.start(1000, &SkyTowerFrame::autoTimerUpdate, this, true);
  }
  void autoTimerUpdate() {
    if (!tower().climbs) return autoTimer.stop();  // another account is played by now
    if (--startTime > 0) return tip("SKYTOWER_CONTENT", startTime);
    autoTimer.stop();
    if (FightSystem::getInstance().isFight()) return void(tower().climbs = false);  // which has begun meanwhile
    tower().climbs = !team().isHaveTeam() && onStartGame();
    if (!team().isHaveTeam()) return;
    if (const char* why = refusal()) return tip(why);
    const auto goesOn = [this] {  // perhaps once he agrees to go without somebody
      heldUp.set(false);
      tower().climbs = true;
    };
    heldUp.set(!TeamSystem::getInstance().begin({goesOn, this}, {&SkyTowerFrame::endAuto, this}));
  }
  // The climb goes on once the members who have held it up are ready.
  void onTeamInfo() {
    if (!heldUp.ends()) return;
    tower().climbs = true;
    restartAuto();
  }
  void endAuto() {
    heldUp.set(false);
    autoTimer.stop();
    tower().climbs = false;
    tip("SKYTOWER_CONTENT1");
  }
  void resetAutoTimer(const Point& at) {
    if (!isDialogOpen()) heldUp.set(false);  // else he answers a question, or taps beside it
    if (autoTimer.isLive() && Engine::current().gui.at(at) != &elem("autoStartBtn")) endAuto();
  }

  // --- around the climb

  void onRules() { openWindow("SkyTowerDescribeFrame"); }
  void onPrizes() { openWindow("SkyTowerServerPrizeFrame"); }
  void onRankClick() {
    if (canClick) openWindow("SkyTowerRankFrame");
  }
  void onTopRankEvent(const G2C_SKYTOWER_TOP_RANK& rank) { elem<TowerTopThree>("renkWnd").show(rank); }

  // The next level at which he may start over once more a day; nothing above the highest.
  static const int* moreRestartsFrom() {
    const int* more = std::ranges::upper_bound(TOWER_RESETS_FROM_VIP, VipSystem::GetVipLevel());
    return more == std::end(TOWER_RESETS_FROM_VIP) ? nullptr : more;
  }
  static const char* restartRefusal() {
    if (record().resets <= 0) return moreRestartsFrom() ? nullptr : "SKYTOWER_VIP_COUNT1";
    if (record().currentFloor == 0) return "SKYTOWER_FLOOR_ONE";
    return team().isHaveTeam() ? "SKYTOWER_HAVE_TEAM_NO_RESTART" : nullptr;
  }
  void onRestartGame() {
    if (const char* why = restartRefusal()) return tip(why);
    if (record().resets <= 0)
      return ask(Localize_cns("SKYTOWER_VIP_COUNT", *moreRestartsFrom()), [] { showPayFrame(); });
    ask(Localize_cns("TOWER_RESET_CONFIRM"), [] { Send<C2G_DAILY_RESET_RECORD>(); });
  }

  static WhyNot skipRefusal() {  // of his best floor the server tells
    if (VipSystem::GetVipLevel() >= TOWER_FAST_JUMP_VIP) return {};
    return {"SKYTOWER_FAST_JUMP_TIPS", TOWER_FAST_JUMP_VIP};
  }
  void onClickFastJump() {
    if (const WhyNot why = skipRefusal()) return why.tell();
    sendSavePrizeTypeToServer();
    Send<C2G_SKY_GET_ALL_PRIZE>();
  }

  static bool mayChoose() { return CampaignSystem::getInstance().isCampaignPass(TOWER_CHOICE_STAGE); }
  void onClickPrize(const GuiArgs& args) {
    if (canClick && mayChoose()) curChoosePrizeType = LEARNERS[args.index], isNewChoice = true;
    if (canClick && !mayChoose())
      tip("SKYTOWER_CAN_CHOOSE_PRIZE", CampaignSystem::getInstance().getCampaignName(TOWER_CHOICE_STAGE));
    refresh();
  }
  void sendSavePrizeTypeToServer() {
    tower().chooseReward(curChoosePrizeType);
    isNewChoice = false;
  }
  void updateSavePrizeType() {
    if (!isNewChoice) curChoosePrizeType = record().saveChooseType;
    refresh();
  }

  static const G2C_DAILY_RECORD& record() { return tower().getFloorRecord(); }
  TowerScene& scene() const { return elem<TowerScene>("scene"); }

  opSkyTowerRewardChoose curChoosePrizeType = petExp;
  bool isNewChoice = false;             // that the server has not been told yet
  bool clickEnterGame = false;          // from the request to its answer, whatever is shown meanwhile
  std::optional<bool> arrivesWithTeam;  // on a floor already, while the scene still plays or a battle breaks into it
  bool canClick = true;
  HeldUp heldUp;  // the climb by itself
  int shownFloor = 0, startTime = 0;
  TimerOwner jumpFloorTimer, autoTimer, rest;
};

REGISTER_WND(SkyTowerFrame, {.init = true});
const RegisterMenuButton TOWER({.menu = "SecondMenuFrame",
                                .name = "skyTower",
                                .titleKey = "TITLE_TIANKONGZHITA",
                                .image = "menu_taijie",
                                .order = 12,
                                .window = "SkyTowerFrame",
                                .function = GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA,
                                .tips = "skyTower"});
const NoticeJump FROM_A_NOTICE(SKY_TOWER, GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA,
                               [] { openWindow("SkyTowerFrame"); });

}  // namespace
