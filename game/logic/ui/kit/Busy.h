#pragma once

// Something lies open over the map, or the player is asked something that a battle would end. What the client does by
// itself rests meanwhile: it begins no battle, and pays nothing. Whoever touches nothing for two minutes only looks on.
bool isPlayerBusy();

// No battle or story runs, nothing stands there that the player has to read, and nothing else is celebrated: words
// would lie on words.
bool mayCelebrate();
