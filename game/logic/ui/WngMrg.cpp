/*
 * Makes windows on first use, keeps them by registered name, and shows and hides them in answer to
 * events. Each UI_SHOW and UI_HIDE goes through `apply`, whose rules may show or hide further
 * windows and so raise the next event. A stack of entries remembers what was set aside, and
 * `followStay` keeps the windows of the hero's current stay open, but waits while a battle runs or
 * the stack holds something. Since windows can be made or ended during a walk, the loops that show
 * or hide run over copies of references and test them for null.
 */
#include "game/logic/ui/WngMrg.h"

#include <algorithm>
#include <ranges>

#include "game/logic/activity/ActivityState.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/SettingAside.h"
#include "game/logic/ui/kit/Trips.h"
#include "launch/framework/Log.h"

namespace {

// A copy to walk: a window may make or end others.
std::vector<Ref<BaseWnd>> everyWindow() {
  const auto& all = WndList::getInstance().g_WndList;
  return {all.begin(), all.end()};
}

// A pass over all windows during which no rule may show one that the pass has already hidden.
struct Sweep {
  // A count and not a flag, because passes nest: when an inner one ends, the outer one still holds
  // the rules back.
  explicit Sweep(int& count) : count_(count) { ++count_; }
  ~Sweep() { --count_; }
  int& count_;
};

// The place of a window among all that lies one above the other on the screen. A page lies where its window does.
ptrdiff_t placeOf(const BaseWnd& window) {
  // Climbs to the ancestor directly below the root and takes its index there, so a higher number
  // lies further in front. A frame that does not hang below the root gets the number of children,
  // behind the last index.
  const Control& root = Engine::current().gui.root();
  const Control* frame = window.getRootFrame();
  while (frame->parent() && frame->parent() != &root) frame = frame->parent();
  return std::ranges::find(root.children(), frame, &Own<Control>::get) - root.children().begin();
}

// Only `hideOtherWndExceptKeyWnd` spares it by this name; the other passes treat it like any
// window.
constexpr std::string_view NEVER_HIDDEN_BY_OTHERS = "PetCombatForceTipsFrame";

}  // namespace

WngMrg::WngMrg() = default;
WngMrg::~WngMrg() = default;

void WngMrg::start() {
  if (std::exchange(started_, true)) return;
  // The handlers come before `makeInitial`, so that events raised while those windows are made
  // already reach the manager.
  RegisterEvent(PRECEDURE_ACTIVE, &WngMrg::onPrecedureActive, this);
  RegisterEvent(PRECEDURE_DEACTIVE, &WngMrg::onPrecedureDeactive, this);
  RegisterEvent(UI_SHOW, &WngMrg::onUIShowEvent, this);
  RegisterEvent(UI_HIDE, &WngMrg::onUIHideEvent, this);
  RegisterEvent(ROOTWINDOW_MOUSE_DOWN, &WngMrg::onRootMouseDown, this);
  RegisterEvent(MAP_CLICK, &WngMrg::onClickMap, this);
  RegisterEvent(STAY_UPDATE, &WngMrg::followStay, this);
  makeInitial();
}

void WngMrg::makeInitial() {
  for (const auto& [name, wndClass] : WndsMap::all())
    if (wndClass.row.init) getWindow(name);
}

void WngMrg::endGameWindows() {
  hideStateWindows(GAME_WNDS);
  stackList.clear();
  // Forgotten along with the windows, so that the next `followStay` takes a running stay for a new
  // one and opens its windows again.
  stay_ = nullptr;
  std::vector<Own<BaseWnd>> ended;  // all leave the list before the first goes: one may ask for another
  for (auto wnd = windows.begin(); wnd != windows.end();) {
    const bool ends = wnd->second->info()->table == GAME_WNDS;
    if (ends) ended.push_back(std::move(wnd->second));
    wnd = ends ? windows.erase(wnd) : std::next(wnd);
  }
}

void WngMrg::stop() {
  if (!std::exchange(started_, false)) return;
  UnRegisterEvent(PRECEDURE_ACTIVE, &WngMrg::onPrecedureActive, this);
  UnRegisterEvent(PRECEDURE_DEACTIVE, &WngMrg::onPrecedureDeactive, this);
  UnRegisterEvent(UI_SHOW, &WngMrg::onUIShowEvent, this);
  UnRegisterEvent(UI_HIDE, &WngMrg::onUIHideEvent, this);
  UnRegisterEvent(ROOTWINDOW_MOUSE_DOWN, &WngMrg::onRootMouseDown, this);
  UnRegisterEvent(MAP_CLICK, &WngMrg::onClickMap, this);
  UnRegisterEvent(STAY_UPDATE, &WngMrg::followStay, this);
}

void WngMrg::destory() {
  // Comes first: without the UI_HIDE handler, the hiding below can bring up no window by rule.
  stop();
  hideOtherWindow();  // while all are there: one may ask for another
  stackList.clear();
  while (!windows.empty()) std::exchange(windows, {});  // one that goes may ask for another
  Object::destory();
}

// The result does not enter `windows`, so neither `getWindow` nor the passes over `made` find it
// unless the caller puts it there. The row it is given points into the registry, whose entries
// stay in place.
Own<BaseWnd> WngMrg::createWindow(std::string_view name) {
  const WndClass* wndClass = WndsMap::findWndMapInfo(name);
  if (!wndClass) {
    Log::Error("WngMrg.getWindow %s info not exsit", name);
    return nullptr;
  }
  Own<BaseWnd> wnd = wndClass->create();
  wnd->begin(std::string(name), &wndClass->row);
  return wnd;
}

BaseWnd* WngMrg::getWindow(std::string_view name) {
  if (const auto found = windows.find(name); found != windows.end()) return found->second.get();
  Own<BaseWnd> made = createWindow(name);
  if (!made) return nullptr;
  // If making the window has already led to another of the same name, `emplace` keeps the one in
  // the map and that one is returned.
  return windows.emplace(name, std::move(made)).first->second.get();
}

void WngMrg::showWindow(std::string_view name, std::string_view parentName) {
  BaseWnd* wnd = getWindow(name);
  if (!wnd) return Log::Error("WngMrg.showWindow %s", name);
  // A parent is made as well if need be; a parent name that is not registered counts as no parent.
  wnd->showWnd(parentName.empty() ? nullptr : getWindow(parentName));
}

void WngMrg::hideWindow(std::string_view name) {
  BaseWnd* wnd = getWindow(name);
  if (!wnd) return Log::Error("WngMrg.hideWindow %s", name);
  wnd->hideWnd();
}

// Even this question makes the window when it does not exist yet. An unregistered name is logged
// and counts as hidden.
bool WngMrg::isVisible(std::string_view name) {
  const BaseWnd* wnd = getWindow(name);
  if (!wnd) Log::Error("WngMrg.isVisible %s", name);
  return wnd && wnd->isVisible();
}

// Children drawn last lie in front, so the walk goes backwards and stops at the first visible
// window of this manager. Frames on the Bottom and Effect layers do not count, nor do controls
// whose name is no window here.
int WngMrg::shownInFront() const {
  for (const auto& control : std::views::reverse(Engine::current().gui.root().children())) {
    const auto* frame = dynamic_cast<const Frame*>(control.get());
    if (!frame || frame->layer() == Layer::Bottom || frame->layer() == Layer::Effect) continue;
    const Own<BaseWnd>* wnd = valueAt(windows, frame->name());
    if (wnd && (*wnd)->isVisible()) return (*wnd)->getShowOrder();
  }
  return 0;
}

// A copy to walk: the windows' own hooks may make further windows.
std::vector<Ref<BaseWnd>> WngMrg::made() const {
  std::vector<Ref<BaseWnd>> all;
  for (const auto& [name, wnd] : windows) all.emplace_back(wnd);
  return all;
}

void WngMrg::hideOtherWndExceptKeyWnd(std::string_view keyWnd, bool hideMainMenu) {
  if (FightSystem::getInstance().isFight()) return;
  const auto stays = [&](const BaseWnd& wnd) {
    return wnd.info()->common || wnd.classname() == NEVER_HIDDEN_BY_OTHERS || belongsToStay(wnd) ||
           (!hideMainMenu && wnd.info()->autoshow);
  };
  // Collected in full before anything is hidden: a companion may come up in the second walk before
  // the window that it belongs to.
  std::set<std::string_view> along;  // they come and go with one that stays
  for (const auto& wnd : made())
    if (wnd->isVisible() && stays(*wnd))
      for (const std::string_view name : WndRelation::of(wnd->classname()).show.Relation) along.insert(name);
  for (const auto& wnd : made()) {
    if (!wnd) continue;
    if (wnd->classname() == keyWnd) {
      if (!wnd->isVisible()) wnd->showWnd();
    } else if (wnd->isVisible() && !stays(*wnd) && !along.contains(wnd->classname())) {
      Log::Debug("hide %s", wnd->classname());
      wnd->_hideWnd();
    }
  }
}

bool WngMrg::belongsToStay(const BaseWnd& window) const {
  return stay_ && contains(stay_->windows, window.classname());
}

// What lies open belongs to the place where it was opened, and goes with it. Back in the town the player finds it
// again.
void WngMrg::followStay() {
  if (FightSystem::getInstance().isFight() || !stackList.empty()) return;  // the end of that asks again
  const Stay* now = currentStay();
  const Stay* before = std::exchange(stay_, now);
  // Taken before the stay's windows change, so those opened below are not on the list that is
  // hidden afterwards. It stays empty while the stay is the same.
  auto open = before == now ? std::vector<std::string>() : shownWindows();
  std::erase_if(open, [this](const std::string& name) { return getWindow(name)->info()->common; });
  if (before && before != now)
    for (const std::string_view name : before->windows)
      if (!now || !contains(now->windows, name)) hideWindow(name);
  if (now)
    for (const std::string_view name : now->windows) {
      if (!isVisible(name)) showWindow(name);
      if (stay_ != now) return;  // what it shows has ended the stay
    }
  // With the stay unchanged, the call has only reopened those of its windows that were missing.
  if (before == now) return;
  // Declared out here because it must last through the hiding below. It is filled only on the way
  // from no stay into one, so moving from one stay to the next sets nothing aside.
  std::optional<SettingAside> setsAside;
  if (now && !before && !IsInGlobalActvity()) setsAside.emplace(showAgainInTown(open));  // a guest is in another town
  for (const std::string& name : std::views::reverse(open)) getWindow(name)->_hideWnd();
  // The first window of a stay decides: if it lies on the Bottom layer, it stands in for the map,
  // and what else is open gives way to it.
  const BaseWnd* first = now ? getWindow(now->windows.front()) : nullptr;
  if (first && first->isVisible() && first->getRootFrame()->layer() == Layer::Bottom)
    hideOtherWndExceptKeyWnd(first->classname());
}

void WngMrg::hideOtherWindow(const Names& remain) {
  for (const auto& wnd : made())
    if (wnd && !contains(remain, wnd->classname())) wnd->hideWnd();
}

void WngMrg::reloadAllWnd() {
  const auto all = everyWindow();
  for (size_t i = 0; i < all.size(); ++i) {
    if (!all[i]) continue;
    Log::Debug("%d %s %d", all.size(), all[i]->classname(), i + 1);
    all[i]->reloadWnd();
  }
}

// The state number doubles as the table number: state 25 shows the autoshow rows of GAME_WNDS. It
// walks the registry and not the made windows, so those not made yet are made here.
void WngMrg::showStateWindows(int state) {
  if (!bShowStateWindow) return;
  Log::Debug("WngMrg.showStateWindows %d", state);
  if (state == COMMON_WNDS) return;
  for (const auto& [name, wndClass] : WndsMap::all())
    if (wndClass.row.table == state && wndClass.row.autoshow) showWindow(name);
}

void WngMrg::hideStateWindows(int state) {
  Log::Debug("WngMrg.hideStateWindows %d", state);
  if (state == COMMON_WNDS) return;
  const Sweep sweep(sweeping_);
  for (const auto& wnd : everyWindow()) {
    const WndClass* wndClass = wnd ? WndsMap::findWndMapInfo(wnd->classname()) : nullptr;
    if (!wndClass || wndClass->row.table != state) continue;
    wnd->hideWnd();
    if (wndClass->row.mode == LOAD_RECYCLE_STATE) wnd->unLoadWnd();
  }
}

// The names of the windows that come back.
std::vector<std::string> WngMrg::namesOf(const ShowNumbers& windows) {
  std::vector<std::string> names;
  for (const auto& [wnd, number] : windows)
    if (wnd && wnd->isAutoStackReshow()) names.push_back(wnd->classname());
  return names;
}

void WngMrg::pushShowStatck(const Names& exceptPushList) {
  const Sweep sweep(sweeping_);
  ShowNumbers shown;
  const auto all = made();
  for (const auto& wnd : all)
    if (wnd->isVisible() && !wnd->info()->common && !contains(exceptPushList, wnd->classname()))
      shown.emplace_back(wnd, wnd->getShowOrder());
  // One that was opened again has come to the front, though its number is older.
  std::ranges::stable_sort(shown, {}, [](const auto& entry) { return std::pair(placeOf(*entry.first), entry.second); });
  // Raises each number to at least that of the window behind it, so that sorting by number alone
  // gives the order on the screen. Numbers 5, 9, 7 from back to front become 5, 9, 9.
  for (size_t i = 1; i < shown.size(); ++i) shown[i].second = std::max(shown[i - 1].second, shown[i].second);
  // The entry is in place before the first window hides, so that `addHideStatck` finds it if a
  // hide leads there.
  stackList.push_front(std::move(shown));
  const SettingAside setsAside(namesOf(stackList.front()));
  // This goes over common windows and those of `exceptPushList` too. They are merely left out of
  // the entry, so the pop does not bring them back.
  for (const auto& wnd : all)
    if (wnd && wnd->isVisible()) wnd->_hideWnd();  // others may be set aside already
}

void WngMrg::popShowStatck(const Names& exceptHideList) {
  if (stackList.empty()) return;
  // Taken off the stack first, so that nothing done while hiding can add to or remove from the
  // entry being restored.
  ShowNumbers entry = std::move(stackList.front());
  stackList.pop_front();
  {
    // The block ends the sweep and the setting aside before the windows come back, so rules work
    // as usual from then on.
    const Sweep sweep(sweeping_);
    const SettingAside setsAside(namesOf(entry));
    for (const auto& wnd : made())
      if (wnd && wnd->isVisible() && !contains(exceptHideList, wnd->classname())) wnd->hideWnd();
  }
  // Sorted again because `addHideStatck` appends at the end. Being stable, it leaves equal
  // numbers, such as the two nines above, in their screen order.
  std::stable_sort(entry.begin(), entry.end(), [](const auto& a, const auto& b) { return a.second < b.second; });
  for (const auto& [wnd, number] : entry)
    if (wnd && wnd->isAutoStackReshow()) wnd->comeBack();
  // It did nothing while the stack was filled, so a stay that began or ended meanwhile is caught
  // up with here. If an older entry remains, it waits for that one.
  followStay();
}

void WngMrg::removeShowStatck(BaseWnd& window) {
  if (!stackList.empty())
    std::erase_if(stackList.front(), [&](const auto& entry) { return entry.first == Ref(&window); });
  window.letGo();
}

// Lets a window come back with a pop although it was not open at the push. `isFirst` picks the
// oldest entry, which is popped last. False means that nothing is set aside; a window already in
// the entry is not added twice.
bool WngMrg::addHideStatck(BaseWnd& window, bool isFirst) {
  if (stackList.empty()) return false;
  ShowNumbers& entry = isFirst ? stackList.back() : stackList.front();
  const bool there = std::any_of(entry.begin(), entry.end(), [&](const auto& e) { return e.first == Ref(&window); });
  if (!there) entry.emplace_back(&window, window.getShowOrder());
  return true;
}

// Hides before it shows. A show hides Mutex and shows Relation; a hide does the reverse, but
// brings Mutex back only outside a sweep. Windows already in the wanted state are skipped, which
// also ends the chain when two name each other.
void WngMrg::apply(const WndRelation::Rule& rule, bool shows) {
  const auto each = [this](const std::vector<std::string_view>& names, bool visible) {
    for (std::string_view name : names) {
      if (!WndsMap::findWndMapInfo(name) || isVisible(name) == visible) continue;
      visible ? showWindow(name) : hideWindow(name);
    }
  };
  each(shows ? rule.Mutex : rule.Relation, false);
  if (shows || !sweeping_) each(shows ? rule.Relation : rule.Mutex, true);
}

void WngMrg::onUIShowEvent(const UIShowEvent& args) {
  if (!args.window->isVisible()) return;  // it has hidden itself in its own onShow
  const std::string name = args.window->classname();
  const WndClass* wndClass = WndsMap::findWndMapInfo(name);
  apply(WndRelation::of(name).show, true);
  lookAtActivity(name);
  if (!wndClass) return;
  // Returns before `stopHero`, so a window that may not open here does not interrupt the hero's
  // walk.
  if (IsInGlobalActvity() && wndClass->row.homeOnly) return args.window->hideWnd();
  if (wndClass->row.stopsHero) StateManager::getInstance().stopHero();
}

void WngMrg::onUIHideEvent(const UIHideEvent& args) { apply(WndRelation::of(args.window->classname()).hide, false); }

bool WngMrg::guardsCrossServer() const {
  return IsInGlobalActvity() && !FightSystem::getInstance().isFight() &&
         StateManager::getInstance().GetCurrentStateType() == LIVE_BASE_STATE;
}

void WngMrg::onRootMouseDown(const Point& at) {
  if (!guardsCrossServer()) return;
  Gui& gui = Engine::current().gui;
  Control* touched = gui.at(at);
  while (touched && touched->parent() && touched->parent() != &gui.root()) touched = touched->parent();
  // Leaves when nothing was touched or only the root itself, which has no parent.
  if (!touched || !touched->parent()) return;
  const WndClass* wndClass = WndsMap::findWndMapInfo(touched->name());
  if ((wndClass && wndClass->row.asksToGoHome) || homeFrames_.contains(touched->name()))
    ConfirmFinishCrossServer(UiHooks::getInstance().localize("GLOBAL_TIPS"));
}

// Away from the town the map is what the hero has come for.
void WngMrg::onClickMap(const Point& cell) {
  if (!guardsCrossServer() || !GameMap::getInstance().isTown()) return;
  const Control& root = Engine::current().gui.root();
  // A clicked cell can lie outside the visible screen; then no question comes up.
  const Point onScreen = StateManager::getInstance().cellToScreen(cell);
  if (Rect{0, 0, root.w(), root.h()}.contains(onScreen))
    ConfirmFinishCrossServer(UiHooks::getInstance().localize("GLOBAL_TIPS"));
}

void PushUIShow(const WngMrg::Names& exceptPushList) { WngMrg::getInstance().pushShowStatck(exceptPushList); }
void PopUIShow(const WngMrg::Names& exceptHideList) { WngMrg::getInstance().popShowStatck(exceptHideList); }
