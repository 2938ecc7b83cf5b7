#pragma once

// The control builder: turns a table of elements into the controls of a window.

#include <functional>
#include <initializer_list>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/gui/Animation.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "launch/framework/class.h"

enum ControlKind {
  NO_KIND,
  BUTTON,
  CHECK_BOX,
  LABEL,
  EDIT,
  RADIO_BOX,
  THUMB,
  SCROLL_BAR,
  RICH_DISPLAYER,
  PLAIN_WINDOW,
  IMAGE_BOX,
  LIST_BOX,
  TREE,
  IMAGE_TABLE,
  MINI_FRAME_WINDOW,
  TAB,
  DROP_MENU,
  MULTI_LINE_EDIT,
  ANIM_BOX,
  ACTOR_VIEWER,
  SCROLL_WIDGET,
  PAGE_WIDGET,
  SLIDER,
};

inline constexpr GuiEvent MOUSE_UP = GuiEvent::MouseUp, MOUSE_DOWN = GuiEvent::MouseDown, CLICK = GuiEvent::Click,
                          LONG_PRESS = GuiEvent::LongPress, CHAR_INPUT = GuiEvent::CharInput,
                          CHECK_CHANGE = GuiEvent::CheckChange, SLIDER_MOVE = GuiEvent::SliderMove,
                          PAGE_CHANGE = GuiEvent::PageChange, SCROLL_CHANGE = GuiEvent::ScrollChange,
                          LINK = GuiEvent::Link, ANIMATION_END = GuiEvent::AnimationEnd;

// One control of a window, its fields in the order in which one reads a control: what it is, what it says, how it
// looks, where it is, what it does. Whatever is left out keeps the default of its kind.
struct Elem {
  ControlKind index_type = NO_KIND;
  std::string name;
  std::string parent;  // an element that stands earlier, or a part of the window's template

  std::optional<std::string> font;  // title and color are applied with it alone
  std::optional<Colour> color;
  std::optional<std::string> title;
  const char* titleKey = nullptr;  // a text's key; it wins over title, as hintKey wins over hint
  std::optional<std::string> hint;
  const char* hintKey = nullptr;

  std::optional<std::string> image;
  std::optional<std::string> scale_image;  // stretched with its corners kept
  std::optional<bool> bAdapteWindow;
  std::optional<Colour> rect_color, TitleColor;
  float titleOffsetX = 0;
  std::string anim_name;

  std::optional<float> x;  // without it the control keeps its default place and size
  float y = 0, w = 0, h = 0;

  GuiEvent event_name = GuiEvent::None;
  Method<const GuiArgs&> fun_index;
  Object* help = nullptr;  // whose method it is, when not the window's own
  std::optional<unsigned> messageFlag;

  // Grids and drop-down menus.
  std::optional<float> spaceX, spaceY;
  float startX = 0, startY = 0, boxW = 0, boxH = 0;
  int countR = 0, countC = 0;
  std::string item_image, image_bg;
  float offsetX = 0, offsetY = 0, itemW = 0, itemH = 0;
};
using ElemTable = std::initializer_list<Elem>;

// The controls of a window by name. The frame owns them; an entry is empty once its control is gone.
class ElemList {
 public:
  void set(const std::string& name, Control& control) { controls_[name] = &control; }
  Control* find(const std::string& name) const;
  template <class T = Control>
  T& get(const std::string& name) const {
    Control* control = find(name);
    T* wanted = dynamic_cast<T*>(control);
    if (!wanted) missing(name, control, typeid(T).name());
    return *wanted;
  }
  void clear() { controls_.clear(); }

 private:
  [[noreturn]] static void missing(const std::string& name, Control* found, const char* wanted);
  std::map<std::string, Ref<Control>> controls_;
};

// What the builder needs of the game that stands on it.
class UiHooks : public Singleton<UiHooks> {
 public:
  std::function<std::string(const char* key)> localize = [](const char* key) { return std::string(key); };
  std::function<ElemList(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place)> lookAndFeel;
};

void CreateElem(ElemTable elem_info, Control& ui_frame, ElemList& elem_list, Object* notify_self,
                Control* parent = nullptr);
void CreateElem(const Elem& elem, Control& ui_frame, ElemList& elem_list, Object* notify_self,
                Control* parent = nullptr);
// One control of a kind with that kind's defaults, not yet attached; nothing for a kind outside the table.
Own<Control> CreateControl(ControlKind kind, const std::string& name, const Elem& other_info = {});
// A control of a kind that the game made itself, beside those of the element tables.
template <class T>
T& AddElem(Control& parent, ElemList& elems, const std::string& name, Rect at) {
  T& control = parent.add<T>(name);
  control.setPos(at.x, at.y);
  control.setSize(at.w, at.h);
  elems.set(name, control);
  return control;
}
void SetRichDisplayerWrapWord(bool bWrap);  // for the displayers made from now on

// Draws laid over a control, or over a part of it. Nothing is added for an empty image name.
Draw* CreateNormalImagePtr(Control& control, const std::string& image, std::optional<Rect> rect = {},
                           std::optional<bool> bAdapteWindow = {});
Draw* CreateCrossScaleImagePtr(Control& control, const std::string& image, std::optional<Rect> rect = {});
Draw& CreateTileImagePtr(Control& control, const std::string& image, bool no_replace = false);
Draw& CreateWidgetImagePtr(Control& control, const std::string& image);
Draw& CreateDrawRectPtr(Control& control, Colour color, bool no_replace = false, float size = 1);
Draw& CreateDrawLinePtr(Control& control, Point from, Point to, Colour color, float size = 1);

void SetFrameSize(Control& frame, float w, float h, float x, float y, const std::string& image = {});
void SetFrameSize2(Control& frame, float w, float h, float x, float y, const std::string& image = {});
void ReleaseWindow(Control& window);

// Decorates a frame with one of the shared templates and gives back its parts ("title", "return", "close_btn", "bg").
ElemList SetLookAndFeelWindow(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place = {});

// An animation on a window. One made with isAutoRun false waits in `waiting` for a sequence to take it.
struct Controller {
  Ref<Animation> animation;
  int id = 0;
  Own<Animation> waiting;
};
Controller CreateControllerPosition(Control* window, Motion type, int time, Point start, Point dest,
                                    bool isAutoRun = true);  // of its offset()
Controller CreateControllerAlpha(Control* window, float alpha, int time, bool isAutoRun = true);
Controller CreateControllerRotate(Control* window, float angle, int time, bool bAnchor = true, bool isAutoRun = true);
Controller CreateControllerScale(Control* window, float scale, int time, bool bAnchor = true, bool isAutoRun = true);
Controller CreateControllerSize(Control* window, float destWidth, float destHeight, int time, bool isAutoRun = true);
Controller CreateGuiControllerTime(Control* window, int time, bool isAutoRun);
Controller GuiControllerSequence(Control* window,
                                 std::vector<Controller> steps);  // steps that hold nothing are skipped
template <class... Steps>
Controller GuiControllerSequence(Control* window, Controller first, Steps... others) {
  std::vector<Controller> steps;
  steps.push_back(std::move(first));
  (steps.push_back(std::move(others)), ...);
  return GuiControllerSequence(window, std::move(steps));
}
void RemoveController(Control* window, int id);
