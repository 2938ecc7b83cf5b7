/*
 * Sends purchases to the server and answers what windows ask about prices, play money and the
 * month card. What it tells comes from the server's records at the moment of asking, and no copy
 * is kept here.
 */
#include "game/logic/vip/PaySystem.h"

#include "Results.h"
#include "game/logic/activity/Welfare.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/framework/SdkHelper.h"

namespace {

// The analytics hear when a purchase begins, and when the server has confirmed it.
struct Purchase : Singleton<Purchase> {
  // Runs at the first getInstance(), which payFromId() calls, so results are heard from the first
  // purchase on.
  Purchase() { RegisterEvent(NET_RESULT, &Purchase::onResult, this); }
  void begin() { SDKAnalyzer(SdkEventDefine::SDK_PAY_BEGIN); }
  void onResult(const NetResult& result) {
    if (result.code == RESULT_PAID) SDKAnalyzer(SdkEventDefine::SDK_PAY_FINISH);
  }
};

}  // namespace

void PaySystem::payFromId(int product) {
  Send<C2G_PAY>({.offer = product});
  Purchase::getInstance().begin();
  // If no answer comes, the player is told that the payment is unconfirmed, not that it failed.
  holdPlayer({.unanswered = {[] { MsgSystem::ConfirmDialog_YES(Localize_cns("PAY_UNCONFIRMED")); }}});
}

// The month card's price as the server tells it, for that takes the money.
std::string PaySystem::getYuekaRecharge() {
  const auto& told = GetActivity<Welfare>().GetWarHorn().packages;
  const WarHornPackage* card = findBy(told, &WarHornPackage::index, MONTH_CARD);
  // Where the server's packages do not include the card, the price of the game's own table stands
  // in.
  return card ? card->rmb : warHorn(MONTH_CARD)->price;
}

bool PaySystem::isPractice() { return isOwnRealm() || LaunchHelper::getInstance().isPractice(); }

std::string PaySystem::practiceText(const char* key) {
  const std::string playMoney = getSaveRecord(PLAY_MONEY).text();
  // Without a play money record there is no amount to fill in, so `key` is left aside for a
  // general text.
  return playMoney.empty() ? Localize_cns("PAY_PRACTICE") : Localize_cns(key, playMoney);
}

bool PaySystem::isBeyondPlayMoney(const std::string& price) {
  const auto has = readNumber(getSaveRecord(PLAY_MONEY).text()), costs = readNumber(price);
  // If either text is not a number, the answer is false. With 20 in hand, a price of 30 is beyond
  // him and one of 20 is not.
  return has && costs && *has < *costs;
}

bool PaySystem::checkMonthCardTooMuchAndTips() {
  const bool runs = GetActivity<Welfare>().GetWarHorn().index > 0;
  if (runs) tip("MONTH_CARD_RUNS");
  return runs;
}
