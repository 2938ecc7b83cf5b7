// The end of a fight between two players: the hero above, his opponent below. A league tells what he has won.

#include "game/logic/activity/Warfare.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fight/ResultWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Shared by two windows that differ in the Ending they hand to ResultWnd and in what they do on
// hiding.
struct DuelResultWnd : ResultWnd {
  using ResultWnd::ResultWnd;

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 120, 640, 600});
    mRootFrame->setModal(true);
    elem("title").setTitle(Localize_cns("WARFARE_BISAIJIEGUO"));
    elem("return").on(MOUSE_UP, {&DuelResultWnd::leave, this});
    addRow("upper", 74);
    addRow("lower", 290);
    CreateElem({
        picture("versus", "VS", {260, 243, 120, 48}),
        button("record", "anNiu2_default", {302, 508, 214, 76}, &DuelResultWnd::showRecord)
            .says("CHAMPION_RECODE_DLG_TITLE"),
    });
  }

  void addRow(const std::string& row, float y) {
    CreateElem({
        panel(row, "wuPinhengTiao", {20, y, 600, 168}),
        picture(row + "_mark", "sheng", {20, 34, 96, 96}).in(row),
        control<UIPetIconBox>(row + "_head", {140, 30, 108, 108}).in(row).untouched(),
        label(row + "_name", "ht_24_lc_stroke", {276, 16, 300, 34}).fits().in(row),
        label(row + "_level", "ht_20_lc", {276, 52, 300, 30}).in(row),
        label(row + "_power", "ht_20_lc", {276, 84, 300, 30}).in(row).colour("gold"),
        richText(row + "_points", {276, 118, 300, 32}).in(row),
    });
  }

  void refresh() override {
    // The layout needs exactly two players. With any other count both rows are hidden and refresh
    // stops before it indexes the list.
    for (const char* row : {"upper", "lower"}) elem(row).setVisible(param.wudouList.size() == 2);
    if (param.wudouList.size() != 2) return;
    // The winner stands at index 0 of the list. If the hero has lost, own is 1: the upper row gets
    // entry 1 with the mark of defeat, the lower gets entry 1 - 1 = 0 with the mark of victory.
    const size_t own = param.wudouList[0].roleId == GetHeroProperty(HERO_ID) ? 0 : 1;
    fill("upper", param.wudouList[own], own == 0);
    fill("lower", param.wudouList[1 - own], own == 1);
  }

  void fill(const std::string& row, const FightResult::Player& player, bool isWinner) {
    elem(row + "_mark").setImage(isWinner ? "sheng" : "bai");
    elem<UIPetIconBox>(row + "_head").setPersonIcon(player.roleId, player.head);
    elem(row + "_name").setTitle(player.name);
    elem(row + "_level").setTitle("Lv " + std::to_string(player.level));
    elem(row + "_power").setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", player.power));
    // Outside a league the text is set to empty rather than skipped, because the row is used again
    // for the next fight and would keep the old points.
    const bool countsPoints = param.fightType == FIGHT_TYPE_LEAGUE;
    AddRdContent(elem<RichDisplayer>(row + "_points"),
                 countsPoints
                     ? Localize_cns("GLOBAL_JUNTUAN_JIFEN") + Localize_cns("MAOHAO") + std::to_string(player.points)
                     : "",
                 {.defalut_font = "ht_20_cc", .no_change_font = true});
  }
};

struct FightPVPFrame final : DuelResultWnd {
  FightPVPFrame() : DuelResultWnd(Ending::League) {}
};
REGISTER_WND(FightPVPFrame, {.init = true});

struct WarfareAccountFrame final : DuelResultWnd {
  WarfareAccountFrame() : DuelResultWnd(Ending::Warfare) {}
  // The kind of fight is read from param after the base has done its own hiding, so this depends
  // on param still being filled at that point.
  void onHide() override {
    DuelResultWnd::onHide();
    if (param.fightType != FIGHT_TYPE_WUDOU) return;  // another battle has ended since
    Send<C2G_WUDOU_GET_PREPARE>();                    // how the match goes on
    // Where no match is prepared, that question would take the hero to a room where he is not.
    if (tournament(WARFARE_GLOBAL).prepare) Send<C2G_WUDOUSERVER_GET_PREPARE>();
    if (tournament(WARFARE_TEAM).prepare) Send<C2G_WUDOUTEAM_GET_PREPARE>();
  }
};
REGISTER_WND(WarfareAccountFrame, {.init = true});

// The end of a fight between two teams of three, or for a relic mine: the hero's side at the left.
struct WarfareTeamAccountFrame final : ResultWnd {
  WarfareTeamAccountFrame() : ResultWnd(Ending::TeamWarfare) {}

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 80, 640, 760});
    mRootFrame->setModal(true);
    elem("title").setTitle(Localize_cns("WARFARE_BISAIJIEGUO"));
    elem("return").on(MOUSE_UP, {&WarfareTeamAccountFrame::onReturn, this});
    // The panel is made twice, 330 apart, each copy with its own mark. The copies are reached in
    // two ways: by index from 0, as in elem("mark", side), or by name with a number from 1, as in
    // "side1".
    CreateElem({
        panel("side", "tips", {20, 74, 270, 580}).repeated(2, 2, {330, 0}),
        picture("mark", "sheng", {87, 10, 96, 96}).in("side"),
        picture("versus", "VS", {290, 330, 60, 48}),
        button("record", "anNiu2_default", {24, 668, 214, 76}, &WarfareTeamAccountFrame::showRecord)
            .says("CHAMPION_RECODE_DLG_TITLE"),
    });
    // The members of side 0 are named "member0_" and lie in "side1", those of side 1 are
    // "member1_" in "side2". Each side has three rows 152 apart, at 116, 268 and 420.
    for (int side = 0; side < SIDES; ++side) {
      const std::string name = "member" + std::to_string(side) + "_";
      CreateElem({
          panel(name, "wuPinhengTiao", {10, 116, 250, 144})
              .in("side" + std::to_string(side + 1))
              .repeated(3, 1, {0, 152}),
          picture(name + "frame", "kuang_1", {83, 4, 84, 84}).in(name).untouched(),
          control<UIPetIconBox>(name + "head", {87, 8, 76, 76}).in(name).untouched(),
          label(name + "name", "ht_20_cc_stroke", {0, 88, 250, 28}).fits().in(name),
          label(name + "level", "ht_18_cc", {0, 114, 250, 26}).in(name).colour("navajowhite"),
      });
    }
  }

  // The team's question is sent before leave(), and only if leadsBack() holds.
  void onReturn() {
    if (leadsBack() && param.fightType == FIGHT_TYPE_WUDOUTEAM) Send<C2G_WUDOUTEAM_QUERY_HPRP>();
    leave();
  }

  void refresh() override {
    const bool isRelic = param.fightType == FIGHT_TYPE_RELIC;
    elem("title").setTitle(Localize_cns(isRelic ? "REILC_TEAM_CONTENT9" : "WARFARE_BISAIJIEGUO"));
    // A relic fight brings its two teams ready in relicFightInfo, with the hero's side at the
    // left, so wudouList is not consulted and the marks follow from won.
    if (isRelic) {
      const auto& [isPvP, guard, leftTeam, rightTeam] = param.relicFightInfo;
      fill(0, leftTeam, won);
      // Against a guard the right side is filled with an empty team first. That blanks all three
      // rows, and fillGuard then puts the guard into the first; in the other order fill would wipe
      // him out again.
      fill(1, isPvP ? rightTeam : Team(), !won);
      if (!isPvP) fillGuard(guard);
      return;
    }
    // The winners come first.
    const auto half = param.wudouList.begin() + long(param.wudouList.size() / SIDES);
    // The list is cut in the middle, which needs teams of equal size: with six entries, 0 to 2 are
    // the winners and 3 to 5 the losers.
    const Team winners(param.wudouList.begin(), half), losers(half, param.wudouList.end());
    // The hero's side follows from whether his id is among the winners; his team then goes to side
    // 0 in either case.
    const bool hasWon = findBy(winners, &FightResult::Player::roleId, GetHeroProperty(HERO_ID));
    fill(0, hasWon ? winners : losers, hasWon);
    fill(1, hasWon ? losers : winners, !hasWon);
  }

  using Team = std::vector<FightResult::Player>;
  // Fills the three rows of one side. Names and levels are cleared before the check for a missing
  // member, so a team of two leaves the third row blank instead of showing somebody from the fight
  // before. Members past the third are not shown.
  void fill(int side, const Team& team, bool wins) {
    const std::string name = "member" + std::to_string(side) + "_";
    elem("mark", side).setImage(wins ? "sheng" : "bai");
    for (size_t i = 0; i < 3; ++i) {
      elem(name + "head", i).setVisible(i < team.size());
      for (const char* part : {"name", "level"}) elem(name + part, i).setTitle("");
      if (i >= team.size()) continue;
      elem<UIPetIconBox>(name + "head", i).setPersonIcon(team[i].roleId, team[i].head);
      elem(name + "name", i).setTitle(team[i].name);
      elem(name + "level", i).setTitle("Lv " + std::to_string(team[i].level));
    }
  }
  // The guard is no player: his number picks a monster's icon, and his name is a fixed text
  // without a level. The head has to be made visible again, since fill has hidden it for the empty
  // team.
  void fillGuard(int guard) {
    elem("member1_head", 0).setVisible(true);
    elem<UIPetIconBox>("member1_head", 0).setPetIcon(guard, PetIconType::MONSTER);
    elem("member1_name", 0).setTitle(Localize_cns("MY_RELIC_TEXT9"));
  }
  static constexpr int SIDES = 2;
};
REGISTER_WND(WarfareTeamAccountFrame, {.init = true});

}  // namespace
