#pragma once

#include "game/logic/ui/Calendar/ActivityFrame.h"

// The pane of a timed activity: its picture, when it begins, what it can give, its rules, and the way in, which glows
// while it is open.
class EntryPane : public ActivityPane {
 public:
  using ActivityPane::ActivityPane;

 protected:
  struct Face {
    const char *picture, *enterKey, *words, *prizes, *rules;  // the last two: keys of the prize and rule tables
  };
  void build(const Face& face);
  virtual void onEnter() = 0;
  void showState(const std::string& text, bool open);

 private:
  void onOpenExpalin();
  const char* rules_ = "";
};
