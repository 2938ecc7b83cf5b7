#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <random>
#include <set>

#include "realm/campaign/Campaign.h"
#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "rules/WildPets.h"
#include "rules/battle/Battle.h"
#include "rules/battle/Muster.h"

namespace {

using enum BattleMoment;

// Fighters whose numbers make a test plain: nobody steps aside, answers or hits critically.
struct Field {
  BattleTables tables = realm::battleTables();
  BattleRecord begun{.seed = 1};

  BattleFighter& put(fightSide side, int pos, BattleFighter fighter = {}) {
    if (fighter.health == 1) fighter.health = 10'000;
    if (fighter.attack == 1) fighter.attack = 100;
    fighter.luck = -40;
    place(begun, side, pos, fighter);
    return begun.fighters.back();
  }
  void fill(fightSide side) {
    for (int pos = 1; pos <= 6; ++pos) put(side, pos);
  }
  // The record of one skill that the left side's fighter at that place uses as its ultimate.
  BattleRecord after(const SkillTemplate& skill, int pos = 2) {
    tables.skills[skill.Id] = skill;
    begun.left.commands = begun.right.commands = true;
    for (BattleFighter& fighter : begun.fighters)
      if (fighter.side == FIGHT_LEFT && fighter.pos == pos) fighter.ultimate = skill.Id;
    tables.buffs[99] = {.Id = 99, .kind = BuffKind::Ready, .rounds = 9};
    tables.skills[98] = {.Id = 98, .scope = Reach::Friends, .power = 0, .buff = 99};
    begun.left.assists = {{98, 1}};
    Battle battle(tables, begun);
    battle.castAssist(FIGHT_LEFT, 98);
    battle.advance(battle.clock() + 1);
    const size_t before = battle.record().events.size();
    EXPECT_TRUE(battle.castUltimate(pos));
    battle.advance(battle.clock() + 1);
    BattleRecord record = battle.record();
    record.events.erase(record.events.begin(), record.events.begin() + long(before));
    return record;
  }
};

std::multiset<int> targets(const BattleRecord& record, BattleMoment what) {
  std::multiset<int> ids;
  for (const BattleEvent& event : record.events)
    if (event.what == what) ids.insert(event.target);
  return ids;
}

BattleEvent first(const BattleRecord& record, BattleMoment what) {
  const auto found = std::ranges::find(record.events, what, &BattleEvent::what);
  return found == record.events.end() ? BattleEvent() : *found;
}

// Whom a skill of the fighter in the middle of the front reaches. Enemies at the places 1 to 6 are 11 to 16.
TEST(BattleTest, SkillsReachWhomTheyShould) {
  const struct {
    Reach scope;
    std::set<int> absent;
    std::multiset<int> reached;
  } CASES[] = {
      {Reach::First, {}, {12}},          {Reach::First, {12}, {15}},
      {Reach::First, {12, 15}, {13}},    {Reach::Row, {}, {12, 15}},
      {Reach::Row, {12, 15}, {13, 16}},  {Reach::Back, {}, {15}},
      {Reach::Back, {14, 15, 16}, {12}}, {Reach::All, {11}, {12, 13, 14, 15, 16}},
      {Reach::Front, {}, {11, 12, 13}},  {Reach::Front, {11, 12, 13}, {14, 15, 16}},
      {Reach::Rear, {}, {14, 15, 16}},   {Reach::Weakest, {}, {13}},
      {Reach::Strongest, {}, {16}},
  };
  for (const auto& [scope, absent, reached] : CASES) {
    Field field;
    field.fill(FIGHT_LEFT);
    for (int pos = 1; pos <= 6; ++pos) {
      if (absent.contains(10 + pos)) continue;
      BattleFighter& fighter = field.put(FIGHT_RIGHT, pos);
      if (pos == 3) fighter.wounds = 5000;
      if (pos == 6) fighter.attack = 500;
    }
    EXPECT_EQ(targets(field.after({.Id = 300, .scope = scope}), Hurt), reached) << "scope " << int(scope);
  }
}

TEST(BattleTest, SkillsDoWhatTheySay) {
  Field field;
  field.fill(FIGHT_LEFT);
  field.fill(FIGHT_RIGHT);
  field.begun.fighters[3].wounds = 6000;  // the friend at place 4

  const auto heals = field.after({.Id = 300, .scope = Reach::WeakestFriend, .power = 200});
  EXPECT_EQ(targets(heals, Heal), std::multiset{4});
  EXPECT_EQ(first(heals, Heal).left, 4200);

  const auto strikes = field.after({.Id = 300, .scope = Reach::Anybody, .hits = 5});
  EXPECT_EQ(targets(strikes, Hurt).size(), 5u);

  const auto stuns = field.after({.Id = 300, .scope = Reach::Row, .buff = 3});
  EXPECT_EQ(targets(stuns, Buff), (std::multiset{12, 15}));

  // twice as strong a blow takes twice as much, and armour takes its part
  const auto loss = [&](int power, int defence) {
    for (BattleFighter& fighter : field.begun.fighters) fighter.defence = defence;
    return first(field.after({.Id = 300, .scope = Reach::First, .power = power}), Hurt).value;
  };
  EXPECT_NEAR(loss(200, 0), 2 * loss(100, 0), 2);
  EXPECT_NEAR(loss(200, 100), loss(100, 0), 2);
}

// A boss may have sixty times the health of others: no lick of flames is worth more than its master.
TEST(BattleTest, FlamesOnAGiantHurtByWhoHasSetThem) {
  constexpr int FLAMES = 97, ATTACK = 100;
  Field field;
  field.tables.buffs[FLAMES] = {.Id = FLAMES, .kind = BuffKind::Poison, .power = 7, .rounds = 3};
  field.tables.skills[96] = {.Id = 96, .scope = Reach::First, .buff = FLAMES};
  field.put(FIGHT_LEFT, 2, {.attack = ATTACK, .skill = 96});
  field.put(FIGHT_RIGHT, 2, {.health = 1'000'000});
  Battle battle(field.tables, field.begun);
  battle.finish();
  int licks = 0;
  for (const BattleEvent& event : battle.record().events)
    if (event.what == Hurt && event.skill == FLAMES && ++licks) EXPECT_LE(event.value, 2 * ATTACK);
  EXPECT_GT(licks, 0);
}

// Who looks after the others strikes as long as they are well.
TEST(BattleTest, HealersHealWhomItHurts) {
  for (const bool hurt : {false, true}) {
    Field field;
    field.put(FIGHT_LEFT, 1).scope = int(Reach::WeakestFriend);
    BattleFighter& friendly = field.put(FIGHT_LEFT, 2);
    friendly.speed = 1;
    friendly.wounds = hurt ? 5000 : 0;
    field.put(FIGHT_RIGHT, 1).speed = 1;
    Battle battle(field.tables, field.begun);
    battle.advance(2000);
    EXPECT_EQ(targets(battle.record(), Heal), hurt ? std::multiset{2} : std::multiset<int>{});
    EXPECT_EQ(targets(battle.record(), Hurt), hurt ? std::multiset<int>{} : std::multiset{11});
  }
}

BattleRecord lineups(const std::vector<int>& left, const std::vector<int>& right, int leftForce, int rightForce,
                     uint32_t seed) {
  BattleRecord begun{.seed = seed};
  const auto line = [&](fightSide side, const std::vector<int>& pets, int force) {
    for (size_t i = 0; i < pets.size(); ++i)
      if (auto fighter = fighterOf(realm::battleTables(), pets[i], 20, force))
        place(begun, side, i < 6 ? int(i) + 1 : 0, *fighter);
  };
  line(FIGHT_LEFT, left, leftForce);
  line(FIGHT_RIGHT, right, rightForce);
  return begun;
}

BattleRecord fought(BattleRecord begun) {
  Battle battle(realm::battleTables(), std::move(begun));
  battle.finish();
  return battle.record();
}

const std::vector<int> FOXES{101, 136, 122, 138, 140, 124}, BEARS{102, 113, 127, 120, 112, 139},
    HEALERS{105, 115, 120, 125, 130, 140};

// How often the left side wins, and how long it takes: a fifth more force decides nearly always, equals are equal, and
// even two sides of healers come to an end.
TEST(BattleTest, TheStrongerWinInTime) {
  const struct {
    const std::vector<int>&left, &right;
    int leftForce, rightForce, winsFrom, winsTo;
  } CASES[] = {
      {FOXES, FOXES, 2000, 2000, 25, 75}, {BEARS, BEARS, 2000, 2000, 25, 75},     {FOXES, FOXES, 2600, 2000, 90, 100},
      {FOXES, FOXES, 2000, 2600, 0, 10},  {HEALERS, HEALERS, 2000, 2000, 20, 80}, {FOXES, BEARS, 300, 5000, 0, 0},
  };
  for (const auto& [left, right, leftForce, rightForce, from, to] : CASES) {
    int wins = 0, longest = 0, shortest = 1'000'000;
    for (uint32_t seed = 0; seed < 100; ++seed) {
      const BattleRecord record = fought(lineups(left, right, leftForce, rightForce, seed));
      wins += record.winner() == FIGHT_LEFT;
      longest = std::max(longest, record.events.back().time);
      shortest = std::min(shortest, record.events.back().time);
    }
    const std::string lineups = std::to_string(leftForce) + " of " + std::to_string(left[0]) + " against " +
                                std::to_string(rightForce) + " of " + std::to_string(right[0]);
    EXPECT_GE(wins, from) << lineups;
    EXPECT_LE(wins, to) << lineups;
    EXPECT_LT(longest, 80'000) << lineups;
    EXPECT_GT(shortest, from && to < 100 ? 15'000 : 2000) << lineups;
  }
}

// However it is cut into steps, a battle with the same commands is the same; with another seed it is another.
TEST(BattleTest, TheSameBattleIsTheSame) {
  const auto play = [](uint32_t seed, int step) {
    BattleRecord begun = lineups(FOXES, BEARS, 2000, 2000, seed);
    begun.left.commands = true;
    Battle battle(realm::battleTables(), std::move(begun));
    for (int time = 0; time < 60'000; time += step) {
      battle.advance(time);
      if (time % 6000 == 0)
        for (int id = 1; id <= 6; ++id) battle.castUltimate(id);
    }
    battle.finish();
    return battle.record().events;
  };
  const auto events = play(7, 100);
  EXPECT_EQ(events, play(7, 3000));
  EXPECT_NE(events, play(8, 100));
}

// Lineups of chance that a player may bring where strength is levelled, by the force of each pet, and how many of 200
// battles he wins. Whoever leaves pets at home, or fills up with weak ones, is no better off than with six alike.
struct Brought {
  std::vector<int> forces;
  struct Wins {
    int from, to;
  } ofPlayers, ofResidents;  // against another player's six alike, and against those who live here
};
const std::vector<Brought> LEVELLED{
    {{2000, 2000, 2000, 2000, 2000, 2000}, {75, 125}, {100, 180}},
    {{2000, 2000, 2000, 2000, 2000}, {0, 50}, {90, 180}},
    {{2000, 2000, 2000}, {0, 5}, {90, 180}},
    {{2000}, {0, 5}, {50, 180}},
    {{5000, 200, 200, 200, 200, 200}, {75, 125}, {90, 180}},
    {{5000, 5000, 5000, 200, 200, 200}, {75, 125}, {90, 180}},
    {{2000, 2000, 2000, 2000, 2000, 2000, 2000, 2000}, {75, 150}, {100, 190}},  // with two reserves
};

// A player's pets and six rivals, drawn from the same twelve.
std::pair<BattleRecord, std::vector<int>> broughtBy(const std::vector<int>& forces, uint32_t seed) {
  std::vector<int> all = FOXES;
  all.insert(all.end(), BEARS.begin(), BEARS.end());
  std::shuffle(all.begin(), all.end(), std::mt19937(seed));
  BattleRecord begun{.seed = seed};
  for (size_t i = 0; i < forces.size(); ++i) {
    place(begun, FIGHT_LEFT, i < 6 ? int(i) + 1 : 0, *fighterOf(realm::battleTables(), all[i], 20, forces[i]));
    if (i < 6) begun.left.power += forces[i];
  }
  return {begun, {all.end() - 6, all.end()}};
}

TEST(BattleTest, NoLineupBeatsThoseWhoLiveHereMoreOftenThanSixAlike) {
  constexpr int LEVEL = 44;  // at which most are stronger than these: nobody gains by having more than others
  realm::Person foe;
  foe.level = 20;
  for (const auto& [forces, ofPlayers, ofResidents] : LEVELLED) {
    int won = 0;
    for (uint32_t seed = 0; seed < 200; ++seed) {
      auto [begun, others] = broughtBy(forces, seed);
      begun.left.level = LEVEL;
      foe.lineup = {others.begin(), others.end()};
      realm::opposeInContest(begun, foe);
      won += fought(std::move(begun)).winner() == FIGHT_LEFT;
    }
    EXPECT_GT(won, ofResidents.from) << testing::PrintToString(forces);
    EXPECT_LT(won, ofResidents.to) << testing::PrintToString(forces);
  }
}

// A hero's league fights and those in the war of the camps, by his level, and by how strong he is for it. Whom he meets
// is weaker by far elsewhere.
TEST(BattleTest, ContestsAreWonAndLostAtAnyLevelAndStrengthPays) {
  constexpr int FIGHTS = 300;
  realm::Person foe;
  foe.level = 20;
  foe.combateForce = 1000;
  for (const auto& [level, usual] : {std::pair(44, 6000), {55, 8300}, {70, 13'500}, {100, 27'500}}) {
    const auto wins = [&](int force, int pets = 6) {
      int won = 0;
      for (uint32_t seed = 0; seed < FIGHTS; ++seed) {
        auto [begun, others] = broughtBy(std::vector<int>(6, force), seed);
        begun.left.level = level;
        foe.lineup = {others.begin(), others.begin() + pets};
        realm::opposeInContest(begun, foe);
        won += fought(std::move(begun)).winner() == FIGHT_LEFT;
      }
      return 100 * won / FIGHTS;
    };
    const int most = wins(usual), more = wins(usual * 5 / 4);
    EXPECT_GT(most, 50) << level;
    EXPECT_LT(most, 95) << level;
    EXPECT_GT(more, std::min(most + 5, 85)) << level;
    EXPECT_LT(wins(usual, 5), 95) << level << ", against somebody who has no more pets";
  }
}

// Where chance brings two players together, it helps nobody to be stronger either.
TEST(BattleTest, PlayersWhoAreMatchedAreEquals) {
  for (const int force : {500, 2000, 4000})
    for (const auto& [forces, ofPlayers, ofResidents] : LEVELLED) {
      int won = 0;
      for (uint32_t seed = 0; seed < 200; ++seed) {
        auto [begun, others] = broughtBy(forces, seed);
        BattleRecord other = lineups(others, {}, force, force, seed);
        other.left.power = 6 * force;
        realm::opposeAsEquals(begun, other);
        won += fought(std::move(begun)).winner() == FIGHT_LEFT;
      }
      EXPECT_GE(won, ofPlayers.from) << testing::PrintToString(forces) << " against " << force;
      EXPECT_LE(won, ofPlayers.to) << testing::PrintToString(forces) << " against " << force;
    }
}

TEST(BattleTest, TrainedCombinedSkillsHarmNobodyAmongEquals) {
  int won = 0;
  for (uint32_t seed = 0; seed < 200; ++seed) {
    auto [begun, others] = broughtBy(LEVELLED.front().forces, seed);
    begun.left.assists = {{9001, 6}, {9002, 6}, {9003, 6}};
    BattleRecord other = lineups(others, {}, 2000, 2000, seed);
    other.left.power = 6 * 2000;
    realm::opposeAsEquals(begun, other);
    won += fought(std::move(begun)).winner() == FIGHT_LEFT;
  }
  EXPECT_GT(won, 90);
  EXPECT_LT(won, 160) << "nor do they decide by themselves";
}

// A delivered skill table may ask for endless hits.
TEST(BattleTest, NoSkillStrikesForEver) {
  Field field;
  field.fill(FIGHT_LEFT);
  field.fill(FIGHT_RIGHT);
  EXPECT_LT(field.after({.Id = 97, .hits = std::numeric_limits<int>::max()}).events.size(), 1000u);
}

// A battle is over at its time limit, even in the middle of a blow: a client asks for no more time than that. The
// healthier side wins.
TEST(BattleTest, TheLimitEndsABattle) {
  for (uint32_t seed = 0; seed < 20; ++seed) {
    const fightSide healthy = seed % 2 ? FIGHT_LEFT : FIGHT_RIGHT;
    BattleRecord begun = lineups(FOXES, BEARS, 2000, 2000, seed);
    begun.type = FIGHT_TYPE_WORLDBOSS;
    for (BattleFighter& fighter : begun.fighters) {
      fighter.health *= 1000;
      if (fighter.side != healthy) fighter.wounds = fighter.health / 2;
    }
    Battle battle(realm::battleTables(), std::move(begun));
    battle.advance(opFightLimitTime(FIGHT_TYPE_WORLDBOSS));
    EXPECT_TRUE(battle.isOver()) << seed;
    EXPECT_EQ(battle.record().winner(), healthy) << seed;
  }
}

// Reserves take the places of the fallen, so that eight fight where six stood.
TEST(BattleTest, ReservesFillTheGaps) {
  std::vector<int> eight = FOXES;
  eight.insert(eight.end(), {133, 129});
  int won = 0;
  for (uint32_t seed = 0; seed < 50; ++seed) {
    const BattleRecord record = fought(lineups(eight, FOXES, 2000, 2000, seed));
    won += record.winner() == FIGHT_LEFT;
    for (const BattleEvent& event : record.events)
      if (event.what == Enter && event.target >= 8 && event.target < 10) {
        EXPECT_GE(event.value, 1);
        EXPECT_LE(event.value, 6);
        EXPECT_GT(event.time, 1200);
      }
  }
  EXPECT_GE(won, 45);
}

// Each formation is better than none, and better still against the one that it beats.
TEST(BattleTest, FormationsBeatOneAnother) {
  BattleTables equal = realm::battleTables();
  for (auto& [type, formation] : equal.formations) formation.beats = 0;
  const auto wins = [](const BattleTables& tables, int left, int right) {
    int won = 0;
    for (uint32_t seed = 0; seed < 200; ++seed) {
      BattleRecord begun = lineups(FOXES, FOXES, 2000, 2000, seed);
      begun.left.formation = left;
      begun.right.formation = right;
      begun.left.formationLevel = begun.right.formationLevel = 5;
      Battle battle(tables, std::move(begun));
      battle.finish();
      won += battle.record().winner() == FIGHT_LEFT;
    }
    return won;
  };
  for (const auto& [type, formation] : realm::battleTables().formations) {
    EXPECT_GT(wins(equal, type, 0), 110) << "formation " << type << " against none";
    EXPECT_GT(wins(realm::battleTables(), type, formation.beats), wins(equal, type, formation.beats) + 10) << type;
  }
}

// The player commands his own pets. Those that friends have brought use their ultimates by themselves.
TEST(BattleTest, LentPetsWaitForNobody) {
  BattleRecord begun = lineups(FOXES, BEARS, 3000, 3000, 3);
  begun.left.commands = true;
  begun.left.roleId = 5;
  for (BattleFighter& fighter : begun.fighters)
    if (fighter.side == FIGHT_LEFT) fighter.roleId = fighter.pos < 4 ? 5 : 6;
  Battle battle(realm::battleTables(), std::move(begun));
  battle.advance(40'000);
  std::set<int64_t> casters;
  for (const BattleEvent& event : battle.record().events)
    if (event.what == BattleMoment::Cast && event.value == FIGHT_LEFT && battle.record().skill(event.skill).ultimate)
      casters.insert(battle.record().fighter(event.actor)->roleId);
  EXPECT_EQ(casters, std::set<int64_t>{6});
}

// Auto, leaving and staying away are worth the same: nobody's own pets are quicker without him than a client that casts
// for him. Monsters, who heed nobody, do not wait.
TEST(BattleTest, PetsWithoutTheirPlayerHesitate) {
  constexpr int64_t HERO = 5;
  std::map<fightSide, int32_t> shortest{{FIGHT_LEFT, 60'000}, {FIGHT_RIGHT, 60'000}};
  for (uint32_t seed = 0; seed < 20; ++seed) {
    BattleRecord begun = lineups(FOXES, BEARS, 3000, 3000, seed);
    begun.left.roleId = HERO;
    for (BattleFighter& fighter : begun.fighters)
      if (fighter.side == FIGHT_LEFT) fighter.roleId = HERO;
    std::map<int, int32_t> angry, paid;  // since when; the rage is paid just before the cast
    const BattleRecord record = fought(std::move(begun));
    for (const BattleEvent& event : record.events) {
      if (event.what == Rage && event.value >= Battle::FULL_RAGE)
        angry.emplace(event.target, event.time);
      else if (event.what == Rage && angry.contains(event.target))
        paid[event.target] = angry.extract(event.target).mapped();
      if (event.what != Cast || !paid.contains(event.actor) || !record.skill(event.skill).ultimate) continue;
      int32_t& least = shortest[record.fighter(event.actor)->side];
      least = std::min(least, event.time - paid[event.actor]);
    }
  }
  EXPECT_GE(shortest[FIGHT_LEFT], Battle::HESITATION);
  EXPECT_LT(shortest[FIGHT_RIGHT], Battle::HESITATION / 2);
}

// Against monsters, too, who may be ready in the same moment.
TEST(BattleTest, AClientThatSaysNothingWinsAsOftenAsNobody) {
  constexpr int64_t HERO = 5;
  for (uint32_t seed = 0; seed < 100; ++seed) {
    BattleRecord begun = lineups(FOXES, BEARS, 3000, 3200, seed);
    begun.left.roleId = HERO;
    for (BattleFighter& fighter : begun.fighters)
      if (fighter.side == FIGHT_LEFT) fighter.roleId = HERO;
    const auto alone = fought(begun).events;
    begun.left.commands = true;
    Battle battle(realm::battleTables(), std::move(begun));
    for (int32_t time = 0; !battle.isOver(); time += 100) {
      battle.advance(time);
      battle.castFor(FIGHT_LEFT);
    }
    EXPECT_EQ(battle.record().events, alone) << seed;
  }
}

// Combined skills wait for a tap. Only an absent player has somebody use them for him, and only against another one.
TEST(BattleTest, CombinedSkillsAreUsedWithoutATapOnlyWherePlayersMeet) {
  constexpr int64_t PLAYER = 5;
  const int64_t resident = realm::residentsAtFirst().begin()->first;
  const struct {
    bool commands;  // he was there, and has left
    int64_t foe;
    bool used;
  } CASES[] = {{false, PLAYER, true}, {false, resident, false}, {false, 0, false}, {true, PLAYER, false}};
  for (const auto& [commands, foe, used] : CASES) {
    BattleRecord begun = lineups(FOXES, BEARS, 3000, 3000, 3);
    begun.left.assists = {{9001, 1}};
    begun.left.commands = commands;
    begun.right.roleId = foe;
    EXPECT_EQ(first(realm::fightOut(std::move(begun)), Assist).skill, used ? 9001 : 0) << commands << " " << foe;
  }
}

// Commands are for those who may: full rage, uses left, energy, and a target that the skill can have.
TEST(BattleTest, CommandsHaveTheirPrice) {
  BattleRecord begun = lineups(FOXES, BEARS, 3000, 3000, 3);
  begun.left.commands = true;
  begun.left.assists = {{9010, 1}};
  begun.left.spirits = {8001, 8002, 8003};
  place(begun, FIGHT_LEFT, FUNNAL_ACTOR_POS, wingedHero(1, 1, 30));
  Battle battle(realm::battleTables(), std::move(begun));
  EXPECT_FALSE(battle.castUltimate(1)) << "nobody is angry yet";
  EXPECT_FALSE(battle.castUltimate(99));
  EXPECT_TRUE(battle.castAssist(FIGHT_LEFT, 9010));
  EXPECT_FALSE(battle.castAssist(FIGHT_LEFT, 9010)) << "it had one use";
  EXPECT_FALSE(battle.castAssist(FIGHT_RIGHT, 9010));
  EXPECT_FALSE(battle.castSpirit(FIGHT_LEFT, 8002, {12})) << "an enemy is no friend";
  EXPECT_FALSE(battle.castSpirit(FIGHT_LEFT, 8003, {7})) << "the hero himself cannot be reached";
  EXPECT_TRUE(battle.castSpirit(FIGHT_LEFT, 8003, {12}));
  EXPECT_FALSE(battle.castSpirit(FIGHT_LEFT, 8001, {})) << "5 of 50 energy are left";
  battle.finish();
  EXPECT_FALSE(battle.castUltimate(1)) << "it is over";
}

// Else whoever has many uses would leave his enemies no turn.
TEST(BattleTest, CombinedSkillsRestTogetherAfterEachUse) {
  BattleRecord begun = lineups(FOXES, BEARS, 3000, 3000, 3);
  begun.left.commands = true;
  begun.left.assists = {{9001, 6}, {9010, 6}};
  Battle battle(realm::battleTables(), std::move(begun));
  ASSERT_TRUE(battle.castAssist(FIGHT_LEFT, 9001));
  const int32_t until = first(battle.record(), Assist).most;
  EXPECT_EQ(until, battle.clock() + Battle::ASSISTS_REST);
  while (battle.clock() < until) {
    EXPECT_FALSE(battle.castAssist(FIGHT_LEFT, 9010)) << battle.clock();
    battle.advance(battle.clock() + 1);
  }
  EXPECT_TRUE(battle.castAssist(FIGHT_LEFT, 9010));
}

// Few battles last long enough for all uses that the levels bring. So each level makes every use stronger, too.
TEST(BattleTest, EachUseOfATrainedCombinedSkillDoesMore) {
  constexpr int BATTLES = 300, STEP = 500, UNTIL = 50'000;
  // What the left side has given and spared itself, when it uses the skill once, as soon as somebody has fallen.
  const auto worth = [](int skill, int uses) {
    double all = 0;
    for (uint32_t seed = 0; seed < BATTLES; ++seed) {
      BattleRecord begun = lineups(FOXES, BEARS, 3000, 3000, seed);
      begun.left.commands = true;
      begun.left.assists = {{skill, uses}};
      Battle battle(realm::battleTables(), std::move(begun));
      bool isUsed = false;
      for (int at = 0; at < UNTIL && !battle.isOver(); at += STEP) {
        battle.advance(at);
        isUsed = isUsed || (battle.record().losses(FIGHT_LEFT) && battle.castAssist(FIGHT_LEFT, skill));
        for (int pet = 1; pet <= 6; ++pet) battle.castUltimate(pet);
      }
      all += double(battle.record().damage(FIGHT_LEFT) - battle.record().damage(FIGHT_RIGHT));
      for (const BattleEvent& event : battle.record().events)
        if (event.what == Heal) all += event.target < 10 ? event.value : -event.value;
    }
    return all / BATTLES;
  };
  for (int skill = 9001; skill <= 9013; ++skill) EXPECT_GT(worth(skill, 6), worth(skill, 1)) << skill;
}

// Where pets fight by themselves, a skill that can be used often must not push out a better one, nor wait for a worse.
TEST(BattleTest, NobodyWinsLessByHimselfForAStrongerSkill) {
  constexpr int NIGHT_WATCH = 9001, WALL = 9003, LANTERNS = 9004, MOONRISE = 9006, HUNT = 9007, OATH = 9008,
                ROOTS = 9011, BATTLES = 400;
  const auto wins = [](std::vector<BattleLeader::Assist> skills) {
    int won = 0;
    for (uint32_t seed = 0; seed < BATTLES; ++seed) {
      BattleRecord begun = lineups(FOXES, BEARS, 2000, 2450, seed);
      begun.left.assists = skills;
      won += fought(std::move(begun)).winner() == FIGHT_LEFT;
    }
    return won;
  };
  const struct {
    int strong, second, third, more;
  } CASES[] = {{ROOTS, LANTERNS, OATH, 0},
               {HUNT, LANTERNS, WALL, 0},
               {NIGHT_WATCH, LANTERNS, MOONRISE, 0},
               {LANTERNS, MOONRISE, WALL, BATTLES / 20}};
  for (const auto& [strong, second, third, more] : CASES) {
    const int before = wins({{strong, 1}, {second, 1}, {third, 1}}),
              after = wins({{strong, 6}, {second, 1}, {third, 1}});
    EXPECT_GE(after, before + more) << strong;
  }
  constexpr int RIVER = 9009, HEDGE = 9013;
  EXPECT_GT(wins({{RIVER, 1}, {ROOTS, 1}, {HEDGE, 1}}), BATTLES / 3) << "it takes rage, and comes when there is some";
}

// "30 % less harm" is as much when all blows have grown.
TEST(BattleTest, AShareIsAShareHoweverTiredEverybodyIs) {
  const auto harm = [](BuffKind kind, Reach scope, int power) {
    Field field;
    for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT}) field.put(side, 2, {.health = 1'000'000, .attack = 1000});
    field.tables.buffs[97] = {.Id = 97, .kind = kind, .power = power, .rounds = 10'000};
    field.tables.skills[96] = {.Id = 96, .scope = scope, .power = 0, .buff = 97};
    field.begun.left.commands = true;
    field.begun.left.assists = {{96, 1}};
    Battle battle(field.tables, field.begun);
    battle.castAssist(FIGHT_LEFT, 96);
    battle.finish();
    std::pair<int64_t, int64_t> harm;  // before everybody is tired, and when they are
    for (const BattleEvent& event : battle.record().events)
      if (event.what == Hurt && event.target == 2)
        (event.time < Battle::TIRED ? harm.first : harm.second) += event.value;
    return harm;
  };
  for (const auto& [kind, scope] :
       {std::pair(BuffKind::Guard, Reach::Friends), std::pair(BuffKind::Weak, Reach::All)}) {
    const auto [early, late] = harm(kind, scope, 30);
    const auto [all, allLate] = harm(kind, scope, 0);
    EXPECT_NEAR(double(early) / double(all), 0.7, 0.01) << int(kind);
    EXPECT_NEAR(double(late) / double(allLate), 0.7, 0.01) << int(kind);
  }
}

// A stored record is the battle to the last number; an old or broken one is none.
TEST(BattleTest, RecordsAreKept) {
  const BattleRecord record = fought(lineups(FOXES, BEARS, 2000, 2000, 5));
  const std::string packed = packRecord(record);
  EXPECT_LT(packed.size(), 8000u);
  const auto kept = unpackRecord(packed);
  ASSERT_TRUE(kept);
  EXPECT_EQ(kept->events, record.events);
  EXPECT_EQ(toValue(*kept), toValue(record));
  BattleRecord older = record;
  older.version = BattleRecord::VERSION - 1;
  EXPECT_FALSE(unpackRecord(packRecord(older)));
  EXPECT_FALSE(unpackRecord(packed.substr(0, packed.size() / 2)));
  EXPECT_FALSE(unpackRecord("?"));
  EXPECT_FALSE(unpackRecord(""));
}

// The tables name each other: no fighter, skill or stage leads nowhere.
TEST(BattleTest, EverythingThatFightsIsThere) {
  const BattleTables& tables = realm::battleTables();
  for (const auto& [entry, kind] : tables.kinds) {
    EXPECT_TRUE(tables.skills.contains(kind.skill())) << kind.Name;
    EXPECT_TRUE(tables.skills.contains(kind.ultimate())) << kind.Name;
    EXPECT_TRUE(tables.builds.contains(kind.build)) << kind.Name;
  }
  for (const auto& [id, skill] : tables.skills) EXPECT_TRUE(!skill.buff || tables.buffs.contains(skill.buff)) << id;
  for (const auto& [id, spirit] : tables.spirits) EXPECT_TRUE(tables.skills.contains(id)) << id;
  const auto& stages = realm::campaignStages();
  EXPECT_EQ(stages.size(), 96u);
  for (const auto& [id, stage] : stages) {
    for (const int enemy : stage.enemy) EXPECT_TRUE(!enemy || tables.kinds.contains(enemy)) << id;
    EXPECT_TRUE(stage.x >= 0 && stage.x <= 500 && stage.y >= 60 && stage.y <= 860) << id;
  }
}

// The lineup of the sample hero comes as far as a third of the campaign and not to its middle; four pets that are new
// to it all win at first, and lose one day.
TEST(BattleTest, StagesGrowWithTheirHeroes) {
  const auto wins = [](int id, const std::vector<std::pair<int, int>>& pets) {
    int won = 0;
    for (uint32_t seed = 0; seed < 40; ++seed) {
      BattleRecord begun{.seed = seed};
      for (const auto& [pet, force] : pets)
        place(begun, FIGHT_LEFT, int(begun.fighters.size()) + 1, *fighterOf(realm::battleTables(), pet, 1, force));
      realm::musterEnemies(begun, realm::campaignStages().at(id));
      won += fought(std::move(begun)).winner() == FIGHT_LEFT;
    }
    return won * 100 / 40;
  };
  const std::vector<std::pair<int, int>> sample{{101, 2550}, {136, 2670}, {122, 2750}, {138, 2630}, {140, 2870}},
      newcomer{{102, 390}, {106, 390}, {112, 740}, {118, 1090}};
  for (int id : {1013, 1030, 1035}) EXPECT_GE(wins(id, sample), 85) << id;
  for (int id : {1050, 1096}) EXPECT_LE(wins(id, sample), 15) << id;
  for (int id : {1001, 1002, 1003, 1005}) EXPECT_GE(wins(id, newcomer), 95) << id;
  for (int id : {1013, 1020}) EXPECT_LE(wins(id, newcomer), 10) << id;
}

// Twelve who only rest, so that a battle has room for many turns. Who has which speed is told in the order of the
// places.
std::vector<int> turns(const std::vector<int>& speeds) {
  constexpr int ASLEEP = 97;
  Field field;
  field.tables.buffs[ASLEEP] = {.Id = ASLEEP, .kind = BuffKind::Stun, .rounds = 10'000};
  field.tables.skills[96] = {.Id = 96, .scope = Reach::Friends, .power = 0, .buff = ASLEEP};
  field.fill(FIGHT_LEFT);
  field.fill(FIGHT_RIGHT);
  for (size_t i = 0; i < speeds.size(); ++i) field.begun.fighters[i].speed = speeds[i];
  field.begun.left.commands = field.begun.right.commands = true;
  field.begun.left.assists = field.begun.right.assists = {{96, 1}};
  Battle battle(field.tables, field.begun);
  for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT}) EXPECT_TRUE(battle.castAssist(side, 96));
  battle.finish();
  std::vector<int> turns;
  for (const BattleEvent& event : battle.record().events)
    if (event.what == Rest) turns.push_back(event.target);
  return turns;
}

TEST(BattleTest, WhoIsFasterActsMoreOften) {
  for (const int more : {0, 5, 10, 50, 90}) {
    std::vector<int> speeds(12, 300);
    std::fill(speeds.begin(), speeds.begin() + 6, 300 + 3 * more);
    const std::vector<int> all = turns(speeds);
    const auto isLeft = [](int id) { return id < 10; };
    const long faster = std::ranges::count_if(all, isLeft);
    EXPECT_NEAR(double(faster) / double(all.size() - size_t(faster)), 1 + more / 100., 0.04) << more;
    EXPECT_LE(std::count_if(all.begin(), all.begin() + 12, isLeft), 8) << more;
  }
}

TEST(BattleTest, NobodyActsThreeTimesBeforeAnother) {
  std::mt19937 dice(1);
  for (int battle = 0; battle < 50; ++battle) {
    std::vector<int> speeds(12);
    for (int& speed : speeds) speed = 100 + int(dice() % 900);
    std::map<int, std::map<int, int>> since;  // for each, how often the others have acted since his last turn
    for (const int actor : turns(speeds)) {
      for (auto& [waiting, others] : since)
        if (waiting != actor) EXPECT_LE(++others[actor], 2) << "battle " << battle;
      since[actor].clear();
    }
  }
}

// What a formation gives besides its gains, in per cent of a blow or a healing.
TEST(BattleTest, TacticsGiveWhatTheyPromise) {
  const struct {
    FormationType tactic;
    SkillTemplate skill;
    BattleMoment what;
  } CASES[] = {
      {JAWS, {.Id = 300, .scope = Reach::First, .power = 300}, Hurt},
      {TWIN_LINES, {.Id = 300, .scope = Reach::WeakestFriend, .power = 300}, Heal},
      {TWIN_LINES, {.Id = 300, .scope = Reach::WeakestFriend, .power = 50}, Heal},
  };
  for (const auto& [tactic, skill, what] : CASES) {
    const auto value = [&](int level) {
      Field field;
      field.tables.formations[tactic].leadGain = field.tables.formations[tactic].restGain = 0;
      field.begun.left.formation = tactic;
      field.begun.left.formationLevel = level;
      for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT}) {
        BattleFighter& fighter = field.put(side, 2, {.health = 100'000, .attack = 1000});
        fighter.wounds = 50'000;
        fighter.criticalHits = 2 * CERTAIN;
      }
      return first(field.after(skill), what).value;
    };
    EXPECT_NEAR(value(5), value(0) * 1.1, 2) << int(tactic) << " with " << skill.power;
  }
}

// The blow itself makes angry, but what takes rage leaves less than there was.
TEST(BattleTest, WhoLosesRageHasLess) {
  Field field;
  field.tables.skills[300] = {.Id = 300, .scope = Reach::First, .power = 100, .rage = -25};
  field.tables.buffs[99] = {.Id = 99, .kind = BuffKind::Ready, .rounds = 9};
  field.tables.skills[98] = {.Id = 98, .scope = Reach::Friends, .power = 0, .buff = 99};
  field.put(FIGHT_LEFT, 2).ultimate = 300;
  field.put(FIGHT_RIGHT, 2);
  field.begun.left.commands = field.begun.right.commands = true;
  field.begun.left.assists = {{98, 1}};
  Battle battle(field.tables, field.begun);
  const auto rage = [&] {
    int now = 0;
    for (const BattleEvent& event : battle.record().events)
      if (event.what == Rage && event.target == 12) now = event.value;
    return now;
  };
  while (rage() < 60) battle.advance(battle.clock() + 1);
  const int before = rage();
  battle.castAssist(FIGHT_LEFT, 98);
  battle.advance(battle.clock() + 1);
  ASSERT_EQ(rage(), before);
  ASSERT_TRUE(battle.castUltimate(2));
  battle.advance(battle.clock() + 1);
  EXPECT_EQ(rage(), before - 25);
}

// Skills that nobody commands are not wasted: who takes heart casts his ultimate, and nobody is called back to life
// before somebody has fallen.
TEST(BattleTest, SkillsWithoutOrdersWaitForTheirMoment) {
  constexpr int LAST_STAND = 9012, HEART = 11, WISH = 9005;
  int hearts = 0, cast = 0, wishes = 0;
  for (uint32_t seed = 0; seed < 50; ++seed) {
    BattleRecord begun = lineups(FOXES, BEARS, 2000, 2000, seed);
    begun.left.assists = {{WISH, 1}, {LAST_STAND, 1}};
    const BattleRecord record = fought(std::move(begun));
    int fallen = 0, heartened = 0;
    for (const BattleEvent& event : record.events) {
      if (event.what == Fall && event.target < 10) ++fallen;
      if (event.what == Assist && event.skill == WISH && ++wishes) EXPECT_GT(fallen, 0) << seed;
      if (event.what == Cast && heartened) cast += event.actor == heartened && record.skill(event.skill).ultimate;
      if (event.what == Cast) heartened = 0;
      if (event.what == Buff && event.skill == HEART && ++hearts) heartened = event.target;
    }
  }
  EXPECT_GT(wishes, 10);
  EXPECT_GT(hearts, 10);
  EXPECT_GE(cast, hearts * 9 / 10);
}

// A pet's Power tells what it wins: whatever it wears, an enemy of the same Power is a match for it.
TEST(BattleTest, PowerIsWhatAPetIsWorth) {
  constexpr int LEVEL = 20, FORCE = 3000, FIGHTS = 300;
  const struct {
    PetValue value;
    double more;
  } GEAR[] = {{ATTACK, 250}, {DEFENCE, 400}, {HEALTH, 800}, {SPEED, 60}, {LUCK, 60}, {CRITICAL_DAMAGE, 0.5}};
  for (const auto& [value, more] : GEAR) {
    GearValues gear;
    gear.add(value, more);
    int won = 0, bare = 0;
    for (uint32_t seed = 0; seed < FIGHTS; ++seed) {
      BattleRecord begun{.seed = seed}, plain{.seed = seed};
      for (size_t i = 0; i < FOXES.size(); ++i) {
        const BattleTables& tables = realm::battleTables();
        const BattleFighter own = *fighterOf(tables, FOXES[i], LEVEL, FORCE),
                            dressed = *fighterOf(tables, FOXES[i], LEVEL, FORCE, gear);
        const int power = forceWith(FORCE, own, dressed);
        EXPECT_GT(power, FORCE);
        const int pos = int(i) + 1;
        place(begun, FIGHT_LEFT, pos, dressed);
        place(begun, FIGHT_RIGHT, pos, *fighterOf(tables, FOXES[i], LEVEL, power));
        place(plain, FIGHT_LEFT, pos, own);
        place(plain, FIGHT_RIGHT, pos, own);
      }
      won += fought(std::move(begun)).winner() == FIGHT_LEFT;
      bare += fought(std::move(plain)).winner() == FIGHT_LEFT;
    }
    EXPECT_NEAR(won, bare, FIGHTS / 10.) << "value " << int(value);
  }
}

// A lineup that is a third stronger than its window says beats a wild pet, and one that is a third weaker loses.
TEST(BattleTest, AWildPetIsAsStrongAsItsWindowSays) {
  constexpr int PLACES = 6;
  const auto& pets = realm::usualPets();
  const auto victories = [&pets](int level, double share) {
    int won = 0;
    for (size_t wild = 0; wild < pets.size(); ++wild) {
      const int quality = pets[wild].Quality, force = int(wildPowerOf(level, quality) * share / PLACES);
      BattleRecord begun{.type = FIGHT_TYPE_RECRUIT, .seed = uint32_t(wild)};
      for (int pos = 1; pos <= PLACES; ++pos) {
        const int own = pets[(wild + size_t(pos) * 5) % pets.size()].entry;
        place(begun, FIGHT_LEFT, pos, *fighterOf(realm::battleTables(), own, level, force));
      }
      place(begun, FIGHT_RIGHT, 2,
            *fighterOf(realm::battleTables(), pets[wild].entry, level, wildForceOf(level, quality)));
      won += fought(std::move(begun)).winner() == FIGHT_LEFT;
    }
    return double(won) / double(pets.size());
  };
  for (const int level : {10, 45, 75}) {
    SCOPED_TRACE(level);
    EXPECT_GT(victories(level, 4 / 3.), 0.85);
    EXPECT_LT(victories(level, 2 / 3.), 0.15);
    EXPECT_GT(wildPowerOf(level, 3), foeForceOf(level) * PLACES * 3 / 4);  // whoever clears stages has to fight for it
  }
}

}  // namespace
