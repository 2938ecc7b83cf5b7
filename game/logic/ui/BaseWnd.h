#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/logic/ui/WndsMap.h"
#include "launch/framework/EventManager.h"
#include "launch/ui/ui_util.h"

class BaseWnd;

struct UIShowEvent {
  BaseWnd* window = nullptr;
};
struct UIHideEvent {
  BaseWnd* window = nullptr;
};
inline constexpr Event<UIShowEvent> UI_SHOW_START{"UI_SHOW_START"}, UI_SHOW{"UI_SHOW"};
inline constexpr Event<UIHideEvent> UI_HIDE{"UI_HIDE"};

struct KeyboardEvent {
  float top = 0;  // its upper edge in design units
};
inline constexpr Event<KeyboardEvent> SYSTEM_IME_SHOW{"SYSTEM_IME_SHOW"};
inline constexpr Event<NoArgs> SYSTEM_IME_HIDE{"SYSTEM_IME_HIDE"};

// Every window of the client. A window fills in the four hooks: onLoad builds its controls, onShow refreshes them and
// starts what moves, onHide stops it.
class BaseWnd : public Object {
 public:
  const std::string& classname() const { return classname_; }
  const WndRow* info() const { return info_; }  // nothing for a window that its user made directly

  void loadWnd();
  void unLoadWnd();
  void reloadWnd();  // builds the controls of a hidden window anew
  void showWnd(BaseWnd* parentWnd = nullptr);
  void hideWnd();   // with the windows that belong to it
  void _hideWnd();  // alone
  void pushShowWnd(const std::string& name, bool bHideSelf);
  void popShowWnd();  // back to the window that opened this one
  bool isVisible() const { return mVisible; }
  bool isLoaded() const { return mbLoad; }

  Frame* getRootFrame() const { return mRootFrame.get(); }
  void setRootWindow(Control& window) { rootWindow_ = &window; }  // floats in it, not over the whole screen
  void setRootFrameName(std::string name) { frameName = std::move(name); }
  BaseWnd* getRelateParent() const { return mParentWnd.get(); }
  void addRelateChild(BaseWnd& wnd);
  void removeRelateChild(BaseWnd& wnd);
  void setHideRelateWnd(bool b) { bHideRelateWnd = b; }
  bool isAutoStackReshow() const { return bAutoReshow; }
  int getShowOrder() const { return mShowOrder; }

  // Makes a window that no registry row describes.
  template <class T>
  static Own<T> create(std::string classname) {
    Own<T> wnd = make<T>();
    wnd->begin(std::move(classname), nullptr);
    return wnd;
  }

 protected:
  virtual void init() {}                           // once, when the window object has been made
  virtual bool hasSubject() const { return true; }  // a window about something does not show without it
  virtual void onLoad();
  virtual void onUnLoad() {}
  virtual void onShow();
  virtual void onHide();
  void destory() override;

  // Building.
  void CreateElem(ElemTable elems, Control* parent = nullptr);
  // The two usual windows: a whole screen with a way back, and a box in the middle that a touch beside it closes too.
  void buildScreen(const char* titleKey, Layer layer = Layer::Ordinary);  // modal above the ordinary layer
  void buildDialog(const char* titleKey, Size size, Layer layer = Layer::Modal);
  virtual void closeWnd() { hideWnd(); }  // what their buttons do
  ElemList SetLookAndFeelWindow(const std::string& lookAndFeel, std::optional<Rect> place = {});
  template <class T = Control>
  T& elem(const std::string& name) const {
    return mElemList.get<T>(name);
  }

  // A touch outside a modal window closes it.
  void SetDoModelAutoClose(bool on);
  // Sits centred on the on-screen keyboard, whose top edge is given.
  void adjustImePos(float top);
  void followKeyboard();  // so while it is up, and in the middle of the screen again after it

  // Subscribed when the window shows and removed when it hides.
  template <class Args, class Hearer>
  void whileShown(const Event<Args>& event, Hearer method) {
    auto* self = static_cast<typename MethodOf<Hearer>::Class*>(this);
    addWhileShown([=](bool on) { on ? RegisterEvent(event, method, self) : UnRegisterEvent(event, method, self); });
  }

  Ref<Frame> mRootFrame;  // there exactly while the window is loaded
  ElemList mElemList;
  bool bAutoReshow = true;

 private:
  template <class>
  struct MethodOf;
  template <class T, class R, class... A>
  struct MethodOf<R (T::*)(A...)> {
    using Class = T;
  };
  friend class WngMrg;
  void begin(std::string classname, const WndRow* info);
  void link(BaseWnd* parentWnd);
  void addWhileShown(std::function<void(bool on)> subscription);
  void subscribe(bool on);
  void onKeyboard(const KeyboardEvent& keyboard);
  void onNoKeyboard();

  std::string classname_, frameName;
  Ref<Control> rootWindow_;
  const WndRow* info_ = nullptr;
  bool mbLoad = false, mVisible = false, bHideRelateWnd = true, SetDomodelColse = false, subscribed_ = false;
  int mShowOrder = 0;
  Ref<BaseWnd> mParentWnd;
  std::vector<Ref<BaseWnd>> relateWndList;
  std::vector<std::function<void(bool on)>> whileShown_;
};

// All windows in the order in which they were made, and the number that the next show takes.
struct WndList : Singleton<WndList> {
  std::vector<BaseWnd*> g_WndList;
  int showCounter = 100;
};

// Registers a window of the name of its class.
#define REGISTER_WND(Class, ...) REGISTER_WND_AS(Class, #Class, __VA_ARGS__)
// One class may serve several names.
#define REGISTER_WND_AS(Class, name, ...)                 \
  [[maybe_unused]] static const bool registered_##Class = \
      WndsMap::add(name, {WndRow __VA_ARGS__, []() -> Own<BaseWnd> { return make<Class>(); }})
