/*
 * Holds the hero's base in the nation war and turns his actions there into orders to the server.
 * The order methods don't touch `base`: a change becomes visible when the server sends the base
 * anew and WAR_BASE_UPDATE is fired. Nearly all of them go through the private `send`, which wraps
 * one common order whose fields are filled by position.
 */
#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/WarBase.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> WAR_BASE_UPDATE{"WAR_BASE_UPDATE"};
inline constexpr auto WAR_BASE_TIPS = "nationWar_base";  // its red dot: a store is full, or nothing built

// The hero's base in the nation war as the server has last told of it, and his orders there. `num` is where a building
// stands.
struct MyWarBase : Activity<MyWarBase> {
  // Sends nothing while an earlier request is still under way; the caller should wait for
  // WAR_BASE_UPDATE and not count on an answer of its own.
  void sendMsgGetMyBuildInfo();
  void sendMsgStartBuild(int num, int btype) const { send({WarAsk::StartBuild, num, btype}); }
  void sendMsgBuildLevelUp(int num) const { send({WarAsk::LevelUp, num}); }
  void sendMsgDestroyBuild(int num) const { send({WarAsk::Destroy, num}); }
  void sendMsgGetBuildRes(int num) const { send({WarAsk::Collect, num}); }
  // No building is meant, so zeros hold the places before the price, which travels in the last
  // field, where other orders put a count.
  void sendMsgAddbuildList(int price) const { send({WarAsk::AddBuildList, 0, 0, 0, price}); }
  void sendMsgBuildFastFinish(int num) const { send({WarAsk::FastFinish, num}); }
  void sendMsgCallSoldiers(int num, int count, bool forPoints) const {
    // `forPoints` becomes 0 or 1 in the field that holds the troop or building type elsewhere.
    send({WarAsk::CallSoldiers, num, forPoints, 0, count});
  }
  void sendMsgTrainUp(int num, int index) const { send({WarAsk::TrainUp, num, 0, index}); }
  void sendMsgSoldierUp(int soldierType) const { send({WarAsk::SoldierUp, 0, soldierType}); }
  void sendMsgStudySoldierRune(int num, int soldierType, int runeType) const {
    send({WarAsk::StudyRune, num, soldierType, runeType});
  }
  void sendMsgMakeSoldierRune(int num, int soldierType, int runeType) const {
    send({WarAsk::MakeRune, num, soldierType, runeType});
  }
  void sendMsgAllocRune(int pet, int soldierType, int runeType) const {
    // The pet takes the place that `num` has in the other rune orders.
    send({WarAsk::AllocRune, pet, soldierType, runeType});
  }
  void sendMsgMakeWeapon(int num, int kind, int index, int units) const {
    send({WarAsk::MakeWeapon, num, kind, index, units});
  }
  void sendMsgChangeGem(int diamonds) const { send({WarAsk::ChangeGem, 0, 0, 0, diamonds}); }
  void sendMsgExchangeRes(int index) const { send({WarAsk::ExchangeRes, 0, 0, index}); }

  const WarBase& getMyBuildRes() const { return base; }

  // Replaced as a whole by each answer, then stripped of buildings and studies that the rules here
  // don't know. `studied` and `upgrades` are brought to CROPS_TYPES entries at the same time.
  WarBase base;

 private:
  static void send(WarBaseOrder order);
};

inline MyWarBase& myWarBase() { return GetActivity<MyWarBase>(); }
