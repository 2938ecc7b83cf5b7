/*
 * Holds the mount in use as the server reports it, and derives the hero's mounts from his level at
 * each call. It also feeds the mount reminder and turns mount ids in messages into names.
 */
#include "game/logic/mounts/MountsSystem.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Mounts.h"

namespace {

void onRide(const G2C_RIDE_INFO& message) { MountsSystem::getInstance().receive(message.curUse); }
ON_SERVER_MESSAGE(G2C_RIDE_INFO, onRide);

const Waits ONE_TO_RIDE(MOUNT_TIPS,
                        [] { return !MountsSystem::getInstance().curUse() && !MountsSystem::getMountsList().empty(); });

const MsgTransform MOUNT(23, [](const Value& id, const Value*, bool&) -> std::optional<Value> {
  const std::string name = MountsSystem::getRideName(int(id.whole()));
  // An unknown id stays in the text as a number; returning nothing would suppress the whole
  // message.
  return name.empty() ? id : Value(name);
});

}  // namespace

std::vector<RideListConfig> MountsSystem::getMountsList() {
  std::vector<RideListConfig> mounts;
  for (const int32_t id : mountsAt(int(GetHeroProperty(HERO_LEVEL)))) mounts.push_back(*rideConfig(id));
  return mounts;
}

std::string MountsSystem::getRideName(int id) {
  const RideListConfig* mount = rideConfig(id);
  return mount ? mount->name : "";
}

void MountsSystem::receive(int inUse) {
  // Stored before the event, so that listeners who ask curUse() get the new mount.
  curUse_ = inUse;
  FireEvent(RIDE_INFO);
}
