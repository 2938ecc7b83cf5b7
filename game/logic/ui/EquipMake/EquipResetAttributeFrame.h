#pragma once

struct Item;

void showEquipResetAttributeFrame(const Item& piece);  // casts its base value anew
