#include "game/logic/ui/Campaign/AltemateFrame.h"

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/kit/LineupTools.h"
#include "game/logic/ui/kit/PetGrid.h"
#include "game/logic/ui/kit/PetStage.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/Campaign.h"

namespace {

class AltemateFrame final : public SlideWnd, public wnd::AltemateFrame {
  void showAltemateFrame(BattleQueueType type, ReserveCandidates pets) override {
    arrayType = type;
    petList = std::move(pets);
    isVisible() ? onReserves() : showWnd();
  }
  void updateWnd(const ReserveCandidates& pets) override {
    if (!isVisible()) return;
    petList = pets;
    refresh();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    CreateElem({
        {.index_type = LABEL, .name = "tip1", .font = "ht_20_lc", .color = colourNamed("oldlace"), .titleKey = "ALTEMATE_TIPS11", .x = 90, .y = 480, .w = 520, .h = 32},
        {.index_type = LABEL, .name = "tip2", .font = "ht_20_lc", .color = colourNamed("oldlace"), .titleKey = "ALTEMATE_TIPS4", .x = 90, .y = 518, .w = 520, .h = 32},
        {.index_type = LABEL, .name = "mark1", .image = "xinXiAnNiu", .x = 55, .y = 482, .w = 28, .h = 28},
        {.index_type = LABEL, .name = "mark2", .image = "xinXiAnNiu", .x = 55, .y = 520, .w = 28, .h = 28},
        {.index_type = LABEL, .name = "grid_bg", .scale_image = "JGGtouXiangDi", .x = 30, .y = 560, .w = 585, .h = 255},
        {.index_type = SCROLL_WIDGET, .name = "grid", .x = 35, .y = 570, .w = 575, .h = 235},
        {.index_type = BUTTON, .name = "sure_btn", .font = "ht_28_cc_stroke", .titleKey = "SURE", .image = "anNiu2_default", .x = 240, .y = 835, .w = 180, .h = 79, .event_name = MOUSE_UP, .fun_index = &AltemateFrame::onConfirm},
        {.index_type = BUTTON, .name = "return", .image = "anNiuFanHui_default", .x = 520, .y = 838, .w = 90, .h = 76, .event_name = MOUSE_UP, .fun_index = &AltemateFrame::slideOut},
    });
    addToolButton(*mRootFrame, {"gear_btn", "tbxt_zhuangBei", "GEN_TIPS31", {50, 830}}, {&AltemateFrame::onGear, this});
    stage.create(*mRootFrame, {{320, 300}, {60, 300}},
                 {.tapped = [this](int place) { takeOff(place); },
                  .mayStand = [this](int, int place) { return PetSystem::getInstance().config(altemate[size_t(place - 1)]) != nullptr; },
                  .swapped = [this](int from, int to) { change(from, to); }});
    bubbles.create(*mRootFrame, {{{135, 180}, false}, {{170, 180}, true}}, [this]() -> const Lineup& { return altemate; });
    grid.create(elem<Scroll>("grid"), {&AltemateFrame::pick, this});
    whileShown(CAMPAIGN_ALTEMATE_UPDATE, &AltemateFrame::onReserves);
  }

  void onShow() override {
    CampaignSystem::getInstance().applyGetAltemate(arrayType);
    refresh();
    SlideWnd::onShow();
  }

  void onHide() override {
    stage.clear();
    bubbles.clear();
    altemate.assign(PET_COUNT_EX, 0);
    petList.clear();
    SlideWnd::onHide();
  }

  // What is stored replaces what the player has not confirmed.
  void onReserves() {
    altemate = CampaignSystem::getInstance().getAltemate(arrayType);
    refresh();
  }

  void refresh() {
    std::stable_partition(altemate.begin(), altemate.end(), [](int pet) { return pet != 0; });
    std::vector<PetCell> cells;
    for (const ReserveCandidate& pet : petList) {
      PetCell& cell = cells.emplace_back(PetCell{.pet = pet.entry, .grey = !pet.enable, .caption = pet.sign});
      cell.chosen = std::find(altemate.begin(), altemate.end(), pet.entry) != altemate.end();
      if (!pet.enable || !pet.sign.empty()) cell.refusal = pet.message;
    }
    grid.show(std::move(cells));
    stage.show(altemate);
    bubbles.follow();
  }

  void pick(int pet) {
    const auto there = std::find(altemate.begin(), altemate.end(), pet);
    const auto place = there != altemate.end() ? there : std::find(altemate.begin(), altemate.end(), 0);
    if (place == altemate.end()) return;
    *place = place == there ? 0 : pet;
    refresh();
  }
  void takeOff(int place) {
    altemate[size_t(place - 1)] = 0;
    refresh();
  }
  void change(int from, int to) {
    std::swap(altemate[size_t(from - 1)], altemate[size_t(to - 1)]);
    stage.show(altemate);
    bubbles.hurry();
  }

  void onConfirm() {
    CampaignSystem::getInstance().setAltemate(arrayType, altemate);
    slideOut();
  }
  void onGear() { showPetGear(altemate); }

  BattleQueueType arrayType = BattleQueueType::Campaign;
  Lineup altemate = Lineup(PET_COUNT_EX);
  ReserveCandidates petList;
  PetStage stage;
  PetBubbles bubbles;
  PetGrid grid;
};

REGISTER_WND(AltemateFrame, {.path = "Campaign/AltemateFrame"});

}  // namespace
