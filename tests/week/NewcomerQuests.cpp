// What a new player does for the people on the map.

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "tests/week/Newcomer.h"

using namespace engine;

// Takes every quest that he is offered, goes where it sends him, and is paid. What he cannot finish today waits.
void Newcomer::followQuests() {
  constexpr int PAGES = 3;
  std::set<std::string> followed;  // by their names, and how they stand
  while (true) {
    home();
    if (!press("TaskTraceFrame/all")) return;
    std::optional<Target> next;
    std::string quest;
    for (int page = 0; page < PAGES && !next; ++page) {
      if (page) scroll();
      for (const Target& go : inReach("/go")) {
        const Control& row = *go.control->parent();
        quest = row.find("name")->title();
        asked_.try_emplace(quest, today());
        if (!followed.insert(quest + row.find("mark")->image()).second) continue;
        next = go;
        break;
      }
    }
    if (!next) return home();
    press(*next);
    talk(quest);
  }
}

// A quest may take him some evenings, but not more.
void Newcomer::judgeQuests() {
  constexpr int EVENINGS = 3;
  home();
  if (!press("TaskTraceFrame/all")) return;
  for (const Target& go : inReach("/go"))
    if (const std::string quest = go.control->parent()->find("name")->title(); asked_[quest] + EVENINGS <= today())
      complain("has not done " + quest);
  home();
}

// With whoever stands at the end of the way: he takes what is offered, and goes where that is done.
void Newcomer::talk(const std::string& quest) {
  constexpr int A_LONG_WALK = 20, WORDS = 3;
  for (int i = 0; i < A_LONG_WALK && player.window().empty(); ++i) player.wait(1);
  if (player.window().empty()) return complain("is led nowhere by " + quest);
  for (int i = 0; i < WORDS && press("TaskDialogue/go"); ++i)
    while (player.isShown("FightAwardFrame") || player.isShown("FightMovieFrame")) player.tap({320, 480}), look();
  if (player.window().empty() || player.window() == "TaskDialogue") return;
  note("does his quest " + quest);
  if (player.window() == "EmbattleFrame") reinforce();
  if (!press("ActivityFightFrame/fight") && !press("CampaignInfoFrame/fight")) return act();
  if (player.isShown("ConfirmFrame")) player.press("ConfirmFrame/cancel"), look();  // he has heard that advice
  FightSystem::getInstance().isFight() ? void(watch()) : complain("cannot fight for " + quest);
}

// Beside those who fight: the skills that others have together, and who stands by.
void Newcomer::reinforce() {
  constexpr double IT_RESTS = 1.1;
  constexpr size_t A_PAGE = 10;
  constexpr int ENOUGH = 3;  // skills
  if (press("EmbattleFrame/combined_btn") && press("ConfirmFrame/wnd/ok")) {
    player.wait(IT_RESTS);
    for (int skills = 0; skills < ENOUGH; ++skills) {
      const auto use = button(Localize_cns("USE"));
      if (!use) break;
      press(*use);
      player.wait(IT_RESTS);
    }
    press("CombinedSkillFrame/return");
  }
  if (press("EmbattleFrame/reserve_btn") && press("ConfirmFrame/wnd/ok")) {
    player.wait(IT_RESTS);
    auto pets = inReach("");
    std::erase_if(pets, [](const Target& pet) {
      return !pet.name.starts_with("AltemateFrame/") || !dynamic_cast<const UIPetIconBox*>(pet.control->child("icon"));
    });
    pets.resize(std::min(pets.size(), A_PAGE));
    for (const Target& pet : pets)
      if (!player.isShown("AltemateFrame/pet2")) press(pet);
    press("AltemateFrame/sure_btn");
  }
}
