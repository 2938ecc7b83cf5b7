#include "game/logic/pet/PetChances.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/Crafting.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "rules/PetGrowth.h"
#include "rules/PetStars.h"

PetChances chancesOf(const PetRecord& pet) {
  const ItemSystem& items = ItemSystem::getInstance();
  const auto has = [&items](const Prize& item) { return items.ItemCount(item.entry) >= item.count; };
  const auto canRaise = [&](PetGrowth what, int level) {
    const auto step = nextGrowth(what, pet.entry, level);
    return step && std::ranges::all_of(step->price, has);
  };
  const int64_t xp = items.getItemTemplateInfo(PET_BISCUIT)->effects[size_t(0)].whole() * items.ItemCount(PET_BISCUIT);
  return {.level = pet.level < GetHeroProperty(HERO_LEVEL) && pet.experience + xp >= petExpOf(pet.level, pet.quality),
          .star = pet.star < mostStars(pet.entry) && !takesFromFighters(pet) &&
                  withinReach(PetSystem::getInstance().config(pet.entry)->charm) >= charmsForStar(pet.star + 1),
          .bond = canRaise(PetGrowth::Bond, pet.linkageLevel),
          .awakening = canRaise(PetGrowth::Awakening, pet.activeLevel)};
}

bool takesFromFighters(const PetRecord& pet) {
  const CampaignSystem& lineups = CampaignSystem::getInstance();
  const auto charm = [](const PetRecord& each) { return PetSystem::getInstance().config(each.entry)->charm; };
  return !lineups.fights(pet.entry) &&
         std::ranges::any_of(PetSystem::getInstance().getPetInfoList(), [&](const PetRecord& other) {
           return lineups.fights(other.entry) && other.star < mostStars(other.entry) && charm(other) == charm(pet);
         });
}

bool isWorthRaising(const PetRecord& pet) {
  if (contains(CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign), pet.entry)) return true;
  const auto worth = [](const PetRecord& each) { return std::pair(each.quality, each.combateForce); };
  return std::ranges::count_if(PetSystem::getInstance().getPetInfoList(),
                               [&](const PetRecord& other) { return worth(other) > worth(pet); }) < int(PET_COUNT);
}
