#pragma once

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/role/Account.h"
#include "game/net/Luck.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<G2C_ACTIVITY_WELFARE_LOTTERY> ACTIVITY_LOTTO_ONCE{"ACTIVITY_LOTTO_ONCE"};
inline constexpr Event<G2C_WELFARE_SERVERS_LOTTERY_INFO> ACTIVITY_LOTTO_SEVERINFO{"ACTIVITY_LOTTO_SEVERINFO"};

inline constexpr Event<G2C_LOTTERY_EQUIP> EQUIP_LOTTO_ONCE{"EQUIP_LOTTO_ONCE"};
inline constexpr Event<NoArgs> DAILY_LOTTERY_STATE{"DAILY_LOTTERY_STATE"};
inline constexpr Event<G2C_DAILY_LOTTERY_LOTTERY> DAILY_LOTTERY_PRIZE{"DAILY_LOTTERY_PRIZE"};
inline constexpr Event<G2C_LUCKY_CANDY_QUERY> LUCKY_CANDY_BOXES{"LUCKY_CANDY_BOXES"};
inline constexpr Event<G2C_LUCKY_CANDY_RECORD> LUCKY_CANDY_WINNERS{"LUCKY_CANDY_WINNERS"};
inline constexpr Event<G2C_LUCKY_CANDY_LOTTERY> LUCKY_CANDY_PRIZE{"LUCKY_CANDY_PRIZE"};
inline constexpr Event<G2C_GOLDEN_EGGS_ACTIVITY> GOLDEN_EGGS_RECORD{"GOLDEN_EGGS_RECORD"};
inline constexpr Event<G2C_GOLDEN_EGGS_GET_DATA> ZA_JIN_DAN_GET_PRIZE{"ZA_JIN_DAN_GET_PRIZE"};

inline const std::string LUCK_DOTS = "luck_";  // and the key of a game: where something free waits

std::string periodText(const LuckRun& run);  // from when until when it is on

// When the games of luck are on. PUSH_ACTIVITY_REFRESH tells when that changes.
class LuckGames : public OfAccount<LuckGames> {
 public:
  LuckGames();
  const LuckRun* find(std::string_view game) const;  // nothing while it is off
  const LuckRun* next(std::string_view game) const;  // the same, or the one to come
  // The terms of the run that `next` gives, or else of the last run: what was played in its last second is answered
  // later.
  const LuckRun& terms(std::string_view game) const;
  int freeDraws(std::string_view game) const;  // that are left today
  // When a run can be played for the last time: the lucky numbers are drawn before theirs is over.
  static int64_t playedUntil(const LuckRun& run);
  bool isPlayed(std::string_view game) const;  // now, and not for the last time yet
  void receive(std::vector<LuckRun> runs);
  void openDailyDraw(bool isOpen);
  bool canLottery = false;  // the daily draw is open for him

 private:
  void showDots();  // where something free waits
  std::vector<LuckRun> runs_;
  std::map<std::string, LuckRun, std::less<>> over_;  // what was told of each game before
};
