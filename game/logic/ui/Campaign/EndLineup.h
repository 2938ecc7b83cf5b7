#pragma once

// Closes the lineup windows as a fight begins: a player who was still choosing comes back to where he has waited for
// the fight, not to his choice.
void endLineup();
