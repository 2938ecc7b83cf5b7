// The players' aims: what they have done is compared with what was asked for, and each prize is given once.

#include "rules/Aims.h"

#include <algorithm>

#include "game/net/Aims.h"
#include "realm/Days.h"
#include "realm/Texts.h"
#include "realm/aims/Deeds.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Unclaimed.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct Claims {
  static constexpr auto NAME = "aims";
  struct OfWeek {
    int32_t day = 0, getIndex = 0, prizeIndex = 0;  // as the client has claimed them
    FIELDS(day, getIndex, prizeIndex)
    bool operator==(const OfWeek&) const = default;
  };
  int64_t day = 0;
  std::vector<int32_t> today;  // daily aims
  std::vector<OfWeek> week;
  bool isWeekOpen = false;  // until its rest has been sent
  FIELDS(day, today, week, isWeekOpen)
};

// What the player has been told. It is told anew when it is no longer so.
struct Told {
  explicit Told(Session&) {}
  std::vector<AimRecord> daily;
  std::map<int, G2C_SEVEN_DAY_PRIZE_INFO> week;
};

int64_t endOfWeek(Session& session) { return session.part<Hero>().createTime + FRESH_TASK; }

// --- every day, and for good

const std::vector<StartOperationConfig>& dailyAims() {
  static const auto rows = tableRows<StartOperationConfig>("Activity/StartOperationConfig.csv");
  return rows;
}

const std::vector<StartOperatePrizeConfig>& chests() {
  static const auto rows = tableRows<StartOperatePrizeConfig>("Activity/StartOperatePrizeConfig.csv");
  return rows;
}

// A new day takes away what was claimed and the points. What they have left comes by mail first.
Claims& claimsOf(Session& session) {
  Claims& claims = session.part<Claims>();
  if (!session.realm.isToday(claims.day)) settleUnclaimed(session);
  if (!session.realm.isNewDay(claims.day)) return claims;
  claims.today.clear();
  engine::Value::Names& records = session.part<Hero>().saveRecord.names();
  if (records.erase(DAILY_POINTS) + records.erase(DAILY_CHESTS)) sendHero(session);
  return claims;
}

// Each gives the prize, which counts as claimed from now on; nothing when it is not due.
const std::vector<Prize>* claim(Session& session, const StartOperationConfig& aim) {
  Claims& claims = session.part<Claims>();
  if (!aim.time || contains(claims.today, aim.eventId) || amountOn(session, aim.deed, claims.day) < aim.target)
    return nullptr;
  claims.today.push_back(aim.eventId);
  engine::Value& points = session.part<Hero>().saveRecord.names()[DAILY_POINTS];
  points = points.whole() + aim.activeValue;
  return &aim.prize;
}
const std::vector<Prize>* openChest(Session& session, int number) {
  if (number < 1 || size_t(number) > chests().size()) return nullptr;
  const StartOperatePrizeConfig& chest = chests()[size_t(number) - 1];
  engine::Value& records = session.part<Hero>().saveRecord;
  const std::string name = std::to_string(number);
  if (!records[DAILY_CHESTS][name].isNothing() || records[DAILY_POINTS].whole() < chest.activeValue) return nullptr;
  records.names()[DAILY_CHESTS].names()[name] = 1;
  return &chest.prize;
}

std::vector<AimRecord> dailyRecords(Session& session) {
  const Claims& claims = claimsOf(session);
  std::vector<AimRecord> records;
  for (const StartOperationConfig& aim : dailyAims()) {
    if (aim.targetId != 1) continue;
    const int amount = aim.time ? amountOn(session, aim.deed, claims.day) : amountOf(session, aim.deed);
    AimRecord record{aim.eventId, amount, {}};
    if (contains(claims.today, aim.eventId)) record.claimed.push_back(1);
    records.push_back(std::move(record));
  }
  return records;
}

void tellDaily(Session& session) {
  auto& told = session.kept<Told>().daily;
  const auto now = dailyRecords(session);
  for (size_t i = 0; i < now.size() && !told.empty(); ++i)
    if (now[i] != told[i]) session.send(G2C_OPERATE_INFO{now[i]});
  if (!told.empty()) told = now;
}

const Answer LIST(+[](Session& session, const C2G_OPERATE_INFO_LIST&) {
  auto& told = session.kept<Told>().daily = dailyRecords(session);
  session.send(G2C_OPERATE_INFO_LIST{told});
});

const Answer TAKE(+[](Session& session, const C2G_OPERATE_INFO_PRIZE& message) {
  const auto aim = std::ranges::find_if(dailyAims(), [&](const StartOperationConfig& row) {
    return row.eventId == message.getIndex && row.targetId == message.getSeconfIndex;
  });
  claimsOf(session);
  const auto* prize = aim == dailyAims().end() ? nullptr : claim(session, *aim);
  if (!prize) return session.result(RESULT_AIM_REFUSED);
  award(session, *prize);
  tellDaily(session);
});

const Answer OPEN_CHEST(+[](Session& session, const C2G_OPERATE_ACTIVE_PRIZE& message) {
  claimsOf(session);
  const auto* prize = openChest(session, message.activityValue);
  prize ? award(session, *prize) : session.result(RESULT_AIM_REFUSED);
});

std::vector<Prize> restOfDay(Session& session) {
  std::vector<Prize> rest;
  const auto add = [&](const std::vector<Prize>* prize) {
    if (prize) rest.insert(rest.end(), prize->begin(), prize->end());
  };
  for (const StartOperationConfig& aim : dailyAims()) add(claim(session, aim));
  for (size_t chest = 1; chest <= chests().size(); ++chest) add(openChest(session, int(chest)));
  return rest;
}
const RegisterUnclaimed DAY_REST(+[](Session& session) -> std::vector<Earned> {
  const int64_t midnight = midnightOf(session.part<Claims>().day + 1);
  if (midnight <= endOfWeek(session)) return {};  // these goals had no window yet
  return {{realmText("earnedWithDay"), midnight, [&session] { return restOfDay(session); }}};
});

// --- the first week

bool isNew(Session& session) { return session.realm.now() < endOfWeek(session); }

// How a claim names an aim's prize, and that of a kind of aims.
Claims::OfWeek claimOf(const WeekAim& aim) { return {aim.day, aim.day ? 1 : 0, aim.index}; }
Claims::OfWeek claimOf(const WeekPrize& prize) {
  return prize.day ? Claims::OfWeek{prize.day, 2, prize.pType} : Claims::OfWeek{0, prize.pType, prize.count};
}

// An aim counts once its feature is open. Those of a day all count, or its prize could be lost again.
bool isOpen(Session& session, const WeekAim& aim) {
  return aim.day || (session.part<Hero>().level >= aim.showLimit.level && isFuncOpen(session, aim.showLimit.func));
}

bool isFinished(Session& session, const WeekAim& aim) { return amountOf(session, aim.deed) >= aim.target; }
bool isEarned(Session& session, const WeekPrize& prize) {
  int all = 0, finished = 0;
  for (const WeekAim& aim : weekAims()) {
    if (aim.day != prize.day || aim.pType != prize.pType || !isOpen(session, aim)) continue;
    ++all;
    finished += isFinished(session, aim);
  }
  return finished >= (prize.day ? all : prize.count);
}

G2C_SEVEN_DAY_PRIZE_INFO weekOf(Session& session, int day) {
  const auto& claims = session.part<Claims>().week;
  G2C_SEVEN_DAY_PRIZE_INFO info{day, {}, {}};
  for (const WeekAim& aim : weekAims())
    if (aim.day == day)
      info.aims.push_back({aim.index, std::min(amountOf(session, aim.deed), aim.target), aim.target,
                           isFinished(session, aim), contains(claims, claimOf(aim))});
  for (const WeekPrize& prize : weekPrizes())
    if (prize.day == day && contains(claims, claimOf(prize))) info.taken.push_back({prize.pType, prize.count});
  return info;
}

const Answer WEEK(+[](Session& session, const C2G_SEVEN_DAY_PRIZE_INFO& message) {
  if (message.dayIndex < 0 || message.dayIndex > 7 || !isNew(session)) return;
  session.send(session.kept<Told>().week[message.dayIndex] = weekOf(session, message.dayIndex));
});

void tellWeek(Session& session) {
  for (auto& [day, told] : session.kept<Told>().week)
    if (const auto now = weekOf(session, day); now != told) session.send(told = now);
}

void noteClaim(Session& session, const Claims::OfWeek& claim) {
  session.part<Claims>().week.push_back(claim);
  if (claim.day && claim.getIndex == 2) tell(session, Deed::DayPrize);
}

const Answer TAKE_OF_WEEK(+[](Session& session, const C2G_SEVEN_DAY_GET_PRIZE& message) {
  const Claims::OfWeek claim{message.dayIndex, message.getIndex, message.prizeIndex};
  const std::vector<Prize>* prize = nullptr;
  for (const WeekAim& aim : weekAims())
    if (claimOf(aim) == claim && isFinished(session, aim)) prize = &aim.prize;
  for (const WeekPrize& row : weekPrizes())
    if (claimOf(row) == claim && isEarned(session, row)) prize = &row.prize;
  if (!prize || !isNew(session) || contains(session.part<Claims>().week, claim))
    return session.result(RESULT_AIM_REFUSED);
  noteClaim(session, claim);
  award(session, *prize);
  tellWeek(session);
});

std::vector<Prize> restOfWeek(Session& session) {
  std::vector<Prize> rest;
  const auto add = [&](const auto& row, bool isDue) {
    if (!isDue || contains(session.part<Claims>().week, claimOf(row))) return;
    noteClaim(session, claimOf(row));
    rest.insert(rest.end(), row.prize.begin(), row.prize.end());
  };
  const auto addPrizes = [&](bool ofDays) {
    for (const WeekPrize& prize : weekPrizes())
      if (ofDays == (prize.day > 0)) add(prize, isEarned(session, prize));
  };
  addPrizes(true);  // to have them all is one of the week's aims
  for (const WeekAim& aim : weekAims()) add(aim, isFinished(session, aim));
  addPrizes(false);
  session.part<Claims>().isWeekOpen = false;
  return rest;
}

// Older accounts do not know whether the rest of their first week was sent. A hero who has played since that week has
// seen it end; one who has been away gets the rest by letter, like everybody else.
const Beginning AWAY_AT_ITS_END(
    +[](Account& account) {
      Claims& claims = account.part<Claims>();
      const int64_t end = account.part<Hero>().createTime + FRESH_TASK;
      if (claims.day && claims.day <= dayAt(end)) claims.isWeekOpen = true;
    },
    "restOfFirstWeek");

const RegisterUnclaimed WEEK_REST(+[](Session& session) -> std::vector<Earned> {
  if (!session.part<Claims>().isWeekOpen) return {};
  return {{realmText("earnedWithFirstWeek"), endOfWeek(session), [&session] { return restOfWeek(session); }}};
});

const Beat NEWS(+[](Session& session) {
  tellDaily(session);
  if (!isNew(session)) return;
  session.part<Claims>().isWeekOpen = true;
  tellWeek(session);
});

}  // namespace
}  // namespace realm
