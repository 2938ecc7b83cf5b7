// The way into the quiz.

#include "game/logic/activity/AnswerQuestion.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int START = 19 * 60 + 30, WINDOW = 60;  // minutes

struct AnswerQuestionWindow final : EntryPane {
  using EntryPane::EntryPane;

  void onLoad() override {
    build({"daTi", "BEGIN_ANSWER_QUESTION", "ANSWER_QUESTION_WND_TIPS", "question", "anwserQuestion"});
    whileShown(ACTIVITY_QUESTION_STATE, &AnswerQuestionWindow::onRecvActivityState);
  }
  void onHide() override { countdown.stop(); }

  // Within its hour only the server knows how far the quiz is.
  void refresh() override {
    GuideSystem::getInstance().clearBtnTips("gzks");
    const std::tm now = Engine::current().clock.local(GetServerTime());
    const int minute = now.tm_hour * 60 + now.tm_min;
    const bool today = now.tm_wday == 1 || now.tm_wday == 3 || now.tm_wday == 5;
    showState(Localize_cns(today && minute <= START + WINDOW ? "FINAL_BOSS_TIPS8" : "ACTIVITY_QUESTION_TIME"), false);
    if (!today || minute > START + WINDOW) return;
    if (minute >= START) return Send<C2G_WORLDQUESTION_QUERY>();
    countdown.start(1000, &AnswerQuestionWindow::onRefresh, this, true);
  }

  void onRefresh() {
    const std::tm now = Engine::current().clock.local(GetServerTime());
    const int left = START * 60 - (now.tm_hour * 60 + now.tm_min) * 60 - now.tm_sec;
    if (left > 0) return showState(Localize_cns("FINAL_BOSS_TIPS9") + clockText(left), false);
    countdown.stop();
    showState(Localize_cns("FINAL_BOSS_TIPS10"), true);
  }

  void onRecvActivityState(const G2C_WORLDQUESTION_STATE& args) {
    if (args.state != 1) showState(Localize_cns("FINAL_BOSS_TIPS10"), true);
  }

  void onEnter() override { GetActivity<AnswerQuestion>().beginStart(); }

  TimerOwner countdown;
};

const RegisterPage<AnswerQuestionWindow> QUIZ({.name = "AnswerQuestionWindow", .titleKey = "RICHANG_GUIZUDATI"});

}  // namespace
