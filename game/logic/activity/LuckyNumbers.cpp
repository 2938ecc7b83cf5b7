/*
 * Collects the player's picks locally and sends them in one message when the last is made. A
 * server answer replaces data whole, decides whether the local picks are still needed and renews
 * the button's dot before listeners hear of it. Hero updates and activity refreshes renew the dot
 * too.
 */
#include "game/logic/activity/LuckyNumbers.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/activity/LuckGames.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/LuckyNumbers.h"

namespace {

ON_SERVER_MESSAGE(G2C_LUCKY_LOTTERY, passTo<LuckyNumbers>);

void onRecord(const G2C_LUCKY_LOTTERY_RECORD& message) {
  GetActivity<LuckyNumbers>().winners = message.winners;
  FireEvent(LUCKY_LOTTERY_RECORD);
}
ON_SERVER_MESSAGE(G2C_LUCKY_LOTTERY_RECORD, onRecord);

}  // namespace

LuckyNumbers::LuckyNumbers() {
  RegisterEvent(HERO_INFO_UPDATE, &LuckyNumbers::showDot, this);
  RegisterEvent(PUSH_ACTIVITY_REFRESH, &LuckyNumbers::showDot, this);
}

void LuckyNumbers::showDot() {
  GuideSystem& guide = GuideSystem::getInstance();
  const bool waits = data.canChoose && data.myLottery.empty() && LuckGames::getInstance().find(LUCKY_NUMBERS) &&
                     guide.isFuncOpen(LUCK_FUNCTION);
  guide.setBtnTips(LUCK_DOTS + LUCKY_NUMBERS, waits);
}

// Seven picks that the server does not have were refused, or lost on the way: they can be made again.
void LuckyNumbers::receive(const G2C_LUCKY_LOTTERY& message) {
  data = message;
  // A half-made choice, say three picks, outlives an answer with an empty myLottery, so a refresh
  // in the middle of choosing loses nothing.
  if (!data.myLottery.empty() || chooNumTable.size() == LOTTERY_PICKS) chooNumTable.clear();
  showDot();
  FireEvent(LUCKY_LOTTERY_UPDATE);
}

// Picks lie in chooNumTable until the server confirms them in myLottery, so the larger count
// decides. Between sending and the answer the local seven keep this true, and pick sends no second
// set.
bool LuckyNumbers::isComplete() const { return std::max(chooNumTable.size(), data.myLottery.size()) == LOTTERY_PICKS; }

void LuckyNumbers::pick(int number) {
  if (isComplete() || contains(chooNumTable, number)) return;  // answered after a question that waited
  auto picks = chooNumTable;
  picks.push_back(number);
  if (picks.size() == LOTTERY_PICKS)
    Send<C2G_LUCKY_LOTTERY_SELECT>({picks[0], picks[1], picks[2], picks[3], picks[4], picks[5], picks[6]});
  chooNumTable = std::move(picks);
  FireEvent(LUCKY_LOTTERY_UPDATE);
}
