// The temple of light as the realm plays it: statues go from hand to hand, until their time has come.

#include "game/net/LightTemple.h"

#include <algorithm>

#include "realm/calendar/Calendar.h"
#include "realm/fight/Fight.h"
#include "realm/item/Prizes.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/LightTemple.h"
#include "rules/Tables.h"

namespace realm {
namespace {

using op = opLightTemple;
constexpr int AROUND = 10, NEWS_EVERY = 3;

struct TempleOfHero {
  static constexpr auto NAME = "lightTemple";
  int64_t start = 0;
  int32_t wave = -1, blessing = 0;
  std::vector<TempleStatue> statues;
  std::vector<int64_t> beaten;  // by him, in this wave
  int64_t restsUntil = 0;
  FIELDS(start, wave, blessing, statues, beaten, restsUntil)
};
// While he is connected.
struct Visit {
  explicit Visit(Session&) {}
  bool told = false;  // that he is there
};
bool isInside(Session& session) { return mapOf(session) == op::map; }

int64_t startNow(const Realm& realm) { return startNow(realm, calendarRow("SHENDIAN")); }  // 0: it is shut
int waveAt(const Realm& realm, int64_t start) { return int((realm.now() - start) / op::wave); }

// Others hold more or less, and new ones with each wave.
TempleHolder holdingsOf(Session& session, const Person& person, int wave) {
  if (contains(session.part<TempleOfHero>().beaten, person.roleId)) return {person.roleId};
  std::mt19937 dice(uint32_t(person.roleId + wave * 7919));
  return {person.roleId, dice() % 4 == 0, int32_t(dice() % 4)};
}

std::vector<Person> around(Session& session, int64_t start) {
  constexpr int NUMBERS = 900'000, ABOUT = 8, HIGHEST = 60;
  const int level = std::min(session.part<Hero>().level, HIGHEST);
  std::mt19937 dice(uint32_t(start / 60));
  std::vector<Person> people;
  while (people.size() < AROUND)
    if (Person person = stranger(int(dice() % NUMBERS)); std::abs(person.level - level) <= ABOUT)
      people.push_back(std::move(person));
  return people;
}

void sendTemple(Session& session) {
  const int64_t start = startNow(session.realm);
  G2C_LIGHT_TEMPLE temple{.inside = isInside(session)};
  session.kept<Visit>().told = temple.inside;
  if (!start || !temple.inside) return session.send(temple);
  const TempleOfHero& own = session.part<TempleOfHero>();
  const int wave = waveAt(session.realm, start);
  temple.players = 18 + int((session.realm.now() - start) / 60) % 30;
  temple.blessing = own.blessing;
  temple.updateTime = start + (wave + 1) * op::wave;
  temple.end = start + op::lasts;
  temple.prizeInfoList = own.statues;
  for (const Person& person : around(session, start)) temple.holders.push_back(holdingsOf(session, person, wave));
  session.send(temple);
}

void leave(Session& session) {
  if (isInside(session)) leaveMap(session);
  sendTemple(session);
}

// --- the fights

FightResult settle(Session& session, const BattleRecord& record) {
  TempleOfHero& own = session.part<TempleOfHero>();
  const int wave = waveAt(session.realm, own.start);
  const BattleLeader& other = record.right;
  FightResult result;
  result.target = playerOf(other);
  if (record.winner() == FIGHT_LEFT) {
    const auto person = personOf(session.realm, other.roleId);
    const TempleHolder spoils = person ? holdingsOf(session, *person, wave) : TempleHolder{};
    const int64_t now = session.realm.now();
    for (int i = 0; i < spoils.big; ++i) own.statues.push_back({true, now + op::bigTakes});
    for (int i = 0; i < spoils.small; ++i) own.statues.push_back({false, now + op::smallTakes});
    result.pk.bigCount = spoils.big;
    result.pk.smallCount = spoils.small;
    if (!contains(own.beaten, other.roleId)) {  // nobody is blessed for the same win again
      own.beaten.push_back(other.roleId);
      own.blessing += op::blessing;
    }
    if (own.blessing >= 100) {
      own.blessing = 0;
      own.statues.push_back({true, now + op::bigTakes});
    }
  } else {
    for (const TempleStatue& statue : std::exchange(own.statues, {}))
      --(statue.big ? result.pk.bigCount : result.pk.smallCount);
    own.restsUntil = session.realm.now() + op::rest;
  }
  afterFight(session).push_back([](Session& player) {
    sendTemple(player);
    sendPeople(player);
  });
  return result;
}

const MapLife LIFE(
    op::map,
    [](Session& session, std::vector<MapPerson>& there) {
      const int64_t start = startNow(session.realm);
      if (!start) return;
      int place = 0;
      for (const Person& person : around(session, start)) {
        there.push_back({.id = person.roleId,
                         .name = person.roleName,
                         .art = person.body,
                         .level = person.level,
                         .x = 200 + place * 317 % 880,
                         .y = 480 + place * 193 % 620,
                         .waits = true});
        ++place;
      }
    },
    [](Session& session, int64_t id) {
      const int64_t start = startNow(session.realm);
      const auto there = start ? around(session, start) : std::vector<Person>();
      const Person* person = findBy(there, &Person::roleId, id);
      if (!person) return;
      if (session.part<TempleOfHero>().restsUntil > session.realm.now()) return session.result(RESULT_BOSS_DOWN);
      BattleRecord record = musterHero(session, FIGHT_TYPE_PK, BattleQueueType::Campaign);
      if (!record.left.power) return session.result(RESULT_NO_LINEUP);
      musterPerson(record, FIGHT_RIGHT, *person);
      beginFight(session, std::move(record), &settle);
    });

const Answer ASK(+[](Session& session, const C2G_LIGHT_TEMPLE& message) {
  if (message.ask == TEMPLE_LEAVE) return leave(session);
  const int64_t start = startNow(session.realm);
  if (!start) return session.result(RESULT_BOSS_CLOSED);
  if (session.part<Hero>().level < op::level) return session.result(RESULT_TEMPLE_LEVEL);
  if (isInside(session)) return sendTemple(session);
  if (mapOf(session) != MapConfig::TOWN || isFighting(session)) return session.result(RESULT_WAR_ELSEWHERE);
  TempleOfHero& own = session.part<TempleOfHero>();
  if (own.start != start) own = {.start = start};
  enterMap(session, op::map);
  sendTemple(session);
});

// What he has held long enough is his, also when he has gone home meanwhile.
const Beat LIVE(+[](Session& session) {
  TempleOfHero& own = session.part<TempleOfHero>();
  const int64_t now = session.realm.now(), start = startNow(session.realm);
  if (isFighting(session)) return;
  std::vector<Prize> kept;
  std::erase_if(own.statues, [&](const TempleStatue& statue) {
    if (statue.until > now) return false;
    kept.push_back(statue.big ? Prize{STAR_STONE} : Prize{PET_BISCUIT, 3});
    return true;
  });
  if (!kept.empty()) award(session, summedUp(kept));
  if (!isInside(session)) return session.kept<Visit>().told ? sendTemple(session) : void();
  if (!start) return leave(session);
  if (const int wave = waveAt(session.realm, start); becomes(own.wave, wave)) {
    own.statues.push_back({false, now + op::smallTakes});  // for everybody who is there
    own.beaten.clear();
  }
  if (!kept.empty() || now % NEWS_EVERY == 0) sendTemple(session);
});

}  // namespace
}  // namespace realm
