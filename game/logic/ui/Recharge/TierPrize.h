#pragma once

#include "game/logic/ui/kit/NamedIcon.h"

// A material's name lies across the foot of its icon, and the count above it.
struct TierPrize final : NamedIcon {
  using NamedIcon::NamedIcon;
  void show(const Prize& prize) {
    constexpr float FOOT = 22, STEP = 25;
    NamedIcon::show(prize);
    Control &name = *child("name"), &count = *child("count");
    name.setPos(0, h() - FOOT);
    name.setSize(w(), FOOT);
    showMaterialName(name, prize.entry);  // in letters that fit
    count.setPos(count.x(), h() - FOOT - (name.title().empty() ? 0 : STEP));
  }
};
