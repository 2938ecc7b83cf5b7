#pragma once

#include <map>
#include <string>

#include "game/logic/role/Account.h"
#include "game/net/Statistics.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> STATISTICS_UPDATE{"STATISTICS_UPDATE"};

// How pets and skills fare in the contests, as the server last told it.
class DataSystem : public OfAccount<DataSystem> {
 public:
  static void applyStatisticsData(opStatisticType type, StatisticKind kind);  // STATISTICS_UPDATE follows
  static void applyPetDetailData(opStatisticType type, int pet);              // its window opens with the answer
  std::vector<UsageRecord> getDataWithIndex(opStatisticType type, StatisticKind kind) const;  // the best first
  void receive(const G2C_STATISTICS& list);

 private:
  std::map<std::pair<opStatisticType, StatisticKind>, std::vector<UsageRecord>> lists_;
};

// "66.6%". What is beyond the first decimal is cut off, not rounded: 100% belongs to who never lost.
std::string winRateText(const UsageRecord& record);
