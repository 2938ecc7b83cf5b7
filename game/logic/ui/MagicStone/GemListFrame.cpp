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
    CreateElem({label("none", "ht_24_cc", {20, 140, 560, 40}).says("AIMS_NONE").colour("navajowhite")});
    for (int slot = 0; slot < opMagicStoneConfig::rooms; ++slot) {
      const std::string number = std::to_string(slot + 1);
      CreateElem({control<ItemIcon>("slot" + number, {0, 110, 92, 92}),
                  label("level" + number, "ht_20_cc", {0, 210, 112, 30}).colour("navajowhite")});
      elem<ItemIcon>("slot" + number).onTap({[this, slot](Point at) { showTip(slot, at); }, this});
    }
  }

  void refresh() override {
    const auto& slots = petInfo.magicStoneActiveList;
    elem("none").setVisible(slots.empty());
    for (int slot = 0; slot < opMagicStoneConfig::rooms; ++slot) {
      const std::string number = std::to_string(slot + 1);
      const bool there = size_t(slot) < slots.size();
      const int stone = there ? slots[size_t(slot)] : 0;
      const float x = 300 + 120 * (float(slot) - float(slots.size()) / 2);
      auto& icon = elem<ItemIcon>("slot" + number);
      icon.setVisible(there);
      icon.setPos(x + 14, 110);
      stone > Active ? icon.show(stone) : icon.clear();
      elem("level" + number).setVisible(stone > Active);
      elem("level" + number).setPos(x + 4, 210);
      elem("level" + number).setTitle(levelText(levelOf(slot)));
    }
  }

  int levelOf(int slot) const { return size_t(slot) < levels.size() ? levels[size_t(slot)] : 1; }

  // In place of the icon's own tip, which knows the hero's stones alone.
  void showTip(int slot, Point at) {
    const int stone = petInfo.magicStoneActiveList[size_t(slot)];
    const Own<Item> item = stone > Active ? ItemSystem::getInstance().preview(stone) : nullptr;
    if (!item) return;
    item->data.enhance_level = levelOf(slot);
    showItemHint(*item, at);
  }

  PetRecord petInfo;
  std::vector<int32_t> levels;
};

REGISTER_WND(GemListFrame);

}  // namespace

void showMagicStone(const PetRecord& pet, std::vector<int32_t> levels) {
  windowOf<GemListFrame>().showMagicStone(pet, std::move(levels));
}
