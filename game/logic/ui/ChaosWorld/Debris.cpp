/*
 * Writes the owned count of a debris against the limit; big bags show "10" and the word for ten
 * thousand instead of MOST_DEBRIS.
 */
#include "game/logic/ui/ChaosWorld/Debris.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/vip/VipSystem.h"

std::string ownedDebris(int entry) {
  const bool hasBigBag = VipSystem::GetVipLevel() >= VIP_OF_BIG_BAGS;
  return std::to_string(ItemSystem::getInstance().ItemCount(entry)) + "/" +
         (hasBigBag ? "10" + Localize_cns("TEN_THOUSAND") : std::to_string(MOST_DEBRIS));
}
