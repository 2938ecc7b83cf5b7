#pragma once

// What the battle announces, in the order in which it happens. FightShow.h has what the stage plays.

#include <optional>

#include "engine/gui/Control.h"
#include "game/net/Fight.h"
#include "launch/framework/EventManager.h"

// --- it begins. STATE_ACTIVE with COMBAT_BASE_STATE follows the first.
inline constexpr Event<NoArgs> COMBAT_BEGIN_BEFORE{"COMBAT_BEGIN_BEFORE"},
    COMBAT_FIGHT_ADD_ALIEN{"COMBAT_FIGHT_ADD_ALIEN"},                                          // the sides are placed
    COMBAT_FIGHTER_ADD{"COMBAT_FIGHTER_ADD"}, COMBAT_FIGHTER_ADD_EX{"COMBAT_FIGHTER_ADD_EX"};  // reserves too

// --- it runs
struct FighterChange {
  int combatId = 0;
};
inline constexpr Event<FighterChange> COMBAT_HP_MP_UPDATE{"COMBAT_HP_MP_UPDATE"};
struct FighterEnd {
  int id = 0;
};
inline constexpr Event<FighterEnd> COMBAT_FIGHTER_DIEING{"COMBAT_FIGHTER_DIEING"},
    COMBAT_FIGHTER_DEAD{"COMBAT_FIGHTER_DEAD"};
struct FighterBuffs {
  int actorId = 0;
};
inline constexpr Event<FighterBuffs> COMBAT_FIGHTER_BUFF_UPDATE{"COMBAT_FIGHTER_BUFF_UPDATE"};

struct SkillShow {
  int skillId = 0, entryId = 0;  // the caster's entry
};
inline constexpr Event<SkillShow> COMBAT_FIGHT_SHOW_SKILL{"COMBAT_FIGHT_SHOW_SKILL"},  // an ultimate: the cut-in
    COMBAT_SKILL_CAST{"COMBAT_SKILL_CAST"};                                            // any skill: the boards
struct DoubleHit {
  int point = 0, sum = 0;  // one hit, and all of its attack
};
inline constexpr Event<DoubleHit> COMBAT_DOUBLE_HIT{"COMBAT_DOUBLE_HIT"};

struct AssistUpdate {
  std::optional<int> cdTime;  // milliseconds
};
inline constexpr Event<AssistUpdate> COMBAT_FIGHT_ASSIST_SKILL{"COMBAT_FIGHT_ASSIST_SKILL"};
struct FunnalPoint {
  int skillId = 0;       // 0: the energy alone has changed
  int cooldownTime = 0;  // on the battle clock
  int leftPoint = 0;
};
inline constexpr Event<FunnalPoint> COMBAT_FIGHT_FUNNAL_POINT{"COMBAT_FIGHT_FUNNAL_POINT"};
struct SpiritRest {
  fightSide side = FIGHT_LEFT;
  int cdTime = 0;
};
inline constexpr Event<SpiritRest> COMBAT_FIGHT_SPIRIT_CD{"COMBAT_FIGHT_SPIRIT_CD"};

// --- it ends
inline constexpr Event<NoArgs> COMBAT_SHOW_END{"COMBAT_SHOW_END"};
struct CombatResult {
  FightResult param;
  Handler<> callBack;  // the result screen calls it when the player leaves; the battle state lasts until then
};
inline constexpr Event<CombatResult> COMBAT_FIGHT_WIN{"COMBAT_FIGHT_WIN"}, COMBAT_FIGHT_LOST{"COMBAT_FIGHT_LOST"};
inline constexpr Event<NoArgs> COMBAT_END{"COMBAT_END"};

// --- replays and the tutorial
inline constexpr Event<NoArgs> COMBAT_FIGHT_VIDEO_APPLY{"COMBAT_FIGHT_VIDEO_APPLY"},
    COMBAT_FIGHT_VIDEO_BEGIN{"COMBAT_FIGHT_VIDEO_BEGIN"};
struct CombatFreezeEvent {
  bool isFreeze = false;
  int windowIndex = 0;  // the card that the player has to press
};
inline constexpr Event<CombatFreezeEvent> COMBAT_GUIDE_FREEZE{"COMBAT_GUIDE_FREEZE"};
struct CombatFightRpEvent {
  Ref<Control> card;
};
inline constexpr Event<CombatFightRpEvent> COMBAT_FIGHT_RP_FULL{"COMBAT_FIGHT_RP_FULL"};
