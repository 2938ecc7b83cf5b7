#include "game/logic/activity/WarBase.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What this client does not know yet is left out.
void onBase(const G2C_WAR_BASE& message) {
  WarBase& base = myWarBase().base;
  base = message.base;
  std::erase_if(base.builds, [](const WarBuilding& each) {
    return each.btype > WAR_BUILD_TYPES || !warBuild(each.btype, each.shownLevel());
  });
  std::erase_if(base.jobs,
                [](const WarJob& each) { return each.work == WarWork::Study && !warRune(each.kind, each.index); });
  for (auto* ofTroops : {&base.studied, &base.upgrades}) ofTroops->resize(CROPS_TYPES);
  FireEvent(WAR_BASE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_WAR_BASE, onBase);

const Waits STORES(WAR_BASE_TIPS, [] {
  const WarBase& base = myWarBase().base;
  const bool isEmpty = base.lastUpdateTime && base.builds.empty();  // the server has told of it, and nothing is built
  return isEmpty || std::ranges::any_of(base.builds,
                                        [now = GetServerTime()](const WarBuilding& each) { return each.isFull(now); });
});

}  // namespace

// The windows of the base lie over each other, and one answer is for all.
void MyWarBase::sendMsgGetMyBuildInfo() {
  if (!isUnderWay<C2G_WAR_BASE_INFO>()) Send<C2G_WAR_BASE_INFO>();
}
void MyWarBase::send(WarBaseOrder order) { Send<C2G_WAR_BASE>({order}); }
