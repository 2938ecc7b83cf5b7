// Five players of one realm: wherever they go they see each other, and what only one of them can win, one wins.

#include "game/net/Arena.h"
#include "game/net/BossEvents.h"
#include "game/net/Calendar.h"
#include "game/net/CampWar.h"
#include "game/net/ChaosWorld.h"
#include "game/net/ChatGroup.h"
#include "game/net/CombatTeam.h"
#include "game/net/Fight.h"
#include "game/net/HorseRun.h"
#include "game/net/Instances.h"
#include "game/net/Legion.h"
#include "game/net/LegionTroops.h"
#include "game/net/LegionWar.h"
#include "game/net/LightTemple.h"
#include "game/net/Map.h"
#include "game/net/Pay.h"
#include "game/net/PuzzlePalace.h"
#include "game/net/Recharge.h"
#include "game/net/SkyTower.h"
#include "game/net/UnionWar.h"
#include "realm/arena/Ladder.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/pet/Company.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/Calendar.h"
#include "rules/LegionTroops.h"
#include "rules/LightTemple.h"
#include "rules/PuzzlePalace.h"
#include "rules/SpecialItems.h"
#include "tests/game/Neighbours.h"

namespace {

// Adds three players to hazel and linden and gives all five the same means: no diamonds and 100
// stamina. Whatever a test finds in a purse beyond that, it has put there or the realm has given.
struct Five : TeamOfNeighbours {
  Five() {
    for (const char* name : {"Ash", "Sorrel", "Wren"}) {
      Neighbour& made = *others.emplace_back(std::make_unique<Neighbour>(realm, std::string(name) + "@home", name));
      openAllFeatures(*made.session);
    }
    for (Neighbour* each : all()) {
      setMoney(each->bag(), DIAMONDS, 0);
      setMoney(each->bag(), STAMINA, 100);
    }
  }
  // The order is fixed: hazel, linden, then the others as they were added. Tests that go by index
  // or give out ranks in turn rely on it. The pointers end with the neighbour they point to, so
  // ask again after erasing one.
  std::vector<Neighbour*> all() {
    std::vector<Neighbour*> all{&hazel, &linden};
    for (const auto& other : others) all.push_back(other.get());
    return all;
  }
  template <class M>
  void allSend(const M& message) {
    for (Neighbour* each : all()) each->send(message);
  }
  // Reaches only the pets that are in the company now; call it before the battle in which they are
  // to count.
  static void makeStrong(Neighbour& one) {
    for (PetRecord& pet : one.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  }
  void joinLegion() { allSend(C2G_FACTION_JOIN{1}); }
  // Moves the clock to five seconds after the activity begins. Nothing but the clock changes here,
  // so the realm learns of it with the next message, beat() or pass().
  void goTo(const char* activity) { now += calendarRow(activity).until(realm.localTime()) + 5; }
  // Held by pointer so that a neighbour keeps his address when the list grows; references such as
  // `made` and the results of all() depend on that.
  std::vector<std::unique_ptr<Neighbour>> others;
};

// --- where they stand

struct Place {
  const char* name;
  void (*enter)(Five&);
  // GoogleTest calls this to print the parameter of a failing test, which would otherwise appear
  // as raw bytes.
  friend void PrintTo(const Place& place, std::ostream* out) { *out << place.name; }
};
template <bool ABROAD>
void enterLegionWar(Five& five) {
  // `war` is a reference, so its start is read afresh after each live(). The first call gives a
  // start to reckon from, the second one settles it a minute before the next weekly date. The
  // legion is joined in that minute, before the war, and the clock then passes the waiting time by
  // one second.
  auto& wars = five.realm.common().part<realm::LegionWars>();
  auto& war = ABROAD ? wars.abroad : wars.home;
  war.live(five.realm);
  five.now = war.start + realm::WEEK - 60;
  war.live(five.realm);  // one may have been under way
  five.joinLegion();
  five.now = war.start + opLegionWar::wait + 1;
  five.allSend(C2G_FACTIONWAR{ABROAD, WAR_ENTER});
}
template <bool ABROAD>
void enterAlliances(Five& five) {
  auto& wars = five.realm.common().part<realm::UnionWars>();
  auto& war = ABROAD ? wars.abroad : wars.home;
  five.joinLegion();
  war.live(five.realm);
  // One second into stage one; beat() lets the realm act on it before the sides are asked for.
  five.now = war.start + UnionWarPlan::of(ABROAD).until(opUnionConfig::STAGE_ONE) + 1;
  five.realm.beat();
  int legion = 1;
  while (!war.sideOf(legion)) ++legion;  // the alliance that has won at home goes abroad
  // Written straight into the hero, since the legion they have joined need not be one that takes
  // part. All five end up on the same side.
  for (Neighbour* each : five.all()) each->session->template part<realm::Hero>().faction = legion;
  five.allSend(C2G_UNION_WAR{ABROAD, UnionWarAsk::EnterMap});
}
// The lambda captures nothing and so converts to the plain function pointer in Place. The event
// has to be a template argument for that reason: a captured one would not convert.
template <BossEvent EVENT>
constexpr auto ENTER_EVENT = [](Five& five) {
  five.goTo(BOSS_EVENT_RULES[EVENT].calendar);
  five.allSend(C2G_BOSS_EVENT{EVENT, BOSS_ENTER});
};
const Place PLACES[] = {
    {"town", [](Five&) {}},
    {"dragon", ENTER_EVENT<WORLD_BOSS>},
    {"siege", ENTER_EVENT<MONSTER_SIEGE>},
    {"secretLand", ENTER_EVENT<SECRET_LAND>},
    {"quiz",
     [](Five& five) {
       five.goTo("DATI");
       five.allSend(C2G_WORLDQUESTION_ENTER{});
     }},
    {"temple",
     [](Five& five) {
       five.goTo("SHENDIAN");
       five.allSend(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
     }},
    {"chaos", [](Five& five) { five.allSend(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 2}); }},
    {"defence",
     [](Five& five) {
       // One of them opens the defence for the whole legion, and only after five more seconds do
       // they all take the first route.
       five.joinLegion();
       five.hazel.send(C2G_UNION_PVE{UNION_CREATE});
       five.now += 5;
       five.allSend(C2G_UNION_PVE{UNION_ENTER, 1});
     }},
};
const Place WARS[] = {
    {"legionWar", &enterLegionWar<false>},
    {"legionWarAbroad", &enterLegionWar<true>},
    {"alliances", &enterAlliances<false>},
    {"alliancesAbroad", &enterAlliances<true>},
};
// GoogleTest accepts only letters, digits and underscores here and wants each name once in a
// suite, so names in the tables must keep to that.
std::string nameOf(const testing::TestParamInfo<Place>& info) { return info.param.name; }
struct FivePlayers : Five, testing::WithParamInterface<Place> {};

TEST_P(FivePlayers, SeeEachOther) {
  GetParam().enter(*this);
  pass(6);
  for (Neighbour* each : all()) {
    // The expected count is the comparison itself: 1 for everybody else and 0 for oneself.
    // Somebody listed twice fails as well as somebody missing.
    const auto people = each->last<G2C_MAP_PEOPLE>().people;
    for (Neighbour* other : all())
      EXPECT_EQ(std::ranges::count(people, other->id(), &MapPerson::id), other != each)
          << each->account << " sees " << other->account;
  }
}
INSTANTIATE_TEST_SUITE_P(Maps, FivePlayers, testing::ValuesIn(PLACES), nameOf);
INSTANTIATE_TEST_SUITE_P(Wars, FivePlayers, testing::ValuesIn(WARS), nameOf);

TEST_F(Five, StandWhereTheyAreSeenInTheTown) {
  // Both bounds are excluded, so x has to lie between 320 and 960. Hazel is not in her own list
  // and is passed over.
  constexpr int MIDDLE = 640, SIGHT = 320;
  for (const char* name : {"Rowan", "Yarrow", "Tansy"})
    others.push_back(std::make_unique<Neighbour>(realm, std::string(name) + "@home", name));
  pass(2);
  const auto people = hazel.last<G2C_MAP_PEOPLE>().people;
  for (Neighbour* each : all())
    if (const MapPerson* seen = engine::findBy(people, &MapPerson::id, each->id()))
      EXPECT_LT(std::abs(seen->x - MIDDLE), SIGHT) << each->account;

  // One leaves and another comes, while `people` still holds the earlier places. Sage is not in it
  // and is skipped; whoever is in both lists must not have moved.
  others.erase(others.begin());
  others.push_back(std::make_unique<Neighbour>(realm, "sage@home", "Sage"));
  pass(2);
  for (const MapPerson& later : hazel.last<G2C_MAP_PEOPLE>().people)
    if (const MapPerson* seen = engine::findBy(people, &MapPerson::id, later.id))
      EXPECT_EQ(std::pair(later.x, later.y), std::pair(seen->x, seen->y)) << "he stays when others come and go";
}

TEST_F(Five, BlowEachOtherOffAFloorOfThePalace) {
  goTo("PUZZLEPALACE");
  join();
  allSend(C2G_PUZZLE_PALACE_ENTER{});
  pass(60);
  // Tries one door after another, beginning again after the last, until the floor is no longer 1.
  // The clock goes on by 20 seconds after each try. The loop has no other end, so a palace that
  // never opens would hang the test.
  const auto climb = [&](Neighbour& one) {
    for (int door = 0; one.last<G2C_PUZZLE_PALACE>().curFloor == 1; door = (door + 1) % PALACE_DOORS) {
      one.send(C2G_PUZZLE_PALACE_DOOR{door, 1});
      now += 20;
    }
  };
  climb(hazel);
  climb(linden);
  pass(1);
  // Gives -1 for somebody who is not seen at all, so the 0 expected for Linden also proves that he
  // is in Hazel's list.
  const auto signOf = [](const Neighbour& one, Neighbour& sees) {
    const auto people = sees.last<G2C_PUZZLE_PALACE_PEOPLE>().people;
    const MapPerson* seen = engine::findBy(people, &MapPerson::id, one.id());
    return seen ? seen->status : -1;
  };
  EXPECT_EQ(signOf(hazel, linden), STATUS_TYPE_TEAM) << "she leads him";
  EXPECT_EQ(signOf(linden, hazel), 0);
  const auto beside = hazel.last<G2C_PUZZLE_PALACE_PEOPLE>().people;
  EXPECT_FALSE(engine::findBy(beside, &MapPerson::id, others[0]->id())) << "he is still below";
  hazel.send(C2G_PUZZLE_PALACE_SKILL{});
  EXPECT_EQ(linden.last<G2C_PUZZLE_PALACE>().curFloor, 1);
  EXPECT_EQ(result(linden), RESULT_PALACE_BLOWN);
}

// --- what they fight for

struct FiveAtWar : Five, testing::WithParamInterface<Place> {};

// Whoever is being fought bears the sign of it, and whoever comes too late hears so before the battle. There is
// somebody for each of them.
TEST_P(FiveAtWar, FindAnEnemyEachAndEveryVictoryCounts) {
  // All five go for the same enemy first. Hazel gets him, the other four are refused and take the
  // last free one in their own lists.
  GetParam().enter(*this);
  pass(6);
  const auto enemiesOf = [](Neighbour& one, int status) {
    std::vector<MapPerson> enemies = one.last<G2C_MAP_PEOPLE>().people;
    // Keeps only those who wait, have a level and bear exactly this sign: 0 for the free ones,
    // STATUS_TYPE_FIGHT for those in battle.
    std::erase_if(enemies, [=](const MapPerson& each) { return !each.waits || !each.level || each.status != status; });
    return enemies;
  };
  const int64_t first = enemiesOf(hazel, 0).at(0).id;
  int fights = 0;
  for (Neighbour* each : all()) {
    makeStrong(*each);
    each->send(C2G_MAP_MEET{first});
    if (each != &hazel) {
      EXPECT_EQ(result(*each), RESULT_WAR_BUSY);
      // Every earlier player holds one enemy by now: Linden sees one fight, the next sees two, and
      // Wren, the last, sees four.
      EXPECT_EQ(enemiesOf(*each, STATUS_TYPE_FIGHT).size(), size_t(fights));
      const auto free = enemiesOf(*each, 0);
      ASSERT_FALSE(free.empty()) << each->account;
      each->send(C2G_MAP_MEET{free.back().id});
    }
    ++fights;
    // Gives the lists time to show the new battle before the next player looks.
    pass(4);
  }
  for (Neighbour* each : all()) {
    each->send(C2G_FIGHT_FAST_END{});
    const auto fought = each->last<G2C_FIGHT_RESULT>();
    ASSERT_TRUE(fought.won) << each->account;
    EXPECT_GT(fought.param.wudouList.at(0).points, 0) << each->account;
    each->send(C2G_FIGHT_LEAVE{});
  }
  hazel.send(C2G_MAP_MEET{first});
  EXPECT_EQ(result(hazel), RESULT_WAR_GONE);
}
INSTANTIATE_TEST_SUITE_P(Meetings, FiveAtWar, testing::ValuesIn(WARS), nameOf);

// The statue's time comes while they fight for it, and the loser watches to the end.
TEST_F(Five, AStatueBelongsToOneOfThem) {
  goTo("SHENDIAN");
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  pass(1);
  // Three seconds short of what the statue takes, so the time runs out during the battle that
  // begins now.
  now += opLightTemple::smallTakes - 3;  // at once, or robbers would come between
  makeStrong(hazel);
  const int before = linden.bag().count(PET_BISCUIT);
  hazel.send(C2G_MAP_MEET{linden.id()});
  hazel.send(C2G_FIGHT_FAST_END{});
  ASSERT_EQ(hazel.last<G2C_FIGHT_RESULT>().param.pk.smallCount, 1);
  // Hazel has won already, but Linden's battle is still open when the statue's time has passed.
  // Ending it late must bring him no biscuits.
  now += 20;
  linden.send(C2G_FIGHT_FAST_END{});
  linden.send(C2G_FIGHT_LEAVE{});
  pass(1);
  EXPECT_EQ(linden.bag().count(PET_BISCUIT), before);
  pass(3);
  EXPECT_FALSE(seenBy(hazel, linden)->waits) << "he rests";
  now -= 100;  // the clock was ahead
  // Four seconds more than the rest lasts, after which he can be met again.
  pass(opLightTemple::rest + 4);
  EXPECT_TRUE(seenBy(hazel, linden)->waits);
}

TEST_F(Five, MeetInTheWarOfTheCamps) {
  goTo(CAMP_WAR);
  for (Neighbour* each : {&hazel, &linden}) {
    each->send(C2G_ZHENXING_ENTER{});
    each->send(C2G_ZHENXING_READY{0});
  }
  pass(8);
  // Both points and victories are summed over the two, so the test need not know who wins. Each of
  // them ends the same battle, and if both ends counted there would be two victories.
  int points = 0, victories = 0;
  for (Neighbour* each : {&hazel, &linden}) {
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(*each)) << each->account;
    EXPECT_EQ(each->last<G2C_FIGHT_BEGIN>().record.right.roleId, (each == &hazel ? linden : hazel).id());
    each->send(C2G_FIGHT_FAST_END{});
    each->send(C2G_FIGHT_LEAVE{});
    each->send(C2G_ZHENXING_UPDATE{});
    points += each->last<G2C_ZHENXING_UPDATE>().myInfo.point;
    victories += each->last<G2C_ZHENXING_UPDATE>().myInfo.kill;
  }
  EXPECT_EQ(victories, 1);
  EXPECT_EQ(points, 10 + 3) << "the battle counts once";
}

TEST_F(Five, AreAttackedInTheArenaByNoneOfThem) {
  allSend(C2G_FIGHT_CHAMPION_INFO{});
  auto& ladder = realm.common().part<realm::Ladder>();
  // They get the ranks 100 to 104, side by side, where they would be each other's nearest
  // opponents.
  for (int rank = 100; Neighbour * each : all()) {
    makeStrong(*each);
    ladder.change(ladder.rankOf(each->id()), rank++);
  }
  // Eight beats, twenty minutes apart.
  for (int attack = 0; attack < 8; ++attack, now += 1200) realm.beat();
  for (Neighbour* each : all()) {
    each->send(C2G_FIGHT_CHAMPION_RECORD{});
    const auto records = each->last<G2C_FIGHT_CHAMPION_RECORD>().records;
    EXPECT_FALSE(records.empty());
    // No account belongs to the opponent, so he is not a player. The check before this one makes
    // sure there was an attack to look at.
    for (const ArenaRecord& record : records) EXPECT_TRUE(realm::accountOf(realm, record.playerInfo.id).empty());
  }
}

// --- who is the first

TEST_F(Five, LeaveEachOtherLessInACrowdedRoom) {
  constexpr int HOLLOW = 50014, ROOM = 2;
  makeStrong(hazel);
  // Beats one robber and returns the funds for it. Robbers are told from players by having no
  // level and an id from CHAOS_ROBBER on; one has to be in the room. `people` is kept in a
  // variable because the iterator points into it.
  const auto win = [&] {
    const auto people = hazel.last<G2C_MAP_PEOPLE>().people;
    const auto robber =
        std::ranges::find_if(people, [](const MapPerson& each) { return !each.level && each.id >= CHAOS_ROBBER; });
    hazel.send(C2G_MAP_MEET{robber->id});
    hazel.send(C2G_FIGHT_FAST_END{});
    hazel.send(C2G_FIGHT_LEAVE{});
    return hazel.last<G2C_FIGHT_RESULT>().param.commonList.funds;
  };
  hazel.send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, ROOM});
  const int alone = win();
  // Hazel enters the same room again with the other four, so only the number of people differs
  // between the two prizes.
  allSend(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, ROOM});
  EXPECT_LT(win(), alone);
}

// The defence is held for half an hour.
TEST_F(Five, HearThatTheirLegionDefendsItself) {
  joinLegion();
  // Linden alone asks for the state beforehand. That is why he is checked for a new G2C_UNION_PVE,
  // while the others are checked for the notice.
  linden.send(C2G_UNION_PVE{UNION_QUERY});
  Neighbour& late = *others.back();
  // Wren is away when the defence begins and must get the same notice on coming back.
  late.session.reset();
  hazel.send(C2G_UNION_PVE{UNION_CREATE});
  late.comeBack();
  for (const auto& other : others) EXPECT_EQ(result(*other), RESULT_TROOPS_BEGUN);
  EXPECT_EQ(linden.last<G2C_UNION_PVE>().starttime, now) << "he sees the routes open";
  for (Neighbour* each : {&late, &hazel}) {
    // Without this the notice heard earlier would still be found, and the check could not tell it
    // from a second one.
    each->heard.clear();
    each->comeBack();
    EXPECT_FALSE(hears<G2C_RESULT>(*each)) << "each knows it";
  }
}

TEST_F(Five, BeginItAgainForWhoeverHasMissedIt) {
  joinLegion();
  const auto begins = [](Neighbour& one) {
    one.send(C2G_UNION_PVE{UNION_CREATE});
    return one.last<G2C_UNION_PVE_CREATE>().code == 0;
  };
  // Plays one battle on the first route and returns its funds, which are 0 for somebody who has
  // already had his part.
  const auto defends = [&](Neighbour& one) {
    one.send(C2G_UNION_PVE{UNION_ENTER, 1});
    one.send(C2G_MAP_MEET{1});
    one.send(C2G_FIGHT_FAST_END{});
    one.send(C2G_FIGHT_LEAVE{});
    return one.last<G2C_FIGHT_RESULT>().param.commonList.funds;
  };
  makeStrong(hazel);
  makeStrong(linden);
  ASSERT_TRUE(begins(hazel));
  EXPECT_GT(defends(hazel), 0);
  // The first defence has to be over, and the realm has to have noticed, before anyone can begin
  // another.
  now += opUnionPVE::lasts;
  pass(2);
  EXPECT_FALSE(begins(hazel)) << "he has had his part today";
  ASSERT_TRUE(begins(linden));
  EXPECT_GT(defends(linden), 0);
  EXPECT_EQ(defends(hazel), 0) << "he only helps";
  now += opUnionPVE::lasts;
  pass(2);
  // Won and lost are added up, so the outcome does not matter. Hazel was in both defences and
  // still gets one letter.
  for (Neighbour* each : {&hazel, &linden})
    EXPECT_EQ(each->letters(MAIL_TROOPS_WON).size() + each->letters(MAIL_TROOPS_LOST).size(), 1u) << each->account;
}

TEST_F(Five, StrengthenTheMachineOfTheirLegionTogether) {
  joinLegion();
  allSend(C2G_UNION_PVE{UNION_QUERY});
  setMoney(hazel.bag(), DIAMONDS, 10'000);
  hazel.send(C2G_UNION_PVE{UNION_PROMOTE});
  // Linden is told of the machine without asking again. Level and gold are added because the
  // diamonds may either complete a level or only fill part of one.
  const auto machine = linden.last<G2C_UNION_PVE_MACHINE>();
  EXPECT_GT(machine.level + machine.curgold, 1);

  const int64_t diamonds = hazel.bag().money(DIAMONDS);
  // The request names a level that is not the machine's, as if it had risen in the meantime, and
  // so nothing may be paid.
  hazel.send(C2G_UNION_PVE{UNION_PROMOTE, machine.level + 1});
  EXPECT_EQ(hazel.bag().money(DIAMONDS), diamonds) << "he has agreed to the price of another level";
}

TEST_F(Five, FightForTheRankOfTheirAlliance) {
  joinLegion();
  hazel.send(C2G_UNION_PVE{UNION_CREATE});
  now += 5;
  hazel.send(C2G_UNION_PVE{UNION_ENTER, 1});
  // Hides all() of the fixture within this test. The sum runs over every alliance, so it does not
  // matter which one the legion belongs to.
  const auto all = [&] {
    linden.send(C2G_UNION_PVE{UNION_UNION_RANK});
    int64_t sum = 0;
    for (const UnionPVEUnion& alliance : linden.last<G2C_UNION_PVE_UNION_RANK>().list) sum += alliance.attackhp;
    return sum;
  };
  // Taken after Hazel has entered but before she fights, so only the battle can raise it.
  const int64_t before = all();
  makeStrong(hazel);
  hazel.send(C2G_MAP_MEET{1});
  hazel.send(C2G_FIGHT_FAST_END{});
  ASSERT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
  EXPECT_GT(all(), before);
}

TEST_F(Five, AreRankedTogetherInTheQuiz) {
  goTo("DATI");
  allSend(C2G_WORLDQUESTION_ENTER{});
  const auto answer = [](Neighbour& one, bool well) {
    const auto question = one.last<G2C_WORLDQUESTION>();
    // The question shows one answer to agree with or not. If a wrong one is shown, answering well
    // sends false == true, which is a no; answering badly sends false == false, a yes.
    const bool isRight = question.rightAnswer == question.correctAnswer;
    one.send(C2G_WORLDQUESTION_ANSWER{isRight == well});
  };
  for (int question = 0; question < 20; ++question) {
    // Each player misses as many questions at the start as his index says: Hazel answers 20 well,
    // Linden 19, Wren 16. No two are level, so the ranks 1 to 5 are certain.
    for (size_t i = 0; i < 5; ++i) answer(*all()[i], question >= int(i));
    now += 30;
    realm.beat();  // a slow realm judges them all as the next one comes
  }
  // The last question is judged only when time is up, so one more beat is needed for the end.
  realm.beat();
  for (size_t i = 0; i < 5; ++i) {
    ASSERT_TRUE(hears<G2C_WORLDQUESTION_END>(*all()[i]));
    EXPECT_EQ(all()[i]->last<G2C_WORLDQUESTION_END>().rank, int(i) + 1) << all()[i]->account;
  }
}

// Also those who have come later than the first of them.
TEST_F(Five, CompeteForTheFirstPrizeOfTheTopBuyers) {
  // An offer with an empty key means that the contest is not running; the loop below moves on day
  // by day until it is.
  const auto contest = [](Neighbour& one) {
    one.send(C2G_RECHARGE_REBATE_QUERY{});
    const auto offers = one.last<G2C_RECHARGE_OFFERS>().offers;
    const auto* found = engine::findBy(offers, &RechargeOffer::key, std::string("rechargeRankInAllServer"));
    return found ? *found : RechargeOffer();
  };
  while (contest(hazel).key.empty()) now += realm::DAY;
  Neighbour late{realm, "late@home", "Yarrow"};
  // Both buy the same offer, so three purchases against one decide the order.
  for (int purchase = 0; purchase < 3; ++purchase) late.send(C2G_PAY{int(std::size(PAY_OFFERS))});
  hazel.send(C2G_PAY{int(std::size(PAY_OFFERS))});
  for (Neighbour* each : {&hazel, &late}) {
    const auto places = contest(*each).places;
    EXPECT_EQ(places.at(0).name, "Yarrow") << each->account;
    EXPECT_EQ(places.at(1).name, "Hazel") << each->account;
  }
}

TEST_F(Five, SignUpForARaceOnlyWhileItHasRoom) {
  allSend(C2G_RUNRUNRUN_APPLY{});
  for (int more = 0; more < 4; ++more) {
    // The five and the first three riders make eight, and the fourth is refused. Each rider is
    // gone at the end of his round, yet his place stays taken.
    Neighbour rider{realm, "rider" + std::to_string(more), "Rider " + std::to_string(more)};
    openAllFeatures(*rider.session);
    // Drops what he has heard so far, so that a result can only come from the application.
    rider.heard.clear();
    rider.send(C2G_RUNRUNRUN_APPLY{});
    EXPECT_EQ(hears<G2C_RESULT>(rider) && result(rider) == RESULT_RACE_FULL, more == 3) << more;
  }
}

TEST_F(Five, SeeWhatTheOthersMountBeforeTheStart) {
  // Sets the clock to the time at which each state says it ends, and asks again. It stops only on
  // the exact stage and step, so these must be ones that the race comes to.
  const auto waitFor = [&](HorseStage stage, int step) {
    for (;;) {
      hazel.send(C2G_RUNRUNRUN_STAGE{});
      const HorseState is = hazel.last<G2C_RUNRUNRUN_STATE>().state;
      if (is.bigState == stage && is.smallState == step) return;
      now = is.runTime;
    }
  };
  waitFor(HORSE_APPLY, 0);
  allSend(C2G_RUNRUNRUN_APPLY{});
  waitFor(HORSE_RUN, HORSE_PREPARE);
  hazel.send(C2G_RUNRUNRUN_ENTER_MATCH{2, {1}});
  // Linden chooses after Hazel, so she can know his mount only if she is told without asking.
  linden.send(C2G_RUNRUNRUN_ENTER_MATCH{1, {1}});
  EXPECT_EQ(hazel.last<G2C_RUNRUNRUN_MATCH>().race.find(linden.id())->mount, 1);
}

// --- how they find each other

TEST_F(Five, ClimbTheTowerAtOnceAndWaitForWhoeverComesBack) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_1});
  hazel.send(C2G_DAILY_ENTER_NOTICE{ConfigTeamStatus::ACTIVITY_1});
  linden.session.reset();
  // A call from before he left would satisfy the check below, so it is forgotten here.
  linden.heard.clear();
  pass(10);
  linden.comeBack();
  pass(1);
  EXPECT_TRUE(hears<G2C_TEAM_CALL>(linden)) << "his captain still waits";
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  // Only Hazel enters and begins the battle; Linden has done no more than say that he is ready.
  hazel.send(C2G_DAILY_ENTER_FLOOR{});
  hazel.send(C2G_DAILY_FIGHT{});
  EXPECT_TRUE(hears<G2C_FIGHT_BEGIN>(linden)) << "he sees it when his captain does";
}

// Each of them fights his own waves in the ruins, and none falls behind.
TEST_F(Five, AreAllHelpedByTheSkillsOfTheirCaptain) {
  join();
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_3});
  for (Neighbour* each : {&hazel, &linden}) each->send(C2G_ENTER_DEAD_FIELD_PERSONAL{});
  const int before = linden.last<G2C_INSTANCE_FIELD>().monsterOrder;
  hazel.send(C2G_USE_SKILL_DEAD_FIELD_PERSONAL{SKILL_RIFT});
  // Both are compared with Linden's wave from before, so this also needs them to have begun at the
  // same one.
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->last<G2C_INSTANCE_FIELD>().monsterOrder, before + 1);
}

TEST_F(Five, KnowWhoInvitesThemIntoAGroup) {
  befriend();
  // Linden is a friend of both, and this test makes no friendship between Hazel and others[0]. The
  // invitation must therefore name Linden first, although Hazel has made the group.
  linden.send(C2G_FRIEND_ADD{others[0]->id()});
  others[0]->send(C2G_APPLY_FRIEND_ADD_AGREE{linden.id(), 1});
  hazel.send(C2G_CHAT_GROUP_CREATE{});
  const int group = hazel.last<G2C_CHAT_GROUP_CREATE>().groupId;
  hazel.send(C2G_CHAT_GROUP_INVITE_JOIN{group, {linden.id()}});
  linden.send(C2G_CHAT_GROUP_AGREE_JOIN{group, 1});
  linden.send(C2G_CHAT_GROUP_INVITE_JOIN{group, {others[0]->id()}});
  EXPECT_EQ(others[0]->last<G2C_CHAT_GROUP_LIST>().invitations.at(0).members.at(0).roleName, "Linden");
}

// Nobody waits at two doors for one player.
TEST_F(Five, ASquadForgetsWhoeverHasJoinedAnother) {
  hazel.send(C2G_COMBATTEAM_CREATE{"Foxes"});
  linden.send(C2G_COMBATTEAM_CREATE{"Owls"});
  // The ids of the squads are not known here, so they are found by name in the list.
  hazel.send(C2G_COMBATTEAM_QUERY_ALL{});
  for (const auto& team : hazel.last<G2C_COMBATTEAM_ALL>().teamList)
    if (team.teamName == "Foxes" || team.teamName == "Owls") others[0]->send(C2G_COMBATTEAM_JOIN{team.teamId});
  const auto asks = [&](Neighbour& leader) {
    const auto list = leader.last<G2C_COMBATTEAM_APPLY_LIST>().applyList;
    return engine::findBy(list, &PersonRecord::roleId, others[0]->id()) != nullptr;
  };
  // Both must have had his application, or its absence from Linden's list at the end would prove
  // nothing.
  ASSERT_TRUE(asks(hazel) && asks(linden));
  hazel.send(C2G_COMBATTEAM_DEAL{others[0]->id(), 1});
  EXPECT_FALSE(asks(linden));
}

}  // namespace
