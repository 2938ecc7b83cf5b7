// What the dead field and the ruins give once, and what a cleared layer has given.

#include "game/logic/activity/Instances.h"
#include "game/logic/ui/kit/FirstPrizesWnd.h"

namespace {

// Both windows share the text keys and Claimed::Stamped, so a subclass supplies just its two pages
// and its own flags.
struct InstancePrizeFrame : FirstPrizesWnd {
  InstancePrizeFrame(Page own, Page server)
      : FirstPrizesWnd("CHAMPION_STORE", "ABSOZONE_SHOUTONGQUYU", own, server, Claimed::Stamped) {
    comesFrom = 0;
    slidesOut = false;
  }
};

struct AbsoZonePrizeFrame final : InstancePrizeFrame {
  // Each page holds a function for its prizes, so the list is read when that function is called
  // and not when the window is constructed.
  AbsoZonePrizeFrame()
      : InstancePrizeFrame({"FIRST_PASS", "singleDead", [] { return prizesFor(AbsoZoneExcite()); }, "LINGQU"},
                           {"SERVER_ACTIVITY", "serverDead", [] { return prizesFor(AbsoZoneSExcite()); }}) {
    keepsTab = true;
    page_ = 1;
  }
};
// Unlike the dead field's window, this one sets beginsAnew, leaves keepsTab and page_ as the base
// has them, and gives its first page no fourth value.
struct RuinZonePrizeFrame final : InstancePrizeFrame {
  RuinZonePrizeFrame()
      : InstancePrizeFrame({"FIRST_PASS", "singleDeadPersonal", [] { return prizesFor(RuinZoneExcite()); }},
                           {"SERVER_ACTIVITY", "serverDeadPersonal", [] { return prizesFor(RuinZoneSExcite()); }}) {
    beginsAnew = true;
  }
};

REGISTER_WND(AbsoZonePrizeFrame);
REGISTER_WND(RuinZonePrizeFrame);

}  // namespace
