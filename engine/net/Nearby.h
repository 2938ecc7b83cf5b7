#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>

struct sockaddr;

namespace engine {

// An address of the internet. Those of four bytes stand at the end, as the longer ones hold them.
using NetAddress = std::array<uint8_t, 16>;
std::optional<NetAddress> netAddress(const sockaddr* at);
std::optional<NetAddress> netAddress(const std::string& numbers);

// Whether it is this machine, or lies in a network of its own, where a stranger has nothing to look for.
bool isNearby(const NetAddress& address);

}  // namespace engine
