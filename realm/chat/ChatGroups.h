#pragma once

#include "realm/chat/Chat.h"

namespace realm {

void sayInGroup(Session& session, int group, const ChatLine& line);

}  // namespace realm
