#include "game/logic/ui/Gem/GemPetArrayFrame.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Pet/ChangeEquipmentFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr Size ROW{590, 212};
constexpr float CELL = 72, CELL_Y = 106, PITCH = 114;
constexpr int STONES_STAGE = 1051;
constexpr size_t MAGIC_STONES = 4;
constexpr const char* PLACEHOLDERS[] = {"Wu_mianJu", "Wu_wuQi", "Wu_kuiJia", "Wu_touKui", "Wu_xueZi"};
enum Tabs { STONES_TAB, EQUIP_TAB };

class GemPetArrayFrame final : public BaseWnd, public wnd::GemPetArrayFrame {
  void setArray(const std::vector<int>& pets) override {
    const bool any = std::any_of(pets.begin(), pets.end(), [](int pet) { return pet > 0; });
    arrayList = any ? pets : CampaignSystem::getInstance().getCampaignArray();
  }

  void onLoad() override {
    buildScreen("GEN_TIPS31", Layer::Modal);
    CreateElem({
        {.index_type = TAB, .name = "tab", .x = 0, .y = 0, .event_name = CHECK_CHANGE, .fun_index = &GemPetArrayFrame::onOpenFrame},
        {.index_type = CHECK_BOX, .name = "gem", .font = "ht_20_cc_stroke", .titleKey = "GEN_TIPS1", .image = "anNiu_tab", .x = 330, .y = 74, .w = 180, .h = 54},
        {.index_type = CHECK_BOX, .name = "equip", .font = "ht_20_cc_stroke", .titleKey = "ZHUANG_BEI", .image = "anNiu_tab", .x = 130, .y = 74, .w = 180, .h = 54},
        {.index_type = SCROLL_WIDGET, .name = "gemScroll", .x = 25, .y = 140, .w = 600, .h = 700},
        {.index_type = SCROLL_WIDGET, .name = "equipScroll", .x = 25, .y = 140, .w = 600, .h = 700},
    });
    for (const char* box : {"gem", "equip"}) elem<Tab>("tab").addItem(elem<CheckBox>(box));
    equipRows.create(elem<Scroll>("equipScroll"), ROW, ROW.h + 6, [this](Control& row, ElemList& elems, int i) { buildEquipRow(row, elems, i); }, [this](ElemList& elems, int i) { fillEquipRow(elems, PetList[size_t(i)]); });
    gemRows.create(elem<Scroll>("gemScroll"), ROW, ROW.h + 6, [this](Control& row, ElemList& elems, int) { buildGemRow(row, elems); }, [this](ElemList& elems, int i) { fillGemRow(elems, PetList[size_t(i)]); });
    whileShown(PET_LIST_UPDATE, &GemPetArrayFrame::onChange);
    whileShown(ITEM_UPDATE, &GemPetArrayFrame::onChange);
  }

  void onShow() override {
    BaseWnd::onShow();
    if (arrayList.empty()) setArray({});
    needUpdateBtnTips = false;
    updateScrollByIndex(EQUIP_TAB);
  }
  void onHide() override {
    BaseWnd::onHide();
    if (needUpdateBtnTips) GuideSystem::getInstance().checkEquipment();
  }

  // --- the pets: the lineup's first, both groups by quality and then the young ones

  bool isInArray(int pet) const { return contains(arrayList, pet); }

  std::vector<PetRecord> getShowPetList() const {
    auto pets = PetSystem::getInstance().getPetInfoList();
    const auto rank = [this](const PetRecord& pet) { return std::tuple(!isInArray(pet.entry), -pet.quality, pet.level); };
    std::stable_sort(pets.begin(), pets.end(), [&](const PetRecord& a, const PetRecord& b) { return rank(a) < rank(b); });
    return pets;
  }

  void onOpenFrame(const GuiArgs& args) {
    if (args.index == STONES_TAB && !CampaignSystem::getInstance().isCampaignPass(STONES_STAGE)) {
      MsgSystem::AddTagTips(Localize_cns("OPEN_FAST_EQUIP_GEM"));
      return elem<Tab>("tab").select(EQUIP_TAB);
    }
    updateScrollByIndex(Tabs(args.index));
  }

  void updateScrollByIndex(Tabs tab) {
    curShowIndex = tab;
    elem<Tab>("tab").select(tab);
    elem("gemScroll").setVisible(tab == STONES_TAB);
    elem("equipScroll").setVisible(tab == EQUIP_TAB);
    PetList = getShowPetList();
    (tab == EQUIP_TAB ? equipRows : gemRows).refreshScroll(int(PetList.size()));
  }

  void onChange() {
    needUpdateBtnTips = true;
    updateScrollByIndex(curShowIndex);
  }

  void buildHead(Control& row, ElemList& elems) {
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = ROW.w, .h = ROW.h},
                  {.index_type = LABEL, .name = "name", .font = "ht_20_lc_stroke", .x = 108, .y = 12, .w = 190, .h = 28},
                  {.index_type = LABEL, .name = "level", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 108, .y = 40, .w = 190, .h = 26},
                  {.index_type = LABEL, .name = "mark", .font = "ht_18_lc", .x = 108, .y = 66, .w = 190, .h = 26}},
                 row, elems, this);
    AddElem<UIPetIconBox>(row, elems, "head", {16, 14, 76, 76}).setTouches(TOUCH_NONE);
  }
  void fillHead(ElemList& elems, const PetRecord& pet, const std::string& outside = {}) {
    elems.get<UIPetIconBox>("head").setPetIcon(pet.entry);
    elems.get("name").setTitle(PetSystem::getInstance().config(pet.entry)->Name);
    elems.get("name").setTitleColour(PetSystem::getInstance().colour(pet.entry));
    elems.get("level").setTitle("Lv." + std::to_string(pet.level));
    elems.get("mark").setTitle(isInArray(pet.entry) ? Localize_cns("GEN_TIPS33") : outside);
    elems.get("mark").setTitleColour(colourNamed(isInArray(pet.entry) ? "lime" : "darkgray"));
  }

  ItemIcon& buildCell(Control& row, ElemList& elems, size_t number, float x) {
    ::CreateElem({{.index_type = LABEL, .name = "hint" + std::to_string(number), .font = "ht_18_cc", .x = x - 16, .y = CELL_Y + 78, .w = CELL + 32, .h = 24}}, row, elems, this);
    return AddElem<ItemIcon>(row, elems, "slot" + std::to_string(number), {x, CELL_Y, CELL, CELL});
  }

  // --- equipment

  void buildEquipRow(Control& row, ElemList& elems, int i) {
    buildHead(row, elems);
    ::CreateElem({{.index_type = BUTTON, .name = "auto_use", .font = "ht_18_cc_stroke", .titleKey = "AUTO_USE_EQUIP", .image = "anNiu2_default", .x = 306, .y = 18, .w = 130, .h = 58},
                  {.index_type = BUTTON, .name = "auto_no", .font = "ht_18_cc_stroke", .titleKey = "AUTO_NO_EQUIP", .image = "anNiu7_default", .x = 444, .y = 18, .w = 130, .h = 58}},
                 row, elems, this);
    elems.get("auto_use").on(MOUSE_UP, {[this, i] { onClickAutoUse(PetList[size_t(i)]); }, this});
    elems.get("auto_no").on(MOUSE_UP, {[this, i] { onClickAutoNo(PetList[size_t(i)].entry); }, this});
    for (size_t slot = 0; slot < PET_SLOTS.size(); ++slot) {
      const float x = 16 + PITCH * float(slot);
      ::CreateElem({{.index_type = LABEL, .name = "empty" + std::to_string(slot + 1), .image = PLACEHOLDERS[slot], .x = x + 6, .y = CELL_Y + 6, .w = 60, .h = 60}}, row, elems, this);
      buildCell(row, elems, slot + 1, x).on(MOUSE_UP, {[this, i, slot] { onEquipClick(PetList[size_t(i)].entry, PET_SLOTS[slot]); }, this});
    }
  }

  void fillEquipRow(ElemList& elems, const PetRecord& pet) {
    fillHead(elems, pet);
    const WornItems worn = wornBy(pet.entry);
    const BetterEquips better = checkEquipment(pet);
    for (size_t slot = 0; slot < PET_SLOTS.size(); ++slot) {
      const std::string number = std::to_string(slot + 1);
      auto& icon = elems.get<ItemIcon>("slot" + number);
      worn[slot] ? icon.show(*worn[slot]) : icon.clear();
      icon.setCount(worn[slot] ? std::to_string(worn[slot]->data.enhance_level) : "");
      elems.get("empty" + number).setVisible(!worn[slot]);
      elems.get("hint" + number).setTitle(better[slot].item ? Localize_cns("PET_EQUIPMENT_TIPS" + std::to_string(better[slot].why)) : "");
      elems.get("hint" + number).setTitleColour(colourNamed(better[slot].why == BetterEquip::EMPTY_SLOT ? "lime" : "orange"));
    }
  }

  void onClickAutoUse(const PetRecord& pet) {
    const auto pieces = bestEquipment(pet);
    if (!pieces.empty()) Send<C2G_EQUIP_ALL_EQUIPS_ON>({.petUID = pet.entry, .equipList = pieces});
  }
  void onClickAutoNo(int pet) {
    const WornItems worn = wornBy(pet);
    if (std::any_of(worn.begin(), worn.end(), [](const Item* item) { return item; })) Send<C2G_EQUIP_ALL_EQUIPS_OFF>({.petUID = pet});
  }
  void onEquipClick(int pet, opItemType type) {
    getWindow<wnd::ChangeEquipmentFrame>()->setSlot(pet, type);
    pushShowWnd("ChangeEquipmentFrame", false);
  }

  // --- magic stones

  void buildGemRow(Control& row, ElemList& elems) {
    buildHead(row, elems);
    ::CreateElem({{.index_type = BUTTON, .name = "inlay", .font = "ht_18_cc_stroke", .titleKey = "GEN_TIPS32", .image = "anNiu2_default", .x = 444, .y = 18, .w = 130, .h = 58}}, row, elems, this);
    elems.get("inlay").on(MOUSE_UP, {[] { openWindow("GemInlayFrame"); }});
    for (size_t slot = 0; slot < MAGIC_STONES; ++slot) buildCell(row, elems, slot + 1, 16 + PITCH * (float(slot) + 0.5f));
  }
  void fillGemRow(ElemList& elems, const PetRecord& pet) {
    fillHead(elems, pet, Localize_cns("GEN_TIPS34"));
    elems.get("inlay").setEnabled(GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI));
    for (size_t slot = 0; slot < MAGIC_STONES; ++slot) {
      const std::string number = std::to_string(slot + 1);
      const bool there = slot < pet.magicStoneActiveList.size();
      const int value = there ? pet.magicStoneActiveList[slot] : 0;
      auto& stone = elems.get<ItemIcon>("slot" + number);
      stone.setVisible(there);
      value > Active ? stone.show(value) : stone.clear(value == Active ? "" : "suo_lock");
      elems.get("hint" + number).setTitle(there && value == UnActive ? Localize_cns("GEN_TIPS29", PetSystem::getInstance().getMagicStoneLevel(pet.entry, FIRST_MAGIC_STONE + int(slot))) : "");
    }
  }

  std::vector<int> arrayList;  // the lineup that comes first
  std::vector<PetRecord> PetList;
  Tabs curShowIndex = EQUIP_TAB;
  bool needUpdateBtnTips = false;
  UIScrollList equipRows, gemRows;
};

REGISTER_WND(GemPetArrayFrame, {.path = "Gem/GemPetArrayFrame"});

}  // namespace

void showPetGear(const std::vector<int>& pets) {
  getWindow<wnd::GemPetArrayFrame>()->setArray(pets);
  WngMrg::getInstance().showWindow("GemPetArrayFrame");
}
