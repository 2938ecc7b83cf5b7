#pragma once

#include <gtest/gtest.h>

#include "realm/fight/Wounds.h"

// Three of the sample hero's pets, after a battle: one was not there, one is hurt, and one has fallen.
inline constexpr int32_t WHOLE = 101, HURT = 136, FALLEN = 122;
inline const realm::Wounds WOUNDS{{.entry = HURT, .health = 70, .wounds = 30},
                                  {.entry = FALLEN, .health = 0, .wounds = 100}};

// So they come into the next one.
inline void expectWounded(const BattleRecord& begun) {
  std::map<int32_t, int32_t> there;
  for (const BattleFighter& fighter : begun.fighters)
    if (fighter.side == FIGHT_LEFT) there[fighter.entry] = fighter.wounds;
  EXPECT_TRUE(there.contains(WHOLE) && there[WHOLE] == 0);
  EXPECT_EQ(there[HURT], 30);
  EXPECT_FALSE(there.contains(FALLEN));
}
