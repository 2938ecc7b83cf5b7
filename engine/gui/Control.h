#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Handler.h"
#include "engine/draw/DrawList.h"

namespace engine {

class Animation;
class Control;
struct RichRun;

// What controls tell their window about.
enum class GuiEvent {
  None,
  MouseDown,
  MouseUp,  // released over the control where it was pressed: the usual button press
  Click,
  DoubleClick,
  LongPress,
  MouseMove,  // while held
  DragBegin,
  Drop,         // something dragged was let go over this control
  CharInput,    // an edit took a character
  InputEnd,     // and is no longer the one that is typed into
  CheckChange,  // by the player, never from code
  SliderMove,
  PageChange,
  ScrollChange,
  Link,  // of a rich displayer
  TranslateWord,
  AnimationEnd,  // of an animation box or an actor
  ModalScreen,   // a touch outside a modal frame
  Back,          // the phone's key, at a frame with a way back of its own
  Hasty,         // at the root: a press that does nothing, for he cannot have seen what the last one there has done
};

struct GuiArgs {
  Control* window = nullptr;  // the control that raised it
  Point at;                   // in design coordinates
  Control* dragged = nullptr;
  std::string text;              // the link, the character or the word
  std::string* reply = nullptr;  // of TranslateWord
  int index = 0;                 // of a page, a tab or a touched cell
};

// The kinds of touch that a control takes; the others go to what lies beneath it.
enum Touches : unsigned { TOUCH_NONE = 0, TOUCH_PRESS = 1, TOUCH_LONG = 2, TOUCH_DRAG = 4, TOUCH_ALL = 7 };

// One drawing operation of a control. The control owns it; the caller may keep a Ref to change it later.
class Draw : public Object {
 public:
  enum class Kind { Image, NineSlice, Tiled, Rectangle, Line, Title, Digits, WidgetImage, WidgetScaled };
  Kind kind = Kind::Image;
  std::string image;   // of its own; the widget kinds take the control's
  std::string digits;  // each is the picture of the image's name with the sign behind it, or written without one
  Colour colour;
  Rect area;  // used when whole is false
  bool whole = true, hollow = false, mirrored = false, flipped = false;
  bool adapt = true;                             // false: at its own size, from the area's corner
  bool alignRight = false, alignBottom = false;  // a title in the right bottom corner
  float size = 1;                                // line width
  Point from, to, titleOffset;
  float shownAcross = 1, shownUpwards = 1;  // the part of the image that a filling bar shows
  void changed();                           // call it after a change: the control is drawn anew
  Size ownSize() const;                     // of its image or its digits as they are

 private:
  friend class Control;
  Ref<Control> control_;
};

// A control: a named rectangle in its parent, with draws, a title and a picture. It owns its children.
class Control : public Object {
 public:
  explicit Control(std::string name);
  ~Control() override;

  const std::string& name() const { return name_; }
  Control* parent() const { return parent_; }
  const std::vector<Own<Control>>& children() const { return children_; }
  Control* child(std::string_view name) const;
  Control* find(std::string_view path) const;  // "MainMenuFrame/beibao_btn"; nothing when missing
  template <class T, class... Args>
  T& add(std::string name, Args&&... args) {
    auto made = make<T>(std::move(name), std::forward<Args>(args)...);
    T& control = *made;
    attach(std::move(made));
    return control;
  }
  void attach(Own<Control> child);  // a duplicate name is a Fault while checksNames is on
  Own<Control> detach(Control& child);
  void remove();  // releases this control through its parent
  void removeChildren();
  void toFront();
  bool checksNames = false;

  const Rect& place() const { return place_; }
  float x() const { return place_.x; }
  float y() const { return place_.y; }
  float w() const { return place_.w; }
  float h() const { return place_.h; }
  void setPos(float x, float y);
  void setSize(float w, float h);
  // Keeps a point of the control at a point of its parent: (0, 0) top left, (0.5, 0.5) centre, (1, 1) bottom right.
  void setAnchor(Point ofParent, Point ofSelf, Point offset = {});
  void centre() { setAnchor({0.5f, 0.5f}, {0.5f, 0.5f}); }
  Point offset() const { return offset_; }  // from its anchor, or from the parent's corner
  void setOffset(Point offset);
  Rect contentExtent();  // around all its visible children, in its own space
  Point toScreen(Point local) const;
  Point fromScreen(Point screen) const;

  void setVisible(bool on);
  bool isVisible() const { return visible_; }  // its own mark
  bool isShown() const;                        // and that of everything around it
  void setEnabled(bool on);                    // disabled: grey, and touches go to what lies beneath
  bool isEnabled() const { return enabled_; }
  void setGrey(bool on);
  bool isGrey() const { return grey_; }
  void setAlpha(float alpha);  // 0 to 255, with everything in it
  float alpha() const { return alpha_; }
  void setScale(float scale, Point anchor = {0.5f, 0.5f});
  void setRotation(float degrees, Point anchor = {0.5f, 0.5f});
  float scale() const { return scale_; }
  float rotation() const { return degrees_; }
  Point scaleAnchor() const { return scaleAnchor_; }
  void setClipsChildren(bool on);
  // A control takes the touches that its kind and its listeners need; this names them outright. The others go to what
  // lies beneath it.
  void setTouches(unsigned kinds) { touches_ = kinds; }
  unsigned touches() const;
  void setPassesTouches(bool on) { passes_ = on; }  // it and all in it let every touch through
  bool passesTouches() const { return passes_; }

  virtual void setTitle(std::string title);
  const std::string& title() const { return title_; }  // as it reads, without mark-up
  virtual void setFont(std::string font);
  const std::string& font() const { return font_; }
  virtual void setTitleColour(Colour colour);
  Colour titleColour() const;  // its own, or its font's
  virtual void setImage(std::string image);
  const std::string& image() const { return image_; }
  void setHint(std::string hint);
  const std::string& hint() const { return hint_; }

  Draw& addDraw(Draw::Kind kind, std::string image = {}, bool replace = false);
  void removeDraws();
  const std::vector<Own<Draw>>& draws() const { return draws_; }

  using Listener = Handler<const GuiArgs&>;
  void on(GuiEvent event, Listener listener);    // one listener an event: a later one replaces it
  void also(GuiEvent event, Listener listener);  // a further one
  void off(GuiEvent event);
  bool hears(GuiEvent event) const;
  void raise(GuiEvent event, GuiArgs args = {});

  // Animations bound to this control; they go with it.
  void run(Own<Animation> animation, int id);
  void stop(int id);    // without its end step
  void finish(int id);  // at its end state, with its end step; nothing when idle
  Animation* animation(int id) const;

  void changed();  // its look is drawn anew in the next frame

  virtual void paint(std::vector<Sprite>& to);  // its own look in its own space, kept until changed()
  virtual void update(float seconds) {}         // each frame, for controls that asked for it with animate()
  void animate(bool on);

 protected:
  void destory() override;
  virtual void placed() {}                     // its size has changed
  virtual Control& holder() { return *this; }  // where its children lie
  Control& addHolder(std::string name);        // made by a kind whose children lie in a control of its own
  virtual int depth() const { return 0; }      // among its siblings: the higher in front

  // What the player's finger does, for controls with a behaviour of their own.
  virtual unsigned ownTouches() const { return TOUCH_NONE; }
  virtual void pressed(bool down, Point at) {}  // in its own space; let go far outside when the press came to nothing
  virtual void clicked() {}                     // before its listeners hear of it
  virtual bool dragged(Point by, Point at) { return false; }  // true: it follows the finger from now on
  virtual void dropped() {}
  virtual int partAt(Point at) const { return 0; }  // what a touch there tells its listeners as the index
  virtual void typed(std::string_view text) {}
  virtual void erased(bool ahead) {}
  virtual void cursorMoved(int by, bool selects) {}

 private:
  friend class Finger;
  friend class Gui;
  void paintDraws(std::vector<Sprite>& to);
  void replace();      // works out its place anew
  void moved();        // it lies elsewhere or has another size: tells those around it
  void movedInside();  // the same of something in it
  void readTitle(const std::string& title);
  const Rect& extent();         // of it and all in it, in its parent's space
  const Rect& inside();         // around its children, in its own space
  Point inward(Point p) const;  // from its parent's space to its own
  bool advance(float seconds);  // its animations; false when nothing moves any more

  struct Running {
    int id;
    Own<Animation> animation;
  };
  std::string name_, title_, font_, image_, hint_;
  Control* parent_ = nullptr;
  std::vector<Own<Control>> children_;
  std::vector<Own<Draw>> draws_;
  std::string markedTitle_;         // its title as it was given, when there is mark-up in it
  std::vector<RichRun> titleRuns_;  // what that looks like
  std::vector<std::pair<GuiEvent, Listener>> listeners_;
  std::vector<Running> animations_;
  Rect place_, extent_, inside_;
  static constexpr size_t BLOCK = 64;
  std::vector<Rect> extents_, blocks_;  // of the children, side by side for a quick walk, and of each BLOCK of them
  Point anchorOfParent_, anchorOfSelf_, offset_, scaleAnchor_{0.5f, 0.5f};
  std::optional<Colour> titleColour_;
  std::optional<unsigned> touches_;
  float alpha_ = 255, scale_ = 1, degrees_ = 0;
  bool visible_ = true, enabled_ = true, grey_ = false, clips_ = false, passes_ = false, moves_ = false;
  bool extentFresh_ = false, insideFresh_ = false, painted_ = false, awake_ = false;
  bool treeChanged_ = true;      // of a root: something that it shows
  std::vector<Sprite> sprites_;  // its look, kept until it changes
  unsigned paintedWith_ = 0;     // the pictures' generation
};

}  // namespace engine
