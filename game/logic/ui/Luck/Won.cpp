#include "game/logic/ui/Luck/Won.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Luck.h"

void tellWon(const Prize& prize) {
  const PetTemplate* pet = PetSystem::getInstance().config(prize.entry);
  tip("ITEM_GAIN_TIPS", pet ? pet->Name : ItemSystem::getInstance().getItemName(prize.entry), prize.count);
  Send<C2G_LUCK_READ>();
}

void tellDiamonds(const char* textKey, int diamonds) {
  tip(textKey, diamonds);
  Send<C2G_LUCK_READ>();
}
