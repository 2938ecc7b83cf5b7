#include "game/logic/vip/PaySystem.h"

#include "game/logic/activity/Welfare.h"
#include "game/logic/message/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"

void PaySystem::payFromId(int product) { Send<C2G_PAY>({.offer = product}); }

std::string PaySystem::getYuekaRecharge() { return warHorn(MONTH_CARD)->price; }

bool PaySystem::checkMonthCardTooMuchAndTips() {
  const bool runs = GetActivity<Welfare>().GetWarHorn().index > 0;
  if (runs) tip("MONTH_CARD_RUNS");
  return runs;
}
