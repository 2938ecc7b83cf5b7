// Whoever joins the hero is shown to him, one after the other, never in the midst of a battle, and after what else a
// victory brings.

#include "game/logic/ui/Pet/NewPets.h"

#include <deque>

#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Common/TagTips.h"
#include "game/logic/ui/Luck/ActivityLottoPetFrame.h"
#include "game/logic/ui/kit/Busy.h"

namespace {

class NewPets : public OfAccount<NewPets> {
 public:
  void join(int pet) {
    waiting_.push_back(pet);
    if (waiting_.size() == 1) showNext();
  }
  bool isAnyAwaited() const { return !waiting_.empty(); }

 private:
  void showNext() { FightSystem::getInstance().addEndFightHandler({&NewPets::showSoon, this}); }
  void showSoon() { soon_.start(LOOK_MS, &NewPets::show, this); }
  void show() {
    if (!mayCelebrate()) return;
    if (TagTips::getInstance().isShowing()) return;  // what else he has won would lie across its face
    soon_.stop();
    showActivityLottoPetFrame(waiting_.front(), false, {&NewPets::onSeen, this});
  }
  void onSeen() {
    waiting_.pop_front();
    if (!waiting_.empty()) showNext();
  }

  static constexpr int LOOK_MS = 100;

  std::deque<int> waiting_;  // the first is shown, or will be when the battle has ended
  TimerOwner soon_;
};

// The server tells which pet has joined, and nothing else.
const MsgOutput JOINS(28, [](const std::string& pet, int, int) {
  const int entry = readWhole<int>(pet).value_or(0);
  if (PetSystem::getInstance().config(entry)) NewPets::getInstance().join(entry);
});

}  // namespace

bool isNewPetAwaited() { return NewPets::getInstance().isAnyAwaited(); }
