#pragma once

// The control builder: turns a table of elements into the controls of a window.

#include <concepts>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/gui/Animation.h"
#include "engine/gui/Gui.h"
#include "launch/ui/Elem.h"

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
  template <class T = Control>
  T& get(const std::string& repeated, std::integral auto index) const {
    return get<T>(repeated + std::to_string(index + 1));
  }
  void clear() { controls_.clear(); }

 private:
  [[noreturn]] static void missing(const std::string& name, Control* found, const char* wanted);
  std::map<std::string, Ref<Control>> controls_;
};

// What the builder needs of the game that stands on it.
class UiHooks : public Singleton<UiHooks> {
 public:
  std::function<std::string(const std::string& key)> localize = [](const std::string& key) { return key; };
  std::function<void(Control&, const std::string& text)> setTitle = [](Control& control, const std::string& text) {
    control.setTitle(text);
  };
  std::function<ElemList(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place)> lookAndFeel;
};

void CreateElem(const ElemTable& elem_info, Control& ui_frame, ElemList& elem_list, Object* notify_self,
                Control* parent = nullptr);
// One control of a kind with that kind's defaults, not yet attached; nothing for a kind outside the table.
Own<Control> CreateControl(ControlKind kind, const std::string& name, const Elem& other_info = {});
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
