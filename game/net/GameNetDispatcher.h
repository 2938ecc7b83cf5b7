#pragma once

#include "launch/framework/net/NetWork.h"

struct NetState {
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
};

// Registers a service's functions for what the server sends. The connection makes each service's handler object anew.
class ServerMessages {
 public:
  ServerMessages(const std::string& message, Own<MessageHandler> (*make)());  // a second one stops the start

 private:
  friend class GameNetDispatcher;
  static std::map<std::string, Own<MessageHandler> (*)()>& all();
};

// Handles one kind of message with a function.
template <class M, void (*HANDLE)(const M&)>
struct On : MessageHandler {
  On() { register_(&On::handle, this); }
  void handle(const M& message) { HANDLE(message); }
  static Own<MessageHandler> create() { return make<On>(); }
};
#define ON_SERVER_MESSAGE(Type, handle) static const ServerMessages on_##Type(#Type, &On<Type, handle>::create)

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
