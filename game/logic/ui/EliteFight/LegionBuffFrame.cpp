#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"

namespace {

constexpr int BUFFS = opFacitonEliteWar::buffs;

// What the cheers of others give the hero's pets.
struct LegionBuffFrame final : EliteWnd {
  void onLoad() override {
    slidesOut = false;
    comesFrom = 0;
    buildDialog("LEGION_FIGHTCONTENT17", {600, 660}, {"TASK_EDIT_NODE_OPTION_CONFIRM", &LegionBuffFrame::onConfirm});
    CreateElem({
        panel("place", "heiDi", {75, 90, 110, 110}).repeated(BUFFS, BUFFS, {170, 0}),
        button("chosen", "bwdh_buffIcon01", {10, 10, 90, 90}, &LegionBuffFrame::onRemove).in("place"),
        picture("cancel", "cuoHao", {74, 2, 34, 34}).in("place").untouched(),
        label("cheers", "ht_20_cc", {20, 210, 560, 34}).colour("gold"),
        label("hint", "ht_18_cc", {20, 250, 560, 30}).says("LEGION_FIGHTCONTENT19").colour("navajowhite"),
        button("buff", "bwdh_buffIcon0#", {65, 290, 130, 130}, &LegionBuffFrame::onChoose)
            .repeated(BUFFS, BUFFS, {170, 0}),
        richText("words", {40, 440, 520, 90}).untouched(),
    });
    for (int i = 0; i < BUFFS; ++i)
      mElemList.get("buff", i).on(
          LONG_PRESS,
          {[this, i] { showCommonTipsFrame("", eliteBuffRows().at(size_t(i)).text, mElemList.get("buff", i)); }, this});
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"),
                 Localize_cns("LEGION_FIGHTCONTENT20", isGlobal() ? 10 : 1, isGlobal() ? 20 : 2, isGlobal() ? 30 : 3),
                 {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
    whileShown(LEGION_TOFIGHT_LIST, &LegionBuffFrame::takeChoice);
    whileShown(LEGION_STATETIME_INFO, &LegionBuffFrame::takeChoice);
  }

  void onShow() override {
    takeChoice();
    EliteWnd::onShow();
    fight().sendMsgTofightList();
  }

  void takeChoice() {
    buffChooseTable = fight().himself ? fight().himself->buffs : std::vector<int32_t>();
    buffChooseTable.resize(BUFFS);
    refresh();
  }

  int cheers() const { return fight().himself ? fight().himself->cheers : 0; }

  void refresh() override {
    elem("cheers").setTitle(Localize_cns("LEGION_FIGHTCONTENT18", cheers()));
    for (int i = 0; i < BUFFS; ++i) {
      const int buff = buffChooseTable[size_t(i)];
      for (const char* part : {"chosen", "cancel"}) mElemList.get(part, i).setVisible(buff);
      if (buff) mElemList.get("chosen", i).setImage("bwdh_buffIcon0" + std::to_string(buff));
    }
    if (isFighting()) hideWnd();
  }

  void onChoose(const GuiArgs& args) {
    if (WngMrg::getInstance().isVisible("CommonTipsFrame")) return;
    const int allowed = eliteBuffs(isGlobal(), cheers());
    const int chosen = BUFFS - int(std::ranges::count(buffChooseTable, 0));
    if (!allowed || allowed < chosen) return tip("LEGION_FIGHTCONTENT32");
    if (allowed == chosen) return tip("LEGION_FIGHTCONTENT24");
    *std::ranges::find(buffChooseTable, 0) = eliteBuffRows().at(size_t(args.index)).index;
    refresh();
  }
  void onRemove(const GuiArgs& args) {
    buffChooseTable[size_t(args.index)] = 0;
    refresh();
  }

  void onConfirm() {
    if (fight().himself) fight().sendMsgSureBuff(buffChooseTable);  // else nobody has seen what is chosen already
    hideWnd();
  }

  std::vector<int32_t> buffChooseTable = std::vector<int32_t>(BUFFS);
};

REGISTER_WND(LegionBuffFrame);
REGISTER_WND_AS(LegionBuffFrame, "GlobalLegionBuffFrame");

}  // namespace
