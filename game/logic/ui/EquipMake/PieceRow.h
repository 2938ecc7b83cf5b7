#pragma once

#include <functional>

#include "game/logic/item/ItemSystem.h"
#include "launch/ui/ui_util.h"

// A piece of the hero's gear in a list of the workshop, with "work_btn" for what the list does with it.
inline constexpr Size PIECE_ROW{600, 110};
ElemTable pieceRow();
void fillPieceRow(ElemList& elems, const Item& piece, int neededLevel = 0);  // below it the button is grey

// What pets wear comes first, pet by pet; of each, what has been enhanced most.
std::vector<Item*> piecesToWork(const std::function<bool(const Item& piece)>& isListed);
