#include "game/logic/activity/WarBase.h"

#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onBase(const G2C_WAR_BASE& message) {
  myWarBase().base = message.base;
  FireEvent(WAR_BASE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_WAR_BASE, onBase);

}  // namespace

void MyWarBase::send(WarBaseOrder order) { Send<C2G_WAR_BASE>({order}); }

void MyWarBase::askWhenDue() {
  const int64_t now = GetServerTime();
  if (base.isDue(now) && std::exchange(askedAt_, now) != now) sendMsgGetMyBuildInfo();
}
