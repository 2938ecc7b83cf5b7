/*
 * One button takes the hero through signing up, withdrawing, betting and entering the race,
 * depending on the stage the server reports. askServer requests stage, stakes and sign-up, and
 * refresh, tied to the race and hero events, copies what has come into stage and signedUp.
 * onClickApply later acts on these copies, so a click does what the button last said. refusal
 * serves both: it greys the button in one and gives the reason in the other.
 */
#include "game/logic/message/MsgSystem.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/HorseRun/RunTime.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The way into the race: one button that does what its stage is there for.
struct HorseRunBeforeFrame final : SlideWnd {
  void init() override { RegisterEvent(HORSE_RUN_PREPARE, &HorseRunBeforeFrame::onEnterToRace, this); }

  void onLoad() override {
    buildScreen("HORSE_RUN_TEXT1", {.look = "Wnd/template12"});
    mRootFrame->setModal(false);
    slidesOut = false;
    elem("return").setImage("anNiuFanHui_default");  // a picture that needs no words
    elem("return").setTitle("");
    CreateElem({
        picture("banner", "saiMa_banner", {20, 76, 600, 380}),
        button("rule", "TKZTshuoMing", {34, 90, 50, 50}, &HorseRunBeforeFrame::onClickRule),
        panel("apply_tips_bg", "zhiTiao", {90, 476, 460, 54}),
        label("apply_tips", "ht_24_cc_stroke", {0, 0, 460, 54}).in("apply_tips_bg").colour("lime"),
        button("apply_btn", "anNiu15_default", {170, 650, 300, 100}, &HorseRunBeforeFrame::onClickApply)
            .says("HORSE_RUN_TEXT2", "ht_32_cc_stroke"),
        button("rank_btn", "anNiu7_default", {60, 780, 240, 76}, &HorseRunBeforeFrame::onClickRank)
            .says("HORSE_RUN_TEXT3"),
        button("score_btn", "anNiu7_default", {340, 780, 240, 76}, &HorseRunBeforeFrame::onClickScore)
            .says("HORSE_RUN_TEXT4"),
    });
    refreshOn(HORSE_RUN_STATE, HERO_INFO_UPDATE);
  }

  void askServer() override {
    Send<C2G_RUNRUNRUN_STAGE>();
    Send<C2G_RUNRUNRUN_STAKE_INFO>();
    Send<C2G_RUNRUNRUN_CHECK_APPLY>();
  }
  static const HorseRun& run() { return GetActivity<HorseRun>(); }

  void refresh() override {
    // Comes before the stage check, so the time is shown even for a stage that the button knows
    // nothing of.
    showRunTime(countdown, elem("apply_tips_bg"));
    const HorseStage now = run().stage();
    // Leaves the button, stage and signedUp as they were. The comparison needs the stages from
    // HORSE_APPLY to HORSE_RUN to follow one another in the enum.
    if (now < HORSE_APPLY || now > HORSE_RUN) return;  // of a newer server
    stage = now;
    signedUp = run().state->sign;
    // The stage outranks the sign-up: a hero who has signed up reads HORSE_RUN_TEXT30 while bets
    // are taken, not HORSE_RUN_TEXT38.
    elem("apply_btn")
        .setTitle(Localize_cns(stage == HORSE_STAKE ? "HORSE_RUN_TEXT30"
                               : stage == HORSE_RUN ? "HORSE_RUN_TEXT34"
                               : signedUp           ? "HORSE_RUN_TEXT38"
                                                    : "HORSE_RUN_TEXT2"));
    elem("apply_btn").setGrey(stage == HORSE_APPLY && !signedUp && refusal());
  }
  // Mounts are looked at before the level, so a hero short of both hears of the mounts. A level
  // equal to limitLevel is enough, and the empty WhyNot counts as no reason.
  static WhyNot refusal() {  // to whoever would like to sign up
    if (MountsSystem::getMountsList().empty()) return "HORSE_RUN_TEXT24";
    if (GetHeroProperty(HERO_LEVEL) < opHorseRun::limitLevel) return {"HORSE_RUN_TEXT25", opHorseRun::limitLevel};
    return {};
  }

  void onClickApply() {
    switch (stage) {
      case HORSE_STAKE: return void(openWindow("HorseToSigninFrame"));
      case HORSE_RUN: return Send<C2G_RUNRUNRUN_PREPARA_MATCH>();
      default: break;
    }
    // Comes before refusal, so whoever is signed up can withdraw even when he no longer meets the
    // terms.
    if (signedUp) return Send<C2G_RUNRUNRUN_CANCEL_APPLY>();
    if (const WhyNot why = refusal()) return why.tell();
    Send<C2G_RUNRUNRUN_APPLY>();
  }
  void onEnterToRace() { openWindow("HorseRunPrepareFrame"); }
  void onClickRule() { showRules("HorseRun"); }
  void onClickRank() { openWindow("HoreRunRankFrame"); }
  void onClickScore() { openWindow("HorseScoreShopFrame"); }

  void onHide() override {
    countdown.stop();
    SlideWnd::onHide();
  }

  HorseStage stage = HORSE_APPLY;  // that the button is there for
  bool signedUp = false;
  Countdown countdown{100};
};

REGISTER_WND(HorseRunBeforeFrame, {.init = true});
const NoticeJump FROM_A_NOTICE(MOUNT_RACE, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { openWindow("HorseRunBeforeFrame"); });

}  // namespace
