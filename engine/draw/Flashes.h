#pragma once

#include <array>
#include <vector>

#include "engine/draw/Canvas.h"

namespace engine {

// Some people get a seizure where much of a display flashes more than three times a second, and a host decides much of
// what it shows. So every frame is looked at before it is shown, and one that would be a flash too many waits.
class Flashes {
 public:
  // Whether the display may show the frame now. Then it counts as shown. A list flickers a little while the player
  // scrolls it quickly: he is shown each frame, unless most of the display flashes.
  bool allow(const DrawList& frame, const Pictures& pictures, double now, bool scrolls = false);

 private:
  // How bright a spot of the display is, or how red. Each turn of that is half a flash.
  class Swing {
   public:
    void goTo(float value, float least, double now);
    bool isTooMuch(double now) const;  // it has just turned, and too often within a second
    bool rises() const { return rises_; }

   private:
    float end_ = 0;  // how far it has gone since the last turn
    bool rises_ = false;
    size_t last_ = 0;
    std::array<double, 7> turns_{-1, -1, -1, -1, -1, -1, -1};  // when: three flashes a second, and one turn more
  };
  struct Spot {
    Swing light, red;
  };

  Canvas small_;
  std::vector<Spot> spots_;
};

}  // namespace engine
