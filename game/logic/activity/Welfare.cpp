/*
 * Feeds the server's welfare messages into the `Welfare` activity and decides which tabs bear a
 * red dot. A message passes through `hear` to `receive`, which stores it, checks the dots and
 * fires the event chosen at its registration. News of the hero lead to the same check.
 */
#include "game/logic/activity/Welfare.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Welfare.h"

// The dots depend on the save record of the funds as well, which none of the messages below
// brings, so they are also checked when the hero changes.
Welfare::Welfare() { RegisterEvent(HERO_INFO_UPDATE, &Welfare::onHero, this); }

bool Welfare::isVipSignInOpen() const {
  const G2C_VIP_SING_IN_ACTIVITY& signIn = getVipSignActivityData();
  const int64_t now = GetServerTime();
  // The start belongs to the time and the end doesn't: from 100 to 200 it is open at 100 and at
  // 199, but not at 200. Without data it is closed.
  return !signIn.data.empty() && signIn.stime <= now && now < signIn.etime;
}

// A page's tab bears a dot for its own keys, the menu's button for any of them.
void Welfare::checkTips() {
  GuideSystem& guide = GuideSystem::getInstance();
  const auto& returns = getSaveRecord(DUE_OF_FUNDS).names();
  // The two flags read in opposite ways: 1 lights the dot for the sign-in, 0 for the horn, and the
  // horn needs an index above 0 besides.
  guide.setBtnTips("welfare_qdjl", getisGet() == 1 || (GetWarHorn().index > 0 && GetWarHorn().isget == 0));
  guide.setBtnTips("welfare_qdjl_vip",
                   isVipSignInOpen() && getVipSignListData().isGet && getVipSignListData().curCanGet);
  // One fund with something in its list is enough for the dot.
  guide.setBtnTips("welfare_tzjh",
                   std::ranges::any_of(returns, [](const auto& fund) { return !fund.second.items().empty(); }));
}

void Welfare::onHero(const HeroInfoUpdate& update) {
  checkTips();
  if (update.oldProperty[HERO_INVITED_BY.name] != update.newProperty[HERO_INVITED_BY.name])
    FireEvent(UPDATE_EXCHANGE_CODE_BTN);
}

namespace {

// A message that names no event of its own is announced as UPDATE_WELFARE.
template <class M, const Event<NoArgs>& NEWS = UPDATE_WELFARE>
void hear(const M& message) {
  GetActivity<Welfare>().receive(message, NEWS);
}
ON_SERVER_MESSAGE(G2C_WELFARE_OUT, hear);
// The outer parentheses keep the macro from taking the comma between the template arguments for
// one of its own.
ON_SERVER_MESSAGE(G2C_QIANDAO, (hear<G2C_QIANDAO, EVERYDAYONLINE_UPDTAE>));
ON_SERVER_MESSAGE(G2C_WAR_HORN, hear);
ON_SERVER_MESSAGE(G2C_DAYLOTTERY, hear);
ON_SERVER_MESSAGE(G2C_DAYLOTTERY_CARD, (hear<G2C_DAYLOTTERY_CARD, ZHANGBU_CARD>));
ON_SERVER_MESSAGE(G2C_VIP_SING_IN_ACTIVITY, (hear<G2C_VIP_SING_IN_ACTIVITY, VIP_SING_IN_ACTIVITY_UPDATE>));
ON_SERVER_MESSAGE(G2C_VIP_SING_IN_DATA, (hear<G2C_VIP_SING_IN_DATA, VIP_SING_IN_PRIZE_UPDATE>));
ON_SERVER_MESSAGE(G2C_AMBASSADOR, (hear<G2C_AMBASSADOR, UPDATE_INVITE_RECHARGE_NUM>));
ON_SERVER_MESSAGE(G2C_RECHARGE_REWARD, hear);
ON_SERVER_MESSAGE(G2C_LEVEL_REWARD, hear);
ON_SERVER_MESSAGE(G2C_ATTENDANCE, hear);

}  // namespace
