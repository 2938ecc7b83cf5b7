#pragma once

#include <string>
#include <utility>

// Asks the platform to invite a friend ("fbYaoqing": what it needs, and the friend's name), once the player agrees, or
// to share the game at once ("fbShare", "lineShare": the hero's number, and the server's name).
void showSocialConfirmFrame(const std::string& type, std::pair<std::string, std::string> param);
