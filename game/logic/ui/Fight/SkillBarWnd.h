#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

struct BarSkill {
  int id = 0;
  std::string icon;
  std::string note;                  // what it costs, or how often it can still be used
  bool ready = true, spent = false;  // enough energy is there; it will not come back in this battle
  bool advanced = false;             // bears a frame
};

// The player's skills in a battle, side by side. One that may not be used lies in the dark. While it rests the dark
// sinks and the seconds stand on it; sometimes all of them rest together.
class SkillBarWnd : public BaseWnd {
 protected:
  // `own`, in "skill_", is what the skills of one window show besides the usual; its last control bears the note.
  void buildSkills(Rect place, ElemTable own);
  virtual std::vector<BarSkill> skills() const = 0;
  virtual void use(const BarSkill& skill) = 0;
  virtual void tellWhyNot(const BarSkill& skill) = 0;  // a touch in the dark
  virtual int markedSkill() const { return 0; }        // waits for its target

  void restUntil(int skill, int end);  // on the battle clock
  void restAll(int milliseconds);
  void prolongRests(int milliseconds);  // of those that rest now
  int restEnd(int skill) const;         // 0: it does not rest
  int commonRest() const;               // milliseconds left

  bool hasSubject() const override;  // the player commands his pets
  void refresh() override;
  void onHide() override;

 private:
  struct Rest {
    int begin = 0, end = 0;
  };
  void fillSkill(size_t number, const BarSkill& skill);
  void press(const GuiArgs& args);
  void pressCover(const GuiArgs& args);
  void explain(size_t number);
  void tick();

  std::vector<BarSkill> shown_;
  std::string note_;
  std::map<int, Rest> rests_;
  int commonEnd_ = 0;
  TimerOwner ticks_, common_;
};
