/*
 * Lays a pet of another player and one of the hero over each other on a single radar, each chosen
 * from its own row. The caller hands over the other's pets and gear, while the hero's come from
 * PetSystem and ownPetGear(). A touch in a row redraws that side alone and notes the entry, so
 * that refresh() can return to the same pair.
 */
#include "game/logic/ui/Strength/PlayerPetForceEvaluateFrame.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Strength/RadarWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PetRow.h"

namespace {

// A pet of the hero and one of another player, side by side.
struct PlayerPetForceEvaluateFrame final : RadarWnd {
  void setPetEntryAndShow(const std::vector<PetRecord>& pets, const std::vector<ItemRecord>& gear, int petEntry) {
    // Pets and gear are copied together, since a touch in the row later evaluates another of these
    // pets with the same gear.
    playerPets = pets;
    playerGear = gear;
    savePetEntry = petEntry;
    // A new comparison doesn't take over the own pet chosen in the last one.
    ownPetEntry = 0;
    showWnd();
  }
  // Without pets of the other player there is nothing to compare.
  bool hasSubject() const override { return !playerPets.empty(); }

  void onLoad() override {
    buildBoard(722);
    addRadar("radar", 20, TWO_PETS_RADAR,
             Localize_cns("FORCE_EVALUATE_CONTENT36") + Localize_cns("FORCE_EVALUATE_CONTENT37"), true);
    CreateElem({
        label("player_title", "ht_20_lc_stroke", {30, 334, 300, 30}).says("FORCE_EVALUATE_CONTENT32").colour("cyan"),
        scroll("player_pets", {20, 364, 600, 100}),
        label("own_title", "ht_20_lc_stroke", {30, 472, 300, 30}).says("FORCE_EVALUATE_CONTENT31").colour("orange"),
        scroll("own_pets", {20, 502, 600, 100}),
    });
    playerRow.create(elem<Scroll>("player_pets"), {&PlayerPetForceEvaluateFrame::updatePlayerPet, this}, false);
    ownRow.create(elem<Scroll>("own_pets"), {&PlayerPetForceEvaluateFrame::updateOwnPet, this}, false);
  }

  void refresh() override {
    // Both rows are filled first, because current() below depends on what show() has selected. A
    // row without a current pet leaves its side of the radar alone.
    playerRow.show(playerPets, savePetEntry);
    ownRow.show(PetSystem::getInstance().getPetInfoList(), ownPetEntry);
    if (const PetRecord* pet = playerRow.current()) updatePlayerPet(*pet);
    if (const PetRecord* pet = ownRow.current()) updateOwnPet(*pet);
  }
  void updatePlayerPet(const PetRecord& pet) {
    savePetEntry = pet.entry;
    // The gear must be that of the pet's owner: playerGear here, ownPetGear() for the hero's pet.
    elem<RadarPane>("radar").show(RadarPane::VIEWED, calculatePetEvaluate(pet, playerGear));
  }
  void updateOwnPet(const PetRecord& pet) {
    ownPetEntry = pet.entry;
    elem<RadarPane>("radar").show(RadarPane::OWN, calculatePetEvaluate(pet, ownPetGear()));
  }

  std::vector<PetRecord> playerPets;
  std::vector<ItemRecord> playerGear;
  int savePetEntry = 0, ownPetEntry = 0;  // in view
  PetRow playerRow, ownRow;
};

REGISTER_WND(PlayerPetForceEvaluateFrame);

}  // namespace

void showPlayerPetForceEvaluateFrame(const std::vector<PetRecord>& pets, const std::vector<ItemRecord>& gear,
                                     int petEntry) {
  windowOf<PlayerPetForceEvaluateFrame>().setPetEntryAndShow(pets, gear, petEntry);
}
