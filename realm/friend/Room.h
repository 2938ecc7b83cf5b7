#pragma once

#include "realm/Realm.h"

namespace realm {

// What others leave a hero fills lists: their talks, their requests, the words on his page. A full one always takes in
// who is new, and somebody else makes room: first of all a stranger, and of those one who came from where most of them
// come from. So a crowd of new heroes hides neither friends nor an honest newcomer.
// `there` are those on the list, the oldest first; the last one has only just come, and stays.
size_t whoMakesRoom(Realm& realm, int64_t hero, const std::vector<int64_t>& there);

}  // namespace realm
