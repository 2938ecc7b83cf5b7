#include "game/logic/activity/Welfare.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

Welfare::Welfare() { RegisterEvent(HERO_INFO_UPDATE, &Welfare::onHero, this); }

bool Welfare::isVipSignInOpen() const {
  const int64_t now = GetServerTime();
  return !vipSignIn.data.empty() && vipSignIn.stime <= now && now < vipSignIn.etime;
}

void Welfare::receive(const G2C_QIANDAO& message) {
  signIn = message;
  checkTips();
  FireEvent(EVERYDAYONLINE_UPDTAE);
}

void Welfare::receive(const G2C_WAR_HORN& message) {
  warHorn = message;
  checkTips();
  FireEvent(UPDATE_WELFARE);
}

void Welfare::receive(const G2C_DAYLOTTERY& message) {
  draw = message;
  FireEvent(UPDATE_WELFARE);
}

void Welfare::receive(const G2C_DAYLOTTERY_CARD& message) {
  card = message.card;
  FireEvent(ZHANGBU_CARD);
}

void Welfare::receive(const G2C_VIP_SING_IN_ACTIVITY& message) {
  vipSignIn = message;
  checkTips();
  FireEvent(VIP_SING_IN_ACTIVITY_UPDATE);
}

void Welfare::receive(const G2C_VIP_SING_IN_DATA& message) {
  vipProgress = message;
  checkTips();
  FireEvent(VIP_SING_IN_PRIZE_UPDATE);
}

void Welfare::receive(const G2C_AMBASSADOR& message) {
  ambassador = message;
  FireEvent(UPDATE_WELFARE);
}

// A page's tab bears a dot for its own keys, the menu's button for any of them.
void Welfare::checkTips() {
  const auto mark = [](const char* key, bool waits) {
    GuideSystem& guide = GuideSystem::getInstance();
    waits ? guide.showBtnTips(key) : guide.clearBtnTips(key);
  };
  const auto& returns = getSaveRecord("levelFundReward").names();
  mark("welfare_qdjl", signIn.isget == 1 || (warHorn.index > 0 && warHorn.isget == 0));
  mark("welfare_qdjl_vip", isVipSignInOpen() && vipProgress.isGet && vipProgress.curCanGet);
  mark("welfare_tzjh",
       std::any_of(returns.begin(), returns.end(), [](const auto& fund) { return !fund.second.items().empty(); }));
}

void Welfare::onHero(const HeroInfoUpdate& update) {
  checkTips();
  if (update.oldProperty[HERO_INVITED_BY.name] != update.newProperty[HERO_INVITED_BY.name])
    FireEvent(UPDATE_EXCHANGE_CODE_BTN);
}

namespace {

template <class M>
void hear(const M& message) {
  GetActivity<Welfare>().receive(message);
}
ON_SERVER_MESSAGE(G2C_WELFARE_OUT, hear<G2C_WELFARE_OUT>);
ON_SERVER_MESSAGE(G2C_QIANDAO, hear<G2C_QIANDAO>);
ON_SERVER_MESSAGE(G2C_WAR_HORN, hear<G2C_WAR_HORN>);
ON_SERVER_MESSAGE(G2C_DAYLOTTERY, hear<G2C_DAYLOTTERY>);
ON_SERVER_MESSAGE(G2C_DAYLOTTERY_CARD, hear<G2C_DAYLOTTERY_CARD>);
ON_SERVER_MESSAGE(G2C_VIP_SING_IN_ACTIVITY, hear<G2C_VIP_SING_IN_ACTIVITY>);
ON_SERVER_MESSAGE(G2C_VIP_SING_IN_DATA, hear<G2C_VIP_SING_IN_DATA>);
ON_SERVER_MESSAGE(G2C_AMBASSADOR, hear<G2C_AMBASSADOR>);

}  // namespace
