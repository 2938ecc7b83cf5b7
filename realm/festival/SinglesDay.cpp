// On the singles' day, players win the hearts of four ladies: with flowers, and with answers to what they ask.

#include "game/net/Festival.h"
#include "realm/Corrected.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// Keeps two stores in step: a Loves part with the points of each lady for one year, and records of
// the hero for the pending question, the rest and the last reward taken. lovesOf() readies both
// and clears the records when the year changes. Answers and flowers end in please(), which adds
// points and tells the festival anew. Rewards follow the sum over all ladies, and the ranking sets
// that sum among strangers and other accounts.
constexpr auto SINGLES_DAY = "singlesDay";
constexpr auto LADY = "singlesDayGoddess", QUESTION = "singlesDayQuestion", WAIT = "singlesDayEncounter",
               REWARDED = "singlesDayReward";  // records of the hero
constexpr int64_t REST = 1800;                 // seconds from an answer to the next encounter
constexpr int FLOWER_LOVE = 10;

const Corrected RESTS(+[](Hero& hero, int64_t now) { noLater(hero.saveRecord, WAIT, now + REST); });

using Love = G2C_FESTIVAL_SINGLEDAY::Love;
struct Loves {
  static constexpr auto NAME = "singlesDay";
  int64_t year = 0;
  std::vector<Love> ladies;
  FIELDS(year, ladies)
  int all() const {
    int points = 0;
    for (const Love& love : ladies) points += love.points;
    return points;
  }
};

auto& records(Session& session) { return session.part<Hero>().saveRecord.names(); }
int64_t recordOf(Session& session, const char* record) { return session.part<Hero>().saveRecord[record].whole(); }
void forget(Session& session, std::initializer_list<const char*> names) {
  for (const char* name : names) records(session).erase(name);
  sendHero(session);
}

Loves& lovesOf(Session& session, const FestivalTime& time) {
  // The year is compared before celebrated() is called, as isNew has to tell what the part held
  // until then. The records lie with the hero and not in Loves, so they are cleared apart:
  // otherwise an old REWARDED would bar the lower rewards of the new year.
  const bool isNew = session.part<Loves>().year != time.year;
  Loves& loves = celebrated<Loves>(session, time);
  if (isNew) forget(session, {LADY, QUESTION, WAIT, REWARDED});
  if (loves.ladies.empty())
    for (const int lady : festivalLadies({})) loves.ladies.push_back({lady, 0});
  return loves;
}
// Null for a lady who is not in the list. The pointer leads into the vector, so it holds only
// while nobody is added there.
Love* loveOf(Session& session, const FestivalTime& time, int lady) {
  return findBy(lovesOf(session, time).ladies, &Love::lady, lady);
}

const RegisterFestival FESTIVAL(
    SINGLES_DAY, +[](Session& session, const FestivalTime& time) {
      G2C_FESTIVAL_SINGLEDAY message{time.begin, time.lastSecond(), lovesOf(session, time).ladies, {}};
      for (const SinglesDayReward& reward : singlesDayRewards()) message.rewardList.push_back(reward.need);
      session.send(message);
    });

void please(Session& session, Love& love, int points) {
  love.points += points;
  session.result(RESULT_LOVE_POINTS, {petTemplates().at(love.lady).Name, std::to_string(points)});
  tellFestival(session, SINGLES_DAY);
}

// --- encounters

const Answer ENCOUNTER(+[](Session& session, const C2G_FESTIVAL_SINGLEDAY_ENCOUNTER& message) {
  const auto time = celebrate(session, SINGLES_DAY);
  if (!time || !loveOf(session, *time, message.loverId)) return;
  if (recordOf(session, LADY) || recordOf(session, WAIT) > session.realm.now()) return;
  // Questions have to be numbered from 1 without gaps, as the count stops at the first missing
  // number. With three of them, the remainder of 0 to 2 gives question 1 to 3.
  int questions = 0;
  while (singleDayQuestion(message.loverId, questions + 1)) ++questions;
  if (!questions) return;
  records(session)[LADY] = message.loverId;
  records(session)[QUESTION] = 1 + int(session.realm.random() % uint32_t(questions));
  sendHero(session);
});

const Answer ANSWER(+[](Session& session, const C2G_FESTIVAL_SINGLEDAY_QUESTION& message) {
  const auto time = celebrate(session, SINGLES_DAY);
  Love* love = time ? loveOf(session, *time, int(recordOf(session, LADY))) : nullptr;
  const SingleDayQuestion* asked = love ? singleDayQuestion(love->lady, int(recordOf(session, QUESTION))) : nullptr;
  if (!asked || message.index < 1 || size_t(message.index) > asked->likes.size()) return;
  // WAIT is set before forget(), whose sendHero() then carries it too. With LADY gone, the same
  // question cannot be answered twice.
  records(session)[WAIT] = session.realm.now() + REST;
  forget(session, {LADY, QUESTION});
  please(session, *love, asked->likes[size_t(message.index - 1)]);
});

const Answer NOWAIT(+[](Session& session, const C2G_FESTIVAL_SINGLEDAY_NOWAIT&) {
  // Paying comes last, so no diamonds are taken when there is no rest to end or no festival.
  if (recordOf(session, WAIT) > session.realm.now() && celebrate(session, SINGLES_DAY) &&
      pay(session, {.diamonds = opFestiveConfig::encounterGold}))
    forget(session, {WAIT});
});

const Beat REST_ENDS(+[](Session& session) {
  // The test for zero keeps forget() from sending the hero on every beat. At its last second the
  // rest is over here and in ENCOUNTER alike.
  if (const int64_t wait = recordOf(session, WAIT); wait && wait <= session.realm.now()) forget(session, {WAIT});
});

// --- flowers and rewards

const Answer FLOWER(+[](Session& session, const C2G_FESTIVAL_SINGLEDAY_FLOWER& message) {
  const auto time = celebrate(session, SINGLES_DAY);
  Love* love = time ? loveOf(session, *time, message.loverId) : nullptr;
  if (!love || message.count < 1) return;
  if (pay(session, {.materials = {{opFestiveConfig::singlesDayFlower, message.count}}}))
    please(session, *love, FLOWER_LOVE * message.count);
});

const Answer REWARD(+[](Session& session, const C2G_FESTIVAL_SINGLEDAY_REWARD& message) {
  const auto time = celebrate(session, SINGLES_DAY);
  if (!time) return;
  const int points = lovesOf(session, *time).all();
  // The first reward above the last one taken is next, so the table has to rise by need, and no
  // stage can be skipped. With needs of 100 and 300, and 100 taken, only stage 300 is accepted,
  // and from 300 points on.
  const auto next = std::ranges::find_if(
      singlesDayRewards(), [&](const SinglesDayReward& reward) { return reward.need > recordOf(session, REWARDED); });
  if (next == singlesDayRewards().end() || next->need != message.stage || points < next->need) return;
  records(session)[REWARDED] = next->need;
  award(session, next->prizes);
});
const RegisterFestivalPrize REWARDS_LEFT(
    SINGLES_DAY, "earnedWithHearts", +[](Session& session, Loves& loves) {
      std::vector<Prize> left;
      for (const SinglesDayReward& reward : singlesDayRewards()) {
        // REWARDED rises within the loop, so running this again gives nothing twice. With needs of
        // 100, 300 and 500, 100 taken and 350 points, just the prizes of 300 are left.
        if (reward.need <= recordOf(session, REWARDED) || reward.need > loves.all()) continue;
        records(session)[REWARDED] = reward.need;
        left.insert(left.end(), reward.prizes.begin(), reward.prizes.end());
      }
      return left;
    });

// --- the ranking

// Some strangers are after the ladies, too: each in his own measure, day by day.
std::vector<G2C_FESTIVAL_SINGLEDAY_RANK::Row> suitors(const Realm& realm, const FestivalTime& time) {
  constexpr int SUITORS = 30, FIRST = 36000, LEAST = 150, MOST = 1400;
  std::vector<G2C_FESTIVAL_SINGLEDAY_RANK::Row> rows;
  for (int number = FIRST; number < FIRST + SUITORS; ++number) {
    const Person person = stranger(number);
    // Seeded by suitor and year, the dice fall alike on every request, so his final score of 150
    // to 1399 stays the same.
    std::mt19937 dice{uint32_t(number + time.year)};
    const int64_t inTheEnd = LEAST + dice() % (MOST - LEAST);
    // He nears that score evenly: 1000 in the end makes 500 halfway through. Dividing first would
    // leave 0 until the festival ends.
    const int points = int(inTheEnd * (realm.now() - time.begin) / (time.end - time.begin));
    rows.push_back(
        {.id = person.roleId, .name = person.roleName, .body = person.body, .level = person.level, .lover = points});
  }
  return rows;
}

// Adds the players, also those who are not there, to the residents' places.
void addPlayers(Realm& realm, const FestivalTime& time, std::vector<G2C_FESTIVAL_SINGLEDAY_RANK::Row>& rows) {
  for (auto& [name, account] : realm.accounts()) {
    if (!account.has(Loves::NAME) || account.part<Loves>().year != time.year || !account.part<Loves>().all()) continue;
    const Person hero = heroOf(realm, name);
    rows.push_back({.id = hero.roleId,
                    .name = hero.roleName,
                    .body = hero.body,
                    .level = hero.level,
                    .lover = account.part<Loves>().all()});
  }
}

const Answer RANK(+[](Session& session, const C2G_FESTIVAL_SINGLEDAY_RANK&) {
  constexpr size_t SHOWN = 20;
  const auto time = celebrate(session, SINGLES_DAY);
  if (!time) return;
  G2C_FESTIVAL_SINGLEDAY_RANK rank{suitors(session.realm, *time), lovesOf(session, *time).all(), 0};
  addPlayers(session.realm, *time, rank.rows);
  // The sort is stable, so at equal points strangers stay ahead of the players, who were added
  // after them.
  std::ranges::stable_sort(rank.rows, std::greater(), &G2C_FESTIVAL_SINGLEDAY_RANK::Row::lover);
  // The place is sought before the list is cut, so somebody in 35th place still learns it. Without
  // points he has no row, and myRank stays 0.
  const auto own = std::ranges::find(rank.rows, heroId(session), &G2C_FESTIVAL_SINGLEDAY_RANK::Row::id);
  if (own != rank.rows.end()) rank.myRank = int(own - rank.rows.begin()) + 1;
  rank.rows.resize(std::min(rank.rows.size(), SHOWN));
  session.send(rank);
});

}  // namespace
}  // namespace realm
