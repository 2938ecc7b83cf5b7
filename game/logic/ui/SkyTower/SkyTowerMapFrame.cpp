/*
 * Runs one stay on a floor of the sky tower, from entering it to leaving it as winner or not.
 * enter stores the caller's callback, marks the hero as inside and shows the fight if the window
 * is visible; floor data that arrives later comes through onEnterFloor. showFight either sends the
 * fight straight away or opens the preview, which leads on to onFight and onEdit. heldUp remembers
 * a fight that waits for the team, and onTeamInfo tries it again. The ways out meet in leave,
 * which tells the server before it calls the callback.
 */
#include "game/logic/ui/SkyTower/SkyTowerMapFrame.h"

#include "game/logic/activity/SkyTower.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/HeldUp.h"
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/FullBalckFrame.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr auto INFO = "CampaignInfoFrame";
constexpr int BLACK = 500;

SkyTower& tower() { return GetActivity<SkyTower>(); }
const TeamSystem& team() { return TeamSystem::getInstance(); }

// The number of the floor over its hall, where whoever guards it can be attacked, and the way out.
struct SkyTowerMapFrame final : HudWnd {
  // The handlers for a lost and a won floor are in place before setInside(true), which hasSubject
  // depends on. A new call replaces the callback of the call before.
  void enter(bool together, Handler<bool> then) {
    withTeam = together;
    left = std::move(then);
    tower().enterFloor = {&SkyTowerMapFrame::onLost, this};
    tower().onOutFloorNextFloor = {[this] { leave(true); }, this};
    tower().setInside(true);
    if (isVisible()) showFight();
  }
  // refresh and showFight read the floor data without testing it, so the window must not be shown
  // without it.
  bool hasSubject() const override { return tower().isInside() && tower().getFloorData(); }

  void onLoad() override {
    buildHud({
        panel("cur_layer_bg", "biaoTiLan", {0, 0, 640, 75}).untouched(),
        label("cur_layer_title", "ht_24_lc_stroke", {40, 0, 250, 75}).says("TOWER_CURRENT_LAYER_INFO").untouched(),
        area("cur_layer", {290, 5, 60, 70}).untouched(),
        button("return", "anNiuFanHui_named_default", {470, 840, 100, 84}, &SkyTowerMapFrame::onReturnClick)
            .says("BUTTON_CLOSE", "ht_18_cc_stroke_Y31"),
    });
    for (const char* part : {"cur_layer_bg", "cur_layer_title", "cur_layer"}) moveWithNotice(elem(part));
    whileShown(DAILY_ACTIVITY_ENTER_FLOOR, &SkyTowerMapFrame::onEnterFloor);
    whileShown(TEAM_INFO_UPDATE, &SkyTowerMapFrame::onTeamInfo);
    whileShown(ROOTWINDOW_MOUSE_DOWN, &SkyTowerMapFrame::onTouch);
    refreshOn(DAILY_ACTIVITY_RECORD_UPDATE, TEAM_ADD);
  }

  void refresh() override {
    const int floor = tower().getFloorData()->currentFloor;
    DrawImageBoxNumberString(elem("cur_layer"), "num_", floor);
    // Before the fight midnight has led the hero back to the foot of the tower, or a team has taken him in.
    const bool hasJoined = team().isHaveTeam() && !withTeam;
    // A record whose next floor is below the one on show no longer fits it. With floor 12 on show
    // and a next floor of 1, the hero is taken out.
    if (tower().getFloorRecord().nextFloor() < floor || hasJoined) exitFloor();
  }

  void onEnterFloor() {
    refresh();
    // refresh may just have left the floor, so the preview comes only if the window is still
    // visible.
    if (isVisible()) showFight();
  }

  // --- the fight

  void showFight() {
    const bool hasPets = CampaignSystem::getInstance().isExsitArray(BattleQueueType::DailySix);
    const bool isReady = !team().isHaveTeam() || team().isEverybodyReady();
    const bool climbs = tower().getAutoFight() && decides() && hasPets;
    // Only an automatic climb waits here for the team. The preview still opens below in that case,
    // and onTeamInfo starts the fight later.
    heldUp.set(climbs && !isReady);
    if (climbs && isReady) return Send<C2G_DAILY_FIGHT>();
    const G2C_DAILY_ENTER_FLOOR& floor = *tower().getFloorData();
    FightPreview fight{.title = Localize_cns("SKYTOWER_FLOOR_TEST", floor.currentFloor),
                       .enemy = {floor.enemy.begin(), floor.enemy.end()},
                       .camLevel = floor.camLevel};
    for (const int32_t entry : floor.prize) fight.prize.push_back(std::to_string(entry));
    // A floor that is nobody's goal in the table finds no milestone, and the preview then gets an
    // empty list of first prizes.
    const Milestone* milestone =
        findBy(SkyTower::skyTowerServerRankPrizeConfig(), &Milestone::goal, floor.currentFloor);
    showCampaignInfoFrame({.showType = ShowType::SkyTower,
                           .preview = std::move(fight),
                           .fight = {&SkyTowerMapFrame::onFight, this},
                           .back = {[] { WngMrg::getInstance().hideWindow(INFO); }},
                           .edit = {&SkyTowerMapFrame::onEdit, this},
                           .firstPlayer = floor.first,
                           .firstPrizes = milestone ? milestone->prizes() : std::vector<Prize>()});
  }

  void onTeamInfo() {
    // The automatic fight may have been switched off during the wait; then the fight goes on only
    // if heldUp is complete.
    if (heldUp.ends() && (tower().getAutoFight() || heldUp.isComplete())) onFight();
  }
  void onTouch() {  // he does something else meanwhile
    // Dropping the hold keeps a later team update from starting a fight. A touch while a dialog is
    // open leaves the hold as it is.
    if (!isDialogOpen()) heldUp.set(false);
  }

  static bool decides() { return !team().follows(ConfigTeamStatus::ACTIVITY_1); }
  void onFight() {
    // A member who follows the captain cannot start the fight and only gets a tip.
    if (!decides()) return tip("TEAM_MEMBER_NO_DO");
    const Handler<> answered{[this] { heldUp.set(false); }, this};
    const auto fight = [answered] {
      answered();
      Send<C2G_DAILY_FIGHT>();
    };
    // goOn takes one handler that starts the fight and one that merely ends the hold. When it
    // returns false the fight counts as held up, so that onTeamInfo can come back to it.
    heldUp.set(!TeamSystem::getInstance().goOn({fight, this}, answered));
  }
  void onEdit() {
    if (!decides()) return;
    // A captain lets the team know that the lineup is being changed before the editor opens; a
    // hero without a team skips this.
    if (team().isCaptain()) Send<C2G_TEAM_MEMBER_NOTICE>({ConfigTeamStatus::ACTIVITY_1, TEAM_NOTICE_LINEUP});
    showEmbattleFrame(BattleQueueType::DailySix);
  }

  // Alone the hero tries again; a team gathers outside first.
  void onLost() {
    // The climb ends with a defeat in both cases, before the next step is chosen.
    tower().climbs = false;
    team().isHaveTeam() ? exitFloor() : showFight();
  }

  // --- the way out

  void onReturnClick() { showFullBalckFrame(BLACK, {&SkyTowerMapFrame::exitFloor, this}); }
  void exitFloor() { leave(false); }
  void leave(bool won) {
    // A second call for the same stay stops here, so the server and the caller are not told twice.
    if (!tower().isInside()) return;
    for (const char* window : {INFO, "EmbattleFrame"}) WngMrg::getInstance().hideWindow(window);
    tower().setInside(false);
    Send<C2G_DAILY_EXIT_FLOOR>();
    // The callback may lead to enter again, which overwrites left. Calling a copy keeps the
    // running handler intact.
    const Handler<bool> then = left;
    then(won);
  }

  bool withTeam = false;  // that the hero had when he set out
  HeldUp heldUp;          // the fight
  Handler<bool> left;
};

REGISTER_WND(SkyTowerMapFrame);

// The hall is no place for anything else.
const WndRelation::Rule BARS{.Mutex = {"MainMenuFrame", "MainMenuTopHeadFrame", "SecondMenuButton", "MiniChatFrame"}};
const WndRelation WITHOUT_THE_BARS("SkyTowerMapFrame", BARS, BARS);

}  // namespace

void showTowerFloor(bool withTeam, Handler<bool> left) {
  windowOf<SkyTowerMapFrame>().enter(withTeam, std::move(left));
}
