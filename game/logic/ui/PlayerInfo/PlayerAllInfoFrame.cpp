#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"

#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What the hero sees of another player, a page for each side of him.
struct PlayerAllInfoFrame final : PagedWnd<PlayerInfoBaseWnd, SlideWnd> {
  void ask(int64_t id, BattleQueueType queue, int group) {
    wanted = {.id = id, .lineup = queue, .chatGroup = group};
    Send<C2G_ROLE_INFO>({id});
  }

  void showPlayerInfo(const PlayerInfo& player) {
    if (player.roleId != wanted.id) return;
    finishLeaving();  // which forgets whom it showed
    viewed = {.info = player, .chatGroup = wanted.chatGroup};
    choosePage("");
    if (!isVisible()) showWnd();
    if (wanted.lineup != BattleQueueType{}) Send<C2G_ROLE_DETAILED_INFO>({.id = player.roleId, .index = wanted.lineup});
  }
  bool hasSubject() const override { return viewed.info.roleId; }

  void receive(const G2C_ROLE_BATTLE_INFO& lineup) {
    if (!isVisible() || lineup.id != viewed.info.roleId) return;
    viewed.pets = lineup.pets;
    viewed.petGear = lineup.gear;
    refresh();
  }

  void onLoad() override {
    buildScreen("WANJIAXINXI", Layer::Top);
    buildPages(viewed, {20, 74, 600, 58}, {20, 144, 600, 712});
  }

  void onHide() override {
    PagedWnd::onHide();
    viewed = {};
  }

  struct {
    int64_t id = 0;
    BattleQueueType lineup{};
    int chatGroup = 0;
  } wanted;
  ViewedPlayer viewed;
};

REGISTER_WND(PlayerAllInfoFrame);

void onPlayer(const G2C_ROLE_INFO& message) { windowOf<PlayerAllInfoFrame>().showPlayerInfo(message.player); }
ON_SERVER_MESSAGE(G2C_ROLE_INFO, onPlayer);
void onLineup(const G2C_ROLE_BATTLE_INFO& message) { windowOf<PlayerAllInfoFrame>().receive(message); }
ON_SERVER_MESSAGE(G2C_ROLE_BATTLE_INFO, onLineup);

}  // namespace

void UI_OpenPlayerInfoFrameByInfo(int64_t roleId, BattleQueueType lineup, int chatGroup) {
  windowOf<PlayerAllInfoFrame>().ask(roleId, lineup, chatGroup);
}
