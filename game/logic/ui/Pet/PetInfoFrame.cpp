/*
 * Shows the card of a single pet from a record that the caller hands over, which need not be one
 * of the hero's own.
 */
#include "game/logic/ui/Pet/PetInfoFrame.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PetCard.h"

namespace {

// The card of a pet that somebody has shown.
struct PetInfoFrame final : BaseWnd {
  void setPetInfo(const PetRecord& pet) {
    // A pet without a config is dropped before anything changes, so a card already open stays as
    // it is.
    if (!PetSystem::getInstance().config(pet.entry)) return;
    petInfo = pet;
    isVisible() ? refresh() : showWnd();
  }
  bool hasSubject() const override { return petInfo.entry; }

  void onLoad() override {
    buildDialog("PET_INFO_TITLE", {600, 400});
    CreateElem({control<PetCard>("card", {20, 74, 560, 210})});
  }
  void refresh() override { elem<PetCard>("card").show(petInfo); }

  PetRecord petInfo;
};

REGISTER_WND(PetInfoFrame);

}  // namespace

void showPetInfoFrame(const PetRecord& pet) { windowOf<PetInfoFrame>().setPetInfo(pet); }
