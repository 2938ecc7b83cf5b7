#include "game/logic/ui/kit/Busy.h"

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// Whether the player is there: one who has touched nothing for so long is not. What lies open may have come by itself,
// as the news of a feature do.
class Presence : public Singleton<Presence> {
 public:
  Presence() { RegisterEvent(ROOTWINDOW_MOUSE_DOWN, &Presence::onTouch, this); }
  bool isThere() const { return GetCurMillSec() < touched_ + PATIENCE_MS; }

 private:
  void onTouch() { touched_ = GetCurMillSec(); }
  static constexpr int64_t PATIENCE_MS = 120'000;
  int64_t touched_ = GetCurMillSec();
};

}  // namespace

bool isPlayerBusy() {
  return Presence::getInstance().isThere() && (WngMrg::getInstance().shownInFront() || isPlayerAsked());
}

bool mayCelebrate() {
  constexpr const char* FIRST[] = {"ConfirmAwardFrame", "ArchedDoorFrame", "HeroLevelUpFrame", "ActivityLottoPetFrame",
                                   "ActivateButtonFrame"};
  return !FightSystem::getInstance().isFight() && !MovieSystem::getInstance().isPlayingMovie() && !isDialogOpen() &&
         std::ranges::none_of(FIRST, [](const char* window) { return WngMrg::getInstance().isVisible(window); });
}
