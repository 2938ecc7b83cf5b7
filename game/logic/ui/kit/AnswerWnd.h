#pragma once

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A list that exists to show one answer of the server. It opens when that is there, and only if the player has not
// turned to something else meanwhile. Its own show asks for nothing.
class AnswerWnd : public SlideWnd {
 public:
  void showWhenTold() {
    loadWnd();
    query();
    opening_.askToOpen();
  }

 protected:
  virtual void query() = 0;
  void opensWith(const Event<NoArgs>& answer) { RegisterEvent(answer, &AnswerWnd::onTold, this); }  // in `init`

 private:
  void onTold() {
    if (opening_.take()) showWnd();
  }
  Awaited opening_;
};

inline void showWhenTold(const char* window) { windowOf<AnswerWnd>(window).showWhenTold(); }
