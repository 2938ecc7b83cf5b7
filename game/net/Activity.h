#pragma once

// Numbers: 18003 to 18099, the server's 18101 to 18199.

#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"

// Prizes for diamonds that are bought, or spent, while an activity lasts.
struct RechargeActivity {
  struct Tier {
    int32_t need = 0;
    std::vector<Prize> prizes;
    bool claimed = false;
    std::string falg;  // of the workshop's offer that goes with it; mostly none
    FIELDS(need, prizes, claimed, falg)
  };
  std::string name, title;
  int64_t begin = 0, end = 0;
  int32_t reached = 0;
  std::vector<Tier> tiers;
  FIELDS(name, title, begin, end, reached, tiers)
};

struct G2C_RECHARGE_ACTIVITIES {
  std::vector<RechargeActivity> activities;
  FIELDS(activities)
};
REGISTER_MESSAGE(G2C_RECHARGE_ACTIVITIES, 18101);

struct C2G_RECHARGE_PRIZE {
  std::string name;
  int32_t tier = 0;  // from 0
  FIELDS(name, tier)
};
REGISTER_MESSAGE(C2G_RECHARGE_PRIZE, 18003, ORDER | OURS);
