// The way into the quiz.

#include "game/logic/activity/AnswerQuestion.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Calendar/EntryPane.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct AnswerQuestionWindow final : EntryPane {
  using EntryPane::EntryPane;

  void onLoad() override {
    build({"daTi", "BEGIN_ANSWER_QUESTION", "ANSWER_QUESTION_WND_TIPS", "question", "anwserQuestion", "DATI"});
    whileShown(ACTIVITY_QUESTION_STATE, &AnswerQuestionWindow::onRecvActivityState);
  }
  void onShow() override {
    GuideSystem::getInstance().clearBtnTips("gzks");
    isClosed = false;
    EntryPane::onShow();
  }
  void askServer() override { Send<C2G_WORLDQUESTION_QUERY>(); }

  void showTime(const CalendarRow& calendar, const std::tm& now) override {
    constexpr int DAY = 86400;
    const int left = calendar.until(now);
    if (left) isClosed = false;  // the server has told of an earlier one
    if (!left && !isClosed) return showState(Localize_cns("FINAL_BOSS_TIPS10"), true);
    showState(left && left < DAY ? Localize_cns("FINAL_BOSS_TIPS9") + clockText(left)
                                 : Localize_cns("ACTIVITY_QUESTION_TIME", hoursText("DATI")),
              false);
  }
  void onRecvActivityState(const G2C_WORLDQUESTION_STATE& args) { isClosed = args.state == 1; }

  void onEnter() override { GetActivity<AnswerQuestion>().beginStart(); }

  bool isClosed = false;  // the server has ended it before its time
};

const RegisterPage<AnswerQuestionWindow> QUIZ({.name = "AnswerQuestionWindow", .titleKey = "RICHANG_GUIZUDATI"});
const NoticeJump FROM_A_NOTICE(NOBLE_EXAMINE, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("AnswerQuestionWindow"); });

}  // namespace
