#pragma once

#include <string>

// What is bought with money.
struct PaySystem {
  static void payFromId(int product);
  static std::string getYuekaRecharge();
  static bool isPractice();  // nobody pays with real money
  // Whether the hero may not buy a month card now; he has been told then.
  static bool checkMonthCardTooMuchAndTips();
};
