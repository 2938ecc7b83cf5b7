#pragma once

// The queues of the nation war and its siege. Numbers: 27101 to 27149, and 27151 to 27199 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/NationWar.h"

// A point of the nation war's maps: a city's by area and number, or the world's by x and y.
enum WarPointKind { CITY_POINT = 1, WORLD_POINT };
struct WarPoint {
  WarPointKind kind = CITY_POINT;
  int32_t a = 0, b = 0;
  FIELDS(kind, a, b)
  auto operator<=>(const WarPoint&) const = default;
};
