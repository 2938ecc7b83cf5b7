/*
 * Ends the heroes' stays in mines and deals with what follows: pay, mail, the list of losses and
 * the next holder. catchUpWithRelics looks for holds that are due and sends them into a raid or to
 * their natural end. A lost raid goes through robRelic, which closes the stay, notes the loss and
 * lets the thief in by occupyRelic. A filled account marks a hero who is still to be paid;
 * closeRelic empties it, so whoever needs it later copies it first.
 */
#include "realm/relicMine/Holders.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/mail/Mail.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/relicMine/Raids.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

using op = opRelicExploreConfig;

// Larger than any time on the clock, it keeps a loss alive in relicLossesOf until readRelicLosses
// gives it a real end.
constexpr int64_t UNREAD = std::numeric_limits<int64_t>::max();  // the end of what a hero has not heard of yet

// What the mine has yielded to a hero until then.
std::vector<Prize> haulOf(Session& hero, const RelicHold& hold, int64_t until) {
  const int level = hero.part<Hero>().level;
  std::vector<Prize> haul = relicBoxes(hold, level, until);
  if (const RelicOutput* output = getRelicConfigByTypeAndLv(relicTypeAt(hold.place.relicID), level)) {
    Prize made = relicProduce(*output, hold.produceType);
    made.count = int32_t(relicYield(*output, hold.produceType, hold.since, until, relicFeast(hero, hold, until)));
    if (made.count > 0) haul.insert(haul.begin(), made);
  }
  return summedUp(haul);
}

// The hero's time is over, and he gets all that the mine has yielded.
void exhaust(Realm& realm, RelicHold& hold) {
  const std::string account = hold.account;
  const RelicPlace place = hold.place;
  // The stay is paid up to hold.until and not up to now, so it makes no difference how late that
  // is noticed.
  sendMail(realm, account, MAIL_RELIC_DONE, {place.relicAreaID, place.relicID}, closeRelic(realm, hold, hold.until));
  tellHolder(realm, account, [place](Session& session) {
    session.result(RESULT_RELIC_DONE);
    tellRelic(session, place);
    tellOwnRelic(session);
  });
}

// Somebody of about the hero's level, another one each time. Nobody holds two mines, and the members of legions have
// their own to go to.
Person raiderOf(Realm& realm, const RelicHold& hold) {
  constexpr int TRIES = 12;
  std::mt19937 dice{newLuck(uint32_t(hold.nextRaid))};
  const int level = heroOf(realm, hold.account).level;
  const auto isFree = [&](const Person& person) {
    return !person.faction && mayMine(person) &&
           std::ranges::none_of(relicMines(realm).holds, [&](const RelicHold& other) {
             return other.who == person.roleId && other.until > hold.nextRaid;
           });
  };
  std::optional<Person> best;
  // Looks at twelve people at least and goes on until one of them is free. The nearest level wins,
  // and of equals the one found first: for a hero of level 50, somebody of 52 gives way to one of
  // 49, who stays when one of 51 comes.
  for (int i = 0; i < TRIES || !best; ++i) {
    const Person other = strangerWithLegion(realm, anyNumberAround(level, dice));
    if (isFree(other) && (!best || std::abs(other.level - level) < std::abs(best->level - level))) best = other;
  }
  return *best;
}

// Plays the raid that was due at hold.nextRaid. The holder fights on the left, so anything but a
// win of the left costs him the mine.
void raid(Realm& realm, RelicHold& hold) {
  Person raider = raiderOf(realm, hold);
  if (hold.isSought) {
    const size_t pets = defendersOf(realm, hold.who).brought.fighters.size();
    visitHero(realm, hold.who, [&](Session& hero) { raider.combateForce = raiderForce(hero, int(pets)); });
  }
  const int64_t time = hold.nextRaid;
  const BattleRecord fight = fightOut(musterRaid(realm, hold, raider));
  if (fight.winner() != FIGHT_LEFT) {
    // robRelic has the entry behind `hold` erased, so the place is copied and `hold` is not
    // touched afterwards.
    const RelicPlace place = hold.place;
    robRelic(realm, hold, raider, {fight.right.power, fight.left.power}, 1, time);
    return tellAllOfRelic(realm, place);
  }
  hold.nextRaid = nextRelicRaid(hold, time);
  tellHolder(realm, hold.account, [raider](Session& session) { session.result(RESULT_RELIC_HELD, {raider.roleName}); });
}

// A mine is held for as long as before.
const Corrected HELD(+[](RelicMines& mines, int64_t now) {
  for (RelicHold& hold : mines.holds) {
    // A stay that would begin in the future moves back as a whole and keeps its length: with since
    // 1000, until 15400 and now 400, all goes back by 600, to 400 and 14800. One that has begun
    // stays as it is.
    const int64_t ahead = std::max<int64_t>(hold.since - now, 0);
    for (int64_t* moment : {&hold.since, &hold.until, &hold.nextRaid}) *moment -= ahead;
  }
  for (RelicMines::Lock& lock : mines.locks) noLater(lock.until, now + mostSecondsOf(FIGHT_TYPE_RELIC));
  noLater(mines.settled, weekBegins(now));
});

const LetsGo HOLDERS(+[](RelicMines& mines, const LetsGo::IsGone& isGone) {
  std::erase_if(mines.holds, [&](const RelicHold& hold) { return isGone(hold.who); });
});

}  // namespace

RelicMines& relicMines(Realm& realm) { return realm.common().part<RelicMines>(); }

void tellOwnRelic(Session& session) {
  session.send(G2C_RELIC_MINE_MY{relicHoldOf(session.realm, heroId(session)).place});
}
void tellRelic(Session& session, const RelicPlace& place, bool isSought) {
  session.send(G2C_RELIC_MINE_INFO{relicRecord(session, place), isSought});
}

void tellAllOfRelic(Realm& realm, const RelicPlace& place, const Session* fights) {
  for (Session* player : realm.players)
    if (player != fights) tellRelic(*player, place);
}

// `say` may run after the caller has returned, so it must capture by value what it needs. A hero
// without a session hears nothing.
void tellHolder(Realm& realm, const std::string& account, const std::function<void(Session&)>& say) {
  if (Session* session = sessionOf(realm, account)) whenNotFighting(*session, say);
}

std::vector<LostRelic> relicLossesOf(Session& session) {
  std::vector<LostRelic> losses;
  fromValue(session.part<Hero>().saveRecord[RELIC_MINE_FAILED], losses);
  std::erase_if(losses, [&](const LostRelic& lost) { return lost.end <= session.realm.now(); });
  return losses;
}
void keepRelicLosses(Session& session, const std::vector<LostRelic>& losses) {
  session.part<Hero>().saveRecord.names()[RELIC_MINE_FAILED] = toValue(losses);
}

bool readRelicLosses(Session& session) {
  std::vector<LostRelic> losses = relicLossesOf(session);
  bool isNews = false;
  for (LostRelic& lost : losses) {
    if (lost.end != UNREAD) continue;
    lost.end = session.realm.now() + op::remember;
    lost.prize = !session.realm.isToday(session.part<RelicRevenge>().day);
    isNews = true;
  }
  if (isNews) keepRelicLosses(session, losses);
  return isNews;
}

// Closes a hero's time in a mine. Nobody is there from then on.
std::vector<Prize> closeRelic(Realm& realm, RelicHold& hold, int64_t until) {
  std::vector<Prize> haul;
  visitHero(realm, hold.who, [&](Session& hero) { haul = haulOf(hero, hold, until); });
  // This must come before the account is cleared: servedBy gives 0 for a hold without one, and the
  // legion would lose the time.
  serve(realm, hold, until);
  // The entry stays in the list with its new end, by which relicHoldAt turns away those who would
  // have come earlier.
  hold.until = until;
  hold.account.clear();
  return haul;
}

void occupyRelic(Realm& realm, RelicHold hold) {
  auto& holds = relicMines(realm).holds;
  // Somebody's time may have run out while others fought for his mine: nobody has paid him yet.
  for (RelicHold& old : holds)
    if (old.place == hold.place && !old.account.empty() && old.until <= hold.since) exhaust(realm, old);
  // One entry for each mine: the old one goes, whoever it belonged to.
  std::erase_if(holds, [&](const RelicHold& old) { return old.place == hold.place; });
  holds.push_back(std::move(hold));
}

int64_t nextRelicRaid(const RelicHold& hold, int64_t after) {
  constexpr int64_t LEAST = 3600, MORE = 3 * 3600;
  std::mt19937 dice{newLuck(uint32_t(after + hold.who))};
  // At least one hour and less than four after the later of the two moments. With `after` 10000
  // and safety until 12000, the raid falls between 15600 and 26399.
  return std::max(after, relicSafeUntil(hold.produceType, hold.since)) + LEAST + int64_t(dice() % MORE);
}

// A thief takes a hero's mine: the hero gets what it has brought, and finds it among his losses.
void robRelic(Realm& realm, RelicHold hold, const Person& thief, RelicForces forces, int produceType, int64_t time) {
  const std::string account = hold.account;
  const RelicTroop own = defendersOf(realm, hold.who);
  const std::vector<Prize> haul = closeRelic(realm, hold, time);
  visitHero(realm, hold.who, [&](Session& hero) {
    std::vector<LostRelic> losses = relicLossesOf(hero);
    std::erase_if(losses, [&](const LostRelic& lost) { return lost.place == hold.place; });
    losses.insert(losses.begin(), {.place = hold.place,
                                   .roleId = thief.roleId,
                                   .name = thief.roleName,
                                   .end = sessionOf(realm, account) ? realm.now() + op::remember : UNREAD,
                                   .prize = !realm.isToday(hero.part<RelicRevenge>().day),
                                   .relicType = relicTypeAt(hold.place.relicID),
                                   .body = thief.body,
                                   .level = thief.level,
                                   .force = forces.thief,
                                   .ownBody = own.leader.body,
                                   .ownForce = forces.holder});
    keepRelicLosses(hero, losses);
  });
  sendMail(realm, account, MAIL_RELIC_LOST, {thief.roleName, hold.place.relicAreaID, hold.place.relicID}, haul);
  // No account is noted here, so catchUpWithRelics passes this hold over and no legion is
  // credited. It counts from the theft: one at 10000 that lasts 14400 seconds is over at 24400,
  // even if all this is found out at 30000.
  occupyRelic(realm, {.place = hold.place,
                      .who = thief.roleId,
                      .produceType = produceType,
                      .since = time,
                      .until = time + lastsIn(hold.place)});
  tellHolder(realm, account, [name = thief.roleName, place = hold.place](Session& session) {
    session.result(RESULT_RELIC_LOST, {name});
    sendHero(session);
    tellRelic(session, place);
    tellOwnRelic(session);
  });
}

void catchUpWithRelics(Realm& realm) {
  const auto due = [&](const RelicHold& hold) {
    return !hold.account.empty() && std::min(hold.nextRaid, hold.until) <= realm.now() &&
           !relicMines(realm).isLocked(hold.place, realm.now());
  };
  auto& holds = relicMines(realm).holds;
  // Searches from the beginning after each step, because a lost raid moves the entries. Each step
  // also removes its own cause: the account is emptied, nextRaid moves on, or a hold without an
  // account takes the place.
  for (auto hold = std::ranges::find_if(holds, due); hold != holds.end(); hold = std::ranges::find_if(holds, due)) {
    // If both moments are the same, the time has run out and nobody attacks.
    hold->nextRaid < hold->until ? raid(realm, *hold) : exhaust(realm, *hold);
  }
}

}  // namespace realm
