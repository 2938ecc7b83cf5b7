#include "game/logic/ui/Bonds/FightTeamPopFrame.h"

#include "game/logic/ui/WngMrg.h"

namespace {

struct FightTeamPopFrame final : BaseWnd {
  void setDeleteTypeAndShow(PopType type, int64_t member) {
    wndType = type;
    memberID = member;
    showWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 400, 340, 120, 310);
    mRootFrame->setLayer(Layer::Top);
    SetDoModelAutoClose(true);
    mRootFrame->on(MOUSE_UP, {&FightTeamPopFrame::hideWnd, this});
    CreateElem({
        panel("member", "tips", {0, 0, 400, 340}),
        button("info", "anNiu2_default", {80, 40, 240, 78}, &FightTeamPopFrame::hideWnd)
            .in("member")
            .says("WANJIAXINXI"),
        button("give", "anNiu2_default", {80, 130, 240, 78}, &FightTeamPopFrame::hideWnd)
            .in("member")
            .says("VIP_TEAM_ZHUAN_RANG"),
        button("expel", "anNiu7_default", {80, 220, 240, 78}, &FightTeamPopFrame::hideWnd)
            .in("member")
            .says("VIP_TEAM_KAI_CHU"),
        panel("create", "tips", {0, 0, 400, 340}),
        label("title", "ht_26_cc_stroke", {0, 40, 400, 40}).in("create").says("QISHITUANMING").colour("gold"),
        panel("name_bg", "shuRuKuang", {50, 110, 300, 60}).in("create"),
        edit("name", "ht_24_cc", {60, 115, 280, 50}).in("create"),
        button("return", "anNiuFanHui_default", {40, 216, 100, 84}, &FightTeamPopFrame::hideWnd).in("create"),
        button("found", "anNiu2_default", {160, 220, 200, 78}, &FightTeamPopFrame::hideWnd)
            .in("create")
            .says("BTN_CHUANGLI"),
    });
  }
  void refresh() override {
    elem("member").setVisible(wndType == popMember || wndType == popCaptain);
    elem("create").setVisible(wndType == popCreatFightTeam);
  }

  PopType wndType = popCreatFightTeam;
  int64_t memberID = 0;
};

REGISTER_WND(FightTeamPopFrame);

}  // namespace

void showFightTeamPopFrame(PopType type, int64_t memberId) {
  windowOf<FightTeamPopFrame>().setDeleteTypeAndShow(type, memberId);
}
