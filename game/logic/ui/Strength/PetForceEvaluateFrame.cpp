#include "game/logic/ui/Strength/PetForceEvaluateFrame.h"

#include "game/logic/equip/MagicStones.h"
#include "game/logic/formation/FormationSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Strength/PetRow.h"
#include "game/logic/ui/Strength/RadarPane.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/Formation.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// How strong the hero is, and below it each of his pets.
struct PetForceEvaluateFrame final : SlideWnd {
  void setPetEntryAndShow(int petEntry) {
    savePetEntry = petEntry;
    MagicStones::ask();
    Send<C2G_WAR_FORMATION_INFO>({});
    showWnd();
  }

  void onLoad() override {
    buildDialog("FORCE_EVALUATE_CONTENT26", {640, 874});
    for (const char* part : {"title", "title_bg"}) elem(part).setVisible(false);
    CreateElem({
        control<RadarPane>("role", {20, 20, 600, 310}),
        control<RadarPane>("pet", {20, 338, 600, 310}),
        scroll("pets", {20, 656, 600, 104}),
    });
    elem<RadarPane>("role").build(ROLE_RADAR, Localize_cns("FORCE_EVALUATE_CONTENT26"));
    elem<RadarPane>("pet").build(PET_RADAR, Localize_cns("FORCE_EVALUATE_CONTENT27"));
    pets.create(elem<Scroll>("pets"), {&PetForceEvaluateFrame::updatePetEvaluateWnd, this}, true);
    whileShown(MAGIC_STONE_LEVEL_UPDATE, &PetForceEvaluateFrame::updateRoleEvaluateWnd);
    whileShown(FORMATION_INFO, &PetForceEvaluateFrame::updateRoleEvaluateWnd);
  }
  void onHide() override {
    for (const char* pane : {"role", "pet"}) elem<RadarPane>(pane).stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    updateRoleEvaluateWnd();
    pets.show(PetSystem::getInstance().getPetInfoList(), savePetEntry);
    if (const PetRecord* pet = pets.current()) updatePetEvaluateWnd(*pet);
  }
  void updateRoleEvaluateWnd() {
    if (const auto own = ownStrength()) elem<RadarPane>("role").show(RadarPane::OWN, calculateRoleEvaluate(*own));
  }
  void updatePetEvaluateWnd(const PetRecord& pet) {
    elem<RadarPane>("pet").show(RadarPane::OWN, calculatePetEvaluate(pet, ownPetGear()));
  }

  int savePetEntry = 0;
  PetRow pets;
};

REGISTER_WND(PetForceEvaluateFrame);

}  // namespace

void showPetForceEvaluateFrame(int petEntry) { windowOf<PetForceEvaluateFrame>().setPetEntryAndShow(petEntry); }
