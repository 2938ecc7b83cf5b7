#pragma once

#include <string>
#include <vector>

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Hero.h"
#include "game/net/Arena.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> CHAMPION_REFRESH{"CHAMPION_REFRESH"}, CHAMPION_REFRESH_EX{"CHAMPION_REFRESH_EX"},
    CHAMPION_RECORD{"CHAMPION_RECORD"};
inline constexpr Event<G2C_FIGHT_CHAMPION_TOP_RANK> CHAMPION_TOP_RANK{"CHAMPION_TOP_RANK"};

// A window plays its opening, and takes no touch until it is over.
struct WindowAnimationStateEvent {
  std::string window;
  bool isPlaying = false;
};
inline constexpr Event<WindowAnimationStateEvent> WINDOW_ANIMATION_STATE{"WINDOW_ANIMATION_STATE"};

inline constexpr HeroProperty<int64_t> HERO_ARENA_POINTS{"JJCPoint"};

// The arena as the server has last told of it.
struct Champion : Activity<Champion> {
  static void requestInfo();
  const G2C_FIGHT_CHAMPION_INFO& getChampionInfo() const { return info; }
  int64_t pause() const;                                                         // seconds until the next fight
  void buyFight();                                                               // the next costs more
  const std::vector<ArenaRecord>& getChampionRecord() const { return records; }  // the latest first
  int dayPoints(int rank) const;                                                 // that it yields

  // The prizes for ranks, in their order.
  const std::vector<Milestone>& championRankPrizeConfig() const;
  const std::vector<Milestone>& championServerRankPrizeConfig() const;
  int getNearRankPrize() const;  // the next rank that is worth something to the hero; 0: none

  void receive(const G2C_FIGHT_CHAMPION_INFO& message);
  void receive(const ArenaFights& fights);
  void receive(std::vector<ArenaRecord> battles);

 private:
  G2C_FIGHT_CHAMPION_INFO info;
  int64_t nextFight = 0;
  std::vector<ArenaRecord> records;
};
