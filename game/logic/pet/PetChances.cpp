/*
 * Works out how pets can grow and which of them the player should be pointed to. chancesOf tells
 * what one pet could do now with the items at hand; adviceFor narrows that to pets worth raising
 * and, for each way to grow, to those first in line. The reminders ask the same functions across
 * the pets. Nothing is stored: each call reads the current pets, items and lineups.
 */
#include "game/logic/pet/PetChances.h"

#include <algorithm>
#include <tuple>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/Crafting.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetKind.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/PetGrowth.h"
#include "rules/PetStars.h"

namespace {

bool isFighter(const PetRecord& pet) {
  return contains(CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign), pet.entry);
}
bool isWorthRaising(const PetRecord& pet) {
  if (isFighter(pet)) return true;
  // Quality outweighs power: quality 4 with power 100 beats quality 3 with 900. A pet outside the
  // campaign is worth raising while fewer than PET_COUNT pets are strictly better.
  const auto worth = [](const PetRecord& each) { return std::pair(each.quality, each.combateForce); };
  return std::ranges::count_if(PetSystem::getInstance().getPetInfoList(),
                               [&](const PetRecord& other) { return worth(other) > worth(pet); }) < int(PET_COUNT);
}

// Ties the flag of a way to the value that shows how far a pet has come in it, so that one loop
// serves them all.
struct Way {
  bool PetChances::* isOpen;
  int32_t PetRecord::* reached;
};
constexpr Way WAYS[] = {{&PetChances::level, &PetRecord::level},
                        {&PetChances::star, &PetRecord::star},
                        {&PetChances::bond, &PetRecord::linkageLevel},
                        {&PetChances::awakening, &PetRecord::activeLevel}};

// Whether the pet comes first of all that could grow in that way: fighters before the others, then whoever is most
// behind, then the strongest.
bool comesFirst(const PetRecord& pet, const Way& way) {
  // The smaller tuple goes first. False sorts before true, hence the negated fighter test, and the
  // negated power puts the stronger pet ahead: a fighter at level 30 precedes another pet at level
  // 5. Equal tuples do not displace each other.
  const auto place = [&way](const PetRecord& each) {
    return std::tuple(!isFighter(each), each.*way.reached, -each.combateForce);
  };
  return std::ranges::none_of(PetSystem::getInstance().getPetInfoList(), [&](const PetRecord& other) {
    // Asks chancesOf and not adviceFor, which calls this function and would recurse without end.
    // The cheap comparison stands first to spare the costlier checks.
    return place(other) < place(pet) && isWorthRaising(other) && chancesOf(other).*way.isOpen;
  });
}

const Waits GEAR("petGear", [] {
  return std::ranges::any_of(PetSystem::getInstance().getPetInfoList(),
                             [](const PetRecord& pet) { return isFighter(pet) && !bestEquipment(pet).empty(); });
});
const Waits GROWTH("petGrowth", [] {
  return std::ranges::any_of(PetSystem::getInstance().getPetInfoList(),
                             [](const PetRecord& pet) { return adviceFor(pet).any(); });
});
const Waits CALL("petCall", [] {
  return std::ranges::any_of(PetSystem::getInstance().configs(), [](const auto& pet) { return canCall(pet.first); });
});

}  // namespace

int biscuitTeaches() {
  const ItemTemplate* biscuit = ItemSystem::getInstance().getItemTemplateInfo(PET_BISCUIT);
  // An unknown biscuit, or an effect below 1, counts as 1.
  return biscuit ? std::max(int(biscuit->effects[0].whole()), 1) : 1;
}

bool canCall(int pet) {
  const PetCare& care = careOf(pet);
  return care.soul && !PetSystem::getInstance().getPetInfoEntry(pet) && pathToPet(pet).empty() &&
         ItemSystem::getInstance().ItemCount(care.soul) >= care.souls;
}

PetChances chancesOf(const PetRecord& pet) {
  const ItemSystem& items = ItemSystem::getInstance();
  const auto has = [&items](const Prize& item) { return items.ItemCount(item.entry) >= item.count; };
  const auto canRaise = [&](PetGrowth what, int level) {
    const auto step = nextGrowth(what, pet.entry, level);
    // No next step means no chance; otherwise each item of the price must be there in full.
    return step && std::ranges::all_of(step->price, has);
  };
  // Multiplied in 64 bits, so that a large stack cannot overflow. With 300 experience and 50
  // biscuits of 10 each, a pet reaches 800.
  const int64_t xp = int64_t(biscuitTeaches()) * items.ItemCount(PET_BISCUIT);
  return {.level = pet.level < GetHeroProperty(HERO_LEVEL) && pet.experience + xp >= petExpOf(pet.level, pet.quality),
          .star = pet.star < mostStars(pet.entry) && !takesFromFighters(pet) &&
                  withinReach(PetSystem::getInstance().config(pet.entry)->charm) >= charmsForStar(pet.star + 1),
          .bond = canRaise(PetGrowth::Bond, pet.linkageLevel),
          .awakening = canRaise(PetGrowth::Awakening, pet.activeLevel)};
}

// Pets with the same charm draw on the same items. A pet outside the lineups therefore yields as
// long as one inside them with that charm can still gain a star.
bool takesFromFighters(const PetRecord& pet) {
  const CampaignSystem& lineups = CampaignSystem::getInstance();
  const auto charm = [](const PetRecord& each) { return PetSystem::getInstance().config(each.entry)->charm; };
  return !lineups.fights(pet.entry) &&
         std::ranges::any_of(PetSystem::getInstance().getPetInfoList(), [&](const PetRecord& other) {
           return lineups.fights(other.entry) && other.star < mostStars(other.entry) && charm(other) == charm(pet);
         });
}

PetChances adviceFor(const PetRecord& pet) {
  if (!isWorthRaising(pet)) return {};
  PetChances chances = chancesOf(pet);
  // Levels are advised for campaign fighters alone, even where another pet is worth raising.
  chances.level = chances.level && isFighter(pet);
  for (const Way& way : WAYS) chances.*way.isOpen = chances.*way.isOpen && comesFirst(pet, way);
  return chances;
}
