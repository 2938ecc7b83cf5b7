#pragma once

#include "engine/gui/Controls.h"

namespace engine {

// A knob that a finger moves about in its parent. Raises SliderMove.
class Thumb : public Button {
 public:
  using Button::Button;

 protected:
  bool dragged(Point by, Point at) override;
};

// A thumb between two buttons that move it by a step: up and down, or sideways where it is wide. Raises SliderMove with
// the step it stands at.
class ScrollBar : public Control {
 public:
  explicit ScrollBar(std::string name);
  void setLook(const std::string& thumb, const std::string& before, const std::string& after);
  void setSteps(int steps);
  void setValue(int value);  // raises nothing
  int value() const { return value_; }

 protected:
  void placed() override;

 private:
  void moveTo(int value);
  void follow();
  float way() const;  // of the thumb
  Button &before_, &after_;
  Thumb& thumb_;
  int steps_ = 100, value_ = 0;
};

// Lines of text, of which one may be chosen, in a scroll. A line may have others beneath it, which come and go with a
// touch of it. Raises CheckChange with the number of the chosen one, in the order in which they were added.
class Tree : public Scroll {
 public:
  using Scroll::Scroll;
  void setItems(std::string font, Size item);
  int addLine(const std::string& title, int beneath = -1);  // gives its number
  void select(int number);                                  // raises nothing; -1: none
  int selected() const { return selected_; }

 private:
  struct Item {
    Ref<Button> line;
    int beneath;
    bool isOpen = false;
  };
  void touched(int number);
  void arrange();
  std::string font_ = "ht_20_lc";
  Size size_{200, 36};
  std::vector<Item> items_;
  int selected_ = -1;
};

// Shows the chosen one of its lines; a touch drops the others down. Raises CheckChange with its number.
class DropMenu : public Button {
 public:
  explicit DropMenu(std::string name);
  void setBackground(const std::string& image);  // of the lines
  void addLine(const std::string& title);
  void select(int number);  // raises nothing

 protected:
  void placed() override;
  void clicked() override;

 private:
  void open(bool on);
  Control& panel_;
  Tree& list_;
  std::vector<std::string> titles_;
};

// Several lines to type into.
class MultiLineEdit : public Edit {
 public:
  using Edit::Edit;
  void paint(std::vector<Sprite>& to) override;

 protected:
  void typed(std::string_view text) override;
  size_t signAt(Point at) override;

 private:
  RichText layOut(size_t signs) const;  // of the first ones
  Point endOf(const RichText& text) const;
  float shift_ = 0;  // of the text, so that the cursor is in view
};

}  // namespace engine
