/*
 * Builds a scrolling list of aims and fills its rows from ShownAim records. create() has to run
 * before show(), since it keeps the scroll and the row height that the other two methods use.
 * show() sorts and numbers the records and hands them to rows_, which calls back into fill() to
 * dress a row. A press on get_btn goes to the handler the window gave, while one on fast_btn is
 * dealt with here. placeOfIcon() stands apart from the list and finds the control out of which a
 * window can open.
 */
#include "game/logic/ui/Aims/AimList.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr float WIDTH = 590, TIP = 20, PRIZE = 100;
constexpr float ABOVE = 5;  // room above each aim, the first one too
constexpr Rect GO{428, 14, 146, 66};

// claimed is asked first, because an aim that has been claimed is as a rule finished too and would
// otherwise offer its prize again.
const char* claimText(const ShownAim& aim) {
  if (aim.claimed) return aim.isStep ? "TASK_PANEL_WANCHENG" : "YILINGQU";
  return aim.finished ? "LINGQU" : "TASK_PANEL_WEIWANCHENG";
}

}  // namespace

std::string placeOfIcon(const std::string& button) {
  // Slots count from 1. An icon that exists but is hidden does not count, so the search goes on
  // and may end at the chat button.
  for (size_t slot = 1; slot <= MainMenuPushEventFrame::MaxSize; ++slot) {
    const std::string path = "MainMenuPushFrame" + std::to_string(slot) + "/" + button;
    if (const Control* icon = Engine::current().gui.root().find(path); icon && icon->isShown()) return path;
  }
  return "MiniChatFrame/chat_btn";
}

void AimList::create(Scroll& scroll, float rowHeight, Handler<const ShownAim&> claim, std::string_view none) {
  scroll_ = &scroll;
  height_ = rowHeight;
  // Rows carry their own heights because fill() makes those with a tip taller. The gap is 0, as
  // the room between aims is the ABOVE strip inside the row.
  rows_.create(
      scroll, {.row = {WIDTH, ABOVE + rowHeight}, .gap = 0, .ownHeights = true, .none = none},
      {
          panel("bg", "wuPinhengTiao", {0, ABOVE, WIDTH, rowHeight}),
          label("number", "ht_22_lc_stroke", {18, 8, 34, 32}).in("bg").colour("navajowhite"),
          label("content", "ht_22_lc_stroke", {52, 8, 386, 32}).in("bg").colour("gold"),
          label("progress", "ht_20_rc", {440, 8, 134, 32}).in("bg"),
          area("line", {52, 40, 522, 1}).in("bg").filled({206, 134, 46, 120}),
          richText("tip", {52, 39, 522, 26}).in("bg").untouched(),
          area("prizes", {0, 0, WIDTH, PRIZE}).in("bg"),
          label("prize_title", "ht_18_lc", {18, 30, 62, 30}).in("prizes").says("AIM_PRIZE").colour("navajowhite"),
          control<IconRow<PrizeCell>>("prize", {94, 0, 326, PRIZE}).in("prizes"),
          button("get_btn", "anNiu2_default", GO).in("prizes").inFont("ht_20_cc_stroke"),
          button("fast_btn", "anNiu2_default", GO).in("prizes").inFont("ht_20_cc_stroke"),
      },
      {[this](ElemList& row, const ShownAim& aim) { fill(row, aim); }});
  rows_.on("get_btn", std::move(claim));
  rows_.on("fast_btn", {[](const ShownAim& aim) {
             refuseHaste();  // it takes the place of the last prize, where he taps on
             leaveForPage(aim.window, aim.page);
           }});
}

void AimList::show(std::vector<ShownAim> aims) {
  // Finished but unclaimed aims get 0, open ones 1, claimed ones 2. Claimed A, open B, finished C,
  // open D become C, B, D, A: the sort is stable, so B stays before D.
  std::ranges::stable_sort(aims, {}, [](const ShownAim& aim) { return aim.claimed ? 2 : aim.finished ? 0 : 1; });
  // Numbered after the sort, so the number tells the place in the list and says nothing about the
  // index that a claim names.
  for (size_t i = 0; i < aims.size(); ++i) aims[i].number = int(i) + 1;
  rows_.show(std::move(aims));
  scroll_->setOffset(0);
}

void AimList::fill(ElemList& row, const ShownAim& aim) {
  // With a row height of 180, a tip makes the background 200 and the whole row 205 high, and the
  // prizes move from 72 down to 92.
  const float height = height_ + (aim.tip.empty() ? 0 : TIP);
  row.get("").setSize(WIDTH, ABOVE + height);
  row.get("bg").setSize(WIDTH, height);
  row.get("prizes").setPos(0, height - PRIZE - 8);
  row.get("number").setTitle(std::to_string(aim.number));
  row.get("content").setTitle(aim.title);
  row.get("progress").setTitle(Localize_cns("SEVEN_DAY_AIM_CONTENT", aim.reached, aim.needed));
  const bool isDone = aim.finished || (aim.isStep && aim.reached >= aim.needed);
  row.get("progress").setTitleColour(colourNamed(isDone ? "lime" : "red"));
  AddRdContent(row.get<RichDisplayer>("tip"), aim.tip, {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
  row.get("line").setVisible(hasLine && !aim.tip.empty());
  row.get("prize_title").setVisible(!aim.isStep);
  row.get("prize").setVisible(!aim.isStep);
  // A copy, since the activity points are added as one more entry. They carry entry 0, by which
  // the lambda below knows to write text instead of showing an item.
  std::vector<Prize> prizes = aim.prizes;
  if (aim.activeValue) prizes.push_back({0, aim.activeValue});
  row.get<IconRow<PrizeCell>>("prize").show(prizes, [](PrizeCell& cell, const Prize& prize) {
    prize.entry ? cell.show(prize) : cell.say(Localize_cns("DAILY_AIM_CONTENT8", prize.count));
  });
  // Decides which of the two buttons is seen, as both lie on the same spot. An unfinished aim
  // without a window keeps get_btn, disabled; one whose day has not come shows fast_btn, disabled.
  const bool leads = !aim.finished && (aim.isLater || !aim.window.empty());
  row.get("get_btn").setVisible(!leads);
  row.get("get_btn").setEnabled(aim.finished && !aim.claimed);
  row.get("get_btn").setTitle(Localize_cns(claimText(aim)));
  row.get("fast_btn").setVisible(leads);
  showRedDot(row.get("fast_btn"), aim.hasNews);
  row.get("fast_btn").setEnabled(!aim.isLater);
  row.get("fast_btn").setTitle(Localize_cns(aim.isLater ? "SEVEN_DAY_FAST_JUMP_TIPS2" : "TASK_PANEL_QIANWANG"));
}
