#include "game/logic/ui/Fairy/PearlWords.h"

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"

std::string pearlChoices(int pearl, int level) {
  const FairySystem& system = FairySystem::getInstance();
  const FairyTables& tables = system.tables();
  std::string text;
  if (const FairyPearlConfig* asleep = valueAt(tables.pearls, pearl, 0))
    for (const PearlWords& choice : asleep->attriLib)
      for (int word : choice.words())
        if (const FairyPearlWordConfig* config = valueAt(tables.pearlWords, word))
          text += (text.empty() ? "" : "#br") + system.getPearlPropertyName(word) +
                  Localize_cns("PEARL_TEXT24", level ? system.pearlValueText(pearl, level, word, config->best())
                                                     : numberText(config->best() * config->base, PEARL_DIGITS));
  return text;
}

void onPearlCost(const CostTile& cost, Point at, std::vector<std::string> back) {
  cost.isEnough() ? showItemHint(cost.entry(), at) : showHowToGet(cost.entry(), 0, std::move(back));
}
