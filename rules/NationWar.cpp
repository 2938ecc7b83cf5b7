/*
 * Grades how well pets lead the four kinds of troops, turns a marching order into the figures of a
 * queue, and lets two sides of queues fight until one has nobody left. For each duel, fightQueues
 * musters both queues as fighters of a battle, plays it, retells its events as war lines and
 * carries the losses back into the queues' figures, from which the next duel starts. The queues
 * are changed in place, so the caller's vectors end up holding what is left.
 */
#include "rules/NationWar.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "rules/battle/Battle.h"
#include "rules/battle/Muster.h"

// --- who leads whom

const char* cropsGradeText(int grade) {
  constexpr const char* GRADES[] = {"", "D", "C", "B", "A", "S"};
  // A grade outside 0 to 5 reads as the nearer end, and 0 gives an empty text.
  return GRADES[std::clamp(grade, 0, 5)];
}

// A pet leads those troops best that strike as it does. Of their neighbours it knows a little, and of the rest only a
// rare pet knows anything.
CropsGrades getPetCropsValue(const PetTemplate& pet) {
  constexpr int BEST[] = {BU_BING, BU_BING, QI_BING, QIANG_BING, PAO_BING, BU_BING};  // by whom it hits
  const int best = BEST[std::clamp(pet.AttackScope, 0, 5)], rare = (pet.Quality + 1) / 2;
  CropsGrades grades;
  for (int type = BU_BING; type <= CROPS_TYPES; ++type) {
    // The kinds stand in a ring, so 1 and 4 are neighbours as well and only a distance of 2 is
    // far. With quality 4 and scope 0, rare is 2 and the grades are 4, 2, 1, 2.
    const int apart = std::abs(type - best);
    grades.push_back(apart == 0 ? rare + 2 : apart == 2 ? std::max(0, pet.Quality - 3) : rare);
  }
  return grades;
}

// A zero in own stays zero whatever the rune says, and kinds that the rune's list does not reach
// keep their grade.
CropsGrades withRune(CropsGrades own, const CropsGrades& rune) {
  for (size_t i = 0; i < std::min(own.size(), rune.size()); ++i)
    if (own[i]) own[i] = std::max(own[i], rune[i]);
  return own;
}

// Starts from zeros, so the result has CROPS_TYPES entries even without pets.
CropsGrades bestOf(const std::vector<CropsGrades>& pets) {
  CropsGrades best(CROPS_TYPES);
  for (const CropsGrades& pet : pets)
    for (size_t i = 0; i < std::min(best.size(), pet.size()); ++i) best[i] = std::max(best[i], pet[i]);
  return best;
}

// Ties all count: grades 5, 3, 5, 0 give the kinds 1 and 3. If all grades are zero, or there are
// none, the list stays empty.
std::vector<int> topCrops(const CropsGrades& best) {
  const int most = best.empty() ? 0 : *std::ranges::max_element(best);
  std::vector<int> types;
  for (size_t i = 0; i < best.size() && most; ++i)
    if (best[i] == most) types.push_back(int(i) + 1);
  return types;
}

// --- weapons

const GuoZhanWeaponConfig* warProduct(int kind, int index) {
  for (const GuoZhanWeaponConfig& each : warWeapons())
    if (each.EType == kind && each.Index == index) return &each;
  return nullptr;
}

// The pointers lead into the table's own rows; nothing is copied.
std::vector<const GuoZhanWeaponConfig*> getSoldierEquipByType(int cropsType) {
  std::vector<const GuoZhanWeaponConfig*> weapons;
  for (const GuoZhanWeaponConfig& each : warWeapons())
    if (each.EType == GuoZhanWeaponConfig::WEAPONS && each.isFor(cropsType)) weapons.push_back(&each);
  return weapons;
}

bool WarOrder::canCarryArms() const {
  // Without weapons there is nothing to check. With them, 1000 soldiers allow up to 6000 pieces.
  const GuoZhanWeaponConfig* weapon = equipCount ? warWeapon(equipIndex) : nullptr;
  return !weapon || (weapon->isFor(crops) && equipCount <= soldierCount + moreWeapons);
}

// --- figures

int WarFightData::weaponAttack() const {
  // Weapons count in full at an attack of 5000 and in proportion below or above it: at 2500 each
  // adds half its Attack.
  constexpr double FULL_LOAD = 5000;
  const GuoZhanWeaponConfig* weapon = equipCount > 0 ? warWeapon(equipIndex) : nullptr;
  return weapon ? int(equipCount * weapon->Effect.Attack * (attack / FULL_LOAD)) : 0;
}

// A share of what one troop has, so it does not grow with the number of weapons. The division is
// done in double because whole numbers would drop the fraction before the share is taken.
int WarFightData::weaponHP() const {
  const GuoZhanWeaponConfig* weapon = equipCount > 0 && isKnown() ? warWeapon(equipIndex) : nullptr;
  return weapon ? int(weapon->Effect.HP * (double(maxHP) / cropsMaxNum)) : 0;
}

// Both this and setStrength round down, so it can come out one below cropsNum: 100 of 1050 troops
// with maxHP 1100 give curHP 104, and that reads as 99.
int WarFightData::strength() const { return isKnown() ? int(double(curHP) / maxHP * cropsMaxNum) : 0; }

// Counts whole minutes only, so ten minutes add 550. A time before lastUpdateTime adds nothing,
// and the sum stays in 64 bits until the cap, since a very old stamp would overflow an int.
int WarFightData::strengthAt(int64_t now) const {
  const int64_t minutes = std::max<int64_t>(now - lastUpdateTime, 0) / 60;
  return int(std::min<int64_t>(cropsNum + minutes * GROWS, cropsMaxNum));
}

// Keeps cropsNum, curHP and lastUpdateTime in step; changing one alone would make strength and
// strengthAt disagree. The product needs 64 bits, as maxHP may be 500 million.
void WarFightData::setStrength(int crops, int64_t now) {
  cropsNum = std::clamp(crops, 0, cropsMaxNum);
  curHP = cropsMaxNum ? int(int64_t(maxHP) * cropsNum / cropsMaxNum) : 0;
  lastUpdateTime = now;
}

WarFightData fightDataOf(const WarOrder& order, int64_t attack, int64_t health, int level, int cropsGrade,
                         int soldierLevel, int64_t now) {
  constexpr int64_t MOST = 500'000'000;
  // Grade 4 and soldier level 3 make 1000 + 200 + 60 = 1260 percent, so an attack of 1000 becomes
  // 12600.
  const int percent = 1000 + 50 * cropsGrade + 30 * (soldierLevel - 1);  // whoever leads thousands is worth ten
  WarFightData data{.attack = int32_t(std::min(attack * percent / 100, MOST)),
                    .maxHP = int32_t(std::min(health * percent / 100, MOST)),
                    .level = level,
                    .cropsType = order.crops,
                    .cropsMaxNum = 1000 + 50 * level,
                    .soldierLevel = soldierLevel,
                    .soldierCount = order.soldierCount,
                    .equipIndex = order.equipIndex,
                    .equipCount = order.equipCount};
  // Otherwise hpOfTroop would round down to 0 for weak pets with many troops. It has to come
  // before setStrength, which derives curHP from maxHP.
  data.maxHP = std::max(data.maxHP, data.cropsMaxNum);  // each of the troops has some
  data.setStrength(data.cropsMaxNum, now);
  return data;
}

// --- fights

namespace {

// A queue can fight as long as this is above zero; weapons alone do not keep it standing.
int troopsOf(const WarFightData& data) { return data.cropsNum + data.soldierCount; }

// The pets share what their queue is worth, each as its kind goes.
void muster(const BattleTables& tables, BattleRecord& record, fightSide side, const WarQueue& queue) {
  constexpr int PLACES[] = {2, 4, 6};  // the first one goes ahead
  const WarFightData& data = queue.fightData;
  std::vector<BattleFighter> fighters;
  // Empty places and pets without a fighter are skipped and the others move up: a queue of 0, 7, 9
  // puts 7 on place 2 and 9 on place 4.
  for (const int32_t pet : queue.queue)
    if (const auto fighter = pet > 0 ? fighterOf(tables, pet, data.level, 10000) : std::nullopt)
      fighters.push_back(*fighter);
  // Starting at 1 keeps the divisions below from dividing by zero.
  const auto sum = [&](int32_t BattleFighter::* value) {
    return std::accumulate(fighters.begin(), fighters.end(), int64_t(1),
                           [&](int64_t all, const BattleFighter& each) { return all + each.*value; });
  };
  // Soldiers have as many hit points as the pets' own troops: 10 for each and 2 from the weapon
  // make 18000 for 1000 troops and 500 soldiers.
  const int64_t health = int64_t(data.hpOfTroop() + data.weaponHP()) * troopsOf(data);
  const int64_t attack = int64_t(data.attack) + data.weaponAttack(), allHealth = sum(&BattleFighter::health),
                allAttack = sum(&BattleFighter::attack);
  const GuoZhanWeaponConfig* weapon = data.equipCount ? warWeapon(data.equipIndex) : nullptr;
  for (size_t i = 0; i < fighters.size() && i < std::size(PLACES); ++i) {
    BattleFighter& fighter = fighters[i];
    constexpr int64_t MOST = 1'000'000'000;
    // Pets with 300 and 100 health share 8000 as 8000 * 300 / 401 = 5985 and 1995. The lower bound
    // gives even the weakest pet one point, the upper one keeps the result within 32 bits.
    fighter.health = int32_t(std::clamp<int64_t>(health * fighter.health / allHealth, 1, MOST));
    fighter.attack = int32_t(std::clamp<int64_t>(attack * fighter.attack / allAttack, 1, MOST));
    fighter.defence = fighter.attack / 3;
    if (weapon) fighter.speed += int32_t(fighter.speed * weapon->Effect.Speed);
    // The report goes by this: a fighter whose roleId is 0 is told as pet 0.
    fighter.roleId = queue.id;
    place(record, side, PLACES[i], fighter);
  }
}

// What a pet's great skill is called among soldiers.
WarCode codeOf(const BattleTables& tables, const SkillTemplate& skill) {
  // The order of the checks decides. What a skill leaves on its target comes before whom it
  // reaches, so an ultimate that stuns a whole row is CODE_XUANYUN and not SKILL_CHONGFENG.
  if (!skill.isUltimate()) return skill.hits > 1 ? CODE_LIANJI : CODE_ATTACK;
  if (skill.scope == Reach::Fallen) return SKILL_SHENGXIN;
  if (const BuffTemplate* buff = valueAt(tables.buffs, skill.buff)) switch (buff->kind) {
      case BuffKind::Poison: return CODE_ZUZHOU;
      case BuffKind::Stun: return CODE_XUANYUN;
      case BuffKind::Shield: return CODE_HUDUN;
      case BuffKind::Weak: return CODE_ZHANGU;
      case BuffKind::Strong: return CODE_ANGYANG;
      case BuffKind::Guard:
      case BuffKind::Immune: return SKILL_MIANYI;
      case BuffKind::Regrowth:
      case BuffKind::Ready: return CODE_SHIJIU;
    }
  if (isForFriends(skill.scope)) return CODE_ANGYANG;
  if (skill.rage < 0) return CODE_QICHANG;
  if (skill.hits > 1) return CODE_LIANJI;
  switch (skill.scope) {
    case Reach::Row: return SKILL_CHONGFENG;
    case Reach::Front: return CODE_NUHOU;
    case Reach::Back:
    case Reach::Rear:
    case Reach::Weakest: return SKILL_TOUXI;
    case Reach::Strongest: return SKILL_RUODIAN;
    case Reach::All: return CODE_ZHANZHEN;
    default: return CODE_FANPU;
  }
}

// A battle as soldiers tell it: one line for whatever a pet does to another at one go.
void report(const BattleTables& tables, const BattleRecord& battle, std::vector<WarRound>& rounds) {
  const auto nameOf = [](const BattleFighter* fighter) { return fighter && fighter->roleId ? fighter->entry : 0; };
  BattleEvent cast;
  // Matches the last lines of the current round one to one, so both must grow together. A new cast
  // clears it, and the same pair then gets a line of its own.
  std::vector<std::pair<int, int>> told;  // who did it to whom: the last lines of this round
  for (const BattleEvent& event : battle.events) {
    if (event.what == BattleMoment::Round) rounds.emplace_back();
    if (event.what == BattleMoment::Cast) cast = event;
    if (event.what == BattleMoment::Round || event.what == BattleMoment::Cast) told.clear();
    const bool heals = event.what == BattleMoment::Heal, hurts = event.what == BattleMoment::Hurt;
    const BattleFighter* target = battle.fighter(event.target);
    // Whatever happens before the first round, or to a target that the battle does not know, is
    // not told.
    if (!target || rounds.empty() || !(heals || hurts || event.what == BattleMoment::Buff)) continue;
    const int by = event.what == BattleMoment::Buff ? cast.actor : event.actor;  // nobody: what lay on him goes on
    const int32_t amount = heals || hurts ? event.value : 0;
    WarRound& round = rounds.back();
    if (const auto known = std::ranges::find(told, std::pair(by, target->combatId)); known != told.end()) {
      // Counts back from the end: with five lines in the round and two in told, a match on the
      // first of these is line index 3.
      round[round.size() - size_t(told.end() - known)].damage += amount;
      continue;
    }
    told.emplace_back(by, target->combatId);
    const SkillTemplate* skill = valueAt(tables.skills, cast.skill);
    const BattleFighter* actor = battle.fighter(by);
    // Harm without an actor is put down to the other side, healing and buffs without one to the
    // target's own.
    const fightSide side = actor ? actor->side : hurts ? otherSide(target->side) : target->side;
    // An actor who is not the one casting is striking back.
    WarCode code = !actor             ? (hurts ? CODE_ZUZHOU : CODE_SHIJIU)
                   : by != cast.actor ? CODE_FANJI
                   : skill            ? codeOf(tables, *skill)
                                      : CODE_ATTACK;
    if (side == target->side && !isForOwnSide(code)) code = CODE_ANGYANG;  // some heal as others strike
    round.push_back({.side = side == FIGHT_LEFT ? ATTACK_SIDE : DEFENCE_SIDE,
                     .code = code,
                     .attacker = nameOf(actor),
                     .target = nameOf(target),
                     .damage = amount});
  }
}

// A queue loses as large a share of its soldiers and weapons as of its strength.
void keepWhatIsLeft(WarQueue& queue, const BattleRecord& battle, fightSide side, int64_t now) {
  // The last hurt or heal of a fighter tells what he has left; one that was never touched keeps
  // the health he began with.
  int64_t most = 0, left = 0;
  for (const BattleFighter& fighter : battle.fighters) {
    if (fighter.side != side) continue;
    int32_t health = fighter.health;
    for (const BattleEvent& event : battle.events)
      if (event.target == fighter.combatId && (event.what == BattleMoment::Hurt || event.what == BattleMoment::Heal))
        health = event.left;
    most += fighter.health;
    left += std::max(health, 0);
  }
  // Rounds up, so a side with any health left keeps at least one of whatever it had: with 1 of 3
  // health left, 1000 become 334. With no fighters at all nothing remains.
  const auto share = [&](int32_t count) { return most ? int32_t((count * left + most - 1) / most) : 0; };
  WarFightData& data = queue.fightData;
  data.setStrength(share(data.cropsNum), now);
  data.soldierCount = share(data.soldierCount);
  data.equipCount = share(data.equipCount);
}

}  // namespace

WarOutcome fightQueues(const BattleTables& tables, std::vector<WarQueue>& attackers, std::vector<WarQueue>& defenders,
                       uint32_t seed, int64_t now) {
  // Must come first: troopsOf reads cropsNum as it stands and knows nothing of what has grown back
  // since.
  for (auto* side : {&attackers, &defenders})
    for (WarQueue& queue : *side) queue.fightData.setStrength(queue.fightData.strengthAt(now), now);
  const auto next = [](std::vector<WarQueue>& side) {
    return std::ranges::find_if(side, [](const WarQueue& queue) { return troopsOf(queue.fightData) > 0; });
  };
  WarOutcome outcome;
  // Each duel gets a seed of its own. The loop ends because every pass empties one queue.
  for (;; ++seed) {
    const auto attacker = next(attackers), defender = next(defenders);
    // If neither side has anybody left, the attack has not won.
    outcome.attackWon = defender == defenders.end() && attacker != attackers.end();
    if (attacker == attackers.end() || defender == defenders.end()) return outcome;
    BattleRecord begun{.type = FIGHT_TYPE_PK, .seed = seed};
    muster(tables, begun, FIGHT_LEFT, *attacker);
    muster(tables, begun, FIGHT_RIGHT, *defender);
    Battle battle(tables, std::move(begun));
    battle.finish();
    const BattleRecord& record = battle.record();
    report(tables, record, outcome.fightList);
    keepWhatIsLeft(*attacker, record, FIGHT_LEFT, now);
    keepWhatIsLeft(*defender, record, FIGHT_RIGHT, now);
    // Anything but a win of the left side beats the attacker. This has to follow keepWhatIsLeft,
    // which may leave the loser some troops; with those he would be picked again.
    WarFightData& beaten = (record.winner() == FIGHT_LEFT ? *defender : *attacker).fightData;
    beaten.setStrength(0, now);  // also when time has decided
    beaten.soldierCount = beaten.equipCount = 0;
  }
}
