/*
 * Builds a pair that compares campaign membership first and power second; a pet without a record
 * gets false and 0.
 */
#include "game/logic/pet/Fighters.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/pet/PetSystem.h"

std::pair<bool, int> importanceOf(int pet) {
  const PetRecord* record = PetSystem::getInstance().getPetInfoEntry(pet);
  if (!record) return {false, 0};
  return {contains(CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign), pet),
          record->combateForce};
}
