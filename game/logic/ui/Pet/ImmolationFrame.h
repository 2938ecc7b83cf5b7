#pragma once

void showImmolationFrame(int pet = 0);  // feeds a pet, and when none is named the one with the lowest level
