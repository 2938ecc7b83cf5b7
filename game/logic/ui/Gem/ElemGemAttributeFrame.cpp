/*
 * Lists the hero's element stones for two purposes, told apart by a mode that is set before the
 * window shows. When choosing, a click hands the stone's uId to the window that sets stones into
 * weapons, and this one closes. Otherwise the click takes an inlaid stone out of its weapon, or
 * opens feeding or upgrading for a free one. The title, the word on each button and whether it can
 * be pressed follow the same mode.
 */
#include "game/logic/ui/Gem/ElemGemAttributeFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/Gem/ElemGemBesetFrame.h"
#include "game/logic/ui/Gem/ElemGemFosterFrame.h"
#include "game/logic/ui/Gem/ElemGemList.h"
#include "game/logic/ui/Gem/ElemGemUpgradeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct ElemGemAttributeFrame final : ElemGemList {
  void showTypeAndShow(ElemGemMode mode) {
    curWndType = mode;
    showWnd();
  }

  void onLoad() override {
    build("ELEM_GEM_TXT11", {
                                label("inlay", "ht_18_rc", {112, 38, 364, 26}).colour("gold"),
                                area("line", {112, 65, 364, 1}).filled(colourNamed("darksalmon")),
                                button("xilian_btn", "anNiu13_default", {488, 10, 100, 90}).inFont("ht_18_cc_stroke"),
                            });
    CreateElem({richText("frame_tips", {110, 696, 420, 40})});
    list.on("xilian_btn", {&ElemGemAttributeFrame::onOpenChoice, this});
    elem<RichDisplayer>("frame_tips").setCentred(true, false);
    AddRdContent(elem<RichDisplayer>("frame_tips"), "#GANTANHAO " + Localize_cns("ELEM_GEM_TXT45"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
  }

  bool chooses() const { return curWndType == ElemGemMode::xiangqian; }

  void refresh() override {
    elem("title").setTitle(Localize_cns(chooses() ? "ELEM_GEM_TXT7" : "ELEM_GEM_TXT11"));
    ElemGemList::refresh();
  }

  // The index counts from 0 and num from 1, so index 0 while num is 1 is the type already shown,
  // and the list keeps its place. Another type starts from the top.
  void onShowType(const GuiArgs& args) override {
    if (num == args.index + 1) return;
    elem<Scroll>("scroll").setOffset(0);
    ElemGemList::onShowType(args);
  }

  void fillSpecial(ElemList& row, const ElemGem& stone) override {
    // The weapon may not be found among the items, or may have no wearer; both leave the owner
    // empty, and the row then shows a general text for an inlaid stone.
    const Item* weapon = stone.inlay ? ItemSystem::getInstance().find(stone.equipId) : nullptr;
    const std::string owner = weapon ? wearerOf(weapon->data) : "";
    row.get("inlay").setTitle(!stone.inlay ? "" : owner.empty() ? Localize_cns("ELEM_GEM_TXT34") : owner);
    row.get("xilian_btn")
        .setTitle(Localize_cns(chooses()     ? "ELEM_GEM_TXT10"
                               : stone.inlay ? "ELEM_GEM_TXT46"
                                             : "ELEM_GEM_TXT9"));
    // When choosing, only a free stone will do. Otherwise an inlaid one can be pressed even if it
    // is full, because the press takes it out, while a free one must still have room to grow.
    row.get("xilian_btn")
        .setEnabled(chooses() ? !stone.inlay : stone.inlay || !ElemGemSystem::getInstance().isFull(stone));
  }

  void onOpenChoice(const ElemGem& stone) {
    if (chooses()) {
      chooseElemGem(stone.uId);
      return hideWnd();
    }
    if (stone.inlay) {
      // If the weapon is not found, 0 goes out in its place, and the stone is named by its uId
      // alone.
      const bool isThere = ItemSystem::getInstance().find(stone.equipId);
      return Send<C2G_ITEM_ELEMENT_STONE_REMOVE>({isThere ? stone.equipId : 0, stone.uId});
    }
    const ElemGemRef* ref = ElemGemSystem::getInstance().getElemGemRef(stone);
    // With a limit of 100, a stone at 99 is fed and one at 100 is upgraded. A stone without a ref
    // does nothing.
    if (ref) stone.exp < ref->valueLimit ? showFosterFrame(stone.uId) : showUpgradeFrame(stone.uId);
  }

  ElemGemMode curWndType = ElemGemMode::shengji;
};

REGISTER_WND(ElemGemAttributeFrame);

}  // namespace

void showElemGemAttributeFrame(ElemGemMode mode) { windowOf<ElemGemAttributeFrame>().showTypeAndShow(mode); }
