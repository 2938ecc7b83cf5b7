#include "engine/net/Visitors.h"

#include <sys/resource.h>

#include <algorithm>

#include "engine/core/Log.h"

namespace engine {
namespace {

size_t openFiles() {
  constexpr rlim_t USUAL = 1024, MANY = 1 << 16;
  rlimit limit{};
  return getrlimit(RLIMIT_NOFILE, &limit) ? USUAL : std::min(limit.rlim_cur, MANY);
}

// A home has one address of the old kind, and some billions of the new one.
std::string homeOf(const asio::ip::address& address) {
  if (address.is_v4()) return address.to_string();
  const asio::ip::address_v6 itself = address.to_v6();
  if (itself.is_v4_mapped()) return asio::ip::make_address_v4(asio::ip::v4_mapped, itself).to_string();
  auto bytes = itself.to_bytes();
  std::fill(bytes.begin() + 8, bytes.end(), uint8_t(0));
  return asio::ip::address_v6(bytes).to_string() + "/64";
}

}  // namespace

Visitors::Visitors(int share)
    : most_(std::max<size_t>(openFiles() / size_t(share), 8)), mostFromOne_(std::max<size_t>(most_ / 4, 8)) {}

Visitors::From Visitors::admit(const asio::ip::tcp::socket& visitor, const std::function<void()>& makeRoom) {
  asio::error_code error;
  const auto peer = visitor.remote_endpoint(error);
  if (error) return nullptr;  // he has gone already
  const std::string home = homeOf(peer.address());
  const size_t there = here_->from.contains(home) ? here_->from[home] : 0;
  if (here_->all >= most_ && there < mostFromOne_) {
    makeRoom();
    if (here_->all < most_)
      tell("all " + std::to_string(most_) + " connections are taken: whoever waits longest makes room");
  }
  if (here_->all >= most_ || there >= mostFromOne_) {
    tell("turned away: " + home + ", with " + std::to_string(there) + " of all " + std::to_string(here_->all) +
         " connections");
    return nullptr;
  }
  ++here_->all;
  ++here_->from[home];
  return {new std::string(home), [here = here_](const std::string* from) {
            --here->all;
            if (--here->from[*from] == 0) here->from.erase(*from);
            delete from;
          }};
}

void Visitors::tell(const std::string& what) {
  constexpr std::chrono::minutes QUIET(1);  // or the log would fill the disk in place of him
  const auto now = std::chrono::steady_clock::now();
  if (now < quietUntil_) return;
  log(LogLevel::Warning, what);
  quietUntil_ = now + QUIET;
}

}  // namespace engine
