#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"

#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What the hero sees of another player, a page for each side of him.
struct PlayerAllInfoFrame final : SlideWnd {
  void ask(int64_t id, BattleQueueType queue, int group) {
    wanted = {.id = id, .lineup = queue, .chatGroup = group};
    Send<C2G_ROLE_INFO>({id});
  }

  void showPlayerInfo(const PlayerInfo& player) {
    if (player.roleId != wanted.id) return;
    viewed = {.info = player, .chatGroup = wanted.chatGroup};
    curShowIndex = pages.begin()->first;
    finishLeaving();
    isVisible() ? refresh() : showWnd();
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
    CreateElem({tab("tab", &PlayerAllInfoFrame::onMenuClick)});
    float x = 20;
    for (const auto& [order, page] : pages) {
      const std::string number = std::to_string(order);
      CreateElem({checkBox("menu" + number, "anNiu_tab", {x, 74, 118, 58}).says(page.titleKey)});
      elem<Tab>("tab").addItem(elem<CheckBox>("menu" + number));
      wndList[order] = page.make(*mRootFrame, "page" + number, {20, 144, 600, 712}, viewed);
      x += 123;
    }
  }
  void onUnLoad() override { wndList.clear(); }

  void onHide() override {
    for (const auto& [order, page] : wndList) page->hideWnd();
    viewed = {};
    SlideWnd::onHide();
  }

  void refresh() override {
    if (!pages.at(curShowIndex).isThere(viewed)) curShowIndex = pages.begin()->first;
    int place = 0;
    for (const auto& [order, page] : pages) {
      elem("menu" + std::to_string(order)).setEnabled(page.isThere(viewed));
      if (order == curShowIndex)
        elem<Tab>("tab").select(place);
      else
        wndList[order]->hideWnd();
      ++place;
    }
    wndList[curShowIndex]->refreshWnd();
  }

  void onMenuClick(const GuiArgs& args) {
    curShowIndex = std::next(pages.begin(), args.index)->first;
    refresh();
  }

  struct {
    int64_t id = 0;
    BattleQueueType lineup{};
    int chatGroup = 0;
  } wanted;
  ViewedPlayer viewed;
  const std::map<int, PlayerInfoPage::Entry>& pages = PlayerInfoPage::all();
  std::map<int, Own<PlayerInfoBaseWnd>> wndList;
  int curShowIndex = 0;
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
