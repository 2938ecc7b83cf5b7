#pragma once

#include <cstdint>

#include "engine/core/Handler.h"

enum ChooseFrom : int { CHOOSE_FRIEND = 1, CHOOSE_LEGION_MEMBER = 2 };

// Has the player choose another one, whose id goes to the callback.
void showChooseMemberFrame(ChooseFrom type, engine::Handler<int64_t> callback);
