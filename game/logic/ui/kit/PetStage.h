#pragma once

#include <functional>
#include <set>
#include <vector>

#include "engine/gui/Controls.h"
#include "engine/stage/Stage.h"
#include "game/logic/ui/kit/Actions.h"

// A place of a lineup: where its ground lies, and the bubble of what its pet says.
struct PetPlace {
  Point ground, speech;
};

// The places of a lineup, each with the figure of the pet that stands there. A tap takes it off, a drag changes two.
// Places count from 1, as their pictures and the server do.
class PetStage {
 public:
  struct Hooks {
    std::function<void(int pet)> tapped;
    std::function<bool(int pet, int other)> mayChange;  // whether the two may change places
    std::function<void(int from, int to)> change;       // also a place with itself
    std::function<void()> refused;                      // a pet was dropped where it cannot stand
  };
  void create(Control& frame, const std::vector<PetPlace>& places, Hooks hooks);
  void show(const std::vector<int>& pets);

 private:
  struct Place {
    Ref<Control> ground;
    Ref<ActorViewer> viewer;
    int pet = 0;
  };
  Place& place(int number) { return places_[size_t(number - 1)]; }
  void lift(int number);
  void drop(int number);
  void light();
  std::vector<Place> places_;
  Hooks hooks_;
  int lifted_ = 0;  // the place whose pet the finger carries
};

// The pets of a lineup say a line one after another, each once while their window is shown.
class PetBubbles {
 public:
  void create(Control& frame, std::vector<PetPlace> places);
  void follow(const std::vector<int>& pets);  // another one speaks when the lineup has changed
  void hurry(const std::vector<int>& pets);   // another one speaks now
  void clear();

 private:
  void next();
  void say(int pet, const PetPlace& place);
  std::vector<PetPlace> places_;
  std::vector<int> pets_;
  std::set<int> monologue_;  // who has spoken
  Ref<Control> bubble_;
  Ref<RichDisplayer> text_;
  Own<TimerAction> next_, hide_;
};
