#pragma once

#include "game/logic/activity/UnionWar.h"
#include "game/logic/ui/kit/TwinWnd.h"

// A window of both wars of the alliances.
template <std::derived_from<BaseWnd> Base = SlideWnd>
struct UnionWnd : TwinWnd<Base> {
 protected:
  using op = opUnionConfig;
  AllianceWar& war() const { return allianceWar(this->isGlobal()); }
};
