#pragma once

#include <functional>

#include "game/net/Calendar.h"
#include "realm/Realm.h"
#include "rules/Calendar.h"

namespace realm {

bool isBonusTime(Session& session, int index);                  // of opActiitiesIndex: works succeed more often then
const CalendarRow* activityRow(int index);                      // nothing for an activity that the calendar lacks
bool isHeld(const Realm& realm, int index);                     // such an activity
int64_t startNow(const Realm& realm, const CalendarRow& row);   // when it began; 0 while it is not held
int64_t nextStart(const Realm& realm, const CalendarRow& row);  // the same, or when it begins again
int64_t lastStart(const Realm& realm, const CalendarRow& row);  // of what is over by now; 0: never, or long ago
// Whether a start is further away than any next one can be: then the clock has been put back. The longest week is the
// one in which summer time ends.
bool isTooFar(const Realm& realm, int64_t start);
// When something begins that is held once a week: what runs now, or else what comes next. 0 is Sunday. `endOf` gives
// the end for a start, as summer time may begin or end in the night between.
int64_t weeklyStart(const Realm& realm, int day, int minuteOfDay, const std::function<int64_t(int64_t start)>& endOf);

// Registers what an activity has for a player just now, when it takes more than the right hour and level: one signs up
// for it, or has so many fights.
class Calls {
 public:
  // The key is that of its row in the calendar. `runs` takes the place of the times there.
  Calls(const char* key, ActivityCall (*of)(Session&), bool (*runs)(Session&) = nullptr) { all()[key] = {of, runs}; }
  struct Entry {
    ActivityCall (*of)(Session&);
    bool (*runs)(Session&);
  };
  static std::map<std::string, Entry, std::less<>>& all();
  // For what players can sign up for until then. On the last day it calls whoever has the level and is still missing.
  static ActivityCall toSignUp(Session& session, const char* key, int64_t until, bool isMissing);
};

}  // namespace realm
