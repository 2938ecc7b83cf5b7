#pragma once

#include <map>
#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/NationMap.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> NATION_PLAYER{"NATION_PLAYER"}, NATION_CITY{"NATION_CITY"}, NATION_POINT{"NATION_POINT"},
    NATION_POINTS{"NATION_POINTS"}, NATION_QUEUES{"NATION_QUEUES"}, NATION_MASS_ATTACKS{"NATION_MASS_ATTACKS"},
    NATION_RANK{"NATION_RANK"}, NATION_GOLD{"NATION_GOLD"}, NATION_COST{"NATION_COST"};
struct NationPageEvent {
  int page = 0;
};
inline constexpr Event<NationPageEvent> NATION_PAGE{"NATION_PAGE"};

// The map of the nation war as the server has last told of it, and the hero's orders there.
struct GlobalNationWar : Activity<GlobalNationWar> {
  void sendMsgToEnterServer() const { ask(NationAsk::Server); }
  void sendMsgToRefreshMoveValue() const { ask(NationAsk::Player); }
  void sendMsgToGetPoint(const WarPoint& at) const { ask(NationAsk::Point, at); }
  void sendMsgToGetCityInfo(int server) const { ask(NationAsk::City, {WORLD_POINT, server}); }
  void sendMsgToGetMyPoint() const { ask(NationAsk::MyPoints); }
  void sendMsgToGetAssistAttackInfo() const { ask(NationAsk::MassAttacks); }
  void sendMsgToGetAllQueueList() const { ask(NationAsk::Queues); }
  void sendMsgToGetRank() const { ask(NationAsk::Rank); }
  void sendMsgToCheckCost(const WarPoint& aim) const { ask(NationAsk::Cost, aim); }

  void sendMsgToGetPointResource(const WarPoint& at) const { ask(NationAsk::Collect, at); }
  void sendMsgToBuildStronghold(const WarPoint& at) const { ask(NationAsk::Build, at); }
  void sendMsgRemoveStrongPoint(const WarPoint& at) const { ask(NationAsk::Remove, at); }
  void sendMsgToCallbackQueue(const WarPoint& at) const {
    ask(NationAsk::Recall, at);
    if (at.kind == CITY_POINT) sendMsgToGetAllQueueList();  // from there it is home at once
  }
  void sendMsgToCallbackQueue(int64_t march) const { ask(NationAsk::TurnBack, {}, march); }

  // --- the map
  void setMapType(WarPointKind type);  // and asks who holds what there
  void turnToOwnCity();                // its page of the world
  // The page beside one, by a step; the first follows the last. Its answer raises NATION_PAGE.
  int getNextWorldMapXYByType(int step, int page) const;
  static std::optional<std::string> getPointCanFight(const NationGrid& grid);  // why not, in words
  std::optional<MarchCost> costFromCity(const WarPoint& aim) const;  // nothing: it is not known where his city is
  bool hasMovesFor(const WarPoint& aim, const std::optional<WarPoint>& stronghold = {}) const;  // else from the city
  bool isTooTiredFor(const MarchCost& cost) const;  // as far as the server has told

  WarPointKind mapType = WORLD_POINT;
  int worldIndex = pageOf(nationCities().front());  // the page with his city, until the player turns to another
  std::map<int, G2C_GUOZHAN_PAGE> pages;            // 0: the city

  std::optional<G2C_GUOZHAN_PLAYER> player;
  std::optional<G2C_GUOZHAN_POINT> point;
  std::map<int, G2C_GUOZHAN_CITY> cities;  // by server
  std::vector<NationStation> stations;     // the hero's points, and his queues elsewhere
  G2C_GUOZHAN_QUEUES queues;
  std::vector<NationMarch> massAttacks;
  std::vector<NationRank> ranks;
  int nationPoint = 0;                      // that the shop takes
  std::optional<G2C_GUOZHAN_COST> checked;  // the way that he has asked about last

 private:
  friend struct NationNews;
  void ask(NationAsk what, WarPoint at = {}, int64_t uid = 0) const { Send<C2G_GUOZHAN_ASK>({what, at, uid}); }
  bool knowsQueues_ = false;
};
std::string nationPointName(const WarPoint& point);  // as its map calls it
WarOrder marching(WarOrder order);                   // as it is sent: the pets alone, without free places

inline GlobalNationWar& nationWar() { return GetActivity<GlobalNationWar>(); }

inline constexpr auto NATION_WAR_TIPS = "nationWar_battles";  // the red dot: there are reports that he has not read
inline constexpr auto GLOBAL_NATION = "nationwar";            // what the hero is on the cross-server for
