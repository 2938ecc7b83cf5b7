#include "game/logic/friend/FriendSystem.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct PlayerListFrame final : ChaosHud {
  // Who has robbed the hero, then his friends.
  static int worthOf(const MapPerson& player) {
    if (findBy(chaos().GetRevengeList(), &RobberKiller::id, player.id)) return 2;
    return FriendSystem::getInstance().getFriendInfo(player.id) != nullptr;
  }

  void onLoad() override {
    buildHud({});
    players = make<NearbyPlayers>(*mRootFrame);
    players->prefer(&PlayerListFrame::worthOf);
  }
  void onUnLoad() override { players.reset(); }
  void askServer() override { Send<C2G_ROBBER_KILLER_LIST>(); }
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
