#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "realm/Realm.h"

namespace realm {

// Whom the host of a realm lets in.
std::vector<std::string> outIn(std::string_view settings);  // who has a line there: heroes and addresses

bool isOut(Session& session);              // for good, with all heroes that were begun at an address named there
void noteOrigin(Session& session);         // a hero begins
void putOut(Realm& realm);                 // whoever is there, and may be no more
std::vector<Session*> here(Realm& realm);  // who play, and who wait for it

}  // namespace realm
