#pragma once

// The control kinds beside the plain Control: each is made with its name alone and filled through its own calls.

#include <functional>
#include <optional>

#include "engine/gui/Control.h"
#include "engine/text/RichText.h"

namespace engine {

class Label : public Control {
 public:
  using Control::Control;
};

// Shows the area of its image for its state: the name itself, or the name with "_default", "_down", "_disable" behind it.
class Button : public Control {
 public:
  explicit Button(std::string name);
  void paint(std::vector<Sprite>& to) override;
};

class CheckBox : public Button {
 public:
  explicit CheckBox(std::string name);
  void setChecked(bool on);  // raises nothing
  bool isChecked() const { return checked_; }

 private:
  bool checked_ = false;
};

// Check boxes of which exactly one is on.
class Tab : public Control {
 public:
  explicit Tab(std::string name);
  void addItem(CheckBox& item);
  void select(int index);    // raises nothing; -1: none
  int selected() const { return selected_; }

 private:
  std::vector<Ref<CheckBox>> items_;
  int selected_ = -1;
};

class Edit : public Control {
 public:
  explicit Edit(std::string name);
  void setText(std::string text);
  const std::string& text() const { return text_; }
  void setPlaceholder(std::string text);
  void setLimit(int characters);
  void setDigitsOnly(bool on);
  void setPassword(bool on);
  void insertLink(std::string link, std::string shown);  // typed and deleted as one character
  void clear();
  bool hasFocus() const;
  void paint(std::vector<Sprite>& to) override;

 private:
  std::string text_, placeholder_;
  int limit_ = 0;
  bool digits_ = false, password_ = false;
};

class RichDisplayer : public Control {
 public:
  explicit RichDisplayer(std::string name);
  void clear();
  void add(std::vector<RichRun> runs);
  void setCentred(bool across, bool down);
  void setRowDistance(float distance);
  void setWrapWords(bool on);
  void showLastRow();
  void showFirstRow();
  Size textSize();           // measured, whatever the control's own size
  std::string plainText() const { return text_.plainText(); }
  void paint(std::vector<Sprite>& to) override;

 private:
  RichText text_;
  float offset_ = 0;
  bool centredDown_ = false, toLast_ = false, fresh_ = false;
};

class ImageBox : public Control {
 public:
  using Control::Control;
};

class Slider : public Control {
 public:
  explicit Slider(std::string name);
  void setRange(int lowest, int highest);
  void setValue(int value);  // raises nothing
  int value() const { return value_; }

 private:
  int lowest_ = 0, highest_ = 100, value_ = 0;
};

// A window onto content larger than itself. Controls are added to content(); its size follows them unless it is set.
class Scroll : public Control {
 public:
  explicit Scroll(std::string name);
  Control& content() { return *content_; }
  void setAcross(bool on);                    // scrolls sideways instead of up and down
  void setContentSize(std::optional<Size> size);
  float offset() const { return offset_; }
  float longest() const;                      // the largest offset
  void setOffset(float offset, bool animated = false);
  void update(float seconds) override;

 private:
  Control* content_;
  float offset_ = 0;
  bool across_ = false;
};

class Page : public Control {
 public:
  explicit Page(std::string name);
  Control& addPage();
  int pages() const;
  int current() const { return current_; }
  void show(int page, bool animated = false);  // raises nothing
  void update(float seconds) override;

 private:
  int current_ = 0;
};

// Plays the pictures of an animation: `name` followed by 1, 2, 3, as its row in data/ says.
class AnimBox : public Control {
 public:
  explicit AnimBox(std::string name);
  void play(std::string animation, bool loops = true);
  void halt();
  void paint(std::vector<Sprite>& to) override;
  void update(float seconds) override;

 private:
  std::string animation_;
  float time_ = 0;
  bool loops_ = true, playing_ = false;
};

}  // namespace engine
