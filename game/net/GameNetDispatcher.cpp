/*
 * Keeps a list of what was sent to the game server and not answered yet, and passes what arrives
 * to the registered functions. sendPacket gives each message a number and adds it to the list;
 * G2C_ANSWERED, the end of a connection or thirty seconds of silence take it out again. Each such
 * removal goes through tellOfAnswer, which frees a waiting player and fires SERVER_ANSWERED.
 */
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
  // Made at the first call, because static objects in other source files register here before
  // main, in no fixed order.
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
  Engine::current().gui.root().also(GuiEvent::Hasty, &tellOfHaste);
}

// No question outlives the connection that it was asked on.
void GameNetDispatcher::onTcpConnect(const TcpConnectMessage& message) {
  // Comes before the base class and the event, so whoever hears of the new connection finds no old
  // question open.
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
  // The list is emptied before anyone is told, so isAnswered already holds for all of them; with
  // nothing open, no event fires.
  if (!std::exchange(unanswered_, {}).empty()) tellOfAnswer();
}

void GameNetDispatcher::onTcpRecv(MessageBase& message) {
  hears_ = true;
  Engine::current().afterwards(Handler<>([this] { hears_ = false; }, this));  // also when a handler fails
  NetDispatcher::onTcpRecv(message);
}

void GameNetDispatcher::sendPacket(const MessageBase& message) {
  // Numbers start at 1, so 0 is never found in the list and counts as answered: without a
  // connection holdPlayer returns at once.
  question_ = 0;
  if (!isConnect()) return NetDispatcher::sendPacket(message);
  Question asked{.id = message.messageId, .askedAt = GetCurMillSec()};
  const bool decides = message.isOrder() || message.isDoor();
  if (decides) {
    refuseHaste();
    NetPackWriter writer;
    message.pack(writer);
    asked.order = writer.body();
  }
  // What the client orders as it hears the server is no second tap: it may go on with what was just answered.
  if (decides && !hears_) {
    const auto same = std::ranges::find_if(unanswered_, [&](const Question& sent) {
      return message.isOrder() && sent.id == asked.id && sent.order == asked.order;
    });
    if (same != unanswered_.end()) {
      // The caller gets the number of the order under way, so a holdPlayer after this waits for
      // that one.
      question_ = same->number;
      return tip("OPERATION_TOO_BUSY_TRY_LATER");
    }
  }
  question_ = asked.number = ++questions_;
  if (decides && !message.isStep()) asked.place = Engine::current().gui.place();
  unanswered_.push_back(std::move(asked));
  if (!patience_.isLive()) patience_.start(1000, &GameNetDispatcher::forget, this);
  NetDispatcher::sendPacket(message);
  // Needs question_ and the list entry from above, else there would be nothing to wait for.
  if (message.isDoor()) holdPlayer({});
}

const GameNetDispatcher::Question* GameNetDispatcher::find(int question) const {
  return findBy(unanswered_, &Question::number, question);
}

bool GameNetDispatcher::isUnderWay(uint16_t id) const { return findBy(unanswered_, &Question::id, id); }

void GameNetDispatcher::onAnswered(uint16_t id) {
  // Answers name only the kind of message, so of two open questions with the same id the one sent
  // first is closed.
  const auto oldest = std::ranges::find(unanswered_, id, &Question::id);
  if (oldest == unanswered_.end()) return;
  if (oldest->place) Engine::current().gui.answered(oldest->place);
  unanswered_.erase(oldest);
  tellOfAnswer();
}

// Gives up the questions that a server may have forgotten: over a connection that still lives, no answer takes longer.
void GameNetDispatcher::forget() {
  constexpr int64_t PATIENCE_MS = 30'000;
  const int64_t since = GetCurMillSec() - PATIENCE_MS;
  // Checked once a second: what was asked at 0 ms goes at the first tick from 30,000 ms on.
  if (std::erase_if(unanswered_, [&](const Question& asked) { return asked.askedAt <= since; })) tellOfAnswer();
  if (unanswered_.empty()) patience_.stop();
}

void GameNetDispatcher::tellOfAnswer() {
  if (awaited_ && isAnswered(awaited_)) {
    // Cleared before the event, so a listener that calls holdPlayer starts a new wait that stays.
    awaited_ = 0;
    FireEvent(MSG_WAIT_END);
  }
  FireEvent(SERVER_ANSWERED);
}

void GameNetDispatcher::holdPlayer(MsgWait wait) {
  if (isAnswered(question_)) return;
  // The newer question wins, so an earlier answer doesn't end the wait.
  awaited_ = std::max(awaited_, question_);
  // Takes the caller's own callback out first, since the next line puts this wrapper in its place.
  const auto giveUp = [this, unanswered = std::exchange(wait.unanswered, {})] {
    awaited_ = 0;
    unanswered ? unanswered() : tip("SERVER_SILENT");
  };
  wait.unanswered = {giveUp, this};
  wait.lockInput = true;  // else a second touch gets through before the mark shows
  FireEvent(MSG_WAIT_BEGIN, std::move(wait));
}

bool GameNetDispatcher::isWaitedFor(uint16_t id) const {
  const Question* door = find(awaited_);
  return door && door->id == id;
}

void holdPlayer(MsgWait wait) { GameNetDispatcher::getInstance().holdPlayer(std::move(wait)); }

std::vector<Value> argumentsOf(const std::vector<std::string>& words) {
  std::vector<Value> arguments;
  for (const std::string& text : words) {
    const auto number = readWhole(text);
    // "42" becomes a number; "007" reads as 7, which prints as "7", so it stays text and is
    // escaped.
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
  // Called by hand to give listeners of GAME_NET_CLOSE the code TAKEN_OVER; the questions have
  // ended by then, so SERVER_ANSWERED isn't fired twice.
  GameNetDispatcher::getInstance().onTcpClose({NetState::TAKEN_OVER});
}
ON_SERVER_MESSAGE(G2C_LOGIN_ELSEWHERE, onLoginElsewhere);

}  // namespace
