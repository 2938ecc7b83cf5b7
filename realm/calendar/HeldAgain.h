#pragma once

#include <optional>
#include <string>

#include "realm/Realm.h"

namespace realm {

// While the clock is ahead, contests begin too early, and may be over before it is put right. Then they are held again
// in their own time, with all who had signed up: each is kept for some days as it was before it began. But the clock
// may also be late only now, so a contest stands still while it `mayBeLate`.

// Comes before anything is decided in a contest, and again on its second evening. `which` tells it from all others.
void keepBefore(Realm& realm, std::string_view which, int64_t begins, const void* contest, const FieldType& type);
template <class Contest>
void keepBefore(Realm& realm, std::string_view which, int64_t begins, const Contest& contest) {
  keepBefore(realm, which, begins, &contest, fieldType<Contest>);
}
// How a contest was that has begun too early; nothing: it has not. Whoever plays hears of its beginning once more.
std::optional<engine::Value> beforeItsTime(Realm& realm, std::string_view which);

}  // namespace realm
