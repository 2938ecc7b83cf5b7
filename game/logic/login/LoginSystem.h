#pragma once

#include <string>

#include "game/logic/message/MsgWait.h"
#include "game/net/Login.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/net/HttpHelper.h"

inline constexpr Event<G2C_ROLE_LIST> ROLE_LIST{"ROLE_LIST"};
inline constexpr Event<NoArgs> SERVER_LIST{"SERVER_LIST"};
inline constexpr Event<NoArgs> LOGIN_LEFT{"LOGIN_LEFT"};
inline constexpr Event<G2C_LOGIN_QUEUE> LOGIN_QUEUE{"LOGIN_QUEUE"};
inline constexpr Event<NoArgs> LOGIN_UNANSWERED{"LOGIN_UNANSWERED"};  // the player has been told

// The way from the launcher to the map: which server, which account, which role.
class LoginSystem : public Singleton<LoginSystem>, public HttpListener {
 public:
  LoginSystem();
  struct Server {
    std::string name, address;
    int port = 0, id = 0;  // without one, its place in the list, from 1 on
    FIELDS(name, address, port, id)
  };

  static constexpr int OTHER_BUILD = -2;  // why a connection ended, beside those of NetState

  std::vector<Server> servers() const;  // as the version service names them
  std::optional<Server> getServerConfigInfoById(int id) const;
  const Server& server();
  void choose(const Server& server);
  void leave();  // back to the title, where another account may be named
  void login(const std::string& account, const std::string& secret = {});  // connects first, when that is needed
  void loginAgain();                // whoever plays, on the server that is chosen now
  static bool isKnownToPlatform();  // which has accounts of its own
  void loginByPlatform();
  void createRole(const std::string& name, int model);
  void enterGame();
  std::string namedAccount() const;              // the last one, whatever came of it
  std::string lastAccount() const;               // that has a hero
  bool isGivenUp() const { return isGivenUp_; }  // the player knows that the server is silent
  void onRoles(const G2C_ROLE_LIST& list);
  void tellUnreachable();

 private:
  void onHttpResponse(const std::string& address, const std::string& body, int tag) override;
  void onHttpError(const std::string&, int, int) override {}  // there is none to choose
  void onConnect(const struct NetState& state);
  void sendLogin();
  void giveUp();
  bool isListed();  // the server; no cross-server is
  void waitForServer();
  MsgWait loginWait();
  void onPlatformLogin(int code, const Value& answer);
  std::optional<Server> server_;
  std::string account_, secret_;
  bool waiting_ = false, isGivenUp_ = false;
  void remember();
};

std::string titleOf(const LoginSystem::Server& server);  // as players read it, who may have a realm of their own
inline std::string placeOf(const LoginSystem::Server& server) {
  return server.address + ":" + std::to_string(server.port);
}
