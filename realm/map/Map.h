#pragma once

#include "realm/Realm.h"

namespace realm {

void sendPeople(Session& session);  // who stand on the hero's map, and what they do

}  // namespace realm
