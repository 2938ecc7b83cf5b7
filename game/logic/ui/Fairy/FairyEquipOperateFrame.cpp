/*
 * Lists all magic gear of one kind, in the bag or worn, with one button in each row that leads to
 * strengthening or to taking apart. The kind and the work are set from outside before the window
 * is shown. The kind shapes the window itself and what it lists, while the work changes only the
 * title, the buttons and where they lead. The work itself is done in the windows opened from here.
 */
#include "game/logic/ui/Fairy/FairyEquipOperateFrame.h"

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/EquipIntensifyFrame.h"
#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"
#include "game/logic/ui/Fairy/GearRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr Size ROW{605, 110};

struct FairyEquipOperateFrame final : SlideWnd {
  void setEquipType(MagicKind newKind, MagicWork newWork) {
    // onLoad chooses by the kind whether the window lies over the menu, so a new kind means
    // building it again. A new work needs no rebuilding, because refresh() and fillRow() read it
    // each time.
    if (becomes(kind, newKind)) {
      hideWnd();
      reloadWnd();
    }
    work = newWork;
    showAnew();
  }

  void onLoad() override {
    // It covers the window behind it: that of the spirits ends above the menu, that of the mounts fills the screen.
    const bool overSpirit = kind == MagicKind::Fairy;
    buildScreen("MAGIC_WEAPON_STRENGTHEN",
                {.look = "Wnd/template14", .layer = Layer::Top, .size = {640, 800}, .overMenu = overSpirit});
    mRootFrame->setModal(false);
    CreateElem({
        scroll("scroll", {18, 70, 614, 630}),
        richText("note", {30, 716, 490, 60}),
    });
    ElemTable row = gearRow(button("btn", "anNiu2_default", {452, 22, 136, 66}), ROW);
    // Added to the common gear row for this list, and shown by fillRow on worn pieces.
    row.push_back(picture("worn", "yiZhuangBei", {78, 74, 30, 30}));
    pieces.create(elem<Scroll>("scroll"), {.row = ROW, .gap = 10, .below = -10, .none = "MAGIC_GEAR_NONE_HERE"},
                  std::move(row), {&FairyEquipOperateFrame::fillRow, this});
    pieces.on("btn", {&FairyEquipOperateFrame::onOperate, this});
    // The hint opens where the row was touched. For this to work on the icon as well, fillRow
    // turns off the icon's own touches.
    pieces.on("bg", {[this](const Item& piece) { showItemHint(piece, pieces.touchedAt()); }, this});
    elem<Scroll>("scroll").setBar("changDuTiao2");
    AddRdContent(elem<RichDisplayer>("note"), "#GANTANHAO" + Localize_cns("NEW_EQUIP_FRAME_TIPS2"),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    refreshOn(FAIRY_UPDATE, ITEM_UPDATE);
    beginsAnew = true;
  }

  // The bag first, then what is worn.
  void refresh() override {
    elem("title").setTitle(
        Localize_cns(work == MagicWork::Strengthen ? "MAGIC_WEAPON_STRENGTHEN" : "MAGIC_WEAPON_DECOMPOSE"));
    // Worn gear of all wearers is listed, not that of one companion as in the window for a single
    // slot.
    std::vector<Item*> found = magicBag(kind);
    const std::vector<Item*> worn = magicWorn(kind);
    found.insert(found.end(), worn.begin(), worn.end());
    pieces.show({found.begin(), found.end()});
  }

  void fillRow(ElemList& elems, const Item& piece) {
    fillGearRow(elems, piece);
    elems.get("icon").setTouches(TOUCH_NONE);  // the whole row tells about the piece
    elems.get("worn").setVisible(piece.data.isWorn());
    elems.get("btn").setTitle(
        Localize_cns(work == MagicWork::Strengthen ? "EQUIP_INTENSIFY_TIPS3" : "WEAPON_DECOMPOSE"));
    // A worn piece can be strengthened but not taken apart, so it stays in the list without a
    // button. Rows are filled anew, so the button has to be shown again as well as hidden.
    elems.get("btn").setVisible(work == MagicWork::Strengthen || !piece.data.isWorn());
  }

  // Taking apart skips the list with ticks and goes straight to the confirmation, with this one
  // piece.
  void onOperate(const Item& piece) {
    if (work == MagicWork::Strengthen)
      showEquipIntensifyFrame(piece);
    else
      showFairyEquipDecomposeConfirmFrame({piece.data.id});
  }

  MagicKind kind = MagicKind::Fairy;
  MagicWork work = MagicWork::Strengthen;
  RecordList<Ref<Item>> pieces;
};

REGISTER_WND(FairyEquipOperateFrame);

}  // namespace

void showFairyEquipOperateFrame(MagicKind kind, MagicWork work) {
  windowOf<FairyEquipOperateFrame>().setEquipType(kind, work);
}
