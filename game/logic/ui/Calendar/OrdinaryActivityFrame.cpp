// The calendar: what happens today and this week, and the ways there.

#include <algorithm>
#include <array>

#include "game/logic/activity/ActivityState.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/Calendar.h"
#include "rules/SuccessBonus.h"
#include "rules/Tables.h"

namespace {

// A row of the calendar with its schedule as it stood when the list was made. Sorting, badge,
// colours and button read this one snapshot, so they agree with each other until the next refresh.
struct Listed {
  CalendarRow row;
  Schedule schedule;
  bool isNext = false;  // nothing else of its tab begins earlier

  bool runs() const { return schedule.state == SCHEDULE_RUNNING; }
};

// Shows one of two tabs, the day's or the week's, from the same table. askServer() asks for the
// state of the tab's activities, refresh() rebuilds the list from the table, the server's clock
// and what the server has told, and askWhenOneBeginsOrEnds() plans the next question for the
// moments at which a state changes. Opening the window or changing the tab also arms seeks, which
// lets the list turn once to an activity that still calls for the player.
struct OrdinaryActivityFrame final : UnfoldWnd {
  static constexpr auto DOOR = "SecondMenuFrame/richang";
  // seek() comes before the window is shown, so that the first refresh already finds seeks set.
  void showTab(int tab) {  // 1: the day's, 2: the week's
    weekly = tab == 2;
    seek();
    showAnew();
  }
  void showFromMenu() {
    seek();
    showOutOf(DOOR);
  }

  void onLoad() override {
    buildScreen("ACTIVITY", {.look = "Wnd/template12"});
    elem("bg").setImage("TJ_diTu");
    opensFrom = DOOR;  // also when an activity leads back to it
    CreateElem({
        picture("banner", "rchd_banner", {8, 62, 624, 84}).untouched(),
        tabs("checkBox", {20, 152, 600, 58}, {"ACTIVITY_MEIRIHUODONG", "ACTIVITY_MEIZHOUHUODONG"},
             &OrdinaryActivityFrame::onTab),
        scroll("scroll", {20, 218, 612, 630}),
        picture("info", "TKZTshuoMing", {24, 867, 24, 24}).repeatedDown(2, 2, {0, 32}),
        label("sTime", "ht_20_lc", {56, 862, 430, 34}).colour("lime"),
        label("hint", "ht_18_lc", {56, 896, 430, 30}).says("ACTIVITY_SHUAXINSHIJIAN").colour("navajowhite"),
    });
    activities.create(elem<Scroll>("scroll"), {.row = {600, 170}, .gap = 8, .hasBar = false},
                      {
                          panel("bg", "wuPinhengTiao", {0, 0, 600, 170}),
                          panel("highlight", "hdxt_bg14", {0, 0, 600, 170}).untouched(),
                          panel("frame", "heiDi", {8, 8, 138, 118}).untouched(),
                          picture("picture", "", {12, 12, 130, 110}).untouched(),
                          richLabel("title", "ht_22_lc_stroke", {156, 8, 430, 34}).colour("gold"),
                          richText("content", {156, 44, 296, 78}).untouched(),
                          richText("introduction", {462, 36, 128, 90}).untouched(),
                          richText("time", {14, 128, 576, 34}).untouched(),
                          label("badge", "ht_18_cc_stroke", {2, 2, 150, 30}).onPicture(""),
                          button("go_btn", "anNiu2_default", {462, 52, 128, 62}).inFont("ht_20_cc_stroke"),
                      },
                      {&OrdinaryActivityFrame::fillRow, this});
    activities.on("go_btn", {&OrdinaryActivityFrame::onClickBtn, this});
    refreshOn(ACTIVITY_STATE_LIST);
    whileShown(BTN_TIPS_UPDATE, &OrdinaryActivityFrame::showDots);
  }

  void onShow() override {
    UnfoldWnd::onShow();
    clock.start(1000, &OrdinaryActivityFrame::serverTimerTick, this, true);
  }
  void onHide() override {
    clock.stop();
    UnfoldWnd::onHide();
  }

  void serverTimerTick() {
    const std::tm now = Engine::current().clock.local(GetServerTime());
    elem("sTime").setTitle(Localize_cns("ACTIVITY_FUWUQISHIJIAN") +
                           format(" %02d:%02d:%02d", now.tm_hour, now.tm_min, now.tm_sec));
  }

  // --- what there is
  static bool isOpen(const CalendarRow& row) {
    // An empty openIndex means that nothing has to be unlocked first.
    return row.openIndex.empty() || RoleSystem::chenkFunctionIsOpen(row.openIndex);
  }

  void askServer() override {
    C2G_ACTIVITY_TIME_INFO query;
    // Only the shown tab is asked about, so the other one has to ask again when it is chosen.
    for (const CalendarRow& row : tableRows<CalendarRow>("Activity/calendar.csv"))
      if (row.weekly == weekly && isOpen(row)) query.actIndexList.push_back(row.index);
    if (weekly)  // the hours at which works succeed more often have no row
      for (const int hour : {opActiitiesIndex::MagicStone, opActiitiesIndex::Sacrifice})
        query.actIndexList.push_back(hour);
    Send(query);
  }

  // What runs comes first, then what begins, the next one before the others, and in the end what is over.
  std::vector<Listed> getActivityList() const {
    const std::tm now = Engine::current().clock.local(GetServerTime());
    std::vector<Listed> list;
    int soonest = Schedule::NEVER;
    for (const CalendarRow& row : tableRows<CalendarRow>("Activity/calendar.csv")) {
      if (row.weekly != weekly) continue;
      const Schedule schedule = checkOrdinaryActTime(row, now, isPlayActivityBegin(row.index));
      // For a waiting row, left is below zero and rises towards its start, so the greatest is the
      // soonest: of -7200 and -300, -300 wins. Locked rows are counted here too, though the next
      // line leaves them out of the list.
      soonest = std::max(soonest, schedule.left);
      if (isOpen(row)) list.push_back({row, schedule});
    }
    // This takes a second pass because soonest is final only after the whole table has been read.
    // Rows that begin at the same second are all marked as next.
    for (Listed& each : list)
      each.isNext =
          each.schedule.state == SCHEDULE_WAITING && each.schedule.entry >= 0 && each.schedule.left == soonest;
    // The state is negated to put greater ones first, so this order rests on the numbers of the
    // schedule states: running above waiting, waiting above over. !isNext is false for the next
    // one, and false sorts before true. The index settles what is still equal.
    std::ranges::sort(
        list, {}, [](const Listed& each) { return std::tuple(-each.schedule.state, !each.isNext, each.row.index); });
    return list;
  }

  void refresh() override {
    // weekly serves as an index here and in isKnown: false is 0, the day's tab, and true is 1, the
    // week's.
    elem<TabRow>("checkBox").choose(weekly);
    showDots();
    // Once set, this stays set, so a later question to the server does not empty a list that was
    // already shown.
    isKnown[weekly] |= isTold();
    activities.show(isKnown[weekly] ? getActivityList() : std::vector<Listed>());
    // The offset is noted at the first refresh after seek() and then kept, however many refreshes
    // pass before the answer comes.
    if (seeks && !opened) opened = elem<Scroll>("scroll").offset();
    // The order of the tests matters. While nothing is told, seeks is left alone for a later
    // refresh; once told, it is used up whether the list turns or not. If the list stood at 0 and
    // the player has moved it to 340 by then, the two differ, the list stays where he put it, and
    // no later refresh pulls it away.
    if (isTold() && std::exchange(seeks, false) && std::exchange(opened, {}) == elem<Scroll>("scroll").offset())
      turnToCall();  // on a slow line the player may look further down by now
    askWhenOneBeginsOrEnds();
  }

  // Arms a single turn to the calling activity. The old offset is dropped so that the next refresh
  // notes a new one.
  void seek() {
    seeks = true;
    opened.reset();
  }

  // The red dots on the way here may mean what one has still to sign up for. That stands anywhere, and has no dot of
  // its own. What runs, or begins in a moment, stands first, and stays in sight.
  void turnToCall() {
    constexpr int A_MOMENT = 600;  // seconds
    // These are the records last shown, in the order of getActivityList(), which is why the front
    // one is what runs or comes next, if there is such a one.
    const auto& list = activities.records();
    const auto calling = std::ranges::find_if(list, [](const Listed& each) { return calls(each.row); });
    if (calling == list.end()) return;
    const Listed& first = list.front();
    // With 300 seconds to go, left is -300, which is above -600, and the list stays at the top.
    // With 900 to go it turns to the calling row.
    const bool stays = first.runs() || (first.isNext && first.schedule.left > -A_MOMENT);
    activities.rows().turnTo(stays ? 0 : int(calling - list.begin()));
  }

  // Each listed row gets its own question, timed for its end if it is held and for its start if
  // not. A row of 30 minutes that began 600 seconds ago is asked about in 1800 - 600 = 1200
  // seconds. The time is taken anew here, while the schedules in the records date from when the
  // list was built.
  void askWhenOneBeginsOrEnds() {
    const int64_t time = GetServerTime();
    const std::tm now = Engine::current().clock.local(time);
    for (const auto& [row, schedule, isNext] : activities.records())
      askAfter(byTheClock(time, row.isHeld(now) ? row.minutes * 60 - row.since(now) : row.until(now)));
  }

  void showDots() {
    // Both tabs are set, not just the chosen one, so that a dot can lead the player to the other.
    for (const bool week : {false, true}) elem<TabRow>("checkBox").setDot(week, callsAny(week));
  }
  // Static because the menu button asks it too, for both tabs, with no window at hand.
  static bool callsAny(bool week) {
    return std::ranges::any_of(tableRows<CalendarRow>("Activity/calendar.csv"),
                               [week](const CalendarRow& row) { return row.weekly == week && calls(row); });
  }
  static bool calls(const CalendarRow& row) { return GuideSystem::getInstance().isBtnTips(row.tips); }

  void fillRow(ElemList& elems, const Listed& listed) {
    const auto& [row, schedule, isNext] = listed;
    // Without a window there is nothing to enter: the button is hidden and the introduction takes
    // its place. The two overlap in the layout, so one of them must stay empty or hidden.
    const bool runs = listed.runs(), entered = !row.window.empty();
    elems.get("highlight").setVisible(runs);
    elems.get("picture").setImage(row.picture);
    elems.get("title").setTitle(Localize_cns(row.title) + levelOf(row));
    const FontRecord font{.defalut_font = "ht_18_lc", .default_color = "oldlace"};
    AddRdContent(elems.get<RichDisplayer>("content"), row.content.empty() ? "" : Localize_cns(row.content), font);
    elems.get<RichDisplayer>("introduction").setCentred(true, false);
    AddRdContent(elems.get<RichDisplayer>("introduction"), entered ? "" : Localize_cns(row.introduction), font);
    AddRdContent(elems.get<RichDisplayer>("time"), timeLine(listed),
                 {.defalut_font = "ht_18_lc", .default_color = "cyan"});
    Control& go = elems.get("go_btn");
    // Panes let everybody look. Windows may still be shut to the hero.
    go.setGrey(!PageEntry<ActivityPane>::find(row.window) && !isWindowReady(row.window));
    showRedDot(go, runs);
    go.setVisible(entered);
    go.setTitle(Localize_cns(runs ? "TASK_PANEL_QIANWANG" : "CHAKANXIANGQING"));
    // A waiting row without an entry has no hour to announce, and one that is over has nothing to
    // come, so both go without a badge. The key and image chosen next do not show in these cases.
    const bool timed = schedule.state == SCHEDULE_WAITING && schedule.entry >= 0;
    const auto [key, image] = runs     ? std::pair("ZHENGZAIJINXING", "rchd_jinXingZhong")
                              : isNext ? std::pair("JIJIANGKAISHI", "rchd_jiJiangJinXing")
                                       : std::pair("SEVEN_DAY_FAST_JUMP_TIPS2", "rchd_weiJinXing");
    elems.get("badge").setVisible(runs || timed);
    elems.get("badge").setTitle(Localize_cns(key));
    elems.get("badge").setImage(image);
  }

  // The level that an activity asks for, in red while the hero is below it: the button leads on for everybody.
  static std::string levelOf(const CalendarRow& row) {
    // A limit of 0 means none, and adds nothing to the title.
    const std::string level = row.limitLv ? Localize_cns("ACTIVITY_LIMIT_LEVEL", row.limitLv) : "";
    return isOldEnoughFor(row) ? level : XmlConverter::coloured("red", level);
  }

  // The days and times of an activity: what has passed is grey, what runs green, and what comes next of all yellow.
  static std::string timeLine(const Listed& listed) {
    const auto& [row, schedule, isNext] = listed;
    const std::string line = Localize_cns("ACTIVITY_TIME");
    // An activity with a text of its own for the time shows that in place of days and hours.
    if (!row.untimed.empty()) return line + Localize_cns(row.untimed);
    // place and current count the same thing: weekdays for the days, positions in the list for the
    // times. With days 1, 3 and 5 and current 3, day 1 is grey, 3 takes the colour of the state
    // and 5 stays plain. An entry below zero makes no time grey or coloured, unless the activity
    // is over, which greys them all.
    const auto mark = [&](const std::string& text, int place, int current) {
      if (schedule.state == SCHEDULE_OVER || place < current) return XmlConverter::coloured("lightslategray", text);
      if (place > current) return text;
      return schedule.state == SCHEDULE_RUNNING ? XmlConverter::coloured("lime", text)
             : isNext                           ? XmlConverter::coloured("yellow", text)
                                                : text;
    };
    const std::string comma = XmlConverter::coloured("lightslategray", Localize_cns("DUNHAO"));
    std::string days, times;
    for (const int day : row.weekdays())
      days += (days.empty() ? "" : comma) + mark(weekdayText(day), day, schedule.day);
    // Counts in the order of row.times, which has to be the order that schedule.entry refers to.
    int entry = 0;
    for (const Value& time : row.times.items())
      times += (times.empty() ? "" : comma) + mark(time.text(), entry++, schedule.entry);
    return line + days + (days.empty() ? "" : Localize_cns("DOUHAO")) + times;
  }

  void onTab(const GuiArgs& args) {
    // A tap on the tab that is already chosen ends here, without a new question and without moving
    // the list.
    if (!becomes(weekly, args.index == 1)) return;
    // The list goes back to its top before refresh() notes the offset; otherwise the place reached
    // in the old tab would be taken for the start of the new one.
    elem<Scroll>("scroll").setOffset(0);
    seek();
    askAnew();
    refresh();
  }

  void onClickBtn(const Listed& listed) {
    // The activity frame gets the first try; a window that it does not show is opened on its own.
    if (!showActivityFrame(listed.row.window, this)) openWindow(listed.row.window);
  }

  bool weekly = false, seeks = false;  // seeks: the tab has just been opened
  std::optional<float> opened;         // how far down the list stood then
  std::array<bool, 2> isKnown{};       // by tab: the server has told what runs; until then all would seem to be over
  RecordList<Listed> activities;
  TimerOwner clock;
};

REGISTER_WND(OrdinaryActivityFrame);
// Ways count the tabs from 1, as showTab() does, while the row of tabs counts from 0.
const WayPage WAY("OrdinaryActivityFrame", [](int tab) { windowOf<OrdinaryActivityFrame>().showTab(tab); });
const RegisterMenuButton CALENDAR(
    {.menu = "SecondMenuFrame",
     .name = "richang",
     .titleKey = "MENU_CALENDAR",
     .image = "shu_richang",
     .order = 8,
     .window = "OrdinaryActivityFrame",
     .function = GuideFuncDefine::FIELD_FUNC_HUODONG,
     .open = [] { windowOf<OrdinaryActivityFrame>().showFromMenu(); },
     .waits = [] { return OrdinaryActivityFrame::callsAny(false) || OrdinaryActivityFrame::callsAny(true); }});

}  // namespace
