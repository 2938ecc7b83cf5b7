#pragma once

#include "realm/Realm.h"
#include "rules/Calendar.h"

namespace realm {

bool isBonusTime(Session& session, int index);                  // of opActiitiesIndex: works succeed more often then
bool isHeld(const Realm& realm, int index);                     // an activity, by its index in the calendar
int64_t startNow(const Realm& realm, const CalendarRow& row);   // when it began; 0 while it is not held
int64_t nextStart(const Realm& realm, const CalendarRow& row);  // the same, or when it begins again
// When something begins that is held once a week: what runs now, or else what comes next. 0 is Sunday.
int64_t weeklyStart(const Realm& realm, int day, int minuteOfDay, int64_t lasts);

}  // namespace realm
