// Now and then everybody is asked a question.

#include "game/net/Chat.h"
#include "realm/Realm.h"
#include "rules/OnlineQuestionConfig.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int64_t FIRST = 180, PAUSE = 900;

// One clock for all: they read each other's answers.
struct Quiz {
  static constexpr auto NAME = "chatQuestions";
  int64_t next = 0;
  int32_t asked = 0;
  FIELDS(next, asked)
};

const Beat ASK(+[](Session& session) {
  static const auto questions = tableRows<OnLineQuestionConfig>("Chat/OnLineQuestionConfig.csv");
  Quiz& quiz = session.realm.common().part<Quiz>();
  const int64_t now = session.realm.now();
  if (std::abs(now - quiz.next) > PAUSE) quiz.next = now + FIRST;  // nobody was here, or the clock was ahead
  if (now < quiz.next || questions.empty()) return;
  quiz.next = now + PAUSE;
  const int question = questions[size_t(quiz.asked++) % questions.size()].Id;
  for (Session* player : session.realm.players) player->send(G2C_ONLINE_QUESTION{question});
});

}  // namespace
}  // namespace realm
