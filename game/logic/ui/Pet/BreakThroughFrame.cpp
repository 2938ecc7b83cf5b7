#include "game/logic/ui/Pet/BreakThroughFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class BreakThroughFrame final : public SlideWnd, public wnd::BreakThroughFrame {
  void setPetEntryAndShow(int pet) override {
    entry = pet;
    isVisible() ? refresh() : showWnd();
  }

  bool hasSubject() const override { return PetSystem::getInstance().getPetInfoEntry(entry); }

  void onLoad() override {
    buildDialog("BREAK_THROUGH_TITLE", {600, 600});
    CreateElem({
        {.index_type = LABEL, .name = "gain", .font = "ht_24_cc", .color = colourNamed("lime"), .x = 230, .y = 318, .w = 280, .h = 36},
        {.index_type = LABEL, .name = "most", .font = "ht_24_cc", .titleKey = "BREAK_THROUGH_MOST", .x = 40, .y = 370, .w = 520, .h = 40},
        {.index_type = BUTTON, .name = "sure_btn", .font = "ht_28_cc_stroke", .titleKey = "BREAK_THROUGH", .image = "anNiu2_default", .x = 250, .y = 360, .w = 240, .h = 84,
         .event_name = MOUSE_UP, .fun_index = &BreakThroughFrame::onSure},
    });
    AddElem<PetCard>(*mRootFrame, mElemList, "card", {30, 82, 540, 210});
    CostTile& cost = AddElem<CostTile>(*mRootFrame, mElemList, "cost", {106, 332, 100, 100});
    cost.showAgain = {"ItemBeiBaoFrame", "SubordinateInfoFrame", "BreakThroughFrame"};
    whileShown(PET_UPDATE, &BreakThroughFrame::refresh);
    whileShown(ITEM_UPDATE, &BreakThroughFrame::refresh);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }

  void refresh() {
    const PetRecord* pet = PetSystem::getInstance().getPetInfoEntry(entry);
    if (!pet) return hideWnd();
    elem<PetCard>("card").show(*pet);
    elem("gain").setTitle(Localize_cns("BREAK_THROUGH_GAIN", forceWithNextStar(pet->combateForce) - pet->combateForce));
    const bool most = pet->star >= MOST_STARS;
    for (const char* name : {"gain", "cost", "sure_btn"}) elem(name).setVisible(!most);
    elem("most").setVisible(most);
    if (!most) elem<CostTile>("cost").setCost(PetSystem::getInstance().config(entry)->charm, charmsForStar(pet->star + 1));
  }

  void onSure() {
    if (!elem<CostTile>("cost").isEnough()) return MsgSystem::AddTagTips(Localize_cns("BREAK_THROUGH_LACKING"));
    Send<C2G_PET_BREAK_THROUGH>({.entry = entry});
  }

  int entry = 0;
};

REGISTER_WND(BreakThroughFrame, {.path = "Pet/BreakThroughFrame", .mode = LOAD_RECYCLE});

}  // namespace
