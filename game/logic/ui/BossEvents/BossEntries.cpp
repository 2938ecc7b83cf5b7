// The ways into the events with a common enemy, and who hits hardest there.

#include "game/logic/activity/ActivityState.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BossEvents/BossHud.h"
#include "game/logic/ui/BossEvents/MonAggressIntroFrame.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/DamageRankWnd.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

// Common base of the three entry pages below. It keeps whether the event runs, turns that into the
// state line, and passes the battle's progress to showCourse(). Two sources decide about runs: the
// calendar in showTime() and the server's answer in onStateUpdate(). A page supplies its battle
// and the name of its ranking window, and overrides whatever differs for its event.
struct BossPane : EntryPane {
  using EntryPane::EntryPane;

 protected:
  // Called from a page's onLoad() after build(). Besides the button it connects the page to the
  // two messages, so without this call neither refresh() nor onStateUpdate() would follow the
  // server. The handler is virtual, so a page's own onStateUpdate() is the one that runs.
  void addRanks(const char* titleKey) {
    CreateElem({button("Record_btn", "anNiu7_default", {440, 700, 160, 66}, &BossPane::onRanks)
                    .says(titleKey, "ht_18_cc_stroke")});
    refreshOn(BOSS_EVENT_UPDATE);
    whileShown(ACTIVITY_STATE_LIST, &BossPane::onStateUpdate);
  }
  virtual void onStateUpdate(const G2C_ACTIVITY_TIME_INFO& answer) {
    // The answer may be about other events. runs changes only if actIndexList names this one; then
    // being absent from running means that it doesn't run.
    if (contains(answer.actIndexList, index)) runs = contains(answer.running, index);
    tick();
  }
  void refresh() override {
    const auto& state = battle().state;
    // Asks again at the time when the next boss comes or, if next is 0, when the round ends.
    if (state) askAfter(state->next ? state->next : state->roundEnd);  // outside, nobody is told what comes
    tick();
  }
  void showTime(const CalendarRow& calendar, const std::tm&) override {
    // 0 means that the event's hours have begun; otherwise these are the seconds until then.
    const int left = secondsUntil(calendar);
    index = calendar.index;
    // isPlanned is empty at first, so the first call always counts as a change. After that runs is
    // set here only when the calendar switches between waiting and begun. If the server says in
    // between that the event doesn't run, later calls leave that answer alone.
    if (becomes(isPlanned, !left)) runs = !left && beginsByClock;  // until the server tells whether it holds to that
    showState(runs   ? Localize_cns("FINAL_BOSS_TIPS10")
              : left ? Localize_cns("PUZZLE_PALACE_CONTENT22", clockOf(left))
                     : Localize_cns("HUODONGWEIKAIQI"),
              runs);
    // The state is handed on only while the event runs. A null pointer therefore means either that
    // it doesn't run or that no state has arrived.
    showCourse(runs && battle().state ? &*battle().state : nullptr, left);
  }
  // How far the event has come; nothing while it does not run.
  virtual void showCourse(const G2C_BOSS_EVENT*, int untilBegin) {}
  void write(const char* displayer, const std::string& text, const char* font = "ht_24_lc_stroke",
             const char* colour = "oldlace") {
    elem<RichDisplayer>(displayer).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>(displayer), text, {.defalut_font = font, .default_color = colour});
  }
  void onEnter() override { battle().ask(BOSS_ENTER); }
  virtual BossBattle& battle() const = 0;
  // The name under which the ranking window is registered at the end, since onRanks() opens it by
  // that name.
  virtual const char* ranks() const = 0;

  int index = 0;                  // in the calendar
  std::optional<bool> isPlanned;  // for now, by the calendar
  bool runs = false;
  bool beginsByClock = true;  // else it runs when the server says so

 private:
  void onRanks() { WngMrg::getInstance().showWindow(ranks()); }
};

// Used as isOffered: the entry page is there only while the hero isn't inside the event.
template <BossEvent EVENT>
bool isOutside(BaseWnd&) {
  return !bossBattle(EVENT).isInside();
}

// A sign that asks for attention, before the words about the prizes.
constexpr Rect SIGN{0, 44, 28, 30};
// The sign is 28 wide, which leaves 8 before the words. The pages take the same 36 off the width
// of the words.
constexpr float BESIDE_SIGN = 36;

// The great dragon is there all day, so nothing tells when it begins; the last winner stands there instead.
struct FinalBossWindow final : BossPane {
  using BossPane::BossPane;
  void onLoad() override {
    build({"moNvYuanHua", "BUTTON_ENTER", "FINAL_BOSS_TIPS25", "boss", "finalBoss", "ZHONGJIMOLONG",
           "BTN_GUIZESHUOMING"});
    addRanks("KILL_COUNT");
    CreateElem({
        picture("sign", "tanHao", SIGN).in("prize_box"),
        panel("background1", "heiDi", {90, 262, 420, 128}),
        panel("Image_bg", "kuang_1", {16, 16, 96, 96}).in("background1"),
        control<UIPetIconBox>("Image", {4, 4, 88, 88}).in("Image_bg").untouched(),
        label("record_title", "ht_20_lc", {130, 20, 270, 34}).in("background1").says("LAST_KILL").colour("navajowhite"),
        panel("name_bg", "zhiTiao", {124, 60, 280, 44}).in("background1"),
        label("name", "ht_22_lc_stroke", {14, 0, 260, 44}).in("name_bg").colour("gold"),
    });
    elem("words").setPos(BESIDE_SIGN, elem("words").y());
    elem("words").setSize(elem("words").w() - BESIDE_SIGN, elem("words").h());
    elem("state").setVisible(false);
  }
  void askServer() override {
    battle().ask(BOSS_RANKS);  // with them comes the last winner, too
    Send<C2G_ACTIVITY_TIME_INFO>({{index}});
  }
  // Here actIndexList isn't consulted: each answer sets runs, and one whose running list lacks the
  // dragon sets it to false.
  void onStateUpdate(const G2C_ACTIVITY_TIME_INFO& answer) override {
    runs = contains(answer.running, index);
    tick();
  }
  void refresh() override {
    // Without a state an empty record stands in, so an unknown winner and a missing state both end
    // in an id of 0, which hides the box.
    const BossRank last = battle().state ? battle().state->lastKill : BossRank{};
    elem("background1").setVisible(last.id);
    if (!last.id) return;
    elem<UIPetIconBox>("Image").setPersonIcon(last.id, last.body);
    elem("name").setTitle(last.name);
  }
  BossBattle& battle() const override { return GetActivity<FinalBoss>(); }
  const char* ranks() const override { return "KillRankListFrame"; }
};
const RegisterPage<FinalBossWindow> DRAGON(
    {.name = "FinalBossWindow", .titleKey = "FINAL_DRAGON", .panel = "BossWnd", .isOffered = &isOutside<WORLD_BOSS>});
// Opens the page by the name with which it is registered above, so the two have to agree.
const NoticeJump TO_THE_DRAGON(FINAL_DRAGON, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("FinalBossWindow"); });

// The siege comes in rounds, each with its own boss. The page shows two clocks: how long the whole
// event still lasts, and when the next boss arrives. Before the server has sent a state, it can
// only count down to the beginning.
struct MonAggressWindow final : BossPane {
  using BossPane::BossPane;
  void onLoad() override {
    build({"moWuGongCheng",
           "MONAGGRESS_JINRUZHANCHANG",
           "MONAGGRESS_WUPINJIANLI",
           "monArgss",
           "",
           "MOWUGONGCHENG",
           "BTN_GUIZESHUOMING",
           {5, 150}});
    addRanks("MONAGGRESS_YINGXIONGBANG");
    // When the hour has come, showTime() leaves runs at false, and only the server's answer
    // switches it on.
    beginsByClock = false;
    elem("Enter_btn").setTitle(Localize_cns("MONAGGRESS_JINRUZHANCHANG") + "   ");
    elem("time").setVisible(false);  // the calendar tells when it begins
    CreateElem({
        picture("sign", "tanHao", SIGN).in("prize_box"),
        panel("tips_bg", "heiDi", {12, 8, 516, 62}),
        richText("tips_rd", {8, 2, 500, 58}).in("tips_bg").untouched(),
        richText("daojishi_act_rd", {0, 0, 480, 48}).in("state").untouched(),
        panel("icon_bg", "heiDi", {20, 206, 560, 124}),
        panel("Image_frame", "kuang_1", {12, 12, 100, 100}).in("icon_bg"),
        control<UIPetIconBox>("Image", {16, 16, 92, 92}).in("icon_bg").on(MOUSE_UP, &MonAggressWindow::onClickBoss),
        richText("daojishi_agg_rd", {120, 12, 430, 100}).in("icon_bg").untouched(),
    });
    write("tips_rd", Localize_cns("MONAGGRESS_JIESHAO"), "ht_20_lc_stroke");
    auto& words = elem<RichDisplayer>("words");
    words.setPos(BESIDE_SIGN, words.y());
    words.setSize(words.w() - BESIDE_SIGN, words.h());
    AddRdContent(words, Localize_cns("MONAGGRESS_WUPINJIANLI"),
                 {.defalut_font = "ht_24_lc_stroke", .default_color = "cyan"});
  }
  static int secondsToBegin() { return secondsUntil(calendarRow("MOWUGONGCHENG")); }
  // The last five minutes before the beginning: 300 counts, 301 doesn't, and neither does 0, when
  // it has begun.
  static bool isSoon(int untilBegin) { return untilBegin > 0 && untilBegin <= 300; }
  // isPlanned is set to the present answer of the calendar, so that the next showTime() finds no
  // change and doesn't overwrite what the server may have said about runs. All of this comes
  // before the base's onShow(), which starts from these values.
  void onShow() override {
    isPlanned = !secondsToBegin();
    // Kept as it was at the opening. Whoever opens the page 400 seconds ahead doesn't get the boss
    // box when the clock passes 300; whoever opens it at 200 has it at once.
    comesSoon = isSoon(secondsToBegin());
    runs = false;  // until the server has told
    elem("state").setVisible(false);
    BossPane::onShow();
  }
  void askServer() override {
    Send<C2G_ACTIVITY_TIME_INFO>({{index}});
    if (!isSoon(secondsToBegin())) battle().ask(BOSS_STATE);  // else with the hour at which it begins
  }
  static bool hasTeam() { return TeamSystem::getInstance().isHaveTeam(); }
  void showCourse(const G2C_BOSS_EVENT* state, int untilBegin) override {
    // showTime() calls showState() before this, so the grey for a hero with a team is put on last.
    if (hasTeam()) elem("Enter_btn").setGrey(true);
    constexpr int LASTS = 1800;
    // With a state the boss is at least 1: in round 0 the first one is still to come, and his
    // picture and number are shown already.
    boss = state ? std::max(state->round, 1) : 0;
    // The event lasts 1800 seconds from openTime. If it opened 600 seconds ago, 1200 are left.
    // Without a state the -1 falls outside the range that counts.
    const int64_t left = state ? state->openTime + LASTS - GetServerTime() : -1;
    const bool counts = left >= 0 && left <= LASTS;
    // The clock shows while it counts, and is hidden if there is no state or no openTime. In the
    // remaining case, an openTime whose half hour is over or hasn't begun, visibility is left as
    // it was, and so is the last text.
    if (counts || !state || !state->openTime) elem("state").setVisible(counts);  // it stands still at the end
    if (counts)
      write("daojishi_act_rd", Localize_cns("MONAGGRESS_HUODONGDAOJISHI", "#little_space" + clockText(left)),
            "ht_33_lc_stroke", "lime");
    const bool isDue = state && state->next && state->next <= GetServerTime();  // no word yet of the boss who comes now
    // With a state the box gives way only while the next boss is due. Without one it needs both:
    // that the page was opened in the last five minutes, and that the beginning is still ahead.
    elem("icon_bg").setVisible(state ? !isDue : comesSoon && isSoon(untilBegin));
    const auto& bosses = tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv");
    const auto* row = findBy(bosses, &MonAggressBoss::Id, boss);
    elem("Image").setImage(format("pet_%d", row ? row->icon : 4038));
    std::string text;
    // The cases are tested in this order: no state gives the time until the beginning, a next boss
    // gives the time until he comes, a boss with no hp left means the siege is over, and otherwise
    // he is attacking. maxHp is tested as well, because an hp of 0 without it says nothing about a
    // defeat.
    if (!state) {
      text = "#lime" + Localize_cns("MONAGGRESS_JINGONGDAOJISHI1", minutesOf(untilBegin));
    } else {
      const std::string numeral = numeralText(boss);
      // Never below 0, so that a boss who is already due doesn't give negative minutes.
      const int64_t next = std::max<int64_t>(state->next - GetServerTime(), 0);
      text = state->next ? "#lime" + Localize_cns("MONAGGRESS_JINGONGDAOJISHI2", numeral, minutesOf(next))
             : state->maxHp && !state->hp ? "#lime" + Localize_cns("SIEGE_OVER")
                                          : "#orange" + Localize_cns("MONAGGRESS_JINGONGDAOJISHI", numeral);
    }
    write("daojishi_agg_rd", text, "ht_28_lc_stroke", "lime");
  }
  void onClickBoss() {
    // At 0 there is no boss yet about whom the frame could tell anything.
    if (boss) showMonAggressIntroFrame(boss);
  }
  void onOpenExpalin() override { showRuleText(Localize_cns("MONAGGRESS_GUIZE")); }
  void onEnter() override {
    // The grey button can still lead here, so a hero with a team is told why he can't enter and no
    // request is sent.
    if (hasTeam()) return tip("MONAGGRESS_ZUDUILANJIE");
    BossPane::onEnter();
  }
  BossBattle& battle() const override { return GetActivity<MonAggress>(); }
  const char* ranks() const override { return "MonAggressRankFrame"; }

  int boss = 0;            // who attacks, or comes next; 0: nobody knows yet
  bool comesSoon = false;  // as the player opened this
};
const RegisterPage<MonAggressWindow> SIEGE({.name = "MonAggressWindow",
                                            .titleKey = "MONAGGRESS_TITLE",
                                            .panel = "monWnd",
                                            .isOffered = &isOutside<MONSTER_SIEGE>});
const NoticeJump TO_THE_SIEGE(MONAGGRESS, GuideFuncDefine::FIELD_FUNC_HUODONG,
                              [] { showActivityFrame("MonAggressWindow"); });

// A contest of questions. Its state is asked for when the page opens, and the round in it is the
// number of the question that is now being played.
struct CryptolaliaConditionWindow final : BossPane {
  using BossPane::BossPane;
  void onLoad() override {
    build({"myjd_bg1",
           "BUTTON_ENTER",
           "CRYPTOLALIACONDITION_CONTENT1",
           "cryptolalia",
           "CryptolaliaConditionRule",
           "SECRETLAND",
           "PUZZLE_PALACE_CONTENT",
           {5, 150},
           false});
    addRanks("CRYPTOLALIACONDITION_CONTENT3");
    CreateElem({
        label("tips", "ht_20_cc_stroke", {20, 12, 440, 34}).says("CRYPTOLALIACONDITION_CONTENT4"),
        panel("info_bg", "heiDi", {100, 258, 400, 60}),
        richText("info_rd", {0, 0, 400, 60}).in("info_bg").untouched(),
    });
  }
  void askServer() override { battle().ask(BOSS_STATE); }
  void onStateUpdate(const G2C_ACTIVITY_TIME_INFO&) override {}  // the clock alone tells whether it runs
  void showCourse(const G2C_BOSS_EVENT* state, int) override {
    constexpr int ALL = opSecretLandConfig::questions;
    // The last number includes the present question. With 10 questions in all and round 3, it is
    // 10 - 3 + 1 = 8, for questions 3 to 10. Round 0 is treated like a missing state.
    write("info_rd", state && state->round
                         ? Localize_cns("CRYPTOLALIACONDITION_CONTENT5", state->round, ALL, ALL - state->round + 1)
                         : "#lime_28" + Localize_cns("HUODONGWEIKAIQI"));
  }
  BossBattle& battle() const override { return GetActivity<CryptolaliaCondition>(); }
  const char* ranks() const override { return "CryptolaliaConditionRankFrame"; }
};
const RegisterPage<CryptolaliaConditionWindow> LAND({.name = "CryptolaliaConditionWindow",
                                                     .titleKey = "CRYPTOLALIACONDITION_TITLE",
                                                     .isOffered = &isOutside<SECRET_LAND>});
const NoticeJump TO_THE_LAND(SECRET_LAND_DOOR, GuideFuncDefine::FIELD_FUNC_HUODONG,
                             [] { showActivityFrame("CryptolaliaConditionWindow"); });

// One ranking window for all three events. EVENT is fixed at compile time and chooses the heads,
// the size and whether shares are shown, while the rows come from the battle's ranks in the same
// way for each.
template <BossEvent EVENT>
struct BossRankWnd : DamageRankWnd {
  void onLoad() override {
    constexpr RankHeads PLAYERS{.place = "CHAMPION_RANK",
                                .player = "PLAYER_NAME_INFO",
                                .damage = "FINAL_BOSS_TIPS14",
                                .row = {570, 110},
                                .none = "RANK_NOBODY_FOUGHT"};
    if (EVENT == MONSTER_SIEGE) buildRank("MONAGGRESS_RANK_TITLE", {.none = "RANK_NOBODY_FOUGHT"});
    if (EVENT == SECRET_LAND) {
      opensCard = false;
      buildRank("CRYPTOLALIACONDITION_TITLE1", PLAYERS, {640, 940});
      // Centres the button in the width of 640 given to buildRank(). A button 200 wide would start
      // at 220.
      elem("return").setPos((640 - elem("return").w()) / 2, elem("return").y());
    }
    if (EVENT == WORLD_BOSS) {
      opensCard = false;
      // PLAYERS is constant, so the dragon's ranking changes a copy: it adds the column for the
      // share and widens the row from 570 to 600 to hold it.
      RankHeads heads = PLAYERS;
      heads.share = "FINAL_BOSS_TIPS15";
      heads.row.w = 600;
      buildRank("FINAL_BOSS_TIPS13", heads, {630, 950});
    }
    if (EVENT != MONSTER_SIEGE) mRootFrame->setLayer(Layer::Ordinary);
    refreshOn(BOSS_EVENT_RANKS);
  }
  void askServer() override { bossBattle(EVENT).ask(BOSS_RANKS); }
  void refresh() override {
    // Applies to the dragon alone; the other two list everybody in ranks. The first five are taken
    // as they come, without sorting, so the order in battle.ranks decides who they are.
    constexpr size_t BEST_STRIKERS = 5;
    std::vector<Row> rows;
    const BossBattle& battle = bossBattle(EVENT);
    for (const BossRank& rank : battle.ranks) {
      if (EVENT == WORLD_BOSS && rows.size() == BEST_STRIKERS) break;
      rows.push_back({rank.id, rank.body, rank.name, rank.damage, EVENT == WORLD_BOSS ? wholeShare(rank.damage) : ""});
    }
    showRank(std::move(rows));
  }
  // A player's share of all damage. The ranking may be newer than what everybody has done together.
  static std::string wholeShare(int64_t damage) {
    const BossBattle& battle = bossBattle(EVENT);
    int64_t ranked = 0;
    for (const BossRank& rank : battle.ranks) ranked += rank.damage;
    // The larger sum is the whole. If two players have 60 and 40 while allDamage still says 80,
    // the whole is 100 and they get 60% and 40%; with 80 it would have been 75% and 50%. All of
    // battle.ranks is summed, not only the rows shown. The division rounds down, so 2 of 3 gives
    // 66%, and a whole of 0 gives 0%.
    const int64_t all = std::max(ranked, battle.state ? battle.state->allDamage : 0);
    return format("%d%%", all > 0 ? damage * 100 / all : 0);
  }
};
// Each event gets a type of its own, because windows are registered by type name. The names are
// those that ranks() returns on the entry pages, and renaming one means changing both.
struct KillRankListFrame final : BossRankWnd<WORLD_BOSS> {};
struct MonAggressRankFrame final : BossRankWnd<MONSTER_SIEGE> {};
struct CryptolaliaConditionRankFrame final : BossRankWnd<SECRET_LAND> {};
REGISTER_WND(KillRankListFrame);
REGISTER_WND(MonAggressRankFrame);
REGISTER_WND(CryptolaliaConditionRankFrame);

}  // namespace
