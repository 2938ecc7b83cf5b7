// What a player gets for coming back: a prize a day, the month card, level funds, the day's cards, and codes.

#include "realm/welfare/Welfare.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/net/Pay.h"
#include "game/net/Welfare.h"
#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/Texts.h"
#include "realm/item/Prizes.h"
#include "realm/mail/Unclaimed.h"
#include "realm/role/Hero.h"
#include "rules/Luck.h"
#include "rules/Welfare.h"

namespace realm {
namespace {

constexpr int CARDS_A_DAY = 5;

// A day of -1 stands for never. A VIP prize waits to be handed out as long as vipEarnedOn is later
// than vipTakenOn. The value in horn counts only while hornUntil lies ahead.
struct Welfare {
  static constexpr auto NAME = "welfare";
  struct Fund {
    int32_t price = 0;
    std::vector<int32_t> taken;  // levels whose diamonds have been given back
    FIELDS(price, taken)
  };
  int64_t signedOn = -1, cardsOn = -1, hornTakenOn = -1, vipEarnedOn = -1, vipTakenOn = -1, boughtSince = -1;  // days
  // signedDays runs on without a reset, and signInMonth and signInDay turn it into a row of the
  // prize table. vipDays counts the rows already taken, so it is also the index of the next one.
  int32_t signedDays = 0, cards = 0, vipDays = 0;
  int32_t boughtBefore = 0;  // diamonds, when that day began
  int32_t horn = MONTH_CARD;
  int64_t hornUntil = 0;
  std::vector<Fund> funds;
  std::vector<std::string> codes;  // that he has used
  FIELDS(signedOn, cardsOn, hornTakenOn, vipEarnedOn, vipTakenOn, boughtSince, signedDays, cards, vipDays, boughtBefore,
         horn, hornUntil, funds, codes)
};

// --- the day's sign-in

void sendSignIn(Session& session) {
  const Welfare& welfare = session.part<Welfare>();
  const bool isSigned = session.realm.isToday(welfare.signedOn);
  // The number is that of the sign-in on offer, or of today's once it is done: after 4 sign-ins he
  // is told 5 and true, and after the next one 5 and false.
  session.send(G2C_QIANDAO{welfare.signedDays + !isSigned, !isSigned});
}

const Answer SIGN_IN(+[](Session& session, const C2G_QIANDAO_AWARD&) {
  static const auto prizes =
      rowsBy(&SignInPrize::month, &SignInPrize::day, tableRows<SignInPrize>("Welfare/PrizeConfig.csv"));
  Welfare& welfare = session.part<Welfare>();
  // isNewDay also moves signedOn to today, since nothing else here writes it. A second request on
  // the same day ends here.
  if (!session.realm.isNewDay(welfare.signedOn)) return;
  const int times = ++welfare.signedDays;
  const SignInPrize* prize = valueAt(prizes, signInMonth(times), signInDay(times));
  if (prize && prize->gift().entry) {  // a host may leave days without one
    // Any horn that still runs doubles the prize, not just the month card, but only on days whose
    // row has hornIcon: 3 of an item become 6.
    const bool isDoubled = prize->hornIcon && welfare.hornUntil > session.realm.now();
    award(session, {{prize->gift().entry, prize->gift().count * (isDoubled ? 2 : 1)}});
  }
  sendSignIn(session);
});

// --- the month card, which is one of the war horns

void sendHorn(Session& session) {
  const Welfare& welfare = session.part<Welfare>();
  const int64_t left = welfare.hornUntil - session.realm.now();
  G2C_WAR_HORN told;
  // Without a running horn the message keeps its defaults, but the packages below still go out, so
  // that he sees what there is to buy.
  if (left > 0) told = {welfare.horn, session.realm.isToday(welfare.hornTakenOn), left, {}};
  for (const WarHorn& horn : WAR_HORNS) told.packages.push_back({horn.id, horn.level, horn.price, horn.aDay});
  session.send(told);
}

const Asked<C2G_WAR_HORN_REWARD_INFO> HORN(&sendHorn);

const Answer HORN_REWARD(+[](Session& session, const C2G_GET_WAR_HORN_REWARD&) {
  Welfare& welfare = session.part<Welfare>();
  // The order matters: isNewDay marks the day as taken, so it may run only when a horn is running.
  // Otherwise a refused request would use up the day, and a horn bought an hour later would pay
  // nothing until tomorrow.
  if (welfare.hornUntil > session.realm.now() && session.realm.isNewDay(welfare.hornTakenOn))
    award(session, {{DIAMONDS, warHorn(welfare.horn)->aDay}});
  else
    session.result(RESULT_AIM_REFUSED);
  sendHorn(session);
});

// --- the sign-in for those who buy diamonds, in a hero's first weeks

struct VipSignInRow {
  int entry = 0, count = 1, needRecharge = 0;
  FIELDS(entry, count, needRecharge)
};
constexpr int64_t VIP_SIGN_IN = 14 * DAY;

const std::vector<VipSignInRow>& vipDays() {
  static const auto rows = tableRows<VipSignInRow>("Welfare/vipSignIn.csv");
  return rows;
}
bool isVipSignInOn(Session& session) { return session.realm.now() < session.part<Hero>().createTime + VIP_SIGN_IN; }

bool isVipSignInOver(const Welfare& welfare) { return size_t(welfare.vipDays) >= vipDays().size(); }
// Only what was bought since the day began counts: with 500 bought in all, 300 of them before
// today, a row that needs 200 is just reached. The check for the end comes first because it guards
// the index into the table.
bool hasBoughtEnough(const Hero& hero, const Welfare& welfare) {
  return !isVipSignInOver(welfare) &&
         hero.bought - welfare.boughtBefore >= vipDays()[size_t(welfare.vipDays)].needRecharge;
}

// isGet says that a row is left and none was taken today, curCanGet that today's purchases reach
// it. A prize needs both.
G2C_VIP_SING_IN_DATA vipProgress(Session& session) {
  const Welfare& welfare = session.part<Welfare>();
  return {welfare.vipDays + 1, !session.realm.isToday(welfare.vipTakenOn) && !isVipSignInOver(welfare),
          hasBoughtEnough(session.part<Hero>(), welfare)};
}

// Remembers that today's prize is earned, so that VIP_REST can still hand it out if he never asks
// for it.
void noteVipDay(Session& session) {
  const G2C_VIP_SING_IN_DATA progress = vipProgress(session);
  if (isVipSignInOn(session) && progress.isGet && progress.curCanGet)
    session.part<Welfare>().vipEarnedOn = session.realm.today();
}
// The last such prize may have been earned before these days were noted, and the hero may have been away since then.
const Beginning EARNED_BEFORE(
    +[](Account& account) {
      Welfare& welfare = account.part<Welfare>();
      const Hero& hero = account.part<Hero>();
      const int64_t day = welfare.boughtSince;
      // boughtBefore still belongs to the day in boughtSince, so hasBoughtEnough judges that day's
      // purchases here, not today's. An account without such a day has -1 on both sides and is
      // passed over.
      if (day > welfare.vipTakenOn && midnightOf(day) < hero.createTime + VIP_SIGN_IN && hasBoughtEnough(hero, welfare))
        welfare.vipEarnedOn = day;
    },
    "diamondDays");
// Moves on to the next row and returns the one just taken. The index is not checked here, so
// callers must know that a row is left.
const VipSignInRow& takeVipDay(Welfare& welfare, int64_t day) {
  welfare.vipTakenOn = day;
  return vipDays()[size_t(welfare.vipDays++)];
}

const Answer VIP_DATA(+[](Session& session, const C2G_VIP_SING_IN_GET_DATA&) {
  if (isVipSignInOn(session)) session.send(vipProgress(session));
});

const Answer VIP_PRIZE(+[](Session& session, const C2G_VIP_SING_IN_GET_PRIZE&) {
  const G2C_VIP_SING_IN_DATA progress = vipProgress(session);
  if (!isVipSignInOn(session) || !progress.isGet || !progress.curCanGet) return;
  const VipSignInRow& row = takeVipDay(session.part<Welfare>(), session.realm.today());
  award(session, {{row.entry, row.count}});
  session.send(vipProgress(session));
});

const RegisterUnclaimed VIP_REST(+[](Session& session) -> std::vector<Earned> {
  Welfare& welfare = session.part<Welfare>();
  const int64_t day = welfare.vipEarnedOn;
  if (day <= welfare.vipTakenOn) return {};
  const int64_t end = session.part<Hero>().createTime + VIP_SIGN_IN;
  // The row is taken for the day on which it was earned, not for today, so vipTakenOn stays in the
  // past and today's own prize can still be had. Nothing moves on until this function is called.
  return {{realmText("earnedWithDiamondDays"), std::min(midnightOf(day + 1), end), [&welfare, day] {
             const VipSignInRow& row = takeVipDay(welfare, day);
             return std::vector<Prize>{{row.entry, row.count}};
           }}};
});

// --- the level fund

const std::map<int, std::map<int, LevelFundConfig>>& funds() {
  static const auto rows = rowsBy(&LevelFundConfig::fund, &LevelFundConfig::level,
                                  tableRows<LevelFundConfig>("Welfare/LevelFundConfig.csv"));
  return rows;
}

// Levels come in rising order, as the map keeps them. A fund that the table no longer has yields
// none.
std::vector<int32_t> dueLevels(const Hero& hero, const Welfare::Fund& fund) {
  std::vector<int32_t> due;
  if (const auto* rows = valueAt(funds(), fund.price))
    for (const auto& [level, row] : *rows)
      if (level <= hero.level && !contains(fund.taken, level)) due.push_back(level);
  return due;
}

// The screens read the funds from two records of the hero. His level may have risen by whatever he did.
void tellFunds(Session& session) {
  Hero& hero = session.part<Hero>();
  engine::Value bought, due = engine::Value::record({});
  for (const Welfare::Fund& fund : session.part<Welfare>().funds) {
    bought.items().push_back(fund.price);
    due.names()[std::to_string(fund.price)] = toValue(dueLevels(hero, fund));
  }
  auto& records = hero.saveRecord.names();
  // This runs on every beat, so the hero is sent only when one of the records differs. Without any
  // fund, bought is still nothing and the records stay as they are.
  if (bought.isNothing() || (records[LEVEL_FUNDS] == bought && records[DUE_OF_FUNDS] == due)) return;
  records[LEVEL_FUNDS] = bought;
  records[DUE_OF_FUNDS] = due;
  sendHero(session);
}

const Answer INVEST(+[](Session& session, const C2G_ROLE_LEVEL_FUND& message) {
  const Hero& hero = session.part<Hero>();
  auto& own = session.part<Welfare>().funds;
  // The price is also the key of the fund. It comes from the client, so it must be in the table
  // before it is used as a sum to pay, and each fund can be bought once.
  if (!funds().contains(message.investment) || findBy(own, &Welfare::Fund::price, message.investment)) return;
  if (session.realm.now() >= hero.createTime + FUND_SECONDS) return session.result(RESULT_FUND_OVER);
  if (hero.VIP_level < FUND_VIP_LEVEL) return session.result(RESULT_FUND_VIP);
  if (!pay(session, {.diamonds = message.investment})) return;
  own.push_back({message.investment, {}});
  tellFunds(session);
  session.result(RESULT_FUND_BOUGHT, {std::to_string(message.investment)});
});

const Answer FUND_REWARD(+[](Session& session, const C2G_ROLE_LEVEL_FUND_REWARD& message) {
  for (Welfare::Fund& fund : session.part<Welfare>().funds) {
    if (fund.price != message.investment) continue;
    int diamonds = 0;
    // dueLevels returns a list of its own, so adding to taken inside the loop does not disturb it.
    // It names only levels with a row, which at() relies on. Two due levels of 100 and 200 give
    // one award of 300.
    for (const int32_t level : dueLevels(session.part<Hero>(), fund)) {
      diamonds += funds().at(fund.price).at(level).rmbGold;
      fund.taken.push_back(level);
    }
    if (diamonds) award(session, {{DIAMONDS, diamonds}});
    tellFunds(session);
  }
});

// --- the day's cards

const std::vector<CardPrize>& cards() {
  static const auto rows = tableRows<CardPrize>("Welfare/ChoujiangConfig.csv");
  return rows;
}

// Whoever reads or spends cards has to come through here, as the count is renewed on first use in
// a day. Cards left over are lost: 2 from yesterday become 5, not 7.
Welfare& withFreshCards(Session& session) {
  Welfare& welfare = session.part<Welfare>();
  if (session.realm.isNewDay(welfare.cardsOn)) welfare.cards = CARDS_A_DAY;
  return welfare;
}

void sendCards(Session& session) {
  G2C_DAYLOTTERY message{withFreshCards(session).cards, {}};
  for (const CardPrize& card : cards()) message.prizes.push_back(card.prize());
  session.send(message);
}

const Asked<C2G_DAYLOTTERY_SELECT> CARDS(&sendCards);

const Answer CARD(+[](Session& session, const C2G_DAYLOTTERY_CLICK&) {
  Welfare& welfare = withFreshCards(session);
  const auto refuse = [&](int result) {
    session.result(result);
    session.send(G2C_DAYLOTTERY_CARD{});
  };
  if (welfare.cards <= 0) return refuse(RESULT_CARDS_OVER);
  if (session.part<Hero>().VIP_level < CARD_DRAW_VIP_LEVEL) return refuse(RESULT_CARDS_VIP);
  // Payment comes after all other checks, and the card is used up only once it has succeeded.
  if (!pay(session, {.diamonds = CARD_DRAW_PRICE})) return session.send(G2C_DAYLOTTERY_CARD{});
  --welfare.cards;
  const CardPrize& won = drawnBy(cards(), uint32_t(session.realm.random()));
  award(session, {won.prize()});
  sendCards(session);
  // won refers to an element of the table itself, so the distance from its start is the row: the
  // third card is sent as 3. A copy of the row would break this.
  session.send(G2C_DAYLOTTERY_CARD{int32_t(&won - cards().data()) + 1});
});

// --- codes

struct GiftCode {
  std::string code;
  int entry = 0, count = 1;
  FIELDS(code, entry, count)
};

const Answer CODE(+[](Session& session, const C2G_PLAT_FORM_CODE& message) {
  static const auto gifts = tableRows<GiftCode>("Welfare/codes.csv");
  const std::string typed = engine::lowerCase(message.CDKey);
  std::vector<Prize> prizes;
  std::string code;  // as the table writes it
  for (const GiftCode& gift : gifts) {
    if (engine::lowerCase(gift.code) != typed) continue;
    // Several rows may share a code, and he gets the prizes of all of them. Keeping the table's
    // spelling means that typing the code in other letter case does not make it new.
    code = gift.code;
    prizes.push_back({gift.entry, gift.count});
  }
  if (prizes.empty()) return session.result(RESULT_CODE_UNKNOWN);
  auto& used = session.part<Welfare>().codes;
  if (contains(used, code)) return session.result(RESULT_CODE_USED);
  used.push_back(code);
  award(session, prizes);
});

// --- days that begin, and levels that rise, while he plays

void beginDay(Session& session, int justBought = 0) {
  Welfare& welfare = session.part<Welfare>();
  if (!session.realm.isNewDay(welfare.boughtSince)) return;
  settleUnclaimed(session);
  // The purchase that opens the day is already part of bought, so it is taken off again: 1000
  // after buying 300 gives 700, and the 300 count for today.
  welfare.boughtBefore = session.part<Hero>().bought - justBought;
}

// A purchase may be the first thing of the day.
const DiamondNews BOUGHT(+[](Session& session, DiamondMove move, int diamonds) {
  if (move != DiamondMove::BOUGHT) return;
  // The day has to begin before the purchase is noted. noteVipDay overwrites vipEarnedOn, and a
  // prize from an earlier day that was not settled by then would be lost.
  beginDay(session, diamonds);
  noteVipDay(session);
});

// What this session was last told. It starts at day -1, so the first tellNews sends everything,
// even if the saved day has begun already.
struct KnownDay {
  explicit KnownDay(Session&) {}
  int64_t day = -1;
  int32_t bought = 0;
  bool hasCard = false;
};

void tellNews(Session& session) {
  KnownDay& known = session.kept<KnownDay>();
  const int32_t bought = session.part<Hero>().bought;
  const bool isNewDay = session.realm.isNewDay(known.day);
  // Both comparisons also store the new value, so they run on each call. Inside the conditions
  // below, one could be skipped and its news sent again later.
  const bool hasBought = becomes(known.bought, bought);
  const bool hasOtherCard = becomes(known.hasCard, hasMonthCard(session));
  if (isNewDay) {
    beginDay(session);
    sendSignIn(session);
  }
  if (isNewDay || hasOtherCard) sendHorn(session);  // it ends at the hour at which it was bought
  if ((isNewDay || hasBought) && isVipSignInOn(session)) session.send(vipProgress(session));
  tellFunds(session);
}

const Beat NEWS(&tellNews);
const Welcome GREET(+[](Session& session) {
  const int64_t since = session.part<Hero>().createTime;
  G2C_VIP_SING_IN_ACTIVITY activity{since, since + VIP_SIGN_IN, {}};
  for (const VipSignInRow& row : vipDays()) activity.data.push_back({{row.entry, row.count}, row.needRecharge});
  session.send(activity);
  tellNews(session);
});

}  // namespace

bool hasMonthCard(Session& session) { return session.part<Welfare>().hornUntil > session.realm.now(); }

bool beginWarHorn(Session& session, const WarHorn& horn) {
  Welfare& welfare = session.part<Welfare>();
  const bool runs = welfare.hornUntil > session.realm.now();
  const bool isSold = horn.id == MONTH_CARD || session.realm.obeys;
  // A lesser horn can't replace a running one: while 3 runs, 2 is refused, 3 lasts longer and 4
  // takes its place. A refusal changes nothing.
  if (!isSold || session.part<Hero>().level < horn.level || (runs && horn.id < welfare.horn)) return false;
  welfare.horn = horn.id;
  welfare.hornUntil = prolonged(welfare.hornUntil, session.realm.contestTime(), WAR_HORN_DAYS * DAY);
  session.result(RESULT_MONTH_CARD, {std::to_string(horn.aDay), std::to_string(WAR_HORN_DAYS)});
  sendHorn(session);
  return true;
}

}  // namespace realm
