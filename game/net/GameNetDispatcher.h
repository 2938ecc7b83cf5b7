#pragma once

#include "launch/framework/net/NetWork.h"

struct NetState {
  static constexpr int TAKEN_OVER = -1;  // the account is played on another device
  int code = 0;
};
inline constexpr Event<NetState> GAME_NET_CONNECT{"GAME_NET_CONNECT"}, GAME_NET_CLOSE{"GAME_NET_CLOSE"};

// The connection to the game server.
class GameNetDispatcher : public NetDispatcher {
 public:
  static GameNetDispatcher& getInstance() { return Run::current().instance<GameNetDispatcher>(); }
  GameNetDispatcher();
  void onTcpConnect(const TcpConnectMessage& message) override;
  void onTcpClose(const TcpCloseMessage& message) override;
  void onTcpRecv(MessageBase& message) override;
  void sendPacket(const MessageBase& message) override;  // but no order that waits for its answer already
  bool willAnswer() const { return willAnswer_; }        // the server, to what was given to it last
  int questions() const { return questions_; }           // that it will answer, so far
  void endOrder(uint16_t id);

 private:
  struct Order {
    std::string packed;
    int64_t sentAt = 0;
  };
  bool isRepeated(const MessageBase& order);
  std::map<uint16_t, std::vector<Order>> orders_;  // those that wait for their answers, by kind, the oldest first
  bool isOurRealm_ = false;  // which tells when it has answered an order, and knows all that is OURS
  bool willAnswer_ = false;
  int questions_ = 0;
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
// Sends the shared object as it stands.
template <class M>
void SendGameMessage() {
  GameNetDispatcher::getInstance().sendPacket(*GetMessage(messageIdOf<M>));
}
