/*
 * Draws the screen of a legion's five elite fighters and serves as the hub of the elite fight. One
 * type stands behind two registered windows, and isGlobal() picks the texts, requests and button
 * rules for each. onLoad builds the controls and askServer requests fresh data. Server news then
 * leads to refresh, which redraws everything from the state held in fight(). Clicks change none of
 * that state here: they send a request, open another window or show a tip with the reason why not.
 */
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/EliteFight/LegionChooseMemberFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Legion.h"

namespace {

// The five whom a legion sends into the elite fight, and the ways into it.
struct LegionBestNumberFrame final : EliteWnd {
  void onLoad() override {
    slidesOut = false;
    buildScreen(isGlobal() ? "GLOBAL_LEGION_FIGHTNAME" : "LEGION_FIGHTNAME", {.look = "Wnd/template12"});
    CreateElem({
        picture("arena", "bwdh_saiChang", {20, 70, 600, 300}),
        button("rules", "TKZTshuoMing", {564, 76, 50, 50}, &LegionBestNumberFrame::onClickRule),
        panel("heading_bg", "zhiTiao", {130, 380, 380, 44}),
        label("heading", "ht_24_cc_stroke", {130, 380, 380, 44}).says("LEGION_FIGHTCONTENT4").colour("gold"),
        panel("card", "tips", {10, 432, 120, 214}).repeated(opFacitonEliteWar::fighters, 5, {125, 0}),
        control<UIPetIconBox>("playerIcon", {12, 12, 96, 96})
            .in("card")
            .on(MOUSE_UP, &LegionBestNumberFrame::onClickAddPlayer),
        button("add", "jiaHao_plus", {38, 38, 44, 44}, &LegionBestNumberFrame::onClickAddPlayer).in("card"),
        label("name", "ht_18_cc_stroke", {2, 112, 116, 30}).fits().in("card"),
        button("help", "anNiu7_default", {6, 150, 108, 56}, &LegionBestNumberFrame::onClickHelp)
            .in("card")
            .inFont("ht_18_cc_stroke"),
        button("choose", "anNiu2_default", {20, 664, 190, 80}, &LegionBestNumberFrame::onChoosePlayer)
            .says("LEGION_FGIHT_TEXT", "ht_24_cc_stroke"),
        button("apply", "anNiu2_default", {225, 664, 190, 80}, &LegionBestNumberFrame::onClickApply)
            .says(isGlobal() ? "LEGION_FGIHT_TEXT14" : "LEGION_FIGHTCONTENT2", "ht_24_cc_stroke"),
        rowOf(ANIM_BOX, "apply_glow", {225, 664, 190, 80}).untouched(),
        button("enter", "anNiu2_default", {430, 664, 190, 80}, &LegionBestNumberFrame::onClickEnter)
            .says("LEGION_FIGHTCONTENT1", "ht_24_cc_stroke"),
        rowOf(ANIM_BOX, "enter_glow", {430, 664, 190, 80}).untouched(),
        panel("words_bg", "zhiTiao", {20, 754, 600, 76}).untouched(),
        richText("words", {40, 754, 560, 76}).untouched(),
        button("shop", "anNiu7_default", {20, 860, 220, 70}, &LegionBestNumberFrame::onClickScoreShop)
            .says("LEGION_FIGHTCONTENT15", "ht_22_cc_stroke"),
    });
    // The strip of words belongs to the legion's own fight: the global window hides its background
    // and leaves the text empty.
    elem("words_bg").setVisible(!isGlobal());
    elem<RichDisplayer>("words").setCentred(true, true);
    if (!isGlobal())
      AddRdContent(elem<RichDisplayer>("words"), Localize_cns("LEGION_FIGHTCONTENT3"),
                   {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
    refreshOn(LEGION_FIGHTS_INFO, LEGION_STATETIME_INFO, HERO_INFO_UPDATE);
  }

  void onShow() override {
    SlideWnd::onShow();
    CampaignSystem::getInstance().setArrayType(BattleQueueType::Campaign);
  }
  // The global window asks for the cross-server stage as well, since its enter button depends on
  // that and not on stage().
  void askServer() override {
    fight().sendMsgToFighters();
    fight().sendMsgGetState();
    if (isGlobal()) Send<C2G_FACELITESERVER_QUERY_STAGEEX>();
  }

  // The fight counts as over only when its state is known and the stage is STAGE_NONE. The cards
  // are then emptied even if fighters are still on record. Before any answer isKnown() is false,
  // so the cards show whichever fighters are already there.
  void refresh() override {
    const EliteStage stage = fight().stage();
    const bool isOver = isKnown() && stage == STAGE_NONE;
    for (int i = 0; i < opFacitonEliteWar::fighters; ++i) fill(i, isOver ? nullptr : fighterAt(i + 1));
    // A legion that comes anyway need not be signed up.
    const bool applies = isGlobal() || (hasLegion() && !fight().done.comes);
    elem("apply").setGrey(!applies);
    // Signing up is drawn to the eye only while it is possible: in the apply stage, with a legion,
    // and not for one that comes anyway.
    glow("apply_glow", !isGlobal() && stage == STAGE_APPLY && applies);
    const auto& server = fight().server;
    // The two fights tell their progress differently: the global one by the server record, which
    // may still be absent and then counts as not running, the legion's own by a stage from
    // STAGE_ONE to STAGE_FOUR.
    const bool runs = isGlobal() ? server && server->isOpen == 1 && server->stageex == STAGEEX_GAMESTART
                                 : stage >= STAGE_ONE && stage <= STAGE_FOUR;
    glow("enter_glow", runs);
    elem("enter").setGrey(!runs || fight().isOut);  // whoever is out hears from the server why
    elem("choose").setGrey(refusal());
  }

  // Places count from 1, cards and args.index from 0, so card 0 shows place 1 and card 4 shows
  // place 5. The result is null for an empty place. It points into fight().fighters, so look it up
  // anew instead of keeping it.
  const EliteFighterRecord* fighterAt(int pos) const { return findBy(fight().fighters, &EliteFighterRecord::pos, pos); }

  // A null fighter empties the card: no icon, no name, a visible plus, a grey help button and a
  // count of 0.
  void fill(int card, const EliteFighterRecord* fighter) {
    auto& head = mElemList.get<UIPetIconBox>("playerIcon", card);
    fighter ? head.setPersonIcon(fighter->id, fighter->body) : head.emptyIcon();
    mElemList.get("add", card).setVisible(!fighter);
    // Without a legion the plus stays in sight but grey, and onClickAddPlayer tells the reason.
    mElemList.get("add", card).setGrey(!hasLegion());
    mElemList.get("name", card).setTitle(fighter ? fighter->name : "");
    const int cheers = fighter ? fighter->count : 0;
    // done.cheered is not tied to a place, so one cheer greys the help button on all five cards.
    mElemList.get("help", card).setGrey(!fighter || fight().done.cheered);
    mElemList.get("help", card).setTitle(Localize_cns("LEGION_FIGHTCONTENT5") + std::to_string(cheers));
  }

  // The animation is stopped as well as hidden, so that it does not run on unseen.
  void glow(const char* name, bool on) {
    auto& light = elem<AnimBox>(name);
    light.setVisible(on);
    on ? light.play("guideFang") : light.stop();
  }

  static bool hasLegion() { return GetHeroProperty(HERO_LEGION); }
  // Both the head and the plus lead here, so a place that is taken can be opened too, to replace
  // or remove its fighter. The index of the card becomes the place by adding 1.
  void onClickAddPlayer(const GuiArgs& args) {
    if (!hasLegion()) return tip("TROOPS_TEXT20");
    setPosAndShow(isGlobal(), args.index + 1);
  }
  // An empty place gets a tip instead of a request, as there is nobody to cheer for.
  void onClickHelp(const GuiArgs& args) {
    if (!fighterAt(args.index + 1)) return tip("ELITE_NOBODY_YET");
    fight().sendMsgToHelp(args.index + 1);
  }

  // Either record will do, since the state and the server record may arrive separately.
  bool isKnown() const { return fight().state || fight().server; }  // at what stage the fight is
  // Returns the key of the text that says why not, or null if he may choose. A settled fight is
  // named first, whoever asks. Until the stage is known he gets the same answer as somebody who is
  // not among the five. refresh greys the button by this result and onChoosePlayer shows it, so
  // both follow one rule.
  const char* refusal() const {                                     // to whoever would like to choose his pets
    const bool fights = findBy(fight().fighters, &EliteFighterRecord::id, GetHeroProperty(HERO_ID));
    return fight().isSettled() ? "LEGION_FGIHT_TEXT12" : !isKnown() || !fights ? "LEGION_FGIHT_TEXT10" : nullptr;
  }
  void onChoosePlayer() {
    if (const char* why = refusal()) return tip(why);
    open("LegionChoosePlayerFrame");
  }
  // Both branches of ?: must have one type, hence the cast to void. The global window signs up in
  // a window of its own, the other sends its request at once.
  void onClickApply() { isGlobal() ? void(openWindow("GlobalLegionTofightFrame")) : fight().sendMsgToApply(); }
  void onClickEnter() { isGlobal() ? Send<C2G_FACELITESERVER_SERVERINFO>() : fight().sendMsgToEnter(); }
  void onClickScoreShop() { open("LegionScoreFrame"); }
  void onClickRule() { showRules(isGlobal() ? "GlobalLegionFighters" : "LegionFighters"); }
};

// The same type is registered under two names. Menu buttons and notices choose the kind of fight
// by the name they open, so these strings must agree with the ones below.
REGISTER_WND(LegionBestNumberFrame);
REGISTER_WND_AS(LegionBestNumberFrame, "GlobalLegionBestNumberFrame");
const RegisterMenuButton ELITE({.menu = "LegionFrame",
                                .name = "elite",
                                .titleKey = "LEGION_FIGHT_MENU",
                                .image = "bwdh_anNiu01",
                                .order = 3,
                                .window = "LegionBestNumberFrame",
                                .tips = "legion_elite"});
const RegisterMenuButton GLOBAL_ELITE({.menu = "LegionFrame",
                                       .name = "global_elite",
                                       .titleKey = "GLOBAL_LEGION_FIGHT_MENU",
                                       .image = "bwdh_anNiu02",
                                       .order = 4,
                                       .window = "GlobalLegionBestNumberFrame",
                                       .tips = "legion_world_elite"});
// A notice opens the same window as the menu button for its kind of fight.
const NoticeJump FROM_A_NOTICE(ELITE_FIGHT, legionFunction, [] { openWindow("LegionBestNumberFrame"); });
const NoticeJump TO_THE_GLOBAL_ONE(GLOBAL_ELITE_FIGHT, legionFunction,
                                   [] { openWindow("GlobalLegionBestNumberFrame"); });

}  // namespace
