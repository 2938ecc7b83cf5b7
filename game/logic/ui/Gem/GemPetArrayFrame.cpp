/*
 * Lists the player's pets on two tabs, one for equipment and one for magic stones, with buttons to
 * change either. showPetGear() first stores which pets come first and which are marked, then shows
 * the window. First show, change of tab and update events all run through updateScrollByIndex(),
 * which sorts the pets and fills the list of the open tab. The rows of both lists are built once
 * in onLoad() from a shared head, and the fill methods put a pet's data into them. Changes of gear
 * go to the server or to other windows and come back as events.
 */
#include "game/logic/ui/Gem/GemPetArrayFrame.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/MagicStone/GemInlayFrame.h"
#include "game/logic/ui/MagicStone/StoneRow.h"
#include "game/logic/ui/Pet/ChangeEquipmentFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr Size ROW{590, 212};
constexpr float CELL = 72, CELL_Y = 106, PITCH = 114;
// The campaign stage that has to be passed before the stones tab opens.
constexpr int STONES_STAGE = 1051;
constexpr int MAGIC_STONES = 4;
// By the place in PET_SLOTS.
constexpr const char* SLOTS[] = {"equip_mianJu", "equip_wuQi", "equip_yiFu", "equip_touKui", "equip_xieZi"};
// Pictures for empty slots. One index reads this table, SLOTS and PET_SLOTS, so their order must
// stay the same.
constexpr const char* PLACEHOLDERS[] = {"Wu_mianJu", "Wu_wuQi", "Wu_kuiJia", "Wu_touKui", "Wu_xueZi"};
// The values are the places of the tabs in the menu: onOpenFrame() casts the index of the touched
// tab to this type, so they must follow the order given to show().
enum Tabs : int { STONES_TAB, EQUIP_TAB };

struct GemPetArrayFrame final : BaseWnd {
  void setArray(const std::vector<int>& pets, bool areLineup) {
    // Empty places are 0, so {0, 0} counts as no pets and the current lineup is used, while {12,
    // 0, 7} is kept as it is.
    const bool any = std::any_of(pets.begin(), pets.end(), [](int pet) { return pet > 0; });
    const Lineup current = CampaignSystem::getInstance().getCampaignArray();
    arrayList = any ? pets : current;
    // When others are asked for, they still come first in the list, but the mark stays with the
    // pets of the current lineup.
    lineup = areLineup ? arrayList : current;
  }

  void onLoad() override {
    beginsAnew = true;
    buildDialog("", {640, 960});
    CreateElem({
        control<TabRow>("menu", {20, 66, 600, 54}).on(CHECK_CHANGE, &GemPetArrayFrame::onOpenFrame),
        scroll("gemScroll", {25, 130, 600, 712}),
        scroll("equipScroll", {25, 130, 600, 712}),
    });
    buildEquipRows();
    buildGemRows();
    whileShown(PET_LIST_UPDATE, &GemPetArrayFrame::onChange);
    whileShown(ITEM_UPDATE, &GemPetArrayFrame::onChange);
  }

  void onShow() override {
    BaseWnd::onShow();
    updateScrollByIndex(curShowIndex);
  }
  void forget() override { curShowIndex = EQUIP_TAB; }

  // --- the pets: those it was opened for, then all others; each group in its turns for gear

  std::vector<PetRecord> getShowPetList() const {
    auto pets = PetSystem::getInstance().getPetInfoList();
    const auto rank = [this](const PetRecord& pet) {
      // False sorts before true, so pets found in arrayList lead; within each group the lower turn
      // comes first.
      return std::pair(!contains(arrayList, pet.entry), turnForGear(pet));
    };
    // Stable, so that pets of equal rank keep their order from PetSystem and do not change places
    // between refreshes.
    std::stable_sort(pets.begin(), pets.end(),
                     [&](const PetRecord& a, const PetRecord& b) { return rank(a) < rank(b); });
    return pets;
  }

  static bool hasStones() { return CampaignSystem::getInstance().isCampaignPass(STONES_STAGE); }

  void onOpenFrame(const GuiArgs& args) {
    if (args.index == curShowIndex) return;
    // The menu is put back on the equipment tab by hand, because the touch has already moved it.
    // curShowIndex and the lists are left as they were.
    if (args.index == STONES_TAB && !hasStones()) {
      tip("OPEN_FAST_EQUIP_GEM");
      return elem<TabRow>("menu").choose(EQUIP_TAB);
    }
    updateScrollByIndex(Tabs(args.index));
  }

  // Fills the visible list alone. The other one may be out of date while hidden, which does no
  // harm because opening its tab comes through here and fills it.
  void updateScrollByIndex(Tabs tab) {
    curShowIndex = tab;
    elem<TabRow>("menu").show({{.title = Localize_cns("GEN_TIPS1"), .ready = hasStones(), .name = "gem"},
                               {.title = Localize_cns("ZHUANG_BEI"), .name = "equip"}},
                              tab);
    elem("gemScroll").setVisible(tab == STONES_TAB);
    elem("equipScroll").setVisible(tab == EQUIP_TAB);
    (tab == EQUIP_TAB ? equipRows : gemRows).show(getShowPetList());
  }

  void onChange() { updateScrollByIndex(curShowIndex); }

  // The head of a pet's row, with the sign that it is in the lineup.
  static ElemTable headOf(Elem sign) {
    // The two tabs pass different pictures, but the element must be named "sign", as fillHead()
    // looks it up by that name.
    return {
        panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
        label("name", "ht_20_lc_stroke", {108, 12, 190, 28}),
        label("level", "ht_18_lc", {108, 40, 190, 26}).colour("navajowhite"),
        std::move(sign),
        label("mark", "ht_18_lc", {118, 66, 150, 28}),
        control<UIPetIconBox>("head", {16, 14, 76, 76}).untouched(),
    };
  }
  void fillHead(ElemList& elems, const PetRecord& pet, const std::string& outside = {}) {
    elems.get<UIPetIconBox>("head").setPetIcon(pet.entry);
    elems.get("name").setTitle(PetSystem::getInstance().config(pet.entry)->Name);
    elems.get("name").setTitleColour(PetSystem::getInstance().colour(pet.entry));
    elems.get("level").setTitle(levelText(pet.level));
    const bool inArray = contains(lineup, pet.entry);
    elems.get("sign").setVisible(inArray);
    // Without an outside text the mark stays at 118. With one, it starts at 136 to clear the tick,
    // which spans 108 to 130, or moves to 108 when the tick is hidden.
    elems.get("mark").setPos(outside.empty() ? 118 : inArray ? 136 : 108, 66);
    elems.get("mark").setTitle(inArray ? Localize_cns("GEN_TIPS33") : outside);
    elems.get("mark").setTitleColour(colourNamed(inArray ? "lime" : "darkgray"));
  }

  static void addHints(ElemTable& row, int count, float x) {
    // A hint is 16 wider than its cell on both sides, 104 in all, so it stays centred under it; it
    // starts 6 below the cell's lower edge.
    row.push_back(
        label("hint", "ht_18_cc", {x - 16, CELL_Y + 78, CELL + 32, 24}).untouched().repeated(count, count, {PITCH, 0}));
  }

  // --- equipment

  void buildEquipRows() {
    ElemTable row = headOf(panel("sign", "tiShenTiao", {102, 66, 144, 28}));
    row.push_back(button("auto_use", "anNiu2_default", {306, 18, 130, 58}).says("AUTO_USE_EQUIP", "ht_18_cc_stroke"));
    row.push_back(button("auto_no", "anNiu7_default", {444, 18, 130, 58}).says("AUTO_NO_EQUIP", "ht_18_cc_stroke"));
    for (size_t slot = 0; slot < PET_SLOTS.size(); ++slot)
      row.push_back(control<ItemIcon>(SLOTS[slot], {16 + PITCH * float(slot), CELL_Y, CELL, CELL}));
    addHints(row, int(PET_SLOTS.size()), 16);
    equipRows.create(elem<Scroll>("equipScroll"), {.row = ROW}, std::move(row),
                     {&GemPetArrayFrame::fillEquipRow, this});
    equipRows.on("auto_use", {&GemPetArrayFrame::onClickAutoUse, this});
    equipRows.on("auto_no", {&GemPetArrayFrame::onClickAutoNo, this});
    // Each slot has a name of its own and thus a handler of its own, which keeps the slot by value
    // because the loop variable is gone by the time of the touch.
    for (size_t slot = 0; slot < PET_SLOTS.size(); ++slot)
      equipRows.on(
          SLOTS[slot],
          {[this, slot](const PetRecord& pet) { showChangeEquipmentFrame(pet.entry, PET_SLOTS[slot], this); }, this});
  }

  void fillEquipRow(ElemList& elems, const PetRecord& pet) {
    fillHead(elems, pet);
    const WornItems worn = wornBy(pet.entry);
    const BetterEquips better = checkEquipment(pet);
    // The grey follows the same tests as the two click handlers, so a grey button is one whose tap
    // would send nothing.
    elems.get("auto_use").setGrey(bestEquipment(pet).empty());
    elems.get("auto_no").setGrey(!wearsAny(pet));
    for (size_t slot = 0; slot < PET_SLOTS.size(); ++slot) {
      auto& icon = elems.get<ItemIcon>(SLOTS[slot]);
      worn[slot] ? icon.show(worn[slot]->data.entry) : icon.clear(PLACEHOLDERS[slot]);
      icon.setGrey(!worn[slot]);
      icon.setCount(worn[slot] ? std::to_string(worn[slot]->data.enhance_level) : "");
      Control& hint = elems.get("hint", slot);
      // The reason picks the text by its number. Without a better piece the text is empty, so the
      // colour set next does not matter.
      hint.setTitle(better[slot].item ? Localize_cns("PET_EQUIPMENT_TIPS" + std::to_string(better[slot].why)) : "");
      hint.setTitleColour(colourNamed(better[slot].why == BetterEquip::EMPTY_SLOT ? "lime" : "orange"));
    }
  }

  void onClickAutoUse(const PetRecord& pet) {
    // Worked out anew at the tap instead of being kept from the last fill, so the request names
    // pieces that fit the present state.
    const auto pieces = bestEquipment(pet);
    if (!pieces.empty()) Send<C2G_EQUIP_ALL_EQUIPS_ON>({.petUID = pet.entry, .equipList = pieces});
  }
  static bool wearsAny(const PetRecord& pet) {
    return std::ranges::any_of(wornBy(pet.entry), [](const Item* item) { return item; });
  }
  void onClickAutoNo(const PetRecord& pet) {
    if (wearsAny(pet)) Send<C2G_EQUIP_ALL_EQUIPS_OFF>({.petUID = pet.entry});
  }

  // --- magic stones

  void buildGemRows() {
    ElemTable row = headOf(picture("sign", "gou_xiao", {108, 69, 22, 22}));
    row.push_back(button("inlay", "anNiu2_default", {444, 18, 130, 58}).says("GEN_TIPS32", "ht_18_cc_stroke"));
    row.push_back(control<ItemIcon>("slot", {0, CELL_Y, CELL, CELL}).repeated(MAGIC_STONES, MAGIC_STONES, {PITCH, 0}));
    addHints(row, MAGIC_STONES, 0);
    gemRows.create(elem<Scroll>("gemScroll"), {.row = ROW}, std::move(row), {&GemPetArrayFrame::fillGemRow, this});
    gemRows.on("inlay", {[](const PetRecord& pet) { showGemInlayFrame(pet.entry); }});
  }
  void fillGemRow(ElemList& elems, const PetRecord& pet) {
    fillHead(elems, pet, Localize_cns("GEN_TIPS34"));
    elems.get("name").setVisible(false);
    setRefusal(elems.get("inlay"), !GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI),
               {[] { tip("OPEN_FAST_EQUIP_GEM"); }, this});  // his level may not be enough yet
    // Centres the row of slots. Three slots give (590 - 72 - 114 * 2) / 2 = 145, with the last
    // ending at 445 and 145 left over. The size becomes a float before 1 is taken off, so an empty
    // list cannot wrap around.
    const float first = (ROW.w - CELL - PITCH * (float(pet.magicStoneActiveList.size()) - 1)) / 2;
    for (size_t slot = 0; slot < MAGIC_STONES; ++slot) {
      const float x = first + PITCH * float(slot);
      // Rows have four cells whatever the pet has; those past its list are hidden and get the
      // value 0, so the list is not read beyond its end.
      const bool there = slot < pet.magicStoneActiveList.size();
      const int value = there ? pet.magicStoneActiveList[slot] : 0;
      auto& stone = elems.get<ItemIcon>("slot", slot);
      stone.setVisible(there);
      stone.setPos(x, CELL_Y);
      showStoneSlot(stone, value);
      elems.get("hint", slot).setPos(x - 16, CELL_Y + 78);
      // A slot that is not active yet tells the level that opens it; other slots need an empty
      // text to clear what an earlier fill left.
      elems.get("hint", slot)
          .setTitle(there && value == UnActive
                        ? Localize_cns("GEN_TIPS29", PetSystem::getInstance().getMagicStoneLevel(
                                                         pet.entry, FIRST_MAGIC_STONE + int(slot)))
                        : "");
    }
  }

  std::vector<int> arrayList;  // who comes first
  std::vector<int> lineup;     // who is marked
  Tabs curShowIndex = EQUIP_TAB;
  RecordList<PetRecord> equipRows, gemRows;
};

REGISTER_WND(GemPetArrayFrame);

}  // namespace

void showPetGear(const std::vector<int>& pets, bool areLineup) {
  // Must come before showWnd(), because onShow() already sorts and marks by these lists.
  windowOf<GemPetArrayFrame>().setArray(pets, areLineup);
  windowOf<GemPetArrayFrame>().showWnd();
}
