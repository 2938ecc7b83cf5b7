#pragma once

#include "engine/gui/Controls.h"
#include "launch/ui/ui_util.h"

// Chooses how many: by minus and plus, which run on while they are held, by a slider, or typed in. Its window hears
// SLIDER_MOVE when the player has changed the number, and follows the keyboard. 110 high.
class CountPicker : public Control {
 public:
  explicit CountPicker(std::string name);
  // By how much it counts up from the lowest number, and by how many of these steps at once while a button is held.
  void setSteps(int step, int held) { step_ = step, held_ = held; }
  void setRange(int lowest, int highest);  // what was chosen stays within it
  void choose(int count);                  // raises nothing
  int count() const { return count_; }
  int most() const { return highest_; }

 protected:
  void placed() override;

 private:
  void pick(int count);
  void onSlide(const GuiArgs& args) { pick(args.index); }
  void onTyped();

  ElemList elems_;
  int lowest_ = 1, highest_ = 1, count_ = 1, step_ = 1, held_ = 1;
};
