#pragma once

#include "game/logic/strength/Strength.h"
#include "launch/framework/Timer.h"
#include "launch/ui/ui_util.h"

// Where the hero raises what an axis measures; without a window it grows with him.
struct AxisWay {
  const char* window = nullptr;
  void (*open)(int pet) = nullptr;            // in place of a plain show
  const char* function = "";                  // that has to be open, besides the window
  const char* (*whyFull)(int pet) = nullptr;  // the text that tells why nothing more can be raised there, if so
  bool isReady(int pet) const;
};
extern const AxisWay ROLE_WAYS[FORCE_AXES], PET_WAYS[FORCE_AXES];

// What a radar tells of: its rules, where the texts of its axes begin, the best that there is, and how to get there.
struct RadarKind {
  const char* rules;
  int caption, line;
  Forces (*maximum)();
  const AxisWay* ways;
};
inline constexpr RadarKind ROLE_RADAR{"RoleForceEvaluate", 1, 14, roleMaxScore, ROLE_WAYS},
    PET_RADAR{"PetForceEvaluate", 7, 20, petMaxScore, PET_WAYS};

// Six axes as a figure that grows out of the middle, and in numbers beside it: the hero's, and in a comparison another
// player's over them. A touch of a number leads to where it can be raised. 600 x 310.
class RadarPane : public Control {
 public:
  enum Side : int { OWN, VIEWED };

  using Control::Control;
  void build(const RadarKind& kind, const std::string& title, bool compares = false);
  void show(Side side, const Forces& scores, int pet = 0);  // whose they are, when a pet has them
  void stop();                                              // what grows

 private:
  struct Figure {
    Forces scores{};
    std::vector<Ref<Draw>> lines;
    TimerOwner growth;
    double grown = 0;  // milliseconds
  };
  void addSide(Side side, bool hasLegend);
  void grow(Side side, double elapsed);
  void raise(const AxisWay& way) const;

  Forces maximum_{};
  const AxisWay* ways_ = nullptr;
  int pet_ = 0;  // the hero's, in view
  ElemList elems_;
  Figure figures_[2];
};
