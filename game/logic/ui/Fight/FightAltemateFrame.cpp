#include "game/logic/fight/FightSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr const char* PLACES[] = {"reserve1", "reserve2"};

// The pets that wait to take a fallen one's place. It comes and goes with the cards of the fighters.
struct FightAltemateFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 360, 100, 0, 600);
    mRootFrame->setPassesTouches(true);
    float x = 10;
    for (const std::string name : PLACES) {
      CreateElem({
          control<UIPetIconBox>(name, {x, 14, 50, 50}),
          label(name + "_tips", "ht_14_cc_stroke", {-5, -14, 68, 20}).in(name).says("ALTEMATE_TIPS2").colour("gold"),
      });
      x += 76;  // as wide as the word above
    }
    refreshOn(COMBAT_FIGHTER_ADD_EX);
  }

  void refresh() override {
    const bool overTheSkills = !CombinedSkillSystem::getInstance().getFightAssSkillList().empty();
    mRootFrame->setPos(overTheSkills ? 500 : 0, 600);  // the right end of their bar is free
    const std::vector<int> reserves = FightSystem::getInstance().getAltemateList();
    for (size_t i = 0; i < std::size(PLACES); ++i) {
      const int pet = i < reserves.size() ? reserves[i] : 0;
      elem(PLACES[i]).setVisible(pet);
      if (pet) elem<UIPetIconBox>(PLACES[i]).setPetIcon(pet);
    }
  }
};

REGISTER_WND(FightAltemateFrame, {});

}  // namespace
