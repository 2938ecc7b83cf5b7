#pragma once

#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Guide.h"

// What a new hero learns, one after the other. He has learnt it when he has done it, by the guide or by himself.
struct GuideLesson {
  int Id = 0;
  int stage = 0, gear = 0, pets = 0;  // a stage to pass, pieces to be worn, or pets in the lineup
  FIELDS(Id, stage, gear, pets)
};

// What is to be pressed next in a lesson, as soon as it can be.
struct GuideStep {
  int lesson = 0;
  std::string press;  // "Window/control"
  std::string words, dir;
  bool free = false;                // the player may press anything else too
  std::vector<std::string> speaks;  // said before it, once
  std::string without;              // of several controls, the first that does not bear this mark
  FIELDS(lesson, press, words, dir, free, speaks, without)
};
const std::vector<GuideStep>& guideSteps();

class Lessons : public OfAccount<Lessons> {
 public:
  void begin(const G2C_ROLE_NEWBIE_SETTING& setting) { setting_ = setting; }
  const GuideLesson* current() const;  // nothing: he has learnt them all
  void learn(int lesson);              // and all before it
  void repeat(int lesson);             // whatever he has done, until its last step
  bool isRepeated(int lesson) const { return repeated_ == lesson; }
  void leave();         // the player wants to find out by himself
  bool isOver() const;  // the map is his; heroes older than the guide never had it

  bool isFunctionKnown(const std::string& function) const { return contains(setting_.functions, function); }
  void SetRoleFunctionSetting(const std::string& function, bool close = false);

 private:
  bool isLearnt(const GuideLesson& lesson) const;
  G2C_ROLE_NEWBIE_SETTING setting_;
  int repeated_ = 0;
};
