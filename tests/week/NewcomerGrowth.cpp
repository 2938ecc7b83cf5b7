// How a player who has settled in makes more of what he owns.

#include "engine/device/Device.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "tests/week/Newcomer.h"

using namespace engine;

void Newcomer::useUp(const std::string& item) {
  if (const auto use = findInBag(item)) {
    const Control& many = *use->control->parent()->child("batch_btn");
    if (many.isShown() && many.isEnabled()) {
      player.tap(many.toScreen({many.w() / 2, many.h() / 2}));
      look();
      chooseMost();
      press("DealItemFrame/sure_btn");
    } else {
      press(*use);
      press("ConfirmFrame/wnd/ok");
    }
  }
  home();
}

// As far as his coins and material go, for those who fight and for what they wear.
void Newcomer::invest() {
  constexpr size_t WHO_FIGHT = 6;
  constexpr int SHOPPING = 8;  // of a day, for one of them
  for (size_t number = 0; number < WHO_FIGHT; ++number) {
    home();
    press("MainMenuFrame/pet_btn");
    auto pets = inReach("");
    std::erase_if(pets,
                  [](const Target& pet) { return !dynamic_cast<const UIPetIconBox*>(pet.control->child("icon")); });
    if (number >= pets.size()) break;
    press(pets[number]);
    press("SubordinateInfoFrame/card_btn");
    for (const char* way : {"AbilityInfoFrame/bond_btn", "AbilityInfoFrame/awake_btn"})
      for (int things = 0; things < SHOPPING && press(way); ++things)
        if (player.window() == "FunTipsFrame" ? !buyWhatIsNamed() : !getMore()) break;
  }
  home();
  press("/equip_make_btn");
  if (press("/btn_parent_1"))
    for (const Target& piece : inReach("/work_btn")) {
      press(piece);
      press("/auto_btn");
      press("ConfirmFrame/wnd/ok");
      press("EquipIntensifyFrame/return");
    }
  home();
}
