#pragma once

#include "realm/luck/Luck.h"
#include "realm/role/Hero.h"

namespace realm {

// How often the player has drawn today, in a game whose record counts all draws and not the free ones alone.
inline int drawsToday(Session& session, const LuckGame& game) {
  freeDraws(session, game);  // a new day begins with none
  return int(session.part<Hero>().saveRecord[game.record].whole());
}

}  // namespace realm
