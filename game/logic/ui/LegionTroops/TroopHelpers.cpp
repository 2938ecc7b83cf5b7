// Who and what helps the legion hold its routes: the protector, and the war machine.

#include "game/logic/activity/UnionPVE.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/Price.h"

namespace {

// The protector's dialog beside the map of the routes. It asks the server for nothing when it
// opens, but shows the state that UnionPVE already holds and follows each UNION_PVE_STATE.
struct LegionStrongManFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("", {560, 410}, {"TROOPS_TEXT25", &LegionStrongManFrame::onClickCome, "come_btn"});
    mRootFrame->removeDraws();  // what lies beneath can be used
    mRootFrame->setModal(false);
    CreateElem({
        panel("look_frame", "kuang_3", {40, 50, 146, 146}),
        picture("look", "pet_4041", {48, 58, 130, 130}),
        label("name", "ht_24_lc_stroke", {206, 46, 320, 36}).says("TROOPS_TEXT8").colour("gold"),
        label("life", "ht_20_cc", {206, 88, 320, 34}),
        panel("life_bar", "jtlhsw_loadingBg01", {206, 126, 320, 34}),
        button("change_btn", "anNiu7_default", {266, 186, 200, 64}, &LegionStrongManFrame::onChangeEmbattle)
            .says("TROOPS_TEXT15"),
    });
    bar = CreateNormalImagePtr(elem("life_bar"), "jtlhsw_loading01");
    refreshOn(UNION_PVE_STATE);
  }
  void refresh() override {
    const G2C_UNION_PVE::Protector& protector = GetActivity<UnionPVE>().state.protector;
    // Set before the test below, so that the button is right even when there is no life to show.
    elem("come_btn").setGrey(protector.appear != 1);
    // With no maximum there is nothing to measure the bar against, and life and bar keep what they
    // showed last.
    if (!protector.maxHp) return;  // the defence is over
    elem("life").setTitle(Localize_cns("TROOPS_TEXT14", format("%d/%d", protector.curHp, protector.maxHp)));
    setBar(*bar, protector.curHp, protector.maxHp);
  }
  void onClickCome() { UnionPVE::sendMsgToTeacher(); }
  void onChangeEmbattle() { showEmbattleForHelp(BattleQueueType::Campaign, *this); }
  Ref<Draw> bar;
};
REGISTER_WND(LegionStrongManFrame);

// Shows the level of the war machine, the gold gathered towards the next one and what each level
// brings, and lets the hero pay to raise it. Level and gold come from the server's machine answer,
// and the rest from the config rows of this level and the next.
struct LegionTroopsMachineFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("", {600, 510}, {"XIANJI", &LegionTroopsMachineFrame::onClickLevel});
    CreateElem({
        picture("look", "jtlhsw_machine", {40, 50, 130, 130}),
        label("name", "ht_24_cc_stroke", {196, 40, 360, 40}).onPanel("zhiTiao").colour("gold"),
        label("progress", "ht_18_lc", {196, 84, 360, 28}),
        panel("bar", "jtlhsw_loadingBg01", {196, 120, 360, 32}),
        label("now", "ht_20_cc", {40, 206, 520, 32}),
        picture("arrow", "gzxt_jianTou", {282, 244, 36, 36}),
        label("next", "ht_20_cc", {40, 286, 520, 32}).colour("darksalmon"),
        label("cost", "ht_20_cc", {40, 342, 520, 34}).colour("oldlace"),
    });
    elem("arrow").setRotation(90);
    fill = CreateNormalImagePtr(elem("bar"), "jtlhsw_loading02");
    refreshOn(UNION_PVE_MACHINE);
  }
  void askServer() override { UnionPVE::sendMsgToQueryMachine(); }

  void refresh() override {
    const auto& machine = GetActivity<UnionPVE>().machine;
    const FactionMachineConfig* row = machine ? machineAt(machine->level) : nullptr;
    // There is no row before the first answer, nor for a level that the config does not know; in
    // both cases the window is left as it is.
    if (!row) return;
    // Null at the highest level. The window then hides progress and cost, greys the button and
    // writes the closing text in red.
    const FactionMachineConfig* next = machineAt(machine->level + 1);
    elem("name").setTitle(Localize_cns("TROOPS_TEXT36") + levelText(machine->level));
    elem("progress").setTitle(Localize_cns("LEGIONHINT68") + format("%d/%d", machine->curgold, row->gold));
    const auto faster = [](const char* key, int percent) {
      return Localize_cns(key) + " " + Localize_cns("TROOPS_TEXT42", percent);
    };
    elem("now").setTitle(faster("TROOPS_TEXT48", row->percent));
    elem("next").setTitle(next ? faster("TROOPS_TEXT49", next->percent) : Localize_cns("TROOPS_TEXT44"));
    elem("next").setTitleColour(colourNamed(next ? "darksalmon" : "red"));
    elem("cost").setTitle(Localize_cns("TROOPS_TEXT37", row->promote));
    for (const char* part : {"progress", "cost"}) elem(part).setVisible(next);
    // The button was given no name in onLoad, unlike the come_btn of the protector's dialog, and
    // goes by sure_btn.
    elem("sure_btn").setGrey(!next);
    // Gold of 300 out of 1000 fills the bar to three tenths. At the highest level 1 of 1 is
    // passed, which fills it whatever gold is left over.
    setBar(*fill, next ? machine->curgold : 1, next ? row->gold : 1);
  }

  void onClickLevel() {
    const auto& machine = GetActivity<UnionPVE>().machine;
    if (!machine) return;
    if (!machineAt(machine->level + 1)) return UnionPVE::sendMsgToQueryPromote(machine->level);
    const FactionMachineConfig* row = machineAt(machine->level);
    if (!row) return;  // nobody knows what that level takes
    // The callback keeps a copy of the row, so that level and price are those the hero was asked
    // about. If the machine has gone from level 3 to 4 when he agrees, the question is put again
    // with the row of level 4, and he does not pay a price he has not seen.
    ask(Localize_cns("TROOPS_TEXT41", row->promote, row->point),
        {[this, asked = *row] {
           const auto& now = GetActivity<UnionPVE>().machine;
           if (now && now->level != asked.level) return onClickLevel();  // others have raised it over the question
           // The diamonds are checked after he has agreed, and the request names the level he was
           // asked about; if he cannot pay, nothing is sent.
           if (canPay({{DIAMONDS, asked.promote}})) UnionPVE::sendMsgToQueryPromote(asked.level);
         },
         this});
  }
  Ref<Draw> fill;
};
REGISTER_WND(LegionTroopsMachineFrame);

}  // namespace
