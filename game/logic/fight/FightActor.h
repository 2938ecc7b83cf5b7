#pragma once

#include <utility>
#include <vector>

#include "rules/battle/Record.h"
#include "rules/battle/SkillConfig.h"

// Something that lasts on a fighter.
struct FightBuff {
  int id = 0;
  int rounds = 0;  // turns of its bearer
  BuffTemplate config;

  // "showSkill": the bearer's ultimate is ready. "notAuto": he is stunned, and nobody casts it.
  bool checkBuffEffect(std::string_view effect) const {
    return (effect == "showSkill" && config.kind == BuffKind::Ready) ||
           (effect == "notAuto" && config.kind == BuffKind::Stun);
  }
  const std::string& marked() const { return config.marked; }
};

// One who fights, as the player sees him now. The actors of a battle stay until the next one begins.
class FightActor {
 public:
  explicit FightActor(const BattleFighter& data) : data_(data), health_(data.health), most_(data.health) {}
  void undergo(const BattleEvent& event);  // whose target he is
  void leavePlace() { pos_ = 0; }

  int getCombatId() const { return data_.combatId; }
  fightSide getSide() const { return data_.side; }
  int getPos() const { return pos_; }                             // 1 to 6, FUNNAL_ACTOR_POS, 0 for a reserve
  std::pair<int, int> getHP() const { return {health_, most_}; }  // current, maximum
  std::pair<int, int> getRP() const { return {rage_, FULL}; }
  bool isRpFull() const { return rage_ >= FULL; }
  bool isDeadState() const { return dead_; }
  bool isReserve() const { return data_.pos == 0; }  // as the battle began
  bool hasUltimate() const { return data_.ultimate; }
  int entry() const { return data_.entry; }  // a pet's, a monster's, or the model of a hero
  objectType type_id() const { return data_.type; }
  int64_t roleId() const { return data_.roleId; }  // whose he is; 0 for a monster
  const std::vector<FightBuff>& buffs() const { return buffs_; }

  static constexpr int FULL = 100;  // of rage: he strikes with his ultimate

 private:
  BattleFighter data_;
  int pos_ = 0, health_, most_, rage_ = 0;
  bool dead_ = false;
  std::vector<FightBuff> buffs_;
};
