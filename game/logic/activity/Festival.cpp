#include "game/logic/activity/Festival.h"

#include "game/net/GameNetDispatcher.h"

namespace {

template <auto RECORD>
void keep(const auto& message) {
  GetActivity<Festival>().*RECORD = message;
  FireEvent(FESTIVAL_UPDATE);
}
ON_SERVER_MESSAGE(G2C_FESTIVAL_CHRISTMAS, keep<&Festival::christmas>);

}  // namespace
