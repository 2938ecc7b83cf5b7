/*
 * A high enough VIP level passes without a look at the tickets; they are counted here, not spent.
 */
#include "game/logic/ui/Campaign/FightCost.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/vip/VipSystem.h"
#include "rules/battle/CampaignConfig.h"

bool hasSweepTickets(int needed) {
  if (VipSystem::GetVipLevel() >= SWEEP_FREE_VIP || ItemSystem::getInstance().ItemCount(SAODANG) >= needed) return true;
  showHowToGet(SAODANG);
  return false;
}
