// The aims of players whose first week is over: what they do every day, with its chests, and what goes on for good.

#include <algorithm>

#include "game/logic/activity/Aims.h"
#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/equip/EquipMakeSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Aims/ActivityChests.h"
#include "game/logic/ui/Aims/AimList.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

// Pages count from 1 and tabs from 0, so the handlers add 1 to the index and refresh() takes it
// off again.
enum Page : int { DAILY = 1, LONG_TERM = 2 };
// The daily list starts lower because the chests above it reach down to 320. The long one begins
// below the second menu, which ends at 190.
constexpr Rect DAILY_LIST{25, 328, 600, 470}, LONG_LIST{25, 200, 600, 580};
// CHAINS is the first page of the second menu and is filled by chainAims(). The pages after it, 2
// to 4, are filled by firstPrizes().
constexpr int CHAINS = 1, SECOND_MENUS = 4, MOST_SACRIFICE = 10;

// Whoever has the most of something needs no aim for it. One that he has reached still holds its reward.
bool checkLimitShow(const StartOperationConfig& aim) {
  const std::string& limit = aim.showLimit[0].text();
  if (limit == "playerLevel") return GetHeroProperty(HERO_LEVEL) < TOP_LEVEL;
  // A limit of any other name lets the aim through. For the sacrifice, 9 still shows the aim and
  // 10 does not.
  return limit != "playerSacrifice" || GetHeroProperty(HERO_SACRIFICE) < MOST_SACRIFICE;
}

struct DailyAimFrame final : UnfoldWnd {
  void init() override {
    for (const auto& when : {PLAYER_CREAT_TIME, NEW_DAY}) RegisterEvent(when, &DailyAimFrame::askServer, this);
  }
  void askServer() override { aims().request(); }

  void onLoad() override {
    buildScreen("DAILY_AIM_TITLE", {.layer = Layer::Top, .size = {640, 920}});
    CreateElem({
        tabs("menu", {20, 72, 600, 56}, {"DAILY_AIM_BUTTON1", "DAILY_AIM_BUTTON2"}, &DailyAimFrame::onOpenWindow),
        control<ActivityChests>("daily_prize_wnd", {20, 134, 600, 186}),
        tabs("second_menu", {20, 136, 600, 54},
             {"DAILY_AIM_BUTTON3", "DAILY_AIM_BUTTON4", "DAILY_AIM_BUTTON5", "DAILY_AIM_BUTTON6"},
             &DailyAimFrame::onOpenSecondMenu),
        scroll("aims", DAILY_LIST),
        richText("tips", {26, 806, 490, 100}).untouched(),
    });
    elem<TabRow>("menu").show({{.title = Localize_cns("DAILY_AIM_BUTTON1"), .icon = "aimChestClosed1"},
                               {.title = Localize_cns("DAILY_AIM_BUTTON2"), .icon = "muBiao"}},
                              0);
    list.hasLine = true;
    list.create(elem<Scroll>("aims"), 180, {&DailyAimFrame::onClickGetPrize, this}, NOTHING_YET);
    // The hero's own data matters as well, since checkLimitShow() reads his level and sacrifice
    // and may drop an aim when they rise.
    refreshOn(DAILY_AIM_INFO_LIST, HERO_INFO_UPDATE);
    beginsAnew = true;
    whileShown(EXCITE_DATA, &DailyAimFrame::onFirstPrizes);
  }

  void onShow() override {
    // Looked up anew at each showing, because the icon may have moved to another slot or lost its
    // place since the last time.
    opensFrom = placeOfIcon("dayAim_btn");
    UnfoldWnd::onShow();
  }

  void forget() override {
    // Setting the two numbers is enough here, as refresh() derives the chosen tabs, the list and
    // its place from them.
    curShowAimType = DAILY;
    secondMenuIndex = CHAINS;
  }

  void onFirstPrizes(const G2C_EXCITE_DATA& message) {
    // EXCITE_DATA can tell of other activities too. Without this check they would rebuild the list
    // and throw it back to its top.
    if (FirstPrizes::isOneOf(message)) refresh();
  }

  void onOpenWindow(const GuiArgs& args) {
    // A tap on the open page changes nothing, so the list keeps its scroll position; refresh()
    // would reset it through AimList::show().
    if (curShowAimType == args.index + 1) return;
    curShowAimType = args.index + 1;
    refresh();
  }
  void onOpenSecondMenu(const GuiArgs& args) {
    secondMenuIndex = args.index + 1;
    refresh();
  }

  void refresh() override {
    // chains implies that the daily page is closed, so secondMenuIndex has no say while daily is
    // true.
    const bool daily = curShowAimType == DAILY, chains = !daily && secondMenuIndex == CHAINS;
    elem<TabRow>("menu").choose(curShowAimType - 1);
    elem<TabRow>("second_menu").choose(secondMenuIndex - 1);
    elem("daily_prize_wnd").setVisible(daily);
    elem("second_menu").setVisible(!daily);
    const Rect& place = daily ? DAILY_LIST : LONG_LIST;
    elem("aims").setPos(place.x, place.y);
    elem("aims").setSize(place.w, place.h);
    AddRdContent(elem<RichDisplayer>("tips"),
                 daily    ? Localize_cns("DAILY_AIM_CONTENT4") + "#br" + Localize_cns("DAILY_AIM_CONTENT5")
                 : chains ? Localize_cns("SEVEN_DAY_AIM_CONTENT21")
                          : "",
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    list.show(daily ? dailyAims() : chains ? chainAims() : firstPrizes(secondMenuIndex));
    elem<ActivityChests>("daily_prize_wnd").updateDailyFinish();
    aims().updataBtnTips();
    showDots();
  }

  void showDots() {
    // Looks at both pages whichever is open, so that a dot can call the player over to the other
    // one.
    bool daily = DailyAims::isAnyChestReady(), longTerm = false;
    for (const StartOperationConfig& aim : DailyAims::config())
      if (const AimRecord* record = aim.targetId == 1 ? valueAt(aims().saveGetList, aim.eventId) : nullptr)
        daily |= DailyAims::isReady(aim, *record);
    for (int page = 1; page <= SECOND_MENUS; ++page) {
      // of() may give null for a page; such a page counts as having nothing ready.
      const FirstPrizes* prizes = FirstPrizes::of(page);
      const bool ready = prizes && prizes->isAnyReady();
      elem<TabRow>("second_menu").setDot(page - 1, ready);
      longTerm |= ready;
    }
    elem<TabRow>("menu").setDot(DAILY - 1, daily);
    elem<TabRow>("menu").setDot(LONG_TERM - 1, longTerm);
  }

  // --- what stands in the list
  static ShownAim shown(const StartOperationConfig& aim, const AimRecord& record) {
    // One record serves all stages of an event: reached is compared with the target of this stage,
    // and claimed asks whether this stage's number is among those taken. With a target of 5, a
    // count of 5 is already finished.
    return {.index = aim.eventId,
            .stage = aim.targetId,
            .title = aim.content,
            .tip = aim.tip,
            .window = aim.fastTpye,
            .page = aim.fastTpyeParam,
            .reached = record.reached,
            .needed = aim.target,
            .finished = record.reached >= aim.target,
            .claimed = contains(record.claimed, aim.targetId),
            .prizes = aim.prize,
            .activeValue = aim.activeValue};
  }

  static std::vector<ShownAim> dailyAims() {
    std::vector<ShownAim> all;
    // Daily aims are the ones with a time, and of these the first stage. An aim past its limit
    // stays while its reward is ready, so that a hero who has just reached the top can still
    // collect it.
    for (const StartOperationConfig& aim : DailyAims::config())
      if (const AimRecord* record = valueAt(aims().saveGetList, aim.eventId);
          record && aim.time && aim.targetId == 1 && (checkLimitShow(aim) || DailyAims::isReady(aim, *record)))
        all.push_back(shown(aim, *record));
    return all;
  }

  // The stages that are done, and the one that comes next.
  static std::vector<ShownAim> chainAims() {
    // A stage is open when none before it in the same event is unreached. With targets 10, 20 and
    // 30 and a count of 15, the first two stages are open; the third is not, since 15 < 20.
    const auto isOpen = [](const StartOperationConfig& aim, const AimRecord& record) {
      return std::ranges::none_of(DailyAims::config(), [&](const StartOperationConfig& earlier) {
        return earlier.eventId == aim.eventId && earlier.targetId < aim.targetId && record.reached < earlier.target;
      });
    };
    std::vector<ShownAim> all;
    for (const StartOperationConfig& aim : DailyAims::config()) {
      const AimRecord* record = valueAt(aims().saveGetList, aim.eventId);
      // The opposite of dailyAims(): here an aim with a time is left out.
      if (!record || aim.time || !isOpen(aim, *record)) continue;
      ShownAim step = shown(aim, *record);
      step.isStep = true;
      // A step has no prize to take, so a finished one counts as claimed. AimList then sorts it
      // below the open ones and disables its button.
      step.claimed = step.finished;
      if (checkLimitShow(aim)) all.push_back(std::move(step));
    }
    return all;
  }

  static std::vector<ShownAim> firstPrizes(int page) {
    std::vector<ShownAim> all;
    const FirstPrizes* prizes = FirstPrizes::of(page);
    // An empty list is a valid answer; onLoad() gave AimList the text NOTHING_YET for it.
    if (!prizes || !prizes->isOpen()) return all;
    for (const FirstPrize& row : prizes->rows()) {
      const ExciteState* state = GetActivity<ExcitePrizes>().state(prizes->exciteType, row.index);
      // The three possible stages of a prize run from CANNOT_GET to IS_GET. A row whose status
      // lies outside them, or that has no state yet, is skipped.
      if (!state || state->status < CANNOT_GET || state->status > IS_GET) continue;
      // Such a goal is either met or not, so reached is 0 or 1 against the default needed of 1.
      // exciteType is filled in here and not in shown(), and onClickGetPrize() chooses the message
      // by it.
      ShownAim aim{.index = row.index,
                   .exciteType = prizes->exciteType,
                   .title = Localize_cns(prizes->titleKey, row.goal),
                   .tip = Localize_cns(prizes->tipKey),
                   .window = prizes->window,
                   .reached = state->status != CANNOT_GET,
                   .finished = state->status != CANNOT_GET,
                   .claimed = state->status == IS_GET};
      for (const Prize& prize : row.prizes)
        if (prize.entry != COINS) aim.prizes.push_back({prize});  // of coins only the goal's own window tells
      all.push_back(std::move(aim));
    }
    return all;
  }

  // Steps are turned away first, as there is nothing to claim. A prize that is won once is named
  // by its kind and row, the others by event and stage.
  void onClickGetPrize(const ShownAim& aim) {
    if (aim.isStep) return tip("SEVEN_DAY_AIM_CONTENT20");
    if (!aim.exciteType.empty())
      return Send<C2G_EXCITE_GET_PRIZE>({.exciteType = aim.exciteType, .getIndex = aim.index});
    Send<C2G_OPERATE_INFO_PRIZE>({.getIndex = aim.index, .getSeconfIndex = aim.stage});
  }

  static DailyAims& aims() { return GetActivity<DailyAims>(); }

  int curShowAimType = DAILY, secondMenuIndex = CHAINS;
  AimList list;
};

REGISTER_WND(DailyAimFrame, {.init = true, .stopsHero = true});
const WayPage WAY("DailyAimFrame", [](int) {}, [] { return !isNewPlayer(); }, "WAY_AFTER_FIRST_WEEK");
// Open exactly when the offer of NewPlayerAimFrame is barred by its own isNewPlayer() test, so the
// two icons never stand on the map together.
const RegisterMapOffer OFFER({.key = "dayAim",
                              .button = "dayAim_btn",
                              .image = "muBiaoBt01",
                              .size = {80, 80},
                              .room = {90, 80},
                              .priority = 9,
                              .isOpen = [] { return !isNewPlayer(); },
                              .window = "DailyAimFrame"});

// The goals can be found here when festivals have taken all places at the edge of the map.
const RegisterMenuButton BUTTON(
    {.menu = "SecondMenuFrame",
     .name = "goals",
     .titleKey = "MENU_GOALS",
     .image = "muBiao",
     .order = 25,
     .window = "DailyAimFrame",
     .open =
         [] {
           // The choice is made at the press, so the same menu button leads to the right window
           // once the first week has passed.
           BaseWnd* goals = WngMrg::getInstance().getWindow(isNewPlayer() ? "NewPlayerAimFrame" : "DailyAimFrame");
           // The cast to a reference throws if the window is no UnfoldWnd, so both windows named
           // above have to be one.
           dynamic_cast<UnfoldWnd&>(*goals).showOutOf("SecondMenuFrame/goals");
         },
     .waits = [] { return GuideSystem::getInstance().isBtnTips(isNewPlayer() ? "sevenDay" : "dayAim"); }});

}  // namespace
