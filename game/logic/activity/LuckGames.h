#pragma once

#include "game/logic/role/Account.h"
#include "game/net/Luck.h"
#include "launch/framework/EventManager.h"
#include "rules/Luck.h"

inline constexpr Event<G2C_ACTIVITY_WELFARE_LOTTERY> ACTIVITY_LOTTO_ONCE{"ACTIVITY_LOTTO_ONCE"};
inline constexpr Event<G2C_WELFARE_SERVERS_LOTTERY_INFO> ACTIVITY_LOTTO_SEVERINFO{"ACTIVITY_LOTTO_SEVERINFO"};

inline const std::string LUCK_DOTS = "luck_";  // and the key of a game: where something free waits

// When the games of luck are on. PUSH_ACTIVITY_REFRESH tells when that changes.
class LuckGames : public OfAccount<LuckGames> {
 public:
  LuckGames();
  const LuckRun* find(std::string_view game) const;  // nothing while it is off
  const LuckRun* next(std::string_view game) const;  // the same, or the one to come
  int freeDraws(std::string_view game) const;        // that are left today
  void receive(std::vector<LuckRun> runs);

 private:
  void showDots();  // where something free waits
  std::vector<LuckRun> runs_;
};
