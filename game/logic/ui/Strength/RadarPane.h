#pragma once

#include "game/logic/strength/Strength.h"
#include "launch/framework/Timer.h"
#include "launch/ui/ui_util.h"

// What a radar tells of: its rules, where the texts of its axes begin, and the best that there is.
struct RadarKind {
  const char* rules;
  int caption, line;
  Forces (*maximum)();
};
inline constexpr RadarKind ROLE_RADAR{"RoleForceEvaluate", 1, 14, roleMaxScore},
    PET_RADAR{"PetForceEvaluate", 7, 20, [] { return petMaxScore(); }},
    TWO_PETS_RADAR{"PetForceEvaluate", 7, 20, [] { return petMaxScore(36); }};

// Six axes as a figure that grows out of the middle, and in numbers beside it: the hero's, and in a comparison another
// player's over them. 600 x 310.
class RadarPane : public Control {
 public:
  enum Side : int { OWN, VIEWED };

  using Control::Control;
  void build(const RadarKind& kind, const std::string& title, bool compares = false);
  void show(Side side, const Forces& scores);
  void stop();  // what grows

 private:
  struct Figure {
    Forces scores{};
    std::vector<Ref<Draw>> lines;
    TimerOwner growth;
    double grown = 0;  // milliseconds
  };
  void addSide(Side side, bool hasLegend);
  void grow(Side side, double elapsed);

  Forces maximum_{};
  ElemList elems_;
  Figure figures_[2];
};
