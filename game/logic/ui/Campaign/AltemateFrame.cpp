/*
 * Lets the player choose the reserves of a battle queue from candidates that a lineup screen hands
 * over. The choice is made on altemate, a working copy that know() takes from CampaignSystem and
 * onConfirm writes back. The copy counts only once isKnown is set, by news of the reserves or by a
 * refresh after the server has been heard. refresh then turns candidates and choice into the cells
 * of the grid.
 */
#include "game/logic/ui/Campaign/AltemateFrame.h"

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Campaign/LineupWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Campaign.h"

namespace {

struct AltemateFrame final : LineupWnd {
  void showAltemateFrame(BattleQueueType type, ReserveCandidates pets) {
    // The old showing ends before the new queue and list are stored. forget() empties petList, so
    // hiding afterwards could take the new list with it.
    _hideWnd();
    arrayType = type;
    petList = std::move(pets);
    showWnd();
  }
  // Replaces the candidates but not altemate, so the player's choice so far survives a change in
  // the lineup screen.
  void updateWnd(const ReserveCandidates& pets) {
    if (!isVisible()) return;
    petList = pets;
    refresh();
  }

  bool hasSubject() const override { return !petList.empty(); }

  void onLoad() override {
    buildLineup(Layer::Modal, {{{320, 300}, {135, 180}}, {{60, 300}, {170, 180}}});
    CreateElem({
        picture("mark1", "xinXiAnNiu", {55, 485, 28, 28}),
        picture("mark2", "xinXiAnNiu", {55, 525, 28, 28}),
        label("tip1", "ht_20_lc", {35, -2, 520, 32}).fits().in("mark1").says("ALTEMATE_TIPS11").colour("oldlace"),
        label("tip2", "ht_20_lc", {35, -2, 520, 32}).fits().in("mark2").says("ALTEMATE_TIPS4").colour("oldlace"),
    });
    whileShown(CAMPAIGN_ALTEMATE_UPDATE, &AltemateFrame::onReserves);
    beginsAnew = true;
  }

  void askServer() override { CampaignSystem::getInstance().applyGetAltemate(arrayType); }
  // Sets everything back to unknown, so the reserves of one queue cannot turn up as the choice for
  // the next.
  void forget() override {
    petList.clear();
    altemate = Lineup(PET_COUNT_EX);
    isKnown = false;
  }

  // The server has the last word on who the reserves are, also while the player chooses.
  void onReserves(const LineupChange& change) {
    if (!isKnown && change.queueType != arrayType) return;  // who they were is still to be told
    know();
    refresh();
  }
  void know() {
    altemate = CampaignSystem::getInstance().getAltemate(arrayType);
    isKnown = true;
  }

  Lineup& lineup() override { return altemate; }

  void refresh() override {
    if (!isKnown && isTold()) know();  // a server that has nothing to tell
    // Moves empty places to the end and keeps the order of the pets: {0, 7} becomes {7, 0}, while
    // {5, 7} stays as it is.
    std::ranges::stable_partition(altemate, [](int pet) { return pet != 0; });
    std::vector<PetCell> cells;
    for (const ReserveCandidate& pet : petList) {
      PetCell& cell = cells.emplace_back(
          PetCell{.pet = pet.entry, .chosen = contains(altemate, pet.entry), .grey = !pet.enable, .caption = pet.sign});
      // Only a barred or signed pet gets its message as a refusal. For a free pet a message is
      // ignored, and the cell stays without one.
      if (!pet.enable || !pet.sign.empty()) cell.refusal = pet.message;
    }
    grid.show(std::move(cells));
    redraw();
    bubbles.follow(altemate);
  }

  // Both pets must have a template, or the change is turned down.
  bool mayChange(int pet, int other) const override {
    const PetSystem& pets = PetSystem::getInstance();
    return pets.config(pet) && pets.config(other);
  }

  void onConfirm() override {
    // The window slides out either way. Before the reserves are known, altemate may still hold
    // just empty places, and storing it would wipe the real ones.
    if (isKnown) CampaignSystem::getInstance().setAltemate(arrayType, altemate);
    slideOut();
  }

  BattleQueueType arrayType = BattleQueueType::Campaign;
  Lineup altemate = Lineup(PET_COUNT_EX);
  bool isKnown = false;  // who they were: until the server has answered, "OK" stores nothing
  ReserveCandidates petList;
};

REGISTER_WND(AltemateFrame);

}  // namespace

void showAltemateFrame(BattleQueueType arrayType, ReserveCandidates pets) {
  windowOf<AltemateFrame>().showAltemateFrame(arrayType, std::move(pets));
}
void updateAltemateFrame(const ReserveCandidates& pets) { windowOf<AltemateFrame>().updateWnd(pets); }
