/*
 * Offers two things to do with a pressed player: look at his card or attack him. The
 * PLAYER_PRESSED event and setWindowInfo both lead to show, which either opens the card at once or
 * keeps the player and opens the menu. The buttons then act on the player kept there.
 */
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/MainMenu/MainMenuTopHeadFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// What the hero can do with another player where players may attack each other.
struct PlayerMenuFrame final : BaseWnd {
  void init() override { RegisterEvent(PLAYER_PRESSED, &PlayerMenuFrame::show, this); }
  void show(const MapPerson& pressed) {
    // On a map without fights the menu would offer nothing but the card, so that opens directly,
    // unless the player waits.
    if (!GameMap::getInstance().config().fights && !pressed.waits)
      return UI_OpenPlayerInfoFrameByInfo(pressed.id, BattleQueueType::Campaign);
    player = pressed;
    showWnd();
  }
  bool hasSubject() const override { return player.id; }

  void onLoad() override {
    buildDialog("PLAYER_MENU", {440, 370});
    bAutoReshow = false;  // by then the player has gone on
    CreateElem({
        control<UIPetIconBox>("head", {40, 84, 84, 84}),
        label("name", "ht_24_lc_stroke", {144, 90, 270, 34}).fits(),
        label("level", "ht_20_lc", {144, 128, 270, 30}).colour("navajowhite"),
        button("card", "anNiu2_default", {30, 190, 180, 68}, &PlayerMenuFrame::onCard).says("PLAYER_MENU_CARD"),
        button("attack", "anNiu2_default", {230, 190, 180, 68}, &PlayerMenuFrame::onAttack).says("PLAYER_MENU_ATTACK"),
    });
  }
  void refresh() override {
    elem<UIPetIconBox>("head").setPetIcon(player.art);
    elem("name").setTitle(player.name);
    elem("level").setTitle(levelText(player.level));
  }

  void onCard() {
    hideWnd();
    UI_OpenPlayerInfoFrameByInfo(player.id, BattleQueueType::Campaign);
  }
  void onAttack() {
    GameMap::getInstance().meet(player.id);
    hideWnd();
  }

  // A copy, because the buttons are pressed long after the event that brought the record.
  MapPerson player;
};

REGISTER_WND(PlayerMenuFrame, {.init = true});

}  // namespace

// Takes the same way as a press on the map, so here too the card may open instead of the menu.
void setWindowInfo(const MapPerson& player) { windowOf<PlayerMenuFrame>().show(player); }
