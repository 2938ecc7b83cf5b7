#include "game/logic/fight/FightSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr size_t PLACES = 2;

// The pets that wait to take a fallen one's place. It comes and goes with the cards of the fighters.
struct FightAltemateFrame final : BaseWnd {
  bool hasSubject() const override { return FightSystem::getInstance().isFight(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 360, 100, 0, 600);
    mRootFrame->setPassesTouches(true);
    CreateElem({
        control<UIPetIconBox>("reserve", {14, 28, 42, 42}).repeated(PLACES, PLACES, {76, 0}).untouched(),
        label("mark", "ht_12_cc_stroke", {8, -16, 54, 18}).in("reserve").onPanel("tips").says("ALTEMATE_TIPS2"),
    });
    refreshOn(COMBAT_FIGHTER_ADD_EX);
  }

  void refresh() override {
    const bool overTheSkills = !CombinedSkillSystem::getInstance().getFightAssSkillList().empty();
    mRootFrame->setPos(overTheSkills ? 485 : 0, 600);  // the right end of their bar is free
    const std::vector<int> reserves = FightSystem::getInstance().getAltemateList();
    for (size_t i = 0; i < PLACES; ++i) {
      const int pet = i < reserves.size() ? reserves[i] : 0;
      elem("reserve", i).setVisible(pet);
      if (pet) elem<UIPetIconBox>("reserve", i).setPetIcon(pet);
    }
  }
};

REGISTER_WND(FightAltemateFrame, {});

}  // namespace
