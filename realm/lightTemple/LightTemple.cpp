// The temple of light as the realm plays it: statues go from hand to hand, until their time has come.

#include "game/net/LightTemple.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Every.h"
#include "realm/calendar/Calendar.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/item/Prizes.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "rules/LightTemple.h"

namespace realm {
namespace {

using op = opLightTemple;
// AROUND is how many residents a hero meets here. ROBBERS rolls against FOUND_AFTER, so a beat has
// one chance in 150 of bringing a robber.
constexpr int AROUND = 10, NEWS_EVERY = 3, FOUND_AFTER = 150;  // seconds, about

// Those who live here and were robbed. They hold nothing for the rest of that wave, whichever hero comes next.
struct Temple {
  static constexpr auto NAME = "templeOfLight";
  struct Robbed {
    int64_t id = 0;
    int64_t wave = 0;  // its beginning
    FIELDS(id, wave)
    bool operator==(const Robbed&) const = default;
  };
  std::vector<Robbed> robbed;
  FIELDS(robbed)

  void rob(const Robbed& victim) {
    // Entries of the victim's wave and of the one before it stay, older ones go: holdingsOf asks
    // only about the running wave, so the list stays short without a timer.
    std::erase_if(robbed, [&](const Robbed& each) { return each.wave < victim.wave - op::wave; });
    robbed.push_back(victim);
  }
};
Temple& temple(Realm& realm) { return realm.common().part<Temple>(); }
struct TempleOfHero {
  static constexpr auto NAME = "lightTemple";
  int64_t start = 0;
  // No wave has the number -1, so the first beat in a fresh opening counts as a new wave and
  // brings a statue, even in wave 0.
  int32_t wave = -1, blessing = 0;
  std::vector<TempleStatue> statues;
  std::vector<int64_t> beaten;  // by him, in this wave
  int64_t restsUntil = 0;
  FIELDS(start, wave, blessing, statues, beaten, restsUntil)
};
const Corrected TAKES(+[](TempleOfHero& own, int64_t now) {
  // A saved time may lie at most one full rest, or one full holding time, ahead of now.
  noLater(own.restsUntil, now + op::rest);
  for (TempleStatue& statue : own.statues) noLater(statue.until, now + (statue.big ? op::bigTakes : op::smallTakes));
});
// What each holder had when the player was told last.
struct Signs {
  explicit Signs(Session&) {}
  std::vector<TempleHolder> holders;
};
// Declared ahead because TEMPLE needs it as its handler, while its body asks in turn whether the
// hero is in TEMPLE.
void sendTemple(Session& session);
const Stay TEMPLE{.left = &sendTemple};

int64_t startNow(const Realm& realm) { return startNow(realm, calendarRow("SHENDIAN")); }  // 0: it is shut
// Counts from 0 and rounds down: one and a half wave lengths after the start it is wave 1. The
// result means something only while start is not 0.
int waveAt(const Realm& realm, int64_t start) { return int((realm.now() - start) / op::wave); }

TempleHolder holdingsOf(Session& player) {
  const auto& own = player.part<TempleOfHero>().statues;
  const auto big = int32_t(std::ranges::count(own, true, &TempleStatue::big));
  return {heroId(player), big, int32_t(own.size()) - big};
}
// Those who live here hold more or less, and new ones with each wave.
TempleHolder holdingsOf(Realm& realm, int64_t id, int64_t start, int wave) {
  // Players come first: what they hold is stored, so neither the dice nor the list of the robbed
  // applies to them.
  if (Session* player = sessionOf(realm, id)) return holdingsOf(*player);
  if (contains(temple(realm).robbed, Temple::Robbed{id, start + wave * op::wave})) return {id};
  // Nothing is stored for a resident who was not robbed. The seed depends on id, wave and opening
  // alone, so each call within a wave gives the same holdings, and a fight is for what sendTemple
  // showed.
  std::mt19937 dice(luckOf(uint32_t(id + wave * 7919), start));
  // One in four has a big statue, and there are 0 to 3 small ones besides. Braces are evaluated
  // from left to right, so the first roll decides the big one.
  return {id, dice() % 4 == 0, int32_t(dice() % 4)};
}

std::vector<Person> around(Session& session, int64_t start) {
  constexpr int ABOUT = 8;
  const int level = std::min(session.part<Hero>().level, TOP_LEVEL);
  // The seed is fixed for the whole opening, so sendTemple, meet, LIFE and ROBBERS find the same
  // residents without storing them. The hero's level matters too: when it rises, the list may
  // change.
  std::mt19937 dice(uint32_t(start / 60));
  std::vector<Person> people;
  // Draws until ten fit: with level at 60 they are from 52 to 68, and none is below op::level. For
  // a hero more than 8 levels below op::level nobody could fit and the loop would not end; ASK
  // turns such heroes away.
  while (people.size() < AROUND)
    if (Person person = stranger(anyNumberAround(level, dice));
        person.level >= op::level && std::abs(person.level - level) <= ABOUT)
      people.push_back(std::move(person));
  return people;
}

void sendTemple(Session& session) {
  const int64_t start = startNow(session.realm);
  G2C_LIGHT_TEMPLE temple{.inside = isIn(session, TEMPLE)};
  // While the temple is shut or the hero is outside, the client learns only the value of inside.
  // TEMPLE's left handler relies on this to tell him that he is out.
  if (!start || !temple.inside) return session.send(temple);
  const TempleOfHero& own = session.part<TempleOfHero>();
  const int wave = waveAt(session.realm, start);
  const auto players = playersHere(session);
  // The crowd is mostly for show: 45 minutes after the start, with two players here, it is 18 + 15
  // + 2 = 35.
  temple.players = 18 + int((session.realm.now() - start) / 60) % 30 + int(players.size());
  temple.blessing = own.blessing;
  temple.updateTime = start + (wave + 1) * op::wave;
  temple.end = start + op::lasts;
  temple.prizeInfoList = own.statues;
  for (const Person& person : around(session, start))
    temple.holders.push_back(holdingsOf(session.realm, person.roleId, start, wave));
  for (Session* player : players) temple.holders.push_back(holdingsOf(*player));
  // Keeps exactly what was sent, so that refusal can tell a holder who has been emptied since from
  // one who was shown with nothing.
  session.kept<Signs>().holders = temple.holders;
  session.send(temple);
}

// --- the fights

// What he has held long enough is his, whatever comes of the next fight.
std::vector<Prize> takeDue(Session& session, int64_t time) {
  std::vector<Prize> due;
  // The predicate also collects the prizes; erase_if calls it once for each statue, so none is
  // paid twice. A statue whose time is exactly now is due.
  std::erase_if(session.part<TempleOfHero>().statues, [&](const TempleStatue& statue) {
    if (statue.until > time) return false;
    due.push_back(statue.big ? Prize{STAR_STONE} : Prize{PET_BISCUIT, 3});
    return true;
  });
  return summedUp(due);
}

// They fight for what both held when they met. Of two players each settles in his own time, and no statue is both the
// winner's and the loser's.
using Stakes = std::array<TempleHolder, 2>;

FightResult settleTempleFight(Session& session, const BattleRecord& record, int64_t met, const Stakes& stakes) {
  TempleOfHero& own = session.part<TempleOfHero>();
  const BattleLeader& other = record.right;
  FightResult result;
  result.target = playerOf(other);
  const bool isResident = !isPlayer(session.realm, other.roleId);
  // Against a player only what was due when they met is paid out. A statue that fell due during
  // the fight is part of the stakes, and paying the loser for it would make it count for both. A
  // resident has no such claim, so there the present time decides.
  awardAfterFight(session, takeDue(session, isResident ? session.realm.now() : met));
  if (record.winner() == FIGHT_LEFT) {
    // The result is not tested for null: the opponent's id must be one of the two in stakes, as
    // fight sets them up.
    const TempleHolder& spoils = *findBy(stakes, &TempleHolder::id, other.roleId);
    // Rounds the meeting down to the beginning of its wave, the key that holdingsOf looks for. If
    // waves took 600 seconds, a meeting 750 after the start would give start + 600.
    if (isResident) temple(session.realm).rob({other.roleId, met - (met - own.start) % op::wave});
    // Won statues start their time anew, however long the loser had held them.
    const int64_t now = session.realm.now();
    for (int i = 0; i < spoils.big; ++i) own.statues.push_back({true, now + op::bigTakes});
    for (int i = 0; i < spoils.small; ++i) own.statues.push_back({false, now + op::smallTakes});
    result.pk.bigCount = spoils.big;
    result.pk.smallCount = spoils.small;
    if (!contains(own.beaten, other.roleId)) {  // nobody is blessed for the same win again
      own.beaten.push_back(other.roleId);
      own.blessing += op::blessing;
    }
    // A full blessing turns into one big statue and starts again from 0; what exceeds 100 is not
    // carried over.
    if (own.blessing >= 100) {
      own.blessing = 0;
      own.statues.push_back({true, now + op::bigTakes});
    }
  } else {
    // The loser gives up all that takeDue has left him. The counts go down, so two big statues and
    // a small one show as -2 and -1.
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

void fight(Session& session, int64_t id, bool attacks, Session* rival = nullptr) {
  Realm& realm = session.realm;
  const int64_t start = startNow(realm), self = heroId(session);
  const int wave = waveAt(realm, start);
  BattleRecord record = musterPlayer(realm, self, BattleQueueType::Campaign);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  opposeAsMet(realm, record, id, BattleQueueType::Campaign, attacks);
  // Both sides are counted at the same moment, before the fight, and the copy travels with it to
  // settleTempleFight. Later changes to either holder do not alter what is won.
  const Stakes stakes{holdingsOf(realm, self, start, wave), holdingsOf(realm, id, start, wave)};
  beginFight(session, rival, std::move(record), noting(&settleTempleFight, realm.now(), stakes), start + op::lasts);
}

// Why the hero would fight somebody in vain, or cannot; 0: he may.
int refusal(Session& session, int64_t id, Session* rival) {
  const int64_t now = session.realm.now(), start = startNow(session.realm);
  if (rival && rival->part<TempleOfHero>().restsUntil > now) return RESULT_CHAOS_SAFE;
  // A player can be met again once he is free, a resident not while foughtHere still lists him.
  if (rival ? isBusy(*rival) : foughtHere(session).contains(id)) return RESULT_CHAOS_BUSY;
  const TempleHolder holds = holdingsOf(session.realm, id, start, waveAt(session.realm, start));
  const TempleHolder* sign = findBy(session.kept<Signs>().holders, &TempleHolder::id, id);
  // Only a change for the worse is refused: shown with one big statue and now without any, he was
  // robbed. Somebody shown with nothing may be fought, for the blessing alone.
  return sign && sign->big + sign->small && !holds.big && !holds.small ? RESULT_TEMPLE_ROBBED : 0;
}

void meet(Session& session, int64_t id) {
  const int64_t start = startNow(session.realm);
  const auto there = start ? around(session, start) : std::vector<Person>();
  const Person* resident = findBy(there, &Person::roleId, id);
  Session* rival = sessionOf(session.realm, id);
  if (rival == &session) return;
  // Past this line there is a rival on the same map or a resident from the list, so the name below
  // can be read from one of them.
  if (rival ? mapOf(*rival) != mapOf(session) : !resident) return session.result(RESULT_WAR_GONE);
  if (const int64_t rest = session.part<TempleOfHero>().restsUntil - session.realm.now(); rest > 0)
    return session.result(RESULT_BOSS_DOWN, {std::to_string(rest)});
  const int why = refusal(session, id, rival);
  if (!why) return fight(session, id, true, rival);
  session.result(why, {rival ? rival->part<Hero>().name : resident->roleName});
  // Also renews Signs. After RESULT_TEMPLE_ROBBED the hero knows that nothing is left there, and
  // his next try is no longer refused for that.
  sendTemple(session);
}

const MapLife LIFE(
    op::map,
    [](Session& session, std::vector<MapPerson>& there) {
      const int64_t start = startNow(session.realm);
      if (!start) return;
      int place = 0;
      for (Session* player : playersHere(session)) {
        there.push_back(standing(*player, 500, 580));
        there.back().waits = player->part<TempleOfHero>().restsUntil <= session.realm.now();
      }
      const std::multiset<int64_t> fought = foughtHere(session);
      for (const Person& person : around(session, start)) {
        // Two rows of five, the second shifted, with every other place in a row lower. Place 6
        // stands at x = 200 + 200 + 60 = 460 and y = 470 + 170 + 340 = 980.
        there.push_back({.id = person.roleId,
                         .name = person.roleName,
                         .art = person.body,
                         .level = person.level,
                         .status = fought.contains(person.roleId) ? STATUS_TYPE_FIGHT : 0,
                         .x = 200 + place % 5 * 200 + place / 5 * 60,  // so that each name can be read
                         .y = 470 + place % 5 % 2 * 170 + place / 5 * 340,
                         .waits = true});
        ++place;
      }
    },
    &meet);

const Answer ASK(+[](Session& session, const C2G_LIGHT_TEMPLE& message) {
  // Comes before the other checks, so that a hero can leave whatever the hour or his level.
  if (message.ask == TEMPLE_LEAVE) return leaveStay(session, TEMPLE);
  const int64_t start = startNow(session.realm);
  if (!start) return session.result(RESULT_BOSS_CLOSED);
  if (session.part<Hero>().level < op::level) return session.result(RESULT_TEMPLE_LEVEL);
  if (!enterStay(session, TEMPLE, op::map)) return;
  TempleOfHero& own = session.part<TempleOfHero>();
  if (own.start != start) {
    // Everything else falls back to its default: statues not yet due, blessing, beaten and rest do
    // not outlast an opening.
    own = {.start = start};
    session.result(RESULT_TEMPLE_SIGNS);
  }
  sendTemple(session);
});

// What he has held long enough is his, also when he has gone home meanwhile.
const Beat LIVE(+[](Session& session) {
  TempleOfHero& own = session.part<TempleOfHero>();
  const int64_t now = session.realm.now(), start = startNow(session.realm);
  // Paying out must wait for settleTempleFight, which decides by the time of the meeting what was
  // still at stake.
  if (isFighting(session)) return;
  const std::vector<Prize> kept = takeDue(session, now);
  if (!kept.empty()) award(session, kept);
  if (!isIn(session, TEMPLE)) return;
  if (!start) {
    session.result(RESULT_INSTANCE_SHUT);
    return leaveStay(session, TEMPLE);
  }
  // Waves that he missed bring nothing: here in wave 0 and again in wave 3, he gets one statue on
  // his return.
  if (const int wave = waveAt(session.realm, start); becomes(own.wave, wave)) {
    own.statues.push_back({false, now + op::smallTakes});  // for everybody who is there
    own.beaten.clear();
  }
  if (!kept.empty() || isTimeFor(session, NEWS_EVERY)) sendTemple(session);
});

// Now and then somebody who lives here has seen what he holds. It is as safe behind an open result as elsewhere: not at
// all.
const Beat ROBBERS(+[](Session& session) {
  const TempleOfHero& own = session.part<TempleOfHero>();
  const int64_t start = startNow(session.realm);
  if (!start || !isIn(session, TEMPLE) || isBusy(session)) return;
  // The dice come last, so they are rolled only for a hero who has something to lose and is not
  // resting.
  if (own.statues.empty() || own.restsUntil > session.realm.now() || session.realm.random() % FOUND_AFTER) return;
  const auto there = around(session, start);
  const Person& robber = there[session.realm.random() % there.size()];
  if (foughtHere(session).contains(robber.roleId)) return;
  session.result(RESULT_CHAOS_ATTACKED, {robber.roleName});
  fight(session, robber.roleId, false);
});

}  // namespace
}  // namespace realm
