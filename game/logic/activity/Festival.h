#pragma once

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Config.h"
#include "game/net/Festival.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> FESTIVAL_UPDATE{"FESTIVAL_UPDATE"};  // the server has told of one

// The festivals as the server has last told of them. Of one that is not held there is nothing.
struct Festival : Activity<Festival> {
  const G2C_FESTIVAL_CHRISTMAS* getChristmasInfo() const { return until(christmas.etime, christmas); }

  G2C_FESTIVAL_CHRISTMAS christmas;

 private:
  template <class Record>
  static const Record* until(int64_t end, const Record& record) {
    return GetServerTime() < end ? &record : nullptr;
  }
};
