#pragma once

#include <vector>

#include "engine/draw/Geometry.h"

// What nobody walks over on a map: houses, water, trees.
class Walls {
 public:
  Walls() = default;
  explicit Walls(int map);
  Walls(std::vector<engine::Rect> walls, engine::Size map);

  // The corners of the shortest way around them, and its end. Whoever stands in a wall may leave it, and nobody is shut
  // in: where no way leads around, he walks straight on.
  std::vector<engine::Point> way(engine::Point from, engine::Point to) const;
  // Where he stops who wants to go there: before the wall that stands at that place, else there itself.
  engine::Point before(engine::Point place, const engine::Rect& within) const;

 private:
  static constexpr size_t MOST = 64;  // a host may deliver any number
  struct Step {
    size_t corner;
    float length;
  };
  const engine::Rect* at(engine::Point place) const;  // the wall that stands there
  bool isOpen(engine::Point from, engine::Point to) const;

  std::vector<engine::Rect> walls_;
  std::vector<engine::Point> corners_;    // to walk around
  std::vector<std::vector<Step>> steps_;  // from each corner to those in sight
};
