// The sky tower: a fight on every floor. The climb begins at its foot every day.

#include "realm/skyTower/SkyTower.h"

#include <algorithm>

#include "game/net/SkyTower.h"
#include "realm/EachDay.h"
#include "realm/aims/Deeds.h"
#include "realm/aims/Excite.h"
#include "realm/campaign/Campaign.h"
#include "realm/fight/Fight.h"
#include "realm/item/Prizes.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Growth.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// One hero's climb. A new day and a reset touch the floor he stands on, while `best` and `claimed`
// outlast both.
struct Climb {
  static constexpr auto NAME = "skyTower";
  int64_t day = -1;
  G2C_DAILY_RECORD record;
  int32_t best = 0;              // the highest floor that he has ever passed
  std::vector<int32_t> claimed;  // milestones
  int32_t begunAgain = 0;        // today
  FIELDS(day, record, best, claimed, begunAgain)
};

// What all players share: who passed a floor first, and how high heroes have come.
struct TowerBook {
  static constexpr auto NAME = "towerBook";
  struct First : ServerFirst {
    int32_t floor = 0;
    FIELDS(floor, name, id)
  };
  std::vector<First> firsts;
  std::vector<TowerPlayer> heroes;
  FIELDS(firsts, heroes)
};
// The gone leave the ranking, but what they were first to pass stays theirs: `firsts` is not
// touched.
const LetsGo CLIMBERS(+[](TowerBook& book, const LetsGo::IsGone& isGone) {
  std::erase_if(book.heroes, [&](const TowerPlayer& hero) { return isGone(hero.id); });
});
TowerBook& book(Session& session) { return session.realm.common().part<TowerBook>(); }

// The players that live here climb as high as their level bears them, once the tower is open to them.
int floorOf(const Person& person) {
  // 0 stands for not climbing at all, and RANK leaves such people out. Otherwise somebody of level
  // 41 with the id 13 comes to 20 + 3 = floor 23. The cap keeps the last five floors free of
  // residents, so that a player can be the first there.
  if (person.level < functionOf(GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA).level) return 0;
  return std::min(person.level / 2 + int(person.roleId % 5), opSkyTowerMaxFloor - 5);
}
// Who passed a floor before everybody else; nobody while it waits for somebody.
ServerFirst firstOn(Session& session, int floor) {
  // A player in the book comes before the residents. Without one, the floor's number picks among
  // those who climb that high, so the answer stays the same while they do: floor 7 with three
  // climbers gives 7 % 3 = 1, the second of them.
  if (const auto* first = findBy(book(session).firsts, &TowerBook::First::floor, floor)) return *first;
  std::vector<ServerFirst> climbers;
  for (const auto& [id, person] : residentsAtFirst())
    if (floorOf(person) >= floor) climbers.push_back({person.roleName, id});
  // An empty name means nobody, and callers test just that.
  return climbers.empty() ? ServerFirst() : climbers[size_t(floor) % climbers.size()];
}

// The way to the climb for whatever depends on the day: it first puts the hero back to the foot if
// a new day has come. Reading the record from the session directly could show yesterday's floor.
Climb& climbOf(Session& session) {
  Climb& climb = session.part<Climb>();
  if (session.realm.isNewDay(climb.day)) {
    climb.record.currentFloor = climb.begunAgain = 0;
    climb.record.jumpFloor = 1;
  }
  // Worked out anew at each call, so a new VIP level or one more reset shows without further care.
  // With 2 resets allowed and 1 used, 1 is left; the max keeps a lowered allowance from going
  // below 0.
  climb.record.resets = std::max(towerResets(session.part<Hero>().VIP_level) - climb.begunAgain, 0);
  return climb;
}

void sendRecord(Session& session) {
  const Climb& climb = climbOf(session);
  session.send(G2C_SKYTOWER_BEST{climb.best});
  session.send(climb.record);
}

// The floors borrow the monsters of the campaign, from its beginning to its end.
const CampaignStage& stageOf(int floor) {
  const auto& stages = campaignStages();
  // Spreads the stages evenly over the floors. With 200 stages and 100 floors, floor 1 takes stage
  // 0, floor 51 stage 100 and floor 100 stage 198. Multiplying before dividing keeps the
  // fractions, and the clamp serves callers such as fillHall, which may ask for the floor after
  // the last.
  const size_t at = (size_t(std::clamp(floor, 1, opSkyTowerMaxFloor)) - 1) * stages.size() / opSkyTowerMaxFloor;
  return std::next(stages.begin(), long(at))->second;
}

const std::vector<Milestone>& ownMilestones() {
  static const auto rows = tableRows<Milestone>("SkyTower/SkyTowerFirstPassConfig.csv");
  return rows;
}
const std::vector<Milestone>& serverMilestones() {
  static const auto rows = tableRows<Milestone>("SkyTower/skyTowerServerRankPrizeConfig.csv");
  return rows;
}

const Gated<C2G_DAILY_ENTER_FLOOR, C2G_DAILY_FIGHT, C2G_SKY_GET_ALL_PRIZE> GATE(
    GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA);

// --- a floor

const Stay IN_TOWER;

// Shows the next floor and what it may bring, but begins no fight and changes nothing in the
// climb. It also serves a hero who is already inside and goes on to another floor.
void enterFloor(Session& session) {
  const G2C_DAILY_RECORD& climbed = climbOf(session).record;
  const int floor = climbed.nextFloor();
  if (floor > opSkyTowerMaxFloor) return session.result(RESULT_TOWER_TOP);
  // The sweep shuts out newcomers alone; whoever is inside may go on.
  if (!isIn(session, IN_TOWER) && isTowerSwept(session.realm.localTime())) return session.result(RESULT_TOWER_SWEPT);
  if (!enterStay(session, IN_TOWER, TOWER_HALL)) return;
  lendLineup(session, BattleQueueType::DailySix);
  const CampaignStage& stage = stageOf(floor);
  std::vector<int32_t> prize{COINS};
  // Counts from the floor he has passed to the one he is about to fight on, so after a leap the
  // prizes of the floors between are shown, too.
  const TowerLoot loot = towerLoot(climbed.currentFloor, floor);
  if (loot.splinters) prize.push_back(STAR_SPLINTERS);
  if (loot.keys) prize.push_back(TOWER_KEY);
  session.send(G2C_DAILY_ENTER_FLOOR{.currentFloor = floor,
                                     .camLevel = stage.camLevel,
                                     .enemy = {stage.enemy.begin(), stage.enemy.end()},
                                     .prize = prize,
                                     .first = nameOf(session.realm, firstOn(session, floor))});
}
const Answer ENTER(+[](Session& session, const C2G_DAILY_ENTER_FLOOR&) {
  if (mayBegin(session)) enterFloor(session);
});
const Answer EXIT(+[](Session& session, const C2G_DAILY_EXIT_FLOOR&) { leaveStay(session, IN_TOWER); });

// Whoever guards the next floor stands in its hall.
void fillHall(Session& session, std::vector<MapPerson>& there) {
  constexpr struct {
    int x, y;
  } SPOTS[] = {{250, 560}, {390, 520}, {320, 640}, {130, 500}, {510, 580}, {440, 680}};
  // Behind the last floor stageOf still gives the last stage, so the hall has its guards there as
  // well.
  const auto& enemies = stageOf(climbOf(session).record.nextFloor()).enemy;
  // No more guards than spots. A guard without a known kind leaves his spot empty and the others
  // keep theirs: if the third is missing, the ids are 1, 2 and 4.
  for (size_t i = 0; i < std::min(enemies.size(), std::size(SPOTS)); ++i)
    if (const PetTemplate* kind = valueAt(battleTables().kinds, enemies[i]))
      there.push_back({.id = int64_t(i) + 1,
                       .name = kind->Name,
                       .art = kind->model,
                       .x = SPOTS[i].x,
                       .y = SPOTS[i].y,
                       .waits = true});
}
// Whichever guard is meant, the answer is the same next floor, so his id is not needed.
const MapLife HALL(TOWER_HALL, &fillHall, [](Session& session, int64_t) { enterFloor(session); });

// The kind of experience is the player's choice. Pets that have learnt all they could leave it to their hero: they can
// only rise with him.
void teach(Session& session, int experience, FightResult::CommonList& list) {
  const int level = session.part<Hero>().level;
  // The pets of the tower's own lineup; one that has left the company is passed over.
  std::vector<PetRecord*> pets;
  for (const int32_t entry : session.part<Lineups>().of(BattleQueueType::DailySix).pets)
    if (PetRecord* pet = session.part<Company>().find(entry)) pets.push_back(pet);
  // One pet with room to learn is enough to give the experience to the pets. How much room there
  // is depends on the hero's level as well.
  const bool canLearn = std::ranges::any_of(
      pets, [&](const PetRecord* pet) { return petExpLeft(pet->level, pet->quality, pet->experience, level) > 0; });
  if (climbOf(session).record.saveChooseType == playerExp || !canLearn) {
    list.plrExp = experience;
    return void(teachHero(session, experience));
  }
  // The experience is not divided: 300 for three pets gives 300 to each.
  for (PetRecord* pet : pets) {
    // Written down before the pet grows, because the list tells the experience from which it
    // started.
    list.petExp.push_back({pet->entry, pet->experience, experience});
    grow(*pet, experience, level);
  }
}

// Whoever leaps over a floor has passed it, too.
void note(Session& session, int before, int floor, int seconds) {
  // Called with a new best floor only. It enters the hero as the first on floors that nobody
  // holds, then renews his line in the ranking.
  TowerBook& shared = book(session);
  const PersonRecord hero = heroRecord(session);
  // From best floor 10 to floor 13 this looks at 11, 12 and 13. A floor that firstOn gives to a
  // resident counts as taken, too.
  for (int passed = before + 1; passed <= floor; ++passed) {
    if (!firstOn(session, passed).name.empty()) continue;
    shared.firsts.push_back({{hero.roleName, hero.roleId}, passed});
    if (const auto* milestone = findBy(serverMilestones(), &Milestone::goal, passed))
      awardAfterFight(session, milestone->prizes());
  }
  // The old line goes before the new one comes, so a hero stands in the ranking once, with his
  // highest floor and the time of that fight.
  std::erase_if(shared.heroes, [&](const TowerPlayer& each) { return each.id == hero.roleId; });
  const int power = session.part<Company>().strengthOf(session.part<Lineups>().of(BattleQueueType::DailySix).pets);
  shared.heroes.push_back({hero.roleId, hero.roleName, hero.body, power, floor, seconds});
}

// The reward for the first victory that has come within his reach now; 0: none.
int boxBetween(int before, int floor) {
  // Takes the first fitting row in the order of the table. Going from 10 to 20 with goals at 5, 15
  // and 20 gives 15.
  const auto box = std::ranges::find_if(
      ownMilestones(), [=](const Milestone& milestone) { return milestone.goal > before && milestone.goal <= floor; });
  return box == ownMilestones().end() ? 0 : box->goal;
}

// Midnight, a new start or a jump may have led him to another floor before the battle ended. He stood on `from`, and
// what the jump has paid already is not paid again.
FightResult settleTowerFight(Session& session, const BattleRecord& record, int from, int floor) {
  // A fight that was not won changes nothing and pays nothing. `from` and `floor` were fixed when
  // the fight began; the climb is read again here, since it may have moved on.
  FightResult result;
  if (record.winner() != FIGHT_LEFT) return result;
  Climb& climb = climbOf(session);
  // If he fought from floor 10 and jumped to 30 meanwhile, `from` becomes 30. After midnight the
  // current floor is 0 and `from` stays 10, so the floor he fought on is still paid.
  from = std::max(from, climb.record.currentFloor);
  const TowerLoot loot = towerLoot(from, floor);
  // Events carry milliseconds; the last one tells how long the battle took.
  const int seconds = record.events.empty() ? 0 : record.events.back().time / 1000;
  // The climb moves only if this is still his next floor. Otherwise a battle from before midnight
  // would lift the new day's climb.
  if (climb.record.nextFloor() == floor) {
    climb.record.currentFloor = floor;
    // A quick victory lets him leap, but not beyond the top: with a leap of 3 and 2 floors left he
    // gets 2. A slow one gives 1, and so does the top itself, where none are left.
    climb.record.jumpFloor = std::clamp(opSkyTowerMaxFloor - floor, 1, seconds <= TOWER_LEAP_TIME ? TOWER_LEAP : 1);
  }
  tell(session, Deed::Floor, std::max(floor - from, 0));
  // The old best is kept aside, because note and boxBetween both need to know where the new floors
  // begin.
  const int before = climb.best;
  climb.best = std::max(before, floor);
  if (floor > before) note(session, before, floor, seconds);
  FightResult::CommonList& list = result.commonList;
  list.funds = loot.coins;
  if (loot.splinters) result.baoxiang = {STAR_SPLINTERS};
  session.part<Bag>().earn(COINS, list.funds);
  const int key = loot.keys ? TOWER_KEY : 0, box = boxBetween(before, floor);
  if (key) keep(session, {{key, loot.keys}});
  if (key || box) session.send(G2C_SKYTOWER_KEY{key, box});
  teach(session, loot.experience, list);
  if (loot.splinters) awardAfterFight(session, {{STAR_SPLINTERS, loot.splinters}});
  // The new record waits until the fight is over for the client, as the splinters do.
  afterFight(session).push_back(&sendRecord);
  return result;
}

void fight(Session& session) {
  // A copy, not a reference: the numbers handed to settleTowerFight are those of this moment.
  const G2C_DAILY_RECORD climbed = climbOf(session).record;
  const int floor = climbed.nextFloor();
  if (!isIn(session, IN_TOWER)) return;
  if (floor > opSkyTowerMaxFloor) return session.result(RESULT_TOWER_TOP);
  BattleRecord record = musterTeam(session, FIGHT_TYPE_DAILY, BattleQueueType::DailySix);
  // Nobody in the lineup can fight, so no battle begins.
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP);
  musterEnemies(record, stageOf(floor));
  // The two floors travel with the battle and come back as `from` and `floor` when it is settled.
  beginFight(session, std::move(record), noting(&settleTowerFight, climbed.currentFloor, floor));
}
const Answer FIGHT(+[](Session& session, const C2G_DAILY_FIGHT&) {
  if (!mayBegin(session)) return;
  fight(session);
  // fight may have refused, and then the team has nothing to be taken along to.
  if (isFighting(session)) takeAlong(session);
});

// A captain who lives here looks around for a moment before he attacks; another player has begun already.
struct Follower {
  // Kept with the session and not with the hero's record. 0 means that no attack is waiting.
  explicit Follower(Session&) {}
  int64_t attackAt = 0;
};
const Beat FOLLOW(+[](Session& session) {
  // Cleared before anything else is decided, so one wait leads to one attack at most, even if
  // fight refuses.
  int64_t& at = session.kept<Follower>().attackAt;
  if (!at || session.realm.now() < at) return;
  at = 0;
  if (!matesOf(session).empty() && !leadsTeam(session)) fight(session);  // else the hero decides for himself by now
});
// Ties the tower to the teams: `reached` tells the floor that a member would fight on, `refusal`
// gives 0 when he may come along, and `begin` brings him in.
const RegisterTeamActivity TOGETHER({.state = ConfigTeamStatus::ACTIVITY_1,
                                     .room = &IN_TOWER,
                                     .queue = BattleQueueType::DailySix,
                                     .reached = [](Session& session) { return climbOf(session).record.nextFloor(); },
                                     .begin =
                                         [](Session& session) {
                                           constexpr int LOOKS = 6;  // seconds
                                           enterFloor(session);
                                           // With a captain found here the fight begins at once.
                                           // Otherwise FOLLOW starts it later: at the time 1000,
                                           // attackAt becomes 1006.
                                           if (captainOf(session)) return fight(session);
                                           session.kept<Follower>().attackAt = session.realm.now() + LOOKS;
                                         },
                                     .function = GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA,
                                     .refusal =
                                         [](Session& session) {
                                           const bool isAtTop =
                                               climbOf(session).record.nextFloor() > opSkyTowerMaxFloor;
                                           return isAtTop ? RESULT_TOWER_TOP : 0;
                                         },
                                     .gathers = Gathering::OUTSIDE});

// --- the climb

const Answer RESET(+[](Session& session, const C2G_DAILY_RESET_RECORD&) {
  Climb& climb = climbOf(session);
  // A climb that is still at the foot costs no reset, and nobody begins again while he has mates.
  if (climb.record.resets <= 0) return session.result(RESULT_TOWER_RESET);
  if (climb.record.currentFloor == 0 || !matesOf(session).empty()) return;  // the client has told him why
  // Counting it is enough: sendRecord goes through climbOf, which works out the resets that are
  // left.
  ++climb.begunAgain;
  climb.record.currentFloor = 0;
  climb.record.jumpFloor = 1;
  sendRecord(session);
});

const Answer CHOOSE(+[](Session& session, const C2G_SKYTOWER_REWARD_CHOOSE& message) {
  G2C_DAILY_RECORD& record = climbOf(session).record;
  // Without stars on that stage, or with an unknown choice, the old choice stays. The record is
  // sent all the same, so the client shows what really holds.
  const bool mayChoose = session.part<Lineups>().starsOf(TOWER_CHOICE_STAGE);
  if (mayChoose && (message.saveChooseType == playerExp || message.saveChooseType == petExp))
    record.saveChooseType = message.saveChooseType;
  sendRecord(session);
});

// Whoever skips floors has won them all the same.
const Answer JUMP(+[](Session& session, const C2G_SKY_GET_ALL_PRIZE&) {
  // Brings the hero back to his best floor at once and pays for the floors between. His best does
  // not rise, so there is no new milestone and no change in the ranking.
  Climb& climb = climbOf(session);
  if (session.part<Hero>().VIP_level < TOWER_FAST_JUMP_VIP) return;
  // A jump from inside would change the floor under the hall in which he stands.
  if (isIn(session, IN_TOWER)) return session.result(RESULT_TOWER_INSIDE);
  if (climb.record.currentFloor >= climb.best) return session.result(RESULT_TOWER_NO_JUMP);
  const TowerLoot loot = towerLoot(climb.record.currentFloor, climb.best);
  FightResult::CommonList list;
  teach(session, loot.experience, list);
  // Both deeds count the floors skipped, so this comes before the current floor moves: from 12 to
  // 40 counts 28.
  for (const Deed deed : {Deed::Floor, Deed::Battle}) tell(session, deed, climb.best - climb.record.currentFloor);
  climb.record.currentFloor = climb.best;
  // A leap won earlier ends here; from the best floor he goes on by one.
  climb.record.jumpFloor = 1;
  // Loot that came to 0 is left out instead of being awarded as nothing.
  for (const Prize& prize : {Prize{COINS, loot.coins}, {STAR_SPLINTERS, loot.splinters}, {TOWER_KEY, loot.keys}})
    if (prize.count) award(session, {prize});
  sendPets(session);
  session.result(RESULT_TOWER_JUMPED, {std::to_string(climb.best)});
  sendRecord(session);
});

// --- rankings and milestones

const Answer RANK(+[](Session& session, const C2G_GET_DAILY_RANK&) {
  constexpr size_t SHOWN = 50;
  static const auto classes = tableRows<SkyTowerForceRangeConfig>("Activity/ForceRange.csv");
  // A copy, since residents and today's strength are for this answer and must not get into the
  // shared book.
  std::vector<TowerPlayer> all = book(session).heroes;
  // A hero who is not found keeps the strength noted with his last best floor.
  for (TowerPlayer& player : all)  // the strength of today counts for everybody
    if (const auto hero = personOf(session.realm, player.id)) player.force = hero->combateForce;
  // Residents need a time as well, between 20 and 89 seconds and fixed by the id: 145 gives 20 + 5
  // = 25.
  for (const auto& [id, person] : residents(session.realm))
    if (const int floor = floorOf(person))
      all.push_back({id, person.roleName, person.body, person.combateForce, floor, 20 + int(id % 70)});
  // Higher floors first, and on the same floor the quicker: floor 30 in 25 seconds, floor 30 in
  // 40, then floor 29.
  std::ranges::sort(all, {}, [](const TowerPlayer& each) { return std::pair(-each.layer, each.time); });
  G2C_SKYTOWER_TOP_RANK answer;
  // One class for each row of the table, even if it stays empty. Both bounds belong to the range,
  // and as everybody is sorted already, the first 50 that fit are the best of the class.
  for (const auto& [from, to] : classes) {
    TowerClass& ranked = answer.enemyList.emplace_back();
    for (const TowerPlayer& player : all)
      if (from <= player.force && player.force <= to && ranked.players.size() < SHOWN) ranked.players.push_back(player);
  }
  session.send(answer);
});

const RegisterExcite OWN("singletower",
                         {[](Session& session) {
                            // `best` and `claimed` do not depend on the day, so climbOf is not
                            // needed here.
                            const Climb& climb = session.part<Climb>();
                            std::vector<ExciteState> states;
                            for (const Milestone& milestone : ownMilestones())
                              states.push_back(ownState(climb.claimed, milestone.index, milestone.goal <= climb.best));
                            return states;
                          },
                          [](Session& session, int index) {
                            // Noted as claimed together with handing out the prizes; the states
                            // above are built from this list.
                            session.part<Climb>().claimed.push_back(index);
                            return findBy(ownMilestones(), &Milestone::index, index)->prizes();
                          }});
// A milestone appears once somebody has passed its floor, be it a player or a resident.
const RegisterExcite FIRSTS("servertower", {[](Session& session) {
                              std::vector<ExciteState> states;
                              for (const Milestone& milestone : serverMilestones())
                                if (const ServerFirst first = firstOn(session, milestone.goal); !first.name.empty())
                                  states.push_back(firstState(milestone.index, first));
                              return states;
                            }});

// Midnight begins the climb anew, and a higher VIP level lets the hero do so himself.
struct Told {
  // The number of resets that the client was last told, beginning with the one at the start of the
  // session.
  explicit Told(Session& session) : resets(climbOf(session).record.resets) {}
  int32_t resets;
};
const EachDay GREET(&sendRecord);
const Beat NEWS(+[](Session& session) {
  // climbOf counts the resets anew, so a higher VIP level shows here without a message from
  // anybody.
  if (becomes(session.kept<Told>().resets, climbOf(session).record.resets)) sendRecord(session);
});

}  // namespace

// Goes through climbOf, so asking may also begin the new day's climb.
int bestFloorOf(Session& session) { return climbOf(session).best; }

}  // namespace realm
