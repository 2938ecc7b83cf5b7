#pragma once

#include "realm/chat/Chat.h"

namespace realm {

bool sayInGroup(Session& session, int group, const ChatLine& line);  // false: the hero is not in it

}  // namespace realm
