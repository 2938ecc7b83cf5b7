#include <algorithm>

#include "game/net/Honour.h"
#include "realm/people/People.h"

namespace realm {
namespace {

const Answer LIST(+[](Session& session, const C2G_HONOUR_LIST&) {
  G2C_HONOUR_LIST list;
  for (const auto& [id, person] : residents(session.realm))
    if (person.honour)
      list.bearers.push_back({.roleId = id,
                              .roleName = person.roleName,
                              .body = person.body,
                              .level = person.level,
                              .honour = person.honour});
  std::ranges::stable_sort(list.bearers, std::greater(), &HonourBearer::level);
  session.send(list);
});

}  // namespace
}  // namespace realm
