#pragma once

#include <optional>
#include <span>

#include "game/logic/ui/kit/IconRow.h"
#include "rules/MagicEquip.h"

inline constexpr MagicSlots PET_MAIN_SLOTS{ITEM_TYPE_WEAPON, ITEM_TYPE_CLOTH, ITEM_TYPE_CAP, ITEM_TYPE_SHOE};

// What somebody wears, a slot each, with how far it is enhanced: the hero's own gear, or another player's. A tap tells
// about a piece, unless the screen wants to hear of the slot.
class WornGear : public IconRow<ItemIcon> {
 public:
  using IconRow::IconRow;
  void show(std::span<const opItemType> slots, const std::vector<ItemRecord>& gear);
  std::function<void(opItemType slot)> tapped;
  std::string emptyFrame = "kuang_1";
  std::optional<MagicSlots> emptyAs;  // an empty slot has the picture of the one in its place there

 private:
  Control& makeCell(std::string name) override;  // each is called after its slot
  std::span<const opItemType> slots_;
};

std::vector<EquipPiece> piecesIn(std::span<const opItemType> slots, const std::vector<ItemRecord>& gear);
