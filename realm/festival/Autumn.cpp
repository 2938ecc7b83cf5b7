// Autumn: mooncakes for whoever lives in the moon, and the national day.

#include <algorithm>

#include "game/net/SeasonFestivals.h"
#include "realm/aims/Deeds.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"

namespace realm {
namespace {

// --- mooncakes

constexpr auto MOON = "midAutumn";
// Held against `own.sent`, which starts at 0 again with each festival year, so it bounds an
// account for the whole festival, not for a day.
constexpr int MOST_CAKES = 60;  // that bring something

struct Mooncakes {
  static constexpr auto NAME = "mooncakes";
  int64_t year = 0;
  int32_t sent = 0;
  FIELDS(year, sent)
};

// Nothing stores this sum: it is worked out anew for each message, from the whole minutes since
// the festival began and from the accounts whose part is of this year. After 150 seconds, 150 / 60
// gives 2 minutes, so 14 cakes, plus what players have sent.
int sentByAll(Realm& realm, const FestivalTime& time) {
  constexpr int RESIDENTS = 7;  // cakes that those who live here send in a minute
  int sent = int((realm.now() - time.begin) / 60 * RESIDENTS);
  for (auto& [name, account] : realm.accounts())
    if (account.has(Mooncakes::NAME) && account.part<Mooncakes>().year == time.year)
      sent += account.part<Mooncakes>().sent;
  return sent;
}

const RegisterFestival MID_AUTUMN(
    MOON, +[](Session& session, const FestivalTime& time) {
      const int sent = celebrated<Mooncakes>(session, time).sent;
      G2C_FESTIVAL_MIDAUTUMN message{.allCount = sentByAll(session.realm, time),
                                     .myCount = sent,
                                     .maxCount = MOST_CAKES,
                                     .endTime = time.lastSecond()};
      // The number given to a recipe is its place counted from 1, and SEND expects it back as
      // `message.index`. Only the first material of a recipe is shown, and SEND takes only that
      // one.
      for (const FestivalRecipe& recipe : festivalRecipes(MOON))
        message.info.push_back({int32_t(message.info.size()) + 1, recipe.need.at(0).entry, recipe.need[0].count});
      session.send(message);
    });

// Others send cakes all the time: the player hears of them once a minute.
struct CakesTold {
  explicit CakesTold(Session&) {}
  int64_t minute = 0;
};
const Beat OTHERS(+[](Session& session) {
  if (becomes(session.kept<CakesTold>().minute, session.realm.now() / 60)) tellFestival(session, MOON);
});

// Cakes beyond `MOST_CAKES` bring the player nothing, and stay with him.
const Answer SEND(+[](Session& session, const C2G_FESTIVAL_MIDAUTUMN_EXCHANGE& message) {
  const auto recipes = festivalRecipes(MOON);
  const auto time = celebrate(session, MOON);
  if (!time || message.index < 1 || size_t(message.index) > recipes.size()) return;
  const FestivalRecipe& recipe = recipes[size_t(message.index - 1)];
  Mooncakes& own = celebrated<Mooncakes>(session, *time);
  const auto [cake, offered] = std::pair(recipe.need.at(0).entry, recipe.need[0].count);
  // The last gift may be smaller than the recipe asks: with 55 sent and 10 offered, 5 cakes go.
  // Once 60 are sent, this is 0.
  const int sent = std::min(offered, MOST_CAKES - own.sent);
  // The player must own all the cakes offered, even when fewer would be taken.
  if (session.part<Bag>().count(cake) < offered) return session.result(RESULT_CAKES_LACKING);
  if (sent <= 0) return session.result(RESULT_CAKES_ENOUGH);
  if (!pay(session, {.materials = {{cake, sent}}})) return;
  // Comes after the payment, so a failed one brings nothing; the reward is measured by the cakes
  // taken, not by those offered.
  award(session, {recipe.getFor(sent)});
  own.sent += sent;
  tellFestival(session, MOON);
});

// --- the national day

constexpr auto NATION = "nationalDay";

// `online` grows by seconds in ONLINE. `kills` is only the number last told to the client; claims
// count afresh. The two flags mark a reward as given, and on a new day celebratedToday clears all
// but `year` and `day`.
struct NationalDay {
  static constexpr auto NAME = "nationalDay";
  int64_t year = 0, day = 0;
  int32_t online = 0, kills = 0;
  bool hasTime = false, hasKills = false;
  FIELDS(year, day, online, hasTime, hasKills, kills)
};
int killsToday(Session& session) { return amountOf(session, "chaos", true); }

const RegisterFestival NATIONAL_DAY(
    NATION, +[](Session& session, const FestivalTime& time) {
      NationalDay& own = celebratedToday<NationalDay>(session, time);
      own.kills = killsToday(session);
      session.send(G2C_FESTIVAL_NATIONALDAY{time.begin, time.lastSecond(), own.online, own.hasTime, own.kills,
                                            own.hasKills, session.realm.now()});
    });
const Beat ONLINE(+[](Session& session) {
  // Asked before the check for the festival, so that the first beat in it does not count seconds
  // from before its start.
  const int32_t passed = secondsOnline<NationalDay>(session);
  const auto time = festivalNow(session.realm, NATION);
  if (!time) return;
  NationalDay& own = celebratedToday<NationalDay>(session, *time);
  own.online += passed;
  // Telling stores the new number in `own.kills`, so each change is told once.
  if (own.kills != killsToday(session)) tellFestival(session, NATION);
});

const RegisterFestivalPrize REWARDS_LEFT(
    NATION, "earnedWithNationalDay",
    +[](Session& session, NationalDay& own) {
      // This may run after midnight, when today's count is already another one: `own.day` still
      // names the day on which the reward was earned.
      const int kills = amountOn(session, "chaos", own.day);  // also what nobody has looked at before he left
      std::vector<Prize> left;
      // The flag is set only when the threshold is met, as `&&` stops before the exchange
      // otherwise; a second call then brings nothing.
      if (own.online >= opNationalDay::needed && !std::exchange(own.hasTime, true)) left = opNationalDay::forTime;
      if (kills >= opNationalDay::kills && !std::exchange(own.hasKills, true))
        left.insert(left.end(), opNationalDay::forKills.begin(), opNationalDay::forKills.end());
      return left;
    },
    &NationalDay::day);

const Answer CLAIM(+[](Session& session, const C2G_FESTIVAL_NATIONALDAY_EXCHANGE& message) {
  const auto time = celebrate(session, NATION);
  if (!time || message.index < 1 || message.index > 2) return;
  NationalDay& own = celebratedToday<NationalDay>(session, *time);
  const bool isForTime = message.index == 1;
  bool& hasIt = isForTime ? own.hasTime : own.hasKills;
  if (hasIt) return session.result(RESULT_FESTIVAL_TAKEN);
  // Kills are counted anew here, since `own.kills` may be a beat behind.
  if (isForTime ? own.online < opNationalDay::needed : killsToday(session) < opNationalDay::kills)
    return session.result(RESULT_FESTIVAL_TOO_EARLY);
  hasIt = true;
  award(session, isForTime ? opNationalDay::forTime : opNationalDay::forKills);
  tellFestival(session, NATION);
});

}  // namespace
}  // namespace realm
