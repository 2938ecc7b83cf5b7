#pragma once

// The hero's record: what the server says of the player, and the small records that it keeps for the screens.

#include <string>

#include "engine/core/Value.h"
#include "launch/framework/EventManager.h"

struct HeroInfoUpdate {
  Value oldProperty, newProperty;  // true copies of the whole record
};
inline constexpr Event<HeroInfoUpdate> HERO_INFO_UPDATE{"HERO_INFO_UPDATE"};

inline constexpr Event<NoArgs> HERO_ENTER_GAME{"HERO_ENTER_GAME"}, PLAYER_CREAT_TIME{"PLAYER_CREAT_TIME"};

const Value& GetHeroProperty(std::string_view key);  // "level", "gold" (diamonds), "store_cash" (coins), "name"
const Value& GetHeroPropertyInfo();
void SetHeroProperties(const Value& changed);  // the named ones alone; announces the change

// A record that the server keeps for a screen: a daily counter, the end of a cool-down. Nothing when it was never set.
const Value& getSaveRecord(std::string_view key);
void SetSaveRecord(const std::string& key, Value value);

inline int heroArt(int64_t model) { return 1 + int(model); }  // the figure and the portrait of a hero's model
