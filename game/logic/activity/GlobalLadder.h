#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/Ladder.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> LADDER_ROOM{"LADDER_ROOM"}, LADDER_COUNT{"LADDER_COUNT"}, LADDER_LISTS{"LADDER_LISTS"};

// The ladder league as the server has last told of it.
struct GlobalLadder : Activity<GlobalLadder> {
  static std::string getRankCNS(int points);  // the grade that they reach
  void buy(int challenges);
  void receive(const G2C_LEAGUE_COUNT& message);

  std::optional<int> chalCount;  // challenges left today; nothing before the server has told
  std::optional<G2C_LEAGUE_ROOM> room;
  G2C_LEAGUE_RANK ranks;
  std::optional<std::vector<LadderFight>> fights;
  int points = 0;  // for the shop; news of them are news of the hero

 private:
  void buyNext();
  int wanted_ = 0;  // challenges, when he has all that he buys
};
inline constexpr auto GLOBAL_LEAGUE = "ladder";  // what the hero is on the cross-server for
