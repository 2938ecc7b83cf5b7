/*
 * Decides whether an address belongs to this machine or to a network near it. Both netAddress()
 * functions bring addresses into one form of 16 bytes, so that a single comparison of leading bits
 * serves short and long ones. isNearby() tries the fixed table first, then the networks of this
 * machine's interfaces, and last the short address that may be wrapped inside a long one.
 */
#include "engine/net/Nearby.h"

#include <arpa/inet.h>
#include <ifaddrs.h>
#include <netinet/in.h>

#include <algorithm>
#include <bit>
#include <memory>
#include <numeric>
#include <tuple>
#include <utility>

namespace engine {
namespace {

constexpr NetAddress SHORT{0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0xFF, 0xFF};
constexpr size_t SHORT_BEGINS = 12;
constexpr int BITS_BEFORE_SHORT = 96;

// The networks whose addresses no provider passes on, and those that reach many machines at once.
constexpr std::pair<const char*, int> NEARBY[] = {
    {"0.0.0.0", 8},     {"10.0.0.0", 8},   {"100.64.0.0", 10},  {"127.0.0.0", 8},   {"169.254.0.0", 16},
    {"172.16.0.0", 12}, {"192.0.0.0", 24}, {"192.168.0.0", 16}, {"198.18.0.0", 15}, {"224.0.0.0", 3},
    {"::", 127},        {"fc00::", 7},     {"fe80::", 9},       {"ff00::", 8},
};

bool isShort(const NetAddress& address) {
  return std::equal(SHORT.begin(), SHORT.begin() + SHORT_BEGINS, address.begin());
}

bool beginAlike(const NetAddress& a, const NetAddress& b, int bits) {
  for (int bit = 0; bit < bits; ++bit)
    if ((a[size_t(bit / 8)] ^ b[size_t(bit / 8)]) & 0x80 >> bit % 8) return false;
  return true;
}

bool isIn(const NetAddress& address, const std::string& network, int bits) {
  const auto begin = netAddress(network);
  return begin && beginAlike(address, *begin, bits + (isShort(*begin) ? BITS_BEFORE_SHORT : 0));
}

// The short address that some networks wrap into a long one, and unwrap on the way.
std::optional<NetAddress> unwrapped(const NetAddress& address) {
  // The last number is the byte where the short address begins: 2002:a00:1:: holds 0A 00 00 01
  // from byte 2 on, which is 10.0.0.1.
  constexpr std::tuple<const char*, int, size_t> WRAPS[] = {
      {"::", 96, SHORT_BEGINS}, {"64:ff9b::", 96, SHORT_BEGINS}, {"2002::", 16, 2}};
  for (const auto& [begin, bits, at] : WRAPS) {
    if (!isIn(address, begin, bits)) continue;
    NetAddress inside = SHORT;
    std::copy_n(address.begin() + std::ptrdiff_t(at), 4, inside.begin() + SHORT_BEGINS);
    return inside;
  }
  return std::nullopt;
}

// In many flats each machine has an address that the whole world could call.
bool isInNetworkOfThisMachine(const NetAddress& address) {
  constexpr int LARGEST = 8;  // bits. What begins alike in fewer is no network, but a way to everywhere
  ifaddrs* all = nullptr;
  if (getifaddrs(&all)) return false;
  const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> ends(all, freeifaddrs);
  for (const ifaddrs* at = all; at; at = at->ifa_next) {
    const auto own = netAddress(at->ifa_addr), mask = netAddress(at->ifa_netmask);
    if (!own || !mask) continue;
    const size_t from = isShort(*own) ? SHORT_BEGINS : 0;
    const int bits = std::accumulate(mask->begin() + std::ptrdiff_t(from), mask->end(), 0,
                                     [](int sum, uint8_t byte) { return sum + std::popcount(byte); });
    if (bits >= LARGEST && beginAlike(address, *own, int(from) * 8 + bits)) return true;
  }
  return false;
}

}  // namespace

// Null and families other than the two of the internet give nothing; interfaces without an address
// or mask are skipped that way.
std::optional<NetAddress> netAddress(const sockaddr* at) {
  NetAddress address = SHORT;
  if (at && at->sa_family == AF_INET) {
    const auto* bytes = reinterpret_cast<const uint8_t*>(&reinterpret_cast<const sockaddr_in*>(at)->sin_addr);
    std::copy_n(bytes, 4, address.begin() + SHORT_BEGINS);
    return address;
  }
  if (!at || at->sa_family != AF_INET6) return std::nullopt;
  std::copy_n(reinterpret_cast<const sockaddr_in6*>(at)->sin6_addr.s6_addr, address.size(), address.begin());
  return address;
}

std::optional<NetAddress> netAddress(const std::string& numbers) {
  NetAddress address = SHORT;
  if (inet_pton(AF_INET, numbers.c_str(), address.data() + SHORT_BEGINS) == 1) return address;
  if (inet_pton(AF_INET6, numbers.c_str(), address.data()) == 1) return address;
  return std::nullopt;
}

bool isNearby(const NetAddress& address) {
  const bool isKnown =
      std::ranges::any_of(NEARBY, [&](const auto& network) { return isIn(address, network.first, network.second); });
  if (isKnown || isInNetworkOfThisMachine(address)) return true;
  const auto inside = unwrapped(address);
  // This goes one level deep at most: what unwrapped() returns begins like SHORT, and none of its
  // own patterns match that.
  return inside && isNearby(*inside);
}

}  // namespace engine
