// The fortune cat: diamonds for diamonds, more or less.

#include "engine/stage/Stage.h"
#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/Luck/DigitReels.h"
#include "game/logic/ui/Luck/Feed.h"
#include "game/logic/ui/Luck/LuckEnd.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/FrameZoomAction.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/FortuneCat.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/FortuneCat.h"

namespace {

constexpr ConfirmFrom LUCKYCAT{"LUCKYCAT"};
constexpr int CLICK_MS = 1000;

// Both answers of the server become events. The one for a draw is heard even while the window is
// hidden, the one for the list only while it is shown.
inline constexpr Event<G2C_FORTUNE_CAT_DATA> FORTUNE_CAT_WON{"FORTUNE_CAT_WON"};
ON_SERVER_MESSAGE(G2C_FORTUNE_CAT_DATA, announce<FORTUNE_CAT_WON>);
inline constexpr Event<G2C_FORTUNE_CAT_PRIZE_LIST> FORTUNE_CAT_LIST{"FORTUNE_CAT_LIST"};
ON_SERVER_MESSAGE(G2C_FORTUNE_CAT_PRIZE_LIST, announce<FORTUNE_CAT_LIST>);

// A draw goes through three steps: onClickLucky checks and asks, updateLuckyNum takes the answer
// and starts the reels, and onStand tells the sum when they stop. While they run, isPauseFrame
// holds back the new figures, the list of winners and closing, so that nothing gives the result
// away early.
struct LuckyCatFrame final : BaseWnd {
  bool hasSubject() const override { return LuckGames::getInstance().find(FORTUNE_CAT); }

  void onLoad() override {
    buildScreen("", {.look = "Wnd/template12", .layer = Layer::Modal});
    CreateElem({
        richText("list_title", {30, 24, 500, 34}).untouched(),
        button("rules", "TKZTshuoMing", {564, 14, 48, 48}, &LuckyCatFrame::onClickRule),
        panel("list_bg", "tips_xinXiDi", {20, 66, 600, 150}),
        control<Feed>("list", {36, 76, 568, 130}),
        panel("cat_panel", "tips", {20, 228, 600, 442}),
        panel("game_bg", "biaoTiTiao", {170, 228, 300, 56}),
        label("game", "ht_28_cc_stroke_saddlebrown", {170, 228, 300, 56}).says("LUCKYCAT_TXT3").colour("navajowhite"),
        picture("cat", "zhaoCaiMao", {60, 290, 200, 250}).untouched(),
        figure("viewer", {236, 290, 160, 250}),
        panel("reels_bg", "tips_xinXiDi", {130, 548, 380, 108}),
        control<DigitReels>("reels", {150, 560, 340, 84}),
        richText("gold", {416, 370, 196, 64}).untouched(),
        label("tier", "ht_22_cc", {20, 680, 600, 32}),
        richText("most", {20, 712, 600, 34}).untouched(),
        richText("state", {20, 746, 600, 34}).untouched(),
        button("chongZhi", "chongZhi", {556, 736, 52, 52}, &LuckyCatFrame::onClickCharge),
        button("draw", "anNiu2_default", {208, 786, 224, 84}, &LuckyCatFrame::onClickLucky).says("LUCKYCAT_TXT7"),
        label("vip", "ht_20_lc", {30, 880, 300, 30}).colour("red"),
        label("time", "ht_18_lc", {30, 912, 490, 30}).colour("navajowhite"),
    });
    for (const char* line : {"most", "state"}) elem<RichDisplayer>(line).setCentred(true, true);
    write("list_title", "#TRIANGLE_LEFT " + Localize_cns("LUCKYCAT_TXT1"));
    // closeWnd only starts the closing zoom; hiding is left to this handler.
    zoom = make<FrameZoomAction>(*mRootFrame, Handler<>(&LuckyCatFrame::hideWnd, this));
    refreshOn(PUSH_ACTIVITY_REFRESH, HERO_INFO_UPDATE);  // which counts the draws
    whileShown(FORTUNE_CAT_LIST, &LuckyCatFrame::updateLuckyList);
  }
  void onUnLoad() override { zoom.reset(); }
  // Not bound with whileShown, because the answer to a draw may come after the player has left.
  // updateLuckyNum then tells the sum in a message.
  void init() override { RegisterEvent(FORTUNE_CAT_WON, &LuckyCatFrame::updateLuckyNum, this); }

  void onShow() override {
    // onHide clears the viewer, so the hero is added anew at each show, with the model of that
    // moment.
    auto& viewer = elem<ActorViewer>("viewer");
    Actor& hero = viewer.add(heroArt(GetHeroProperty(HERO_MODEL)));
    hero.at = {viewer.w() / 2 + 20, viewer.h() / 2 + 70};
    hero.scale = 1.8f;
    hero.direction = 4;
    BaseWnd::onShow();
    zoom->runShowAction();
  }
  void askServer() override { Send<C2G_FORTUNE_CAT_PRIZE_LIST>(); }
  void onHide() override {
    // Leaving cuts the reels short, and onStand is not there to tell the sum, so it is told here.
    // This must come before stop(), as the reels are no longer running afterwards.
    if (isPauseFrame()) tellDiamonds("LUCKYCAT_TXT10", won);
    zoom->stop();
    reels().stop();
    elem<ActorViewer>("viewer").clear();
    BaseWnd::onHide();
  }
  void closeWnd() override {
    // A touch on close does nothing while the reels run.
    if (!isPauseFrame()) zoom->runHideAction();
  }

  DigitReels& reels() const { return elem<DigitReels>("reels"); }
  bool isPauseFrame() const { return reels().isRunning(); }
  static const std::vector<CatTier>& tiers() { return LuckGames::getInstance().terms(FORTUNE_CAT).tiers; }
  // A limit set in the terms goes first; with zero there, catDraws works it out from the tiers.
  static int limit() {  // of the day's draws
    const int most = LuckGames::getInstance().terms(FORTUNE_CAT).most;
    return most ? most : catDraws(tiers());
  }
  static int drawn() { return int(getSaveRecord(luckGame(FORTUNE_CAT).record).whole()); }
  void write(const char* name, const std::string& text) {
    AddRdContent(elem<RichDisplayer>(name), text, {.defalut_font = "ht_22_lc_stroke", .default_color = "oldlace"});
  }

  // --- what it shows

  struct Terms {
    int number = 0, left = 0;  // of the tier, and the draws that it still has
    CatTier tier;
  };
  // The terms of the next draw; nothing when today has no more.
  static std::optional<Terms> terms() {
    // After 3 draws the next is the 4th. If the first tier goes up to 5, that gives number 1 and
    // left 5 - 3 = 2, the next draw included. The number comes from the distance between two
    // pointers, so catTier has to point into the very list that tiers() refers to.
    if (drawn() >= limit()) return {};
    const CatTier* tier = catTier(drawn() + 1, tiers());
    return tier ? Terms{1 + int(tier - tiers().data()), tier->to - drawn(), *tier} : Terms{};
  }
  void refresh() override {
    // Nothing is lost by this return, as onStand calls refresh again.
    if (isPauseFrame()) return;  // the reels tell first what he has won
    const LuckRun* run = LuckGames::getInstance().find(FORTUNE_CAT);
    if (!run) return leaveWithGame(*this);
    const auto next = terms();
    elem("tier").setTitle(next ? Localize_cns("LUCKYCAT_TXT4", next->number, next->left)
                               : Localize_cns("LUCKYCAT_TXT9"));
    write("most", next ? Localize_cns("LUCKYCAT_TXT5", next->tier.most) + "#DIAMOND" : "");
    // When the day has no draws left, the line shows 0 draws and a word in place of the cost.
    write("state", next ? Localize_cns("LUCKYCAT_TXT6", limit() - drawn(), next->tier.cost)
                        : Localize_cns("LUCKYCAT_TXT6", 0, "NULL"));
    elem("vip").setTitle(next && next->tier.vip ? Localize_cns("LUCKYCAT_TXT8", next->tier.vip) : "");
    elem("draw").setEnabled(next.has_value());
    write("gold", Localize_cns("LUCKYCAT_TXT14") + std::to_string(GetHeroProperty(HERO_DIAMONDS)));
    elem("time").setTitle(activityTime(run->stime, run->etime));
  }
  void updateLuckyList(const G2C_FORTUNE_CAT_PRIZE_LIST& list) {
    // The list may already name the draw whose reels still run. It is kept at once but shown only
    // when they stand.
    winners = list.winners;
    if (!isPauseFrame()) showWinners();
  }
  void showWinners() {
    std::string rows;  // a blank stands before the name, which may begin with a digit
    for (const LuckWinner& winner : winners)
      rows += "#VIP" + std::to_string(winner.kind) + " " +
              Localize_cns("LUCKYCAT_TXT2", "S" + winner.server + " " + XmlConverter::escape(winner.name),
                           winner.prize.count) +
              "#rf#br";
    elem<Feed>("list").show(rows);
  }

  // --- a draw

  void onClickLucky() {
    const auto next = terms();
    if (!next || isPauseFrame()) return;
    // The order counts: while a request is under way, the click guard is not asked at all.
    if (isUnderWay<C2G_FORTUNE_CAT_GET_DATA>() || !clicks.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    // The names bind by position, so they must follow the order of the fields in CatTier.
    const auto& [from, to, vip, cost, most] = next->tier;
    // Too low a VIP level is told before too few diamonds. Both questions lead to the pay window,
    // and the price is asked only when neither stands in the way.
    if (VipSystem::GetVipLevel() < vip) return ask(Localize_cns("LUCKYCAT_TXT11", vip), {&showPayFrame});
    if (GetHeroProperty(HERO_DIAMONDS) < cost) return ask(Localize_cns("LUCKYCAT_TXT13"), {&showPayFrame});
    askPrice(Localize_cns("LUCKYCAT_TXT12", cost), LUCKYCAT.at(cost), {[] { Send<C2G_FORTUNE_CAT_GET_DATA>(); }, this});
  }
  void updateLuckyNum(const G2C_FORTUNE_CAT_DATA& answer) {
    // Kept in the window, because onStand and onHide tell it later, when the answer itself is
    // gone.
    won = answer.diamonds;
    // Without diamonds there is nothing to spin or to tell.
    if (!won) return;
    isVisible() ? reels().run(won, {&LuckyCatFrame::onStand, this}) : tellDiamonds("LUCKYCAT_TXT10", won);
  }
  void onStand() {
    tellDiamonds("LUCKYCAT_TXT10", won);
    // refresh and the check in closeWnd look at the reels, so these must no longer count as
    // running when this is called.
    refresh();
    showWinners();
  }

  void onClickCharge() {
    if (!isPauseFrame()) showPayFrame();
  }
  void onClickRule() {
    if (isPauseFrame() || tiers().empty()) return;
    // One pack of values for each tier, for the text of the rules: its number from 1, the cost
    // twice, the most it can give and the VIP level. The order and the doubled cost belong to that
    // text, so neither can be changed here alone.
    std::vector<std::vector<Value>> packs;
    for (const CatTier& tier : tiers())
      packs.push_back({int(packs.size()) + 1, tier.cost, tier.cost, tier.most, tier.vip});
    showRules("luckyCat", packs);
  }

  std::vector<LuckWinner> winners;
  int won = 0;
  ClickGuard clicks{*this, CLICK_MS};
  Own<FrameZoomAction> zoom;
};

REGISTER_WND(LuckyCatFrame);

}  // namespace
