#include "game/net/Deal.h"
#include "realm/Realm.h"

namespace realm {
namespace {

// What an account has traded with the market, and on which day.
struct Trades {
  static constexpr auto NAME = "trades";
  int64_t day = 0;
  G2C_ITEM_TRADE_LIMIT today;
  FIELDS(day, today)
};

const Answer LIMIT(+[](Session& session, const C2G_ITEM_TRADE_LIMIT&) {
  Trades& trades = session.part<Trades>();
  const int64_t day = session.realm.now() / 86400;
  if (trades.day != day) trades = {day, {}};
  session.send(trades.today);
});

}  // namespace
}  // namespace realm
