#include "realm/people/Gone.h"

#include "realm/people/Heroes.h"

namespace realm {

std::vector<std::function<void(Account&, const LetsGo::IsGone&)>>& LetsGo::all() {
  static std::vector<std::function<void(Account&, const IsGone&)>> parts;
  return parts;
}

void letGo(Realm& realm) {
  const auto isGone = [&realm](int64_t hero) { return hero && !livesHere(hero) && !isPlayer(realm, hero); };
  for (auto& [name, account] : realm.accounts())
    for (const auto& part : LetsGo::all()) realm.run("letting go", [&] { part(account, isGone); });
}

}  // namespace realm
