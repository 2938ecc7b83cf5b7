/*
 * Runs a daily draw of numbers: a player chooses one set for the next draw, and once its hour has
 * passed the ticket is settled by a letter or by word that it lost. The drawn numbers are rolled
 * again whenever they are needed, from a luck that the realm keeps for recent draws, so all its
 * players see the same ones. Requests settle an old ticket before they answer, and the beat sends
 * the state anew when a draw has passed or choosing opens or closes. Tickets belong to the player,
 * while luck and winners are common to the realm.
 */
#include "game/net/LuckyNumbers.h"

#include "engine/core/Format.h"
#include "realm/Days.h"
#include "realm/luck/Luck.h"
#include "realm/mail/Mail.h"
#include "realm/people/Strangers.h"
#include "realm/role/Hero.h"
#include "rules/LuckyNumbers.h"

namespace realm {
namespace {

const LuckTerms TERMS(
    LUCKY_NUMBERS, +[](LuckRun& run) {
      int32_t number = 0;
      for (const LotteryTier& tier : lotteryTiers()) {
        ++number;
        for (const Prize& prize : tier.prizes)
          run.prizes.push_back({.cell = number, .entry = prize.entry, .count = prize.count});
      }
    });

// Draws are counted by their day. All players of the realm have the same ones.
struct LotteryDraws {
  static constexpr auto NAME = "luckyNumbers";
  // The limit for both lists below; the entry added first goes when they are full.
  static constexpr size_t KEPT = 20;
  int64_t seed = 0;
  struct Winner : LotteryWinner {
    int64_t id = 0;
    FIELDS(roleName, count, times, id)
  };
  std::vector<Winner> winners;  // that play here, the latest last
  struct Drawn {
    int64_t draw = 0, luck = 0;
    FIELDS(draw, luck)
  };
  std::vector<Drawn> drawn;  // and seen by somebody: a journey moves the hour on which their luck hangs
  FIELDS(seed, winners, drawn)
};
struct LotteryTicket {
  static constexpr auto NAME = "lotteryTicket";
  LotteryNumbers numbers;
  int64_t draw = 0;  // for which they were chosen
  FIELDS(numbers, draw)
};
// What this session was last told. LIVE compares it with the present state, so that nothing is
// sent while both stay the same.
struct KnownDraw {
  explicit KnownDraw(Session&) {}
  int64_t draw = 0;
  bool canChoose = false;
};

int64_t timeOf(int64_t draw) { return timeOn(draw, LOTTERY_HOUR * 60); }
int64_t lastDraw(Session& session) {
  // Before the hour of the draw, the last one is still that of yesterday.
  const int64_t today = session.realm.today();
  return session.realm.now() < timeOf(today) ? today - 1 : today;
}

// The first asking fixes the luck of a draw, and later ones read it back, so a change of timeOf
// cannot alter numbers that were already shown. The realm's own seed is made at least 1, because 0
// means that there is none yet.
uint32_t luckOfDraw(Session& session, int64_t draw) {
  auto& [own, winners, drawn] = session.realm.common().part<LotteryDraws>();
  if (!own) own = 1 + int64_t(session.realm.random());
  if (const auto* seen = findBy(drawn, &LotteryDraws::Drawn::draw, draw)) return uint32_t(seen->luck);
  if (drawn.size() >= LotteryDraws::KEPT) drawn.erase(drawn.begin());
  return uint32_t(drawn.emplace_back(draw, luckOf(uint32_t(own), timeOf(draw))).luck);
}

// The use separates the rolls of one draw: 0 gives its numbers and 1 the strangers who won.
// Rolling more for one does not shift the other.
std::mt19937 dice(Session& session, int64_t draw, uint32_t use) {
  std::seed_seq seed{luckOfDraw(session, draw), uint32_t(draw), use};
  return std::mt19937(seed);
}

LotteryNumbers numbersOf(Session& session, int64_t draw) {
  std::mt19937 random = dice(session, draw, 0);
  LotteryNumbers numbers;
  // A number that is already there is rolled again, so all of them differ.
  while (numbers.size() < LOTTERY_PICKS)
    if (const int number = 1 + int(random() % LOTTERY_NUMBERS); !contains(numbers, number)) numbers.push_back(number);
  // The last number stays out of the sorting, as it stands apart from the others: 9, 3, 5, 4 would
  // become 3, 5, 9, 4.
  std::sort(numbers.begin(), numbers.end() - 1);
  return numbers;
}

bool isDrawn(Session& session, int64_t draw) {  // while the game is on
  const auto run = luckRun(session, LUCKY_NUMBERS);
  // A draw at the very start of the run counts, one at its very end does not.
  return run && timeOf(draw) >= run->stime && timeOf(draw) < run->etime;
}

std::string written(const LotteryNumbers& numbers) {
  std::string text;
  // Each number has at least two digits, with two spaces between: 3 and 12 give "03  12".
  for (const int number : numbers) text += (text.empty() ? "" : "  ") + engine::format("%02d", number);
  return text;
}

// A ticket whose draw is over. A letter brings what it has won.
void settleLotteryTicket(Session& session) {
  LotteryTicket& ticket = session.part<LotteryTicket>();
  if (ticket.numbers.empty() || ticket.draw > lastDraw(session)) return;
  // Taking the numbers out empties the ticket, so it is settled once however many requests and
  // beats follow.
  const LotteryNumbers drawn = numbersOf(session, ticket.draw), mine = std::exchange(ticket.numbers, {});
  const int tier = lotteryTier(mine, drawn);
  // Tier 0 means that nothing was won. Winning tiers count from 1, hence the step back by one
  // where the prizes are looked up.
  if (!tier) return session.result(RESULT_LOTTERY_LOST, {written(mine)});
  if (tier <= FEED_TIERS) {
    auto& winners = session.realm.common().part<LotteryDraws>().winners;
    winners.push_back({{session.part<Hero>().name, tier, timeOf(ticket.draw)}, heroId(session)});
    if (winners.size() > LotteryDraws::KEPT) winners.erase(winners.begin());
  }
  sendMail(session.realm, session.name, MAIL_LOTTERY_WON, {written(drawn), written(mine)},
           lotteryTiers()[size_t(tier - 1)].prizes);
}

void sendLottery(Session& session) {
  settleLotteryTicket(session);  // he may ask before the first beat after a draw
  const int64_t last = lastDraw(session);
  const bool canChoose = isDrawn(session, last + 1);
  // Noted along with the sending, or the next beat would send the same again.
  session.kept<KnownDraw>().draw = last;
  session.kept<KnownDraw>().canChoose = canChoose;
  session.send(G2C_LUCKY_LOTTERY{isDrawn(session, last) ? numbersOf(session, last) : LotteryNumbers(),
                                 session.part<LotteryTicket>().numbers, canChoose});
}

const Welcome GREET(&sendLottery);
const Beat LIVE(+[](Session& session) {
  const auto& [draw, canChoose] = session.kept<KnownDraw>();
  // The second test runs only when the draw is still the last one, so draw + 1 is then the next
  // draw.
  if (draw == lastDraw(session) && canChoose == isDrawn(session, draw + 1)) return;
  sendLottery(session);
});

const Asked<C2G_LUCKY_LOTTERY_QUERY> QUERY(&sendLottery);

const Answer SELECT(+[](Session& session, const C2G_LUCKY_LOTTERY_SELECT& message) {
  const LotteryNumbers chosen{message.index1, message.index2, message.index3, message.index4,
                              message.index5, message.index6, message.index7};
  // A ticket whose draw is over would otherwise still fill the place and block the new choice.
  settleLotteryTicket(session);
  LotteryTicket& ticket = session.part<LotteryTicket>();
  // A choice that fails here changes nothing, and the player is sent the state as it is.
  if (mayPlay(session, LUCKY_NUMBERS) && ticket.numbers.empty() && isLotterySet(chosen)) {
    const int64_t next = lastDraw(session) + 1;
    if (!isDrawn(session, next)) {
      session.result(RESULT_LOTTERY_LAST);
    } else {
      ticket.numbers = chosen;
      ticket.draw = next;
    }
  }
  sendLottery(session);
});

// Others win something great now and then.
const Answer RECORD(+[](Session& session, const C2G_LUCKY_LOTTERY_RECORD&) {
  constexpr int OTHERS = 3;
  settleLotteryTicket(session);  // he may be one of them
  const auto& players = session.realm.common().part<LotteryDraws>().winners;
  // Only the LotteryWinner part is copied, so the hero ids do not go out with the answer.
  std::vector<LotteryWinner> winners(players.begin(), players.end());
  // Goes back day by day from the last draw and stops at the first one outside the run.
  for (int64_t draw = lastDraw(session); isDrawn(session, draw); --draw) {
    std::mt19937 random = dice(session, draw, 1);
    for (int i = int(random() % (OTHERS + 1)); i > 0; --i) {
      // Of 20 rolls, 0 gives tier 1, 1 to 4 give tier 2, and the other 15 give tier 3.
      const auto luck = random() % 20;
      winners.push_back(
          {stranger(int(random() % ARENA_STRANGERS)).roleName, luck ? luck < 5 ? 2 : 3 : 1, timeOf(draw)});
    }
  }
  // The latest draw comes first. Within one draw the players stay ahead of the strangers, since
  // they were put in first and the sort is stable.
  std::ranges::stable_sort(winners, std::greater<>(), &LotteryWinner::times);
  session.send(G2C_LUCKY_LOTTERY_RECORD{std::move(winners)});
});

}  // namespace
}  // namespace realm
