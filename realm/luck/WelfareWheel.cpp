// The prize wheel: a draw, or ten at once.

#include "realm/luck/Luck.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"

namespace realm {
namespace {

constexpr auto WHEEL = "welfareWheel";
constexpr int TEN = 10, PET_EVERY = 900;  // seconds between the pets that others win

const Answer DRAW(+[](Session& session, const C2G_ACTIVITY_WELFARE_LOTTERY& message) {
  G2C_ACTIVITY_WELFARE_LOTTERY drawn{message.lotteryType, {}};
  const int draws = message.lotteryType == LOTTERY_TEN ? TEN : 1;
  const LuckGame* game = mayPlay(session, WHEEL);
  if (game && payDraws(session, *game, draws)) {
    drawn.ActivityLottoTable = drawFrom(session, WHEEL, draws);
    for (const Prize& prize : drawn.ActivityLottoTable)
      if (petTemplates().contains(prize.entry)) noteWinner(session, WHEEL, prize, message.lotteryType);
  }
  session.send(drawn);
  keepDrawn(session, drawn.ActivityLottoTable);
});

const Answer WINNERS(+[](Session& session, const C2G_WELFARE_SERVERS_LOTTERY_INFO&) {
  std::vector<LuckPrize> pets = luckBoard(WHEEL);
  std::erase_if(pets, [](const LuckPrize& prize) { return !petTemplates().contains(prize.entry); });
  session.send(G2C_WELFARE_SERVERS_LOTTERY_INFO{luckWinners(session, WHEEL, pets, PET_EVERY)});
});

}  // namespace
}  // namespace realm
