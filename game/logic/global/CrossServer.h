#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "game/logic/login/LoginSystem.h"
#include "game/logic/role/Account.h"
#include "game/net/GameNetDispatcher.h"

inline constexpr Event<NoArgs> SERVER_LEFT{"SERVER_LEFT"};  // for another one, on which the hero goes on

// Some activities run on a server of their own. The player goes there and comes back as the same hero.
class CrossServer : public OfAccount<CrossServer> {
 public:
  const std::string& activity() const { return activity_; }  // empty at home
  bool isOnTheWay() const { return expects_; }               // to the next server
  const LoginSystem::Server* homeOfGuest() const;  // nothing where he is at home, or his own server plays host
  void travel(const LoginSystem::Server& server, const std::string& activity);
  void goHome();

 protected:
  void destory() override;

 private:
  void expect(bool on);  // the next server's answers
  void onRoles();
  void onRefused();
  void onEntered() { expect(false); }
  void giveRoom();
  void startAgain();
  bool expects_ = false, isKnown_ = false;  // to the next server
  std::string activity_;
  std::optional<LoginSystem::Server> home_;
};

// Registers the room that the hero has on a cross-server while he takes part in nothing else there.
struct RegisterRoomAbroad {
  RegisterRoomAbroad(const char* activity, std::string_view window);
};

bool IsInGlobalActvity(const std::string& name = {});  // any activity, or just this one
// Without an address the hero's own server plays host.
void ConfirmBeginCrossServer(const std::string& address, int port, const std::string& activity);
void ConfirmFinishCrossServer(const std::string& text);  // asks first

// The server has told where an activity is held. Whoever has not asked, or has given up waiting, stays.
template <class Door, class Place>
void followTo(const Place& place, const std::string& activity) {
  if (GameNetDispatcher::getInstance().isWaitedFor(messageIdOf<Door>))
    ConfirmBeginCrossServer(place.address, place.port, activity);
}
