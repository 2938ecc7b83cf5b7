/*
 * Shows the hero's radar and, below it, that of one of his pets, chosen from a row. Opening the
 * window asks for the magic stones, and the hero's pane is drawn again when
 * MAGIC_STONE_LEVEL_UPDATE comes. savePetEntry carries the choice from the opening or a touch to
 * the next refresh().
 */
#include "game/logic/ui/Strength/PetForceEvaluateFrame.h"

#include "game/logic/equip/MagicStones.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Strength/RadarWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PetRow.h"

namespace {

// How strong the hero is, and below it each of his pets.
struct PetForceEvaluateFrame final : RadarWnd {
  void setPetEntryAndShow(int petEntry) {
    savePetEntry = petEntry;
    MagicStones::ask();
    showWnd();
  }

  void onLoad() override {
    buildBoard(960);
    addRadar("role", 36, ROLE_RADAR, Localize_cns("FORCE_EVALUATE_CONTENT26"));
    addRadar("pet", 366, PET_RADAR, Localize_cns("FORCE_EVALUATE_CONTENT27"));
    CreateElem({scroll("pets", {20, 704, 600, 100})});
    pets.create(elem<Scroll>("pets"), {&PetForceEvaluateFrame::updatePetEvaluateWnd, this}, true);
    whileShown(MAGIC_STONE_LEVEL_UPDATE, &PetForceEvaluateFrame::updateRoleEvaluateWnd);
  }

  void refresh() override {
    updateRoleEvaluateWnd();
    pets.show(PetSystem::getInstance().getPetInfoList(), savePetEntry);
    // Follows show(), which settles the pet in view; without one the pane is left alone.
    if (const PetRecord* pet = pets.current()) updatePetEvaluateWnd(*pet);
  }
  void updateRoleEvaluateWnd() {
    // As long as ownStrength() has nothing to give, the pane stays as it is and waits for the next
    // update.
    if (const auto own = ownStrength()) elem<RadarPane>("role").show(RadarPane::OWN, calculateRoleEvaluate(*own));
  }
  void updatePetEvaluateWnd(const PetRecord& pet) {
    savePetEntry = pet.entry;
    elem<RadarPane>("pet").show(RadarPane::OWN, calculatePetEvaluate(pet, ownPetGear()));
  }

  int savePetEntry = 0;  // in view
  PetRow pets;
};

REGISTER_WND(PetForceEvaluateFrame);

}  // namespace

void showPetForceEvaluateFrame(int petEntry) { windowOf<PetForceEvaluateFrame>().setPetEntryAndShow(petEntry); }
