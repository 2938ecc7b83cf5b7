#pragma once

struct Item;

void showEquipAddStarFrame(const Item& piece);  // adds a star
