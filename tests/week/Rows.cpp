/*
 * Finds rows in the front window that take a touch and yet look the same. alikeRows hands the
 * window to findAlike, which walks down the visible controls and compares a row only with its
 * siblings, while the looks found at every depth gather in one set. Without a window the set stays
 * empty.
 */
#include "tests/week/Rows.h"

#include <algorithm>

#include "engine/gui/Gui.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "story/Reading.h"

using namespace engine;

namespace {

// Nobody picks a row there: somebody may say the same twice, each letter asks to be read, and a touch explains a skill.
bool isOnlyRead(const Control& list) {
  constexpr std::string_view LISTS[] = {"chat_area", "board", "youjian_page", "skills"};
  return std::ranges::count(LISTS, list.name());
}

bool takesTouch(const Control& control) {
  return control.isVisible() &&
         (control.touches() & TOUCH_PRESS ||
          std::ranges::any_of(control.children(), [](const auto& part) { return takesTouch(*part); }));
}

// Joins text, picture, icon frame and greyness, then the children in order, so a hidden part never
// tells two rows apart. A grey control with text "Buy" and image "coin" gives " Buy coin (grey)".
std::string looksOf(const Control& control) {
  if (!control.isVisible()) return "";
  const auto* icon = dynamic_cast<const ItemIcon*>(&control);
  std::string looks;
  for (const std::string& part : {story::textOf(control), control.image(), icon ? icon->frame() : ""})
    if (!part.empty()) looks += " " + part;
  if (control.isGrey()) looks += " (grey)";
  for (const auto& part : control.children()) looks += looksOf(*part);
  return looks;
}

void findAlike(const Control& control, std::set<std::string>& alike) {
  if (!control.isVisible() || isOnlyRead(control)) return;
  std::set<std::string> rows;
  for (const auto& part : control.children()) {
    // A row that takes no touch is searched for lists inside it; one that does is compared as a
    // whole and not entered.
    if (!part->name().starts_with("row") || !takesTouch(*part))
      findAlike(*part, alike);
    else if (const std::string looks = looksOf(*part); !looks.empty() && !rows.insert(looks).second)
      alike.insert(looks);
  }
}

}  // namespace

std::set<std::string> alikeRows(const story::Player& player) {
  std::set<std::string> alike;
  if (const Control* window = player.engine.gui.frame(player.window())) findAlike(*window, alike);
  return alike;
}
