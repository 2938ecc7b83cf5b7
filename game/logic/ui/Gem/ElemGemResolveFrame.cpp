/*
 * Takes element stones apart in two steps. The list window gathers ticked uIds in sendlist, or
 * takes the whole list in view, and hands copies of the stones to the dialog. The dialog adds up
 * what they leave and sends their uIds once the player agrees. Ticks do not outlast a change of
 * tab, a new showing or an ELEM_GEM_INFO_LIST event.
 */
#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/Gem/ElemGemList.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Tells what the stones leave, and takes them apart.
struct ElemGemResolveRetrunFrame final : BaseWnd {
  void setSendList(std::vector<ElemGem> stones) {
    // The stones have to be in place before showWnd(), because hasSubject() judges by them.
    sendList = std::move(stones);
    showWnd();
  }
  bool hasSubject() const override { return !sendList.empty(); }

  void onLoad() override {
    buildDialog("", {550, 485}, {"QUEDINGFENJIE", &ElemGemResolveRetrunFrame::onClickSure});
    elem("bg").setImage("tips");
    mRootFrame->on(GuiEvent::ModalScreen, {});  // only its buttons answer
    CreateElem({
        label("count", "ht_24_cc", {20, 34, 510, 36}),
        label("title2", "ht_20_cc", {20, 76, 510, 30}).says("ELEM_GEM_TXT14").colour("navajowhite"),
        richText("refund", {60, 118, 430, 240}),
    });
    elem<RichDisplayer>("refund").setCentred(true, false);
  }

  // Adds up the prizes of all stones by item entry: two stones that leave 3 of an item each and
  // one that leaves 2 give a single line with X8. A stone of unknown level adds nothing here but
  // is still counted in the heading and sent.
  void refresh() override {
    std::map<int, int> items;
    for (const ElemGem& stone : sendList) {
      const ElemGemRef* ref = ElemGemSystem::getInstance().getElemGemRef(stone);
      if (!ref) continue;
      for (const Prize& item : ref->splitList) items[item.entry] += item.count;
    }
    std::string text;
    // Powder gets the first line. Looking it up creates a zero entry when there is none, and the
    // erase below removes it either way, so it is not listed again.
    if (const int powder = items[POWDER]) text = Localize_cns("CHUANQIFENMO") + "   X" + std::to_string(powder) + "#br";
    items.erase(POWDER);
    for (const auto& [entry, count] : items)
      text += ItemSystem::getInstance().getItemName(entry) + "   X" + std::to_string(count) + "#br";
    AddRdContent(elem<RichDisplayer>("refund"), text,
                 {.defalut_font = "ht_24_cc_stroke_1_ublack", .default_color = "lime"});
    elem("count").setTitle(Localize_cns("ELEM_GEM_TXT13", sendList.size()));
  }

  void onClickSure() {
    C2G_ITEM_ELEMENT_STONE_SPLIT message;
    for (const ElemGem& stone : sendList) message.uIdList.push_back(stone.uId);
    Send<C2G_ITEM_ELEMENT_STONE_SPLIT>(message);
    hideWnd();
  }

  std::vector<ElemGem> sendList;
};

// The free stones of an element, to be taken apart.
struct ElemGemResolveFrame final : ElemGemList {
  void onLoad() override {
    whileShown(ELEM_GEM_INFO_LIST, &ElemGemResolveFrame::untick);  // before the list shows what has come or gone
    build("ELEM_GEM_TXT43", {checkBox("tick", "gouxuan_tab", {520, 27, 56, 55})});
    CreateElem({
        button("split_btn", "anNiu2_default", {60, 702, 210, 78}, &ElemGemResolveFrame::onSendMessage),
        picture("split_icon", "gongFan_anniuIcon7", {14, 16, 42, 42}).in("split_btn").untouched(),
        button("all_btn", "anNiu2_default", {300, 702, 210, 78}, &ElemGemResolveFrame::onAllSell).says("FENGJIE_HIMI6"),
    });
    elem("split_btn").setTitle("        " + Localize_cns("FENJIE"));  // behind its picture
    list.on("tick", {&ElemGemResolveFrame::onchoice, this}, CHECK_CHANGE);
  }

  void onShow() override {
    // Old ticks go before the base class shows the window, so that no row is filled from them.
    untick();
    ElemGemList::onShow();
  }
  void onHide() override {
    list.rows().stop();
    ElemGemList::onHide();
  }

  std::vector<ElemGem> listed(int type) const override {
    std::vector<ElemGem> stones = ElemGemList::listed(type);
    // Stones set in equipment are dropped here, which keeps them out of reach of the all button
    // too, since that takes the list's records.
    std::erase_if(stones, [](const ElemGem& stone) { return stone.inlay; });
    return stones;
  }
  void onShowType(const GuiArgs& args) override {
    untick();
    ElemGemList::onShowType(args);
  }
  // Only the ids are cleared; the boxes follow when fillSpecial() next fills the rows.
  void untick() { sendlist.clear(); }
  // The list stays where the player has scrolled to.
  void refresh() override {
    auto& scroll = elem<Scroll>("scroll");
    // The offset is read before the base class shows the list anew and is put back afterwards.
    const float offset = scroll.offset();
    list.rows().reveal();
    ElemGemList::refresh();
    scroll.setOffset(offset);
    elem("all_btn").setGrey(list.records().empty());
    refreshBtn();
  }
  void refreshBtn() { setRefusal(elem("split_btn"), sendlist.empty() ? "SPLIT_NONE_CHOSEN" : nullptr); }
  void fillSpecial(ElemList& row, const ElemGem& stone) override {
    row.get<CheckBox>("tick").setChecked(contains(sendlist, stone.uId));
  }

  void onchoice(const ElemGem& stone) {
    // erase() returns how many ids it removed. Zero means the stone was not ticked, so it is
    // added; otherwise the press has just unticked it.
    if (!std::erase(sendlist, stone.uId)) sendlist.push_back(stone.uId);
    refreshBtn();
  }
  void onSendMessage() {
    std::vector<ElemGem> ticked;
    // The ids are looked up afresh, and one whose stone is no longer held is left out.
    for (const std::string& uId : sendlist)
      if (const ElemGem* stone = ElemGemSystem::getInstance().getElemGemInfo(uId)) ticked.push_back(*stone);
    windowOf<ElemGemResolveRetrunFrame>().setSendList(std::move(ticked));
  }
  // This takes every stone listed for the element in view, whatever is ticked.
  void onAllSell() { windowOf<ElemGemResolveRetrunFrame>().setSendList(list.records()); }

  std::vector<std::string> sendlist;
};

REGISTER_WND(ElemGemResolveFrame);
REGISTER_WND(ElemGemResolveRetrunFrame);

}  // namespace
