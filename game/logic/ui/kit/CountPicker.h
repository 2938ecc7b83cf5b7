#pragma once

#include "launch/ui/ui_util.h"

// Chooses how many: by minus and plus, which run on while they are held, by a slider, or typed in. Its window hears
// SLIDER_MOVE when the player has changed the number, and CHAR_INPUT when he presses Return behind one that is as he
// has typed it. It follows the keyboard. 110 high.
class CountPicker : public Control {
 public:
  explicit CountPicker(std::string name);
  // By how much it counts up from the lowest number, how many milliseconds each step takes while a button is held, and
  // whether the first one waits for the end of a tap.
  void setSteps(int step, int period, bool waits = true) { step_ = step, period_ = period, waits_ = waits; }
  void keepClear() { isClear_ = true; }    // minus and plus end a hundredth of the most before either end
  void slideFromNone() { begin_ = 0; }     // the thumb stands at the share of the most that is chosen
  void hideNumber();                       // its window tells it, and nobody types: 64 high
  void setRange(int lowest, int highest);  // what was chosen stays within it, and what is being typed as it is
  void choose(int count);                  // raises nothing
  int count() const { return count_; }

 protected:
  void placed() override;

 private:
  void pick(int count);  // whole steps
  void change(int count);
  void move(int steps);
  void keep(int count);  // but for the field
  void addButton(const char* name, int way);
  void onSlide(const GuiArgs& args);
  void onTyped(const GuiArgs& args);

  ElemList elems_;
  int lowest_ = 1, highest_ = 1, count_ = 1, step_ = 1, period_ = 16;
  std::optional<int> begin_;  // of the slider, when not at the lowest
  float owed_ = 0;            // steps that a held button has not made yet
  bool waits_ = true, isClear_ = false;
};
