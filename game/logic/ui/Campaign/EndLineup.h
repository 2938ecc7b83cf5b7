#pragma once

// A fight begins: whoever still chooses comes back to where he has waited for it, not to his choice.
void endLineup();
