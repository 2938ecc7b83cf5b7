#include <algorithm>

#include "game/logic/activity/AnswerQuestion.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Chat/ChatInChannelFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/OnlineQuestionConfig.h"
#include "rules/Tables.h"

namespace {

constexpr int UNROLL_MS = 950, READ_MS = 3000, RESULT_MS = 2000;
constexpr int FOR_THE_SCROLL = 20;  // seconds
constexpr const char* OPTIONS[] = {"chooseA", "chooseB"};
constexpr Point AREAS[] = {{490, 900}, {790, 900}}, MIDDLE{640, 970};  // from the middle both are in view
constexpr Size AREA{220, 130};

// The quiz: a question unrolls, and the hero goes where its answer stands.
struct AnswerQuestionFrame final : BaseWnd {
  bool hasSubject() const override { return quiz().isStart(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 800, 0, 0);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        panel("npcQuestionBg", "tips", {20, 146, 600, 140}).untouched(),
        richText("npcQuestionRd", {18, 8, 564, 88}).in("npcQuestionBg").untouched(),
        label("remainTime", "ht_20_lc_stroke", {20, 98, 270, 30}).in("npcQuestionBg").colour("gold").untouched(),
        label("remainQuestions", "ht_20_rc_stroke", {310, 98, 270, 30}).in("npcQuestionBg").untouched(),
        panel("answers", "tips_xinXiDi04", {10, 548, 620, 208}),
        tab("choice", &AnswerQuestionFrame::onChoose),
        checkBox("chooseA", "beibaotab", {20, 560, 296, 76}).of("choice"),
        checkBox("chooseB", "beibaotab", {324, 560, 296, 76}).of("choice"),
        rowOf(ANIM_BOX, "chooseAAnim", {20, 560, 296, 76}).untouched(),
        rowOf(ANIM_BOX, "chooseBAnim", {324, 560, 296, 76}).untouched(),
        button("doubleScoreIcon", "skill_star", {48, 648, 72, 72}, &AnswerQuestionFrame::onUseDoubleScore),
        label("doubleScore", "ht_18_cc_stroke", {20, 720, 128, 26}).untouched(),
        button("followIcon", "skill_wind", {172, 648, 72, 72}, &AnswerQuestionFrame::onUseFollow),
        label("follow", "ht_18_cc_stroke", {144, 720, 128, 26}).untouched(),
        label("score", "ht_24_cc_stroke", {264, 662, 170, 44}).colour("lime").untouched(),
        button("chat_btn", "wjcd_icon2", {436, 652, 72, 72}, &AnswerQuestionFrame::onClickBigChat),
        button("leave", "anNiuFanHui_default", {526, 646, 92, 82}, &AnswerQuestionFrame::onLeave),
        clip("reel", {0, 298, 640, 250}),
        panel("reelRightFrame", "tips_xinXiDi04", {30, 0, 580, 240}).in("reel").untouched(),
        richText("questionRd", {40, 50, 500, 150}).in("reelRightFrame").untouched(),
        panel("answerResultFrame", "tips", {120, 330, 400, 90}).untouched(),
        label("answerResult", "ht_28_cc_stroke", {0, 0, 400, 90}).in("answerResultFrame").untouched(),
    });
    for (const char* question : {"questionRd", "npcQuestionRd"}) elem<RichDisplayer>(question).setCentred(true, true);
    unroll = make<MoveAction>(elem("reelRightFrame"), UNROLL_MS, Way{{-600, 0}, {30, 0}},
                              Handler<>(&AnswerQuestionFrame::showReelCallBack, this));
    rollUp = make<MoveAction>(elem("reelRightFrame"), UNROLL_MS, Way{{30, 0}, {-600, 0}},
                              Handler<>(&AnswerQuestionFrame::showQuestion, this));
    rise = make<MoveAction>(elem("answerResultFrame"), RESULT_MS, Way{{120, 470}, {120, 330}},
                            Handler<>(&AnswerQuestionFrame::showResultFinish, this));
    whileShown(ACTIVITY_QUESTION, &AnswerQuestionFrame::checkUpdate);
    whileShown(ACTIVITY_QUESTION_RESULT, &AnswerQuestionFrame::onRecvAnswer);
    whileShown(ACTIVITY_QUESTION_INFO, &AnswerQuestionFrame::showInfo);
  }
  void onUnLoad() override {
    for (auto* action : {&unroll, &rollUp, &rise}) action->reset();
  }

  void onShow() override {
    BaseWnd::onShow();
    elem("answerResultFrame").setVisible(false);
    markAreas();
    fill();
    const bool isNew = quiz().choice.side < 0 && quiz().question->questionTime - GetServerTime() >= FOR_THE_SCROLL;
    isNew ? startReel() : showQuestion();
  }
  void onHide() override {
    for (auto* action : {&unroll, &rollUp, &rise}) (*action)->stop();
    reading.stop();
    countdown.stop();
    for (const Ref<Control>& area : areas)
      if (area) area->remove();
    BaseWnd::onHide();
  }

  // On the ground of the map, where an answer is given.
  void markAreas() {
    Control& ground = Engine::current().stage.view();
    const auto place = [](Point at) { return Rect{at.x - AREA.w / 2, at.y - AREA.h / 2, AREA.w, AREA.h}; };
    ElemList elems;
    ::CreateElem(
        {
            area("areaA", place(AREAS[0])).filled(Colour{220, 140, 40, 90}).untouched(),
            label("letterA", "ht_40_cc_stroke", {0, 0, AREA.w, 50}).in("areaA").text("A"),
            area("areaB", place(AREAS[1])).filled(Colour{60, 120, 220, 90}).untouched(),
            label("letterB", "ht_40_cc_stroke", {0, 0, AREA.w, 50}).in("areaB").text("B"),
        },
        ground, elems, this);
    areas[0] = &elems.get("areaA");
    areas[1] = &elems.get("areaB");
  }

  // --- from one question to the next
  void checkUpdate() {
    endAnswering();
    if (rise->isRunning()) return;  // the result is read first
    fill();
    startReel();
    goNear(MIDDLE);
  }

  void fill() {
    const auto& asked = *quiz().question;
    const auto& questions = tableRows<WorldQuestionConfig>("Activity/WorldQuestionConfig.csv");
    const auto* row = findBy(questions, &WorldQuestionConfig::Id, int(asked.index));
    for (const auto& [displayer, font] : {std::pair{"questionRd", "ht_33_lc"}, {"npcQuestionRd", "ht_24_lc"}})
      AddRdContent(elem<RichDisplayer>(displayer), row ? row->readme : "",
                   {.defalut_font = font, .default_color = "oldlace"});
    elem("chooseA").setTitle("A. " + asked.leftAnswer);
    elem("chooseB").setTitle("B. " + asked.rightAnswer);
    elem("remainQuestions").setTitle(Localize_cns("REMAIN_QUESTIONS") + std::to_string(asked.questionIndex));
    showInfo();
  }

  void startReel() {
    showOptions(false);
    elem("npcQuestionBg").setVisible(false);
    elem("reel").setVisible(true);
    unroll->run();
  }
  void showReelCallBack() {
    reading.start(READ_MS, {[this] {
                              reading.stop();
                              rollUp->run();
                            },
                            this});
  }

  void showQuestion() {
    elem("reel").setVisible(false);
    elem("npcQuestionBg").setVisible(true);
    showOptions(true);
    countdown.start(1000, &AnswerQuestionFrame::onOneSecondTimeOut, this, true);
  }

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
    const int points = !result.isCorrect ? 1 : quiz().choice.doubled ? 6 : 3;
    elem("answerResult")
        .setTitle(Localize_cns(result.isCorrect ? "ANSWER_CORRECT" : "ANSWER_WRONG") + " +" + std::to_string(points));
    elem("answerResult").setTitleColour(colourNamed(result.isCorrect ? "lime" : "red"));
    elem("answerResultFrame").setVisible(true);
    rise->run();
  }
  void showResultFinish() {
    elem("answerResultFrame").setVisible(false);
    if (quiz().question->questionTime > GetServerTime()) checkUpdate();  // the next one has come meanwhile
  }

  // --- what the player does
  // What has been chosen stays to be seen; whoever follows the others cannot change it.
  void showOptions(bool open) {
    const auto& choice = quiz().choice;
    const auto& info = quiz().info;
    const bool free = open && !choice.followed;
    elem<Tab>("choice").select(choice.side);
    for (int side = 0; side < 2; ++side) {
      elem(OPTIONS[side]).setEnabled(free);
      elem(OPTIONS[side])
          .setTitleColour(free || choice.side < 0 || choice.side == side ? Colour{} : colourNamed("gray"));
    }
    elem("doubleScoreIcon").setEnabled(open && !choice.doubled && info.doubleScoreTimes > 0);
    elem("followIcon").setEnabled(free && info.followTimes > 0);
    glow(open && choice.doubled);
  }

  void onChoose(const GuiArgs& args) { choose(args.index); }
  void choose(int side) {
    quiz().choice.side = side;
    goNear(AREAS[side]);
    Send<C2G_WORLDQUESTION_ANSWER>({side});
  }

  // The others go there too: each stands a step or two aside.
  static void goNear(Point place) {
    constexpr float STEP = 20;
    const auto aside = [] {
      auto& random = Engine::current().random;
      const float steps = 1 + float(random() % 2);
      return random() % 2 ? steps * STEP : -steps * STEP;
    };
    const float x = place.x + aside(), y = place.y + aside();
    GameMap::getInstance().goTo({x, y});
  }

  void showInfo() {
    const auto& info = quiz().info;
    elem("score").setTitle(Localize_cns("MY_SCORE") + std::to_string(info.score));
    elem("doubleScore").setTitle(Localize_cns("DOUBLE_SCORE", info.doubleScoreTimes));
    elem("follow").setTitle(Localize_cns("FOLLOW_SKILL", info.followTimes));
  }

  void glow(bool on) {
    for (const char* box : {"chooseAAnim", "chooseBAnim"}) {
      elem(box).setVisible(on);
      on ? elem<AnimBox>(box).play("guideFang") : elem<AnimBox>(box).stop();
    }
  }

  void onUseDoubleScore() {
    Send<C2G_WORLDQUESTION_SKILL>({"double"});
    quiz().choice.doubled = true;
    tip("DOUBLE_SCORE_TIPS");
    showOptions(true);
  }

  // The others know it: their answer is the hero's, too.
  void onUseFollow() {
    Send<C2G_WORLDQUESTION_SKILL>({"follow"});
    tip("FOLLOW_OTHERS");
    choose(quiz().question->leftAnswer == quiz().question->correctAnswer ? 0 : 1);
    quiz().choice.followed = true;
    showOptions(true);
  }

  void onLeave() {
    ask(Localize_cns("SURE_TO_EXIT"), {[] { quiz().beginStop(); }, this});
  }
  void onClickBigChat() { showChatInChannelFrame(); }

  static AnswerQuestion& quiz() { return GetActivity<AnswerQuestion>(); }

  Own<MoveAction> unroll, rollUp, rise;
  TimerOwner reading, countdown;
  Ref<Control> areas[2];
};

REGISTER_WND(AnswerQuestionFrame);

}  // namespace
