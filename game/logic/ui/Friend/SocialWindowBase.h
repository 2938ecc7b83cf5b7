#pragma once

#include "game/logic/ui/kit/Pages.h"

// What the pages of the social hub ask of it.
class SocialHub {
 public:
  virtual void playerHeroAction(int index = 1) = 0;  // the mascot stands in for an empty page and gives that tip
  virtual void hidePlayerWnd() = 0;
  virtual void refreshFrame() = 0;  // fills the chosen page anew
  // The buttons below the mentor's page: its rewards, for a pupil or a teacher, and its rules. A type of 0 hides them.
  virtual void updateFrameInfo(const char* award_btn_title, int award_btn_Type) = 0;
  // Lists fill and empty while they are looked at.
  void standIn(bool isEmpty, int tip) { isEmpty ? playerHeroAction(tip) : hidePlayerWnd(); }

  bool marries = true;     // as it was switched when the hub was built
  std::string friendPage;  // with which the friends' tab opens; empty: with the first

 protected:
  ~SocialHub() = default;
};

struct SocialWindowBase : PageOf<SocialWindowBase, SocialHub> {
  using PageOf::PageOf;
};

// A page of the friends' tab, which has tabs of its own.
struct FriendPage : PageOf<FriendPage, SocialHub> {
  using PageOf::PageOf;
};
