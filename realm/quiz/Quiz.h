#pragma once

#include "realm/Realm.h"

namespace realm {

void beginQuiz(Realm& realm);  // now, whatever the calendar says

}  // namespace realm
