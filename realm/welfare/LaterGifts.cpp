// Gifts that no player is offered yet. Whoever asks is told of them; only developers can have them.

#include "game/net/Welfare.h"
#include "realm/item/Prizes.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// Offers gifts in tiers, for diamonds bought and for levels, and a gift for a daily prayer, all
// read from one table. Each request for a tier builds the list afresh from the hero's progress and
// the tiers he has had, lets claim() pick from it, then builds it again for the reply. Where the
// realm does not obey, nothing is given or recorded, but the reply still goes out.
struct LaterGifts {
  static constexpr auto NAME = "laterGifts";
  std::vector<int32_t> bought, levels;  // the tiers whose gifts the hero has had
  int64_t prayedOn = -1;
  int32_t prayers = 0;
  FIELDS(bought, levels, prayedOn, prayers)
};

struct GiftRow {
  std::string kind;
  int number = 0;
  std::vector<Prize> prizes;
  FIELDS(kind, number, prizes)
};
const std::vector<GiftRow>& rows() {
  static const auto all = tableRows<GiftRow>("Welfare/laterGifts.csv");
  return all;
}

// A tier waits once its number is reached and is not among those taken: with 10 reached and 5
// taken, of tiers 5, 10 and 20 only 10 waits.
std::vector<GiftTier> tiers(const std::string& kind, int reached, const std::vector<int32_t>& taken) {
  std::vector<GiftTier> all;
  for (const GiftRow& row : rows())
    if (row.kind == kind)
      all.push_back({row.number, row.prizes, reached >= row.number && !contains(taken, row.number)});
  return all;
}

// The list must be built from the same taken numbers that are passed here, for noting the number
// is what stops a second claim. An unknown, unreached or taken number changes nothing.
void claim(Session& session, const std::vector<GiftTier>& all, int number, std::vector<int32_t>& taken) {
  const GiftTier* tier = findBy(all, &GiftTier::number, number);
  if (!session.realm.obeys || !tier || !tier->waits) return;
  taken.push_back(number);
  award(session, tier->prizes);
}

// --- for diamonds bought
std::vector<GiftTier> forBought(Session& session) {
  return tiers("bought", session.part<Hero>().bought, session.part<LaterGifts>().bought);
}
const Answer BOUGHT(+[](Session& session, const C2G_RECHARGE_REWARD_INFO&) {
  session.send(G2C_RECHARGE_REWARD{forBought(session)});
});
const Answer TAKE_BOUGHT(+[](Session& session, const C2G_RECHARGE_REWARD_AWARD& message) {
  claim(session, forBought(session), message.index, session.part<LaterGifts>().bought);
  session.send(G2C_RECHARGE_REWARD{forBought(session)});
});

// --- for levels
std::vector<GiftTier> forLevels(Session& session) {
  return tiers("level", session.part<Hero>().level, session.part<LaterGifts>().levels);
}
const Answer LEVELS(+[](Session& session, const C2G_LEVEL_REWARD_INFO&) {
  session.send(G2C_LEVEL_REWARD{forLevels(session)});
});
const Answer TAKE_LEVEL(+[](Session& session, const C2G_LEVEL_REWARD_AWARD& message) {
  claim(session, forLevels(session), message.level, session.part<LaterGifts>().levels);
  session.send(G2C_LEVEL_REWARD{forLevels(session)});
});

// --- for a prayer a day: the next one's gift, and the big one that comes with every so many
constexpr int BIG_ONE_EVERY = 7;

G2C_ATTENDANCE prayers(Session& session) {
  const LaterGifts& gifts = session.part<LaterGifts>();
  // The table must hold a row of both kinds, as the result is used without a check.
  const auto prizes = [](const std::string& kind) { return findBy(rows(), &GiftRow::kind, kind)->prizes; };
  return {!session.realm.isToday(gifts.prayedOn), gifts.prayers, prizes("prayer"), prizes("bigPrayer")};
}
const Answer PRAYERS(+[](Session& session, const C2G_ATTENDANCE_INFO&) { session.send(prayers(session)); });
const Answer PRAY(+[](Session& session, const C2G_ATTENDANCE_DAY&) {
  LaterGifts& gifts = session.part<LaterGifts>();
  // The order matters: isNewDay() also moves prayedOn on to today, so it may run only where the
  // gift is really given.
  if (session.realm.obeys && session.realm.isNewDay(gifts.prayedOn)) {
    award(session, prayers(session).prize1);
    // The count goes on over missed days; the 7th and 14th prayers bring both gifts.
    if (++gifts.prayers % BIG_ONE_EVERY == 0) award(session, prayers(session).prize2);
  }
  session.send(prayers(session));
});

}  // namespace
}  // namespace realm
