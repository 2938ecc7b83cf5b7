/*
 * Builds the entrance screen of the alliance war and keeps its buttons in step with the stage of
 * that war. Opening it asks for the status and the game. Each refresh then reads whatever war()
 * holds at that moment, which may still be nothing, and sets the grey buttons and the glows from
 * it. Applying and entering only send requests, while the cross-server button opens a window of
 * its own if that war has a game.
 */
#include "game/logic/club/ClubSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "rules/Legion.h"

namespace {

// The way into the war of the alliances: what can be done in it just now glows.
struct UnionWarActivityInfoFrame final : UnionWnd<> {
  void onLoad() override {
    buildScreen("UNION_WAR_TITLE1", {.look = "Wnd/template12"});
    // Each glow shares the rectangle of its button and is left untouched by the finger, so that a
    // tap reaches the button beneath.
    CreateElem({
        picture("background", "lianMeng_zhanChang", {20, 76, 600, 280}),
        button("rules", "TKZTshuoMing", {556, 86, 50, 50}, &UnionWarActivityInfoFrame::onClickRule),
        button("enter", "anNiu2_default", {190, 386, 260, 84}, &UnionWarActivityInfoFrame::onClickEnter)
            .says("UNION_WAR_BUTTON11", "ht_26_cc_stroke"),
        rowOf(ANIM_BOX, "enter_anim", {190, 386, 260, 84}).untouched(),
        button("apply", "anNiu2_default", {190, 520, 260, 84}, &UnionWarActivityInfoFrame::onClickApply)
            .says("UNION_WAR_BUTTON12", "ht_26_cc_stroke"),
        rowOf(ANIM_BOX, "apply_anim", {190, 520, 260, 84}).untouched(),
        panel("hint_bg", "heiDi", {40, 614, 560, 40}),
        label("hint", "ht_18_cc", {40, 614, 560, 40}).says("UNION_WAR_CONTENT35"),
        button("global", "lianMeng_kuaFu", {200, 676, 240, 170}, &UnionWarActivityInfoFrame::onClickGlobal),
    });
    for (const char* glow : {"enter_anim", "apply_anim"}) elem<AnimBox>(glow).play("guideFang");
    elem("global").setVisible(RoleSystem::chenkFunctionIsOpen("unionPVPServer"));
    // The dot is looked up by the name btnTips just below and again in refresh, so it has to be
    // added first.
    addRedDot(elem("global"));
    elem("global").child("btnTips")->setAnchor({0.75f, 0}, {0.8f, 0.2f});  // of the picture above its words
    refreshOn(UNION_WAR, BTN_TIPS_UPDATE, HERO_INFO_UPDATE);
  }

  void askServer() override {
    war().ask(UnionWarAsk::Status);
    war().ask(UnionWarAsk::Game);
  }

  void refresh() override {
    const op::Stage stage = war().getStatus();
    const auto& told = war().war;
    const bool comes = told && told->comes;  // nobody has to sign up his legion
    elem("apply").setGrey(comes || !ClubSystem::isHeroClubChief());
    // Until the war is told, comes is false merely because nothing is known. Asking for told as
    // well keeps the glow from inviting a chief to a war that needs no sign-up.
    elem("apply_anim").setVisible(stage == op::STAGE_APPLY_BEGIN && told && !comes);
    // Being bound no longer counts once the second stage has ended.
    const bool isBound = GetActivity<UnionWar>().isBound && stage != op::STAGE_TWO_END;
    // Before the first answer the button stays lit, and the test of told also guards the reading
    // of myUnion. With an answer, STAGE_ONE, one legion in myUnion and no bond it is lit too; an
    // empty myUnion greys it.
    elem("enter").setGrey(told && (stage == op::STAGE_APPLY_BEGIN || told->myUnion.empty() || isBound));
    elem("enter_anim").setVisible(stage == op::STAGE_ONE || stage == op::STAGE_TWO_PREPARE || stage == op::STAGE_TWO);
    elem("global").child("btnTips")->setVisible(
        GuideSystem::getInstance().isBtnTips("legion_union_world legion_praise"));
  }

  void onClickRule() { showRules("union_war_activity"); }
  void onClickEnter() { war().ask(UnionWarAsk::Lobby); }
  void onClickApply() {
    // The grey look depends on the last refresh, so the chief's rank is checked afresh before the
    // request goes out.
    if (!ClubSystem::isHeroClubChief()) return tip("UNION_WAR_CONTENT36");
    war().ask(UnionWarAsk::Apply);
  }
  void onClickGlobal() {
    if (!GetActivity<GlobalUnionWar>().game) return tip("GLOBAL_UNION_WAR_CONTENT1");
    openWindow("GlobalUnionWarActivityInfoFrame");
  }
};

REGISTER_WND(UnionWarActivityInfoFrame);
const RegisterMenuButton DOOR({.menu = "LegionFrame",
                               .name = "alliances",
                               .titleKey = "UNION_WAR_DOOR",
                               .image = "lianMeng_anNiu",
                               .order = 6,
                               .window = "UnionWarActivityInfoFrame",
                               .tips = UNION_WAR_TIPS});
const NoticeJump FROM_A_NOTICE(UNION_BATTLE, legionFunction, [] { openWindow("UnionWarActivityInfoFrame"); });

}  // namespace
