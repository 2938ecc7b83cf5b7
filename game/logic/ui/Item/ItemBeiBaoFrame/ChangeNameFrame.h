#pragma once

#include <cstdint>

void showChangeNameFrame(int64_t renameItem);  // gives the hero a new name, at the price of that item
