#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct SelectPetToChallengeFrame final : SlideWnd {
  void setQuickRecruitArgs(const G2C_PET_ENTER_HOOP& offered) {
    hoop = offered;
    showAnew();
  }

  void onLoad() override {
    buildScreen("RECRUIT_TITLE", Layer::Top);
    CreateElem({
        picture("ground", "zhanWei_0", {190, 450, 260, 130}),
        figure("figure", {170, 170, 300, 350}),
        label("name", "ht_33_cc_stroke", {70, 106, 500, 50}),
        label("power", "ht_24_cc", {40, 580, 560, 36}).colour("gold"),
        label("text", "ht_24_cc", {40, 620, 560, 40}).colour("oldlace"),
        button("turn_btn", "anNiu7_default", {60, 690, 240, 86}, &SelectPetToChallengeFrame::onTurn)
            .says("RECRUIT_TURN"),
        richText("turn_cost", {60, 784, 240, 40}),
        button("challenge_btn", "anNiu2_default", {340, 690, 240, 86}, &SelectPetToChallengeFrame::onChallenge)
            .says("RECRUIT_CHALLENGE", "ht_28_cc_stroke"),
        label("left", "ht_24_cc", {340, 784, 240, 40}),
    });
    elem<RichDisplayer>("turn_cost").setCentred(true, false);
    whileShown(PET_ENTER_HOOP, &SelectPetToChallengeFrame::onHoop);
    whileShown(NEW_HOUR, &SelectPetToChallengeFrame::look);
  }
  void look() { Send<C2G_ENTER_PET_RECRUIT_HOOP>(); }

  void onShow() override {
    if (!hoop.petToShow) look();  // opened without a pet in sight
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

  void refresh() override {
    const PetTemplate* pet = PetSystem::getInstance().config(hoop.petToShow);
    auto& figure = elem<ActorViewer>("figure");
    figure.clear();
    if (pet) figure.add(pet->model).scale = 2.4f;
    elem("name").setTitle(pet ? pet->Name : "");
    elem("name").setTitleColour(PetSystem::getInstance().colour(hoop.petToShow));
    elem("power").setTitle(pet ? Localize_cns("PET_POWER", wildForceOf(int(GetHeroProperty(HERO_LEVEL)), pet->Quality))
                               : "");
    elem("text").setTitle(
        Localize_cns(PetSystem::getInstance().getPetInfoEntry(hoop.petToShow) ? "RECRUIT_TEXT_OWNED" : "RECRUIT_TEXT"));
    AddRdContent(elem<RichDisplayer>("turn_cost"), hoop.freeHoopCount > 0
                                                       ? Localize_cns("RECRUIT_FREE", hoop.freeHoopCount)
                                                       : Localize_cns("RECRUIT_COST", hoop.turnCost));
    elem("left").setTitle(Localize_cns("RECRUIT_LEFT", hoop.freeBattleCount));
    elem("challenge_btn").setEnabled(pet);
  }

  void onTurn() {
    if (guard.pass()) Send<C2G_PET_RECRUIT_TURN>();
  }
  void onChallenge() { Send<C2G_PET_RECRUIT_CHALLENGE>(); }

  G2C_PET_ENTER_HOOP hoop;
  ClickGuard guard{600};  // a second tap would pay for another one before this one is seen
};

REGISTER_WND(SelectPetToChallengeFrame);
const RegisterMenuButton WILD_PETS({.menu = "SpaceTimeFrame",
                                    .name = "recruit",
                                    .titleKey = "RECRUIT_TITLE",
                                    .image = "touXiang_pet131",
                                    .order = 1,
                                    .window = "SelectPetToChallengeFrame"});
const NoticeJump FROM_A_NOTICE(PET_RECRUIT, "", [] { showSelectPetToChallengeFrame(); });

}  // namespace

void showSelectPetToChallengeFrame(const G2C_PET_ENTER_HOOP& hoop) {
  windowOf<SelectPetToChallengeFrame>().setQuickRecruitArgs(hoop);
}
