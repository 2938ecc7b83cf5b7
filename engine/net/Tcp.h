#pragma once

#include <chrono>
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

    // For the socket of a visitor. He may say little, and not stay for long, until he is welcome. Until he has settled
    // he makes room for others: see Visitors.
    virtual void waitFor(std::chrono::milliseconds patience) = 0;
    virtual void welcome() = 0;
    virtual void settle() = 0;
    virtual const std::string& from() const = 0;
  };

  Tcp();
  ~Tcp();
  std::shared_ptr<Socket> make(Events events);
  void end();  // no event follows, whoever still talks; those who are connected notice when this object goes
  // Accepts at an address of this machine; port 0 lets the system choose. Gives the port. A practice server listens so.
  // A visitor who is not welcome after that time is let go.
  int listen(const std::string& address, int port, std::function<Events(std::shared_ptr<Socket>)> accepted,
             std::chrono::milliseconds patience = std::chrono::seconds(10));
  static std::string ownAddress();  // by which others in its network reach this machine; empty: it is in none

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
