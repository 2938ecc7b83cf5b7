/*
 * Shows another player in a window of pages and gathers the contents from the server piece by
 * piece. ask notes what is wanted and requests the short record; when that comes, showPlayerInfo
 * opens the window, and askForMore requests the details by a timer, one kind at a time. receive
 * puts the answers into viewed and renews the tabs. Answers that come when the window is hidden or
 * shows someone else are dropped. The window also invites a player into a team and gives way to
 * the team's frame once there is a team.
 */
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/KnownAs.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/MagicStone.h"

namespace {

// What the hero sees of another player, a page for each side of him.
struct PlayerAllInfoFrame final : PagedWnd<PlayerInfoBaseWnd, SlideWnd> {
  void init() override { RegisterEvent(TEAM_INFO_UPDATE, &PlayerAllInfoFrame::onReceiveTeamInfo, this); }

  void ask(int64_t id, BattleQueueType queue, int group, int64_t power = 0) {
    wanted = {.lineup = queue, .chatGroup = group, .power = power};
    asked.askToOpen(id);
    Send<C2G_ROLE_INFO>({id});
  }

  void showPlayerInfo(const PlayerInfo& player) {
    if (!player.roleId || !asked.take(player.roleId)) return;
    hideWnd();  // it forgets whom it showed
    viewed = {.info = player, .chatGroup = wanted.chatGroup};
    if (wanted.power) viewed.info.force = wanted.power;
    viewed.info.roleName = knownAs(player.roleName, player.roleId);
    showWnd();
    // Until askForMore has moved sendIndex on, receive takes a lineup as not asked for. So without
    // a wanted lineup no details are requested, and a late lineup from an earlier request is left
    // alone.
    sendIndex = BattleTypeInfo;
    if (wanted.lineup != BattleQueueType{}) askForMore();
  }

  // Asks for all else about the player, one thing after another, so that the card is there at once.
  void askForMore() {
    Send<C2G_ROLE_DETAILED_INFO>({.id = viewed.info.roleId,
                                  .checkType = sendIndex,
                                  .index = sendIndex == BattleTypeInfo ? wanted.lineup : BattleQueueType{}});
    if (sendIndex == RideInfo) return;
    // Counts on the kinds lying one after the other in the enum, from BattleTypeInfo to RideInfo,
    // with which the chain ends.
    sendIndex = opSelectPlayerInfo(sendIndex + 1);
    next->run();
  }
  bool hasSubject() const override { return viewed.info.roleId; }

  // A pet that this client does not know yet is left out, with its standing. An unknown stone leaves its place empty.
  static G2C_ROLE_BATTLE_INFO knownOf(G2C_ROLE_BATTLE_INFO lineup) {
    // Backwards, so that erasing doesn't shift a pet that is still to be looked at. If the middle
    // one of 3 goes, the last pet and its standing both move to index 1 and still belong together.
    // The test comes before the countdown, so index 0 is done too and the unsigned i can't wrap
    // inside the loop.
    for (size_t i = lineup.pets.size(); i-- > 0;) {
      if (PetSystem::getInstance().config(lineup.pets[i].entry)) continue;
      lineup.pets.erase(lineup.pets.begin() + long(i));
      if (i < lineup.standings.size()) lineup.standings.erase(lineup.standings.begin() + long(i));
    }
    for (PetRecord& pet : lineup.pets) {
      auto& stones = pet.magicStoneActiveList;
      if (stones.size() > opMagicStoneConfig::rooms) stones.resize(opMagicStoneConfig::rooms);
      for (auto& stone : stones)
        if (stone > Active && !ItemSystem::getInstance().getItemTemplateInfo(stone)) stone = Active;
    }
    return lineup;
  }

  template <class Answer>
  void receive(const Answer& answer) {
    if (!isVisible() || answer.id != viewed.info.roleId) return;
    if constexpr (std::is_same_v<Answer, G2C_ROLE_BATTLE_INFO>) {
      if (sendIndex == BattleTypeInfo) return;  // this show has asked for none
      viewed.lineup = knownOf(answer);
    }
    if constexpr (std::is_same_v<Answer, G2C_ROLE_FAIRY_INFO>) viewed.fairy = answer;
    if constexpr (std::is_same_v<Answer, G2C_ROLE_WING_INFO>) {
      viewed.wings = answer;
      viewed.wings->wings.level = std::max(answer.wings.level, 1);
    }
    if constexpr (std::is_same_v<Answer, G2C_ROLE_RIDE_INFO>) viewed.mounts = answer;
    // A page such as that of the pets is ready only once its part of viewed is filled, so the tabs
    // are renewed after a stored answer.
    showTabs();
  }

  void makeTeam(int64_t player) {
    Send<C2G_TEAM_INVITE>({player});
    clickMakeGroupBtn = true;
  }
  void onReceiveTeamInfo() {
    // The flag stays set on this way out, so a later update can still open the team's frame. Past
    // this point exchange clears it, so further updates don't open the frame again.
    if (!TeamSystem::getInstance().isHaveTeam()) return;  // its lineup may be told before it
    if (!std::exchange(clickMakeGroupBtn, false)) return;
    hideWnd();
    constexpr auto TEAM = "TeamMemberFrame";
    if (FightSystem::getInstance().isFight())
      showAgainOnMap({TEAM});
    else
      openWindow(TEAM);
  }

  void onLoad() override {
    buildScreen("WANJIAXINXI", Layer::Top);
    CreateElem({
        clip("background", {15, 140, 610, 350}).untouched(),
        picture("scene", "bxjm_ztbg1", {-15, -150, 640, 515}).in("background"),
        area("showInfoWnd", {15, 140, 610, 707}),
    });
    buildPages(viewed, {20, 74, 595, 58}, {0, 0, 610, 707}, "showInfoWnd");
    elem<TabRow>("tabs").setLook({"anNiu_tab", "ht_24_cc_stroke_saddlebrown", "ht_24_cc_stroke_ublack", "navajowhite"});
    next = make<TimerAction>(*mRootFrame, 100, Handler<>(&PlayerAllInfoFrame::askForMore, this));
    opensAnew = false;
  }

  // The scene behind the page of the pets is higher than behind the others.
  void refresh() override {
    PagedWnd::refresh();
    struct Ground {
      Size size;
      Point scene;
    };
    // The pets' page registers itself as menu2. Its ground is 50 higher and the scene lies 50
    // lower, so the picture keeps its place against the lower edge.
    const Ground ground = chosenPage() == "menu2" ? Ground{{610, 400}, {-15, -100}} : Ground{{610, 350}, {-15, -150}};
    elem("background").setSize(ground.size.w, ground.size.h);
    elem("scene").setPos(ground.scene.x, ground.scene.y);
  }

  void onHide() override {
    // Otherwise the timer would go on requesting details for a player who is no longer shown.
    next->stop();
    PagedWnd::onHide();
  }
  void forget() override {
    PagedWnd::forget();
    viewed = {};
  }

  bool clickMakeGroupBtn = false;  // somebody has been asked into a team
  Awaited asked;
  struct {
    BattleQueueType lineup{};
    int chatGroup = 0;
    int64_t power = 0;  // that the player was seen with; 0: as the server says
  } wanted;
  ViewedPlayer viewed;
  opSelectPlayerInfo sendIndex = BattleTypeInfo;  // what is asked for next
  Own<TimerAction> next;
};

REGISTER_WND(PlayerAllInfoFrame);

void onPlayer(const G2C_ROLE_INFO& message) { windowOf<PlayerAllInfoFrame>().showPlayerInfo(message.player); }
ON_SERVER_MESSAGE(G2C_ROLE_INFO, onPlayer);
template <class Answer>
void onDetails(const Answer& answer) {
  windowOf<PlayerAllInfoFrame>().receive(answer);
}
ON_SERVER_MESSAGE(G2C_ROLE_BATTLE_INFO, onDetails<G2C_ROLE_BATTLE_INFO>);
ON_SERVER_MESSAGE(G2C_ROLE_FAIRY_INFO, onDetails<G2C_ROLE_FAIRY_INFO>);
ON_SERVER_MESSAGE(G2C_ROLE_WING_INFO, onDetails<G2C_ROLE_WING_INFO>);
ON_SERVER_MESSAGE(G2C_ROLE_RIDE_INFO, onDetails<G2C_ROLE_RIDE_INFO>);

}  // namespace

void UI_OpenPlayerInfoFrameByInfo(int64_t roleId, BattleQueueType lineup, int chatGroup) {
  windowOf<PlayerAllInfoFrame>().ask(roleId, lineup, chatGroup);
}
void showRival(int64_t roleId, int64_t power, BattleQueueType lineup) {
  windowOf<PlayerAllInfoFrame>().ask(roleId, lineup, 0, power);
}
// The window need not be open for this: the flag waits in its object, which hears of the team
// through the event.
void makeTeamWith(int64_t player) { windowOf<PlayerAllInfoFrame>().makeTeam(player); }
