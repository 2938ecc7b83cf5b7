#pragma once

#include "rules/Prize.h"

// The price of a slot for a skill. A table may leave out the item, which is ANY_SLOT then, or the count, which is 0
// then.
struct SlotPrice : Prize {
  void read(const engine::Value& list) {
    constexpr int ANY_SLOT = 40001;
    if (list.items().empty()) return;
    const size_t first = list[0].isText() ? 1 : 0;
    entry = int32_t(list[first].whole(ANY_SLOT));
    count = int32_t(list[first + 1].whole());
  }
};
