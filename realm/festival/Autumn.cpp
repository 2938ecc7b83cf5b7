// Autumn: mooncakes for whoever lives in the moon, and the national day.

#include <algorithm>

#include "game/net/SeasonFestivals.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"

namespace realm {
namespace {

// --- mooncakes

constexpr auto MOON = "midAutumn";
constexpr int MOST_CAKES = 60;  // that bring something

struct Mooncakes {
  static constexpr auto NAME = "mooncakes";
  int64_t year = 0;
  int32_t sent = 0;
  FIELDS(year, sent)
};

const RegisterFestival MID_AUTUMN(
    MOON, +[](Session& session, const FestivalTime& time) {
      constexpr int OTHERS = 7;  // cakes that all of them send in a minute
      const int sent = celebrated<Mooncakes>(session, time).sent;
      G2C_FESTIVAL_MIDAUTUMN message{.allCount = int((session.realm.now() - time.begin) / 60 * OTHERS) + sent,
                                     .myCount = sent,
                                     .maxCount = MOST_CAKES,
                                     .endTime = time.end};
      for (const FestivalRecipe& recipe : festivalRecipes(MOON))
        message.info.push_back({int32_t(message.info.size()) + 1, recipe.need.at(0).entry, recipe.need[0].count});
      session.send(message);
    });

// What goes beyond the most is a present.
const Answer SEND(+[](Session& session, const C2G_FESTIVAL_MIDAUTUMN_EXCHANGE& message) {
  const auto recipes = festivalRecipes(MOON);
  const auto time = celebrate(session, MOON);
  if (!time || message.index < 1 || size_t(message.index) > recipes.size()) return;
  const FestivalRecipe& recipe = recipes[size_t(message.index - 1)];
  if (!pay(session, {.materials = recipe.need})) return;
  Mooncakes& own = celebrated<Mooncakes>(session, *time);
  if (own.sent < MOST_CAKES) award(session, {recipe.get});
  own.sent = std::min(own.sent + recipe.need[0].count, MOST_CAKES);
  tellFestival(session, MOON);
});

// --- the national day

constexpr auto NATION = "nationalDay";
constexpr int AN_HOUR = 3600, ENOUGH_KILLS = 5;

struct NationalDay {
  static constexpr auto NAME = "nationalDay";
  int64_t year = 0, day = 0;
  int32_t online = 0, killsBefore = 0;  // the second: until this morning
  bool hasTime = false, hasKills = false;
  FIELDS(year, day, online, killsBefore, hasTime, hasKills)
};
NationalDay& today(Session& session, const FestivalTime& time) {
  NationalDay& own = celebrated<NationalDay>(session, time);
  if (session.realm.isNewDay(own.day))
    own = {.year = own.year, .day = own.day, .killsBefore = session.part<ChaosHero>().kills};
  return own;
}
int killsOf(Session& session, const NationalDay& own) { return session.part<ChaosHero>().kills - own.killsBefore; }

const RegisterFestival NATIONAL_DAY(
    NATION, +[](Session& session, const FestivalTime& time) {
      const NationalDay& own = today(session, time);
      session.send(
          G2C_FESTIVAL_NATIONALDAY{time.begin, time.end, own.online, own.hasTime, killsOf(session, own), own.hasKills});
    });
const Beat ONLINE(+[](Session& session) {
  if (const auto time = festivalNow(session.realm, NATION)) ++today(session, *time).online;
});

const Answer CLAIM(+[](Session& session, const C2G_FESTIVAL_NATIONALDAY_EXCHANGE& message) {
  const auto time = celebrate(session, NATION);
  if (!time || message.index < 1 || message.index > 2) return;
  NationalDay& own = today(session, *time);
  const bool isForTime = message.index == 1;
  bool& hasIt = isForTime ? own.hasTime : own.hasKills;
  if (hasIt) return session.result(RESULT_FESTIVAL_TAKEN);
  if (isForTime ? own.online < AN_HOUR : killsOf(session, own) < ENOUGH_KILLS)
    return session.result(RESULT_FESTIVAL_TOO_EARLY);
  hasIt = true;
  award(session, isForTime ? std::vector<Prize>{{COINS, 10000}, {DIAMONDS, 10}}
                           : std::vector<Prize>{{COINS, 5000}, {DIAMONDS, 15}});
  tellFestival(session, NATION);
});

}  // namespace
}  // namespace realm
