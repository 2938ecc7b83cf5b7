#pragma once

#include "realm/people/People.h"

namespace realm {

std::vector<const Person*> matesOf(Session& session);  // who are in a team with the hero

}  // namespace realm
