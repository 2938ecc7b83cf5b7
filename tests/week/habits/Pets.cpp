// What he does for his pets.

#include <set>

#include "engine/core/Format.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

using Target = Newcomer::Target;

constexpr int ENOUGH = 3;  // of the same at a time

// He dresses those who fight, wherever they stand in the list.
void equip(Newcomer& wren) {
  constexpr size_t PAGES = 30, WHO_FIGHT = 6;
  std::set<std::string> dressed;
  for (size_t page = 0; page < PAGES && dressed.size() < WHO_FIGHT; ++page, wren.scroll())
    for (const Target& best : wren.inReach("/auto_use")) {
      const Control& row = *best.control->parent();
      if (row.find("sign")->isShown() && dressed.insert(row.find("name")->title()).second) wren.press(best);
    }
  wren.press("GemPetArrayFrame/close_btn");
}

// Splinters become star stones first. A pet that does not fight goes without them.
void wakeStar(Newcomer& wren) {
  wren.press("BreakThroughFrame/sure_btn");
  if (wren.press("DealItemFrame/sure_btn")) wren.press("BreakThroughFrame/sure_btn");
  for (const char* refusal : {"ConfirmFrame/wnd/cancel", "FunTipsFrame/close_btn", "BreakThroughFrame/close_btn"})
    wren.press(refusal);
}

void carePets(Newcomer& wren) {
  wren.press("/gear_btn");
  wren.act();
  for (const Target& pet : wren.inReach("")) {
    if (!dynamic_cast<const UIPetIconBox*>(pet.control->child("icon"))) continue;
    wren.press(pet);
    if (const auto star = wren.find("/star_btn"); star && wren.bearsRedDot(*star->control))
      wren.press(*star), wakeStar(wren);
  }
  wren.press("SubordinateInfoFrame/return");
}

// The pet gets all the food that there is.
void feed(Newcomer& wren) {
  wren.choose(1);
  wren.press("/feed_btn");
  wren.press("ImmolationFrame/close_btn");
}

// He makes the pet stronger in each way that a red dot speaks of.
void raise(Newcomer& wren) {
  constexpr int MOST = 10;
  for (const char* way : {"/bond_btn", "/awake_btn", "/star_btn", "/train_btn"})
    for (int steps = 0; steps < MOST; ++steps) {
      const auto button = wren.find(std::string("AbilityInfoFrame") + way);
      if (!button || !wren.bearsRedDot(*button->control)) break;
      wren.press(*button);
      if (wren.player.window() == "ImmolationFrame") feed(wren);
      if (wren.player.window() == "BreakThroughFrame") wakeStar(wren);
    }
}

// He trains each skill as often as the others, or as far as its red dot leads.
void learn(Newcomer& wren) {
  constexpr int SKILLS = 6, MOST = 10;
  for (int skill = 1; skill <= SKILLS; ++skill) {
    const std::string button = format("/shenji%d", skill);
    for (int lesson = 0; lesson < MOST && wren.press(button); ++lesson)
      if (!wren.player.isShown("TeamSkillFrame" + button + "/btnTips")) break;
  }
}

void recruit(Newcomer& wren) {
  for (int pets = 0; pets < ENOUGH && wren.press("SelectPetToChallengeFrame/challenge_btn"); ++pets)
    if (FightSystem::getInstance().isFight()) wren.watch();
}

// He gives the pet an answer, or what it wishes for.
void helpPet(Newcomer& wren) { wren.press("/answer1") || wren.press("EventPlayerFrame/sure_btn"); }

const Habit GEAR("GemPetArrayFrame", &equip, Habit::AT_A_DOT);
const Habit PETS("SubordinateInfoFrame", &carePets);
const Habit FOOD("ImmolationFrame", &feed);
const Habit CARD("AbilityInfoFrame", &raise, Habit::AT_A_DOT);
const Habit SKILLS("TeamSkillFrame", &learn, Habit::AT_A_DOT);
const Habit RECRUITING("SelectPetToChallengeFrame", &recruit);
const Habit PET_CALLS("EventPlayerFrame", &helpPet, Habit::AT_A_DOT);
const Habit PET_WISHES("BreakOutEventSelectorFrame", &helpPet, Habit::AT_A_DOT);

}  // namespace
