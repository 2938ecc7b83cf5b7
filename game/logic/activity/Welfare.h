#pragma once

#include <vector>

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Hero.h"
#include "game/net/Welfare.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> UPDATE_WELFARE{"UPDATE_WELFARE"}, EVERYDAYONLINE_UPDTAE{"EVERYDAYONLINE_UPDTAE"},
    ZHANGBU_CARD{"ZHANGBU_CARD"}, UPDATE_EXCHANGE_CODE_BTN{"UPDATE_EXCHANGE_CODE_BTN"},
    VIP_SING_IN_ACTIVITY_UPDATE{"VIP_SING_IN_ACTIVITY_UPDATE"}, VIP_SING_IN_PRIZE_UPDATE{"VIP_SING_IN_PRIZE_UPDATE"};

inline constexpr HeroProperty<int64_t> HERO_INVITED_BY{"invite_person"};  // 0: by nobody yet

// What the server has told of the gifts for coming back, and the red dots that follow from it.
struct Welfare : Activity<Welfare> {
  Welfare();
  const std::vector<int>& GetOutList() const { return outList; }
  int getTimes() const { return signIn.times; }
  int getisGet() const { return signIn.isget; }
  const G2C_WAR_HORN& GetWarHorn() const { return warHorn; }
  const G2C_DAYLOTTERY& GetDivination() const { return draw; }
  int GetDivination_card() const { return card; }
  const G2C_VIP_SING_IN_ACTIVITY& getVipSignActivityData() const { return vipSignIn; }
  const G2C_VIP_SING_IN_DATA& getVipSignListData() const { return vipProgress; }
  bool isVipSignInOpen() const;
  const G2C_AMBASSADOR& getAmbassador() const { return ambassador; }

  void receive(const G2C_WELFARE_OUT& message) { outList = message.outList; }
  void receive(const G2C_QIANDAO& message);
  void receive(const G2C_WAR_HORN& message);
  void receive(const G2C_DAYLOTTERY& message);
  void receive(const G2C_DAYLOTTERY_CARD& message);
  void receive(const G2C_VIP_SING_IN_ACTIVITY& message);
  void receive(const G2C_VIP_SING_IN_DATA& message);
  void receive(const G2C_AMBASSADOR& message);

 private:
  void checkTips();
  void onHero(const HeroInfoUpdate& update);

  std::vector<int> outList;
  G2C_QIANDAO signIn;
  G2C_WAR_HORN warHorn;
  G2C_DAYLOTTERY draw;
  int card = 0;
  G2C_VIP_SING_IN_ACTIVITY vipSignIn;
  G2C_VIP_SING_IN_DATA vipProgress;
  G2C_AMBASSADOR ambassador;
};
