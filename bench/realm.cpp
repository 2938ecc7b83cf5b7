/*
 * Measures a realm under load from two sides. One benchmark runs a real server and times a single
 * guest's questions while a crowd keeps it busy. The other needs no network: it fills a realm with
 * players, moves a clock of its own to the moment wanted, and times the beats one second at a
 * time. Both report through counters, since the longest wait says more here than the average.
 */
#include <benchmark/benchmark.h>

#include <algorithm>
#include <memory>

#include "engine/core/Format.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Friend.h"
#include "game/net/Legion.h"
#include "game/net/LegionWar.h"
#include "game/net/LightTemple.h"
#include "game/net/UnionWar.h"
#include "realm/Links.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/relicMine/Holders.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/Calendar.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"
#include "tests/net/Guest.h"

namespace {

using Clock = std::chrono::steady_clock;
double millisecondsSince(Clock::time_point begun) {
  return std::chrono::duration<double, std::milli>(Clock::now() - begun).count();
}

// A friend comes, asks small things and leaves, while guests at as many addresses never stop asking dear ones.
void answersAFriend(benchmark::State& state) {
  constexpr int OPEN = 50, QUESTIONS = 300;
  constexpr std::chrono::milliseconds PAUSE(10);
  const auto guests = size_t(state.range(0)), homes = size_t(state.range(1));
  const TestFolder folder;
  auto server = std::make_unique<realm::Server>(folder.path + "realm.json");
  std::vector<std::unique_ptr<RestlessGuest>> crowd;
  for (size_t i = 0; i < guests; ++i)
    crowd.push_back(std::make_unique<RestlessGuest>(server->port(), "127.0.1." + std::to_string(i % homes + 1),
                                                    "Guest" + std::to_string(i)));
  for (const auto& guest : crowd) guest->begin(C2G_FACTION_LIST{}, OPEN);
  // Gives the crowd a second to get going before the friend comes.
  std::this_thread::sleep_for(std::chrono::seconds(1));
  std::vector<double> waits;
  for (auto _ : state) {
    const auto comes = Clock::now();
    Guest dora(server->port());
    dora.play("Dora");
    state.counters["comes_ms"] = millisecondsSince(comes);
    for (int i = 0; i < QUESTIONS; ++i) {
      const auto asks = Clock::now();
      dora.ask(C2G_FRIEND_INFO_REQUEST{});
      waits.push_back(millisecondsSince(asks));
      // The pause lies outside the measured wait, which was stored a line earlier.
      std::this_thread::sleep_for(PAUSE);
    }
  }
  // The median and the longest are read by position, so the waits have to be in order first. Of
  // 300 the median is the one at index 150.
  std::ranges::sort(waits);
  state.counters["median_ms"] = waits[waits.size() / 2];
  state.counters["longest_ms"] = waits.back();
  const auto ends = Clock::now();
  // The server is held by pointer so that its end can be timed here, with the crowd not yet
  // destroyed.
  server.reset();
  state.counters["ends_ms"] = millisecondsSince(ends);
}
BENCHMARK(answersAFriend)
    ->ArgNames({"guests", "homes"})
    ->Args({0, 1})
    ->Args({100, 1})
    ->Args({100, 100})
    ->Iterations(1)
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);

enum Where { TOWN, LEGION_WAR, UNION_WAR, TEMPLE, CHAOS_WORLD };

// What the realm does by itself for so many players, each second for a while. Names what takes longest of it.
void beats(benchmark::State& state) {
  constexpr int LEGIONS = 8, SECONDS = 10, MINUTE = 60, IN_A_MINE = 600;
  constexpr size_t NAMED = 5;
  int64_t now = 1'700'000'000;
  realm::Realm realm;
  // The realm reads this variable by reference, so every change of now below moves its clock at
  // once.
  realm.now = [&now] { return now; };
  std::vector<std::unique_ptr<Visitor>> players;
  for (int i = 0; i < int(state.range(0)); ++i) {
    Visitor& one = *players.emplace_back(std::make_unique<Visitor>(realm));
    one.send(C2G_LOGIN{"player" + std::to_string(i)});
    one.send(C2G_CREATE_ROLE{"Hero " + std::to_string(i), 1});
    one.send(C2G_ENTER_GAME{});
    openAllFeatures(*one.session);
    // Deals the players out over legions 1 to 8, so the first eight players stand for one legion
    // each. The challenges sent further down rely on that.
    one.session->part<realm::Hero>().faction = i % LEGIONS + 1;
  }
  if (state.range(1) == LEGION_WAR) {
    auto& war = realm.common().part<realm::LegionWars>().home;
    // The war is brought to life before its start is read, and the clock is set just past the wait
    // before anyone enters.
    war.live(realm);
    now = war.start + opLegionWar::wait + 1;
    for (const auto& one : players) one->send(C2G_FACTIONWAR{false, WAR_ENTER});
  }
  if (state.range(1) == UNION_WAR) {
    auto& war = realm.common().part<realm::UnionWars>().home;
    war.live(realm);
    now = war.start + UnionWarPlan::of(false).until(opUnionConfig::STAGE_ONE) + 1;
    for (const auto& one : players) one->send(C2G_UNION_WAR{false, UnionWarAsk::EnterMap});
  }
  if (state.range(1) == TEMPLE) {
    now += calendarRow("SHENDIAN").until(realm.localTime()) + 1;
    for (const auto& one : players) one->send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  }
  if (state.range(1) == CHAOS_WORLD)
    for (const auto& one : players) one->send(C2G_ROBBER_ENTER{FIRST_BROKEN_AREA, ROBBER_MATERIAL, 1});
  for (const auto& one : players) {
    const int legion = one->session->part<realm::Hero>().faction;
    // Entered under the week of now, and therefore done after the jumps in time above.
    realm::servedIn(realm, realm::weekBegins(now), realm::heroId(*one->session), legion).seconds = IN_A_MINE;
  }
  for (int i = 0; i < SECONDS; ++i, ++now) realm.beat();                            // much is told only once
  for (int i = 0; i < LEGIONS; ++i) players[size_t(i)]->send(C2G_CHANNEL_FIGHT{});  // their challenges stand
  // Some of what it does comes once in a minute.
  const auto comeToAMinute = [&] {
    // Stops six seconds before a full minute, so the ten seconds that follow contain it. At second
    // 20 it adds 59 - 25 = 34 and reaches 54; the ten then run from 55 to 4.
    now += MINUTE - 1 - (now + SECONDS / 2) % MINUTE;
    realm.beat();
  };
  comeToAMinute();
  double slowest = 0;
  for (auto _ : state) {
    ++now;
    const auto begun = Clock::now();
    realm.beat();
    slowest = std::max(slowest, millisecondsSince(begun));
  }
  state.counters["slowest_ms"] = slowest;
  // The beats timed above used up that minute, so the clock goes to the next one before the parts
  // are timed singly.
  comeToAMinute();
  std::map<std::string, double> parts;
  for (int i = 0; i < SECONDS; ++i, realm.beat()) {
    ++now;
    for (const realm::Unasked& part : realm::Beat::all()) {
      const auto begun = Clock::now();
      // Runs one part for all players in a row, so the time belongs to that part alone. Divided by
      // SECONDS, the sum becomes the average for one second of the whole realm.
      for (const auto& one : players) one->session->run(part.name, [&] { part.run(*one->session); });
      parts[part.name] += millisecondsSince(begun) / SECONDS;
    }
  }
  std::vector<std::pair<double, std::string>> longest;
  // The time goes first in the pair because pairs are sorted by their first member.
  for (const auto& [name, lasts] : parts) longest.emplace_back(lasts, name);
  std::ranges::sort(longest, std::greater());
  longest.resize(NAMED);
  std::string label;
  for (const auto& [lasts, name] : longest) label += engine::format("%s %.1f ms  ", name, lasts);
  state.SetLabel(label);
}
BENCHMARK(beats)
    ->ArgNames({"players", "where"})
    ->ArgsProduct({{60, 450}, {TOWN, LEGION_WAR, UNION_WAR, TEMPLE, CHAOS_WORLD}})
    ->Iterations(10)
    ->Unit(benchmark::kMillisecond);

}  // namespace
