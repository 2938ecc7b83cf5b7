/*
 * Lays out and fills a scrolling list of element stones with one tab for each element. A derived
 * window passes its additional row parts to build() and fills them in fillSpecial(). A tab press
 * sets num, then refresh() takes the stones from listed(num) and hands them to the list, whose
 * rows are filled by fillRow(). Overriding listed() therefore changes both the rows and the count
 * below them.
 */
#include "game/logic/ui/Gem/ElemGemList.h"

#include "game/logic/ui/Gem/ElemGemInfoFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "launch/ui/TabRow.h"

void ElemGemList::build(const char* title, ElemTable special) {
  buildScreen(title, {.look = "Wnd/template12", .size = {640, 800}});
  mRootFrame->setLayer(Layer::Top);
  CreateElem({
      control<TabRow>("menu", {20, 68, 601, 64}).on(CHECK_CHANGE, &ElemGemList::onShowType),
      scroll("scroll", {20, 142, 612, 506}),
      label("count_label", "ht_20_cc", {250, 656, 140, 32}).onPanel("JGGxinXinDi"),
  });
  constexpr const char* PICTURES[ELEMENTS] = {"tongYongYuanSu_03", "tongYongYuanSu_02", "tongYongYuanSu_01",
                                              "tongYongYuanSu_04", "tongYongYuanSu_05", "tongYongYuanSu_06"};
  std::vector<TabRow::Item> elements;
  for (int type = Earth; type <= ELEMENTS; ++type)
    elements.push_back({.title = Localize_cns("ELEM_GEM_TXT" + std::to_string(type))});
  auto& tabs = elem<TabRow>("menu");
  tabs.setLook({"anNiu_tab", "ht_20_cc_stroke_saddlebrown_Y11", "ht_20_cc_stroke_ublack_Y11", "navajowhite"});
  tabs.show(std::move(elements), 0);
  // This has to follow show(), because the tabs are looked up by path and the result is
  // dereferenced at once.
  for (int type = Earth; type <= ELEMENTS; ++type) {  // each above its name
    auto& icon = tabs.find("strip/menu" + std::to_string(type))->add<Label>("icon");
    icon.addDraw(Draw::Kind::WidgetImage);
    icon.setImage(PICTURES[type - Earth]);
    icon.setSize(30, 30);
    icon.setAnchor({0.5f, 0}, {0.5f, 0}, {0, 5});
  }
  // The experience parts and maxLevel lie over the same stretch of the row, and fillRow() shows
  // one or the other.
  ElemTable row{panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
                panel("frame", "kuang_1", {12, 10, 90, 90}),
                button("image", "", {20, 18, 74, 74}),
                label("name", "ht_20_lc_stroke", {112, 10, 330, 30}),
                label("jingyan", "ht_18_lc", {112, 70, 110, 26}).colour("navajowhite"),
                panel("bar_bg", "ysbs_bsLoadingBg02", {216, 73, 160, 20}),
                picture("imb", "ysbs_bsLoadingBg01", {216, 73, 160, 20}),
                label("value_jingyan", "ht_18_rc", {380, 70, 96, 26}),
                label("maxLevel", "ht_18_lc", {112, 70, 330, 26}).says("ELEM_GEM_TXT35").colour("lime")};
  // The derived window's parts are moved in behind the common ones, which leaves special with
  // emptied elements.
  for (Elem& more : special) row.push_back(std::move(more));
  list.create(elem<Scroll>("scroll"), {.row = {600, 110}, .gap = 11, .none = "ELEM_GEM_NONE"}, std::move(row),
              {&ElemGemList::fillRow, this});
  list.on("image", {[](const ElemGem& stone) { showElemGemInfoFrame(stone.type, stone.subType, stone.level); }});
  refreshOn(ELEM_GEM_INFO_LIST);
  beginsAnew = true;
}

void ElemGemList::forget() {
  // num and the tab are put back together, so that the stones listed match the tab that looks
  // chosen.
  num = Earth;
  elem<TabRow>("menu").choose(0);
}

void ElemGemList::onShowType(const GuiArgs& args) {
  // Tabs count from 0 and elements from 1: the third tab has index 2 and brings element 3 into
  // view.
  num = args.index + 1;
  refresh();
}

void ElemGemList::refresh() {
  std::vector<ElemGem> stones = listed(num);
  elem("count_label").setVisible(ElemGemSystem::getInstance().isTold());
  elem("count_label").setTitle(format("%d/%d", stones.size(), opElementStone::carryLimit));
  // The list is moved away last, since the count above still needs its size.
  list.show(std::move(stones));
}

void ElemGemList::fillRow(ElemList& row, const ElemGem& stone) {
  const ElemGemSystem& stones = ElemGemSystem::getInstance();
  const ElemGemRef* ref = stones.getElemGemRef(stone);
  // Visibility is set both ways, so a row once hidden for an unknown level comes back with a known
  // one. It also has to come before the lines that hide single parts again.
  for (const auto& part : row.get("").children()) part->setVisible(ref);
  if (!ref) return;  // a level that this client does not know
  const bool full = stones.isFull(stone);
  row.get("image").setImage(getElemGemIcon(stone));
  row.get("name").setTitle(elemGemTitle(stone));
  row.get("jingyan").setTitle(Localize_cns("ELEM_GEM_TXT8") + ":");
  for (const char* part : {"jingyan", "bar_bg", "imb", "value_jingyan"}) row.get(part).setVisible(!full);
  row.get("maxLevel").setVisible(full);
  if (!full) {
    // A stone with 30 experience and a limit of 120 reads 30/120.
    row.get("value_jingyan").setTitle(format("%d/%d", stone.exp, ref->valueLimit));
    setBar(*row.get("imb").draws()[0], stone.exp, ref->valueLimit);
  }
  // The derived window comes last, so it can count on a known level and may change what was set
  // above.
  fillSpecial(row, stone);
}
