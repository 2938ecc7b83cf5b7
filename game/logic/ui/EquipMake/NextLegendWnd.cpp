#include "game/logic/ui/EquipMake/NextLegendWnd.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/ItemHint.h"

void NextLegendWnd::buildLegends(const char* titleKey, const char* costKey) {
  buildScreen(titleKey, Layer::Modal);
  CreateElem({
      control<PieceCard>("now", {40, 80, 560, 120}),
      picture("arrow", "yjzh_bg1", {290, 204, 60, 60}),
      control<PieceCard>("next", {40, 268, 560, 120}),
      panel("effect_bg", "tips_xinXiDi", {40, 396, 560, 176}),
      richText("effect", {16, 12, 528, 152}).in("effect_bg"),
      panel("cost", "tips_xinXiDi02", {10, 588, 620, 190}),
      label("cost_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("cost").says(costKey),
      control<MaterialRow>("materials", {20, 52, 150, 120}).in("cost"),
      richText("powder", {176, 78, 190, 40}).in("cost"),
      control<HolyWater>("help", {372, 46, 230, 130}).in("cost"),
  });
  elem("now").child("icon")->setTouches(TOUCH_PRESS);
  elem<HolyWater>("help").icon().mayLeave = true;
  elem<RichDisplayer>("powder").setCentred(false, true);
}

void NextLegendWnd::showLegends(const Item& next, const std::string& effect) {
  elem<PieceCard>("now").show(piece());
  elem<PieceCard>("next").show(next);
  AddRdContent(elem<RichDisplayer>("effect"), effect,
               {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
  fitBox(elem("effect_bg"), elem<RichDisplayer>("effect"), 0, 152);
}

void NextLegendWnd::showCost(const std::vector<Prize>& materials, Prize powder, int help) {
  elem<MaterialRow>("materials").show(materials);
  AddRdContent(elem<RichDisplayer>("powder"), needText(powder), {.defalut_font = "ht_24_lc_stroke_ublack"});
  elem<HolyWater>("help").show(help);
}

int64_t NextLegendWnd::help() const { return elem<HolyWater>("help").chosen(); }

void NextLegendWnd::finish(int64_t newItem) {
  hideWnd();
  if (const Item* item = ItemSystem::getInstance().find(newItem)) showItemHint(*item, {320, 480});
}

Own<Item> NextLegendWnd::nextOf(int entry) const {
  Own<Item> next = copyOf(piece());
  next->data.entry = entry;
  next->ref = ItemSystem::getInstance().getItemTemplateInfo(entry);
  return next;
}

std::string NextLegendWnd::legendText(int entry) {
  const std::string& info = equipRules().legend(entry)->info;
  return info.empty() ? "" : Localize_cns("SHENG_QI_XIAO_GUO") + info;
}
