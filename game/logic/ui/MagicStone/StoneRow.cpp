/*
 * Draws the magic stones of a pet in two ways. StoneRow makes its icons once, and show then fills,
 * centres or hides them from a pet's record and keeps slots and levels for the tips that showTip
 * opens later. showStoneSlot fills a single icon from the stones the hero himself has. In both, a
 * slot value above Active is a stone, and any other value means that none lies there.
 */
#include "game/logic/ui/MagicStone/StoneRow.h"

#include "game/logic/equip/MagicStones.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "rules/MagicStone.h"

namespace {

constexpr float EDGE = 4, SIDE = 80;  // of a stone, in a place of 88

}  // namespace

StoneRow::StoneRow(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          control<ItemIcon>("item", {0, EDGE, SIDE, SIDE})
              .repeated(opMagicStoneConfig::rooms, 1, {})
              .on(MOUSE_UP, &StoneRow::showTip),
          label("itemLevel", "ht_20_cc", {-24 - EDGE, 90, 142, 30}).in("item").colour("navajowhite").untouched(),
      },
      *this, elems_, this);
}

void StoneRow::show(const PetRecord& pet, std::vector<int32_t> levels) {
  slots_ = pet.magicStoneActiveList;
  levels_ = std::move(levels);
  for (int slot = 0; slot < opMagicStoneConfig::rooms; ++slot) {
    const bool there = size_t(slot) < slots_.size();
    const int stone = there ? slots_[size_t(slot)] : 0;
    auto& icon = elems_.get<ItemIcon>("item", slot);
    icon.setVisible(there);
    // Centres the visible stones. Four of them with a step of 108 are 4 * 108 - 28 = 404 wide, so
    // in a width of 600 the first starts at 98 and the last ends at 502.
    icon.setPos((w() + step - SIDE - step * float(slots_.size())) / 2 + step * float(slot), EDGE);
    icon.slot = stone > Active ? ground : "";
    stone > Active ? icon.show(stone) : icon.clear();
    elems_.get("itemLevel", slot).setTitle(stone > Active ? "Lv " + std::to_string(levelOf(slot)) : "");
  }
}

// Stands in for the icon's own tip, which knows the hero's stones alone.
void StoneRow::showTip(const GuiArgs& args) {
  // Relies on show having hidden the icons that have no entry in slots_.
  const int stone = slots_[size_t(args.index)];
  const Own<Item> item = stone > Active ? ItemSystem::getInstance().preview(stone) : nullptr;
  if (!item) return;
  // The preview is made from the kind of stone alone, so the level of this pet's room is put in
  // before the hint is drawn.
  item->data.enhance_level = levelOf(args.index);
  showItemHint(*item, args.at);
}

void showStoneSlot(ItemIcon& icon, int value) {
  // Takes away the silent handler that an earlier call may have left on this icon for a missing
  // stone.
  icon.onTap({});
  if (value <= Active) return icon.clear(value == Active ? "" : "suo_lock");
  const Item* stone = MagicStones::getInstance().bestOf(value);
  if (!stone) icon.onTap({[](Point) {}});  // it has left the bag: there is nothing to tell
  stone ? icon.show(*stone) : icon.show(value);
}
