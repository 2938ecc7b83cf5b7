#pragma once

// Prizes for coming: 26051 to 26059, and 26151 to 26159 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

enum LoginDayState : int { LOGIN_DAY_AHEAD, LOGIN_DAY_OPEN, LOGIN_DAY_TAKEN, LOGIN_DAY_MISSED };

struct LoginAward {
  struct Day {
    std::vector<Prize> prizes;
    std::vector<int32_t> forVip;  // 1 for each of them that is for VIP players alone
    LoginDayState state = LOGIN_DAY_AHEAD;
    FIELDS(prizes, forVip, state)
  };
  int64_t stime = 0, etime = 0;
  bool inARow = false;      // whoever stays away for a day begins again
  int32_t curDayIndex = 0;  // the day below that is today's, from 1; 0: any day gives the next prize
  std::vector<Day> data;    // none: it is off
  FIELDS(stime, etime, inARow, curDayIndex, data)

  // The prize of that day, from 1 on, can be taken. What has not been claimed on its day is gone.
  bool waits(int day) const { return data[size_t(day - 1)].state == LOGIN_DAY_OPEN && day >= curDayIndex; }
  bool waits() const {  // that of any day
    for (int day = 1; day <= int(data.size()); ++day)
      if (waits(day)) return true;
    return false;
  }
};

// Prizes for each day on which the player comes.
EMPTY_MESSAGE(C2G_CONTINUOUS_LOGIN_GET_DATA, 26051);
struct C2G_CONTINUOUS_LOGIN_GET_PRIZE {
  int32_t getDayIndex = 0;
  FIELDS(getDayIndex)
};
REGISTER_MESSAGE(C2G_CONTINUOUS_LOGIN_GET_PRIZE, 26052, ORDER);
struct G2C_CONTINUOUS_LOGIN {
  LoginAward award;
  FIELDS(award)
};
REGISTER_MESSAGE(G2C_CONTINUOUS_LOGIN, 26151);

// Prizes for a player who has been away for long, one a day.
EMPTY_MESSAGE(C2G_PLAYER_RETURN_GET_DATA, 26053);
EMPTY_MESSAGE(C2G_PLAYER_RETURN_GET_PRIZE, 26054, ORDER);
struct G2C_PLAYER_RETURN {
  LoginAward award;
  FIELDS(award)
};
REGISTER_MESSAGE(G2C_PLAYER_RETURN, 26152);
