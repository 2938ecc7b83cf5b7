#include <algorithm>

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pet/BreakThroughFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/LineupTools.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UIScrollList.h"

namespace {

constexpr int IN_ROW = 5;

// The hero's pets: the chosen one above, all of them below.
class SubordinateInfoFrame final : public SlideWnd {
  void onLoad() override {
    buildScreen("MENU_PETS");
    CreateElem({
        {.index_type = LABEL, .name = "card", .scale_image = "tips", .x = 20, .y = 80, .w = 600, .h = 300},
        {.index_type = ACTOR_VIEWER, .name = "figure", .x = 40, .y = 100, .w = 240, .h = 250},
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 310, .y = 110, .w = 290, .h = 44},
        {.index_type = LABEL, .name = "level", .font = "ht_24_lc", .x = 310, .y = 164, .w = 290, .h = 36},
        {.index_type = LABEL, .name = "power", .font = "ht_24_lc", .color = colourNamed("gold"), .x = 310, .y = 206, .w = 290, .h = 36},
        {.index_type = LABEL, .name = "des", .font = "ht_20_lc", .color = colourNamed("oldlace"), .x = 310, .y = 256, .w = 300, .h = 36},
        {.index_type = BUTTON, .name = "star_btn", .font = "ht_20_cc_stroke", .titleKey = "BREAK_THROUGH_TITLE", .image = "anNiu2_default", .x = 300, .y = 306, .w = 150, .h = 60, .event_name = MOUSE_UP, .fun_index = &SubordinateInfoFrame::onStar},
        {.index_type = BUTTON, .name = "gear_btn", .font = "ht_20_cc_stroke", .titleKey = "GEN_TIPS31", .image = "anNiu7_default", .x = 456, .y = 306, .w = 150, .h = 60, .event_name = MOUSE_UP, .fun_index = &SubordinateInfoFrame::onGear},
        {.index_type = BUTTON, .name = "recruit_btn", .font = "ht_24_cc_stroke", .titleKey = "RECRUIT_TITLE", .image = "anNiu2_default", .x = 210, .y = 862, .w = 220, .h = 78, .event_name = MOUSE_UP, .fun_index = &SubordinateInfoFrame::onRecruit},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 24, .y = 400, .w = 600, .h = 450},
    });
    pets.create(elem<Scroll>("scroll"), {118, 118}, 124, [this](Control& cell, ElemList& elems, int i) { buildCell(cell, elems, i); },
                [this](ElemList& elems, int i) { elems.get<UIPetIconBox>("head").setPetIcon(PetSystem::getInstance().getPetInfoList()[size_t(i)].entry); }, IN_ROW);
    whileShown(PET_UPDATE, &SubordinateInfoFrame::refresh);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }

  void buildCell(Control& cell, ElemList& elems, int i) {
    UIPetIconBox& icon = AddElem<UIPetIconBox>(cell, elems, "head", {8, 8, 96, 96});
    icon.on(MOUSE_UP, {[this, i] { choose(i); }, this});
  }

  void refresh() {
    const auto& list = PetSystem::getInstance().getPetInfoList();
    pets.refreshScroll(int(list.size()));
    const auto there = std::find_if(list.begin(), list.end(), [this](const PetRecord& pet) { return pet.entry == chosen; });
    choose(there == list.end() ? 0 : int(there - list.begin()));
  }

  void choose(int number) {
    const PetSystem& system = PetSystem::getInstance();
    auto& figure = elem<ActorViewer>("figure");
    figure.clear();
    if (size_t(number) >= system.getPetInfoList().size()) return;
    const PetRecord& pet = system.getPetInfoList()[size_t(number)];
    chosen = pet.entry;
    const PetTemplate& config = *system.config(pet.entry);
    figure.add(config.model).scale = 1.8f;
    elem("name").setTitle(config.Name);
    elem("name").setTitleColour(system.colour(pet.entry));
    elem("level").setTitle(Localize_cns("LOGIN_LEVEL", pet.level));
    elem("power").setTitle(Localize_cns("PET_POWER", pet.combateForce));
    elem("des").setTitle(config.des);
  }

  void onStar() { getWindow<wnd::BreakThroughFrame>()->setPetEntryAndShow(chosen); }
  void onGear() { showPetGear({chosen}); }
  void onRecruit() { WngMrg::getInstance().showWindow("SelectPetToChallengeFrame"); }

  int chosen = 0;  // the pet in view
  UIScrollList pets;
};

REGISTER_WND(SubordinateInfoFrame, {.path = "Pet/SubordinateInfoFrame", .mode = LOAD_RECYCLE});
const RegisterMenuButton BUTTON_OF_THE_PETS({"MainMenuFrame", "pet_btn", "MENU_PETS", "touXiang_pet", 2, "SubordinateInfoFrame", "", "pet"});

}  // namespace
