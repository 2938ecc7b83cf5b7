/*
 * Keeps one small box for three waits: the pause between arena fights, the purchase of more
 * fights, and the queue at login. wndType selects the texts, the buttons and what closes the box.
 * While it is shown, a timer runs updateTime(), which rewrites the texts and hides the box once a
 * pause is over or no more fights are for sale. then holds what the caller wants done after a yes.
 */
#include "game/logic/ui/Arena/ChampionTipsFrame.h"

#include "game/logic/activity/Arena.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int TICK_MS = 100;  // as the arena behind it
enum TipsType : int { PAUSE = 1, MORE_FIGHTS, QUEUE };

// One small box for whoever must wait, and may pay: for his pets, for more fights, or before a full server.
struct ChampionTipsFrame final : BaseWnd {
  // Registered in init() and not with whileShown(), because this message must open the box while
  // it is still hidden; hence .init = true below.
  void init() override { RegisterEvent(LOGIN_QUEUE, &ChampionTipsFrame::onQueue, this); }
  void onQueue(const G2C_LOGIN_QUEUE& queue) {
    place = queue.pos;
    setTypeAndShow(QUEUE);
  }
  // The queue passes no goOn, which also clears the handler of an earlier use.
  void setTypeAndShow(TipsType type, Handler<> goOn = {}) {
    wndType = type;
    then = std::move(goOn);
    showAnew();
  }

  void onLoad() override {
    buildPlate({445, 345});
    mRootFrame->on(GuiEvent::ModalScreen, {&ChampionTipsFrame::onDoModalScreen, this});
    CreateElem({
        richLabel("upper", "ht_24_cc", {20, 70, 405, 60}),
        richLabel("lower", "ht_24_cc", {20, 140, 405, 60}),
        button("cancel_btn", "anNiu4_default", {22, 238, 194, 78}, &ChampionTipsFrame::hideWnd)
            .says("BTN_NO", "ht_24_cc_stroke_saddlebrown"),
        button("sure_btn", "anNiu2_default", {229, 238, 194, 78}, &ChampionTipsFrame::onClickYes)
            .says("BTN_YES", "ht_24_cc_stroke_saddlebrown"),
        button("leave", "anNiu7_default", {125, 238, 194, 78}, &ChampionTipsFrame::giveUp)
            .says("LOGIN_QUEUE_LEAVE", "ht_24_cc_stroke_saddlebrown"),
    });
    whileShown(CHAMPION_REFRESH_EX, &ChampionTipsFrame::onFights);
    whileShown(HERO_ENTER_GAME, &ChampionTipsFrame::hideWnd);
  }

  void onShow() override {
    BaseWnd::onShow();
    tick.start(TICK_MS, {&ChampionTipsFrame::updateTime, this});
  }
  void onHide() override {
    tick.stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    // leave lies across the other two (125 to 319 against 22 to 216 and 229 to 423), so only one
    // set may show.
    elem("leave").setVisible(wndType == QUEUE);
    for (const char* part : {"sure_btn", "cancel_btn"}) elem(part).setVisible(wndType != QUEUE);
    updateTime();
  }
  void updateTime() {
    const Champion& arena = GetActivity<Champion>();
    // Decided first, so the queue's texts do not depend on the pause or on purchases.
    if (wndType == QUEUE)
      return updateShowStr(Localize_cns("LOGIN_QUEUE_TIPS1", place), Localize_cns("LOGIN_QUEUE_TIPS2"));
    if (wndType == PAUSE) {
      if (!arena.pause()) return hideWnd();
      return updateShowStr(Localize_cns("CHAMPION_TIP_TEST_1", minutesText(arena.pause()), ARENA_CLEAR_COST),
                           Localize_cns("CHAMPION_TIP_TEST_2", ARENA_CLEAR_COST));
    }
    // From here on it is MORE_FIGHTS. With 2 of 3 fights bought, the text says (2/3) and the price
    // is arenaFightPrice(2); at 3 of 3 the box closes.
    const int vip = VipSystem::GetVipLevel(), bought = arena.getChampionInfo().fights.bought;
    if (bought >= arenaFightsForSale(vip)) return hideWnd();
    updateShowStr(Localize_cns("CHAMPION_TIP_TEST_3", "VIP" + std::to_string(vip),
                               format("(%d/%d)", bought, arenaFightsForSale(vip))),
                  Localize_cns("CHAMPION_TIP_TEST_4", arenaFightPrice(bought), 1));
  }
  void updateShowStr(const std::string& upper, const std::string& lower) {
    elem("upper").setTitle(upper);
    elem("lower").setTitle(lower);
  }

  void onClickYes() {
    if (wndType == MORE_FIGHTS) {
      GetActivity<Champion>().buyFight();
      // Hidden before then() runs: if then() opened this box again, a later hideWnd() would close
      // it.
      hideWnd();
      return then();
    }
    // This is the pause. The box is not hidden here after a payment: onFights() or the timer does
    // so once pause() is 0.
    if (GetHeroProperty(HERO_DIAMONDS) >= ARENA_CLEAR_COST) {
      Send<C2G_FIGHT_CHAMPION_CLEAR>();
      return then();
    }
    askToBuyDiamonds(Localize_cns("DEALHINI4") + "，" + Localize_cns("CHAMPION_TIPS_GO_BUG_DIAMOND"), "BUTTON_ACCEPT",
                     "BUTTON_REFUSE", {&ChampionTipsFrame::hideWnd, this});
  }
  void giveUp() {  // and back to the title, wherever he wanted to go from
    hideWnd();
    LoginSystem::getInstance().leave();
    PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN);
  }
  void onDoModalScreen() {
    // Whoever is in the queue cannot dismiss the box this way; he has the leave button for that.
    if (wndType != QUEUE) hideWnd();
  }
  void onFights() {
    // New numbers of fights can change the count and the price, or close the box at the limit. For
    // a pause the timer already keeps the text up to date.
    if (wndType != PAUSE) return refresh();
    if (!GetActivity<Champion>().pause()) hideWnd();
  }

  TipsType wndType = PAUSE;
  int place = 0;  // in the queue
  Handler<> then;
  TimerOwner tick;
};

REGISTER_WND(ChampionTipsFrame, {.init = true});

}  // namespace

void showChampionTipsFrame(Handler<> goOn) { windowOf<ChampionTipsFrame>().setTypeAndShow(PAUSE, std::move(goOn)); }
void showMoreChampionFights(Handler<> goOn) {
  windowOf<ChampionTipsFrame>().setTypeAndShow(MORE_FIGHTS, std::move(goOn));
}
