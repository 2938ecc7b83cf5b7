#pragma once

#include <functional>
#include <vector>

#include "realm/Account.h"

namespace realm {

class Realm;

// Registers what a part keeps no longer of a hero of whom the host has got rid: his words, and places that others could
// have. All else with his number stays, for much of it is theirs, too: there one meets a nobody (`Found`).
class LetsGo {
 public:
  using IsGone = std::function<bool(int64_t hero)>;
  template <class Part>
  explicit LetsGo(void (*part)(Part&, const IsGone&)) {
    all().push_back([part](Account& account, const IsGone& isGone) {
      if (account.has(Part::NAME)) part(account.part<Part>(), isGone);
    });
  }
  static std::vector<std::function<void(Account&, const IsGone&)>>& all();
};

// Heroes go only while the realm is off: so it is done once, before anybody plays there, or begins a hero.
void letGo(Realm& realm);

// A hero's number follows from the name of his account, so nobody begins anew in that of one who is gone: contests
// would pay him what that one has won, and old lists name him in his place. Whoever logs in with such a name has
// another account, and never notices.
void closeAccount(Realm& realm, const std::string& name);
std::string accountBehind(Realm& realm, std::string name);

}  // namespace realm
