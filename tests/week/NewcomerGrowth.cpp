// How a player who has settled in makes more of what he owns.

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "tests/week/Newcomer.h"

using namespace engine;

namespace {

constexpr size_t WHO_FIGHT = 6;

}  // namespace

void Newcomer::useUp(const std::string& item) {
  if (const auto use = findInBag(item)) {
    const Control& many = *use->control->parent()->child("batch_btn");
    if (many.isShown() && many.isEnabled()) {
      player.tap(many.toScreen({many.w() / 2, many.h() / 2}));
      look();
      choose(1);
      press("DealItemFrame/sure_btn");
    } else {
      press(*use);
      press("ConfirmFrame/wnd/ok");
    }
  }
  home();
}

void Newcomer::openChests() {
  const auto use = findInBag("Chest of choice");
  if (!use) return home();
  const Control& many = *use->control->parent()->child("batch_btn");
  player.tap(many.toScreen({many.w() / 2, many.h() / 2}));
  look();
  confirm();
  home();
}

// The first of his pets are those who fight.
bool Newcomer::openCard(size_t number) {
  home();
  press("MainMenuFrame/pet_btn");
  auto pets = inReach("");
  std::erase_if(pets, [](const Target& pet) { return !dynamic_cast<const UIPetIconBox*>(pet.control->child("icon")); });
  const auto kindOf = [](const Target& pet) {
    const int entry = dynamic_cast<const UIPetIconBox&>(*pet.control->child("icon")).entry();
    return PetSystem::getInstance().config(entry)->Quality;
  };
  if (plansAhead) std::ranges::stable_sort(pets, std::greater(), kindOf);
  if (number >= pets.size()) return false;
  press(pets[number]);
  return press("SubordinateInfoFrame/card_btn");
}

// As far as his coins and material go, for those who fight and for what they wear.
void Newcomer::invest() {
  constexpr int SHOPPING = 8;  // of a day, for one of them
  for (size_t number = 0; number < WHO_FIGHT && openCard(number); ++number)
    for (const char* way : {"AbilityInfoFrame/bond_btn", "AbilityInfoFrame/awake_btn"})
      for (int things = 0; things < SHOPPING && press(way); ++things)
        if (player.window() == "FunTipsFrame" ? !buyWhatIsNamed() : !getMore()) break;
  home();
  press("/equip_make_btn");
  if (press("/btn_parent_1"))
    for (const Target& piece : inReach("/work_btn")) {
      press(piece);
      strengthen();
    }
  for (size_t number = 0; number < WHO_FIGHT && openCard(number); ++number) {
    press("AbilityInfoFrame/train_btn");
    if (player.window() != "ImmolationFrame") continue;
    feed();
    if (player.window() == "FunTipsFrame" && buyWhatIsNamed() && openCard(number))
      press("AbilityInfoFrame/train_btn"), feed();
  }
  train();
}

// As far as his coins and ores go.
void Newcomer::strengthen() {
  press("/auto_btn");
  press("ConfirmFrame/wnd/ok");
  press("EquipIntensifyFrame/return");
}

// All pets at once, for the coins that are left.
void Newcomer::train() {
  constexpr int LESSONS = 20;  // of a day
  constexpr Point PORTRAIT{30, 30};
  home();
  player.tap(PORTRAIT);
  look();
  press("ChangeCharacterFrame/teamSkill");
  for (int lesson = 0; lesson < LESSONS && !player.isShown("TeamSkillFrame/jinBI_short"); ++lesson) learn();
  home();
}

// Each skill as often as the others, or as far as its red dot leads.
void Newcomer::learn() {
  constexpr int SKILLS = 6, MOST = 10;
  for (int skill = 1; skill <= SKILLS; ++skill) {
    const std::string button = format("/shenji%d", skill);
    for (int lesson = 0; lesson < MOST && press(button); ++lesson)
      if (!player.isShown("TeamSkillFrame" + button + "/btnTips")) break;
  }
}
