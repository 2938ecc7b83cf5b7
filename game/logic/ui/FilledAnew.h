#pragma once

#include "launch/framework/class.h"

// What is shown fills itself anew, though nobody has done anything there: the hero has risen, or a time has run out.
// The player reads on, so what a refresh else lets slide in, grow or play stays as it is.
struct FilledAnew : Singleton<FilledAnew> {
  bool now = false;
};
inline bool isFilledAnew() { return FilledAnew::getInstance().now; }
