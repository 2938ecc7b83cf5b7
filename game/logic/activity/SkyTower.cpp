/*
 * Keeps the hero's record in the tower and the floor he stands on, as server messages replace
 * them, and finds the prizes that still wait. Goals come from two config tables and their claim
 * states from ExcitePrizes, joined by the milestone's index. One search serves both the hero's own
 * milestones and those of the whole server. Presence in the tower is kept apart, as a stay.
 */
#include "game/logic/activity/SkyTower.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

const Waits PRIZE("skyTower", [] { return GetActivity<SkyTower>().floorWhosePrizeWaits() > 0; });
// Before the first record arrives currentFloor says nothing, so isTold keeps the dot off until
// then.
const Waits CLIMB(CLIMB_TIPS, [] {
  const SkyTower& tower = GetActivity<SkyTower>();
  return tower.isTold && !tower.getFloorRecord().currentFloor;
});

// The exit is sent when another stay begins while the hero is on a floor.
const Stay ON_FLOOR{{"SkyTowerMapFrame"}, [] { Send<C2G_DAILY_EXIT_FLOOR>(); }};

ON_SERVER_MESSAGE(G2C_DAILY_RECORD, passTo<SkyTower>);
ON_SERVER_MESSAGE(G2C_SKYTOWER_BEST, passTo<SkyTower>);
ON_SERVER_MESSAGE(G2C_DAILY_ENTER_FLOOR, passTo<SkyTower>);
ON_SERVER_MESSAGE(G2C_SKYTOWER_KEY, passTo<SkyTower>);
ON_SERVER_MESSAGE(G2C_SKYTOWER_TOP_RANK, announce<SKYTOWER_TOP_RANK>);

int nearest(const std::string& kind, const std::vector<Milestone>& milestones, int above) {
  // Without this, milestones whose states have not been told would pass for unreached.
  if (!GetActivity<ExcitePrizes>().isKnown(kind)) return 0;
  int lowest = 0;
  for (const Milestone& milestone : milestones) {
    const ExciteState* state = GetActivity<ExcitePrizes>().state(kind, milestone.index);
    // A name in the state also marks the milestone as reached, even while the status is
    // CANNOT_GET.
    const bool isReached = state && (state->status != CANNOT_GET || !state->name.empty());
    // The rows may stand in any order, and a lowest of 0 means none found yet. With goals 30, 10
    // and 20 above floor 10, 30 is taken first, 10 is skipped and 20 replaces 30.
    if (milestone.goal > above && !isReached && (!lowest || milestone.goal < lowest)) lowest = milestone.goal;
  }
  return lowest;
}

}  // namespace

bool SkyTower::isInside() { return isIn(ON_FLOOR); }
void SkyTower::setInside(bool on) { noteStay(ON_FLOOR, on); }

const std::vector<Milestone>& SkyTower::getFirstPassConfig() {
  return tableRows<Milestone>("SkyTower/SkyTowerFirstPassConfig.csv");
}
const std::vector<Milestone>& SkyTower::skyTowerServerRankPrizeConfig() {
  return tableRows<Milestone>("SkyTower/skyTowerServerRankPrizeConfig.csv");
}
std::vector<FirstPrize> SkyTower::prizesFor(const std::vector<Milestone>& floors) {
  std::vector<FirstPrize> rows;
  for (const Milestone& floor : floors) rows.push_back({floor.index, floor.goal, floor.prizes()});
  return rows;
}
int SkyTower::getNearFloorByCurFloor() const {
  return nearest("singletower", getFirstPassConfig(), record.currentFloor);
}
int SkyTower::floorWhosePrizeWaits() const {
  for (const Milestone& milestone : getFirstPassConfig()) {
    const ExciteState* state = GetActivity<ExcitePrizes>().state("singletower", milestone.index);
    // The first claimable row in table order is taken, which is the lowest floor only if the table
    // ascends.
    if (state && state->status == CAN_GET) return milestone.goal;
  }
  return 0;
}
int SkyTower::getServerNearFloor() const {
  return nearest("servertower", skyTowerServerRankPrizeConfig(), record.currentFloor);
}

const ExciteState* SkyTower::GetFirstFloorEnterPlayer() const {
  // The next floor has to be exactly a milestone's goal; for floors in between the result is null.
  const Milestone* next = findBy(skyTowerServerRankPrizeConfig(), &Milestone::goal, record.nextFloor());
  return next ? GetActivity<ExcitePrizes>().state("servertower", next->index) : nullptr;
}

std::optional<std::pair<int, int>> SkyTower::getJumpFloorConfig() const {
  // A leap that ends exactly on opSkyTowerMaxFloor is still allowed.
  if (!floor || floor->currentFloor + TOWER_LEAP > opSkyTowerMaxFloor) return {};
  return std::pair(TOWER_LEAP_TIME, TOWER_LEAP);
}

void SkyTower::chooseReward(opSkyTowerRewardChoose type) {
  if (type == record.saveChooseType) return;
  // Set at once, so choosing the same again sends no second request. The next record overwrites it
  // with the server's word.
  record.saveChooseType = type;  // until the server answers
  Send<C2G_SKYTOWER_REWARD_CHOOSE>({type});
}

void SkyTower::receive(const G2C_DAILY_RECORD& message) {
  record = message;
  isTold = true;
  record.jumpFloor = std::max(record.jumpFloor, 1);
  // Whatever is not playerExp becomes petExp, so readers meet only these two.
  if (record.saveChooseType != playerExp) record.saveChooseType = petExp;
  // Records come for other reasons too, so this fires only while a choice is under way.
  if (isUnderWay<C2G_SKYTOWER_REWARD_CHOOSE>()) FireEvent(SKYTOWER_PRIZE_CHOOSE);
  FireEvent(DAILY_ACTIVITY_RECORD_UPDATE);
}

void SkyTower::receive(const G2C_DAILY_ENTER_FLOOR& message) {
  floor = message;
  // Gains of the previous floor that nobody has fetched are dropped here, so they cannot be shown
  // for the new one.
  won = {};
  FireEvent(DAILY_ACTIVITY_ENTER_FLOOR);
}
