/*
 * Lists the rooms of one area and carries the hero from the choice of a room to the request to
 * enter it. Choosing saves the choice in BrokenHistory and asks the server for a test; the answer
 * decides whether he goes on alone, goes with his team or is sent to gather one. A lone hero whose
 * lineup is not yet chosen passes through the lineup window first. Both ways end in the same last
 * checks before the entry request. An area with a single room skips the list and starts this chain
 * on opening.
 */
#include "game/logic/ui/ChaosWorld/BrokenHistroyActivityListFrame.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/ChaosWorld/ChaosEntry.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/MapConfig.h"

namespace {

constexpr int ALONE = 1, WITH_A_TEAM = 2;  // how the server is asked
// Bounds for the effect of a room: 100 and more is shown in lime, 80 to 99 in gold, anything lower
// in red, each with its own text.
constexpr int PLENTY = 100, ENOUGH = 80;

struct Room {
  int number;
  RobberRoom data;
};

struct BrokenHistroyActivityListFrame final : BaseWnd, StaysOutOfTown {
  void setData(const RobberChoice& newChoice, bool newHasLineup) {
    choice = newChoice;
    hasLineup = newHasLineup;
    showWnd();
  }
  bool hasSubject() const override { return choice.area; }
  // The first entry of NOT_AUTOFIGHT_BROKEN is treated as the area with one room: no list is asked
  // for, and room 1 is entered.
  bool hasOneRoom() const { return choice.area == NOT_AUTOFIGHT_BROKEN.front(); }

  void onLoad() override {
    buildScreen("HUNDUNSHIJIE", Layer::Top);
    CreateElem({
        scroll("rooms", {20, 84, 600, 620}),
        panel("notes_bg", "tips", {20, 720, 600, 110}),
        picture("mark", "tanHao", {40, 740, 24, 24}).repeatedDown(2, 2, {0, 36}),
        label("note", "ht_18_lc", {74, 737, 530, 30})
            .says("LABEL_HUNDUNSHIJIE#")
            .fits()
            .colour("navajowhite")
            .repeatedDown(2, 2, {0, 36}),
    });
    rooms.create(elem<Scroll>("rooms"), {.row = {580, 112}, .gap = 8},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 580, 112}),
                     area("number", {30, 26, 60, 60}).untouched(),
                     label("people", "ht_22_lc_stroke", {120, 18, 260, 34}),
                     label("effect", "ht_20_cc", {112, 56, 160, 36}).onPanel("zhiTiao"),
                     button("enter", "anNiu2_default", {404, 20, 156, 72}).says("BUTTON_ENTER"),
                 },
                 {&BrokenHistroyActivityListFrame::fillRoom, this});
    rooms.on("enter", {[this](const Room& room) { enter(room.number); }, this});
    whileShown(BROKENHISTROY_RECV_ROOMLIST, &BrokenHistroyActivityListFrame::onRooms);
    whileShown(ROBBER_TEST_ENTER, &BrokenHistroyActivityListFrame::onTested);
    whileShown(ROBBER_ENTER, &BrokenHistroyActivityListFrame::hideWnd);
    whileShown(UI_SHOW, &BrokenHistroyActivityListFrame::onUiShow);
  }

  void onShow() override {
    // Clears what an earlier area left, as the new list comes later with the server's answer.
    rooms.show({});
    elem("title").setTitle(hasOneRoom() ? Localize_cns("HUNDUN_DUOLUOZHAOZE") : "");
    BaseWnd::onShow();
    // Comes last, because a banished hero makes enter hide the window that was just shown.
    if (hasOneRoom()) enter(1);
  }
  void askServer() override {
    if (!hasOneRoom()) Send<C2G_ROBBER_QUERY_COPYMAP>({.map_id = choice.area});
  }

  void onUiShow(const UIShowEvent& shown) {
    if (shown.window->classname() == "TeamMemberFrame") hideWnd();
  }
  void onRooms(const G2C_ROBBER_QUERY_COPYMAP& answer) {
    if (answer.map_id && answer.map_id != choice.area) return;  // a server may leave out what it was asked about
    elem("title").setTitle(Localize_cns(mapConfig(choice.area).mapInfo) + Localize_cns("FUBEN"));
    std::vector<Room> all;
    // The number is the place in the answer counted from 1, and enter stores it as the chosen
    // room. Rooms therefore have to be numbered before any sorting or filtering.
    for (const RobberRoom& room : answer.roomList) all.push_back({int(all.size()) + 1, room});
    rooms.show(std::move(all));
    elem<Scroll>("rooms").setOffset(0);
  }

  void fillRoom(ElemList& row, const Room& room) {
    DrawImageBoxNumberString(row.get("number"), "num6_", room.number);
    row.get("people").setTitle(Localize_cns("LABEL_HUNDUNSHIJIE3") + std::to_string(room.data.people));
    const int effect = room.data.effect;
    row.get("effect").setTitle(Localize_cns(effect >= PLENTY   ? "LABEL_HUNDUNSHIJIE5"
                                            : effect >= ENOUGH ? "LABEL_HUNDUNSHIJIE6"
                                                               : "LABEL_HUNDUNSHIJIE7"));
    row.get("effect").setTitleColour(colourNamed(effect >= PLENTY ? "lime" : effect >= ENOUGH ? "gold" : "red"));
    row.get("effect").setVisible(rooms.records().size() > 1);
  }

  // --- in steps: the server is asked, then the lineup is chosen, then he goes

  void enter(int room) {
    choice.room = room;
    // With a single room there is no list to go back to, so the window closes; otherwise it stays
    // open.
    if (isBanished()) return hasOneRoom() ? hideWnd() : void();
    chaos().saveActivityData(choice);
    chaos().TestEnter(TeamSystem::getInstance().isHaveTeam() ? WITH_A_TEAM : ALONE);
  }

  void onTested(const G2C_ROBBER_TEST_ENTER& answer) {
    // An answer that the dispatcher is not waiting for is dropped, so it cannot push the hero into
    // a room.
    if (!GameNetDispatcher::getInstance().isWaitedFor(messageIdOf<C2G_ROBBER_TEST_ENTER>)) return;
    const TeamSystem& team = TeamSystem::getInstance();
    // The team may have changed since the question was sent, so the answer is held against the
    // present state. If he was tested as ALONE but is in a team by now, or somebody in his team is
    // not ready, he falls through to gathering.
    if (answer.isTeam == ALONE && !team.isHaveTeam()) return goAlone();
    if (answer.isTeam != ALONE && team.isEverybodyReady()) return go();
    hideWnd();
    if (mayPrepare()) gatherForChaos();
  }
  bool mayPrepare() const { return hasTokens(choice) && hasLevel(choice.area); }

  void goAlone() {
    if (!mayPrepare()) return;
    if (hasLineup) return go();
    // Confirming a lineup leads on to go() unless leavesOnly is set; turning back hides this
    // window too.
    showEmbattleFrame(BattleQueueType::Campaign,
                      {.confirmCallback = {[this](BattleQueueType, const Lineup&, bool leavesOnly) {
                                             if (!leavesOnly) go();
                                           },
                                           this},
                       .returnCallback = {[this](BattleQueueType) { hideWnd(); }, this}});
  }

  void go() {
    // Tested again, since the server's answer and perhaps the lineup window lie between enter and
    // here.
    if (isBanished()) return;
    const TeamSystem& team = TeamSystem::getInstance();
    // In a team one pet of any member is enough; alone, the hero's own campaign lineup counts.
    const bool hasPets = team.isHaveTeam() ? std::ranges::any_of(team.getMemberDefense(), &TeamPet::entry)
                                           : CampaignSystem::getInstance().isExsitArray(BattleQueueType::Campaign);
    if (!hasPets) return MsgSystem::ConfirmDialog_YES(Localize_cns("HUNDUNSHIJIE8"));
    if (team.isHaveTeam() && !fitsTeam(choice.area)) return;
    hideWnd();
    chaos().requestEnterRobber();
  }

  static BrokenHistory& chaos() { return GetActivity<BrokenHistory>(); }

  RobberChoice choice;
  bool hasLineup = false;  // chosen as the team gathered
  RecordList<Room> rooms;
};

REGISTER_WND(BrokenHistroyActivityListFrame);

}  // namespace

void showBrokenHistroyActivityListFrame(const RobberChoice& choice, bool hasLineup) {
  windowOf<BrokenHistroyActivityListFrame>().setData(choice, hasLineup);
}
