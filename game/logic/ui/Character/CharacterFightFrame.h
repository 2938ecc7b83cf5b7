#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/logic/ui/BaseWnd.h"

enum powerXPFlag { POWER_PLAIN = 0, POWER_CRITICAL, POWER_NOT_SHOW };

// What a blow did to somebody.
struct CombatInfo {
  std::string Type = "hp";  // or a word alone: "dodge", "absorb", "immunize"
  int64_t point = 0;
  bool loss = true, crit = false;
  powerXPFlag flag = POWER_PLAIN;
  std::string word;  // beside the number
};

// Numbers and words that pop up over a fighter, rise and shrink away. Up to nine stand side by side.
class CharacterFightFrame : public BaseWnd {
 public:
  enum class Facing { None, Left, Right };
  void showCombatInfo(const CombatInfo& info, Facing facing = Facing::None);

 protected:
  void onLoad() override;

 private:
  struct Place {
    Ref<Control> number;
    double freeAt = 0;
  };
  void fly(const std::string& digits, const std::string& number, const std::string& word, Facing facing);
  std::array<Place, 9> places;
  int counter = 0;
};
