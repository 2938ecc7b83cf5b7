// The lucky numbers: the player picks seven of thirty, and hears each evening what was drawn.

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/activity/LuckyNumbers.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Luck/Feed.h"
#include "game/logic/ui/Luck/LuckEnd.h"
#include "game/logic/ui/Luck/LuckLotteryAwardFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/LuckyNumbers.h"

namespace {

// Thirty balls at six a line make five lines. With steps of 82 the last one ends at 12 + 4 * 82 +
// 76 = 416, within the board's height of 432.
constexpr int IN_LINE = 6;
constexpr float BESIDE_BALLS = 150, ALONE = 560;  // the room for the words of a line
// How the balls look: of the board, and below it.
constexpr const char *FREE = "xycp_daQiuIcon01", *PICKED = "xycp_daQiuIcon02", *PICKED_SPECIAL = "xycp_daQiuIcon03";
constexpr const char *BALL = "xycp_qiuIcon01", *SPECIAL = "xycp_qiuIcon02", *EMPTY = "xycp_qiuIcon03";

std::string twoDigits(int number) { return format("%02d", number); }
// Places count from 0, so of seven picks the one at place 6 is special. The order of the picks
// matters, not their size.
bool isSpecial(size_t place) { return place + 1 == LOTTERY_PICKS; }

// The balls are drawn from what LuckyNumbers holds; the window keeps no picks of its own. Winners
// come by a separate event and redraw the feed alone.
struct LuckLotteryFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("LUCK_LOTTERY_TITLE1", {.look = "Wnd/template12"});
    CreateElem({
        panel("feed_bg", "tongYong_bg8", {20, 70, 600, 100}),
        control<Feed>("feed", {36, 78, 568, 84}),
        label("end", "ht_20_cc", {20, 176, 600, 30}).fits().colour("navajowhite"),
        label("draw_title", "ht_22_lc_stroke", {36, 214, BESIDE_BALLS, 52}).fits(),
        label("drawn", "ht_22_cc_stroke", {190, 214, 52, 52})
            .onPicture(BALL)
            .repeated(LOTTERY_PICKS, LOTTERY_PICKS, {60, 0}),
        panel("board", "tips", {20, 276, 600, 432}),
        button("number", FREE, {26, 12, 76, 76}, &LuckLotteryFrame::onClickToLottery)
            .in("board")
            .inFont("ht_24_cc_stroke")
            .repeated(LOTTERY_NUMBERS, IN_LINE, {94, 82}),
        label("picks_title", "ht_20_lc_stroke", {36, 722, BESIDE_BALLS, 52}).fits().says("LUCK_LOTTERY_TITLE4"),
        label("pick", "ht_22_cc_stroke", {190, 722, 52, 52})
            .onPicture(EMPTY)
            .repeated(LOTTERY_PICKS, LOTTERY_PICKS, {60, 0}),
        button("rules", "anNiu7_default", {28, 796, 186, 74}, &LuckLotteryFrame::onOpenExplain)
            .says("MYSTEROUS_STONE_TITLE2"),
        button("awards", "anNiu2_default", {226, 796, 186, 74}, &LuckLotteryFrame::onOpenAward)
            .says("LUCK_LOTTERY_TITLE2"),
    });
    refreshOn(LUCKY_LOTTERY_UPDATE, PUSH_ACTIVITY_REFRESH);
    whileShown(LUCKY_LOTTERY_RECORD, &LuckLotteryFrame::refreshLotteryPrizeRd);
  }

  void onShow() override {
    // Emptied first, so that the rows of an earlier visit do not stand there until the new list
    // arrives.
    elem<Feed>("feed").show("");
    BaseWnd::onShow();
  }
  void askServer() override {
    Send<C2G_LUCKY_LOTTERY_RECORD>();
    Send<C2G_LUCKY_LOTTERY_QUERY>();
  }

  void refresh() override {
    const LuckRun* run = LuckGames::getInstance().find(LUCKY_NUMBERS);
    // Everything below may rely on the run; its end time is read from it.
    if (!run) return leaveWithGame(*this);
    const auto& [last, mine, canChoose] = GetActivity<LuckyNumbers>().data;
    elem("end").setTitle(Localize_cns("LUCK_LOTTERY_TITLE6") + luckEndText(run->etime, "  "));
    elem("draw_title")
        .setTitle(Localize_cns("LUCK_LOTTERY_TITLE3") + (last.empty() ? Localize_cns("LUCK_LOTTERY_TITLE16") : ""));
    // With a draw the words must end before the first ball: they start at 36 and take 150, and the
    // balls begin at 190. Without one the balls are hidden, and the longer text gets the whole
    // line.
    elem("draw_title").setSize(last.empty() ? ALONE : BESIDE_BALLS, 52);
    // All balls go back to the free look first. The loop below only marks picked ones, so a pick
    // that no longer counts would otherwise stay marked.
    for (int i = 0; i < LOTTERY_NUMBERS; ++i) {
      elem("number", i).setTitle(twoDigits(i + 1));
      elem("number", i).setImage(FREE);
    }
    // The numbers in the data go first. Only while there are none does the line show those that
    // the player is still gathering.
    const std::vector<int32_t>& picks = mine.empty() ? GetActivity<LuckyNumbers>().chooNumTable : mine;
    for (size_t i = 0; i < LOTTERY_PICKS; ++i) {
      elem("drawn", i).setVisible(i < last.size());
      elem("drawn", i).setImage(isSpecial(i) ? SPECIAL : BALL);
      // A draw with fewer than seven numbers hides the balls left over and never reads past its
      // end.
      if (i < last.size()) elem("drawn", i).setTitle(twoDigits(last[i]));
      elem("pick", i).setImage(i >= picks.size() ? EMPTY : isSpecial(i) ? SPECIAL : BALL);
      elem("pick", i).setTitle(i < picks.size() ? twoDigits(picks[i]) : "");
      // The number becomes an index on the board, so it has to lie within 1 to LOTTERY_NUMBERS:
      // pick 17 marks ball 16. Another number still shows in the line below but marks nothing.
      if (i < picks.size() && picks[i] >= 1 && picks[i] <= LOTTERY_NUMBERS) {
        elem("number", picks[i] - 1).setImage(isSpecial(i) ? PICKED_SPECIAL : PICKED);
      }
    }
  }

  // The list ends before the first winner of less than a great prize.
  void refreshLotteryPrizeRd() {
    // One title for each tier that the feed tells of; tier 1 takes the first.
    constexpr const char* GREAT_PRIZES[FEED_TIERS] = {"LUCK_LOTTERY_TITLE18", "LUCK_LOTTERY_TITLE19",
                                                      "LUCK_LOTTERY_TITLE20"};
    std::string rows;
    for (const LotteryWinner& winner : GetActivity<LuckyNumbers>().winners) {
      // count is the tier that was won, and the winners must come sorted by it, as the first one
      // past FEED_TIERS ends the loop. A count below 1 is merely skipped, since it would give an
      // index below 0.
      if (winner.count > FEED_TIERS) break;
      if (winner.count < 1) continue;
      // The row is read as markup, so the name is escaped to be shown as plain text.
      rows += Localize_cns("LUCK_LOTTERY_TITLE17", XmlConverter::escape(winner.roleName),
                           Localize_cns(GREAT_PRIZES[winner.count - 1]), dateOf(winner.times)) +
              "。#br";
    }
    elem<Feed>("feed").show(rows);
  }

  void onClickToLottery(const GuiArgs& args) {
    const int number = args.index + 1;
    // A full set is refused before a repeated number, so after the last pick each ball gives the
    // same answer.
    if (GetActivity<LuckyNumbers>().isComplete()) return tip("LUCK_LOTTERY_TITLE15");
    if (contains(GetActivity<LuckyNumbers>().chooNumTable, number)) return tip("LUCK_LOTTERY_TITLE23");
    // The number is picked only from the handler of the question; until then nothing is changed
    // here.
    ask(Localize_cns("LUCK_LOTTERY_TITLE14", twoDigits(number)),
        {[number] { GetActivity<LuckyNumbers>().pick(number); }, this});
  }
  void onOpenExplain() { showRules("LuckLottery", {{LOTTERY_HOUR}}); }
  void onOpenAward() { showLuckLotteryAwardFrame(); }
};

REGISTER_WND(LuckLotteryFrame);
// The letter may be read when no draw follows. Then the list of all games tells when there will be one.
const NoticeJump FROM_A_LETTER(LUCKY_NUMBERS_DOOR, LUCK_FUNCTION, [] {
  // The lottery window hides itself when it finds no run, whereas the list of games can be open
  // without one.
  openWindow(LuckGames::getInstance().isPlayed(LUCKY_NUMBERS) ? "LuckLotteryFrame" : "LuckGamesFrame");
});

}  // namespace
