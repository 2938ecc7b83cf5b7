/*
 * Runs the window of the singles' day: meeting a lady, answering her question, waiting, giving
 * flowers and claiming rewards for the love of all four. Its state has two sources: told() gives
 * the love points and the reward stages, while the hero's save records give the lady, her
 * question, the wait and the last reward. refresh joins them and shows one of three states: asked,
 * waiting or free to meet. Clicks send requests or open other windows; only the choice of a card
 * is kept here, in loverIndex.
 */
#include <algorithm>

#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/Festival/LadyCard.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int LADIES = 4, ANSWERS = 3;
constexpr ConfirmFrom SINGLES_DAY{"SINGLES_DAY"};

const G2C_FESTIVAL_SINGLEDAY* told() { return GetActivity<Festival>().getActInfo(); }
// The order of this list ties the window together: card i, its button and the request sent from it
// all mean element i.
std::array<int, LADIES> petList() { return festivalLadies({18025, 18047, 18045, 18046}); }
int64_t record(const char* name) { return getSaveRecord(name).whole(); }
int flowers() { return ItemSystem::getInstance().ItemCount(opFestiveConfig::singlesDayFlower); }

// Rewards go by the sum over the four ladies: 10, 0, 25 and 5 points make 40. Needs a record, as
// told() is not tested.
int allLove() {
  int points = 0;
  for (const int lady : petList()) points += told()->loveOf(lady);
  return points;
}
// How many points the next reward needs; 0: there is none left.
int nextStage() {
  // Finds the smallest stage above the recorded one and does not need a sorted list: {300, 100,
  // 200} with 100 recorded gives 200. With 300 recorded nothing lies above it, and 0 remains.
  int next = 0;
  for (const int stage : told()->rewardList)
    if (stage > record("singlesDayReward") && (!next || stage < next)) next = stage;
  return next;
}

// Four ladies: one may be met, then asks something, and then all want some rest.
struct LonelyDayFrame final : SlideWnd {
  bool hasSubject() const override { return told(); }

  void onLoad() override {
    buildScreen("", Layer::Modal);
    CreateElem({
        richText("header", {30, 66, 580, 52}),
        label("time", "ht_18_cc", {30, 116, 580, 26}).colour("lime"),

        panel("intro", "tips", {20, 148, 600, 246}),
        picture("bust", "", {12, 24, 180, 200}).in("intro"),
        label("name", "ht_24_lc_stroke", {200, 14, 380, 36}).in("intro"),
        richText("intro_text", {200, 60, 380, 170}).in("intro"),

        panel("question", "tips", {20, 148, 600, 246}),
        richText("question_text", {20, 14, 560, 60}).in("question"),
        button("answer", "festival_answer", {40, 80, 520, 44}, &LonelyDayFrame::onClickAnswer)
            .in("question")
            .repeatedDown(ANSWERS, ANSWERS, {0, 52}),
        richText("answer_text", {24, 6, 480, 32}).in("answer").untouched(),

        control<LadyCard>("card", {20, 406, 140, 190}).repeated(LADIES, LADIES, {153, 0}),
        button("encounter", "anNiu2_default", {16, 602, 148, 56}, &LonelyDayFrame::onClickEncounter)
            .repeated(LADIES, LADIES, {153, 0})
            .says("GUANGGUN_TEXT11"),
        label("state", "ht_20_cc_stroke", {20, 606, 140, 44})
            .repeated(LADIES, LADIES, {153, 0})
            .says("GUANGGUN_TEXT14")
            .colour("gold"),

        label("hint", "ht_20_cc_stroke", {20, 664, 600, 56}),
        picture("wait_icon", "festival_clock", {40, 666, 48, 48}),
        label("wait", "ht_20_lc_stroke", {96, 666, 300, 48}).colour("gold"),
        button("skip", "anNiu15_default", {410, 662, 200, 60}, &LonelyDayFrame::onIgnoreWait).says("GUANGGUN_TEXT160"),

        picture("flower", "festival_rose", {24, 732, 52, 52}),
        label("flowers", "ht_22_lc_stroke", {80, 736, 70, 44}),
        button("give", "anNiu2_default", {150, 728, 190, 60}, &LonelyDayFrame::onClickShowChoose)
            .says("GUANGGUN_TEXT5"),
        button("rank", "anNiu2_default", {346, 728, 132, 60}, &LonelyDayFrame::onClickRank).says("GUANGGUN_TEXT6"),
        button("rule", "anNiu2_default", {484, 728, 132, 60}, &LonelyDayFrame::onClickRule).says("GUANGGUN_TEXT7"),

        picture("heart", "xinXin", {24, 810, 40, 38}),
        label("love", "ht_20_lc_stroke", {72, 804, 260, 30}),
        label("missing", "ht_18_rc_stroke", {210, 804, 200, 30}).colour("gold"),
        panel("track", "jinDuTiao", {72, 838, 338, 26}),
        button("chest", "", {426, 802, 90, 70}, &LonelyDayFrame::onGetServerPrize),
        label("next", "ht_18_lc", {72, 868, 340, 28}).fits().colour("navajowhite"),
        label("chest_text", "ht_18_cc_stroke", {416, 872, 110, 26}).says("GUANGGUN_TEXT9").untouched(),
    });
    // The index is captured by value, since the loop's variable is gone when the click comes.
    for (int i = 0; i < LADIES; ++i) elem("card", i).on(MOUSE_UP, {[this, i](const GuiArgs&) { onClickPet(i); }, this});
    for (int i = 0; i < ANSWERS; ++i) elem<RichDisplayer>("answer_text", i).setCentred(false, true);
    for (const char* text : {"header", "question_text"}) elem<RichDisplayer>(text).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("header"), Localize_cns("GUANGGUN_TEXT1"), FONT);
    bar = CreateNormalImagePtr(elem("track"), "jinDuTiaoNei");
    refreshOn(ITEM_UPDATE, FESTIVAL_UPDATE);
    whileShown(HERO_INFO_UPDATE, &LonelyDayFrame::upHeroUpdate);
  }

  // The countdown is stopped first, so that it does not write into a hidden window. The emptied
  // cards get their figures back from show at the next refresh.
  void onHide() override {
    countdown.stop();
    for (int i = 0; i < LADIES; ++i) elem<LadyCard>("card", i).clear();
    elem("bust").setImage("");
    SlideWnd::onHide();
  }

  // --- what is shown

  void upHeroUpdate(const HeroInfoUpdate& update) {
    // The lady, the question, the wait and the last reward are all save records, so other changes
    // of the hero need no redrawing.
    if (update.oldProperty["saveRecord"] != update.newProperty["saveRecord"]) refresh();
  }

  void refresh() override {
    if (!told()) return;
    const auto ladies = petList();
    for (size_t i = 0; i < LADIES; ++i) elem<LadyCard>("card", i).show(ladies[i], told()->loveOf(ladies[i]));
    refreshActTime();
    refreshLoverPoint();
    elem("flowers").setTitle(std::to_string(flowers()));
    elem("give").setGrey(!flowers());

    const int64_t lady = record("singlesDayGoddess"), question = record("singlesDayQuestion"),
                  wait = record("singlesDayEncounter");
    // A question is open only if both the lady and the question are recorded, and it comes before
    // a wait. Lady and question set: asked, even with a wait recorded. No question but a wait:
    // waiting. All three 0: the four buttons for a meeting are shown.
    const bool isAsked = lady && question, waits = !isAsked && wait;
    // For a lady who is not in the list, find returns the end and asking becomes 4; then no card
    // carries the state label.
    const int asking = int(std::ranges::find(ladies, lady) - ladies.begin());
    for (int i = 0; i < LADIES; ++i) {
      elem("encounter", i).setVisible(!isAsked && !waits);
      elem("state", i).setVisible(isAsked && i == asking);
    }
    elem("hint").setVisible(!waits);
    elem("hint").setTitle(Localize_cns(isAsked ? "GUANGGUN_TEXT13" : "GUANGGUN_TEXT12"));
    for (const char* part : {"wait_icon", "wait", "skip"}) elem(part).setVisible(waits);
    elem("intro").setVisible(!isAsked);
    elem("question").setVisible(isAsked);
    if (isAsked) refreshQuestion(int(lady), int(question));
    if (!isAsked) introduce();
    // Without a question the marked card stays marked and none is dark; with one, the mark moves
    // to the lady who asks and the other three go dark. An asking of 4 must not get into
    // loverIndex, because introduce would then read past the list.
    if (!isAsked || asking < LADIES) refreshCheckLover(isAsked ? asking : loverIndex, isAsked);
    waits ? countDownTo(wait) : countdown.stop();
  }

  void refreshActTime() {
    elem("time").setVisible(told()->startTime);  // not every server tells it
    elem("time").setTitle(Localize_cns("GUANGGUN_TEXT2",
                                       Localize_cns("GUANGGUN_TEXT3", partsOf(told()->startTime, "md")),
                                       Localize_cns("GUANGGUN_TEXT4", partsOf(told()->endTime, "mdHMS"))));
  }

  // With 40 points and a next stage of 100, 60 are missing, the bar stands at 40 of 100 and the
  // chest is closed. With 120 points nothing is missing and the chest is ready, until the claim is
  // recorded and the next stage moves on.
  void refreshLoverPoint() {
    const int love = allLove(), next = nextStage();
    elem("love").setTitle(Localize_cns("GUANGGUN_TEXT8") + std::to_string(love));
    elem("missing").setTitle(love < next ? Localize_cns("GUANGGUN_TEXT10") + std::to_string(next - love) : "");
    // When no stage is left next is 0, and 1 of 1 gives a full bar instead of a division by
    // nothing.
    setBar(*bar, next ? love : 1, next ? next : 1);
    const auto* reward = findBy(singlesDayRewards(), &SinglesDayReward::need, next);
    // A stage without an entry in the table of rewards leaves the line blank; the closing text
    // appears only when no stage is left.
    elem("next").setTitle(reward ? thingsText(reward->prizes) : next ? "" : Localize_cns("GUANGGUN_TEXT25"));
    elem("chest").setImage(next && love >= next ? "festival_chestReady" : "festival_chest");
  }

  // Also stores the index, which introduce and later refreshes use, so it must lie between 0 and
  // 3.
  void refreshCheckLover(int index, bool isDark) {
    loverIndex = index;
    for (int i = 0; i < LADIES; ++i) elem<LadyCard>("card", i).setState(i == index, isDark && i != index);
  }

  // Speaks of the marked lady. Her introduction is stored with her first question, and where the
  // config lacks the pet or the question the fields are emptied, so nothing of the lady before
  // stays behind.
  void introduce() {
    const int lady = petList()[size_t(loverIndex)];
    const PetTemplate* pet = PetSystem::getInstance().config(lady);
    elem("bust").setImage(pet ? bustOf(0, lady) : "");
    elem("name").setTitle(pet ? pet->Name : "");
    const SingleDayQuestion* first = singleDayQuestion(lady, 1);
    AddRdContent(elem<RichDisplayer>("intro_text"), first ? first->intro : "", FONT);
    elem<RichDisplayer>("intro_text").showFirstRow();
  }

  void refreshQuestion(int lady, int index) {
    const SingleDayQuestion* asked = singleDayQuestion(lady, index);
    const std::string answers[ANSWERS] = {asked ? asked->answer1 : "", asked ? asked->answer2 : "",
                                          asked ? asked->answer3 : ""};
    AddRdContent(elem<RichDisplayer>("question_text"), asked ? asked->question : "", FONT);
    // An empty answer hides its button but keeps its number: if only the second is empty, 1 and 3
    // are shown. The numbers match what onClickAnswer sends. With an unknown question all three
    // are hidden.
    for (int i = 0; i < ANSWERS; ++i) {
      elem("answer", i).setVisible(!answers[i].empty());
      AddRdContent(elem<RichDisplayer>("answer_text", i), std::to_string(i + 1) + "." + answers[i],
                   {.defalut_font = "ht_20_lc_stroke"});
    }
  }

  void countDownTo(int64_t end) {
    countdown.startBeyond(
        end, [this](int64_t left) { elem("wait").setTitle(Localize_cns("GUANGGUN_TEXT15") + clockText(left)); },
        {&LonelyDayFrame::hideWnd, this});
  }

  // --- what the player does

  static bool isOver() {
    // Asking this also shows the tip, so it belongs in the handling of clicks and not in refresh.
    if (!told()) tip("RESULT_FESTIVAL_OVER");
    return !told();
  }
  void onClickPet(int index) {
    // While a question is open the mark belongs to the lady who asks. The visible panel serves as
    // the sign of that, since refresh shows it only then.
    if (index == loverIndex || elem("question").isVisible()) return;
    refreshCheckLover(index, false);
    introduce();
  }
  void onClickEncounter(const GuiArgs& args) {
    if (clicks.pass()) Send<C2G_FESTIVAL_SINGLEDAY_ENCOUNTER>({petList()[size_t(args.index)]});
  }
  void onClickAnswer(const GuiArgs& args) {
    // Answers count from 1: the third button has index 2 and sends 3.
    if (clicks.pass()) Send<C2G_FESTIVAL_SINGLEDAY_QUESTION>({args.index + 1});
  }
  void onIgnoreWait() {
    if (!clicks.pass()) return;
    // Payment is checked in here, after he has agreed, and the window hides if he cannot pay. The
    // question itself warns him when every reward is earned already, since another meeting would
    // then bring love but no reward.
    const auto meet = [this] {
      if (!canPay({{DIAMONDS, opFestiveConfig::encounterGold}})) return hideWnd();
      Send<C2G_FESTIVAL_SINGLEDAY_NOWAIT>();
    };
    askUnlessVain(Localize_cns("GUANGGUN_TEXT22", opFestiveConfig::encounterGold), SINGLES_DAY,
                  told() && told()->hasEarnedAll() ? "LOVE_WITHOUT_REWARD" : nullptr, {meet, this});
  }
  void onGetServerPrize() {
    // isOver has to come before nextStage and allLove, which read the record without a test. Both
    // are worked out anew at the click, and the request names the stage itself, not its place in
    // the list.
    if (!clicks.pass() || isOver()) return;
    const int next = nextStage();
    if (!next) return tip("GUANGGUN_TEXT25");
    if (allLove() < next) return tip("GUANGGUN_TEXT24", next);
    Send<C2G_FESTIVAL_SINGLEDAY_REWARD>({next});
  }
  void onClickShowChoose() {
    if (isOver()) return;
    if (flowers() <= 0) return tip("GUANGGUN_TEXT23");
    openWindow("LonelyDayChooseFrame");
  }
  void onClickRank() {
    if (!clicks.pass()) return;
    openWindow("LonelyDayRankFrame");
  }
  void onClickRule() { showRules("singleDayTips"); }

  static inline const FontRecord FONT{.defalut_font = "ht_20_lc", .default_color = "oldlace"};
  int loverIndex = 0;  // the card that is marked
  Draw* bar = nullptr;
  ClickGuard clicks{*this, 700};
  Countdown countdown;
};

bool isHeld() { return told(); }
// Due while love can still be earned, with a flower in hand or no wait recorded, or when a reward
// is reached. nextStage is tested for 0 first, because any sum of love would pass a comparison
// with 0. Needs a record, so isHeld must be true before it is asked.
bool isDue() {
  const bool mayEarn = !told()->hasEarnedAll() && (flowers() || !record("singlesDayEncounter"));
  return mayEarn || (nextStage() && allLove() >= nextStage());
}

REGISTER_WND(LonelyDayFrame);
const WayPage WAY("LonelyDayFrame", [](int) {}, &isHeld);
const RegisterMapOffer OFFER({.key = "singlesDay",
                              .button = "singles_push_bg",
                              .image = "festival_singles",
                              .priority = 20,
                              .isOpen = &isHeld,
                              .window = "LonelyDayFrame",
                              .isDue = &isDue});

}  // namespace
