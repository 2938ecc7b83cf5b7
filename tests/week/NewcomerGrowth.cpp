// How a player who has settled in makes more of what he owns.

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"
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
  act();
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

// He spends his coins and material on those who fight, and on what they wear.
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
      act();
    }
  for (size_t number = 0; number < WHO_FIGHT && openCard(number); ++number) {
    press("AbilityInfoFrame/train_btn");
    if (player.window() != "ImmolationFrame") continue;
    act();
    if (player.window() == "FunTipsFrame" && buyWhatIsNamed() && openCard(number))
      press("AbilityInfoFrame/train_btn"), act();
  }
  train();
}

// He trains all pets at once, for the coins that are left.
void Newcomer::train() {
  constexpr int LESSONS = 20;  // of a day
  constexpr Point PORTRAIT{30, 30};
  home();
  player.tap(PORTRAIT);
  look();
  press("ChangeCharacterFrame/teamSkill");
  for (int lesson = 0; lesson < LESSONS && !player.isShown("TeamSkillFrame/jinBI_short"); ++lesson) act();
  home();
}

std::optional<Newcomer::Target> Newcomer::findInBag(const std::string& item) {
  constexpr int PAGES = 6;
  home();
  press("MainMenuFrame/beibao_btn");
  if (const auto goods = button(Localize_cns("DAOJU"))) press(*goods);
  for (int page = 0; page < PAGES; ++page, scroll())
    for (const Target& use : inReach("/use_btn"))
      if (use.control->parent()->find("name")->title() == item) return use;
  return {};
}

// He gets more of the first thing that the window says he lacks; false: no market sells it.
bool Newcomer::getMore() {
  const auto targets = player.inReach();
  const auto lacking = std::ranges::find_if(targets, [](const Target& target) {
    const auto* tile = dynamic_cast<const CostTile*>(target.control);
    return tile && !tile->isEnough();
  });
  if (lacking == targets.end()) return true;
  press(*lacking);
  return buyWhatIsNamed();
}

// From "How to get" to the market and back. He buys some, for he has other wishes, too.
bool Newcomer::buyWhatIsNamed() {
  constexpr int PAGES = 12;
  constexpr float SOME = 0.12f;
  const std::string name = player.shownText("FunTipsFrame/name");
  const auto ways = inReach("/go_btn");
  const auto market = std::ranges::find_if(ways, [](const Target& way) {
    return !way.control->isGrey() && way.control->parent()->find("title")->title() == "Market";
  });
  if (market == ways.end()) return home(), false;
  press(*market);
  for (int page = 0; page < PAGES; ++page, scroll())
    for (const Target& deal : inReach("/item_buy")) {
      if (deal.control->parent()->find("item_name_")->title() != name) continue;
      press(deal);
      choose(SOME);
      press("DealItemFrame/sure_btn");
      player.ask(player.engine.device.onBack);
      look();
      if (player.window().empty()) complain("is not led back with " + name);
      return true;
    }
  complain("is not led to " + name);
  return false;
}

// Such a part of all that he could have; 1: all.
void Newcomer::choose(float part) {
  auto count = find("/choose_slider");
  if (!count) return;
  count->at = count->control->toScreen({(count->control->w() - 2) * part, count->control->h() / 2});
  press(*count);
}
