#pragma once

#include <map>
#include <string>

#include "game/logic/ui/BaseCtrlWnd.h"

// The window of one activity: what it is, what it gives, and the way in. `pane` is one that has registered itself.
// False, and nothing changes, while nobody has built it. A caller that hides meanwhile comes back afterwards.
bool showActivityFrame(const std::string& pane, BaseWnd* caller = nullptr);
void updateActivityPane(const std::string& pane);  // its activity has changed

// An activity's pane registers itself by its name, with the key of its title:
//   const ActivityPane QUIZ("AnswerQuestionWindow", "RICHANG_GUIZUDATI", &ActivityPane::make<AnswerQuestionWindow>);
class ActivityPane {
 public:
  using Make = Own<BaseCtrlWnd> (*)(Control& frame, const std::string& name, Rect place);
  ActivityPane(const std::string& name, const char* titleKey, Make make) { all()[name] = {titleKey, make}; }

  template <class Pane>
  static Own<BaseCtrlWnd> make(Control& frame, const std::string& name, Rect place) {
    return engine::make<Pane>(frame, name, place);
  }
  struct Entry {
    const char* titleKey = "";
    Make make = nullptr;
  };
  static std::map<std::string, Entry>& all();
};
