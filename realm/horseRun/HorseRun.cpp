// The mount race as the realm runs it: those who sign up ride, and others fill the field.

#include "game/net/HorseRun.h"

#include <algorithm>

#include "realm/ByBeat.h"
#include "realm/calendar/Calendar.h"
#include "realm/calendar/HeldAgain.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/friend/Room.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/Mounts.h"

namespace realm {
namespace {

using op = opHorseRun;
constexpr auto CALENDAR = "HORSERACING";

struct RacerOfAccount {
  std::string account;
  int32_t mount = 1;
  std::vector<int32_t> skills;
  std::string origin;  // whence he has signed up
  FIELDS(account, mount, skills, origin)
};
struct Stake {
  std::string account;
  int64_t racer = 0;
  FIELDS(account, racer)
};
// One object in the realm's common part serves sign-up, betting, race and result, and raceNow
// moves it on by the clock. What is empty tells how far it has come: no field means that nobody is
// chosen yet, no riders mean that the race has not begun, and a start of 0 means that no date is
// set.
struct Race {
  static constexpr auto NAME = "horseRun";
  int64_t start = 0;
  std::vector<RacerOfAccount> heroes;
  std::vector<Stake> stakes;
  std::vector<int64_t> field;  // who rides
  HorseRace race;
  std::vector<int64_t> last;  // the order of the one before
  FIELDS(start, heroes, stakes, field, race, last)
};
struct Watch {
  explicit Watch(Session&) {}
  bool on = false;
  HorseState told;
};
void sendState(Session& session);
const Stay ON_TRACK{.left = &sendState};

// Others ride what their level has brought them.
std::vector<int32_t> mountsOf(Realm& realm, int64_t id) { return mountsAt(std::max(personOf(realm, id)->level, 20)); }

void fillField(Race& race) {
  constexpr int NUMBERS = 900'000;
  for (const RacerOfAccount& hero : race.heroes)
    if (race.field.size() < op::racers) race.field.push_back(heroIdOf(hero.account));
  // The draw hangs on the start alone, so a field cleared and filled again for the same start
  // draws the same numbers in the same order. If a hero has dropped out, one more stranger joins
  // at the end, and giveBackStakes can leave the bets on the others as they are.
  std::mt19937 dice(uint32_t(race.start / 60));
  while (race.field.size() < op::racers)
    if (const Person person = stranger(int(dice() % NUMBERS)); person.level >= op::limitLevel)
      race.field.push_back(person.roleId);
}

void begin(Realm& realm, Race& race) {
  race.race = {};
  // Gives 1 to 1,000,000, never 0: ride takes 1 away before it goes on from the seed.
  race.race.seed = 1 + int32_t(realm.random() % 1'000'000);
  for (const int64_t id : race.field) {
    const auto person = personOf(realm, id);
    if (!person) continue;
    const RacerOfAccount* hero = findBy(race.heroes, &RacerOfAccount::account, accountOf(realm, id));
    const auto mounts = mountsOf(realm, id);
    // Without a choice of his own a rider gets what horseSkillsAllowed grants out of skills 1 to 5
    // for his number of mounts.
    std::vector<int32_t> skills = horseSkillsAllowed({1, 2, 3, 4, 5}, int(mounts.size()));
    if (hero && !hero->skills.empty()) skills = hero->skills;
    race.race.add(
        {.id = id, .name = person->roleName, .body = person->body, .mount = hero ? hero->mount : mounts.back()},
        skills);
  }
}

// Others bet too, most of them on a good mount.
int bettorsOn(Realm& realm, int64_t racer) { return 6 + 3 * mountsOf(realm, racer).back(); }

// Invented bettors count like players. With two riders whose last mounts are 1 and 3 there are 9
// and 15 of them; one player's bet on the first makes 25 stakes, of which 10 were right, so each
// gets 25 * stake / 10, or two and a half stakes. Multiplying first keeps that half.
int64_t shareOf(Realm& realm, const Race& race, int64_t racer) {  // those who were right share all stakes
  int64_t all = int64_t(race.stakes.size());
  for (const int64_t id : race.field) all += bettorsOn(realm, id);
  return all * op::stake / (bettorsOn(realm, racer) + std::ranges::count(race.stakes, racer, &Stake::racer));
}

void end(Realm& realm, Race& race) {
  std::vector<int64_t> order;
  for (const HorseRace::Rider* rider : race.race.order()) order.push_back(rider->id);
  for (const RacerOfAccount& hero : race.heroes) {
    const auto place = size_t(std::ranges::find(order, heroIdOf(hero.account)) - order.begin());
    if (place >= order.size()) continue;
    realm.account(hero.account).part<Bag>().earn(HORSE_POINTS, op::scores[place]);
    // The prize falls evenly with the place: of six riders the first has a worth of 6, so 24,000
    // coins and 30 diamonds, and the last a worth of 1, so 4,000 and 5.
    const int worth = int(order.size() - place);
    sendMail(realm, hero.account, MAIL_RACE, {int64_t(place) + 1, op::scores[place]},
             {{COINS, 4000 * worth}, {DIAMONDS, 5 * worth}, {place == 0 ? STAR_STONE : CHEST, place == 0 ? 3 : 1}});
  }
  const auto winner = order.empty() ? std::nullopt : personOf(realm, order.front());
  for (const Stake& stake : race.stakes)
    if (winner && stake.racer == winner->roleId)
      sendMail(realm, stake.account, MAIL_RACE_BET_WON, {winner->roleName},
               {{COINS, int32_t(shareOf(realm, race, stake.racer))}});
    else
      sendMail(realm, stake.account, MAIL_RACE_BET_LOST, {winner ? winner->roleName : "?"});
  // Must come last, since shareOf still needs the stakes and the field. It also puts start back to
  // 0, so raceNow sets the next one right after.
  race = {.last = order};
}

// A rider who looks on decides himself what he uses; else his mount does.
void mount(Realm& realm, Race& race) {
  for (const RacerOfAccount& hero : race.heroes) {
    Session* player = sessionOf(realm, hero.account);
    // Before the start there are no riders, so nothing changes. raceNow calls this before it
    // steps, so the seconds it catches up on follow where the player is now.
    if (HorseRace::Rider* rider = findBy(race.race.riders, &HorseRace::Rider::id, heroIdOf(hero.account)))
      rider->rides = !player || !isIn(*player, ON_TRACK);
  }
}

// Whoever has bet on somebody who does not ride can bet again.
void giveBackStakes(Realm& realm, Race& race) {
  // The old list is taken out whole so that the kept bets can go back into race.stakes during the
  // loop. With an empty field no bet matches and all are paid back; raceNow and takeBack rely on
  // that.
  for (const Stake& stake : std::exchange(race.stakes, {}))
    if (contains(race.field, stake.racer))
      race.stakes.push_back(stake);
    else
      sendMail(realm, stake.account, MAIL_BET_BACK, {}, {{COINS, op::stake}});
}

// Until the race begins, somebody else rides for whoever is gone.
const LetsGo RIDERS_AND_BETTORS(+[](Race& race, const LetsGo::IsGone& isGone) {
  const auto isHis = [&](const auto& entry) { return isGone(heroIdOf(entry.account)); };
  std::erase_if(race.heroes, isHis);
  std::erase_if(race.stakes, isHis);
  // Clearing the field makes raceNow draw it anew and pay back the bets on those who no longer
  // ride. Once there are riders the field stays, for the race has begun with them.
  if (race.race.riders.empty() && std::ranges::any_of(race.field, isGone)) race.field.clear();
});

bool hasPlaces(const Race& race) { return race.heroes.size() < op::racers; }

// The race was held while the clock was ahead. Now it is as it was before, with all who have signed up since.
void takeBack(Realm& realm, Race& race, const engine::Value& before) {
  // Another start means that the bets held now belong to another race, so they are paid back. With
  // the same start the kept state brings its own stakes back.
  if (before["start"] != engine::Value(race.start)) {
    race.field.clear();
    giveBackStakes(realm, race);
  }
  const std::vector<RacerOfAccount> since = std::move(race.heroes);
  fromValue(before, race);
  if (realm.now() >= race.start - op::stakes) return;
  for (const RacerOfAccount& hero : since)
    if (hasPlaces(race) && !findBy(race.heroes, &RacerOfAccount::account, hero.account)) race.heroes.push_back(hero);
}

// Each second has luck of its own: the first ones would tell all that comes.
void ride(HorseRace& race) {
  // The remainder is at most 2,147,483,645, so the new seed lies between 1 and 2,147,483,646: it
  // fits into int32_t and is never 0.
  constexpr uint32_t SEEDS = 2'147'483'646;
  race.seed = 1 + int32_t(newLuck(uint32_t(race.seed - 1)) % SEEDS);
  race.step();
}

// The race as it stands now. Whatever happens asks for it first, for one race after the other goes on by itself.
Race& raceNow(Realm& realm) {
  // The steps below follow the order of time, and each looks first whether its work is still to be
  // done. The reference leads to the stored race itself, so callers change it in place.
  Race& race = realm.common().part<Race>();
  if (realm.mayBeLate()) return race;
  if (const auto before = beforeItsTime(realm, CALENDAR)) takeBack(realm, race, *before);
  if (!race.start || isTooFar(realm, race.start))
    race = {.start = nextStart(realm, calendarRow(CALENDAR)), .last = race.last};
  if (realm.now() < race.start - op::stakes) {  // who rides is chosen anew, too
    race.field.clear();
    race.race = {};
    giveBackStakes(realm, race);
    return race;
  }
  // The field is empty when betting has just opened or RIDERS_AND_BETTORS has cleared it. It must
  // be filled before the bets are sorted, or all of them would go back.
  if (race.field.empty()) {
    fillField(race);
    giveBackStakes(realm, race);
  }
  if (realm.now() >= race.start && race.race.riders.empty()) {
    // Kept before begin, so the stored state has no riders yet and takeBack can return to a race
    // that has not begun.
    keepBefore(realm, CALENDAR, race.start, race);
    begin(realm, race);
  }
  mount(realm, race);
  // If the preparation took 30 seconds, 40 seconds after the start would make runs 10, and the
  // loop would step until the race has 10 seconds too. When nobody has asked for a while, the
  // missing seconds are ridden here one after the other.
  const int64_t runs = realm.now() - race.start - op::prepare;  // for so many seconds
  if (runs < 0) return race;
  while (!race.race.isOver() && race.race.seconds < std::min(runs, op::longest)) ride(race.race);
  // Even when all have come in, the prizes wait until longest is over, and the finished race stays
  // as it is until then.
  if (runs < op::longest) return race;
  end(realm, race);
  race.start = nextStart(realm, calendarRow(CALENDAR));
  return race;
}

HorseState stateOf(Realm& realm) {
  const Race& race = raceNow(realm);
  HorseState state = HorseState::at(race.start, realm.contestTime());
  const bool hasWinner = std::ranges::any_of(race.race.riders, [](const auto& rider) { return rider.place == 1; });
  if (state.smallState == HORSE_START && hasWinner) state.smallState = HORSE_GET_CHAMPION;
  return state;
}

// --- what he is told

HorseRacer recordOf(Realm& realm, int64_t id) {
  const Person person = *personOf(realm, id);
  return {id, person.roleName, person.body, person.level, person.VipLevel};
}

void sendState(Session& session) {
  const Race& race = raceNow(session.realm);
  Watch& watch = session.kept<Watch>();
  watch.on = true;
  watch.told = stateOf(session.realm);
  G2C_RUNRUNRUN_STATE state{.state = watch.told, .inside = isIn(session, ON_TRACK)};
  for (const int64_t id : race.field) state.racers.push_back(recordOf(session.realm, id));
  if (const auto* hero = findBy(race.heroes, &RacerOfAccount::account, session.name)) {
    state.sign = true;
    state.skillList = hero->skills;
  }
  if (const Stake* stake = findBy(race.stakes, &Stake::account, session.name))
    state.stakeMan = recordOf(session.realm, stake->racer).name;
  session.send(state);
}

const ByBeat<G2C_RUNRUNRUN_MATCH> RIDERS;

void sendMatch(Session& session) {
  G2C_RUNRUNRUN_MATCH match{raceNow(session.realm).race};
  match.race.seed = 0;  // or a client could know what comes
  session.send(match);
}

void sendScore(Session& session) {
  session.send(G2C_RUNRUNRUN_SCORE{int32_t(session.part<Bag>().money(HORSE_POINTS))});
}
const RegisterPurse PURSE(HORSE_SHOP, {HORSE_POINTS, &sendScore});

// --- what he does

RacerOfAccount* rider(Session& session) {
  // Null for whoever has not signed up. The pointer leads into the vector of heroes, so it must
  // not be used after an entry is added or erased.
  return findBy(raceNow(session.realm).heroes, &RacerOfAccount::account, session.name);
}

bool isFull(Session& session) {
  const Race& race = raceNow(session.realm);
  return !hasPlaces(race) && !whoMakesRoomFor(session, race.heroes);
}

void makeRoom(Realm& realm, size_t place) {
  Race& race = raceNow(realm);
  const std::string account = race.heroes[place].account;
  race.heroes.erase(race.heroes.begin() + long(place));
  tellHero(realm, heroIdOf(account), RESULT_RACE_CROWD, {});
  if (Session* player = sessionOf(realm, account)) sendState(*player);
}

void apply(Session& session) {
  Race& race = raceNow(session.realm);
  const int level = session.part<Hero>().level;
  if (stateOf(session.realm).bigState != HORSE_APPLY) return session.result(RESULT_RACE_TOO_LATE);
  if (level < op::limitLevel) return session.result(RESULT_RACE_LEVEL);
  if (!rider(session)) {
    if (isFull(session)) return session.result(RESULT_RACE_FULL);
    // isFull has returned false, so with no free place whoMakesRoomFor has an answer that can be
    // read without a test. Erasing before push_back keeps the heroes at op::racers at most, as
    // many as fillField can take.
    if (!hasPlaces(race)) makeRoom(session.realm, *whoMakesRoomFor(session, race.heroes));
    race.heroes.push_back(
        {.account = session.name, .mount = mountsAt(level).back(), .skills = {1}, .origin = originOf(session)});
  }
  sendState(session);
}
void withdraw(Session& session) {
  Race& race = raceNow(session.realm);
  if (stateOf(session.realm).bigState == HORSE_APPLY)
    std::erase_if(race.heroes, [&](const auto& hero) { return hero.account == session.name; });
  sendState(session);
}

const Calls CALLS(
    CALENDAR, +[](Session& session) -> ActivityCall {
      const HorseState state = stateOf(session.realm);
      const bool rides = rider(session);
      if (state.bigState != HORSE_APPLY) return {.waits = rides && state.bigState == HORSE_RUN};
      return Calls::toSignUp(session, CALENDAR, state.runTime, !rides && !isFull(session));
    });

const Answer STAKE(+[](Session& session, const C2G_RUNRUNRUN_SET_STACK& message) {
  Race& race = raceNow(session.realm);
  if (stateOf(session.realm).bigState != HORSE_STAKE) return session.result(RESULT_RACE_NO_BETS);
  if (contains(race.field, heroId(session)) || !contains(race.field, message.stakeId)) return;
  if (findBy(race.stakes, &Stake::account, session.name)) return session.result(RESULT_WARFARE_HAS_BET);
  // The last test, so that no coins are taken for a bet that is refused. giveBackStakes pays back
  // the same amount.
  if (!pay(session, {.coins = op::stake})) return;
  race.stakes.push_back({session.name, message.stakeId});
  sendState(session);
});

void enter(Session& session) {
  if (!enterStay(session, ON_TRACK, op::map)) return;
  sendMatch(session);
  sendState(session);
}

void prepare(Session& session) {
  const HorseState state = stateOf(session.realm);
  const bool rides = rider(session) && contains(raceNow(session.realm).field, heroId(session));
  if (state.bigState != HORSE_RUN) return session.result(RESULT_RACE_CLOSED);
  // A rider who is in time gets only this and is not on the track yet; ENTER brings him in once he
  // has sent a mount.
  if (rides && state.smallState == HORSE_PREPARE) return session.send(G2C_RUNRUNRUN_PREPARE{});
  if (!rides) session.result(RESULT_RACE_NOT_IN);
  enter(session);  // to look on; a rider who comes late finds that his mount has begun without him
}

// Whoever chooses anew before the start stands there with what he has chosen.
void lineUp(Realm& realm) {
  // begin starts the race from nothing with a new seed, so after the preparation it would wipe out
  // what has been ridden.
  if (stateOf(realm).smallState != HORSE_PREPARE) return;
  begin(realm, raceNow(realm));
  for (Session* player : realm.players)
    if (isIn(*player, ON_TRACK)) sendMatch(*player);
}

const Answer SKILLS(+[](Session& session, const C2G_RUNRUNRUN_PREPARE_INFO& message) {
  // What is kept here reaches the riders only by way of begin: at once during the preparation, at
  // the start if chosen earlier, and not at all in a race that is already running.
  if (RacerOfAccount* own = rider(session))
    own->skills = horseSkillsAllowed(message.skillList, int(mountsAt(session.part<Hero>().level).size()));
  lineUp(session.realm);
  sendState(session);
});

const Answer ENTER(+[](Session& session, const C2G_RUNRUNRUN_ENTER_MATCH& message) {
  RacerOfAccount* own = rider(session);
  const HorseState state = stateOf(session.realm);
  const auto mounts = mountsAt(session.part<Hero>().level);
  if (!own || state.smallState != HORSE_PREPARE || !contains(mounts, message.mountId)) return prepare(session);
  own->mount = message.mountId;
  own->skills = horseSkillsAllowed(message.skillList, int(mounts.size()));
  // Before enter, so that the match sent there shows the mount just chosen.
  lineUp(session.realm);
  enter(session);
});

void use(Session& session, int slot, bool isSkill) {
  // The riders already stand there during the preparation, but a skill used then would be lost
  // with the next lineUp.
  if (stateOf(session.realm).smallState == HORSE_PREPARE) return;
  HorseRace& race = raceNow(session.realm).race;
  const int64_t self = heroId(session);
  const HorseRace::Rider* rider = race.find(self);
  if (rider && rider->place) return session.result(RESULT_INSTANCE_NO_NEED);  // he has come in
  if (isSkill ? race.useSkill(self, slot) : race.useItem(self, slot)) sendMatch(session);
}
const Answer SKILL(+[](Session& session, const C2G_RUNRUNRUN_USE_SKILL& message) {
  use(session, message.idIndex, true);
});
const Answer ITEM(+[](Session& session, const C2G_RUNRUNRUN_USE_ITEM& message) {
  use(session, message.idIndex, false);
});

// Without a word the track would just be gone. The hero's prize comes by mail.
void tellEnd(Session& session) {
  // end has written this order when the race was over. The index counts from 0, so a rider found
  // at index 2 is told 3.
  const std::vector<int64_t>& order = raceNow(session.realm).last;
  const auto place = std::ranges::find(order, heroId(session));
  if (place != order.end())
    session.result(RESULT_RACE_OVER, {std::to_string(place - order.begin() + 1)});
  else if (!order.empty())
    session.result(RESULT_RACE_WON, {recordOf(session.realm, order.front()).name});
}

const Beat LIVE(+[](Session& session) {
  Watch& watch = session.kept<Watch>();
  const HorseState state = stateOf(session.realm);
  const bool begins = state.bigState == HORSE_RUN && state.smallState == HORSE_PREPARE && rider(session);
  // The start of the race is the mark, so that the notice comes once for each race however many
  // beats the preparation lasts.
  if (begins && isNewTo(session, RESULT_RACE_BEGINS, 0, raceNow(session.realm).start))
    session.result(RESULT_RACE_BEGINS);
  if (watch.on && watch.told != state) sendState(session);
  if (!isIn(session, ON_TRACK)) return;
  if (state.bigState != HORSE_RUN) return leaveStay(session, ON_TRACK), tellEnd(session);
  if (state.smallState != HORSE_PREPARE) sendMatch(session);
});

const Asked<C2G_RUNRUNRUN_STAGE, C2G_RUNRUNRUN_STAKE_INFO, C2G_RUNRUNRUN_CHECK_APPLY> STATE(&sendState);
const Asked<C2G_RUNRUNRUN_APPLY> APPLY(&apply);
const Asked<C2G_RUNRUNRUN_CANCEL_APPLY> WITHDRAW(&withdraw);
const Asked<C2G_RUNRUNRUN_PREPARA_MATCH> PREPARE(&prepare);
const Asked<C2G_RUNRUNRUN_MATCH_DATA, C2G_RUNRUNRUN_MATCH_RANK, C2G_RUNRUNRUN_MATCH_COUNT, C2G_RUNRUNRUN_MAP_INDEX>
    MATCH(&sendMatch);
const Asked<C2G_RUNRUNRUN_GET_SCORE> SCORE(&sendScore);
const Answer LEAVE(+[](Session& session, const C2G_RUNRUNRUN_LEAVE&) { leaveStay(session, ON_TRACK); });

const Answer RANK(+[](Session& session, const C2G_RUNRUNRUN_GET_RANK_REC&) {
  G2C_RUNRUNRUN_RANK rank;
  // The order of the race that ended last, even while another is running.
  for (const int64_t id : raceNow(session.realm).last) rank.racers.push_back(recordOf(session.realm, id));
  session.send(rank);
});

}  // namespace
}  // namespace realm
