// At the spring equinox, players win cloth at cards and make kites of it.

#include "realm/festival/CardGame.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"

namespace realm {
namespace {

// Shows the card games, the cloth in the bag and the kites made today, and turns cloth into a kite
// by recipe until the day's limit is reached. Kites keeps the count that both handlers read.
constexpr auto SPRING = "spring";
constexpr int KITES_A_DAY = 3;

struct Kites {
  static constexpr auto NAME = "kites";
  int64_t day = 0;
  int32_t made = 0;
  FIELDS(day, made)
};
int32_t& madeToday(Session& session) { return session.todays<Kites>().made; }

const RegisterFestival FESTIVAL(
    SPRING, +[](Session& session, const FestivalTime& time) {
      // The cloth is whatever the first recipe needs first, so that order in the table matters;
      // at() throws if either is missing.
      const int cloth = festivalRecipes(SPRING).at(0).need.at(0).entry;
      session.send(G2C_SPRING_EQUINOX{cardGames(session, SPRING),
                                      time.begin,
                                      time.lastSecond(),
                                      KITES_A_DAY,
                                      madeToday(session),
                                      {{cloth, session.part<Bag>().count(cloth)}}});
    });

const Answer MAKE(+[](Session& session, const C2G_SPRING_EQUINOX_KITE_RES&) {
  if (madeToday(session) >= KITES_A_DAY) return session.result(RESULT_KITES_NO_MORE);
  // A kite counts only once its recipe has succeeded, so a failed try costs none of the three.
  if (!makeRecipe(session, SPRING, 1)) return;
  ++madeToday(session);
  tellFestival(session, SPRING);
});

}  // namespace
}  // namespace realm
