#pragma once

#include "engine/core/Handler.h"

// A pet that a draw has brought, with a cheer; one that the hero had already leaves its charm. `closed` is called once
// the player has seen enough.
void showActivityLottoPetFrame(int pet, bool isKnown, engine::Handler<> closed = {});
