#pragma once

#include "game/logic/ui/kit/NamedIcon.h"

// A material's name lies across the foot of its icon, and the count above it.
struct TierPrize final : NamedIcon {
  using NamedIcon::NamedIcon;
  void show(const Prize& prize) {
    constexpr float FOOT = 22;
    NamedIcon::show(prize);
    Control& name = *child("name");
    name.setPos(0, h() - FOOT);
    name.setSize(w(), FOOT);
    showMaterialName(name, prize.entry);  // in letters that fit
    placeCount(*this, name);
  }
};
