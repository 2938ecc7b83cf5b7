#pragma once

#include "launch/framework/class.h"

// The state of a timed activity: a plain record that the server's answers fill and its windows read. Each is a struct of
// its own, found by its type: GetActivity<BrokenHistory>().GetIsBrokenActivity().
template <class T>
struct Activity : Singleton<T> {};

template <class T>
T& GetActivity() {
  return T::getInstance();
}
