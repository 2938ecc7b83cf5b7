#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

namespace engine {

// Sends and receives packets over TCP on a thread of its own. Each packet goes behind its length, 32 bits
// little-endian. The events are raised on that thread.
class Tcp {
 public:
  struct Events {
    std::function<void(int code)> onConnect, onClose;
    std::function<void(std::string body)> onPacket;
  };
  class Socket {
   public:
    virtual ~Socket() = default;
    virtual void connect(const std::string& address, int port) = 0;
    virtual void send(std::string body) = 0;
    virtual void close() = 0;  // no event follows
  };

  Tcp();
  ~Tcp();
  std::shared_ptr<Socket> make(Events events);
  // Accepts at an address of this machine; port 0 lets the system choose. Gives the port. A practice server listens so.
  int listen(const std::string& address, int port, std::function<Events(std::shared_ptr<Socket>)> accepted);

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
