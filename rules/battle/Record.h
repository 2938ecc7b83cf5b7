#pragma once

// What happened in a battle, and when. The live battle, a replay and a test all play this one list. It carries the
// numbers and pictures that it needs, so that a changed table does not change what was.

#include <optional>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/battle/FightType.h"

// One who fights, as he came. His combat id is his alone, also when he takes a fallen one's place.
struct BattleFighter {
  int32_t combatId = 0;
  fightSide side = FIGHT_LEFT;
  int32_t pos = 0;  // 1 to 6, FUNNAL_ACTOR_POS for the hero on his wings, 0 for a reserve
  objectType type = OBJECT_TYPE_PET;
  int32_t entry = 0, level = 1, quality = 1;
  int64_t roleId = 0;  // whose he is
  int32_t health = 1, attack = 1, defence = 0, speed = 100, luck = 0;
  int32_t criticalHits = 0, dodging = 0, criticalDamage = 0;  // more than his luck brings, out of CERTAIN
  int32_t wounds = 0;                                         // health that he lost before
  int32_t scope = 1, skill = 1, ultimate = 0;
  FIELDS(combatId, side, pos, type, entry, level, quality, roleId, health, attack, defence, speed, luck, criticalHits,
         dodging, criticalDamage, wounds, scope, skill, ultimate)
};
inline constexpr int FUNNAL_ACTOR_POS = 7, CERTAIN = 10'000;

// Who leads a side, and what he brought besides his fighters.
struct BattleLeader {
  struct Assist {
    int32_t skillId = 0, uses = 1;
    FIELDS(skillId, uses)
  };
  int64_t roleId = 0;  // 0: nobody
  std::string name;
  int32_t body = 0, level = 0, power = 0;
  int32_t formation = 0, formationLevel = 0;
  std::vector<Assist> assists;
  std::vector<int32_t> spirits;  // what his wings can do
  bool commands = false;         // his ultimates and combined skills wait for him
  FIELDS(roleId, name, body, level, power, formation, formationLevel, assists, spirits, commands)
};

enum class BattleMoment : uint8_t {
  Enter,  // target stands at place `value`; `left` of `most` health
  Round,  // number `value` begins
  Cast,  // actor (0: the leader of side `value`) uses `skill`; the first blow falls after `left`, all ends after `most`
  Hurt,  // target loses `value`, and has `left`
  Heal,  // target gains `value`, and has `left`
  Miss,  // target steps aside
  Absorb,  // a shield took `value` from target
  Resist,  // a buff finds no hold on target
  Rage,    // target's rage is `value` now
  Buff,    // buff `skill` lies on target for `value` of its turns
  BuffEnd,
  Rest,    // target misses its turn
  Fall,    // target dies
  Assist,  // side `value` has `left` uses of combined skill `skill`; all of them rest until `most`
  Energy,  // side `value` has `left` energy; `skill`, when it is not 0, rests until `most`
  End,     // side `value` has won
};

struct BattleEvent {
  int32_t time = 0;  // milliseconds of the battle clock
  BattleMoment what = BattleMoment::Round;
  uint8_t actor = 0, target = 0;  // combat ids
  uint8_t critical = 0;
  int32_t skill = 0, value = 0, left = 0, most = 0;
  FIELDS(time, what, actor, target, critical, skill, value, left, most)
  bool operator==(const BattleEvent&) const = default;
};

// What a player has ordered, and after how many steps of the battle.
struct BattleOrder {
  int32_t step = 0;
  fightSide side = FIGHT_LEFT;
  int32_t by = 0, skill = 0;  // his pet's ultimate, or a skill of his own; neither: from now on they act by themselves
  std::vector<int32_t> targets;
  FIELDS(step, side, by, skill, targets)
};

// How a skill or buff looked in that battle.
struct BattleSkill {
  int32_t id = 0;
  std::string name, effect;
  bool near = false, ultimate = false;
  FIELDS(id, name, effect, near, ultimate)
};

struct BattleRecord {
  static constexpr int32_t VERSION = 2;  // of the fighters and of the meaning of the events
  int32_t version = VERSION;
  opFightType type = FIGHT_TYPE_COMMON;
  int32_t stage = 0;
  uint32_t seed = 0;
  BattleLeader left, right;
  std::vector<BattleFighter> fighters;
  std::vector<BattleSkill> skills, buffs;
  std::vector<BattleEvent> events;  // in the order of their times
  std::vector<BattleOrder> orders;  // with which the battle goes the same way again
  bool turned = false;              // its sides have been exchanged since
  FIELDS(version, type, stage, seed, left, right, fighters, skills, buffs, events, orders, turned)

  const BattleLeader& leader(fightSide side) const { return side == FIGHT_LEFT ? left : right; }
  const BattleFighter* fighter(int combatId) const;
  const BattleSkill& skill(int id) const;  // a plain blow when it is unknown
  const BattleSkill& buff(int id) const;
  bool isOver() const { return !events.empty() && events.back().what == BattleMoment::End; }
  fightSide winner() const { return isOver() ? fightSide(events.back().value) : FIGHT_RIGHT; }
  int64_t damage(fightSide by) const;
  int losses(fightSide side) const;
};

// A record as plain text, for accounts. Nothing comes back from a record that is too old or damaged.
std::string packRecord(const BattleRecord& record);
std::optional<BattleRecord> unpackRecord(const std::string& packed);
