#include "game/logic/login/LoginSystem.h"

#include "engine/files/Files.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"

namespace {

constexpr auto REMEMBERED = "login.ini";

void onRoleList(const G2C_ROLE_LIST& list) {
  FireEvent(MSG_WAIT_END);
  if (!list.roles.empty()) LoginSystem::getInstance().remember();
  FireEvent(ROLE_LIST, list);
}
ON_SERVER_MESSAGE(G2C_ROLE_LIST, onRoleList);

ON_SERVER_MESSAGE(G2C_LOGIN_QUEUE, announce<LOGIN_QUEUE>);

void onHeroInfo(const G2C_HERO_INFO& info) {
  Value changed = Value::record({});
  for (const auto& property : info.changed) changed.names()[property.name] = readJson(property.value).value_or(Value());
  SetHeroProperties(changed);
}
ON_SERVER_MESSAGE(G2C_HERO_INFO, onHeroInfo);

void onEnterGame(const G2C_ENTER_GAME& message) {
  SetServerTime(message.serverTime);
  Config::getInstance().setRole(format("%s", GetHeroProperty(HERO_CREATED)));
  PrecedureManager::getInstance().changePrecedure(PRECEDURE_GAME);
  FireEvent(HERO_ENTER_GAME);
  FireEvent(PLAYER_CREAT_TIME);
}
ON_SERVER_MESSAGE(G2C_ENTER_GAME, onEnterGame);

}  // namespace

std::vector<LoginSystem::Server> LoginSystem::servers() const {
  std::vector<Server> servers;
  fromValue(SdkHelper::getInstance().getServerConfigDef("servers"), servers);
  return servers;
}

const LoginSystem::Server& LoginSystem::server() {
  if (!server_) {
    const auto all = servers();
    server_ = all.empty() ? Server{} : all[0];
  }
  return *server_;
}

void LoginSystem::choose(const Server& server) {
  server_ = server;
  GameNetDispatcher::getInstance().disconnect();
}

void LoginSystem::leave() { GameNetDispatcher::getInstance().disconnect(); }

std::string LoginSystem::lastAccount() const {
  return Engine::current().files.iniText(REMEMBERED, "login", "account", "");
}

void LoginSystem::remember() {
  Files& files = Engine::current().files;
  files.setIni(REMEMBERED, "login", "account", account_);
  files.flushIni(REMEMBERED);
}

void LoginSystem::login(const std::string& account) {
  account_ = account;
  FireEvent(MSG_WAIT_BEGIN, {.text = Localize_cns("LOGIN_WAIT")});
  if (GameNetDispatcher::getInstance().isConnect()) return Send<C2G_LOGIN>({.account = account});
  if (!std::exchange(waiting_, true)) RegisterEvent(GAME_NET_CONNECT, &LoginSystem::onConnect, this);
  GameNetDispatcher::getInstance().connect(server().address, server().port);
}

void LoginSystem::onConnect(const NetState& state) {
  if (state.code == 0) return Send<C2G_LOGIN>({.account = account_});
  FireEvent(MSG_WAIT_END);
  MsgSystem::ConfirmDialog_YES(Localize_cns("LOGIN_NO_CONNECTION", server().name));
}
