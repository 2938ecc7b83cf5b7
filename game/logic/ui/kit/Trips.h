#pragma once

#include <functional>
#include <string>
#include <vector>

// What the player has left for a while: to get something, or for a room that he has gone into.

// The screens and boxes that lie over the map, the foremost last; without those of what the hero takes part in.
std::vector<std::string> shownWindows();

// These windows show again, in their order, as soon as the player is back on the map where he is now, in the town or in
// what the hero takes part in. They are forgotten when that ends.
void showAgainOnMap(std::vector<std::string> windows);
// The same back in the town, also from another server: the hero is already on his way. Gives those that come back.
std::vector<std::string> showAgainInTown(std::vector<std::string> windows);
// A window with this mark is over by then. After a battle it comes back as all others do.
struct StaysOutOfTown {};
// Opens a window in place of all that is shown, which comes back that way; or only what is named does. False while that
// window has not come: all stays as it is.
bool leaveFor(const std::string& window, const std::function<void()>& open,
              const std::vector<std::string>& back = shownWindows());
