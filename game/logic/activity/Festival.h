#pragma once

#include "game/logic/activity/Activity.h"
#include "game/logic/role/Config.h"
#include "game/net/Festival.h"
#include "game/net/SeasonFestivals.h"
#include "launch/framework/EventManager.h"

inline constexpr Event<NoArgs> FESTIVAL_UPDATE{"FESTIVAL_UPDATE"};  // the server has told of one
inline constexpr Event<NoArgs> FOUND_PETS_UPDATE{"FOUND_PETS_UPDATE"}, LOVE_RANK_UPDATE{"LOVE_RANK_UPDATE"};
inline constexpr Event<NoArgs> CARD_GAME_BEGIN{"CARD_GAME_BEGIN"}, CARD_GAME_END{"CARD_GAME_END"};

// The festivals as the server has last told of them. Of one that is not held there is nothing.
struct Festival : Activity<Festival> {
  const G2C_FESTIVAL_CHRISTMAS* getChristmasInfo() const { return until(christmas.etime, christmas); }
  const G2C_SPRING_EQUINOX* getSpringData() const { return until(spring.eTime, spring); }
  const G2C_CHILDREN_DAY* getTWChildrenData() const { return until(children.eTime, children); }
  int getGameWin() const { return game.win; }                               // 1: the last card game counts as won
  static int64_t nextCardGame(const CardGames& games, const char* record);  // from when on it may begin
  const G2C_FESTIVAL_SINGLEDAY* getActInfo() const { return until(singlesDay.endTime, singlesDay); }
  const G2C_FESTIVAL_SINGLEDAY_RANK& getRankList() const { return loveRank; }
  const G2C_FESTIVAL_HALLOWEEN* getHalloweenInfo() const { return until(halloween.endTime, halloween); }

  const G2C_FESTIVAL_MIDAUTUMN* getMidAutumnInfo() const {
    return whileTold(midAutumn.endTime, !midAutumn.info.empty(), midAutumn);
  }
  const G2C_FESTIVAL_NATIONALDAY* getNationalDayInfo() const { return until(nationalDay.endTime, nationalDay); }
  const G2C_FESTIVAL_NEWYEAR* getNewYearInfo() const { return until(newYear.etime, newYear); }
  const G2C_FESTIVAL_SPRING* getSpringFestivalInfo() const { return until(springFestival.etime, springFestival); }
  const G2C_FESTIVAL_MONEY_TREE* getMoneyTreeInfo() const {
    return whileTold(moneyTree.end, moneyTree.totalGold > 0, moneyTree);
  }

  G2C_FESTIVAL_CHRISTMAS christmas;
  G2C_FESTIVAL_MIDAUTUMN midAutumn;
  G2C_FESTIVAL_NATIONALDAY nationalDay;
  G2C_FESTIVAL_NEWYEAR newYear;
  G2C_FESTIVAL_SPRING springFestival;
  G2C_FESTIVAL_MONEY_TREE moneyTree;
  G2C_SPRING_EQUINOX spring;
  G2C_CHILDREN_DAY children;
  G2C_FESTIVAL_CARD_RES game;
  G2C_FESTIVAL_SINGLEDAY singlesDay;
  G2C_FESTIVAL_SINGLEDAY_RANK loveRank;
  G2C_FESTIVAL_HALLOWEEN halloween;
  G2C_FESTIVAL_HALLOWEEN_PET foundPets;

 private:
  // Not every server says when a festival ends: then it lasts while there is something to show.
  template <class Record>
  static const Record* whileTold(int64_t end, bool hasAny, const Record& record) {
    return end ? until(end, record) : hasAny ? &record : nullptr;
  }
  template <class Record>
  static const Record* until(int64_t end, const Record& record) {
    return GetServerTime() <= end ? &record : nullptr;
  }
};
