/*
 * Runs a war of legions by the clock, from the sign-up through the draw and the stages to the
 * prizes. All progress comes from `live`, which compares the time since `start` with the battles
 * in `played` and catches up on whatever is due. `begin` draws the bracket, `beginStage` gathers
 * the teams, `endBattle` fights what the players have not, and `endStage` finds the winners and
 * opens the next stage. Live fights and those fought here both end in `decide`, which keeps
 * results, used pets and points in step. Teams are made when first asked for, and making one can
 * move the others in memory.
 */
#include "realm/eliteFight/EliteWar.h"

#include <algorithm>

#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/calendar/HeldAgain.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/legion/LegionHall.h"
#include "realm/lineup/Lineups.h"
#include "realm/mail/Mail.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

using op = opFacitonEliteWar;

const CalendarRow& calendar(bool global) { return calendarRow(global ? op::globalCalendar : op::calendar); }

// The six pets that everybody knows, and twelve more.
std::vector<int32_t> eighteenOf(const Person& person) {
  std::vector<int32_t> pets;
  std::ranges::copy_if(person.lineup, std::back_inserter(pets), [](int pet) { return pet != 0; });
  // Seeded with the role id, so the same person draws the same further pets each time instead of
  // new ones at every call.
  std::mt19937 dice{uint32_t(person.roleId)};
  while (pets.size() < size_t(op::pets)) {
    const int32_t pet = anyPet(dice).entry;
    // A pet drawn twice is dropped and the dice are thrown again, so the loop needs at least
    // `op::pets` different pets to come to its end.
    if (!contains(pets, pet)) pets.push_back(pet);
  }
  return pets;
}
// More than half of all battles, not of those fought: with 3 battles it takes 2 wins, as 2 * 2 >
// 3. Losses are 2 and open battles 0, and neither counts.
bool hasWon(const EliteFighter& fighter) { return std::ranges::count(fighter.record, 1) * 2 > op::battles; }

}  // namespace

std::vector<int32_t> EliteWar::strongestOf(Realm& realm, const std::string& account,
                                           const std::vector<int32_t>& chosen) {
  // A copy, so that sorting and cutting leave the hero's company as it is.
  std::vector<PetRecord> all = realm.account(account).part<Company>().pets;
  // An empty choice means all pets. Otherwise chosen pets that he no longer owns drop out, and no
  // others take their place.
  if (!chosen.empty()) std::erase_if(all, [&](const PetRecord& pet) { return !contains(chosen, pet.entry); });
  std::ranges::sort(all, std::greater(), &strengthOf);
  all.resize(std::min(all.size(), size_t(op::pets)));
  std::vector<int32_t> pets;
  for (const PetRecord& pet : all) pets.push_back(pet.entry);
  return pets;
}

// Clears what belongs to one stage. Pets, buffs and cheers stay. The record gets an entry for each
// battle, since others index it without asking.
void EliteFighter::rest() {
  used.clear();
  lineup.clear();
  spied.clear();
  record.assign(op::battles, 0);
  ready = false;
}

// The lowest place that nobody has: with 1, 2 and 4 taken it is 3. When all are taken it is 0.
int EliteTeam::freePlace() const {
  int pos = 1;
  while (findBy(fighters, &EliteFighter::pos, pos)) ++pos;
  return pos <= op::fighters ? pos : 0;
}

void EliteWar::live(Realm& realm) {
  if (realm.mayBeLate()) return;
  const char* const which = global ? op::globalCalendar : op::calendar;
  if (const auto before = beforeItsTime(realm, which)) {
    // The teams are moved out first, because `fromValue` overwrites the war with the one kept
    // before the draw. Their heroes are then signed up again.
    const std::vector<EliteTeam> since = std::move(teams);
    fromValue(*before, *this);
    for (const EliteTeam& team : since) signUp(realm, team);
  }
  if (!start || isTooFar(realm, start)) start = nextStart(realm, calendar(global));
  const int64_t since = realm.now() - start;
  // Before the start nothing is drawn or played, whatever the fields held.
  if (since < 0) return void(drawn = played = 0);
  if (!drawn) {
    // Kept before anything is drawn, so that what comes back is a war still open for sign-up.
    keepBefore(realm, which, start, *this);
    // Must be set before `begin`: `opponentOf` knows no opponents, and `teamOf` does not gather,
    // as long as it is false.
    drawn = true;
    begin(realm);
  }
  // A loop, as several battles can be due at once: two and a half rounds after the start, two are
  // fought in one call.
  while (played < op::stages * op::battles && since >= (played + 1) * op::round) {
    const PeopleThen people(realm, start);
    endBattle(realm);
    const bool isLast = battle() + 1 == op::battles;
    // The stage stays open for a while after its last battle. `endBattle` is called again
    // meanwhile, but finds the results entered and skips them.
    if (isLast && since < (played + 1) * op::round + op::results) return;  // everybody looks how it ended
    if (isLast) endStage(realm);
    // Counted last, because `battle()` and the stage in `reward` are worked out from `played`.
    ++played;
  }
  // The finished war stays to be looked at until then. After that an empty one takes its place and
  // waits for the next start.
  if (since < op::rest) return;
  *this = EliteWar(global);
  start = nextStart(realm, calendar(global));
}

// At home all legions take part. Across servers each server sends its best one, and the legions of heroes come along.
std::vector<int64_t> EliteWar::entrants(Realm& realm) const {
  const std::set<int32_t> heroes = legionsOfPlayers(realm);
  std::vector<const Legion*> all;
  for (const auto& [id, legion] : legions()) {
    // Legions of equal level do not beat each other, so a server can have more than one best.
    const bool best = std::ranges::none_of(legions(), [&](const auto& other) {
      return other.second.server == legion.server && other.second.level > legion.level;
    });
    if (global ? best || heroes.contains(id) : !legion.server) all.push_back(&legion);
  }
  // Legions with heroes go first, so that the cut does not drop them for others. With room for
  // two, a hero's legion of level 3 and others of 9 and 8 leave 3 and 9; sorted by level again
  // that is 9, 3.
  std::ranges::stable_sort(all, std::greater(),
                           [&](const Legion* legion) { return std::pair(heroes.contains(legion->Id), legion->level); });
  all.resize(std::min(all.size(), size_t(op::legions)));
  std::ranges::stable_sort(all, std::greater(), &Legion::level);
  std::vector<int64_t> ids;
  for (const Legion* legion : all) ids.push_back(legion->Id);
  return ids;
}

// In a new team four of the legion's strongest stand ready, and one place is free.
EliteTeam& EliteWar::teamOf(Realm& realm, int legion) {
  // A reference from here holds only until another team is added.
  if (EliteTeam* known = findBy(teams, &EliteTeam::legion, legion)) return *known;
  EliteTeam& team = teams.emplace_back(EliteTeam{.legion = legion});
  for (const Person& person : residentsOf(realm, legions().at(legion)))
    if (team.fighters.size() + 1 < size_t(op::fighters))
      team.fighters.push_back({.pos = int32_t(team.fighters.size() + 1), .id = person.roleId});
  // After the draw no later gathering may come before its battle, so the new team is filled up and
  // given its pets at once.
  if (drawn) gather(realm, team);
  return team;
}

// Whoever has signed up while the clock was ahead is in this war, at his place or at another one that no hero has.
void EliteWar::signUp(Realm& realm, const EliteTeam& since) {
  EliteTeam& team = teamOf(realm, since.legion);
  // Only heroes hold a place against a returning hero; a resident makes room.
  const auto isTaken = [&team](int pos) { return team.at(pos) && team.at(pos)->isHero(); };
  for (EliteFighter fighter : since.fighters) {
    if (!fighter.isHero() || findBy(team.fighters, &EliteFighter::id, fighter.id)) continue;
    // If his place is gone he gets the lowest one without a hero: with heroes at 1 and 2, whoever
    // had 2 gets 3.
    if (isTaken(fighter.pos)) fighter.pos = 1;
    while (isTaken(fighter.pos)) ++fighter.pos;
    // Heroes hold all places then, so there is no room for the remaining ones either.
    if (fighter.pos > op::fighters) return;
    std::erase_if(team.fighters, [&](const EliteFighter& other) { return other.pos == fighter.pos; });
    team.fighters.push_back(fighter);
  }
}

void EliteWar::leave(int64_t hero, int legion) {
  // Once the war is drawn the team stays complete for the running stage, and `gather` sorts it out
  // before the next.
  EliteTeam* team = drawn ? nullptr : findBy(teams, &EliteTeam::legion, legion);
  if (team) std::erase_if(team->fighters, [hero](const EliteFighter& fighter) { return fighter.id == hero; });
}

void EliteWar::letGo(const LetsGo::IsGone& isGone) {
  if (!drawn)
    for (EliteTeam& team : teams)
      std::erase_if(team.fighters, [&](const EliteFighter& fighter) { return isGone(fighter.id); });
}
static const LetsGo FIGHTERS(+[](EliteWars& wars, const LetsGo::IsGone& isGone) {
  for (EliteWar* war : {&wars.home, &wars.abroad}) war->letGo(isGone);
});

EliteTeam* EliteWar::opponentOf(Realm& realm, int legion) {
  // Before the draw there is no opponent. The result may be a newly made team, so own teams have
  // to be looked up after this call.
  const int64_t other = drawn ? bracket.opponentOf(legion, bracket.open) : 0;
  return other ? &teamOf(realm, int(other)) : nullptr;
}

// Those who live here cheer as the days go by.
int EliteWar::cheersOf(const Realm& realm, const EliteFighter& fighter) const {
  // Counts the week before the start and stands still afterwards. Halfway through, residents have
  // added 14 cheers across servers (14.5, cut off) and 1 at home; in the end 29 and 2.
  const int64_t passed = std::clamp<int64_t>(realm.now() - (start - WEEK), 0, WEEK);
  return fighter.cheers + int((global ? 29 : 2) * passed / WEEK);
}

// Takes the hero's lineup, strikes out used pets and fills the gaps in the order of `pets`. With
// three places, 4, 0, 6 with 6 used and pets 4, 6, 7, 8 becomes 4, 7, 8. Places stay 0 when the
// pets run out.
std::vector<int32_t> EliteWar::lineupOf(const EliteFighter& fighter) {
  std::vector<int32_t> lineup = fighter.lineup;
  lineup.resize(PET_COUNT);
  for (int32_t& pet : lineup)
    if (contains(fighter.used, pet)) pet = 0;
  for (const int32_t pet : fighter.pets) {
    const auto free = std::ranges::find(lineup, 0);
    if (free != lineup.end() && !contains(lineup, pet) && !contains(fighter.used, pet)) *free = pet;
  }
  return lineup;
}

BattleRecord EliteWar::muster(Realm& realm, const EliteFighter& fighter) {
  constexpr auto QUEUE = BattleQueueType::FactionEliteWar;
  const std::vector<int32_t> lineup = lineupOf(fighter);
  BattleRecord record;
  if (!fighter.isHero()) {
    Person person = *personOf(realm, fighter.id);
    // Set in a copy, so the person's own lineup stays as everybody knows it.
    person.lineup = lineup;
    musterPerson(record, FIGHT_LEFT, person);
  } else {
    // Writes the lineup into the hero's account, as `musterPlayer` is given only the queue and not
    // the pets.
    Lineups::Mode& mode = realm.account(fighter.account).part<Lineups>().of(QUEUE);
    mode.pets = lineup;
    // A pet cannot fight and stand in reserve at once.
    for (int32_t& reserve : mode.reserves)
      if (contains(lineup, reserve)) reserve = 0;
    // With no pet left nobody is mustered, and `fight` sees that by the missing power.
    if (std::ranges::count(lineup, 0) < long(lineup.size())) record = musterPlayer(realm, fighter.id, QUEUE);
  }
  strengthen(record, FIGHT_LEFT, fighter);
  return record;
}

void EliteWar::strengthen(BattleRecord& record, fightSide side, const EliteFighter& fighter) {
  for (BattleFighter& pet : record.fighters) {
    if (pet.side != side) continue;
    // Buffs build on each other: two of 10 percent make 100 into 110 and then 121.
    for (const int32_t buff : fighter.buffs) {
      const auto* row = findBy(eliteBuffRows(), &LegionBestConfig::index, buff);
      if (!row) continue;
      pet.attack += pet.attack * row->attack / 100;
      pet.defence += pet.defence * row->defence / 100;
      pet.health += pet.health * row->health / 100;
    }
  }
}

void EliteWar::decide(Realm& realm, EliteFighter& winner, EliteFighter& loser) const {
  for (EliteFighter* fighter : {&winner, &loser}) {
    // 1 is a win, 2 a loss, and 0 means not fought yet.
    fighter->record[size_t(battle())] = fighter == &winner ? 1 : 2;
    // Must be read before `used` grows and the lineup is cleared, for it has to give the same pets
    // that were mustered.
    const auto fought = lineupOf(*fighter);
    std::ranges::copy_if(fought, std::back_inserter(fighter->used), [](int pet) { return pet != 0; });
    fighter->lineup.clear();
    fighter->ready = false;
    if (fighter->isHero())
      realm.account(fighter->account)
          .part<Bag>()
          .earn(ELITE_POINTS, fighter == &winner ? op::pointsWon : op::pointsLost);
  }
}

void EliteWar::begin(Realm& realm) {
  const PeopleThen people(realm, start);
  bracket.begin(entrants(realm), start / WEEK);
  beginStage(realm);
}

void EliteWar::beginStage(Realm& realm) {
  // The ids are copied first, because `opponentOf` can add teams, which would break a loop over
  // `teams` itself.
  std::vector<int32_t> known;
  for (const EliteTeam& team : teams) known.push_back(team.legion);
  for (const int32_t legion : known) opponentOf(realm, legion);  // they gather, too
  for (EliteTeam& team : teams) gather(realm, team);
}

// Whoever has left the legion fights no more, and free places are taken by the strongest of the others.
void EliteWar::gather(Realm& realm, EliteTeam& team) const {
  std::erase_if(team.fighters, [&](const EliteFighter& fighter) {
    const bool left = fighter.isHero() && realm.account(fighter.account).part<Hero>().faction != team.legion;
    // Whoever leaves after the first battles is remembered, so that `reward` still writes to him.
    if (left && played) team.gone.push_back(fighter.account);
    return left;
  });
  for (const Person& person : residentsOf(realm, legions().at(team.legion))) {
    // Asked anew for each person, since the one before may have taken the place; 0 means the team
    // is full.
    const int pos = team.freePlace();
    if (pos && !findBy(team.fighters, &EliteFighter::id, person.roleId))
      team.fighters.push_back({.pos = pos, .id = person.roleId});
  }
  for (EliteFighter& fighter : team.fighters) {
    // The former stage is cleared before the pets are set. A hero's chosen pets are sorted by
    // strength again, while residents keep theirs once they have them.
    fighter.rest();
    if (fighter.isHero())
      fighter.pets = strongestOf(realm, fighter.account, fighter.pets);
    else if (fighter.pets.empty())
      fighter.pets = eighteenOf(*personOf(realm, fighter.id));
  }
}

// What nobody has fought before the players' eyes is fought now.
void EliteWar::endBattle(Realm& realm) {
  const int half = bracket.matches();
  // A legion meets the one half the field further on: with 4 matches, 1 meets 5 and 4 meets 8.
  for (int place = 1; place <= half; ++place) {
    // Null when no hero has looked at that legion; the match is then left to `endStage`.
    EliteTeam* one = findBy(teams, &EliteTeam::legion, int32_t(bracket.at(bracket.open, place)));
    EliteTeam* other = findBy(teams, &EliteTeam::legion, int32_t(bracket.at(bracket.open, place + half)));
    for (int pos = 1; one && other && pos <= op::fighters; ++pos) {
      // Both teams need somebody at each place here, which is what `gather` fills them up for.
      EliteFighter &left = *one->at(pos), &right = *other->at(pos);
      // Already fought before the players' eyes, or by an earlier call.
      if (left.record[size_t(battle())]) continue;
      BattleRecord battle = muster(realm, left);
      // Made from the war and the pairing alone, so the same battle gets the same seed: a start of
      // 6000, 2 played, place 3 and position 4 give 100 + 200 + 30 + 4 = 334.
      battle.seed = uint32_t(start / 60 + played * 100 + place * 10 + pos);
      opposeInWar(realm, battle, muster(realm, right), start);
      battle.type = FIGHT_TYPE_LEAGUE;
      const bool won = fightOut(std::move(battle)).winner() == FIGHT_LEFT;
      won ? decide(realm, left, right) : decide(realm, right, left);
    }
  }
}

void EliteWar::endStage(Realm& realm) {
  // The function returns the legion that goes on to the next stage.
  bracket.play([&](int, int64_t first, int64_t second) {
    EliteTeam* one = findBy(teams, &EliteTeam::legion, int32_t(first));
    EliteTeam* other = findBy(teams, &EliteTeam::legion, int32_t(second));
    if (!one || !other) {  // no hero has seen them
      const auto bestOf = [&](int64_t legion) {
        // One fight between the first residents of both legions stands for the whole match.
        const int64_t best = residentsOf(realm, legions().at(int(legion))).front().roleId;
        return musterPlayer(realm, best, BattleQueueType::FactionEliteWar);
      };
      BattleRecord battle = bestOf(first);
      battle.seed = uint32_t(start / 60 + played * 100 + first);
      opposeInWar(realm, battle, bestOf(second), start);
      return fightOut(std::move(battle)).winner() == FIGHT_LEFT ? first : second;
    }
    // Compares how many fighters have won their duels; on a tie the first legion goes on.
    const bool won = std::ranges::count_if(one->fighters, hasWon) >= std::ranges::count_if(other->fighters, hasWon);
    reward(realm, *one, won);
    reward(realm, *other, !won);
    tellLegion(realm, one->legion, won ? RESULT_ELITE_WON : RESULT_ELITE_LOST, {legionName(other->legion)});
    tellLegion(realm, other->legion, won ? RESULT_ELITE_LOST : RESULT_ELITE_WON, {legionName(one->legion)});
    return won ? first : second;
  });
  // No matches are left after the final, so nothing is gathered then.
  if (bracket.matches()) beginStage(realm);
}

void EliteWar::reward(Realm& realm, EliteTeam& team, bool won) const {
  // `played` does not yet count the battle just ended: with 3 battles a stage, 2 gives stage 1 and
  // 5 gives stage 2.
  const int stage = played / op::battles + 1;
  // Those who left the legion on the way get the mail, but not the points for the round.
  std::vector<std::string> heroes = team.gone;
  for (const EliteFighter& fighter : team.fighters) {
    if (!fighter.isHero()) continue;
    heroes.push_back(fighter.account);
    if (won) realm.account(fighter.account).part<Bag>().earn(ELITE_POINTS, op::pointsRound);
  }
  // Winners get mail only after the last stage. Losers get it at once, and more the further they
  // came: in stage 3 it is 30000 coins, 60 diamonds and 3 star stones.
  for (const std::string& account : heroes) {
    if (won && stage == op::stages)
      sendMail(realm, account, MAIL_ELITE_WON, {}, {{DIAMONDS, 200}, {STAR_STONE, 5}});
    else if (!won)
      sendMail(realm, account, MAIL_ELITE_LOST, {roundName(bracket)},
               {{COINS, 10000 * stage}, {DIAMONDS, 20 * stage}, {STAR_STONE, stage}});
  }
}

}  // namespace realm
