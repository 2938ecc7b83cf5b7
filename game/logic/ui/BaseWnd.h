#pragma once

#include <string>
#include <vector>

#include "game/logic/ui/WndContent.h"
#include "game/logic/ui/WndsMap.h"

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

// What a screen has of its own: `buildScreen("TITLE", {.look = "Wnd/template12", .back = "BUTTON_CLOSE"})`. The rest is
// as its template has it.
struct Screen {
  const char* look = "Wnd/template13";
  std::optional<Layer> layer = {};  // modal above the ordinary
  Size size{640, 960};              // one smaller than the whole screen stands in its middle
  bool overMenu = false;            // ends at the main menu's bar, which stays within reach
  const char* back = "";            // the words at its way back
  std::optional<Point> cross = {};  // there, in place of the arrow back
};

// Every window of the client: a class in an unnamed namespace below game/logic/ui/, with REGISTER_WND behind it. Small
// ones share a file: `grep -rn "struct NAME" game/logic/ui` finds each. A window fills in the hooks:
// - onLoad builds it, from a table in the words of launch/ui/Elem.h;
// - refresh fills it, at every show and when something of `refreshOn(ITEM_UPDATE, ...)` happens. After a battle it is
//   called once more, when the server has told what that has changed;
// - askServer asks for what it shows, at every show and anew with each hour, and for another tab through `askAnew`. It
//   asks once more when something has ended that refresh has named by `askAfter`, and `asksEvery` some seconds if set;
// - showWaiting empties what must not show before the answer, where the first refresh is to wait for that;
// - onShow starts what moves, and onHide stops it;
// - forget drops what the player has ticked, typed, chosen or scrolled to, when he has closed the window for good.
//
// Other servers may tell nothing by themselves. A list says that it is empty only when it `isTold`, and an answer that
// only this show has asked for is an `Awaited`. A battle, or a way that leads back, sets the window aside and forgets
// nothing, unless it `beginsAnew`: what the player has chosen stays his, and refresh drops only what has gone.
//
// Ways from one window to another, and back:
// - pushShowWnd opens one that belongs to this one, whose popShowWnd leads back;
// - leaveFor (kit/Trips.h) opens one in place of all that is shown, which comes back as soon as the map lies free;
// - showAgainOnMap does the second half alone, where the hero goes somewhere; showAgainInTown once he is home again;
// - PushUIShow and PopUIShow frame a battle or a story, which hides everything.
//
// Its header holds plain functions and nothing else, `void showPayFrame();`, which end the window's file as
// `windowOf<PayFrame>().showWnd()`; showAnew fills it with what it is about now. A window without a subject needs no
// header: `openWindow("PayFrame")` opens it. For one that nobody has built yet, that function calls tellNotOpen.
//
// SlideWnd slides, UnfoldWnd opens out of what was touched, HudWnd lies over a map, TwinWnd is there at home and on a
// cross-server, and a PagedWnd has its pages in files of their own. game/logic/ui/kit/ holds what windows show: items,
// pets, costs, prizes, lists.
class BaseWnd : public WndContent {
 public:
  BaseWnd();
  ~BaseWnd() override;
  const std::string& classname() const { return classname_; }
  const WndRow* info() const { return info_; }  // nothing for a window that its user made directly

  void loadWnd();
  void unLoadWnd();
  void reloadWnd();  // builds the controls of a hidden window anew
  void showWnd(BaseWnd* parentWnd = nullptr);
  void showAnew();  // with what it is about now, and in front, also when it is shown already
  void hideWnd();   // with the windows that belong to it
  void _hideWnd();  // alone
  void comeBack();  // as the player has left it, after it was set aside
  void letGo();     // it was set aside, and does not come back
  bool isSetAside() const { return isAside_; }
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
  virtual void init() {}  // once, when the window object has been made
  virtual void onLoad();
  virtual void onUnLoad() {}
  virtual void onShow();
  virtual void onHide();
  void destory() override;

  // The two usual windows: a screen with a way back, and a box in the middle. What does not cover the whole screen dims
  // what lies beneath it, and a touch beside it closes it too.
  void buildScreen(const char* titleKey, const Screen& screen = {});
  void buildScreen(const char* titleKey, Layer layer) { buildScreen(titleKey, {.layer = layer}); }
  void buildDialog(const char* titleKey, Size size, Layer layer = Layer::Modal);
  void buildPlate(Size size, Layer layer = Layer::Modal);  // closes by the touch beside it alone, and has no title
  // With a button beside "close" for what the box is there for.
  struct DialogButton {
    const char* titleKey;
    Elem::OnEvent press;
    const char* name = "sure_btn";
  };
  void buildDialog(const char* titleKey, Size size, const DialogButton& button, Layer layer = Layer::Modal);
  void dimBeneath();                      // comes first in a box with a look of its own
  virtual void closeWnd() { hideWnd(); }  // what their buttons do
  ElemList SetLookAndFeelWindow(const std::string& lookAndFeel, std::optional<Rect> place = {});

  // A touch outside a modal window closes it.
  void SetDoModelAutoClose(bool on);
  // Sits centred on the on-screen keyboard, whose top edge is given.
  void adjustImePos(float top);
  void followKeyboard();  // so while it is up, and in the middle of the screen again after it

  Control& content() const override { return *mRootFrame; }

  Ref<Frame> mRootFrame;  // there exactly while the window is loaded
  bool bAutoReshow = true;

 private:
  friend class WngMrg;
  void begin(std::string classname, const WndRow* info);
  void link(BaseWnd* parentWnd);
  void show();
  void dropFrame();
  void startAnew();
  void close();
  bool isRecycled() const { return info_ && info_->mode == LOAD_RECYCLE; }
  void stayInFront();
  void onKeyboard(const KeyboardEvent& keyboard);
  void onNoKeyboard();

  std::string classname_, frameName;
  Ref<Control> rootWindow_;
  const WndRow* info_ = nullptr;
  bool mbLoad = false, mVisible = false, bHideRelateWnd = true, SetDomodelColse = false;
  bool inOnShow_ = false;  // its controls stay until that has ended
  bool isAside_ = false;   // hidden for a while, with all that the player has chosen
  int mShowOrder = 0;
  Ref<BaseWnd> mParentWnd;
  std::vector<Ref<BaseWnd>> relateWndList;
};

// All windows in the order in which they were made, and the number that the next show takes.
struct WndList : Singleton<WndList> {
  std::vector<BaseWnd*> g_WndList;
  int showCounter = 100;
};

// Registers a window under the name of its class: REGISTER_WND(PayFrame, {.mode = LOAD_RECYCLE}).
#define REGISTER_WND(Class, ...) REGISTER_WND_AS(Class, #Class, __VA_ARGS__)
// One class may serve several names.
#define REGISTER_WND_AS(Class, name, ...) REGISTER_WND_AT(__LINE__, Class, name, __VA_ARGS__)
#define REGISTER_WND_AT(line, ...) REGISTER_WND_IN(line, __VA_ARGS__)
#define REGISTER_WND_IN(line, Class, name, ...)                           \
  [[maybe_unused]] static const bool registered_at_##line = WndsMap::add( \
      name, {WndRow(__VA_ARGS__), &typeid(Class), []() -> Own<BaseWnd> { return make<Class>(); }, folderOf(__FILE__)})
