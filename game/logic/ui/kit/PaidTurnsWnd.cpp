#include "game/logic/ui/kit/PaidTurnsWnd.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/ItemIcon.h"

void PaidTurnsWnd::buildTurns(const char* titleKey) {
  buildScreen(titleKey, {.look = "Wnd/template06"});
  CreateElem({
      scroll("turns", {20, 68, 600, 700}),
      panel("total_bg", "hunDunBiaoTiLan", {90, 782, 460, 52}),
      richText("total", {90, 792, 460, 40}).untouched(),
  });
  elem<RichDisplayer>("total").setCentred(true, true);
  turns_.create(elem<Scroll>("turns"), {.row = {580, 130}, .gap = 6},
                {
                    panel("bg", "saoDangWuPinDi", {0, 0, 580, 130}),
                    label("title", "ht_20_lc_stroke", {20, 6, 200, 30}).colour("gold"),
                    richText("cost", {440, 8, 136, 28}).untouched(),
                    control<ItemIcon>("icon", {24, 42, 78, 78}),
                    label("name", "ht_24_lc_stroke", {124, 62, 430, 36}),
                },
                {&PaidTurnsWnd::fillTurn, this});
  bAutoReshow = false;  // after a battle that came between
}

void PaidTurnsWnd::onShow() {
  turns_.show({});
  showTotal(false);
  BaseWnd::onShow();
}
void PaidTurnsWnd::onHide() {
  run_.stop();
  BaseWnd::onHide();
}
void PaidTurnsWnd::closeWnd() {
  if (!run_.isLive()) hideWnd();
}

void PaidTurnsWnd::showTurns(std::vector<PaidTurn> turns) {
  if (turns.empty()) return hideWnd();
  for (size_t i = 0; i < turns.size(); ++i) turns[i].number = int(i) + 1;
  FightSystem::getInstance().addEndFightHandler({[this, turns] {
                                                   showWnd();
                                                   turns_.show(turns);
                                                   elapsed_ = 0;
                                                   run_.start(0, &PaidTurnsWnd::scrollOn, this);
                                                 },
                                                 this});
}

void PaidTurnsWnd::fillTurn(ElemList& row, const PaidTurn& turn) {
  row.get("title").setTitle(Localize_cns("FIGHTSEQUENCE", turn.number));
  AddRdContent(row.get<RichDisplayer>("cost"), costText(turn.cost),
               {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
  row.get("icon").setVisible(turn.prize.entry);
  const Own<Item> item = ItemSystem::getInstance().preview(turn.prize.entry, turn.prize.quality);
  if (!item) {
    row.get("name").setTitle(Localize_cns("SOLT_MACHINE_TEXT12"));
    return row.get("name").setTitleColour({});
  }
  row.get<ItemIcon>("icon").show(turn.prize);
  showItemName(row.get("name"), *item);
}

void PaidTurnsWnd::scrollOn(double milliseconds) {
  constexpr int A_ROW_MS = 50, IN_VIEW = 3;
  elapsed_ += milliseconds;
  const double whole = std::max(0, int(turns_.records().size()) - IN_VIEW) * A_ROW_MS;
  Scroll& list = elem<Scroll>("turns");
  list.setOffset(list.longest() * float(whole > elapsed_ ? elapsed_ / whole : 1));
  if (elapsed_ < whole) return;
  run_.stop();
  showTotal(true);
}

void PaidTurnsWnd::showTotal(bool known) {
  int cost = 0;
  for (const PaidTurn& turn : turns_.records()) cost += turn.cost;
  for (const char* part : {"total", "total_bg"}) elem(part).setVisible(known);
  AddRdContent(elem<RichDisplayer>("total"), totalText(cost),
               {.defalut_font = "ht_24_cc_stroke", .default_color = "oldlace"});
}
