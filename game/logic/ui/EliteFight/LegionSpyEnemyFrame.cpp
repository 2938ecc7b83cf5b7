/*
 * Shows which of the opponent's pets have been seen and sends spies to uncover more. refresh reads
 * the enemy list through petAt, draws the icons and counts hidden and seen. The click handlers use
 * these counts to warn before spies are sent in vain. In the legion's own fight spies cost coins
 * and are confirmed first; the global window sends one at a time without asking.
 */
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int PETS = opFacitonEliteWar::pets, COST = opFacitonEliteWar::scoutNeedMoney;

// The opponent's eighteen, as far as spies have seen them.
struct LegionSpyEnemyFrame final : EliteWnd {
  void onLoad() override {
    const bool global = isGlobal();
    buildDialog("LEGION_FGIHT_TEXT1", {635, global ? 740.f : 787.f});
    CreateElem({
        control<UIPetIconBox>("icon", {35, 90, 70, 70}).repeated(PETS, 6, {93, global ? 93.f : 105.f}).untouched(),
        picture("noknow", "wenHao", {0, 0, 70, 70}).in("icon").untouched(),
        richText("words", {30, 406, 575, 60}).untouched(),
        button("one", "anNiu2_default", {global ? 207.f : 70.f, 486, 220, 80}, &LegionSpyEnemyFrame::onClickSpyOne)
            .says("LEGION_FGIHT_TEXT3", "ht_24_cc_stroke"),
        button("three", "anNiu2_default", {345, 486, 220, 80}, &LegionSpyEnemyFrame::onClickSpyThree)
            .says("LEGION_FGIHT_TEXT4", "ht_24_cc_stroke"),
        label("one_note", "ht_20_cc", {70, 570, 220, 34}).says("LEGION_FGIHT_TEXT5").colour("navajowhite"),
        label("three_note", "ht_20_cc", {345, 570, 220, 34}).says("LEGION_FGIHT_TEXT6").colour("navajowhite"),
    });
    // The global window keeps only the button for one spy, placed in the middle: (635 - 220) / 2
    // is about 207.
    for (const char* name : {"three", "one_note", "three_note"}) elem(name).setVisible(!global);
    elem<RichDisplayer>("words").setCentred(true, true);
    refreshOn(LEGION_TOFIGHT_LIST, LEGION_STATETIME_INFO);
  }

  void askServer() override { fight().sendMsgTofightList(); }

  // A place beyond the end of the list reads as 0, the same as unseen. Before the first answer all
  // places are therefore unknown.
  int petAt(int place) const {
    const auto& himself = fight().himself;
    return himself && size_t(place) < himself->enemy.size() ? himself->enemy[size_t(place)] : 0;
  }

  void refresh() override {
    // Both counts start anew on each redraw. If the list is {12, 0, -1} and there are 18 places,
    // the 15 missing ones read as 0, so hidden is 16 and seen is 1; the -1 counts for neither.
    hidden = seen = 0;
    for (int i = 0; i < PETS; ++i) {
      const int pet = petAt(i);  // 0: nobody has seen it; below 0: there is none
      hidden += !pet;
      seen += pet > 0;
      auto& icon = mElemList.get<UIPetIconBox>("icon", i);
      pet > 0 ? icon.setPetIcon(pet) : icon.emptyIcon();
      mElemList.get("noknow", i).setVisible(!pet);
    }
    // Must follow the loop, as whyInVain reads the counts made there. Only the global buttons go
    // grey for spies in vain, because the other window gives that reason in its question.
    for (const char* spies : {"one", "three"}) elem(spies).setGrey(refusal() || (isGlobal() && whyInVain(1)));
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns(refusal() ? refusal() : "LEGION_FGIHT_TEXT2"),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    if (isFighting()) hideWnd();
  }
  // Without the hero's record there is no objection yet; only a record with no pets marks him as a
  // watcher.
  const char* refusal() const {  // whoever only watches has no enemy to spy on
    return fight().himself && fight().himself->pets.empty() ? "ELITE_WATCHES" : nullptr;
  }

  // Where spies cost coins the player is asked first, and reads it there. The server decides all the same.
  WhyNot whyInVain(int spies) const {
    // Nothing hidden means nothing to find, and in the global fight the number of scouts is
    // limited too. Otherwise only the price can stand in the way, and only in the legion's own
    // fight: three spies need 3 * COST.
    if (!hidden || (isGlobal() && seen >= opFacitonEliteWar::scouts)) return "RESULT_ELITE_SPIES_TIRED";
    return isGlobal() ? nullptr : whyShort({{COINS, spies * COST}});
  }

  void onClickSpyOne() {
    if (const char* why = refusal()) return tip(why);
    if (isGlobal()) return send(1);
    ask(whyInVain(1).below(Localize_cns("LEGION_FIGHTCONTENT22", COST)), {[this] { send(1); }, this});
  }
  void onClickSpyThree() {
    if (const char* why = refusal()) return tip(why);
    const std::string question = Localize_cns("LEGION_FIGHTCONTENT36", 3 * COST);
    // left keeps the count from the moment of the click, so a redraw while the question is open
    // does not change what is asked next. With one or two pets left, three spies are more than
    // needed and a second question follows. With none left the request goes out and the server
    // answers.
    ask(whyInVain(3).below(question), {[this, left = hidden] {
                                         if (!left || left >= 3) return send(3);
                                         ask(Localize_cns("LEGION_FGIHT_TEXT13"), {[this] { send(3); }, this});
                                       },
                                       this});
  }
  void send(int count) { fight().sendMsgToSpyType(count); }

  // Until refresh has counted, all pets are taken as hidden.
  int hidden = PETS, seen = 0;
};

REGISTER_WND(LegionSpyEnemyFrame);
REGISTER_WND_AS(LegionSpyEnemyFrame, "GlobalLegionSpyEnemyFrame");

}  // namespace
