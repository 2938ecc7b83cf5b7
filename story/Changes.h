#pragma once

#include <set>
#include <string>

#include "engine/core/Value.h"

namespace story {

// The fields that were there and are gone, or tell something else now: "/sample/mail/mails".
std::set<std::string> changes(const engine::Value& then, const engine::Value& now);

}  // namespace story
