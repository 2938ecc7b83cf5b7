// The first week day by day: each has aims of its own, and a prize for whoever finishes them all.

#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Aims/WeekAimWnd.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int DAYS = 7;
// The edges of the layout from top to bottom. The prize panel at 690 is 148 high and so ends at
// BOTTOM, 838.
constexpr float STRIP = 72, LOWER = 15, LIST = 280, PRIZE = 690, BOTTOM = 838;

struct SevenDayAimFrame final : WeekAimWnd {
  void init() override {
    for (const auto& when : {PLAYER_CREAT_TIME, NEW_DAY})
      RegisterEvent(when, &SevenDayAimFrame::onRevPlayerCreateTime, this);
  }
  void onRevPlayerCreateTime() {
    if (GetHeroPropertyInfo().isNothing() || ageOfRole() <= 0 || !isNewPlayer()) return;
    // Days up to today are asked for, not just the one in view, because showPrize() sets the dots
    // of all seven tabs. On day 3 that makes requests for 1, 2 and 3.
    for (int day = 1; day <= dayOfAims(ageOfRole()); ++day) WeekAims::request(day);
  }

  void onLoad() override {
    opensFrom = "MiniChatFrame/chat_btn";
    buildScreen("SEVEN_DAY_AIM_CONTENT1", Layer::Top);
    buildAims(154, {25, LIST, 600, BOTTOM - LIST});
    CreateElem({
        tab("days", &SevenDayAimFrame::onClickDayTitle),
        checkBox("titleWnd", "beibaotab", {13, STRIP, 84, 56})
            .of("days")
            .repeated(DAYS, DAYS, {88, 0})
            .inFont("ht_20_cc_stroke"),
        panel("prize", "tips_xinXiDi04", {20, PRIZE, 600, 148}),
        label("prize_title", "ht_20_lc_stroke", {18, 4, 330, 30}).in("prize").colour("gold"),
        label("prize_count", "ht_20_rc", {350, 4, 232, 30}).in("prize"),
        control<IconRow<PrizeCell>>("prize_cells", {8, 38, 320, 100}).in("prize"),
        button("prize_get", "anNiu2_default", {428, 50, 146, 66}, &SevenDayAimFrame::claimPrize)
            .in("prize")
            .says("TASK_EDIT_ACCEPT"),
    });
    for (int day = 0; day < DAYS; ++day) {
      elem("titleWnd", day).setTitle(Localize_cns("SEVEN_DAY_TITLE", day + 1));
      showRedDot(elem("titleWnd", day), false);
    }
  }

  void onShow() override {
    // Set before the base class shows anything, since day() answers with curShowDayIndex. The
    // window thus opens on today whatever was in view last time.
    curDayIndex = curShowDayIndex = dayOfAims(ageOfRole());
    WeekAimWnd::onShow();
    showDayTitles();
  }

  void refreshDayTitleWnd(int day) {
    // Stored first, so that day() already names the new day when the server is asked.
    curShowDayIndex = day;
    showDayTitles();
    askServer();
  }
  void showDayTitles() {
    elem<Tab>("days").select(curShowDayIndex - 1);
    for (int each = 1; each <= DAYS; ++each) {
      Control& title = elem("titleWnd", each - 1);
      // Days still to come are greyed but can be opened, as onClickDayTitle() does not look at
      // today.
      title.setTitleColour(colourNamed(each > curDayIndex ? "darkgray" : "white"));  // its dot stays red
      // The chosen tab hangs lower, at 72 + 15 = 87, and the others go back to 72. The height is
      // computed from STRIP and not from the present one, so repeated calls do not add up.
      title.setPos(title.x(), STRIP + (each == curShowDayIndex ? LOWER : 0));
    }
  }
  void onClickDayTitle(const GuiArgs& args) {
    if (curShowDayIndex != args.index + 1) refreshDayTitleWnd(args.index + 1);
  }

  int day() const override { return curShowDayIndex; }
  std::string tooFewShards() const override { return Localize_cns("SEVEN_DAY_STONE_BTN_TIPS"); }

  void tellTime(int64_t left) override {
    const TimeParts parts = simple_transform_time(left);
    // curDayIndex is brought up to date before isLast reads it, so the order of the two matters:
    // on the turn to day 7 the text for the last day appears at once.
    const bool isNewDay = becomes(curDayIndex, dayOfAims(ageOfRole())), isLast = curDayIndex == DAYS;
    AddRdContent(elem<RichDisplayer>("time"),
                 "#GANTANHAO" +
                     Localize_cns(isLast ? "SEVEN_DAY_ENDS" : "SEVEN_DAY_LEFT", parts.hours, parts.mins, parts.secs) +
                     Localize_cns(isLast ? "SEVEN_DAY_LAST" : "SEVEN_DAY_AIM_CONTENT5"),
                 {.defalut_font = "ht_20_lc", .default_color = "lime"});
    // Midnight passed while the window was open: the tabs are coloured anew and the server is
    // asked again, but the player stays on the day he was looking at.
    if (isNewDay) refreshDayTitleWnd(curShowDayIndex);
  }

  // The day's prize gives way to the aims once it is taken.
  void showPrize() override {
    // Claims name this day and not the chosen tab. Between a tap on another day and its answer,
    // the old aims still stand in the list, and a claim has to fit them.
    listedDay = day();
    aims().kindOfDaysLastSeen = curShowAimType;
    // Until the day's aims have been told, the panel keeps what it showed before.
    if (!aims().isKnown(day())) return;
    const std::optional<WeekPrize> prize = aims().nextPrize(day(), curShowAimType);
    elem("prize").setVisible(prize.has_value());
    // With a prize the list is 690 - 4 - 280 = 406 high; without one it grows to 838 - 280 = 558
    // and takes over the panel's room.
    elem("aims").setSize(600, (prize ? PRIZE - 4 : BOTTOM) - LIST);
    // Tabs count from 0 and days from 1, hence each + 1. This comes before the return below, so
    // the dots are right for a day without a prize too.
    for (int each = 0; each < DAYS; ++each)
      elem("titleWnd", each).child("btnTips")->setVisible(aims().getShowTips(each + 1));
    if (!prize) return;
    const int finished = finishedAims(), all = allAims();
    elem("prize_title")
        .setTitle(Localize_cns("SEVEN_DAY_AIM_CONTENT14",
                               Localize_cns(day() == curDayIndex ? std::string("SEVEN_DAY_AIM_CONTENT10")
                                                                 : "SEVEN_DAY_INDEX" + std::to_string(day()))));
    elem("prize_count")
        .setTitle(Localize_cns(curShowAimType == 1 ? "SEVEN_DAY_AIM_CONTENT7" : "SEVEN_DAY_AIM_CONTENT6") + ":" +
                  std::to_string(finished) + "/" + std::to_string(all));
    elem("prize_count").setTitleColour(colourNamed(finished < all ? "red" : "lime"));
    elem<IconRow<PrizeCell>>("prize_cells").show(prize->prize);
    elem("prize_get").setEnabled(finished >= all);
    elem("prize_get").setTitle(Localize_cns(finished >= all ? "LINGQU" : "TASK_PANEL_WEIWANCHENG"));
  }

  // getIndex tells the two claims apart: 1 for a single aim, named by its index, and 2 for the
  // day's prize, named by the kind of aims.
  void claim(const ShownAim& aim) override {
    Send<C2G_SEVEN_DAY_GET_PRIZE>({.getIndex = 1, .prizeIndex = aim.index, .dayIndex = listedDay});
  }
  void claimPrize() {
    Send<C2G_SEVEN_DAY_GET_PRIZE>({.getIndex = 2, .prizeIndex = curShowAimType, .dayIndex = listedDay});
  }

  int curDayIndex = 1, curShowDayIndex = 1;  // today, and the one in view
  int listedDay = 1;                         // the day in the list: its aims stay until the next one's have been told
};

REGISTER_WND(SevenDayAimFrame, {.init = true, .stopsHero = true});

}  // namespace
