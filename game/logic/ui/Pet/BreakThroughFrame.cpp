#include "game/logic/ui/Pet/BreakThroughFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/kit/ItemIcon.h"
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
    buildDialog("BREAK_THROUGH_TITLE", {560, 660});
    CreateElem({
        {.index_type = ACTOR_VIEWER, .name = "figure", .x = 40, .y = 70, .w = 220, .h = 240},
        {.index_type = LABEL, .name = "name", .font = "ht_28_lc_stroke", .x = 270, .y = 90, .w = 270, .h = 40},
        {.index_type = LABEL, .name = "power", .font = "ht_20_lc", .color = colourNamed("gold"), .x = 270, .y = 190, .w = 270, .h = 30},
        {.index_type = LABEL, .name = "gain", .font = "ht_20_lc", .color = colourNamed("lime"), .x = 270, .y = 224, .w = 270, .h = 30},
        {.index_type = LABEL, .name = "most", .font = "ht_24_cc", .titleKey = "BREAK_THROUGH_MOST", .x = 40, .y = 390, .w = 480, .h = 40},
        {.index_type = BUTTON, .name = "sure_btn", .font = "ht_28_cc_stroke", .titleKey = "BREAK_THROUGH", .image = "anNiu2_default", .x = 240, .y = 370, .w = 220, .h = 84,
         .event_name = MOUSE_UP, .fun_index = &BreakThroughFrame::onSure},
    });
    for (int i = 1; i <= MOST_STARS; ++i)
      CreateElem({{.index_type = LABEL, .name = "star" + std::to_string(i), .image = "xing_default", .x = 230 + 40 * float(i), .y = 140, .w = 38, .h = 38}});
    CostTile& cost = AddElem<CostTile>(*mRootFrame, mElemList, "cost", {80, 362, 100, 100});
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
    const PetTemplate* config = PetSystem::getInstance().config(entry);
    auto& figure = elem<ActorViewer>("figure");
    figure.clear();
    figure.add(config->model).scale = 1.7f;
    elem("name").setTitle(config->Name);
    elem("name").setTitleColour(PetSystem::getInstance().colour(entry));
    for (int i = 1; i <= MOST_STARS; ++i) elem("star" + std::to_string(i)).setImage(i <= pet->star ? "xing_default" : "xing_hui");
    elem("power").setTitle(Localize_cns("PET_POWER", pet->combateForce));
    elem("gain").setTitle(Localize_cns("BREAK_THROUGH_GAIN", forceWithNextStar(pet->combateForce) - pet->combateForce));
    const bool most = pet->star >= MOST_STARS;
    for (const char* name : {"gain", "cost", "sure_btn"}) elem(name).setVisible(!most);
    elem("most").setVisible(most);
    if (!most) elem<CostTile>("cost").setCost(config->charm, charmsForStar(pet->star + 1));
  }

  void onSure() {
    if (!elem<CostTile>("cost").isEnough()) return MsgSystem::AddTagTips(Localize_cns("BREAK_THROUGH_LACKING"));
    Send<C2G_PET_BREAK_THROUGH>({.entry = entry});
  }

  int entry = 0;
};

REGISTER_WND(BreakThroughFrame, {.path = "Pet/BreakThroughFrame", .mode = LOAD_RECYCLE});

}  // namespace
