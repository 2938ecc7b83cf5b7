/*
 * Shows the duels of two legions side by side, with the result of each battle, the time left and
 * the way to prepare. refresh pairs the fighters of both sides by place and hands one Duel for
 * each place to the list, which draws it through fillRow. onRefreshStateTime then sets the
 * countdown and the prepare button from the fight's state. Leaving goes through a question, and
 * the global window also reacts when the hero enters the game on another server.
 */
#include <algorithm>

#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

constexpr int WON = 1, LOST = 2;

// A side is empty if nobody is on record for that place.
struct Duel {
  std::optional<EliteDuelist> left, right;
};

// Out means that all battles are fought and more than half of them lost. With three battles {1, 2,
// 2} is out, since 2 * 2 > 3. {2, 2, 0} is not yet, because the 0 marks a battle still to come.
bool isOut(const EliteDuelist& fighter) {
  const auto& record = fighter.warRecord;
  const auto fought = int(record.size()) - std::ranges::count(record, 0);
  return fought >= opFacitonEliteWar::battles && std::ranges::count(record, LOST) * 2 > opFacitonEliteWar::battles;
}

// The five duels of two legions. Whoever is let into the fight comes here.
struct LegionVsFrame final : EliteWnd {
  // Listens from init and not from onLoad, as arrival may come before the window has been built.
  // This goes with .init = true in the registrations below.
  void init() override {
    if (isGlobal()) RegisterEvent(HERO_ENTER_GAME, &LegionVsFrame::onArrival, this);
  }

  void onLoad() override {
    buildScreen(isGlobal() ? "GLOBAL_LEGION_FIGHTNAME" : "LEGION_FIGHTNAME", {.look = "Wnd/template12"});
    CreateElem({
        control<UIChatViewer>("chat", {5, 75, 630, 40}),
        scroll("duels", {45, 120, 560, 668}),
        panel("tip_bg", "zhiTiao", {20, 792, 600, 46}),
        control<TimeLeft>("tip", {20, 792, 600, 46}).inFont("ht_20_cc_stroke").colour("oldlace"),
        button("prepare", "anNiu2_default", {200, 856, 240, 80}, &LegionVsFrame::onClickPrepare)
            .says("LEGION_FIGHTCONTENT8"),
    });
    ElemTable row = {panel("bg", "wuPinhengTiao", {0, 10, 550, 170}), picture("versus", "VS", {225, 70, 100, 50})};
    // The right side mirrors the left within the row of 550: a mark 40 wide at 156 goes to 550 -
    // 156 - 40 = 354, and a card 130 wide at 10 goes to 410.
    addSide(row, "left", 10, 156);
    addSide(row, "right", 410, 354);
    duels.create(elem<Scroll>("duels"), {.row = {550, 177}, .gap = 0, .below = 35}, std::move(row),
                 {&LegionVsFrame::fillRow, this});
    refreshOn(LEGION_COMBAT_RESULT, LEGION_STATETIME_INFO);
  }

  // The names are made of the side and a suffix. fillSide looks the controls up by the same names,
  // so change both together.
  static void addSide(ElemTable& row, const std::string& side, float card, float marks) {
    row.push_back(panel(side + "_card", "heiDi", {card + 11, 22, 108, 108}));
    row.push_back(control<UIPetIconBox>(side + "_head", {card + 17, 28, 96, 96}).untouched());
    row.push_back(label(side + "_name", "ht_18_cc_stroke", {card - 6, 136, 142, 34}).fits());
    row.push_back(label(side + "_nobody", "ht_18_cc", {card, 56, 130, 40}).says("LEGION_FIGHTCONTENT9"));
    row.push_back(picture(side + "_ready", "zhunBei", {card + 80, 20, 40, 40}).untouched());
    row.push_back(picture(side + "_out", "bwdh_shuBai", {card + 17, 28, 96, 96}).untouched());
    row.push_back(
        picture(side + "_mark", "", {marks, 24, 40, 40}).repeatedDown(opFacitonEliteWar::battles, 3, {0, 51}));
  }

  void askServer() override {
    fight().sendMsgToQuery();
    fight().sendMsgGetState();
  }

  void refresh() override {
    // One row for each place, even if neither side has a fighter there.
    std::vector<Duel> all(opFacitonEliteWar::fighters);
    for (auto& duel : all) {
      // The place follows from the position in the vector: the third element is 2 away from the
      // start and so has place 3.
      const int pos = int(&duel - all.data()) + 1;
      if (const auto* left = findBy(fight().duels.left, &EliteDuelist::pos, pos)) duel.left = *left;
      if (const auto* right = findBy(fight().duels.right, &EliteDuelist::pos, pos)) duel.right = *right;
    }
    duels.show(std::move(all));
    onRefreshStateTime();
  }

  void fillRow(ElemList& row, const Duel& duel) {
    // The left side is the hero's own legion, where he alone may be marked as out.
    fillSide(row, "left", duel.left, duel.left && duel.left->id == GetHeroProperty(HERO_ID));
    fillSide(row, "right", duel.right, true);
  }

  // Of the hero's legion only he himself is crossed out: the others still count on their friends.
  static void fillSide(ElemList& row, const std::string& side, const std::optional<EliteDuelist>& fighter,
                       bool mayBeOut) {
    // Both flags imply a fighter, which makes the accesses below valid. One who is not sure is
    // shown as nobody.
    const bool there = fighter && fighter->sure, out = fighter && mayBeOut && isOut(*fighter);
    auto& head = row.get<UIPetIconBox>(side + "_head");
    head.setVisible(there);
    if (there) head.setPersonIcon(fighter->id, fighter->body);
    head.setGrey(out);
    row.get(side + "_name").setTitle(there ? fighter->name : "");
    row.get(side + "_name").setTitleColour(colourNamed(out ? "gray" : "white"));
    row.get(side + "_nobody").setVisible(!there);
    row.get(side + "_ready").setVisible(there && fighter->ready);
    row.get(side + "_out").setVisible(out);
    for (size_t i = 0; i < size_t(opFacitonEliteWar::battles); ++i) {
      // A missing fighter or a record shorter than the number of battles reads as 0, which gives
      // the neutral picture.
      const int result = fighter && i < fighter->warRecord.size() ? fighter->warRecord[i] : 0;
      row.get(side + "_mark", i).setImage(result == WON ? "bwdh_sheng" : result == LOST ? "bwdh_shu" : "bwdh_wlDi");
    }
  }

  void onRefreshStateTime() {
    const auto& state = fight().state;
    // Without an end time the state counts as unknown, as there is nothing to count down to. Any
    // step other than 0 that is not a battle is preparation.
    const bool isKnown = state && state->end, prepares = isKnown && state->step && !isBattle(state->step);
    elem("prepare").setVisible(prepares);
    if (!isKnown) return;
    size_t wins = 0;
    // Adds up the wins of the whole left side.
    for (const EliteDuelist& fighter : fight().duels.left) wins += size_t(std::ranges::count(fighter.warRecord, WON));
    const bool passes = state->step == FIRST_BATTLE_PREPARE && wins == size_t(opFacitonEliteWar::battles);
    // The order of the cases matters: the first preparation with those wins is also a preparation,
    // so its text must be tried before the general one.
    tellTime(elem<TimeLeft>("tip"),
             passes                  ? "LEGION_FIGHTCONTENT34"
             : prepares              ? "LEGION_FIGHTCONTENT6"
             : isBattle(state->step) ? "LEGION_FIGHTCONTENT31"
                                     : "LEGION_FIGHTCONTENT7",
             state->end);
  }

  void onClickPrepare() { open("LegionBattleFrame"); }

  // Closing means leaving the fight, so it is confirmed first. The global window leaves the
  // cross-server game; the other tells the server once the player agrees.
  void closeWnd() override {
    if (isGlobal()) return ConfirmFinishCrossServer(Localize_cns("GLOBAL_TUICHU"));
    ask(Localize_cns("LEGION_FIGHTCONTENT25"), {[this] { fight().sendMsgToLeave(); }, this});
  }

  // In the global activity the hero asks to be let into the fight as soon as he arrives. Arriving
  // anywhere else, he has no use for the window.
  void onArrival() {
    if (IsInGlobalActvity(GLOBAL_LEGION_FIGHT)) return fight().sendMsgToEnter();
    if (isVisible()) hideWnd();  // he is home again
  }

  RecordList<Duel> duels;
};

REGISTER_WND(LegionVsFrame, {.init = true});
REGISTER_WND_AS(LegionVsFrame, "GlobalLegionVsFrame", {.init = true});

}  // namespace
