#include "game/logic/ui/Luck/Won.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"

void tellWon(const Prize& prize) {
  const PetTemplate* pet = PetSystem::getInstance().config(prize.entry);
  tip("ITEM_GAIN_TIPS", pet ? pet->Name : ItemSystem::getInstance().getItemName(prize.entry), prize.count);
}
