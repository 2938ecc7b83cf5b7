// Pairs of cards, against the clock. The client deals them; here it is known when a game has begun, and how often.

#include "realm/festival/CardGame.h"

#include "realm/Corrected.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Prizes.h"
#include "realm/role/Hero.h"
#include "rules/Calendar.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int FIRST_GAME = 6 * 3600;  // seconds after midnight
constexpr int GAMES_A_DAY = 3;
constexpr int64_t PAUSE = 600;                 // from start to start
constexpr int64_t SHORTEST = 1, LONGEST = 65;  // nobody turns six cards at once; messages take their time

struct GameRow {
  std::string festival;
  std::string record;  // the hero's, of when the next game may begin
  std::vector<Prize> prize;
  FIELDS(festival, record, prize)
};
const GameRow& rowOf(const std::string& festival) {
  static const GameRow NONE;  // it is played for nothing then
  const GameRow* row = findBy(tableRows<GameRow>("Activity/cardGames.csv"), &GameRow::festival, festival);
  return row ? *row : NONE;
}

int64_t firstOfTomorrow(int64_t now) { return midnightOf(dayAt(now) + 1) + FIRST_GAME; }

const Corrected PAUSES(+[](Hero& hero, int64_t now) {
  for (const GameRow& row : tableRows<GameRow>("Activity/cardGames.csv"))
    if (hero.saveRecord[row.record].whole() != firstOfTomorrow(now)) noLater(hero.saveRecord, row.record, now + PAUSE);
});

struct Played {
  std::string festival;
  int64_t day = 0, began = 0;  // 0: no game runs
  int32_t times = 0;
  FIELDS(festival, day, began, times)
};
struct AllPlayed {
  static constexpr auto NAME = "cardGames";
  std::vector<Played> games;
  FIELDS(games)
};

Played& playedBy(Session& session, const std::string& festival) {
  auto& all = session.part<AllPlayed>().games;
  Played* played = findBy(all, &Played::festival, festival);
  if (!played) played = &all.emplace_back(Played{.festival = festival});
  if (session.realm.isNewDay(played->day)) {
    played->times = 0;
    session.part<Hero>().saveRecord.names().erase(rowOf(festival).record);
    sendHero(session);
  }
  return *played;
}

void begin(Session& session, const std::string& festival) {
  if (!celebrate(session, festival)) return;
  Played& played = playedBy(session, festival);
  const int64_t now = session.realm.now();
  engine::Value& next = session.part<Hero>().saveRecord.names()[rowOf(festival).record];
  if (played.began == now) return;  // he has tapped twice
  if (played.times >= GAMES_A_DAY) return session.result(RESULT_CARDS_NO_MORE);
  if (now < next.whole() || secondOf(session.realm.localTime()) < FIRST_GAME) return session.result(RESULT_CARDS_LATER);
  played.began = now;
  ++played.times;
  const int64_t tomorrow = firstOfTomorrow(now);
  next = played.times < GAMES_A_DAY                                            ? now + PAUSE
         : festivalAt(festival, tomorrow, session.realm.localTime().tm_gmtoff) ? tomorrow
                                                                               : 0;
  sendHero(session);
  tellFestival(session, festival);
  session.send(G2C_FESTIVAL_CARD_STR{});
}

// Ends a game, once. It is won only when it took neither less nor more time than a player needs.
void end(Session& session, const std::string& festival, bool won) {
  const int64_t began = std::exchange(playedBy(session, festival).began, 0);
  if (!began) return;
  const int64_t lasted = session.realm.now() - began;
  won = won && lasted >= SHORTEST && lasted <= LONGEST;
  if (won) award(session, rowOf(festival).prize);
  session.send(G2C_FESTIVAL_CARD_RES{won});
  tellFestival(session, festival);
}

const Answer ANSWERS[] = {
    +[](Session& session, const C2G_SPRING_EQUINOX_CARD_STR&) { begin(session, "spring"); },
    +[](Session& session, const C2G_SPRING_EQUINOX_CARD_RES& message) { end(session, "spring", message.result == 1); },
    +[](Session& session, const C2G_CHILDREN_DAY_CARD_STR&) { begin(session, "children"); },
    +[](Session& session, const C2G_CHILDREN_DAY_CARD_RES& message) { end(session, "children", message.result == 1); },
};

}  // namespace

CardGames cardGames(Session& session, const std::string& festival) {
  return {FIRST_GAME, playedBy(session, festival).times, GAMES_A_DAY};
}

}  // namespace realm
