#pragma once

#include "game/logic/role/Account.h"
#include "game/net/Dragon.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> DRAGON_HATCH_INFO{"DRAGON_HATCH_INFO"}, DRAGON_SET_SKILL{"DRAGON_SET_SKILL"},
    DRAGON_HOLE_FLAG{"DRAGON_HOLE_FLAG"}, DRAGON_SOUL_INFO{"DRAGON_SOUL_INFO"};

inline constexpr int FIRST_RIDE = 5;  // from that level on it looks like the mount that it is

std::string getSoulProperty(const std::string& soul, int level);  // "Health +150, Luck +3"; empty beyond the last level

// The holy dragon as the server last told of it.
class DragonSystem : public OfAccount<DragonSystem> {
 public:
  const DragonRecord* getDragonInfo() const { return told_ ? &dragon_ : nullptr; }
  const std::vector<DragonSkill>& getDragonSkillList() const { return dragon_.skillList; }
  const std::vector<DragonSoul>& getDragonSoulInfo() const { return souls_; }
  std::vector<std::string> getSoulProperties() const;  // "Health +150": what all souls give together
  int getDragonHoleFlag() const { return holeFlag_; }  // 1: the last slot that was paid for has opened

  void receive(const G2C_DRAGON_INFO& message);
  void receive(const G2C_DRAGON_PUNCH_SKILL_HOLE& message);
  void receive(const G2C_DRAGON_SKILL_SET& message);
  void receive(const G2C_DRAGON_PEARL_DATA& message);

 private:
  bool told_ = false;
  DragonRecord dragon_;
  std::vector<DragonSoul> souls_;
  int holeFlag_ = 0;
};
