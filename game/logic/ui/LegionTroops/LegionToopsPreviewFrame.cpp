#include "game/logic/ui/LegionTroops/LegionToopsPreviewFrame.h"

#include "game/logic/activity/UnionPVE.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// A route of the troops defence before the hero goes there.
struct LegionToopsPreviewFrame final : BaseWnd {
  bool hasSubject() const override { return route; }

  void onLoad() override {
    buildDialog("TROOPS_TEXT1", {580, 450}, {"TROOPS_TEXT13", &LegionToopsPreviewFrame::onClickActivity});
    CreateElem({
        control<UIPetIconBox>("guard", {40, 92, 110, 110}).untouched(),
        label("guard_name", "ht_20_cc_stroke", {20, 206, 150, 30}),
        richText("content", {176, 92, 370, 130}),
        label("kills", "ht_20_lc", {40, 250, 500, 34}).colour("gold"),
        label("players", "ht_20_lc", {40, 288, 500, 34}).colour("navajowhite"),
    });
    refreshOn(UNION_PVE_ROUTE);
  }
  void refresh() override {
    const FactionUnionPVEConfig& row = troopRoutes().at(size_t(route - 1));
    elem("title").setTitle(row.name);
    elem<UIPetIconBox>("guard").setPetIcon(row.icon);
    elem("guard_name").setTitle(row.text);
    AddRdContent(elem<RichDisplayer>("content"), row.content, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    const G2C_UNION_PVE_MIX& known = GetActivity<UnionPVE>().route;
    const bool told = known.route == route;  // another route's answer may come late
    elem("kills").setTitle(
        told ? Localize_cns("TROOPS_TEXT11") + format("%d/%d", known.allkillcount, opUnionPVE::allKills) : "");
    elem("players").setTitle(told ? Localize_cns("TROOPS_TEXT12") + std::to_string(known.playercount) : "");
  }
  void onClickActivity() {
    ask(Localize_cns("TROOPS_TEXT18"), {[this] {
                                          hideWnd();
                                          UnionPVE::sendMsgToEnterMix(route);
                                        },
                                        this});
  }
  int route = 0;
};
REGISTER_WND(LegionToopsPreviewFrame);

// What the hero sees on a route.
struct LegionTroopsMenuFrame final : HudWnd {
  bool hasSubject() const override { return UnionPVE::isOnRoute(); }
  static const G2C_UNION_PVE_MIX& there() { return GetActivity<UnionPVE>().route; }

  void onLoad() override {
    buildHud({
        panel("bar", "diTiao_mianBan", {0, 820, 640, 140}),
        label("own_title", "ht_20_lc_stroke", {24, 832, 180, 40}).says("LEGIONHINT33").colour("lime"),
        area("own", {210, 834, 160, 36}).untouched(),
        label("all_title", "ht_20_lc_stroke", {24, 886, 180, 40}).says("TROOPS_TEXT19").colour("gold"),
        area("all", {210, 888, 160, 36}).untouched(),
        label("own_cap", "ht_24_lc_stroke", {0, 834, 90, 36}).text(format("/%d", opUnionPVE::kills)).untouched(),
        label("all_cap", "ht_24_lc_stroke", {0, 888, 90, 36}).text(format("/%d", opUnionPVE::allKills)).untouched(),
        button("lineup", "anNiu7_default", {370, 850, 150, 64}, &LegionTroopsMenuFrame::onChangeEmbattle)
            .says("BUTTON_TITIL_ZHENXING", "ht_20_cc_stroke"),
        button("leave", "anNiuFanHui_default", {536, 846, 88, 78}, &LegionTroopsMenuFrame::onLeaveActivity),
    });
    refreshOn(UNION_PVE_ROUTE);
  }
  void refresh() override {
    const auto show = [this](const std::string& line, const char* digits, int count) {
      const Size size = DrawImageBoxNumberString(elem(line), digits, count);
      elem(line).setSize(size.w, size.h);
      elem(line + "_cap").setPos(elem(line).x() + size.w + 6, elem(line).y());
    };
    show("own", "num3_", there().mykillcount);
    show("all", "num4_", there().allkillcount);
  }
  void onChangeEmbattle() { showEmbattleForHelp(BattleQueueType::Campaign, *this); }
  void onLeaveActivity() {
    ask(Localize_cns("TROOPS_TEXT31"), {[] { UnionPVE::sendMsgToLeaveMap(); }, this});
  }
};
REGISTER_WND(LegionTroopsMenuFrame);

}  // namespace

void showLegionToopsPreviewFrame(int route) {
  auto& window = windowOf<LegionToopsPreviewFrame>();
  window.route = route;
  window.showWnd();
}
