#include "engine/net/Visitors.h"

#include <sys/resource.h>

#include <algorithm>
#include <ranges>

#include "engine/core/Find.h"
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

using IsOne = std::function<bool(const Visitors::Visitor&)>;
bool isStranger(const Visitors::Visitor& visitor) { return !visitor.isWelcome && !visitor.hasSettled; }
bool waits(const Visitors::Visitor& visitor) { return !visitor.hasSettled; }
IsOne at(const std::string& home, const IsOne& isOne) {
  return [=](const Visitors::Visitor& visitor) { return visitor.home == home && isOne(visitor); };
}

std::string connections(size_t count) { return std::to_string(count) + " connections"; }

}  // namespace

Visitors::Visitors(int share)
    : most_(std::max<size_t>(openFiles() / size_t(share), 8)), mostFromOne_(std::max<size_t>(most_ / 4, 8)) {}

std::shared_ptr<Visitors::Visitor> Visitors::admit(const asio::ip::tcp::socket& visitor) {
  asio::error_code error;
  const auto peer = visitor.remote_endpoint(error);
  if (error) return nullptr;  // the visitor has gone already
  const std::string home = homeOf(peer.address());
  std::erase_if(here_, [](const auto& each) { return each.expired(); });
  const auto isFull = [&] { return count_->all >= most_ || countOf(home) >= mostFromOne_; };
  if (isFull()) makeRoomFor(home);
  if (isFull()) return nullptr;
  ++count_->all;
  ++count_->from[home];
  const std::shared_ptr<Visitor> admitted(new Visitor{home}, [count = count_](const Visitor* gone) {
    --count->all;
    if (--count->from[gone->home] == 0) count->from.erase(gone->home);
    delete gone;
  });
  here_.push_back(admitted);
  return admitted;
}

size_t Visitors::count(const IsOne& isOne) const {
  return size_t(std::ranges::count_if(here_, [&](const auto& each) {
    const auto visitor = each.lock();
    return visitor && isOne(*visitor);
  }));
}

size_t Visitors::countOf(const std::string& home) const {
  const size_t* count = valueAt(count_->from, home);
  return count ? *count : 0;
}

bool Visitors::letGo(const std::function<bool(const Visitor&)>& isOne) const {
  std::map<std::string, size_t> from;
  std::vector<std::shared_ptr<Visitor>> all;
  for (const auto& each : here_)
    if (auto visitor = each.lock(); visitor && isOne(*visitor)) {
      ++from[visitor->home];
      all.push_back(std::move(visitor));
    }
  const auto gone = std::ranges::max_element(all, {}, [&](const auto& visitor) { return from[visitor->home]; });
  if (gone != all.end()) (*gone)->leave();
  return gone != all.end();
}

// However many come and say nothing, or wait at the door, somebody else can think about his name there. A home that has
// only one more than the newcomer's is no crowd: else the two would take each other's place again and again.
//
// Whoever is put out may come again at once, and the only stranger then is a friend who has just come. So strangers go
// first only when they are many, and the few who wait in a full town do not go for one more of a crowd.
void Visitors::makeRoomFor(const std::string& home) {
  const size_t there = countOf(home), few = mostFromOne_ / 4;
  if (there >= mostFromOne_) {
    const IsOne strangers = at(home, &isStranger);
    const bool hasLeft = (count(strangers) > few && letGo(strangers)) || letGo(at(home, &waits));
    return tell(home + " has " + connections(there) + ": " +
                (hasLeft ? "whoever waits longest there makes room" : "the next one is turned away"));
  }
  const std::string allAreTaken = "all " + connections(count_->all) + " are taken";
  const auto [crowded, most] =
      *std::ranges::max_element(count_->from, {}, [](const auto& each) { return each.second; });
  const bool isCrowd = most > there + 1;
  if ((count(&isStranger) > few && letGo(&isStranger)) || (isCrowd && letGo(at(crowded, &waits))) ||
      (count(&waits) >= there && letGo(&waits)))
    return tell(allAreTaken + ": whoever waits longest makes room");
  const auto newest = std::ranges::find_if(std::views::reverse(here_), [&](const auto& each) {
    const auto visitor = each.lock();
    return visitor && visitor->home == crowded;
  });
  if (isCrowd) newest->lock()->leave();
  tell(allAreTaken + ", " + std::to_string(most) + " of them by " + crowded + ": " +
       (isCrowd ? "its newest one makes room for " : "nobody makes room for ") + home);
}

void Visitors::tell(const std::string& what) {
  constexpr std::chrono::minutes QUIET(1);  // or the log would fill the disk in the visitors' place
  const auto now = std::chrono::steady_clock::now();
  if (now < quietUntil_) return;
  log(LogLevel::Warning, what);
  quietUntil_ = now + QUIET;
}

}  // namespace engine
