/*
 * Presents one area of the map before the hero goes in, and leads either to its rooms or to a
 * team. The choice of area and kind is the state that the window is drawn from: a tab changes the
 * kind and draws it again, and the same choice is handed on to the boss window, the room list or
 * BrokenHistory. News of his progress redraws it as well, while joining a team or entering a room
 * closes it.
 */
#include "game/logic/ui/ChaosWorld/BrokenHistroyHintFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/BossTipsFrame.h"
#include "game/logic/ui/ChaosWorld/BrokenHistroyActivityListFrame.h"
#include "game/logic/ui/ChaosWorld/ChaosEntry.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/ui/TabRow.h"
#include "rules/MapConfig.h"

namespace {

// An area of the world of chaos: who leads the robbers there, what they leave, and what it costs.
struct BrokenHistroyHintFrame final : UnfoldWnd, StaysOutOfTown {
  void setcontext(int area) {
    // A fresh choice puts kind and room back to their defaults, so nothing picked for the last
    // area carries over.
    choice = {.area = area};
    isVisible() ? showAnew() : showOutOf("BrokenHistroyFrame/map/map_HDSJ" + std::to_string(area));
  }
  bool hasSubject() const override { return choice.area; }

  void onLoad() override {
    buildScreen("HUNDUNSHIJIE", {.layer = Layer::Top, .cross = Point{500, 840}});
    elem("title_bg").setImage("hunDunBiaoTiLan");
    CreateElem({
        label("band", "ht_24_cc_stroke", {140, 76, 360, 46}).colour("gold"),
        tabs("menu", {20, 134, 600, 62}, {"JIPINCAILIAO", "HUWEIYINGHUN", "JINBI", "WANGZHEYINGHUN"},
             &BrokenHistroyHintFrame::onKind),
        panel("bosses_bg", "tips", {20, 210, 600, 200}),
        label("bosses_title", "ht_22_lc_stroke", {24, 10, 540, 34}).in("bosses_bg").says("BOSSES").colour("gold"),
        control<IconRow<UIPetIconBox>>("bosses", {24, 54, 552, 120}).in("bosses_bg"),
        panel("prizes_bg", "tips", {20, 424, 600, 230}),
        label("prizes_title", "ht_22_lc_stroke", {24, 10, 540, 34}).in("prizes_bg").colour("gold"),
        richText("prizes", {24, 54, 552, 160}).in("prizes_bg"),
        panel("key_bg", "tips", {20, 668, 600, 150}),
        label("key_title", "ht_22_lc_stroke", {24, 10, 540, 34}).in("key_bg").says("HUNDUNSHIJIE25").colour("gold"),
        control<ItemIcon>("key", {28, 56, 74, 74}).in("key_bg"),
        picture("key_mark", "tanHao", {130, 62, 24, 24}).in("key_bg").untouched(),
        richText("key_note", {162, 62, 420, 60}).in("key_bg").untouched(),
        button("enter", "anNiu2_default", {20, 846, 200, 78}, &BrokenHistroyHintFrame::onEnter).says("BUTTON_ENTER"),
        button("team", "anNiu2_default", {240, 846, 200, 78}, &BrokenHistroyHintFrame::onTeam).says("TITLE_ZUDUI"),
    });
    elem<TabRow>("menu").setLook({"kaifutab", "ht_24_cc_stroke_saddlebrown", "ht_24_cc_stroke_ublack", "navajowhite"});
    refreshOn(ROBBER_FRAME_UPDATE);  // how high he has climbed: the map asks that as it opens, and he may be faster
    whileShown(TEAM_INFO_UPDATE, &BrokenHistroyHintFrame::onTeamInfo);
    whileShown(ROBBER_ENTER, &BrokenHistroyHintFrame::hideWnd);
  }

  void refresh() override {
    const RobberConfig& row = robberArea(choice.area);
    const RobberKind room = row.room(choice.kind);
    elem("title").setTitle(Localize_cns(mapConfig(choice.area).mapInfo));
    elem("band").setTitle(std::to_string(row.level) + " - " + std::to_string(row.high));
    elem("menu").setVisible(row.kinds() > 1);
    // Kinds count from 1 and tabs from 0: kind 3 is tab 2, and onKind adds the 1 back.
    elem<TabRow>("menu").choose(choice.kind - 1);
    showFinds(room);
    showKey(room);
    showWays(row.towerFloor);
  }

  void showFinds(const RobberKind& room) {
    auto& bosses = elem<IconRow<UIPetIconBox>>("bosses");
    bosses.show(room.Boss, [this](UIPetIconBox& icon, int boss) {
      icon.setPetIcon(boss, PetIconType::MONSTER);
      // The boss is copied into the handler, as the click comes long after the loop; the choice is
      // read at the click, so it has the kind that is shown then.
      icon.on(MOUSE_UP, {[this, boss] { showBossTipsFrame(choice, boss); }, this});
    });
    std::string prizes;
    for (const std::string& prize : room.item) prizes += prize + "#br";
    // A room without listed prizes gets another title and a text in place of the list.
    if (room.item.empty()) prizes += Localize_cns("HUNDUNSHIJIE59");
    elem("prizes_title").setTitle(Localize_cns(room.item.empty() ? "HUNDUNSHIJIE60" : "HUNDUNSHIJIE58"));
    AddRdContent(elem<RichDisplayer>("prizes"), prizes,
                 {.defalut_font = "ht_24_cc_stroke_2_ublack", .default_color = "navajowhite"});
  }

  void showKey(const RobberKind& room) {
    const Prize key = robberKey(choice.area, choice.kind);
    elem("key_bg").setVisible(key.count);
    elem<ItemIcon>("key").show(key.entry);
    // The proof is read only when a key is needed; a kind that costs one must therefore list at
    // least one proof.
    AddRdContent(elem<RichDisplayer>("key_note"),
                 key.count ? Localize_cns("HUNDUNSHIJIE26", key.count, room.proof.front()) : "",
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
  }

  void showWays(int towerFloor) {  // which the hero has to have reached
    // Reaching the floor itself is enough: for floor 30, a best of 30 opens the area and 29 does
    // not.
    const bool high = GetActivity<BrokenHistory>().GetBrokenHistoryInfo().maxFloor >= towerFloor;
    const TeamSystem& team = TeamSystem::getInstance();
    const bool follows = team.isHaveTeam() && !team.isCaptain();
    elem("key").setEnabled(high);
    // Both ways are barred by too low a climb, and for a team member who is not the captain. The
    // second reason is told first, and for such a member the team button still opens the team
    // window.
    for (const char* way : {"enter", "team"})
      setRefusal(elem(way), !high || follows,
                 {[follows, towerFloor, toTeam = std::string(way) == "team"] {
                    follows ? tip("CHAOS_CAPTAIN_LEADS") : tip("CHAOS_TOWER_FLOOR", towerFloor);
                    if (follows && toTeam) showTeamMemberFrame();
                  },
                  this});
  }

  // Leaving a team lifts the bar on a follower, so the ways are drawn again; being in one closes
  // the window.
  void onTeamInfo() { TeamSystem::getInstance().isHaveTeam() ? hideWnd() : refresh(); }
  void onKind(const GuiArgs& args) {
    choice.kind = args.index + 1;
    refresh();
  }
  void onEnter() {
    // A captain does not go in by himself: his enter button does what the team button does.
    if (TeamSystem::getInstance().isCaptain()) return onTeam();
    showBrokenHistroyActivityListFrame(choice);
  }
  void onTeam() {
    // Saved first, as gatherForChaos is not handed the choice. It stays saved even when tokens or
    // level then stop him.
    GetActivity<BrokenHistory>().saveActivityData(choice);
    if (!hasTokens(choice) || !hasLevel(choice.area)) return;
    gatherForChaos();
    fitsTeam(choice.area);  // else he would gather a team in vain, though it can still go elsewhere
  }

  RobberChoice choice;
};

REGISTER_WND(BrokenHistroyHintFrame);

}  // namespace

void showBrokenHistroyHintFrame(int area) { windowOf<BrokenHistroyHintFrame>().setcontext(area); }
