/*
 * Judges the front window by walking its tree of visible controls, for words on the one hand and
 * for signs of a shortage on the other. Both walks stop at the first find and leave out whatever
 * lies under a hidden control. Without a window both answers are false.
 */
#include "tests/week/Sight.h"

#include <algorithm>
#include <regex>

#include "engine/gui/Gui.h"
#include "story/Reading.h"

using namespace engine;

namespace {

// The title and the ways out are there before anything else.
bool says(const Control& control) {
  constexpr std::string_view FRAME[] = {"title", "return", "close_btn"};
  if (!control.isVisible() || std::ranges::count(FRAME, control.name())) return false;
  return !story::textOf(control).empty() ||
         std::ranges::any_of(control.children(), [](const auto& part) { return says(*part); });
}

// A number in red, or "3/5" where it is agreed that no colour tells it.
bool showsTooFew(Control& control) {
  static const std::regex COUNT("([0-9]+)/([0-9]+)");
  if (!control.isVisible()) return false;
  const std::string text = story::textOf(control);
  std::smatch count;
  // The whole text has to be the count: "3/5" is too few, while "5/5" goes on to the check of
  // colours.
  if (std::regex_match(text, count, COUNT) && std::stol(count[1]) < std::stol(count[2])) return true;
  std::vector<Sprite> sprites;
  control.paint(sprites);
  return std::ranges::count(sprites, colourNamed("red"), &Sprite::colour) ||
         std::ranges::any_of(control.children(), [](const auto& part) { return showsTooFew(*part); });
}

}  // namespace

bool saysNothing(const story::Player& player) {
  const Control* window = player.engine.gui.frame(player.window());
  const Control* title = window ? window->child("title") : nullptr;
  // A window with no title, or an empty one, does not count as saying nothing.
  return title && !title->title().empty() && !says(*window);
}

bool showsShortage(const story::Player& player) {
  Control* window = player.engine.gui.frame(player.window());
  return window && showsTooFew(*window);
}
