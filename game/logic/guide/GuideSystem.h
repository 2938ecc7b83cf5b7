#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Timer.h"
#include "rules/Functions.h"

inline constexpr Event<NoArgs> BTN_TIPS_UPDATE{"BTN_TIPS_UPDATE"};

// Registers what can wait for the player, where it is known: its key has a red dot while `now` says so. That is asked
// again whenever the server has told something.
//   const Waits GREETING("teacherGreeting", [] { return TeacherSystem::getInstance().mayGreet(); });
struct Waits {
  Waits(const char* key, bool (*now)()) { all()[key] = now; }
  static std::map<std::string, bool (*)()>& all();
  static bool isNow(const std::string& key) { return all().at(key)(); }  // also when the player has left it for today
};

// Which features are open for the hero, and which menu buttons bear a red dot.
class GuideSystem : public OfAccount<GuideSystem> {
 public:
  GuideSystem();
  bool isFuncOpen(std::string_view function, bool tell = false) const;  // true for one without a rule
  std::string whyClosed(std::string_view function) const;               // empty for an open one
  bool isWindowOpen(std::string_view window, bool tell = false) const;  // no feature that it belongs to is shut
  const FunctionConfig* functionBehind(int stage) const;                // that passing the stage opens; nothing: none
  const FunctionConfig* isThereNextFunc() const;                        // the next one of these; nothing: all have come

  // A dot goes by a key; a button shows one while any key of its own beginning is set ("beibao" for "beibao_dj"). It
  // may have several, with spaces between them.
  void showBtnTips(const std::string& key);
  void clearBtnTips(const std::string& key);
  void setBtnTips(const std::string& key, bool on) { on ? showBtnTips(key) : clearBtnTips(key); }
  bool isBtnTips(std::string_view beginnings) const;
  // What only a message tells of, where a Waits cannot ask. Each round of it waits anew.
  void setWaiting(const std::string& key, bool waits, int round) { told_[key] = {waits, round}; }
  // The player has seen what waits there, and may save what it would cost. The dots that begin so stay away until
  // nothing waits there any more, or a day begins. This device remembers it, so a new start changes nothing.
  void leaveWaiting(std::string_view beginning);
  void leaveWaitingAt(const std::string& key);  // this one alone, not "race_world" with "race"

 private:
  void lookSoon();
  void look();  // what waits
  void onGain(const struct ItemGain& gain);
  struct Told {
    bool waits = false;
    int round = 0;
  };
  TimerOwner soon_;
  std::map<std::string, Told> told_;
  std::set<std::string, std::less<>> tips_, waited_;  // those that have waited since the game began
};
