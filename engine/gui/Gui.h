#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <string>

#include "engine/gui/Control.h"

namespace engine {

class Engine;

enum class Layer { Bottom, Ordinary, Top, Modal, Effect };

// A top-level window, or a window inside one that keeps layers of its own.
class Frame : public Control {
 public:
  explicit Frame(std::string name) : Control(std::move(name)) {
    setTouches(TOUCH_ALL);
  }  // nothing shows through to touches
  void setLayer(Layer layer);  // may change while shown; the newest of a layer lies in front
  Layer layer() const { return layer_; }
  void liftTo(Layer layer);  // to the front, among those of that layer when it is higher than its own
  // Blocks touches of everything below, except frames of the same group above 0. One that lets touches through is a
  // hole in that: what lies within it can be reached.
  void setModal(bool on, int group = 0);
  bool isModal() const { return modal_; }
  int group() const { return group_; }

 protected:
  int depth() const override { return 1 + int(std::max(layer_, lift_)); }

 private:
  Layer layer_ = Layer::Ordinary, lift_ = Layer::Bottom;
  bool modal_ = false;
  int group_ = 0;
};

// The root of all windows, the touches and the frame's picture.
class Gui {
 public:
  explicit Gui(Engine& engine);
  ~Gui();

  Control& root();  // covers the design space
  Frame& makeFrame(std::string name);
  Frame* frame(std::string_view name) const;

  // The touches of the player's first finger, in design coordinates; a story gives them too.
  void press(Point at);
  void move(Point at);
  void release(Point at);
  void loseTouch();  // nobody will tell when the finger is lifted
  void type(std::string_view text);
  void paste(std::string text);
  void backspace(bool ahead = false);  // or the key Delete
  static constexpr int A_WORD = 1 << 19, TO_THE_END = 1 << 20;
  // Moves the cursor of the edit that is typed into by so many characters. What the cursor passes may be selected, and
  // is what is typed over, deleted or copied next.
  void moveCursor(int by, bool selects = false);
  std::string selected() const;
  void setInputEnabled(bool on);
  Control* at(Point point) const;    // what a press there would reach
  bool isTooNew(Point point) const;  // something has just come up beneath the finger: a press does nothing yet
  bool isHasty() const;              // what runs now follows from a tap that came before he could look
  // The place of the tap that is being heard, as a number; 0 when what runs now follows from no tap. A caller who asks
  // a server because of that tap tells by answered() when it has replied: for a moment the player can do nothing more
  // there.
  int place() const;
  void answered(int place);
  Control* focus() const;  // the edit that is typed into, or the button that Return presses
  void setFocus(Control* edit);

  void update(float seconds);   // animations and long presses
  void wake(Control& control);  // it has something to update
  bool isMoving() const;        // a next frame will differ by itself
  bool isChanged() const;       // something would look different from the last picture
  const DrawList& draw(const std::function<void()>& around = {});  // that asks for what else the frame shows
  void showed(bool all);  // the display: what was drawn last, or still what it showed before

  bool hasMouse = true;     // which selects text; a finger may slip
  bool wrapsWords = false;  // rich displayers made from now on
  // Tells what titles with mark-up in them look like. Nothing: a title is plain.
  std::function<std::vector<RichRun>(const std::string& title, const std::string& font, Colour colour)> readTitle;

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
