#include "game/logic/login/LoginSystem.h"

#include <algorithm>
#include <cstdlib>

#include "engine/core/Text.h"
#include "engine/files/Files.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/login/Secrets.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/net/Build.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Invitation.h"
#include "game/net/ServerTime.h"
#include "launch/Build.h"
#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"
#include "launch/precedure/VersionUpdatePrecedure.h"
#include "rules/Names.h"

namespace {

constexpr auto REMEMBERED = "login.ini", ACCOUNTS = "accounts";  // the last one in each realm

// The realm may be newer than when the launcher asked, and the prices that are agreed to here would not be those that
// are paid there. Nor would they be where somebody else has delivered his own texts and then named this realm: it tells
// its build because it delivers none. A cross-server has a host of its own.
void onBuild(const G2C_BUILD& realm) {
  if ((realm.build == BUILD && !LaunchHelper::getInstance().isDelivering()) || CrossServer::getInstance().homeOfGuest())
    return;
  GameNetDispatcher::getInstance().disconnect();
  GameNetDispatcher::getInstance().onTcpClose({LoginSystem::OTHER_BUILD});
}
ON_SERVER_MESSAGE(G2C_BUILD, onBuild);

void onRoleList(const G2C_ROLE_LIST& list) {
  LoginSystem::getInstance().onRoles(list);
  FireEvent(ROLE_LIST, list);
}
ON_SERVER_MESSAGE(G2C_ROLE_LIST, onRoleList);

ON_SERVER_MESSAGE(G2C_LOGIN_QUEUE, announce<LOGIN_QUEUE>);

void onHeroInfo(const G2C_HERO_INFO& info) {
  Value changed = Value::record({});
  for (const auto& property : info.changed) changed.names()[property.name] = readJson(property.value).value_or(Value());
  // Other servers name a pet that the hero looks like.
  const PetTemplate* looks = PetSystem::getInstance().config(int(changed["body"].whole()));
  if (looks) changed.names()["model"] = looks->model - heroArt(0);
  SetHeroProperties(changed);
}
ON_SERVER_MESSAGE(G2C_HERO_INFO, onHeroInfo);

// Tells the platform who plays, for its friends and pages.
void tellPlatform(const char* what) {
  SdkHelper::getInstance().callSdk(
      what, SdkHelper::formatSdkArgs({{"roleId", GetHeroProperty(HERO_ID)},
                                      {"roleName", GetHeroProperty(HERO_NAME)},
                                      {"roleLevel", GetHeroProperty(HERO_LEVEL)},
                                      {"serverName", LoginSystem::getInstance().server().name}}));
}

void onEnterGame(const G2C_ENTER_GAME& message) {
  SetServerTime(message.serverTime);
  // On the way to another server it is the same hero, whatever that one says.
  if (PrecedureManager::getInstance().getCurrentPrecedureId() != PRECEDURE_GAME)
    Config::getInstance().setRole(format("%s", GetHeroProperty(HERO_CREATED)));
  SDKAnalyzer(SdkEventDefine::ENTER_GAMESVR_FINISH);
  SDKAnalyzer(SdkEventDefine::GAME_LOADING_BEGIN);
  PrecedureManager::getInstance().changePrecedure(PRECEDURE_GAME);
  SDKAnalyzer(SdkEventDefine::GAME_LOADING_FINISH);
  tellPlatform(SdkFunctionDefine::OnEnterGame);
  tellPlatform(SdkFunctionDefine::SetPlayerInfo);
  FireEvent(HERO_ENTER_GAME);
  FireEvent(PLAYER_CREAT_TIME);
}
ON_SERVER_MESSAGE(G2C_ENTER_GAME, onEnterGame);

struct ToldTime : Singleton<ToldTime> {
  int64_t late = 0;  // seconds by which the server's word lay behind, the last time
};

// A message that a dead line has held up tells an old time. But when a clock was set back, there or here, the next
// message is just as late.
void onServerTime(const G2C_SERVER_TIME& message) {
  constexpr int64_t ON_THE_WAY = 2;  // seconds; a countdown that follows each delay would stumble
  if (message.zone != UNKNOWN_ZONE) Engine::current().clock.moveTo(message.serverTime, message.zone);
  const int64_t now = GetServerTime();
  const int64_t late = message.serverTime < now ? now - std::max<int64_t>(message.serverTime, 0) : 0;
  const int64_t before = std::exchange(ToldTime::getInstance().late, late);
  const bool isSetBack = late > ON_THE_WAY && std::abs(late - before) <= ON_THE_WAY;
  if (isSetBack || message.serverTime > now + ON_THE_WAY) SetServerTime(message.serverTime);
}
ON_SERVER_MESSAGE(G2C_SERVER_TIME, onServerTime);

void onServerZones(const G2C_SERVER_ZONES& message) {
  std::vector<engine::ZoneChange> changes;
  for (const ClockChange& change : message.changes) changes.push_back({change.time, change.zone});
  Engine::current().clock.follow(std::move(changes));
}
ON_SERVER_MESSAGE(G2C_SERVER_ZONES, onServerZones);

}  // namespace

std::string titleOf(const LoginSystem::Server& server) {
  return isOwnRealm() ? Localize_cns("LOGIN_OWN_REALM") : server.name;
}

// The servers come with the version. Where the launcher does not ask for that, they are asked for here.
LoginSystem::LoginSystem() {
  const LaunchHelper& launcher = LaunchHelper::getInstance();
  if (!launcher.isCheckUpdate() && launcher.isCheckServerList()) HttpHelper_request(versionAddress(), this, 0);
}

void LoginSystem::onHttpResponse(const std::string&, const std::string& body, int) {
  LaunchHelper::getInstance().parse(body);
  server_.reset();
  FireEvent(SERVER_LIST);
}

std::vector<LoginSystem::Server> LoginSystem::servers() const {
  // Any host may name his, and would fill the title with them, or the player's notes.
  constexpr size_t MOST = 2000, LONGEST_NAME = 100, LONGEST_PLACE = 253;
  std::vector<Server> servers;
  fromValue(SdkHelper::getInstance().getServerConfigDef("servers"), servers);
  if (servers.size() > MOST) servers.resize(MOST);
  for (Server& server : servers) {
    server.name = engine::firstSigns(seenOf(server.name), LONGEST_NAME);
    if (server.name.empty()) server.name = Localize_cns("LOGIN_UNNAMED_SERVER");
    if (server.address.size() > LONGEST_PLACE) server.address.clear();
  }
  return servers;
}

std::optional<LoginSystem::Server> LoginSystem::getServerConfigInfoById(int id) const {
  const auto all = servers();
  for (size_t i = 0; i < all.size(); ++i)
    if ((all[i].id ? all[i].id : int(i) + 1) == id) return all[i];
  return std::nullopt;
}

// The server where the player was last. Its host may have renamed it, or moved it.
static const LoginSystem::Server* lastOf(const std::vector<LoginSystem::Server>& all) {
  const auto kept = [](const char* key) { return Engine::current().files.iniText(REMEMBERED, "login", key, ""); };
  const auto there = std::ranges::find(all, kept("place"), &placeOf);
  return there != all.end() ? &*there : findBy(all, &LoginSystem::Server::name, kept("server"));
}

const LoginSystem::Server& LoginSystem::server() {
  if (!server_) {
    SDKAnalyzer(SdkEventDefine::SERVER_LIST_BEGIN);
    const auto all = servers();
    SDKAnalyzer(SdkEventDefine::SERVER_LIST_FINISH);
    const Server* last = lastOf(all);
    server_ = last ? *last : all.empty() ? Server{.name = Localize_cns("LOGIN_UNNAMED_SERVER")} : all[0];
  }
  return *server_;
}

void LoginSystem::choose(const Server& server) {
  server_ = server;
  GameNetDispatcher& net = GameNetDispatcher::getInstance();
  if (net.isAlive()) net.disconnect();  // when the client ends on another server, the net has gone already
}

void LoginSystem::leave() {
  GameNetDispatcher::getInstance().disconnect();
  FireEvent(LOGIN_LEFT);
}

std::string LoginSystem::namedAccount() const { return account_.empty() ? lastAccount() : account_; }

std::string LoginSystem::lastAccount() const {
  Files& files = Engine::current().files;
  const std::string ofAll = files.iniText(REMEMBERED, "login", "account", "");  // there was one for all realms
  return files.iniText(REMEMBERED, ACCOUNTS, hostName(), ofAll);
}

void LoginSystem::onRoles(const G2C_ROLE_LIST& list) {
  isGivenUp_ = false;
  const bool isNew = isUnderWay<C2G_CREATE_ROLE>();
  if (!isNew) SDKAnalyzer(SdkEventDefine::BRIDGE_FINISH);
  if (list.roles.empty()) return;
  remember();
  if (!isNew) return;
  SDKAnalyzer(SdkEventDefine::CREATE_ROLE_FINISH);
  const auto& role = list.roles[0];
  SdkHelper::getInstance().callSdk(
      SdkFunctionDefine::OnCreateRole,
      SdkHelper::formatSdkArgs({{"roleName", role.name}, {"roleLevel", role.level}, {"serverName", server().name}}));
}

bool LoginSystem::isListed() {
  const auto all = servers();
  return all.empty() || findBy(all, &Server::name, server().name);
}

void LoginSystem::remember() {
  Files& files = Engine::current().files;
  files.setIni(REMEMBERED, ACCOUNTS, hostName(), account_);
  if (isListed()) {
    files.setIni(REMEMBERED, "login", "server", server().name);
    files.setIni(REMEMBERED, "login", "place", placeOf(server()));
  }
  files.flushIni(REMEMBERED);
}

bool LoginSystem::isKnownToPlatform() { return SdkHelper::getInstance().getSdkMode() == ThirdPartySDK; }

void LoginSystem::loginByPlatform() {
  SDKAnalyzer(SdkEventDefine::ACCOUNT_AUTH_BEGIN);
  SdkHelper::getInstance().authToSdk(Value::record({{"server", server().name}}), {&LoginSystem::onPlatformLogin, this});
}

// The platform tells the player itself why it does not know him.
void LoginSystem::onPlatformLogin(int code, const Value& answer) {
  SDKAnalyzer(SdkEventDefine::ACCOUNT_AUTH_FINISH);
  const std::string account = format("%s", answer["account"]);
  if (code == 0 && !answer["account"].isNothing()) login(account, answer["token"].text());
}

void LoginSystem::login(const std::string& account, const std::string& secret) {
  // An answer that is still on its way to another account would be taken for this one's.
  if (isGivenUp_ && account != account_) GameNetDispatcher::getInstance().disconnect();
  account_ = account;
  secret_ = secret;
  isGivenUp_ = false;
  if (GameNetDispatcher::getInstance().isConnect()) return sendLogin();
  FireEvent(MSG_WAIT_BEGIN, loginWait());
  if (!std::exchange(waiting_, true)) RegisterEvent(GAME_NET_CONNECT, &LoginSystem::onConnect, this);
  SDKAnalyzer(SdkEventDefine::LOGIN_CONNET_BEGIN);
  GameNetDispatcher::getInstance().connect(server().address, server().port);
}

void LoginSystem::loginAgain() { login(account_, secret_); }

void LoginSystem::createRole(const std::string& name, int model) {
  Send<C2G_CREATE_ROLE>({.name = name, .model = model});
  waitForServer();
}

void LoginSystem::enterGame() {
  SDKAnalyzer(SdkEventDefine::ENTER_GAMESVR_BEGIN);
  Send<C2G_ENTER_GAME>();
  waitForServer();
}

// Whoever gets no answer is told which server is silent.
void LoginSystem::waitForServer() { holdPlayer({.unanswered = {&LoginSystem::tellUnreachable, this}}); }
MsgWait LoginSystem::loginWait() {
  return {.text = Localize_cns("LOGIN_WAIT"), .lockInput = true, .unanswered = {&LoginSystem::giveUp, this}};
}

// Enters the server's account by the one on this device, or that of the platform.
void LoginSystem::sendLogin() {
  SDKAnalyzer(SdkEventDefine::BRIDGE_BEGIN);
  const Server* home = CrossServer::getInstance().homeOfGuest();
  const std::string word = home ? "" : invitation();  // a cross-server has a host of its own
  if (!word.empty()) Send<C2G_INVITATION>({word});
  Send<C2G_LOGIN>({.account = account_, .secret = secret_.empty() ? secretOf(account_, server(), home) : secret_});
  holdPlayer(loginWait());
}

void LoginSystem::onConnect(const NetState& state) {
  SDKAnalyzer(SdkEventDefine::LOGIN_CONNET_FINISH);
  state.code == 0 ? sendLogin() : tellUnreachable();
}

// The answer may come all the same, and is welcome.
void LoginSystem::giveUp() {
  isGivenUp_ = true;
  tellUnreachable();
}

void LoginSystem::tellUnreachable() {
  const std::string name = isListed() ? titleOf(server()) : Localize_cns("LOGIN_CROSS_SERVER");
  MsgSystem::ConfirmDialog_YES(Localize_cns("LOGIN_NO_CONNECTION", name));
  FireEvent(LOGIN_UNANSWERED);
}
