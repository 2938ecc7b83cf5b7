#pragma once

#include <deque>
#include <string>

#include "engine/stage/Actor.h"

// Stand-in art is painted when it is first needed, which is noticed when many strike at once. So all that fighters and
// skills will show is painted ahead, a little in each frame.
class Rehearsal {
 public:
  void add(int art, float scale);                        // a figure in every pose of a battle
  void addEffect(const std::string& name, float scale);  // all its pictures
  void next();                                           // once a frame
  void clear() { parts_.clear(); }

 private:
  struct Part {
    engine::Own<engine::Actor> actor;
    int pictures = 1;
  };
  std::deque<Part> parts_;
};
