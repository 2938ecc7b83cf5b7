// Whoever joins the hero is shown to him, one after the other and never in the midst of a battle.

#include <deque>

#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Luck/ActivityLottoPetFrame.h"

namespace {

class NewPets : public OfAccount<NewPets> {
 public:
  void join(int pet) {
    waiting_.push_back(pet);
    if (waiting_.size() == 1) showNext();
  }

 private:
  void showNext() {
    soon_.stop();
    FightSystem::getInstance().addEndFightHandler({&NewPets::show, this});
  }
  void show() { showActivityLottoPetFrame(waiting_.front(), false, {&NewPets::onSeen, this}); }
  void onSeen() {
    waiting_.pop_front();
    if (!waiting_.empty()) soon_.start(0, &NewPets::showNext, this);  // once the window has closed
  }

  std::deque<int> waiting_;  // the first is shown, or will be when the battle has ended
  TimerOwner soon_;
};

// The server tells who it is, and nothing else.
const MsgOutput JOINS(28, [](const std::string& pet, int, int) {
  const int entry = int(readNumber(pet).value_or(0));
  if (PetSystem::getInstance().config(entry)) NewPets::getInstance().join(entry);
});

}  // namespace
