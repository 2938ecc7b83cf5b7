/*
 * Sells diamonds for the shop's money and runs the activities that reward such purchases. When an
 * activity is open follows from its table row and the time the hero was created; an account stores
 * only the diamonds bought in each run and the tiers claimed. recordOf names a run and beginOf
 * reads its begin back from that name, so the two must match. activitiesAt joins table and
 * account, and purchases, claims, news and unclaimed prizes all build on it.
 */
#include "realm/pay/Pay.h"

#include <algorithm>
#include <iterator>

#include "engine/core/Format.h"
#include "game/net/Pay.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Unclaimed.h"
#include "realm/pay/PlayMoney.h"
#include "realm/role/Hero.h"
#include "realm/welfare/Welfare.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// What an account has bought in each activity, and the tiers that it has claimed.
struct Recharges {
  static constexpr auto NAME = "recharges";
  struct Claim {
    std::string name;
    int32_t tier = 0;
    FIELDS(name, tier)
  };
  engine::Value boughtIn = engine::Value::record({});  // diamonds, by the activity's name
  std::vector<Claim> claims;
  struct Purchase {
    int64_t time = 0;
    int32_t offer = 0;
    std::string price;  // in the shop's money
    int32_t diamonds = 0;
    int32_t times = 1;
    FIELDS(time, offer, price, diamonds, times)
  };
  std::vector<Purchase> purchases;  // for good; what is long ago is added up, by offer and price
  FIELDS(boughtIn, claims, purchases)

  int times() const {
    int sum = 0;
    for (const Purchase& each : purchases) sum += each.times;
    return sum;
  }
  // Beyond 100 entries, a later one is added to the first with the same offer and price, beginning
  // with the oldest. If the first two of 101 match, the first then has times 2 and both sums of
  // diamonds, and 100 entries remain. Entries that match no other stay, so the list can be longer
  // than 100 if too few are alike.
  void note(Purchase bought) {
    constexpr size_t KEPT = 100;  // purchases one by one
    purchases.push_back(std::move(bought));
    for (auto each = purchases.begin(); purchases.size() > KEPT && each != purchases.end();) {
      const auto first = std::find_if(purchases.begin(), each, [&](const Purchase& earlier) {
        return earlier.offer == each->offer && earlier.price == each->price;
      });
      if (first == each) {
        ++each;
        continue;
      }
      first->times += each->times;
      first->diamonds += each->diamonds;
      each = purchases.erase(each);
    }
  }
  void claim(const std::string& name, size_t tier) { claims.push_back({name, int32_t(tier)}); }
};

// One row is one tier. Rows of the same name have to follow each other in the table, because
// activitiesAt joins only neighbours into one activity.
struct ActivityRow {
  std::string name, title;
  int from = 0, days = 0, again = 0, need = 0;  // 0: it never comes again
  std::vector<Prize> prizes;
  std::string falg;
  FIELDS(name, title, from, days, again, need, prizes, falg)
};

const std::vector<ActivityRow>& activityRows() {
  static const auto all = tableRows<ActivityRow>("Pay/activities.csv");
  return all;
}

// Each time that an activity comes it begins anew, with a record of its own.
std::string recordOf(const std::string& name, int64_t begin, int64_t since) {
  // The name must be one from the table, since the row that is found is used untested.
  const int64_t first = since + findBy(activityRows(), &ActivityRow::name, name)->from * DAY;
  return begin == first ? name : name + std::to_string(begin);
}
int64_t beginOf(const std::string& record, int64_t since) {
  for (const ActivityRow& row : activityRows()) {
    // The reverse of recordOf. The bare name is the first run; otherwise the rest after the name
    // must be a begin that lies a whole number of repeats after the first. A record that fits no
    // row gives 0, a time before any activity of the hero.
    const int64_t first = since + row.from * DAY;
    if (record == row.name) return first;
    const auto begin = engine::readWhole(record.starts_with(row.name) ? record.substr(row.name.size()) : "");
    if (begin && row.again && (*begin - first) % (row.again * DAY) == 0) return *begin;  // one may be called "spring2"
  }
  return 0;
}

}  // namespace

// It is a loop because one large purchase may be worth several levels. The top is tested first, so
// the table is not read past its end. hero.bought must already include the new diamonds.
void raiseVip(Hero& hero) {
  while (hero.VIP_level < TOP_VIP && hero.bought >= VIP_LEVELS[hero.VIP_level + 1]) ++hero.VIP_level;
}

std::vector<RechargeActivity> activitiesOf(Session& session) { return activitiesAt(session, session.realm.now()); }

std::vector<RechargeActivity> activitiesAt(Session& session, int64_t time) {
  const int64_t since = session.part<Hero>().createTime;
  const Recharges& recharges = session.part<Recharges>();
  std::vector<RechargeActivity> open;
  for (const ActivityRow& row : activityRows()) {
    int64_t begin = since + row.from * DAY;
    if (time < begin) continue;
    // The whole division finds the latest run. With a first begin on day 10, 7 days long and again
    // every 30, day 75 gives 65 / 30 = 2 repeats, so it runs from day 70 to 77. On day 80 the
    // begin is still 70 and the activity is closed.
    if (row.again) begin += (time - begin) / (row.again * DAY) * row.again * DAY;
    const int64_t end = begin + row.days * DAY;
    if (time >= end) continue;
    const std::string record = recordOf(row.name, begin, since);
    if (open.empty() || open.back().name != row.name)
      open.push_back({row.name, row.title, begin, end, int32_t(recharges.boughtIn[record].whole()), {}});
    // A tier's number is its place among the rows of its activity, and claims are stored with it.
    // Moving rows in the table would make old claims stand for other tiers.
    const auto tier = int32_t(open.back().tiers.size());
    const bool claimed = std::any_of(recharges.claims.begin(), recharges.claims.end(),
                                     [&](const Recharges::Claim& c) { return c.name == record && c.tier == tier; });
    open.back().tiers.push_back({row.need, row.prizes, claimed, row.falg});
  }
  return open;
}

namespace {

// Each tier is marked as claimed while its prizes are gathered, so a second call with fresh
// activities finds nothing left.
std::vector<Prize> restOf(Session& session, const std::string& record, const RechargeActivity& activity) {
  std::vector<Prize> rest;
  for (size_t i = 0; i < activity.tiers.size(); ++i) {
    const RechargeActivity::Tier& tier = activity.tiers[i];
    if (tier.claimed || activity.reached < tier.need) continue;
    session.part<Recharges>().claim(record, i);
    rest.insert(rest.end(), tier.prizes.begin(), tier.prizes.end());
  }
  return rest;
}

const RegisterUnclaimed UNCLAIMED(+[](Session& session) {
  const int64_t since = session.part<Hero>().createTime;
  std::vector<Earned> all;
  // For each run in which something was bought, the activities are worked out as they stood when
  // it began. Others may have been open at that moment too, so the record's name picks the right
  // one. Nothing is claimed until the function handed over is called.
  for (const auto& [record, bought] : session.part<Recharges>().boughtIn.names())
    for (const RechargeActivity& activity : activitiesAt(session, beginOf(record, since)))
      if (recordOf(activity.name, activity.begin, since) == record)
        all.push_back({activity.title, activity.end, [=, &session] { return restOf(session, record, activity); }});
  return all;
});

// What a player has been told last.
struct KnownActivities {
  explicit KnownActivities(Session&) {}
  std::vector<std::string> runs;
};

std::vector<std::string> runsOf(const std::vector<RechargeActivity>& activities) {
  std::vector<std::string> runs;
  // The begin is part of the key, so an activity that comes again counts as a new one and is sent
  // anew.
  for (const RechargeActivity& activity : activities) runs.push_back(activity.name + std::to_string(activity.begin));
  return runs;
}

void sendActivities(Session& session) {
  const G2C_RECHARGE_ACTIVITIES message{activitiesOf(session)};
  session.kept<KnownActivities>().runs = runsOf(message.activities);
  session.send(message);
}

// An activity may begin or end while he plays, and prices change with it.
const Beat NEWS(+[](Session& session) {
  // sendActivities notes the runs it has sent, so each change goes out once and not on every beat.
  if (runsOf(activitiesOf(session)) != session.kept<KnownActivities>().runs) sendActivities(session);
});

const Answer PAY(+[](Session& session, const C2G_PAY& message) {
  constexpr int MOST_PURCHASES = 5000;
  Recharges& recharges = session.part<Recharges>();
  if (recharges.times() >= MOST_PURCHASES) return session.result(RESULT_PAID_TOO_OFTEN);
  const WarHorn* horn = warHorn(message.offer);
  // Offers that are no war horn count from 1, hence the test for less than 1 and the index one
  // lower below.
  if (!horn && (message.offer < 1 || size_t(message.offer) > std::size(PAY_OFFERS))) return;
  const PayOffer bought = horn ? PayOffer{horn->price, horn->diamonds} : PAY_OFFERS[message.offer - 1];
  // The horn is begun only if the price can be paid, and the money is spent only if the horn did
  // begin. Turning this order round could take money for nothing.
  if (!canAfford(session, bought.price) || (horn && !beginWarHorn(session, *horn))) return;
  spend(session, bought.price);
  const int diamonds = bought.diamonds;
  Hero& hero = session.part<Hero>();
  // Has to be read before the mark is set to 2 below, as the prize for the first purchase hangs on
  // it.
  const bool first = hero.saveRecord[FIRST_RECHARGE].whole() == 1;
  session.part<Bag>().earn(DIAMONDS, diamonds);
  hero.bought += diamonds;
  raiseVip(hero);
  hero.saveRecord.names()[FIRST_RECHARGE] = 2;
  recharges.note({session.realm.now(), message.offer, bought.price, diamonds});
  // One purchase counts in full for every activity that is open. The sums in `reached` were read
  // before this loop writes any, so the diamonds are added just once to each run.
  for (const RechargeActivity& activity : activitiesOf(session))
    session.part<Recharges>().boughtIn.names()[recordOf(activity.name, activity.begin, hero.createTime)] =
        activity.reached + diamonds;
  DiamondNews::tell(session, DiamondMove::BOUGHT, diamonds);
  sendHero(session);
  if (first) award(session, tableRows<Prize>("Pay/firstPay.csv"));
  sendActivities(session);
  // The player hears that he has paid only once the outcome of the saving is known.
  session.realm.whenSaved(session, [&session, diamonds](bool saved) {
    saved ? session.result(RESULT_PAID, {std::to_string(diamonds)}) : session.result(RESULT_NOT_SAVED);
  });
});

const Answer BUY(+[](Session& session, const C2G_BUY_WITH_DIAMONDS& message) {
  const DiamondDeal* deal = findBy(DIAMOND_DEALS, &DiamondDeal::what, message.what);
  if (!deal || !pay(session, {.diamonds = deal->diamonds})) return;
  award(session, {{deal->entry, deal->amount}});
});

const Answer CLAIM(+[](Session& session, const C2G_RECHARGE_PRIZE& message) {
  for (const RechargeActivity& activity : activitiesOf(session)) {
    // A negative tier is ruled out before the cast, which would turn it into a huge number.
    if (activity.name != message.name || message.tier < 0 || size_t(message.tier) >= activity.tiers.size()) continue;
    const RechargeActivity::Tier& tier = activity.tiers[size_t(message.tier)];
    if (tier.claimed || activity.reached < tier.need) return;
    // The claim is noted before the prizes are handed out, under the name of this run, so the same
    // tier can be claimed again when the activity returns.
    session.part<Recharges>().claim(recordOf(activity.name, activity.begin, session.part<Hero>().createTime),
                                    size_t(message.tier));
    award(session, tier.prizes);
    return sendActivities(session);
  }
});

const Welcome GREET(&sendActivities);

// A mark of 1 means that the first purchase is still to come, and PAY turns it into 2. Only a hero
// without a mark gets one, so nobody who has bought is offered the first prize again.
const Beginning OFFER(
    +[](Hero& hero) {
      if (hero.saveRecord[FIRST_RECHARGE].isNothing()) hero.saveRecord.names()[FIRST_RECHARGE] = 1;
    },
    "firstRecharge");

}  // namespace

}  // namespace realm
