/*
 * Keeps the reports of battles for each hero and sends them to him. keepWarReport makes one
 * report, packs its rounds into plain numbers, and files it with the heroes of both sides, who get
 * their new list at once. That list holds only the battles; the rounds are unpacked when a hero
 * asks for one battle by its videoId. packed and unpacked must agree on the order of the five
 * numbers in a line.
 */
#include "realm/nationWar/WarReports.h"

#include <algorithm>

#include "realm/people/Heroes.h"

namespace realm {
namespace {

// The lines of a report as plain numbers, which take little room in an account. A round begins with a 0.
std::vector<int32_t> packed(const std::vector<WarRound>& rounds) {
  // One round with one action becomes six numbers: 0, side, code, attacker, target, damage. As the
  // side opens each line, it must not be 0, or it would read as a new round.
  std::vector<int32_t> numbers;
  for (const WarRound& round : rounds) {
    numbers.push_back(0);
    for (const WarAction& action : round)
      numbers.insert(numbers.end(), {action.side, action.code, action.attacker, action.target, action.damage});
  }
  return numbers;
}
std::vector<WarRound> unpacked(const std::vector<int32_t>& numbers) {
  constexpr size_t LINE = 5;
  std::vector<WarRound> rounds;
  for (size_t i = 0; i < numbers.size();) {
    // Only the start of a line is tested, because i moves on by whole lines. A damage of 0 is
    // therefore not taken for a new round.
    if (!numbers[i]) {
      rounds.emplace_back();
      ++i;
      continue;
    }
    if (rounds.empty() || i + LINE > numbers.size()) break;  // damaged
    const int32_t* line = &numbers[i];
    rounds.back().push_back({WarSide(line[0]), WarCode(line[1]), line[2], line[3], line[4]});
    i += LINE;
  }
  return rounds;
}

struct WarReports {
  static constexpr auto NAME = "warReports";
  static constexpr size_t KEPT = 30;
  struct Kept {
    WarBattle battle;
    std::vector<int32_t> lines;
    int32_t total = 0, won = 0;
    FIELDS(battle, lines, total, won)
  };
  std::vector<Kept> kept;  // the newest first
  FIELDS(kept)

  void add(Kept each) {
    // The id is the time of the battle, and two battles may share it. If the newest kept has 1000
    // and the next also comes with 1000, it gets 1001, so REPORT finds just one.
    if (!kept.empty()) each.battle.videoId = std::max(each.battle.videoId, kept.front().battle.videoId + 1);
    kept.insert(kept.begin(), std::move(each));
    if (kept.size() > KEPT) kept.pop_back();
  }
  G2C_GUOZHAN_RECORDS records() const {
    G2C_GUOZHAN_RECORDS all;
    for (const Kept& each : kept) all.battles.push_back(each.battle);
    return all;
  }
};

const Welcome RECORDS(+[](Session& session) { session.send(session.part<WarReports>().records()); });

const Answer REPORT(+[](Session& session, const C2G_GUOZHAN_RECORD_INFO& message) {
  for (const auto& [battle, lines, total, won] : session.part<WarReports>().kept)
    if (battle.videoId == message.videoId)
      session.send(G2C_GUOZHAN_RECORD_INFO{{battle.videoId, unpacked(lines), total, won}});
});

std::vector<WarMember> membersOf(const std::vector<WarQueue>& queues) {
  std::vector<WarMember> members;
  for (const WarQueue& queue : queues)
    if (queue.id) members.push_back({.id = queue.id, .name = queue.name, .level = queue.level, .body = queue.body});
  return members;
}

}  // namespace

void keepWarReport(Realm& realm, const WarPoint& aim, const std::vector<WarQueue>& attackers,
                   const std::vector<WarQueue>& defenders, const WarOutcome& outcome, int total, int won) {
  WarReports::Kept kept{.battle = {.videoId = realm.now(),
                                   .result = outcome.attackWon ? ATTACK_WON : ATTACK_FAILED,
                                   .aimPoint = aim,
                                   .attackList = membersOf(attackers),
                                   .defenseList = membersOf(defenders)},
                        .lines = packed(outcome.fightList),
                        .total = total};
  for (const auto* side : {&attackers, &defenders}) {
    // The attackers share the spoils in whole numbers: 10 among 3 gives 3 each. This needs at
    // least one attacker. A defender sees the whole loss, at most what lay there, and after a
    // failed attack both see 0.
    const int share = side == &attackers ? won / int(attackers.size()) : std::min(won, total);
    kept.won = outcome.attackWon ? share : 0;
    for (const WarQueue& queue : *side)
      visitHero(realm, queue.id, [&](Session& session) {
        // The same report is used for one hero after the other, so his id is set anew each time.
        // add() takes a copy, and an id it raises for one hero does not carry over to the next.
        kept.battle.roleId = queue.id;
        session.part<WarReports>().add(kept);
        session.send(session.part<WarReports>().records());
      });
  }
}

}  // namespace realm
