#pragma once

#include <string>
#include <vector>

#include "game/net/Fight.h"

// What a fight on the map brings to each side, in rows.
struct PkSpoils {
  struct Row {
    std::string image, count;
    engine::Colour colour;
  };
  std::vector<Row> hero, target;

  static PkSpoils of(const FightResult& result);

 private:
  void move(const char* image, int count, std::string_view gain = "lime");  // to the hero; below 0 from him
};
