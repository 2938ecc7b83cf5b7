/*
 * Runs the arena's main window: the opponents on a stage, the hero's rank, power and fights, and
 * the ways to the shop, the records and the defence. The first refresh() after loading starts an
 * opening in which the five best stand on a podium, until a timer, a touch or the hero's own high
 * rank ends it. canClick is false during the opening and guards both the touches and the late
 * answers. A touched opponent is kept in saveClickNum, so that the fight can go on once tickets or
 * a shorter pause have been paid for. The state itself lives in the Champion activity, and the
 * window reads it anew each time.
 */
#include "engine/draw/Pictures.h"
#include "game/logic/activity/Arena.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/deal/TradeSystem.h"
#include "game/logic/fight/FightEvents.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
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
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

// Where the hero's opponents and the five best stand; whoever stands lower is nearer, and larger.
constexpr Point OPPONENTS[] = {{115, 170}, {280, 210}, {-30, 280}, {440, 300}};
// The index follows the order of the server's list: the first player stands at index 0 and gets
// the number 1.
constexpr Point BEST_FIVE[] = {{190, 150}, {40, 240}, {360, 240}, {-40, 380}, {440, 380}};
constexpr int TO_THE_RIGHT = 3, TO_THE_LEFT = 5;
// Read with the same index as OPPONENTS, so a new opponent needs an entry in both. BEST_DIRECTIONS
// goes with BEST_FIVE in the same way.
constexpr int DIRECTIONS[] = {TO_THE_RIGHT, TO_THE_LEFT, TO_THE_RIGHT, TO_THE_LEFT};
constexpr int BEST_DIRECTIONS[] = {TO_THE_RIGHT, TO_THE_RIGHT, TO_THE_LEFT, TO_THE_RIGHT, TO_THE_LEFT};

// These are in milliseconds, while SLIDE_SECONDS below is in seconds.
constexpr int BANNER_MS = 2000, NEXT_MS = 3000, TICK_MS = 100, DRIFT_MS = 12000;
// The podium travels from y = PODIUM to y = GONE. The stairs hang BELOW under its top and shrink
// from STEPS to nothing on the way.
constexpr float SLIDE_SECONDS = 1.5f, PODIUM = 40, GONE = -300, BELOW = 360, STEPS = 371;
constexpr const char* SCENE[] = {"jjcBG01", "jjcBG02", "jjcBG03", "jjcBG04", "jjcBG05", "jjcBG06", "jjcBG07"};

// Grows evenly from 0.6 at the back to 1 at y = of. An opponent at y = 170 of 310 gets 0.6 + 0.4 *
// 170 / 310, about 0.82.
float depthOf(float y, float of) { return 0.6f + 0.4f * y / of; }
ArenaStand opponentStand(size_t i) {
  const Point at = OPPONENTS[i];
  // The height grows with the square of the depth: at 0.82 it is about 214. The strip takes 71 of
  // that and the number 36, which leaves about 107 for the view, with the feet on its lower edge.
  const float depth = depthOf(at.y, 310), high = 180 + 50 * depth * depth, below = 36;
  // For x = -30 this is 30, which puts the number at x = 0 of the scene. Where x is not negative
  // it is 0, and the strip, wider than the place by 30, sticks out 15 on both sides.
  const float aside = std::max(0.f, -at.x);  // the opponent's name and rank stay on the screen
  return {.place = {at.x, at.y, 210, high},
          .strip = {aside - 15, 0, 240, 71},
          .view = {0, 71, 210, high - 71 - below},
          .number = {aside, high - below, 210, below},
          .feet = {105, high - 71 - below},
          .depth = depth,
          .direction = DIRECTIONS[i]};
}
ArenaStand bestStand(size_t i) {
  const Point at = BEST_FIVE[i];
  const float depth = depthOf(at.y, 380);
  // The place has one size for all five, and depth moves the view instead: 80 down at y = 380, but
  // only about 46 at y = 150.
  return {.place = {at.x, at.y, 250, 380},
          .strip = {5, 27, 240, 71},
          .view = {0, 80 * depth * depth, 250, 300},
          .number = {50, 220, 150, 36},
          .feet = {125, 150},
          .depth = depth,
          .direction = BEST_DIRECTIONS[i]};
}

// The arena: who can be fought now, and the ways to all that belongs to it.
struct ChampionFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("EVERYDAY_CHAMPION", {.look = "Wnd/template10"});
    addScene();
    CreateElem({
        area("top_wnd", {0, 0, 640, 150}),
        button("main_rank_btn", "anNiu2_default", {14, 78, 146, 50}, &ChampionFrame::onClickRank)
            .in("top_wnd")
            .says("CHAMPION_RANK"),
        button("main_record_btn", "anNiu2_default", {170, 78, 146, 50}, &ChampionFrame::onClickRecord)
            .in("top_wnd")
            .says("CHAMPION_RECORD"),
        button("main_store_btn", "anNiu2_default", {326, 78, 146, 50}, &ChampionFrame::onClickStore)
            .in("top_wnd")
            .says("CHAMPION_STORE"),
        button("main_server_btn", "anNiu2_default", {482, 78, 146, 50}, &ChampionFrame::onClickServerEnter)
            .in("top_wnd")
            .says("SERVER_ACTIVITY"),
        panel("bottom", "tips", {10, 682, 620, 176}),
        label("rank_title", "ht_20_cc_stroke", {16, 6, 288, 26}).in("bottom"),
        area("rank", {16, 32, 288, 36}).in("bottom"),
        label("power_title", "ht_20_cc_stroke", {316, 6, 288, 26}).in("bottom").says("CHAMPION_MY_POWER_TITLE"),
        area("power", {316, 32, 288, 36}).in("bottom"),
        richLabel("fights", "ht_24_lc", {24, 78, 270, 34}).in("bottom").colour("green"),
        button("buy", "jiaHao_plus", {236, 72, 44, 44}, &ChampionFrame::onClickBuy).in("bottom"),
        richLabel("main_time_tips", "ht_22_cc", {290, 74, 306, 40}).in("bottom"),
        button("tips_bg", "zhiTiao", {20, 122, 580, 42}, &ChampionFrame::onClickTips).in("bottom"),
        label("tips", "ht_20_cc", {0, 0, 580, 42}).in("tips_bg").untouched(),
        button("main_show_defence_btn", "anNiu2_default", {20, 866, 220, 78}, &ChampionFrame::onClickDefence)
            .says("CHAMPION_SHOW_DEFENCE_TITLE"),
        button("main_next_fighter", "anNiu4_default", {260, 866, 220, 78}, &ChampionFrame::onClickNextFighter)
            .says("CHAMPION_NEXT_FIGHTER_TITLE"),
    });
    elem("rank_title").setTitle(Localize_cns("CHAMPION_MY_RANK_TITLE") + ":");
    // The arena's own answer goes through onInfo(), which may cut the opening short before it
    // refreshes.
    whileShown(CHAMPION_REFRESH, &ChampionFrame::onInfo);
    whileShown(ITEM_GAIN, &ChampionFrame::onAddItemGain);
    whileShown(CHAMPION_TOP_RANK, &ChampionFrame::showTopFive);
    addRedDot(elem("main_store_btn"));
    refreshOn(CHAMPION_REFRESH_EX, ITEM_UPDATE);
    // These change only words: whoever stands on the stage goes on as he does.
    whileShown(CAMPAIGN_ARRAY_UPDATE, &ChampionFrame::showPower);
    whileShown(PET_LIST_UPDATE, &ChampionFrame::showPower);
    whileShown(HERO_INFO_UPDATE, &ChampionFrame::showPlus);  // a VIP is sold more
    whileShown(EXCITE_DATA, &ChampionFrame::onUpdateTips);
    whileShown(BTN_TIPS_UPDATE, &ChampionFrame::showDot);
    // Registered by hand, since the result of a battle may come while the arena is hidden.
    // loadAhead() asks haveShowWnd instead, and onUnLoad() has to take both back.
    RegisterEvent(COMBAT_FIGHT_WIN, &ChampionFrame::loadAhead, this);
    RegisterEvent(COMBAT_FIGHT_LOST, &ChampionFrame::loadAhead, this);
  }
  void onUnLoad() override {
    UnRegisterEvent(COMBAT_FIGHT_WIN, &ChampionFrame::loadAhead, this);
    UnRegisterEvent(COMBAT_FIGHT_LOST, &ChampionFrame::loadAhead, this);
    // The drift starts itself again whenever it ends, so it has to go before the controls that it
    // moves.
    drift.reset();
    banner.stop();
  }

  void onShow() override {
    SlideWnd::onShow();
    // Hiding leaves this set and closeWnd() clears it. That tells an arena hidden for a battle
    // from one that the player has left.
    haveShowWnd = true;
    tick.start(TICK_MS, {&ChampionFrame::showPause, this});
  }
  void askServer() override {
    // The activity's data is asked for once and then kept, while the arena's state is asked for
    // each time.
    if (!GetActivity<ExcitePrizes>().isKnown("singlejjc")) Send<C2G_EXCITE_DATA>({"singlejjc"});
    Champion::requestInfo();
  }
  void onHide() override {
    tick.stop();
    // This also ends the wait for new opponents, so after the next show the button works at once.
    nextFighter.stop();
    clearTopFive();  // the rest of the opening goes on
    SlideWnd::onHide();
  }
  void closeWnd() override {
    haveShowWnd = false;
    slideBack();
  }

  // --- the scene: at the first show the five best stand on a podium; it rises, and the arena follows it up
  void addScene() {
    elem("title_bg").setVisible(false);  // the scene has a strip of its own
    // The arena itself is built 775 above the top of the scene, its own full height, and waits
    // there until riseTo() sets it below the stairs.
    CreateElem({
        area("movie_background_main", {0, -775, 640, 775}).in("bg"),
        area("movie_background_Cloud", {-412, 0, 1052, 310}).in("movie_background_main").untouched(),
        picture("cloud", "jjcBG05", {0, 0, 874, 285}).in("movie_background_Cloud").untouched().repeated(2, 2, {874, 0}),
        picture("stands", "jjcBG06", {0, 0, 640, 386}).in("movie_background_main").untouched(),
        picture("ground", "jjcBG07", {0, 266, 640, 509}).in("movie_background_main").untouched(),
        control<ArenaPlace>("enemy", {0, 0, 210, 230})
            .in("movie_background_main")
            .untouched()
            .repeated(std::size(OPPONENTS), 1, {}),
        area("enemy_touch", {40, 30, 130, 200}).in("enemy").on(MOUSE_UP, &ChampionFrame::onClickFight),
        picture("movie_background_bottom_Scene", "jjcBG04", {0, 400, 640, STEPS}).in("bg").untouched(),
        area("movie_background_Top_Scene", {0, PODIUM, 640, 405}).in("bg").untouched(),
        picture("podium", "jjcBG03", {0, 0, 640, 405}).in("movie_background_Top_Scene").untouched(),
        picture("light", "jjcBG02", {238, 20, 164, 330}).in("movie_background_Top_Scene").untouched(),
        picture("seat", "jjcBG01", {194, 215, 252, 190}).in("movie_background_Top_Scene").untouched(),
        area("top_fight_role", {0, 0, 640, 405}).in("movie_background_Top_Scene").untouched(),
        control<ArenaPlace>("best", {0, 0, 250, 380})
            .in("top_fight_role")
            .untouched()
            .repeated(std::size(BEST_FIVE), 1, {}),
        panel("title_strip", "biaoTiLan", {0, 0, 640, 71}).in("bg").untouched(),
        area("click_wnd", {0, 0, 640, 960}).on(MOUSE_UP, &ChampionFrame::clickFastEnter),
    });
    for (size_t i = 0; i < std::size(OPPONENTS); ++i) {
      const ArenaStand stand = opponentStand(i);
      elem<ArenaPlace>("enemy", i).stand(stand);
      // The touch area begins 30 below the top of its place, so its height is that of the place
      // less 30 and ends at the same edge.
      elem("enemy_touch", i).setSize(130, stand.place.h - 30);
    }
    clearTopFive();
    elem("click_wnd").setVisible(false);
    // The way is 874 long, the width of one cloud picture, and two of them hang side by side. At
    // the end the second stands where the first began, so the jump back to the start does not
    // show.
    drift = make<MoveAction>(elem("movie_background_Cloud"), DRIFT_MS, Way{{0, 25}, {-874, 25}},
                             Handler<>([this] { drift->run(); }, this));
    drift->run();
    // Set at each load, so that freshly built controls get their opening again. A place touched in
    // the old window is forgotten.
    firstOpen = true;
    saveClickNum.reset();
  }

  // Asks for the five best and holds the podium for BANNER_MS. setAllBtnEnable(false) clears
  // canClick, without which showTopFive() would drop the answer. The event sent here is matched by
  // the one with false in topWndMoveEnd().
  void showBanner() {
    Send<C2G_FIGHT_CHAMPION_TOP_RANK>();
    elem("click_wnd").setVisible(true);
    banner.start(BANNER_MS, {&ChampionFrame::clickFastEnter, this});
    setAllBtnEnable(false);
    FireEvent(WINDOW_ANIMATION_STATE, {classname(), true});
  }

  // Blocked parts let touches through and keep their looks. canClick does the same for the
  // opponents, whose handler asks it, and also tells whether the opening is over.
  void setAllBtnEnable(bool enable) {
    for (const char* part : {"return", "top_wnd", "bottom", "main_show_defence_btn", "main_next_fighter"})
      elem(part).setPassesTouches(!enable);
    canClick = enable;
  }

  void showTopFive(const G2C_FIGHT_CHAMPION_TOP_RANK& top) {
    // An answer that comes after the opening is of no use: the podium is gone, and figures would
    // be added to hidden places.
    if (canClick) return;
    // The list may hold fewer than five players; places without one stay hidden, as clearTopFive()
    // left them.
    for (size_t i = 0; i < std::min(top.enemyList.size(), std::size(BEST_FIVE)); ++i) {
      auto& place = elem<ArenaPlace>("best", i);
      place.setVisible(true);
      place.show(top.enemyList[i], int(i) + 1);
    }
  }
  void clearTopFive() {
    for (size_t i = 0; i < std::size(BEST_FIVE); ++i) {
      auto& place = elem<ArenaPlace>("best", i);
      // riseTo() moves these places, so their stand is set anew here together with the emptying.
      place.stand(bestStand(i));
      place.clear();
      place.setVisible(false);
    }
  }

  // Comes from the timer or from a touch, whichever is first. Stopping the one and hiding the
  // target of the other keeps the slide from starting twice.
  void clickFastEnter() {
    banner.stop();
    elem("click_wnd").setVisible(false);
    // riseTo() gives the position of the podium for each step and moves the other parts itself.
    // Slot 0 is the one that topWndMoveEnd() stops.
    Own<Animation> rise = moveAlong([this](float part) { return riseTo(part); }, SLIDE_SECONDS);
    rise->onEnd = {&ChampionFrame::topWndMoveEnd, this};
    elem("movie_background_Top_Scene").run(std::move(rise), 0);
  }
  // Takes the part of the way that is done, from 0 to 1. At 0 the podium is at 40, the stairs at
  // 400 are 371 high and the arena starts at 771. At 0.5 these are -130, 230 with 185.5, and
  // 415.5. At 1 the stairs have no height and the arena has come to rest at 60.
  Point riseTo(float part) {
    const float top = PODIUM + (GONE - PODIUM) * part, steps = (1 - part) * STEPS;
    elem("movie_background_bottom_Scene").setPos(0, top + BELOW);
    elem("movie_background_bottom_Scene").setSize(640, steps);
    elem("movie_background_main").setPos(0, top + BELOW + steps);
    elem("seat").setPos(194, 215 - 25 * part);
    for (size_t i = 0; i < std::size(BEST_FIVE); ++i) {
      const auto [x, y] = BEST_FIVE[i];
      // The five close up as they rise: at the end the place at index i is at y = 190 - 10 * i.
      // The one at index 3 thus goes from 380 to 160, while x stays as it is.
      elem("best", i).setPos(x, y - part * (y - (190 - 10 * float(i))));
    }
    return {0, top};
  }
  // Ends the opening from whatever point it has reached, as onInfo() may call it before or during
  // the slide. So it stops both the timer and the movement and sets the last position itself.
  // clearTopFive() follows riseTo(1), which would otherwise leave the places moved.
  void topWndMoveEnd() {
    banner.stop();
    elem("movie_background_Top_Scene").stop(0);
    riseTo(1);
    clearTopFive();
    setAllBtnEnable(true);
    for (const char* part : {"click_wnd", "movie_background_Top_Scene"}) elem(part).setVisible(false);
    FireEvent(WINDOW_ANIMATION_STATE, {classname(), false});
  }

  // The arena is there at once when the result of a battle closes.
  void loadAhead(const CombatResult& result) {
    if (result.param.fightType != FIGHT_TYPE_CHAMPION || !haveShowWnd) return;
    for (const char* picture : SCENE) Engine::current().pictures.region(picture);
  }

  void onInfo() {
    // Before the server's answer the rank is 0, which would pass as one of the first five, so
    // isKnown() is needed as well.
    if (!canClick && isKnown() && info().rank <= int(std::size(BEST_FIVE))) topWndMoveEnd();  // the hero is one of them
    refresh();
  }

  // --- the state of the arena
  static const G2C_FIGHT_CHAMPION_INFO& info() { return GetActivity<Champion>().getChampionInfo(); }
  static bool isKnown() { return info().rank; }  // the server has answered

  void refresh() override {
    // Places beyond the end of the list are hidden. The number below an opponent is his rank, not
    // his place on the stage.
    for (size_t i = 0; i < std::size(OPPONENTS); ++i) {
      auto& place = elem<ArenaPlace>("enemy", i);
      place.setVisible(i < info().enemyList.size());
      if (i < info().enemyList.size()) place.show(info().enemyList[i], info().enemyList[i].rank);
    }
    // Until the answer comes these would show zeros, so they stay hidden.
    for (const char* part : {"rank", "power", "fights", "buy"}) elem(part).setVisible(isKnown());
    DrawImageBoxNumberString(elem("rank"), "num4_", info().rank);
    elem("fights").setTitle("#darkorange24" + Localize_cns("CHAMPION_FIGHT_COUNTER_TITLE") +
                            format("#green %d/%d", info().fights.times, info().fights.maxTimes));
    showPower();
    showPause();
    showPlus();
    onUpdateTips();
    showDot();
    // The flag is cleared as it is read, so the opening runs once for each load however often the
    // window refreshes.
    if (std::exchange(firstOpen, false)) showBanner();
  }

  void showPower() {
    int force = 0;
    // Adds up the power of the pets in the arena's lineup. An entry without a record, such as an
    // empty place, adds nothing.
    for (const int entry : CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Champion))
      if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry)) force += pet->combateForce;
    DrawImageBoxNumberString(elem("power"), "num2_", force);
  }
  void onUpdateTips() {
    // 0 means that there is no nearer prize to name, and the strip with the tip is hidden.
    const int next = GetActivity<Champion>().getNearRankPrize();
    elem("tips_bg").setVisible(next);
    elem("tips").setTitle(Localize_cns("CHAMPION_RANG_GET_PRIZE", next));
  }
  void showDot() {
    elem("main_store_btn").child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips(ARENA_TIPS));
  }

  // Runs every TICK_MS as well as on a refresh.
  void showPause() {
    const int64_t left = GetActivity<Champion>().pause();
    Control& line = elem("main_time_tips");
    // Without a pause the line is there as soon as the state is known. During a pause it needs a
    // fight that is left, since the wait means nothing to a player who has none.
    line.setVisible(isKnown() && (!left || info().fights.times > 0));
    const std::string text =
        left ? Localize_cns("CHAMPION_NEXT_FIGHT_TIME_TITLE", XmlConverter::coloured("green", minutesText(left)))
             : Localize_cns("CHAMPION_TIPS_TEXT");
    // The tick comes ten times a second but the words change far less often, so the label is left
    // alone until they differ from the last ones.
    if (!becomes(pauseText, text)) return;
    line.setTitleColour(colourNamed(left ? "green" : "beige"));
    line.setTitle(text);
  }

  // --- a fight
  void onClickFight(const GuiArgs& args) {
    const size_t place = size_t(args.index);
    if (!canClick) return;
    if (place >= info().enemyList.size()) return;
    // Kept before the checks below, because some of them lead to a purchase, after which
    // onResetWnd() comes back to this place.
    saveClickNum = place;
    const ArenaPlayer& enemy = info().enemyList[place];
    // Missing fights are dealt with before the pause: waiting would not help a player who has no
    // fight left.
    if (info().fights.times <= 0) return offerTickets();
    if (enemy.id == GetHeroProperty(HERO_ID)) return tip("CHAMPION_TIPS_NO_SELF");
    if (!GetActivity<Champion>().pause()) return showChampionEnemyFrame(enemy);
    // During a pause this window comes between, and its callback goes on to the chosen opponent.
    showChampionTipsFrame({&ChampionFrame::onResetWnd, this});
  }
  // He has paid for a fight: whoever stands now where he touched last may be the one he means.
  void onResetWnd() {
    // Taking the place out means that a second call opens nothing. The list may have become
    // shorter since the touch, so the place is checked against it again.
    const auto place = std::exchange(saveClickNum, {});
    if (place && *place < info().enemyList.size()) showChampionEnemyFrame(info().enemyList[*place]);
  }

  static const Item* ownTicket() { return ItemSystem::getInstance().getItemLogicInfoByEntry(ARENA_TICKET); }
  void offerTickets() {
    const bool owns = ownTicket();
    // With no ticket to use or buy, the way leads to onClickBuy(). That one comes back here only
    // if a ticket is owned, so the two cannot call each other without end.
    if (!owns && TradeSystem::getInstance().whySoldOut(ARENA_TICKET)) return onClickBuy();
    MsgSystem::AddDialogMsgList({.msg = Localize_cns(owns ? "CHAMPION_USE_TICKET" : "CHAMPION_TIPS_BUY_COUNT"),
                                 .answer = {[](bool yes) {
                                              if (!yes) return;
                                              // The ticket is looked up again when the player
                                              // answers, since it may have come or gone while the
                                              // question stood. If there is none now, the market
                                              // opens, whatever the question said.
                                              if (const Item* ticket = ownTicket())
                                                return Send<C2G_ITEM_USE>({.id = ticket->data.id, .count = 1});
                                              buyAtMarket(ARENA_TICKET);
                                            },
                                            this},
                                 .onDialogShow = {[owns](ConfirmFrame& question) {
                                   question.setOkText(Localize_cns(owns ? "USE" : "BUY"));
                                   question.setCancelText(Localize_cns("BUTTON_QUXIAOZHUNBEI"));
                                 }}});
  }

  // A ticket in the bag counts before the limit. If a VIP level allowed 3 fights, a player who
  // bought 3 would be sold out, but not while he owns a ticket.
  static bool isSoldOut() {
    return !ownTicket() && info().fights.bought >= arenaFightsForSale(VipSystem::GetVipLevel());
  }
  void showPlus() { elem("buy").setGrey(isSoldOut()); }
  void onClickBuy() {
    // A purchase that still waits for its answer blocks the next, so quick touches do not pay
    // twice.
    if (isUnderWay<C2G_FIGHT_CHAMPION_INCREASE>()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    if (isSoldOut()) return tip("RESULT_ARENA_NO_MORE");
    if (ownTicket()) return offerTickets();
    // After the purchase the fight with the last touched opponent goes on if no pause is left.
    // Otherwise saveClickNum keeps its value for later.
    showMoreChampionFights({[this] {
                              if (!GetActivity<Champion>().pause()) onResetWnd();  // else his pets rest all the same
                            },
                            this});
  }

  // A ticket that comes while the player looks at the arena is used at once, with all that he has saved.
  void onAddItemGain(const ItemGain& gain) {
    if (gain.itemEntryId != ARENA_TICKET) return;
    if (const Item* ticket = ownTicket()) Send<C2G_ITEM_USE>({.id = ticket->data.id, .count = ticket->data.count});
  }

  void onClickNextFighter() {
    // The running timer is itself the lock: a second touch within NEXT_MS gets a tip, and the
    // callback does nothing but stop it.
    if (nextFighter.isLive()) return tip("CHAMPION_TIP_TOO_FAST");
    Send<C2G_FIGHT_CHAMPION_REFRESH>();
    nextFighter.start(NEXT_MS, {[this] { nextFighter.stop(); }, this});
  }

  // --- ways on
  void onClickRank() { openWindow("ChampionRankFrame"); }
  void onClickRecord() { openWindow("ChampionRecodeFrame"); }
  void onClickStore() { showChampionStoreFrame(ARENA_GOODS); }
  void onClickTips() { showChampionStoreFrame(ARENA_PRIZES); }
  void onClickServerEnter() { openWindow("ChampionServerPrizeFrame"); }
  void onClickDefence() { showChampionPopFrame(); }

  TimerOwner tick, banner, nextFighter;
  Own<MoveAction> drift;
  // The words that showPause() set last, kept to tell whether they change.
  std::string pauseText;
  std::optional<size_t> saveClickNum;  // where the opponent stood whom he touched last
  bool firstOpen = false;              // since its controls were built
  bool canClick = true;                // the best five have given way
  bool haveShowWnd = false;            // the arena was shown, and not left for good
};

REGISTER_WND(ChampionFrame);
// The menu button and the notice below open the window by its name, which has to stay that of the
// class registered above.
const RegisterMenuButton ARENA({.menu = "SecondMenuFrame",
                                .name = "jingjichang",
                                .titleKey = "EVERYDAY_CHAMPION",
                                .image = "jian_jingjichang",
                                .order = 1,
                                .window = "ChampionFrame",
                                .function = GuideFuncDefine::FIELD_FUNC_JINGJICHANG,
                                .tips = ARENA_TIPS});
const NoticeJump FROM_A_NOTICE(QRENA, GuideFuncDefine::FIELD_FUNC_JINGJICHANG, [] { openWindow("ChampionFrame"); });

}  // namespace
