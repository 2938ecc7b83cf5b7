/*
 * Shows what a batch of turns brought, scrolls through the rows by a timer and reveals the total
 * cost at the end. A derived window calls buildTurns once to make the controls, then showTurns
 * with the answer, which leaves the filling to a handler given to FightSystem. runDown starts the
 * timer and scrollOn stops it; while it is live, closeWnd does nothing. bAutoReshow decides
 * whether the rows outlast the next onShow.
 */
#include "game/logic/ui/kit/PaidTurnsWnd.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Luck.h"

void PaidTurnsWnd::buildTurns() {
  buildScreen("", {.look = "Wnd/template06"});
  CreateElem({
      scroll("turns", {18, 46, 605, 680}),
      panel("total_bg", "hunDunBiaoTiLan", {60, 756, 520, 56}),
      richText("total", {60, 762, 520, 44}).untouched(),
  });
  elem<RichDisplayer>("total").setCentred(true, true);
  turns_.create(elem<Scroll>("turns"), {.row = {590, 190}, .hasBar = false},
                {
                    label("title", "ht_24_lc_stroke", {14, 6, 260, 34}).colour("oldlace"),
                    richText("cost", {430, 8, 154, 34}).untouched(),
                    panel("line", "tips_hengTiao", {8, 44, 574, 4}),
                    panel("prize", "saoDangWuPinDi", {4, 54, 582, 126}),
                    panel("frame", "kuang02", {16, 10, 106, 106}).in("prize"),
                    control<ItemIcon>("icon", {29, 23, 80, 80}).in("prize"),
                    label("name", "ht_24_lc_stroke", {144, 45, 420, 36}).in("prize"),
                },
                {&PaidTurnsWnd::fillTurn, this});
  bAutoReshow = false;  // after a battle that came between, as long as it is empty
}

void PaidTurnsWnd::onShow() {
  // Rows that are kept run down from the top once more, since runDown begins at zero.
  if (!bAutoReshow) turns_.show({});
  runDown();
  BaseWnd::onShow();
}
void PaidTurnsWnd::onHide() {
  run_.stop();
  BaseWnd::onHide();
}
void PaidTurnsWnd::closeWnd() {
  if (run_.isLive()) return;
  bAutoReshow = false;
  hideWnd();
}

void PaidTurnsWnd::showTurns(std::vector<PaidTurn> turns) {
  if (turns.empty()) return;  // the order was refused
  // The titles count from 1 in the order of the answer; a number that came with a turn is
  // overwritten.
  for (size_t i = 0; i < turns.size(); ++i) turns[i].number = int(i) + 1;
  FightSystem::getInstance().addEndFightHandler({[this, turns] {
                                                   // The window is shown before the rows are set,
                                                   // because onShow empties the list while bAutoReshow
                                                   // is false.
                                                   showWnd();
                                                   Send<C2G_LUCK_READ>();
                                                   turns_.show(turns);
                                                   runDown();
                                                   bAutoReshow = true;  // what was paid for is seen to its end
                                                 },
                                                 this});
}

void PaidTurnsWnd::runDown() {
  showTotal(false);
  elapsed_ = 0;
  // An empty list starts no timer, so the window can be closed at once and its total stays hidden.
  if (!turns_.records().empty()) run_.start(0, &PaidTurnsWnd::scrollOn, this, true);
}

void PaidTurnsWnd::fillTurn(ElemList& row, const PaidTurn& turn) {
  row.get("title").setTitle(Localize_cns("FIGHTSEQUENCE", numeralText(turn.number)));
  AddRdContent(row.get<RichDisplayer>("cost"), costText(turn.cost),
               {.defalut_font = "ht_24_cc", .default_color = "navajowhite", .no_change_font = true});
  for (const char* part : {"icon", "frame"}) row.get(part).setVisible(turn.prize.entry);
  // Diamonds are dealt with before the item preview: their amount goes into the name, and the
  // count on the icon is emptied.
  if (turn.prize.entry == DIAMONDS) {
    row.get<ItemIcon>("icon").clear("yyl_zhuanShi01");
    row.get<ItemIcon>("icon").setCount("");
    row.get("name").setTitle(std::to_string(turn.prize.count) + " " + Localize_cns("JING_SHI"));
    return row.get("name").setTitleColour({});
  }
  const Own<Item> item = ItemSystem::getInstance().preview(turn.prize.entry, turn.prize.quality);
  if (!item) {
    row.get("name").setTitle(Localize_cns("SOLT_MACHINE_TEXT12"));
    return row.get("name").setTitleColour(colourNamed("oldlace"));
  }
  row.get<ItemIcon>("icon").show(turn.prize);
  row.get<ItemIcon>("icon").setCount(std::to_string(turn.prize.count));
  showItemName(row.get("name"), *item);
}

void PaidTurnsWnd::scrollOn(double milliseconds) {
  constexpr int A_ROW_MS = 50, IN_VIEW = 3;
  elapsed_ += milliseconds;
  // Time for the rows beyond the first three: ten rows take (10 - 3) * 50 = 350 ms, and after 70
  // ms the list stands at a fifth of its longest offset. Three rows or fewer take 0, so the first
  // call already ends the run.
  const double whole = std::max(0, int(turns_.records().size()) - IN_VIEW) * A_ROW_MS;
  Scroll& list = elem<Scroll>("turns");
  // The comparison keeps the share at 1 when the time is over, and avoids dividing by zero for a
  // short list.
  list.setOffset(list.longest() * float(whole > elapsed_ ? elapsed_ / whole : 1));
  if (elapsed_ < whole) return;
  run_.stop();
  showTotal(true);
}

void PaidTurnsWnd::showTotal(bool known) {
  // Summed anew from the rows on show, so an emptied list gives 0. The text is set even while it
  // is hidden.
  int cost = 0;
  for (const PaidTurn& turn : turns_.records()) cost += turn.cost;
  for (const char* part : {"total", "total_bg"}) elem(part).setVisible(known);
  AddRdContent(elem<RichDisplayer>("total"), totalText(cost),
               {.defalut_font = "ht_24_cc", .default_color = "oldlace", .no_change_font = true});
}
