/*
 * Leads the player through a tournament at home: signing up and withdrawing, betting, entering or
 * watching, and the last champion. The detail of the tournament is asked for on showing and
 * whenever the stage changes, and each answer makes refresh() choose the panels and buttons for
 * that stage. Whether he may sign up or withdraw is decided in refusal(), used alike for the look
 * of the button and for its press. The team's lobby is the same window with other conditions, put
 * in through whyUnfit(), whyBound() and mayEnter().
 */
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The lobby of a tournament at home: what it has come to, and what can be done at that stage.
struct WarfareFrame : WarfareWnd<UnfoldWnd> {
  // Registered here and not with whileShown(), because onDetail() has to hear what changes while a
  // battle covers the window.
  void init() override { RegisterEvent(WARFARE_DETAIL, &WarfareFrame::onDetail, this); }

  void onLoad() override {
    opensFrom = of("ActivityFrame/warfareWnd/solo_mode", "ActivityFrame/warfareWnd/team_mode", "");
    buildArena();
    CreateElem({
        label("cur_attend_count", "ht_28_cc_stroke", {60, 30, 520, 64}).onPanel("zhiTiao").colour("gold"),
        panel("beforeAttend_rd_bg", "tips", {40, 116, 560, 150}),
        richLabel("beforeAttend_rd", "ht_22_cc", {20, 10, 520, 130})
            .in("beforeAttend_rd_bg")
            .says(of("WARFARE_BAOMINGTISHI", "WARFARE_BAOMINGDUIWUTISHI", "")),
        panel("afterAttend_rd_bg", "tips", {40, 116, 560, 150}),
        control<RichTimeLeft>("afterAttend_rd", {20, 10, 520, 130})
            .in("afterAttend_rd_bg")
            .inFont("ht_28_cc_stroke")
            .colour("lime"),
        panel("pause_rd_bg", "tips", {40, 116, 560, 150}),
        richLabel("pause_rd", "ht_24_cc", {20, 10, 520, 130})
            .in("pause_rd_bg")
            .says(of("WARFARE_ZANTINGJUBAN", "WARFARE_ZANTINGJUBAN1", "")),
        panel("champion", "tips", {40, 560, 560, 190}),
        label("ex_champion_title", "ht_22_cc_stroke", {0, 8, 560, 32})
            .in("champion")
            .says("WARFARE_EXCHAMPION")
            .colour("gold"),
        panel("bar", "diTiao", {0, 768, 640, 90}),
        button("bet", "anNiu2_default", {20, 778, 190, 70}, &WarfareFrame::onClickBetBtn).says("WARFARE_YAZHU"),
        button("attend", "anNiu2_default", {20, 778, 190, 70}, &WarfareFrame::onClickAttend),
        button("attend_player", "anNiu7_default", {225, 778, 190, 70}, &WarfareFrame::onClickAttended)
            .says(of("WARFARE_BAOMINGWANJIA", "WARFARE_BAOMINGDUIWU", "")),
        button("enter", "anNiu15_default", {430, 778, 190, 70}, &WarfareFrame::onClickEnter)
            .says("WARFARE_JINRUSAICHANG"),
    });
    for (int i = 0; i < teamSizeOf(kind()); ++i) {
      // Spreads the champions evenly about 280, the middle of the panel: three stand at 100, 280
      // and 460, a single one at 280.
      const float x = 280 + 180 * (float(i) - float(teamSizeOf(kind()) - 1) / 2);
      CreateElem({
          control<UIPetIconBox>(placeName("ex_champion_icon", i), {x - 45, 46, 90, 90}).in("champion"),
          label(placeName("ex_champion_name", i), "ht_20_cc_stroke", {x - 88, 144, 176, 34})
              .in("champion")
              .onPicture("changJingMingZiDiTiao"),
      });
      elem(placeName("ex_champion_icon", i)).on(MOUSE_UP, {[this, i] { onClickIcon(i); }, this});
    }
    moveWithNotice(elem("cur_attend_count"), 24);
    // Stands until the first detail arrives, as refresh() leaves the count alone without one.
    showCount(64);
    refreshOn(WARFARE_DETAIL, TEAM_INFO_UPDATE);
    whileShown(WARFARE_STAGE_UPDATE, &WarfareFrame::onWarfareStageUpdate);
    // An answer may be the one to a request to sign up, so the button is looked at again and can
    // be pressed once more.
    whileShown(SERVER_ANSWERED, &WarfareFrame::openSignUp);
    whileShown(WARFARE_APPLYLIST_REC, &WarfareFrame::onUpdateApplyCount);
  }

  void askServer() override { own().askForDetail(); }
  // The news of a stage brings no detail along, so it is asked for; its arrival then refreshes the
  // window.
  void onWarfareStageUpdate() { own().askForDetail(); }
  void closeWnd() override {
    if (kind() == WARFARE_TEAM) showActivityFrame("WarfareWindow");
    UnfoldWnd::closeWnd();
  }
  // What has ended during a battle does not stay after it.
  void onDetail() {
    const WUDOU_STAGE stage = own().stage();
    // Only notes the end, since the window is covered; refresh() acts on it. Each further detail
    // during the battle decides anew, so the last one counts.
    if (isSetAside() && FightSystem::getInstance().isFight()) isOver = stage == BAOMING || stage == JIESHU;
  }

  void refresh() override {
    // The exchange uses the mark up, so the window closes once and can be opened normally
    // afterwards.
    if (std::exchange(isOver, false)) {
      hideWnd();  // before anybody sees it
      return closeWnd();
    }
    const auto& detail = own().detail;
    const WUDOU_STAGE stage = own().stage();
    // After the end, at JIESHU, the window already looks as it does for signing up, but refusal()
    // still says that it is too early.
    const bool applies = stage == BAOMING || stage == JIESHU, runs = stage == BISAI, comes = stage == BAOMINGJIESHU;
    const bool isOff = stage == QUXIAO;
    elem("beforeAttend_rd_bg").setVisible(applies);
    elem("afterAttend_rd_bg").setVisible(comes || runs);
    elem("pause_rd_bg").setVisible(isOff);
    elem("attend").setVisible(applies);
    openSignUp();
    elem("attend").setTitle(Localize_cns(detail && detail->isApply ? "WARFARE_QUXIAOCANSAI" : "WARFARE_BAOMINGCANSAI"));
    elem("bet").setVisible(comes || runs);
    // Bets are taken only between the end of signing up and the first match. While matches run the
    // button stays in sight but is disabled.
    elem("bet").setEnabled(!runs);
    for (const char* part : {"bar", "attend_player"}) elem(part).setVisible(applies || comes || runs || isOff);
    elem("enter").setVisible(comes || runs || isOff);
    if (comes || runs) {  // else the door stays as it was
      elem("enter").setEnabled(!comes);
      // Who has not signed up can only watch, and the button says so.
      const bool looksOn = runs && !detail->isApply;
      elem("enter").setTitle(Localize_cns(looksOn ? "WARFARE_GUANKANBISAI" : "WARFARE_JINRUSAICHANG") + "   ");
    }
    elem("champion").setVisible(detail && detail->champion.id);
    // In the other stages the list no longer grows, so no repeated asking is needed.
    asksEvery = stage == BAOMING ? 30 : 0;  // others sign up meanwhile
    if (!detail) return;
    showCount(detail->applyCount);
    auto& after = elem<RichTimeLeft>("afterAttend_rd");
    after.show("WARFARE_JIJIANGKAISHIWUDOUDAHUI", comes ? std::optional(detail->start) : std::nullopt);
    // Set after show(), so that the name of the round has the last word; while matches run, show()
    // gets no time to count down to.
    if (runs) after.setTitle(Localize_cns("WARFARE_ZHENGZAIJUXING", roundName(detail->state.round)));
    showChampion(detail->champion.members);
  }

  void showChampion(const std::vector<WarfareMember>& members) {
    // Goes over the places and not the members, so that those left over from a larger team are
    // hidden.
    for (int i = 0; i < teamSizeOf(kind()); ++i) {
      const bool isThere = size_t(i) < members.size();
      for (const char* part : {"ex_champion_icon", "ex_champion_name"}) elem(placeName(part, i)).setVisible(isThere);
      if (!isThere) continue;
      const WarfareMember& member = members[size_t(i)];
      elem<UIPetIconBox>(placeName("ex_champion_icon", i))
          .setPersonIcon(member.id, member.body, levelText(member.level));
      elem(placeName("ex_champion_name", i)).setTitle(member.name);
    }
  }
  void openSignUp() {
    // Disabled while a request of either kind is unanswered, which keeps a second press from
    // sending another. A refusal only makes it grey, so that a press can still tell the reason.
    elem("attend").setEnabled(!isUnderWay<C2G_WUDOU_APPLY, C2G_WUDOUTEAM_APPLY>());
    elem("attend").setGrey(refusal());
  }
  // What is asked depends on the direction: who has signed up is checked for leave to withdraw,
  // anyone else for fitness to join. Only when that gives no reason does the stage count, so a
  // hero of too low a level hears of his level even at JIESHU.
  WhyNot refusal() const {
    const bool withdraws = own().detail && own().detail->isApply;
    if (const WhyNot why = withdraws ? whyBound() : whyUnfit()) return why;
    return own().stage() == JIESHU ? "WARFARE_WEIDAOBAOMINGSHIJIAN" : nullptr;
  }
  void showCount(int64_t count) {
    elem("cur_attend_count").setTitle(Localize_cns(of("WARFARE_BAOMINGRENSHU", "WARFARE_BAOMINGDUIWUSHU", ""), count));
  }
  void onUpdateApplyCount() {
    // The list of those signed up may be newer than the count in the detail, but it replaces it
    // only while signing up is open.
    if (own().stage() == BAOMING && own().applied) showCount(int64_t(own().applied->sides.size()));
  }

  void send(bool withdraws) {
    kind() == WARFARE_TEAM ? Send<C2G_WUDOUTEAM_APPLY>({withdraws}) : Send<C2G_WUDOU_APPLY>({withdraws});
    // Refreshes at once, without waiting for the answer, so that openSignUp() finds the request
    // under way and disables the button.
    refresh();
  }
  virtual WhyNot whyUnfit() const {
    // The limit itself is enough. It goes along with the key, as the text names the level needed.
    if (GetHeroProperty(HERO_LEVEL) >= ConfigWuDou::limitLevel) return {};
    return {"WARFARE_DENGJIBUZU", ConfigWuDou::limitLevel};
  }
  virtual WhyNot whyBound() const { return {}; }  // why he may not withdraw

  // Asked on the way in; an override that says no also has to tell the player why, since
  // onClickEnter() just returns.
  virtual bool mayEnter() { return true; }

  // Signing up goes out at once, withdrawing only after a question. Refusals are settled before
  // either.
  void onClickAttend() {
    if (const WhyNot why = refusal()) return why.tell();
    if (!own().detail->isApply) return send(false);
    ask(Localize_cns("WARFARE_QUXIAOBAOMING"), {[this] { send(true); }, this});
  }

  void onClickAttended() { showWhenTold(kind() == WARFARE_TEAM ? "WarfareTeamRegRankFrame" : "WarfareRegRankFrame"); }
  void onClickBetBtn() { showWhenTold(kind() == WARFARE_TEAM ? "WarfareTeamBetFrame" : "WarfareBetFrame"); }
  void onClickIcon(int place) {
    const auto& members = own().detail->champion.members;
    // The champion may have changed since the icon was drawn, so the place is checked against the
    // members known now.
    if (size_t(place) < members.size()) UI_OpenPlayerInfoFrameByInfo(members[size_t(place)].id);
  }
  void onClickEnter() {
    if (!own().mayFight()) return showWarfareVideos(kind());
    if (!mayEnter()) return;
    // Comes before the request: as long as this window is visible, WaitingRoom::hasSubject() is
    // false, so an early answer does not bring up the waiting room over it.
    openWindow("WarfareOpenFrame");
    own().askForPrepare();
  }

  bool isOver = false;  // since a battle has covered it
};

REGISTER_WND(WarfareFrame, {.init = true});

// The lobby for teams. The captain acts for the team in signing up and withdrawing, and the
// conditions look at the team as it is now, not as it was when it signed up. The limit of level in
// the base class is replaced here, not added to.
struct WarfareTeamFrame final : WarfareFrame {
  static bool isWhole() { return TeamSystem::getInstance().getTeamInfo().size() == TEAM_SIZE; }
  static bool leads() { return TeamSystem::getInstance().isCaptain(); }
  WhyNot whyUnfit() const override {
    // The captain comes first: another member of an incomplete team is told that signing up is the
    // captain's business, not that somebody is lacking.
    return !leads() ? "WARFARE_TEAM_DUIZHANGBAOMING" : isWhole() ? nullptr : "WARFARE_TEAM_WEIMANSANREN";
  }
  // Whose team is gone since may withdraw.
  WhyNot whyBound() const override {
    return leads() || !TeamSystem::getInstance().isHaveTeam() ? nullptr : "WARFARE_TEAM_DUIZHANGBAOMING";
  }
  bool mayEnter() override {
    // Checked again on entering, because a member may have left since the team signed up.
    if (!isWhole()) tip("WARFARE_TEAM_DUIWUJINRU");
    return isWhole();
  }
};
REGISTER_WND(WarfareTeamFrame, {.init = true});

}  // namespace
