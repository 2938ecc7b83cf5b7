/*
 * Finds the first way to strengthen the campaign's lineup and hands back its text, its window and
 * the function that goes there. The checks run in the order of a table: room for another pet, pets
 * far below the level of the fight, then empty equipment slots that could be filled. Nothing is
 * kept between calls, so an answer holds for the lineup of that moment.
 */
#include "game/logic/ui/Campaign/FightAdvice.h"

#include <algorithm>
#include <numeric>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/LineupPool.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/Pet/ImmolationFrame.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

const Lineup& lineup() { return CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign); }

// Entries for which PetSystem has no record are left out, so there may be fewer pets here than
// entries in the lineup.
std::vector<const PetRecord*> placedPets() {
  std::vector<const PetRecord*> pets;
  for (const int entry : lineup())
    if (const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry)) pets.push_back(pet);
  return pets;
}

bool frameTipsCheckPetCount(int) { return hasRoom(BattleQueueType::Campaign); }

// Whether the bag holds anything that gives pets experience.
bool canTeach() {
  constexpr int FIRST = 85, LAST = 89;  // kinds of souls
  const ItemSystem& items = ItemSystem::getInstance();
  return items.ItemCount(PET_BISCUIT) || std::ranges::any_of(items.getStore(YingHun), [](const Item* item) {
           return item->ref->subtype >= FIRST && item->ref->subtype <= LAST;
         });
}

// Pets that have caught up with their hero cannot be trained, however hard the fight is.
bool frameTipsCheckPetLevel(int camLevel) {
  constexpr int FAR_BELOW = 5;
  const auto pets = placedPets();
  const int64_t most = GetHeroProperty(HERO_LEVEL);
  // Also true when no pet is placed, so an empty lineup never asks for training.
  if (std::ranges::all_of(pets, [most](const PetRecord* pet) { return pet->level >= most; })) return false;
  const int levels =
      std::accumulate(pets.begin(), pets.end(), 0, [](int sum, const PetRecord* pet) { return sum + pet->level; });
  // On average the pets must be more than five levels below the fight. For camLevel 30 and two
  // pets the bound is 25 * 2 = 50: levels 24 and 25 ask for training, 25 and 25 do not.
  return camLevel && !pets.empty() && (camLevel - FAR_BELOW) * int(pets.size()) > levels && canTeach();
}

bool frameTipsCheckPetEquip(int) {
  const auto pets = placedPets();
  return std::ranges::any_of(pets, [](const PetRecord* pet) {
    // Only an empty slot with a piece at hand counts; a better piece for a filled slot gives no
    // advice.
    const BetterEquips pieces = checkEquipment(*pet);
    return std::ranges::any_of(
        pieces, [](const BetterEquip& better) { return better.item && better.why == BetterEquip::EMPTY_SLOT; });
  });
}

// Opens the window for the pet of the lowest level. At least one pet must be placed, which
// frameTipsCheckPetLevel has made sure of when it asks for training.
void gotoPetLevel() {
  const auto pets = placedPets();
  showImmolationFrame((*std::ranges::min_element(pets, {}, &PetRecord::level))->entry);
}

// The order is the rank, as the search stops at the first match. The window's name is what
// readiness is asked for, so it has to be the window that the function beside it opens.
constexpr FightAdvice ADVICE[] = {
    {"FRAME_TIPS_PET_COUNT", "EmbattleFrame", frameTipsCheckPetCount, [] { showEmbattleFrame(); }},
    {"FRAME_TIPS_PET_LEVEL", "ImmolationFrame", frameTipsCheckPetLevel, gotoPetLevel},
    {"FRAME_TIPS_PET_EQUIP", "GemPetArrayFrame", frameTipsCheckPetEquip, [] { showPetGear(lineup()); }},
};

}  // namespace

const FightAdvice* findFightAdvice(int camLevel) {
  // Readiness is asked first, so a check does not run while its window cannot be used.
  const auto* advice = std::ranges::find_if(
      ADVICE, [camLevel](const FightAdvice& each) { return isWindowReady(each.window) && each.isNeeded(camLevel); });
  return advice == std::end(ADVICE) ? nullptr : advice;
}
