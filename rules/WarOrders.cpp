// What the hero orders in his base: client and realm refuse the same.

#include "Results.h"
#include "rules/WarBase.h"

// Carries out a single order for obey, which settles the base before and after it. The methods
// check first, then pay if there is a price, and change the rest last, so a refusal leaves the
// base as it found it; a new check belongs before pay or begin. They return 0 or the number of the
// refusal. Longer work only becomes a stage or a job with a finish time, which settle later turns
// into its result. The methods are const, yet change the base through the reference.
struct WarBase::Orders {
  WarBase& base;
  const WarBaseOrder& order;
  const int64_t now;

  // Points into builds, so it no longer holds once a building is added or erased.
  WarBuilding* building() const { return findBy(base.builds, &WarBuilding::num, order.num); }
  int refuse() const { return RESULT_WAR_BASE_NOT_NOW; }  // no window sends that

  // checkCost looks at the whole price before anything is taken, so nobody pays half. The time in
  // a cost isn't paid here; begin and the building orders turn it into a finish time.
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
    // Keeps it to one job in each place, which jobAt relies on: it returns the first that it
    // finds.
    if (base.jobAt(order.num)) return RESULT_WAR_BASE_BUSY;
    return at->level < level ? RESULT_WAR_BASE_LEVEL : 0;
  }
  // The job takes kind and index from the order as they are, and finish reads them to know what
  // was made or learned.
  int begin(const WarCost& cost, WarWork work, int count = 1) const {
    if (const int refused = pay(cost)) return refused;
    base.jobs.push_back({order.num, work, order.kind, order.index, count, now + cost.time});
    return 0;
  }

  int startBuild() const {
    const GuoZhanBuildConfig* config = warBuild(order.kind, 1);
    // Places run from 1 to 16. Number 0 has to stay free, since the jobs of the wounded carry it.
    if (order.num < 1 || order.num > slots || building() || !config || order.kind == WAR_LUMBER_YARD) return refuse();
    if (base.inProgress() >= base.buildQueues()) return RESULT_WAR_BASE_QUEUES;
    if (const int refused = base.checkBuildings(config->limit)) return refused;
    if (const int refused = pay(config->need())) return refused;
    // The level stays 0 until settle ends the work and raises it to 1.
    base.builds.push_back({.num = order.num,
                           .btype = WarBuildType(order.kind),
                           .stage = WAR_IN_PROGRESS,
                           .finishTime = now + config->need().time});
    return 0;
  }

  int levelUp() const {
    WarBuilding* at = building();
    // Null as well when a higher level would give nothing, so such a building can't be raised.
    const GuoZhanBuildConfig* next = at ? warBuildAbove(at->btype, at->level) : nullptr;
    if (!next || at->stage != WAR_FINISHED) return refuse();
    if (base.jobAt(order.num)) return RESULT_WAR_BASE_BUSY;
    if (base.inProgress() >= base.buildQueues()) return RESULT_WAR_BASE_QUEUES;
    if (const int refused = base.checkBuildings(next->limit)) return refused;
    if (const int refused = pay(next->need())) return refused;
    // The store is emptied while the level is still the old one, by whose row it was filled.
    empty(*at);
    at->stage = WAR_IN_PROGRESS;
    at->finishTime = now + next->need().time;
    // A start time that stayed would let the store fill during the work; settle sets a new one
    // when it ends.
    at->resStartTime = 0;
    return 0;
  }

  int destroy() const {
    WarBuilding* at = building();
    if (!at || at->stage != WAR_FINISHED) return refuse();
    // Erasing a building at work would leave its job without a place.
    if (base.jobAt(order.num)) return RESULT_WAR_BASE_BUSY;
    empty(*at);
    std::erase_if(base.builds, [&](const WarBuilding& each) { return each.num == order.num; });
    return 0;
  }

  // What lies in its store goes to the base.
  int64_t empty(WarBuilding& at) const {
    const int64_t made = at.produced(now);
    // Types that make nothing end up at wood too, but have no start time, so they add 0.
    auto& stock = at.btype == WAR_FARM ? base.foodNum : at.btype == WAR_MINE ? base.mineralNum : base.woodNum;
    // The start moves only if at least one whole unit was made. Otherwise collecting too early,
    // again and again, would throw away the seconds gathered so far.
    if (made) at.resStartTime = now;
    // The comma makes the result what was added, not the new stock.
    return stock += made, made;
  }
  int collect() const {
    WarBuilding* at = building();
    if (!at || at->stage != WAR_FINISHED || !at->isResBuild()) return refuse();
    return empty(*at) ? 0 : RESULT_WAR_BASE_EMPTY;
  }

  int addBuildList() const {
    // The price in the order must be the present one. An order for 500 that arrives twice buys one
    // builder, because the next costs 1500.
    if (base.addBuildList >= mostQueuesBought || order.count != base.queuePrice()) return refuse();
    if (const int refused = payGems(base.queuePrice())) return refused;
    ++base.addBuildList;
    return 0;
  }

  // Only moves the end to now; the settle at the end of obey brings the result. The wounded can't
  // be hurried, as their job has no building, nor can recruits, who have their own way at once in
  // callSoldiers.
  int fastFinish() const {
    WarBuilding* at = building();
    WarJob* job = at ? findBy(base.jobs, &WarJob::num, order.num) : nullptr;
    const bool isBuilt = at && at->stage == WAR_IN_PROGRESS;
    if (!isBuilt && (!job || job->work == WarWork::Recruit)) return refuse();
    // obey has settled already, so what still runs ends after now and costs at least one shell or
    // point.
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
    // The food stays the same and points replace the time: 40000 soldiers take 20000 food and, for
    // 20000 seconds, 3 points.
    if (const int refused = pay({.Food = cost.Food, .Point = pointsFor(cost.time)})) return refused;
    base.soldier += order.count;
    return 0;
  }

  int trainUp() const {
    // The kind must be 0, because begin copies it into the job and this search looks for 0. Two
    // grounds with the same training would each add a level.
    if (order.kind || base.jobOn(WarWork::Train, 0, order.index)) return refuse();  // one ground at a time teaches it
    if (const int refused = base.checkCanTrain(order.index)) return refused;
    // checkCanTrain has just found this row, so it can't be null.
    const GuoZhanTrainConfig& next = *warTraining(order.index, base.trained(order.index) + 1);
    if (const int refused = mayWork(WAR_TRAINING, next.BuildLevel)) return refused;
    return begin(next.makeNeed, WarWork::Train);
  }

  // Takes neither time, price nor building, only trainings. The check has also made sure that the
  // kind is a valid index.
  int soldierUp() const {
    if (const int refused = base.checkCanSoldierUp(order.kind)) return refused;
    ++base.upgrades[size_t(order.kind - 1)];
    return 0;
  }

  int workOnRune(bool studies) const {
    const GuoZhanRuneConfig* rune = warRune(order.kind, order.index);
    if (!rune) return refuse();
    const int known = base.studied.at(size_t(order.kind - 1));
    // With 2 studied, only a rune of Level 3 can be studied, and those up to 2 can be made. A
    // second study of the same rune is refused, as finish would count it twice.
    if (studies ? rune->Level != known + 1 || base.jobOn(WarWork::Study, order.kind, order.index) : rune->Level > known)
      return refuse();
    if (const int refused = mayWork(WAR_RUNE_HALL, rune->BuildLevel)) return refused;
    // makeNeed pays for the study and useNeed for the rune itself.
    return studies ? begin(rune->makeNeed, WarWork::Study) : begin(rune->useNeed, WarWork::MakeRune);
  }

  // A pet gets a rune, and its old one goes back.
  int allocRune() const {
    WarPetRune* old = findBy(base.petRunes, &WarPetRune::pet, order.num);
    // Comes before the look at the stock: a pet that already wears the rune needs no second one.
    if (old && old->soldierType == order.kind && old->runeType == order.index) return 0;
    if (!warRune(order.kind, order.index) || !base.runesOf(order.kind, order.index)) return refuse();
    --stockOf(base.runes, order.kind, order.index).count;
    // The old rune is put back before its entry is overwritten. stockOf may grow runes, but old
    // points into petRunes and stays valid.
    if (old) ++stockOf(base.runes, old->soldierType, old->runeType).count;
    (old ? *old : base.petRunes.emplace_back()) = {order.num, order.kind, order.index};
    return 0;
  }

  int makeWeapon() const {
    const GuoZhanWeaponConfig* weapon = warProduct(order.kind, order.index);
    if (!weapon || order.count < 1 || order.count > mostWeapons || order.count % unitsOfWeapons) return refuse();
    if (const int refused = mayWork(WAR_WORKSHOP, weapon->NeedLevel)) return refused;
    constexpr int PARTS = GuoZhanWeaponConfig::PARTS;
    // Parts are needed for each unit: at 2 a piece, 300 weapons take 600. They are checked before
    // begin, which already pays, and taken only after it has accepted.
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

// The first settle lets the order see the base as it is now, and its effects stay even when the
// order is refused.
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
    // Whatever has no case above, ChangeGem among them, is refused.
    default: refused = orders.refuse();
  }
  // With the same now, this ends only what the order itself made due, such as hurried work or work
  // that takes no time.
  settle(now);  // what was finished at once
  return refused;
}
