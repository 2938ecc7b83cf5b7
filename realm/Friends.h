#pragma once

#include "game/net/Chat.h"
#include "realm/People.h"

namespace realm {

bool isFriend(Session& session, int64_t id);
void befriend(Session& session, int64_t id);
void unfriend(Session& session, int64_t id);

void writeTo(Session& session, const Person& reader, const ChatLine& line);  // he answers if he is there

}  // namespace realm
