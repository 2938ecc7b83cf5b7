// What the instances give once: to whoever clears a layer, and to the first player of the server.

#include "realm/aims/Excite.h"
#include "realm/instances/Instances.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// The book lies in the realm's common part, shared by all players: firstPrizes writes into it, and
// firstOn looks there before it turns to the residents. firstPrizes adds nothing where firstOn
// already names somebody, so a layer of an instance has at most one entry.
struct LayerBook {
  static constexpr auto NAME = "layerBook";
  struct First : ServerFirst {
    Instance instance = Instance::None;
    int32_t layer = 0;
    FIELDS(instance, layer, name, id)
  };
  std::vector<First> firsts;
  FIELDS(firsts)
};

// The players that live here come as far as their level bears them. Nobody while a layer waits for somebody.
ServerFirst firstOn(Session& session, Instance instance, int layer) {
  // If the limit were level 30, a resident of level 47 would be 17 above it, and 17 / 8 gives 2:
  // he counts for layers 1 and 2, but not for 3.
  constexpr int LEVELS = 8;  // that a layer takes
  for (const auto& first : session.realm.common().part<LayerBook>().firsts)
    if (first.instance == instance && first.layer == layer) return first;
  std::vector<ServerFirst> all;
  for (const auto& [id, person] : residentsAtFirst())
    if ((person.level - rulesOf(instance).limitLevel) / LEVELS >= layer) all.push_back({person.roleName, id});
  // Picks by the layer's number, so the same residents give the same name on each call: of 3
  // residents, layer 7 takes index 1. An empty name means that nobody has been there.
  return all.empty() ? ServerFirst() : all[size_t(layer) % all.size()];
}

using Tiers = const std::vector<LayerTier>& (*)();

template <Instance INSTANCE, Tiers TIERS>
const ExciteKind OWN{[](Session& session) {
                       const InstanceRun& run = runOf(session, INSTANCE);
                       std::vector<ExciteState> states;
                       // runOf resets neither best nor claimed in a new week, so a tier once
                       // reached stays reached, and one once taken stays taken.
                       for (const LayerTier& tier : TIERS())
                         states.push_back(ownState(run.claimed, tier.index, tier.layer <= run.best));
                       return states;
                     },
                     [](Session& session, int index) {
                       runOf(session, INSTANCE).claimed.push_back(index);
                       return prizesOf(*findBy(TIERS(), &LayerTier::index, index));
                     }};
template <Instance INSTANCE, Tiers TIERS>
const ExciteKind FIRST{[](Session& session) {
  std::vector<ExciteState> states;
  for (const LayerTier& tier : TIERS())
    if (const ServerFirst first = firstOn(session, INSTANCE, tier.layer); !first.name.empty())
      states.push_back(firstState(tier.index, first));
  return states;
}};

const RegisterExcite KINDS[] = {
    {"singleDead", OWN<Instance::DeadField, AbsoZoneExcite>},
    {"serverDead", FIRST<Instance::DeadField, AbsoZoneSExcite>},
    {"singleDeadPersonal", OWN<Instance::RuinZone, RuinZoneExcite>},
    {"serverDeadPersonal", FIRST<Instance::RuinZone, RuinZoneSExcite>},
};

}  // namespace

std::vector<Prize> firstPrizes(Session& session, const InstanceRun& run) {
  if (run.instance == Instance::KnightCopy || !firstOn(session, run.instance, run.layer).name.empty()) return {};
  const ServerFirst self{session.part<Hero>().name, heroId(session)};
  // Written even if the layer has no tier and so no prize. passWave must call this before it
  // raises run.layer, or the wrong layer would be booked.
  session.realm.common().part<LayerBook>().firsts.push_back({self, run.instance, run.layer});
  const auto& tiers = run.instance == Instance::DeadField ? AbsoZoneSExcite() : RuinZoneSExcite();
  const LayerTier* tier = findBy(tiers, &LayerTier::layer, run.layer);
  return tier ? prizesOf(*tier) : std::vector<Prize>{};
}

}  // namespace realm
