#pragma once

#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

struct Point {
  float x = 0, y = 0;
  bool operator==(const Point&) const = default;
};

struct Size {
  float w = 0, h = 0;
  bool operator==(const Size&) const = default;
};

struct Rect {
  float x = 0, y = 0, w = 0, h = 0;
  float right() const { return x + w; }
  float bottom() const { return y + h; }
  bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
  bool operator==(const Rect&) const = default;
};

struct Colour {
  uint8_t r = 255, g = 255, b = 255, a = 255;
  bool operator==(const Colour&) const = default;
};
// The grey that is as bright as a colour.
constexpr uint8_t greyLevel(uint32_t r, uint32_t g, uint32_t b) { return uint8_t((r * 77 + g * 150 + b * 29) >> 8); }

// A colour by its name ("navajowhite", any letter case): what the name says, and what it looks like on the art that is
// there; white for a name that nobody knows.
std::optional<Colour> findColour(std::string_view name);
Colour colourNamed(std::string_view name);

// Registers colours that could not be read on painted art as they are.
struct RegisterColours {
  RegisterColours(std::initializer_list<std::pair<std::string, Colour>> onPaintedArt);
};

}  // namespace engine
