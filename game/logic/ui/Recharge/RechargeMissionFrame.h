#pragma once

#include <string>
#include <vector>

#include "rules/Prize.h"

// What an offer gives beside its own prizes.
struct RechargeMissions {
  struct Mission {
    std::string title, aim;  // the aim with mark-up
    std::vector<Prize> prizes;
    bool isReached = false;
    bool isGiven = false;  // its prizes have come by mail
  };
  std::string title;
  std::vector<Mission> list;
};
void showRechargeMissionFrame(RechargeMissions missions);
void followRechargeMissions(RechargeMissions missions);  // where they are shown: nothing comes to the front
