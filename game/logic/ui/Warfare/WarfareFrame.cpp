#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

constexpr int ASK_AGAIN = 30000;  // while sign-up is open

// The lobby of a tournament at home: what it has come to, and what can be done at that stage.
struct WarfareFrame final : WarfareWnd<UnfoldWnd> {
  void onLoad() override {
    buildScreen(of("WARFARE_DANREN", "WARFARE_ZUDUI", ""));
    opensFrom = of("ActivityFrame/warfareWnd/solo_mode", "ActivityFrame/warfareWnd/team_mode", "");
    CreateElem({
        picture("arena", "bwdh_saiChang", {20, 76, 600, 300}),
        panel("count_bg", "zhiTiao", {110, 392, 420, 50}),
        label("cur_attend_count", "ht_24_cc_stroke", {110, 392, 420, 50}).colour("gold"),
        panel("state", "tips", {20, 456, 600, 150}),
        control<TimeLeft>("time", {10, 14, 580, 44}).in("state").inFont("ht_24_cc_stroke").colour("lime"),
        richText("words", {20, 62, 560, 80}).in("state").untouched(),
        panel("champion", "wuPinhengTiao", {20, 620, 600, 150}),
        label("champion_title", "ht_22_cc_stroke", {0, 6, 600, 32})
            .in("champion")
            .says("WARFARE_EXCHAMPION")
            .colour("gold"),
        control<WarfareSideBox>("last", {130, 42, 340, 100}).in("champion"),
        button("bet", "anNiu2_default", {20, 788, 190, 70}, &WarfareFrame::onClickBet).says("WARFARE_YAZHU"),
        button("attend", "anNiu2_default", {20, 788, 190, 70}, &WarfareFrame::onClickAttend),
        button("attend_player", "anNiu7_default", {225, 788, 190, 70}, &WarfareFrame::onClickAttended)
            .says(of("WARFARE_BAOMINGWANJIA", "WARFARE_BAOMINGDUIWU", ""), "ht_22_cc_stroke"),
        button("enter", "anNiu15_default", {430, 788, 190, 70}, &WarfareFrame::onClickEnter),
    });
    elem<RichDisplayer>("words").setCentred(true, true);
    refreshOn(WARFARE_STAGE_UPDATE);
  }

  void onShow() override {
    poll.start(ASK_AGAIN, {[this](double) {
                             if (own().stage() == BAOMING) own().askForDetail();
                           },
                           this});
    WarfareWnd::onShow();
  }
  void askServer() override { own().askForDetail(); }
  void onHide() override {
    poll.stop();
    WarfareWnd::onHide();
  }
  void closeWnd() override {
    if (!WngMrg::getInstance().isVisible("ActivityFrame")) showActivityFrame("WarfareWindow");
    UnfoldWnd::closeWnd();
  }

  void refresh() override {
    const auto& detail = own().detail;
    const WUDOU_STAGE stage = own().stage();
    const bool applies = stage == BAOMING || stage == JIESHU, runs = stage == BISAI;
    elem("attend").setVisible(applies);
    elem("attend").setEnabled(stage == BAOMING);
    elem("attend").setTitle(Localize_cns(detail && detail->isApply ? "WARFARE_QUXIAOCANSAI" : "WARFARE_BAOMINGCANSAI"));
    elem("bet").setVisible(detail && !applies && stage != QUXIAO);
    elem("bet").setEnabled(stage == BAOMINGJIESHU);
    elem("attend_player").setVisible(detail.has_value());
    elem("enter").setVisible(detail && !applies);
    elem("enter").setEnabled(runs);
    elem("enter").setTitle(Localize_cns(runs && !own().mayFight() ? "WARFARE_GUANKANBISAI" : "WARFARE_JINRUSAICHANG"));
    elem("champion").setVisible(detail && detail->champion.id);
    if (!detail) return;
    if (detail->champion.id) elem<WarfareSideBox>("last").show(detail->champion);
    elem("cur_attend_count")
        .setTitle(Localize_cns(of("WARFARE_BAOMINGRENSHU", "WARFARE_BAOMINGDUIWUSHU", ""), detail->applyCount));
    auto& time = elem<TimeLeft>("time");
    const bool comes = stage == BAOMING || stage == BAOMINGJIESHU;
    time.show("WARFARE_JIJIANGKAISHIWUDOUDAHUI", comes ? std::optional(detail->start) : std::nullopt);
    if (stage == JIESHU) time.show("WARFARE_SIGN_UP_IN", detail->state.next);
    if (runs) time.setTitle(Localize_cns("WARFARE_ZHENGZAIJUXING", roundName(detail->state.round)));
    AddRdContent(elem<RichDisplayer>("words"),
                 Localize_cns(stage == QUXIAO ? "WARFARE_ZANTINGJUBAN"
                              : applies       ? of("WARFARE_BAOMINGTISHI", "WARFARE_BAOMINGDUIWUTISHI", "")
                              : runs          ? "WARFARE_RUNNING_WORDS"
                                              : "WARFARE_YAZHUTISHI"),
                 {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
  }

  void send(bool withdraws) {
    elem("attend").setEnabled(false);  // until the answer
    kind() == WARFARE_TEAM ? Send<C2G_WUDOUTEAM_APPLY>({withdraws}) : Send<C2G_WUDOU_APPLY>({withdraws});
  }
  void onClickAttend() {
    const TeamSystem& team = TeamSystem::getInstance();
    if (kind() == WARFARE_TEAM && !team.isCaptain()) return tip("WARFARE_TEAM_DUIZHANGBAOMING");
    if (kind() == WARFARE_TEAM && team.getTeamInfo().size() != TEAM_SIZE) return tip("WARFARE_TEAM_WEIMANSANREN");
    if (GetHeroProperty(HERO_LEVEL) < ConfigWuDou::limitLevel)
      return tip("WARFARE_DENGJIBUZU", ConfigWuDou::limitLevel);
    if (!own().detail->isApply) return send(false);
    ask(Localize_cns("WARFARE_QUXIAOBAOMING"), {[this] { send(true); }, this});
  }

  void onClickAttended() {
    WngMrg::getInstance().showWindow(kind() == WARFARE_TEAM ? "WarfareTeamRegRankFrame" : "WarfareRegRankFrame");
  }
  void onClickBet() {
    WngMrg::getInstance().showWindow(kind() == WARFARE_TEAM ? "WarfareTeamBetFrame" : "WarfareBetFrame");
  }
  void onClickEnter() {
    if (!own().mayFight()) return WngMrg::getInstance().showWindow("WarfarePreVideoFrame");
    if (kind() == WARFARE_TEAM && TeamSystem::getInstance().getTeamInfo().size() != TEAM_SIZE)
      return tip("WARFARE_TEAM_DUIWUJINRU");
    WngMrg::getInstance().showWindow("WarfareOpenFrame");
    own().askForPrepare();
  }

  TimerOwner poll;
};

REGISTER_WND(WarfareFrame);
REGISTER_WND_AS(WarfareFrame, "WarfareTeamFrame");

}  // namespace
