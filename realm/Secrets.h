#pragma once

namespace realm {

class Realm;

// Called when a hero comes to play: the luck of a served realm hangs on a secret from then on. A start alone draws
// none, for that would be something new to save, and accounts that cannot be read just now would make room for it.
void keepSecret(Realm& realm);

}  // namespace realm
