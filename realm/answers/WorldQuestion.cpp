// The quiz, three evenings a week: a question each half minute for everybody who is there, and prizes by the score.

#include <algorithm>

#include "game/net/Calendar.h"
#include "realm/People.h"
#include "realm/Prizes.h"
#include "realm/Tables.h"
#include "rules/Calendar.h"
#include "rules/OnlineQuestionConfig.h"

namespace realm {
namespace {

// The quiz lasts 20 * 30 = 600 seconds. A question takes answers for 26 seconds, and the last 4
// leave time to show the result.
constexpr int QUESTIONS = 20, EVERY = 30, ANSWERED = 26, USES = 3;  // the second and third: seconds
constexpr int CORRECT = 3, WRONG = 1, COINS = 50001, CHEST = 40020, RIVALS = 20;

// The round that a player takes part in. Its number counts from the beginning of the evening.
struct Round {
  explicit Round(Session&) {}
  bool there = false, doubled = false;
  // Number -1 means that nothing has been asked yet. Side is 0 or 1 for the chosen answer, -1
  // while there is none, and -2 once the question is judged.
  int number = -1, side = -1;
  int correct = 0;  // the side
  G2C_WORLDQUESTION_INFO info;
};

// Seconds since tonight's quiz began; below zero: there is none.
int sinceBegin(const Realm& realm) {
  static const auto rows = rowsBy(&CalendarRow::key, shippedRows<CalendarRow>("Activity/calendar.csv"));
  const CalendarRow& quiz = rows.at("DATI");
  const std::tm now = realm.localTime();
  if (!quiz.isHeld(now)) return -1;
  // With a start at minute 1200, 20:03:15 gives (1203 - 1200) * 60 + 15 = 195. Before the start
  // the result is negative, as on a day without a quiz.
  return (now.tm_hour * 60 + now.tm_min - quiz.starts().front()) * 60 + now.tm_sec;
}

const std::vector<OnLineQuestionConfig>& questions() {
  static const auto rows = shippedRows<OnLineQuestionConfig>("Chat/questions.csv");
  return rows;
}

// The others answer well two times of three.
int rankOf(const Round& round) {
  // The rivals' scores follow from their number and the question's alone, so they need no storage
  // and come out the same each time.
  int rank = 1;
  for (int rival = 0; rival < RIVALS; ++rival) {
    int score = 0;
    // Rival 1 gets 3 points for question 0, as 7 % 3 is 1, and 1 point for question 1, as 12 % 3
    // is 0.
    for (int i = 0; i <= round.number; ++i) score += (rival * 7 + i * 5) % 3 ? CORRECT : WRONG;
    // A rival counts only when he is ahead; a tie leaves the player in front.
    rank += score + rival % 4 > round.info.score;
  }
  return rank;
}

void ask(Session& session, Round& round, int number, int since) {
  const auto& all = questions();
  const OnLineQuestionConfig& row = all[size_t(number + session.realm.today()) % all.size()];
  round.number = number;
  round.side = -1;
  round.doubled = false;
  round.correct = (number * 7 + row.Id) % 2;
  // Now less since is the moment when the quiz began, so a latecomer gets the same end as the
  // others: question 2 ends 2 * 30 + 26 = 86 seconds after it.
  const int64_t end = session.realm.now() - since + number * EVERY + ANSWERED;
  session.send(round.info);
  // The index counts down, from 19 at the first question to 0 at the last.
  session.send(G2C_WORLDQUESTION{.questionIndex = QUESTIONS - number - 1,
                                 .questionTime = end,
                                 .index = row.Id,
                                 .leftAnswer = round.correct ? row.wrong : row.answer,
                                 .rightAnswer = round.correct ? row.answer : row.wrong,
                                 .correctAnswer = row.answer});
}

void judge(Session& session, Round& round) {
  // A side of -1 equals neither answer, so silence is judged as wrong and still earns the point
  // for that.
  const bool correct = round.side == round.correct;
  round.info.score += correct ? CORRECT * (round.doubled ? 2 : 1) : WRONG;
  // The rank is taken after the score, which it is compared with.
  round.info.rank = rankOf(round);
  round.side = -2;  // judged
  session.send(round.info);
  session.send(G2C_WORLDQUESTION_RESULT{correct});
}

void finish(Session& session, Round& round) {
  session.send(G2C_WORLDQUESTION_END{round.info.score, round.info.rank});
  award(session, {{COINS, round.info.score * 200}, {CHEST, round.info.rank <= 3 ? 3 : 1}});
  // A fresh round has nobody there and number -1, so the beat rests and the next quiz starts from
  // zero.
  round = Round(session);
}

const Beat PLAY(+[](Session& session) {
  Round& round = session.kept<Round>();
  if (!round.there) return;
  const int since = sinceBegin(session.realm), number = since / EVERY;
  // Judging comes before the end and before the next question, both of which would wipe the
  // answer. Side -2 keeps it from happening twice.
  if (round.side != -2 && (since < 0 || since >= round.number * EVERY + ANSWERED)) judge(session, round);
  // The sign needs its own test, because -1 / 30 is 0 and would pass for the first question.
  if (since < 0 || number >= QUESTIONS) return finish(session, round);
  if (number != round.number) ask(session, round, number, since);
});

const Answer QUERY(+[](Session& session, const C2G_WORLDQUESTION_QUERY&) {
  const int since = sinceBegin(session.realm);
  session.send(G2C_WORLDQUESTION_STATE{since < 0 || since >= QUESTIONS * EVERY});
});

// Whoever leaves and comes back has the score that he had.
const Answer ENTER(+[](Session& session, const C2G_WORLDQUESTION_ENTER& message) {
  Round& round = session.kept<Round>();
  const int since = sinceBegin(session.realm);
  // Only entering is refused outside the quiz; leaving works at any time.
  if (message.enter && (since < 0 || since >= QUESTIONS * EVERY)) return session.result(RESULT_QUIZ_CLOSED);
  if (message.enter && round.there) return;
  round.there = message.enter;
  if (!message.enter) return;
  if (round.number < 0) round.info = {.followTimes = USES, .doubleScoreTimes = USES};
  ask(session, round, since / EVERY, since);
});

const Answer ANSWER(+[](Session& session, const C2G_WORLDQUESTION_ANSWER& message) {
  Round& round = session.kept<Round>();
  // Until the question is judged, a later answer replaces the earlier one.
  if (round.there && round.side != -2 && (message.side == 0 || message.side == 1)) round.side = message.side;
});

const Answer SKILL(+[](Session& session, const C2G_WORLDQUESTION_SKILL& message) {
  Round& round = session.kept<Round>();
  if (!round.there || round.side == -2) return;
  // A reference, so that the use is taken from the counter in the round; whatever is not "double"
  // draws on followTimes.
  int32_t& uses = message.skillToUse == "double" ? round.info.doubleScoreTimes : round.info.followTimes;
  if (uses <= 0) return;
  --uses;
  if (message.skillToUse == "double") round.doubled = true;
  session.send(round.info);
});

}  // namespace
}  // namespace realm
