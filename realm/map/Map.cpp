#include "realm/map/Map.h"

#include "game/net/Map.h"
#include "realm/people/People.h"
#include "realm/team/Team.h"

namespace realm {
namespace {

constexpr int GUIDE_ART = 901;
const Welcome GREET(&sendPeople);

}  // namespace

// Some of the cast stand about the square, with somebody who knows the way.
void sendPeople(Session& session) {
  constexpr struct { int x, y; } SPOTS[] = {{820, 1090}, {760, 820}, {330, 1180}, {980, 960}, {250, 760}, {900, 1420}};
  const auto mates = matesOf(session);
  G2C_MAP_PEOPLE map;
  map.people.push_back({.id = 1,
                        .name = "Old Maren",
                        .art = GUIDE_ART,
                        .x = 470,
                        .y = 980,
                        .says = "#{hero}! What you need is below. The star shows more."});
  for (const auto& [id, person] : people()) {
    const size_t spot = map.people.size() - 1;
    if (spot >= std::size(SPOTS)) break;
    if (!person.isOnline) continue;
    map.people.push_back({.id = id,
                          .name = person.roleName,
                          .factionName = person.factionName,
                          .art = person.body,
                          .level = person.level,
                          .status = person.leads               ? STATUS_TYPE_TEAM
                                    : contains(mates, &person) ? STATUS_TYPE_TEAMMATE
                                                               : 0,
                          .honour = person.honour,
                          .x = SPOTS[spot].x,
                          .y = SPOTS[spot].y});
  }
  session.send(map);
}

}  // namespace realm
