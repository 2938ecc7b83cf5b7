#include "realm/people/Gone.h"

#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

struct ClosedAccounts {
  static constexpr auto NAME = "closedAccounts";
  std::vector<std::string> names;
  FIELDS(names)
};

// Unless the host has put the hero back.
bool isClosed(Realm& realm, const std::string& name) {
  const bool isBack = realm.accounts().contains(name) && !realm.account(name).part<Hero>().name.empty();
  return !isBack && contains(realm.common().part<ClosedAccounts>().names, name);
}

}  // namespace

std::vector<std::function<void(Account&, const LetsGo::IsGone&)>>& LetsGo::all() {
  static std::vector<std::function<void(Account&, const IsGone&)>> parts;
  return parts;
}

void letGo(Realm& realm) {
  const auto isGone = [&realm](int64_t hero) { return hero && !livesHere(hero) && !isPlayer(realm, hero); };
  for (auto& [name, account] : realm.accounts())
    for (const auto& part : LetsGo::all()) realm.run("letting go", [&] { part(account, isGone); });
}

void closeAccount(Realm& realm, const std::string& name) {
  auto& closed = realm.common().part<ClosedAccounts>().names;
  if (!contains(closed, name)) closed.push_back(name);  // it comes back when a contest still writes to him
}

std::string accountBehind(Realm& realm, std::string name) {
  const bool hasClosed = realm.accounts().contains("") && realm.common().has(ClosedAccounts::NAME);
  if (!hasClosed) return name;  // whoever only looks at the login changes nothing here
  while (isClosed(realm, name)) name += " (anew)";
  return name;
}

}  // namespace realm
