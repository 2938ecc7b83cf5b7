#pragma once

#include <cstdint>

// The player takes one item of a choice item's library.
void showChooseCallPetFrame(int64_t item, int library, int count);
