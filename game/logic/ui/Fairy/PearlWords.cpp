/*
 * Lists in one rich text what a pearl can turn out to bear, a line for each word with its best
 * value.
 */
#include "game/logic/ui/Fairy/PearlWords.h"

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"

std::string pearlChoices(int pearl, int level) {
  const FairySystem& system = FairySystem::getInstance();
  const FairyTables& tables = system.tables();
  std::string text;
  // The words come from the row with second key 0, whatever level is asked for. An unknown pearl
  // gives an empty text, and a word without a row is left out. Level 0 shows best times base;
  // other levels leave the figure to pearlValueText.
  if (const FairyPearlConfig* asleep = valueAt(tables.pearls, pearl, 0))
    for (const PearlWords& choice : asleep->attriLib)
      for (int word : choice.words())
        if (const FairyPearlWordConfig* config = valueAt(tables.pearlWords, word))
          text += (text.empty() ? "" : "#br") + system.getPearlPropertyName(word) +
                  Localize_cns("PEARL_TEXT24", level ? system.pearlValueText(pearl, level, word, config->best())
                                                     : numberText(config->best() * config->base, PEARL_DIGITS));
  return text;
}
