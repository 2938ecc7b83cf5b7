#pragma once

#include "launch/framework/Fields.h"
#include "rules/Bonus.h"
#include "rules/equip/EquipBuild.h"

struct ItemAttribute {
  int32_t key = 0, value = 0;
  FIELDS(key, value)
};

// One stack or piece that the hero owns.
struct ItemRecord {
  int64_t id = 0;
  int32_t entry = 0, count = 1;
  int32_t statue = 0, source = 0;      // 1 and 2 are bound; where it came from
  int64_t deadline_time = 0;           // 0: never
  int32_t store = 0, equip_owner = 0;  // 4: worn by that pet, 7: by that companion spirit, 8: by mounts
  int32_t enhance_level = 1, equip_star = 0, equip_quality = 0, equip_score = 0;
  bool take_effect = false;  // not identified yet
  std::vector<ItemAttribute> attributes;
  std::vector<int32_t> gems;  // by socket: the entry of the gem in it, 0 for an empty one
  EquipBuild equip_build;     // of legend gear
  // What follows from that, where a server works it out itself: the base values, and the extra words by their slots.
  std::vector<Bonus> fixed_value;
  std::vector<RolledWord> append_value;
  FIELDS(id, entry, count, statue, source, deadline_time, store, equip_owner, enhance_level, equip_star, equip_quality,
         equip_score, take_effect, attributes, gems, equip_build, fixed_value, append_value)

  bool isBound() const { return statue == 1 || statue == 2; }
  EquipPiece piece() const { return {entry, enhance_level, equip_star, equip_build, gems}; }
  bool isWorn() const { return store == WORN_BY_PET || store == WORN_BY_FAIRY || store == WORN_BY_RIDE; }
  static constexpr int WORN_BY_PET = 4, WORN_BY_FAIRY = 7, WORN_BY_RIDE = 8, FROM_MARKET = 1;
};
