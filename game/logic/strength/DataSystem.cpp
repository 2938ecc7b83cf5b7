/*
 * Holds the server's latest answers about statistics and papers. The apply functions merely send a
 * request; the data arrives later in a receive(), which stores it and then fires an event, so that
 * listeners find it in the getters. Statistics are sorted on arrival, not when read.
 */
#include "game/logic/strength/DataSystem.h"

#include <algorithm>

#include "engine/core/Find.h"
#include "engine/core/Format.h"
#include "game/logic/text/Figures.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_STATISTICS, passTo<DataSystem>);
ON_SERVER_MESSAGE(G2C_NEWS_PAPER_LIST, passTo<DataSystem>);
ON_SERVER_MESSAGE(G2C_NEWS_PAPER_INFO, passTo<DataSystem>);
ON_SERVER_MESSAGE(G2C_NEWS_PAPER_ALMANAC, passTo<DataSystem>);

void DataSystem::applyStatisticsData(opStatisticType type, StatisticKind kind) { Send<C2G_STATISTICS>({type, kind}); }
void DataSystem::applyPetDetailData(opStatisticType type, int pet) { Send<C2G_STATISTICS_PET>({type, pet}); }

std::vector<UsageRecord> DataSystem::getDataWithIndex(opStatisticType type, StatisticKind kind) const {
  // Returns a copy, which a later answer does not change under its reader; it is empty before the
  // first one.
  const auto* list = valueAt(lists_, std::pair(type, kind));
  return list ? *list : std::vector<UsageRecord>();
}

void DataSystem::receive(const G2C_STATISTICS& message) {
  auto& list = lists_[{message.type, message.kind}];
  list = message.records;
  // The higher rate comes first, then the more battles; records equal in both keep the server's
  // order.
  std::ranges::stable_sort(list, std::greater(),
                           [](const UsageRecord& record) { return std::pair(record.rate(), record.battles()); });
  FireEvent(STATISTICS_UPDATE);
}

const G2C_NEWS_PAPER_INFO* DataSystem::getNewsInfo(int paper) const { return valueAt(papers_, paper); }

void DataSystem::receive(const G2C_NEWS_PAPER_LIST& list) {
  newsList_ = list.papers;
  FireEvent(NEWS_LIST_UPDATE);
}

void DataSystem::receive(const G2C_NEWS_PAPER_INFO& paper) {
  papers_[paper.index] = paper;
  FireEvent(NEWS_INFO_UPDATE);
}

void DataSystem::receive(const G2C_NEWS_PAPER_ALMANAC& almanac) {
  almanac_ = almanac;
  FireEvent(NEWS_INFO_UPDATE);
}

std::string winRateText(const UsageRecord& record) {
  // Without battles the divisor is 1 instead of 0. 64 bits leave room for the products below.
  const int64_t won = record.winCount, battles = std::max(record.battles(), 1);
  // Rates in whole tenths of a per cent take percentText(): 1 of 4 leaves no remainder. 2 of 3
  // does, and gives 200 / 3 = 66 and 20000 / 3 % 100 = 66, so "66.66%".
  if (won * 1000 % battles == 0) return percentText(double(won) * 100 / double(battles));
  return engine::format("%d.%02d%%", won * 100 / battles, won * 10000 / battles % 100);
}
