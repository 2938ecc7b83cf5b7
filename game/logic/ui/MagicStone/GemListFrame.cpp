#include "game/logic/ui/MagicStone/GemListFrame.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/MagicStone.h"

namespace {

// The magic stones in one pet, be it the hero's or another's.
struct GemListFrame final : SlideWnd {
  void showMagicStone(const PetRecord& pet, std::vector<int32_t> byRoom) {
    petInfo = pet;
    levels = std::move(byRoom);
    isVisible() ? refresh() : showWnd();
  }

  void onLoad() override {
    buildDialog("MAGIC_STONE_EQUIPPED", {600, 376});
    CreateElem({
        label("none", "ht_24_cc", {20, 140, 560, 40}).says("MAGIC_STONE_NONE_SET").colour("navajowhite"),
        control<ItemIcon>("slot", {0, 110, 92, 92})
            .repeated(opMagicStoneConfig::rooms, 1, {})
            .on(MOUSE_UP, &GemListFrame::showTip),
        label("level", "ht_20_cc", {-10, 100, 112, 30}).in("slot").colour("navajowhite").untouched(),
    });
  }

  void refresh() override {
    const auto& slots = petInfo.magicStoneActiveList;
    elem("none").setVisible(slots.empty());
    for (int slot = 0; slot < opMagicStoneConfig::rooms; ++slot) {
      const bool there = size_t(slot) < slots.size();
      const int stone = there ? slots[size_t(slot)] : 0;
      auto& icon = elem<ItemIcon>("slot", slot);
      icon.setVisible(there);
      icon.setPos(314 + 120 * (float(slot) - float(slots.size()) / 2), 110);
      stone > Active ? icon.show(stone) : icon.clear();
      elem("level", slot).setTitle(stone > Active ? levelText(levelOf(slot)) : "");
    }
  }

  int levelOf(int slot) const { return size_t(slot) < levels.size() ? levels[size_t(slot)] : 1; }

  // In place of the icon's own tip, which knows the hero's stones alone.
  void showTip(const GuiArgs& args) {
    const int stone = petInfo.magicStoneActiveList[size_t(args.index)];
    const Own<Item> item = stone > Active ? ItemSystem::getInstance().preview(stone) : nullptr;
    if (!item) return;
    item->data.enhance_level = levelOf(args.index);
    showItemHint(*item, args.at);
  }

  PetRecord petInfo;
  std::vector<int32_t> levels;
};

REGISTER_WND(GemListFrame);

}  // namespace

void showMagicStone(const PetRecord& pet, std::vector<int32_t> levels) {
  windowOf<GemListFrame>().showMagicStone(pet, std::move(levels));
}
