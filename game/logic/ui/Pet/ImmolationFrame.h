#pragma once

inline constexpr int PET_FOOD = 40342;  // what makes pets grow there

void showImmolationFrame(int pet);  // feeds a pet
