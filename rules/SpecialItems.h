#pragma once

// Items that rules name.
enum SpecailItemId {
  SAODANG = 40070,           // the sweep ticket
  LINGZHUSHENGSHUI = 40136,  // the pearls' holy water
};
