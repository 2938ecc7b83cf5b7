#pragma once

#include "launch/framework/Timer.h"
#include "launch/framework/net/NetWork.h"

struct NetState {
  static constexpr int TAKEN_OVER = -1;  // the account is played on another device
  int code = 0;
};
inline constexpr Event<NetState> GAME_NET_CONNECT{"GAME_NET_CONNECT"}, GAME_NET_CLOSE{"GAME_NET_CLOSE"};
inline constexpr Event<NoArgs> SERVER_ANSWERED{"SERVER_ANSWERED"};  // a question: all that it leads to has been heard

// The connection to the game server, and what it has not answered yet. Each message that is sent is a question with a
// number of its own, and the server tells when it has answered it. Whoever waits for that asks here: news end no wait.
class GameNetDispatcher : public NetDispatcher {
 public:
  static GameNetDispatcher& getInstance() { return Run::current().instance<GameNetDispatcher>(); }
  GameNetDispatcher();
  void onTcpConnect(const TcpConnectMessage& message) override;
  void onTcpClose(const TcpCloseMessage& message) override;
  void onTcpRecv(MessageBase& message) override;
  void disconnect();
  void sendPacket(const MessageBase& message) override;  // but no order that waits for its answer already

  // The number of the last question; 0 when there is no connection. An order that was held back has the number of the
  // one before it, which is still under way.
  int question() const { return question_; }
  int questions() const { return questions_; }  // so far: the number of the newest
  bool isAnswered(int question) const { return !find(question); }
  bool isUnderWay(uint16_t id) const;    // such a message waits for its answer
  void holdPlayer(struct MsgWait wait);  // until what was sent last is answered
  bool isWaitedFor(uint16_t id) const;   // the player has sent such a message, and has not given it up
  void onAnswered(uint16_t id);

 private:
  struct Question {
    int number = 0;
    int place = 0;  // where the player has ordered it: `Gui::place`
    uint16_t id = 0;
    int64_t askedAt = 0;
    std::string order;  // as it was packed
  };
  const Question* find(int question) const;
  void forget();
  void endQuestions();
  void tellOfAnswer();

  std::vector<Question> unanswered_;  // the oldest first
  int questions_ = 0, question_ = 0;
  int awaited_ = 0;  // the question behind which the player waits
  bool hears_ = false;
  TimerOwner patience_;
};

// Registers a function for what the server sends.
class ServerMessage {
 public:
  using Hear = void (*)(MessageBase& message);
  ServerMessage(uint16_t id, const char* name, Hear hear);  // a second one stops the start
  template <class M, void (*HANDLE)(const M&)>
  static void call(MessageBase& message) {
    HANDLE(asMessage<M>(message).data);
  }

 private:
  friend class GameNetDispatcher;
  static std::map<uint16_t, Hear>& all();
};
#define ON_SERVER_MESSAGE(Type, handle) \
  static const ServerMessage on_##Type(messageIdOf<Type>, #Type, &ServerMessage::call<Type, handle>)

// What most messages are for: a service takes them in with its receive(), or an event tells the windows of them.
//   ON_SERVER_MESSAGE(G2C_SKYTOWER_KEY, passTo<SkyTower>);
//   ON_SERVER_MESSAGE(G2C_SKYTOWER_TOP_RANK, announce<SKYTOWER_TOP_RANK>);
template <class Service, class M>
void passTo(const M& message) {
  Service::getInstance().receive(message);
}
template <const auto& EVENT, class M>
void announce(const M& message) {
  if constexpr (std::is_same_v<decltype(EVENT), const Event<NoArgs>&>)
    FireEvent(EVENT);
  else
    FireEvent(EVENT, message);
}

// Fills the shared message object with these fields and sends it.
template <class M>
void Send(M fields = {}) {
  GetMessage<M>() = std::move(fields);
  GameNetDispatcher::getInstance().sendPacket(*GetMessage(messageIdOf<M>));
}
// The server has not answered such a message yet, whoever has sent it. For what a window shows meanwhile, and for news
// that are older than the player's choice: `if (isUnderWay<C2G_SPIN>()) return tip("OPERATION_TOO_BUSY_TRY_LATER");`
template <class... M>
bool isUnderWay() {
  return (GameNetDispatcher::getInstance().isUnderWay(messageIdOf<M>) || ...);
}
// Sends the shared object as it stands.
template <class M>
void SendGameMessage() {
  GameNetDispatcher::getInstance().sendPacket(*GetMessage(messageIdOf<M>));
}
