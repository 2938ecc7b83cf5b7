// What somebody knows beforehand who has changed his client: all numbers that a realm tells, and all that can be
// reckoned from them, from the date and from this code.

#include <gtest/gtest.h>

#include <filesystem>
#include <optional>

#include "engine/files/Files.h"
#include "game/net/HorseRun.h"
#include "game/net/LuckyNumbers.h"
#include "game/net/PuzzlePalace.h"
#include "game/net/RelicMine.h"
#include "realm/Links.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Replays.h"
#include "realm/relicMine/Mines.h"
#include "rules/Calendar.h"
#include "rules/LuckyNumbers.h"
#include "rules/PuzzlePalace.h"
#include "rules/battle/Muster.h"
#include "tests/MachineClock.h"
#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"
#include "tests/game/Zone.h"
#include "tests/net/Guest.h"

namespace {

using engine::Value;

constexpr int64_t MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
constexpr int64_t SUNDAY = 20'303 * DAY;

// Wren and Linden play on a realm that is served: then its luck hangs on a secret. Earlier versions knew none, and what
// can be reckoned is the same as there.
struct Foreseen : testing::Test {
  enum Kind { KNOWN, SECRET };
  void open(Kind kind, const std::string& file = "realm.json") {
    close();
    realm.emplace(folder.path + file);
    realm->now = [this] { return now; };
    realm->isServed = kind == SECRET;
    wren.emplace(*realm, "wren@home", "Wren");
    linden.emplace(*realm, "linden@home", "Linden");
    for (Neighbour* each : {&*wren, &*linden}) openAllFeatures(*each->session);
  }
  void close() {
    wren.reset();
    linden.reset();
    realm.reset();
  }
  // Another realm goes on from where this one was.
  void openCopy(Kind kind) {
    close();
    std::filesystem::copy_file(folder.path + "realm.json", folder.path + "copy.json",
                               std::filesystem::copy_options::overwrite_existing);
    open(kind, "copy.json");
  }
  // As a host does who has given the file away.
  void wantNewSecret() {
    close();
    const std::string file = folder.path + "realm.json";
    Value accounts = engine::readJson(engine::readFile(file).value()).value();
    accounts.names()[""].names()["luck"].names()["isSecret"] = false;
    engine::writeFile(file, engine::writeJson(accounts));
  }

  std::vector<std::pair<int32_t, int64_t>> boxes() {  // that turn up soon in the mines
    std::vector<std::pair<int32_t, int64_t>> all;
    for (const RelicPlace& place : realm::relicPlaces()) {
      wren->send(C2G_RELIC_MINE_INFO{place});
      const auto box = wren->last<G2C_RELIC_MINE_INFO>().mine.prizeInfo;
      all.emplace_back(box.entry, box.time);
    }
    return all;
  }
  LotteryNumbers lastNumbers() {
    wren->send(C2G_LUCKY_LOTTERY_QUERY{});
    return wren->last<G2C_LUCKY_LOTTERY>().lastLottery;
  }
  // On the way up through the palace, by somebody who tries no door again that has led him wrong.
  int wrongDoors(Neighbour& hero) {
    constexpr int HIGH = 9;
    int wrong = 0;
    hero.send(C2G_PUZZLE_PALACE_ENTER{});
    const auto palace = [&] { return hero.last<G2C_PUZZLE_PALACE>(); };
    while (palace().curFloor < HIGH && wrong < PALACE_DOORS * HIGH) {
      const int floor = palace().curFloor;
      now = std::max(now, palace().restEnd);
      hero.send(C2G_PUZZLE_PALACE_DOOR{doors[floor], floor});
      if (palace().curFloor > floor) continue;
      ++doors[floor] %= PALACE_DOORS;
      ++wrong;
    }
    return wrong;
  }
  std::vector<BattleEvent> fight(uint32_t seed) {
    std::vector<BattleEvent> events;
    realm->run("fight", [&] { events = realm::fightOut(battle(seed)).events; });
    return events;
  }
  static BattleRecord battle(uint32_t seed) {
    BattleRecord begun{.seed = seed};
    int pos = 0;
    for (const int pet : {101, 136, 122, 138, 140, 124}) {
      ++pos;
      for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT})
        place(begun, side, pos, *fighterOf(realm::battleTables(), pet, 20, 2000));
    }
    return begun;
  }

  const TestFolder folder;
  int64_t now = SUNDAY + 12 * HOUR;
  std::map<int, int> doors;
  std::optional<realm::Realm> realm;
  std::optional<Neighbour> wren, linden;
};

// A client is told the seed, and could find it by the first blows.
TEST_F(Foreseen, IsNoBattleByItsSeed) {
  constexpr uint32_t SEED = 7;
  const auto reckoned = realm::fightOut(battle(SEED)).events;
  open(KNOWN);
  EXPECT_EQ(fight(SEED), reckoned);
  open(SECRET);
  const auto fought = fight(SEED);
  EXPECT_NE(fought, reckoned);
  EXPECT_NE(fought, fight(SEED + 1));
  open(SECRET);
  EXPECT_EQ(fight(SEED), fought) << "the same realm, after a restart";
  EXPECT_EQ(realm::fightOut(battle(SEED)).events, reckoned) << "a client of the same process";
  open(SECRET, "other.json");
  EXPECT_NE(fight(SEED), fought);
}

TEST_F(Foreseen, IsOneBattleForTwoPlayers) {
  open(SECRET);
  const auto settle = [](realm::Session&, const BattleRecord&) { return FightResult(); };
  realm->run("fight", [&] { realm::beginFight(*wren->session, linden->session.get(), battle(7), settle); });
  const auto seen = [](Neighbour& player) {
    player.send(C2G_FIGHT_FAST_END{});
    std::vector<std::tuple<int, BattleMoment, int, int>> moments;
    for (const BattleEvent& event : player.last<G2C_FIGHT_EVENTS>().events)
      moments.emplace_back(event.time, event.what, event.target, event.left);
    return moments;
  };
  EXPECT_GT(seen(*wren).size(), 50u);
  EXPECT_EQ(seen(*wren), seen(*linden));
  EXPECT_NE(wren->last<G2C_FIGHT_RESULT>().won, linden->last<G2C_FIGHT_RESULT>().won);
}

// What everybody may watch is fought anew for each of them.
TEST_F(Foreseen, NoReplayShowsABattleThatWasNot) {
  int32_t video = 0;
  std::vector<BattleEvent> fought;
  const auto publish = [&] {
    fought = fight(7);
    realm->run("fight", [&] { video = realm::publishReplay(*realm, realm::fightOut(battle(7))); });
  };
  const auto watched = [&] {
    wren->send(C2G_FIGHT_VIDEO{video, realm::EVERYBODY});
    const std::string packed = wren->last<G2C_FIGHT_VIDEO>().packed;
    return packed.empty() ? std::vector<BattleEvent>() : unpackRecord(packed).value().events;
  };
  const std::vector<BattleEvent> TOO_OLD;
  open(KNOWN);
  publish();
  EXPECT_EQ(watched(), fought);
  open(SECRET);
  EXPECT_EQ(watched(), TOO_OLD) << "from before the update";
  publish();
  open(SECRET);
  EXPECT_EQ(watched(), fought);
  wantNewSecret();
  open(SECRET);
  EXPECT_EQ(watched(), TOO_OLD);
}

TEST_F(Foreseen, IsNothingOfTheDaysToCome) {
  open(KNOWN);
  const auto tomorrow = [&] {
    now = SUNDAY + DAY + 21 * HOUR + 10;
    return std::pair(boxes(), lastNumbers());
  };
  const auto in = [&](Kind kind) {
    now = SUNDAY + 12 * HOUR;
    openCopy(kind);
    return tomorrow();
  };
  const auto reckoned = in(KNOWN), one = in(SECRET);
  EXPECT_EQ(in(KNOWN), reckoned);
  open(SECRET, "copy.json");
  for (const auto& other : {reckoned, in(SECRET)}) {
    EXPECT_NE(one.first, other.first);
    EXPECT_NE(one.second, other.second);
  }
}

// A start, an update and a new secret change nothing that players have seen, or that was drawn while they were away.
TEST_F(Foreseen, StaysAsItWasWhatHasBegun) {
  const struct {
    const char* what;
    Kind before;
    bool isNew;
  } CASES[] = {{"an update", KNOWN, false}, {"a restart", SECRET, false}, {"a new secret", SECRET, true}};
  for (const auto& [what, before, isNew] : CASES) {
    SCOPED_TRACE(what);
    close();
    for (const char* copy : {"", ".earlier"}) std::filesystem::remove(folder.path + "realm.json" + copy);
    doors.clear();
    now = SUNDAY - 2 * DAY;
    open(before);
    now = SUNDAY + 19 * HOUR;
    ASSERT_EQ(lastNumbers().size(), 7u);  // with the first draw a realm has its own row of them
    openCopy(before);
    now = SUNDAY + LOTTERY_HOUR * HOUR + 1;
    const LotteryNumbers drawn = lastNumbers();
    now = SUNDAY + 19 * HOUR;
    open(before);
    linden->send(C2G_LUCKY_LOTTERY_SELECT{drawn[0], drawn[1], drawn[2], drawn[3], drawn[4], drawn[5], drawn[6]});
    linden.reset();
    now = SUNDAY + 21 * HOUR + 2 * MINUTE;
    wrongDoors(*wren);
    const auto seen = boxes();

    if (isNew) wantNewSecret();
    open(SECRET);
    EXPECT_EQ(boxes(), seen);
    EXPECT_EQ(wrongDoors(*linden), 0);
    EXPECT_EQ(linden->letters(MAIL_LOTTERY_WON).size(), 1u);
  }
}

// A ticket may wait for its player while others have read the numbers.
TEST_F(Foreseen, StaysDrawnThoughTheRealmGoesOnAJourney) {
  const Zone home(BERLIN);
  now = SUNDAY - 2 * DAY;
  open(SECRET);
  now = SUNDAY + 21 * HOUR;
  const LotteryNumbers drawn = lastNumbers();
  ASSERT_EQ(drawn.size(), 7u);
  Zone::set(TOKYO);
  EXPECT_EQ(lastNumbers(), drawn);
}

// Two realms that were one until now: not even who has its file knows what comes.
TEST_F(Foreseen, IsNoRaceByItsFirstSeconds) {
  open(KNOWN);
  const CalendarRow& races = calendarRow("HORSERACING");
  now += races.until(realm->localTime());
  const auto riders = [&](int64_t seconds) {
    now += seconds;
    wren->send(C2G_RUNRUNRUN_MATCH_DATA{});
    std::vector<int32_t> ways;
    for (const HorseRace::Rider& rider : wren->last<G2C_RUNRUNRUN_MATCH>().race.riders) ways.push_back(rider.at);
    return ways;
  };
  riders(0);
  ASSERT_EQ(riders(opHorseRun::prepare + 3).size(), size_t(opHorseRun::racers));
  const int64_t third = now;
  const auto goesOn = [&](Kind kind) {
    now = third;
    openCopy(kind);
    return riders(20);
  };
  const auto reckoned = goesOn(KNOWN), one = goesOn(SECRET);
  EXPECT_EQ(goesOn(KNOWN), reckoned);
  EXPECT_NE(one, reckoned);
  EXPECT_NE(goesOn(SECRET), one);
}

// The number of the next thing can be known, and is the same in many bags.
TEST_F(Foreseen, IsNoPieceOfGearByItsNumber) {
  constexpr int PIECES = 20;
  const auto sword = std::ranges::find_if(
      realm::itemTemplates(), [](const auto& item) { return realm::equipRules().legend(item.first) != nullptr; });
  ASSERT_NE(sword, realm::itemTemplates().end());
  const auto scores = [&] {
    realm::Bag bag;
    realm->run("gift", [&] { bag.put(sword->first, PIECES); });
    std::vector<double> all;
    for (const ItemRecord& piece : bag.all()) all.push_back(piece.equip_build.baseFactorValue);
    return all;
  };
  open(KNOWN);
  const auto reckoned = scores();
  EXPECT_EQ(scores(), reckoned);
  open(SECRET);
  const auto one = scores();
  EXPECT_NE(one, reckoned);
  EXPECT_NE(scores(), one);
}

// Whoever starts a realm and ends it again finds its files as they were: those that cannot be read just now may be
// whole tomorrow.
TEST_F(Foreseen, IsDrawnWhenSomebodyPlaysAndNotByAStartAlone) {
  now = MachineClock::now;
  open(KNOWN);
  close();
  const std::string file = folder.path + "realm.json", whole = engine::readFile(file).value();
  const std::string older = engine::writeJson(engine::readJson(whole).value());  // all in one row
  for (const std::string& text : {whole.substr(1), whole, older}) {
    for (const char* copy : {"", ".earlier"}) engine::writeFile(file + copy, text);
    realm::Server(file).setRoom(1);
    EXPECT_EQ(engine::readFile(file), text);
    EXPECT_FALSE(std::filesystem::exists(file + ".damaged"));
  }
  const auto secretsAfter = [&](const char* guest) {
    {
      const realm::Server server(file);
      Guest(server.port()).play(guest);
    }
    return engine::readJson(engine::readFile(file).value()).value()[""]["luck"]["drawn"];
  };
  const Value drawn = secretsAfter("Rose");
  ASSERT_EQ(drawn.items().size(), 1u);
  EXPECT_EQ(drawn.items()[0]["key"].text().size(), 32u);
  EXPECT_EQ(secretsAfter("Violet"), drawn);
}

}  // namespace
