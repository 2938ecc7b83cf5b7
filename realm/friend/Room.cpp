/*
 * Picks who leaves a full list or a full contest, judging by how many entries share an origin: a
 * short hash of where a session comes from. The welcome stores that mark in the hero's account, so
 * whoMakesRoom can group heroes from what is stored, while whoMakesRoomFor compares a live
 * newcomer with marks its caller hands in. Both only return an index, and removing the entry is up
 * to the caller.
 */
#include "realm/friend/Room.h"

#include <algorithm>
#include <tuple>

#include "engine/files/Files.h"
#include "realm/friend/Friends.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// Where a hero has come from last.
struct Origin {
  static constexpr auto NAME = "origin";
  std::string mark;
  FIELDS(mark)
};
const Welcome COMES(+[](Session& session) {
  if (!session.from.empty()) session.part<Origin>().mark = originOf(session);
});

}  // namespace

std::string originOf(const Session& session) {
  constexpr size_t SHORT = 4;
  return session.from.empty() ? "" : engine::sha256(session.from).substr(0, SHORT);
}

size_t whoMakesRoom(Realm& realm, int64_t hero, const std::vector<int64_t>& there) {
  struct Guest {
    std::string origin;
    int level = 0;
  };
  std::vector<Guest> guests;
  std::map<std::string, int> crowds;
  for (const int64_t id : there) {
    // Starts with the id as origin, so a guest without a stored mark counts as a crowd of one.
    Guest& guest = guests.emplace_back(std::to_string(id));
    if (const std::string name = accountOf(realm, id); !name.empty()) {
      Account& account = realm.account(name);
      if (const std::string& mark = account.part<Origin>().mark; !mark.empty()) guest.origin = mark;
      guest.level = account.part<Hero>().level;
    }
    ++crowds[guest.origin];
  }
  std::vector<std::tuple<Closeness, int, int>> worth;  // few before many, players before newcomers, friends before all
  for (size_t i = 0; i + 1 < there.size(); ++i) {
    const Closeness closeness = closenessOf(realm, hero, there[i]);
    // The smallest tuple leaves. Strangers of origins a, a, a, b score -3, -3, -3, -1, so an a
    // goes, the one of lowest level, and among equals the oldest. Answered writers and friends tie
    // among themselves, so there too the oldest goes.
    worth.push_back(closeness == STRANGER ? std::tuple(closeness, -crowds[guests[i].origin], guests[i].level)
                                          : std::tuple(closeness, 0, 0));
  }
  return size_t(std::ranges::min_element(worth) - worth.begin());
}

std::optional<size_t> whoMakesRoomFor(const Session& newcomer, const std::vector<std::string>& origins) {
  const std::string own = originOf(newcomer);
  for (size_t i = origins.size(); i-- > 0;) {
    const bool isElsewhere = !origins[i].empty() && origins[i] != own;
    // Strictly more than half: of 8 entries, 5 from one origin give way and 4 do not. Unknown
    // origins count in the total but never give way.
    if (isElsewhere && size_t(std::ranges::count(origins, origins[i])) > origins.size() / 2) return i;
  }
  return {};
}

}  // namespace realm
