// Contests with few places. Anybody can begin many heroes, so those who come from one address leave room for others.

#include "game/net/HorseRun.h"
#include "game/net/Warfare.h"
#include "realm/friend/Room.h"
#include "realm/people/Strangers.h"
#include "realm/warfare/Tournament.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr auto HOME = "192.0.2.1", ELSEWHERE = "198.51.100.", UNKNOWN = "";

// One row for each contest under test; the tests below know a contest by these fields alone, so a
// further one needs just another row.
struct Contest {
  const char* name;
  size_t places;
  int crowded, full;                  // what players read
  bool (*signUp)(Neighbour& player);  // whether he is in it then
  bool (*isIn)(Neighbour& player);
};

// Asks the realm anew instead of trusting an earlier answer, since a player can lose his place
// without doing anything.
bool rides(Neighbour& player) {
  player.send(C2G_RUNRUNRUN_STAGE{});
  return player.last<G2C_RUNRUNRUN_STATE>().sign;
}
bool fights(Neighbour& player) {
  player.send(C2G_WUDOU_QUERY_DETAIL{});
  return player.last<G2C_WUDOU_DETAIL>().isApply;
}
// In signUp the comma sends the application first and then returns what the realm says about it,
// so a refused application gives false.
const Contest CONTESTS[] = {
    {.name = "race",
     .places = opHorseRun::racers,
     .crowded = RESULT_RACE_CROWD,
     .full = RESULT_RACE_FULL,
     .signUp = [](Neighbour& player) { return player.send(C2G_RUNRUNRUN_APPLY{}), rides(player); },
     .isIn = &rides},
    {.name = "tournament",
     .places = 64,
     .crowded = RESULT_WARFARE_CROWD,
     .full = RESULT_WARFARE_FULL,
     .signUp = [](Neighbour& player) { return player.send(C2G_WUDOU_APPLY{}), fights(player); },
     .isIn = &fights}};

struct CrowdedContests : testing::TestWithParam<Contest>, RealmOfThatDay {
  CrowdedContests() { now += realm::DAY; }  // all can be signed up for
  // The number of players so far makes the name unique. The origin is set before anything is
  // signed up for, and the refusal read at the end is dropped, so that the next one read belongs
  // to the contest.
  Neighbour& come(const std::string& from) {
    const std::string name = "Crow" + std::to_string(all.size());
    Neighbour& one = *all.emplace_back(std::make_unique<Neighbour>(realm, name, name));
    one.session->from = from;
    openAllFeatures(*one.session);
    one.refusal();
    return one;
  }
  Neighbour& friendFrom(int place) { return come(ELSEWHERE + std::to_string(place)); }
  // As many as there are places sign up, from where each is told to come.
  void fill(const std::function<std::string(size_t)>& from) {
    for (size_t i = 0; i < GetParam().places; ++i) EXPECT_TRUE(GetParam().signUp(come(from(i)))) << i;
  }
  // Goes second by second with a beat for each, as a realm does that runs, instead of leaping to
  // the end.
  void pass(int seconds) {
    for (int i = 0; i < seconds; ++i, ++now) realm.beat();
  }
  std::vector<std::unique_ptr<Neighbour>> all;
};
INSTANTIATE_TEST_SUITE_P(All, CrowdedContests, testing::ValuesIn(CONTESTS),
                         [](const auto& contest) { return contest.param.name; });

// With the 64 places of the tournament: 64 come from HOME and fill it. Then 32 from elsewhere are
// let in, each at the cost of the newest of the crowd, until 32 of the crowd are left and the door
// is shut for both sides.
TEST_P(CrowdedContests, KeepHalfOfTheirPlacesForThoseFromElsewhere) {
  const auto& [name, places, crowded, full, signUp, isIn] = GetParam();
  fill([](size_t) { return HOME; });
  Neighbour &newest = *all[places - 1], &before = *all[places - 2];
  // He is the next to go after the newest, and has no session when it happens, so the news has to
  // wait for him.
  before.session.reset();
  // One more of the crowd gains nothing by pushing: he reads that it is full, and the newest keeps
  // his place.
  EXPECT_FALSE(signUp(come(HOME)));
  EXPECT_EQ(all.back()->refusal(), full);
  EXPECT_TRUE(isIn(newest));

  EXPECT_TRUE(signUp(friendFrom(0)));
  EXPECT_EQ(newest.refusal(), crowded);
  EXPECT_FALSE(isIn(newest));
  EXPECT_TRUE(signUp(come(UNKNOWN)));
  before.comeBack();
  pass(3);
  EXPECT_EQ(before.refusal(), crowded) << "he was away, and reads it now";
  EXPECT_FALSE(isIn(before));

  // Begins at 2 because two from elsewhere are in already, the first friend and the one of unknown
  // origin. In the tournament this adds 30, which makes 32.
  for (size_t i = 2; i < places / 2; ++i) EXPECT_TRUE(signUp(friendFrom(int(i)))) << i;
  EXPECT_FALSE(signUp(friendFrom(250))) << "nobody holds more than half of them now";
  EXPECT_EQ(all.back()->refusal(), full);
  // Those who signed up first are the ones who stay.
  for (size_t i = 0; i < places / 2; ++i) EXPECT_TRUE(isIn(*all[i])) << i;
}

// Nor does a household that is smaller, or somebody of whom nobody knows whence he has come.
TEST_P(CrowdedContests, PutNobodyOutWhoBelongsToNoCrowd) {
  const auto& [name, places, crowded, full, signUp, isIn] = GetParam();
  // HOME gets exactly half, 32 of 64 in the tournament. That is not more than half, so the next
  // one from elsewhere finds it full and nobody has to go.
  fill([half = places / 2](size_t i) { return i < half ? std::string(HOME) : ""; });
  EXPECT_FALSE(signUp(friendFrom(0)));
  EXPECT_EQ(all.back()->refusal(), full);
}

// A team of the crowd goes as a whole, and its mates read why.
struct CrowdedTournamentOfTeams : TeamOfNeighbours {
  Neighbour wren{realm, "wren@home", "Wren"};
};
TEST_F(CrowdedTournamentOfTeams, HasRoomForOneFromElsewhere) {
  openAllFeatures(*wren.session);
  hazel.session->from = HOME;
  wren.session->from = ELSEWHERE;
  // The strangers' teams carry the same origin as hazel's session, so that they and her team count
  // as one crowd.
  const std::string crowd = realm::originOf(*hazel.session);
  const auto& residents = realm::residents(realm);
  auto& tournament = realm::tournamentOf(realm, WARFARE_TEAM);
  // Steps of three give each team members of its own, as nobody is to be in two teams.
  for (int64_t other = realm::FIRST_STRANGER; !tournament.isFull(); other += 3)
    tournament.apply({.members = {other, other + 1, other + 2}, .origin = crowd});
  // Makes room for hazel's team, which thereby becomes the newest of the crowd and the one that
  // has to go.
  tournament.withdraw(realm::FIRST_STRANGER);
  tournament.apply({.members = {hazel.id(), linden.id(), residents.begin()->first}, .origin = crowd});

  // Invites from the far end of the residents, since the first of them is in hazel's team, and
  // goes on until wren's team is complete. Whether a team was heard of is asked first, for members
  // has nothing to count before that.
  for (auto each = residents.rbegin(); !hears<G2C_TEAM>(wren) || members(wren) < TEAM_SIZE; ++each)
    wren.send(C2G_TEAM_INVITE{each->first});
  // Drops older refusals, so that what is read below comes from wren's application.
  for (Neighbour* each : {&hazel, &linden}) each->refusal();
  wren.send(C2G_WUDOUTEAM_APPLY{});
  EXPECT_TRUE(tournament.entryOf(wren.id()));
  EXPECT_FALSE(tournament.entryOf(hazel.id()));
  for (Neighbour* each : {&hazel, &linden}) EXPECT_EQ(each->refusal(), RESULT_WARFARE_CROWD) << each->account;
}

}  // namespace
