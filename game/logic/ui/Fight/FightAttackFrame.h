#pragma once

#include "launch/framework/EventManager.h"

// The first cut-in of a row begins, and the last has ended.
inline constexpr Event<NoArgs> COMBAT_FIGHT_ATTACK_BIGIN{"COMBAT_FIGHT_ATTACK_BIGIN"},
    COMBAT_FIGHT_ATTACK_FINISH{"COMBAT_FIGHT_ATTACK_FINISH"};

// The cut-in of an ultimate, which stays until a touch. In a battle they come by themselves, and go.
void showFightAttackFrame(int skillId, int entryId);
