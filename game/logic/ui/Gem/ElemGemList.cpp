#include "game/logic/ui/Gem/ElemGemList.h"

#include "game/logic/ui/Gem/ElemGemInfoFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "launch/ui/TabRow.h"

void ElemGemList::build(const char* title, ElemTable special) {
  buildScreen(title, {.look = "Wnd/template12"});
  CreateElem({
      control<TabRow>("menu", {20, 76, 601, 54}).on(CHECK_CHANGE, &ElemGemList::onShowType),
      scroll("scroll", {20, 140, 612, 644}),
      label("none", "ht_24_cc", {20, 400, 600, 40}).says("ELEM_GEM_LIST_NONE"),
      button("more_btn", "anNiu2_default", {220, 460, 200, 72}, &ElemGemList::onMore).says("HUO_QU"),
      label("count_label", "ht_20_cc", {250, 790, 140, 32}).onPanel("JGGxinXinDi"),
  });
  std::vector<TabRow::Item> elements;
  for (int type = Earth; type <= ELEMENTS; ++type)
    elements.push_back(
        {.title = Localize_cns("ELEM_GEM_TXT" + std::to_string(type)), .icon = "elemGem_" + std::to_string(type)});
  elem<TabRow>("menu").show(std::move(elements), 0);
  ElemTable row{panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
                button("icon", "", {18, 16, 78, 78}),
                label("name", "ht_20_lc_stroke", {112, 10, 330, 30}),
                label("place", "ht_18_lc", {112, 40, 330, 26}).colour("gold"),
                label("exp_title", "ht_18_lc", {112, 68, 110, 26}).says("ELEM_GEM_TXT8").colour("navajowhite"),
                panel("bar_bg", "ysbs_bsLoadingBg02", {226, 71, 150, 20}),
                picture("bar", "ysbs_bsLoadingBg01", {226, 71, 150, 20}),
                label("exp", "ht_18_rc", {376, 68, 86, 26}),
                label("full", "ht_18_lc", {112, 68, 330, 26}).says("ELEM_GEM_TXT35").colour("lime")};
  for (Elem& more : special) row.push_back(std::move(more));
  list.create(elem<Scroll>("scroll"), {.row = {600, 110}, .gap = 5}, std::move(row), {&ElemGemList::fillRow, this});
  list.on("icon", {[](const ElemGem& stone) { showElemGemInfoFrame(stone.type, stone.subType, stone.level); }});
  refreshOn(ELEM_GEM_INFO_LIST);
}

void ElemGemList::onShow() {
  num = Earth;
  elem<TabRow>("menu").choose(0);
  SlideWnd::onShow();
}

void ElemGemList::onShowType(const GuiArgs& args) {
  num = args.index + 1;
  refresh();
}

void ElemGemList::refresh() {
  std::vector<ElemGem> stones = listed(num);
  for (const char* name : {"none", "more_btn"}) elem(name).setVisible(stones.empty());
  elem("count_label").setTitle(format("%d/%d", stones.size(), opElementStone::carryLimit));
  list.show(std::move(stones));
}

void ElemGemList::onMore() { showHowToGet(RAW_ELEMENT); }

void ElemGemList::fillRow(ElemList& row, const ElemGem& stone) {
  const ElemGemSystem& stones = ElemGemSystem::getInstance();
  const ElemGemRef* ref = stones.getElemGemRef(stone);
  const bool full = stones.isFull(stone);
  row.get("icon").setImage(getElemGemIcon(stone));
  row.get("name").setTitle(elemGemTitle(stone));
  for (const char* part : {"exp_title", "bar_bg", "bar", "exp"}) row.get(part).setVisible(!full && ref);
  row.get("full").setVisible(full);
  if (!full && ref) {
    row.get("exp").setTitle(format("%d/%d", stone.exp, ref->valueLimit));
    setBar(*row.get("bar").draws()[0], stone.exp, ref->valueLimit);
  }
  fillSpecial(row, stone);
}
