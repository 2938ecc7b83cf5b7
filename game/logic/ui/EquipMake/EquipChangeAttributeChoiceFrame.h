#pragma once

struct Item;

void showEquipChangeAttributeChoiceFrame(const Item& piece);  // refines its extra words
