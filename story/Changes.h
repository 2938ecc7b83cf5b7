#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>

#include "engine/core/Value.h"

namespace story {

// The fields that were there and are gone, or tell something else now: "/sample/mail/mails".
std::set<std::string> changes(const engine::Value& then, const engine::Value& now);

// What an account keeps that can be won, paid for or lost, beside what lies in its bag: levels, experience, points,
// soldiers, supplies. They are known by their names, wherever they stand, and summed up in lists:
// "warBase/base/soldier".
std::map<std::string, int64_t> stocks(const engine::Value& account);

}  // namespace story
