#pragma once

#include <map>
#include <string>

#include "engine/draw/Geometry.h"

// An offer or event that has an icon at the right edge of the map for as long as it is open.
struct MapOffer {
  const char* key;          // its icon bears a red dot while GuideSystem holds a key that begins so, or `isDue` says so
  const char* button;       // the name of the icon
  const char* image;        // bears its own words, unless others share it
  const char* says = "";    // those words then: the key of a text
  engine::Size size = {};   // else that of the image
  engine::Size room = {};   // that it takes; 0: as wide or high as the icon
  int priority = 0;         // there is room for three: the higher ones stand above
  bool (*isOpen)();         // asked whenever the server has told something, and once a second
  const char* window = "";  // what a touch opens, out of the icon where it can
  void (*click)() = nullptr;            // in place of that
  const char* (*imageNow)() = nullptr;  // in place of the image, where it changes
  bool inEveryMode = false;             // of the launcher, not only in the usual one
  bool (*isDue)() = nullptr;            // there is something to do at once; asked only while it is open
  const char* mark = "";                // a picture at its upper left corner
  bool staysOn = false;                 // when it is over, until it is touched
};

// Registers an icon of the map in the feature's own file.
struct RegisterMapOffer {
  explicit RegisterMapOffer(MapOffer offer) { all()[offer.key] = offer; }
  static std::map<std::string, MapOffer>& all() {
    static std::map<std::string, MapOffer> offers;
    return offers;
  }
};
