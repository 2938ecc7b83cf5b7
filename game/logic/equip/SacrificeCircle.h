#pragma once

#include "game/logic/role/Hero.h"
#include "game/net/Sacrifice.h"
#include "rules/Sacrifice.h"

inline constexpr Event<NoArgs> SACRIFICE_UPDATE{"SACRIFICE_UPDATE"};
inline constexpr auto CIRCLE_TIPS = "petCircle";                // the red dot while the next node can be raised
inline constexpr HeroProperty<int64_t> HERO_HOOP{"sacHoopLv"};  // the hoop that the hero shows

std::string hoopMark(int hoop);  // the effect that it leaves behind who walks; empty for none

// How far the hero has come with the circle of sacrifice.
class SacrificeCircle : public OfAccount<SacrificeCircle> {
 public:
  static int level();
  int next() const { return state_.next; }  // the node that can be raised; 0 before the server has told
  int bonus() const { return state_.bonus; }
  int levelOf(int node) const;
  double total(std::string_view effect) const;  // of all nodes, in percent
  static const SacrificeConfig* nextLevel();    // nothing at the highest one
  void receive(const G2C_SACRIFICE& state);

 private:
  G2C_SACRIFICE state_;
};
