// What a hero meets on the map of an event, and what his battles there count.

#include <algorithm>

#include "realm/bossEvents/BossCourse.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"

namespace realm {
namespace {

// Peoples the maps of three boss events, starts the battles there and books their outcome. A
// MapLife for each map pairs fill, which places monsters and players while the event is live, with
// meet, which checks the id of a chosen monster and musters both sides. meet hands the event, the
// id and the current round on to settleBossEventFight, which adds the damage to the shared
// BossCourse and to the hero's own Striker. Ids count from 1 while riddles count from 0, so
// lookups subtract one.
int riddleOf(const BossCourse& event, int round) {  // other ones each week
  return int((event.start / DAY + round) % int64_t(riddles().size()));
}

void fillMap(Session& session, BossEvent which, std::vector<MapPerson>& there) {
  const BossCourse& event = eventOf(session.realm, which);
  const BossRound moment = momentOf(which, event.start, session.realm.now());
  const auto add = [&](int64_t id, int monster, int x, int y, int percent) {
    there.push_back({.id = id,
                     .name = battleTables().kinds.at(monster).Name,
                     .art = monster,
                     .x = x,
                     .y = y,
                     .waits = true,
                     .percent = percent});
  };
  if (which == WORLD_BOSS) add(1, GREAT_DRAGON, 640, 620, 220);
  if (which == MONSTER_SIEGE && !moment.waits && healthLeft(event, moment, session.realm.now())) {
    // The siege boss walks from x 1000 to 300 in the course of a round: halfway through, 350 of
    // the 700 are behind him and he stands at 650. Dividing before multiplying would lose the
    // steps between.
    const auto walked = int((session.realm.now() - moment.begins) * 700 / ConfigMonsterSiege::round);
    add(moment.round, siegeBoss(moment.round).monster, 1000 - walked, 640, 180);
  }
  // Four stand in a row, and those the hero has beaten in this round are left out. Index 5 gives
  // id 6 at x 490, y 1060.
  if (which == SECRET_LAND)
    for (size_t i = 0; i < riddles().size(); ++i)
      if (const Striker* self = strikerOf(session, which); !self || !self->hasBeaten(int64_t(i) + 1, moment.round))
        add(int64_t(i) + 1, riddles()[i].monster, 200 + int(i % 4) * 290, 845 + int(i / 4) * 215, 100);
  for (Session* player : playersHere(session)) there.push_back(standing(*player, 780, 350));
  const auto& others = othersIn(which, event.start);
  // othersIn has to yield at least eight people. The remainders scatter them within bounds, x from
  // 180 to 1079 and y from 760 to 1139: number 3 stands at 273, 899.
  for (int i = 0; i < 8; ++i) {
    const Person& person = others[size_t(i)];
    there.push_back({.id = person.roleId,
                     .name = person.roleName,
                     .art = person.body,
                     .level = person.level,
                     .x = 180 + i * 331 % 900,
                     .y = 760 + i * 173 % 380});
  }
}

// A battle counts for the round in which it began, whatever has come since.
FightResult settleBossEventFight(Session& session, const BattleRecord& record, BossEvent which, int64_t met,
                                 const BossRound& begun) {
  // Queued before the early return, so that the player's view is renewed even when the event has
  // ended and the battle counts for nothing.
  afterFight(session).push_back([which](Session& player) {
    sendState(player, which);
    sendPeople(player);
  });
  BossCourse& event = eventOf(session.realm, which);
  if (!live(session.realm, which)) return {};
  Striker& self = joined(session, which);
  int64_t damage = record.damage(FIGHT_LEFT);
  const bool guesses = which == SECRET_LAND && !begun.waits;  // before the riddle the hero only tries his strength
  const bool isMeant = guesses && riddleOf(event, begun.round) == met - 1;
  if (isMeant) damage *= 3;
  self.found += isMeant && record.winner() == FIGHT_LEFT;
  if (guesses) resultAfterFight(session, isMeant ? RESULT_SECRET_FOUND : RESULT_SECRET_OTHER);
  // A battle may outlast its round. The win then still adds damage but marks nothing as beaten,
  // because the bits in beaten belong to a single round.
  const bool isStillThere = momentOf(which, event.start, session.realm.now()).round == begun.round;
  if (guesses && record.winner() == FIGHT_LEFT && isStillThere) {  // it comes again with the next riddle
    if (becomes(self.beatenIn, begun.round)) self.beaten = 0;
    self.beaten |= 1 << met;
  }
  if (which == MONSTER_SIEGE) {
    event.dealt.at(size_t(std::min(begun.round, ConfigMonsterSiege::rounds))) += damage;
    if (becomes(self.struckIn, begun.round)) self.struck = 0;
    self.struck += damage;
    // Comes after dealt and struck have taken the plain damage: a blow of 500 adds 500 to each of
    // them and 1000 to rank.damage.
    if (self.buffIn(begun.round) == SIEGE_BUFF_DOUBLE) damage *= 2;  // for the hero's own reward
    self.rounds |= 1 << begun.round;
  }
  self.rank.damage += damage;
  ++self.fights;
  if (record.winner() == FIGHT_RIGHT) self.waitUntil = session.realm.now() + BOSS_EVENT_RULES[which].wait;
  return {};
}

void strengthen(BattleFighter& fighter, SiegeBuff buff) {
  const auto raise = [](int32_t& value) { value += value * SIEGE_BUFF_PERCENT / 100; };
  if (buff == SIEGE_BUFF_ATT) raise(fighter.attack);
  if (buff == SIEGE_BUFF_HP) raise(fighter.health);
  if (buff == SIEGE_BUFF_CRIATT) fighter.luck += SIEGE_BUFF_PERCENT;
}

template <BossEvent EVENT>
void meet(Session& session, int64_t id) {
  if (!live(session.realm, EVENT)) return;
  const BossCourse& event = eventOf(session.realm, EVENT);
  const BossRound moment = momentOf(EVENT, event.start, session.realm.now());
  // Turns away ids that name nothing. In the siege an id up to the current round passes here, and
  // a check below narrows it to the round itself.
  if (id < 1 || id > (EVENT == SECRET_LAND ? int64_t(riddles().size()) : std::max(moment.round, 1))) return;
  const Striker& self = joined(session, EVENT);
  if (const int64_t rest = self.waitUntil - session.realm.now(); rest > 0)
    return session.result(RESULT_BOSS_DOWN, {std::to_string(rest)});
  if (EVENT == WORLD_BOSS && self.fights >= DRAGON_FIGHTS) return session.result(RESULT_BOSS_ENOUGH);
  if (EVENT == SECRET_LAND && self.hasBeaten(id, moment.round)) return session.result(RESULT_BOSS_GONE);
  if (EVENT == MONSTER_SIEGE && (id != moment.round || moment.waits || !healthLeft(event, moment, session.realm.now())))
    return session.result(RESULT_BOSS_GONE);
  lendLineup(session, BattleQueueType::WorldBoss);
  BattleRecord record = musterHero(session, FIGHT_TYPE_WORLDBOSS, BattleQueueType::WorldBoss);
  if (!record.left.power) return session.result(RESULT_NO_LINEUP);
  // Inspiration and the siege buff touch every fighter in the record, so they have to come before
  // musterMonsters, while it holds the hero's side alone. Afterwards they would strengthen the
  // monsters too.
  if (self.inspireUntil > session.realm.now())
    for (BattleFighter& fighter : record.fighters) {
      fighter.attack += fighter.attack * self.inspire * INSPIRE_PERCENT / 100;
      fighter.defence += fighter.defence * self.inspire * INSPIRE_PERCENT / 100;
    }
  if (EVENT == MONSTER_SIEGE)
    for (BattleFighter& fighter : record.fighters) strengthen(fighter, self.buffIn(moment.round));
  if (EVENT != SECRET_LAND) {  // one against six, who takes more than anybody can give in a minute
    musterMonsters(record, {0, EVENT == WORLD_BOSS ? GREAT_DRAGON : siegeBoss(int(id)).monster}, 50, 6000);
    for (BattleFighter& fighter : record.fighters)
      if (fighter.side == FIGHT_RIGHT) fighter.health *= 60;
  }
  if (EVENT == SECRET_LAND) {
    const int monster = riddles().at(size_t(id - 1)).monster;
    musterMonsters(record, {monster, monster, monster}, 40, 2500);
  }
  // Minutes become seconds, the unit of start: a row of 30 minutes ends 1800 after it.
  const int64_t over = event.start + rowOf(EVENT).minutes * 60;
  beginFight(session, std::move(record), noting(&settleBossEventFight, EVENT, id, moment), over);
}

template <BossEvent EVENT>
void fill(Session& session, std::vector<MapPerson>& there) {
  if (live(session.realm, EVENT)) fillMap(session, EVENT, there);
}
const MapLife ROCK(BOSS_EVENT_RULES[WORLD_BOSS].map, &fill<WORLD_BOSS>, &meet<WORLD_BOSS>);
const MapLife ROAD(BOSS_EVENT_RULES[MONSTER_SIEGE].map, &fill<MONSTER_SIEGE>, &meet<MONSTER_SIEGE>);
const MapLife LAND(BOSS_EVENT_RULES[SECRET_LAND].map, &fill<SECRET_LAND>, &meet<SECRET_LAND>);

}  // namespace
}  // namespace realm
