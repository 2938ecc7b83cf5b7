#pragma once

// What a hero pays with stands among the items.
enum Currency { COINS = 50001, DIAMONDS = 50002, STAMINA = 50004, POWDER = 50006 };

// Items that rules name.
enum SpecailItemId {
  SAODANG = 40070,  // the sweep ticket
  PET_BISCUIT = 40342,
  LINGZHUSHENGSHUI = 40136,  // the pearls' holy water
};
