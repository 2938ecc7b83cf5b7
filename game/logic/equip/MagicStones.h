#pragma once

#include <optional>
#include <vector>

#include "game/logic/item/ItemSystem.h"
#include "rules/MagicStone.h"

struct MagicStoneLevels {
  std::vector<int32_t> allLevel;  // by room
};
inline constexpr Event<MagicStoneLevels> MAGIC_STONE_LEVEL_UPDATE{"MAGIC_STONE_LEVEL_UPDATE"};
inline constexpr Event<NoArgs> GEM_POWER_VALUE_UPDATE{"GEM_POWER_VALUE_UPDATE"};

// The hero's magic stones, and the rooms in which they ripen.
class MagicStones : public OfAccount<MagicStones> {
 public:
  const MagicStoneTables& tables() const { return tables_; }

  static void ask();  // MAGIC_STONE_LEVEL_UPDATE follows
  const std::optional<std::vector<int32_t>>& getGemLevelInfo() const { return levels_; }  // nothing before an answer
  int levelOf(int room) const;                                                            // 0 before
  int GetGemValue() const { return energy_; }

  std::vector<Item*> stonesOf(int room) const;  // in the order of its list, of each kind the best first
  const Item* bestOf(int entry) const;          // nothing: the hero has none of that kind
  bool isAwake(const Item& stone) const;        // else its effect waits for an item
  bool hasAwake(int room) const;                // any that could be set into a pet
  int unlockItem(const Item& stone) const;      // 0: none
  std::string GetShortTips(const Item& stone) const;

  void wake(int unlockItem);  // with that item, which is used once, whoever has waited for it

  void receive(std::vector<int32_t> levels);
  void receiveEnergy(int energy);

 private:
  MagicStoneTables tables_;
  std::optional<std::vector<int32_t>> levels_;
  int energy_ = 0;
  int64_t used_ = 0;  // the last item that woke a stone
};
