#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/logic/ui/kit/Price.h"

namespace {

constexpr float BAR = 420;

// The battle of two legions, over its map: how it stands, and how long it lasts.
struct LegionWarfareMainFrame final : WarWnd<HudWnd> {
  void init() override { RegisterEvent(LEGION_WARFARE_READY_INFO, &LegionWarfareMainFrame::onWar, this); }
  bool hasSubject() const override { return war().ready && war().ready->inside; }

  void onWar() {
    if (hasSubject() == isVisible()) return;
    isVisible() ? hideWnd() : WngMrg::getInstance().hideOtherWndExceptKeyWnd(classname());
  }

  void onLoad() override {
    buildHud({
        panel("tips_wnd", "heiDi", {70, 175, 480, 46}),
        label("tips_text", "ht_20_cc_stroke", {70, 175, 480, 46}).colour("gold").untouched(),
        button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, &LegionWarfareMainFrame::onClickReturn),
        button("embattle", "anNiu7_default", {10, 770, 140, 58}, &LegionWarfareMainFrame::onClickEmbattle)
            .says("BUTTON_TITIL_ZHENXING", "ht_20_cc_stroke"),
        button("score", "anNiu7_default", {160, 770, 140, 58}, &LegionWarfareMainFrame::onClickScore)
            .says("LEGION_WARFARE_CONTENT13", "ht_20_cc_stroke"),
        button("fast_awake", "anNiu2_default", {400, 770, 230, 58}, &LegionWarfareMainFrame::onClickFastAwake)
            .inFont("ht_20_cc_stroke"),
        panel("bottom_wnd", "diTiao_mianBan", {0, 836, 640, 124}),
        picture("emblem", "", {8, 848, 96, 96}).repeated(2, 2, {528, 0}),
        label("left_name", "ht_20_lc_stroke", {112, 846, 180, 32}),
        label("right_name", "ht_20_rc_stroke", {348, 846, 180, 32}),
        label("left_score", "ht_20_lc_stroke", {112, 876, 180, 30}),
        label("right_score", "ht_20_rc_stroke", {348, 876, 180, 30}),
        label("time", "ht_24_cc_stroke", {260, 860, 120, 40}).colour("gold"),
        panel("share", "jinDuTiao", {110, 914, BAR, 26}),
    });
    share = CreateNormalImagePtr(elem("share"), "jinDuTiaoNei");
    moveWithNotice({"tips_wnd", "tips_text", "leave_btn"});
    nearby = make<NearbyPlayers>(*mRootFrame);
    refreshOn(LEGION_WARFARE_READY_INFO);
  }
  void onUnLoad() override { nearby.reset(); }

  void onShow() override {
    HudWnd::onShow();
    nearby->showWnd();
    clock.start(1000, &LegionWarfareMainFrame::timeTick, this, true);
  }
  void onHide() override {
    clock.stop();
    nearby->hideWnd();
    HudWnd::onHide();
  }

  void refresh() override {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    int i = 0;
    for (const auto& [side, legion] : {std::pair{"left", &ready.myLegionInfo}, {"right", &ready.otherLegionInfo}}) {
      mElemList.get("emblem", i++).setImage(ClubSystem::getClubIconImageByType(legion->icon));
      const Colour colour = colourNamed(legion->id == GetHeroProperty(HERO_LEGION) ? "lime" : "red");
      for (const auto& [part, text] :
           {std::pair{"_name", legion->name}, {"_score", Localize_cns("LEGION_WARFARE_CONTENT17", legion->score)}}) {
        elem(std::string(side) + part).setTitle(text);
        elem(std::string(side) + part).setTitleColour(colour);
      }
    }
    const int own = ready.myLegionInfo.score, all = own + ready.otherLegionInfo.score;
    setBar(*share, all ? own : 1, all ? all : 2);
    timeTick();
  }

  void timeTick() {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const int64_t left = std::max<int64_t>(ready.state.next - GetServerTime(), 0), down = war().getPlayerOpStatus();
    elem("time").setTitle(clockText(left));
    const int64_t senior = ready.seniorTime - GetServerTime();
    elem("tips_text")
        .setTitle(senior > 0        ? Localize_cns("LEGION_WARFARE_CONTENT62", clockText(senior))
                  : left >= 20 * 60 ? Localize_cns("LEGION_WARFARE_CONTENT50")
                  : left >= 3 * 60  ? Localize_cns("LEGION_WARFARE_CONTENT63", clockText(left))
                                    : Localize_cns("LEGION_WARFARE_CONTENT51", clockText(left)));
    elem("fast_awake").setVisible(down > 0);
    elem("fast_awake").setTitle(Localize_cns("LEGION_WARFARE_CONTENT33", clockText(down)));
  }

  void onClickFastAwake() {
    ask(Localize_cns("LEGION_WARFARE_REVIVE", opLegionWar::revive), {[this] {
                                                                       if (canPay({{DIAMONDS, opLegionWar::revive}}))
                                                                         war().ask(WAR_REVIVE);
                                                                     },
                                                                     this});
  }
  void onClickReturn() { war().ask(WAR_LEAVE); }
  void onClickEmbattle() { showEmbattleFrame(); }
  void onClickScore() { open(isGlobal() ? "GlobalLegionWarScoreFrame" : "OutModel_LegionScroeFrame"); }

  Ref<Draw> share;
  TimerOwner clock;
  Own<NearbyPlayers> nearby;
};

REGISTER_WND(LegionWarfareMainFrame, {.init = true});
REGISTER_WND_AS(LegionWarfareMainFrame, "GlobalLegionWarMainFrame", {.init = true});

}  // namespace
