/*
 * Plays one hero against the residents of the realm, and checks the rules of combat teams,
 * weddings, teaching and requests that have lapsed. Each test sends client messages and reads the
 * last reply of a kind, or looks into the realm where no reply would show it. Residents answer
 * during later beats, so a question to them is followed by a few seconds of the fixture's clock.
 * Clock, realm and hero are shared within a test, and its steps build on one another: a squad, a
 * marriage or a day's allowance carries over to the next lines.
 */
#include <gtest/gtest.h>

#include "game/net/CombatTeam.h"
#include "game/net/Friend.h"
#include "game/net/Item.h"
#include "game/net/Login.h"
#include "game/net/Marriage.h"
#include "game/net/Mentor.h"
#include "game/net/PlayerInfo.h"
#include "game/net/Team.h"
#include "realm/aims/Deeds.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/bonds/Marriages.h"
#include "realm/fight/Fight.h"
#include "realm/friend/Friends.h"
#include "realm/people/Legions.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"

namespace {

using realm::Bag;

constexpr int64_t ALDER = 900001, FALK = 900006, HOLLIS = 900008, EDDA = 900005, ZORA = 900026, WENDEL = 900023;
// Squads that exist from the start, by id. The first still has room for the hero, and the second
// is full.
constexpr int SALT_HOUNDS = 2, QUIET_THUNDER = 3, FAR_RIDERS = 4;

struct Bonds : testing::Test {
  Bonds() {
    // The realm reads its time from the fixture. Adding to now makes it later without any beat, so
    // nothing happens in between until pass() is called.
    player.realm.now = [this] { return now; };
    player.realm.players.insert(player.session.get());
  }
  // Moves the clock second by second with a beat for each, which gives residents the chance to
  // answer. A plain jump of now does not.
  void pass(int seconds) {
    for (int i = 0; i < seconds; ++i) {
      ++now;
      player.realm.beat();
    }
  }
  // The latest result of any request. If a request gives no result, this is still the code of an
  // earlier one.
  int result() { return player.last<G2C_RESULT>().code; }
  // Asks anew each time, so the ids are current and in the order of the list, leader first. The
  // reply stays in player.last, and some tests call this only to refresh it.
  std::vector<int64_t> members() {
    player.send(C2G_COMBATTEAM_QUERY_MEMBERS{});
    std::vector<int64_t> ids;
    for (const auto& member : player.last<G2C_COMBATTEAM_MEMBERS>().memberList) ids.push_back(member.roleId);
    return ids;
  }
  // Musters the hero as for a fight and adds up the health of his fighters. The sum serves only to
  // compare the same pets before and after a bond has grown.
  int powerOfPets() {
    int health = 0;
    for (const auto& fighter : musterHero(*player.session, FIGHT_TYPE_PK, BattleQueueType::Campaign).fighters)
      health += fighter.health;
    return health;
  }

  int64_t now = 1'700'000'000;
  Player player;
  // Has to stay below player, since members are initialized in the order of their declaration and
  // this one reads the session.
  const int64_t hero = realm::heroId(*player.session);
};

TEST_F(Bonds, OnlyTheLeaderOfACombatTeamDecidesWhoIsInIt) {
  player.send(C2G_COMBATTEAM_CREATE{"Salt Hounds"});
  EXPECT_EQ(result(), RESULT_CORPS_NAME_TAKEN);
  player.send(C2G_COMBATTEAM_JOIN{QUIET_THUNDER});
  EXPECT_EQ(result(), RESULT_CORPS_FULL);
  player.send(C2G_COMBATTEAM_JOIN{SALT_HOUNDS});
  pass(4);
  ASSERT_EQ(members().size(), 3);
  player.send(C2G_COMBATTEAM_EXPEL{FALK});
  EXPECT_EQ(result(), RESULT_CORPS_NOT_LEADER);
  // Nobody can make himself the leader by handing the lead to himself.
  player.send(C2G_COMBATTEAM_ABDICATE{hero});
  EXPECT_EQ(result(), RESULT_CORPS_NOT_LEADER);
  player.send(C2G_COMBATTEAM_QUIT{});
  EXPECT_TRUE(members().empty());

  player.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  // The hero has a squad already, so this must not found another or take him out of the first.
  player.send(C2G_COMBATTEAM_CREATE{"Night Owls again"});
  for (const int64_t id : {FALK, HOLLIS, ZORA, ALDER, EDDA})
    player.send(C2G_COMBATTEAM_INVITE{id});  // two may, and come
  pass(4);
  EXPECT_EQ(members(), (std::vector{hero, ZORA, ALDER}));
  // The leader cannot expel himself, and expelling Falk, who never came, changes nothing either.
  // The squad still has three.
  player.send(C2G_COMBATTEAM_EXPEL{hero});
  EXPECT_EQ(result(), RESULT_CORPS_OWN);
  player.send(C2G_COMBATTEAM_EXPEL{FALK});
  EXPECT_EQ(members().size(), 3);
  player.send(C2G_COMBATTEAM_EXPEL{ZORA});
  // The new leader moves to the front and the hero becomes an ordinary member. His attempt to
  // expel Alder then fails, and two remain.
  player.send(C2G_COMBATTEAM_ABDICATE{ALDER});
  EXPECT_EQ(members(), (std::vector{ALDER, hero}));
  player.send(C2G_COMBATTEAM_EXPEL{ALDER});
  EXPECT_EQ(members().size(), 2);
}

// All who live here would else be bound to deserted teams in the end.
TEST_F(Bonds, ACombatTeamEndsWithItsLastPlayer) {
  // Each round binds two residents. If they stayed bound after the hero quits, those willing to
  // come would run out over the rounds and a squad would have fewer than three.
  for (int squad = 0; squad < 12; ++squad) {
    player.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
    for (const auto& [id, person] : realm::residentsAtFirst()) player.send(C2G_COMBATTEAM_INVITE{id});
    pass(4);
    ASSERT_EQ(members().size(), 3) << squad;
    player.send(C2G_COMBATTEAM_QUIT{});
  }
}

// Whoever asks while the hero looks for another team ends up in one of them.
TEST_F(Bonds, NobodyIsInTwoCombatTeams) {
  player.send(C2G_COMBATTEAM_JOIN{SALT_HOUNDS});
  player.send(C2G_COMBATTEAM_JOIN{FAR_RIDERS});
  // Both applications are still waiting when the hero founds his own squad. Once the residents get
  // to answer, neither may pull him out of it.
  player.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  pass(4);
  EXPECT_EQ(members(), std::vector{hero});
  player.send(C2G_COMBATTEAM_INVITE{ALDER});
  // The hero quits before Alder has answered. A late yes must neither bring the squad back nor
  // leave Alder in one that has ended.
  player.send(C2G_COMBATTEAM_QUIT{});
  pass(4);
  EXPECT_TRUE(members().empty());
  EXPECT_EQ(realm::combatTeamOf(player.realm, ALDER), nullptr);
}

TEST_F(Bonds, BattlesBringACombatTeamTogetherAndThatHelpsItsPets) {
  const int alone = powerOfPets();
  player.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  player.send(C2G_COMBATTEAM_INVITE{ALDER});
  pass(4);
  members();
  // Belonging to a squad does not help by itself; the pets gain only when the bond has grown.
  EXPECT_EQ(powerOfPets(), alone);
  // Fifty battles at once, of which a day counts twenty.
  tell(*player.session, realm::Deed::Battle, 50);
  members();
  for (const auto& member : player.last<G2C_COMBATTEAM_MEMBERS>().memberList) EXPECT_EQ(member.jiban, 20);  // a day
  EXPECT_GT(powerOfPets(), alone);
}

TEST_F(Bonds, ABattleCountsOnceADayAndOnlyForTheSquadThatHeIsIn) {
  // Reports the battles and returns the hero's own bond. He is the founder and sole member here,
  // so he is element 0.
  const auto bondAfter = [&](int battles) {
    tell(*player.session, realm::Deed::Battle, battles);
    members();
    return player.last<G2C_COMBATTEAM_MEMBERS>().memberList.at(0).jiban;
  };
  player.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  EXPECT_EQ(bondAfter(15), 15);
  player.send(C2G_COMBATTEAM_QUIT{});
  player.send(C2G_COMBATTEAM_CREATE{"Day Owls"});
  // The allowance belongs to the hero and not to the squad. Fifteen of the twenty went to the
  // first one today, so five are left for the second.
  EXPECT_EQ(bondAfter(15), 5) << "of the twenty that a day allows";
  player.send(C2G_COMBATTEAM_QUIT{});
  now += 86400;
  // Won on a new day but without a squad. The next one must show 3 and not 13.
  tell(*player.session, realm::Deed::Battle, 10);
  player.send(C2G_COMBATTEAM_CREATE{"Late Owls"});
  EXPECT_EQ(bondAfter(3), 3) << "what he won alone is his own";
}

TEST_F(Bonds, AWeddingNeedsTwoWhoAreFreeAndKnowEachOther) {
  auto& bag = player.session->part<Bag>();
  // Enough for two normal weddings, which take two each. So the count shows both that failed
  // proposals cost nothing and that the wedding is paid once.
  bag.put(opMarryCondition::normalNeedItem.entry, 4);
  // Leaves the old team first, so each proposal is made with just the people named. The beats give
  // a resident time to answer before the result is read.
  const auto propose = [&](std::initializer_list<int64_t> team) {
    player.send(C2G_TEAM_LEAVE{});
    for (const int64_t id : team) player.send(C2G_TEAM_INVITE{id});
    player.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
    pass(4);
    return result();
  };
  EXPECT_EQ(propose({}), RESULT_MARRY_TEAM);
  EXPECT_EQ(propose({ALDER}), RESULT_MARRY_TEAM);
  // Three in a team are as wrong as one alone: a couple has to be by itself.
  EXPECT_EQ(propose({ZORA, EDDA}), RESULT_MARRY_TEAM);
  EXPECT_EQ(propose({EDDA}), RESULT_MARRY_STRANGERS);
  EXPECT_EQ(bag.count(opMarryCondition::normalNeedItem.entry), 4);
  EXPECT_EQ(propose({ZORA}), RESULT_MARRY_WED);
  EXPECT_EQ(bag.count(opMarryCondition::normalNeedItem.entry), 2);
  EXPECT_EQ(propose({ZORA}), RESULT_MARRY_TAKEN);
  EXPECT_EQ(realm::mateOf(player.realm, ZORA), player.session->part<realm::Hero>().name);

  // Whoever lives here is away now and then, and never gone.
  for (int days = 0; days < 30 && realm::residents(player.realm).at(ZORA).isOnline; ++days, pass(1)) now += 86400;
  // The loop before goes on a day at a time, with one beat each, until Zora is away. The refusal
  // below then shows that a resident who is offline does not count as gone.
  ASSERT_FALSE(realm::residents(player.realm).at(ZORA).isOnline);
  player.send(C2G_LONELY_DIVORCE{});
  EXPECT_EQ(result(), RESULT_MARRY_NOT_GONE);
  player.send(C2G_TEAM_LEAVE{});
  // Parting by consent needs the couple in one team, which the hero has just left.
  player.send(C2G_UNCONTESTED_DIVORCE{});
  EXPECT_EQ(result(), RESULT_MARRY_TOGETHER);
  // One diamond short, the marriage stands. With the exact price it ends and the purse is empty.
  setMoney(bag, DIAMONDS, opWedding::forceDivorceMoney - 1);
  player.send(C2G_FORCE_DIVORCE{});
  EXPECT_EQ(player.last<G2C_MARRY_COUPLE_INFO>().marridFlag, 1);
  setMoney(bag, DIAMONDS, opWedding::forceDivorceMoney);
  player.send(C2G_FORCE_DIVORCE{});
  EXPECT_EQ(player.last<G2C_MARRY_COUPLE_INFO>().marridFlag, 0);
  EXPECT_EQ(bag.money(DIAMONDS), 0);
  player.send(C2G_MARRY_CONFIRM_MSG{1, luxuryWedding});  // nobody has proposed
  EXPECT_EQ(player.last<G2C_MARRY_COUPLE_INFO>().marridFlag, 0);
}

// The best of the rankings would carry a beginner.
TEST_F(Bonds, OfStrangersOnlyHisLegionMatesJoinHim) {
  constexpr int OWN = 12, OTHER = 11;
  player.session->part<realm::Hero>().faction = OWN;
  // Picks somebody from the legion who is online, a stranger and a woman. Being online matters
  // because somebody away could not join, and the mate found this way is to marry the hero later.
  const auto strangerOf = [&](int legion) {
    const auto members = realm::residentsOf(player.realm, realm::legions().at(legion));
    const auto found = std::ranges::find_if(members, [](const realm::Person& person) {
      return realm::isStranger(person.roleId) && person.isOnline && person.sexId == SEX_FEMALE;
    });
    return found->roleId;
  };
  player.send(C2G_TEAM_INVITE{strangerOf(OTHER)});
  EXPECT_EQ(result(), RESULT_TEAM_REFUSED);
  const int64_t mate = strangerOf(OWN);
  player.send(C2G_TEAM_INVITE{mate});
  EXPECT_EQ(result(), RESULT_TEAM_JOINED);

  // The hero can marry his mate, and they stay together when he goes to another legion.
  constexpr int BOUQUET = 40050, ENOUGH = opMarryCondition::friendShip / 10;
  auto& bag = player.session->part<Bag>();
  bag.put(opMarryCondition::normalNeedItem.entry, 2);
  // ENOUGH is the friendship that a wedding asks for divided by ten, so the whole gift brings the
  // two close enough.
  bag.put(BOUQUET, ENOUGH);
  realm::befriend(*player.session, mate);
  // The message wants the id of the stack in the bag and not the entry of the item, so the stack
  // is looked up first.
  player.send(C2G_FRIEND_USE_ITEM{std::ranges::find(bag.all(), BOUQUET, &ItemRecord::entry)->id, ENOUGH, mate});
  player.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
  pass(4);
  EXPECT_EQ(result(), RESULT_MARRY_WED);
  // Takes away the first reason she had to join him. That she still comes shows that a mate is
  // welcome whatever the legion.
  player.session->part<realm::Hero>().faction = OTHER;
  player.send(C2G_TEAM_LEAVE{});
  player.send(C2G_TEAM_INVITE{mate});
  EXPECT_EQ(result(), RESULT_TEAM_JOINED);
  player.send(C2G_UNCONTESTED_DIVORCE{});
  pass(4);
  EXPECT_EQ(result(), RESULT_MARRY_DIVORCED);
}

TEST_F(Bonds, OthersSeeWhomAHeroBelongsToAndWhoFollowsHim) {
  player.session->part<Bag>().put(opMarryCondition::normalNeedItem.entry, 2);
  player.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  player.send(C2G_TEAM_INVITE{ZORA});
  player.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
  pass(4);
  Visitor other(player.realm);
  other.playSample("hazel");
  other.send(C2G_ROLE_INFO{hero});
  // A copy, because the card is compared with the detailed answer that comes later.
  const PlayerInfo card = other.last<G2C_ROLE_INFO>().player;
  EXPECT_EQ(card.superTeamName, "Night Owls");
  EXPECT_EQ(card.mateName, "Zora");
  other.send(C2G_ROLE_DETAILED_INFO{hero, FairyInfo});
  EXPECT_EQ(other.last<G2C_ROLE_FAIRY_INFO>().fairy.entryId, card.strength.fairy.entryId);
  // Two zeros would be equal as well, so this makes sure that there is a fairy to show.
  EXPECT_GT(card.strength.fairy.entryId, 0);
}

TEST_F(Bonds, PupilsEarnTheirPrizesOnceAndOnlySoMuchADay) {
  const auto status = [&] { return player.last<G2C_TEACHER_STATUS>(); };
  player.send(C2G_TEACHER_CANBETEACHER{});
  EXPECT_EQ(result(), RESULT_TEACHER_LEVEL);
  player.send(C2G_TEACHER_CANBESTUDENT{});
  player.send(C2G_TEACHER_ASK{ALDER});  // who is a beginner himself
  // Looks for somebody whose level would do and who is offline, so that being away is the only
  // reason for the refusal.
  const auto away = std::ranges::find_if(realm::residentsAtFirst(), [](const auto& resident) {
    return !resident.second.isOnline && resident.second.level >= opTeacher::teacherLevel;
  });
  ASSERT_NE(away, realm::residentsAtFirst().end());
  player.send(C2G_TEACHER_ASK{away->first});
  EXPECT_EQ(result(), RESULT_TEAM_OFFLINE);
  EXPECT_TRUE(status().applyList.empty());  // he can ask again later
  player.send(C2G_TEACHER_MOLEST{WENDEL});
  player.send(C2G_TEACHER_ASK{WENDEL});
  // Two teachers are asked, but a pupil has only one. After the beats it is Wendel.
  player.send(C2G_TEACHER_ASK{ZORA});
  pass(4);
  EXPECT_EQ(status().teacher.roleId, WENDEL);
  for (int i = 0; i < 9; ++i) player.send(C2G_TEACHER_MOLEST{WENDEL});
  // Nine greetings in a row, of which only opTeacher::stduentLimit count on one day.
  EXPECT_EQ(status().grow.totalCount, opTeacher::stduentLimit * opTeacher::greeting);
  const int64_t coins = player.session->part<Bag>().money(COINS);
  // Only the first claim of prize 1 pays coins, 10000 of them. The second claim, prize 2 and the
  // unknown 77 add none.
  for (const int index : {1, 1, 2, 77}) player.send(C2G_TEACHER_PRIZE{index});
  EXPECT_EQ(player.session->part<Bag>().money(COINS), coins + 10000);
  now += 86400;
  player.send(C2G_TEACHER_MOLEST{WENDEL});
  // The count starts again on a new day, so one greeting makes it 1 and does not add to
  // yesterday's.
  EXPECT_EQ(status().grow.dayCount, 1);

  // one who has outgrown his teacher may leave him and teach
  player.session->part<realm::Hero>().level = opTeacher::teacherLevel;
  // The level is high enough now, but a pupil cannot teach while he is bound. He has to leave
  // Wendel first.
  player.send(C2G_TEACHER_CANBETEACHER{});
  EXPECT_EQ(status().status, opTeacher::STATUS_STUDENT);
  player.send(C2G_TEACHER_PRIZE{2});
  player.send(C2G_TEACHER_LEAVE{});
  player.send(C2G_TEACHER_CANBETEACHER{});
  EXPECT_EQ(status().status, opTeacher::STATUS_TEACHER);
  player.send(C2G_TEACHER_ANSWER{ALDER, 1});  // who has not asked
  EXPECT_TRUE(status().pupils.empty());
}

// The hero sees a list, or is asked, and it has changed by the time he decides.
TEST_F(Bonds, WhoeverDecidesOnWhatIsGoneIsTold) {
  player.send(C2G_COMBATTEAM_JOIN{99});
  EXPECT_EQ(result(), RESULT_CORPS_GONE);
  // Along with the refusal comes the current list, so the hero does not go on choosing from the
  // old one.
  EXPECT_FALSE(player.last<G2C_COMBATTEAM_ALL>().teamList.empty());
  player.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1, 99});
  EXPECT_EQ(result(), RESULT_TEAM_ELSEWHERE);
  EXPECT_EQ(player.last<G2C_TEAM_ACTIVITY_LIST>().activity, ConfigTeamStatus::ACTIVITY_1);
  player.send(C2G_MARRY_CONFIRM_MSG{1});
  EXPECT_EQ(result(), RESULT_REQUEST_GONE);
  // Puts another result in between. Otherwise the last check would be met by the code that the
  // marriage answer has left behind.
  player.send(C2G_TEAM_JOIN{ConfigTeamStatus::ACTIVITY_1, 99});
  player.send(C2G_APPLY_FRIEND_ADD_AGREE{99, 1});
  EXPECT_EQ(result(), RESULT_REQUEST_GONE);
}

}  // namespace
