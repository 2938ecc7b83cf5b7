#pragma once

#include "tests/week/Newcomer.h"

// Registers what the newcomer does in a window, by its name: when a goal, a quest or advice has led him there, or at a
// red dot, too, where that asks for more than a tap on "Claim". In some windows these are two things.
class Habit {
 public:
  enum When { WHEN_SENT, AT_A_DOT };
  Habit(const char* window, void (*act)(Newcomer&), When when = WHEN_SENT);
  static const Habit* of(const std::string& window, When when);

  void (*const act)(Newcomer&);
};
