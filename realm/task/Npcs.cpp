// Who stands in the town and has something to say. Some come only while they need the hero.

#include <algorithm>

#include "realm/map/Map.h"
#include "realm/task/Tasks.h"
#include "rules/Tables.h"
#include "rules/TaskConfig.h"

namespace realm {
namespace {

// The people last put in the town for this session, kept to notice when somebody comes or goes.
struct Seen {
  explicit Seen(Session&) {}
  std::vector<const NpcConfig*> npcs;
};

std::vector<const NpcConfig*> npcsFor(Session& session) {
  const auto talks = talksOf(session);
  std::vector<const NpcConfig*> there;
  // Table order is kept, so two results can be compared directly.
  for (const NpcConfig& npc : tableRows<NpcConfig>(NPCS))
    if (!npc.onlyForTasks || std::ranges::any_of(talks, [&](const TaskTalk& talk) {
          return talk.npcId == npc.Id && talk.status != TASK_LATER;
        }))
      there.push_back(&npc);
  return there;
}

void fillTown(Session& session, std::vector<MapPerson>& there) {
  // Storing the list while filling the town is what lets COME_AND_GO compare against it; otherwise
  // each beat in town would find a difference as long as anybody stands there.
  for (const NpcConfig* npc : session.kept<Seen>().npcs = npcsFor(session))
    there.push_back({.id = npc->Id, .name = npc->name, .art = npc->art, .x = npc->x, .y = npc->y, .says = npc->says});
}
const MapLife LIFE(MapConfig::TOWN, &fillTown);

const Beat COME_AND_GO(+[](Session& session) {
  if (mapOf(session) == MapConfig::TOWN && session.kept<Seen>().npcs != npcsFor(session)) sendPeople(session);
});

}  // namespace
}  // namespace realm
