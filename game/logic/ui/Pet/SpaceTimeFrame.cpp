/*
 * Shows the ways to new pets as a menu, and below it an album of all configured pets, grey where
 * the hero has none. MenuWnd draws the buttons, which other files register under the name
 * SpaceTimeFrame, while refresh fills the album.
 */
#include <tuple>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/PetGrid.h"

namespace {

// Where new pets come from: the ways above, and below them every pet that there is.
struct SpaceTimeFrame final : MenuWnd {
  void onLoad() override {
    buildScreen("SPACE_TIME_TITLE");
    CreateElem({
        panel("ways", "tips", {20, 74, 600, 144}),
        label("album", "ht_24_cc_stroke", {20, 226, 600, 40}).colour("gold"),
        scroll("scroll", {34, 270, 582, 584}),
    });
    build("SpaceTimeFrame", {88, 92, 84, 84}, 3, 190, 0);
    pets.create(elem<Scroll>("scroll"), {&SpaceTimeFrame::look, this});
    refreshOn(PET_UPDATE, ITEM_UPDATE);
  }

  void refresh() override {
    MenuWnd::refresh();
    const PetSystem& system = PetSystem::getInstance();
    std::vector<PetCell> cells;
    for (const auto& [entry, pet] : system.configs())
      cells.push_back({.pet = entry, .grey = !system.getPetInfoEntry(entry), .news = canCall(entry)});
    // Greater puts true and high numbers first: pets that can be called now, then owned ones, then
    // by quality. A callable pet of quality 2 stands before an owned one of quality 5; equals keep
    // the order of the configs.
    std::ranges::stable_sort(cells, std::greater(), [&](const PetCell& cell) {
      return std::tuple(cell.news, !cell.grey, system.config(cell.pet)->Quality);
    });
    // The cells are counted before the next line moves them away.
    elem("album").setTitle(Localize_cns("SPACE_TIME_ALBUM", system.getPetInfoList().size(), cells.size()));
    pets.show(std::move(cells));
  }

  void look(int pet) { PetSystem::getInstance().getPetInfoEntry(pet) ? showAbilityInfoFrame(pet) : showKindOfPet(pet); }

  PetGrid pets;
};

REGISTER_WND(SpaceTimeFrame, {.stopsHero = true});

}  // namespace
