// Prizes for coming each day, and for coming back.

#include <algorithm>

#include "game/net/LoginAward.h"
#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/item/Prizes.h"
#include "realm/role/FirstDay.h"
#include "realm/role/Hero.h"
#include "realm/welfare/Welfare.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int64_t AWAY = 7, BACK = 14;           // in days: how long makes a return, and how long it is rewarded
constexpr int64_t FIRST_PLAYED = 1'796'083'200;  // in December 2026: nobody was here before

// When there are prizes for everybody: days of the account. They come again and again.
constexpr struct Run {
  int from, days;
  bool inARow;
} RUNS[] = {{0, 14, false}, {14, 10, true}};
constexpr int64_t ALL_RUNS = std::rbegin(RUNS)->from + std::rbegin(RUNS)->days;

struct LoginDays {
  int64_t lastDay = 0;
  int64_t run = 0;    // its first day
  int32_t count = 0;  // days on which he came, in this run
  std::vector<int32_t> taken;
  int64_t returnedOn = 0, takenOn = 0;
  int32_t returnsTaken = 0;
  FIELDS(lastDay, run, count, taken, returnedOn, takenOn, returnsTaken)
};
struct Logins : LoginDays {
  static constexpr auto NAME = "logins";
  LoginDays before;    // as it was when he came back: perhaps only the clock has leapt ahead, and will be put right
  int64_t backOn = 0;  // the day on which he came back
  FIELDS(lastDay, run, count, taken, returnedOn, takenOn, returnsTaken, before, backOn)
};
const Corrected AHEAD(+[](Logins& logins, int64_t now) {
  const int64_t latest = dayAt(now) + 1;
  if (logins.backOn > latest && logins.before.lastDay && logins.before.lastDay <= latest)
    static_cast<LoginDays&>(logins) = std::exchange(logins.before, {});
});

struct DayRow {
  std::string key;
  std::vector<Prize> prizes;
  FIELDS(key, prizes)
};
std::vector<LoginAward::Day> daysOf(const std::string& key) {
  static const auto rows = tableRows<DayRow>("Recharge/logins.csv");
  std::vector<LoginAward::Day> days;
  for (const DayRow& row : rows) {
    if (row.key != key) continue;
    LoginAward::Day& day = days.emplace_back(LoginAward::Day{row.prizes});
    for (Prize& prize : day.prizes) day.forVip.push_back(std::exchange(prize.quality, 0));  // a mark, and no quality
  }
  return days;
}

int64_t beginOf(Session& session, const Run& run) {
  const int64_t created = firstDayOf(session.realm, *session.account);
  const int64_t age = std::max<int64_t>(session.realm.today() - created, 0);
  return created + age / ALL_RUNS * ALL_RUNS + run.from;
}
const Run* runOf(Session& session) {
  for (const Run& run : RUNS) {
    const int64_t day = session.realm.today() - beginOf(session, run);
    if (day >= 0 && day < run.days) return &run;
  }
  return nullptr;
}

LoginAward loginOf(Session& session) {
  const Run* run = runOf(session);
  if (!run) return {};
  const Logins& logins = session.part<Logins>();
  const int64_t first = beginOf(session, *run);
  LoginAward award{midnightOf(first), midnightOf(first + run->days) - 1, run->inARow, 0, daysOf("login")};
  award.curDayIndex = std::min(logins.count, int32_t(award.data.size()));
  for (int i = 0; i < int(award.data.size()); ++i)
    award.data[size_t(i)].state = contains(logins.taken, i + 1) ? LOGIN_DAY_TAKEN
                                  : i + 1 == logins.count       ? LOGIN_DAY_OPEN
                                  : i + 1 < logins.count        ? LOGIN_DAY_MISSED
                                                                : LOGIN_DAY_AHEAD;
  return award;
}

LoginAward returnOf(Session& session) {
  const Logins& logins = session.part<Logins>();
  const int64_t first = logins.returnedOn;
  if (!first || session.realm.today() >= first + BACK) return {};
  LoginAward award{midnightOf(first), midnightOf(first + BACK) - 1, false, 0, daysOf("return")};
  for (int i = 0; i < int(award.data.size()); ++i)
    award.data[size_t(i)].state = i < logins.returnsTaken ? LOGIN_DAY_TAKEN
                                  : i == logins.returnsTaken && !session.realm.isToday(logins.takenOn)
                                      ? LOGIN_DAY_OPEN
                                      : LOGIN_DAY_AHEAD;
  return award;
}

void sendLogin(Session& session) { session.send(G2C_CONTINUOUS_LOGIN{loginOf(session)}); }
void sendReturn(Session& session) { session.send(G2C_PLAYER_RETURN{returnOf(session)}); }

// The player is here today.
void see(Session& session) {
  Logins& logins = session.part<Logins>();
  const int64_t last = logins.lastDay;
  if (!session.realm.isNewDay(logins.lastDay)) return;
  const int64_t today = logins.lastDay;
  if (last && today - last > 1) {
    logins.before = logins;
    logins.before.lastDay = last;
    logins.backOn = today;
  }
  // Before that the clock was wrong. `earliest` moves on with each release, but he may have played an older one.
  const int64_t first = dayAt(std::min(session.realm.earliest, FIRST_PLAYED));
  if (last >= first && today - last > AWAY) {
    logins.returnedOn = today;
    logins.takenOn = logins.returnsTaken = 0;
  }
  const Run* run = runOf(session);
  const bool isNewRun = becomes(logins.run, run ? beginOf(session, *run) : 0);
  // After the last reward, too: or whoever misses a day on purpose would get more of them.
  const bool isRowOver = last < today - 1 || logins.count >= int32_t(daysOf("login").size());
  if (isNewRun || (run && run->inARow && isRowOver)) {
    logins.count = 0;
    logins.taken.clear();
  }
  ++logins.count;
}

const Welcome GREET([](Session& session) {
  see(session);
  sendLogin(session);
  sendReturn(session);
});
const Beat NEXT_DAY([](Session& session) {
  const int64_t last = session.part<Logins>().lastDay;
  see(session);
  if (session.part<Logins>().lastDay == last) return;
  sendLogin(session);
  sendReturn(session);
});

void give(Session& session, const LoginAward::Day& day) {
  std::vector<Prize> prizes = day.prizes;
  if (!session.part<Hero>().VIP_level)
    for (size_t i = prizes.size(); i-- > 0;)
      if (day.forVip[i]) prizes.erase(prizes.begin() + ptrdiff_t(i));
  award(session, prizes);
}

const Asked<C2G_CONTINUOUS_LOGIN_GET_DATA> ASK_LOGIN(&sendLogin);
const Asked<C2G_PLAYER_RETURN_GET_DATA> ASK_RETURN(&sendReturn);

const Answer TAKE_LOGIN(+[](Session& session, const C2G_CONTINUOUS_LOGIN_GET_PRIZE& message) {
  const LoginAward award = loginOf(session);
  const size_t day = size_t(message.getDayIndex) - 1;
  if (day >= award.data.size() || award.data[day].state != LOGIN_DAY_OPEN) return session.result(RESULT_OFFER_NOTHING);
  session.part<Logins>().taken.push_back(message.getDayIndex);
  give(session, award.data[day]);
  sendLogin(session);
});

const Answer TAKE_RETURN(+[](Session& session, const C2G_PLAYER_RETURN_GET_PRIZE&) {
  const LoginAward award = returnOf(session);
  const auto* day = findBy(award.data, &LoginAward::Day::state, LOGIN_DAY_OPEN);
  if (!day) return session.result(RESULT_OFFER_NOTHING);
  Logins& logins = session.part<Logins>();
  ++logins.returnsTaken;
  logins.takenOn = session.realm.today();
  give(session, *day);
  sendReturn(session);
});

}  // namespace

int64_t loginRunOf(Account& account) { return account.part<Logins>().run; }

}  // namespace realm
