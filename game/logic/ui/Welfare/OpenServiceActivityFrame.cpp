// What a young server offers, page by page.

#include <algorithm>

#include "game/logic/activity/Aims.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/WelfareGetFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "rules/Tables.h"

namespace {

// One page of the window. The prize is a text to be read here, not a list of things, and
// windowName is where the page's button leads.
struct OpenServiceActivityConfig {
  std::string labelName, title, time, content, prize, goToBtnTitle, windowName;
  FIELDS(labelName, title, time, content, prize, goToBtnTitle, windowName)
};
const std::vector<OpenServiceActivityConfig>& rows() {
  return tableRows<OpenServiceActivityConfig>("Welfare/OpenServiceActivityConfig.csv");
}

struct OpenServiceActivityFrame final : SlideWnd {
  // A tab is 186 wide, which leaves 4 between two. The width of the strip and the arrows go by the
  // same step.
  static constexpr float STEP = 190;  // from tab to tab

  // Pages count from 1 and tabs from 0. With six rows, 1 to 6 are pages; 0 or 7 gives an empty
  // row, which clears the texts and hides the button.
  void refreshActivity(int index) {
    const bool known = index > 0 && size_t(index) <= rows().size();
    const OpenServiceActivityConfig row = known ? rows()[size_t(index - 1)] : OpenServiceActivityConfig();
    windowToOpen = row.windowName;
    elem<Tab>("tabs").select(index - 1);
    elem("event_title").setTitle(row.title);
    elem("time").setTitle(Localize_cns("ACTIVITY_TIME") + row.time);
    elem("go").setTitle(row.goToBtnTitle + "   ");
    // The title alone decides whether the button is seen, so a row with a title needs a windowName
    // too.
    elem("go").setVisible(!row.goToBtnTitle.empty());
    AddRdContent(elem<RichDisplayer>("content"), Localize_cns("ACTIVITY_CONTENT") + row.content,
                 {.defalut_font = "ht_28_lc", .default_color = "navajowhite", .no_change_font = true});
    AddRdContent(elem<RichDisplayer>("prize"), row.prize,
                 {.defalut_font = "ht_28_lc", .default_color = "orange", .no_change_font = true});
    // Has to come last, because it measures the texts set above.
    fitEvent();
  }

  // The panels are as high as their texts, and what lies below follows.
  void fitEvent() {
    constexpr float GAP = 14, ROUND_PRIZE = 64;
    auto& content = elem<RichDisplayer>("content");
    // The 10 is spare room, and a longer text scrolls within 280. A text of 150 makes the field
    // 160 and the panel 118 + 160 + 20 = 298 high; from 156 it reaches to 454, and the prizes
    // start at 468.
    const float height = std::min(content.textSize().h + 10, 280.f);
    content.setSize(content.w(), height);
    elem("event").setSize(600, content.y() + height + 20);
    elem("prizes").setPos(20, elem("event").place().bottom() + GAP);
    auto& prize = elem<RichDisplayer>("prize");
    // What is left for the prize text once its panel's margins, the button and two gaps are taken
    // off. In a root 820 high with the prizes at 468, that is 820 - 468 - 64 - 80 - 28 = 180. The
    // panel then ends at 712 and the button runs from 726 to 806, which leaves one gap below it.
    const float room = mRootFrame->h() - elem("prizes").y() - ROUND_PRIZE - elem("go").h() - 2 * GAP;
    prize.setSize(prize.w(), std::min(prize.textSize().h + 10, room));
    elem("prizes").setSize(600, prize.h() + ROUND_PRIZE);
    // Reads the panel's lower edge, so both its place and its size must be set by now.
    elem("go").setPos(180, elem("prizes").place().bottom() + GAP);
  }

  void onLoad() override {
    buildScreen("OPEN_SERVICE_ACTIVITY", {.layer = Layer::Top, .size = {640, 820}});
    CreateElem({
        tab("tabs", &OpenServiceActivityFrame::onClickCheckBox),
        scroll("strip", {68, 74, 504, 78}),
        button("left", "", {14, 87, 46, 52}, &OpenServiceActivityFrame::onChangeBtn),
        button("right", "", {580, 87, 46, 52}, &OpenServiceActivityFrame::onChangeBtn),
        panel("event", "tips", {20, 156, 600, 400}),
        label("event_title", "ht_28_cc_stroke", {20, 16, 560, 44}).fits().in("event").colour("gold"),
        label("time", "ht_22_lc", {24, 70, 550, 34}).in("event").colour("lime"),
        richText("content", {24, 118, 552, 264}).in("event"),
        panel("prizes", "tips", {20, 570, 600, 130}),
        label("prize_title", "ht_22_lc_stroke", {24, 10, 550, 34}).in("prizes").says("ACTIVITY_PRIZE").colour("gold"),
        richText("prize", {24, 52, 552, 66}).in("prizes"),
        button("go", "anNiu2_default", {180, 720, 280, 80}, &OpenServiceActivityFrame::onOpenWindow),
    });
    for (const char* text : {"content", "prize"}) elem<RichDisplayer>(text).setRowDistance(2);
    addArrow(elem("left"), true);
    addArrow(elem("right"), false);
    const int count = int(rows().size());
    // Without rows there are no tabs to make; refresh() checks for the same case before it asks
    // for a page.
    if (!count) return;
    CreateElem(
        {checkBox("menu_", "kaifutab", {0, 0, 186, 78}).in("strip").of("tabs").repeated(count, count, {STEP, 0})});
    for (int i = 0; i < count; ++i) elem("menu_", i).setTitle(rows()[size_t(i)].labelName);
    elem<Scroll>("strip").setAcross(true);
    elem<Scroll>("strip").setBar("");
    // Six tabs give 6 * 190 + 6 = 1146, of which the strip shows 504 at a time.
    elem<Scroll>("strip").setContentSize(Size{float(count) * STEP + 6, 78});
  }
  void closeWnd() override { slideBack(); }
  void onShow() override {
    // Goes before the base class's onShow(), so that a filling which starts there already finds
    // the first tab selected.
    elem<Tab>("tabs").select(0);
    SlideWnd::onShow();
  }
  void refresh() override {
    // Hidden first, so that it stays away when the table is empty; refreshActivity() brings it
    // back for a page that has a title for it.
    elem("go").setVisible(false);
    if (!rows().empty()) refreshActivity(elem<Tab>("tabs").selected() + 1);
  }

  // Serves both arrows and tells them apart by the control that was touched: one tab back for the
  // left, one forward for any other.
  void onChangeBtn(const GuiArgs& args) {
    auto& strip = elem<Scroll>("strip");
    strip.setOffset(strip.nextOffset() + (args.window == &elem("left") ? -STEP : STEP), true);
  }
  void onClickCheckBox(const GuiArgs& args) { refreshActivity(args.index + 1); }
  void onOpenWindow() {
    // This name in the table stands for a page of the gifts window, not for a window of its own,
    // so it cannot go through openWindow().
    if (windowToOpen == "Touzihuodong") return showWelfareGetFrame("InvestmentWindow");
    openWindow(windowToOpen);
  }

  std::string windowToOpen;  // of the event in view
};

REGISTER_WND(OpenServiceActivityFrame);
// Whoever has paid once hears what a second time brings, as long as the first week lasts.
const RegisterMapOffer OFFER({.key = "secondRecharge",
                              .button = "second_push_bg",
                              .image = "ErCiChongZhi",
                              .size = {80, 80},
                              .isOpen = [] { return VipSystem::hasPaid() && isNewPlayer(); },
                              .window = "OpenServiceActivityFrame"});

}  // namespace
