/*
 * Tracks the hero's aims, those of every day and those of the first week, together with prizes for
 * the first time, and decides when their buttons carry a mark. The server's records are stored by
 * event or day and joined with the table rows when somebody asks, so whether a prize is ready is
 * worked out afresh each time. Each save stores the records, then sets the mark, then fires its
 * event. In the first week's methods day 0 stands for aims that belong to no single day and follow
 * rules of their own.
 */
#include "game/logic/activity/Aims.h"

#include <algorithm>

#include "game/logic/activity/Arena.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/RoleSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Aims.h"
#include "rules/Tables.h"

namespace {

void onList(const G2C_OPERATE_INFO_LIST& message) { GetActivity<DailyAims>().saveDayInfo(message.aims); }
ON_SERVER_MESSAGE(G2C_OPERATE_INFO_LIST, onList);
void onAim(const G2C_OPERATE_INFO& message) { GetActivity<DailyAims>().addDayInfo(message.aim); }
ON_SERVER_MESSAGE(G2C_OPERATE_INFO, onAim);
void onWeek(const G2C_SEVEN_DAY_PRIZE_INFO& message) { GetActivity<WeekAims>().saveDayInfo(message); }
ON_SERVER_MESSAGE(G2C_SEVEN_DAY_PRIZE_INFO, onWeek);

// The rows are given as a function, so the tables are read when somebody asks, not while this
// static object is being made.
const RegisterFirstPrizes SKY_TOWER({.page = 2,
                                     .exciteType = "singletower",
                                     .function = GuideFuncDefine::FIELD_FUNC_TIANKONGZHITA,
                                     .titleKey = "DAILY_AIM_CONTENT11",
                                     .tipKey = "DAILY_AIM_CONTENT12",
                                     .window = "tiankongzhita",
                                     .rows = [] { return SkyTower::prizesFor(SkyTower::getFirstPassConfig()); }});
const RegisterFirstPrizes ARENA({.page = 3,
                                 .exciteType = "singlejjc",
                                 .function = GuideFuncDefine::FIELD_FUNC_JINGJICHANG,
                                 .titleKey = "DAILY_AIM_CONTENT13",
                                 .tipKey = "DAILY_AIM_CONTENT14",
                                 .window = "show_champion",
                                 .rows = [] {
                                   std::vector<FirstPrize> rows;
                                   for (const Milestone& row : GetActivity<Champion>().championRankPrizeConfig())
                                     rows.push_back({row.index, row.goal, row.prizes()});
                                   return rows;
                                 }});

}  // namespace

// The clamp keeps the age between 0 and the present time: a creation time ahead of the server's
// clock gives 0, and one of 0 gives a very old role.
int64_t ageOfRole() {
  return GetServerTime() - std::clamp<int64_t>(RoleSystem::getRoleCreateTime(), 0, GetServerTime());
}
bool isNewPlayer() { return ageOfRole() < FRESH_TASK; }

// --- prizes for the first time

std::vector<FirstPrizes>& FirstPrizes::all() {
  // Made at the first call, so it is there for static objects that need it before main, in
  // whatever order they are made.
  static std::vector<FirstPrizes> every;
  return every;
}
const FirstPrizes* FirstPrizes::of(int page) { return findBy(all(), &FirstPrizes::page, page); }
bool FirstPrizes::isOneOf(const G2C_EXCITE_DATA& message) {
  return std::ranges::any_of(all(), [&](const FirstPrizes& each) { return message.exciteType == each.exciteType; });
}
bool FirstPrizes::isOpen() const { return GuideSystem::getInstance().isFuncOpen(function); }
// A prize without a known state counts as not ready; DailyAims::request asks for the states that
// are lacking.
bool FirstPrizes::isAnyReady() const {
  return isOpen() && std::ranges::any_of(rows(), [this](const FirstPrize& row) {
           const ExciteState* state = GetActivity<ExcitePrizes>().state(exciteType, row.index);
           return state && state->status == CAN_GET;
         });
}

// --- every day, and for good

DailyAims::DailyAims() { RegisterEvent(EXCITE_DATA, &DailyAims::onFirstPrizes, this); }
// The mark of the daily aims also covers the first prizes, so it is worked out again when one of
// their states arrives. Other prizes do not touch it.
void DailyAims::onFirstPrizes(const G2C_EXCITE_DATA& message) {
  if (FirstPrizes::isOneOf(message)) updataBtnTips();
}

void DailyAims::request() {
  // Sends nothing before the hero's properties are there, nor while the role is still fresh.
  if (GetHeroPropertyInfo().isNothing() || ageOfRole() <= FRESH_TASK) return;
  Send<C2G_OPERATE_INFO_LIST>();
  for (const FirstPrizes& prizes : FirstPrizes::all())
    if (prizes.isOpen() && !GetActivity<ExcitePrizes>().isKnown(prizes.exciteType))
      Send<C2G_EXCITE_DATA>({prizes.exciteType});
}

// The list replaces what was known, while addDayInfo changes a single record. If an event comes
// twice, the later record stays.
void DailyAims::saveDayInfo(const std::vector<AimRecord>& dayInfo) {
  saveGetList.clear();
  for (const AimRecord& record : dayInfo) saveGetList[record.eventId] = record;
  updataBtnTips();
  FireEvent(DAILY_AIM_INFO_LIST);
}

void DailyAims::addDayInfo(const AimRecord& info) {
  saveGetList[info.eventId] = info;
  updataBtnTips();
  FireEvent(DAILY_AIM_INFO_LIST);
}

const std::vector<StartOperationConfig>& DailyAims::config() {
  return ofTables([] {
    auto aims = tableRows<StartOperationConfig>("Activity/StartOperationConfig.csv");
    // Stable, so that aims with the same place keep the order of the table.
    std::ranges::stable_sort(aims, {}, &StartOperationConfig::place);
    return aims;
  });
}
const std::vector<StartOperatePrizeConfig>& DailyAims::chests() {
  return tableRows<StartOperatePrizeConfig>("Activity/StartOperatePrizeConfig.csv");
}

bool DailyAims::isReady(const StartOperationConfig& aim, const AimRecord& record) {
  return aim.time > 0 && record.reached >= aim.target && !contains(record.claimed, aim.targetId);
}

int DailyAims::activity() { return int(getSaveRecord(DAILY_POINTS).whole()); }
bool DailyAims::isChestTaken(int chest) { return !getSaveRecord(DAILY_CHESTS)[std::to_string(chest)].isNothing(); }
// Chests are counted from 1, so chest 1 is the table's first row; the number must lie between 1
// and the count of rows.
bool DailyAims::isChestReady(int chest) {
  return chests()[size_t(chest) - 1].activeValue <= activity() && !isChestTaken(chest);
}
bool DailyAims::isAnyChestReady() {
  for (int chest = 1; chest <= int(chests().size()); ++chest)
    if (isChestReady(chest)) return true;
  return false;
}

bool DailyAims::getShowTips() const {
  // Looks at the aims whose target is number 1, and passes over those the server has sent no
  // record for.
  for (const StartOperationConfig& aim : config())
    if (const AimRecord* record = aim.targetId == 1 ? valueAt(saveGetList, aim.eventId) : nullptr)
      if (isReady(aim, *record)) return true;
  return isAnyChestReady() || std::ranges::any_of(FirstPrizes::all(), &FirstPrizes::isAnyReady);
}

void DailyAims::updataBtnTips() { GuideSystem::getInstance().setBtnTips("dayAim", getShowTips()); }

// --- the first week

void WeekAims::request(int day) { Send<C2G_SEVEN_DAY_PRIZE_INFO>({day}); }

void WeekAims::saveDayInfo(const G2C_SEVEN_DAY_PRIZE_INFO& info) {
  // Stored first, because the checks below read the day from here.
  days[info.dayIndex] = info;
  // Day 0 is left out, as doesWeekWait answers for it.
  const bool isAnyDayMarked =
      std::ranges::any_of(days, [this](const auto& day) { return day.first && getShowTips(day.first); });
  GuideSystem::getInstance().setBtnTips("sevenDay", doesWeekWait() || isAnyDayMarked);
  FireEvent(SEVEN_DAY_PRIZE_INFO);
}

// Gives the aims that have both a table row and a record from the server, and none for a day not
// yet received. The row pointers lead into the table, the records are copies.
std::vector<WeekAims::Aim> WeekAims::aimsOf(int day) const {
  std::vector<Aim> aims;
  const G2C_SEVEN_DAY_PRIZE_INFO* known = valueAt(days, day);
  if (!known) return aims;
  for (const WeekAim& row : weekAims()) {
    // Aims of a numbered day are always open; those of day 0 need the hero's level and their
    // function.
    const bool isOpen = day || (GetHeroProperty(HERO_LEVEL) >= row.showLimit.level &&
                                GuideSystem::getInstance().isFuncOpen(row.showLimit.func));
    const WeekAimRecord* record =
        row.day == day && isOpen ? findBy(known->aims, &WeekAimRecord::index, row.index) : nullptr;
    if (record) aims.push_back({&row, *record});
  }
  return aims;
}

// The lowest prize of the kind not yet taken: of 5, 10 and 20 with 5 taken, it is 10. Nothing when
// the day is unknown or each has been taken.
std::optional<WeekPrize> WeekAims::nextPrize(int day, int pType) const {
  const G2C_SEVEN_DAY_PRIZE_INFO* known = valueAt(days, day);
  if (!known) return {};
  std::vector<WeekPrize> prizes;
  for (const WeekPrize& prize : weekPrizes())
    if (prize.day == day && prize.pType == pType) prizes.push_back(prize);
  // A day without a prize in the table still gets one for the kind, so that it can be looked up
  // among those taken.
  if (day && prizes.empty()) prizes.push_back({{.pType = pType}, day});
  std::ranges::sort(prizes, {}, &WeekPrize::count);
  for (const WeekPrize& prize : prizes)
    if (!contains(known->taken, WeekPrizeTaken{pType, prize.count})) return prize;
  return {};
}

bool WeekAims::isPrizeReady(int day, int pType) const {
  const std::optional<WeekPrize> prize = nextPrize(day, pType);
  if (!prize) return false;
  int all = 0, finished = 0;
  for (const Aim& aim : aimsOf(day)) {
    if (aim.row->pType != pType) continue;
    ++all;
    finished += aim.record.finished;
  }
  // A numbered day needs each aim of the kind finished, day 0 as many as the prize says: with 3 of
  // 4 finished, day 2 is not ready, but a prize for 3 on day 0 is.
  return finished >= (day ? all : prize->count);
}

bool WeekAims::doesKindWait(int day, int pType) const {
  return isPrizeReady(day, pType) ||
         std::ranges::any_of(aimsOf(day), [pType](const Aim& aim) { return aim.row->pType == pType && aim.isReady(); });
}

// The prize is checked for the kind last seen, but a ready aim of any kind counts.
bool WeekAims::doesWeekWait() const {
  return isPrizeReady(0, kindLastSeen) || std::ranges::any_of(aimsOf(0), &Aim::isReady);
}

// Goes through each kind, unlike getShowTips, which asks for the prize of the kind last seen.
bool WeekAims::doesAnyDayWait() const {
  return std::ranges::any_of(days, [this](const auto& day) {
    return day.first && std::ranges::any_of(AIM_KINDS, [&](int pType) { return doesKindWait(day.first, pType); });
  });
}

bool WeekAims::getShowTips(int day) const {
  const std::vector<Aim> aims = aimsOf(day);
  // Also true without aims; for a day not yet received nextPrize then gives nothing, and the
  // answer is still no.
  const bool isDone = std::ranges::all_of(aims, [](const Aim& aim) { return aim.record.finished; });
  return std::ranges::any_of(aims, &Aim::isReady) || (isDone && nextPrize(day, kindOfDaysLastSeen));
}
