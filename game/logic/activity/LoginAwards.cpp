/*
 * Stores the two awards for coming as the server tells of them and then raises their events. Only
 * the login award has a red dot, set before its event.
 */
#include "game/logic/activity/LoginAwards.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onLogin(const G2C_CONTINUOUS_LOGIN& message) {
  LoginAwards::getInstance().login = message.award;
  GuideSystem::getInstance().setBtnTips(LOGIN_AWARD_TIPS, message.award.waits());
  FireEvent(CONTINUOUS_LOGIN_PRIZE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_CONTINUOUS_LOGIN, onLogin);

void onReturn(const G2C_PLAYER_RETURN& message) {
  LoginAwards::getInstance().comeback = message.award;
  FireEvent(PLAYER_RETURN_PRIZE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_PLAYER_RETURN, onReturn);

}  // namespace
