#include "realm/Pause.h"

#include "realm/Realm.h"
#include "realm/fight/Fight.h"
#include "realm/people/Gone.h"

namespace realm {
namespace {

struct LastPlayed {
  static constexpr auto NAME = "lastPlayed";
  int64_t time = 0;
  FIELDS(time)
};

const Beat PLAYS(+[](Session& session) {
  constexpr int64_t EVERY = 60;  // seconds: each change is written to the disk
  const int64_t now = session.realm.now();
  if (session.realm.knowsTime() && lastPlayed(session.realm) / EVERY != now / EVERY) lastPlayed(session.realm) = now;
});
// The time is noted as a player leaves, too: else each start would give back up to a minute.
const Farewell LEAVES(+[](Session& session) {
  if (session.realm.isAwake && session.realm.knowsTime()) lastPlayed(session.realm) = session.realm.now();
});

void goOn(Realm& realm, int64_t since) {
  const int64_t now = realm.now();
  if (since && since < now) {
    const Pause pause{since, now - since};
    // First of all: what they were begun for may end as soon as anybody looks.
    realm.run("battles before a pause", [&] { endFightsIn(realm, pause); });
    for (const auto part : Paused::all()) realm.run("pause", [&] { part(realm, pause); });
  }
  lastPlayed(realm) = now;  // or the same pause counts again when the realm ends before its next beat
}

}  // namespace

int64_t& lastPlayed(Realm& realm) { return realm.common().part<LastPlayed>().time; }

std::vector<void (*)(Realm&, const Pause&)>& Paused::all() {
  static std::vector<void (*)(Realm&, const Pause&)> parts;
  return parts;
}

// Until somebody plays, all that has passed counts as one pause.
void awake(Realm& realm) {
  constexpr int64_t A_NAP = 60;  // seconds; it beats once in each
  if (!realm.knowsTime()) return;
  const int64_t now = realm.now(), since = std::exchange(realm.awakeAt, now);
  if (realm.isAwake && now - since > A_NAP)
    goOn(realm, since ? since : lastPlayed(realm));  // 0: it began in a wrong year
}

void beginToPlay(Realm& realm) {
  if (std::exchange(realm.isAwake, true)) return;
  letGo(realm);
  if (realm.knowsTime()) goOn(realm, lastPlayed(realm));
}

}  // namespace realm
