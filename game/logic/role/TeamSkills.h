#pragma once

#include "game/net/TeamSkill.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<G2C_TEAM_SKILL> SKILL_UPDATE{"SKILL_UPDATE"};  // the answer to a try to raise one

TeamSkillLevels teamSkillLevels();  // the hero's
bool isWorthRaising(size_t skill);
