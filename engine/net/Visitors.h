#pragma once

#define ASIO_STANDALONE
#include <asio.hpp>
#include <chrono>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {

// Who is at a port of this machine just now. However many come from one home, others still get in, and files can still
// be opened.
class Visitors {
 public:
  explicit Visitors(int share);  // one in so many of the files that may be open

  // Somebody who is here for as long as this is kept.
  struct Visitor {
    std::string home;
    std::function<void()> leave = [] {};  // makes room at once
    bool isWelcome = false;               // he is known, and may take his time
    bool hasSettled = false;              // he has what he came for; until then he waits
  };
  // Nothing for one too many. When many are not welcome yet, one of them makes room first, then whoever waits: in a
  // full home one of its own, else one of the home with most. When nobody waits, its newest one does, for a home with
  // fewer.
  std::shared_ptr<Visitor> admit(const asio::ip::tcp::socket& visitor);

 private:
  struct Count {
    size_t all = 0;
    std::map<std::string, size_t> from;
  };
  size_t countOf(const std::string& home) const;
  size_t count(const std::function<bool(const Visitor&)>& isOne) const;
  void makeRoomFor(const std::string& home);
  // Of the visitors for whom `isOne` holds, the first of the home with most of them leaves. False: there is none.
  bool letGo(const std::function<bool(const Visitor&)>& isOne) const;
  void tell(const std::string& what);
  const size_t most_, mostFromOne_;
  std::vector<std::weak_ptr<Visitor>> here_;  // the first one first
  std::shared_ptr<Count> count_ = std::make_shared<Count>();
  std::chrono::steady_clock::time_point quietUntil_;
};

}  // namespace engine
