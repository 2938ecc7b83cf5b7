// How he chooses who fights, and how they stand.

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

using Target = Newcomer::Target;

void lineUp(Newcomer& wren) {
  constexpr size_t PLACES = 6, A_PAGE = 10;
  // Gives 0 for a cell that shows no pet or belongs to another window, and the loop below passes
  // over it.
  const auto entryOf = [](const Target& cell) {
    const auto* icon = dynamic_cast<const UIPetIconBox*>(cell.control->child("icon"));
    return icon && cell.name.starts_with("EmbattleFrame/") ? icon->entry() : 0;
  };
  Lineup taken =
      CampaignSystem::getInstance().getAltemate(BattleQueueType::Campaign);  // who stands by or leads a skill
  const auto& skills = CombinedSkillSystem::getInstance().getSkillUsed(BattleQueueType::Campaign);
  for (const CombinedSkill& skill : CombinedSkillSystem::getInstance().getAllSkillConfig())
    if (contains(skills, skill.Id)) taken.push_back(skill.pets.front());
  // Power is stored negated, so that plain ascending order puts the strongest first: 900 and 700
  // become -900 and -700. Of equals, the lower entry wins.
  std::vector<std::pair<int, int>> best;  // their power comes first
  for (const PetRecord& pet : PetSystem::getInstance().getPetInfoList())
    if (!contains(taken, pet.entry)) best.emplace_back(-pet.combateForce, pet.entry);
  std::ranges::sort(best);
  best.resize(std::min(best.size(), PLACES));
  const auto isBest = [&best](int pet) { return std::ranges::count(best, pet, &std::pair<int, int>::second) > 0; };
  const auto isPlaced = [](int pet) { return contains(getCurPetArrayList(), pet); };
  // Rounded up generously: 25 pets give 3 pages, 20 give 3 as well, and there is always at least
  // one.
  const size_t pages = PetSystem::getInstance().getPetInfoList().size() / A_PAGE + 1;
  // The first round touches those who are placed but not among the best, the second those among
  // the best who are not placed yet. Taking out comes first because it frees the places that the
  // second round fills.
  for (const bool adds : {false, true}) {
    if (std::ranges::all_of(best, isPlaced, &std::pair<int, int>::second)) break;
    // Who is placed is asked again at each cell, since every press may change it.
    for (size_t page = 0; page < pages; ++page, wren.scroll())
      for (const Target& cell : wren.inReach(""))
        if (const int pet = entryOf(cell); pet && adds == isBest(pet) && isPlaced(pet) != isBest(pet)) wren.press(cell);
    // Back to the top of the list, or the second round would begin at its end and miss the pets
    // above.
    for (size_t page = 0; page < pages; ++page) wren.player.swipe({300, 600}, {300, 800});
  }
  wren.press("EmbattleFrame/sure_btn");
}

void formUp(Newcomer& wren) {
  constexpr int MOST = 20;  // a try may fail
  for (int tries = 0; tries < MOST && wren.player.isShown("FormationFrame/step_btn/btnTips"); ++tries)
    wren.press("/step_btn");
  // Comes after the steps, so the dot is judged by what they have led to.
  if (wren.player.isShown("FormationFrame/use_btn/btnTips")) wren.press("FormationFrame/use_btn");
}

const Habit LINEUP("EmbattleFrame", &lineUp);
const Habit MINE("RelicChooseFrame", &lineUp);
const Habit FORMATION("FormationFrame", &formUp, Habit::AT_A_DOT);

}  // namespace
