/*
 * Moves the focus between the edits of one window and selects the whole text of the one it
 * reaches. It gathers the edits in the order of the control tree, finds the focused one among them
 * and steps on from there, round the ends.
 */
#include "engine/gui/Fields.h"

#include <algorithm>
#include <vector>

#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"

namespace engine {
namespace {

void addEdits(const Gui& gui, const Control& in, std::vector<Control*>& to) {
  for (const auto& child : in.children()) {
    // The middle decides whether an edit is hidden or covered. Children are searched even if their
    // parent fails this, as its own children may cover its middle.
    const bool isInReach = gui.at(child->toScreen({child->w() / 2, child->h() / 2})) == child.get();
    if (isInReach && dynamic_cast<Edit*>(child.get())) to.push_back(child.get());
    addEdits(gui, *child, to);
  }
}

}  // namespace

void typeIntoNext(Gui& gui, int way) {
  std::vector<Control*> all;
  auto here = all.end();
  for (const auto& window : gui.root().children()) {
    std::vector<Control*> edits;
    addEdits(gui, *window, edits);
    if (edits.empty()) continue;
    // Each later window replaces the list, so without a focused edit the last window that has any
    // wins.
    all = std::move(edits);
    here = std::ranges::find(all, gui.focus());
    if (here != all.end()) break;
  }
  const bool isWriting = here != all.end();
  if (all.size() < (isWriting ? 2u : 1u)) return;
  // Adding the size keeps the sum from going below zero: of three edits, -1 from the first gives 0
  // + 3 - 1 = 2, the last.
  const size_t next = isWriting ? size_t(here - all.begin()) + all.size() + size_t(way) : 0;
  gui.setFocus(all[next % all.size()]);
  gui.moveCursor(-Gui::TO_THE_END);
  gui.moveCursor(Gui::TO_THE_END, true);
}

}  // namespace engine
