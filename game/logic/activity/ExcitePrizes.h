#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/logic/activity/Activity.h"
#include "game/net/Excite.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<G2C_EXCITE_DATA> EXCITE_DATA{"EXCITE_DATA"};

// What the server has last told of the prizes for something reached once, whichever feature they belong to.
struct ExcitePrizes : Activity<ExcitePrizes> {
  const ExciteState* state(const std::string& type, int index) const;  // nothing before it has been asked
  void receive(const G2C_EXCITE_DATA& message);

 private:
  std::map<std::string, std::vector<ExciteState>> states;
};
