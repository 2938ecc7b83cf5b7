// The offers around diamonds: whatever is bought or spent counts towards them.

#include "realm/recharge/Recharge.h"

#include <algorithm>
#include <ranges>

#include "game/net/Recharge.h"
#include "realm/Days.h"
#include "realm/EachDay.h"
#include "realm/Texts.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Mail.h"
#include "realm/mail/Unclaimed.h"
#include "realm/people/Heroes.h"
#include "realm/recharge/Contests.h"
#include "realm/recharge/OfferKinds.h"
#include "realm/role/FirstDay.h"
#include "realm/role/Hero.h"
#include "rules/Recharge.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int DAYS_TO_CLAIM = 1;       // after the end of an offer
constexpr int64_t OTHERS_PAUSE = 600;  // between the purchases of other players
constexpr auto PACKS = "mallGift", PET_CALL = "CallPetInTime";

using Tier = RechargeOffer::Tier;

// --- what is kept

// What an account has reached in a run of an offer.
struct Reached {
  std::string actkey;
  int32_t day = 0, diamonds = 0;
  std::vector<int32_t> open, given, missions;
  std::string contest;  // its key, until the places of its end have been rewarded
  int64_t stime = 0, etime = 0;
  std::string unclaimed;  // the offer's key, until the prizes that still wait at its end have been sent
  int64_t since = 0;      // he has had so many diamonds
  FIELDS(actkey, day, diamonds, open, given, missions, contest, stime, etime, unclaimed, since)
};
struct Offers {
  static constexpr auto NAME = "offers";
  static constexpr size_t KEPT = 200;  // runs: more than a year has
  std::vector<Reached> reached;        // what has changed last stands last
  std::string packs;                   // the run of the packs whose purchases are counted
  FIELDS(reached, packs)
};
// What all players have bought, day by day, so that each run of an offer can count its own days.
struct Purchases {
  static constexpr auto NAME = "purchases";
  static constexpr size_t KEPT = 400;  // days with purchases: also for whoever comes back long after a run
  struct Day {
    int64_t day = 0;
    int32_t count = 0;
    FIELDS(day, count)
  };
  std::vector<Day> days;
  FIELDS(days)

  void add(int64_t today) {
    if (days.empty() || days.back().day != today) days.push_back({today, 0});
    if (days.size() > KEPT) days.erase(days.begin());
    ++days.back().count;
  }
  int between(int64_t first, int64_t end) const {
    int sum = 0;
    for (const Day& each : days) sum += each.day >= first && each.day < end ? each.count : 0;
    return sum;
  }
};
struct Opened {
  static constexpr auto NAME = "opened";
  int64_t day = std::numeric_limits<int64_t>::max();  // the first hero's, once there is one
  FIELDS(day)
};

int64_t endOf(const Reached& run) { return midnightOf(dayBegunAt(run.etime)); }

// How often all players have bought in a run, up to now. Those who live here buy, too.
int32_t purchasesIn(Realm& realm, int64_t stime, int64_t etime) {
  return realm.common().part<Purchases>().between(dayBegunAt(stime), dayBegunAt(etime)) +
         int32_t((std::min(realm.now(), etime) - stime) / OTHERS_PAUSE);
}

// Of what is over, and all sent, the oldest goes. The clock does not tell that: it may be years ahead for a moment, and
// what has just been reached would be gone.
void forgetOldest(std::vector<Reached>& all) {
  const auto isOver = [](const Reached& run) { return run.unclaimed.empty() && run.contest.empty(); };
  if (all.size() <= Offers::KEPT) return;
  if (const auto oldest = std::ranges::find_if(all, isOver); oldest != all.end()) all.erase(oldest);
}

void keep(Session& session, const RechargeOffer& offer) {
  auto& all = session.part<Offers>().reached;
  const Reached* before = findBy(all, &Reached::actkey, offer.actkey);
  const int64_t since = before && before->diamonds == offer.reached ? before->since : session.realm.now();
  std::erase_if(all, [&](const Reached& reached) { return reached.actkey == offer.actkey; });
  forgetOldest(all);
  Reached& kept = all.emplace_back(Reached{.actkey = offer.actkey, .day = offer.day, .diamonds = offer.reached});
  kept.since = since;
  kept.stime = offer.stime;
  kept.etime = offer.etime;
  (isContest(offer.key) ? kept.contest : kept.unclaimed) = offer.key;
  for (const Tier& tier : offer.tiers) {
    kept.open.push_back(tier.open);
    kept.given.push_back(tier.given);
  }
  for (const Tier& mission : offer.missions) kept.missions.push_back(mission.given);
}

void recall(Session& session, RechargeOffer& offer) {
  const Reached* kept = findBy(session.part<Offers>().reached, &Reached::actkey, offer.actkey);
  if (!kept) return;
  const OfferKind* kind = offerKind(offer.key);
  const bool anew = kind && kind->daily && kept->day != offer.day;
  const auto at = [](const std::vector<int32_t>& list, size_t i) { return i < list.size() ? list[i] : 0; };
  offer.reached = anew ? 0 : kept->diamonds;
  for (size_t i = 0; i < offer.tiers.size(); ++i) {
    offer.tiers[i].open = at(kept->open, i);
    offer.tiers[i].given = anew && !hasTierForEachDay(offer.key) ? 0 : at(kept->given, i);
  }
  for (size_t i = 0; i < offer.missions.size(); ++i) offer.missions[i].given = at(kept->missions, i);
}

// All players of the realm who have bought or spent something in a run of an offer. Of two with as many diamonds, the
// one who had them first stands before the other.
std::vector<RechargeOffer::Place> contestants(Realm& realm, const std::string& actkey) {
  std::multimap<int64_t, RechargeOffer::Place> players;
  for (auto& [name, account] : realm.accounts())
    if (account.has(Offers::NAME))
      if (const Reached* own = findBy(account.part<Offers>().reached, &Reached::actkey, actkey); own && own->diamonds)
        players.insert(
            {own->since, {.roleId = heroIdOf(name), .name = account.part<Hero>().name, .amount = own->diamonds}});
  const auto inOrder = std::views::values(players);
  return {inOrder.begin(), inOrder.end()};
}

// --- what is offered

// The day from which those of contests count: they are held for all players at once.
int64_t openedOn(Realm& realm) {
  int64_t& first = realm.common().part<Opened>().day;
  if (first > realm.today())
    for (auto& [name, account] : realm.accounts())
      if (!name.empty() && account.part<Hero>().createTime) first = std::min(first, firstDayOf(realm, account));
  return std::min(first, realm.today());
}

std::vector<RechargeOffer> offersOf(Session& session) {
  static const auto sold = packsOnOffer();
  static const auto called = tableRows<RechargeOffer::Pet>("Recharge/calledPets.csv");
  const int64_t created = firstDayOf(session.realm, *session.account), opened = openedOn(session.realm);
  std::vector<RechargeOffer> offers;
  for (const OfferRow& row : offerRows()) {
    const int64_t age = session.realm.today() - (isContest(row.key) ? opened : created) - row.from;
    const int64_t day = (row.every && age > 0 ? age % row.every : age) + 1, first = session.realm.today() - day + 1;
    const OfferKind* kind = offerKind(row.key);
    const bool hasPrizes = kind && !kind->byMail;  // that may wait a little longer
    if (day < 1 || day > row.days + (hasPrizes ? DAYS_TO_CLAIM : 0)) continue;
    RechargeOffer& offer = offers.emplace_back();
    offer.key = row.key;
    offer.record = row.record.empty() ? row.key : row.record;
    offer.title = row.title;
    offer.actkey = row.key + std::to_string(first);
    offer.stime = midnightOf(first);
    offer.etime = midnightOf(first + row.days);
    offer.day = int32_t(day);
    offer.times = row.times;
    offer.tiers = tiersOf(row.key);
    offer.missions = missionsOf(row.key);
    if (row.times > 1)
      for (Tier& tier : offer.tiers) tier.prizes = {{DIAMONDS, tier.need * (row.times - 1)}};
    if (row.key == PACKS) offer.packs = sold;
    if (row.key == PET_CALL) offer.pets = called;
    recall(session, offer);
    if (hasTierForEachDay(offer.key))
      offer.missionCount = int32_t(std::ranges::count_if(offer.tiers, &Tier::given));
    else
      offer.missionCount = purchasesIn(session.realm, offer.stime, offer.etime);
  }
  return offers;
}

// --- what is given

// Sends what needs no claim. True when there was something.
bool settleRechargeOffer(Session& session, RechargeOffer& offer) {
  bool sent = false;
  const auto send = [&](Tier& tier) {
    sendMail(session.realm, session.name, MAIL_PRESENTS, {offer.title}, tier.prizes);
    ++tier.given;
    sent = true;
  };
  const OfferKind* kind = offerKind(offer.key);
  if (kind && kind->byMail)
    for (Tier& tier : offer.tiers)
      for (; tier.open > 0; --tier.open) send(tier);
  if (hasTierForEachDay(offer.key)) offer.missionCount = int32_t(std::ranges::count_if(offer.tiers, &Tier::given));
  for (Tier& mission : offer.missions)  // whoever has had no part in it gets nothing
    if (!mission.given && offer.reached && offer.missionCount >= mission.need) send(mission);
  if (sent) keep(session, offer);
  return sent;
}

std::vector<Prize> restOf(Session& session, Reached& reached) {
  const std::string key = std::exchange(reached.unclaimed, {});
  std::vector<Prize> rest;
  const auto add = [&](const Tier& tier) { rest.insert(rest.end(), tier.prizes.begin(), tier.prizes.end()); };
  const auto& tiers = tiersOf(key);
  for (size_t i = 0; i < std::min(tiers.size(), reached.open.size()); ++i)
    for (; reached.open[i] > 0; --reached.open[i]) add(tiers[i]);
  // What all players have reached together while he was away. His own days were paid as they came.
  if (!reached.diamonds || hasTierForEachDay(key)) return rest;
  const int purchases = purchasesIn(session.realm, reached.stime, reached.etime);
  const auto& missions = missionsOf(key);
  for (size_t i = 0; i < std::min(missions.size(), reached.missions.size()); ++i)
    if (purchases >= missions[i].need && !std::exchange(reached.missions[i], 1)) add(missions[i]);
  return rest;
}

std::vector<Prize> prizeOfPlace(Session& session, Reached& reached) {
  RechargeOffer contest{.key = std::exchange(reached.contest, {}), .reached = reached.diamonds};
  contest.stime = reached.stime;
  contest.etime = endOf(reached);
  rankPlayers(session.realm, contest, contestants(session.realm, reached.actkey));
  return wonIn(contest, heroId(session));
}

const RegisterUnclaimed UNCLAIMED(+[](Session& session) {
  std::vector<Earned> all;
  for (Reached& reached : session.part<Offers>().reached) {
    const OfferRow* row = findBy(offerRows(), &OfferRow::key, reached.unclaimed);
    if (row)
      all.push_back({row->title, endOf(reached) + DAYS_TO_CLAIM * DAY, [&] { return restOf(session, reached); }});
    if (!reached.contest.empty())
      all.push_back({realmText("earnedWithContest"), endOf(reached), [&] { return prizeOfPlace(session, reached); }});
  }
  return all;
});

// The client offers the day's recharge while the hero has no record of it.
void noteToday(Session& session, const RechargeOffer& offer) {
  if (offer.key != DAILY_RECHARGE || size_t(offer.day) > offer.tiers.size()) return;
  Hero& hero = session.part<Hero>();
  const bool given = offer.tiers[size_t(offer.day) - 1].given;
  if (given != hero.saveRecord[DAILY_RECHARGE].isNothing()) return;
  if (given)
    hero.saveRecord.names()[DAILY_RECHARGE] = 1;
  else
    hero.saveRecord.names().erase(DAILY_RECHARGE);
  sendHero(session);
}

// A pack that may be bought so many times may be bought as often in each run.
void countPacksAnew(Session& session, const RechargeOffer& packs) {
  const std::string before = std::exchange(session.part<Offers>().packs, packs.actkey);
  if (before.empty() || before == packs.actkey) return;
  session.part<Hero>().saveRecord.names().erase(BOUGHT_PACKS);
  sendHero(session);
}

void sendOffers(Session& session) {
  auto offers = offersOf(session);
  for (RechargeOffer& offer : offers)  // only here, for it takes long: all who have an account may be in a contest
    if (isContest(offer.key)) rankPlayers(session.realm, offer, contestants(session.realm, offer.actkey));
  if (const auto* packs = findBy(offers, &RechargeOffer::key, std::string(PACKS))) countPacksAnew(session, *packs);
  session.send(G2C_RECHARGE_OFFERS{offers});
}
const EachDay GREET(&sendOffers);

const DiamondNews COUNT(+[](Session& session, DiamondMove move, int diamonds) {
  if (move == DiamondMove::BOUGHT) session.realm.common().part<Purchases>().add(session.realm.today());
  for (RechargeOffer& offer : offersOf(session)) {
    const OfferKind* kind = offerKind(offer.key);
    if (!kind || kind->counts != move || session.realm.now() >= offer.etime) continue;
    offer.reached += diamonds;
    kind->open(offer, diamonds);
    keep(session, offer);
    settleRechargeOffer(session, offer);
    noteToday(session, offer);
  }
  sendOffers(session);
});

// Offers begin and end, and others buy too.
const Beat LIVE(+[](Session& session) {
  bool changed = false;
  for (RechargeOffer& offer : offersOf(session)) {
    changed |= settleRechargeOffer(session, offer);
    noteToday(session, offer);
  }
  if (changed) sendOffers(session);
});

// --- what the player asks for

const Asked<C2G_RECHARGE_REBATE_QUERY, C2G_RECHARGE_SINGLE_REBATE_QUERY, C2G_PLAYER_EVE_DAY_ACCU_PAY,
            C2G_PLAYER_EVE_DAY_ACCU_CONSUME, C2G_PLAYER_RECHARGE_ACCUMULATIVE, C2G_CONSUME_ACCUMULATIVE,
            C2G_PLAYER_RECHARGE_EVERY_DAY_PRICE, C2G_PLAYER_RECHARGE_DOUBLE_PRICE, C2G_RECHARGE_SERVERS_PRICE,
            C2G_CONSUME_SERVER_RANK>
    OFFERS(&sendOffers);

void claim(Session& session, const std::string& key, const std::function<bool(const RechargeOffer&, int tier)>& isIt) {
  auto offers = offersOf(session);
  RechargeOffer* offer = findBy(offers, &RechargeOffer::key, key);
  if (!offer) return session.result(RESULT_OFFER_OVER);
  for (size_t i = 0; i < offer->tiers.size(); ++i) {
    Tier& tier = offer->tiers[i];
    if (!isIt(*offer, int(i)) || tier.open < 1) continue;
    --tier.open;
    ++tier.given;
    keep(session, *offer);
    award(session, tier.prizes);
    return sendOffers(session);
  }
  session.result(RESULT_OFFER_NOTHING);
}

const Answer REBATE(+[](Session& session, const C2G_RECHARGE_REBATE_PRIZE& message) {
  claim(session, "activityRecharge",
        [&](const RechargeOffer& offer, int tier) { return offer.tiers[size_t(tier)].itemId == message.itemId; });
});
const Answer SINGLE_REBATE(+[](Session& session, const C2G_RECHARGE_SINGLE_REBATE_PRIZE& message) {
  claim(session, "newActivityRecharge",
        [&](const RechargeOffer& offer, int tier) { return offer.tiers[size_t(tier)].itemId == message.itemId; });
});
const Answer DAY_BOUGHT(+[](Session& session, const C2G_PLAYER_GIVE_EVE_DAY_ACCU_PAY& message) {
  claim(session, "dailyAccRecharge", [&](const RechargeOffer& offer, int tier) {
    return offer.actkey == message.actKey && tier + 1 == message.index;
  });
});
const Answer DAY_SPENT(+[](Session& session, const C2G_PLAYER_GIVE_EVE_DAY_ACCU_CONSUME& message) {
  claim(session, "dailyAccConsume", [&](const RechargeOffer& offer, int tier) {
    return offer.actkey == message.actKey && tier + 1 == message.index;
  });
});
const Answer COLLECTED(+[](Session& session, const C2G_GIVE_RECHARGE_ACCUMULATIVE& message) {
  claim(session, "limitRechargActivity", [&](const RechargeOffer& offer, int tier) {
    const Tier& claimed = offer.tiers[size_t(tier)];
    return offer.actkey == message.actKey && claimed.need == message.givePoint && claimed.qudao == message.payQudao;
  });
});

const Answer BUY(+[](Session& session, const C2G_ITEM_TRADE_DISCOUNT_BUY& message) {
  const auto offers = offersOf(session);
  const RechargeOffer* offer = findBy(offers, &RechargeOffer::actkey, message.actKey);
  const auto* pack = offer ? findBy(offer->packs, &RechargeOffer::Pack::id, message.giftId) : nullptr;
  if (!pack || session.realm.now() >= offer->etime) return session.result(RESULT_OFFER_OVER);
  const std::string id = std::to_string(pack->id);
  Hero& hero = session.part<Hero>();
  const int64_t bought = hero.saveRecord[BOUGHT_PACKS][id].whole();
  if (hero.VIP_level < pack->vip) return session.result(RESULT_OFFER_VIP, {std::to_string(pack->vip)});
  if (pack->limit >= 0 && bought >= pack->limit) return session.result(RESULT_OFFER_LIMIT);
  if (!pay(session, {.diamonds = pack->price})) return;
  hero.saveRecord.names()[BOUGHT_PACKS].names()[id] = bought + 1;
  award(session, pack->items);
});

}  // namespace

std::vector<RechargeOffer::Pet> calledPets(Session& session) {
  const auto offers = offersOf(session);
  const RechargeOffer* call = findBy(offers, &RechargeOffer::key, std::string(PET_CALL));
  return call && session.realm.now() < call->etime ? call->pets : std::vector<RechargeOffer::Pet>{};
}

}  // namespace realm
