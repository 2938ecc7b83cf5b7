#pragma once

#include <cstdint>
#include <string>

#include "launch/framework/Fields.h"

// A map that a hero can walk on. Each feature that takes place on one of its own has a file in Map/maps/.
struct MapConfig {
  static constexpr int TOWN = 50001;
  static constexpr int GATE = 1;  // the person who shows the way out, where there is one

  int32_t Id = 0;
  std::string mapInfo, ground, music;    // what it is called, a key, and the names of a picture and of a tune
  int32_t width = 640, height = 960;     // at least that
  int32_t x = 0, y = 0;                  // where the hero enters it
  bool fights = false;                   // those who meet there may attack each other
  std::string field = "battleGround_1";  // where battles there are fought
  std::string farewell;                  // what a hero is asked who walks up to the gate, a key
  FIELDS(Id, mapInfo, ground, music, width, height, x, y, fights, field, farewell)
};
const MapConfig& mapConfig(int id);  // the town's for an unknown one

// What moves on a map by itself, such as a fire.
inline constexpr const char* MAP_EFFECTS = "Map/effects.csv";
struct MapEffect {
  int32_t map = 0;
  std::string effect;
  int32_t x = 0, y = 0, percent = 100;
  FIELDS(map, effect, x, y, percent)
};
