/*
 * Looks up what an open word of a text stands for and reads the hero's property at each call, so a
 * new name or level shows the next time.
 */
#include "game/logic/task/TaskExecutor.h"

#include <map>

#include "engine/core/Find.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/role/Hero.h"

std::string executeGetReplaceWord(const std::string& word) {
  static const std::map<std::string, std::string (*)()> WORDS{
      {"hero", [] { return GetHeroProperty(HERO_NAME); }},
      {"legion", [] { return GetHeroProperty(HERO_LEGION_NAME); }},
      {"level", [] { return std::to_string(GetHeroProperty(HERO_LEVEL)); }},
  };
  // The table holds functions, not texts: it is built once, yet nothing in it grows old.
  const auto* found = engine::valueAt(WORDS, word);
  return found ? (*found)() : word;
}
