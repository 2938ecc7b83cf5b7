#pragma once

// Has the player name a member of his legion for that place among its five elite fighters, or take one away.
void setPosAndShow(bool global, int pos);
