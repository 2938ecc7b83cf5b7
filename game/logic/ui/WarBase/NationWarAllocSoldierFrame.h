#pragma once

#include <optional>

#include "engine/core/Handler.h"
#include "game/net/NationWar.h"

// How many soldiers of the war base to send, `maxCount` at most, to a queue on the map or just away. Called with at
// least one. Only for a march does the window have room for what that costs.
enum class AllocSoldiers { Plainly = 1, ForMarch = 2 };
void showNationWarAllocSoldierFrame(AllocSoldiers showType, int maxCount, engine::Handler<int> sureCallBack,
                                    std::optional<WarPoint> aimPoint = {});
