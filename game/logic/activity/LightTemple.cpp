/*
 * Asks the server to let the hero in or out of the temple and stores its answer. The requests
 * change nothing here: isStart() follows the server's message.
 */
#include "game/logic/activity/LightTemple.h"

#include "game/logic/activity/Stay.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Stay TEMPLE{{"LightTempleBottomFrame"}};

void onTemple(const G2C_LIGHT_TEMPLE& message) {
  GetActivity<LightTemple>().state = message;
  noteStay(TEMPLE, message.inside);
  FireEvent(LIGHT_TEMPLE_MAP_INFO);
}
ON_SERVER_MESSAGE(G2C_LIGHT_TEMPLE, onTemple);

}  // namespace

void LightTemple::requestStart() { Send<C2G_LIGHT_TEMPLE>({TEMPLE_ENTER}); }
bool LightTemple::isStart() const { return isIn(TEMPLE); }
void LightTemple::requestStop() { Send<C2G_LIGHT_TEMPLE>({TEMPLE_LEAVE}); }
