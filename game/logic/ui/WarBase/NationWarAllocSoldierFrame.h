#pragma once

#include <optional>

#include "engine/core/Handler.h"
#include "game/net/NationWar.h"

// How many soldiers of the war base to send, `maxCount` at most, to a queue on the map or just away. Called with at
// least one.
void showNationWarAllocSoldierFrame(int maxCount, engine::Handler<int> sureCallBack,
                                    std::optional<WarPoint> aimPoint = {});
