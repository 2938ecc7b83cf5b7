// What players have under way when they update. olderRealm.json is the folder of an earlier version, left on the 11th
// of April 2026, 22:01 in Berlin: Anna's as it was, Bert's as versions before that one wrote it. Whoever changes what
// an account keeps lets Anna have it, as she had it then, and says below what it has to be now.

#include <gtest/gtest.h>

#include <set>

#include "engine/core/Log.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "game/net/Arena.h"
#include "game/net/Login.h"
#include "game/net/LoginAward.h"
#include "game/net/Mail.h"
#include "game/net/MysteryStele.h"
#include "game/net/NationWar.h"
#include "game/net/Recharge.h"
#include "realm/Days.h"
#include "realm/people/Heroes.h"
#include "realm/people/Strangers.h"
#include "realm/pet/Company.h"
#include "story/Changes.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Zone.h"

namespace {

using engine::Value;

const std::string FILE_THEN = engine::dataFolder() + "../tests/game/olderRealm.json";

// Starts a realm from a copy of the old folder, which a test may edit first, and lets one visitor
// log in to it. The constructor has already opened an unedited realm, so a test that needs a
// change calls open() again and gets a new realm and a new visitor.
struct OlderRealm : testing::Test {
  OlderRealm() { open(); }
  void open(const std::function<void(Value::Names& anna)>& change = {}) {
    // The visitor is built on the realm, so it has to go before the realm does.
    player.reset();
    realm.reset();
    Value then = engine::readJson(engine::readFile(FILE_THEN).value()).value();
    // The edit reaches Anna's account before the realm reads it, as if the earlier version had
    // written it so. It touches the copy in the test folder, never olderRealm.json itself.
    if (change) change(then.names()["anna"].names());
    engine::writeFile(folder.path + "realm.json", engine::writeJson(then));
    realm.emplace(folder.path + "realm.json");
    // The realm asks for the time through the fixture, so a test moves it by changing now, without
    // opening again.
    realm->now = [this] { return now; };
    player.emplace(*realm);
  }
  void login(const char* account, const char* secret) {
    player->send(C2G_LOGIN{account, secret});
    player->send(C2G_ENTER_GAME{});
    // A failed ASSERT leaves this helper alone, not the test that called it; the beat is then
    // skipped and the test runs on.
    ASSERT_TRUE(player->heard.contains(messageIdOf<G2C_ENTER_GAME>));
    realm->beat();
  }
  Value written(const char* account) { return realm->written()[account]; }

  const Zone home{BERLIN};
  const TestFolder folder;
  // This is 20:01:45 UTC, so 22:01:45 in Berlin, two hours before midnight there.
  int64_t now = 1775937705;
  std::optional<realm::Realm> realm;
  std::optional<Visitor> player;
};

TEST_F(OlderRealm, KeepsAllThatAHeroHas) {
  // Taken before the login, so that whatever greeting and beat alter shows up as a change.
  const Value then = written("anna");
  login("anna", "secret");
  const std::set<std::string> MEANT{
      "/begun/named",         // what has come since
      "/mysteryStele/begun",  // is told by its run
      "/hero/VIP_level",      // needs less
  };
  // The sets must be equal: a change that is not listed fails, and so does a listed one that no
  // longer happens.
  EXPECT_EQ(story::changes(then, written("anna")), MEANT);
}

// Also when Anna has travelled in the meantime.
TEST_F(OlderRealm, GoesOnWithWhatWasPaidFor) {
  for (const char* zone : {BERLIN, TOKYO, NEW_YORK}) {
    SCOPED_TRACE(zone);
    // The zone has to be set before open(), so that the realm reads the old account under it.
    Zone::set(zone);
    open();
    login("anna", "secret");
    player->send(C2G_MYSTERTIOUS_STELE_DATA{});
    const auto stele = player->last<G2C_MYSTERTIOUS_STELE>();
    EXPECT_EQ(std::tuple(stele.curLayer, stele.layerPrize.size()), std::tuple(3, 2u));

    player->send(C2G_RECHARGE_REBATE_QUERY{});
    const auto offers = player->last<G2C_RECHARGE_OFFERS>().offers;
    for (const auto& [key, diamonds] : {std::pair("activityRecharge", 3000), std::pair("consumeRank", 560)}) {
      const auto* offer = findBy(offers, &RechargeOffer::key, std::string(key));
      ASSERT_TRUE(offer) << key;
      EXPECT_EQ(offer->reached, diamonds) << key;
    }

    const LoginAward logins = player->last<G2C_CONTINUOUS_LOGIN>().award;
    // At 22:01 on the 11th in Berlin it is 16:01 on the 11th in New York, but 05:01 on the 12th in
    // Tokyo, hence a fourth day there.
    EXPECT_EQ(logins.curDayIndex, zone == TOKYO ? 4 : 3) << "it is tomorrow there";
    for (size_t day = 0; day < 3; ++day) EXPECT_EQ(logins.data[day].state, LOGIN_DAY_TAKEN) << day;
    EXPECT_EQ(player->last<G2C_EMAIL_LIST>().mails.size(), 1u) << "nothing is paid again";
  }
}

// The earlier version sent no letters for prizes, nor did it note what letters need.
TEST_F(OlderRealm, WhatWasEarnedAndNotClaimedComesByMail) {
  constexpr auto GOALS = "the goals of your first week", DIAMOND_DAY = "Diamond days", DAILY = "your goals of the day";
  constexpr int64_t DAY = 86400;
  // Both numbers count back from now. Someone who began 10 days ago and last played 5 days ago
  // stopped on day 5, within the first week; last played 2 days ago means day 8, after it, and no
  // letter is due.
  const struct {
    const char *what, *letter;
    int age, lastPlayed;  // days
    bool comes;
  } CASES[] = {
      {"away as the week ended", GOALS, 10, 5, true},
      {"played on after it", GOALS, 10, 2, false},
      {"reached a goal of the day, and was away", DAILY, 10, 2, true},
      {"bought diamonds today", DIAMOND_DAY, 8, 0, true},
      {"bought diamonds, and was away", DIAMOND_DAY, 8, 2, true},
  };
  for (const auto& [what, letter, age, lastPlayed, comes] : CASES) {
    SCOPED_TRACE(what);
    open([&](Value::Names& anna) {
      anna["hero"].names()["createTime"] = now - age * DAY;
      anna["aims"] = Value::record({{"day", realm::dayAt(now) - lastPlayed}});
      // Aims and deeds must carry the same day, and both are replaced whole, so nothing from the
      // file mixes with the case.
      anna["deeds"] = anna["aims"];
      anna["deeds"].names()["today"].names()["arena"] = 2;
      // Leaves 300 of all the diamonds bought since the day last played, however many the file
      // says there were.
      anna["welfare"].names()["boughtBefore"] = anna["hero"]["bought"].whole() - 300;
      anna["welfare"].names()["boughtSince"] = realm::dayAt(now) - lastPlayed;
    });
    login("anna", "secret");
    // The letters are counted a day after the login, so that a day still running then, as with
    // lastPlayed 0, is over.
    now += DAY;
    realm->beat();
    const size_t sent = player->letters(MAIL_PRESENTS, letter).size();
    EXPECT_EQ(sent > 0, comes);
    now += DAY;
    realm->beat();
    EXPECT_EQ(player->letters(MAIL_PRESENTS, letter).size(), sent) << "once";
    // Takes back the two days, so that the next case opens the file at the moment it was left and
    // not later.
    now -= 2 * DAY;
  }
}

TEST_F(OlderRealm, LineupsThatWereLentFollowTheCampaigns) {
  using enum BattleQueueType;
  login("bert", "");
  const std::vector<int32_t> other{118, 112, 0, 0, 0, 0};
  player->send(C2G_CAMPAIGN_ARRAY{Campaign, other});
  realm::Lineups& lineups = player->session->part<realm::Lineups>();
  // Champion was lent, so it takes over the new campaign lineup, zeros included. DailyOne keeps
  // its two pets although the campaign changed.
  EXPECT_EQ(lineups.of(Champion).pets, other);
  EXPECT_EQ(lineups.of(DailyOne).pets, std::vector<int32_t>({118, 102})) << "his own choice";
}

// In older versions the first look at a mine chose its defenders for ever.
TEST_F(OlderRealm, AMineIsDefendedByTheBestOfToday) {
  using enum BattleQueueType;
  open([](Value::Names& anna) {
    // The entry says that it is not lent, which elsewhere marks a player's own choice; here the
    // campaign's pets must win over 102 and 106 all the same.
    anna["lineups"].names()["modes"].items().push_back(
        *engine::readJson(R"({"lent": false, "pets": [102, 106], "queueType": 9, "reserves": [], "skills": []})"));
  });
  login("anna", "secret");
  realm::Lineups& lineups = player->session->part<realm::Lineups>();
  EXPECT_EQ(lineups.of(RelicMineDefence).pets, lineups.of(Campaign).pets);
}

// Anna was cut off in an activity that had borrowed her lineup.
TEST_F(OlderRealm, ALineupComesBackWithTheReservesThatSheHadChosen) {
  open([](Value::Names& anna) {
    // The lineup lies under borrowedLineups, outside the usual lineups, and has to be back under
    // its mode after the login.
    anna["borrowedLineups"] = *engine::readJson(R"({"modes": [
        {"lent": true, "pets": [102, 106, 112], "queueType": 2, "reserves": [118, 0], "skills": []}]})");
  });
  login("anna", "secret");
  const realm::Lineups::Mode& lineup = player->session->part<realm::Lineups>().of(BattleQueueType::Champion);
  EXPECT_EQ(lineup.reserves, std::vector<int32_t>({118, 0}));
}

TEST_F(OlderRealm, PetsThatWereWokenEarlyGetWhatTheyLackOnce) {
  open([](Value::Names& anna) {
    const std::map<std::string, int> WOKEN{
        {"level", 60}, {"star", 1}, {"linkageLevel", 1}, {"activeLevel", 1}, {"combateForce", 3200}};
    // Only the first pet is rewritten; the second stays as the file has it and shows that others
    // are left alone.
    for (const auto& [name, value] : WOKEN) anna["company"].names()["pets"].items()[0].names()[name] = value;
  });
  login("anna", "secret");
  // Works out as 2750 * 1.12 * 1.05 * 1.08 = 3492.72. With a tolerance of 5, the 3200 from the
  // file would not pass.
  constexpr double LATE = (60 * 40 + 350) * 1.12 * 1.05 * 1.08;
  const std::vector<PetRecord>& pets = player->session->part<realm::Company>().pets;
  EXPECT_NEAR(pets.at(0).combateForce, LATE, 5);
  EXPECT_EQ(pets.at(1).combateForce, 60000);
}

TEST_F(OlderRealm, TheSiegesOfThePastEndAsTheyDid) {
  login("bert", "");
  player->send(C2G_GUOZHANCST_PLAYER_RECORD{});
  std::vector<std::string> news;
  for (const SiegeRecord& record : player->last<G2C_GUOZHANCST_PLAYER_RECORD>().records) news.push_back(record.code);
  // Comparing whole lists fixes the order and the number of the records as well as their codes.
  EXPECT_EQ(news, std::vector<std::string>({"defence", "back", "defwin", "deflost", "atkwin", "atklost"}));
}

// A table has lost a row of which a hero still has something. All else goes on as ever.
TEST_F(OlderRealm, WhatNoTableKnowsAnyMoreStopsNeitherGreetingNorBeat) {
  std::vector<std::string> errors;
  // Listens before open(), so that errors while the account is being read count as well as those
  // of greeting and beat.
  const engine::LogListener log([&](engine::LogLevel level, std::string_view line) {
    if (level == engine::LogLevel::Error) errors.emplace_back(line);
  });
  open([](Value::Names& anna) {
    Value worn = *engine::readJson(R"({"id": 9001, "entry": 9, "count": 1, "equip_owner": 102})");
    worn.names()["store"] = ItemRecord::WORN_BY_PET;
    anna["bag"].names()["items"].items().push_back(worn);
    anna["welfare"].names()["funds"] = *engine::readJson(R"([{"price": 5, "taken": []}])");
    // The time in until lies far beyond the fixture's clock, so this is still under way at the
    // login and cannot simply have run out.
    anna["chaosHero"] = *engine::readJson(R"({"area": 999, "until": 4000000000})");
  });
  login("anna", "secret");
  EXPECT_EQ(errors, std::vector<std::string>());
}

TEST_F(OlderRealm, TalksWithoutEndBeginLater) {
  open([](Value::Names& anna) {
    for (int64_t partner = realm::FIRST_STRANGER; partner < realm::FIRST_STRANGER + 100; ++partner) {
      Value talk = Value::record({{"roleId", partner}});
      for (int i = 1; i <= 100; ++i)
        talk.names()["lines"].items().push_back(
            Value::record({{"data", std::to_string(i)}, {"roleId", i % 2 ? partner : realm::heroIdOf("anna")}}));
      anna["privateTalks"].names()["talks"].items().push_back(talk);
    }
  });
  login("anna", "secret");
  size_t lines = 0;
  // Hides the fixture's clock of the same name. The account is held in a variable because the loop
  // below walks through parts of it, which a temporary would not keep alive.
  const Value now = written("anna");
  for (const Value& talk : now["privateTalks"]["talks"].items()) {
    lines += talk["lines"].items().size();
    // The latest line must survive in every talk that is kept, so shortening takes lines from the
    // beginning.
    EXPECT_EQ(talk["lines"].items().back()["data"], Value("100"));
  }
  EXPECT_EQ(lines, 400u);
}

}  // namespace
