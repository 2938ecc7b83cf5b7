#include "realm/friend/Room.h"

#include <algorithm>
#include <tuple>

#include "engine/files/Files.h"
#include "realm/friend/Friends.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// Where a hero has come from last. It tells apart a crowd from many single players, but nobody his address.
struct Origin {
  static constexpr auto NAME = "origin";
  std::string mark;
  FIELDS(mark)
};
const Welcome COMES(+[](Session& session) {
  constexpr size_t SHORT = 4;
  if (!session.from.empty()) session.part<Origin>().mark = engine::sha256(session.from).substr(0, SHORT);
});

}  // namespace

size_t whoMakesRoom(Realm& realm, int64_t hero, const std::vector<int64_t>& there) {
  struct Guest {
    std::string origin;
    int level = 0;
  };
  std::vector<Guest> guests;
  std::map<std::string, int> crowds;
  for (const int64_t id : there) {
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
    worth.push_back(closeness == STRANGER ? std::tuple(closeness, -crowds[guests[i].origin], guests[i].level)
                                          : std::tuple(closeness, 0, 0));
  }
  return size_t(std::ranges::min_element(worth) - worth.begin());
}

}  // namespace realm
