// Who and what helps the legion hold its routes: the protector, and the war machine.

#include "game/logic/activity/UnionPVE.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/Price.h"

namespace {

struct LegionStrongManFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("TROOPS_TEXT8", {560, 440}, {"TROOPS_TEXT25", &LegionStrongManFrame::onClickCome, "come_btn"});
    CreateElem({
        picture("look", "pet_4041", {50, 92, 130, 130}),
        label("life", "ht_20_cc", {200, 100, 320, 34}),
        panel("life_bar", "jtlhsw_loadingBg01", {200, 142, 320, 34}),
        button("change_btn", "anNiu7_default", {260, 196, 200, 64}, &LegionStrongManFrame::onChangeEmbattle)
            .says("TROOPS_TEXT15", "ht_20_cc_stroke"),
    });
    bar = CreateNormalImagePtr(elem("life_bar"), "jtlhsw_loading01");
    refreshOn(UNION_PVE_STATE);
  }
  void refresh() override {
    const G2C_UNION_PVE::Protector& protector = GetActivity<UnionPVE>().state.protector;
    elem("life").setTitle(Localize_cns("TROOPS_TEXT14", format("%d/%d", protector.curHp, protector.maxHp)));
    setBar(*bar, protector.curHp, protector.maxHp);
  }
  void onClickCome() { UnionPVE::sendMsgToTeacher(); }
  void onChangeEmbattle() { showEmbattleForHelp(BattleQueueType::Campaign, *this); }
  Ref<Draw> bar;
};
REGISTER_WND(LegionStrongManFrame);

struct LegionTroopsMachineFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("TROOPS_TEXT36", {580, 500}, {"XIANJI", &LegionTroopsMachineFrame::onClickLevel});
    CreateElem({
        picture("look", "jtlhsw_machine", {40, 92, 130, 130}),
        label("name", "ht_24_lc_stroke", {196, 90, 340, 36}).colour("gold"),
        panel("bar", "jtlhsw_loadingBg01", {196, 134, 340, 32}),
        label("progress", "ht_18_cc_stroke", {196, 134, 340, 32}),
        label("now", "ht_20_lc", {196, 178, 360, 32}),
        label("next", "ht_20_lc", {196, 212, 360, 32}).colour("darksalmon"),
        label("cost", "ht_20_cc", {40, 300, 500, 34}).colour("oldlace"),
    });
    fill = CreateNormalImagePtr(elem("bar"), "jtlhsw_loading02");
    refreshOn(UNION_PVE_MACHINE);
  }
  void askServer() override { UnionPVE::sendMsgToQueryMachine(); }

  void refresh() override {
    const auto& machine = GetActivity<UnionPVE>().machine;
    const FactionMachineConfig* row = machine ? machineAt(machine->level) : nullptr;
    if (!row) return;
    const FactionMachineConfig* next = machineAt(machine->level + 1);
    elem("name").setTitle(Localize_cns("TROOPS_TEXT36") + " " + levelText(machine->level));
    elem("progress").setTitle(format("%d/%d", machine->curgold, row->gold));
    const auto faster = [](const char* key, int percent) {
      return Localize_cns(key) + " " + Localize_cns("TROOPS_TEXT42", percent);
    };
    elem("now").setTitle(faster("TROOPS_TEXT48", row->percent));
    elem("next").setTitle(next ? faster("TROOPS_TEXT49", next->percent) : Localize_cns("TROOPS_TEXT44"));
    elem("next").setTitleColour(colourNamed(next ? "darksalmon" : "red"));
    elem("cost").setTitle(Localize_cns("TROOPS_TEXT37", row->promote));
    for (const char* part : {"progress", "cost"}) elem(part).setVisible(next);
    setBar(*fill, next ? machine->curgold : 1, next ? row->gold : 1);
  }

  void onClickLevel() {
    const auto& machine = GetActivity<UnionPVE>().machine;
    if (!machine) return;
    if (!machineAt(machine->level + 1)) return promote();
    const FactionMachineConfig row = *machineAt(machine->level);
    ask(Localize_cns("TROOPS_TEXT41", row.promote, row.point), {[this, price = row.promote] {
                                                                  if (canPay({{DIAMONDS, price}})) promote();
                                                                },
                                                                this});
  }
  static void promote() {
    UnionPVE::sendMsgToQueryPromote();
    waitForAnswer();  // the next level has another price
  }
  Ref<Draw> fill;
};
REGISTER_WND(LegionTroopsMachineFrame);

}  // namespace
