#pragma once

#include <optional>
#include <vector>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"

struct MagicStoneLevels {
  std::vector<int32_t> allLevel;  // by room
};
inline constexpr Event<MagicStoneLevels> MAGIC_STONE_LEVEL_UPDATE{"MAGIC_STONE_LEVEL_UPDATE"};

// The rooms of the hero's magic stones.
class MagicStones : public OfAccount<MagicStones> {
 public:
  static void ask();  // MAGIC_STONE_LEVEL_UPDATE follows
  const std::optional<std::vector<int32_t>>& getGemLevelInfo() const { return levels_; }  // nothing before an answer
  void receive(std::vector<int32_t> levels);

 private:
  std::optional<std::vector<int32_t>> levels_;
};
