#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/net/ChaosWorld.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Timer.h"

inline constexpr Event<NoArgs> ROBBER_ENTER{"ROBBER_ENTER"},  // the hero is inside now
    ROBBER_FRAME_UPDATE{"ROBBER_FRAME_UPDATE"}, UPDATE_DOUBLE_TIME{"UPDATE_DOUBLE_TIME"},
    ROBBER_AUTO_FIRE{"ROBBER_AUTO_FIRE"}, ROBBER_STATUE_STATUS_REFRESHLAYER{"ROBBER_STATUE_STATUS_REFRESHLAYER"},
    BROKENHISTROY_UPDATE_BOSS_REFRESH_TIME{"BROKENHISTROY_UPDATE_BOSS_REFRESH_TIME"},
    ROBBER_TOOL_TIMES{"ROBBER_TOOL_TIMES"}, ROBBER_TIPS{"ROBBER_TIPS"},
    ROBBER_KILLLIST_UPDATE{"ROBBER_KILLLIST_UPDATE"}, CAN_ONLINE{"CAN_ONLINE"}, AUTO_ONLINE{"AUTO_ONLINE"},
    LOTTO_HAVE_COUNT{"LOTTO_HAVE_COUNT"};
inline constexpr Event<G2C_ROBBER_QUERY_COPYMAP> BROKENHISTROY_RECV_ROOMLIST{"BROKENHISTROY_RECV_ROOMLIST"};
inline constexpr Event<G2C_ROBBER_TEST_ENTER> ROBBER_TEST_ENTER{"ROBBER_TEST_ENTER"};
inline constexpr Event<G2C_ROBBER_KILL_POS> ROBBER_KILL_POS{"ROBBER_KILL_POS"};
inline constexpr Event<G2C_ROBBER_LOTTERY> ROBBER_RECV_LOTTERY{"ROBBER_RECV_LOTTERY"};

// A place in the world of chaos.
struct RobberChoice {
  int32_t area = 0, kind = ROBBER_MATERIAL, room = 0;  // room 0: none is chosen yet
};

// The world of chaos as the server has last told of it.
class BrokenHistory : public Activity<BrokenHistory>, public ActivityTips {
 public:
  bool GetIsBrokenActivity() const;  // whether the hero is in it
  bool isStart() const { return GetIsBrokenActivity() && state_.Time > GetServerTime(); }

  // --- the way in
  void saveActivityData(RobberChoice choice) { choice_ = choice; }
  const RobberChoice& getActivityData() const { return choice_; }
  static bool isHaveKey(const RobberChoice& choice);  // the tokens that it costs
  void TestEnter(int isTeam) const;                   // ROBBER_TEST_ENTER follows
  void requestEnterRobber() const;                    // ROBBER_ENTER follows
  // Asks when the bosses of a room are back, by default the hero's own, once a second at most.
  void sendMessageForTime(int area = 0, int room = 1);
  const std::optional<G2C_ROBBER_REFRESH_TIME>& getBossRefreshTime() const { return times_; }

  // --- inside
  const G2C_ROBBER_UPDATE_MSG& GetBrokenHistoryInfo() const { return state_; }
  RobberChoice getCurRoom() const { return {state_.area, state_.kind, state_.room}; }
  int GetKillCount() const { return state_.kills; }
  int getMultiple() const { return state_.multiple; }              // of all that he wins
  int getDoubleMultiple() const { return state_.doubleMultiple; }  // how often more a potion gives him that
  bool getIsOnDouble() const { return state_.doubleEnd > GetServerTime(); }
  int64_t getDoubleEndTime() const { return state_.doubleEnd; }
  bool isOnTianfa() const { return getTianfaTime(); }
  int64_t getTianfaTime() const { return std::max<int64_t>(0, state_.tianfaEnd - GetServerTime()); }  // what is left
  void askForUpdate();  // once a second at most
  void FindLeaveNpc();  // the hero walks out
  void SendLeave();     // he is out
  bool isLed() const;   // nothing begins by his own hand
  bool getAutoFire() const { return auto_; }
  bool goesOnByHimself() const { return auto_ || wasAuto_; }  // also after the battle in which that has ended
  void setAutoFire(bool on);                                  // he looks for robbers by himself
  const std::vector<RobberCooldown>& getToolCooldown() const { return tools_; }
  std::vector<std::string> getStatusList() const;  // icons
  int64_t buffEnd(std::string_view buff) const;    // 0: it does not last

  void refreshTipsContent(const std::string& text);

  const std::vector<RobberKiller>& GetRevengeList() const { return killers_; }
  const std::optional<G2C_ROBBER_CAN_OFFLINE>& GetChargeNum() const { return charge_; }
  const std::optional<int>& getHaveLottoCount() const { return turns_; }

  void receive(const G2C_ROBBER_UPDATE_MSG& message);
  void receive(const G2C_ROBBER_ALONE& message);
  void receive(const G2C_ROBBER_REFRESH_TIME& message);
  void receive(const G2C_SEND_ITEM_COLD_TIME& message);
  void receive(const G2C_ROBBER_KILLER_LIST& message);
  void receive(const G2C_ROBBER_CAN_OFFLINE& message);
  void receive(const G2C_ROBBER_LOTTERY_COUNT& message);

 private:
  void lookForRobbers();
  void awaitEnd();
  void onResult(const struct NetResult& result);

  RobberChoice choice_;
  G2C_ROBBER_UPDATE_MSG state_;
  std::optional<G2C_ROBBER_REFRESH_TIME> times_;
  std::vector<RobberCooldown> tools_;
  std::vector<RobberKiller> killers_;
  std::optional<G2C_ROBBER_CAN_OFFLINE> charge_;
  std::optional<int> turns_;
  bool alone_ = false;  // nobody leads him there, whatever team he is in
  bool auto_ = false, wasAuto_ = false;
  int64_t askedForTimes_ = 0, askedForUpdate_ = 0;  // in which second
  TimerOwner search_, ends_;
};

// The trial run of the world of chaos, against somebody whom nobody plays.
struct TestBrokenHistory : Activity<TestBrokenHistory> {
  struct Robot {
    int body = 0, level = 0;
    std::string name;
  };
  bool GetIsTestPaly() const { return running; }
  Robot GetPkRobot() const { return {112, int(GetHeroProperty(HERO_LEVEL)), "Master Wren"}; }
  bool running = false;
};
