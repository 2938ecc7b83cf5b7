#pragma once

// The rooms in which the hero's magic stones ripen: green, blue, purple and gold.
struct opMagicStoneConfig {
  static constexpr int rooms = 4, MaxLevel = 20;
};
