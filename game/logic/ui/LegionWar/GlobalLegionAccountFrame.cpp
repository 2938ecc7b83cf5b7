/*
 * Shows the result of one battle between two players of the global war, as two equal halves with a
 * link to its record. Loading builds both halves and fixes what depends only on the side: the
 * mark, the token's text and its colour. Refreshing then fills in the players from the result's
 * list by position. The two steps agree only while the winner is the first entry of that list.
 */
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Fight/ResultWnd.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// The end of a battle in the war of all servers: at the left whoever has won, and holds the other one's token now.
struct GlobalLegionAccountFrame final : ResultWnd {
  GlobalLegionAccountFrame() : ResultWnd(Ending::GlobalLegion) {}

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 120, 640, 620});
    elem("title").setTitle(Localize_cns("WARFARE_BISAIJIEGUO"));
    elem("return").on(MOUSE_UP, {&GlobalLegionAccountFrame::onReturn, this});
    CreateElem({
        panel("side", "tips", {20, 74, 270, 416}).repeated(2, 2, {330, 0}),
        picture("mark", "sheng", {85, 10, 100, 100}).in("side"),
        control<UIPetIconBox>("head", {81, 116, 108, 108}).in("side").untouched(),
        platedLabel("level", "ht_18_cc_stroke", {81, 200, 108, 22}).in("side"),
        label("name", "ht_24_cc_stroke", {5, 240, 260, 40}).fits().in("side"),
        picture("token_icon", "TB_lingPai", {30, 312, 36, 36}).in("side"),
        label("token", "ht_20_lc", {76, 314, 190, 32}).in("side"),
        label("points", "ht_22_cc_stroke", {5, 362, 260, 36}).in("side").colour("gold"),
        picture("versus", "VS", {270, 250, 100, 60}),
        button("record", "anNiu2_default", {24, 528, 214, 76}, &GlobalLegionAccountFrame::onClickRecord)
            .says("CHAMPION_RECODE_DLG_TITLE"),
    });
    // Only the second half needs a new picture, as both were created with the winner's. The names
    // count from 1 here, while refresh() passes a side counted from 0, so side 1 there is this
    // half.
    elem("mark2").setImage("bai");
    elem("token1").setTitle(Localize_cns("GLOBAL_JUNTUAN_QIANGDELINGPAI"));
    elem("token1").setTitleColour(colourNamed("lime"));
    elem("token2").setTitle(Localize_cns("GLOBAL_JUNTUAN_SHIQULINGPAI"));
    elem("token2").setTitleColour(colourNamed("navajowhite"));
  }

  void refresh() override {
    for (size_t side = 0; side < 2; ++side) {
      // A list with one player leaves the second half hidden, and the next line skips it before
      // the list is read out of range. Entries after the second are not shown.
      elem("side", side).setVisible(side < param.wudouList.size());
      if (side >= param.wudouList.size()) continue;
      const FightResult::Player& player = param.wudouList[side];
      elem<UIPetIconBox>("head", side).setPersonIcon(player.roleId, player.head);
      elem("level", side).setTitle(levelText(player.level));
      elem("name", side).setTitle(player.name);
      elem("points", side).setTitle(Localize_cns("GLOBAL_JUNTUAN_HUODEJIFEN", player.points));
    }
  }

  void onReturn() { leave(); }
  void onClickRecord() { showRecord(); }
};

REGISTER_WND(GlobalLegionAccountFrame, {.init = true});

}  // namespace
