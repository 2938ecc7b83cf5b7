#include "game/logic/ui/kit/Trips.h"

#include <functional>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/role/Account.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/SettingAside.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct Left {
  explicit Left(std::string window) : name(std::move(window)), shown(order()) {}
  int order() const {
    const BaseWnd* wnd = WngMrg::getInstance().getWindow(name);
    return wnd ? wnd->getShowOrder() : 0;
  }
  bool isSame() const { return order() == shown; }  // since then nobody has opened it for anything else

  std::string name;
  int shown;
};

struct Trip {
  std::vector<Left> windows;
  const Stay* stay;      // in which it began; nothing: in the town
  std::string activity;  // for which the hero was on another server

  // From another server the hero comes home, but he does not go there twice.
  bool canEnd() const { return (activity.empty() || isSameServer()) && (!stay || stay == currentStay()); }
  bool isBack() const { return isSameServer() && stay == currentStay(); }
  bool isSameServer() const { return activity == CrossServer::getInstance().activity(); }
};

bool isOnMap() {
  return !CrossServer::getInstance().isOnTheWay() && !FightSystem::getInstance().isFight() && shownWindows().empty();
}

// Whether a window comes back at the end of a trip. The list of heroes does not: whoever logs in while he takes part in
// something is led there from it.
bool comesBack(const std::string& name) {
  const BaseWnd* wnd = WngMrg::getInstance().getWindow(name);
  return wnd && wnd->info()->table == GAME_WNDS && !wnd->info()->common && wnd->isAutoStackReshow() &&
         !dynamic_cast<const StaysOutOfTown*>(wnd);
}

struct Trips : OfAccount<Trips> {
  Trips() {
    RegisterEvent(UI_HIDE, &Trips::check, this);
    RegisterEvent(COMBAT_END, &Trips::check, this);
    RegisterEvent(STAY_UPDATE, &Trips::check, this);
    RegisterEvent(HERO_ENTER_GAME, &Trips::check, this);
  }

  void begin(const std::vector<std::string>& windows, const Stay* stay) {
    if (windows.empty()) return;
    all.push_back({{windows.begin(), windows.end()}, stay, CrossServer::getInstance().activity()});
  }

  // One window may hide to show the next: only the end of it all tells whether the player is back.
  void check() {
    if (!all.empty()) Engine::current().afterwards(Handler<>(&Trips::comeBack, this));
  }
  void comeBack() {
    for (const Trip& trip : std::exchange(all, {})) {
      if (trip.canEnd())
        all.push_back(trip);
      else
        letGo(trip);
    }
    while (!all.empty() && all.back().isBack() && isOnMap()) {
      const Trip trip = std::move(all.back());
      all.pop_back();
      for (const Left& left : trip.windows)
        if (BaseWnd* wnd = WngMrg::getInstance().getWindow(left.name); wnd && left.isSame()) wnd->comeBack();
    }
  }

  static void letGo(const Trip& trip) {
    for (const Left& left : trip.windows)
      if (BaseWnd* wnd = WngMrg::getInstance().getWindow(left.name)) wnd->letGo();
  }

  std::vector<Trip> all;  // the last one first
};

}  // namespace

std::vector<std::string> shownWindows() {
  std::vector<std::string> names;
  WngMrg& windows = WngMrg::getInstance();
  for (const auto& control : Engine::current().gui.root().children()) {
    const auto* frame = dynamic_cast<const Frame*>(control.get());
    if (!frame || !frame->isVisible() || frame->layer() <= Layer::Bottom || frame->layer() >= Layer::Effect) continue;
    const WndClass* known = WndsMap::findWndMapInfo(frame->name());  // a bar of the map stays one where a room lifts it
    if (known && !known->row.autoshow && !windows.belongsToStay(*windows.getWindow(frame->name())))
      names.push_back(frame->name());
  }
  return names;
}

void showAgainOnMap(std::vector<std::string> windows) { Trips::getInstance().begin(std::move(windows), currentStay()); }
bool leaveFor(const std::string& window, const std::function<void()>& open, const std::vector<std::string>& back) {
  std::vector<std::string> left = back;
  std::erase(left, window);
  const SettingAside setsAside(left);
  open();
  if (!WngMrg::getInstance().isVisible(window)) return false;
  if (!left.empty()) showAgainOnMap(back);  // else the way leads to the window that he is in
  WngMrg::getInstance().hideOtherWndExceptKeyWnd(window);
  return true;
}
std::vector<std::string> showAgainInTown(std::vector<std::string> windows) {
  std::erase_if(windows, std::not_fn(&comesBack));
  Trips::getInstance().begin(windows, nullptr);
  return windows;
}
