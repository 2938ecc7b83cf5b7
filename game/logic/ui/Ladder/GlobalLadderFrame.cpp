/*
 * Shows the entrance to the ladder league and sells further challenges for it. The number left
 * lives in the GlobalLadder activity and may be unknown; askServer requests it, and refresh
 * redraws the count and the buttons when it or the hero changes. Going in runs through refusal,
 * then the count, and ends in a request to the server or an offer to buy. Both windows buy through
 * buyLadderChallenges, which checks VIP level and diamonds.
 */
#include "game/logic/activity/GlobalLadder.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Ladder/LadderPurchase.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/Halo.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Ladder.h"

namespace {

constexpr ConfirmFrom GLOBAL_LADDER{"GLOBAL_LADDER"};
constexpr int SWING_MS = 650;

// The way into the ladder league: how often the hero may still go today, and what he has won there.
struct GlobalLadderFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("GLOBAL_LADDER_TIPS1", {.look = "Wnd/template05"});
    opensFrom = classname();
    CreateElem({
        control<UIChatViewer>("chat", {60, 70, 520, 44}),
        picture("arena", "ladderStage", {20, 126, 600, 440}),
        picture("light", "ladderLight", {220, 126, 200, 300}).untouched(),
        picture("fighter", "bust_101", {116, 176, 196, 210}).repeated(2, 2, {212, 0}).untouched(),
        button("go", "anNiu15_default", {170, 574, 300, 110}, &GlobalLadderFrame::onClickGo),
        picture("go_text", "ladderGo", {10, 25, 280, 60}).in("go").untouched(),
        button("explain", "TKZTshuoMing", {34, 136, 50, 50}, &GlobalLadderFrame::onClickExplain),
        panel("count_bg", "heiDi", {110, 692, 420, 56}),
        richLabel("count", "ht_24_cc_stroke", {110, 692, 370, 56}).colour("gold"),
        button("buy", "jiaHao_plus", {484, 696, 48, 48}, &GlobalLadderFrame::onClickBuy),
        control<Halo>("halo", {280, 758, 104, 104}),
    });
    elem("fighter", 1).setImage("bust_107");
    elem("fighter", 1).draws().front()->mirrored = true;  // the two look at each other
    const auto add = [this](const char* name, const char* image, const char* titleKey, float x, Handler<> press) {
      addTitledButton(*mRootFrame, name, image, titleKey, {x, 768, 84, 84}, std::move(press), 125);
    };
    add("rule", "TKZTshuoMing", "GLOBAL_LADDER_TIPS19", 40, {&GlobalLadderFrame::onClickRule, this});
    add("rank", "jin", "GLOBAL_LADDER_TIPS16", 165, {&GlobalLadderFrame::onClickRank, this});
    // The halo made above lies around this button, 10 wider on each side: 104 at x = 280 against
    // 84 at x = 290.
    add("shop", "bwdh_anNiu02", "GLOBAL_LADDER_TIPS20", 290, {&GlobalLadderFrame::onClickShop, this});
    add("videos", "bwdh_anNiu01", "SEE_VIDEO", 415, {&GlobalLadderFrame::onClickVideos, this});
    // The hero's news matters too, since his level decides whether he may go.
    refreshOn(LADDER_COUNT, HERO_INFO_UPDATE);
  }

  void onShow() override {
    UnfoldWnd::onShow();
    swing(false);
  }
  void askServer() override { Send<C2G_LEAGUE_UPDATE_COUNT>(); }
  void onHide() override {
    // Ends the swinging, which would otherwise start itself again and again.
    for (auto& each : swings) each.reset();
    UnfoldWnd::onHide();
  }
  // The fighters lunge at each other, and step back.
  void swing(bool back) {
    for (int i = 0; i < 2; ++i) {
      const float far = i ? -5 : 5;
      const Point out{far, far};
      swings[i].reset();  // it stands in its place again
      const Way way{back ? out : Point{}, back ? Point{} : out, Motion::Linear};
      // Only the second fighter's move calls swing again. Both last equally long, so one handler
      // keeps the pair in step; two would start each turn twice.
      swings[i] = make<MoveAlignAction>(elem("fighter", i), SWING_MS, way,
                                        i ? Handler<>([this, back] { swing(!back); }, this) : Handler<>());
      swings[i]->run();
    }
  }

  void refresh() override {
    // Without a known number the line stays empty, which is not the same as showing 0.
    elem("count").setTitle(left() ? Localize_cns("GLOBAL_LADDER_TIPS25") + std::to_string(*left()) : "");
    elem("go").setGrey(refusal());
    elem("buy").setGrey(!mayBuyLadderChallenges());
  }
  // Empty as long as the number is not known, so callers must tell that apart from 0.
  static std::optional<int> left() { return GetActivity<GlobalLadder>().chalCount; }

  // Why the hero cannot go at all; an empty answer means he may try. The level comes first. Having
  // none left counts only if he may not buy more, and an unknown number does not equal 0, so it is
  // no reason here.
  static WhyNot refusal() {
    if (GetHeroProperty(HERO_LEVEL) < opLadder::limitLevel) return {"GLOBAL_LADDER_TIPS14", opLadder::limitLevel};
    if (left() == 0 && !mayBuyLadderChallenges()) return {"GLOBAL_LADDER_TIPS21", opLadder::buysFromVip};
    return {};
  }
  void onClickGo() {
    if (const WhyNot why = refusal()) return why.tell();
    if (!left()) return tip("OPERATION_TOO_BUSY_TRY_LATER");  // nobody is asked to buy what he may still have
    if (*left() > 0) return Send<C2G_LEAGUE_SERVER_INFO>();
    // Reached only when none are left and the hero's VIP level allows him to buy, as refusal has
    // ruled out the rest.
    ask(Localize_cns("GLOBAL_LADDER_TIPS12") + Localize_cns("DOUHAO") + question(), {&GlobalLadderFrame::onYes, this});
  }
  void onYes() {
    // The question may have stood open for a while, so the number is read again. An unknown number
    // is not greater than 0 and leads to buying.
    if (left() > 0)  // midnight has brought new ones, or not
      onClickGo();
    else
      buyLadderChallenges(1);
  }
  void onClickBuy() {
    if (!mayBuyLadderChallenges()) return tip("GLOBAL_LADDER_TIPS24", opLadder::buysFromVip);
    MsgSystem::ConfirmDialog(question(),
                             {[](bool yes) {
                                if (yes) buyLadderChallenges(1);
                              },
                              this},
                             GLOBAL_LADDER);
  }
  static std::string question() { return Localize_cns("GLOBAL_LADDER_TIPS13", 1); }

  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }
  void onClickExplain() { showRules("tianti1"); }
  void onClickRule() { showRules("tianti"); }
  void onClickRank() { showWhenTold("GlobalLadderRankFrame"); }
  void onClickShop() { open("GlobalLadderExchangeFrame"); }
  void onClickVideos() { showWhenTold("GlobalLadderVideoFrame"); }

  Own<MoveAlignAction> swings[2];
};
REGISTER_WND(GlobalLadderFrame);

// Sells challenges where the player finds that he has none left.
struct GlobalLadderCountFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("", {525, 450});
    CreateElem({
        richLabel("words", "ht_22_cc", {30, 30, 465, 160}),
        panel("offers", "wuPinhengTiao", {25, 200, 475, 120}),
        button("once_btn", "anNiu2_default", {20, 21, 205, 78}, &GlobalLadderCountFrame::onOnce).in("offers"),
        button("tenTimes_btn", "anNiu15_default", {250, 21, 205, 78}, &GlobalLadderCountFrame::onMost).in("offers"),
    });
    elem<RichDisplayer>("words").setRowDistance(3);
    elem("words").setTitle("#bold_stroke_shadow_33" + XmlConverter::marked(Localize_cns("GLOBAL_LADDER_TIPS22")) +
                           "#br#red" + XmlConverter::marked(Localize_cns("GLOBAL_LADDER_TIPS23", opLadder::price)));
    elem("once_btn").setTitle(Localize_cns("GLOBAL_LADDER_BUY", 1));
    elem("tenTimes_btn").setTitle(Localize_cns("GLOBAL_LADDER_BUY", opLadder::mostAtOnce));
    whileShown(LADDER_COUNT, &GlobalLadderCountFrame::onCount);
  }
  void onCount() {  // midnight brings new ones
    // An unknown number compares as not greater than 0, so the window stays until a real one
    // arrives.
    if (GetActivity<GlobalLadder>().chalCount > 0) hideWnd();
  }
  void onOnce() { buy(1); }
  void onMost() { buy(opLadder::mostAtOnce); }
  void buy(int count) {
    // Stays open when the purchase is turned down, so that the player can choose the smaller
    // offer.
    if (buyLadderChallenges(count)) hideWnd();
  }
};
REGISTER_WND(GlobalLadderCountFrame);

}  // namespace

bool mayBuyLadderChallenges() { return VipSystem::GetVipLevel() >= opLadder::buysFromVip; }

// Returns whether the purchase was passed on, not whether the server granted it; the new number
// shows up in chalCount.
bool buyLadderChallenges(int count) {
  if (!mayBuyLadderChallenges()) {
    tip("GLOBAL_LADDER_TIPS24", opLadder::buysFromVip);
    return false;
  }
  // Checks the price of the whole quantity, so ten are refused if the diamonds suffice only for
  // nine.
  if (!canPay({{DIAMONDS, opLadder::price * count}})) return false;
  GetActivity<GlobalLadder>().buy(count);
  return true;
}
