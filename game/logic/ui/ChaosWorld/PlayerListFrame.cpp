/*
 * Lends the world of chaos a list of nearby players: the window draws nothing itself, but creates,
 * shows, hides and drops NearbyPlayers along with itself.
 */
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/NearbyPlayers.h"

namespace {

struct PlayerListFrame final : ChaosHud {
  void onLoad() override {
    buildHud({});
    players = make<NearbyPlayers>(*mRootFrame);
  }
  void onUnLoad() override { players.reset(); }
  void onShow() override {
    ChaosHud::onShow();
    players->showWnd();
  }
  void onHide() override {
    players->hideWnd();
    ChaosHud::onHide();
  }

  Own<NearbyPlayers> players;
};

REGISTER_WND(PlayerListFrame);

}  // namespace
