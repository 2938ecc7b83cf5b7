/*
 * Stores the latest welfare message of each type in one tuple and hands out its parts through
 * named getters. `receive` is the way in: it replaces the stored message, checks the red dots and
 * then fires the event. The message type alone selects the slot, for writing as for reading.
 */
#pragma once

#include <tuple>
#include <vector>

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Hero.h"
#include "game/net/Welfare.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> UPDATE_WELFARE{"UPDATE_WELFARE"}, EVERYDAYONLINE_UPDTAE{"EVERYDAYONLINE_UPDTAE"},
    ZHANGBU_CARD{"ZHANGBU_CARD"}, UPDATE_EXCHANGE_CODE_BTN{"UPDATE_EXCHANGE_CODE_BTN"},
    VIP_SING_IN_ACTIVITY_UPDATE{"VIP_SING_IN_ACTIVITY_UPDATE"}, VIP_SING_IN_PRIZE_UPDATE{"VIP_SING_IN_PRIZE_UPDATE"},
    UPDATE_INVITE_RECHARGE_NUM{"UPDATE_INVITE_RECHARGE_NUM"};

inline constexpr HeroProperty<int64_t> HERO_INVITED_BY{"invite_person"};  // 0: by nobody yet

// What the server has told of the gifts for coming back, and the red dots that follow from it.
class Welfare : public Activity<Welfare> {
 public:
  Welfare();
  // The reference leads into the stored message, so its contents change with the next one of that
  // type. Before the first one it shows a default-made message, here with no entries.
  const std::vector<int32_t>& GetOutList() const { return told<G2C_WELFARE_OUT>().outList; }
  int getTimes() const { return told<G2C_QIANDAO>().times; }
  int getisGet() const { return told<G2C_QIANDAO>().isget; }
  const G2C_WAR_HORN& GetWarHorn() const { return told<G2C_WAR_HORN>(); }
  const G2C_DAYLOTTERY& GetDivination() const { return told<G2C_DAYLOTTERY>(); }
  int GetDivination_card() const { return told<G2C_DAYLOTTERY_CARD>().card; }
  const G2C_VIP_SING_IN_ACTIVITY& getVipSignActivityData() const { return told<G2C_VIP_SING_IN_ACTIVITY>(); }
  const G2C_VIP_SING_IN_DATA& getVipSignListData() const { return told<G2C_VIP_SING_IN_DATA>(); }
  // Depends on the server's time as well as on the message, so it can change without any news.
  bool isVipSignInOpen() const;
  int GetInviteNews() const { return told<G2C_AMBASSADOR>().invited; }  // whom the hero has brought
  const auto& getAchievementList() const { return told<G2C_AMBASSADOR>().achievements; }
  const std::vector<GiftTier>& GetRecharge() const { return told<G2C_RECHARGE_REWARD>().tiers; }
  const std::vector<GiftTier>& GetRankList() const { return told<G2C_LEVEL_REWARD>().rows; }
  const G2C_ATTENDANCE& GetPary() const { return told<G2C_ATTENDANCE>(); }

  template <class M>
  void receive(const M& message, const Event<NoArgs>& news) {
    // The order matters: the dots are worked out from the stored messages, and listeners of the
    // event should find both up to date. The old message is replaced whole, not merged.
    std::get<M>(told_) = message;
    checkTips();
    FireEvent(news);
  }

 private:
  template <class M>
  const M& told() const {
    // Compiles only for a type that stands in the tuple exactly once.
    return std::get<M>(told_);
  }
  void checkTips();
  void onHero(const HeroInfoUpdate& update);

  // A new kind of message needs its type here and a registration with `hear` in the source file.
  // No type may stand here twice, or `std::get` by type fails to compile.
  std::tuple<G2C_WELFARE_OUT, G2C_QIANDAO, G2C_WAR_HORN, G2C_DAYLOTTERY, G2C_DAYLOTTERY_CARD, G2C_VIP_SING_IN_ACTIVITY,
             G2C_VIP_SING_IN_DATA, G2C_AMBASSADOR, G2C_RECHARGE_REWARD, G2C_LEVEL_REWARD, G2C_ATTENDANCE>
      told_;
};
