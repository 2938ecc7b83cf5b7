#pragma once

#include <map>
#include <string>

#include "game/logic/role/Account.h"
#include "game/net/News.h"
#include "game/net/Statistics.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> STATISTICS_UPDATE{"STATISTICS_UPDATE"}, NEWS_LIST_UPDATE{"NEWS_LIST_UPDATE"},
    NEWS_INFO_UPDATE{"NEWS_INFO_UPDATE"};

// How pets and skills fare in the contests, and what the papers tell, as the server last told it.
class DataSystem : public OfAccount<DataSystem> {
 public:
  static void applyStatisticsData(opStatisticType type, StatisticKind kind);  // STATISTICS_UPDATE follows
  static void applyPetDetailData(opStatisticType type, int pet);              // its window opens with the answer
  std::vector<UsageRecord> getDataWithIndex(opStatisticType type, StatisticKind kind) const;  // the best first
  void receive(const G2C_STATISTICS& list);

  const std::vector<int32_t>& getNewsList() const { return newsList_; }  // the papers, the newest first
  const G2C_NEWS_PAPER_INFO* getNewsInfo(int paper) const;               // nothing before it was read
  const G2C_NEWS_PAPER_ALMANAC& getHunagLi() const { return almanac_; }
  void receive(const G2C_NEWS_PAPER_LIST& list);
  void receive(const G2C_NEWS_PAPER_INFO& paper);
  void receive(const G2C_NEWS_PAPER_ALMANAC& almanac);

 private:
  std::map<std::pair<opStatisticType, StatisticKind>, std::vector<UsageRecord>> lists_;
  std::vector<int32_t> newsList_;
  std::map<int32_t, G2C_NEWS_PAPER_INFO> papers_;
  G2C_NEWS_PAPER_ALMANAC almanac_;
};

// "66.66%". What is beyond the second decimal is cut off, not rounded: 100% belongs to who never lost.
std::string winRateText(const UsageRecord& record);
