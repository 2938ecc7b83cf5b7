/*
 * Tells prizes outside the window of the game that gave them, and reports them to the server as
 * read. Few different things get a tip each; more are put into one list, which waits in a handler
 * of the fight system.
 */
#include "game/logic/ui/Luck/Won.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Item/ManyPrizes.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Luck.h"

void tellWon(const Prize& prize) {
  tip("ITEM_GAIN_TIPS", thingName(prize.entry), prize.count);
  Send<C2G_LUCK_READ>();
}

void tellWon(const std::vector<Prize>& prizes) {
  constexpr size_t LINES = 3;  // of five: what a pet leaves that he has already takes some, too
  const std::vector<Prize> things = summedUp(prizes);
  if (things.size() <= LINES) {
    for (const Prize& prize : things) tellWon(prize);
    return;
  }
  // The handler keeps its own copy of the things, as it may run after this call has returned.
  FightSystem::getInstance().addEndFightHandler({[things] {
    tellManyPrizes(things);
    Send<C2G_LUCK_READ>();
  }});
}

void tellDiamonds(const char* textKey, int diamonds) {
  tip(textKey, diamonds);
  Send<C2G_LUCK_READ>();
}
