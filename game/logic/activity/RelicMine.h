#pragma once

#include <map>
#include <set>

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/RelicMine.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<int> RELIC_LIST_REFRESH{"RELIC_LIST_REFRESH"};         // of that area
inline constexpr Event<RelicPlace> RELIC_ONE_REFRESH{"RELIC_ONE_REFRESH"};    // that mine
inline constexpr Event<RelicPlace> RELIC_PLAYER_FOUND{"RELIC_PLAYER_FOUND"};  // the mine that he waits to see
inline constexpr Event<NoArgs> RELIC_MY_REFRESH{"RELIC_MY_REFRESH"}, RELIC_MAX_RANK_LIST{"RELIC_MAX_RANK_LIST"},
    RELIC_LEGION_TIME{"RELIC_LEGION_TIME"}, RELIC_LEGION_LIST{"RELIC_LEGION_LIST"};

inline constexpr auto RELIC_TIPS = "relicMine";  // the hero could take a mine

// The relic mines as the server has last told of them.
struct Relic : Activity<Relic> {
  static void requestStartByPage(int area) { Send<C2G_RELIC_MINE_AREA>({area}); }
  static void sendMsgOneRelicInfo(const RelicPlace& place) { Send<C2G_RELIC_MINE_INFO>({place}); }
  static void sendMsgToGetPlayerRelicInfo(int64_t player) { Send<C2G_RELIC_MINE_PLAYER>({player}); }
  static void sendMsgToGetDefenseList() { Send<C2G_RELIC_MINE_DEFENCE>(); }
  static void sendMsgToGetRankList(int tab) { Send<C2G_RELIC_MINE_RANK>({tab}); }
  static void sendMsgFightRelic(const RelicPlace& place, const std::vector<int32_t>& fightList, int produceType) {
    Send<C2G_RELIC_MINE_FIGHT>({place, fightList, produceType});
  }

  bool isListed(int area) const { return listed_.contains(area); }  // its mines are known
  const RelicMineRecord* getOneRelic(const RelicPlace& place) const { return valueAt(mines_, place); }
  const std::optional<RelicPlace>& getMyRelic() const { return own_; }
  void leave() {
    if (own_) Send<C2G_RELIC_MINE_LEAVE>({*own_});
    leaves = true;
  }
  bool leaves = false;  // by himself, so nobody has to tell him
  const RelicQueue* getQueueByPlayerID(int64_t player) const { return findBy(queues_, &RelicQueue::roleId, player); }
  const std::vector<RelicRank>& getReilcGetRankList(int tab) const;  // empty before the answer
  int64_t getLegionRelicTime() const { return legionTime_; }
  const std::vector<RelicHolder>& getLegionRelicTimeList() const { return holders_; }

  bool isForFriend(const RelicMineRecord& mine) const;  // whoever frees it does not stay

  static int attacksLeft();
  static std::vector<LostRelic> lostRelics();                              // the latest first
  static int64_t getRelicProtectStateByInfo(const RelicMineRecord& mine);  // seconds left; 0: none
  static int getBuffStateByInfo(const RelicMineRecord& mine);              // how tired the defenders are, in percent
  static RelicFeast feast();

  // What the hero would win there by taking revenge, and until when.
  struct Revenge {
    int64_t until = 0;
    Prize prize;
  };
  static std::optional<Revenge> revengeFor(const LostRelic& lost);
  static std::optional<Revenge> checkRelicIsCanFightBack(const RelicPlace& place);

  // A lost mine whose thief has gone since: his time there has ended, or a friend has chased him away.
  const RelicMineRecord* withoutThief(const LostRelic& lost) const;
  bool needsHelp(const RelicPlace& place) const;
  static bool mayCall(int64_t player, const RelicPlace& place);  // for help: once, since that mine was lost
  static void sendMsgToFriendCallHelp(int64_t player, const RelicPlace& place) {
    Send<C2G_RELIC_MINE_HELP>({player, place});
  }

  void receive(const G2C_RELIC_MINE_AREA& message);
  void receive(const G2C_RELIC_MINE_INFO& message);
  void receive(const G2C_RELIC_MINE_CALLED& message) { thieves_[message.place] = message.thief; }
  void receive(const G2C_RELIC_MINE_MY& message);
  void receive(const G2C_RELIC_MINE_DEFENCE& message) { queues_ = message.list; }
  void receive(const G2C_RELIC_MINE_RANK& message);
  void receive(const G2C_RELIC_MINE_FACT_TIME& message);
  void receive(const G2C_RELIC_MINE_FACT_TIME_INFO& message);

 private:
  bool keep(RelicMineRecord mine);  // false: this client does not know such a mine
  std::map<RelicPlace, RelicMineRecord> mines_;
  std::map<RelicPlace, int64_t> thieves_;  // whom he would chase from there for a friend
  std::set<int> listed_;
  std::optional<RelicPlace> own_;
  std::vector<RelicQueue> queues_;
  std::map<int, std::vector<RelicRank>> ranks_;
  int64_t legionTime_ = 0;
  std::vector<RelicHolder> holders_;
};
