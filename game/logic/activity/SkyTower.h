#pragma once

#include <optional>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/net/SkyTower.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> DAILY_ACTIVITY_ENTER_FLOOR{"DAILY_ACTIVITY_ENTER_FLOOR"},
    DAILY_ACTIVITY_RECORD_UPDATE{"DAILY_ACTIVITY_RECORD_UPDATE"},
    SKYTOWER_PRIZE_CHOOSE{"SKYTOWER_PRIZE_CHOOSE"};  // the server has heard who learns
inline constexpr Event<G2C_SKYTOWER_TOP_RANK> SKYTOWER_TOP_RANK{"SKYTOWER_TOP_RANK"};

inline constexpr auto CLIMB_TIPS = "skyTowerClimb";  // the red dot while he has not begun today's

// The tower that the hero climbs floor by floor, alone or with his team.
struct SkyTower : Activity<SkyTower> {
  const G2C_DAILY_RECORD& getFloorRecord() const { return record; }
  const std::optional<G2C_DAILY_ENTER_FLOOR>& getFloorData() const { return floor; }  // on which the hero stands
  static bool isInside();
  static void setInside(bool on);
  Handler<> onOutFloorNextFloor;  // leaves a won floor for the next one
  Handler<> enterFloor;           // begins a lost floor again

  bool getAutoFight() const { return climbs; }
  void chooseReward(opSkyTowerRewardChoose type);

  // The prizes for floors in their order, and the next one that still waits; 0: none, or not told yet.
  static const std::vector<Milestone>& getFirstPassConfig();
  static const std::vector<Milestone>& skyTowerServerRankPrizeConfig();
  static std::vector<FirstPrize> prizesFor(const std::vector<Milestone>& floors);
  int getNearFloorByCurFloor() const;
  int floorWhosePrizeWaits() const;  // 0: all are claimed
  int getServerNearFloor() const;
  const ExciteState* GetFirstFloorEnterPlayer() const;  // of the server, on the next floor

  // The seconds in which the hero has to win, and how far up he comes then; nothing where no leap is left.
  std::optional<std::pair<int, int>> getJumpFloorConfig() const;
  // What the floor just won has given besides: an item, and the floor whose reward waits from now on. Each is told
  // once; 0: none.
  int GetSkytowerEnterKeyInfo() { return std::exchange(won.entry, 0); }
  int getBoxInfo() { return std::exchange(won.boxFloor, 0); }

  // Whether skipping ahead would lead him nowhere. Another server may not tell.
  bool isAtBest() const { return best && record.currentFloor >= *best; }

  void receive(const G2C_DAILY_RECORD& message);
  void receive(const G2C_SKYTOWER_BEST& message) { best = message.floor; }
  void receive(const G2C_DAILY_ENTER_FLOOR& message);
  void receive(const G2C_SKYTOWER_KEY& message) { won = message; }

  bool climbs = false;
  bool isTold = false;  // how far he has come today

 private:
  G2C_DAILY_RECORD record;
  std::optional<int> best;  // the highest floor that he has ever passed
  std::optional<G2C_DAILY_ENTER_FLOOR> floor;
  G2C_SKYTOWER_KEY won;
};
