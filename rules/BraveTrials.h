#pragma once

// The tables of the brave trials. The practice realm reads the same ones.

#include <string>

#include "launch/framework/Fields.h"

inline constexpr int TRIALS_TOLL = 5000;  // coins, for another player who lets himself be paid

struct DragonQuestConfig {
  int Id = 0, Level = 1;          // the difficulty, and the hero's level that it needs
  int Point = 0;                  // for a fight won; the boss gives ten times as much
  int stage = 1008, boss = 3159;  // the campaign stage as hard as the first step, and the monster on the last one
  FIELDS(Id, Level, Point, stage, boss)
};

struct DragonQuestNoneConfig {
  int Id = 0;
  std::string Words;
  FIELDS(Id, Words)
};

struct DragonQuestQuestion {
  int Id = 0;
  std::string readme, answer1, answer2;
  int right = 1;
  FIELDS(Id, readme, answer1, answer2, right)
};

struct DragonQuestBuff {
  int Id = 0;
  std::string Name, Words;
  FIELDS(Id, Name, Words)
};
