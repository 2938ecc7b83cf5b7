#include <span>

#include "game/logic/activity/Arena.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Arena/ArenaPlace.h"
#include "game/logic/ui/Arena/ChampionEnemyFrame.h"
#include "game/logic/ui/Arena/ChampionPopFrame.h"
#include "game/logic/ui/Arena/ChampionStoreFrame.h"
#include "game/logic/ui/Arena/ChampionTipsFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Deal/GoodBuyFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

// The best opponent stands in the first place.
constexpr ArenaStand OPPONENTS[] = {
    {{100, 122}, 1.3f}, {{330, 128}, 1.35f, true}, {{12, 406}, 1.6f}, {{418, 406}, 1.6f, true}};
constexpr ArenaStand BEST_FIVE[] = {
    {{209, 68}, 1.3f}, {{24, 236}, 1.4f}, {{394, 236}, 1.4f, true}, {{70, 532}, 1.7f}, {{348, 532}, 1.7f, true}};
constexpr int BANNER_MS = 2000, SLIDE_MS = 1500, NEXT_MS = 3000, SECOND_MS = 1000, DRIFT_MS = 12000, CLOUDS = 6;
constexpr float SKY = 628;  // after which the clouds are the same again

// The arena: who can be fought now, and the ways to all that belongs to it.
struct ChampionFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("EVERYDAY_CHAMPION", {.look = "Wnd/template10"});
    CreateElem({
        picture("ground", "jjcBG06", {6, 64, 628, 650}).untouched(),
        clip("sky", {6, 64, 628, 92}).untouched(),
        area("clouds", {0, 0, 2 * SKY, 92}).in("sky").untouched(),
        picture("cloud", "jjcBG05", {0, 24, 130, 66})
            .in("clouds")
            .untouched()
            .repeated(CLOUDS, CLOUDS, {2 * SKY / CLOUDS, 0}),
        button("main_rank_btn", "anNiu2_default", {14, 70, 146, 50}, &ChampionFrame::onClickRank)
            .says("CHAMPION_RANK", "ht_20_cc_stroke"),
        button("main_record_btn", "anNiu2_default", {170, 70, 146, 50}, &ChampionFrame::onClickRecord)
            .says("CHAMPION_RECORD", "ht_20_cc_stroke"),
        button("main_store_btn", "anNiu2_default", {326, 70, 146, 50}, &ChampionFrame::onClickStore)
            .says("CHAMPION_STORE", "ht_20_cc_stroke"),
        button("main_server_btn", "anNiu2_default", {482, 70, 146, 50}, &ChampionFrame::onClickServerEnter)
            .says("SERVER_ACTIVITY", "ht_20_cc_stroke"),
        panel("bottom", "tips", {10, 718, 620, 128}),
        label("rank", "ht_22_lc_stroke", {24, 12, 280, 32}).in("bottom"),
        label("force", "ht_22_lc_stroke", {24, 48, 280, 32}).in("bottom").colour("gold"),
        label("fights", "ht_22_rc_stroke", {266, 12, 286, 32}).in("bottom"),
        button("buy", "jiaHao_plus", {560, 8, 40, 40}, &ChampionFrame::onClickBuy).in("bottom"),
        label("main_time_tips", "ht_20_rc_stroke", {250, 48, 346, 32}).in("bottom"),
        button("tips_bg", "zhiTiao", {20, 84, 580, 34}, &ChampionFrame::onClickTips).in("bottom").inFont("ht_18_cc"),
        button("main_show_defence_btn", "anNiu2_default", {20, 860, 220, 78}, &ChampionFrame::onClickDefence)
            .says("CHAMPION_SHOW_DEFENCE_TITLE"),
        button("main_next_fighter", "anNiu4_default", {260, 860, 220, 78}, &ChampionFrame::onClickNextFighter)
            .says("CHAMPION_NEXT_FIGHTER_TITLE"),
        control<ArenaPlace>("enemy", {0, 0, 210, 290})
            .repeated(std::size(OPPONENTS), 1, {})
            .on(MOUSE_UP, &ChampionFrame::onClickFight),
    });
    stand("enemy", OPPONENTS);
    drift = make<MoveAction>(elem("clouds"), DRIFT_MS, Way{{}, {-SKY, 0}, Motion::Linear},
                             Handler<>(&ChampionFrame::driftOn, this));
    addBanner();
    whileShown(CHAMPION_REFRESH, &ChampionFrame::onInfo);
    whileShown(ITEM_GAIN, &ChampionFrame::onAddItemGain);
    whileShown(CHAMPION_TOP_RANK, &ChampionFrame::showTopFive);
    refreshOn(CHAMPION_REFRESH_EX, ITEM_UPDATE, EXCITE_DATA, CAMPAIGN_ARRAY_UPDATE);
  }

  void onShow() override {
    SlideWnd::onShow();
    tick.start(SECOND_MS, {&ChampionFrame::showPause, this});
    driftOn();
    if (!elem("banner").isVisible()) return;
    Send<C2G_FIGHT_CHAMPION_TOP_RANK>();
    banner.start(BANNER_MS, {&ChampionFrame::clickFastEnter, this});
  }
  void askServer() override {
    Champion::requestInfo();
    Send<C2G_EXCITE_DATA>({"singlejjc"});
  }
  void onHide() override {
    tick.stop();
    nextFighter.stop();
    drift->stop();
    if (!std::exchange(isOpen, true)) topWndMoveEnd();
    SlideWnd::onHide();
  }

  void stand(const char* place, std::span<const ArenaStand> stands) {
    for (size_t i = 0; i < stands.size(); ++i) elem(place, i).setPos(stands[i].at.x, stands[i].at.y);
  }

  // --- at the first show the five best stand before the arena; they rise and give way to it
  void addBanner() {
    isOpen = false;
    CreateElem({
        clip("stand", {6, 64, 628, 886}),
        picture("banner", "jjcBG03", {0, 0, 628, 886}).in("stand").untouched(),
        control<ArenaPlace>("best", {0, 0, 210, 290}).in("banner").untouched().repeated(std::size(BEST_FIVE), 1, {}),
    });
    stand("best", BEST_FIVE);
    elem("stand").setTouches(TOUCH_ALL);  // nothing else is touched before they have gone
    elem("stand").on(MOUSE_UP, {&ChampionFrame::clickFastEnter, this});
    for (size_t i = 0; i < std::size(BEST_FIVE); ++i) elem("best", i).setVisible(false);
    elem("return").toFront();
    rise =
        make<MoveAction>(elem("banner"), SLIDE_MS, Way{{}, {0, -886}}, Handler<>(&ChampionFrame::topWndMoveEnd, this));
  }
  void onUnLoad() override {
    rise.reset();
    drift.reset();
  }
  void driftOn() { drift->run(); }

  void showTopFive(const G2C_FIGHT_CHAMPION_TOP_RANK& top) {
    if (isOpen) return;
    for (size_t i = 0; i < std::min(top.enemyList.size(), std::size(BEST_FIVE)); ++i) {
      auto& place = elem<ArenaPlace>("best", i);
      place.setVisible(true);
      place.show(top.enemyList[i], int(i) + 1, BEST_FIVE[i]);
    }
  }

  void clickFastEnter() {
    banner.stop();
    if (!rise->isRunning()) rise->run();
  }

  void topWndMoveEnd() {
    isOpen = true;
    banner.stop();
    rise->stop();
    for (const char* part : {"stand", "banner"}) elem(part).setVisible(false);
  }

  void onInfo() {
    if (!isOpen && info().rank <= int(std::size(BEST_FIVE))) topWndMoveEnd();  // he stands among them
    refresh();
  }

  // --- the state of the arena
  static const G2C_FIGHT_CHAMPION_INFO& info() { return GetActivity<Champion>().getChampionInfo(); }
  static bool isKnown() { return info().rank; }  // the server has answered

  void refresh() override {
    for (size_t i = 0; i < std::size(OPPONENTS); ++i) {
      auto& place = elem<ArenaPlace>("enemy", i);
      place.setVisible(i < info().enemyList.size());
      if (i < info().enemyList.size()) place.show(info().enemyList[i], info().enemyList[i].rank, OPPONENTS[i]);
    }
    int force = 0;
    for (const int entry : CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Champion))
      if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry)) force += pet->combateForce;
    for (const char* part : {"rank", "fights", "buy"}) elem(part).setVisible(isKnown());
    elem("rank").setTitle(Localize_cns("CHAMPION_MY_RANK_TITLE") + ": " + std::to_string(info().rank));
    elem("force").setTitle(Localize_cns("CHAMPION_MY_POWER_TITLE") + std::to_string(force));
    setMarkedTitle(elem("fights"), "#darkorange" + Localize_cns("CHAMPION_FIGHT_COUNTER_TITLE") +
                                       format("#lime %d/%d", info().fights.times, info().fights.maxTimes));
    const int prize = GetActivity<Champion>().getNearRankPrize();
    elem("tips_bg").setVisible(prize);
    elem("tips_bg").setTitle(Localize_cns("CHAMPION_RANG_GET_PRIZE", prize));
    showPause();
  }

  void showPause() {
    const int64_t left = GetActivity<Champion>().pause();
    elem("main_time_tips").setVisible(isKnown() && (!left || info().fights.times > 0));
    setMarkedTitle(elem("main_time_tips"),
                   left ? Localize_cns("CHAMPION_NEXT_FIGHT_TIME_TITLE", "#lime" + minutesText(left))
                        : Localize_cns("CHAMPION_TIPS_TEXT"));
  }

  // --- a fight
  void onClickFight(const GuiArgs& args) {
    const size_t place = size_t(args.index);
    if (place >= info().enemyList.size()) return;
    const ArenaPlayer enemy = info().enemyList[place];
    if (info().fights.times <= 0) return offerTickets();
    if (enemy.id == GetHeroProperty(HERO_ID)) return tip("CHAMPION_TIPS_NO_SELF");
    if (!GetActivity<Champion>().pause()) return showChampionEnemyFrame(enemy);
    showChampionTipsFrame({[enemy] { showChampionEnemyFrame(enemy); }, this});
  }

  void offerTickets() {
    MsgSystem::AddDialogMsgList({.msg = Localize_cns("CHAMPION_TIPS_BUY_COUNT"),
                                 .answer = {[](bool yes) {
                                              if (yes) buyAtMarket(ARENA_TICKET);
                                            },
                                            this},
                                 .onDialogShow = {[](ConfirmFrame& question) {
                                   question.setOkText(Localize_cns("BUY"));
                                   question.setCancelText(Localize_cns("CANCEL"));
                                 }}});
  }

  void onClickBuy() {
    if (GetActivity<Champion>().isBuying()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    if (info().fights.bought >= arenaFightsForSale(VipSystem::GetVipLevel())) return tip("RESULT_ARENA_NO_MORE");
    showMoreChampionFights();
  }

  // A ticket that comes while the player looks at the arena is for it.
  void onAddItemGain(const ItemGain& gain) {
    if (gain.itemEntryId != ARENA_TICKET) return;
    for (const Item* item : ItemSystem::getInstance().getStore(DaoJu))
      if (item->data.entry == ARENA_TICKET)
        return Send<C2G_ITEM_USE>({.id = item->data.id, .count = std::min(gain.count, item->data.count)});
  }

  void onClickNextFighter() {
    if (nextFighter.isLive()) return tip("CHAMPION_TIP_TOO_FAST");
    nextFighter.start(NEXT_MS, {[this] { nextFighter.stop(); }, this});
    Send<C2G_FIGHT_CHAMPION_REFRESH>();
    waitForAnswer();  // those who stand there now can be fought no more
  }

  // --- ways on
  void onClickRank() { openWindow("ChampionRankFrame"); }
  void onClickRecord() { openWindow("ChampionRecodeFrame"); }
  void onClickStore() { showChampionStoreFrame(ARENA_GOODS); }
  void onClickTips() { showChampionStoreFrame(ARENA_PRIZES); }
  void onClickServerEnter() { openWindow("ChampionServerPrizeFrame"); }
  void onClickDefence() { showChampionPopFrame(); }

  TimerOwner tick, banner, nextFighter;
  Own<MoveAction> rise, drift;
  bool isOpen = false;  // the best five have given way
};

REGISTER_WND(ChampionFrame, {.stopsHero = true});
const RegisterMenuButton ARENA({.menu = "SecondMenuFrame",
                                .name = "jingjichang",
                                .titleKey = "EVERYDAY_CHAMPION",
                                .image = "jian_jingjichang",
                                .order = 1,
                                .window = "ChampionFrame",
                                .function = GuideFuncDefine::FIELD_FUNC_JINGJICHANG});
const NoticeJump FROM_A_NOTICE(QRENA, GuideFuncDefine::FIELD_FUNC_JINGJICHANG, [] { openWindow("ChampionFrame"); });

}  // namespace
