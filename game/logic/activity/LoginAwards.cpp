#include "game/logic/activity/LoginAwards.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onLogin(const G2C_CONTINUOUS_LOGIN& message) {
  LoginAwards::getInstance().login = message.award;
  bool waits = false;
  for (int day = 1; day <= int(message.award.data.size()); ++day) waits |= message.award.waits(day);
  GuideSystem::getInstance().setBtnTips(LOGIN_AWARD_TIPS, waits);
  FireEvent(CONTINUOUS_LOGIN_PRIZE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_CONTINUOUS_LOGIN, onLogin);

void onReturn(const G2C_PLAYER_RETURN& message) {
  LoginAwards::getInstance().comeback = message.award;
  FireEvent(PLAYER_RETURN_PRIZE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_PLAYER_RETURN, onReturn);

}  // namespace
