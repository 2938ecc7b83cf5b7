/*
 * Holds two windows for the routes of the troops defence: a preview with the guard, the
 * description and the counts of a route, and a bar of kill counts for the hero who is on one. Both
 * read the one route answer kept in UnionPVE and are refreshed by UNION_PVE_ROUTE. The preview has
 * a route of its own, set before it shows, and compares it with the answer, which may be about
 * another. Going to a route and leaving it are both sent after the hero has agreed to a question.
 */
#include "game/logic/ui/LegionTroops/LegionToopsPreviewFrame.h"

#include "game/logic/activity/UnionPVE.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// A route of the troops defence before the hero goes there.
struct LegionToopsPreviewFrame final : BaseWnd, StaysOutOfTown {
  // Routes count from 1, so 0 means that none has been chosen.
  bool hasSubject() const override { return route; }

  void onLoad() override {
    buildDialog("TROOPS_TEXT1", {560, 410}, {"TROOPS_TEXT13", &LegionToopsPreviewFrame::onClickActivity, "come_btn"});
    mRootFrame->removeDraws();  // what lies beneath can be used
    mRootFrame->setModal(false);
    CreateElem({
        control<UIPetIconBox>("guard", {30, 70, 110, 110}).untouched(),
        label("guard_name", "ht_22_lc_stroke", {156, 66, 380, 32}).says("TROOPS_TEXT9").colour("gold"),
        richText("content", {156, 102, 380, 100}),
        label("kills_title", "ht_20_lc", {30, 212, 230, 32}).says("TROOPS_TEXT11").colour("navajowhite"),
        richText("kills", {264, 212, 260, 32}).untouched(),
        label("players_title", "ht_20_lc", {30, 248, 230, 32}).says("TROOPS_TEXT12").colour("navajowhite"),
        label("players", "ht_20_lc", {264, 248, 260, 32}),
    });
    elem<RichDisplayer>("kills").setCentred(false, true);
    // This numbered title and the general text below show until refresh finds the config row of
    // the route.
    elem("title").setTitle(Localize_cns("TROOPS_TEXT7", route));
    AddRdContent(elem<RichDisplayer>("content"), Localize_cns("TROOPS_TEXT10"), PLAIN);
    refreshOn(UNION_PVE_ROUTE);
  }
  void refresh() override {
    const G2C_UNION_PVE_MIX& known = GetActivity<UnionPVE>().route;
    if (!known.route) return;  // nobody has been asked for a route yet
    // Name, guard and description come from the config and need no matching answer, so they are
    // already right while the counts are still awaited.
    if (const auto* row = findBy(troopRoutes(), &FactionUnionPVEConfig::Id, route)) {
      elem("title").setTitle(row->name);
      elem<UIPetIconBox>("guard").setPetIcon(row->icon);
      elem("guard_name").setTitle(row->text);
      AddRdContent(elem<RichDisplayer>("content"), row->content, PLAIN);
    }
    // If the hero looks at route 3 while the answer kept is that of route 2, kills and players
    // stay blank until the one for route 3 arrives, instead of showing the numbers of the wrong
    // route.
    const bool told = known.route == route;  // another route's answer may come late
    // TOKEN_END stands between the colour token and the total, so that the digits of the total are
    // kept apart from the token.
    AddRdContent(elem<RichDisplayer>("kills"),
                 told ? format("%d/#ublack%s%d", known.allkillcount, std::string(1, XmlConverter::TOKEN_END),
                               opUnionPVE::allKills)
                      : "",
                 {.defalut_font = "ht_20_lc"});
    elem("players").setTitle(told ? std::to_string(known.playercount) : "");
  }
  void onClickActivity() {
    ask(Localize_cns("TROOPS_TEXT18"), {[this] { UnionPVE::sendMsgToEnterMix(route); }, this});
  }
  static inline const FontRecord PLAIN{.defalut_font = "ht_20_lc", .default_color = "oldlace"};
  int route = 0;
};
REGISTER_WND(LegionToopsPreviewFrame);

// What the hero sees on a route.
struct LegionTroopsMenuFrame final : HudWnd {
  // The bar belongs to the stay on a route and has no subject anywhere else.
  bool hasSubject() const override { return UnionPVE::isOnRoute(); }
  static const G2C_UNION_PVE_MIX& there() { return GetActivity<UnionPVE>().route; }

  void onLoad() override {
    buildHud({
        panel("bar", "diTiao_mianBan", {0, 800, 640, 140}),
        label("own_title", "ht_20_lc_stroke", {24, 812, 150, 40}).says("LEGIONHINT33").colour("lime"),
        label("all_title", "ht_20_lc_stroke", {24, 866, 150, 40}).says("TROOPS_TEXT19").colour("gold"),
        picture("own", "", {LINE, 812, 28, 40}).repeated(PLACES, PLACES, {PITCH, 0}).untouched(),
        picture("all", "", {LINE, 866, 28, 40}).repeated(PLACES, PLACES, {PITCH, 0}).untouched(),
        label("own_cap", "ht_24_lc_stroke", {LINE, 814, 70, 36}).text(format("/%d", opUnionPVE::kills)).untouched(),
        label("all_cap", "ht_24_lc_stroke", {LINE, 868, 70, 36}).text(format("/%d", opUnionPVE::allKills)).untouched(),
        button("lineup", "anNiu7_default", {364, 830, 164, 64}, &LegionTroopsMenuFrame::onChangeEmbattle)
            .says("BUTTON_TIAOZHENGZHENRONG"),
        button("leave", "anNiu6_default", {536, 822, 96, 80}, &LegionTroopsMenuFrame::onLeaveActivity),
    });
    SetFrameSize(*mRootFrame, 640, 940, 0, 20);
    refreshOn(UNION_PVE_ROUTE);
  }
  void refresh() override {
    // Writes a number as one picture per digit and sets the cap right behind it. For 42 in the own
    // line the first two pictures become num3_4 and num3_2, the other eight are emptied, and the
    // cap goes to 180 + 30 * 2 = 240.
    const auto show = [this](const std::string& line, const std::string& digits, int count) {
      // A negative count gives no digits at all, and the cap then moves back to the start of the
      // line.
      const std::string number = count < 0 ? "" : std::to_string(count);
      for (size_t i = 0; i < PLACES; ++i) elem(line, i).setImage(i < number.size() ? digits + number[i] : "");
      elem(line + "_cap").setPos(LINE + PITCH * float(number.size()), elem(line + "_cap").y());
    };
    show("own", "num3_", there().mykillcount);
    show("all", "num4_", there().allkillcount);
  }
  // Ten places are enough for the largest 32-bit int, 2147483647.
  static constexpr int PLACES = 10;  // of the numbers, and how far apart they stand
  static constexpr float LINE = 180, PITCH = 30;
  void onChangeEmbattle() { showEmbattleForHelp(BattleQueueType::Campaign, *this); }
  void onLeaveActivity() {
    ask(Localize_cns("TROOPS_TEXT31"), {[] { UnionPVE::sendMsgToLeaveMap(); }, this});
  }
};
REGISTER_WND(LegionTroopsMenuFrame);

}  // namespace

void showLegionToopsPreviewFrame(int route) {
  auto& window = windowOf<LegionToopsPreviewFrame>();
  // The route goes in before showWnd, as hasSubject and refresh depend on it.
  window.route = route;
  window.showWnd();
}
