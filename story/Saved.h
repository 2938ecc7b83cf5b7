#pragma once

#include <string>

namespace realm {
class Realm;
}

namespace story {

// Writes the realm into a file, without the keys of its accounts: whoever comes first with the name of an account then
// has its hero.
bool saveRealm(const realm::Realm& realm, const std::string& file);

}  // namespace story
