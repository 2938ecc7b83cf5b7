// The way into the quiz.

#include "game/logic/activity/AnswerQuestion.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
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
    elem("Enter_btn").setTitle(Localize_cns("BEGIN_ANSWER_QUESTION") + "   ");
    whileShown(ACTIVITY_QUESTION_STATE, &AnswerQuestionWindow::onRecvActivityState);
  }
  void onShow() override {
    isOpen.reset();
    isExtra = false;
    EntryPane::onShow();
  }
  void askServer() override {
    if (mayRun(leftNow())) Send<C2G_WORLDQUESTION_QUERY>();
  }

  static constexpr int HOUR = 3600, MINUTE = 60;
  // The seconds until the quiz begins, below 0 once it has; nothing on a day without one.
  static std::optional<int> leftUntil(const CalendarRow& calendar, const std::tm& now) {
    if (!contains(calendar.weekdays(), now.tm_wday ? now.tm_wday : 7)) return std::nullopt;
    return entryOr(calendar.starts(), 0, 0) * MINUTE - (now.tm_hour * HOUR + now.tm_min * MINUTE + now.tm_sec);
  }
  static std::optional<int> leftNow() {
    return leftUntil(calendarRow("DATI"), Engine::current().clock.local(GetServerTime()));
  }
  // The quiz may go on for longer than planned: for an hour only the server knows.
  static bool mayRun(std::optional<int> left) { return left && *left <= 0 && *left > -HOUR - MINUTE; }

  void showTime(const CalendarRow& calendar, const std::tm& now) override {
    const std::optional<int> left = leftUntil(calendar, now);
    if (left && *left > 0) {
      isOpen = true;  // once the time has come
      isExtra = false;
      return showState(Localize_cns("FINAL_BOSS_TIPS9") + clockText(*left), false);
    }
    if ((mayRun(left) || isExtra) && isOpen.value_or(false)) return showState(Localize_cns("FINAL_BOSS_TIPS10"), true);
    const std::string wait = Localize_cns("FINAL_BOSS_TIPS8", hoursText("DATI"));
    const bool wasOpen = isOpen && elem("time").title() != wait;  // he has to hear that it is over
    if (mayRun(left) && !wasOpen) return showState(wait, false);
    showState(Localize_cns("ACTIVITY_QUESTION_TIME", hoursText("DATI")), false);
  }
  void onRecvActivityState(const G2C_WORLDQUESTION_STATE& args) {
    isOpen = args.state != 1;
    isExtra = !mayRun(leftNow());
    tick();
  }

  void onEnter() override { GetActivity<AnswerQuestion>().beginStart(); }

  std::optional<bool> isOpen;  // as the server says
  bool isExtra = false;        // it has said so outside the usual hours
};

const RegisterPage<AnswerQuestionWindow> QUIZ({.name = "AnswerQuestionWindow",
                                               .titleKey = "RICHANG_GUIZUDATI",
                                               .isOffered = [](BaseWnd&) {
                                                 return !GetActivity<AnswerQuestion>().isStart();
                                               }});
const NoticeJump FROM_A_NOTICE(NOBLE_EXAMINE, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("AnswerQuestionWindow"); });

}  // namespace
