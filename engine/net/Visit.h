#pragma once

#include <curl/curl.h>

#include <optional>
#include <string>
#include <vector>

#include "engine/net/Nearby.h"

namespace engine {

// To which server the player goes, and where that one may lead him. A name may stand for another address each time that
// it is looked up, so it is the address that counts.
class Visit {
 public:
  bool mayCall(CURL* transfer, const std::string& wanted, const sockaddr* at);
  void answered(CURL* transfer, const std::string& wanted);

 private:
  struct Port {
    NetAddress address;
    int number;
    bool operator==(const Port&) const = default;
  };
  static std::vector<Port> namedProxies();
  static Port portOf(const sockaddr* at);
  static std::optional<Port> lastCalled(CURL* transfer);
  bool isProxy(const Port& port);

  std::string wanted_;  // what the player has asked it for; empty: it has not answered yet
  std::optional<NetAddress> server_;
  std::optional<std::vector<Port>> proxies_;
};

}  // namespace engine
