/*
 * Ranks the competitors of a diamond contest and works out what a player wins. rankPlayers mixes
 * the players it is given with residents and strangers, whose amounts are computed from the clock,
 * and fills the offer's places. wonIn reads those places, so rankPlayers must run on the same
 * offer first.
 */
#include "realm/recharge/Contests.h"

#include <algorithm>
#include <random>

#include "realm/people/Strangers.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int STRANGERS = 20;  // from the other servers

struct ContestRow {
  std::string key;
  engine::Value servers;
  int extragold = 0;
  std::vector<Prize> extraitem;
  FIELDS(key, servers, extragold, extraitem)
};
struct RankRow {
  std::string key;
  int from = 1, to = 1;
  std::vector<Prize> prizes;
  FIELDS(key, from, to, prizes)
};

const std::map<std::string, ContestRow>& contests() {
  static const auto rows = rowsBy(&ContestRow::key, tableRows<ContestRow>("Recharge/contests.csv"));
  return rows;
}

// The richer a player, the more diamonds pass through his hands, day by day.
int diamondsOf(const Person& rival, const RechargeOffer& contest, int64_t now) {
  // The seed of role and start day gives a rival the same dice throw on each call within a run, so
  // his amount grows steadily instead of jumping. At VIP level 3 he ends with 540 plus 0 to 199,
  // and halfway through he shows half.
  std::minstd_rand dice(uint32_t(rival.roleId + contest.stime / DAY));
  const int64_t inAll = 60 * rival.VipLevel * rival.VipLevel + int64_t(dice() % 200);
  const int64_t passed = std::min(now, contest.etime) - contest.stime;
  return int(inAll * passed / (contest.etime - contest.stime));
}

}  // namespace

bool isContest(const std::string& key) { return contests().contains(key); }

void rankPlayers(Realm& realm, RechargeOffer& contest, std::vector<RechargeOffer::Place> players) {
  static const auto ranks = tableRows<RankRow>("Recharge/ranks.csv");
  const ContestRow& row = contests().at(contest.key);
  const auto& servers = row.servers.items();
  contest.servers.clear();
  for (const auto& server : servers) contest.servers += (contest.servers.empty() ? "" : ", ") + server.text();
  contest.extragold = row.extragold;
  contest.extraitem = row.extraitem;
  contest.hasAward = realm.now() >= contest.etime;

  for (RechargeOffer::Place& player : players) player.server = servers[0].text();
  const auto join = [&](const Person& rival, size_t server) {
    if (const int amount = diamondsOf(rival, contest, realm.now()))
      players.push_back(
          {.roleId = rival.roleId, .server = servers[server].text(), .name = rival.roleName, .amount = amount});
  };
  for (const auto& [id, person] : residentsAtFirst()) join(person, 0);
  // Server 0 is the realm's own, so strangers take turns on the others: of four servers, numbers
  // 0, 3 and 6 get server 1. The row must list at least two.
  for (int number = 0; number < STRANGERS; ++number) join(stranger(number), 1 + size_t(number) % (servers.size() - 1));
  // Stable, so with equal amounts the players passed in stay ahead of residents, and residents
  // ahead of strangers.
  std::ranges::stable_sort(players, std::greater(), &RechargeOffer::Place::amount);
  contest.places.clear();
  for (const RankRow& rank : ranks) {
    if (rank.key != contest.key) continue;
    for (int place = rank.from; place <= rank.to; ++place) {
      const bool isHeld = size_t(place) <= players.size();
      auto& shown = contest.places.emplace_back(isHeld ? players[size_t(place) - 1] : RechargeOffer::Place());
      shown.rank = place;
      shown.prizes = rank.prizes;
    }
  }
}

std::vector<Prize> wonIn(const RechargeOffer& contest, int64_t roleId) {
  const auto* place = findBy(contest.places, &RechargeOffer::Place::roleId, roleId);
  std::vector<Prize> won = place ? place->prizes : std::vector<Prize>();
  // This hangs on the player's own diamonds, so even one without a place gets the extra items.
  if (contest.reached >= contest.extragold) won.insert(won.end(), contest.extraitem.begin(), contest.extraitem.end());
  return won;
}

}  // namespace realm
