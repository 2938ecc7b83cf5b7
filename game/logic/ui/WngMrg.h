#pragma once

#include <deque>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "game/logic/activity/Stay.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/class.h"

struct PrecedureEvent {
  int state = -1;
};
inline constexpr Event<PrecedureEvent> PRECEDURE_ACTIVE{"PRECEDURE_ACTIVE"}, PRECEDURE_DEACTIVE{"PRECEDURE_DEACTIVE"};
inline constexpr Event<Point> ROOTWINDOW_MOUSE_DOWN{"ROOTWINDOW_MOUSE_DOWN"};  // in design coordinates
inline constexpr Event<Point> MAP_CLICK{"MAP_CLICK"};                          // the map cell

// The one window manager: every screen reaches every other window by its registered name through it.
class WngMrg : public Singleton<WngMrg> {
 public:
  using Names = std::vector<std::string_view>;

  WngMrg();
  ~WngMrg() override;

  void start();
  void stop();
  void makeInitial();     // the windows that hear of things before they are first shown
  void endGameWindows();  // they belong to the account that has played
  bool getWngMrgRunState() const { return isAlive(); }

  BaseWnd* getWindow(std::string_view name);         // made on first use; nothing when no window is registered so
  Own<BaseWnd> createWindow(std::string_view name);  // another one, which the caller keeps
  void showWindow(std::string_view name, std::string_view parentName = {});
  void hideWindow(std::string_view name);
  bool isVisible(std::string_view name);
  int shownInFront() const;  // the show number of the screen or box before all others; 0: the map lies free

  // Leaves the map with its bars, what the hero takes part in, and that window, which is shown. Nothing while a battle
  // runs.
  void hideOtherWndExceptKeyWnd(std::string_view keyWnd, bool hideMainMenu = false);
  bool belongsToStay(const BaseWnd& window) const;  // that the hero is in
  void hideOtherWindow(const Names& remain = {});
  void reloadAllWnd();
  void askToGoHomeOn(std::string frame) { homeFrames_.insert(std::move(frame)); }  // on a cross-server
  void setShowStateWindow(bool show) { bShowStateWindow = show; }
  void showStateWindows(int state);
  void hideStateWindows(int state);

  // Hides everything for a while, and brings it back in the order in which it was shown.
  void pushShowStatck(const Names& exceptPushList = {});
  void popShowStatck(const Names& exceptHideList = {});
  void removeShowStatck(BaseWnd& window);
  bool addHideStatck(BaseWnd& window, bool isFirst = false);

 protected:
  void destory() override;

 private:
  using ShowNumbers = std::vector<std::pair<Ref<BaseWnd>, int>>;

  static std::vector<std::string> namesOf(const ShowNumbers& windows);
  std::vector<Ref<BaseWnd>> made() const;
  void apply(const WndRelation::Rule& rule, bool shows);
  void followStay();
  bool guardsCrossServer() const;

  void onPrecedureActive(const PrecedureEvent& args) { showStateWindows(args.state); }
  void onPrecedureDeactive(const PrecedureEvent& args) { hideStateWindows(args.state); }
  void onUIShowEvent(const UIShowEvent& args);
  void onUIHideEvent(const UIHideEvent& args);
  void onRootMouseDown(const Point& at);
  void onClickMap(const Point& cell);

  std::map<std::string, Own<BaseWnd>, std::less<>> windows;
  std::set<std::string> homeFrames_;
  std::deque<ShowNumbers> stackList;  // the newest first
  const Stay* stay_ = nullptr;        // whose windows are there
  bool bShowStateWindow = true, started_ = false;
  int sweeping_ = 0;  // while windows are hidden in bulk, no rule shows another
};

// A window that is known to be of a class, made on first use. Several windows may share one.
template <class T>
T& windowOf(std::string_view name) {
  return dynamic_cast<T&>(*WngMrg::getInstance().getWindow(name));
}

// The only window of a class. A window's file opens it through this; others call the function of its header.
template <class T>
T& windowOf() {
  static const std::string& name = WndsMap::nameOf(typeid(T));
  return windowOf<T>(name);
}

void PushUIShow(const WngMrg::Names& exceptPushList = {});
void PopUIShow(const WngMrg::Names& exceptHideList = {});
