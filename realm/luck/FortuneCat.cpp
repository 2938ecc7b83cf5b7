#include "game/net/FortuneCat.h"

#include "realm/item/Bag.h"
#include "realm/luck/DayDraws.h"
#include "realm/people/Legions.h"
#include "rules/FortuneCat.h"

namespace realm {
namespace {

constexpr int WIN_EVERY = 1200;  // seconds between two strangers who win

const LuckTerms TERMS(FORTUNE_CAT, +[](LuckRun& run) { run.tiers = catTiers(); });

// The number of a server, by which players know it as well: the first is "1".
std::string numberOf(const std::string& server) {
  int before = 0;
  while (!serverName(before).empty() && serverName(before) != server) ++before;
  return std::to_string(before + 1);
}

const Answer WINNERS(+[](Session& session, const C2G_FORTUNE_CAT_PRIZE_LIST&) {
  std::vector<LuckPrize> wins;
  for (const CatTier& tier : catTiers())
    for (const CatShare& share : catShares())
      if (const int won = catWin(tier, share, 7); won > tier.cost)
        wins.push_back({.entry = DIAMONDS, .count = won, .weight = share.weight});
  auto winners = luckWinners(session, FORTUNE_CAT, wins, WIN_EVERY);
  for (LuckWinner& winner : winners) winner.server = numberOf(winner.server);
  session.send(G2C_FORTUNE_CAT_PRIZE_LIST{std::move(winners)});
});

// What the cat gives. 0: the player has been told why he gets nothing.
int draw(Session& session) {
  const auto refuse = [&](int code, std::vector<std::string> why = {}) {
    session.result(code, std::move(why));
    return 0;
  };
  const LuckGame* game = mayPlay(session, FORTUNE_CAT);
  if (!game) return 0;
  Hero& hero = session.part<Hero>();
  Bag& bag = session.part<Bag>();
  const int number = drawsToday(session, *game) + 1;
  const CatTier* tier = catTier(number);
  if (!tier) return refuse(RESULT_CAT_OVER);
  if (hero.VIP_level < tier->vip) return refuse(RESULT_CAT_VIP, {std::to_string(tier->vip)});
  if (bag.money(DIAMONDS) < tier->cost) return refuse(RESULT_NO_DIAMONDS);
  const CatShare& share = drawnBy(catShares(), uint32_t(session.realm.random()));
  const int won = catWin(*tier, share, uint32_t(session.realm.random()));
  hero.saveRecord.names()[game->record] = number;
  bag.earn(DIAMONDS, won - tier->cost);
  noteUnread(session, {{DIAMONDS, won}});
  // what it gives back was never spent: nobody may collect the prizes of big spenders so
  if (won < tier->cost) DiamondNews::tell(session, DiamondMove::SPENT, tier->cost - won);
  if (won > tier->cost) noteWinner(session, FORTUNE_CAT, {DIAMONDS, won}, hero.VIP_level);
  return won;
}
const Answer DRAW(+[](Session& session, const C2G_FORTUNE_CAT_GET_DATA&) {
  session.send(G2C_FORTUNE_CAT_DATA{draw(session)});
  sendHero(session);
});

}  // namespace
}  // namespace realm
