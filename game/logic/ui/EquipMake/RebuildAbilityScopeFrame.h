#pragma once

struct Item;

void showRebuildAbilityScopeFrame(const Item& piece, int slot);  // what refining can make of that word
