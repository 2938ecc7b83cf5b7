// At Halloween, players give sweets for rewards, all together and each for himself, and walk about as somebody else.

#include <algorithm>

#include "game/net/Festival.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/Luck.h"

namespace realm {
namespace {

// Runs three separate things for the festival: gifts of sweets, a pumpkin to open, and a change of
// shape once a day. An account's own progress lies in `Halloween`, while `Giving` holds for the
// whole realm the chocolates given and the latest finders of the pet; both start anew when the
// year changes. Gifts raise both counts, and the shared one opens the reward for all. The shape is
// kept twice, as a flag here and as a record of the hero, and the beat removes that record when
// the festival is over.
constexpr auto HALLOWEEN = "halloween";
constexpr int CHOCOLATE = 40326, PUMPKIN = 40330, PET_SOUL = 51003;
constexpr int ALL_CHOCOLATES = 200'000;  // for everybody's reward
constexpr size_t SHOWN = 30;             // of those who found the pet

struct Halloween {
  static constexpr auto NAME = "halloween";
  int64_t year = 0;
  int64_t day = 0;                // when the hero last changed his shape
  int32_t online = 0, given = 0;  // seconds in that shape, and chocolates
  bool isChanged = false;         // until he claims the reward for it
  bool hasAllPrize = false;
  FIELDS(year, day, online, given, isChanged, hasAllPrize)
};
// What all players share of Halloween.
struct Giving {
  static constexpr auto NAME = "halloweenGiving";
  int64_t year = 0;
  int32_t given = 0;
  std::vector<G2C_FESTIVAL_HALLOWEEN_PET::Record> found;  // the newest last
  FIELDS(year, given, found)
};
// Read and change the shared part through this: what is left of another year is replaced first,
// sum and finders alike.
Giving& giving(Realm& realm, const FestivalTime& time) {
  Giving& all = realm.common().part<Giving>();
  if (all.year != time.year) all = {.year = time.year};
  return all;
}

// Those who live here have enough together when two thirds of the festival are over.
int givenByAll(Realm& realm, const FestivalTime& time) {
  // Multiplied before it is divided, in 64 bits, so that the fraction is not lost. After a third
  // of the festival this gives 200000 * 1/3 * 3/2 = 100000, after two thirds 200000, and it goes
  // on growing until the end.
  return int(ALL_CHOCOLATES * (realm.now() - time.begin) * 3 / 2 / (time.end - time.begin)) + giving(realm, time).given;
}

bool hasEarned(const Halloween& own) { return own.isChanged && own.online >= opHalloween::PrizeTime; }

void changeBody(Session& session, bool isChanged) {
  auto& records = session.part<Hero>().saveRecord.names();
  // Does nothing when the record is already as wanted, so ONLINE can ask on each beat without
  // sending the hero again.
  if (records.contains(opHalloween::buff) == isChanged) return;
  if (isChanged)
    records[opHalloween::buff] = opHalloween::pet;
  else
    records.erase(opHalloween::buff);
  sendHero(session);
}

const RegisterFestival FESTIVAL(
    HALLOWEEN, +[](Session& session, const FestivalTime& time) {
      const Halloween& own = celebrated<Halloween>(session, time);
      const int all = givenByAll(session.realm, time), remain = std::max(ALL_CHOCOLATES - all, 0);
      G2C_FESTIVAL_HALLOWEEN message{.time = own.online,
                                     .allCount = all,
                                     .myCount = own.given,
                                     .canGetPrize = hasEarned(own),
                                     .remain = own.hasAllPrize ? 0 : remain,
                                     .canget = !remain,
                                     .buyprize = opHalloween::pumpkinPrice,
                                     .total = own.hasAllPrize ? 0 : ALL_CHOCOLATES,
                                     .beginTime = time.begin,
                                     .endTime = time.lastSecond(),
                                     .countedAt = session.realm.now()};
      // Grades are numbers from 1, so the list is as long as the highest one; a grade without a
      // recipe keeps an empty place.
      message.grades.resize(size_t(*std::ranges::max_element(opHalloween::grades)));
      const auto recipes = festivalRecipes(HALLOWEEN);
      for (size_t i = 0; i < std::min(recipes.size(), std::size(opHalloween::grades)); ++i)
        message.grades[size_t(opHalloween::grades[i] - 1)] = recipes[i].need;
      session.send(message);
    });

const Answer QUERY(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_QUERY&) { tellFestival(session, HALLOWEEN); });

// --- sweets

const Answer EXCHANGE(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_EXCHANGE& message) {
  const auto grade = std::ranges::find(opHalloween::grades, message.index);
  if (grade == std::end(opHalloween::grades)) return;
  // The client sends a grade, and its place in `opHalloween::grades` is the place of the recipe: a
  // grade found third makes recipe 3.
  const int recipe = int(grade - std::begin(opHalloween::grades)) + 1;
  if (!makeRecipe(session, HALLOWEEN, recipe)) return;
  const FestivalTime time = *festivalNow(session.realm, HALLOWEEN);
  const auto recipes = festivalRecipes(HALLOWEEN);
  for (const Prize& cost : recipes[size_t(recipe - 1)].need) {
    // A recipe may need other things too; just the chocolates count towards the two sums.
    if (cost.entry != CHOCOLATE) continue;
    celebrated<Halloween>(session, time).given += cost.count;
    giving(session.realm, time).given += cost.count;
  }
  tellFestival(session, HALLOWEEN);
});

const Answer BUY(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_BUY&) {
  if (celebrate(session, HALLOWEEN) && pay(session, {.diamonds = opHalloween::pumpkinPrice}))
    award(session, {{PUMPKIN, 1}});
});

const Answer ALL(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_EXCHANGE2&) {
  const auto time = celebrate(session, HALLOWEEN);
  if (!time || givenByAll(session.realm, *time) < ALL_CHOCOLATES) return;
  // Sets the flag and reads its old value in one step: the first claim sees false and goes on, a
  // later one is refused.
  if (std::exchange(celebrated<Halloween>(session, *time).hasAllPrize, true))
    return session.result(RESULT_FESTIVAL_TAKEN);
  award(session, opHalloween::forAll);
  tellFestival(session, HALLOWEEN);
});
// The reward for all is always reached before the end: those who live here give enough.
const RegisterFestivalPrize ALL_LEFT(
    HALLOWEEN, "earnedWithSweets", +[](Session&, Halloween& own) {
      return std::exchange(own.hasAllPrize, true) ? std::vector<Prize>() : opHalloween::forAll;
    });

// --- the haunted pumpkin

struct Content {
  int entry = 0, count = 1, weight = 1;
  FIELDS(entry, count, weight)
};
Prize drawContent(Realm& realm) {
  const auto& contents = tableRows<Content>("Activity/hauntedPumpkin.csv");
  const Content& drawn = drawnBy(contents, uint32_t(realm.random()));
  return {drawn.entry, drawn.count};
}

const ItemAction OPEN("hauntedPumpkin", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  // Comes first, so that nothing is drawn when it fails. The contents are given at any time of the
  // year; only the list of finders needs the festival.
  if (!spend(session, id, count)) return;
  std::vector<Prize> found;
  for (int i = 0; i < count; ++i) found.push_back(drawContent(session.realm));
  const auto time = festivalNow(session.realm, HALLOWEEN);
  const PersonRecord hero = heroRecord(session);
  for (const Prize& prize : found) {
    if (!time || prize.entry != PET_SOUL) continue;
    auto& finders = giving(session.realm, *time).found;
    finders.push_back({1, hero.roleId, hero.roleName, item.entry, PET_SOUL, session.realm.now()});
    if (finders.size() > SHOWN) finders.erase(finders.begin(), finders.end() - SHOWN);
  }
  award(session, summedUp(found));
});

// Now and then a stranger finds the pet, too.
const Answer RECORDS(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_PET&) {
  constexpr int64_t SELDOM = 5 * 3600;
  constexpr int FIRST = 36100;
  const auto time = celebrate(session, HALLOWEEN);
  if (!time) return;
  G2C_FESTIVAL_HALLOWEEN_PET message{giving(session.realm, *time).found};
  // Strangers are worked out for each request and added to the message, not to the shared list.
  // Eleven hours after the start, numbers 1 and 2 appear, with finds at 5 and 10 hours.
  for (int number = 1; time->begin + number * SELDOM <= session.realm.now(); ++number) {
    const Person finder = stranger(FIRST + number);
    message.records.push_back({1, finder.roleId, finder.roleName, PUMPKIN, PET_SOUL, time->begin + number * SELDOM});
  }
  // Sorted before it is cut, so that the newest 30 stay, whoever found them.
  std::ranges::sort(message.records, std::greater(), &G2C_FESTIVAL_HALLOWEEN_PET::Record::recordTime);
  message.records.resize(std::min(message.records.size(), SHOWN));
  session.send(message);
});

// --- another shape

const Answer BODY(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_BODY&) {
  const auto time = celebrate(session, HALLOWEEN);
  if (!time) return;
  Halloween& own = celebrated<Halloween>(session, *time);
  if (own.isChanged) return;
  // isNewDay also moves `own.day` to today, so it is asked only after the check above, when
  // nothing else can stop the change.
  if (!session.realm.isNewDay(own.day)) return session.result(RESULT_HALLOWEEN_TOMORROW);
  own.isChanged = true;
  own.online = 0;
  changeBody(session, true);
  tellFestival(session, HALLOWEEN);
});

const Answer BODY_REWARD(+[](Session& session, const C2G_FESTIVAL_HALLOWEEN_BODY_PRIZE&) {
  const auto time = celebrate(session, HALLOWEEN);
  if (!time) return;
  const Halloween& own = celebrated<Halloween>(session, *time);
  // Unchanged, but with today's date, means that the reward has been taken today. Whoever has not
  // changed today is refused below as too early.
  if (!own.isChanged && session.realm.isToday(own.day)) return session.result(RESULT_FESTIVAL_TAKEN);
  if (!hasEarned(own)) return session.result(RESULT_FESTIVAL_TOO_EARLY);
  celebrated<Halloween>(session, *time).isChanged = false;
  changeBody(session, false);
  award(session, opHalloween::forBody);
  tellFestival(session, HALLOWEEN);
});
const RegisterFestivalPrize BODY_LEFT(
    HALLOWEEN, "earnedWithPumpkin", +[](Session&, Halloween& own) {
      // Read before the flag is cleared, as hasEarned needs it. The flag goes even when too little
      // time has passed.
      const bool isDue = hasEarned(own);
      own.isChanged = false;
      return isDue ? opHalloween::forBody : std::vector<Prize>();
    });

const Beat ONLINE(+[](Session& session) {
  const int32_t passed = secondsOnline<Halloween>(session);
  const auto time = festivalNow(session.realm, HALLOWEEN);
  if (!time) return changeBody(session, false);
  Halloween& own = celebrated<Halloween>(session, *time);
  // `online` stands still while the hero has his own shape, and BODY starts it from 0 with the
  // next change.
  if (own.isChanged) own.online += passed;
});

}  // namespace
}  // namespace realm
