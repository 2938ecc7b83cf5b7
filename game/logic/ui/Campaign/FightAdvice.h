#pragma once

// A way in which the campaign's lineup could be stronger, and the window that helps.
struct FightAdvice {
  const char* textKey;
  const char* window;
  bool (*isNeeded)(int camLevel);  // the level that the fight asks for; 0: none
  void (*go)();
};
const FightAdvice* findFightAdvice(int camLevel);  // the first that is needed; nothing for a lineup as good as can be
