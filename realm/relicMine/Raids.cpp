/*
 * Puts together both sides of a battle for a mine, whether a hero attacks or a raider comes.
 * Lineups become troops by troopOf, and add places these in the record, the first of a side on the
 * field and helpers behind it. A defending side is then weakened by long holding and strengthened
 * by its legion; an empty mine is defended by monsters instead.
 */
#include "realm/relicMine/Raids.h"

#include <algorithm>

#include "realm/bonds/CombatTeams.h"
#include "realm/fight/Fight.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

using enum BattleQueueType;

bool isPlaced(const BattleFighter& fighter) { return fighter.pos >= 1 && fighter.pos <= int(PET_COUNT); }

// The record must have the troop on its left side, where the force is read. Places without a pet
// stay 0 in the queue.
RelicTroop troopOf(const Person& leader, const BattleRecord& record) {
  RelicTroop troop{
      .leader = leader, .queue = std::vector<int32_t>(PET_COUNT), .force = record.left.power, .brought = record};
  std::erase_if(troop.brought.fighters, [](const BattleFighter& each) { return each.type != OBJECT_TYPE_PET; });
  for (const BattleFighter& fighter : troop.brought.fighters)
    if (isPlaced(fighter)) troop.queue[size_t(fighter.pos - 1)] = fighter.entry;
  return troop;
}
RelicTroop troopOf(Realm& realm, int64_t player, BattleQueueType queue) {
  return troopOf(*personOf(realm, player), musterPlayer(realm, player, queue));
}

// Whoever comes to help leaves his own reserves at home.
void add(BattleRecord& record, fightSide side, const RelicTroop& troop, bool isReserve) {
  BattleLeader& leader = side == FIGHT_LEFT ? record.left : record.right;
  leader.power += troop.force;
  // A helper's placed fighters join at 0, while those without a place are left out.
  for (const BattleFighter& fighter : troop.brought.fighters)
    if (!isReserve || isPlaced(fighter)) place(record, side, isReserve ? 0 : fighter.pos, fighter);
}

// Whoever has held a mine for long is tired, and a legion stands together.
void adjust(std::vector<BattleFighter>& fighters, fightSide side, int tired, int buff) {
  // Reckoned in whole numbers: an attack of 1000 with tired 20 becomes 800, a defence of 1000 with
  // buff 10 becomes 1100.
  for (BattleFighter& fighter : fighters) {
    if (fighter.side != side) continue;
    fighter.attack = fighter.attack * (100 - tired) / 100;
    fighter.defence = fighter.defence * (100 + buff) / 100;
  }
}

void bringDefenders(Realm& realm, BattleRecord& record, fightSide side, const RelicHold& hold, int64_t time) {
  const RelicTroop own = defendersOf(realm, hold.who);
  BattleLeader& leader = side == FIGHT_LEFT ? record.left : record.right;
  leader = own.brought.left;
  // add brings own.force in again, so without this it would count twice.
  leader.power = 0;
  add(record, side, own, false);
  for (const RelicTroop& mate : helpersOf(realm, hold.who)) add(record, side, mate, true);
  // Comes last, so that it reaches the helpers, too.
  adjust(record.fighters, side, relicTired(time - hold.since), legionBuff(realm, hold));
}

// The chief's share grows with his mine.
void bringGuards(BattleRecord& record, opRelicMineType type, int heroLevel) {
  constexpr int SHARES[] = {80, 95, 100}, LIZARD = 3190, GOLEM = 3150;  // percent
  const int level = relicGuardLevel(type, heroLevel);
  // The types count from 1: where foeForceOf gives 5000, the second has 95 percent of it, 4750.
  const int force = foeForceOf(level) * SHARES[int(type) - 1] / 100;
  musterMonsters(record, {LIZARD, relicGuard(type), LIZARD, GOLEM, 0, GOLEM}, level, force);
}

}  // namespace

// Until he has chosen any defenders, those who win mines for him hold them, too.
RelicTroop defendersOf(Realm& realm, int64_t player) {
  const std::string account = accountOf(realm, player);
  const bool chosen = !account.empty() &&
                      realm.account(account).part<Lineups>().chosenFor(RelicMineDefence).queueType == RelicMineDefence;
  return troopOf(realm, player, chosen ? RelicMineDefence : RelicMine);
}

// Each mate lends the lineup that he has made for this player: his first one is for the mate with the larger number.
std::vector<RelicTroop> helpersOf(Realm& realm, int64_t player) {
  std::vector<int64_t> mates;
  if (const CombatTeams::Team* team = combatTeamOf(realm, player))
    for (const CombatTeams::Member& member : team->members)
      if (member.id != player) mates.push_back(member.id);
  // The order matters to musterAttack, whose codes count the mates by it.
  std::ranges::sort(mates, std::greater());
  std::vector<RelicTroop> troops;
  for (const int64_t mate : mates) {
    // In a team of 10, 20 and 30, player 20 gets the second lineup of 10, whose first is for 30,
    // and the first lineup of 30, because 20 is larger than 10.
    const bool isSecond = std::ranges::any_of(mates, [=](int64_t other) { return other != mate && other > player; });
    troops.push_back(troopOf(realm, mate, isSecond ? BattleQueueHelp2 : BattleQueueHelp1));
  }
  return troops;
}

// `fightList` must not be empty: 0 is the hero himself, any other number a mate, counted from 1 as
// helpersOf lists them. The first takes the field and the others wait: with {2, 0, 1} the second
// mate's lineup stands there, and the placed pets of the hero and of the first mate are reserves.
BattleRecord musterAttack(Session& session, const RelicHold& hold, const std::vector<int32_t>& fightList) {
  Realm& realm = session.realm;
  const opRelicMineType type = relicTypeAt(hold.place.relicID);
  BattleRecord record =
      musterHero(session, type == opRelicMineType::Small ? FIGHT_TYPE_MINIRELICMINE : FIGHT_TYPE_RELIC, RelicMine);
  if (!record.left.power) return record;
  const bool isFirst = fightList.front() == 0;
  const RelicTroop own = troopOf(heroOf(realm, session.name), record);
  // This must happen before the defenders come, or their pets would go, too. The hero's own are
  // kept in `own`.
  if (!isFirst)
    std::erase_if(record.fighters, [](const BattleFighter& fighter) { return fighter.type == OBJECT_TYPE_PET; });
  hold.who ? bringDefenders(realm, record, FIGHT_RIGHT, hold, realm.now())
           : bringGuards(record, type, session.part<Hero>().level);
  const std::vector<RelicTroop> mates = helpersOf(realm, own.leader.roleId);
  if (!isFirst) record.left.power = 0;
  for (const int32_t code : fightList) {
    if (code == 0 && isFirst) continue;  // his lineup stands there already
    add(record, FIGHT_LEFT, code ? mates.at(size_t(code - 1)) : own, code != fightList.front());
  }
  return record;
}

BattleRecord musterRaid(Realm& realm, const RelicHold& hold, const Person& raider) {
  BattleRecord record{.type = FIGHT_TYPE_RELIC, .seed = newLuck(uint32_t(hold.nextRaid))};
  // The holder stands on the left, as raid expects when it reads the winner, and is as tired as he
  // was at the time of the raid.
  bringDefenders(realm, record, FIGHT_LEFT, hold, hold.nextRaid);
  musterPerson(record, FIGHT_RIGHT, raider);
  return record;
}

}  // namespace realm
