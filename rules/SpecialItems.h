#pragma once

// What a hero pays with stands among the items, the points of contests behind the rest.
enum Currency : int {
  COINS = 50001,
  DIAMONDS,
  STAMINA = 50004,
  POWDER = 50006,
  LEGION_FUNDS,  // never the hero's
  ARENA_POINTS = 50011,
  TRIAL_POINTS,
  CAMP_POINTS,
  FOREST_POINTS,
  ELITE_POINTS,
  KNIGHT_POINTS = 50021,
  WUDOU_POINTS,
  WUDOUTEAM_POINTS,
  WUDOUSERVER_POINTS,
  LADDER_POINTS,
  HORSE_POINTS,
  WAR_POINTS,
};

// Items that code names, in the client as in the realm.
enum SpecailItemId : int {
  STAMINA_POTION = 40001,
  NAME_LETTER = 40010,     // of a new name
  CHEST = 40021,           // of choice
  STAR_SPLINTERS = 40040,  // make star stones
  STAR_STONE = 40041,
  SAODANG = 40070,  // the sweep ticket
  PET_BISCUIT = 40342,
  LINGZHUSHENGSHUI = 40136,  // the pearls' holy water
  HERO_LEVELS = 50005,       // nobody owns one, but there are ways to them
};
