#include "rules/WarBase.h"

#include <algorithm>
#include <cmath>

#include "Results.h"

// --- the tables

namespace {

template <class Row>
const Row* rowAt(const char* file, int Row::*first, int Row::*second, int a, int b) {
  const auto& rows = tableRows<Row>(file);
  const auto found = std::ranges::find_if(rows, [&](const Row& row) { return row.*first == a && row.*second == b; });
  return found == rows.end() ? nullptr : &*found;
}

// The entry of a kind, made when there is none.
WarStock& stockOf(std::vector<WarStock>& all, int kind, int index) {
  const auto found =
      std::ranges::find_if(all, [&](const WarStock& each) { return each.kind == kind && each.index == index; });
  return found == all.end() ? all.emplace_back(WarStock{kind, index}) : *found;
}
int countOf(const std::vector<WarStock>& all, int kind, int index) {
  for (const WarStock& each : all)
    if (each.kind == kind && each.index == index) return each.count;
  return 0;
}

}  // namespace

const GuoZhanBuildConfig* warBuild(int btype, int level) {
  return rowAt("GuoZhan/builds.csv", &GuoZhanBuildConfig::btype, &GuoZhanBuildConfig::level, btype, level);
}
const GuoZhanRuneConfig* warRune(int soldierType, int runeType) {
  return rowAt("GuoZhan/runes.csv", &GuoZhanRuneConfig::soldierType, &GuoZhanRuneConfig::runeType, soldierType,
               runeType);
}
const GuoZhanTrainConfig* warTraining(int index, int level) {
  return rowAt("GuoZhan/trainings.csv", &GuoZhanTrainConfig::Name, &GuoZhanTrainConfig::level, index, level);
}
const GuoZhanUpgradeConfig* warUpgrade(int soldierType, int level) {
  return rowAt("GuoZhan/GuoZhanUpgrade.csv", &GuoZhanUpgradeConfig::Name, &GuoZhanUpgradeConfig::Level, soldierType,
               level);
}
const GuoZhanWeaponConfig* warProduct(int kind, int index) {
  for (const GuoZhanWeaponConfig& each : warWeapons())
    if (each.EType == kind && each.Index == index) return &each;
  return nullptr;
}
const std::vector<GuoZhanRuneConfig>& warRunes() { return tableRows<GuoZhanRuneConfig>("GuoZhan/runes.csv"); }
const std::vector<GuoZhanTrainConfig>& warTrainings() { return tableRows<GuoZhanTrainConfig>("GuoZhan/trainings.csv"); }
const std::vector<GuoZhanBuyResourceConfig>& warPacks() {
  return tableRows<GuoZhanBuyResourceConfig>("GuoZhan/packs.csv");
}

int64_t GuoZhanBuildConfig::producedIn(int64_t seconds) const {
  constexpr double RATES[] = {0.75, 0.9, 1.1, 1.25};  // by the quarter of the time until its store is full
  const double quarter = FullTime / 4.0, elapsed = double(std::clamp<int64_t>(seconds, 0, FullTime));
  double sum = 0;
  for (size_t i = 0; i < std::size(RATES); ++i)
    sum += std::clamp(elapsed - quarter * double(i), 0.0, quarter) / 300 * RATES[i] * speed;
  return int64_t(sum + 1e-6);
}

WarCost weaponCost(const GuoZhanWeaponConfig& weapon, int units) {
  const auto whole = [&](double each) { return int64_t(std::ceil(each * units - 0.01)); };
  WarCost cost{.time = whole(weapon.Time)};
  for (const WarResource& each : WAR_RESOURCES)
    if (each.ofWeapon) cost.*each.cost = whole(weapon.*each.ofWeapon);
  return cost;
}

WarCost callCost(int soldiers) {
  const int64_t half = (soldiers + 1) / 2;
  return {.Food = half, .time = half};
}

// --- what a hero has

const WarJob* WarBase::jobOn(WarWork work, int kind, int index) const {
  const auto found = std::ranges::find_if(
      jobs, [&](const WarJob& each) { return each.work == work && each.kind == kind && each.index == index; });
  return found == jobs.end() ? nullptr : &*found;
}

int64_t WarBase::endOf(int num) const {
  const WarBuilding* at = building(num);
  if (at && at->stage == WAR_IN_PROGRESS) return at->finishTime;
  const WarJob* job = jobAt(num);
  return job ? job->finishTime : 0;
}

WarCost WarBase::speedUpPrice(int num, int64_t seconds) const {
  const WarJob* job = jobAt(num);
  if (job && job->work == WarWork::MakeWeapon) return {.Point = pointsFor(seconds)};
  return {.Money = getTimeNeedGem(seconds)};
}

int WarBase::inProgress() const { return int(std::ranges::count(builds, WAR_IN_PROGRESS, &WarBuilding::stage)); }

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

int WarBase::weaponsOf(int kind, int index) const { return countOf(weapons, kind, index); }
int WarBase::runesOf(int soldierType, int runeType) const { return countOf(runes, soldierType, runeType); }

const GuoZhanRuneConfig* WarBase::runeOf(int pet) const {
  const WarPetRune* rune = findBy(petRunes, &WarPetRune::pet, pet);
  return rune ? warRune(rune->soldierType, rune->runeType) : nullptr;
}

int64_t WarBase::getCanSaveSoldierMaxCount() const {
  int64_t most = 0;
  for (const WarBuilding& each : builds)
    if (each.level) most += each.config().soldiers;
  return most;
}

int64_t WarBase::room() const {
  int64_t left = getCanSaveSoldierMaxCount() - soldier;
  for (const WarJob& each : jobs)
    if (each.work == WarWork::Recruit || each.work == WarWork::Heal) left -= each.count;
  return left;
}

bool WarBase::isDue(int64_t now) const {
  return std::ranges::any_of(jobs, [&](const WarJob& each) { return each.finishTime <= now; }) ||
         std::ranges::any_of(
             builds, [&](const WarBuilding& each) { return each.stage == WAR_IN_PROGRESS && each.finishTime <= now; });
}

int WarBase::checkBuildings(const std::vector<WarNeed>& needed) const {
  const bool enough = std::ranges::all_of(needed, [&](const WarNeed& each) { return levelOf(each.id) >= each.level; });
  return enough ? 0 : RESULT_WAR_BASE_BUILDINGS;
}

int WarBase::checkTrainings(const std::vector<WarNeed>& needed) const {
  const bool enough = std::ranges::all_of(needed, [&](const WarNeed& each) { return trained(each.id) >= each.level; });
  return enough ? 0 : RESULT_WAR_BASE_TRAININGS;
}

int WarBase::checkCanTrain(int index) const {
  const GuoZhanTrainConfig* next = warTraining(index, trained(index) + 1);
  return next ? checkTrainings(next->Condition) : int(RESULT_WAR_BASE_NOT_NOW);
}

int WarBase::checkCanSoldierUp(int soldierType) const {
  if (soldierType < 1 || soldierType > CROPS_TYPES) return RESULT_WAR_BASE_NOT_NOW;
  const GuoZhanUpgradeConfig* next = warUpgrade(soldierType, upgrades.at(size_t(soldierType - 1)) + 1);
  return next ? checkTrainings(next->Condition) : int(RESULT_WAR_BASE_NOT_NOW);
}

int WarBase::checkCost(const WarCost& cost) const {
  for (const WarResource& each : WAR_RESOURCES)
    if (this->*each.stock < cost.*each.cost) return RESULT_WAR_BASE_SHORT;
  return 0;
}

void WarBase::gain(const WarCost& gift) {
  for (const WarResource& each : WAR_RESOURCES) this->*each.stock += gift.*each.cost;
}

bool WarBase::takeArms(int soldiers, int weapon, int count) {
  constexpr int KIND = GuoZhanWeaponConfig::WEAPONS;
  if (soldiers < 0 || count < 0 || soldiers > soldier || (count && count > weaponsOf(KIND, weapon))) return false;
  soldier -= soldiers;
  if (count) stockOf(weapons, KIND, weapon).count -= count;
  return true;
}

void WarBase::giveBack(int soldiers, int weapon, int count) {
  soldier += soldiers;
  if (count) stockOf(weapons, GuoZhanWeaponConfig::WEAPONS, weapon).count += count;
}

void WarBase::wound(int soldiers, int64_t now) {
  constexpr int64_t HEALS = 3600, ROUND = 600;  // those of some minutes come back together
  if (soldiers <= 0) return;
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
    if (each.stage == WAR_FINISHED && each.isResBuild() && !each.resStartTime) each.resStartTime = now;
    if (each.stage != WAR_IN_PROGRESS || each.finishTime > now) continue;
    each.stage = WAR_FINISHED;
    ++each.level;
    if (each.isResBuild()) each.resStartTime = each.finishTime;
  }
  const std::vector<WarJob> all = std::exchange(jobs, {});
  for (const WarJob& each : all) each.finishTime <= now ? finish(each) : jobs.push_back(each);

  const int64_t grown = std::max<int64_t>(now - lastUpdateTime, 0) / pointGrows;
  lastUpdateTime = point < mostPoints ? lastUpdateTime + grown * pointGrows : now;
  if (point < mostPoints) point = std::min<int64_t>(mostPoints, point + grown);
}

// --- orders

struct WarBase::Orders {
  WarBase& base;
  const WarBaseOrder& order;
  const int64_t now;

  WarBuilding* building() const { return findBy(base.builds, &WarBuilding::num, order.num); }
  int refuse() const { return RESULT_WAR_BASE_NOT_NOW; }  // no window sends that

  int pay(const WarCost& cost) const {
    const int refused = base.checkCost(cost);
    if (!refused)
      for (const WarResource& each : WAR_RESOURCES) base.*each.stock -= cost.*each.cost;
    return refused;
  }
  int payGems(int64_t price) const {
    if (base.gemNum < price) return RESULT_WAR_BASE_GEMS;
    base.gemNum -= price;
    return 0;
  }
  // A finished building that has nothing to do.
  int mayWork(WarBuildType type, int level = 0) const {
    const WarBuilding* at = building();
    if (!at || at->btype != type || at->stage != WAR_FINISHED) return refuse();
    if (base.jobAt(order.num)) return RESULT_WAR_BASE_BUSY;
    return at->level < level ? RESULT_WAR_BASE_LEVEL : 0;
  }
  int begin(const WarCost& cost, WarWork work, int count = 1) const {
    if (const int refused = pay(cost)) return refused;
    base.jobs.push_back({order.num, work, order.kind, order.index, count, now + cost.time});
    return 0;
  }

  int startBuild() const {
    const GuoZhanBuildConfig* config = warBuild(order.kind, 1);
    if (order.num < 1 || order.num > slots || building() || !config || order.kind == WAR_LUMBER_YARD) return refuse();
    if (base.inProgress() >= base.buildQueues()) return RESULT_WAR_BASE_QUEUES;
    if (const int refused = base.checkBuildings(config->limit)) return refused;
    if (const int refused = pay(config->need)) return refused;
    base.builds.push_back({.num = order.num,
                           .btype = WarBuildType(order.kind),
                           .stage = WAR_IN_PROGRESS,
                           .finishTime = now + config->need.time});
    return 0;
  }

  int levelUp() const {
    WarBuilding* at = building();
    const GuoZhanBuildConfig* next = at ? warBuild(at->btype, at->level + 1) : nullptr;
    if (!next || at->stage != WAR_FINISHED) return refuse();
    if (base.jobAt(order.num)) return RESULT_WAR_BASE_BUSY;
    if (base.inProgress() >= base.buildQueues()) return RESULT_WAR_BASE_QUEUES;
    if (const int refused = base.checkBuildings(next->limit)) return refused;
    if (const int refused = pay(next->need)) return refused;
    empty(*at);
    at->stage = WAR_IN_PROGRESS;
    at->finishTime = now + next->need.time;
    at->resStartTime = 0;
    return 0;
  }

  int destroy() const {
    WarBuilding* at = building();
    if (!at || at->stage != WAR_FINISHED) return refuse();
    if (base.jobAt(order.num)) return RESULT_WAR_BASE_BUSY;
    empty(*at);
    std::erase_if(base.builds, [&](const WarBuilding& each) { return each.num == order.num; });
    return 0;
  }

  // What lies in its store goes to the base.
  int64_t empty(WarBuilding& at) const {
    const int64_t made = at.produced(now);
    auto& stock = at.btype == WAR_FARM ? base.foodNum : at.btype == WAR_MINE ? base.mineralNum : base.woodNum;
    if (made) at.resStartTime = now;
    return stock += made, made;
  }
  int collect() const {
    WarBuilding* at = building();
    if (!at || at->stage != WAR_FINISHED || !at->isResBuild()) return refuse();
    return empty(*at) ? 0 : RESULT_WAR_BASE_EMPTY;
  }

  int addBuildList() const {
    if (base.addBuildList >= mostQueuesBought || order.count != base.queuePrice()) return refuse();
    if (const int refused = payGems(base.queuePrice())) return refused;
    ++base.addBuildList;
    return 0;
  }

  int fastFinish() const {
    WarBuilding* at = building();
    WarJob* job = at ? findBy(base.jobs, &WarJob::num, order.num) : nullptr;
    const bool isBuilt = at && at->stage == WAR_IN_PROGRESS;
    if (!isBuilt && (!job || job->work == WarWork::Recruit)) return refuse();
    if (const int refused = pay(base.speedUpPrice(order.num, base.endOf(order.num) - now))) return refused;
    (isBuilt ? at->finishTime : job->finishTime) = now;
    return 0;
  }

  int callSoldiers() const {
    if (const int refused = mayWork(WAR_BARRACKS)) return refused;
    if (order.count < 1 || order.count > mostCalled) return refuse();
    if (order.count > base.room()) return RESULT_WAR_BASE_FULL;
    const WarCost cost = callCost(order.count);
    if (!order.kind) return begin(cost, WarWork::Recruit, order.count);
    if (const int refused = pay({.Food = cost.Food, .Point = pointsFor(cost.time)})) return refused;
    base.soldier += order.count;
    return 0;
  }

  int trainUp() const {
    if (order.kind || base.jobOn(WarWork::Train, 0, order.index)) return refuse();  // one ground at a time teaches it
    if (const int refused = base.checkCanTrain(order.index)) return refused;
    const GuoZhanTrainConfig& next = *warTraining(order.index, base.trained(order.index) + 1);
    if (const int refused = mayWork(WAR_TRAINING, next.BuildLevel)) return refused;
    return begin(next.makeNeed, WarWork::Train);
  }

  int soldierUp() const {
    if (const int refused = base.checkCanSoldierUp(order.kind)) return refused;
    ++base.upgrades[size_t(order.kind - 1)];
    return 0;
  }

  int workOnRune(bool studies) const {
    const GuoZhanRuneConfig* rune = warRune(order.kind, order.index);
    if (!rune) return refuse();
    const int known = base.studied.at(size_t(order.kind - 1));
    if (studies ? rune->Level != known + 1 || base.jobOn(WarWork::Study, order.kind, order.index) : rune->Level > known)
      return refuse();
    if (const int refused = mayWork(WAR_RUNE_HALL, rune->BuildLevel)) return refused;
    return studies ? begin(rune->makeNeed, WarWork::Study) : begin(rune->useNeed, WarWork::MakeRune);
  }

  // The pet's old one goes back.
  int allocRune() const {
    WarPetRune* old = findBy(base.petRunes, &WarPetRune::pet, order.num);
    if (old && old->soldierType == order.kind && old->runeType == order.index) return 0;
    if (!warRune(order.kind, order.index) || !base.runesOf(order.kind, order.index)) return refuse();
    --stockOf(base.runes, order.kind, order.index).count;
    if (old) ++stockOf(base.runes, old->soldierType, old->runeType).count;
    (old ? *old : base.petRunes.emplace_back()) = {order.num, order.kind, order.index};
    return 0;
  }

  int makeWeapon() const {
    const GuoZhanWeaponConfig* weapon = warProduct(order.kind, order.index);
    if (!weapon || order.count < 1 || order.count > mostWeapons || order.count % unitsOfWeapons) return refuse();
    if (const int refused = mayWork(WAR_WORKSHOP, weapon->NeedLevel)) return refused;
    constexpr int PARTS = GuoZhanWeaponConfig::PARTS;
    for (const auto& [part, count] : weapon->HalfFinish)
      if (base.weaponsOf(PARTS, part) < count * order.count) return RESULT_WAR_BASE_SHORT;
    if (const int refused = begin(weaponCost(*weapon, order.count), WarWork::MakeWeapon, order.count)) return refused;
    for (const auto& [part, count] : weapon->HalfFinish)
      stockOf(base.weapons, PARTS, part).count -= count * order.count;
    return 0;
  }

  int exchangeRes() const {
    const GuoZhanBuyResourceConfig* pack = findBy(warPacks(), &GuoZhanBuyResourceConfig::Index, order.index);
    if (!pack) return refuse();
    if (const int refused = payGems(pack->Diamond)) return refused;
    base.gain(pack->gives);
    if (pack->parts) stockOf(base.weapons, GuoZhanWeaponConfig::PARTS, 1).count += pack->parts;
    return 0;
  }
};

int WarBase::obey(const WarBaseOrder& order, int64_t now) {
  settle(now);
  const Orders orders{*this, order, now};
  int refused = 0;
  switch (order.ask) {
    case WarAsk::Look: break;
    case WarAsk::StartBuild: refused = orders.startBuild(); break;
    case WarAsk::LevelUp: refused = orders.levelUp(); break;
    case WarAsk::Destroy: refused = orders.destroy(); break;
    case WarAsk::Collect: refused = orders.collect(); break;
    case WarAsk::AddBuildList: refused = orders.addBuildList(); break;
    case WarAsk::FastFinish: refused = orders.fastFinish(); break;
    case WarAsk::CallSoldiers: refused = orders.callSoldiers(); break;
    case WarAsk::TrainUp: refused = orders.trainUp(); break;
    case WarAsk::SoldierUp: refused = orders.soldierUp(); break;
    case WarAsk::StudyRune:
    case WarAsk::MakeRune: refused = orders.workOnRune(order.ask == WarAsk::StudyRune); break;
    case WarAsk::AllocRune: refused = orders.allocRune(); break;
    case WarAsk::MakeWeapon: refused = orders.makeWeapon(); break;
    case WarAsk::ExchangeRes: refused = orders.exchangeRes(); break;
    default: refused = orders.refuse();
  }
  settle(now);  // what was finished at once
  return refused;
}
