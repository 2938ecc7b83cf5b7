#pragma once

#include <ctime>

#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "launch/framework/Timer.h"
#include "rules/Calendar.h"

// The pane of a timed activity: its picture, when it begins, what it can give, its rules, and the way in.
class EntryPane : public ActivityPane {
 public:
  using ActivityPane::ActivityPane;

 protected:
  struct Face {
    const char *picture, *enterKey, *words;
    const char *prizes, *rules;   // keys of the prize and rule tables
    const char* calendar;         // its key there
    const char* rulesTitle = "";  // below their button
    Point icons{0, 130};          // where those of the prizes begin in their box
    bool glows = true;            // the way in, while it is open
  };
  void build(const Face& face);
  void onShow() override;
  void onHide() override { clock_.stop(); }
  virtual void showTime(const CalendarRow& calendar, const std::tm& now) = 0;  // each second
  virtual void onEnter() = 0;
  virtual void onOpenExpalin();  // its rules
  void showState(const std::string& text, bool open);
  void tick();

 private:
  const char *rules_ = "", *calendar_ = "";
  bool glows_ = true;
  TimerOwner clock_;
};
