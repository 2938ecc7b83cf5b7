#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "realm/Realm.h"

namespace realm {

// Whom the host of a realm lets in.
std::string newInvitation();                                // signs that nobody takes for one another
std::string invitationIn(std::string_view typed);           // whatever blanks and capital letters a friend has added
std::vector<std::string> outIn(std::string_view settings);  // who has a line there: heroes and addresses

bool isInvited(Session& session);
// Whether the host has put out the player with that account: he named the hero, the player's address, or the one from
// which the hero was begun.
bool isOut(Session& session, Account& account);
bool isPutOut(Realm& realm, int64_t hero);  // wherever he comes from
void noteOrigin(Session& session);          // a hero begins
void putOut(Realm& realm);                  // whoever is there, and may be no more
std::vector<Session*> here(Realm& realm);   // who play, and who wait for it

}  // namespace realm
