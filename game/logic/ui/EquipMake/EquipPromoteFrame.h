#pragma once

#include "game/net/Equip.h"

struct Item;

void showEquipPromoteFrame(const Item& piece);                    // gives it a word of its own
const Item* pieceToPromote();                                     // the one that the window shows
void promoteUntil(PromotePayment payment, PromoteTarget target);  // that one, again and again until it is good enough
