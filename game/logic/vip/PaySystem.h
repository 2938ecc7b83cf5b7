#pragma once

#include <string>

// What is bought with money.
struct PaySystem {
  static void payFromId(int product);
  static std::string getYuekaRecharge();
  static bool isPractice();  // nobody pays with real money
  // What a window then says beside its prices. Where the player has play money, `key` tells how much.
  static std::string practiceText(const char* key);
  static bool isBeyondPlayMoney(const std::string& price);  // the server says how many days are missing
  // Whether the hero may not buy a month card now; he has been told then.
  static bool checkMonthCardTooMuchAndTips();
};
