/*
 * Shows the two conditions for letting the hero fight on unattended, and asks the server to begin
 * once areMet says they hold. Opening it sends a query; CAN_ONLINE then has the texts and the
 * button drawn again from the charge record that BrokenHistory holds. The request to begin changes
 * nothing here by itself: the game goes back to the login when AUTO_ONLINE is raised.
 */
#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"

namespace {

// The hero fights on while his player is away, for those who have bought enough.
struct AutoLeavelFrame final : BaseWnd {
  void init() override { RegisterEvent(AUTO_ONLINE, &AutoLeavelFrame::exitGame, this); }

  void onLoad() override {
    buildPlate({560, 400}, Layer::Top);
    elem("bg").setImage("tips");
    mRootFrame->draws().front()->colour.a = 76;
    CreateElem({
        richText("tip1", {30, 30, 500, 76}).untouched(),
        panel("bg", "tips_xinXiDi", {30, 118, 500, 150}),
        label("tip2", "ht_20_lc_stroke", {50, 128, 460, 34}).fits().says("HUNDUNSHIJIE70").colour("gold"),
        label("card", "ht_20_lc", {50, 170, 460, 34}).fits(),
        label("money", "ht_20_lc", {50, 210, 460, 34}).fits(),
        button("login", "anNiu2_default", {40, 292, 230, 84}, &AutoLeavelFrame::onClcikLogin).says("HUNDUNSHIJIE65"),
        button("calcel", "anNiu7_default", {290, 292, 230, 84}, &AutoLeavelFrame::hideWnd).says("HUNDUNSHIJIE66"),
    });
    elem<RichDisplayer>("tip1").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tip1"), Localize_cns("HUNDUNSHIJIE64"),
                 {.defalut_font = "ht_28_cc", .default_color = "white"});
    refreshOn(CAN_ONLINE);
  }
  void askServer() override { Send<C2G_ROBBER_CAN_OFFLINE>(); }

  // Until the record is there, charge is empty: the two lines then carry no verdict and the button
  // stays grey. With a record, a line ends in HUNDUNSHIJIE73 if its condition holds; otherwise the
  // second one gets chargeMonth put into its text.
  void refresh() override {
    const auto& charge = GetActivity<BrokenHistory>().GetChargeNum();
    std::string card = "1、" + Localize_cns("HUNDUNSHIJIE71"), money = "2、" + Localize_cns("HUNDUNSHIJIE72");
    if (charge) {
      card += Localize_cns(charge->hasCard() ? "HUNDUNSHIJIE73" : "HUNDUNSHIJIE74");
      money +=
          charge->hasBought() ? Localize_cns("HUNDUNSHIJIE73") : Localize_cns("HUNDUNSHIJIE75", charge->chargeMonth);
    }
    elem("card").setTitle(card);
    elem("money").setTitle(money);
    elem("login").setGrey(!charge || !charge->areMet());
  }

  void onClcikLogin() {
    const auto& charge = GetActivity<BrokenHistory>().GetChargeNum();
    if (!charge) return;  // nobody knows yet
    // The conditions are tested again here, and when they fail the click brings a message instead
    // of a request.
    charge->areMet() ? Send<C2G_ROBBER_OFFLINE>() : tip("HUNDUNSHIJIE68");
  }

  void exitGame() {
    PrecedureManager::getInstance().changePrecedure(PRECEDURE_LOGIN);
    LoginSystem::getInstance().leave();
  }
};

REGISTER_WND(AutoLeavelFrame);

}  // namespace
