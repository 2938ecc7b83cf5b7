#include "game/logic/activity/LightTemple.h"

#include "game/logic/message/MsgWait.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onTemple(const G2C_LIGHT_TEMPLE& message) {
  GetActivity<LightTemple>().state = message;
  FireEvent(MSG_WAIT_END);
  FireEvent(LIGHT_TEMPLE_MAP_INFO);
}
ON_SERVER_MESSAGE(G2C_LIGHT_TEMPLE, onTemple);

}  // namespace

void LightTemple::requestStart() {
  Send<C2G_LIGHT_TEMPLE>({TEMPLE_ENTER});
  waitForAnswer();
}
void LightTemple::requestStop() { Send<C2G_LIGHT_TEMPLE>({TEMPLE_LEAVE}); }
