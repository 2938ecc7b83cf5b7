#pragma once

#include <array>
#include <string>

#include "engine/gui/Gui.h"
#include "launch/framework/Timer.h"
#include "launch/framework/class.h"

// The short texts that float above the middle of the screen for a moment: five strips, used in turn, the newest lowest.
class TagTips : public Singleton<TagTips> {
 public:
  void AddNewMsg(const std::string& text, bool once = false);  // in place of the same one
  void onClear();                                              // hides every tip at once
  bool isShowing() const { return tick.isLive(); }

 protected:
  void destory() override;

 private:
  static constexpr int MaxCount = 5;
  struct Strip {
    Ref<Frame> frame;
    std::string says;
    double during = 0;  // milliseconds left before it fades
    int actionId = 0;   // its fade
  };

  void CreateFrame();
  void ShowMsg(const std::string& text);
  void arrange();
  void toFront();
  void onShown(const struct UIShowEvent& shown);
  void OnVpTickEvent(double elapsed);
  void hide(Strip& strip);

  std::array<Strip, MaxCount> frameList;
  int lastIndex = MaxCount - 1;
  TimerOwner tick;
};
