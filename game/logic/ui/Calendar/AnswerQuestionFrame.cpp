/*
 * Leads the player through the questions of a running quiz. When a question comes in, checkUpdate
 * closes the old answers, fills in the texts and starts the scroll; its moves and the reading
 * timer then call one another until showQuestion opens the answers and starts the countdown.
 * Buttons, taps on the ground and the skill to follow meet in choose(), which notes the side,
 * walks the hero and sends it. A result rises on a banner that holds back the next question until
 * it is done. Question, choice and counts live in the AnswerQuestion activity.
 */
#include <cmath>

#include "game/logic/activity/AnswerQuestion.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Chat/ChatInChannelFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/OnlineQuestionConfig.h"
#include "rules/Tables.h"

namespace {

constexpr int PAPER_MS = 952, ROD_MS = 200, READ_MS = 3000, OUT_MS = 600, RESULT_MS = 2000, TICK_MS = 100;
constexpr float SCROLL = 236, RESULT = 120;  // how far down the scroll is, and how far aside a result
constexpr int FOR_THE_SCROLL = 20;           // seconds
constexpr const char* OPTIONS[] = {"chooseA", "chooseB"};

// Where people stand for an answer, and a hero who is alone there: in cells of the quiz, half as wide as others.
constexpr float CELL = 16;
struct Ground {
  Point middle, alone;
};
// The side is the index here and in OPTIONS, and is what the server is sent: 0 is the left answer,
// 1 the right. No choice is -1, which must not index either table. The first middle, {8, 32}, lies
// at 8 * 16 = 128 and 32 * 16 = 512 on the map.
constexpr Ground ANSWERS[] = {{{8, 32}, {9, 31}}, {{32, 32}, {31, 31}}}, NEUTRAL{{20, 24}, {20, 24}};

// The quiz: a question unrolls, and the hero goes where its answer stands.
struct AnswerQuestionFrame final : HudWnd {
  bool hasSubject() const override { return quiz().isStart(); }

  void onLoad() override {
    buildHud({
        panel("npcQuestionBg", "duiHua", {186, 56, 444, 150}).untouched(),
        richText("npcQuestionRd", {14, 8, 416, 134}).in("npcQuestionBg").untouched(),
        panel("answers", "mianBanDi", {10, 640, 620, 284}),
        label("remainTime", "ht_22_lc_stroke", {34, 650, 280, 32}).colour("gold").untouched(),
        label("remainQuestions", "ht_22_rc_stroke", {326, 650, 280, 32}).untouched(),
        tab("choice", &AnswerQuestionFrame::onChoose),
        checkBox("chooseA", "beibaotab", {20, 692, 296, 76}).of("choice"),
        checkBox("chooseB", "beibaotab", {324, 692, 296, 76}).of("choice"),
        rowOf(ANIM_BOX, "chooseAAnim", {20, 692, 296, 76}).untouched(),
        rowOf(ANIM_BOX, "chooseBAnim", {324, 692, 296, 76}).untouched(),
        button("doubleScoreIcon", "skill_star", {48, 790, 84, 84}, &AnswerQuestionFrame::onUseDoubleScore),
        picture("doubleScoreValue", "x1", {98, 850, 44, 30}).untouched(),
        label("doubleScore", "ht_20_cc_stroke", {20, 882, 140, 28}).says("DOUBLE_SCORE").untouched(),
        button("followIcon", "skill_wind", {178, 790, 84, 84}, &AnswerQuestionFrame::onUseFollow),
        picture("followValue", "x1", {228, 850, 44, 30}).untouched(),
        label("follow", "ht_20_cc_stroke", {150, 882, 140, 28}).says("FOLLOW_SKILL").untouched(),
        label("score", "ht_26_cc_stroke", {276, 808, 160, 48}).colour("lime").untouched(),
        button("chat_btn", "wjcd_icon2", {440, 796, 72, 72}, &AnswerQuestionFrame::onClickBigChat),
        button("leave_btn", "anNiuFanHui_default", {526, 790, 92, 82}, &AnswerQuestionFrame::onLeave),
    });
    elem("answers").setTouches(TOUCH_ALL);  // who taps on an answer too early does not walk there
    elem("npcQuestionBg").setVisible(false);
    addScroll();
    whileShown(ACTIVITY_QUESTION, &AnswerQuestionFrame::checkUpdate);
    whileShown(ACTIVITY_QUESTION_RESULT, &AnswerQuestionFrame::onRecvAnswer);
    whileShown(ACTIVITY_QUESTION_INFO, &AnswerQuestionFrame::showUsesLeft);
    whileShown(MAP_CLICK, &AnswerQuestionFrame::onGround);
  }
  void onUnLoad() override {
    // The moves are built on the frames, so they go first.
    actions.clear();
    for (const Ref<Frame>& frame : frames)
      if (frame) frame->remove();
  }

  // The scroll and the result lie over the windows that the player opens meanwhile.
  void addScroll() {
    addFrame(PAPER, "reelRightFrame", {-400, SCROLL, 438, 250},
             {panel("paper", "quizPaper", {0, 0, 438, 250}), richText("questionRd", {60, 20, 356, 210})});
    addFrame(ROD, "reelLeftFrame", {-108, SCROLL - 14, 108, 278}, {picture("rod", "quizRod", {0, 0, 108, 278})});
    addFrame(BANNER, "answerResultFrame", {RESULT, 500, 400, 90},
             {panel("result_bg", "tips", {0, 0, 400, 90}), label("answerResult", "ht_28_cc_stroke", {0, 0, 400, 90})});
    for (const char* question : {"questionRd", "npcQuestionRd"}) elem<RichDisplayer>(question).setCentred(true, true);
    elem<RichDisplayer>("questionRd").setRowDistance(6);
    paperIn = roll(PAPER, -400, 60, PAPER_MS, &AnswerQuestionFrame::showReelCallBack);
    rodIn = roll(ROD, -108, 0, ROD_MS);
    // Rolled back to -330, the paper ends at -330 + 438 = 108, just where the rod ends. Both then
    // travel 400 to the left in the same OUT_MS and stay together; of these two only the rod's
    // move has a callback, so showQuestion runs once.
    paperBack = roll(PAPER, 60, -330, PAPER_MS, &AnswerQuestionFrame::hideReelCallBack);
    paperOut = roll(PAPER, -330, -730, OUT_MS);
    rodOut = roll(ROD, 0, -400, OUT_MS, &AnswerQuestionFrame::showQuestion);
    rise = move(BANNER, {{RESULT, 500}, {RESULT, 200}}, RESULT_MS, &AnswerQuestionFrame::showResultFinish);
  }
  enum Part : int { PAPER, ROD, BANNER, PARTS };
  using Step = void (AnswerQuestionFrame::*)();

  // The controls join mElemList like those of the window, so elem() finds them although they hang
  // in a frame of their own. onHide has to hide these frames itself.
  void addFrame(Part part, const char* name, Rect at, const ElemTable& controls) {
    Frame& frame = Engine::current().gui.makeFrame(name);
    frames[part] = &frame;
    SetFrameSize(frame, at.w, at.h, at.x, at.y);
    frame.setLayer(Layer::Top);
    frame.setPassesTouches(true);
    frame.setVisible(false);
    ::CreateElem(controls, frame, mElemList, this);
  }
  MoveAction* move(Part part, Way way, int time, Step then) {
    actions.push_back(make<MoveAction>(*frames[part], time, way, then ? Handler<>(then, this) : Handler<>()));
    return actions.back().get();
  }
  MoveAction* roll(Part part, float from, float to, int time, Step then = nullptr) {
    const float y = frames[part]->y();
    return move(part, {{from, y}, {to, y}}, time, then);
  }
  void show(Part part, bool on) {
    if (frames[part]) frames[part]->setVisible(on);
  }

  void onShow() override {
    HudWnd::onShow();
    fill();
    // Unroll 952, read 3000, roll back 952 and leave 600 make 5504 ms before the answers open.
    // With 20 s or more left there is time for that; with 19 the question is there at once.
    quiz().question->questionTime - GetServerTime() >= FOR_THE_SCROLL ? startReel() : showQuestion();
  }
  void onHide() override {
    // A move or timer left running would lead on to showQuestion or checkUpdate while the window
    // is hidden.
    for (const auto& action : actions) action->stop();
    for (const Part part : {PAPER, ROD, BANNER}) show(part, false);
    reading.stop();
    countdown.stop();
    HudWnd::onHide();
  }

  // --- from one question to the next
  void checkUpdate() {
    // Stands before the early return, so that the old answers close even while a result is rising;
    // showResultFinish then calls again and does the rest.
    endAnswering();
    if (rise->isRunning()) return;  // the result is read first
    // showOptions, which startReel calls, marks the chosen side, so the old choice has to go
    // first.
    quiz().choice.side = -1;
    fill();
    startReel();
    goTo(NEUTRAL);
  }

  void fill() {
    const auto& asked = *quiz().question;
    const auto& questions = tableRows<WorldQuestionConfig>("Activity/WorldQuestionConfig.csv");
    const auto* row = findBy(questions, &WorldQuestionConfig::Id, int(asked.index));
    // Without a row for the question, texts, score and counts stay as they were.
    if (!row) return;
    for (const auto& [displayer, font] : {std::pair{"questionRd", "ht_33_lc"}, {"npcQuestionRd", "ht_24_lc"}})
      AddRdContent(elem<RichDisplayer>(displayer), row->readme,
                   {.defalut_font = font, .default_color = "black", .in_bubble = true});
    elem("chooseA").setTitle("A. " + asked.leftAnswer);
    elem("chooseB").setTitle("B. " + asked.rightAnswer);
    elem("remainQuestions").setTitle(Localize_cns("REMAIN_QUESTIONS") + std::to_string(asked.questionIndex));
    elem("score").setTitle(Localize_cns("MY_SCORE") + std::to_string(quiz().info.score));
    showUsesLeft();
  }

  void startReel() {
    stopReel();
    showOptions(false);
    elem("remainTime").setTitle("");
    for (const Part part : {PAPER, ROD}) show(part, true);
    paperIn->run();
    rodIn->run();
  }
  void stopReel() {  // the next question may come while one unrolls
    for (MoveAction* step : {paperIn, rodIn, paperBack, paperOut, rodOut}) step->stop();
    // Left running, the timer would roll the paper back while the new question unrolls.
    reading.stop();
  }
  void showReelCallBack() { reading.start(READ_MS, {&AnswerQuestionFrame::runHideReelAction, this}); }
  void runHideReelAction() {
    reading.stop();
    paperBack->run();
  }
  void hideReelCallBack() {
    paperOut->run();
    rodOut->run();
  }

  void showQuestion() {
    for (const Part part : {PAPER, ROD}) show(part, false);
    elem("npcQuestionBg").setVisible(true);
    showUsesLeft();
    showOptions(true);
    countdown.start(TICK_MS, &AnswerQuestionFrame::onOneSecondTimeOut, this, true);
  }

  // Comes every 100 ms although the time is in whole seconds, so the label lags by about a tenth
  // of a second. At 0 the answers close here, without waiting for word from the server.
  void onOneSecondTimeOut() {
    const int64_t left = quiz().question->questionTime - GetServerTime();
    if (left <= 0) return endAnswering();
    elem("remainTime").setTitle(Localize_cns("ANSWER_REMAIN_TIME") + std::to_string(left));
  }

  void endAnswering() {
    countdown.stop();
    elem("remainTime").setTitle("");
    showOptions(false);
  }

  void onRecvAnswer(const G2C_WORLDQUESTION_RESULT& result) {
    // Wrong gives 1, right 3, right and doubled 6; doubling adds nothing to a wrong answer. The
    // total in the score label follows when fill() runs after the banner.
    const int points = !result.isCorrect ? 1 : quiz().choice.doubled ? 6 : 3;
    elem("answerResult")
        .setTitle(Localize_cns(result.isCorrect ? "ANSWER_CORRECT" : "ANSWER_WRONG") + "+" + std::to_string(points));
    elem("answerResult").setTitleColour(colourNamed(result.isCorrect ? "lime" : "red"));
    show(BANNER, true);
    rise->run();
  }
  void showResultFinish() {
    show(BANNER, false);
    checkUpdate();
  }

  // --- what the player does
  // What has been chosen stays to be seen; whoever follows the others cannot change it.
  void showOptions(bool open) {
    // Once the hero follows, both answers and the follow skill stay shut, but the score can still
    // be doubled. With the options closed and side 0 chosen, only B turns grey; with side -1
    // neither does.
    const auto& choice = quiz().choice;
    const auto& info = quiz().info;
    const bool free = open && !choice.followed;
    elem<Tab>("choice").select(choice.side);
    for (int side = 0; side < 2; ++side) {
      elem(OPTIONS[side]).setEnabled(free);
      elem(OPTIONS[side])
          .setTitleColour(free || choice.side < 0 || choice.side == side ? Colour{} : colourNamed("darkslategray"));
    }
    for (const char* part : {"doubleScoreIcon", "doubleScore", "doubleScoreValue"})
      elem(part).setEnabled(open && !choice.doubled && info.doubleScoreTimes > 0);
    for (const char* part : {"followIcon", "follow", "followValue"})
      elem(part).setEnabled(free && info.followTimes > 0);
    glow(open && choice.doubled);
  }

  void onChoose(const GuiArgs& args) { choose(args.index); }
  void choose(int side) {
    quiz().choice.side = side;
    goTo(ANSWERS[side]);
    Send<C2G_WORLDQUESTION_ANSWER>({side});
  }

  // Who taps on the place of an answer chooses it. Any other way ends where his answer stands: he would believe that he
  // has given the one that he stands on.
  void onGround(const Point& cell) {
    constexpr float RADIUS = 120;
    // The middle of the tapped cell is compared in map units: with cells of 32, a tap on {4, 16}
    // is at {144, 528}, about 23 from the first middle {128, 512}, and so within 120. The two
    // middles are 24 * 16 = 384 apart, more than twice the radius, so no tap can mean both.
    const Point at{(cell.x + 0.5f) * StateManager::CELL, (cell.y + 0.5f) * StateManager::CELL};
    for (int side = 0; side < int(std::size(ANSWERS)); ++side) {
      const Point middle = ANSWERS[side].middle;
      const bool isThere = std::hypot(at.x - middle.x * CELL, at.y - middle.y * CELL) <= RADIUS;
      if (!isThere || side == quiz().choice.side || !elem(OPTIONS[side]).isEnabled()) continue;
      elem<Tab>("choice").select(side);
      return choose(side);
    }
    if (GameMap::getInstance().isMeeting()) return;
    const int side = quiz().choice.side;
    goTo(side < 0 ? NEUTRAL : ANSWERS[side]);
  }

  // Where others are about, each stands a step or two aside.
  static void goTo(const Ground& ground) {
    GameMap& map = GameMap::getInstance();
    const bool isAlone = map.players().empty();
    // Gives -2, -1, 1 or 2, never 0, and is drawn separately for x and y. Around the middle 8 the
    // hero stands at 6, 7, 9 or 10. Two cells off both ways is about 45 from the middle, well
    // within the 120 of onGround.
    const auto aside = [] {
      auto& random = Engine::current().random;
      const int steps = 1 + int(random() % 2);
      return float(random() % 2 ? steps : -steps);
    };
    const float x = isAlone ? ground.alone.x : ground.middle.x + aside();
    const float y = isAlone ? ground.alone.y : ground.middle.y + aside();
    map.goTo({x * CELL, y * CELL});
  }

  // The count picks the picture: 2 shows "x2". Whether the buttons can be pressed is settled only
  // at the next showOptions.
  void showUsesLeft() {
    const auto& info = quiz().info;
    elem("doubleScoreValue").setImage("x" + std::to_string(info.doubleScoreTimes));
    elem("followValue").setImage("x" + std::to_string(info.followTimes));
  }

  void glow(bool on) {
    for (const char* box : {"chooseAAnim", "chooseBAnim"}) {
      elem(box).setVisible(on);
      on ? elem<AnimBox>(box).play("guideFang") : elem<AnimBox>(box).stop();
    }
  }

  void onUseDoubleScore() {
    Send<C2G_WORLDQUESTION_SKILL>({"double"});
    // Noted at once, without waiting for a reply: showOptions then shuts the button against a
    // second use and starts the glow.
    quiz().choice.doubled = true;
    tip("DOUBLE_SCORE_TIPS");
    showOptions(true);
  }

  // The skill to follow the others, who know the answer: theirs is the hero's, too.
  void onUseFollow() {
    Send<C2G_WORLDQUESTION_SKILL>({"follow"});
    tip("FOLLOW_OTHERS");
    // The texts decide: if the left answer equals the correct one it is side 0, else 1. followed
    // must be set before showOptions, which shuts the answers by it.
    choose(quiz().question->leftAnswer == quiz().question->correctAnswer ? 0 : 1);
    quiz().choice.followed = true;
    showOptions(true);
  }

  void onLeave() {
    ask(Localize_cns("SURE_TO_EXIT"), {[] { quiz().beginStop(); }, this});
  }
  void onClickBigChat() { showChatInChannelFrame(); }

  static AnswerQuestion& quiz() { return GetActivity<AnswerQuestion>(); }

  std::vector<Own<MoveAction>> actions;
  // Borrowed from actions, which keeps the moves until onUnLoad; null before addScroll.
  MoveAction *paperIn = nullptr, *rodIn = nullptr, *paperBack = nullptr, *paperOut = nullptr, *rodOut = nullptr,
             *rise = nullptr;
  Ref<Frame> frames[PARTS];
  TimerOwner reading, countdown;
};

REGISTER_WND(AnswerQuestionFrame);

}  // namespace
