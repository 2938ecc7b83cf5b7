/*
 * Looks mounts up by number or by the hero's level and sums their effects.
 */
#include "rules/Mounts.h"

const RideListConfig* rideConfig(int id) {
  return findBy(tableRows<RideListConfig>("Mounts/RideListConfig.csv"), &RideListConfig::Id, id);
}

// Keeps the order of the table, so its rows have to stand by rising level.
std::vector<int32_t> mountsAt(int heroLevel) {
  std::vector<int32_t> mounts;
  for (const RideListConfig& mount : tableRows<RideListConfig>("Mounts/RideListConfig.csv"))
    if (heroLevel >= mount.level) mounts.push_back(mount.Id);
  return mounts;
}

Bonuses giftsOfMounts(const std::vector<int32_t>& mounts) {
  Bonuses gifts;
  for (const int32_t id : mounts)
    if (const RideListConfig* mount = rideConfig(id)) add(gifts, mount->Effects);
  return gifts;
}
