#pragma once

void showNationWarAllocRuneFrame(int pet);  // which rune the hero's pet gets
