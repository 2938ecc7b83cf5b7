/*
 * Shows a running camp war and lets the hero sign up for fights in it. The server's detail is the
 * main source: refresh() spreads it over both camps, the best streak and the hero's own line, and
 * showMatching() takes from it whether he waits for a match. That answer decides what the prepare
 * button does and whether closing asks first. A second clock runs beside this, counts the war down
 * and leaves when no time is left. Clicks only send messages; the display changes when the server
 * answers.
 */
#include "game/logic/activity/CampWar.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// WHOLE_WAR is in seconds, like the time left that onSecond() passes to minutesOf(), so the title
// starts at 30 minutes.
constexpr int SECOND_MS = 1000, WHOLE_WAR = 1800;
// Both the layout and showCamp() depend on this. Three rows of 36, placed 40 apart from 76 on, end
// at 192 in a panel of 208; a fourth would end at 232, outside it.
constexpr size_t RANKS = 3;

std::string inCampColour(int side, const std::string& text) {
  // Whatever is not NVWANG turns red, so a side that is no camp would look like the other one.
  return XmlConverter::coloured(side == NVWANG ? "cyan" : "red", text);
}

// The war that the hero takes part in: how the camps stand, what happens, and the way into the next fight.
struct CampWarFrame final : BaseWnd {
  void onLoad() override {
    asksEvery = 5;
    buildScreen("CAMPWAR_TEMPLE_CONTENT2", {.look = "Wnd/template12"});
    elem("title").setTitle(Localize_cns("CAMPWAR_TITLE_DAOJISHI", minutesOf(WHOLE_WAR)));
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        panel("headline_bg", "zhiTiao", {10, 330, 620, 40}),
        richText("headline", {10, 330, 620, 40}).untouched(),
        panel("news_bg", "tips", {10, 376, 620, 262}),
        scroll("news", {20, 386, 600, 242}),
        panel("own", "tiao", {10, 644, 620, 60}),
        label("own_title", "ht_22_lc_stroke", {16, 12, 70, 36}).in("own").says("CAMPWAR_ZHANJI").colour("gold"),
        picture("own_icon", "icon_zy_1_xiao", {74, 8, 44, 44}).in("own"),
        label("maxKill", "ht_20_lc", {130, 12, 170, 36}).fits().in("own"),
        label("winCount", "ht_20_lc", {306, 12, 140, 36}).fits().in("own"),
        picture("own_point_icon", "icon_zy_jifen_2", {456, 13, 34, 34}).in("own"),
        label("own_point", "ht_22_lc_stroke", {498, 12, 110, 36}).in("own").colour("lime"),
        richText("matching", {10, 712, 620, 40}).untouched(),
        button("guwu_btn", "guWuAnNiu", {24, 758, 84, 84}, &CampWarFrame::onClickGuwu),
        label("guwu_title", "ht_20_cc_stroke", {4, 838, 124, 28}).says("FINAL_BOSS_TIPS12").untouched(),
        label("guwu_level", "ht_20_cc_stroke", {4, 864, 124, 28}).colour("lime").untouched(),
        button("wins_btn", "zyz_anNiu_deBuff", {532, 758, 84, 84}, &CampWarFrame::onClickWins),
        button("prepare_btn", "anNiu2_default", {200, 780, 240, 84}, &CampWarFrame::onClickPrepare)
            .says("CAMPWAR_CANZHAN"),
    });
    // The prefixes "nw" and "mv" tie the controls made here to the calls of showCamp(), which
    // builds the same names again.
    addCamp("nw", "icon_zy_1_xiao", "cyan", 10);
    addCamp("mv", "icon_zy_2_xiao", "red", 325);
    for (const char* line : {"headline", "matching"}) elem<RichDisplayer>(line).setCentred(true, true);
    news.create(elem<Scroll>("news"), {.row = {600, 56}, .gap = 4},
                {panel("bg", "black_bg1", {0, 0, 600, 56}), richText("text", {12, 4, 576, 48}).untouched()},
                {&CampWarFrame::fillNews, this});
    // Inspiration, records and icon have events of their own that update just their part. The
    // detail goes through refresh(), which updates all three as well.
    whileShown(HERO_INFO_UPDATE, &CampWarFrame::updateInspire);
    whileShown(CAMP_WAR_RECORD, &CampWarFrame::updateBattleRecord);
    refreshOn(CAMP_WAR_DETAIL);
    whileShown(CAMP_WAR_INFO, &CampWarFrame::updateIcon);
  }

  void addCamp(const std::string& camp, const char* icon, const char* colour, float x) {
    CreateElem({
        panel(camp, "tips", {x, 116, 305, 208}),
        picture(camp + "_icon", icon, {12, 10, 50, 50}).in(camp),
        label(camp + "_count", "ht_20_lc_stroke", {68, 8, 226, 28}).fits().in(camp).colour(colour),
        picture(camp + "_point_icon", "icon_zy_jifen_1", {68, 36, 30, 30}).in(camp),
        label(camp + "_point", "ht_20_lc_stroke", {104, 38, 190, 28}).in(camp).colour("gold"),
        area(camp + "_row", {14, 76, 280, 36}).in(camp).repeated(RANKS, 1, {0, 40}),
        label(camp + "_row_name", "ht_20_lc", {0, 0, 176, 36}).fits().in(camp + "_row"),
        picture(camp + "_row_icon", "icon_zy_jifen_2", {180, 5, 26, 26}).in(camp + "_row"),
        label(camp + "_row_point", "ht_20_lc", {212, 0, 68, 36}).in(camp + "_row"),
    });
  }

  static CampWar& war() { return GetActivity<CampWar>(); }

  void onShow() override {
    // Set before the base's onShow(), so that a question asked from there already finds it.
    isNew = true;
    BaseWnd::onShow();
    countdown.start(SECOND_MS, {&CampWarFrame::onSecond, this}, true);
  }
  void askServer() override {
    // The first question after each showing is swallowed, since the data is fresh by then; the
    // second and later ones are sent.
    if (!std::exchange(isNew, false)) Send<C2G_ZHENXING_UPDATE>();
  }
  void onHide() override {
    countdown.stop();
    BaseWnd::onHide();
  }

  void onSecond() {
    const int64_t left = war().getActTimeLeft();
    // At zero the window leaves by stopping the activity here, with no message to the server. A
    // player who closes it goes through leaveForGood() instead.
    if (!left) return leave();
    elem("title").setTitle(Localize_cns("CAMPWAR_TITLE_DAOJISHI", minutesOf(left)));
  }

  void leave() { war().StopActivity(); }
  void closeWnd() override {  // whoever leaves while he waits for a match loses his streak
    // Not knowing yet counts as not waiting, so he can leave at once. Only a known wait brings up
    // the question.
    if (!isReady.value_or(false)) return leaveForGood();
    ask(Localize_cns("CAMPWAR_QUXIAOLIANSHA"), {&CampWarFrame::leaveForGood, this});
  }
  void leaveForGood() {
    // The leave goes out first, so the query that follows it asks about the war as it is without
    // him.
    Send<C2G_ZHENXING_LEAVE>();
    Send<C2G_ZHENXING_QUERY_INFO>();
    leave();
  }

  // --- how it stands

  void refresh() override {
    const G2C_ZHENXING_UPDATE& detail = war().getDetail();
    showCamp("nw", "CAMPWAR_NVWANGZHENYING", detail.nwInfo);
    showCamp("mv", "CAMPWAR_MONVZHENYING", detail.mvInfo);
    const CampWarStreak& best = detail.lastWinInfo;
    // Without a win or a name there is no streak to praise, and the line goes together with its
    // background.
    const bool any = best.win && !best.name.empty();
    for (const char* part : {"headline", "headline_bg"}) elem(part).setVisible(any);
    if (any)
      write("headline",
            XmlConverter::coloured("navajowhite", best.name) + "#nor" + Localize_cns("MAOHAO") + "#lime " +
                std::to_string(best.maxKill) + Localize_cns("CAMPWAR_LIANSHA"),
            "ht_24_lc");
    const CampWarSelf& self = detail.myInfo;
    // The detail may come without a camp for the hero. The war info is then asked for, and its
    // answer sets the icon through updateIcon().
    if (!isCamp(self.mySide)) Send<C2G_ZHENXING_QUERY_INFO>();
    elem("maxKill").setTitle(Localize_cns("CAMPWAR_ZUIGAOLIANSHA", self.maxKill));
    elem("winCount").setTitle(Localize_cns("CAMPWAR_LIANSHENG", self.winCount));
    elem("own_point").setTitle(std::to_string(self.point));
    // The button appears once his kills reach the limit, and not before.
    elem("wins_btn").setVisible(self.kill >= opCampWarConfig::buffCountLimit);
    showMatching(self.ready);
    updateIcon();
    updateInspire();
    updateBattleRecord();
  }

  // Until the server has told whether he waits for a match, the button keeps what it does.
  void showMatching(int ready) {
    // Any value but 0 and 1 means not told: the line is emptied, while isReady and the title of
    // the button stay as they were.
    if (ready != 0 && ready != 1) return write("matching", "", "ht_24_cc");
    isReady = ready == 1;
    write("matching",
          "#GANTANHAO#ublack_24 " + Localize_cns(*isReady ? "CAMPWAR_DENGDAIPIPEI" : "CAMPWAR_TISHIZHUNBEI"),
          "ht_24_cc");
    elem("prepare_btn").setTitle(Localize_cns(*isReady ? "CAMPWAR_QUXIAOZHUNBEI" : "CAMPWAR_CANZHAN") + "   ");
  }

  void showCamp(const std::string& camp, const char* countKey, const CampWarCamp& info) {
    elem(camp + "_count").setTitle(Localize_cns(countKey, info.count));
    elem(camp + "_point").setTitle(countText(info.point));  // such points decide the war
    for (size_t i = 0; i < RANKS; ++i) {
      // The size is tested first, since the list may hold fewer than RANKS entries. An entry
      // without a name hides its row as well.
      const bool there = i < info.rankList.size() && !info.rankList[i].name.empty();
      elem(camp + "_row", i).setVisible(there);
      if (!there) continue;
      elem(camp + "_row_name", i).setTitle(std::to_string(i + 1) + ". " + info.rankList[i].name);
      elem(camp + "_row_point", i).setTitle(std::to_string(info.rankList[i].point));
    }
  }

  void write(const char* displayer, const std::string& text, const char* font) {
    AddRdContent(elem<RichDisplayer>(displayer), text,
                 {.defalut_font = font, .default_color = "oldlace", .no_change_font = true});
  }

  void updateIcon() {
    // The side comes from the war info, not from the detail that refresh() reads, so either
    // message can bring the icon up to date.
    const int side = war().getWarInfo().mySide;
    elem("own_icon").setVisible(isCamp(side));
    elem("own_icon").setImage(side == NVWANG ? "icon_zy_1_xiao" : "icon_zy_2_xiao");
  }

  void updateInspire() { elem("guwu_level").setTitle("Lv" + std::to_string(getSaveRecord(CAMP_INSPIRE).whole())); }

  void updateBattleRecord() {
    const auto& records = war().getRecordList();
    // Newest first: the records are turned round, as the list keeps the latest at its end.
    news.show({records.rbegin(), records.rend()});
  }

  void fillNews(ElemList& row, const CampWarRecord& record) {
    const auto streak = [](const char* key, int side, int length) {
      // A single win is no streak and gives no text. If the winner stands at 4 and the loser at 1,
      // the line tells of the winner's streak and says nothing of one that was ended.
      return length > 1 ? Localize_cns(key, inCampColour(side, std::to_string(length)) + "#nor") : "";
    };
    const std::string text = Localize_cns("CAMPWAR_ZHENYINGMINGZI", inCampColour(record.winSide, record.winName)) +
                             "#nor" + Localize_cns("CAMPWAR_JISHALE") +
                             Localize_cns("CAMPWAR_ZHENYINGMINGZI", inCampColour(record.lostSide, record.lostName)) +
                             "#nor" + Localize_cns("DOUHAO") +
                             streak("CAMPWAR_ZHONGJIELIANSHA", record.lostSide, record.zhongjiels) +
                             streak("CAMPWAR_YILIANSHA", record.winSide, record.liansha) +
                             Localize_cns("CAMPWAR_HUODE") + "#CAMP_POINT" + "#lime " + std::to_string(record.point);
    row.get<RichDisplayer>("text").setCentred(false, true);
    AddRdContent(row.get<RichDisplayer>("text"), text,
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace", .no_change_font = true});
  }

  // --- the next fight

  void onClickPrepare() {
    // There are three cases. Unknown does nothing, since the button could mean either; not ready
    // opens the lineup, whose confirmation leads to sendPrepare(); ready asks before the streak is
    // given up.
    if (!isReady) return;
    if (!*isReady)
      return showEmbattleFrame(BattleQueueType::Champion, {.confirmCallback = {&CampWarFrame::sendPrepare, this},
                                                           .generalStateCallback = &CampWarFrame::stateOf,
                                                           .isBorrowed = true});
    // The message says 1 to withdraw and 0 to sign up, the reverse of myInfo.ready, where 1 means
    // that he waits. isReady is not touched here; it follows with the next detail.
    ask(Localize_cns("CAMPWAR_QUXIAOLIANSHA"), {[] { Send<C2G_ZHENXING_READY>({.ready = 1}); }, this});
  }

  static PetState stateOf(int pet) {
    // Pets on the war's black list cannot be picked and say why; the others keep the default
    // state.
    if (!contains(war().getBlackPetList(), pet)) return {};
    return {.enable = false, .message = Localize_cns("SKYTOWER_BUXIAJINZHI")};
  }

  void sendPrepare(BattleQueueType, const Lineup&, bool leavesOnly) {
    // Nothing is sent when the player merely leaves the lineup, or when no lineup for this queue
    // exists.
    if (!leavesOnly && CampaignSystem::getInstance().isExsitArray(BattleQueueType::Champion))
      Send<C2G_ZHENXING_READY>({.ready = 0});
  }

  void onClickGuwu() { openWindow("CampWarInspireFrame"); }
  void onClickWins() { openWindow("CampWarWinsFrame"); }

  bool isNew = false;           // it shows what came with the way in, or after a battle
  // Empty until a detail has told 0 or 1, which onClickPrepare() and closeWnd() each treat as a
  // case of its own.
  std::optional<bool> isReady;  // to fight whoever is found
  RecordList<CampWarRecord> news;
  TimerOwner countdown;
};

REGISTER_WND(CampWarFrame);

}  // namespace
