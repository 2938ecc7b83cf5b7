// The wheel of fortune: pets and goods for diamonds, and a few draws a day for nothing.

#include <set>

#include "game/logic/activity/LuckGames.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/TimeBoxShowTipsFrame.h"
#include "game/logic/ui/Luck/ActivityLottoPetFrame.h"
#include "game/logic/ui/Luck/Feed.h"
#include "game/logic/ui/Luck/PaidBoardWnd.h"
#include "game/logic/ui/Luck/TenPrizes.h"
#include "game/logic/ui/Luck/Won.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// A single draw goes from sendDraw to the server, comes back in onUpdate, spins the wheel and ends
// in onFinishRound. Ten draws skip the wheel and are shown as a list. What was won is kept in
// fields between the answer and the end of the spin.
struct ActivityLottoFrame final : PaidBoardWnd {
  ActivityLottoFrame() : PaidBoardWnd(WELFARE_WHEEL, {}) {}

  void onLoad() override {
    buildBoard("SHENJIANGHUODONG");
    CreateElem({
        panel("feed_bg", "tongYong_bg8", {20, 74, 600, 130}),
        control<Feed>("feed", {40, 89, 560, 100}),
    });
    buildMiddle();
    CreateElem({
        richText("free", {10, 350, 300, 40}).in("middle").untouched(),
        panel("tips_bg", "tongYong_chouJiangDi", {40, 872, 470, 46}),
        label("tips", "ht_20_cc_stroke", {40, 872, 470, 46}).colour("navajowhite"),
    });
    elem<RichDisplayer>("free").setCentred(true, true);
    lockWhileSpinning();
    RegisterEvent(ACTIVITY_LOTTO_ONCE, &ActivityLottoFrame::onUpdate, this);  // also after he has left
    whileShown(ACTIVITY_LOTTO_SEVERINFO, &ActivityLottoFrame::onRefreshLottoServerInfo);
    whileShown(HERO_INFO_UPDATE, &ActivityLottoFrame::refreshNeedGem);  // it counts the free draws
  }
  void onUnLoad() override {
    // This handler was registered by hand, apart from whileShown, so it is also taken off by hand.
    UnRegisterEvent(ACTIVITY_LOTTO_ONCE, &ActivityLottoFrame::onUpdate, this);
    PaidBoardWnd::onUnLoad();
  }

  void onShow() override {
    elem<Feed>("feed").show("");
    // The cells are filled again at each show, as the prizes may have changed since the last.
    showPrizes(prizes());
    PaidBoardWnd::onShow();
  }
  void askServer() override { Send<C2G_WELFARE_SERVERS_LOTTERY_INFO>(); }
  // Goes through terms(), which gives a reference, while find() can give null once there is no
  // run; so callers have no null case to handle.
  static const std::vector<LuckPrize>& prizes() { return LuckGames::getInstance().terms(WELFARE_WHEEL).prizes; }
  void refresh() override {
    PaidBoardWnd::refresh();
    elem("title").setTitle(luckGame(WELFARE_WHEEL).title);
    const LuckRun* run = LuckGames::getInstance().find(WELFARE_WHEEL);
    // The time shown is one second past etime: an end at 23:59:59 reads as midnight.
    elem("tips").setTitle(run ? Localize_cns("ACTIVITY_FINISH_TIME", momentOf(run->etime + 1))
                              : Localize_cns("YIJIESHU"));
  }
  void refreshNeedGem() override {
    PaidBoardWnd::refreshNeedGem();
    const int free = LuckGames::getInstance().freeDraws(WELFARE_WHEEL);
    // With no free draws left an empty text is written, which takes away the earlier count.
    AddRdContent(elem<RichDisplayer>("free"), free ? Localize_cns("LOTTO_DAY_FREE_COUNT", free) : "",
                 {.defalut_font = "HT_18_lc_stroke_ublack", .default_color = "linen"});
  }
  void onRefreshLottoServerInfo(const G2C_WELFARE_SERVERS_LOTTERY_INFO& info) {
    std::string rows;
    // Winners whose prize has no pet template are left out, so the feed tells of pets alone. The
    // names are escaped because the rows are markup, in which "#br" parts one row from the next.
    for (const LuckWinner& winner : info.winners)
      if (const PetTemplate* pet = PetSystem::getInstance().config(winner.prize.entry))
        rows += (rows.empty() ? "" : "#br") +
                Localize_cns(winner.kind == LOTTERY_ONCE ? "LOTTO_SERVER_INFO_1" : "LOTTO_SERVER_INFO_2", winner.server,
                             XmlConverter::escape(winner.name), pet->Name);
    refresh();
    elem<Feed>("feed").show(rows, "ht_20_lc_stroke");
  }

  void sendDraw(int draws) override {
    // The run may be over by the time he presses; the index is then sent as 0.
    const LuckRun* run = LuckGames::getInstance().find(WELFARE_WHEEL);
    Send<C2G_ACTIVITY_WELFARE_LOTTERY>({draws == 1 ? LOTTERY_ONCE : LOTTERY_TEN, run ? run->index : 0});
  }
  void onUpdate(const G2C_ACTIVITY_WELFARE_LOTTERY& drawn) {
    const std::vector<Prize>& prizesWon = drawn.ActivityLottoTable;
    if (prizesWon.empty()) return;
    // Without a visible wheel, or with ten prizes, nothing spins: the prizes are told or listed at
    // once, and the souls after them.
    if (!isVisible() || drawn.lotteryType == LOTTERY_TEN) {
      isVisible() ? showActivityLottoTenFrame(prizesWon) : tellWon(prizesWon);
      return tellSouls(prizesWon);
    }
    if (drawn.lotteryType != LOTTERY_ONCE) return;
    // Both fields are set before the spin starts, because onFinishRound and tellUnseen read them
    // when it is over.
    won = prizesWon.front();
    wasOwned = isOwned(won);
    showPrizes(prizes());  // another run of the game may have begun
    spinTo(cellOfWon(prizes()));
  }
  void onFinishRound() override {
    // An entry with a pet template gets the cheer, other prizes the plain tip. The cheer does not
    // mention the soul, so that is told here.
    PetSystem::getInstance().config(won.entry) ? showDrawnPet(won.entry) : showActivityLottoShowTipsFrame(won);
    if (wasOwned) tellSoul(won);
  }
  void tellUnseen() override {
    PaidBoardWnd::tellUnseen();
    if (wasOwned) tellSoul(won);
  }

  // Asked as the draw comes in: the cheer for a pet does not tell that the hero had it already, and when the light
  // stands still he has it anyway.
  static bool isOwned(const Prize& prize) { return PetSystem::getInstance().getPetInfoEntry(prize.entry); }
  // The entry must be that of a pet, as its template is read here without a test for null.
  static void tellSoul(const Prize& pet) { tip("RESULT_PET_SOUL", PetSystem::getInstance().config(pet.entry)->Name); }
  static void tellSouls(const std::vector<Prize>& prizes) {
    // Say pet 5 comes twice and the hero lacks it: the first insert succeeds and nothing is told,
    // the second fails and tells of a soul. Had he owned it before, both would tell.
    std::set<int> joined;  // with these draws: the second one of a kind finds the first there
    for (const Prize& prize : prizes)
      if (PetSystem::getInstance().config(prize.entry) && (isOwned(prize) || !joined.insert(prize.entry).second))
        tellSoul(prize);
  }
  // Belongs to `won` and is renewed with it at each single draw.
  bool wasOwned = false;
};

REGISTER_WND(ActivityLottoFrame, {.stopsHero = true});

}  // namespace
