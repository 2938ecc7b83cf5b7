#pragma once

#include <optional>

#include "realm/Realm.h"

namespace realm {

// Where a player comes from: it tells apart a crowd from many single players, but nobody his address. Empty: it is not
// known.
std::string originOf(const Session& session);

// What others leave a hero fills lists: their talks, their requests, the words on his page. A full one always takes in
// who is new, and somebody else makes room: first of all a stranger, and of those one who came from where most of them
// come from. So a crowd of new heroes hides neither friends nor an honest newcomer.
// `there` are those on the list, the oldest first; the last one has only just come, and stays.
size_t whoMakesRoom(Realm& realm, int64_t hero, const std::vector<int64_t>& there);

// A contest with all its places taken has one for who comes from elsewhere as long as more than half of them belong to
// one address: its newest makes room. `origins` are those of all who have signed up, the oldest first. Nothing: nobody
// makes room for that player.
std::optional<size_t> whoMakesRoomFor(const Session& newcomer, const std::vector<std::string>& origins);
template <class Entry>
std::optional<size_t> whoMakesRoomFor(const Session& newcomer, const std::vector<Entry>& entries) {
  std::vector<std::string> origins;
  for (const Entry& entry : entries) origins.push_back(entry.origin);
  return whoMakesRoomFor(newcomer, origins);
}

}  // namespace realm
