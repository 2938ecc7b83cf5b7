// The golden eggs: a hammer, some diamonds, and what the egg gives back.

#include "engine/stage/Stage.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom ZAJINDAN{"ZAJINDAN"};
constexpr int FIRST_EGG = 9118;
constexpr float SIZE = 2;                                        // of their pictures
constexpr Point PLACES[] = {{220, 330}, {20, 270}, {420, 270}};  // the first stands in the middle

const LuckRun& terms() { return LuckGames::getInstance().terms(GOLDEN_EGGS); }
// The highest prize as a multiple of the price: at a price of 50, prizes of 20 and 100 give 2. A
// price below 1 counts as 1, so nothing is divided by zero, and without prizes the answer is 1.
double bestMultiple() {
  double best = 0;
  for (const LuckPrize& prize : terms().prizes) best = std::max(best, double(prize.count) / std::max(terms().price, 1));
  return terms().prizes.empty() ? 1 : best;
}

struct ZaJinDanFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"});
    CreateElem({
        panel("title_panel", "tips_xinXiDi", {20, 20, 600, 140}),
        label("game", "ht_36_lc_stroke", {44, 28, 480, 50}).says("ZA_JIN_DAN_ZA").colour("gold"),
        richText("title_line", {44, 84, 490, 64}).untouched(),
        button("rules", "TKZTshuoMing", {546, 58, 56, 56}, &ZaJinDanFrame::onRules),
        picture("base", "zjd_jinDanBg01", {0, 0, 200, 80}).repeated(GoldenEggs::EGGS, 1, {}).untouched(),
        figure("egg", {0, 0, 200, 230}).repeated(GoldenEggs::EGGS, 1, {}),
        area("egg1event", {0, 0, 200, 230}).on(MOUSE_UP, &ZaJinDanFrame::onClickZaDan),
        area("egg2event", {0, 0, 200, 230}).on(MOUSE_UP, &ZaJinDanFrame::onClickZaDan),
        area("egg3event", {0, 0, 200, 230}).on(MOUSE_UP, &ZaJinDanFrame::onClickZaDan),
        panel("info_bg", "tips", {30, 590, 580, 270}),
        richText("cost", {50, 602, 540, 36}).untouched(),
        richText("hammers", {50, 638, 270, 36}).untouched(),
        richText("won", {330, 638, 230, 36}).untouched(),
        picture("won_icon", "zhuanShi_xiao", {330, 637, 28, 28}).untouched(),
        richText("rules_line", {50, 674, 540, 64}).untouched(),
        richText("rest", {50, 740, 540, 36}).untouched(),
        picture("rest_icon", "zjd_chuizi", {50, 742, 30, 30}).untouched(),
        button("chongZhi", "chongZhi", {540, 730, 52, 52}, &ZaJinDanFrame::OpenChangeFrame),
        richText("time", {50, 784, 540, 66}).untouched(),
        area("mask", {0, 0, 640, 960}).on(MOUSE_UP, &ZaJinDanFrame::wait),
    });
    elem<RichDisplayer>("cost").setCentred(true, false);
    elem("mask").setTouches(TOUCH_ALL);
    // The mask covers the whole screen and takes the touches while an egg breaks, so the return
    // button has to lie above it to stay within reach.
    elem("return").toFront();
    for (size_t i = 0; i < std::size(PLACES); ++i) {
      elem("egg", i).setPos(PLACES[i].x, PLACES[i].y);
      elem("egg" + std::to_string(i + 1) + "event").setPos(PLACES[i].x, PLACES[i].y);
      elem("base", i).setPos(PLACES[i].x, PLACES[i].y + 180);
    }
    refreshOn(PUSH_ACTIVITY_REFRESH, HERO_INFO_UPDATE, ITEM_UPDATE);
    whileShown(GOLDEN_EGGS_RECORD, &ZaJinDanFrame::onRecord);
  }
  // Registered here and not with whileShown, because the answer may come after the player has
  // closed the window; onGotPrize then tells the prize in a line.
  void init() override { RegisterEvent(ZA_JIN_DAN_GET_PRIZE, &ZaJinDanFrame::onGotPrize, this); }
  void onShow() override {
    waitForAnim = false;
    elem("mask").setVisible(false);
    SlideWnd::onShow();
  }
  void onHide() override {
    // Closing before the result is confirmed would lose the news of it, so it is told in a line.
    // This has to come before the flag is cleared.
    if (waitForAnim) tellPrize();
    waitForAnim = false;
    countdown.stop();
    elem("mask").setVisible(false);
    for (int i = 0; i < GoldenEggs::EGGS; ++i) elem<ActorViewer>("egg", i).clear();
    SlideWnd::onHide();
  }
  void askServer() override { Send<C2G_GOLDEN_EGGS_ACTIVITY>(); }
  void onRecord(const G2C_GOLDEN_EGGS_ACTIVITY& answer) {
    record = answer;
    refresh();
  }

  void refresh() override {
    // Hero and item updates call refresh too, and play() replaces the egg's actor. Drawing now
    // would cut off the breaking egg and the onEnd that leads to the result. endWaiting asks for a
    // new record, which makes up for what is skipped here.
    if (waitForAnim || isUnderWay<C2G_GOLDEN_EGGS_GET_DATA>()) return;  // the hammers fall when the egg breaks
    const std::string best = numberText(bestMultiple());
    const auto write = [this](const char* line, const std::string& text) {
      AddRdContent(elem<RichDisplayer>(line), text, {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
    };
    write("title_line", Localize_cns("ZA_JIN_DAN_TITLE", best));
    write("cost", Localize_cns("ZA_JIN_DAN_COST", terms().hammers, terms().price));
    write("hammers", Localize_cns("ZA_JIN_DAN_REST_CHUI_ZI", ItemSystem::getInstance().ItemCount(GoldenEggs::HAMMER)));
    write("won", Localize_cns("ZA_JIN_DAN_SHOU_YI", record.dailyGet));
    // The icon is placed by the width of the text, so the line has to be written first.
    putBehind("won_icon", "won");
    write("rules_line", Localize_cns("ZA_JIN_DAN_RULES", terms().hammerEvery, best));
    write("rest", Localize_cns("ZA_JIN_DAN_JIN_TIAN_KE_HUO", record.restChuiZi));
    putBehind("rest_icon", "rest");
    for (const char* part : {"won", "won_icon", "rest", "rest_icon"})
      elem(part).setVisible(record.restChuiZi || isTold());
    // The run is copied into the callback, which is called on later ticks, when the pointer may no
    // longer hold.
    if (const LuckRun* run = LuckGames::getInstance().next(GOLDEN_EGGS))
      countdown.start(run->etime, [this, run = *run](int64_t left) { tellTime(run, left); }, {});
    for (int egg = 1; egg <= GoldenEggs::EGGS; ++egg) play(egg, isBroken(egg) ? "attack2" : "idle");
  }
  void putBehind(const char* icon, const char* line) {
    elem(icon).setPos(elem(line).x() + elem<RichDisplayer>(line).textSize().w + 6, elem(icon).y());
  }
  void tellTime(const LuckRun& run, int64_t left) {
    // Up to the start time the line says that the run has not begun. After that it gives the time
    // left, or the text for the end once left is 0.
    const std::string rest =
        GetServerTime() <= run.stime
            ? Localize_cns("HUODONGWEIKAIQI")
            : Localize_cns("JULIHUODONGJIESHU", left ? daysLeftText(left) : Localize_cns("YIJIESHU"));
    AddRdContent(elem<RichDisplayer>("time"), "#GANTANHAO" + periodText(run) + "#br#GANTANHAO" + rest,
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  }
  bool isBroken(int egg) const { return contains(record.jinDanRecord, egg); }
  // Eggs count from 1, their viewers from 0: egg 3 uses viewer 2 and actor 9118 + 3 - 1 = 9120.
  // The viewer is cleared first, so an egg never has two actors, and a reference returned earlier
  // for it must not be used again.
  Actor& play(int egg, const char* action, bool loops = true) {
    auto& viewer = elem<ActorViewer>("egg", egg - 1);
    viewer.clear();
    Actor& actor = viewer.add(FIRST_EGG + egg - 1, true);
    actor.scale = SIZE;
    actor.play(action, loops);
    return actor;
  }

  // --- breaking one
  void onClickZaDan(const GuiArgs& args) {
    // The number is the fourth character of the area's name: "egg2event" gives 2. The names built
    // in onLoad have to keep this form, with a single digit.
    const int egg = args.window->name()[3] - '0';
    if (isBroken(egg) || waitForAnim) return;
    if (isUnderWay<C2G_GOLDEN_EGGS_GET_DATA>()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    if (!LuckGames::getInstance().next(GOLDEN_EGGS)) return;
    if (!LuckGames::getInstance().find(GOLDEN_EGGS)) return tip("RESULT_LUCK_OVER");
    if (!canPay({{DIAMONDS, terms().price}})) return;
    // Without enough hammers the text depends on whether today's record still has some to give.
    if (ItemSystem::getInstance().ItemCount(GoldenEggs::HAMMER) < terms().hammers)
      return tip(record.restChuiZi > 0 ? "ZA_JIN_DAN_CHUI_ZI_BU_ZU" : "ZA_JIN_DAN_TIPS");
    askPrice(Localize_cns("ZA_JIN_DAN_QUE_REN", egg, terms().price), ZAJINDAN.at(terms().price),
             {[this, egg] { smash(egg); }, this});
  }
  void smash(int egg) {
    // Asked again, since time has passed between the click and the player's consent, and a second
    // request must not overlap the first.
    if (waitForAnim || isUnderWay<C2G_GOLDEN_EGGS_GET_DATA>()) return;
    // The answer is read for its prize alone, so the egg to be broken on the screen is remembered
    // here.
    lastPos = egg;
    Send<C2G_GOLDEN_EGGS_GET_DATA>({egg});
  }
  void onGotPrize(const G2C_GOLDEN_EGGS_GET_DATA& answer) {
    // An index of 0 means that no prize came: nothing is played, and the record is fetched anew.
    if (!answer.index) return endWaiting();
    prizeIndex = answer.index;
    if (!isVisible()) return tellPrize();
    waitForAnim = true;
    elem("mask").setVisible(true);
    // The breaking is played once and leads on to onZaDanFinish. From here until endWaiting the
    // flag holds back refresh and further clicks.
    play(lastPos, "attack", false).onEnd = {&ZaJinDanFrame::onZaDanFinish, this};
  }
  void onZaDanFinish() {
    elem("mask").setVisible(false);
    // The broken look is drawn by hand, because refresh is still held back and the record does not
    // know of this egg yet.
    play(lastPos, "attack2");
    if (!prize()) return endWaiting();
    // With a prize, waiting goes on until the dialog is confirmed; without one it has ended just
    // above.
    MsgSystem::ConfirmDialog_YES(Localize_cns("ZA_JIN_DAN_GET_PRIZE", prize()), {&ZaJinDanFrame::endWaiting, this});
    Send<C2G_LUCK_READ>();
  }
  int prize() const {  // in diamonds
    // The server counts prizes from 1, so index 1 is the first entry. An index that is not in the
    // list gives 0, which the callers take as nothing won.
    return entryOr(terms().prizes, prizeIndex - 1, LuckPrize{.count = 0}).count;
  }
  void tellPrize() const {  // to a player who cannot see the egg
    if (prize()) tellDiamonds("ZA_JIN_DAN_GET_PRIZE", prize());
  }
  void endWaiting() {
    // The flag falls before the server is asked, or refresh would turn away the new record.
    waitForAnim = false;
    askServer();
  }

  void onRules() { showRules("zajindan"); }
  void OpenChangeFrame() { showPayFrame(); }
  void wait() {}  // until the egg is broken

  // The server's latest answer: broken eggs, today's winnings and the hammers still to be had.
  G2C_GOLDEN_EGGS_ACTIVITY record;
  Countdown countdown;
  bool waitForAnim = false;  // from its answer until the player has read what it brought
  int lastPos = 1, prizeIndex = 1;
};

REGISTER_WND(ZaJinDanFrame);

}  // namespace
