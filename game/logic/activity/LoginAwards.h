#pragma once

#include "game/logic/role/Account.h"
#include "game/net/LoginAward.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> CONTINUOUS_LOGIN_PRIZE_UPDATE{"CONTINUOUS_LOGIN_PRIZE_UPDATE"},
    PLAYER_RETURN_PRIZE_UPDATE{"PLAYER_RETURN_PRIZE_UPDATE"};

inline constexpr const char* LOGIN_AWARD_TIPS = "logins";  // the red dot: today's prize waits

// What the server gives for coming: to everybody, and to whoever has been away.
struct LoginAwards : OfAccount<LoginAwards> {
  LoginAward login, comeback;
};
