#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class SelectPetToChallengeFrame final : public SlideWnd, public wnd::SelectPetToChallengeFrame {
  void setQuickRecruitArgs(int quality, int turnCost, int freeHoopCount, int petToShow, int freeBattleCount) override {
    hoop = {quality, turnCost, freeHoopCount, petToShow, freeBattleCount};
    if (isVisible()) refresh();
  }

  void onLoad() override {
    buildScreen("RECRUIT_TITLE", Layer::Top);
    CreateElem({
        {.index_type = LABEL, .name = "ground", .image = "zhanWei_0", .x = 190, .y = 450, .w = 260, .h = 130},
        {.index_type = ACTOR_VIEWER, .name = "figure", .x = 170, .y = 170, .w = 300, .h = 350},
        {.index_type = LABEL, .name = "name", .font = "ht_33_cc_stroke", .x = 70, .y = 106, .w = 500, .h = 50},
        {.index_type = LABEL, .name = "text", .font = "ht_24_cc", .color = colourNamed("oldlace"), .x = 40, .y = 606, .w = 560, .h = 40},
        {.index_type = BUTTON, .name = "turn_btn", .font = "ht_24_cc_stroke", .titleKey = "RECRUIT_TURN", .image = "anNiu7_default", .x = 60, .y = 690, .w = 240, .h = 86, .event_name = MOUSE_UP, .fun_index = &SelectPetToChallengeFrame::onTurn},
        {.index_type = RICH_DISPLAYER, .name = "turn_cost", .x = 60, .y = 784, .w = 240, .h = 40},
        {.index_type = BUTTON, .name = "challenge_btn", .font = "ht_28_cc_stroke", .titleKey = "RECRUIT_CHALLENGE", .image = "anNiu2_default", .x = 340, .y = 690, .w = 240, .h = 86, .event_name = MOUSE_UP, .fun_index = &SelectPetToChallengeFrame::onChallenge},
        {.index_type = LABEL, .name = "left", .font = "ht_24_cc", .x = 340, .y = 784, .w = 240, .h = 40},
    });
    elem<RichDisplayer>("turn_cost").setCentred(true, false);
    whileShown(PET_ENTER_HOOP, &SelectPetToChallengeFrame::onHoop);
  }

  void onShow() override {
    if (!hoop.petToShow) Send<C2G_ENTER_PET_RECRUIT_HOOP>();  // opened without a pet in sight
    refresh();
    SlideWnd::onShow();
  }
  void onHide() override {
    hoop = {};  // the next time may be another day
    SlideWnd::onHide();
  }
  void onHoop(const G2C_PET_ENTER_HOOP& next) {
    hoop = next;
    refresh();
  }

  void refresh() {
    const PetTemplate* pet = PetSystem::getInstance().config(hoop.petToShow);
    auto& figure = elem<ActorViewer>("figure");
    figure.clear();
    if (pet) figure.add(pet->model).scale = 2.4f;
    elem("name").setTitle(pet ? pet->Name : "");
    elem("name").setTitleColour(PetSystem::getInstance().colour(hoop.petToShow));
    elem("text").setTitle(Localize_cns(PetSystem::getInstance().getPetInfoEntry(hoop.petToShow) ? "RECRUIT_TEXT_OWNED" : "RECRUIT_TEXT"));
    AddRdContent(elem<RichDisplayer>("turn_cost"), hoop.freeHoopCount > 0 ? Localize_cns("RECRUIT_FREE", hoop.freeHoopCount) : Localize_cns("RECRUIT_COST", hoop.turnCost));
    elem("left").setTitle(Localize_cns("RECRUIT_LEFT", hoop.freeBattleCount));
    elem("challenge_btn").setEnabled(pet);
  }

  void onTurn() { Send<C2G_PET_RECRUIT_TURN>(); }
  void onChallenge() { Send<C2G_PET_RECRUIT_CHALLENGE>(); }

  G2C_PET_ENTER_HOOP hoop;
};

REGISTER_WND(SelectPetToChallengeFrame, {.path = "Pet/SelectPetToChallengeFrame"});
const NoticeJump FROM_A_NOTICE(PET_RECRUIT, [] { WngMrg::getInstance().showWindow("SelectPetToChallengeFrame"); });

}  // namespace
