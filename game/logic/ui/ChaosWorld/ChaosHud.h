#pragma once

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/ui/kit/HudWnd.h"

// What lies over the map while the hero is in the world of chaos, and cannot be shown elsewhere.
class ChaosHud : public HudWnd {
 protected:
  static BrokenHistory& chaos() { return GetActivity<BrokenHistory>(); }
  bool hasSubject() const override { return chaos().GetIsBrokenActivity(); }
};

// The menu or the drawer of tools has opened or closed: what they cover hides.
inline constexpr Event<NoArgs> CHAOS_DRAWER_UPDATE{"CHAOS_DRAWER_UPDATE"};
bool isChaosMenuOpen();
bool isToolDrawerOpen();
