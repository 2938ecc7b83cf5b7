/*
 * Holds the one question that runs, and sends the hero's answer to the world channel as plain
 * chat. pose looks up the row, mixes the two answers and fires the event; readers and choose go
 * through question(), which first drops a question whose time is up.
 */
#include "game/logic/chat/OnlineQuestion.h"

#include "game/logic/role/Config.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/OnlineQuestionConfig.h"
#include "rules/Tables.h"

namespace {

constexpr int64_t SECONDS = 60, TOO_LATE = 2;

void onQuestion(const G2C_ONLINE_QUESTION& message) { OnlineQuestion::getInstance().pose(message.questionIndex); }
ON_SERVER_MESSAGE(G2C_ONLINE_QUESTION, onQuestion);

}  // namespace

void OnlineQuestion::pose(int questionIndex) {
  const auto& rows = tableRows<OnLineQuestionConfig>("Chat/OnLineQuestionConfig.csv");
  const OnLineQuestionConfig* row = findBy(rows, &OnLineQuestionConfig::Id, questionIndex);
  if (!row) return;
  // A question that replaces another with 20 seconds left gets those 20 seconds, not a new minute.
  const int64_t end = question() ? question_->nextTime : GetServerTime() + SECONDS;  // a minute that runs goes on
  question_ = {row->topic, {row->answer, row->wrong}, end};
  if (Engine::current().random() % 2) std::swap(question_->answers[0], question_->answers[1]);
  FireEvent(ONLINE_QUESTION);
}

void OnlineQuestion::choose(int answer) {
  // The answer is an index into answers and must be 0 or 1.
  if (!question() || question_->chosen >= 0) return;
  question_->chosen = answer;
  Send<C2G_CHANNEL_SEND>({.channel = WORLD, .data = question_->answers[answer]});
}

const std::optional<OnlineQuestion::Question>& OnlineQuestion::question() {
  // With an end at 100 the question still stands at 98 and is gone at 99.
  if (question_ && question_->nextTime - GetServerTime() < TOO_LATE) question_.reset();
  return question_;
}
