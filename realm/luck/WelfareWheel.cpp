// The prize wheel: a draw, or ten at once.

#include "realm/luck/Luck.h"
#include "realm/pet/Company.h"

namespace realm {
namespace {

constexpr int TEN = 10, PET_EVERY = 900;  // seconds between the pets that others win

const Answer DRAW(+[](Session& session, const C2G_ACTIVITY_WELFARE_LOTTERY& message) {
  const LotteryType type = message.lotteryType == LOTTERY_TEN ? LOTTERY_TEN : LOTTERY_ONCE;
  const auto run = luckRun(session, WELFARE_WHEEL);
  const bool isOver = run && run->index != message.activityIndex;  // he still sees the wheel before this one
  if (isOver) session.result(RESULT_LUCK_OVER);
  const auto drawn = isOver ? std::vector<Prize>() : playBoard(session, WELFARE_WHEEL, type == LOTTERY_TEN ? TEN : 1);
  for (const Prize& prize : drawn)
    if (petTemplates().contains(prize.entry)) noteWinner(session, WELFARE_WHEEL, prize, type);
  session.send(G2C_ACTIVITY_WELFARE_LOTTERY{type, drawn});
  keepDrawn(session, drawn);
});

const Answer WINNERS(+[](Session& session, const C2G_WELFARE_SERVERS_LOTTERY_INFO&) {
  std::vector<LuckPrize> pets = luckBoard(WELFARE_WHEEL);
  std::erase_if(pets, [](const LuckPrize& prize) { return !petTemplates().contains(prize.entry); });
  session.send(G2C_WELFARE_SERVERS_LOTTERY_INFO{luckWinners(session, WELFARE_WHEEL, pets, PET_EVERY)});
});

}  // namespace
}  // namespace realm
