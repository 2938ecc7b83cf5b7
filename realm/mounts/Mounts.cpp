/*
 * Gives the hero his mounts and wings by his level, and keeps only the one he has chosen to ride.
 * Since what he owns is worked out anew from the level each time, nothing has to be stored when he
 * gains a mount. A beat compares his level with the last one known to tell him of new ones, and
 * the gift adds their values to his gear.
 */
#include "realm/mounts/Mounts.h"

#include <utility>

#include "game/net/Mounts.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Gifts.h"
#include "realm/magicEquip/MagicEquip.h"
#include "realm/role/Hero.h"
#include "rules/Mounts.h"
#include "rules/Wings.h"

namespace realm {
namespace {

// The mounts themselves follow from the hero's level.
struct Mounts {
  static constexpr auto NAME = "mounts";
  int32_t curUse = 0;
  FIELDS(curUse)
};

bool hasMount(Session& session, int id) { return contains(mountsAt(session.part<Hero>().level), id); }

void sendMounts(Session& session) { session.send(G2C_RIDE_INFO{session.part<Mounts>().curUse}); }
const Welcome GREET(&sendMounts);
const Asked<C2G_PET_TRAIN_PRIZE> MOUNTS(&sendMounts);

const Answer USE(+[](Session& session, const C2G_RIDE_USE& message) {
  // An id of 0 passes without a check, for it means to dismount.
  if (message.id && !hasMount(session, message.id)) return;
  session.part<Mounts>().curUse = message.id;
  sendMounts(session);
});

const Answer PUT_ON(+[](Session& session, const C2G_RIDE_ON_EQUIP& message) {
  // Equipment for mounts needs at least one mount, whichever it is; taking it off has no such
  // condition.
  if (!mountsAt(session.part<Hero>().level).empty()) putOn(session, MagicKind::Ride, 0, message.equipId);
});
const Answer TAKE_OFF(+[](Session& session, const C2G_RIDE_OFF_EQUIP& message) {
  takeOff(session, MagicKind::Ride, 0, message.equipId);
});

// What comes with his level, he hears of when he is back from the battle that raised it.
struct KnownLevel {
  // Starts at the present level, so the first comparison after it is made finds no news.
  explicit KnownLevel(Session& session) : level(session.part<Hero>().level) {}
  int level;
};
void tellNews(Session& session) {
  const int now = session.part<Hero>().level;
  // Returns before the known level is touched. If a battle raises him from 10 to 12, the beat
  // after it still compares with 10 and tells what both levels brought.
  if (isFighting(session)) return;
  const int before = std::exchange(session.kept<KnownLevel>().level, now);
  for (const int32_t mount : mountsAt(now))
    if (!contains(mountsAt(before), mount)) session.result(RESULT_MOUNT_JOINS, {std::to_string(mount)});
  // Several steps of the wings at once make one message with the newest, while each new mount has
  // its own.
  if (const int wings = wingsAt(now).level; wings > wingsAt(before).level)
    session.result(RESULT_WINGS_GROW, {std::to_string(wings)});
}
const Beat NEWS(&tellNews);

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  const int level = session.part<Hero>().level;
  // All mounts of his level count here, not just the one in use, so changing or leaving the mount
  // does not alter his values.
  gear.add(giftsOfMounts(mountsAt(level)));
  addGear(session, MagicKind::Ride, 0, gear);
  gear.add(giftsOfWings(wingsAt(level)));
});

}  // namespace

int mountInUse(Session& session) { return session.part<Mounts>().curUse; }

}  // namespace realm
