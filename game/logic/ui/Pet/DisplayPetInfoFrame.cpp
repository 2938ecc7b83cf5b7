/*
 * Shows a pet from a record that is handed in, so it need not be one of the hero's, and for a mere
 * kind of pet lists the ways to win it. The window keeps copies of the record and of the stone
 * levels. onLoad works out the ways and takes the height from their number, which is why each
 * showing begins by hiding the window. Two window types share this code, and using a soul item
 * leads here as well.
 */
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"

#include "game/logic/equip/MagicStones.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetKind.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/MagicStone/GemListFrame.h"
#include "game/logic/ui/Pet/PetInfoFrame.h"
#include "game/logic/ui/Pet/PetSkills.h"
#include "game/logic/ui/Pet/PetWays.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Trips.h"
#include "launch/ui/TabRow.h"
#include "rules/PetGrowth.h"

namespace {

constexpr float SKILLS = 300, WAYS = 380, ROW = 92, MOST_IN_VIEW = 3;

struct DisplayPetInfoFrame : BaseWnd {
  void showFrameWithPetInfo(const PetRecord& pet, std::vector<int32_t> stoneLevels) {
    // An entry without a configuration is turned away before anything changes, since refresh
    // dereferences the configuration.
    if (!PetSystem::getInstance().config(pet.entry)) return;
    hideWnd();  // it is as high as its ways
    // onLoad reads the record for the ways and the height, so it has to be in place before
    // showWnd.
    petInfo = pet;
    levels = std::move(stoneLevels);
    showWnd();
  }
  bool hasSubject() const override { return petInfo.entry; }

  void onLoad() override {
    // Ways are looked up only for a pet that the hero lacks and whose level is 0. A pet of level
    // 20 shown by another player gets none, even if the hero does not have it.
    ways = isOwned() || petInfo.level ? std::vector<PetWay>() : waysToPet(petInfo.entry);
    // Each way counts for 98, its row of 92 and a gap of 6. Two ways take 196; five are cut to
    // three and take 294, the rest being reached by scrolling, and the window is then 380 + 294 +
    // 110 = 784 high.
    const float list = std::min(float(ways.size()), MOST_IN_VIEW) * (ROW + 6);
    buildDialog("PET_INFO_TITLE", {600, WAYS + list + 110});
    CreateElem({
        control<PetCard>("card", {20, 74, 560, 210}),
        control<PetSkills>("skills", {40, SKILLS, 440, 64}),
        button("stones", "MDS_lan", {496, SKILLS, 64, 64}, &DisplayPetInfoFrame::onStones),
        scroll("ways", {20, WAYS, 566, list}),
    });
    rows.create(elem<Scroll>("ways"), {.row = {560, ROW}},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 560, ROW}),
                    label("title", "ht_22_lc_stroke", {24, 10, 370, 36}),
                    richText("des", {24, 50, 370, 30}),
                    button("go", "anNiu2_default", {410, 14, 134, 64}),
                },
                {[](ElemList& row, const PetWay& way) {
                   row.get("title").setTitle(way.title);
                   // A way may have nothing to start, and then it is only there to be read. Its
                   // button is hidden and gets no title.
                   row.get("go").setVisible(way.go);
                   if (way.go) row.get("go").setTitle(Localize_cns(way.buttonKey));
                   showRedDot(row.get("go"), way.isPaved);
                   AddRdContent(row.get<RichDisplayer>("des"), way.des,
                                {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
                 },
                 this});
    rows.on("go", {&DisplayPetInfoFrame::follow, this});
    whileShown(PET_UPDATE, &DisplayPetInfoFrame::onPets);
  }
  bool isOwned() const { return PetSystem::getInstance().getPetInfoEntry(petInfo.entry); }

  void refresh() override {
    elem<PetCard>("card").show(petInfo);
    elem<PetSkills>("skills").show(*PetSystem::getInstance().config(petInfo.entry));
    // A record of level 0 stands for a kind of pet and not for a pet somebody has, so it has no
    // stones to show.
    elem("stones").setVisible(petInfo.level);
    rows.show(ways);
  }

  void onStones() { showMagicStone(petInfo, levels); }
  // Takes the step at once if the way names no window, otherwise leaves for that window and passes
  // the step along. The test reads the first character of the name, so a way without a window
  // needs an empty name and not a null one.
  void follow(const PetWay& way) {
    if (!*way.window) return way.go(petInfo.entry);
    leaveFor(way.window, [&] { way.go(petInfo.entry); });
  }
  void onPets() {
    // The ways are empty if the hero had the pet when the window was built, so this closes only a
    // window that was telling how to win it.
    if (!ways.empty() && isOwned()) hideWnd();  // the pet has just joined
  }

  PetRecord petInfo;
  std::vector<int32_t> levels;  // of its magic stones
  std::vector<PetWay> ways;
  RecordList<PetWay> rows;
};

REGISTER_WND(DisplayPetInfoFrame, {.mode = LOAD_RECYCLE});

// The same for a pet that a player has shown in a talk.
struct PetInfoFrame final : DisplayPetInfoFrame {};
// windowOf goes by type, so the empty struct is enough for a second window with its own pet,
// levels and ways.
REGISTER_WND(PetInfoFrame, {.mode = LOAD_RECYCLE});

// For a pet the hero has, its own record is shown together with a notice. Otherwise only the kind
// is shown, at level 0, which makes onLoad list the ways.
const ItemUse SOUL([](const Item& item) { return item.ref->type == ITEM_TYPE_HERO; },
                   [](const Item& soul, int) {
                     const int entry = petCalledBy(soul.data.entry);
                     const PetRecord* own = PetSystem::getInstance().getPetInfoEntry(entry);
                     if (!own) return showKindOfPet(entry);
                     showDisplayPetInfoFrame(*own);
                     tip("PET_SOUL_OWNED", PetSystem::getInstance().config(entry)->Name);
                   });

}  // namespace

void showDisplayPetInfoFrame(const PetRecord& pet) {
  std::vector<int32_t> stoneLevels;  // the hero's own stones
  // The levels must stay in step with the slots, so a slot for which no stone is found adds 1 and
  // is not skipped. A stone of level 4, none, and a stone of level 2 give 4, 1, 2.
  for (const int32_t value : pet.magicStoneActiveList) {
    const Item* stone = MagicStones::getInstance().bestOf(value);
    stoneLevels.push_back(stone ? stone->data.enhance_level : 1);
  }
  windowOf<DisplayPetInfoFrame>().showFrameWithPetInfo(pet, std::move(stoneLevels));
}
// The levels come from the caller here, because the stones in MagicStones are the hero's and this
// pet may be another player's.
void showPetInfoFrame(const PetRecord& pet, std::vector<int32_t> stoneLevels) {
  windowOf<PetInfoFrame>().showFrameWithPetInfo(pet, std::move(stoneLevels));
}
