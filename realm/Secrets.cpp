#include "realm/Secrets.h"

#include "realm/Corrected.h"
#include "realm/Realm.h"

namespace realm {
namespace {

struct Secrets {
  static constexpr auto NAME = "luck";
  bool isSecret = false;      // a host who has given the file away says so here
  std::vector<Secret> drawn;  // the latest last
  FIELDS(isSecret, drawn)
};

}  // namespace

void keepSecret(Realm& realm) {
  if (!realm.isServed) return;
  Secrets& own = realm.common().part<Secrets>();
  if (!std::exchange(own.isSecret, true) || own.drawn.empty() || own.drawn.back().key.empty())
    own.drawn.push_back({newSecret(), std::max(realm.now(), Realm::earliest)});
  if (realm.knowsTime())
    for (Secret& secret : own.drawn) noLater(secret.since, realm.now());  // the clock may have been ahead
  realm.secrets = own.drawn;
}

}  // namespace realm
