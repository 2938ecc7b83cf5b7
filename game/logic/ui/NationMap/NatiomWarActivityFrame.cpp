/*
 * Builds the entry window of the nation war: a chat strip, the button that enters, the count of
 * points bought, and ways to the rules, shop, exchange and ranking. Entering and buying are greyed
 * in refresh, and their handlers test the same conditions again to answer a press with a tip. Both
 * end in a request to the server, and the window is filled again on hero and tip events. It can be
 * reached from the second menu and from a notice.
 */
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/Functions.h"

namespace {

using rules = NationMapRules;
constexpr auto ALL_TIPS = "nationWar";  // what the keys of its red dots begin with
constexpr ConfirmFrom GLOBAL_GUOZHAN{"GLOBAL_GUOZHAN"};

// The way into the nation war. Here the hero buys the points that marches cost.
struct NatiomWarActivityFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_TITIL", {.look = "Wnd/template05"});
    CreateNormalImagePtr(elem("bg"), "gzxt_zhanChang", Rect{5, 5, 630, 950});
    opensFrom = classname();
    // The halo shares its middle with the shop button: 178 + 66 and 194 + 50 are both 244. The two
    // have to be moved together.
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        button("enter", "gzxt_anNiuJinRu", {200, 420, 240, 96}, &NatiomWarActivityFrame::onClickBtn),
        panel("count_bg", "zhiTiao", {130, 618, 380, 50}),
        richText("count", {130, 618, 330, 50}).untouched(),
        button("add", "jiaHao_plus", {462, 622, 42, 42}, &NatiomWarActivityFrame::onClickBuyCount),
        picture("halo", "guangquan", {178, 680, 132, 132}).untouched(),
        way("rules", "gzxt_anNiuGuiZe", 44, &NatiomWarActivityFrame::onClickRule),
        name("rules_text", 44, "GLOBAL_BISAIBUIZE"),
        way("shop", "gzxt_anNiuShangDian", 194, &NatiomWarActivityFrame::onClickShop),
        name("shop_text", 194, "GLOBAL_JIFENSHANGCHENG"),
        way("gems", "gzxt_anNiuDuiHuan", 344, &NatiomWarActivityFrame::onClickGems),
        name("gems_text", 344, "NATIONWAR_BUILD_TITLE13"),
        way("rank", "xing_rank", 494, &NatiomWarActivityFrame::onClickRank),
        name("rank_text", 494, "WARFARE_SHANGJIEPAIHANG"),
    });
    elem<RichDisplayer>("count").setCentred(true, true);
    // This gives the button the btnTips child that refresh reaches for, so it has to be done while
    // loading.
    addRedDot(elem("enter"));
    refreshOn(HERO_INFO_UPDATE, BTN_TIPS_UPDATE);
  }
  // way and name both centre on x + 50. With x = 44 the button spans 48 to 140 and its label 20 to
  // 168, both around 94. Steps of 150 leave 2 between neighbouring labels.
  static Elem way(const char* name, const char* image, float x, Elem::OnEvent press) {
    return button(name, image, {x + 4, 700, 92, 92}, press);
  }
  static Elem name(const char* name, float x, const char* key) {
    return label(name, "ht_20_cc_stroke", {x - 24, 794, 148, 32}).says(key).untouched();
  }

  // A hero below rules::level cannot enter, so the move value is not asked for him either.
  void askServer() override {
    if (isOldEnough()) nationWar().sendMsgToRefreshMoveValue();
  }
  void onShow() override {
    UnfoldWnd::onShow();
    // The spin is made anew at each show and dropped in onHide, so it lives only as long as the
    // window is open.
    halo = make<SpinAction>(elem("halo"), 35000);
    halo->run();
  }
  void onHide() override {
    halo.reset();
    UnfoldWnd::onHide();
  }

  static bool isOldEnough() { return GetHeroProperty(HERO_LEVEL) >= rules::level; }
  // The count on screen, the grey plus sign and the refusal to buy all rest on this one save
  // record, so they cannot disagree.
  static int bought() { return int(getSaveRecord(rules::buyPoint).whole()); }
  static bool isSoldOut() { return bought() >= rules::buyLimit; }
  void refresh() override {
    elem("enter").setGrey(!isOldEnough());
    elem("add").setGrey(isSoldOut());
    elem("enter").child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips(ALL_TIPS));
    AddRdContent(elem<RichDisplayer>("count"), Localize_cns("GLOBAL_NATION_WAR_CONTENT52", bought()),
                 {.defalut_font = "ht_22_cc_stroke", .default_color = "gold"});
  }

  void onClickBtn() {
    if (!isOldEnough()) return tip("GLOBAL_NATION_WAR_CONTENT42", rules::level);
    // The cross-server path is taken only if isTold() holds and player is still empty. As long as
    // nothing has been told, the plain request goes out.
    const bool isKnown = nationWar().player || !isTold();
    // Another server may not know who plays host. Then it does so itself.
    isKnown ? nationWar().sendMsgToEnterServer() : ConfirmBeginCrossServer("", 0, GLOBAL_NATION);
  }
  void onClickBuyCount() {
    if (isSoldOut()) return tip("GLOBAL_NATION_WAR_CONTENT53", rules::buyLimit);
    // The price is tested inside the callback, thus when the player agrees and not when he is
    // asked. If canPay refuses, nothing is sent. The count is not raised here; refresh reads it
    // from the save record.
    ask(Localize_cns("GLOBAL_NATION_WAR_CONTENT51", 1, rules::price), GLOBAL_GUOZHAN, {[] {
          if (canPay({{DIAMONDS, rules::price}})) Send<C2G_GUOZHAN_BUY_POINT>();
        }});
  }
  void onClickRule() { showRules("NationWar1"); }
  void onClickShop() { openWindow("NationWarExchangeFrame"); }
  void onClickGems() { openWindow("NationWarChangeRMBFrame"); }
  void onClickRank() { showWhenTold("NationWarRankFrame"); }

  Own<SpinAction> halo;
};

REGISTER_WND(NatiomWarActivityFrame);
const RegisterMenuButton DOOR({.menu = "SecondMenuFrame",
                               .name = "nationWar",
                               .titleKey = "GLOBAL_NATION_WAR_MENU",
                               .image = "gzxt_menu",
                               .order = 24,
                               .window = "NatiomWarActivityFrame",
                               .function = GuideFuncDefine::FIELD_FUNC_NATIONWAR,
                               .tips = ALL_TIPS});
const NoticeJump FROM_A_LETTER(NATION_WAR_DOOR, GuideFuncDefine::FIELD_FUNC_NATIONWAR,
                               [] { openWindow("NatiomWarActivityFrame"); });

}  // namespace
