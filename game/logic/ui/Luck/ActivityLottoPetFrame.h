#pragma once

#include "engine/core/Handler.h"

// A pet that joins the hero, with a cheer; one that he had already leaves its charm. `closed` is called once the player
// has seen enough.
void showActivityLottoPetFrame(int pet, bool isKnown, engine::Handler<> closed = {});
void showDrawnPet(int pet, engine::Handler<> closed = {});  // of a game of luck: the player has read its result
