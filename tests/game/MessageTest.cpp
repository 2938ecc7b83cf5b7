/*
 * Drives the client's message windows in a test game and checks what a player would see and touch.
 * A test asks MsgSystem for a question, tip, notice or icon, or fires an event, then moves time on
 * with engine.pass or taps a frame by its path, and reads the frames back by name. Handlers made
 * by note write into answers, so the order of the replies can be compared as well as that of the
 * questions. The last tests turn to smaller helpers: the tip bubble, refused buttons, bars and
 * countdowns.
 */
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/Refusal.h"
#include "tests/game/TestGame.h"

namespace {

struct MessageTest : testing::Test, TestGame {
  // Reads the words without their mark-up. The cast is unchecked, so the path has to name a
  // RichDisplayer.
  std::string question() const { return static_cast<RichDisplayer&>(at("ConfirmFrame/wnd/text")).plainText(); }
  // The handler keeps its own copy of name but reaches answers through this, so it may run long
  // after the call, though not after the fixture has gone.
  Handler<bool> note(const std::string& name) {
    return {[this, name](bool yes) { answers.push_back(name + (yes ? " yes" : " no")); }};
  }
  std::vector<std::string> answers;
};

TEST_F(MessageTest, QuestionsComeOneAtATimeAndOneFromAnAnswerComesFirst) {
  // Answering A asks E from inside A's handler, while B and C are waiting already. E goes ahead of
  // them, which gives A, E, B, C.
  MsgSystem::ConfirmDialog("A", {[&](bool) { MsgSystem::ConfirmDialog("E", note("E")); }});
  MsgSystem::ConfirmDialog_YES("B", note("B"));
  MsgSystem::ConfirmDialog_RECHARGE("C", note("C"));
  std::string order;
  for (const char* button : {"ok", "cancel", "ok", "cancel"}) {
    order += question();
    // B offers no cancel, so the third button in the list above has to stay "ok".
    if (question() == "B") {
      EXPECT_FALSE(shows("ConfirmFrame/wnd/cancel"));
    }
    tapOn(std::string("ConfirmFrame/wnd/") + button);
  }
  EXPECT_EQ(order, "AEBC");
  // A is missing here because its handler asks E and notes nothing. The buttons after it are
  // cancel for E, ok for B and cancel for C.
  EXPECT_EQ(answers, (std::vector<std::string>{"E no", "B yes", "C no"}));
  EXPECT_FALSE(shows("ConfirmFrame"));
}

TEST_F(MessageTest, AQuestionWhoseAskerIsGoneMakesWayForTheNext) {
  Own<Object> asker = make<Object>();
  MsgSystem::ConfirmDialog("A", {[&](bool) { ADD_FAILURE(); }, asker.get()});
  MsgSystem::ConfirmDialog("B", note("B"));
  // The asker goes before the tap. The tap must not reach A's handler, which would fail the test,
  // and must leave B as the question.
  asker.reset();
  tapOn("ConfirmFrame/wnd/ok");
  EXPECT_EQ(question(), "B");
}

TEST_F(MessageTest, ASilencedQuestionIsAskedAgainOnAnotherDay) {
  const ConfirmFrom tag{"TEST_TAG"};
  const auto ask = [&] { MsgSystem::ConfirmDialog("again?", note("A"), tag); };
  ask();
  tapOn("ConfirmFrame/wnd/doNotAskToday");
  tapOn("ConfirmFrame/wnd/ok");
  ask();
  EXPECT_FALSE(shows("ConfirmFrame"));
  // The second question opened no window and was answered all the same: one answer comes from the
  // tap, the other from the silence.
  EXPECT_EQ(answers.size(), 2u);
  // If just the day of the month were remembered, this day could pass for the one on which the
  // player ticked the box.
  SetServerTime(GetServerTime() + 31 * 86400);  // the same day of the next month
  ask();
  EXPECT_TRUE(shows("ConfirmFrame"));
}

TEST_F(MessageTest, ASilencedPriceIsAskedAboutAgainWhenItIsHigher) {
  const auto ask = [&](int price) {
    MsgSystem::ConfirmDialog(std::to_string(price), note("A"), ConfirmFrom{"TEST_TAG"}.at(price));
    engine.pass(1);  // he looks first
    return shows("ConfirmFrame");
  };
  EXPECT_TRUE(ask(20));
  tapOn("ConfirmFrame/wnd/doNotAskToday");
  tapOn("ConfirmFrame/wnd/ok");
  // The tick was set at 20, so the same price and a lower one are answered without a window, while
  // 40 is above it and is asked about.
  EXPECT_FALSE(ask(20));
  EXPECT_FALSE(ask(10));
  EXPECT_TRUE(ask(40));
  tapOn("ConfirmFrame/wnd/ok");
  // The last answer was given without the tick, so 40 has not been silenced yet. The tick below
  // does that.
  EXPECT_TRUE(ask(40));
  tapOn("ConfirmFrame/wnd/doNotAskToday");
  tapOn("ConfirmFrame/wnd/ok");
  EXPECT_FALSE(ask(40));
}

TEST_F(MessageTest, TagTipsStackAndFade) {
  // Six tips meet five places: the newest stands in TagTips1, and one of the six is no longer
  // among the frames counted below.
  for (int i = 1; i <= 6; ++i) MsgSystem::AddTagTips("tip " + std::to_string(i));
  int shown = 0;
  for (int i = 1; i <= 5; ++i) shown += shows("TagTips" + std::to_string(i));
  EXPECT_EQ(shown, 5);
  EXPECT_EQ(static_cast<RichDisplayer&>(at("TagTips1/msg")).plainText(), "tip 6");
  EXPECT_EQ(at("TagTips1").y(), at("TagTips5").y() + 45);
  EXPECT_EQ(engine.gui.at({320, at("TagTips1").y() + 5}), nullptr);  // a touch goes through
  engine.pass(1.7);
  EXPECT_TRUE(shows("TagTips1"));
  // The tip is still there after 1.7 seconds and gone after 2.3. Nothing may stay scheduled once
  // it has faded.
  engine.pass(0.6);
  EXPECT_FALSE(shows("TagTips1"));
  EXPECT_EQ(engine.scheduled(), 0u);
}

TEST_F(MessageTest, MarkUpTakesTheLongestKnownTokenAndNamesAreSafe) {
  // Writes each run as text/font, with /link where there is one, and a space behind it, so one
  // string shows where runs begin and end.
  const auto shown = [](const std::string& text) {
    std::string all;
    for (const RichRun& run : XmlConverter::parseText(text))
      all += run.text + "/" + run.font + (run.link.empty() ? "" : "/" + run.link) + " ";
    return all;
  };
  // The token ends with red_33, so the 5 belongs to the text. After #rf the font is the one of
  // size 24 again.
  EXPECT_EQ(shown("#red_335 coins#rf!"), "5 coins/ht_33_lc !/ht_24_lc ");
  EXPECT_EQ(shown("#yellowBob"), "Bob/ht_24_lc ");
  EXPECT_EQ(shown("#lime#orange28_strokex"), "x/ht_28_lc_stroke ");
  EXPECT_EQ(shown("#lime|2;7|Sword#rf."), "Sword/ht_24_lc/2;7 ./ht_24_lc ");
  // An unknown token stays as it was written, and a doubled # gives a single one.
  EXPECT_EQ(shown("#unknown ##"), "#unknown #/ht_24_lc ");
  // Unescaped, the name could lengthen the token before it, and its own #red would be taken for a
  // colour.
  EXPECT_EQ(shown("#yellow" + XmlConverter::escape("green#red")), "green#red/ht_24_lc ");
}

TEST_F(MessageTest, ArgumentsBecomeWordsByTheirKind) {
  // The keys of kinds count the arguments from 1. Key 100 holds the pattern that goes with the
  // first one.
  const auto said = [](std::map<int, Value> kinds, std::vector<Value> arguments) {
    const auto text = MsgSystem::AnalyzeMsg(std::move(arguments), {.msg = "%s %s", .transform = std::move(kinds)});
    if (!text) return std::string("nothing");
    std::string shown;
    for (const RichRun& run : XmlConverter::parseText(*text)) shown += run.text;
    return shown;
  };
  EXPECT_EQ(said({{1, 1}}, {1001, 5}), "Plain Sword 5");
  // Under kind 1 an unknown number drops the whole message; under kind 13 the number itself is
  // shown.
  EXPECT_EQ(said({{1, 1}}, {999999, 5}), "nothing");
  EXPECT_EQ(said({{1, 13}}, {999999, 5}), "999999 5");
  EXPECT_EQ(said({{1, 15}}, {1001, 3, 7}), "Plain Sword 7");                             // the quality is used up
  // 400 days after the start of 1970 is 35 days into 1971, hence February. The 12 has no pattern
  // and stays a plain number.
  EXPECT_EQ(said({{1, 10}, {100, "%Y-%m"}, {2, 10}}, {86400 * 400, 12}), "1971-02 12");  // the second has no pattern
  EXPECT_EQ(said({{1, 16}, {2, 23}}, {50014, 999}), "Weeping Hollow 999");
  EXPECT_EQ(said({{1, 19}, {2, 18}}, {2, ""}), "the witch's guard ");
  EXPECT_EQ(said({{1, 14}, {2, 11}}, {2, 1011}), "The Quiet Hollow 2-4");
  EXPECT_EQ(said({{1, 12}, {2, 3}}, {101, 120}), "Ash Fox Back to school");
  EXPECT_EQ(said({{1, 24}, {2, 25}}, {2, 3}), "Water VIP3");
  EXPECT_EQ(said({{1, 4}, {2, 28}}, {2, 2}), "the blue camp the witch's camp");
}

TEST_F(MessageTest, NoticesCrossByPriorityAndTheBarLeavesAfterTheLast) {
  std::vector<std::string> events;
  RegisterEvent(NOTICE_FRAME_SHOW, [&](const NoArgs&) { events.push_back("show"); });
  RegisterEvent(NOTICE_FRAME_HIDE, [&](const NoArgs&) { events.push_back("hide"); });
  const auto crossing = [&] {
    return static_cast<RichDisplayer&>(at("PublicNoticeFrame/noticeFrame/content")).plainText();
  };
  // A has the highest second argument and crosses first. B and C share a 1 there, so the larger
  // third argument puts C before B, although B came earlier.
  MsgSystem::AddPubilcMsg("A", 3, 1);
  MsgSystem::AddPubilcMsg("B", 1, 1);
  MsgSystem::AddPubilcMsg("C", 1, 2);
  MsgSystem::AddPubilcMsg("D", 0, 1);
  std::string order;
  for (int i = 0; i < 4; ++i) {
    order += crossing();
    engine.pass(30.05);
  }
  EXPECT_EQ(order, "ACBD");
  // The bar is announced once and taken leave of once, not for each of the four notices.
  EXPECT_EQ(events, (std::vector<std::string>{"show", "hide"}));
  // The hide event has been heard by now, so this notice has to bring back a bar that is on its
  // way out.
  MsgSystem::AddPubilcMsg("E");  // while the bar slides away
  engine.pass(1);
  EXPECT_TRUE(shows("PublicNoticeFrame"));
  EXPECT_EQ(crossing(), "E");
}

TEST_F(MessageTest, ANoticeReadsTheSameInTheChat) {
  WngMrg::getInstance().showWindow("MiniChatFrame");
  // The pair of slashes around the link leaves just its words, while the lone one in a//b has no
  // partner and stays as text.
  MsgSystem::SelectShowHandle(22, "See //1;3;the tower// and a//b", 1, 0);
  for (const char* place : {"MiniChatFrame/chat/last", "PublicNoticeFrame/noticeFrame/content"})
    EXPECT_EQ(static_cast<RichDisplayer&>(at(place)).plainText(), "See the tower and a//b");
}

TEST_F(MessageTest, ALongQuestionGetsAHigherBoxAndTheNewestTipLiesBeforeIt) {
  std::string text;
  for (int i = 0; i < 60; ++i) text += "word ";
  MsgSystem::AddTagTips("before");
  MsgSystem::ConfirmDialog(text);
  auto& words = static_cast<RichDisplayer&>(at("ConfirmFrame/wnd/text"));
  EXPECT_GE(words.h(), words.textSize().h);
  EXPECT_GE(at("ConfirmFrame/wnd/ok").y(), words.place().bottom());
  EXPECT_LE(at("ConfirmFrame/wnd/ok").place().bottom(), at("ConfirmFrame/wnd").h());
  MsgSystem::AddTagTips("after");
  const auto& frames = engine.gui.root().children();
  // The question was opened between the two tips, yet both of the last two frames are tips, so the
  // older one has come forward as well.
  for (size_t tip : {frames.size() - 1, frames.size() - 2}) EXPECT_TRUE(frames[tip]->name().starts_with("TagTips"));
}

TEST_F(MessageTest, NoticeIconsWaitForAPlace) {
  std::vector<int> opened;
  // i is captured by value because the handler runs after the loop has moved on. The numbers given
  // out begin at 101.
  for (int i = 1; i <= 7; ++i) EXPECT_EQ(MsgSystem::AddIconMsg("Mail", {[&, i] { opened.push_back(i); }}), 100 + i);
  EXPECT_GE(at("iconFrame1").x(), 238);  // right of the quests
  tapOn("iconFrame2");
  EXPECT_EQ(opened, std::vector<int>{2});
  EXPECT_TRUE(shows("iconFrame2"));  // the sixth has taken it
  StateManager::getInstance().changeState(COMBAT_BASE_STATE);
  EXPECT_FALSE(shows("iconFrame1"));
  StateManager::getInstance().changeState(LIVE_BASE_STATE);
  EXPECT_TRUE(shows("iconFrame1"));
}

TEST_F(MessageTest, PushIconsStandByPriority) {
  // The heights serve as marks: they tell below which message stands in which frame.
  const auto add = [&](std::optional<int> priority, float height = 96) {
    return MsgSystem::AddPushMsg({.showUpPriority = priority, .size = {99, height}});
  };
  add(10);
  add(9, 80);
  add(5, 85);
  EXPECT_FLOAT_EQ(at("MainMenuPushFrame2").y(), 372);
  // The third begins below the second: 372 + 80 high + a gap of 10 = 462.
  EXPECT_FLOAT_EQ(at("MainMenuPushFrame3").y(), 462);
  add(9, 70);  // sends the 5 away
  EXPECT_FLOAT_EQ(at("MainMenuPushFrame3").h(), 70);
  add({});  // waits behind it
  MsgSystem::RemovePushMsg(101);
  // Removing 101 frees the first frame. The waiting 5, which is 85 high, takes it before the
  // message without a priority, which is 96 high.
  EXPECT_FLOAT_EQ(at("MainMenuPushFrame1").h(), 85);
}

TEST_F(MessageTest, TheWaitMarkShowsOnlyWhenTheWaitLasts) {
  FireEvent(MSG_WAIT_BEGIN, {.text = "Please wait", .lockInput = true});
  engine.pass(0.3);
  EXPECT_FALSE(shows("MsgWaitingFrame"));
  // The end has to call off the mark that is still due, or it would come up in the next second for
  // a wait that is over.
  FireEvent(MSG_WAIT_END);
  engine.pass(1);
  EXPECT_FALSE(shows("MsgWaitingFrame"));
  FireEvent(MSG_WAIT_BEGIN, {.bAlways = false});
  engine.pass(0.6);
  EXPECT_TRUE(shows("MsgWaitingFrame"));
  engine.pass(31);
  EXPECT_FALSE(shows("MsgWaitingFrame"));  // it gives up
}

TEST_F(MessageTest, TheTipBubbleStaysOnTheScreenNearEachEdge) {
  Frame& anchor = engine.gui.makeFrame("anchor");
  anchor.setSize(40, 40);
  for (const Point at : {Point{0, 0}, Point{600, 0}, Point{0, 920}, Point{600, 920}, Point{300, 480}}) {
    anchor.setPos(at.x, at.y);
    showCommonTipsFrame("Title", "Some words about it", anchor);
    // this-> is needed because the loop's point is also called at and hides the fixture's method.
    const Rect bubble = this->at("CommonTipsFrame").place();
    EXPECT_GE(bubble.x, 0);
    EXPECT_LE(bubble.right(), 640);
    EXPECT_TRUE(bubble.bottom() <= at.y || bubble.y >= at.y + 40) << "covers what it explains";
    tap({320, 10});
    EXPECT_FALSE(shows("CommonTipsFrame"));
  }
}

TEST_F(MessageTest, ARefusedButtonTellsWhyAndABarNeedsSomethingToFill) {
  Frame& frame = engine.gui.makeFrame("frame");
  frame.setSize(300, 300);
  Button& button = frame.add<Button>("button");
  button.setSize(100, 50);
  int told = 0, pressed = 0;
  button.on(MOUSE_UP, {[&] { ++pressed; }});
  setRefusal(button, true, {[&] { ++told; }});
  tap({10, 10});
  setRefusal(button, false, {});
  tap({10, 10});
  EXPECT_EQ(std::pair(told, pressed), std::pair(1, 1));

  Draw& fill = frame.addDraw(Draw::Kind::Image, "jinDuTiaoNei");
  // 9 of 4 is cut to a full bar. With nothing needed, or less than nothing, the bar stays empty
  // even when there are 3.
  for (const auto& [have, needed, shown] :
       {std::tuple(1.0, 4.0, 0.25f), {9.0, 4.0, 1.f}, {3.0, 0.0, 0.f}, {0.0, -1.0, 0.f}}) {
    setBar(fill, have, needed);
    EXPECT_EQ(fill.shownAcross, shown);
  }
}

TEST_F(MessageTest, ACountdownEndsOnceAlsoWhenItIsOverAlready) {
  int ends = 0;
  std::vector<int64_t> shown;
  const auto show = [&](int64_t seconds) { shown.push_back(seconds); };
  // Declared after what its handlers refer to, so it is destroyed before them.
  Countdown countdown;
  // An end in the past shows 0 and calls the handler within start itself. The second start shows
  // 2, 1, 0 and ends once, although five seconds pass.
  countdown.start(GetServerTime() - 5, show, {[&] { ++ends; }});
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(countdown.isLive());
  countdown.start(GetServerTime() + 2, show, {[&] { ++ends; }});
  engine.pass(5);
  EXPECT_EQ(ends, 2);
  EXPECT_EQ(shown, (std::vector<int64_t>{0, 2, 1, 0}));
  for (const int64_t end : {INT64_MIN, INT64_MAX}) countdown.start(end, show, {});  // a server may say anything
}

}  // namespace
