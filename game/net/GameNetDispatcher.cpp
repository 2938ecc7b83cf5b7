#include "game/net/GameNetDispatcher.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/Arguments.h"
#include "game/net/Login.h"
#include "launch/framework/Timer.h"

std::map<uint16_t, ServerMessage::Hear>& ServerMessage::all() {
  static std::map<uint16_t, Hear> functions;
  return functions;
}

ServerMessage::ServerMessage(uint16_t id, const char* name, Hear hear) {
  if (all().emplace(id, hear).second) return;
  std::fprintf(stderr, "two functions handle the message %s\n", name);
  std::exit(1);
}

namespace {

// What the client orders as it hears the server is no second tap: it may go on with what was just answered.
struct Hearing : Singleton<Hearing> {
  bool isOn = false;
};

}  // namespace

GameNetDispatcher::GameNetDispatcher() {
  Own<MessageHandler> handler = make<MessageHandler>();
  for (const auto& [id, hear] : ServerMessage::all()) handler->register_(id, {hear, handler.get()});
  addMessageHandle(std::move(handler));
}

// No order outlives the connection that it waits for.
void GameNetDispatcher::onTcpConnect(const TcpConnectMessage& message) {
  orders_.clear();
  isOurRealm_ = false;
  NetDispatcher::onTcpConnect(message);
  FireEvent(GAME_NET_CONNECT, {.code = message.code});
}

void GameNetDispatcher::onTcpClose(const TcpCloseMessage& message) {
  NetDispatcher::onTcpClose(message);
  FireEvent(MSG_WAIT_END);
  FireEvent(GAME_NET_CLOSE, {.code = message.code});
}

// Other servers do not tell of orders, and answer them all the same.
void GameNetDispatcher::onTcpRecv(MessageBase& message) {
  if (!isOurRealm_) orders_.clear();
  Hearing::getInstance().isOn = true;
  Engine::current().afterwards([] { Hearing::getInstance().isOn = false; });  // also when something stumbles
  NetDispatcher::onTcpRecv(message);
}

bool GameNetDispatcher::isRepeated(const MessageBase& order) {
  constexpr int64_t PAUSE_MS = 1000;  // a server that tells of no order may never answer this one
  PacketWriter writer;
  order.pack(writer);
  std::vector<Order>& waiting = orders_[order.messageId];
  const int64_t now = GetCurMillSec();
  if (!isOurRealm_) std::erase_if(waiting, [&](const Order& sent) { return sent.sentAt + PAUSE_MS <= now; });
  const bool isThere = std::ranges::find(waiting, writer.body(), &Order::packed) != waiting.end();
  if (isThere && !Hearing::getInstance().isOn) return true;
  waiting.push_back({writer.body(), now});
  return false;
}

void GameNetDispatcher::sendPacket(const MessageBase& message) {
  const bool isHeld = isConnect() && message.isOrder() && isRepeated(message);
  willAnswer_ = isConnect() && !isHeld && (isOurRealm_ || !message.isOurs());
  questions_ += willAnswer_;
  if (!isHeld) return NetDispatcher::sendPacket(message);
  tip("OPERATION_TOO_BUSY_TRY_LATER");
}

void GameNetDispatcher::endOrder(uint16_t id) {
  isOurRealm_ = true;
  std::vector<Order>& waiting = orders_[id];
  if (!waiting.empty()) waiting.erase(waiting.begin());
}

void waitForAnswer() {
  if (GameNetDispatcher::getInstance().willAnswer()) FireEvent(MSG_WAIT_BEGIN);
}

std::vector<Value> argumentsOf(const std::vector<std::string>& words) {
  std::vector<Value> arguments;
  for (const std::string& text : words) {
    const auto number = readWhole(text);
    const bool isNumber = number && std::to_string(*number) == text;  // a player may be called "007"
    arguments.push_back(isNumber ? Value(*number) : text.empty() ? text : XmlConverter::escape(text));
  }
  return arguments;
}

namespace {

// A refusal is an answer too.
void onResult(const G2C_RESULT& message) {
  FireEvent(MSG_WAIT_END);
  MsgSystem::NetTipsHandler(message.code, argumentsOf(message.arguments));
}
ON_SERVER_MESSAGE(G2C_RESULT, onResult);

void onOrderHeard(const G2C_ORDER_HEARD& message) {
  GameNetDispatcher::getInstance().endOrder(uint16_t(message.order));
}
ON_SERVER_MESSAGE(G2C_ORDER_HEARD, onOrderHeard);

void onLoginElsewhere(const G2C_LOGIN_ELSEWHERE&) {
  GameNetDispatcher::getInstance().disconnect();
  GameNetDispatcher::getInstance().onTcpClose({NetState::TAKEN_OVER});
}
ON_SERVER_MESSAGE(G2C_LOGIN_ELSEWHERE, onLoginElsewhere);

}  // namespace
