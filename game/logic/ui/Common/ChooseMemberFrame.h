#pragma once

#include <cstdint>

#include "engine/core/Handler.h"

struct PersonRecord;

enum ChooseFrom : int { CHOOSE_FRIEND = 1, CHOOSE_LEGION_MEMBER = 2 };

// Has the player choose another one, whose id goes to the callback. What the button beside each says is a key.
using ChooseTitle = const char* (*)(const PersonRecord& player);
inline constexpr ChooseTitle CHOOSE = [](const PersonRecord&) { return "UNION_WAR_BUTTON9"; };
void showChooseMemberFrame(ChooseFrom type, engine::Handler<int64_t> callback, ChooseTitle title = CHOOSE);
