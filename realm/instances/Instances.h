#pragma once

#include <optional>

#include "game/net/Instances.h"
#include "realm/Realm.h"
#include "realm/fight/Wounds.h"
#include "rules/BattleQueueType.h"

namespace realm {

// How far a hero has come in one of the instances. The layers begin anew every Monday.
struct InstanceRun {
  Instance instance = Instance::None;
  int64_t week = 0;
  int32_t layer = 1, wave = 0;
  int32_t best = 0;              // the highest layer that he has ever cleared
  std::vector<int32_t> claimed;  // of its rewards
  std::vector<InstanceUses> skills;
  std::vector<int32_t> blessings;  // the skills that help in the next battle
  uint32_t battle = 0;             // the seed of the one that decides about this wave
  // In the dead field wounds last.
  int32_t wounds = 0;
  Wounds pets;
  int64_t begun = 0, until = 0;
  FIELDS(instance, week, layer, wave, best, claimed, skills, blessings, battle, wounds, pets, begun, until)

  bool isCleared() const { return layer > rulesOf(instance).maxlayer || !layerOf(instance, layer); }
};
InstanceRun& runOf(Session& session, Instance instance);
Instance insideOf(Session& session);  // where the hero is

void tellLayer(Session& session, Instance instance);
void tellField(Session& session, Instance instance);

struct LayerPassed {
  G2C_INSTANCE_PASS layer;
  std::vector<Prize> first;  // for the first player of the server
};
// Gives the layer that is passed when this was its last wave. The hero has the rewards then, and `tellPassed` tells
// him.
std::optional<LayerPassed> passWave(Session& session, InstanceRun& run, bool isAlone);
void tellPassed(Session& session, const LayerPassed& passed);
std::vector<Prize> firstPrizes(Session& session, const InstanceRun& run);  // none when others were here before

constexpr BattleQueueType lineupFor(Instance instance) {
  return instance == Instance::DeadField ? BattleQueueType::DailyThree : BattleQueueType::DailyFour;
}
void fightWave(Session& session, Instance instance);
int leaderHealth(const InstanceRun& run);  // of the dead field

}  // namespace realm
