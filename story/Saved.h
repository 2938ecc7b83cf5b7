#pragma once

#include <string>

namespace realm {
class Realm;
}

namespace story {

// Whoever comes next with the name of one of its accounts has that hero.
bool saveRealm(const realm::Realm& realm, const std::string& file);

}  // namespace story
