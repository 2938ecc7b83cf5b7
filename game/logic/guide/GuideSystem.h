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
  // The player has seen what waits there, and may save what it would cost. The dots that begin so stay away until
  // nothing waits there any more, or a day begins, or he plays again.
  void leaveWaiting(std::string_view beginning);

 private:
  void lookSoon();
  void look();  // what waits
  void onHour();
  void onGain(const struct ItemGain& gain);
  TimerOwner soon_;
  std::set<std::string, std::less<>> tips_, left_;
  int64_t today_ = 0;  // some moment of the day for which they are left
};
