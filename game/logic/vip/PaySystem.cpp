#include "game/logic/vip/PaySystem.h"

#include "game/logic/activity/Welfare.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"
#include "launch/define.h"
#include "launch/framework/SdkHelper.h"

namespace {

// The analytics hear when it begins, and when it has ended, however that was.
struct Purchase : Singleton<Purchase> {
  Purchase() { RegisterEvent(MSG_WAIT_END, &Purchase::end, this); }
  void begin() {
    isOn = true;
    SDKAnalyzer(SdkEventDefine::SDK_PAY_BEGIN);
  }
  void end() {
    if (std::exchange(isOn, false)) SDKAnalyzer(SdkEventDefine::SDK_PAY_FINISH);
  }
  bool isOn = false;
};

}  // namespace

void PaySystem::payFromId(int product) {
  Purchase::getInstance().begin();
  Send<C2G_PAY>({.offer = product});
}

std::string PaySystem::getYuekaRecharge() { return warHorn(MONTH_CARD)->price; }

bool PaySystem::checkMonthCardTooMuchAndTips() {
  const bool runs = GetActivity<Welfare>().GetWarHorn().index > 0;
  if (runs) tip("MONTH_CARD_RUNS");
  return runs;
}
