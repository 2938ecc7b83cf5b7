/*
 * Sets one limit at compile time: a maxFriendCount of 20.
 */
#pragma once

namespace friendOptions {
inline constexpr int maxFriendCount = 20;
}
