#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/net/Network.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/net/MessageFactory.h"

struct TcpConnectMessage {
  bool success;
  int code;
};
struct TcpCloseMessage {
  int code;
};

class TcpListener : public Object {
 public:
  virtual void onTcpConnect(const TcpConnectMessage& message) {}
  virtual void onTcpClose(const TcpCloseMessage& message) {}
  virtual void onTcpRecv(MessageBase& message) {}
};

// Ciphers one packet's body; the game sets a pair when the server asks for it.
using Cipher = std::function<std::string(std::string body)>;

// One connection that carries messages.
class NetWork : public Object {
 public:
  NetWork();
  void connect(const std::string& address, int port) { connection_->connect(address, port); }
  void disconnect() { connection_->disconnect(); }
  bool isConnect() const { return connection_->isConnected(); }
  void setListener(TcpListener* listener) { mListener = listener; }
  void setEncrypt(Cipher encrypt, Cipher decrypt);
  void sendPacket(const MessageBase& message);

  struct Stat {
    std::string name;
    size_t len = 0, times = 0;
  };

 private:
  void _onRecv(const std::string& packet);
  Own<Connection> connection_;
  Ref<TcpListener> mListener;
  Cipher encrypt_, decrypt_;
};

// What has been received, by message id, while the switch "net_stat" is on.
struct NetStatistics : Singleton<NetStatistics> {
  bool on = false;
  std::map<uint16_t, NetWork::Stat> g_NetStatList;
};

class NetSystem : public Singleton<NetSystem> {
 public:
  NetWork& createNetWork() { return *mNetWorkList.emplace_back(make<NetWork>()); }
  void closeNetWork(NetWork& network);

 private:
  std::vector<Own<NetWork>> mNetWorkList;
};

class NetDispatcher;

// Maps message kinds to the functions that handle them.
class MessageHandler : public Object {
 public:
  template <class M, class T>
  void register_(void (T::*handle)(const M&), T* object) {
    register_(messageIdOf<M>, {[handle, object](MessageBase& m) { (object->*handle)(asMessage<M>(m).data); }, object});
  }
  void register_(uint16_t id, Handler<MessageBase&> handle) { mHandles[id] = std::move(handle); }
  bool canAcceptMessage(uint16_t id) const { return mHandles.contains(id); }
  void acceptMessage(NetDispatcher& dispatcher, MessageBase& message);
  virtual void onTcpConnect(NetDispatcher& dispatcher, const TcpConnectMessage& message) {}
  virtual void onTcpClose(NetDispatcher& dispatcher, const TcpCloseMessage& message) {}

 private:
  std::map<uint16_t, Handler<MessageBase&>> mHandles;
};

struct GetMessageEvent {
  MessageBase* message = nullptr;
};
inline constexpr Event<GetMessageEvent> GET_MESSAGE{"GET_MESSAGE"};
inline constexpr Event<NoArgs> SERVER_TOLD{"SERVER_TOLD"};  // a message has been handled: anything may be different now

// A connection with the handlers of what arrives on it. Their message kinds do not overlap.
class NetDispatcher : public TcpListener {
 public:
  NetDispatcher();
  void connect(const std::string& address, int port) { mNetWork->connect(address, port); }
  void disconnect() { mNetWork->disconnect(); }
  bool isConnect() const { return mNetWork && mNetWork->isConnect(); }
  NetWork& getNetWork() { return *mNetWork; }
  virtual void sendPacket(const MessageBase& message);
  void setEnable(bool on) { bEnable = on; }  // off: what is sent is dropped
  void addMessageHandle(Own<MessageHandler> handler) { handlers_.push_back(std::move(handler)); }

  void onTcpConnect(const TcpConnectMessage& message) override;
  void onTcpClose(const TcpCloseMessage& message) override;
  void onTcpRecv(MessageBase& message) override;

 protected:
  void destory() override;

 private:
  Ref<NetWork> mNetWork;
  std::vector<Own<MessageHandler>> handlers_;
  bool bEnable = true;
};
