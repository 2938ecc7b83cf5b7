// The heroes in the elite fights of their legions: they are named, choose their pets, and fight.

#include <algorithm>

#include "realm/ByBeat.h"
#include "realm/calendar/Calendar.h"
#include "realm/deal/NpcShop.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/item/Bag.h"
#include "realm/legion/LegionHall.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Notices.h"

namespace realm {
namespace {

using op = opFacitonEliteWar;
// Measured from the start of the battle; `fight` begins none later than this.
constexpr int64_t MUSTER = 30;  // seconds of a battle's time in which it can begin before the player's eyes

// Each field keeps the start time of the war he last cheered in, not a count. A new war has
// another start, so his cheer comes back without a reset.
struct Cheers {
  static constexpr auto NAME = "eliteCheers";
  int64_t home = 0, abroad = 0;  // the fights that he has cheered for
  FIELDS(home, abroad)
};

// What the player looks at.
struct Watch {
  explicit Watch(Session&) {}
  // Both sides are indexed by `global`: 0 is the war at home, 1 the one across servers.
  struct Side {
    bool watches = false;  // he has looked at it
    // The state last sent to him. LIVE compares it with the present one and sends again only when
    // they differ.
    EliteState told;
    // What SEEN reported last. CHOOSE takes it out, so that it counts for one choice.
    C2G_ELITE_SEEN seen;  // for his next choice
  } sides[2];
};
// Goes into the notices as a parameter, therefore as text.
std::string doorTo(bool global) { return std::to_string(global ? GLOBAL_ELITE_FIGHT : ELITE_FIGHT); }

const Stay IN_FIGHT[2]{};  // at home, and across servers

// Gives the war as it was last brought up to date, without moving it on. The war is shared by all
// players of the realm.
EliteWar& warOf(Session& session, bool global) {
  EliteWars& wars = session.realm.common().part<EliteWars>();
  return global ? wars.abroad : wars.home;
}
// The war as it stands now. Whatever happens asks for it first, for fighters may have come and gone since.
EliteWar& warOfNow(Session& session, bool global) {
  EliteWar& war = warOf(session, global);
  war.live(session.realm);
  return war;
}

// The hero's own legion in it, and he himself there; nothing when he is in none, or is no fighter.
EliteTeam* ownTeam(Session& session, bool global) {
  // Asking makes the team if the war has none yet, which can move all teams. A team or fighter
  // held from before must not be used afterwards.
  const Legion* legion = legionOf(session);
  return legion ? &warOf(session, global).teamOf(session.realm, legion->Id) : nullptr;
}
// The legion is a parameter because a fight is settled for the legion that it was fought for,
// which need not be the hero's legion by then.
EliteFighter* himself(Session& session, bool global, const Legion* legion) {
  if (!legion) return nullptr;
  // The result points into the team's own list, so it holds only until fighters or teams are added
  // or removed.
  EliteTeam& team = warOf(session, global).teamOf(session.realm, legion->Id);
  return findBy(team.fighters, &EliteFighter::id, heroId(session));
}
EliteFighter* himself(Session& session, bool global) { return himself(session, global, legionOf(session)); }
// The hero and whom he meets, if there is one. The opponent's team may have to be made first, which moves all teams: so
// the hero is looked up behind it.
struct EliteDuel {
  EliteFighter *self = nullptr, *other = nullptr;
};
EliteDuel duelOf(Session& session, bool global, const Legion* legion) {
  // The first lookup only tells whether there is a duel at all; its pointer is not kept.
  if (!himself(session, global, legion)) return {};
  EliteTeam* team = warOf(session, global).opponentOf(session.realm, legion->Id);
  EliteFighter* self = himself(session, global, legion);
  // Teams meet place by place: whoever stands at place 3 meets the other team's place 3. `other`
  // is null without an opposing team or with nobody at that place.
  return {self, team ? team->at(self->pos) : nullptr};
}
EliteDuel duelOf(Session& session, bool global) { return duelOf(session, global, legionOf(session)); }

// --- what he is told

const ByBeat<G2C_ELITE_FIGHTERS> FIGHTERS(&G2C_ELITE_FIGHTERS::global);
const ByBeat<G2C_ELITE_HIMSELF> HIMSELF(&G2C_ELITE_HIMSELF::global);
const ByBeat<G2C_ELITE_DUELS> DUELS(&G2C_ELITE_DUELS::global);

// Without a team, or between wars, the list goes out empty, which replaces whatever the client
// showed before.
void sendFighters(Session& session, bool global) {
  G2C_ELITE_FIGHTERS list{.global = global};
  const EliteWar& war = warOf(session, global);
  const EliteTeam* team = ownTeam(session, global);
  if (team && war.state(session.realm).stage != STAGE_NONE)  // then nobody is named for the next one yet
    for (const EliteFighter& fighter : team->fighters) {
      // The dereference counts on each fighter being a known person; CHOOSE lets in no id that
      // `personOf` does not know.
      const Person person = *personOf(session.realm, fighter.id);
      list.fighters.push_back(
          {fighter.pos, fighter.id, person.roleName, person.body, war.cheersOf(session.realm, fighter)});
    }
  session.send(list);
}

void sendFightersToAll(Realm& realm, const Legion& legion, bool global) {
  for (Session* player : playersOf(realm, legion)) sendFighters(*player, global);
}

// Returns a reference, so that `cheer` can set the very field that `sendState` reads.
int64_t& cheeredFor(Session& session, bool global) {
  Cheers& cheers = session.part<Cheers>();
  return global ? cheers.abroad : cheers.home;
}

// Three messages make up the state: the war itself, what this player has done in it, and whether
// he is left out.
void sendState(Session& session, bool global) {
  const EliteWar& war = warOf(session, global);
  const EliteState state = war.state(session.realm);
  const Legion* legion = legionOf(session);
  session.send(G2C_ELITE_STATE{global, state});
  session.send(G2C_ELITE_DONE{global, legion != nullptr, cheeredFor(session, global) == war.start});
  // Nobody is out before stage one, since the legions are not drawn until then. From there on a
  // player without a legion counts as out too.
  session.send(G2C_ELITE_OUT{global, state.stage >= STAGE_ONE && !(legion && war.isIn(legion->Id))});
}

// The client of this message knows three stages only, so everything after the sign-up is reported
// as the started game.
void sendServerStage(Session& session) {
  const EliteWar& war = warOf(session, true);
  const EliteStage stage = war.state(session.realm).stage;
  session.send(G2C_FACELITESERVER_QUERY_STAGEEX{.isOpen = stage >= STAGE_ONE,
                                                .stageex = stage == STAGE_NONE    ? STAGEEX_NONE
                                                           : stage == STAGE_APPLY ? STAGEEX_APPLY
                                                                                  : STAGEEX_GAMESTART,
                                                .startTime = war.start});
}

void sendHimself(Session& session, bool global) {
  G2C_ELITE_HIMSELF record{.global = global};
  // For somebody who is no fighter the record goes out with nothing but `global` set.
  if (const auto [self, other] = duelOf(session, global); self) {
    record.pets = self->pets;
    record.used = self->used;
    record.lineup = self->lineup;
    record.buffs = self->buffs;
    record.cheers = warOf(session, global).cheersOf(session.realm, *self);
    record.enemy.resize(op::pets);
    // In `enemy`, -1 marks a place where the opponent has no pet, and 0 one that is not yet spied
    // out. With 18 places and an opponent of 12 pets, the entries 12 to 17 become -1. Without an
    // opponent the loop starts at the end and all stay 0.
    for (size_t place = other ? other->pets.size() : op::pets; place < record.enemy.size(); ++place)
      record.enemy[place] = -1;
    // Spied places count from 1, the lists from 0.
    for (const int32_t place : self->spied)
      if (other) record.enemy[size_t(place - 1)] = other->pets[size_t(place - 1)];
  }
  session.send(record);
}

// Residents seem to get ready one after the other as the step runs out: place 5 during its last 75
// seconds, place 1 during its last 15. Heroes are ready when they say so, and in a battle
// everybody is.
std::vector<EliteDuelist> duelists(Session& session, bool global, const EliteTeam& team) {
  const EliteState state = warOf(session, global).state(session.realm);
  std::vector<EliteDuelist> all;
  for (const EliteFighter& fighter : team.fighters) {
    const Person person = *personOf(session.realm, fighter.id);
    // Those who live here take their time.
    const bool ready = fighter.ready || isBattle(state.step) ||
                       (!fighter.isHero() && state.end - session.realm.now() < 15 * fighter.pos);
    all.push_back({fighter.pos, fighter.id, person.roleName, person.body, true, ready, fighter.record});
  }
  return all;
}

void sendDuels(Session& session, bool global) {
  G2C_ELITE_DUELS duels{.global = global};
  EliteWar& war = warOf(session, global);
  const Legion* legion = legionOf(session);
  if (legion && war.isIn(legion->Id)) {
    // The opponent is asked for and used before the own team is fetched, because making a team
    // moves the others. After that `other` is only compared with null.
    const EliteTeam* other = war.opponentOf(session.realm, legion->Id);
    if (other) duels.right = duelists(session, global, *other);
    duels.left = duelists(session, global, *ownTeam(session, global));
    // A 1 in the record is a win, so the first duelist is shown as the winner of all battles.
    if (!other) duels.left.front().warRecord.assign(op::battles, 1);  // nobody to fight: they pass
  }
  session.send(duels);
}

void sendScore(Session& session) { session.send(G2C_ELITE_SCORE{int32_t(session.part<Bag>().money(ELITE_POINTS))}); }
// Ties the points to their shop and to `sendScore`, the same function that answers the requests
// below.
const RegisterPurse PURSE(LEFIONFIGHTERS_SHOP, {ELITE_POINTS, &sendScore});
// Three different requests get the same answer.
const Asked<C2G_FACTIONELITEWAR_GET_SCORE, C2G_FACELITESERVER_GET_SCORE, C2G_FACTION_BUILD_POINT> SCORE(&sendScore);

// --- before the fight

// Why fighters and their pets cannot be named now; 0: they can.
int whyNotNow(Session& session, bool global) {
  // A choice is open in the sign-up stage only. The two refusals tell a war that is over from one
  // that has already begun.
  const EliteStage stage = warOf(session, global).state(session.realm).stage;
  return stage == STAGE_APPLY ? 0 : stage == STAGE_NONE ? RESULT_ELITE_OVER : RESULT_ELITE_TOO_LATE;
}

// `Calls` is given a plain function, which cannot carry the flag along, so each war gets its own
// instance.
template <bool GLOBAL>
ActivityCall callTo(Session& session) {
  const EliteState state = warOfNow(session, GLOBAL).state(session.realm);
  const EliteTeam* team = ownTeam(session, GLOBAL);
  if (!team || state.stage == STAGE_NONE) return {};
  // Once the sign-up is over there is nothing left to join. The call then only says whether he has
  // a fight to wait for, which takes both a legion in the war and a place in its team.
  if (state.stage != STAGE_APPLY)
    return {.waits = warOf(session, GLOBAL).isIn(team->legion) && himself(session, GLOBAL), .round = state.stage};
  // The legion comes by itself. He fights for it once he has taken a free place.
  const bool mayJoin = team->fighters.size() < size_t(op::fighters) && !himself(session, GLOBAL) && !isGuest(session);
  // The sign-up ends with the present stage, hence `state.end`.
  return Calls::toSignUp(session, GLOBAL ? op::globalCalendar : op::calendar, state.end, mayJoin);
}
const Calls HOME(op::calendar, &callTo<false>);
const Calls ABROAD(op::globalCalendar, &callTo<true>);

void cheer(Session& session, bool global, int pos) {
  EliteTeam* team = ownTeam(session, global);
  EliteFighter* fighter = team ? team->at(pos) : nullptr;
  const int64_t start = warOf(session, global).start;
  // Checked before the cheer is marked as spent, so that a place with nobody in it does not cost
  // him his cheer for this war.
  if (!fighter) return;
  // `becomes` stores the start and tells whether it was new. When it was not, he has cheered in
  // this war already.
  if (!becomes(cheeredFor(session, global), start)) return session.result(RESULT_ELITE_CHEERED);
  ++fighter->cheers;
  sendState(session, global);
  // The count is part of the list of fighters, which the whole legion looks at.
  sendFightersToAll(session.realm, *legionOf(session), global);
}

// Only remembered here. `placeMeant` uses it to find out whether the place has changed hands
// since.
const Answer SEEN(+[](Session& session, const C2G_ELITE_SEEN& message) {
  session.kept<Watch>().sides[message.global].seen = message;
});

// The place that a player means; 0: there is none for him. Another one may have taken it since he looked at it. Then a
// free one does as well.
int placeMeant(EliteTeam& team, const C2G_ELITE_CHOOSE& choice, const C2G_ELITE_SEEN& seen) {
  // It is news only if a hero stands there, the player had looked at this very place, and he saw
  // somebody else in it. Residents may be replaced without further ado.
  const EliteFighter* there = team.at(choice.pos);
  const bool isNews = there && there->isHero() && seen.pos == there->pos && seen.id != there->id;
  if (!isNews) return choice.pos;
  // Say he saw 7 at place 2, and hero 9 has it now. Naming 5 then puts 5 on the lowest free place,
  // or gives 0 if there is none. Clearing the place gives 0 as well, so that 9 is not thrown out
  // by mistake.
  return choice.id ? team.freePlace() : 0;
}

// Whoever had the place gives it up; without an `id` it stays free.
void give(Realm& realm, EliteTeam& team, int pos, int64_t id) {
  // The old fighter is erased even when somebody new follows, so that a place never has two. This
  // ends pointers into the list.
  std::erase_if(team.fighters, [pos](const EliteFighter& fighter) { return fighter.pos == pos; });
  if (!id) return;
  EliteFighter& fighter = team.fighters.emplace_back(EliteFighter{.pos = pos, .id = id});
  // Comes before the pets, which are looked up by account. Residents get theirs later, in
  // `EliteWar::gather`.
  fighter.account = accountOf(realm, id);
  if (fighter.isHero()) fighter.pets = EliteWar::strongestOf(realm, fighter.account);
}

// Others read who has taken their place, or named them.
void tellChoice(Session& session, bool global, int64_t before, int64_t after) {
  const std::string& name = session.part<Hero>().name;
  // Somebody who gives up or refills his own place needs no notice about it.
  if (before != heroId(session)) {
    if (Session* displaced = sessionOf(session.realm, before)) sendHimself(*displaced, global);
    tellHero(session.realm, before, RESULT_ELITE_DISPLACED, {name});
  }
  // `after` is 0 when the place was only cleared. Whoever named himself is answered by CHOOSE
  // instead.
  if (Session* named = sessionOf(session.realm, after); named && named != &session) {
    sendHimself(*named, global);
    named->result(RESULT_ELITE_NAMED, {name, doorTo(global)});
  }
}

const Answer CHOOSE(+[](Session& session, const C2G_ELITE_CHOOSE& message) {
  const bool global = message.global;
  // Taken out before any check, so a refused choice uses it up too, and an old look cannot steer a
  // later choice.
  const C2G_ELITE_SEEN seen = std::exchange(session.kept<Watch>().sides[global].seen, {});
  EliteTeam* team = ownTeam(session, global);
  // A refusal has two parts: the reason for the player to read, and the answer that closes the
  // client's request.
  const auto refuse = [&](int why) {
    session.result(why);
    session.send(G2C_ELITE_ANSWER{global, ELITE_REFUSED});
  };
  if (!team) return refuse(RESULT_ELITE_NO_LEGION);
  if (const int why = whyNotNow(session, global)) return refuse(why);
  if (isGuest(session)) return refuse(RESULT_LEGION_GUEST);
  // Nobody can hold two places: whoever is in the team has to give up his place before he is named
  // for another. An id of 0 matches no fighter and means that the place is to be cleared.
  if (message.pos < 1 || message.pos > op::fighters || findBy(team->fighters, &EliteFighter::id, message.id)) return;
  const auto members = membersOf(session, *legionOf(session));
  // Only members of this legion can be named, and only those known as persons, since the lists
  // read their names later.
  if (message.id && (!findBy(members, &LegionMember::roleId, message.id) || !personOf(session.realm, message.id)))
    return;
  const int pos = placeMeant(*team, message, seen);
  const EliteFighter* old = team->at(pos);
  // Copied now, because `give` erases the fighter that `old` points to.
  const int64_t before = old ? old->id : 0;
  // An ordinary member may take free places, those of residents, and his own. To displace another
  // hero he needs some office in the legion.
  const bool isAnothers = old && old->isHero() && before != heroId(session);
  if (!pos || (isAnothers && jobOf(session) == opFactionOfficeOptions::MEMBER)) return refuse(RESULT_ELITE_PLACE_TAKEN);
  give(session.realm, *team, pos, message.id);
  sendFightersToAll(session.realm, *legionOf(session), global);
  // Comes after `give`, so that the displaced and the named hero are both sent the new state.
  tellChoice(session, global, before, message.id);
  session.send(G2C_ELITE_ANSWER{global, ELITE_CHOSEN});
});

// Whoever leaves the legion leaves his place to others.
const LeavesLegion LEFT(+[](Session& session, const Legion& legion) {
  for (const bool global : {false, true}) {
    // The war is brought up to date first, for `leave` changes nothing once the legions are drawn.
    // From then on `gather` removes him at the next stage.
    warOfNow(session, global).leave(heroId(session), legion.Id);
    sendFightersToAll(session.realm, legion, global);
    // He gets his own list as well, since he may no longer be among the legion's players.
    sendFighters(session, global);
  }
});

// A client may name any pets: only those that the hero owns count, and each of them once.
std::vector<int32_t> owned(Session& session, const std::vector<int32_t>& pets, size_t most) {
  // Keeps the order in which the client named them and stops at `most`.
  std::vector<int32_t> own;
  for (const int32_t pet : pets)
    if (own.size() < most && session.part<Company>().find(pet) && !contains(own, pet)) own.push_back(pet);
  return own;
}

const Answer PETS(+[](Session& session, const C2G_ELITE_PETS& message) {
  EliteFighter* self = himself(session, message.global);
  if (!self) return;  // the hero was told as another took his place
  if (const int why = whyNotNow(session, message.global)) return session.result(why);
  const auto pets = owned(session, message.pets, size_t(op::pets));
  // Only a full choice is taken: `op::pets` of them, or all he owns if he has fewer. With 10 pets
  // he must name all 10; if one is unknown or named twice, 9 remain and the old choice stays.
  if (pets.size() == std::min(size_t(op::pets), session.part<Company>().pets.size())) self->pets = pets;
  // Sent in either case, so the client shows what is really kept.
  sendHimself(session, message.global);
});

// --- between the battles

// Tells all who look on how the battles stand, also those who were away from their own. Whoever still watches one hears
// of it afterwards.
void tellWhoLooksOn(Realm& realm, bool global) {
  for (Session* player : realm.players)
    if (isIn(*player, IN_FIGHT[global]) && !isInBattle(*player)) sendDuels(*player, global);
}

const Answer LINEUP(+[](Session& session, const C2G_ELITE_LINEUP& message) {
  EliteFighter* self = himself(session, message.global);
  // During a battle the lineup must stay as it was mustered, for `decide` works out from it which
  // pets are used up.
  if (!self || isBattle(warOf(session, message.global).state(session.realm).step)) return;
  self->lineup = message.pets;
  // Cuts a list that is too long and fills a short one with 0, the mark for an empty place.
  self->lineup.resize(PET_COUNT);
  for (size_t i = 0; i < PET_COUNT; ++i) {
    int32_t& pet = self->lineup[i];
    // These entries are checked already, so of two equal pets the first one stays: 5, 5, 8 becomes
    // 5, 0, 8. `EliteWar::lineupOf` fills the gaps when the battle comes.
    const auto before = std::span(self->lineup).first(i);
    if (!contains(self->pets, pet) || contains(self->used, pet) || contains(before, pet)) pet = 0;
  }
  // Taking back the readiness counts as a change too. A lineup that is merely tried out is told to
  // nobody.
  const bool wasReady = std::exchange(self->ready, message.sure);
  if (wasReady || message.sure) tellWhoLooksOn(session.realm, message.global);
});

const Answer BUFFS(+[](Session& session, const C2G_ELITE_BUFFS& message) {
  EliteFighter* self = himself(session, message.global);
  if (!self) return;
  auto buffs = message.buffs;
  // Brought to a fixed length first, since the count below subtracts the empty entries from
  // `op::buffs`.
  buffs.resize(op::buffs);
  for (int32_t& buff : buffs)
    if (!findBy(eliteBuffRows(), &LegionBestConfig::index, buff)) buff = 0;
  // The cheers, those of the residents included, decide how many buffs he may have.
  const int allowed = eliteBuffs(message.global, warOf(session, message.global).cheersOf(session.realm, *self));
  // Of three entries with one 0, two count. If that is more than allowed, the former buffs stay,
  // and the answer shows them.
  if (op::buffs - std::ranges::count(buffs, 0) <= allowed) self->buffs = buffs;
  sendHimself(session, message.global);
});

void spy(Session& session, bool global, int count) {
  const auto [self, other] = duelOf(session, global);
  if (!self || !other) return session.result(RESULT_ELITE_NOBODY);
  // Places that he has not seen yet, counted from 1 as in `spied`.
  std::vector<int32_t> hidden;
  for (int32_t place = 1; place <= int32_t(other->pets.size()); ++place)
    if (!contains(self->spied, place)) hidden.push_back(place);
  // Comes before the payment, since the price is `count` times the fee and must not be zero or
  // negative.
  if (count < 1 || count > 3) return sendHimself(session, global);
  // Across servers the scouts are limited for the whole stage, until `rest` clears `spied`; at
  // home they cost coins instead.
  if (hidden.empty() || (global && self->spied.size() >= size_t(op::scouts)))
    return session.result(RESULT_ELITE_SPIES_TIRED);
  if (!global && !pay(session, {.coins = count * op::scoutNeedMoney})) return;
  // Shuffling all hidden places and keeping the first few picks them at random and none twice.
  std::ranges::shuffle(hidden, session.realm.random.row());
  // Across servers each request shows one place, whatever the count. At home 3 scouts find 2
  // places if only 2 are hidden.
  hidden.resize(std::min(hidden.size(), size_t(global ? 1 : count)));
  self->spied.insert(self->spied.end(), hidden.begin(), hidden.end());
  sendHimself(session, global);
}

// --- the fight

void enter(Session& session, bool global) {
  const Legion* legion = legionOf(session);
  const EliteWar& war = warOf(session, global);
  const EliteStage stage = war.state(session.realm).stage;
  // The first reason that fits is told. STAGE_NONE is asked before the comparison, so that a war
  // that is over is not reported as one still closed.
  const int why = !legion                 ? RESULT_ELITE_NO_LEGION
                  : stage == STAGE_NONE   ? RESULT_ELITE_OVER
                  : stage < STAGE_ONE     ? RESULT_ELITE_CLOSED
                  : !war.isIn(legion->Id) ? RESULT_ELITE_OUT
                                          : 0;
  if (why) session.result(why);
  // The stay itself may refuse him as well, so the answer depends on both.
  const bool enters = !why && enterStay(session, IN_FIGHT[global]);
  session.send(G2C_ELITE_ANSWER{global, enters ? ELITE_ENTERED : ELITE_REFUSED});
}

// The last three parameters were noted when the fight began. They tell whether the result still
// belongs to the battle that is running now.
FightResult settleEliteFight(Session& session, const BattleRecord& record, bool global, int64_t start, int battle) {
  // The hero fights on the left in his record, as `fight` mustered him there.
  const bool won = record.winner() == FIGHT_LEFT;
  EliteWar& war = warOf(session, global);
  const auto [self, other] = duelOf(session, global, foughtFor(session).legion);
  // Else the war has gone on without the hero.
  const bool counts = self && other && war.start == start && war.battle() == battle;
  // `decide` fills the entry for both fighters, so a battle that already has its result is not
  // counted a second time.
  if (counts && !self->record[size_t(battle)])
    won ? war.decide(session.realm, *self, *other) : war.decide(session.realm, *other, *self);
  tellWhoLooksOn(session.realm, global);
  // `tellWhoLooksOn` passes over players who are still in a battle, so his own news waits until
  // his fight is done.
  afterFight(session).push_back([global](Session& player) {
    sendHimself(player, global);
    sendDuels(player, global);
  });
  return counts ? leagueResult(record, op::pointsWon, op::pointsLost) : leagueResult(record, 0, 0);
}

// Two players who are both there watch one battle.
void fight(Session& session, bool global, const EliteState& state) {
  // Called again on every beat of a battle. The conditions below see to it that it begins once at
  // most.
  EliteWar& war = warOf(session, global);
  const auto [self, other] = duelOf(session, global);
  // Seconds since the battle began, worked out from its end: with a length of 120 and 100 left, it
  // is 20.
  const int64_t since = op::battle - (state.end - session.realm.now());
  if (!self || !other || self->record[size_t(war.battle())] || since > MUSTER || isInBattle(session)) return;
  BattleRecord record = EliteWar::muster(session.realm, *self);
  // Nothing is decided here in that case; `EliteWar::endBattle` does it when the time is up.
  if (!record.left.power) return;  // he has no pets left
  oppose(record, EliteWar::muster(session.realm, *other));
  record.type = FIGHT_TYPE_LEAGUE;
  // An opponent who is not in this fight at the moment is no rival to watch it; his mustered pets
  // fight all the same.
  Session* rival = other->isHero() ? sessionOf(session.realm, other->account) : nullptr;
  if (rival && !isIn(*rival, IN_FIGHT[global])) rival = nullptr;
  // Start and battle are noted now, because the war may have moved on when the fight is settled.
  beginFight(session, rival, std::move(record), noting(&settleEliteFight, global, war.start, war.battle()), state.end);
}

// True only if the legion was drawn and he has a place in its team; one without the other is not
// enough.
bool fights(Session& session, bool global) {
  const Legion* legion = legionOf(session);
  return legion && warOf(session, global).isIn(legion->Id) && himself(session, global);
}

// What is due by now is drawn first, as if this hero had not come yet.
const Welcome CATCH_UP(+[](Session& session) {
  for (const bool global : {false, true}) warOfNow(session, global);
});

// Moves both wars on, and tells a player what has changed in those that he watches.
const Beat LIVE(+[](Session& session) {
  for (const bool global : {false, true}) {
    EliteWar& war = warOfNow(session, global);
    Watch::Side& side = session.kept<Watch>().sides[global];
    const EliteState state = war.state(session.realm);
    // The notice goes to fighters who do not watch, too. The start of the war makes it new once
    // for each war.
    if (state.stage >= STAGE_ONE && fights(session, global) && isNewTo(session, RESULT_ELITE_BEGINS, global, war.start))
      session.result(RESULT_ELITE_BEGINS, {doorTo(global)});
    if (!side.watches) continue;
    // `becomes` stores the new state at once, so the messages go out once for each change and not
    // on every beat.
    if (becomes(side.told, state)) {
      if (global) sendServerStage(session);
      sendState(session, global);
      sendFighters(session, global);
      if (!isIn(session, IN_FIGHT[global])) continue;
      const Legion* legion = legionOf(session);
      // His legion may have lost, he may have left it, or the war may be over. Then he is taken
      // out, and the `continue` keeps him from a fight.
      if (!legion || !war.isIn(legion->Id) || state.stage < STAGE_ONE) {
        leaveStay(session, IN_FIGHT[global]);
        session.send(G2C_ELITE_ANSWER{global, ELITE_LEFT});
        continue;
      }
      sendHimself(session, global);
      sendDuels(session, global);
    }
    // Stands outside the check for changes: a fight may become possible during the battle, for
    // instance when he enters a little late.
    if (isIn(session, IN_FIGHT[global]) && isBattle(state.step)) fight(session, global, state);
  }
});

const Answer ASK(+[](Session& session, const C2G_ELITE_ASK& message) {
  const bool global = message.global;
  warOfNow(session, global);
  // Any question makes him a watcher, and from then on LIVE sends him changes unasked.
  session.kept<Watch>().sides[global].watches = true;
  switch (message.ask) {
    case ELITE_FIGHTERS: return sendFighters(session, global);
    case ELITE_STATE: return sendState(session, global);
    // There is nothing to apply for, as legions take part by themselves; he is only told so.
    case ELITE_APPLY: return session.result(legionOf(session) ? RESULT_LEGION_COMES : RESULT_ELITE_NO_LEGION);
    case ELITE_ENTER: return enter(session, global);
    case ELITE_LEAVE: return leaveStay(session, IN_FIGHT[global]);
    case ELITE_CHEER: return cheer(session, global, message.value);
    case ELITE_HIMSELF: return sendHimself(session, global);
    case ELITE_SPY: return spy(session, global, message.value);
    case ELITE_DUELS: return sendDuels(session, global);
  }
});

// --- across servers

const Answer STAGE(+[](Session& session, const C2G_FACELITESERVER_QUERY_STAGEEX&) {
  warOfNow(session, true);
  sendServerStage(session);
});

const Answer LEGIONS(+[](Session& session, const C2G_FACELITESERVER_APPLY_LIST&) {
  G2C_FACELITESERVER_APPLY_LIST list;
  // The same choice that the draw makes, taken as of now. Before the draw the list can therefore
  // still change.
  for (const int64_t id : warOfNow(session, true).entrants(session.realm)) {
    const Legion& legion = legions().at(int(id));
    // Servers count from 0 here and from 1 for the client.
    list.legions.push_back({legion.name, serverName(legion.server), legion.server + 1, legion.Id, legion.icon});
  }
  session.send(list);
});

// This realm plays host itself, for whoever may come in.
const Answer SERVER(+[](Session& session, const C2G_FACELITESERVER_SERVERINFO&) {
  // The conditions are those of `enter`, so nobody is sent on to a fight that would refuse him.
  const Legion* legion = legionOf(session);
  EliteWar& war = warOfNow(session, true);
  if (!legion) return session.result(RESULT_ELITE_NO_LEGION);
  if (const EliteStage stage = war.state(session.realm).stage; stage < STAGE_ONE)
    return session.result(stage == STAGE_NONE ? RESULT_ELITE_OVER : RESULT_ELITE_CLOSED);
  if (!war.isIn(legion->Id)) return session.result(RESULT_ELITE_OUT);
  session.send(G2C_FACELITESERVER_SERVERINFO{});
});

}  // namespace
}  // namespace realm
