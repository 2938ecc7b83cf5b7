#pragma once

#include "game/net/BraveTrials.h"
#include "realm/fight/Wounds.h"
#include "realm/map/Map.h"
#include "rules/BraveTrials.h"
#include "rules/battle/Record.h"

namespace realm {

// A hero's run through the brave trials, and how many he has left today.
struct Trials {
  static constexpr auto NAME = "braveTrials";
  static constexpr int A_DAY = 3;
  int64_t day = 0;
  int32_t left = A_DAY;
  bool runs = false;
  G2C_DRAGON_QUEST_INFO run;
  std::vector<BraveMember> mates;
  G2C_DRAGON_QUEST_BOSSHP boss;
  Wounds pets;          // those that have fought
  uint32_t battle = 0;  // the seed of the one that decides about this step
  FIELDS(day, left, runs, run, mates, boss, pets, battle)

  bool meets(std::string_view event) const { return runs && run.currentevent == event; }
  bool hasSetOut() const { return run.setp > 1 || run.currentevent != BraveEvent::READY; }
};
Trials& todaysTrials(Session& session);

// The hero fights there with the campaign's lineup, and has it back as it was. A run that he leaves for something else
// waits for him.
extern const Stay IN_TRIALS;

const std::map<int, DragonQuestConfig>& trialDoors();  // by their numbers
BattleFighter bossOfTrials(const Trials& trials);
void tellTrials(Session& session);  // and those who run with him
void tellTrialsLeft(Session& session);

}  // namespace realm
