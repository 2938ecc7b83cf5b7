#include <algorithm>

#include "game/logic/activity/Welfare.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Friend/SocialConfirmFrame.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Welfare.h"

namespace {

// The number by which new players tell who has brought them.
struct InviteWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    CreateElem({
        panel("bg", "tips", {0, 20, 600, 250}),
        label("number_title", "ht_24_lc", {30, 40, 250, 44}).says("INVITE1"),
        label("number", "ht_28_lc_stroke", {280, 40, 300, 44}).colour("gold"),
        label("invited", "ht_22_lc", {30, 104, 540, 40}),
        label("goal", "ht_22_lc", {30, 168, 240, 40}).says("INVITE4"),
        panel("bar_bg", "zhiTiao", {280, 170, 290, 36}),
        picture("bar", "jinduTiao", {284, 174, 282, 28}),
        label("progress", "ht_20_cc_stroke", {280, 170, 290, 36}),
        richText("rules", {20, 300, 560, 180}),
    });
    AddRdContent(elem<RichDisplayer>("rules"),
                 "#GANTANHAO " + Localize_cns("INVITE5", INVITED_DIAMONDS, AMBASSADOR_GUESTS, AMBASSADOR_DIAMONDS),
                 {.defalut_font = "ht_24_lc", .default_color = "oldlace"});
    if (SdkHelper::getInstance().getBoolConfigDef("InviteShare"))
      CreateElem({
          button("fbShare", "anNiu2_default", {60, 540, 220, 80}, &InviteWindow::onClickShare).says("FACEBOOK_SHARE"),
          button("lineShare", "anNiu2_default", {320, 540, 220, 80}, &InviteWindow::onClickShare).says("LINE_SHARE"),
      });
    refreshOn(UPDATE_WELFARE);
  }

  void onShow() override { Send<C2G_UPDATE_AMBASSADOR_COUNT>(); }

  void refresh() override {
    const G2C_AMBASSADOR& told = GetActivity<Welfare>().getAmbassador();
    elem("number").setTitle(format("%d", GetHeroProperty(HERO_ID)));
    elem("invited").setTitle(Localize_cns("INVITE3", told.invited));
    const int count = std::min(told.invited, AMBASSADOR_GUESTS);
    setBar(*elem("bar").draws()[0], count, AMBASSADOR_GUESTS);
    elem("progress").setTitle(count < AMBASSADOR_GUESTS ? format("%d/%d", count, AMBASSADOR_GUESTS) : "max");
  }

  void onClickShare(const GuiArgs& args) {
    showSocialConfirmFrame(args.window->name(),
                           {format("%d", GetHeroProperty(HERO_ID)), LoginSystem::getInstance().server().name});
  }
};

const RegisterPage<InviteWindow> PAGE(
    {.name = "InviteWindow", .titleKey = "INVITE", .order = 4, .isOffered = &isGiftOffered<26, false>});

}  // namespace
