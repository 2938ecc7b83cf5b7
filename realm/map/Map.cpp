#include "realm/map/Map.h"

#include <algorithm>

#include "game/net/Map.h"
#include "realm/people/People.h"
#include "realm/task/Tasks.h"
#include "realm/team/Team.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"

namespace realm {
namespace {

// Who stand on the map for the hero. Some come only while they need him.
std::vector<const NpcConfig*> npcsFor(Session& session) {
  const auto talks = talksOf(session);
  std::vector<const NpcConfig*> there;
  for (const NpcConfig& npc : tableRows<NpcConfig>(NPCS))
    if (!npc.onlyForTasks || std::ranges::any_of(talks, [&](const TaskTalk& talk) {
          return talk.npcId == npc.Id && talk.status != TASK_LATER;
        }))
      there.push_back(&npc);
  return there;
}

struct Seen {
  explicit Seen(Session&) {}
  std::vector<const NpcConfig*> npcs;
};

const Welcome GREET(&sendPeople);
const Beat COME_AND_GO(+[](Session& session) {
  if (session.kept<Seen>().npcs != npcsFor(session)) sendPeople(session);
});

}  // namespace

// Some of the players that live here stand about the square, among those who have something to say.
void sendPeople(Session& session) {
  constexpr struct { int x, y; } SPOTS[] = {{820, 1090}, {760, 820}, {330, 1180}, {980, 960}, {250, 760}, {900, 1420}};
  const auto mates = matesOf(session);
  G2C_MAP_PEOPLE map;
  for (const NpcConfig* npc : session.kept<Seen>().npcs = npcsFor(session))
    map.people.push_back(
        {.id = npc->Id, .name = npc->name, .art = npc->art, .x = npc->x, .y = npc->y, .says = npc->says});
  size_t spot = 0;
  for (const auto& [id, person] : people()) {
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
    ++spot;
  }
  session.send(map);
}

}  // namespace realm
