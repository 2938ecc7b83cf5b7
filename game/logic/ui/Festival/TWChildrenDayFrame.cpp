/*
 * Shows a festival window with a way into a card game and a reward for time spent online, and
 * offers it on the map. Its state is read from the festival record, which may be null, so
 * refresh() and tick() test it before reading. refresh() sets what changes with the record and
 * starts the clock, and tick() follows the running time. The buttons send requests or open windows
 * and don't touch the record, so the reward button changes with the refresh() that FESTIVAL_UPDATE
 * brings.
 */
#include "game/logic/activity/Festival.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/ChunFenHouseFrame.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

const G2C_CHILDREN_DAY* festival() { return GetActivity<Festival>().getTWChildrenData(); }

// The seconds counted so far, plus the time since that count was taken. With finishTime 1200 taken
// at 5000, a server time of 5600 gives 1800. It needs a record, as canClaim() does.
int64_t onlineToday() { return GetServerTime() - festival()->finishTimePoint + festival()->finishTime; }

bool canClaim() { return !festival()->exchangeTimes && onlineToday() >= opChildrenDay::needed; }

// The children's day: the way to the game of cards, and a reward for an hour online.
struct TWChildrenDayFrame final : BaseWnd {
  bool hasSubject() const override { return festival(); }

  void onLoad() override {
    buildScreen("", Layer::Modal);
    CreateElem({
        control<FestivalHost>("host", {20, 52, 600, 180}),
        panel("game", "tips", {20, 244, 600, 220}),
        richText("game_text", {24, 16, 552, 84}).in("game"),
        button("play", "anNiu15_default", {160, 112, 280, 88}, &TWChildrenDayFrame::onClickPlay)
            .in("game")
            .says("CHUNFEN_TIPS3", "ht_28_cc_stroke"),
        panel("reward", "tips", {20, 478, 600, 290}),
        richText("reward_text", {24, 16, 552, 84}).in("reward"),
        button("get", "anNiu15_default", {160, 112, 280, 88}, &TWChildrenDayFrame::onClickGet).in("reward"),
        label("online", "ht_22_cc_stroke", {24, 220, 552, 40}).in("reward").colour("gold"),
        label("time", "ht_18_lc", {24, 790, 490, 36}).colour("lime"),
        button("rule", "TKZTshuoMing", {24, 880, 50, 50}, &TWChildrenDayFrame::onClickRule),
    });
    elem<FestivalHost>("host").say("bust_3100", "TW_CHILDREN_DAY_CONTENT5");
    for (const auto& [name, text] :
         {std::pair{"game_text", Localize_cns("TW_CHILDREN_DAY_CONTENT6")},
          {"reward_text", Localize_cns("TW_CHILDREN_DAY_CONTENT2", sumText(opChildrenDay::prizes))}}) {
      elem<RichDisplayer>(name).setCentred(true, true);
      AddRdContent(elem<RichDisplayer>(name), text, {.defalut_font = "ht_20_cc"});
    }
    refreshOn(FESTIVAL_UPDATE);
  }
  void onShow() override {
    // Set before the base class shows the window, so that the first tick doesn't compare with 0 or
    // an earlier showing, which would look like a new day and send a request.
    lastTick = GetServerTime();
    BaseWnd::onShow();
  }
  void onHide() override {
    clock.stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    if (!festival()) return;
    const bool has = festival()->exchangeTimes == 1;
    // Enabled tells whether the reward is still open; grey, set by tick(), tells whether it is due
    // yet, which changes with time alone.
    elem("get").setEnabled(!has);
    elem("get").setTitle(Localize_cns(has ? "TW_CHILDREN_DAY_CONTENT4" : "TW_CHILDREN_DAY_CONTENT1"));
    elem("time").setTitle(activityTime(festival()->sTime, festival()->eTime));
    clock.start(1000, &TWChildrenDayFrame::tick, this, true);
  }
  void tick(double) {
    if (!festival()) return clock.stop();
    elem("get").setGrey(!canClaim());
    elem("online").setTitle(Localize_cns("TW_CHILDREN_DAY_CONTENT3", clockText(onlineToday())));
    // Both times are taken one second back. A tick at midnight still counts as the old day, and
    // the one a second later sends the request.
    const int64_t before = std::exchange(lastTick, GetServerTime());
    // The new day's record is there a second after midnight, in which no tick may fall.
    if (!isSameServerDay(before - 1, lastTick - 1)) Send<C2G_CHILDREN_DAY_ACTIVITY>();
  }

  void onClickPlay() { showChunFenHouseFrame(); }
  void onClickGet() { Send<C2G_CHILDREN_DAY_ONLINE>(); }
  void onClickRule() { showRules("TWChildrenDay"); }

  TimerOwner clock;
  int64_t lastTick = 0;
};

// True if the reward can be taken, or if a card game is left and its wait is over. It reads the
// record untested, so ask it only while isOpen holds.
bool isDue() {
  return canClaim() || (festival()->cardTimes < festival()->cardMax &&
                        Festival::nextCardGame(*festival(), "childCardNextTime") <= GetServerTime());
}

REGISTER_WND(TWChildrenDayFrame);
const RegisterMapOffer OFFER({.key = "childrenDay",
                              .button = "children_push_bg",
                              .image = "festival_kite",
                              .priority = 20,
                              .isOpen = [] { return festival() != nullptr; },
                              .window = "TWChildrenDayFrame",
                              .isDue = &isDue});

}  // namespace
