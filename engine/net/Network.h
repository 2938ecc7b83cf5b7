#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Handler.h"

namespace engine {

class Loop;

// One TCP connection that carries packets. Its events arrive on the loop's thread.
class Connection : public Object {
 public:
  Handler<int> onConnect;  // 0: connected
  Handler<int> onClose;
  Handler<const std::string&> onPacket;  // the body

  virtual void connect(const std::string& address, int port) = 0;
  virtual void disconnect() = 0;
  virtual bool isConnected() const = 0;
  virtual void send(std::string body) = 0;
};

// Transfers run on threads of their own and only hand over results, at the start of a tick.
class Network {
 public:
  explicit Network(Loop& loop);
  ~Network();

  // Makes the connections of this client; a test puts in one that travels in memory.
  std::function<Own<Connection>()> makeConnection;

  // GET. The answer's code is 0 and its body whole, or the code says why not: below 100 the transfer, else the HTTP
  // status.
  struct Answer {
    int code = 0;
    std::string address, body;
    uint64_t size = 0;  // of a body that went into a file
    uint32_t crc32 = 0;
  };
  int get(const std::string& address, Handler<const Answer&> done);
  // The same for large bodies: they go into a file as they arrive. After a failure a part of it may lie there. A server
  // that sends more bytes than `most` is cut off.
  int fetch(const std::string& address, const std::string& fullPath, uint64_t most, Handler<const Answer&> done);
  uint64_t received(int request) const;  // bytes so far
  void cancel(int request);

  void setWake(std::function<void()> wake);  // called on other threads when something has arrived
  void deliver();                            // hands over what has arrived since the last call
  bool isBusy() const;

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
