#pragma once

#include "rules/Prize.h"

// Of a slot for a skill: without an item it takes that one, without a count none of it.
struct SlotPrice : Prize {
  void read(const engine::Value& list) {
    constexpr int ANY_SLOT = 40001;
    if (list.items().empty()) return;
    const size_t first = list[0].isText() ? 1 : 0;
    entry = int32_t(list[first].whole(ANY_SLOT));
    count = int32_t(list[first + 1].whole());
  }
};
