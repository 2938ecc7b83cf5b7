/*
 * Finds rows in the nation war tables and works out from them what a base can hold, make and pay
 * for, and what time has brought it. A lookup gives null where there is no such row, which the
 * checks take for "no further level". The checks change nothing and return 0 or the number of a
 * result. Work under way stands in builds and jobs with a finish time, and takes effect only when
 * settle runs, which hands each ended job to finish. So settle has to come before a reading of
 * stocks or levels that should hold for the present moment.
 */
#include "rules/WarBase.h"

#include <algorithm>
#include <cmath>

#include "Results.h"

// --- the tables

namespace {

constexpr auto BUILDINGS = "GuoZhan/GuoZhanBuildConfig.csv";

// Goes through the rows and stops at the first where both members match. The pointer leads into
// the table itself, not to a copy.
template <class Row>
const Row* rowAt(const char* file, int Row::* first, int Row::* second, int a, int b) {
  const auto& rows = tableRows<Row>(file);
  const auto found = std::ranges::find_if(rows, [&](const Row& row) { return row.*first == a && row.*second == b; });
  return found == rows.end() ? nullptr : &*found;
}

// A thing without an entry counts as 0, and none is added for it, unlike in stockOf.
int countOf(const std::vector<WarStock>& all, int kind, int index) {
  for (const WarStock& each : all)
    if (each.kind == kind && each.index == index) return each.count;
  return 0;
}

}  // namespace

const GuoZhanBuildConfig* warBuild(int btype, int level) {
  return rowAt(BUILDINGS, &GuoZhanBuildConfig::btype, &GuoZhanBuildConfig::level, btype, level);
}
// A rune hall at level 2 may go on to 3 if some rune has a BuildLevel of 3 or more, or if some
// building's limit asks for a hall above level 2. Null also comes back when the table has no row
// for the next level.
const GuoZhanBuildConfig* warBuildAbove(int btype, int level) {
  const auto wants = [level](const auto& rows, auto needed) {
    return std::ranges::any_of(rows, [level](int wanted) { return wanted > level; }, needed);
  };
  const bool gives = btype == WAR_RUNE_HALL  ? wants(warRunes(), &GuoZhanRuneConfig::BuildLevel)
                     : btype == WAR_TRAINING ? wants(warTrainings(), &GuoZhanTrainConfig::BuildLevel)
                     : btype == WAR_WORKSHOP ? wants(warWeapons(), &GuoZhanWeaponConfig::NeedLevel)
                                             : true;  // for more soldiers, food and ore
  const auto asks = [&](const WarNeed& need) { return need.id == btype && need.level > level; };
  const auto isFor = [&](const GuoZhanBuildConfig& other) { return std::ranges::any_of(other.limit, asks); };
  const bool opens = std::ranges::any_of(tableRows<GuoZhanBuildConfig>(BUILDINGS), isFor);
  return gives || opens ? warBuild(btype, level + 1) : nullptr;
}
// An unknown type or level gets a row of default values, so callers need no null check. Its
// FullTime is 0, so nothing is ever produced from it.
const GuoZhanBuildConfig& WarBuilding::config() const {
  static const GuoZhanBuildConfig NONE;
  const GuoZhanBuildConfig* known = warBuild(btype, shownLevel());
  return known ? *known : NONE;
}
const GuoZhanRuneConfig* warRune(int soldierType, int runeType) {
  return rowAt("GuoZhan/GuoZhanRuneConfig.csv", &GuoZhanRuneConfig::soldierType, &GuoZhanRuneConfig::runeType,
               soldierType, runeType);
}
const GuoZhanTrainConfig* warTraining(int index, int level) {
  return rowAt("GuoZhan/GuoZhanTrainConfig.csv", &GuoZhanTrainConfig::Name, &GuoZhanTrainConfig::level, index, level);
}
const GuoZhanUpgradeConfig* warUpgrade(int soldierType, int level) {
  return rowAt("GuoZhan/GuoZhanUpgrade.csv", &GuoZhanUpgradeConfig::Name, &GuoZhanUpgradeConfig::Level, soldierType,
               level);
}
const std::vector<GuoZhanRuneConfig>& warRunes() {
  return tableRows<GuoZhanRuneConfig>("GuoZhan/GuoZhanRuneConfig.csv");
}
const std::vector<GuoZhanTrainConfig>& warTrainings() {
  return tableRows<GuoZhanTrainConfig>("GuoZhan/GuoZhanTrainConfig.csv");
}
const std::vector<GuoZhanBuyResourceConfig>& warPacks() {
  return tableRows<GuoZhanBuyResourceConfig>("GuoZhan/GuoZhanBuyResourceConfig.csv");
}

// Each quarter of FullTime has its own rate, and the four average 1, so a full store holds just
// what Effect.speed promises. With FullTime 1200 and speed 100, 600 seconds give 75 + 90 = 165,
// and 1200 or more give 400. Time below 0 makes nothing.
int64_t GuoZhanBuildConfig::producedIn(int64_t seconds) const {
  constexpr double RATES[] = {0.75, 0.9, 1.1, 1.25};  // by the quarter of the time until its store is full
  const double quarter = FullTime / 4.0, elapsed = double(std::clamp<int64_t>(seconds, 0, FullTime));
  double sum = 0;
  for (size_t i = 0; i < std::size(RATES); ++i)
    sum += std::clamp(elapsed - quarter * double(i), 0.0, quarter) / 300 * RATES[i] * Effect.speed;
  // The cast cuts off fractions; the small addition keeps a sum like 399.9999999 from losing a
  // whole unit.
  return int64_t(sum + 1e-6);
}

WarCost weaponCost(const GuoZhanWeaponConfig& weapon, int units) {
  // Rounds up, but forgives a hundredth: 0.07 * 100 comes out a hair above 7 in floating point and
  // would otherwise cost 8. A true 1.5 still becomes 2.
  const auto whole = [&](double each) { return int64_t(std::ceil(each * units - 0.01)); };
  WarCost cost{.time = whole(weapon.Time)};
  // Points have no ofWeapon member, so weapons never cost any.
  for (const WarResource& each : WAR_RESOURCES)
    if (each.ofWeapon) cost.*each.cost = whole(weapon.Material.*each.ofWeapon);
  return cost;
}

WarCost callCost(int soldiers) {
  const int64_t half = (soldiers + 1) / 2;
  return {.Food = half, .time = half};
}

// --- what a hero has

const WarJob* WarBase::jobOn(WarWork work, int kind, int index, int num) const {
  const auto found = std::ranges::find_if(jobs, [&](const WarJob& each) {
    return each.work == work && each.kind == kind && each.index == index && (!num || each.num == num);
  });
  return found == jobs.end() ? nullptr : &*found;
}

// Building work goes before a job. The two don't meet in one place, as orders start neither while
// the other runs.
int64_t WarBase::endOf(int num) const {
  const WarBuilding* at = building(num);
  if (at && at->stage == WAR_IN_PROGRESS) return at->finishTime;
  const WarJob* job = jobAt(num);
  return job ? job->finishTime : 0;
}

// Weapons are hurried with points, a point for each 7200 seconds begun; all else with shells, one
// for each minute begun. 7201 seconds cost 2 points, or 121 shells.
WarCost WarBase::speedUpPrice(int num, int64_t seconds) const {
  const WarJob* job = jobAt(num);
  if (job && job->work == WarWork::MakeWeapon) return {.Point = pointsFor(seconds)};
  return {.Money = getTimeNeedGem(seconds)};
}

int WarBase::inProgress() const { return int(std::ranges::count(builds, WAR_IN_PROGRESS, &WarBuilding::stage)); }

// A building that is being raised counts with its old level until settle finishes it, and a new
// one with 0.
int WarBase::levelOf(int btype) const {
  int best = 0;
  for (const WarBuilding& each : builds)
    if (each.btype == btype) best = std::max(best, each.level);
  return best;
}

int WarBase::trained(int index) const {
  const WarNeed* learned = findBy(trainings, &WarNeed::id, index);
  return learned ? learned->level : 0;
}

// The reference points into the vector, and adding an entry can move them all: don't keep it
// across another call on the same list.
WarStock& WarBase::stockOf(std::vector<WarStock>& all, int kind, int index) {
  const auto found =
      std::ranges::find_if(all, [&](const WarStock& each) { return each.kind == kind && each.index == index; });
  return found == all.end() ? all.emplace_back(WarStock{kind, index}) : *found;
}
int WarBase::weaponsOf(int kind, int index) const { return countOf(weapons, kind, index); }
int WarBase::runesOf(int soldierType, int runeType) const { return countOf(runes, soldierType, runeType); }

const GuoZhanRuneConfig* WarBase::runeOf(int pet) const {
  const WarPetRune* rune = findBy(petRunes, &WarPetRune::pet, pet);
  return rune ? warRune(rune->soldierType, rune->runeType) : nullptr;
}

// Barracks still at level 0 are left out, because config() would show them as level 1 and count
// room that isn't there yet.
int64_t WarBase::getCanSaveSoldierMaxCount() const {
  int64_t most = 0;
  for (const WarBuilding& each : builds)
    if (each.level && each.btype == WAR_BARRACKS) most += each.config().soldiers;
  return most;
}

int64_t WarBase::room() const { return getCanSaveSoldierMaxCount() - soldier; }

int WarBase::checkBuildings(const std::vector<WarNeed>& needed) const {
  const bool enough = std::ranges::all_of(needed, [&](const WarNeed& each) { return levelOf(each.id) >= each.level; });
  return enough ? 0 : RESULT_WAR_BASE_BUILDINGS;
}

int WarBase::checkTrainings(const std::vector<WarNeed>& needed) const {
  const bool enough = std::ranges::all_of(needed, [&](const WarNeed& each) { return trained(each.id) >= each.level; });
  return enough ? 0 : RESULT_WAR_BASE_TRAININGS;
}

// The next level is the learned one plus 1, so an untrained index asks for level 1. Past the last
// row nothing is left to learn.
int WarBase::checkCanTrain(int index) const {
  const GuoZhanTrainConfig* next = warTraining(index, trained(index) + 1);
  return next ? checkTrainings(next->Condition) : int(RESULT_WAR_BASE_NOT_NOW);
}

// Troops count from 1 but upgrades from 0, so the range is checked before the index is formed.
int WarBase::checkCanSoldierUp(int soldierType) const {
  if (soldierType < 1 || soldierType > CROPS_TYPES) return RESULT_WAR_BASE_NOT_NOW;
  const GuoZhanUpgradeConfig* next = warUpgrade(soldierType, upgrades.at(size_t(soldierType - 1)) + 1);
  return next ? checkTrainings(next->Condition) : int(RESULT_WAR_BASE_NOT_NOW);
}

// Reports the first shortage in the order of WAR_RESOURCES. Points stand last, so they are named
// only when all else suffices.
int WarBase::checkCost(const WarCost& cost) const {
  for (const WarResource& each : WAR_RESOURCES)
    if (this->*each.stock < cost.*each.cost)
      return each.cost == &WarCost::Point ? RESULT_NATION_POINTS : RESULT_WAR_BASE_SHORT;
  return 0;
}

void WarBase::gain(const WarCost& gift) {
  for (const WarResource& each : WAR_RESOURCES) this->*each.stock += gift.*each.cost;
}

bool WarBase::takeArms(int soldiers, int weapon, int count) {
  constexpr int KIND = GuoZhanWeaponConfig::WEAPONS;
  // All is checked before anything is taken. With a count of 0 the weapon doesn't matter, and no
  // empty entry is made for it.
  if (soldiers < 0 || count < 0 || soldiers > soldier || (count && count > weaponsOf(KIND, weapon))) return false;
  soldier -= soldiers;
  if (count) stockOf(weapons, KIND, weapon).count -= count;
  return true;
}

// Room in the barracks isn't asked for: whoever comes home is taken in.
void WarBase::giveBack(int soldiers, int weapon, int count) {
  soldier += soldiers;
  if (count) stockOf(weapons, GuoZhanWeaponConfig::WEAPONS, weapon).count += count;
}

void WarBase::wound(int soldiers, int64_t now) {
  constexpr int64_t HEALS = 3600, ROUND = 600;  // all who are wounded within ten minutes come back together
  if (soldiers <= 0) return;
  // Rounds to the next full ten minutes after the hour: wounded at 1000 or at 1199, they are well
  // at 4800. That makes 3601 to 4200 seconds, and equal end times let one job hold them all.
  const int64_t well = (now + HEALS) / ROUND * ROUND + ROUND;
  for (WarJob& each : jobs)
    if (each.work == WarWork::Heal && each.finishTime == well) {
      each.count += soldiers;
      return;
    }
  jobs.push_back({.work = WarWork::Heal, .count = soldiers, .finishTime = well});
}

// --- time goes by

void WarBase::finish(const WarJob& job) {
  switch (job.work) {
    case WarWork::Recruit:
    case WarWork::Heal: soldier += job.count; break;
    case WarWork::Train:
      // The first lesson adds the entry at level 1; later ones raise it.
      if (WarNeed* learned = findBy(trainings, &WarNeed::id, job.index))
        ++learned->level;
      else
        trainings.push_back({job.index, 1});
      break;
    case WarWork::Study: ++studied.at(size_t(job.kind - 1)); break;
    case WarWork::MakeRune: stockOf(runes, job.kind, job.index).count += job.count; break;
    case WarWork::MakeWeapon: stockOf(weapons, job.kind, job.index).count += job.count; break;
  }
}

void WarBase::settle(int64_t now) {
  for (WarBuilding& each : builds) {
    // Stands before the stage changes below, so that a building which ends its work in this pass
    // starts from its finish time and not from now.
    if (each.stage == WAR_FINISHED && each.isResBuild() && !each.resStartTime) each.resStartTime = now;
    if (each.stage != WAR_IN_PROGRESS || each.finishTime > now) continue;
    each.stage = WAR_FINISHED;
    ++each.level;
    // However late settle runs, the store has been filling since the work ended: done at 1000 and
    // settled at 5000, it holds 4000 seconds' worth.
    if (each.isResBuild()) each.resStartTime = each.finishTime;
  }
  // The list is moved out first, since jobs that still run are pushed back into it during the
  // loop.
  const std::vector<WarJob> all = std::exchange(jobs, {});
  for (const WarJob& each : all) each.finishTime <= now ? finish(each) : jobs.push_back(each);

  if (!lastUpdateTime) {  // whoever begins has all his points
    lastUpdateTime = now;
    point = std::max<decltype(point)>(point, MAX_MOVE_VALUE);
  }
  // Only whole steps of four hours count, and a clock that went back gives none.
  const int64_t grown = std::max<int64_t>(now - lastUpdateTime, 0) / pointGrows;
  // The rest of a step is kept: from 10000 to 40000 two points grow and the time moves to 38800.
  // At the maximum it follows now, so no growth is saved up. Points above the maximum, from gifts,
  // stay.
  lastUpdateTime = point < MAX_MOVE_VALUE ? lastUpdateTime + grown * pointGrows : now;
  if (point < MAX_MOVE_VALUE) point = std::min<int64_t>(MAX_MOVE_VALUE, point + grown);
}
