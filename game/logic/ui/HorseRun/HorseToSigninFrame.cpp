#include "game/logic/activity/HorseRun.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int RACERS = opHorseRun::racers, IN_ROW = 4;

// The racers of this time. Whoever does not ride can bet on one of them.
struct HorseToSigninFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HORSE_RUN_TEXT6", {.layer = Layer::Modal, .size = {625, 710}});
    CreateElem({
        panel("cell", "tips", {18, 84, 140, 190}).repeated(RACERS, IN_ROW, {150, 204}),
        control<UIPetIconBox>("head", {22, 12, 96, 96}).in("cell").on(MOUSE_UP, &HorseToSigninFrame::onStake),
        picture("vip", "", {28, 16, 84, 20}).in("cell").untouched(),
        label("name", "ht_18_cc_stroke", {2, 112, 136, 30}).in("cell"),
        label("mark", "ht_20_cc_stroke", {2, 146, 136, 34}).in("cell").says("HORSE_RUN_TEXT9").colour("lime"),
        panel("stake_bg", "zhiTiao", {52, 510, 520, 50}),
        label("stakeMan", "ht_22_cc_stroke", {52, 510, 520, 50}).colour("gold"),
        richText("stakeMan_tips", {52, 566, 440, 60}).untouched(),
    });
    refreshOn(HORSE_RUN_STATE);
  }
  void askServer() override { Send<C2G_RUNRUNRUN_STAKE_INFO>(); }

  static const G2C_RUNRUNRUN_STATE& state() {
    static const G2C_RUNRUNRUN_STATE NONE;
    const auto& known = GetActivity<HorseRun>().state;
    return known ? *known : NONE;
  }

  void refresh() override {
    for (size_t i = 0; i < RACERS; ++i) {
      const HorseRacer* racer = i < state().racers.size() ? &state().racers[i] : nullptr;
      elem("cell", i).setVisible(racer);
      if (!racer) continue;
      elem<UIPetIconBox>("head", i).setPersonIcon(racer->id, racer->body, levelText(racer->level));
      elem("vip", i).setImage(VipSystem::badge(racer->vipLevel));
      elem("name", i).setTitle(racer->name);
      elem("mark", i).setVisible(racer->name == state().stakeMan);
    }
    elem("stakeMan")
        .setTitle(state().stakeMan.empty() ? Localize_cns("HORSE_RUN_TEXT31")
                                           : Localize_cns("HORSE_RUN_TEXT10", state().stakeMan));
    AddRdContent(elem<RichDisplayer>("stakeMan_tips"), Localize_cns("HORSE_RUN_TEXT11", opHorseRun::stake),
                 {.defalut_font = "ht_18_cc", .default_color = "navajowhite"});
  }

  void onStake(const GuiArgs& args) {
    if (size_t(args.index) >= state().racers.size()) return;
    if (findBy(state().racers, &HorseRacer::id, GetHeroProperty(HERO_ID))) return tip("HORSE_RUN_TEXT35");
    if (!state().stakeMan.empty()) return tip("HORSE_RUN_TEXT37");
    const HorseRacer racer = state().racers[size_t(args.index)];
    ask(Localize_cns("HORSE_RUN_TEXT28", XmlConverter::escape(racer.name)),
        {[racer] {
           Send<C2G_RUNRUNRUN_SET_STACK>({racer.id});
           waitForAnswer();
         },
         this});
  }

  // Whoever goes without a bet is asked whether he would rather stay.
  void closeWnd() override {
    const bool mayBet = !findBy(state().racers, &HorseRacer::id, GetHeroProperty(HERO_ID));
    if (!state().stakeMan.empty() || !mayBet) return slideOut();
    MsgSystem::AddDialogMsgList({.msg = Localize_cns("HORSE_RUN_TEXT29"),
                                 .answer = {[this](bool stays) {
                                              if (!stays) hideWnd();
                                            },
                                            this},
                                 .onDialogShow = {[](ConfirmFrame& question) {
                                   question.setOkText(Localize_cns("HORSE_RUN_STAY"));
                                   question.setCancelText(Localize_cns("HORSE_RUN_LEAVE"));
                                 }}});
  }
};

REGISTER_WND(HorseToSigninFrame);

}  // namespace
