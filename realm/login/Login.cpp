#include <numeric>
#include <vector>

#include "engine/files/Files.h"
#include "game/net/Build.h"
#include "game/net/ServerTime.h"
#include "launch/Build.h"
#include "realm/Days.h"
#include "realm/Pause.h"
#include "realm/Secrets.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/fight/Fight.h"
#include "realm/login/Door.h"
#include "realm/login/Queue.h"
#include "realm/pay/Pay.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/FirstDay.h"
#include "realm/role/Hero.h"
#include "rules/Names.h"

namespace realm {
namespace {

constexpr size_t LONGEST_ACCOUNT = 4 * ACCOUNT_LENGTH_LIMIT;  // bytes: in any script, and named by any platform

void sendRoles(Session& session) {
  const Hero& hero = session.part<Hero>();
  G2C_ROLE_LIST list;
  if (!hero.name.empty()) list.roles.push_back({hero.name, hero.level, hero.model});
  session.send(list);
}

// An account belongs to whoever first came to it with a secret, and this is its hash. While it has none, only somebody
// whom the host has invited may come.
struct Key {
  static constexpr auto NAME = "key";
  std::string hash;
  FIELDS(hash)
};

bool opens(const std::string& secret, Key& key) {
  const std::string hash = secret.empty() ? "" : engine::sha256(secret);
  if (key.hash.empty()) key.hash = hash;
  return key.hash == hash;
}

// Whoever has no hero yet is known to his own connection alone: names that somebody only types fill no realm.
struct Newcomer {
  explicit Newcomer(Session&) {}
  Account account;
};

struct PlaceInQueue {
  explicit PlaceInQueue(Session&) {}
  int32_t told = 0;
};

const Answer LOGIN(
    +[](Session& session, const C2G_LOGIN& message) {
      if (message.account.empty()) return session.result(RESULT_NAME_BAD);
      Realm& realm = session.realm;
      if (realm.players.contains(&session)) return;  // this player is in the game, and what he does is of that account
      const std::string name = accountBehind(realm, message.account);
      const bool isKnown = realm.accounts().contains(name);
      if (!isKnown && message.account.size() > LONGEST_ACCOUNT) return session.result(RESULT_NAME_BAD);
      if (!isKnown) session.kept<Newcomer>().account = {};
      Account& account = isKnown ? realm.account(name) : session.kept<Newcomer>().account;
      if (isOut(session, account)) return session.result(RESULT_PUT_OUT);
      Key& key = account.part<Key>();
      if (key.hash.empty() && !isInvited(session)) return session.result(RESULT_NOT_INVITED, {message.account});
      if (!opens(message.secret, key)) return session.result(RESULT_ACCOUNT_TAKEN);
      std::erase(realm.queue, &session);
      session.name = name;
      session.account = &account;
      session.send(G2C_BUILD{BUILD});
      sendRoles(session);
      // Whoever is new here has lost nothing, and whoever has played since knows it.
      const bool hasLost = isKnown || realm.loss == RESULT_DAMAGED_ACCOUNTS;
      if (realm.loss && hasLost && !realm.leftAt.contains(session.name)) session.result(realm.loss);
    },
    Heard::AT_ONCE);

// Others know a hero by his number alone. Whoever shared it would read his letters and speak for him, and account names
// can be made to fit.
bool hasOwnNumber(Realm& realm, const std::string& account) {
  constexpr int64_t FIRST = 1'000'000'000;  // those below are for everybody who is no player
  const int64_t number = heroIdOf(account);
  return number >= FIRST && std::ranges::none_of(realm.accounts(), [&](const auto& other) {
           return other.first != account && heroIdOf(other.first) == number;
         });
}

// Heroes never go. Nobody makes so many but to fill the disk.
bool mayBegin(Session& session) {
  constexpr size_t A_DAY = 200;  // from one address, where a whole school may play
  if (session.from.empty()) return true;
  std::vector<int64_t>& begun = session.realm.begunFrom[session.from];
  std::erase_if(begun, [&](int64_t at) { return at <= session.realm.seconds() - DAY; });
  if (begun.size() >= A_DAY) return session.result(RESULT_HEROES_TOO_MANY), false;
  begun.push_back(session.realm.seconds());
  return true;
}

// A hero who was made while the clock had forgotten the year would have no first week.
struct Birth {
  static constexpr auto NAME = "birth";
  bool isUnknown = false;
  FIELDS(isUnknown)
};
bool knowsBirthday(const Realm& realm) { return realm.knowsTime() && !realm.guesses; }
const Beat BORN(+[](Session& session) {
  if (!knowsBirthday(session.realm) || !std::exchange(session.part<Birth>().isUnknown, false)) return;
  session.part<Hero>().createTime = session.realm.now();
  session.part<FirstDay>().day = session.realm.today();
  sendHero(session);
});

const Answer CREATE(
    +[](Session& session, const C2G_CREATE_ROLE& message) {
      if (!session.part<Hero>().name.empty()) return session.result(RESULT_NAME_TAKEN);
      const std::string name(trimmed(message.name));
      if (!mayBeCalled(session, name)) return;
      if (!hasOwnNumber(session.realm, session.name)) return session.result(RESULT_ACCOUNT_TAKEN);
      if (!isInvited(session)) return session.result(RESULT_NOT_INVITED, {session.name});  // any more
      if (isOut(session, *session.account)) return session.result(RESULT_PUT_OUT);
      if (!mayBegin(session)) return;
      Account& account = session.realm.account(session.name);
      Hero& hero = account.part<Hero>();
      if (!hero.name.empty()) return session.result(RESULT_ACCOUNT_TAKEN);  // another connection was faster
      if (!session.realm.isAwake) letGo(session.realm);
      account.part<Key>() = session.part<Key>();
      session.account = &account;
      hero.name = name;
      hero.model = message.model;
      hero.createTime = session.realm.now();
      account.part<Birth>().isUnknown = !knowsBirthday(session.realm);
      noteOrigin(session);
      sendRoles(session);
    },
    Heard::AFTER_LOGIN);

// Who has just gone keeps his place for a moment, and is let in though somebody else has come meanwhile: his connection
// may have broken, and the way to a contest of all servers, and home from it, leads through this door as well.
struct Place {
  explicit Place(Session&) {}
  bool isTaken = false;
};
const Farewell GOES(+[](Session& session) {
  if (session.kept<Place>().isTaken) session.realm.leftAt[session.name] = session.realm.seconds();
});

// An account is played once at a time: the newest connection takes it over.
void endOthers(Session& session) {
  for (Session* other : here(session.realm))
    if (other != &session && other->name == session.name) {
      other->send(G2C_LOGIN_ELSEWHERE{});
      other->end();
    }
}

struct TimeTold {
  explicit TimeTold(Session&) {}
  G2C_SERVER_TIME last;
};

void tellTime(Session& session) {
  session.kept<TimeTold>().last = {session.realm.now(), int32_t(session.realm.localTime().tm_gmtoff)};
  session.send(session.kept<TimeTold>().last);
}

std::vector<ClockChange> clockChanges(int64_t now) {
  constexpr int64_t YEAR = 366 * DAY;
  const auto zoneAt = [](int64_t time) { return int32_t(localTimeAt(time).tm_gmtoff); };
  std::vector<ClockChange> changes{{now - YEAR, zoneAt(now - YEAR)}};
  for (int64_t day = now - YEAR; day < now + YEAR; day += DAY) {
    const int32_t zone = changes.back().zone;
    int64_t before = day, after = day + DAY;
    if (zoneAt(after) == zone) continue;
    while (after - before > 1) {
      const int64_t middle = std::midpoint(before, after);
      (zoneAt(middle) == zone ? before : after) = middle;
    }
    changes.push_back({after, zoneAt(after)});
  }
  return changes;
}

void tellZones(Session& session) { session.send(G2C_SERVER_ZONES{clockChanges(session.realm.now())}); }

void begin(Session& session) {
  beginToPlay(session.realm);
  keepSecret(session.realm);
  endOthers(session);
  FightCost::giveBack(session);
  std::erase(session.realm.queue, &session);
  session.realm.players.insert(&session);
  session.kept<Place>().isTaken = true;
  teachHero(session, 0);  // his level may need less than when he left, and so may VIP levels
  raiseVip(session.part<Hero>());
  sendHero(session);
  liveOn(session.realm);                               // before the hero meets anybody
  session.run("welcome", [&] { comeBack(session); });  // before he rests
  for (const Unasked& greet : Welcome::all()) session.run(greet.name, [&] { greet.run(session); });
  tellTime(session);
  tellZones(session);
  session.send(G2C_ENTER_GAME{session.realm.now()});
  if (!session.realm.isSaved) session.result(RESULT_NOT_SAVED);
}

// Whoever comes back before he was missed has his place still.
const Answer ENTER(
    +[](Session& session, const C2G_ENTER_GAME&) {
      Realm& realm = session.realm;
      if (session.part<Hero>().name.empty()) return;
      if (isOut(session, *session.account)) return session.result(RESULT_PUT_OUT);
      const auto isHis = [&](const Session* player) { return player->name == session.name; };
      if (std::ranges::any_of(realm.players, isHis) || hasJustGone(session.realm, session.name)) return begin(session);
      if (contains(realm.queue, &session)) return;
      const auto place = std::ranges::find_if(realm.queue, isHis) - realm.queue.begin();
      endOthers(session);  // the player waits where he has waited
      realm.queue.insert(realm.queue.begin() + place, &session);
      session.kept<PlaceInQueue>().told = 0;
      letIn(realm);
    },
    Heard::AFTER_LOGIN);

// All that ends or begins is told by this realm's clock, and that may be set, as the player's may. A client follows one
// that goes back when it hears of it twice.
const Beat TIME(+[](Session& session) {
  constexpr int64_t EVERY = 20;  // seconds
  const int64_t now = session.realm.now();
  const G2C_SERVER_TIME& told = session.kept<TimeTold>().last;
  const bool isSameZone = told.zone == session.realm.localTime().tm_gmtoff;  // summer time begins and ends
  if (now < told.serverTime) sendHero(session);  // what he waits for has been put right, too
  if (now < told.serverTime || now >= told.serverTime + EVERY || !isSameZone) tellTime(session);
  if (!isSameZone) tellZones(session);
});

}  // namespace

void letIn(Realm& realm) {
  while (!realm.queue.empty() && (!realm.room || realm.players.size() < realm.room)) begin(*realm.queue.front());
  for (size_t i = 0; i < realm.queue.size(); ++i) {
    Session& waiting = *realm.queue[i];
    const int32_t pos = int32_t(i) + 1;
    if (becomes(waiting.kept<PlaceInQueue>().told, pos)) waiting.send(G2C_LOGIN_QUEUE{pos});
  }
}

}  // namespace realm
