// The end of a league battle: the hero above, his opponent below.

#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fight/ResultWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

struct FightPVPFrame final : ResultWnd {
  FightPVPFrame() : ResultWnd(Ending::League) {}

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 120, 640, 600});
    mRootFrame->setModal(true);
    elem("title").setTitle(Localize_cns("WARFARE_BISAIJIEGUO"));
    elem("return").on(MOUSE_UP, {&FightPVPFrame::leave, this});
    addRow("upper", 74);
    addRow("lower", 290);
    CreateElem({
        label("versus", "ht_32_cc_stroke", {260, 243, 120, 48}).text("VS").colour("gold"),
        button("record", "anNiu2_default", {24, 508, 214, 76}, &FightPVPFrame::showRecord)
            .says("CHAMPION_RECODE_DLG_TITLE"),
    });
  }

  void addRow(const std::string& row, float y) {
    CreateElem({
        panel(row, "wuPinhengTiao", {20, y, 600, 168}),
        picture(row + "_mark", "sheng", {20, 34, 96, 96}).in(row),
        control<UIPetIconBox>(row + "_head", {140, 30, 108, 108}).in(row).untouched(),
        label(row + "_name", "ht_24_lc_stroke", {276, 16, 300, 34}).in(row),
        label(row + "_level", "ht_20_lc", {276, 52, 300, 30}).in(row),
        label(row + "_power", "ht_20_lc", {276, 84, 300, 30}).in(row).colour("gold"),
        richText(row + "_points", {276, 118, 300, 32}).in(row),
    });
  }

  void refresh() override {
    for (const char* row : {"upper", "lower"}) elem(row).setVisible(param.wudouList.size() == 2);
    if (param.wudouList.size() != 2) return;
    const size_t own = param.wudouList[0].roleId == GetHeroProperty(HERO_ID) ? 0 : 1;
    fill("upper", param.wudouList[own], own == 0);
    fill("lower", param.wudouList[1 - own], own == 1);
  }

  void fill(const std::string& row, const FightResult::Player& player, bool isWinner) {
    elem(row + "_mark").setImage(isWinner ? "sheng" : "bai");
    elem<UIPetIconBox>(row + "_head").setPetIcon(player.head);
    elem(row + "_name").setTitle(player.name);
    elem(row + "_level").setTitle(levelText(player.level));
    elem(row + "_power").setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", player.power));
    AddRdContent(elem<RichDisplayer>(row + "_points"),
                 Localize_cns("GLOBAL_JUNTUAN_JIFEN") + Localize_cns("MAOHAO") + std::to_string(player.points),
                 {.defalut_font = "ht_20_lc", .no_change_font = true});
  }
};

REGISTER_WND(FightPVPFrame, {.init = true});

}  // namespace
