#pragma once

// The gear of the companion spirit and of mounts: one family, with settings of its own for either kind.

#include <array>
#include <map>
#include <string_view>
#include <vector>

#include "rules/ItemConfig.h"
#include "rules/equip/EquipRules.h"

enum class MagicKind { Fairy = 1, Ride = 2 };

// Weapon, clothes, helmet and shoes, as every screen shows them.
using MagicSlots = std::array<opItemType, 4>;
constexpr MagicSlots slotsOf(MagicKind kind) {
  return kind == MagicKind::Fairy
             ? MagicSlots{ITEM_TYPE_FAIRY_WEAPON, ITEM_TYPE_FAIRY_CLOTH, ITEM_TYPE_FAIRY_CAP, ITEM_TYPE_FAIRY_SHOE}
             : MagicSlots{ITEM_TYPE_RIDE_WEAPON, ITEM_TYPE_RIDE_CLOTH, ITEM_TYPE_RIDE_CAP, ITEM_TYPE_RIDE_SHOE};
}

// --- draws: a piece by chance, for powder or diamonds

struct MagicDraw {
  int entryId = 0, weight = 1;
  FIELDS(entryId, weight)
};
std::vector<MagicDraw> magicDraws(MagicKind kind);

struct opFairyExchangeConfig {
  static constexpr int needPowder = 200, needRMB = 15;  // for one draw, of either kind
};
struct MagicPrice {
  int powder = 0, diamonds = 0;
};
constexpr std::string_view offerOf(MagicKind kind) { return kind == MagicKind::Fairy ? "JLZB" : "ZQZB"; }
// A fifth less in the week of the offer; powder buys gear of spirits at its full price even then.
constexpr MagicPrice drawPrice(MagicKind kind, bool offer) {
  constexpr MagicPrice FULL{opFairyExchangeConfig::needPowder, opFairyExchangeConfig::needRMB};
  constexpr auto lowered = [](int price) { return (price * 4 + 4) / 5; };
  if (!offer) return FULL;
  return {kind == MagicKind::Ride ? lowered(FULL.powder) : FULL.powder, lowered(FULL.diamonds)};
}

// --- splitting: most of what was spent on the pieces comes back

inline constexpr int SPLIT_DIAMONDS = 2;  // for each piece

struct SplitRefund {
  int64_t coins = 0;
  std::map<int, int> materials;
  int powder = 0;
  SplitRefund& operator+=(const SplitRefund& more);
};
SplitRefund splitRefund(const EquipRules& rules, const std::vector<EquipPiece>& pieces);
