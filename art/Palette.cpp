/*
 * Reads a colour out of a picture's name, and paints round and cut pieces in a given colour.
 * ownColour leans on number, while disc and gem shade what they are handed lighter and darker.
 * Both paint in layers with the outline last, so the order of their fills matters.
 */
#include "art/Palette.h"

#include <cctype>
#include <cstdlib>

namespace art {

std::optional<int> number(const Sketch& s) {
  // Without a space npos + 1 wraps to 0, which counts as no number. In "gem 140" it is 4, where
  // the digits start.
  const size_t last = s.words.find_last_of(' ') + 1;
  const bool isNumber = last && std::isdigit(static_cast<unsigned char>(s.words[last]));
  return isNumber ? std::optional(std::atoi(&s.words[last])) : std::nullopt;
}

Colour ownColour(const Sketch& s) {
  const auto degrees = number(s);
  // A hue runs from 0 to 1, so 140 degrees become about 0.39.
  return hue(degrees ? float(*degrees) / 360 : s.random(2), 0.7f, 0.9f);
}

Colour buttonColour(const Sketch& s, Colour idle) { return s.says("_c_") ? Colour{72, 124, 190, 255} : idle; }

void disc(const Sketch& s, Colour colour) {
  s.paint.fill(circle(s.at(0, 0.06f), s.unit * 0.92f), darker(colour, 0.6f));
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.88f), {lighter(colour, 0.25f), darker(colour, 0.2f)});
  s.paint.fill(outline(circle(s.at(0, 0), s.unit * 0.88f), s.unit * 0.1f), {Colour{255, 232, 170, 255}, DEEP_GOLD});
}

void gem(const Sketch& s, Colour colour) {
  const Rect all{s.at(-1, 0).x, s.at(0, -1).y, 2 * s.unit, 2 * s.unit};
  const Shape cut = s.shape({{-0.5f, -0.7f}, {0.5f, -0.7f}, {0.92f, -0.15f}, {0, 0.88f}, {-0.92f, -0.15f}});
  s.paint.fill(cut, {lighter(colour, 0.3f), darker(colour, 0.35f)}, all);
  s.paint.fill(s.shape({{-0.5f, -0.7f}, {0.5f, -0.7f}, {0.3f, -0.15f}, {-0.3f, -0.15f}}), lighter(colour, 0.6f), all);
  s.paint.fill(s.shape({{-0.3f, -0.15f}, {0.3f, -0.15f}, {0, 0.88f}}), lighter(colour, 0.25f), all);
  s.paint.fill(outline(cut, 1.5f), darker(colour, 0.55f), all);
}

}  // namespace art
