#pragma once

#include "realm/Realm.h"

namespace realm {

bool isFuncOpen(Session& session, const std::string& function);  // true for one without a rule

}  // namespace realm
