#pragma once

// What the phone's key back does: it presses what leads back from the foremost window. Where nothing does, the player
// is asked whether to leave the game.
void goBack();
void askToLeave();
