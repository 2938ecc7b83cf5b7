#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/LuckyNumbers.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> LUCKY_LOTTERY_UPDATE{"LUCKY_LOTTERY_UPDATE"},
    LUCKY_LOTTERY_RECORD{"LUCKY_LOTTERY_RECORD"};

// The numbers of the last draw, and the player's for the next one.
struct LuckyNumbers : Activity<LuckyNumbers> {
  LuckyNumbers();
  void receive(const G2C_LUCKY_LOTTERY& message);
  bool isComplete() const;
  void pick(int number);  // the seventh sends them all

  G2C_LUCKY_LOTTERY data;
  std::vector<int32_t> chooNumTable;   // picked one by one, while the server has none
  std::vector<LotteryWinner> winners;  // the latest first

 private:
  void showDot();  // while he may choose
};
