/*
 * Lets the player tick magic gear of one kind to take apart. SplitListWnd does the ticking and
 * asks this window for the pieces to list. The chosen ids go on to the confirmation window, so
 * nothing is split from here.
 */
#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/SplitWnd.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct FairyEquipDecomposeFrame final : SplitListWnd {
  void setEquipType(MagicKind newKind) {
    // Set before the window is shown, because listed() picks the bag by it.
    kind = newKind;
    showAnew();
  }

  void onLoad() override {
    buildScreen("ZHUANGBEIFENJIE", {.look = "Wnd/template12", .layer = Layer::Top});
    mRootFrame->setModal(false);
    buildList(Localize_cns("FAIRY_EQUIP_DISCOMPOSE_TIPS", SPLIT_DIAMONDS), "ht_20_lc", "oldlace", 84,
              "MAGIC_SPLIT_NONE");
  }

  std::vector<Item*> listed() const override { return magicBag(kind); }
  void confirm(std::vector<int64_t> pieces) override { showFairyEquipDecomposeConfirmFrame(std::move(pieces)); }
  void fillRow(ElemList& elems, const Item& piece) override {
    // The base fills the row first, so that the orange name is set last and stays.
    SplitListWnd::fillRow(elems, piece);
    elems.get("name").setTitleColour(colourNamed("orange"));
  }

  MagicKind kind = MagicKind::Fairy;
};

REGISTER_WND(FairyEquipDecomposeFrame);

}  // namespace

void showFairyEquipDecomposeFrame(MagicKind kind) { windowOf<FairyEquipDecomposeFrame>().setEquipType(kind); }
