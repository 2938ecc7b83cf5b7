/*
 * Shows worn gear as a row of icons and looks up pieces by slot. WornGear::show keeps the slots
 * and has the base row fill a cell for each; pieceIn joins slots to gear by item type. A slot
 * without a piece turns grey with a placeholder picture, and piecesIn runs the same lookup without
 * drawing.
 */
#include "game/logic/ui/kit/WornGear.h"

#include "game/logic/ui/kit/ItemHint.h"

namespace {

const char* emptySlot(opItemType slot) {
  switch (slot) {
    case ITEM_TYPE_MASK: return "Wu_mianJu";
    case ITEM_TYPE_WEAPON: return "Wu_wuQi";
    case ITEM_TYPE_CLOTH: return "Wu_kuiJia";
    case ITEM_TYPE_CAP: return "Wu_touKui";
    case ITEM_TYPE_SHOE: return "Wu_xueZi";
    case ITEM_TYPE_RIDE_WEAPON: return "zuoQi_changQiang";
    case ITEM_TYPE_RIDE_CLOTH: return "zuoQi_maAn";
    case ITEM_TYPE_RIDE_CAP: return "zuoQi_pitou";
    case ITEM_TYPE_RIDE_SHOE: return "zuoQi_tiTie";
    case ITEM_TYPE_FAIRY_WEAPON: return "jingLing_faZhan";
    case ITEM_TYPE_FAIRY_CLOTH: return "jingLing_shengYi";
    case ITEM_TYPE_FAIRY_CAP: return "jingLing_shuJi";
    default: return "jingLing_jingQiu";
  }
}

const char* nameOf(opItemType slot) {
  switch (slot) {
    case ITEM_TYPE_MASK: return "equip_mianJu";
    case ITEM_TYPE_WEAPON:
    case ITEM_TYPE_RIDE_WEAPON:
    case ITEM_TYPE_FAIRY_WEAPON: return "equip_wuQi";
    case ITEM_TYPE_CLOTH:
    case ITEM_TYPE_RIDE_CLOTH:
    case ITEM_TYPE_FAIRY_CLOTH: return "equip_yiFu";
    case ITEM_TYPE_CAP:
    case ITEM_TYPE_RIDE_CAP:
    case ITEM_TYPE_FAIRY_CAP: return "equip_touKui";
    default: return "equip_xieZi";
  }
}

// The piece in a slot. Who wears it does not matter here: the list holds the gear of one.
const ItemRecord* pieceIn(opItemType slot, const std::vector<ItemRecord>& gear) {
  // Gear without a template fits no slot, and of two pieces of one type the first wins. The result
  // points into `gear`, so it lasts only while that vector is unchanged.
  const auto found = std::ranges::find_if(gear, [slot](const ItemRecord& piece) {
    const ItemTemplate* ref = ItemSystem::getInstance().getItemTemplateInfo(piece.entry);
    return ref && ref->type == slot;
  });
  return found == gear.end() ? nullptr : &*found;
}

}  // namespace

Control& WornGear::makeCell(std::string) {
  // The count of cells made so far is the new cell's index: the third takes its name from
  // slots_[2]. So slots_ must be set before the base row makes cells.
  Control& icon = IconRow::makeCell(nameOf(slots_[cells().size()]));
  Label& level = icon.add<Label>("strengthenLevel");
  level.addDraw(Draw::Kind::WidgetImage);
  level.addDraw(Draw::Kind::Title);
  level.setImage("qiangHuaDi");
  level.setFont("ht_16_cc_stroke");
  level.setTitleColour(colourNamed("orange"));
  level.setSize(34, 24);
  return icon;
}

void WornGear::show(std::span<const opItemType> slots, const std::vector<ItemRecord>& gear) {
  slots_ = slots;
  IconRow::show(slots, [&](ItemIcon& icon, opItemType slot) {
    const ItemRecord* piece = pieceIn(slot, gear);
    const size_t place = size_t(std::ranges::find(slots, slot) - slots.begin());
    // With PET_MAIN_SLOTS in emptyAs, an empty second slot shows "Wu_kuiJia", whatever its own
    // type.
    piece ? icon.show(piece->entry) : icon.clear(emptySlot(emptyAs ? emptyAs->at(place) : slot), emptyFrame);
    icon.setGrey(!piece);
    icon.child("strengthenLevel")->setVisible(piece);
    icon.child("strengthenLevel")->setTitle(piece ? std::to_string(piece->enhance_level) : "");
    // The handler keeps a copy of the piece, since `gear` may be gone by the time of the tap.
    icon.onTap({[this, slot, worn = piece ? std::optional(*piece) : std::nullopt](Point at) {
                  if (tapped) return tapped(slot);
                  if (worn) showItemHint(*ItemSystem::getInstance().preview(*worn), at);
                },
                this});
  });
}

// Pieces come in slot order and empty slots are skipped, so an index here need not match one in
// `slots`.
std::vector<EquipPiece> piecesIn(std::span<const opItemType> slots, const std::vector<ItemRecord>& gear) {
  std::vector<EquipPiece> pieces;
  for (const opItemType slot : slots)
    if (const ItemRecord* piece = pieceIn(slot, gear)) pieces.push_back(piece->piece());
  return pieces;
}
