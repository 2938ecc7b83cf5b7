#pragma once

#include "engine/core/Handler.h"
#include "rules/NationWar.h"

// Has the player form a queue of the nation war. One of both is called as the editor closes: with what he has chosen,
// where the first place is never empty, or when he has gone back.
void openEmbattleFrame(engine::Handler<const WarOrder&> confirmCallback, engine::Handler<> returnCallback = {});
