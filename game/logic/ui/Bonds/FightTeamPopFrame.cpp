/*
 * Shows one small dialog in one of two shapes: a list of choices about a team member, or a field
 * for a new team's name. The function at the end stores the type and the member and then shows the
 * window. From that type refresh works out which group of parts is visible, so the type has to be
 * set first.
 */
#include "game/logic/ui/Bonds/FightTeamPopFrame.h"

#include "game/logic/ui/WngMrg.h"

namespace {

struct FightTeamPopFrame final : BaseWnd {
  void setDeleteTypeAndShow(PopType type, int64_t member) {
    wndType = type;
    memberID = member;
    showAnew();
  }

  void onLoad() override {
    buildDialog("ZHANDUIMING", {400, 440}, Layer::Top);
    // The close button is hidden below, so a touch released on the root frame is a way out besides
    // the buttons.
    mRootFrame->on(MOUSE_UP, {&FightTeamPopFrame::hideWnd, this});
    elem("close_btn").setVisible(false);
    CreateElem({
        panel("member", "black_bg1", {30, 80, 340, 310}),
        button("info", "anNiu2_default", {50, 25, 240, 78}, &FightTeamPopFrame::hideWnd)
            .in("member")
            .says("WANJIAXINXI"),
        button("give", "anNiu2_default", {50, 115, 240, 78}, &FightTeamPopFrame::hideWnd)
            .in("member")
            .says("ZHUANGRANG"),
        button("expel", "anNiu7_default", {50, 205, 240, 78}, &FightTeamPopFrame::hideWnd).in("member").says("KAICHU"),
        area("create", {0, 80, 400, 340}),
        panel("name_bg", "shuRuTiao", {50, 60, 300, 60}).in("create"),
        edit("name", "ht_24_cc", {60, 65, 280, 50}).in("create"),
        button("return", "anNiu6_default", {262, 195, 107, 88}, &FightTeamPopFrame::hideWnd).in("create"),
        button("found", "anNiu2_default", {40, 200, 200, 78}, &FightTeamPopFrame::hideWnd)
            .in("create")
            .says("BTN_CHUANGLI"),
    });
  }
  // With popMember (1) or popCaptain (2) the "member" group shows; with popCreatFightTeam (3) it
  // is "create" with the title parts. The two groups overlap, so no type may show both.
  void refresh() override {
    const bool founds = wndType == popCreatFightTeam;
    elem("member").setVisible(wndType == popMember || wndType == popCaptain);
    elem("create").setVisible(founds);
    for (const char* part : {"title", "title_bg"}) elem(part).setVisible(founds);
  }

  PopType wndType = popCreatFightTeam;
  int64_t memberID = 0;
};

REGISTER_WND(FightTeamPopFrame);

}  // namespace

void showFightTeamPopFrame(PopType type, int64_t memberId) {
  windowOf<FightTeamPopFrame>().setDeleteTypeAndShow(type, memberId);
}
