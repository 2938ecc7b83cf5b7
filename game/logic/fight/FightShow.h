#pragma once

// What the stage plays. Every event of the record comes as a COMBAT_MOMENT when the battle clock reaches it; the actors
// have changed already. Moments of one time come one after the other in the same frame.
//
//   Enter   target stands at its place from now on (all of both sides at the beginning, reserves and the raised later)
//   Cast    actor begins a skill: strikes fall event.left milliseconds from now, and all is done after event.most;
//           skill->near steps up to the enemy, skill->effect names the picture to show, skill->ultimate needs a pose
//   Hurt, Heal, Miss, Absorb, Resist   land on target now; combatInfoOf says which number or word flies up
//   Buff, BuffEnd   event.skill lies on target, or no longer; skill->effect is its picture
//   Rest    target misses its turn      Fall   target dies      End   the side event.value has won
//
// FightSystem tells the pace: getPace() times as fast as usual, 0 while the battle is suspended.

#include "game/logic/fight/FightActor.h"
#include "launch/framework/EventManager.h"

struct FightMoment {
  const BattleEvent& event;
  const FightActor* actor;  // nobody: a leader's skill, or something that lasts
  const FightActor* target;
  const BattleSkill* skill;  // of Cast, Hurt, Heal and buffs
};
inline constexpr Event<FightMoment> COMBAT_MOMENT{"COMBAT_MOMENT"};

// The number or word over a fighter.
enum class powerXPFlag { NORMAL, CRITICAL, NOT_SHOW };
struct CombatInfo {
  std::string Type;    // "hp", or what the word says: "dodge", "absorb", "resist"
  std::string nature;  // "-" for a loss
  int point = 0;
  powerXPFlag flag = powerXPFlag::NORMAL;
  std::vector<std::string> textList;  // keys of FightFontText
  bool crit_or_not = false;
};
std::optional<CombatInfo> combatInfoOf(const BattleEvent& event);  // nothing for what shows none
const std::string& FightFontText(const std::string& key);          // the word's image; empty for an unknown key
