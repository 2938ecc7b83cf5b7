/*
 * Stores what the server tells of the festivals, mostly through one template that copies a message
 * into its member of Festival and fires an event. Nothing is cleared when a festival ends: the
 * getters compare its end with the server's time whenever they are called. The begin of a card
 * game is only announced, while its result is stored first.
 */
#include "game/logic/activity/Festival.h"

#include "game/logic/activity/ActivityState.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// RECORD is the member to fill and NEWS the event to fire; the love rank and the found pets have
// events of their own.
template <auto RECORD, const auto& NEWS = FESTIVAL_UPDATE>
void keep(const auto& message) {
  auto& kept = GetActivity<Festival>().*RECORD;
  kept = message;
  // A server that does not tell when it has counted has done so as it sent this.
  const auto orNow = [](int64_t& countedAt) { countedAt = countedAt ? countedAt : GetServerTime(); };
  // Settled at compile time, so records without the field skip it. A time of 0 counts as not told:
  // at server time 5000 it becomes 5000, while 4200 stays.
  if constexpr (requires { kept.countedAt; }) orNow(kept.countedAt);
  if constexpr (requires { kept.finishTimePoint; }) orNow(kept.finishTimePoint);
  FireEvent(NEWS);
}
ON_SERVER_MESSAGE(G2C_FESTIVAL_CHRISTMAS, keep<&Festival::christmas>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_MIDAUTUMN, keep<&Festival::midAutumn>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_NATIONALDAY, keep<&Festival::nationalDay>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_NEWYEAR, keep<&Festival::newYear>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_SPRING, keep<&Festival::springFestival>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_MONEY_TREE, keep<&Festival::moneyTree>);
ON_SERVER_MESSAGE(G2C_SPRING_EQUINOX, keep<&Festival::spring>);
ON_SERVER_MESSAGE(G2C_CHILDREN_DAY, keep<&Festival::children>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_SINGLEDAY, keep<&Festival::singlesDay>);
// The extra parentheses keep the macro from taking the comma between the template arguments for
// its own.
ON_SERVER_MESSAGE(G2C_FESTIVAL_SINGLEDAY_RANK, (keep<&Festival::loveRank, LOVE_RANK_UPDATE>));
ON_SERVER_MESSAGE(G2C_FESTIVAL_HALLOWEEN, keep<&Festival::halloween>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_HALLOWEEN_PET, (keep<&Festival::foundPets, FOUND_PETS_UPDATE>));

ON_SERVER_MESSAGE(G2C_FESTIVAL_CARD_STR, announce<CARD_GAME_BEGIN>);

void onGameEnds(const G2C_FESTIVAL_CARD_RES& message) {
  GetActivity<Festival>().game = message;
  FireEvent(CARD_GAME_END);
}
ON_SERVER_MESSAGE(G2C_FESTIVAL_CARD_RES, onGameEnds);

}  // namespace

int64_t Festival::nextCardGame(const CardGames& games, const char* record) {
  // A saved time wins over the one worked out from the clock.
  if (const Value& known = getSaveRecord(record); !known.isNothing()) return known.whole();
  const int64_t now = GetServerTime();
  // With cardSTime 36000 and secondOf giving 30000, byTheClock gets 6000; at 40000 it gets -4000.
  return byTheClock(now, games.cardSTime - secondOf(Engine::current().clock.local(now)));
}
