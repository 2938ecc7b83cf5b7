/*
 * Asks the player to confirm the opening of one more skill hole and shows its price. The sure
 * button sends the request, and nothing changes here until the server's answer arrives, which
 * closes the window if the hole was opened. Item and skill updates meanwhile run refresh, which
 * works out the price anew.
 */
#include "game/logic/ui/Fairy/FairyAddSlotFrame.h"

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct FairyAddSlotFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("WING_SKILL_ADD_SLOT", {520, 360}, {"WING_SKILL_ADD_SLOT", &FairyAddSlotFrame::onAddSlot});
    CreateElem({
        control<PlainCost>("cost", {215, 78, 90, 90}),
        richText("tips", {40, 202, 440, 40}),
    });
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("YOU_WILL_SUCCESS"), {.defalut_font = "ht_18_lc"});
    elem<CostTile>("cost").tells = CostTile::Tells::Nothing;
    elem<CostTile>("cost").back = {"FariyPromoteSkillListFrame", classname()};
    refreshOn(FAIRY_PROMOTE_UPDATE, ITEM_UPDATE);
    whileShown(FAIRY_SKILL_HOLE, &FairyAddSlotFrame::addSlotSuccess);
  }

  void refresh() override {
    const FairySystem& system = FairySystem::getInstance();
    const FairySkills* skills = system.getSkillProList();
    // The number of open holes is the index of the next price: with 2 open, entry 2 is read. A
    // hero without a skill record starts at entry 0.
    const FairySkillHoleConfig* price = valueAt(system.tables().holes, skills ? skills->holeCount : 0);
    if (!price) return hideWnd();  // all are open
    if (!price->cost.entry) return;
    elem<CostTile>("cost").setCost(price->cost.entry, price->cost.count);
    // The refusal comes from the tile, so setCost has to run first.
    setRefusal(elem("sure_btn"), elem<CostTile>("cost").refusal());
  }

  void onAddSlot() { Send<C2G_FAIRY_PUNCH_HOLE>(); }
  void addSlotSuccess() {
    if (FairySystem::getInstance().getSkillHoleResult()) hideWnd();
  }
};

REGISTER_WND(FairyAddSlotFrame);

}  // namespace

void showFairyAddSlotFrame() { windowOf<FairyAddSlotFrame>().showWnd(); }
