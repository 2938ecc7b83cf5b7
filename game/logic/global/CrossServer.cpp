/*
 * Takes the hero to another server and back by choosing that server and logging in again. travel
 * remembers the home server once, expect then listens for the login's answers, and onEntered stops
 * that listening. While he is away, giveRoom runs on HERO_ENTER_GAME and STAY_UPDATE, until goHome
 * unregisters it.
 */
#include "game/logic/global/CrossServer.h"

#include <map>

#include "game/logic/activity/Stay.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"

namespace {

// Built at the first call, so that a RegisterRoomAbroad constructed during static initialisation
// finds the map ready.
std::map<std::string, Stay>& rooms() {
  static std::map<std::string, Stay> all;
  return all;
}

}  // namespace

RegisterRoomAbroad::RegisterRoomAbroad(const char* activity, std::string_view window) {
  rooms()[activity] = {{window}};
}

void CrossServer::giveRoom() {
  const Stay* room = valueAt(rooms(), activity_);
  if (room && !currentStay()) noteStay(*room, true);
}

// Only address and port count: on a journey to an activity that his own server hosts, home_ is set
// but both are equal, so he is no guest.
const LoginSystem::Server* CrossServer::homeOfGuest() const {
  const LoginSystem::Server& server = LoginSystem::getInstance().server();
  return home_ && (home_->address != server.address || home_->port != server.port) ? &*home_ : nullptr;
}

void CrossServer::travel(const LoginSystem::Server& server, const std::string& activity) {
  LoginSystem& login = LoginSystem::getInstance();
  if (!home_) {
    home_ = login.server();
    RegisterEvent(HERO_ENTER_GAME, &CrossServer::giveRoom, this);
    RegisterEvent(STAY_UPDATE, &CrossServer::giveRoom, this);
  }
  MsgSystem::endQuestions();
  FireEvent(SERVER_LEFT);  // what this server's windows ask and sell would be paid on the next one
  // With activity_ empty, giveRoom no longer finds the old activity's room, should a STAY_UPDATE
  // come while the stay is forgotten.
  activity_.clear();
  forgetStay();
  activity_ = activity;
  login.choose(server);
  expect(true);
  login.loginAgain();
}

void CrossServer::expect(bool on) {
  // Reset even when expects_ stays as it is: a second journey begun on the way has to wait for its
  // own role list.
  isKnown_ = false;
  if (!becomes(expects_, on)) return;
  const auto hear = [&](const auto& event, auto method) {
    on ? RegisterEvent(event, method, this) : UnRegisterEvent(event, method, this);
  };
  hear(ROLE_LIST, &CrossServer::onRoles);
  hear(NET_RESULT, &CrossServer::onRefused);
  hear(LOGIN_UNANSWERED, &CrossServer::startAgain);
  hear(HERO_ENTER_GAME, &CrossServer::onEntered);
}

// The hero is the same: nobody chooses anew.
void CrossServer::onRoles() {
  // From here on onRefused keeps silent, since the server has answered.
  isKnown_ = true;
  LoginSystem::getInstance().enterGame();
}

void CrossServer::onRefused() {
  if (!isKnown_) LoginSystem::getInstance().tellUnreachable();
}

// The cross-server does not answer: the player starts again at the title.
void CrossServer::startAgain() { PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN); }

void CrossServer::goHome() {
  if (!home_) return;
  travel(*home_, "");
  // Reset only after travel, whose server argument refers into home_. Without home_, travel would
  // also note the cross-server as home and register giveRoom again.
  home_.reset();
  UnRegisterEvent(HERO_ENTER_GAME, &CrossServer::giveRoom, this);
  UnRegisterEvent(STAY_UPDATE, &CrossServer::giveRoom, this);
}

// However the player has come back to the title, the home server stands there.
void CrossServer::destory() {
  if (home_) LoginSystem::getInstance().choose(*home_);
  OfAccount::destory();
}

bool IsInGlobalActvity(const std::string& name) {
  const std::string& activity = CrossServer::getInstance().activity();
  return !activity.empty() && (name.empty() || name == activity);
}

void ConfirmBeginCrossServer(const std::string& address, int port, const std::string& activity) {
  const LoginSystem::Server own = LoginSystem::getInstance().server();
  const bool here = address.empty();
  CrossServer::getInstance().travel({activity, here ? own.address : address, here ? own.port : port}, activity);
}

void ConfirmFinishCrossServer(const std::string& text) {
  ask(text, [] { CrossServer::getInstance().goHome(); });
}
