#pragma once

#include <cstdint>

#include "engine/core/Handler.h"

struct PersonRecord;

enum ChooseFrom : int { CHOOSE_FRIEND = 1, CHOOSE_LEGION_MEMBER = 2 };

// What the button beside a player says, by its key, and whether the choice is known to be refused.
struct ChooseLabel {
  const char* title = "UNION_WAR_BUTTON9";
  bool isGrey = false;
};

using ChooseTitle = ChooseLabel (*)(const PersonRecord& player);
inline constexpr ChooseTitle CHOOSE = [](const PersonRecord&) { return ChooseLabel(); };
// The list goes as soon as there is nothing to choose for any more, because the hero's team has changed.
using MayChoose = bool (*)();
inline constexpr MayChoose ALWAYS = [] { return true; };
// Has the player choose a friend, or a member of his legion, whose id goes to the callback.
void showChooseMemberFrame(ChooseFrom type, engine::Handler<int64_t> callback, ChooseTitle title = CHOOSE,
                           MayChoose mayChoose = ALWAYS);
