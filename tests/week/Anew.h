#pragma once

#include <map>
#include <set>
#include <string>

#include "story/Player.h"

// All that a window says, by control, but for times, which pass, and the chat: nobody reads what was said before he
// came.
std::map<std::string, std::string> readStill(const story::Player& player, const std::string& window);

// What the windows that are shown say otherwise once they have asked the server and filled themselves anew, a line for
// each: until then it was false. Nothing of that happens to the player.
std::set<std::string> falseTexts(story::Player& player);
