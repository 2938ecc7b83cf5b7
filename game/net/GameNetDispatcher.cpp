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

GameNetDispatcher::GameNetDispatcher() {
  Own<MessageHandler> handler = make<MessageHandler>();
  for (const auto& [id, hear] : ServerMessage::all()) handler->register_(id, {hear, handler.get()});
  addMessageHandle(std::move(handler));
}

// No question outlives the connection that it was asked on.
void GameNetDispatcher::onTcpConnect(const TcpConnectMessage& message) {
  endQuestions();
  if (!message.success) FireEvent(MSG_WAIT_END);
  NetDispatcher::onTcpConnect(message);
  FireEvent(GAME_NET_CONNECT, {.code = message.code});
}

void GameNetDispatcher::onTcpClose(const TcpCloseMessage& message) {
  endQuestions();
  FireEvent(MSG_WAIT_END);
  NetDispatcher::onTcpClose(message);
  FireEvent(GAME_NET_CLOSE, {.code = message.code});
}

void GameNetDispatcher::disconnect() {
  NetDispatcher::disconnect();
  endQuestions();
}

void GameNetDispatcher::endQuestions() {
  isOurRealm_ = false;
  door_ = 0;
  answerUpTo(questions_);
}

void GameNetDispatcher::onTcpRecv(MessageBase& message) {
  hears_ = true;
  const auto heard = [this, before = questions_] {
    hears_ = false;
    if (!isOurRealm_) answerUpTo(before);
  };
  Engine::current().afterwards(Handler<>(heard, this));  // also when something stumbles
  NetDispatcher::onTcpRecv(message);
}

// What the client orders as it hears the server is no second tap: it may go on with what was just answered.
const GameNetDispatcher::Question* GameNetDispatcher::sameOrder(const Question& order) const {
  constexpr int64_t PAUSE_MS = 1000;  // a server that tells of no answer may never give this one
  if (hears_) return nullptr;
  const auto same = std::ranges::find_if(unanswered_, [&](const Question& sent) {
    return sent.id == order.id && sent.order == order.order && (isOurRealm_ || sent.askedAt + PAUSE_MS > order.askedAt);
  });
  return same == unanswered_.end() ? nullptr : &*same;
}

void GameNetDispatcher::sendPacket(const MessageBase& message) {
  question_ = 0;
  if (!isConnect()) return NetDispatcher::sendPacket(message);
  Question asked{.id = message.messageId, .askedAt = GetCurMillSec()};
  if (message.isOrder()) {
    PacketWriter writer;
    message.pack(writer);
    asked.order = writer.body();
    if (const Question* same = sameOrder(asked)) {
      question_ = same->number;
      return tip("OPERATION_TOO_BUSY_TRY_LATER");
    }
  }
  if (isOurRealm_ || !message.isOurs()) question_ = asked.number = ++questions_;
  unanswered_.push_back(std::move(asked));
  if (!isOurRealm_ && !patience_.isLive()) patience_.start(1000, &GameNetDispatcher::giveUp, this);
  NetDispatcher::sendPacket(message);
  if (message.isDoor()) waitForAnswer({});
}

bool GameNetDispatcher::isAnswered(int question) const {
  return !question || std::ranges::find(unanswered_, question, &Question::number) == unanswered_.end();
}

void GameNetDispatcher::onAnswered(uint16_t id) {
  isOurRealm_ = true;
  const auto oldest = std::ranges::find(unanswered_, id, &Question::id);
  if (oldest == unanswered_.end()) return;
  unanswered_.erase(oldest);
  if (isAnswered(awaited_)) door_ = 0;
  tellOfAnswer();
}

void GameNetDispatcher::answerUpTo(int question) {
  if (std::erase_if(unanswered_, [&](const Question& asked) { return asked.number <= question; })) tellOfAnswer();
}

void GameNetDispatcher::tellOfAnswer() {
  if (awaited_ && isAnswered(awaited_)) {
    awaited_ = 0;
    FireEvent(MSG_WAIT_END);
  }
  FireEvent(SERVER_ANSWERED);
}

// Other servers may leave a question without any word. Ours answers each, however long the way is.
void GameNetDispatcher::giveUp() {
  constexpr int64_t PATIENCE_MS = 10'000;
  if (isOurRealm_ || unanswered_.empty()) return patience_.stop();
  const int64_t since = GetCurMillSec() - PATIENCE_MS;
  if (std::erase_if(unanswered_, [&](const Question& asked) { return asked.askedAt <= since; }))
    FireEvent(SERVER_ANSWERED);
}

void GameNetDispatcher::waitForAnswer(MsgWait wait) {
  if (isAnswered(question_)) return;
  awaited_ = std::max(awaited_, question_);
  door_ = std::ranges::find(unanswered_, question_, &Question::number)->id;
  const auto giveUp = [this, unanswered = std::exchange(wait.unanswered, {})] {
    awaited_ = door_ = 0;
    unanswered();
  };
  wait.unanswered = {giveUp, this};
  FireEvent(MSG_WAIT_BEGIN, std::move(wait));
}

bool GameNetDispatcher::isWaitedFor(uint16_t id) const { return door_ == id; }

void waitForAnswer(MsgWait wait) { GameNetDispatcher::getInstance().waitForAnswer(std::move(wait)); }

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

void onResult(const G2C_RESULT& message) { MsgSystem::NetTipsHandler(message.code, argumentsOf(message.arguments)); }
ON_SERVER_MESSAGE(G2C_RESULT, onResult);

void onAnswered(const G2C_ANSWERED& message) { GameNetDispatcher::getInstance().onAnswered(uint16_t(message.message)); }
ON_SERVER_MESSAGE(G2C_ANSWERED, onAnswered);

void onLoginElsewhere(const G2C_LOGIN_ELSEWHERE&) {
  GameNetDispatcher::getInstance().disconnect();
  GameNetDispatcher::getInstance().onTcpClose({NetState::TAKEN_OVER});
}
ON_SERVER_MESSAGE(G2C_LOGIN_ELSEWHERE, onLoginElsewhere);

}  // namespace
