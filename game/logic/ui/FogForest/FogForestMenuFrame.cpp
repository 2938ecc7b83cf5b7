/*
 * Gives the hero in the maze two skills, a shop and the way out. The numbers shown come from the
 * record of the maze; the buttons send requests and change nothing there themselves, and
 * FOG_FOREST_UPDATE has the bar drawn again. The shop is a window of its own that asks for the
 * points when it is shown and draws itself anew when the update comes.
 */
#include "game/logic/activity/FogForest.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/PointsShopWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

FogForest& forest() { return GetActivity<FogForest>(); }

// What the hero can do in the maze besides walking.
struct FogForestMenuFrame final : BaseWnd {
  bool hasSubject() const override { return forest().isStart(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 150, 0, 810, "diTiao_mianBan");
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        button("guide", "skill_eye", {40, 24, 76, 76}, &FogForestMenuFrame::onSkill1),
        label("guide_text", "ht_18_cc_stroke", {8, 102, 140, 28}).fits().says("THE_GUID_DOOR").untouched(),
        platedLabel("guide_count", "ht_20_rc_stroke", {60, 74, 50, 22}).colour("lime"),
        button("bless", "skill_leaf", {190, 24, 76, 76}, &FogForestMenuFrame::onSkill2),
        label("bless_text", "ht_18_cc_stroke", {158, 102, 140, 28}).fits().says("GOD_BLESS_YOU").untouched(),
        platedLabel("bless_count", "ht_20_rc_stroke", {210, 74, 50, 22}).colour("lime"),
        button("shop", "jinBi_forest", {340, 24, 76, 76}, &FogForestMenuFrame::onShop),
        label("shop_text", "ht_18_cc_stroke", {308, 102, 140, 28}).fits().says("HUI_ZHANG_SHANG_DIAN").untouched(),
        label("points", "ht_20_rc_stroke", {330, 72, 80, 26}).colour("gold").untouched(),
        button("leave", "anNiuFanHui_default", {530, 30, 92, 82}, &FogForestMenuFrame::onLeave),
    });
    refreshOn(FOG_FOREST_UPDATE);
  }
  void refresh() override {
    const int guides = forest().record().skill1, blessings = forest().record().skill2;
    // Any reason turns the button grey, but a touch still reaches use, which tells that reason.
    elem("guide").setGrey(refusal(guides));
    elem("bless").setGrey(refusal(blessings));
    elem("guide_count").setTitle(std::to_string(guides));
    elem("bless_count").setTitle(std::to_string(blessings));
    elem("points").setTitle(std::to_string(forest().getPoint()));
  }

  static const char* refusal(int left) {  // nothing while he may use it
    // The guardian comes first: before the layer is finished this is the reason given, even when
    // no use is left.
    return !forest().record().finish ? "KILL_BOSS_AND_USE_SKILL" : left ? nullptr : "NO_SKILL_POINTS";
  }
  void use(int skill, int left) {
    if (const char* why = refusal(left)) return tip(why);
    // The count is not lowered here; it changes when the record does.
    Send<C2G_FOG_FOREST_USE_SKILL>({skill});
  }
  // The number sent and the count checked must belong to the same skill: guideDoor goes with
  // skill1, godBless with skill2.
  void onSkill1() { use(guideDoor, forest().record().skill1); }
  void onSkill2() { use(godBless, forest().record().skill2); }
  void onShop() { openWindow("FogForestExchangeFrame"); }
  void onLeave() {
    // The maze is left only after the player has agreed.
    ask(Localize_cns("CONFIRM_LEAVE_FOG_FOREST"), {[] { FogForest::requestStop(); }, this});
  }
};
REGISTER_WND(FogForestMenuFrame);

struct FogForestExchangeFrame final : PointsShopWnd {
  // The points are handed over as a function, so the shop reads the present number each time it
  // asks. The last argument is the request that askServer of the base is built on.
  FogForestExchangeFrame()
      : PointsShopWnd("WARFARE_DUIHUANJIANGLI",
                      {.sellId = opFogForestConfig::shop,
                       .pointIcon = "jinBi_forest",
                       .points = [] { return forest().getPoint(); },
                       .poorKey = "FOG_FOREST_EXCHANGE_POINTS_NOT_ENOUGH",
                       .boughtKey = "FOG_FOREST_EXCHANGE_ITEM",
                       .asksAgain = true},
                      [] { Send<C2G_FOG_FOREST_POINT>(); }) {}
  void onLoad() override {
    // The base goes first, since it builds the shop whose goods are used below.
    PointsShopWnd::onLoad();
    refreshOn(HERO_INFO_UPDATE);
    whileShown(FOG_FOREST_UPDATE, &FogForestExchangeFrame::setFogForestPoint);
  }
  void setFogForestPoint() {
    // The new record already holds the true points, so the shop must let go of the purchase it
    // remembers before it is drawn.
    elem<PointsShop>("goods").forgetPurchase();
    refresh();
  }
  void onShow() override {
    // The base is named outright, because a plain call would end in the empty override below.
    PointsShopWnd::askServer();  // first what he can pay
    PointsShopWnd::onShow();
  }
  // Whoever calls this virtually asks for nothing; the request goes out from onShow, ahead of the
  // rest of the showing.
  void askServer() override {}
};
REGISTER_WND(FogForestExchangeFrame);

}  // namespace
