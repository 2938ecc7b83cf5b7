// Those who live in the realm, day after day.

#include <gtest/gtest.h>

#include <set>

#include "game/net/Chat.h"
#include "game/net/Friend.h"
#include "game/net/Team.h"
#include "realm/arena/Ladder.h"
#include "realm/campaign/Campaign.h"
#include "realm/campaign/CampaignFirsts.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "rules/Growth.h"
#include "tests/game/RealmPlayer.h"

namespace {

using realm::residents, realm::residentsAtFirst;

// A player in a realm whose residents have begun to live at a known time. Tests add to now and let
// the realm beat, and compare the residents with residentsAtFirst().
struct ResidentsTest : testing::Test, Player {
  // The clock must be set before the first beat, since that beat gives the residents their first
  // day.
  ResidentsTest() {
    realm.now = [this] { return now; };
    realm.beat();
  }
  int64_t now = 1'700'000'000;
};

TEST_F(ResidentsTest, GrowDayByDayAndAreAllThereAtTimes) {
  std::map<int64_t, int> daysOnline;
  int64_t strengthBefore = 0;
  for (int day = 0; day < 30; ++day, now += realm::DAY) {
    realm.beat();
    int64_t strength = 0;
    // Summing up the strength of all allows one of them to stand still for a day, while the realm
    // as a whole must grow each day.
    for (const auto& [id, person] : residents(realm)) {
      const realm::Person& first = residentsAtFirst().at(id);
      strength += person.combateForce;
      daysOnline[id] += person.isOnline;
      EXPECT_GE(person.level, first.level) << person.roleName;
      EXPECT_LE(person.level, TOP_LEVEL) << person.roleName;
      // Only on the first day must they be just as they are described; later their level may only
      // be higher than at first.
      if (day > 0) continue;
      EXPECT_EQ(person.level, first.level) << person.roleName;
      EXPECT_EQ(person.isOnline, first.isOnline) << person.roleName;
    }
    EXPECT_GT(strength, strengthBefore) << "on day " << day;
    strengthBefore = strength;
  }
  // Each is there on 16 to 29 of the 30 days: on more than half of them, but not on all.
  for (const auto& [id, days] : daysOnline) EXPECT_TRUE(days > 15 && days < 30) << id << ": " << days;
  EXPECT_GT(std::ranges::count_if(residents(realm), [](const auto& each) { return each.second.level < 60; }), 8)
      << "teachers find pupils";
  for (const auto& [id, person] : residents(realm)) {
    // A set, so a pet that stood twice in the lineup would be missing from the count. Level 25
    // gives 2 + 2 = 4 pets and some empty places; from level 40 on it is 2 + 4 = 6, and no 0 is
    // left.
    const std::set<int32_t> pets(person.lineup.begin(), person.lineup.end());
    const bool isFull = person.level >= 40;
    EXPECT_EQ(pets.size() - pets.contains(0), std::min(6, 2 + person.level / 10)) << person.roleName;
    EXPECT_EQ(pets.contains(0), !isFull) << person.roleName;
  }
}

TEST_F(ResidentsTest, AreAsOldInARealmThatHasBegunAgain) {
  now += 20 * realm::DAY;
  realm.beat();
  realm::Realm later;
  later.now = realm.now;
  // The new realm gets only what the old one has saved. The same strength on the same day shows
  // that their age is kept there and not counted from the start of the program.
  later.common().load(realm.common().save());
  realm::liveOn(later);
  for (const auto& [id, person] : residents(later))
    EXPECT_EQ(person.combateForce, residents(realm).at(id).combateForce) << person.roleName;

  realm::Realm another;
  another.now = realm.now;
  realm::liveOn(another);
  EXPECT_EQ(residents(another).at(900026).level, residentsAtFirst().at(900026).level) << "each realm has its own";
}

// Else heroes would be far above the people of their legion after some weeks.
TEST_F(ResidentsTest, GrowAlsoWhereNobodyKnowsThemButTheirLegion) {
  const realm::Legion& legion = realm::legions().at(1);
  const auto members = [&] {
    std::map<int64_t, int> levels;
    for (const realm::Person& person : residentsOf(realm, legion)) levels[person.roleId] = person.level;
    return levels;
  };
  const auto before = members();
  now += 50 * realm::DAY;
  // One beat after fifty days has to make up for all of them.
  realm.beat();
  const auto after = members();
  int veterans = 0;
  for (const auto& [id, level] : after) {
    ASSERT_TRUE(before.contains(id)) << "it keeps its members";
    EXPECT_GE(level, before.at(id)) << id;
    // The list of the legion and the single person must agree, or a member would have two levels.
    EXPECT_EQ(level, realm::personOf(realm, id)->level) << id;
    veterans += level > 60;
  }
  EXPECT_GE(veterans, 5) << "or it has no five for its elite fight";
}

// Some machines believe that it is the year 2000 until they have asked others.
TEST_F(ResidentsTest, AreNotOldAtOnceWhenTheClockWasFarBehind) {
  realm::Realm late;
  int64_t time = 946'684'800;
  late.now = [&time] { return time; };
  realm::liveOn(late);
  time = now;
  // The jump from the wrong time to the right one must not count as years of growth: all are still
  // at their first level.
  realm::liveOn(late);
  for (const auto& [id, person] : residents(late)) EXPECT_EQ(person.level, residentsAtFirst().at(id).level);
}

// Contests that are under way by then go back to their own day.
TEST_F(ResidentsTest, AreAsYoungWhereverInTheWeekTheirRealmBegins) {
  // Fourteen steps of half a day go through a whole week, each with a realm of its own that begins
  // at that moment.
  for (int begun = 0; begun < 14; ++begun, now += realm::DAY / 2) {
    Player first;
    first.realm.now = [this] { return now; };
    first.realm.beat();
    for (const auto& [id, person] : residents(first.realm))
      EXPECT_EQ(person.combateForce, residentsAtFirst().at(id).combateForce) << person.roleName << " in " << begun;
    // The day from which their age is counted must be the day on which the realm began.
    const engine::Value kept = first.realm.common().save();
    EXPECT_EQ(kept["residents"]["first"].whole(), first.realm.today()) << begun;
  }
}

TEST_F(ResidentsTest, TakeEachOthersRanksInTheArena) {
  // 60 steps of half an hour are 30 hours, so a midnight is among them at whatever time they
  // begin.
  constexpr int FIGHTS = 60;
  const realm::Ladder& ladder = realm.common().part<realm::Ladder>();
  // Lists the ranks in the order of the ids, so that two who change places change the list. Those
  // without a rank are left out.
  const auto ranked = [&] {
    std::vector<int> ranks;
    for (const auto& [id, person] : residentsAtFirst())
      if (const int rank = ladder.rankOf(id)) ranks.push_back(rank);
    return ranks;
  };
  const auto before = ranked();
  bool isOther = false;  // until midnight
  for (int fight = 0; fight < FIGHTS; ++fight, now += 1800) {
    realm.beat();
    // One difference at any time is enough, as the ranks may be the old ones again later. The same
    // numbers must be there at every step: ranks are exchanged, neither lost nor held twice.
    isOther |= ranked() != before;
    EXPECT_TRUE(std::ranges::is_permutation(ranked(), before));
  }
  EXPECT_TRUE(isOther);
}

TEST_F(ResidentsTest, HaveClearedFirstOnlyWhatTheyCouldSurvive) {
  int passes = 0;
  // Stages that nobody has passed are skipped; the count at the end makes sure that enough were
  // left to check.
  for (const auto& [id, stage] : realm::campaignStages())
    if (const realm::FirstPass* pass = realm::firstPassOf(*session, id)) {
      ++passes;
      EXPECT_GE(residentsAtFirst().at(pass->first.roleId).level, stage.camLevel) << pass->first.name << " at " << id;
    }
  EXPECT_GT(passes, 40);
}

TEST_F(ResidentsTest, AnswerWhoeverNamesThemAndShowWhatTheySay) {
  // What was heard up to the question is dropped after sending it, so last() finds only what is
  // said in the three seconds that follow.
  const auto answerTo = [&](int channel, const std::string& words) {
    now += 200;  // nobody talks by himself just then
    realm.beat();
    send(C2G_CHANNEL_SEND{.channel = channel, .data = words});
    heard.erase(messageIdOf<G2C_CHANNEL_MSG>);
    now += 3;
    realm.beat();
    return last<G2C_CHANNEL_MSG>().packet;
  };
  for (const char* words : {"What level are you, Zora?", "well done, zora"})
    EXPECT_EQ(answerTo(WORLD, words).name, "Zora") << words;

  const std::string SIGN = "\x03";
  int shown = 0;
  for (int i = 0; i < 60; ++i) {
    const ChatLine answer = answerTo(FACTION, SIGN + "3;1;101;My pet" + SIGN);
    const auto speaker = realm::personOf(realm, answer.roleId);
    ASSERT_TRUE(speaker && speaker->isOnline) << answer.name;
    // Answers without a colon are passed over here. The check after the loop makes sure that at
    // least one of the sixty did show a pet.
    if (answer.data.find(':') == std::string::npos) continue;
    ++shown;
    const std::string pet = std::to_string(speaker->body);
    // The link names the speaker and his own pet, not those in the hero's line, to which he
    // replies.
    const std::string link = SIGN + "3;" + std::to_string(answer.roleId) + ";" + pet + ";";
    EXPECT_NE(answer.data.find(link), std::string::npos) << answer.data;
    // Whoever opens the link must get the very pet that it names.
    send(C2G_CHANNEL_PET_ITEM{.playerId = answer.roleId, .rage = SHOWN_PET, .uId = std::stoi(pet)});
    EXPECT_EQ(std::to_string(last<G2C_CHANNEL_PET>().pet.entry), pet);
  }
  EXPECT_GT(shown, 0);
}

TEST_F(ResidentsTest, AreFoundByNameAndNumberWithAllMembersOfLegions) {
  for (const realm::Person& member : realm::residentsOf(realm, realm::legions().at(1)))
    for (const std::string& typed : {member.roleName, std::to_string(member.roleId)}) {
      // Otherwise the result of the search before could pass for this one.
      heard.clear();
      send(C2G_FRIEND_SEARCH{typed});
      EXPECT_EQ(last<G2C_FRIEND_SEARCH>().player.roleName, member.roleName);
    }
}

TEST_F(ResidentsTest, LeadTeamsForHeroesOfEachLevel) {
  // Includes 60 and 61, which follow each other, and goes up to 100. Each level must find five
  // teams whose own level is at most 6 away.
  for (const int level : {40, 60, 61, 75, 98, 100}) {
    openAllFeatures(*session, level);
    send(C2G_TEAM_ACTIVITY_QUERY{ConfigTeamStatus::ACTIVITY_1});
    const auto teams = last<G2C_TEAM_ACTIVITY_LIST>().teams;
    EXPECT_EQ(teams.size(), 5u) << level;
    for (const auto& team : teams) EXPECT_NEAR(team.level, level, 6);
  }
}

}  // namespace
