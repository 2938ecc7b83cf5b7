#pragma once

#include <functional>
#include <set>
#include <vector>

#include "engine/gui/Controls.h"
#include "engine/stage/Stage.h"
#include "game/logic/ui/kit/Actions.h"

// The places of a lineup, each with the figure of the pet that stands there. A tap takes it off, a drag changes two.
// Places count from 1, as their pictures and the server do.
class PetStage {
 public:
  struct Hooks {
    std::function<void(int place)> tapped;
    std::function<bool(int pet, int place)> mayStand;  // whether a dragged pet may go to that place
    std::function<void(int from, int to)> swapped;
  };
  // Where each place's ground lies; they are drawn from the far ones to the near ones.
  void create(Control& frame, std::vector<Point> grounds, Hooks hooks);
  void show(const std::vector<int>& pets);
  void clear();

 private:
  struct Place {
    Ref<Control> ground;
    Ref<ActorViewer> viewer;
    int pet = 0;
  };
  Place& place(int number) { return places_[size_t(number - 1)]; }
  void lift(int number);
  void drop(int number);
  void light(bool on);
  std::vector<Place> places_;
  Hooks hooks_;
  int lifted_ = 0;  // the pet that the finger carries
};

// The pets of a lineup say a line one after another, each once while their window is shown.
class PetBubbles {
 public:
  struct Spot {
    Point at;
    bool mirrored;
  };
  void create(Control& frame, std::vector<Spot> spots, std::function<const std::vector<int>&()> pets);
  void follow();  // another one speaks when the lineup has changed
  void next();
  void hurry() { next_->finish(); }  // the next one speaks now
  void clear();

 private:
  void say(int pet, const Spot& spot);
  std::vector<Spot> spots_;
  std::function<const std::vector<int>&()> pets_;
  std::vector<int> last_;
  std::set<int> monologue_;  // who has spoken
  Ref<Control> bubble_;
  Ref<RichDisplayer> text_;
  Own<TimerAction> next_, hide_;
};
