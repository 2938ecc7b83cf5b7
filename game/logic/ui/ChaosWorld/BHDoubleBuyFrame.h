#pragma once

inline constexpr const char* GAIN_POTION_NAMES[] = {"SHUANGBEIYAOSHUI", "SANBEIYAOSHUI"};  // keys

void showBHDoubleBuyFrame(int potion);  // buys one and uses it
