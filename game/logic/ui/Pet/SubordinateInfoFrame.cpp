/*
 * Shows the hero's pets in a grid, with the card of the chosen one above and buttons that lead to
 * its details, stars, gear and strength. The member chosen ties it all together: a tap or a page
 * link sets it, refresh replaces it when the hero has no such pet, and the buttons hand it on to
 * the windows they open. refresh also sets the red dots, partly from the advice for the pet and
 * partly from GuideSystem.
 */
#include "game/logic/ui/Pet/SubordinateInfoFrame.h"

#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/Pet/BreakThroughFrame.h"
#include "game/logic/ui/Strength/PetForceEvaluateFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/PetGrid.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr int FROM_THE_MAP = 1;

// The hero's pets: the chosen one above, all of them below.
struct SubordinateInfoFrame final : SlideWnd {
  void SHOW_Action(int from) {
    opener = from;
    showAnew();
  }

  void onLoad() override {
    buildScreen("MENU_PETS");
    CreateElem({
        panel("card_bg", "tips", {20, 80, 600, 310}),
        control<PetCard>("card", {40, 92, 560, 210}),
        label("none", "ht_24_cc", {40, 210, 560, 40}).says("PETS_NONE"),
        button("card_btn", "anNiu2_default", {40, 310, 126, 62}, &SubordinateInfoFrame::onCard).says("CHAKANXIANGQING"),
        button("star_btn", "anNiu2_default", {172, 310, 170, 62}, &SubordinateInfoFrame::onStar)
            .says("BREAK_THROUGH_TITLE"),
        button("gear_btn", "anNiu7_default", {348, 310, 126, 62}, &SubordinateInfoFrame::onGear).says("GEN_TIPS31"),
        button("strength_btn", "anNiu7_default", {480, 310, 120, 62}, &SubordinateInfoFrame::onStrength)
            .says("FORCE_EVALUATE_OPEN"),
        button("recruit_btn", "anNiu2_default", {210, 862, 220, 78}, &SubordinateInfoFrame::onRecruit)
            .says("SPACE_TIME_TITLE"),
        scroll("scroll", {37, 404, 580, 448}),
    });
    pets.create(elem<Scroll>("scroll"), {&SubordinateInfoFrame::choose, this});
    // refresh reaches for the btnTips child of these four without a check, so a button that is to
    // show a dot there belongs in this list.
    for (const char* way : {"card_btn", "star_btn", "gear_btn", "recruit_btn"}) addRedDot(elem(way));
    // The dots for gear and recruiting come from GuideSystem and not from the pets, hence the
    // third event.
    refreshOn(PET_UPDATE, ITEM_UPDATE, BTN_TIPS_UPDATE);
  }

  void onShow() override {
    SlideWnd::onShow();
    pets.bringIntoView(chosen);  // as it was the last time
  }

  void refresh() override {
    const PetSystem& system = PetSystem::getInstance();
    // Covers the first opening, when chosen is 0, as well as a pet that is gone. After this, pet
    // is null only when the hero has no pets at all.
    if (!system.getPetInfoEntry(chosen))
      chosen = system.getPetInfoList().empty() ? 0 : system.getPetInfoList().front().entry;
    const PetRecord* pet = system.getPetInfoEntry(chosen);
    for (const char* name : {"card", "card_btn", "strength_btn", "star_btn", "gear_btn"}) elem(name).setVisible(pet);
    elem("none").setVisible(!pet);
    if (pet) elem<PetCard>("card").show(*pet);
    PetChances chances = pet ? adviceFor(*pet) : PetChances();
    // The star has a button of its own, so exchange reads its chance and clears it before any() is
    // asked for the card. If a star is all that is advised, star_btn has a dot and card_btn has
    // none.
    elem("star_btn").child("btnTips")->setVisible(std::exchange(chances.star, false));
    elem("card_btn").child("btnTips")->setVisible(chances.any());
    // This tip is not bound to the chosen pet: it stays the same whichever is in view.
    elem("gear_btn").child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips("petGear"));
    elem("recruit_btn")
        .child("btnTips")
        ->setVisible(GuideSystem::getInstance().isBtnTips("petCall") || MenuWnd::hasTips("SpaceTimeFrame"));
    elem("recruit_btn").setVisible(opener == FROM_THE_MAP);
    std::vector<PetCell> cells;
    for (const PetRecord& each : system.getPetInfoList())
      cells.push_back({.pet = each.entry, .chosen = each.entry == chosen, .news = adviceFor(each).any()});
    pets.show(std::move(cells));
  }

  // Not every pet takes the stones that the hero has. Of those that do, the one with the red dot comes first.
  void chooseBy(bool PetChances::* chance) {
    // Works on a copy, so that pets can be struck out without touching the hero's list.
    std::vector<PetRecord> ready = PetSystem::getInstance().getPetInfoList();
    std::erase_if(ready, [chance](const PetRecord& pet) { return !(chancesOf(pet).*chance); });
    const auto isAdvised = [chance](const PetRecord& pet) { return adviceFor(pet).*chance; };
    // max_element gives the first of equals: with advice for the second and third pet the second
    // is chosen, and with none the first that is able. If nobody is able, the former choice stays.
    if (!ready.empty()) chosen = std::ranges::max_element(ready, {}, isAdvised)->entry;
  }

  void choose(int pet) {
    chosen = pet;
    refresh();
  }

  // The buttons for card, strength, star and gear are hidden while there is no pet, so chosen
  // names an owned one when they are tapped.
  void onCard() { showAbilityInfoFrame(chosen); }
  void onStrength() { showPetForceEvaluateFrame(chosen); }
  void onStar() { showBreakThroughFrame(chosen); }
  void onGear() { showPetGear({chosen}, false); }
  void onRecruit() { openWindow("SpaceTimeFrame"); }

  // Only SHOW_Action writes it, so the page links below leave it as it was.
  int opener = FROM_THE_MAP;
  int chosen = 0;  // the pet in view
  PetGrid pets;
};

REGISTER_WND(SubordinateInfoFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});
// A page merely picks the pet and neither opens nor redraws the window. Any other number leaves
// the choice alone.
const WayPage WAY("SubordinateInfoFrame", [](int page) {
  if (page == TO_WAKE_A_STAR) windowOf<SubordinateInfoFrame>().chooseBy(&PetChances::star);
  if (page == TO_AWAKEN) windowOf<SubordinateInfoFrame>().chooseBy(&PetChances::awakening);
});
const RegisterMenuButton BUTTON_OF_THE_PETS({.menu = "MainMenuFrame",
                                             .name = "pet_btn",
                                             .titleKey = "MENU_PETS",
                                             .image = "touXiang_pet101",
                                             .order = 2,
                                             .window = "SubordinateInfoFrame",
                                             .tips = "pet",
                                             .open = [] { showSubordinateInfoFrame(); }});
// To use a biscuit opens the list of pets and feeds nobody; the count is ignored.
const ItemUse BISCUIT([](const Item& item) { return item.data.entry == PET_BISCUIT; },
                      [](const Item&, int) { showSubordinateInfoFrame(); });

}  // namespace

void showSubordinateInfoFrame(int opener) { windowOf<SubordinateInfoFrame>().SHOW_Action(opener); }
