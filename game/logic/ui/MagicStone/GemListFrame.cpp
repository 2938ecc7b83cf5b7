/*
 * Lists the magic stones set into one pet, in a window that slides in. The caller hands over the
 * pet together with the levels of its rooms; the window keeps a copy of both and draws from them.
 * This code asks the server for nothing, so the picture is as fresh as what the caller passed.
 */
#include "game/logic/ui/MagicStone/GemListFrame.h"

#include <algorithm>

#include "game/logic/ui/MagicStone/StoneRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/MagicStone.h"

namespace {

// The magic stones in one pet, be it the hero's or another's.
struct GemListFrame final : SlideWnd {
  void showMagicStone(const PetRecord& pet, std::vector<int32_t> byRoom) {
    petInfo = pet;
    levels = std::move(byRoom);
    showAnew();
  }

  void onLoad() override {
    buildDialog("MAGIC_STONE_EQUIPPED", {600, 376});
    elem("bg").setImage("tips");
    elem("title_bg").setVisible(false);
    CreateElem({
        area("line", {40, 60, 520, 1}).filled(colourNamed("darksalmon")),
        label("none", "ht_24_cc", {20, 216, 560, 40}).says("MAGIC_STONE_NONE_SET").colour("navajowhite"),
        control<StoneRow>("slots", {0, 110, 600, 130}),
    });
    elem<StoneRow>("slots").step = 120;
    elem<StoneRow>("slots").ground = "kuang04";
  }

  void refresh() override {
    // A slot holds a stone when its value lies above Active. With none such, also for an empty
    // list, the words in the middle appear.
    const auto isStone = [](int32_t slot) { return slot > Active; };
    elem("none").setVisible(std::ranges::none_of(petInfo.magicStoneActiveList, isStone));
    elem<StoneRow>("slots").show(petInfo, levels);
  }

  PetRecord petInfo;
  std::vector<int32_t> levels;
};

REGISTER_WND(GemListFrame);

}  // namespace

void showMagicStone(const PetRecord& pet, std::vector<int32_t> levels) {
  windowOf<GemListFrame>().showMagicStone(pet, std::move(levels));
}
