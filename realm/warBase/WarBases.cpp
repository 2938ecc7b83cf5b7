/*
 * Keeps a war base for each hero and carries out what the client orders for it. Orders and sends
 * fetch the base through `warBaseOf`, which settles it to the present first, so an order is judged
 * by the state of this moment. After an order, refused or not, the whole base goes back to the
 * client. It is also sent unasked when the function opens for the hero.
 */
#include "realm/warBase/WarBases.h"

#include "game/net/WarBase.h"
#include "realm/Corrected.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"

namespace realm {
namespace {

struct WarBaseOfHero {
  static constexpr auto NAME = "warBase";
  WarBase base;
  FIELDS(base)
};

// Caps stored times at what could have been set now. A building of level 2 may finish no later
// than the build time of level 3 from now; without a next level the cap is now itself.
const Corrected WORKS(+[](WarBaseOfHero& hero, int64_t now) {
  WarBase& base = hero.base;
  noLater(base.lastUpdateTime, now);
  for (WarBuilding& each : base.builds) {
    const GuoZhanBuildConfig* next = warBuild(each.btype, each.level + 1);
    noLater(each.finishTime, now + (next ? next->time : 0));
    noLater(each.resStartTime, now);
  }
  for (WarJob& job : base.jobs) noLater(job.finishTime, now + DAY);
});

const Gated<C2G_WAR_BASE, C2G_WAR_BASE_INFO> GATE(GuideFuncDefine::FIELD_FUNC_NATIONWAR);

// Changes diamonds into war gems, one for one.
int changeGems(Session& session, WarBase& base, int count) {
  // Checked before payment, so a refused count costs nothing.
  if (count < WarBase::leastGems || count > WarBase::mostGems) return RESULT_WAR_BASE_NOT_NOW;
  if (!pay(session, {.diamonds = count})) return 0;  // he has been told
  base.gemNum += count;
  session.result(RESULT_WAR_GEMS, {std::to_string(count)});
  return 0;
}

const Asked<C2G_WAR_BASE_INFO> INFO(&sendWarBase);

const Answer ORDER(+[](Session& session, const C2G_WAR_BASE& message) {
  const WarBaseOrder& order = message.order;
  WarBase& base = warBaseOf(session);
  // `obey` gets only the order and the time, so whether the pet belongs to the hero's company is
  // settled here.
  const bool forNobody = order.ask == WarAsk::AllocRune && !session.part<Company>().find(order.num);
  const int refused = forNobody                        ? int(RESULT_WAR_BASE_NOT_NOW)
                      : order.ask == WarAsk::ChangeGem ? changeGems(session, base, order.count)
                                                       : base.obey(order, session.realm.now());
  if (refused) session.result(refused);
  sendWarBase(session);
});

// He sees from the map that a store is full, or that his first farm waits, as soon as he may have a base.
struct Told {
  explicit Told(Session&) {}
  bool isOpen = false;
};
void tellOfBase(Session& session) {
  const bool isOpen = isFuncOpen(session, GuideFuncDefine::FIELD_FUNC_NATIONWAR);
  // `becomes` stands first so that a closing is recorded too, and a later opening is told again.
  if (becomes(session.kept<Told>().isOpen, isOpen) && isOpen) sendWarBase(session);
}
const Beat OPENED(&tellOfBase);
const Welcome GREET(+[](Session& session) {
  // Forgets what was told, so an open base is sent anew.
  session.kept<Told>() = Told(session);
  tellOfBase(session);
});

const Beginning FIRST_STOCKS(+[](WarBaseOfHero& hero) {
  hero.base.gain({.Food = 3000, .Mineral = 2000, .Money = 300, .Point = WarBase::MAX_MOVE_VALUE});
});

// Something of each kind.
const Sample GROWN_BASE(+[](WarBaseOfHero& hero) {
  WarBase& base = hero.base;
  base.gain({.Food = 24000, .Mineral = 18000, .Money = 900, .Point = 12});
  base.gemNum = 640;
  base.soldier = 6200;
  constexpr std::pair<WarBuildType, int> BUILDINGS[] = {{WAR_BARRACKS, 3}, {WAR_FARM, 3},      {WAR_MINE, 3},
                                                        {WAR_TRAINING, 2}, {WAR_RUNE_HALL, 2}, {WAR_WORKSHOP, 2}};
  for (const auto& [type, level] : BUILDINGS)
    base.builds.push_back(
        {.num = int32_t(base.builds.size()) + 1, .btype = type, .stage = WAR_FINISHED, .level = level});
  base.weapons = {{GuoZhanWeaponConfig::WEAPONS, 1, 1500}, {GuoZhanWeaponConfig::WEAPONS, 4, 800}};
  base.runes = {{BU_BING, 1, 2}, {QI_BING, 1, 1}};
  base.studied = {2, 0, 1, 0};
  base.trainings = {{1, 2}, {2, 1}, {5, 1}, {6, 1}};
  base.upgrades = {1, 1, 0, 0};
});

}  // namespace

WarBase& warBaseOf(Session& session) {
  WarBase& base = session.part<WarBaseOfHero>().base;
  base.settle(session.realm.now());
  return base;
}

void sendWarBase(Session& session) { session.send(G2C_WAR_BASE{warBaseOf(session)}); }

}  // namespace realm
