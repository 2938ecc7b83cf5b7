#pragma once

// The hero's record: what the server says of the player, and the small records that it keeps for the screens.

#include <string>

#include "engine/core/Value.h"
#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Fields.h"

struct HeroInfoUpdate {
  Value oldProperty, newProperty;  // true copies of the whole record
};
inline constexpr Event<HeroInfoUpdate> HERO_INFO_UPDATE{"HERO_INFO_UPDATE"};

inline constexpr Event<NoArgs> HERO_ENTER_GAME{"HERO_ENTER_GAME"}, PLAYER_CREAT_TIME{"PLAYER_CREAT_TIME"};

// One property of the record, with its type. A feature declares its own beside its service.
template <class T>
struct HeroProperty {
  const char* name;
};
inline constexpr HeroProperty<int64_t> HERO_ID{"id"}, HERO_LEVEL{"level"}, HERO_MODEL{"model"}, HERO_STATUS{"status"},
    HERO_POWER{"power"}, HERO_DIAMONDS{"gold"}, HERO_COINS{"store_cash"}, HERO_CREATED{"createTime"},
    HERO_EXPERIENCE{"experience"};  // within the level
inline constexpr HeroProperty<std::string> HERO_NAME{"name"};

const Value& GetHeroPropertyInfo();
template <class T>
T GetHeroProperty(const HeroProperty<T>& property) {
  T value{};
  fromValue(GetHeroPropertyInfo()[property.name], value);
  return value;
}
void SetHeroProperties(const Value& changed);  // the named ones alone; announces the change

// A record that the server keeps for a screen: a daily counter, the end of a cool-down. Nothing when it was never set.
const Value& getSaveRecord(std::string_view key);

inline int heroArt(int64_t model) { return 1 + int(model); }  // the figure and the portrait of a hero's model

int heroShape();  // the figure that he has on the map: his own, or what a festival has made of him
