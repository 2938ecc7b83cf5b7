// What ties players to one another: a marriage, a squad of three, a teacher and his pupils.

#include "game/net/CombatTeam.h"
#include "game/net/Item.h"
#include "game/net/Marriage.h"
#include "game/net/Mentor.h"
#include "realm/bonds/CombatTeams.h"
#include "realm/bonds/Marriages.h"
#include "realm/login/Door.h"
#include "realm/people/Gone.h"
#include "tests/game/Neighbours.h"

namespace {

// Ten of these, given by C2G_FRIEND_USE_ITEM to somebody already befriended, make a pair close
// enough to marry in these tests. Before the friendship and the gift, a proposal ends in
// RESULT_MARRY_STRANGERS.
constexpr int BOUQUET = 40050;
constexpr int64_t KESTER = 900011, WENDEL = 900023;  // live here

TEST_F(TeamOfNeighbours, MarriesAndPartsWhenBothAgree) {
  // Reads the last couple message that the player was sent, so it checks what he has been told and
  // not the realm's own record.
  const auto isMarried = [](Neighbour& one) { return one.last<G2C_MARRY_COUPLE_INFO>().marridFlag == 1; };
  const auto& rings = opMarryCondition::normalNeedItem;
  linden.session->part<realm::Hero>().model = 0;
  hazel.bag().put(rings.entry, rings.count);
  join();
  // One proposal with its answer. Linden's message names a luxury wedding each time, while Hazel
  // asks for a normal one by default, so the type that comes out shows whose word decides.
  const auto propose = [&](int answer, opWeddingType wedding = normalWedding) {
    hazel.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{wedding});
    linden.send(C2G_MARRY_CONFIRM_MSG{answer, luxuryWedding});
  };
  propose(1);
  EXPECT_EQ(result(hazel), RESULT_MARRY_STRANGERS);
  befriend();
  hazel.send(C2G_FRIEND_USE_ITEM{hazel.bag().put(BOUQUET, 10).id, 10, linden.id()});
  propose(0);
  EXPECT_EQ(result(hazel), RESULT_MARRY_REFUSED);
  // A refusal costs nothing, which is why the next proposal can be paid with the same rings.
  EXPECT_EQ(hazel.bag().count(rings.entry), rings.count);
  propose(1);
  for (Neighbour* each : {&hazel, &linden}) EXPECT_TRUE(isMarried(*each));
  EXPECT_EQ(linden.last<G2C_MARRY_COUPLE_INFO>().marriedtype, normalWedding);  // as it was paid for
  EXPECT_EQ(hazel.bag().count(rings.entry), 0);

  // Asking only puts the question to Hazel. Both stay married until she agrees, by an answer or by
  // asking for the same thing herself.
  linden.send(C2G_UNCONTESTED_DIVORCE{});
  EXPECT_EQ(hazel.last<G2C_MARRY_PARTING>().name, linden.session->part<realm::Hero>().name);
  EXPECT_TRUE(isMarried(linden));
  // The refusal closes Linden's question. Hazel's own request below therefore opens a new one and
  // does not count as a late yes to his.
  hazel.send(C2G_MARRY_PART_ANSWER{linden.id(), 0});
  EXPECT_EQ(result(linden), RESULT_MARRY_REFUSED);
  hazel.send(C2G_UNCONTESTED_DIVORCE{});  // Hazel has thought again, and Linden has to agree anew
  EXPECT_TRUE(isMarried(hazel));
  ASSERT_TRUE(hears<G2C_MARRY_PARTING>(linden));
  // Without this the check after her second request would still find the first question. With it,
  // the check shows that repeating an open request sends nothing more.
  linden.heard.erase(messageIdOf<G2C_MARRY_PARTING>);
  hazel.send(C2G_UNCONTESTED_DIVORCE{});
  EXPECT_FALSE(hears<G2C_MARRY_PARTING>(linden)) << "he still thinks about it";
  EXPECT_TRUE(isMarried(hazel));
  // He refuses her question first and only then asks himself, so his request is a fresh question
  // and the marriage stands.
  linden.send(C2G_MARRY_PART_ANSWER{hazel.id(), 0});
  linden.send(C2G_UNCONTESTED_DIVORCE{});
  EXPECT_TRUE(isMarried(linden));
  // Linden's question is open this time, so the same request from Hazel is her consent and parts
  // them at once.
  hazel.send(C2G_UNCONTESTED_DIVORCE{});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_FALSE(isMarried(*each));

  for (const Prize& each : {rings, opMarryCondition::luxuryNeedItem}) hazel.bag().put(each.entry, each.count);
  // This proposal is left unanswered and the luxury one replaces it. One yes then takes the luxury
  // price, and the normal rings stay in the bag.
  hazel.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
  propose(1, luxuryWedding);  // her last word counts
  EXPECT_EQ(linden.last<G2C_MARRY_COUPLE_INFO>().marriedtype, luxuryWedding);
  EXPECT_EQ(hazel.bag().count(rings.entry), rings.count);
  // Coming back marks Linden as present today, and dropping the session takes him offline. Parting
  // by consent then fails because he cannot be asked, and parting alone fails because he has not
  // been away long enough.
  linden.comeBack();
  linden.session.reset();
  hazel.send(C2G_UNCONTESTED_DIVORCE{});
  EXPECT_EQ(result(hazel), RESULT_TEAM_OFFLINE);
  hazel.send(C2G_LONELY_DIVORCE{});
  EXPECT_EQ(result(hazel), RESULT_MARRY_NOT_GONE);  // Linden has been here today
  // Three days of 86400 seconds, after which Hazel may part without him.
  now += 3 * 86400;
  hazel.send(C2G_LONELY_DIVORCE{});
  EXPECT_FALSE(isMarried(hazel));
  // Forgets the old couple messages, so the next check can only read what he is sent on his
  // return.
  linden.heard.clear();
  linden.comeBack();
  EXPECT_FALSE(isMarried(linden));
  pass(2);  // he has got bouquets, too
  EXPECT_EQ(result(linden), RESULT_MARRY_DIVORCED);
}

// The mate may answer late, and be married to somebody else by then.
TEST_F(TeamOfNeighbours, AYesToPartingIsForTheMateWhoHasAsked) {
  Neighbour rowan{realm, "rowan@home", "Rowan"};
  openAllFeatures(*rowan.session);
  hazel.session->part<realm::Hero>().model = 0;
  // Takes a suitor all the way from friendship to the wedding with Hazel, and can be run again
  // after a divorce. It returns what the suitor has been told.
  const auto marries = [&](Neighbour& one) {
    const auto& rings = opMarryCondition::normalNeedItem;
    one.bag().put(rings.entry, rings.count);
    one.send(C2G_FRIEND_ADD{hazel.id()});
    hazel.send(C2G_APPLY_FRIEND_ADD_AGREE{one.id(), 1});
    one.send(C2G_FRIEND_USE_ITEM{one.bag().put(BOUQUET, 10).id, 10, hazel.id()});
    // Hazel may still be in the team of an earlier suitor, and the proposal needs her in this
    // one's.
    hazel.send(C2G_TEAM_LEAVE{});
    one.send(C2G_TEAM_INVITE{hazel.id()});
    hazel.send(C2G_TEAM_ANSWER{one.id(), 1});
    one.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
    hazel.send(C2G_MARRY_CONFIRM_MSG{1, normalWedding});
    return one.last<G2C_MARRY_COUPLE_INFO>().marridFlag == 1;
  };
  const auto isMarried = [&] { return hazel.last<G2C_MARRY_COUPLE_INFO>().marridFlag == 1; };
  ASSERT_TRUE(marries(linden));
  linden.send(C2G_UNCONTESTED_DIVORCE{});
  // The question does not lapse within the hour: her yes still parts them.
  now += 3600;
  hazel.send(C2G_MARRY_PART_ANSWER{linden.id(), 1});
  EXPECT_FALSE(isMarried());

  ASSERT_TRUE(marries(linden));
  linden.send(C2G_UNCONTESTED_DIVORCE{});
  setMoney(linden.bag(), DIAMONDS, opWedding::forceDivorceMoney);
  // The forced divorce ends the marriage and with it the open question. Her late yes must find
  // nothing, and above all must not be taken as a wish to part from Rowan, whom she has married
  // since.
  linden.send(C2G_FORCE_DIVORCE{});  // he could not wait
  ASSERT_TRUE(marries(rowan));
  hazel.send(C2G_MARRY_PART_ANSWER{linden.id(), 1});
  EXPECT_EQ(result(hazel), RESULT_REQUEST_GONE);
  EXPECT_FALSE(hears<G2C_MARRY_PARTING>(rowan));
  rowan.send(C2G_UNCONTESTED_DIVORCE{});
  EXPECT_TRUE(hears<G2C_MARRY_PARTING>(hazel));
  // Rowan's question is open now, but the answer names Linden. It has to leave the marriage alone;
  // only the answer with Rowan's id ends it.
  hazel.send(C2G_MARRY_PART_ANSWER{linden.id(), 1});
  EXPECT_TRUE(isMarried());
  hazel.send(C2G_MARRY_PART_ANSWER{rowan.id(), 1});
  EXPECT_FALSE(isMarried());
}

// A question stays open until it is answered, whoever would like to ask the next one.
TEST_F(TeamOfNeighbours, AYesIsForWhoeverHasAsked) {
  constexpr int64_t ZORA = 900026;
  const auto& rings = opMarryCondition::normalNeedItem;
  hazel.session->part<realm::Hero>().model = 0;
  befriend();
  hazel.send(C2G_FRIEND_ADD{ZORA});
  // Zora lives in the realm and has no client here, so she needs a few beats to accept the
  // friendship before the bouquets are given.
  pass(4);
  for (const int64_t friendly : {linden.id(), ZORA})
    hazel.send(C2G_FRIEND_USE_ITEM{hazel.bag().put(BOUQUET, 20).id, 20, friendly});
  join();
  linden.bag().put(rings.entry, rings.count);
  linden.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
  ASSERT_TRUE(hears<G2C_MARRY_REQUEST>(hazel));
  // Linden's question stays open in the realm; only Hazel's record of messages is emptied, so that
  // a second question would show.
  hazel.heard.clear();
  hazel.send(C2G_TEAM_LEAVE{});
  hazel.send(C2G_TEAM_INVITE{ZORA});
  // The notice with Zora in the team is what can bring a proposal from her, as the end of this
  // test shows. Here none comes, because Linden still waits for his answer.
  hazel.send(C2G_TEAM_MEMBER_NOTICE{ConfigTeamStatus::ACTIVITY_5});
  pass(4);
  EXPECT_FALSE(hears<G2C_MARRY_REQUEST>(hazel));
  // The yes goes to Linden, who is no longer in Hazel's team, so it fails with RESULT_MARRY_TEAM.
  // Were it taken for Zora, she would have a mate now.
  hazel.send(C2G_MARRY_CONFIRM_MSG{1, normalWedding});
  EXPECT_EQ(result(hazel), RESULT_MARRY_TEAM);
  EXPECT_TRUE(realm::mateOf(realm, ZORA).empty());

  // The failed answer has closed Linden's question, so a day later the same notice does lead to a
  // proposal.
  now += 86400;  // she thinks of it again
  hazel.send(C2G_TEAM_MEMBER_NOTICE{ConfigTeamStatus::ACTIVITY_5});
  pass(4);
  EXPECT_TRUE(hears<G2C_MARRY_REQUEST>(hazel));
}

TEST_F(TeamOfNeighbours, FoundsASquadThatItsLeaderRules) {
  // The member list as the player was last sent it. The leader stands first, which the checks on
  // element 0 rely on.
  const auto squad = [](Neighbour& one) { return one.last<G2C_COMBATTEAM_MEMBERS>().memberList; };
  hazel.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  const int team = realm::combatTeamOf(realm, hazel.id())->id;
  // Names are compared without regard to case, so this one is taken already.
  linden.send(C2G_COMBATTEAM_CREATE{"night owls"});
  EXPECT_EQ(result(linden), RESULT_CORPS_NAME_TAKEN);
  linden.send(C2G_COMBATTEAM_CREATE{"Owls \U0001F98A"});
  EXPECT_EQ(result(linden), RESULT_CORPS_NAME_UNSEEN);
  // The first letter is a Cyrillic O that looks like the Latin one. Mixing the two scripts is
  // refused, or two squads could seem to have the same name.
  linden.send(C2G_COMBATTEAM_CREATE{"\u041Ewls"});
  EXPECT_EQ(result(linden), RESULT_CORPS_NAME_MIXED);
  linden.send(C2G_COMBATTEAM_JOIN{team});
  ASSERT_EQ(hazel.last<G2C_COMBATTEAM_APPLY_LIST>().applyList.size(), 1u);
  hazel.send(C2G_COMBATTEAM_DEAL{linden.id(), 0});
  EXPECT_EQ(result(linden), RESULT_CORPS_DECLINED);
  linden.send(C2G_COMBATTEAM_JOIN{team});
  hazel.send(C2G_COMBATTEAM_DEAL{linden.id(), 1});
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(squad(*each).size(), 2u);
  Neighbour yarrow{realm, "yarrow@home", "Yarrow"};
  openAllFeatures(*yarrow.session);
  // Members who may not decide are sent the applications too, so the list has to shrink for them
  // as well when the leader declines one.
  const auto applies = [](Neighbour& one) { return one.last<G2C_COMBATTEAM_APPLY_LIST>().applyList.size(); };
  yarrow.send(C2G_COMBATTEAM_JOIN{team});
  EXPECT_EQ(applies(linden), 1u);
  hazel.send(C2G_COMBATTEAM_DEAL{yarrow.id(), 0});
  EXPECT_EQ(applies(linden), 0u) << "who only reads them, too";
  linden.send(C2G_COMBATTEAM_EXPEL{hazel.id()});
  EXPECT_EQ(result(linden), RESULT_CORPS_NOT_LEADER);
  hazel.send(C2G_COMBATTEAM_ABDICATE{linden.id()});
  EXPECT_EQ(squad(hazel)[0].roleId, linden.id());
  EXPECT_EQ(result(linden), RESULT_CORPS_LEADS);
  linden.send(C2G_COMBATTEAM_EXPEL{hazel.id()});
  EXPECT_TRUE(squad(hazel).empty());
  // Puts a resident straight into the squad, ahead of Hazel. The order is then Linden, Kester,
  // Hazel, and when Linden quits the lead must pass over Kester to her.
  realm::combatTeamOf(realm, linden.id())->members.push_back({KESTER});
  hazel.send(C2G_COMBATTEAM_JOIN{team});
  linden.send(C2G_COMBATTEAM_DEAL{hazel.id(), 1});
  linden.send(C2G_COMBATTEAM_QUIT{});
  EXPECT_EQ(realm::combatTeamOf(realm, linden.id()), nullptr);
  EXPECT_EQ(squad(hazel)[0].roleId, hazel.id()) << "a player leads the others";
  EXPECT_EQ(result(hazel), RESULT_CORPS_LEADS);
}

TEST_F(TeamOfNeighbours, EndsTheSquadsThatItsPlayersHaveLeftLongAgo) {
  hazel.send(C2G_COMBATTEAM_QUERY_ALL{});
  const size_t before = hazel.last<G2C_COMBATTEAM_ALL>().teamList.size();
  auto& squads = realm.common().part<realm::CombatTeams>();
  // One squad has only a resident in it and the other nobody at all. Both have to go, which brings
  // the number back to what it was before. Raising lastId first gives each an id of its own.
  squads.teams.push_back({.id = ++squads.lastId, .name = "Night Owls", .members = {{KESTER}}});
  squads.teams.push_back({.id = ++squads.lastId, .name = "Empty Nest"});
  realm::letGo(realm);  // as at each start, before anybody has come
  hazel.comeBack();
  EXPECT_EQ(squads.teams.size(), before);
  EXPECT_EQ(realm::combatTeamOf(realm, KESTER), nullptr);
}

TEST_F(TeamOfNeighbours, TeachesAndBothEarnPoints) {
  const auto school = [](Neighbour& one) { return one.last<G2C_TEACHER_STATUS>(); };
  linden.session->part<realm::Hero>().level = 40;
  linden.send(C2G_TEACHER_CANBESTUDENT{});
  linden.send(C2G_TEACHER_ASK{hazel.id()});
  // Hazel has not offered herself as a teacher yet, so the question fails at once and never waits
  // for her.
  EXPECT_EQ(result(linden), RESULT_TEACHER_NOT);
  hazel.send(C2G_TEACHER_CANBETEACHER{});
  const auto ask = [&](int answer) {
    linden.send(C2G_TEACHER_ASK{hazel.id()});
    hazel.send(C2G_TEACHER_ANSWER{linden.id(), answer});
  };
  ask(0);
  EXPECT_EQ(result(linden), RESULT_TEACHER_REFUSED);
  ask(1);
  EXPECT_EQ(school(linden).teacher.roleId, hazel.id());
  ASSERT_EQ(school(hazel).pupils.size(), 1u);
  // A pupil's greeting earns points for both sides. Hazel's total grows by opTeacher::greeting,
  // but her count for the day stays 0, as she has not greeted anybody herself.
  linden.send(C2G_TEACHER_MOLEST{hazel.id()});
  EXPECT_EQ(school(hazel).grow.totalCount, opTeacher::greeting);
  EXPECT_EQ(result(hazel), RESULT_TEACHER_GREETED) << "she reads who has earned them with her";
  EXPECT_EQ(school(hazel).grow.dayCount, 0);
  EXPECT_EQ(school(linden).teacher.teacherValue, opTeacher::greeting);
  hazel.send(C2G_TEACHER_KICKOUT{linden.id()});
  EXPECT_EQ(school(linden).teacher.roleId, 0);
  EXPECT_EQ(result(linden), RESULT_TEACHER_PARTED);
}

// Those who live here have room for three.
TEST_F(TeamOfNeighbours, APupilWhoStaysAwayLeavesHisPlaceToOthersAndFindsHisTeacherAgain) {
  std::vector<std::unique_ptr<Neighbour>> pupils;
  // Brings in a new player of level 40 and has him ask Wendel. Residents are not online on every
  // day, so the clock jumps a day and beats once until Wendel is there; then thirty beats leave
  // him time to answer.
  const auto learns = [&](const std::string& name) {
    Neighbour& one = *pupils.emplace_back(std::make_unique<Neighbour>(realm, name, name));
    openAllFeatures(*one.session, 40);
    one.send(C2G_TEACHER_CANBESTUDENT{});
    while (!realm::residents(realm).at(WENDEL).isOnline) now += realm::DAY, pass(1);
    one.send(C2G_TEACHER_ASK{WENDEL});
    pass(30);
    return one.last<G2C_TEACHER_STATUS>().teacher.roleId == WENDEL;
  };
  // These three fill the places, so Crane, the fourth, is turned down.
  for (const char* name : {"Wren", "Finch", "Siskin"}) EXPECT_TRUE(learns(name)) << name;
  EXPECT_FALSE(learns("Crane"));
  realm.out = {"Wren"};
  putOut(realm);
  EXPECT_TRUE(learns("Heron")) << "the host has put one out";
  EXPECT_FALSE(learns("Rook"));
  // This is Finch, the second who came. He leaves of his own accord and is not put out, so the
  // bond itself lasts while he is away.
  pupils[1]->session->end();
  // After 31 days Finch no longer takes up a place and Lark gets it. When Finch returns he has his
  // teacher still, so Wendel then has four pupils: Finch, Siskin, Heron and Lark.
  for (int day = 0; day < 31; ++day, now += realm::DAY) pass(1);
  EXPECT_TRUE(learns("Lark"));
  pupils[1]->comeBack();
  EXPECT_EQ(pupils[1]->last<G2C_TEACHER_STATUS>().teacher.roleId, WENDEL);
}

// Hazel leads, is the stronger one and stays away; Linden plays each day.
struct LeftAlone : TeamOfNeighbours {
  // Each round is five beats and a jump over the rest of the day, 86400 seconds together. The
  // beats at the end let the realm act on the last jump; with 0 days, Hazel just leaves.
  void play(int days) {
    hazel.session.reset();
    for (int day = 0; day < days; ++day, now += 86400 - 5) pass(5);
    pass(5);
  }
};

TEST_F(LeftAlone, SomebodyElseLeadsASquad) {
  hazel.send(C2G_COMBATTEAM_CREATE{"Night Owls"});
  linden.send(C2G_COMBATTEAM_JOIN{realm::combatTeamOf(realm, hazel.id())->id});
  hazel.send(C2G_COMBATTEAM_DEAL{linden.id(), 1});
  const auto leader = [&] { return linden.last<G2C_COMBATTEAM_MEMBERS>().memberList[0].roleId; };
  play(6);
  EXPECT_EQ(leader(), hazel.id());
  // The clock runs on between the calls, so Hazel has now been away for seven days and not for
  // one. Six were too few to lose the lead.
  play(1);
  EXPECT_EQ(leader(), linden.id());
  hazel.comeBack();
  pass(5);
  EXPECT_EQ(leader(), linden.id());
  // Hazel gets the lead back first, so that putting her out has to move it. That takes effect at
  // once and does not wait for a week.
  linden.send(C2G_COMBATTEAM_ABDICATE{hazel.id()});
  realm.out = {"Hazel"};
  putOut(realm);
  pass(1);
  EXPECT_EQ(leader(), linden.id()) << "the host has put her out";
}

TEST_F(LeftAlone, APartnerIsGoneThreeDaysAfterHeHasPlayed) {
  hazel.session->part<realm::Hero>().model = 0;
  linden.bag().put(opMarryCondition::normalNeedItem.entry, opMarryCondition::normalNeedItem.count);
  befriend();
  linden.send(C2G_FRIEND_USE_ITEM{linden.bag().put(BOUQUET, 10).id, 10, hazel.id()});
  join();
  linden.send(C2G_MARRY_REQUEST_NORMAL_WEDDING{normalWedding});
  hazel.send(C2G_MARRY_CONFIRM_MSG{1, normalWedding});
  const auto isMarried = [&] { return linden.last<G2C_MARRY_COUPLE_INFO>().marridFlag == 1; };
  ASSERT_TRUE(isMarried());
  // Both play on five days in a row, which makes the wedding older than three days.
  for (int day = 0; day < 5; ++day, now += 86400) pass(2);  // both of them
  // Takes back the last jump, so that Hazel leaves on the day she last played. Linden's request
  // must be refused: the days count from her last visit and not from the wedding.
  now -= 86400;
  play(0);
  linden.send(C2G_LONELY_DIVORCE{});
  EXPECT_EQ(result(linden), RESULT_MARRY_NOT_GONE);

  // With the account erased and the heroes emptied, nothing is left of Hazel. Linden must not stay
  // bound to a name that nobody has.
  realm.accounts().erase(hazel.account);  // by hand, while the realm stood still
  realm.heroes.clear();
  linden.comeBack();
  EXPECT_FALSE(isMarried());
}

}  // namespace
