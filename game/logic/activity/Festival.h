#pragma once

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Config.h"
#include "game/net/Festival.h"
#include "game/net/SeasonFestivals.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> FESTIVAL_UPDATE{"FESTIVAL_UPDATE"};  // the server has told of one

// The festivals as the server has last told of them. Of one that is not held there is nothing.
struct Festival : Activity<Festival> {
  const G2C_FESTIVAL_CHRISTMAS* getChristmasInfo() const { return until(christmas.etime, christmas); }

  const G2C_FESTIVAL_MIDAUTUMN* getMidAutumnInfo() const { return until(midAutumn.endTime, midAutumn); }
  const G2C_FESTIVAL_NATIONALDAY* getNationalDayInfo() const { return until(nationalDay.endTime, nationalDay); }
  const G2C_FESTIVAL_NEWYEAR* getNewYearInfo() const { return until(newYear.etime, newYear); }
  const G2C_FESTIVAL_SPRING* getSpringFestivalInfo() const { return until(springFestival.etime, springFestival); }
  const G2C_FESTIVAL_MONEY_TREE* getMoneyTreeInfo() const { return until(moneyTree.end, moneyTree); }

  G2C_FESTIVAL_CHRISTMAS christmas;
  G2C_FESTIVAL_MIDAUTUMN midAutumn;
  G2C_FESTIVAL_NATIONALDAY nationalDay;
  G2C_FESTIVAL_NEWYEAR newYear;
  G2C_FESTIVAL_SPRING springFestival;
  G2C_FESTIVAL_MONEY_TREE moneyTree;

 private:
  template <class Record>
  static const Record* until(int64_t end, const Record& record) {
    return GetServerTime() < end ? &record : nullptr;
  }
};
