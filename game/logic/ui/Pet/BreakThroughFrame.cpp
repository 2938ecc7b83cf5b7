/*
 * Wakes the next star of a pet in exchange for charms of its own kind. refresh shows the gain and
 * the price, or only a closing text once the pet has all its stars. The one button has two uses:
 * when charms are lacking but can be made it composes them, otherwise it asks the server for the
 * star. Using a charm as an item opens the same window for the pet that the charm belongs to.
 */
#include "game/logic/ui/Pet/BreakThroughFrame.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/Crafting.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/PetStars.h"

namespace {

struct BreakThroughFrame final : SlideWnd {
  void setPetEntryAndShow(int pet) {
    entry = pet;
    // Consent given for one pet must not carry over to the next, so each opening starts without
    // it.
    isSure = false;
    showAnew();
  }

  bool hasSubject() const override { return PetSystem::getInstance().getPetInfoEntry(entry); }

  void onLoad() override {
    buildDialog("BREAK_THROUGH_TITLE", {600, 600});
    mRootFrame->setOffset({0, 150});  // below the tips, so that the pet is seen as it cheers
    CreateElem({
        control<PetCard>("card", {30, 82, 540, 210}),
        control<CostTile>("cost", {106, 332, 100, 100}),
        label("gain", "ht_24_cc", {230, 318, 280, 36}).colour("lime"),
        label("most", "ht_24_cc", {40, 370, 520, 40}).says("BREAK_THROUGH_MOST"),
        button("sure_btn", "anNiu2_default", {250, 360, 240, 84}, &BreakThroughFrame::onSure)
            .says("BREAK_THROUGH", "ht_28_cc_stroke"),
    });
    refreshOn(PET_UPDATE, ITEM_UPDATE);
  }

  void askServer() override { CampaignSystem::getInstance().applyGetAltemate(BattleQueueType::Campaign); }

  void refresh() override {
    const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry);
    if (!pet) return hideWnd();
    elem<PetCard>("card").show(*pet);
    elem("gain").setTitle(Localize_cns("BREAK_THROUGH_GAIN", gainOfStar(*pet)));
    const bool most = pet->star >= mostStars(entry);
    for (const char* name : {"gain", "cost", "sure_btn"}) elem(name).setVisible(!most);
    elem("most").setVisible(most);
    if (most) return;
    // The price is that of the star to come: a pet with 2 stars is asked for charmsForStar(3). It
    // has to be set before parts() is called below, because parts() asks this tile whether the
    // hero has enough.
    elem<CostTile>("cost").setCost(charm(), charmsForStar(pet->star + 1));
    elem("sure_btn").setTitle(Localize_cns(parts() ? "COMPOSE" : "BREAK_THROUGH"));
    showRedDot(elem("sure_btn"), adviceFor(*pet).star);
  }

  // For use only while the hero has the pet, as the record is dereferenced untested. refresh makes
  // sure of it before it gets to parts().
  const PetRecord& pet() const { return *PetSystem::getInstance().getPetInfoEntry(entry); }
  int charm() const { return PetSystem::getInstance().config(entry)->charm; }
  // The items of which the hero can make the charms that are still missing.
  const Item* parts() const {
    // If the next star takes 10 charms and the hero holds 6, the parts are returned only when
    // withinReach comes to 10 or more. With 10 in hand the tile has enough and the result is null,
    // so the button wakes the star instead of composing.
    const bool isMade = withinReach(charm()) >= charmsForStar(pet().star + 1);
    return isMade && !elem<CostTile>("cost").isEnough() ? partsOf(charm()) : nullptr;
  }

  // The order matters: composing comes first, then the case of charms that can neither be paid nor
  // made, then the question about charms that fighters could use, and last the request.
  void onSure() {
    if (const Item* made = parts()) return composeItem(*made);
    if (!elem<CostTile>("cost").isEnough()) {
      showHowToGet(charm());
      return tip("BREAK_THROUGH_LACKING");
    }
    if (isSure || !takesFromFighters(pet())) return wake();
    // The answer is remembered before the request goes out, so further stars woken in the same
    // opening are not asked about again. Until the player agrees, nothing is sent.
    ask(Localize_cns("BREAK_THROUGH_BENCH", PetSystem::getInstance().config(entry)->Name), [this] {
      isSure = true;
      wake();
    });
  }
  void wake() { Send<C2G_PET_BREAK_THROUGH>({.entry = entry}); }

  int entry = 0;
  bool isSure = false;  // that this pet is to have what others could use
};

REGISTER_WND(BreakThroughFrame, {.mode = LOAD_RECYCLE});

// Gives 0 for an item that is no charm, which is how the first function below picks out the items
// it applies to.
int petOf(const Item& charm) { return PetSystem::getInstance().getPetOfBreakThroughItem(charm.data.entry); }
const ItemUse CHARM([](const Item& item) { return petOf(item) != 0; },
                    [](const Item& charm, int) { showBreakThroughFrame(petOf(charm)); },
                    [](const Item& charm) {
                      const PetSystem& pets = PetSystem::getInstance();
                      const int pet = petOf(charm);
                      // No text is returned when the hero has the pet; otherwise the text names
                      // the pet that is missing.
                      if (pets.getPetInfoEntry(pet)) return std::string();
                      const PetTemplate* config = pets.config(pet);
                      return Localize_cns("BREAK_THROUGH_NO_PET", config ? config->Name : "");
                    });

}  // namespace

void showBreakThroughFrame(int pet) { windowOf<BreakThroughFrame>().setPetEntryAndShow(pet); }
