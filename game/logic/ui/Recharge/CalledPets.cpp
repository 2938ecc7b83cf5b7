/*
 * A row of pets with the discount on each, centred while it fits and scrolling when it does not,
 * and beside it the rules for seeking those pets. The row and the rules all start from petCall, so
 * the views of this offer agree on whether it runs.
 */
#include "game/logic/ui/Recharge/CalledPets.h"

#include <cmath>

#include "game/logic/activity/RechargeOffers.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/PetEvent.h"

namespace {

using Pet = RechargeOffer::Pet;

void fillPet(ElemList& elems, const Pet& pet) {
  // Dividing by 10. keeps the fraction: 85 gives 8.5.
  elems.get("discountInfo").setTitle(Localize_cns("DISCOUNT_INFO", pet.percent / 10.));
  elems.get<UIPetIconBox>("head").setPetIcon(pet.entry);
}

void showCard(const Pet& pet) {
  const PetRecord* own = PetSystem::getInstance().getPetInfoEntry(pet.entry);
  // A pet without a record of its own still gets a card, made from its entry and level 0.
  showDisplayPetInfoFrame(own ? *own : PetRecord{.entry = pet.entry, .level = 0});
}

}  // namespace

CalledPets::CalledPets(std::string name, Shape shape)
    : Control(std::move(name)), shape_(shape), strip_(add<Scroll>("strip")) {
  // The icon lies 8 inside its frame on each side, so a head of 100 leaves 84 for it.
  constexpr float RIM = 8;
  pets_.create(
      strip_, {.row = shape.cell, .gap = shape.gap, .below = -shape.gap, .across = true},
      {
          label("discountInfo", "ht_20_cc_stroke", {0, 0, shape.cell.w, 34}).colour("lime"),
          panel("frame", "kuang02", shape.head),
          control<UIPetIconBox>("head", {RIM, RIM, shape.head.w - 2 * RIM, shape.head.h - 2 * RIM}).in("frame"),
          button("touch", "", shape.head),
      },
      {&fillPet});
  pets_.on("touch", {&showCard});
}

void CalledPets::refresh() {
  const RechargeOffer* call = petCall();
  const auto pets = call ? call->pets : std::vector<Pet>();
  constexpr float EDGE = 6;  // before those that do not fit, which scroll
  // There is one gap fewer than there are pets. In the default shape four take 4 * 149 - 10 = 586;
  // in a control 600 wide they fit and begin at 7. Five need 735 and scroll.
  const float width = float(pets.size()) * (shape_.cell.w + shape_.gap) - shape_.gap;
  const bool fits = width <= w();
  strip_.setPos(fits ? std::floor((w() - width) / 2) : EDGE, 0);
  strip_.setSize(fits ? width : w() - EDGE, h());
  pets_.show(pets);
}

const RechargeOffer* petCall() { return RechargeOffers::getInstance().find("CallPetInTime"); }

static bool isCallOver() {
  const RechargeOffer* call = petCall();
  return !call || GetServerTime() >= call->etime;
}
bool maySeekCalledPets() {
  return !isCallOver() && GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_TUJIAN);
}
void seekCalledPets() {
  // The end is tested again at the click, as the call may have run out since the button was drawn.
  if (isCallOver()) return tip("ACTIVITY_IS_OUT");
  if (GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_TUJIAN, true))
    Send<C2G_ENTER_PET_RECRUIT_HOOP>();
}
