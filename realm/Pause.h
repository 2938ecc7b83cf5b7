#pragma once

#include <cstdint>
#include <vector>

namespace realm {

class Realm;

// The realm was off, or slept with its device.
struct Pause {
  int64_t since = 0, lasts = 0;  // in seconds
  void putOff(int64_t& end) const {
    if (end > since) end += lasts;
  }
};

// Registers what waits during a pause, like a visit that was paid for by the hour.
class Paused {
 public:
  explicit Paused(void (*goOn)(Realm&, const Pause&)) { all().push_back(goOn); }
  static std::vector<void (*)(Realm&, const Pause&)>& all();
};

int64_t& lastPlayed(Realm& realm);  // when heroes have last played; 0: never yet
void awake(Realm& realm);           // called before each message and each beat: notices a pause
void beginToPlay(Realm& realm);     // called first when a player comes: the first one ends a pause

}  // namespace realm
