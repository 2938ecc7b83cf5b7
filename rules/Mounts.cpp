#include "rules/Mounts.h"

const RideListConfig* rideConfig(int id) {
  return findBy(tableRows<RideListConfig>("Mounts/mounts.csv"), &RideListConfig::Id, id);
}

std::vector<int32_t> mountsAt(int heroLevel) {
  std::vector<int32_t> mounts;
  for (const RideListConfig& mount : tableRows<RideListConfig>("Mounts/mounts.csv"))
    if (heroLevel >= mount.level) mounts.push_back(mount.Id);
  return mounts;
}

std::map<int, int> giftsOfMounts(const std::vector<int32_t>& mounts) {
  std::map<int, int> gifts;
  for (const int32_t id : mounts)
    if (const RideListConfig* mount = rideConfig(id))
      for (const engine::Value& effect : mount->Effects.items())
        gifts[int(effect[size_t(0)].whole())] += int(effect[size_t(1)].whole());
  return gifts;
}
