/*
 * Keeps the current quiz question and what the hero has done about it, and tells the windows of
 * news from the server. beginStart lets questions in, receive stores them and notes the stay that
 * isStart reads, and beginStop ends both.
 */
#include "game/logic/activity/AnswerQuestion.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/message/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Stay IN_QUIZ{{"AnswerQuestionFrame"}, [] { GetActivity<AnswerQuestion>().beginStop(); }};

ON_SERVER_MESSAGE(G2C_WORLDQUESTION_STATE, announce<ACTIVITY_QUESTION_STATE>);

void onQuestion(const G2C_WORLDQUESTION& message) { GetActivity<AnswerQuestion>().receive(message); }
ON_SERVER_MESSAGE(G2C_WORLDQUESTION, onQuestion);

void onInfo(const G2C_WORLDQUESTION_INFO& message) {
  GetActivity<AnswerQuestion>().info = message;
  FireEvent(ACTIVITY_QUESTION_INFO);
}
ON_SERVER_MESSAGE(G2C_WORLDQUESTION_INFO, onInfo);

ON_SERVER_MESSAGE(G2C_WORLDQUESTION_RESULT, announce<ACTIVITY_QUESTION_RESULT>);

void onEnd(const G2C_WORLDQUESTION_END& message) {
  noteStay(IN_QUIZ, false);
  MsgSystem::AddDialogMsgList({.dialogType = CONFIRM_DIALOG_YES,
                               .msg = Localize_cns("QUESTION_OVER", message.score, message.rank),
                               .outlastsBattle = true});
}
ON_SERVER_MESSAGE(G2C_WORLDQUESTION_END, onEnd);

}  // namespace

bool AnswerQuestion::isStart() const { return isIn(IN_QUIZ); }

void AnswerQuestion::beginStart() {
  Send<C2G_WORLDQUESTION_ENTER>({true});
  takesPart_ = true;
}

// A question may still be on its way when the hero has left the quiz.
void AnswerQuestion::receive(const G2C_WORLDQUESTION& asked) {
  // takesPart_ is set as soon as the hero asks to enter, while isStart turns true only with the
  // first question.
  if (!takesPart_) return;
  question = asked;
  // A server may tell the same question again, which must not unroll once more.
  const bool isNew = !isStart() || choice.question != asked.questionTime;
  // isNew must be settled before this line makes the two times equal. If 500 is told again, side
  // and doubled stay; 620 starts a fresh choice with side -1.
  if (choice.question != asked.questionTime) choice = {asked.questionTime};
  if (isNew) FireEvent(ACTIVITY_QUESTION);
  noteStay(IN_QUIZ, true);
}

void AnswerQuestion::beginStop() {
  takesPart_ = false;
  Send<C2G_WORLDQUESTION_ENTER>({false});
  noteStay(IN_QUIZ, false);
}
