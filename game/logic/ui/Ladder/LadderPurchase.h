#pragma once

bool mayBuyLadderChallenges();  // from some VIP level on

// Buys so many challenges for diamonds. False, and the player knows why, when he may not or cannot.
bool buyLadderChallenges(int count);
