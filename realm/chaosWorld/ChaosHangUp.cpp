// The hero fights on in the world of chaos while his player is away.

#include "game/net/Item.h"
#include "realm/Days.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/welfare/Welfare.h"

namespace realm {
namespace {

// Settles the fights of an absence in one go when the player returns, instead of running them
// meanwhile. A request to go is checked against the month card and the diamonds bought this month,
// then stamps awaySince in ChaosHero. LIVE drops that stamp if the player stays, and comeBack uses
// it up, replays the fights and reports the gains.
constexpr int A_FIGHT = 40;  // seconds, with the way there

// The diamonds that he has bought in a month.
struct BoughtDiamonds {
  static constexpr auto NAME = "boughtInMonth";
  int64_t month = 0;
  int32_t diamonds = 0;
  FIELDS(month, diamonds)
};

int32_t& boughtThisMonth(Session& session) {
  BoughtDiamonds& bought = session.part<BoughtDiamonds>();
  const std::tm today = session.realm.localTime();
  // Months are numbered through the years, so December 2024 is 124 * 12 + 11 = 1499 and January
  // 2025 is 1500.
  if (hasBegun(bought.month, today.tm_year * 12 + today.tm_mon)) bought.diamonds = 0;
  return bought.diamonds;
}
const DiamondNews BOUGHT(+[](Session& session, DiamondMove move, int diamonds) {
  if (move == DiamondMove::BOUGHT) boughtThisMonth(session) += diamonds;
});

G2C_ROBBER_CAN_OFFLINE conditions(Session& session) { return {hasMonthCard(session), boughtThisMonth(session)}; }

const Answer ASK(+[](Session& session, const C2G_ROBBER_CAN_OFFLINE&) { session.send(conditions(session)); });

const Answer GO(+[](Session& session, const C2G_ROBBER_OFFLINE&) {
  ChaosHero& hero = session.part<ChaosHero>();
  if (!hero.area) return;
  if (!conditions(session).areMet()) return session.send(conditions(session));  // he has met them until now
  if (isTired(session, session.realm.now())) return session.result(RESULT_NO_STAMINA);
  hero.awaySince = session.realm.now();
  session.send(G2C_ROBBER_OFFLINE{});
});

// A hero whose player stays after all does not fight on by himself.
const Beat LIVE(+[](Session& session) {
  constexpr int64_t TO_GO = 60;
  int64_t& since = session.part<ChaosHero>().awaySince;
  // Without this, time spent playing online would later be counted as absence.
  if (since && session.realm.now() > since + TO_GO) since = 0;
});

}  // namespace

void comeBack(Session& session) {
  ChaosHero& hero = session.part<ChaosHero>();
  // Taking the stamp and clearing it in one step keeps a second call from granting the same
  // absence again.
  const int64_t since = std::exchange(hero.awaySince, 0);
  if (!since || !hero.area) return;
  const int before = hero.kills, debris = robberAreas().at(hero.area).debris();
  const Bag& bag = session.part<Bag>();
  const int owned = bag.count(debris);
  FightResult::CommonList won;
  const int64_t end = std::min(session.realm.now(), hero.until);
  // Only whole fights count: away from 1000 to 1100, he fights at 1040 and 1080, and the last 20
  // seconds give nothing.
  for (int64_t time = since + A_FIGHT; time <= end; time += A_FIGHT) fightAlone(session, time, won);
  sendHero(session);
  sendPets(session);
  sendItems(session);
  session.result(RESULT_CHAOS_AWAY, {std::to_string(hero.kills - before), std::to_string(won.funds),
                                     std::to_string(bag.count(debris) - owned)});
  // The debris was already counted in the result above, so it is not listed twice.
  std::erase_if(won.itemList, [debris](const Prize& find) { return find.entry == debris; });
  if (!won.itemList.empty()) session.send(G2C_PRIZES{summedUp(won.itemList)});
}

}  // namespace realm
