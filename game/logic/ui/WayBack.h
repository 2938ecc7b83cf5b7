#pragma once

#include "engine/gui/Control.h"

// What the phone's key back does: it presses what leads back from the foremost window. Where nothing does, the player
// is asked whether to leave the game.
void goBack();
bool goBackBy(engine::Control& button);  // presses it, if it is one that leads back
void askToLeave();
