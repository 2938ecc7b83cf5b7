#pragma once

struct Item;

void showEquipJinShengFrame(const Item& piece);  // advances it to the next legend
