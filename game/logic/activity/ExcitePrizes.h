#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/logic/activity/Activity.h"
#include "game/net/Excite.h"
#include "launch/framework/EventManager.h"
#include "rules/Prize.h"

inline constexpr Event<G2C_EXCITE_DATA> EXCITE_DATA{"EXCITE_DATA"};

// What is given once for something reached: a floor, a layer, a rank.
struct FirstPrize {
  int index = 0, goal = 0;
  std::vector<Prize> prizes;
};

// What the server has last told of the prizes for something reached once, whichever feature they belong to.
struct ExcitePrizes : Activity<ExcitePrizes> {
  const ExciteState* state(const std::string& type, int index) const;  // nothing before it has been asked
  bool isKnown(const std::string& type) const { return states.contains(type); }
  bool isAnyReady(const std::string& type) const;
  void receive(const G2C_EXCITE_DATA& message);

 private:
  std::map<std::string, std::vector<ExciteState>> states;
};
