#pragma once

#include "realm/Realm.h"
#include "rules/Calendar.h"

namespace realm {

bool isBonusTime(Session& session, int index);  // of opActiitiesIndex: works succeed more often then
// When something begins that is held once a week: what runs now, or else what comes next. 0 is Sunday.
int64_t weeklyStart(const Realm& realm, int day, int minuteOfDay, int64_t lasts);
int64_t nextStart(const Realm& realm, const CalendarRow& row);  // the same, for a row of the calendar

}  // namespace realm
