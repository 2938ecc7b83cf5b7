#include "game/logic/ui/Pet/SubordinateInfoFrame.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/Pet/BreakThroughFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/PetGrid.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr int FROM_THE_MAP = 1;

// The hero's pets: the chosen one above, all of them below.
class SubordinateInfoFrame final : public SlideWnd, public wnd::SubordinateInfoFrame {
  void SHOW_Action(int from) override {
    opener = from;
    isVisible() ? refresh() : showWnd();
  }

  void onLoad() override {
    buildScreen("MENU_PETS");
    CreateElem({
        {.index_type = LABEL, .name = "card_bg", .scale_image = "tips", .x = 20, .y = 80, .w = 600, .h = 310},
        {.index_type = LABEL, .name = "none", .font = "ht_24_cc", .titleKey = "PETS_NONE", .x = 40, .y = 210, .w = 560, .h = 40},
        {.index_type = BUTTON, .name = "star_btn", .font = "ht_20_cc_stroke", .titleKey = "BREAK_THROUGH_TITLE", .image = "anNiu2_default", .x = 284, .y = 310, .w = 180, .h = 62, .event_name = MOUSE_UP, .fun_index = &SubordinateInfoFrame::onStar},
        {.index_type = BUTTON, .name = "gear_btn", .font = "ht_20_cc_stroke", .titleKey = "GEN_TIPS31", .image = "anNiu7_default", .x = 470, .y = 310, .w = 130, .h = 62, .event_name = MOUSE_UP, .fun_index = &SubordinateInfoFrame::onGear},
        {.index_type = BUTTON, .name = "recruit_btn", .font = "ht_24_cc_stroke", .titleKey = "RECRUIT_TITLE", .image = "anNiu2_default", .x = 210, .y = 862, .w = 220, .h = 78, .event_name = MOUSE_UP, .fun_index = &SubordinateInfoFrame::onRecruit},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 37, .y = 404, .w = 580, .h = 448},
    });
    AddElem<PetCard>(*mRootFrame, mElemList, "card", {40, 92, 560, 210});
    pets.create(elem<Scroll>("scroll"), {&SubordinateInfoFrame::choose, this});
    whileShown(PET_UPDATE, &SubordinateInfoFrame::refresh);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }

  void refresh() {
    const PetSystem& system = PetSystem::getInstance();
    if (!system.getPetInfoEntry(chosen)) chosen = system.getPetInfoList().empty() ? 0 : system.getPetInfoList().front().entry;
    const PetRecord* pet = system.getPetInfoEntry(chosen);
    for (const char* name : {"card", "star_btn", "gear_btn"}) elem(name).setVisible(pet);
    elem("none").setVisible(!pet);
    if (pet) elem<PetCard>("card").show(*pet);
    elem("recruit_btn").setVisible(opener == FROM_THE_MAP);
    std::vector<PetCell> cells;
    for (const PetRecord& each : system.getPetInfoList()) cells.push_back({.pet = each.entry, .chosen = each.entry == chosen, .caption = Localize_cns("LOGIN_LEVEL", each.level)});
    pets.show(std::move(cells));
  }

  void choose(int pet) {
    chosen = pet;
    refresh();
  }

  void onStar() { getWindow<wnd::BreakThroughFrame>()->setPetEntryAndShow(chosen); }
  void onGear() { showPetGear({chosen}); }
  void onRecruit() { WngMrg::getInstance().showWindow("SelectPetToChallengeFrame"); }

  int opener = FROM_THE_MAP, chosen = 0;  // the second: the pet in view
  PetGrid pets;
};

REGISTER_WND(SubordinateInfoFrame, {.path = "Pet/SubordinateInfoFrame", .mode = LOAD_RECYCLE});
const RegisterMenuButton BUTTON_OF_THE_PETS({.menu = "MainMenuFrame", .name = "pet_btn", .titleKey = "MENU_PETS", .image = "touXiang_pet", .order = 2, .window = "SubordinateInfoFrame", .tips = "pet",
                                             .open = [] { getWindow<wnd::SubordinateInfoFrame>()->SHOW_Action(FROM_THE_MAP); }});

}  // namespace
