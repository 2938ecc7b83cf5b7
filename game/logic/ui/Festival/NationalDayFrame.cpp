/*
 * Shows two rewards, one for time online and one for kills, and lets the player claim them. Both
 * the buttons and the map offer go by hasTime() and hasKills(), which read the server's message
 * directly. The window keeps a second count, onLineTime, for the text alone: refresh() sets it
 * from onlineToday(), and the clock adds one each second while the window is shown.
 */
#include "game/logic/activity/Festival.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

const G2C_FESTIVAL_NATIONALDAY* festival() { return GetActivity<Festival>().getNationalDayInfo(); }

// The server's count is as old as countedAt, so the time since then is added: 3000 counted at
// 10000 give 3700 at 10700. festival() must not be null here.
int64_t onlineToday() { return festival()->onLineTime + GetServerTime() - festival()->countedAt; }

// Whether a reward waits.
bool hasTime() { return !festival()->receiveOnLineAward && onlineToday() >= opNationalDay::needed; }
bool hasKills() { return !festival()->receiveKillCount && festival()->killCount >= opNationalDay::kills; }

// Two rewards of the nation's day: for an hour online, and for whom the hero beats in the world of chaos.
struct NationalDayFrame final : SlideWnd {
  bool hasSubject() const override { return festival(); }

  void onLoad() override {
    buildScreen("", Layer::Top);
    CreateElem({
        control<FestivalHost>("host", {20, 52, 600, 180}),
        panel("board", "tips", {20, 240, 600, 560}),
        richText("rules", {30, 20, 540, 84}).in("board"),
        panel("line_bg", "zhiTiao", {60, 120, 480, 50}).in("board").repeated(2, 1, {0, 210}),
        label("line", "ht_22_cc_stroke", {60, 120, 480, 50}).in("board").repeated(2, 1, {0, 210}).colour("gold"),
        button("btn", "anNiu15_default", {120, 186, 360, 90}, &NationalDayFrame::onClickExchange)
            .in("board")
            .repeated(2, 1, {0, 210}),
        panel("strip", "zhiTiao", {16, 498, 568, 46}).in("board"),
        label("time", "ht_18_cc", {0, 0, 568, 46}).in("strip").colour("lime"),
        button("rule", "TKZTshuoMing", {24, 896, 50, 50}, &NationalDayFrame::onClickRule),
    });
    elem<FestivalHost>("host").say("bust_3098", "DO_NOT_MISS_ME");
    // Names with a number count from 1, so btn1 is the reward for time and btn2 the one for kills.
    for (const char* number : {"1", "2"})
      elem(std::string("btn") + number).setTitle(Localize_cns(std::string("NATIONAL_DAY_RULE_TITLE_") + number));
    elem<RichDisplayer>("rules").setRowDistance(4);
    AddRdContent(elem<RichDisplayer>("rules"),
                 Localize_cns("NATIONAL_DAY_RULE_1", sumText(opNationalDay::forTime)) + "#br" +
                     Localize_cns("NATIONAL_DAY_RULE_2", sumText(opNationalDay::forKills)),
                 {.defalut_font = "ht_20_lc"});
    refreshOn(FESTIVAL_UPDATE);
  }
  void onShow() override {
    SlideWnd::onShow();
    // refresh() follows festival updates, not the seconds, so this clock keeps the text and the
    // first button up to date in between.
    clock.start(1000, &NationalDayFrame::tick, this);
  }
  void onHide() override {
    clock.stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    if (!festival()) return;
    onLineTime = onlineToday();
    tellTime();
    elem("line2").setTitle(Localize_cns("HUN_DUN_JI_SHA", festival()->killCount));
    elem("btn2").setGrey(!hasKills());
    elem("time").setTitle(nationalDayTime(festival()->startTime, festival()->endTime));
  }
  void tick(double) {
    ++onLineTime;
    if (festival()) tellTime();
  }
  // Both callers test festival() first, since hasTime() and the text read it unchecked. The grey
  // state follows the server time, not onLineTime.
  void tellTime() {
    elem("btn1").setGrey(!hasTime());
    elem("line1").setTitle(Localize_cns("LEI_JI_ZAI_XIAN", Localize_cns("ONLINE_TIME", clockOf(onLineTime))) +
                           (festival()->receiveOnLineAward == 1 ? Localize_cns("YI_LING_QU") : ""));
  }

  // The index counts from 0 and the request from 1: the time reward goes out as 1, the one for
  // kills as 2.
  void onClickExchange(const GuiArgs& args) { Send<C2G_FESTIVAL_NATIONALDAY_EXCHANGE>({args.index + 1}); }
  void onClickRule() { showRules("NationalDay"); }

  int64_t onLineTime = 0;
  TimerOwner clock;
};

// Needs a festival that is not null, which the offer's isOpen tells.
bool canClaim() { return hasTime() || hasKills(); }

REGISTER_WND(NationalDayFrame);
const RegisterMapOffer OFFER({.key = "nationalDay",
                              .button = "nationalDay_push_bg",
                              .image = "festival_flag",
                              .priority = 20,
                              .isOpen = [] { return festival() != nullptr; },
                              .window = "NationalDayFrame",
                              .isDue = &canClaim});

}  // namespace
