/*
 * Lays out and fills what is common to windows that turn a piece into its next legend: two cards,
 * the effect text, the price and the help. A subclass calls buildLegends while loading, then
 * showLegends and showCost at a refresh, with the preview item from nextOf. Once the new item is
 * known, finish closes the window and shows it.
 */
#include "game/logic/ui/EquipMake/NextLegendWnd.h"

#include "game/logic/item/Quality.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/ItemHint.h"

void NextLegendWnd::buildLegends(const char* titleKey, const char* costKey) {
  buildScreen(titleKey, Layer::Modal);
  // Elements placed in "cost" count their positions from its corner: the materials at 10, 62 stand
  // at 10, 650 in the window.
  CreateElem({
      panel("pieces", "tips_xinXiDi", {25, 80, 590, 490}),
      control<PieceCard>("now", {40, 88, 560, 120}),
      picture("arrow", "yjzh_bg1", {295, 208, 50, 50}),
      control<PieceCard>("next", {40, 256, 560, 120}),
      richText("effect", {65, 384, 510, 170}),
      area("cost", {0, 588, 640, 227}),
      panel("cost_card", "tips_xinXiDi02", {10, 0, 620, 227}).in("cost").untouched(),
      label("cost_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("cost").says(costKey),
      control<MaterialRow>("materials", {10, 62, 200, 120}).in("cost"),
      richText("powder", {214, 84, 210, 40}).in("cost"),
      control<HolyWater>("help", {424, 46, 200, 125}).in("cost"),
  });
  for (const char* part : {"bg", "value"}) elem("now").child(part)->setVisible(false);  // both cards share one ground
  for (const char* card : {"now", "next"}) elem<PieceCard>(card).marksSlot = false;
  elem<PieceCard>("next").showAsNext();
  elem("return").setPos(460, 851);
  elem<MaterialRow>("materials").countFont = "ht_20_cc";
  elem<MaterialRow>("materials").slot = "kuang02";
  elem("now").child("icon")->setTouches(TOUCH_PRESS);
  elem<HolyWater>("help").icon().mayLeave = true;
  elem<HolyWater>("help").setTick("baiDi", "xuanZhong");
  elem<RichDisplayer>("powder").setCentred(false, true);
}

void NextLegendWnd::showLegends(const Item& next, const std::string& effect) {
  elem<PieceCard>("now").show(piece());
  elem<PieceCard>("next").show(next);
  elem("next").child("name")->setTitleColour(qualityColour(LEGEND_QUALITY));
  AddRdContent(elem<RichDisplayer>("effect"), effect,
               {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
}

void NextLegendWnd::showCost(const std::vector<Prize>& materials, Prize powder, int help) {
  elem<MaterialRow>("materials").show(materials);
  AddRdContent(elem<RichDisplayer>("powder"), needText(powder), {.defalut_font = "ht_24_lc_stroke_ublack"});
  elem<HolyWater>("help").show(help);
}

int64_t NextLegendWnd::help() const { return elem<HolyWater>("help").chosen(); }

void NextLegendWnd::finish(int64_t newItem) {
  // If the window was closed before the answer came, no hint pops up and tellMade takes over.
  if (!isVisible()) return tellMade(newItem);
  hideWnd();
  if (const Item* item = ItemSystem::getInstance().find(newItem)) showItemHint(*item, {320, 480});
}

// Builds an item for display: afterWork supplies the record, and the lambda puts in the new entry
// and clears the quality.
Own<Item> NextLegendWnd::nextOf(int entry) const {
  return afterWork(piece(), [entry](ItemRecord& next) {
    next.entry = entry;
    next.equip_quality = 0;  // none of its own: its kind's counts
  });
}

std::string NextLegendWnd::legendText(int entry) {
  // The entry must have a legend, as it is used without a check here; MaskRebuildFrame makes sure
  // of that in nextStep.
  const std::string& info = equipRules().legend(entry)->info;
  return info.empty() ? "" : Localize_cns("SHENG_QI_XIAO_GUO") + info;
}
