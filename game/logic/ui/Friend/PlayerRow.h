#pragma once

#include "game/net/People.h"
#include "launch/ui/ui_util.h"

// A row of the social pages: a player's head, name and level, and a third line. 600 x 110; the page adds its buttons,
// before which the lines end.
ElemTable playerRow(float lines, ElemTable more);
inline ElemTable playerRow(ElemTable more) { return playerRow(290, std::move(more)); }
Elem playerFace();  // "face" hears the touch where a row's head alone answers
void showPlayer(ElemList& row, const PersonRecord& player, const std::string& third);
void showHead(class UIPetIconBox& head, const PersonRecord& player, bool badge = false);  // also the hero's own
std::string friendshipTitle(int friendShip);                                              // how close two players are
std::string legionTitle(const PersonRecord& player);
