/*
 * Lets the hero put together the full set of pets for the elite fight. arrayList is the working
 * choice and told the last list taken from the server. refresh merges them and rebuilds the grid,
 * pick toggles one pet, and onConfirm sends the list once it is complete. Changes stay local until
 * then.
 */
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Campaign/LineupPool.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/kit/WhyNot.h"

namespace {

// Unsigned, to compare with arrayList.size() without mixing signs.
constexpr size_t MOST = size_t(opFacitonEliteWar::pets);

// The eighteen pets that the hero takes into the elite fight.
struct LegionChoosePlayerFrame final : EliteWnd {
  void onLoad() override {
    buildDialog("LEGION_FGIHT_TEXT7", {640, 960}, {"CONFIRM_INFO", &LegionChoosePlayerFrame::onConfirm});
    CreateElem({
        scroll("grid", {30, 86, 580, 600}),
        richText("words", {50, 702, 540, 56}).untouched(),
        label("count", "ht_24_cc_stroke", {50, 770, 540, 40}).colour("gold"),
    });
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("LEGION_FGIHT_TEXT8"), {.defalut_font = "ht_18_cc"});
    grid.line = 117;
    grid.least = 235;
    grid.create(elem<Scroll>("grid"), {&LegionChoosePlayerFrame::pick, this});
    refreshOn(LEGION_TOFIGHT_LIST, PET_LIST_UPDATE);
  }

  void askServer() override { fight().sendMsgTofightList(); }

  // The server's list counts until the player changes it, and again when another one comes: he was named anew. A pet
  // that has left him leaves the eighteen, too.
  void refresh() override {
    if (!fight().himself) return;
    // Only a list that differs from told replaces the working choice, so a reply that repeats the
    // old one leaves the player's picks alone.
    if (becomes(told, fight().himself->pets)) arrayList = told;
    std::erase_if(arrayList, [](int pet) { return !PetSystem::getInstance().getPetInfoEntry(pet); });
    Lineup nobody;
    LineupPool pool = poolOf(BattleQueueType::Common, nobody, {});
    // Each cell is rebuilt from its pet and the choice alone, which drops whatever other marks
    // poolOf has set.
    for (PetCell& cell : pool.cells) cell = {.pet = cell.pet, .chosen = contains(arrayList, cell.pet)};
    grid.show(std::move(pool.cells));
    elem("count").setTitle(Localize_cns("LEGION_FGIHT_TEXT9") + format("%d/%d", arrayList.size(), MOST));
    elem("sure_btn").setGrey(refusal());
  }
  // The set must be full: with 17 of 18 the button is grey and a click on it tells why.
  WhyNot refusal() const { return arrayList.size() < MOST ? WhyNot("LEGION_FGIHT_TEXT11", MOST) : WhyNot(); }

  void pick(int pet) {
    // erase returns how many it removed, so 0 means the pet was not chosen yet and is to be added.
    // When the set is full a further pet is ignored, and one must be taken out first.
    if (!std::erase(arrayList, pet)) {
      if (arrayList.size() >= MOST) return;
      arrayList.push_back(pet);
    }
    refresh();
  }

  void onConfirm() {
    if (const WhyNot why = refusal()) return why.tell();
    fight().sendMsgToSetfightList(arrayList);
    hideWnd();
  }

  std::vector<int32_t> arrayList, told;
  PetGrid grid;
};

REGISTER_WND(LegionChoosePlayerFrame);
REGISTER_WND_AS(LegionChoosePlayerFrame, "GlobalLegionChoosePlayerFrame");

}  // namespace
