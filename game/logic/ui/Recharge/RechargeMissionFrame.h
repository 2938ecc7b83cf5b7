#pragma once

#include <string>
#include <vector>

#include "rules/Prize.h"

// What an offer gives beside its own prizes.
struct RechargeMissions {
  struct Mission {
    std::string title, aim;  // the aim with mark-up
    std::vector<Prize> prizes;
  };
  std::string title;  // empty: the offer has none
  std::vector<Mission> list;
};
void showRechargeMissionFrame(RechargeMissions missions);
