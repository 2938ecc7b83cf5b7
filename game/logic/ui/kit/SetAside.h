#pragma once

// Whether a battle or a story hides windows for a while just now, or brings them back. What the player has chosen in
// them stays: `if (!isSetAside()) choose(0);`
bool isSetAside();
