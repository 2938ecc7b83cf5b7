/*
 * Lists the racers and lets a hero who does not ride himself bet on one. refresh fills the cells
 * from the state the server sent last; a tap on a head goes to onStake, which asks back before it
 * sends the bet. The mark on the chosen racer comes with a later refresh, not from the tap.
 */
#include <utility>

#include "game/logic/activity/HorseRun.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The cells share a width of 576, so 4 in a row get 144 each: the 140 of the panel and 2 on both
// sides.
constexpr int IN_ROW = 4;

// The racers of this time. Whoever does not ride can bet on one of them.
struct HorseToSigninFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HORSE_RUN_TEXT6", {.layer = Layer::Top, .size = {625, 710}});
    CreateElem({
        scroll("scroll", {2, 68, 620, 500}),
        panel("stake_bg", "zhiTiao", {52, 574, 450, 46}),
        label("stakeMan", "ht_22_cc_stroke", {52, 574, 450, 46}).colour("gold"),
        richText("stakeMan_tips", {52, 626, 450, 60}).untouched(),
    });
    elem<Scroll>("scroll").setBar("");
    racers.create(
        elem<Scroll>("scroll"), {.row = {576 / IN_ROW, 165}, .gap = 4, .inLine = IN_ROW, .centred = true},
        {
            panel("cell", "tips", {2, 0, 140, 165}).untouched(),
            panel("chosen", "hdxt_btXuanZhe", {2, 0, 140, 165}).untouched(),
            control<UIPetIconBox>("head", {26, 10, 92, 92}),
            picture("vip", "", {30, 12, 84, 20}).untouched(),
            label("name", "ht_18_cc_stroke", {2, 104, 140, 28}).fits().untouched(),
            picture("check", "gou", {104, 6, 34, 34}).untouched(),
            label("mark", "ht_18_cc_stroke", {2, 132, 140, 28}).says("HORSE_RUN_TEXT9").colour("lime").untouched(),
        },
        {&HorseToSigninFrame::fillCell, this});
    racers.on("head", {&HorseToSigninFrame::onStake, this});
    refreshOn(HORSE_RUN_STATE);
  }
  void askServer() override { Send<C2G_RUNRUNRUN_STAKE_INFO>(); }

  // Gives an empty state until the server has told one, so the callers need no check. The
  // reference is for use at once, since a later message may replace what it points to.
  static const G2C_RUNRUNRUN_STATE& state() {
    static const G2C_RUNRUNRUN_STATE NONE;
    const auto& known = GetActivity<HorseRun>().state;
    return known ? *known : NONE;
  }

  void refresh() override {
    const bool isOpen = GetActivity<HorseRun>().stage() == HORSE_STAKE;
    // Reacts to the change from open to closed alone. A window opened before the stage is known
    // has tookBets false and stays.
    if (std::exchange(tookBets, isOpen) && !isOpen) {  // whoever still thinks about it would miss the race
      tip("HORSE_RUN_BETS_OVER");
      return hideWnd();
    }
    racers.show(state().racers);
    elem("stakeMan")
        .setTitle(Localize_cns("HORSE_RUN_TEXT10",
                               state().stakeMan.empty() ? Localize_cns("HORSE_RUN_TEXT31") : state().stakeMan));
    AddRdContent(elem<RichDisplayer>("stakeMan_tips"), Localize_cns("HORSE_RUN_TEXT11", opHorseRun::stake),
                 {.defalut_font = "ht_18_cc", .default_color = "navajowhite"});
  }

  void fillCell(ElemList& cell, const HorseRacer& racer) {
    cell.get<UIPetIconBox>("head").setPersonIcon(racer.id, racer.body);
    cell.get("vip").setImage("VIP" + std::to_string(racer.vipLevel));
    cell.get("name").setTitle(racer.name);
    // The bet is known by name. The test for an empty name matters before a bet, when stakeMan is
    // empty too and would match a racer without a name.
    const bool isStaked = !racer.name.empty() && racer.name == state().stakeMan;
    for (const char* mark : {"chosen", "check", "mark"}) cell.get(mark).setVisible(isStaked);
  }

  static bool rides() { return findBy(state().racers, &HorseRacer::id, GetHeroProperty(HERO_ID)); }
  void onStake(const HorseRacer& racer) {
    if (rides()) return tip("HORSE_RUN_TEXT35");
    if (!state().stakeMan.empty()) return tip("HORSE_RUN_TEXT37");
    // Too few coins do not stop him here; the reason goes along with the question.
    const WhyNot inVain = whyShort({{COINS, opHorseRun::stake}});
    // The name is escaped, or signs in it could be read as markup. racer is copied into the
    // callback, as the list may be replaced while he thinks.
    ask(inVain.below(Localize_cns("HORSE_RUN_TEXT28", XmlConverter::escape(racer.name), opHorseRun::stake)),
        {[racer] { Send<C2G_RUNRUNRUN_SET_STACK>({racer.id}); }, this});
  }

  // Whoever goes without a bet is asked whether he would rather stay, for as long as he can still place one.
  void closeWnd() override {
    if (!state().stakeMan.empty() || rides() || GetActivity<HorseRun>().stage() != HORSE_STAKE) return hideWnd();
    MsgSystem::ConfirmDialog(Localize_cns("HORSE_RUN_TEXT29"), {[this](bool stays) {
                                                                  // Not closeWnd, which would ask again.
                                                                  if (!stays) hideWnd();
                                                                },
                                                                this});
  }

  void onHide() override {
    // Otherwise a window reopened after the bets would close at once with a message that is no
    // news.
    tookBets = false;
    SlideWnd::onHide();
  }

  RecordList<HorseRacer> racers;
  bool tookBets = false;  // while he was here
};

REGISTER_WND(HorseToSigninFrame);

}  // namespace
