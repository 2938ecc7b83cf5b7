#pragma once

#include <condition_variable>
#include <memory>
#include <mutex>
#include <thread>

#include "engine/core/Loop.h"
#include "engine/net/Network.h"
#include "engine/net/Tcp.h"
#include "realm/Place.h"
#include "realm/Realm.h"

namespace realm {

// A client's connection that ends at a realm in the same process. Packets travel in memory and arrive on the next
// frame.
class MemoryConnection : public engine::Connection {
 public:
  explicit MemoryConnection(Realm& realm) : realm_(realm) {}
  void connect(const std::string& address, int port) override;
  void disconnect() override;
  bool isConnected() const override { return session_ != nullptr; }
  void send(std::string body) override;

  void deliver(std::string body);  // as if the realm had sent it
  void breakOff();                 // the client learns that the connection is gone
  std::function<void(const std::string& body)> onSent;
  double delay = 0;   // seconds that a packet travels
  double narrow = 0;  // bytes a second that get through to the client; 0: any number

 protected:
  void destory() override;
  virtual void arrive(const std::string& body);                      // at the realm
  virtual void tell(std::string body) { deliver(std::move(body)); }  // what the realm says
  virtual void beat() { realm_.beat(); }

 private:
  void later(engine::Handler<> event, double waits = 0);
  Realm& realm_;
  engine::Loop& loop_ = *engine::Loop::current();  // of its client: the realm also speaks while another one runs
  std::unique_ptr<Session> session_;
  std::vector<int> waiting_;
  double isFreeAt_ = 0;  // all that was sent before has got through
  int beat_ = 0;
};

// The realm at a place, on a thread of its own. What has changed is soon saved, on another one: no answer but that to a
// purchase waits for the disk.
class Server {
 public:
  explicit Server(std::string accountFile, const Place& place = {});
  ~Server();
  int port() const { return port_; }
  void setObeys(bool on);               // the orders of developers
  void setRoom(size_t players);         // 0: for all who come
  void setPlayMoney(uint32_t dollars);  // a day; 0: whatever is bought is given
  void setInvitation(const std::string& word);
  void setOut(const std::vector<std::string>& all);  // whoever of them plays just now leaves at once

 private:
  void keepSaving(std::stop_token end);
  void keepBeating(std::stop_token end);

  Realm realm_;
  std::mutex mutex_;  // of the realm
  std::condition_variable_any heard_;
  bool hasHeard_ = false;  // something since the accounts were copied last
  engine::Tcp tcp_;
  int port_;
  std::jthread saving_{[this](std::stop_token end) { keepSaving(end); }};
  std::jthread beating_{[this](std::stop_token end) { keepBeating(end); }};
};

}  // namespace realm
