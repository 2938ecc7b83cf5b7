#pragma once

#include <string>

// What is bought with money.
struct PaySystem {
  static void payFromId(int product);
  static std::string getYuekaRecharge();
  static bool isPractice();  // the realm gives whatever is bought, and nobody pays
  // Whether the hero may not buy a month card now; he has been told then.
  static bool checkMonthCardTooMuchAndTips();
};
