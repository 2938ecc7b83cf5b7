/*
 * Shows the diamond offers as cards and starts a payment when one is touched. The captions of the
 * cards come from PAY_OFFERS and are set once; balance, VIP progress and the greyed buttons are
 * renewed by refresh, which also runs when the hero's data change. The free functions below let
 * other windows open this one, ask a question that leads to it, or show the same VIP text.
 */
#include "game/logic/ui/Pay/PayFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/PaySystem.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/Pay.h"

namespace {

struct PayFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("PAY_TITLE");
    CreateElem({
        panel("purse", "zhiTiao", {200, 84, 240, 48}),
        picture("purse_icon", "zhuanShi", {210, 88, 40, 40}),
        label("gold", "ht_24_cc", {250, 84, 180, 48}),
        button("vip_btn", "anNiu7_default", {462, 78, 154, 60}, &PayFrame::onVip).says("VIP_TITLE"),
        label("practice", "ht_22_cc_stroke", {34, 142, 572, 36}).colour("gold"),
        richText("vip", {34, 880, 480, 40}),
        panel("card", "tips", {24, 188, 290, 212}).repeated(int(std::size(PAY_OFFERS)), 2, {302, 226}),
        picture("gem", "diamonds_#", {14, 12, 110, 110}).in("card"),
        label("count", "ht_33_lc_stroke", {126, 40, 150, 56}).in("card"),
        button("buy", "anNiu2_default", {60, 126, 170, 66}, &PayFrame::onBuy)
            .in("card")
            .inFont("ht_24_cc_stroke_saddlebrown"),
    });
    // The cards were repeated by the same count, so card i belongs to offer i.
    for (size_t i = 0; i < std::size(PAY_OFFERS); ++i) {
      elem("count", i).setTitle(std::to_string(PAY_OFFERS[i].diamonds));
      elem("buy", i).setTitle(Localize_cns("PAY_PRICE", PAY_OFFERS[i].price));
    }
    refreshOn(HERO_INFO_UPDATE);
  }

  void onVip() { openWindow("VipFrame"); }
  // Cards count from 0 and payment IDs from 1: the first card pays for ID 1.
  void onBuy(const GuiArgs& args) { PaySystem::payFromId(args.index + 1); }

  void refresh() override {
    elem("practice").setTitle(PaySystem::practiceText("PAY_PLAY_MONEY"));
    elem("practice").setVisible(PaySystem::isPractice());
    // This depends on what has been spent so far, so it is worked out again on each refresh.
    for (size_t i = 0; i < std::size(PAY_OFFERS); ++i)
      elem("buy", i).setGrey(PaySystem::isBeyondPlayMoney(PAY_OFFERS[i].price));
    elem("gold").setTitle(format("%d", GetHeroProperty(HERO_DIAMONDS)));
    AddRdContent(elem<RichDisplayer>("vip"), vipProgress());
  }
};

REGISTER_WND(PayFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});

}  // namespace

// At the highest level it gives just the name. This check also keeps VIP_LEVELS from being read
// beyond its end. Below that, the missing amount is the next threshold less what was bought: with
// a threshold of 1000 and 700 bought, 300 are missing.
std::string vipProgress() {
  const int level = VipSystem::GetVipLevel(), next = level + 1;
  const std::string name = VipSystem::getVipLevelName(level);
  return next > TOP_VIP ? name
                        : Localize_cns("PAY_VIP_NEXT", name, VIP_LEVELS[next] - GetHeroProperty(HERO_BOUGHT),
                                       VipSystem::getVipLevelName(next));
}

void showPayFrame() { windowOf<PayFrame>().showWnd(); }

// Asks a yes-or-no question in a dialog with its own button texts. The two keys are kept as
// pointers until the dialog appears, so they have to live that long, as string literals do.
void askToBuyDiamonds(const std::string& question, const char* yesKey, const char* noKey, Handler<> answered) {
  MsgSystem::AddDialogMsgList({.msg = question,
                               .answer = {[answered = std::move(answered)](bool yes) {
                                 if (yes) showPayFrame();
                                 // Runs after a no as well as after a yes; after a yes the pay
                                 // window has been opened first.
                                 answered();
                               }},
                               .onDialogShow = {[yesKey, noKey](ConfirmFrame& dialog) {
                                 dialog.setOkText(Localize_cns(yesKey));
                                 dialog.setCancelText(Localize_cns(noKey));
                               }}});
}
