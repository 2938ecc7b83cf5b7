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
constexpr int PLENTY = 100, ENOUGH = 80;

struct Room {
  int number;
  RobberRoom data;
};

struct BrokenHistroyActivityListFrame final : BaseWnd, StaysOutOfTown {
  void setData(const RobberChoice& newChoice) {
    choice = newChoice;
    if (choice.area == KILL_BOSS_BROKEN_AREA) return enter(1);
    showWnd();
  }
  bool hasSubject() const override { return choice.area; }

  void init() override { RegisterEvent(ROBBER_TEST_ENTER, &BrokenHistroyActivityListFrame::onTested, this); }

  void onLoad() override {
    buildScreen("HUNDUNSHIJIE", Layer::Top);
    CreateElem({
        scroll("rooms", {20, 84, 600, 620}),
        panel("notes_bg", "tips", {20, 720, 600, 110}),
        richText("notes", {40, 734, 560, 90}),
    });
    AddRdContent(
        elem<RichDisplayer>("notes"),
        "#GANTANHAO " + Localize_cns("LABEL_HUNDUNSHIJIE1") + "#br#GANTANHAO " + Localize_cns("LABEL_HUNDUNSHIJIE2"),
        {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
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
    whileShown(ROBBER_ENTER, &BrokenHistroyActivityListFrame::hideWnd);
    whileShown(UI_SHOW, &BrokenHistroyActivityListFrame::onUiShow);
  }

  void onShow() override {
    rooms.show({});
    elem("title").setTitle(Localize_cns(mapConfig(choice.area).mapInfo) + Localize_cns("FUBEN"));
    BaseWnd::onShow();
  }
  void askServer() override { Send<C2G_ROBBER_QUERY_COPYMAP>({.map_id = choice.area}); }

  void onUiShow(const UIShowEvent& shown) {
    if (shown.window->classname() == "TeamMemberFrame") hideWnd();
  }
  void onRooms(const G2C_ROBBER_QUERY_COPYMAP& answer) {
    if (answer.map_id != choice.area) return;
    std::vector<Room> all;
    for (const RobberRoom& room : answer.roomList) all.push_back({int(all.size()) + 1, room});
    rooms.show(std::move(all));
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
    if (isBanished()) return;
    chaos().saveActivityData(choice);
    chaos().TestEnter(TeamSystem::getInstance().isHaveTeam() ? WITH_A_TEAM : ALONE);
  }

  void onTested(const G2C_ROBBER_TEST_ENTER& answer) {
    if (!GameNetDispatcher::getInstance().isWaitedFor(messageIdOf<C2G_ROBBER_TEST_ENTER>)) return;
    if (answer.isTeam == WITH_A_TEAM) return goAsTeam();
    if (!hasTokens(choice) || !hasLevel(choice.area)) return;
    showEmbattleFrame(BattleQueueType::Campaign, {.confirmCallback = {&BrokenHistroyActivityListFrame::go, this}});
  }

  void go(BattleQueueType queue, const Lineup&, bool leavesOnly) {
    if (leavesOnly || isBanished()) return;
    if (!CampaignSystem::getInstance().isExsitArray(queue))
      return MsgSystem::ConfirmDialog_YES(Localize_cns("HUNDUNSHIJIE8"));
    chaos().requestEnterRobber();
  }

  // The lineup was chosen when the team gathered.
  void goAsTeam() {
    if (!hasTokens(choice) || !hasLevel(choice.area)) return;
    if (!TeamSystem::getInstance().isEverybodyReady()) {
      hideWnd();
      return gatherForChaos();
    }
    if (std::ranges::none_of(TeamSystem::getInstance().getMemberDefense(), &TeamPet::entry))
      return MsgSystem::ConfirmDialog_YES(Localize_cns("HUNDUNSHIJIE8"));
    chaos().requestEnterRobber();
  }

  static BrokenHistory& chaos() { return GetActivity<BrokenHistory>(); }

  RobberChoice choice;
  RecordList<Room> rooms;
};

REGISTER_WND(BrokenHistroyActivityListFrame, {.init = true});

}  // namespace

void showBrokenHistroyActivityListFrame(const RobberChoice& choice) {
  windowOf<BrokenHistroyActivityListFrame>().setData(choice);
}
