#include "game/logic/ui/Campaign/AltemateFrame.h"

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/kit/LineupWnd.h"
#include "game/net/Campaign.h"

namespace {

class AltemateFrame final : public LineupWnd, public wnd::AltemateFrame {
  void showAltemateFrame(BattleQueueType type, ReserveCandidates pets) override {
    _hideWnd();
    arrayType = type;
    petList = std::move(pets);
    showWnd();
  }
  void updateWnd(const ReserveCandidates& pets) override {
    if (!isVisible()) return;
    petList = pets;
    refresh();
  }

  bool hasSubject() const override { return !petList.empty(); }

  void onLoad() override {
    buildLineup("ALTEMATE_TIPS1", Layer::Modal, {{{320, 300}, {135, 155}}, {{60, 300}, {170, 155}}});
    CreateElem({
        {.index_type = LABEL, .name = "tip1", .font = "ht_20_lc", .color = colourNamed("oldlace"), .titleKey = "ALTEMATE_TIPS11", .x = 90, .y = 470, .w = 520, .h = 32},
        {.index_type = LABEL, .name = "tip2", .font = "ht_20_lc", .color = colourNamed("oldlace"), .titleKey = "ALTEMATE_TIPS4", .x = 90, .y = 516, .w = 520, .h = 32},
        {.index_type = LABEL, .name = "mark1", .image = "xinXiAnNiu", .x = 55, .y = 472, .w = 28, .h = 28},
        {.index_type = LABEL, .name = "mark2", .image = "xinXiAnNiu", .x = 55, .y = 518, .w = 28, .h = 28},
    });
    whileShown(CAMPAIGN_ALTEMATE_UPDATE, &AltemateFrame::onReserves);
  }

  void onShow() override {
    CampaignSystem::getInstance().applyGetAltemate(arrayType);
    refresh();
    SlideWnd::onShow();
  }

  void onHide() override {
    altemate.assign(PET_COUNT_EX, 0);
    petList.clear();
    LineupWnd::onHide();
  }

  // What is stored replaces what the player has not confirmed.
  void onReserves() {
    altemate = CampaignSystem::getInstance().getAltemate(arrayType);
    refresh();
  }

  Lineup& lineup() override { return altemate; }

  void refresh() override {
    std::stable_partition(altemate.begin(), altemate.end(), [](int pet) { return pet != 0; });
    std::vector<PetCell> cells;
    for (const ReserveCandidate& pet : petList) {
      PetCell& cell = cells.emplace_back(PetCell{.pet = pet.entry, .chosen = contains(altemate, pet.entry), .grey = !pet.enable, .caption = pet.sign});
      if (!pet.enable || !pet.sign.empty()) cell.refusal = pet.message;
    }
    grid.show(std::move(cells));
    redraw();
    bubbles.follow(altemate);
  }

  bool mayChange(int pet, int other) const override {
    const PetSystem& pets = PetSystem::getInstance();
    return pets.config(pet) && pets.config(other);
  }

  void onConfirm() override {
    CampaignSystem::getInstance().setAltemate(arrayType, altemate);
    slideOut();
  }

  BattleQueueType arrayType = BattleQueueType::Campaign;
  Lineup altemate = Lineup(PET_COUNT_EX);
  ReserveCandidates petList;
};

REGISTER_WND(AltemateFrame, {.path = "Campaign/AltemateFrame"});

}  // namespace
