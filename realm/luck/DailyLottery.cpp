// The daily draw: free, and open from each of its times until the next one.

#include "realm/luck/Luck.h"

namespace realm {
namespace {

struct Drawn {
  static constexpr auto NAME = "dailyLottery";
  int64_t day = 0;
  int32_t turn = 0;  // of the day's draws the last one that he had
  FIELDS(day, turn)
};

const LuckTerms TERMS(DAILY_DRAW, +[](LuckRun& run) { run.times = luckTimes(); });

// Counts the draw times that have come today, each from its very minute on. With times at 12:00
// and 18:00, 12:30 is minute 750, past 720 but not 1080, so this gives 1; before noon it gives 0.
int turnNow(Session& session) {
  const std::tm time = session.realm.localTime();
  return int(std::ranges::count_if(
      luckTimes(), [&](const LuckTime& at) { return at.minutes() <= time.tm_hour * 60 + time.tm_min; }));
}
// A turn that was let go by is lost: who first draws after the second time has 2 > 0, draws once,
// and his turn becomes 2.
bool canDraw(Session& session) {
  return luckRun(session, DAILY_DRAW) && turnNow(session) > session.todays<Drawn>().turn;
}

struct Told {
  explicit Told(Session&) {}
  bool canLottery = false;
};
void tell(Session& session) {
  const bool can = session.kept<Told>().canLottery = canDraw(session);
  session.send(G2C_DAILY_LOTTERY_QUERY{can});
}

const Welcome GREET(&tell);
// Sends only when the answer differs from the one last told, as when a draw time passes.
const Beat LIVE(+[](Session& session) {
  if (canDraw(session) != session.kept<Told>().canLottery) tell(session);
});
const Asked<C2G_DAILY_LOTTERY_QUERY> QUERY(&tell);

std::vector<Prize> drawn(Session& session) {
  if (!mayDraw(session, DAILY_DRAW)) return {};
  if (canDraw(session)) {
    session.part<Drawn>().turn = turnNow(session);
    return drawFrom(session, DAILY_DRAW);
  }
  session.result(RESULT_LUCK_LATER);
  return {};
}
const Answer LOTTERY(+[](Session& session, const C2G_DAILY_LOTTERY_LOTTERY&) {
  const std::vector<Prize> prizes = drawn(session);
  if (!prizes.empty()) {
    session.send(G2C_DAILY_LOTTERY_LOTTERY{prizes.front()});
    keepDrawn(session, prizes);
  }
  tell(session);
});

}  // namespace
}  // namespace realm
