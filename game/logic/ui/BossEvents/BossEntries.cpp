// The ways into the events with a common enemy, and who hits hardest there.

#include "game/logic/activity/ActivityState.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/BossEvents/BossHud.h"
#include "game/logic/ui/BossEvents/MonAggressIntroFrame.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/DamageRankWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

struct BossPane : EntryPane {
  using EntryPane::EntryPane;

 protected:
  void addRanks() {
    CreateElem({
        button("Record_btn", "anNiu7_default", {440, 700, 160, 66}, &BossPane::onRanks)
            .says("KILL_COUNT", "ht_18_cc_stroke"),
        panel("record", "heiDi", {110, 196, 380, 116}),
        control<UIPetIconBox>("Image", {16, 14, 88, 88}).in("record").untouched(),
        label("record_title", "ht_20_lc", {122, 18, 246, 34}).in("record").says("LAST_KILL").colour("navajowhite"),
        label("record_name", "ht_22_lc_stroke", {122, 56, 246, 36}).in("record").colour("gold"),
        panel("progress_bg", "heiDi", {130, 48, 390, 44}),
        label("progress", "ht_20_cc_stroke", {0, 0, 390, 44}).in("progress_bg").colour("orange"),
    });
    refreshOn(BOSS_EVENT_UPDATE);
    whileShown(ACTIVITY_STATE_LIST, &BossPane::onStateUpdate);
  }
  void askServer() override { battle().ask(BOSS_STATE); }
  void onStateUpdate(const G2C_ACTIVITY_TIME_INFO& answer) {
    if (contains(answer.actIndexList, index)) runs = contains(answer.running, index);
  }
  void onShow() override {
    isPlanned.reset();
    EntryPane::onShow();
    refresh();
  }
  void refresh() override {
    const BossRank last = battle().state ? battle().state->lastKill : BossRank{};
    elem("record").setVisible(last.id);
    if (!last.id) return;
    elem<UIPetIconBox>("Image").setPersonIcon(last.id, last.body);
    elem("record_name").setTitle(last.name);
  }
  void showTime(const CalendarRow& calendar, const std::tm& now) override {
    const int left = calendar.until(now);
    index = calendar.index;
    const bool changes = becomes(isPlanned, !left);
    if (changes) runs = !left;  // until the server tells whether it holds to that
    if (changes || now.tm_sec % ASK_AGAIN == 0) Send<C2G_ACTIVITY_TIME_INFO>({{index}});
    showState(runs   ? Localize_cns("FINAL_BOSS_TIPS10")
              : left ? Localize_cns("PUZZLE_PALACE_CONTENT22", clockOf(left))
                     : Localize_cns("HUODONGWEIKAIQI"),
              runs);
    const std::string text = !runs || !battle().state ? "" : progress(*battle().state);
    elem("progress_bg").setVisible(!text.empty());
    elem("progress").setTitle(text);
  }
  // How far it has come, while it runs in rounds. The server is asked anew for each of them.
  virtual std::string progress(const G2C_BOSS_EVENT&) { return ""; }
  void followRounds(const G2C_BOSS_EVENT& state) {
    if (GetServerTime() >= (state.next ? state.next : state.roundEnd)) battle().ask(BOSS_STATE);
  }
  void onEnter() override { battle().ask(BOSS_ENTER); }
  virtual BossBattle& battle() const = 0;
  virtual const char* ranks() const = 0;

 private:
  void onRanks() { WngMrg::getInstance().showWindow(ranks()); }

  static constexpr int ASK_AGAIN = 10;  // seconds
  int index = 0;                        // in the calendar
  std::optional<bool> isPlanned;        // for now, by the calendar
  bool runs = false;
};

struct FinalBossWindow final : BossPane {
  using BossPane::BossPane;
  void onLoad() override {
    build({"moNvYuanHua", "BUTTON_ENTER", "FINAL_BOSS_TIPS25", "boss", "finalBoss", "ZHONGJIMOLONG",
           "BTN_GUIZESHUOMING"});
    addRanks();
  }
  void askServer() override {
    battle().ask(BOSS_RANKS);
    BossPane::askServer();
  }
  void onShow() override {
    GuideSystem::getInstance().clearBtnTips("boss");
    BossPane::onShow();
  }
  BossBattle& battle() const override { return GetActivity<FinalBoss>(); }
  const char* ranks() const override { return "KillRankListFrame"; }
};
const RegisterPage<FinalBossWindow> DRAGON({.name = "FinalBossWindow", .titleKey = "FINAL_DRAGON"});
const NoticeJump TO_THE_DRAGON(FINAL_DRAGON, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("FinalBossWindow"); });

struct MonAggressWindow final : BossPane {
  using BossPane::BossPane;
  void onLoad() override {
    build({"moWuGongCheng", "MONAGGRESS_JINRUZHANCHANG", "MONAGGRESS_JIESHAO", "monArgss", "MonsterSiege",
           "MOWUGONGCHENG", "BTN_GUIZESHUOMING"});
    addRanks();
    CreateElem({control<UIPetIconBox>("boss", {20, 20, 100, 100}).on(MOUSE_UP, &MonAggressWindow::onClickBoss)});
  }
  void onShow() override {
    GuideSystem::getInstance().clearBtnTips("monaggress");
    BossPane::onShow();
  }
  void refresh() override {
    BossPane::refresh();
    const auto& rows = tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv");
    const int round = battle().state ? battle().state->round : 1;
    elem<UIPetIconBox>("boss").setPetIcon(rows.at(size_t(std::clamp(round, 1, int(rows.size())) - 1)).icon,
                                          PetIconType::MONSTER);
  }
  std::string progress(const G2C_BOSS_EVENT& state) override {
    followRounds(state);
    return state.next ? Localize_cns("MONAGGRESS_XIAYIBOSHUAXIN",
                                     minutesText(std::max<int64_t>(state.next - GetServerTime(), 0)))
                      : Localize_cns("MONAGGRESS_DANGQIAN", state.round);
  }
  void onClickBoss() { showMonAggressIntroFrame(battle().state ? std::max(battle().state->round, 1) : 1); }
  void onEnter() override {
    if (TeamSystem::getInstance().isHaveTeam()) return tip("MONAGGRESS_ZUDUILANJIE");
    BossPane::onEnter();
  }
  BossBattle& battle() const override { return GetActivity<MonAggress>(); }
  const char* ranks() const override { return "MonAggressRankFrame"; }
};
const RegisterPage<MonAggressWindow> SIEGE({.name = "MonAggressWindow", .titleKey = "MONAGGRESS_TITLE"});
const NoticeJump TO_THE_SIEGE(MONAGGRESS, GuideFuncDefine::FIELD_FUNC_HUODONG,
                              [] { showActivityFrame("MonAggressWindow"); });

struct CryptolaliaConditionWindow final : BossPane {
  using BossPane::BossPane;
  void onLoad() override {
    build({"myjd_bg1", "BUTTON_ENTER", "CRYPTOLALIACONDITION_CONTENT1", "cryptolalia", "CryptolaliaConditionRule",
           "SECRETLAND", "PUZZLE_PALACE_CONTENT"});
    addRanks();
  }
  void onShow() override {
    GuideSystem::getInstance().clearBtnTips("jiyujingdi");
    BossPane::onShow();
  }
  std::string progress(const G2C_BOSS_EVENT& state) override {
    followRounds(state);
    return Localize_cns("CRYPTOLALIACONDITION_CONTENT5", state.round, opSecretLandConfig::questions,
                        opSecretLandConfig::questions - state.round + 1);
  }
  BossBattle& battle() const override { return GetActivity<CryptolaliaCondition>(); }
  const char* ranks() const override { return "CryptolaliaConditionRankFrame"; }
};
const RegisterPage<CryptolaliaConditionWindow> LAND({.name = "CryptolaliaConditionWindow",
                                                     .titleKey = "CRYPTOLALIACONDITION_TITLE"});

template <BossEvent EVENT>
struct BossRankWnd : DamageRankWnd {
  void onLoad() override {
    buildRank("FINAL_BOSS_TIPS13");
    refreshOn(BOSS_EVENT_RANKS);
  }
  void askServer() override { bossBattle(EVENT).ask(BOSS_RANKS); }
  void refresh() override {
    std::vector<Row> rows;
    const BossBattle& battle = bossBattle(EVENT);
    for (const BossRank& rank : battle.ranks)
      rows.push_back({rank.id, rank.body, rank.name, rank.damage,
                      EVENT == WORLD_BOSS && battle.state ? shareText(rank.damage, battle.state->allDamage) : ""});
    showRank(std::move(rows));
  }
};
struct KillRankListFrame final : BossRankWnd<WORLD_BOSS> {};
struct MonAggressRankFrame final : BossRankWnd<MONSTER_SIEGE> {};
struct CryptolaliaConditionRankFrame final : BossRankWnd<SECRET_LAND> {};
REGISTER_WND(KillRankListFrame);
REGISTER_WND(MonAggressRankFrame);
REGISTER_WND(CryptolaliaConditionRankFrame);

}  // namespace
