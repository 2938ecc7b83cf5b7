#pragma once

#include "game/logic/activity/Welfare.h"
#include "game/logic/ui/kit/Pages.h"
#include "launch/define.h"

// What the pages of the gifts ask of their window.
class WelfareHub {
 public:
  virtual void onImeShow(float top) = 0;  // stands with its lower edge there
  virtual void onImeHide() = 0;

 protected:
  ~WelfareHub() = default;
};

struct WelfarePage : PageOf<WelfarePage, WelfareHub> {
  using PageOf::PageOf;
};

// The server switches pages off by a number. Some stay away while a store reviews the client.
template <int OUT_ID, bool IN_REVIEW = true>
bool isGiftOffered(WelfareHub&) {
  return !contains(GetActivity<Welfare>().GetOutList(), OUT_ID) && (IN_REVIEW || !launcher().GAME_FRESH);
}
