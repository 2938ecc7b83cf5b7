#pragma once

#include <functional>
#include <optional>

#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "game/logic/sound/GameSound.h"

using namespace engine;

// A button that records what the player says while he holds it. Sliding up cancels, and any release ends it. When the
// button is hidden or the touch is lost, nothing is sent.
class HoldToTalk : public Button {
 public:
  struct Rules {
    std::function<int64_t()> listener;  // whom he talks to, asked as he begins
    std::function<void(int64_t listener, const VoiceRecord&)> send;
    float cancelAbove = 144;        // of the place where the finger went down
    Rect overlay{0, 50, 640, 698};  // on the screen: what is in the shade while he talks
    std::string tips = {};          // what else he is told meanwhile
    std::string held = {};          // the button's picture then, where it has one for that
  };
  explicit HoldToTalk(std::string name);
  void setRules(Rules rules) { rules_ = std::move(rules); }

 private:
  void destory() override;
  void update(float seconds) override;
  void begin(const GuiArgs& touch);
  void slide(const GuiArgs& touch);
  void release();
  void onStopped(const VoiceRecord& record);
  void show(bool cancelled);

  struct Talk {
    int64_t listener;
    float from;  // the height at which the finger went down
    bool held = true, cancelled = false;
  };
  Rules rules_;
  std::string rest_;  // its picture while nobody talks
  std::optional<Talk> talk_;
  Ref<Frame> overlay_;
};
