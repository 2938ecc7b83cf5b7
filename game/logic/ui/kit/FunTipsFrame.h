#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/logic/ui/kit/Trips.h"
#include "launch/framework/EventManager.h"

// The player has followed a way to this item, and its window is open. A long list shows it.
inline constexpr Event<int> WAY_TAKEN{"WAY_TAKEN"};

// Where an item can be got, with a way there. The windows that are shown now, or only those that are named, come back
// in their order as soon as the player is back on the map, from a way or because the caller has hidden itself. What
// keeps him from his aim besides stands there as well: he may have to pay for the item.
void showHowToGet(int entry, int quality = 0, std::vector<std::string> back = shownWindows(),
                  const std::string& besides = {});

// Opens a window on one of its pages. False, and the player is told, while there is no way there.
bool openPage(const std::string& place, int page);
// The same in place of what is shown: leaveFor.
bool leaveForPage(const std::string& place, int page, const std::vector<std::string>& back = shownWindows());

// Registers how a way to a window with several pages chooses one. If there is none at times, also when, and the text
// that says why.
struct WayPage {
  WayPage(const char* window, void (*choose)(int page), bool (*isOpen)() = nullptr, const char* whyShut = nullptr);
};
