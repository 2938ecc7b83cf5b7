/*
 * Shows the hero's own number, how many players he has invited and how far that is towards a goal.
 * The count is asked from the server, and refresh redraws from the Welfare activity when an update
 * event comes. Where sharing is switched on, a click notes the service in shared and opens the
 * confirm frame; the outcome arrives as an event and goes on to ShareSystem together with that
 * note.
 */
#include "game/logic/activity/ShareSystem.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Friend/SocialConfirmFrame.h"
#include "game/logic/ui/Welfare/AchievementFrame.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Welfare.h"

namespace {

constexpr Event<Value> FB_SHARED{"FBShare"}, LINE_SHARED{"LineShareText"};

// The number by which new players tell who has brought them.
struct InviteWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    // The goals area covers the goal label and the bar with its figures: it reaches from 136 to
    // 206, they from 150 to 190. A touch on any of them opens the achievements.
    CreateElem({
        panel("bg", "tips", {20, 10, 600, 220}),
        label("number_title", "ht_24_lc", {50, 26, 250, 44}).says("INVITE1"),
        label("number", "ht_28_lc_stroke", {300, 26, 300, 44}).colour("gold"),
        label("invited", "ht_22_lc", {50, 86, 540, 40}),
        label("goal", "ht_22_lc", {50, 150, 250, 40}).says("INVITE4"),
        panel("bar_bg", "YQjinDuDi", {316, 150, 259, 39}),
        picture("bar", "YQjinDuTiao", {320, 154, 251, 31}),
        label("progress", "ht_20_cc_stroke", {320, 154, 251, 31}),
        area("goals", {40, 136, 560, 70}).on(MOUSE_UP, &InviteWindow::OnOpenAchievement),
        richText("rules", {40, 250, 560, 360}),
    });
    AddRdContent(elem<RichDisplayer>("rules"), "#GANTANHAO" + Localize_cns("INVITE5", INVITED_DIAMONDS),
                 {.defalut_font = "ht_28_lc", .default_color = "ublack"});
    if (SdkHelper::getInstance().getBoolConfigDef("InviteShare")) {
      elem<RichDisplayer>("rules").setRowDistance(30);
      CreateElem({
          button("fbShare", "anNiu2_default", {80, 622, 220, 80}, &InviteWindow::onClickShare).says("FACEBOOK_SHARE"),
          button("lineShare", "anNiu2_default", {340, 622, 220, 80}, &InviteWindow::onClickShare).says("LINE_SHARE"),
      });
    }
    setBar(*elem("bar").draws()[0], 0, 1);
    refreshOn(UPDATE_WELFARE, UPDATE_INVITE_RECHARGE_NUM);
    whileShown(FB_SHARED, &InviteWindow::onShareReturn);
    whileShown(LINE_SHARED, &InviteWindow::onShareReturn);
  }

  void askServer() override { Send<C2G_UPDATE_AMBASSADOR_COUNT>(); }
  bool showWaiting() override { return true; }
  void onHide() override { shared.reset(); }

  void refresh() override {
    const Welfare& welfare = GetActivity<Welfare>();
    elem("number").setTitle(format("%d", GetHeroProperty(HERO_ID)));
    elem("invited").setTitle(Localize_cns("INVITE3", welfare.GetInviteNews()));
    // While the list is too short the bar keeps its last state, at first the empty one from
    // onLoad. AMBASSADOR_GOAL counts from one: a goal of 3 needs three entries and reads index 2.
    if (welfare.getAchievementList().size() < AMBASSADOR_GOAL) return;
    // How many it takes is the server's word.
    const auto& [finish, need, invited] = welfare.getAchievementList()[AMBASSADOR_GOAL - 1];
    setBar(*elem("bar").draws()[0], invited, need);
    // With 3 of 10 invited this reads 3/10; from 10 on it reads max.
    elem("progress").setTitle(invited < need ? format("%d/%d", invited, need) : "max");
  }

  void OnOpenAchievement() { showAchievementFrame(); }

  void onClickShare(const GuiArgs& args) {
    const std::string& type = args.window->name();
    shared = type == "fbShare" ? ShareTypeIndex::FBShare : ShareTypeIndex::LineShare;
    // The name of the button goes along as the kind of share, so renaming a button changes what
    // the frame is given.
    showSocialConfirmFrame(type, {format("%d", GetHeroProperty(HERO_ID)), LoginSystem::getInstance().server().name});
  }
  void onShareReturn(const Value& outcome) {
    // An outcome with no click since the page was last hidden is dropped, because onHide clears
    // the note.
    if (shared) ShareSystem::onShareReturn(*shared, outcome);
  }

  std::optional<ShareTypeIndex> shared;  // where the player has just told of the game
};

const RegisterPage<InviteWindow> PAGE(
    {.name = "InviteWindow", .titleKey = "INVITE", .order = 4, .isOffered = &isGiftOffered<26, false>});

}  // namespace
