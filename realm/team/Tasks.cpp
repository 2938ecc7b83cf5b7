#include "game/net/Task.h"
#include "realm/Realm.h"

namespace realm {
namespace {

// The others in a team are of this realm too: they need no telling.
const Answer TEAM_TALK(+[](Session&, const C2G_TASK_TEAM_TALK&) {});

}  // namespace
}  // namespace realm
