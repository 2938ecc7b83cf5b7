#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/HorseRun.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> HORSE_RUN_STATE{"HORSE_RUN_STATE"}, HORSE_RUN_MATCH{"HORSE_RUN_MATCH"},
    HORSE_RUN_RANK{"HORSE_RUN_RANK"}, HORSE_RUN_SCORE{"HORSE_RUN_SCORE"}, HORSE_RUN_PREPARE{"HORSE_RUN_PREPARE"};

// The mount race as the server has last told of it.
struct HorseRun : Activity<HorseRun> {
  HorseStage stage() const { return state ? state->state.bigState : HorseStage{}; }
  bool hasBegun() const { return stage() == HORSE_RUN && state->state.smallState > HORSE_PREPARE; }
  bool isInside() const;
  const HorseRace::Rider* self() const;       // nothing: the hero does not ride
  std::vector<int32_t> getSkillInfo() const;  // that he takes along
  void choose(std::vector<int32_t> skills);

  std::optional<G2C_RUNRUNRUN_STATE> state;
  HorseRace race;
  std::vector<HorseRacer> ranks;  // of the last one
  int score = 0;

  std::optional<std::vector<int32_t>> chosen;  // since he last signed up; the server may not have heard of it yet
};
