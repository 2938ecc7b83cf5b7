/*
 * Declares what carries out a developer's order for a session.
 */
#pragma once

#include "realm/Realm.h"

namespace realm {

void obey(Session& session, const std::string& command);

}  // namespace realm
