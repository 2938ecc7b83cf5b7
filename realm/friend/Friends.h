#pragma once

#include "game/net/Chat.h"
#include "realm/people/People.h"

namespace realm {

bool isFriend(Session& session, int64_t id);
int friendShipWith(Session& session, int64_t id);  // 0: with nobody whom the hero knows
// What somebody else is to a hero: one to whom he has never written a word, one whom he has answered, or a friend.
enum Closeness { STRANGER, ANSWERED, FRIEND };
Closeness closenessOf(Realm& realm, int64_t hero, int64_t other);
bool befriend(Session& session, int64_t id);  // unless he has as many as he may
void unfriend(Session& session, int64_t id);
bool isBlocked(Session& session, int64_t id);                // the hero does not want to hear him
bool refuseBlocked(Session& session, const Person& person);  // true, and the hero is told, when he has blocked him
bool isBlockedBy(Session& session, int64_t id);              // the other way round
// Somebody who lives here, is there just now, and fits: he may ask the hero something, who has not blocked him. 0:
// there is nobody.
int64_t anyAsker(Session& session, const std::function<bool(const Person&)>& fits,
                 std::source_location drawn = std::source_location::current());

// Tells the hero's new name to all who talk with him: voice messages find their reader by name, and the old one may be
// somebody else's soon.
void tellNewName(Session& session);
// Writes to another player, or to somebody who lives here and answers once he is there. False, and the hero is told,
// when he has blocked that reader.
bool writeTo(Session& session, const Person& reader, const ChatLine& line);

}  // namespace realm
