#pragma once

struct Item;

void showEquipAddGemFrame(const Item& piece);  // sets gems into it
