#pragma once

struct Item;

void showMaskRebuildFrame(const Item& piece);  // forges a mask
