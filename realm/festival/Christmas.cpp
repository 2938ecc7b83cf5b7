// At Christmas, players make snowballs of what they find, and snowmen of the snowballs.

#include "game/net/Festival.h"
#include "realm/festival/Festivals.h"

namespace realm {
namespace {

constexpr auto CHRISTMAS = "christmas";

const RegisterFestival FESTIVAL(
    CHRISTMAS, +[](Session& session, const FestivalTime& time) {
      session.send(G2C_FESTIVAL_CHRISTMAS{festivalRecipes(CHRISTMAS), time.begin, time.lastSecond()});
    });

const Answer EXCHANGE(+[](Session& session, const C2G_FESTIVAL_CHRISTMAS_EXCHANGE& message) {
  makeRecipe(session, CHRISTMAS, message.exchangeIndex);
});

}  // namespace
}  // namespace realm
