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

// Shows the picture of its state: its image's name, or that name with "_default", "_down" or "_disable" behind it.
class Button : public Control {
 public:
  using Control::Control;
  void paint(std::vector<Sprite>& to) override;

 protected:
  unsigned ownTouches() const override { return TOUCH_PRESS; }
  void pressed(bool down, Point at) override;
  void typed(std::string_view text) override;  // Return presses it
  virtual std::string stateImage() const;
  bool down_ = false;
};

class Tab;

class CheckBox : public Button {
 public:
  using Button::Button;
  void setChecked(bool on);  // raises nothing
  bool isChecked() const { return checked_; }

 protected:
  std::string stateImage() const override;
  void clicked() override;

 private:
  friend class Tab;
  bool checked_ = false;
  Ref<Tab> tab_;
};

// Check boxes of which exactly one is on. Raises CheckChange with the index that the player chose.
class Tab : public Control {
 public:
  using Control::Control;
  void addItem(CheckBox& item);
  void select(int index);  // raises nothing; -1: none
  int selected() const { return selected_; }

 private:
  friend class CheckBox;
  void picked(CheckBox& item);
  std::vector<Ref<CheckBox>> items_;
  int selected_ = -1;
};

// One line to type into, at a cursor that a touch or the arrow keys move. Its hint stands there while it is empty.
class Edit : public Control {
 public:
  static constexpr char LINK_SIGN = '\x03';  // stands before and behind a link in text()
  using LinkName = std::function<std::string(const std::string& link)>;

  explicit Edit(std::string name);
  void setText(std::string_view text);  // links that it holds already keep their names
  std::string text() const;
  void setPlaceholder(std::string text) { setHint(std::move(text)); }
  void setLimit(int characters) { limit_ = characters; }
  void setDigitsOnly(bool on) { digits_ = on; }
  void insert(std::string_view text, const LinkName& nameOf = {});  // at the cursor, as insertLink
  void insertLink(std::string link, std::string shown);             // typed and deleted as one character
  void clear() { setText({}); }
  bool hasFocus() const;
  void setWritesOn(bool on) { writesOn_ = on; }               // behind each Return another line begins
  bool isWriting() const { return isWriting_ || writesOn_; }  // somebody has typed since the last Return, or writes on
  std::string selected() const;                               // as it reads
  void paint(std::vector<Sprite>& to) override;

 protected:
  unsigned ownTouches() const override { return TOUCH_PRESS; }
  void pressed(bool down, Point at) override;
  bool dragged(Point by, Point at) override;
  void typed(std::string_view text) override;
  void erased(bool ahead) override;
  void cursorMoved(int by, bool selects) override;
  virtual size_t signAt(Point at);  // that the cursor is put before

  std::string shown(size_t from, size_t to) const;
  size_t length() const { return signs_.size(); }
  size_t selectedFrom() const { return std::min(cursor_, mark_); }
  size_t selectedTo() const { return std::max(cursor_, mark_); }
  static constexpr Colour SELECTED{64, 112, 208, 255};
  size_t cursor_ = 0;  // before this sign

 private:
  struct Sign {
    std::string shown, link;
  };
  bool put(Sign sign);
  bool eraseSelected();
  size_t nextWord(int way) const;
  void fit();  // brings the cursor into view, with as much around it as there is room for
  float width(size_t from, size_t to) const;
  float start() const;  // where the first sign in view stands
  std::vector<Sign> signs_;
  size_t mark_ = 0;              // what lies between it and the cursor is selected
  size_t first_ = 0, last_ = 0;  // in view
  int limit_ = 0;                // 0: none
  bool digits_ = false, isWriting_ = false, writesOn_ = false;
};

class RichDisplayer : public Control {
 public:
  explicit RichDisplayer(std::string name);
  void clear();
  void add(std::vector<RichRun> runs);
  void setCentred(bool across, bool down);
  void setRowDistance(float distance);
  void setWrapWords(bool on);
  static constexpr float END = 1e9f;  // its last row stays in view, whatever is added
  float scrolled() const { return toLast_ ? END : offset_; }
  void scrollTo(float offset);
  void showLastRow();
  void showFirstRow();
  Size textSize();  // measured, whatever the control's own size
  float lastRowsHeight(size_t count);
  float firstRowHeight();
  std::string plainText() const { return text_.plainText(); }
  void paint(std::vector<Sprite>& to) override;

 protected:
  unsigned ownTouches() const override;
  void pressed(bool down, Point at) override;
  bool dragged(Point by, Point at) override;
  void placed() override;

 private:
  void layOut();
  float top() const;  // of the text, in the control
  float longest() const;
  RichText text_;
  float offset_ = 0;  // scrolled by that much
  Point pressedAt_;
  bool centredDown_ = false, laidOut_ = false, toLast_ = false;
};

class ImageBox : public Control {
 public:
  using Control::Control;
};

// What sliders and scrolls show until they are given pictures of their own.
struct DefaultLook {
  static constexpr const char *TROUGH = "jinDuTiao", *FILL = "jinDuTiaoNei", *THUMB = "jinBi", *BAR = "changDuTiao";
};

class Slider : public Control {
 public:
  using Control::Control;
  void setRange(int lowest, int highest);
  void setValue(int value);  // raises nothing
  void setLook(std::string trough, std::string fill, std::string thumb);
  void paint(std::vector<Sprite>& to) override;

 protected:
  unsigned ownTouches() const override { return TOUCH_PRESS; }
  void pressed(bool down, Point at) override;
  bool dragged(Point by, Point at) override;

 private:
  void follow(Point at);
  std::string trough_ = DefaultLook::TROUGH, fill_ = DefaultLook::FILL, thumb_ = DefaultLook::THUMB;
  int lowest_ = 0, highest_ = 100, value_ = 0;
};

// A window onto content larger than itself. What is added to it lies in content(), whose size follows unless it is set.
class Scroll : public Control {
 public:
  explicit Scroll(std::string name);
  Control& content() { return content_; }
  void setAcross(bool on);  // scrolls sideways instead of up and down
  void setBothWays() { across_ = down_ = true; }
  void setFollowsFinger(bool on) { follows_ = on; }
  // At its edge while there is more than it shows; empty: none. It may lie on a track.
  void setBar(std::string picture, std::string track = {}, float width = 6);
  void setContentSize(std::optional<Size> size);
  float offset() const { return down_ ? corner_.y : corner_.x; }
  float nextOffset() const;  // where it is going; the same while it rests
  float longest() const;     // the largest offset
  void setOffset(float offset, bool animated = false);
  Point corner() const { return corner_; }  // the point of the content in its left top corner
  void setCorner(Point corner, bool animated = false);
  void paint(std::vector<Sprite>& to) override;
  void update(float seconds) override;

 protected:
  unsigned ownTouches() const override { return TOUCH_PRESS; }
  Control& holder() override { return content_; }
  void pressed(bool down, Point at) override;
  bool dragged(Point by, Point at) override;
  void dropped() override;

 private:
  Point farthest() const;  // corner
  void scrollTo(Point corner);
  Control& content_;
  std::optional<Size> contentSize_;
  std::string bar_ = DefaultLook::BAR, track_;
  float barWidth_ = 6;
  Point corner_, speed_;
  std::optional<Point> target_;
  bool across_ = false, down_ = true, follows_ = true, held_ = false;
  double lastMove_ = 0;
};

// Pages side by side, turned by a swipe. Raises PageChange when a swipe or an animated show turns to another one.
class Page : public Control {
 public:
  explicit Page(std::string name);
  Control& addPage();
  int pages() const { return int(strip_.children().size()); }
  int current() const { return current_; }
  void show(int page, bool animated = false);
  void setFollowsFinger(bool on) { follows_ = on; }

 protected:
  unsigned ownTouches() const override { return TOUCH_PRESS; }
  Control& holder() override { return strip_; }
  bool dragged(Point by, Point at) override;
  void dropped() override;
  void placed() override;

 private:
  Control& strip_;
  int current_ = 0;
  bool follows_ = true;
};

// Equal cells in rows, each with a picture and a title in its right bottom corner. The index of an event is that of the
// touched cell, or -1 between the cells.
class ImageTable : public Control {
 public:
  using Control::Control;
  void setGrid(int rows, int columns, Size cell, Size spacing = {}, Point start = {});
  void setLook(std::string cell, std::string selected);  // the pictures behind the cells and behind the selected one
  Control& cell(int index) const { return *children().at(size_t(index)); }
  void select(int index);  // as a touch does; -1: none
  int selected() const { return selected_; }
  void paint(std::vector<Sprite>& to) override;

 protected:
  unsigned ownTouches() const override { return TOUCH_PRESS; }
  int partAt(Point at) const override;
  void pressed(bool down, Point at) override;

 private:
  std::string cellLook_, selectedLook_;
  int selected_ = -1;
};

// Plays the pictures named like its animation with 1, 2, 3 behind it; a single picture stands still for its time.
class AnimBox : public Control {
 public:
  using Control::Control;
  // From the first picture on. When it does not loop, it stays at the last one and raises AnimationEnd.
  void play(std::string animation, bool loops = true, float pictureSeconds = 0.1f);
  void stop();  // the animation goes; what the box shows besides stays
  void paint(std::vector<Sprite>& to) override;
  void update(float seconds) override;

 private:
  std::string animation_;
  int pictures_ = 0, shown_ = 0;
  float pictureSeconds_ = 0, time_ = 0;
  bool loops_ = true;
};

}  // namespace engine
