/*
 * Keeps the hero's properties as one record for the account that plays. SetHeroProperties lays the
 * changed names over a copy and passes it to change, which swaps it in and tells listeners of the
 * old and the new state.
 */
#include "game/logic/role/Hero.h"

#include "game/logic/role/HeroRise.h"
#include "game/logic/vip/VipSystem.h"
#include "rules/Festival.h"

namespace {

struct Hero : OfAccount<Hero> {
  Value properties = Value::record({});
};

// The new record is in place before any listener runs. HERO_RISE follows the update, and once at
// most, even if both levels changed.
void change(Value next) {
  Value& properties = Hero::getInstance().properties;
  HeroInfoUpdate update{std::exchange(properties, next), std::move(next)};
  FireEvent(HERO_INFO_UPDATE, update);
  for (const char* level : {HERO_LEVEL.name, HERO_VIP_LEVEL.name})
    if (update.oldProperty[level] != update.newProperty[level]) return FireEvent(HERO_RISE);
}

}  // namespace

const Value& GetHeroPropertyInfo() { return Hero::getInstance().properties; }
// A record kept as a list is answered with its first item, anything else as it is.
const Value& getSaveRecord(std::string_view key) {
  const Value& kept = GetHeroPropertyInfo()["saveRecord"][key];
  return kept.items().empty() ? kept : kept[0];
}

void SetHeroProperties(const Value& changed) {
  Value next = GetHeroPropertyInfo();
  for (const auto& [name, value] : changed.names()) next.names()[name] = value;
  change(std::move(next));
}

int heroShape() {
  // A shape from the saved record goes before the hero's own model; 0 means there is none.
  const int64_t other = getSaveRecord(opHalloween::buff).whole();
  return other ? int(other) : heroArt(GetHeroProperty(HERO_MODEL));
}
