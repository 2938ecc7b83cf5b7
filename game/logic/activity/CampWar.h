#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/CampWar.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> CAMP_WAR_INFO{"CAMP_WAR_INFO"}, CAMP_WAR_DETAIL{"CAMP_WAR_DETAIL"},
    CAMP_WAR_RECORD{"CAMP_WAR_RECORD"}, CAMP_WAR_HISTORY{"CAMP_WAR_HISTORY"}, CAMP_WAR_POINT{"CAMP_WAR_POINT"};

// The war of the camps as the server has last told of it.
class CampWar : public Activity<CampWar> {
 public:
  const G2C_ZHENXING_QUERY_INFO& getWarInfo() const { return info_; }
  bool getServerOpen() const;  // the server has said so, and its time is not over
  void setServerOpen(bool open) { info_.open = open; }
  int getTimeToStart() const;  // by the calendar; 0 while it runs

  // --- the war that the hero takes part in
  const G2C_ZHENXING_UPDATE& getDetail() const { return detail_; }
  const std::vector<CampWarRecord>& getRecordList() const { return records_; }  // the oldest first
  const std::vector<int32_t>& getBlackPetList() const { return detail_.blackPetList; }
  int64_t getActTimeLeft() const;
  static void upSkillInspire();  // by one level
  static bool isStart();
  static void StopActivity();

  const std::vector<CampWarPast>& getWarHistory() const { return history_; }
  const std::optional<int>& getCampWarPoint() const { return point_; }  // nothing until the server has told it

  void receive(const G2C_ZHENXING_QUERY_INFO& message);
  void receive(const G2C_ZHENXING_ENTER& message);
  void receive(const G2C_ZHENXING_UPDATE& message);
  void receive(const G2C_ZHENXING_RECORD& message);
  void receive(const G2C_ZHENXING_HISTORY& message);
  void receive(const G2C_ZHENXING_UPDATE_POINT& message);

 private:
  G2C_ZHENXING_QUERY_INFO info_;
  G2C_ZHENXING_UPDATE detail_;
  std::vector<CampWarRecord> records_;
  std::vector<CampWarPast> history_;
  std::optional<int> point_;
};
