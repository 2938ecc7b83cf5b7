// Now and then everybody is asked a question.

#include "game/net/Chat.h"
#include "realm/Realm.h"
#include "rules/OnlineQuestionConfig.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int64_t FIRST = 180, PAUSE = 900;

struct Quiz {
  explicit Quiz(Session& session) : next(session.realm.now() + FIRST) {}
  int64_t next;
  size_t asked = 0;
};

const Beat ASK(+[](Session& session) {
  static const auto questions = tableRows<OnLineQuestionConfig>("Chat/OnLineQuestionConfig.csv");
  Quiz& quiz = session.kept<Quiz>();
  if (session.realm.now() < quiz.next || questions.empty()) return;
  quiz.next = session.realm.now() + PAUSE;
  session.send(G2C_ONLINE_QUESTION{questions[quiz.asked++ % questions.size()].Id});
});

}  // namespace
}  // namespace realm
