/*
 * Remembers what was on view when an answer was asked for, so that the answer counts only while
 * the same thing is still on view.
 */
#include "game/logic/ui/kit/Awaited.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/WngMrg.h"

void Awaited::ask(BaseWnd& by, int64_t about) {
  by_ = &by;
  about_ = about;
  show_ = shown();
}

void Awaited::askToOpen(int64_t about) {
  by_ = nullptr;
  about_ = about;
  show_ = shown();
}

bool Awaited::take(int64_t about) {
  if (!isAwaited() || about != about_) return false;
  show_.reset();
  return true;
}

std::optional<int> Awaited::shown() const {
  constexpr int A_BATTLE = -1;
  if (by_) return by_->isVisible() ? std::optional(by_->getShowOrder()) : std::nullopt;
  const int front = WngMrg::getInstance().shownInFront();
  // With nothing in front, a fight gives -1, so an answer awaited on the bare map no longer fits
  // once a fight has begun.
  return !front && FightSystem::getInstance().isFight() ? A_BATTLE : front;
}
