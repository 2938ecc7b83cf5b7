#pragma once

#include <string>

#include "launch/framework/Fields.h"

// Whom a skill reaches. Places 1 to 3 stand in front, 4 to 6 behind them; a row is one of each.
enum class Reach {
  Own,  // as the fighter always strikes: one of the next five
  First,
  Row,
  Back,  // the one behind
  All,
  WeakestFriend,
  Front,  // the whole front
  Rear,
  Weakest,
  Strongest,
  Anybody,  // somebody else with every strike
  Friends,
  FriendsInFront,
  Self,
  Fallen,  // a friend who gets up again
  Chosen,  // by the player
};
constexpr bool isForFriends(Reach scope) {
  return scope == Reach::WeakestFriend || (scope >= Reach::Friends && scope <= Reach::Fallen);
}

// What a skill is called, looks like and does.
struct SkillTemplate {
  int Id = 0;
  std::string Name, Icon;
  std::string effect;  // the picture that it shows: blade, arrow, flame, frost, lightning, heal, shield, ...
  bool near = false;   // its user steps up to the enemy
  Reach scope = Reach::Own;
  int power = 100, hits = 1;  // per cent of the user's attack; what heals a friend too
  int buff = 0, chance = 100;
  int rage = 0;        // given to whom it reaches, or taken
  int growth = 0;      // per cent that each level of a combined skill adds to all of this
  int show = 0;        // 1: a board names it, 2: its user crosses the screen
  std::string readme;  // marked up
  FIELDS(Id, Name, Icon, effect, near, scope, power, hits, buff, chance, rage, growth, show, readme)

  static constexpr int MEND = 11;  // what those do who look after the weakest friend
  static constexpr int FIRST_ULTIMATE = 201, FIRST_SPIRIT = 8001, FIRST_COMBINED = 9001;
  bool isUltimate() const { return Id >= FIRST_ULTIMATE && Id < FIRST_SPIRIT; }
};

// What lasts on a fighter for some of its turns.
enum class BuffKind {
  Poison = 1,
  Stun,
  Shield,
  Weak,
  Strong,
  Guard,
  Regrowth,
  Immune,
  Ready,  // for its ultimate
};
struct BuffTemplate {
  int Id = 0;
  std::string Name, Icon, effect;
  BuffKind kind = BuffKind::Poison;
  int power = 0, rounds = 1;  // per cent; turns of its bearer
  std::string marked;         // a word on the card of a pet whose ultimate is ready
  FIELDS(Id, Name, Icon, effect, kind, power, rounds, marked)

  bool isBad() const { return kind == BuffKind::Poison || kind == BuffKind::Stun || kind == BuffKind::Weak; }
};

// What the hero's wings can do, and the energy that it takes.
struct SpiritSkill {
  int Id = 0, Point = 0;
  int targetType = 0;  // nobody is chosen; a friend, an enemy, either
  int coolDown = 0;    // milliseconds
  int level = 0;       // of the hero, from which on he has it
  bool aoyi = false;   // an advanced one
  FIELDS(Id, Point, targetType, coolDown, level, aoyi)
};
inline constexpr int WING_ENERGY = 100;
