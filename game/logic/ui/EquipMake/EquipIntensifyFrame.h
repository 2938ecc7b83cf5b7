#pragma once

struct Item;

void showEquipIntensifyFrame(const Item& piece);  // raises its level
