#pragma once

#include <algorithm>
#include <vector>

// Everybody waits while a server looks into a message. So a realm like ours refuses a longer one unseen, but for
// voices.
inline constexpr size_t LONGEST_MESSAGE = 16 << 10;  // bytes

// What a player names in an order may be all that he has hoarded. So it goes in several, each an order of its own:
//   for (auto& pieces : inPieces(all)) Send<C2G_ITEM_EQUIP_SPLIT>({std::move(pieces)});
template <class T>
std::vector<std::vector<T>> inPieces(const std::vector<T>& all) {
  constexpr size_t MOST = 1000;  // of a few bytes each
  std::vector<std::vector<T>> pieces;
  for (size_t at = 0; at < all.size(); at += MOST)
    pieces.emplace_back(all.begin() + long(at), all.begin() + long(std::min(at + MOST, all.size())));
  return pieces;
}
