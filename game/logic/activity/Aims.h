#pragma once

#include <map>
#include <optional>
#include <vector>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/net/Aims.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> DAILY_AIM_INFO_LIST{"DAILY_AIM_INFO_LIST"}, SEVEN_DAY_PRIZE_INFO{"SEVEN_DAY_PRIZE_INFO"};

int64_t ageOfRole();  // how long the hero has been there, in seconds
bool isNewPlayer();   // his first week still runs

// Prizes for something reached for the first time, which stand among the long-term aims. The realm knows them
// by their kind.
struct FirstPrizes {
  int page;  // 2 the sky tower, 3 the arena, 4 the ruins
  const char *exciteType, *function, *titleKey, *tipKey, *window;
  std::vector<FirstPrize> (*rows)();

  bool isOpen() const;
  bool isAnyReady() const;
  static const FirstPrizes* of(int page);
  static bool isOneOf(const G2C_EXCITE_DATA& message);  // it tells of some of these
  static std::vector<FirstPrizes>& all();
};
// Registers prizes for something reached for the first time.
struct RegisterFirstPrizes {
  explicit RegisterFirstPrizes(FirstPrizes prizes) { FirstPrizes::all().push_back(prizes); }
};

// The aims of every day, their chests, and the aims for good.
struct DailyAims : Activity<DailyAims> {
  DailyAims();
  void request();
  void saveDayInfo(const std::vector<AimRecord>& dayInfo);
  void addDayInfo(const AimRecord& info);

  static const std::vector<StartOperationConfig>& config();
  static const std::vector<StartOperatePrizeConfig>& chests();
  static bool isReady(const StartOperationConfig& aim, const AimRecord& record);  // its prize can be taken
  static int activity();                                                          // the points of the day
  static bool isChestTaken(int chest);                                            // from 1
  static bool isChestReady(int chest);
  static bool isAnyChestReady();
  bool getShowTips() const;
  void updataBtnTips();

  std::map<int, AimRecord> saveGetList;

 private:
  void onFirstPrizes(const G2C_EXCITE_DATA& message);
};

inline constexpr int AIM_KINDS[] = {1, 2};  // courage and craft

// The aims of the first week: of its days, and under 0 of the week as a whole.
struct WeekAims : Activity<WeekAims> {
  struct Aim {
    const WeekAim* row;
    WeekAimRecord record;
    bool isReady() const { return record.finished && !record.claimed; }
  };

  static void request(int day);
  void saveDayInfo(const G2C_SEVEN_DAY_PRIZE_INFO& info);
  bool isKnown(int day) const { return days.contains(day); }
  std::vector<Aim> aimsOf(int day) const;  // those that count for the hero
  // Nothing when all are taken. A day has one also where no table tells what it holds: the server may know more.
  std::optional<WeekPrize> nextPrize(int day, int pType) const;
  bool isPrizeReady(int day, int pType) const;
  bool doesKindWait(int day, int pType) const;  // with the prize of an aim, or with the one for all of them
  // The day bears a red dot: an aim's prize waits there, or all is done but for the prize of the kind last seen.
  bool getShowTips(int day) const;
  bool doesWeekWait() const;    // with the prize of any of its aims, or with the one for all of the kind last seen
  bool doesAnyDayWait() const;  // with a prize, of those that have begun

  int kindLastSeen = 1, kindOfDaysLastSeen = 1;  // among those of the whole week, and of its days
  bool sevenDayAllOpen = false;                  // for developers: the ways to those of later days, too

 private:
  std::map<int, G2C_SEVEN_DAY_PRIZE_INFO> days;
};
