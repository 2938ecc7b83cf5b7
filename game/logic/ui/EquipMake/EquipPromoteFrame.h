#pragma once

struct Item;

void showEquipPromoteFrame(const Item& piece);  // gives it a word of its own
const Item* pieceToPromote();                   // the one that the window shows
