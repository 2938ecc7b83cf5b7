// The quiz, three evenings a week: a question each half minute for everybody who is there, and prizes by the score.

#include "realm/quiz/Quiz.h"

#include <optional>
#include <random>

#include "game/net/Calendar.h"
#include "realm/Texts.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Mail.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/People.h"
#include "rules/Calendar.h"
#include "rules/OnlineQuestionConfig.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int QUESTIONS = 20, EVERY = 30, ANSWERED = 29, USES = 3;  // the second and third: seconds
constexpr int CORRECT = 3, WRONG = 1, RIVALS = 20;

constexpr int NO_ANSWER = -1, JUDGED = -2;  // in place of a side

// The round that a player takes part in, kept until its prizes are paid out. Its number counts from the beginning of
// the evening.
struct Round {
  static constexpr auto NAME = "quiz";
  int64_t day = 0;
  int32_t number = -1, side = NO_ANSWER;
  int32_t correct = 0;  // the right side
  bool doubled = false, followed = false;
  G2C_WORLDQUESTION_INFO info;
  FIELDS(day, number, side, correct, doubled, followed, info)
};

const Stay IN_QUIZ;
constexpr int SQUARE = 50361;  // its map

// The quiz master, and around the fields some who think about an answer; other players come first.
void fillSquare(Session& session, std::vector<MapPerson>& there) {
  constexpr int MASTER = 916;
  static constexpr struct {
    int x, y;
  } SPOTS[] = {{56, 470}, {586, 470}, {240, 600}, {400, 600}, {64, 610}, {576, 610}, {250, 480}, {390, 480}};
  there.push_back({.id = MASTER,
                   .name = realmText("quizMaster"),
                   .art = MASTER,
                   .x = 96,
                   .y = 330,
                   .says = realmText("quizMasterSays")});
  const auto put = [&there](MapPerson person) {
    const size_t spot = there.size() - 1;
    if (spot >= std::size(SPOTS)) return;
    person.x = SPOTS[spot].x;
    person.y = SPOTS[spot].y;
    there.push_back(std::move(person));
  };
  for (Session* player : playersHere(session)) put(standing(*player));
  for (const auto& [id, person] : residents(session.realm))
    if (person.isOnline && there.size() <= 6)
      put({.id = id, .name = person.roleName, .art = person.body, .level = person.level});
}
const MapLife PEOPLE(SQUARE, &fillSquare);

// When a developer has last called for a quiz.
struct Called {
  static constexpr auto NAME = "quizCalled";
  int64_t at = 0;
  FIELDS(at)
};

// Seconds since tonight's quiz began; below zero: there is none.
int sinceBegin(Realm& realm) {
  const int64_t called = realm.now() - realm.common().part<Called>().at;
  if (called < QUESTIONS * EVERY) return int(called);
  return calendarRow("DATI").since(realm.localTime());
}

const std::vector<WorldQuestionConfig>& questions() {
  static const auto rows = tableRows<WorldQuestionConfig>("Activity/WorldQuestionConfig.csv");
  return rows;
}

// A player's rank among all of the evening. Those who live here answer well two times of three.
int rankOf(Realm& realm, const Round& round) {
  int rank = 1;
  for (auto& [name, account] : realm.accounts())
    if (account.has(Round::NAME) && account.part<Round>().day == round.day)
      rank += account.part<Round>().info.score > round.info.score;
  for (int rival = 0; rival < RIVALS; ++rival) {
    int score = 0;
    for (int i = 0; i < round.number + (round.side == JUDGED); ++i) score += (rival * 7 + i * 5) % 3 ? CORRECT : WRONG;
    rank += score + rival % 4 > round.info.score;
  }
  return rank;
}

// For all players alike: they may help each other.
int rightSide(int64_t day, int number) {
  std::mt19937 dice(uint32_t(day * QUESTIONS + number));
  return int(dice() % 2);
}

void begin(Session& session, Round& round, int number) {
  round.number = number;
  round.side = NO_ANSWER;
  round.doubled = round.followed = false;
  round.correct = rightSide(session.realm.today(), number);
}

void ask(Session& session, Round& round, int since) {
  const auto& all = questions();  // other ones each evening of a week
  const WorldQuestionConfig& row = all[size_t(round.number + session.realm.today() * QUESTIONS) % all.size()];
  const int64_t end = session.realm.now() - since + round.number * EVERY + ANSWERED;
  round.info.rank = rankOf(session.realm, round);
  session.send(round.info);
  session.send(G2C_WORLDQUESTION{.questionIndex = QUESTIONS - round.number - 1,
                                 .questionTime = end,
                                 .index = row.Id,
                                 .leftAnswer = round.correct ? row.wrong : row.answer,
                                 .rightAnswer = round.correct ? row.answer : row.wrong,
                                 .correctAnswer = row.answer});
}

// Whether his answer was right. Nothing: he has given none, or it was counted before.
std::optional<bool> count(Round& round) {
  const int side = std::exchange(round.side, JUDGED);
  if (side == NO_ANSWER || side == JUDGED) return {};
  const bool correct = side == round.correct;
  round.info.score += correct ? CORRECT * (round.doubled ? 2 : 1) : WRONG;
  return correct;
}

void judge(Session& session, Round& round) {
  const std::optional<bool> correct = count(round);
  round.info.rank = rankOf(session.realm, round);
  session.send(round.info);
  if (correct) session.send(G2C_WORLDQUESTION_RESULT{*correct});  // it tells of a point for a wrong one
}

// A player who has finished still counts in the others' ranking.
std::vector<Prize> finish(Realm& realm, Round& round) {
  count(round);
  round.number = QUESTIONS;
  round.side = NO_ANSWER;
  round.info.rank = rankOf(realm, round);
  round.number = -1;
  if (!round.info.score) return {};  // the player was only there
  return {{COINS, round.info.score * 200}, {CHEST, round.info.rank <= 3 ? 3 : 1}};
}

// Whoever has left before the end finds his prizes in his mail. All of them do at once: who comes back later would be
// ranked without those who have begun anew since.
void finishAway(Realm& realm, int64_t day) {
  for (auto& [name, account] : realm.accounts()) {
    if (!account.has(Round::NAME)) continue;
    if (Session* player = sessionOf(realm, name); player && isIn(*player, IN_QUIZ)) continue;
    Round& round = account.part<Round>();
    if (round.number < 0 || round.day != day) continue;
    const std::vector<Prize> prizes = finish(realm, round);
    if (!prizes.empty()) sendMail(realm, name, MAIL_QUIZ, {round.info.score, round.info.rank}, prizes);
  }
}

const Beat PLAY(+[](Session& session) {
  Round& round = session.part<Round>();
  if (round.number < 0) return;
  const int since = round.day == session.realm.today() ? sinceBegin(session.realm) : -1, number = since / EVERY;
  const bool over = since < 0 || number >= QUESTIONS;
  const bool there = isIn(session, IN_QUIZ);
  if (there && round.side != JUDGED && (over || since >= round.number * EVERY + ANSWERED)) {
    judge(session, round);
    if (over) return;  // so that all are judged before anybody is ranked, also when the realm is slow
  }
  if (over) {
    finishAway(session.realm, round.day);
    if (!there) return;
    const std::vector<Prize> prizes = finish(session.realm, round);
    session.send(G2C_WORLDQUESTION_END{round.info.score, round.info.rank});
    award(session, prizes);
    return leaveStay(session, IN_QUIZ);
  }
  if (!there || number == round.number) return;
  begin(session, round, number);
  ask(session, round, since);
});

bool runs(Realm& realm) {
  const int since = sinceBegin(realm);
  return since >= 0 && since < QUESTIONS * EVERY;
}

// Whoever waits before its door hears of its end.
struct Told {
  explicit Told(Session&) {}
  bool runs = false;
};
const Answer QUERY(+[](Session& session, const C2G_WORLDQUESTION_QUERY&) {
  session.kept<Told>().runs = runs(session.realm);
  session.send(G2C_WORLDQUESTION_STATE{!session.kept<Told>().runs});
});
const Beat END(+[](Session& session) {
  bool& told = session.kept<Told>().runs;
  if (!told || runs(session.realm)) return;
  told = false;
  session.send(G2C_WORLDQUESTION_STATE{true});
});

// Whoever leaves and comes back has the score that he had, and the answer that he gave.
const Answer ENTER(+[](Session& session, const C2G_WORLDQUESTION_ENTER& message) {
  if (!message.enter) return leaveStay(session, IN_QUIZ);
  const int since = sinceBegin(session.realm), number = since / EVERY;
  if (since < 0 || number >= QUESTIONS) return session.result(RESULT_QUIZ_CLOSED);
  Round& round = session.part<Round>();
  if (round.number >= 0 && round.day != session.realm.today()) finishAway(session.realm, round.day);
  if (!enterStay(session, IN_QUIZ, SQUARE)) return;
  if (round.number < 0) round = {.day = session.realm.today(), .info = {.followTimes = USES, .doubleScoreTimes = USES}};
  if (round.number != number) {
    count(round);  // the player had answered before he went
    begin(session, round, number);
  }
  ask(session, round, since);
});

bool mayAnswer(Session& session) { return isIn(session, IN_QUIZ) && session.part<Round>().side != JUDGED; }

const Answer ANSWER(+[](Session& session, const C2G_WORLDQUESTION_ANSWER& message) {
  Round& round = session.part<Round>();
  if (mayAnswer(session) && !round.followed && (message.side == 0 || message.side == 1)) round.side = message.side;
});

// Whoever follows the others stays with them.
const Answer SKILL(+[](Session& session, const C2G_WORLDQUESTION_SKILL& message) {
  Round& round = session.part<Round>();
  const bool doubles = message.skillToUse == "double";
  int32_t& uses = doubles ? round.info.doubleScoreTimes : round.info.followTimes;
  bool& used = doubles ? round.doubled : round.followed;
  if (!mayAnswer(session) || uses <= 0 || std::exchange(used, true)) return;
  --uses;
  if (!doubles) round.side = round.correct;
  session.send(round.info);
});

}  // namespace

void beginQuiz(Realm& realm) { realm.common().part<Called>().at = realm.now(); }

}  // namespace realm
