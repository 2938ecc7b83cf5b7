/*
 * Lists the masks that may go into one of two places and hands the touched one back to the caller.
 * showEquipHSelect stores the filled places, the place in question and a handler; refresh picks
 * the rows by them, and refusalOf both greys a row's button and stops the touch. An accepted touch
 * calls the handler first and then closes the window.
 */
#include "game/logic/ui/EquipMake/EquipHSelect.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/PieceRow.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/equip/MaskConfig.h"

namespace {

// Needs a mask that has a legend row, as the result is used without a check; refresh tests for the
// row before it calls this.
int stageOf(const Item& mask) { return equipRules().legend(mask.data.entry)->stage; }

struct EquipHSelect final : SlideWnd {
  void choose(const MaskSlots& there, size_t touched, Handler<const Item&> hear) {
    slots = there;
    place = touched;
    chosen = std::move(hear);
    showAnew();
  }

  void onLoad() override {
    buildScreen("MASK_HECHENG13", Layer::Modal);
    CreateElem({
        panel("list_bg", "JGGheiDi50%", {14, 74, 612, 782}),
        scroll("scroll", {20, 80, 612, 770}),
    });
    masks.create(elem<Scroll>("scroll"), {.row = PIECE_ROW, .gap = 5, .none = "MASK_NONE"}, pieceRow(),
                 {&EquipHSelect::fillMask, this});
    masks.on("work_btn", {&EquipHSelect::onClickRebuild, this});
    masks.on("icon", {[this](const Item& mask) { showItemHint(mask, masks.touchedAt(), bagActions(mask)); }, this});
    refreshOn(ITEM_UPDATE);
  }

  void refresh() override {
    // A mask already in a place is left out unless it is worn; a worn one stays listed, but
    // refusalOf turns it away.
    const std::vector<Item*> all = piecesToWork([this](const Item& mask) {
      return mask.ref->type == ITEM_TYPE_MASK && equipRules().legend(mask.data.entry) &&
             stageOf(mask) >= MASK_FUSE_STAGE && (mask.data.isWorn() || !contains(slots, mask.data.id));
    });
    masks.show({all.begin(), all.end()});
  }

  void fillMask(ElemList& elems, const Item& mask) {
    fillPieceRow(elems, mask);
    elems.get("work_btn").setTitle(Localize_cns("MASK_HECHENG7"));
    elems.get("work_btn").setGrey(refusalOf(mask));
  }

  void onClickRebuild(const Item& mask) {
    if (const char* refusal = refusalOf(mask)) return tip(refusal);
    chosen(mask);
    slideOut();
  }

  const char* refusalOf(const Item& mask) const {
    if (mask.data.isWorn()) return "MASK_HECHENG14";
    if (mask.data.enhance_level < MASK_FUSE_LEVEL) return "MASK_HECHENG15";
    if (std::ranges::any_of(mask.data.gems, [](int gem) { return gem != 0; })) return "MASK_HECHENG16";
    // 1 - place is the other place: with slots {0, 55} and place 0 it holds 55, so a mask above
    // MASK_FUSE_STAGE is turned away.
    const bool isFull = std::ranges::count(slots, 0) == 0, hasCompany = slots.at(1 - place) != 0;
    return isFull || (hasCompany && stageOf(mask) > MASK_FUSE_STAGE) ? "MASK_HECHENG17" : nullptr;
  }

  MaskSlots slots{};
  size_t place = 0;
  Handler<const Item&> chosen;
  RecordList<Ref<Item>> masks;
};

REGISTER_WND(EquipHSelect);

}  // namespace

void showEquipHSelect(const MaskSlots& slots, size_t place, Handler<const Item&> chosen) {
  windowOf<EquipHSelect>().choose(slots, place, std::move(chosen));
}
