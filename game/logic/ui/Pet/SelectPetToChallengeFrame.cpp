/*
 * Shows a wild pet that the server offers, and lets the hero turn to another one or challenge it.
 * All that is shown of the offer comes from hoop, which a PET_ENTER_HOOP message replaces as a
 * whole before the window is drawn again. Without a pet in hoop the window asks the server on
 * opening. The two buttons merely send requests and leave hoop untouched, so the counts and the
 * price change when the server has told the new ones.
 */
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"

#include "Results.h"
#include "engine/stage/Stage.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/WildPets.h"

namespace {

constexpr ConfirmFrom RECRUITING{"RECRUITING"};

struct SelectPetToChallengeFrame final : SlideWnd {
  void setQuickRecruitArgs(const G2C_PET_ENTER_HOOP& offered) {
    // A hidden window takes even an empty offer, and onShow then asks the server which pet it is.
    // An open one takes only an offer that names a pet, as an empty one would wipe out what the
    // hero is looking at.
    if (!isVisible())
      hoop = offered;
    else if (offered.petToShow)  // else the pet in sight stays
      onHoop(offered);
    showAnew();
  }

  void onLoad() override {
    buildScreen("RECRUIT_TITLE", Layer::Top);
    CreateElem({
        picture("ground", "zhanWei_0", {190, 450, 260, 130}),
        figure("figure", {170, 170, 300, 350}),
        label("name", "ht_33_cc_stroke", {70, 106, 500, 50}),
        label("power", "ht_24_cc", {40, 574, 560, 34}),
        label("own", "ht_20_cc", {40, 608, 560, 30}).colour("navajowhite"),
        label("text", "ht_20_cc", {40, 642, 560, 34}).colour("oldlace"),
        button("turn_btn", "anNiu7_default", {60, 690, 240, 86}, &SelectPetToChallengeFrame::onTurn)
            .says("RECRUIT_TURN"),
        richText("turn_cost", {60, 784, 240, 40}),
        button("challenge_btn", "anNiu2_default", {340, 690, 240, 86}, &SelectPetToChallengeFrame::onChallenge)
            .says("RECRUIT_CHALLENGE", "ht_28_cc_stroke"),
        label("left", "ht_24_cc", {340, 784, 240, 40}),
    });
    elem<RichDisplayer>("turn_cost").setCentred(true, true);
    whileShown(PET_ENTER_HOOP, &SelectPetToChallengeFrame::onHoop);
    // The offer may change while the window stands open, so it is asked for again with each new
    // hour.
    whileShown(NEW_HOUR, &SelectPetToChallengeFrame::look);
    refreshOn(PET_UPDATE, CAMPAIGN_ARRAY_UPDATE);
  }
  void look() { Send<C2G_ENTER_PET_RECRUIT_HOOP>(); }

  void onShow() override {
    if (!hoop.petToShow) look();  // opened without a pet in sight
    SlideWnd::onShow();
  }
  void forget() override { hoop = {}; }  // the next time may be another day
  void onHoop(const G2C_PET_ENTER_HOOP& next) {
    hoop = next;
    refresh();
  }

  void refresh() override {
    const PetTemplate* pet = PetSystem::getInstance().config(hoop.petToShow);
    auto& figure = elem<ActorViewer>("figure");
    // refresh runs many times on the same viewer, so the former pet has to go before the next is
    // added.
    figure.clear();
    if (pet) figure.add(pet->model).scale = 2.4f;
    elem("name").setTitle(pet ? pet->Name : "");
    elem("name").setTitleColour(PetSystem::getInstance().colour(hoop.petToShow));
    showPower(pet);
    AddRdContent(elem<RichDisplayer>("turn_cost"), hoop.freeHoopCount > 0
                                                       ? Localize_cns("RECRUIT_FREE", hoop.freeHoopCount)
                                                       : Localize_cns("RECRUIT_COST", hoop.turnCost));
    elem("left").setTitle(Localize_cns("RECRUIT_LEFT", hoop.freeBattleCount));
    for (const char* line : {"turn_cost", "left"}) elem(line).setVisible(hoop.petToShow);  // else nobody has told yet
    // Both buttons are refused when the challenges are used up, turning as well, as there would be
    // nothing to turn for. While no pet is known a tap is refused without a word, because the
    // count of 0 in an empty hoop does not mean that the challenges are gone.
    for (const char* button : {"turn_btn", "challenge_btn"})
      setRefusal(elem(button), !pet || hoop.freeBattleCount <= 0, {[isTold = pet != nullptr] {
                   if (isTold) MsgSystem::NetTipsHandler(RESULT_NO_CHALLENGE);
                 }});
  }

  // He sees what he is in for before one of his few challenges is gone.
  void showPower(const PetTemplate* pet) {
    const int power = pet ? wildPowerOf(int(GetHeroProperty(HERO_LEVEL)), pet->Quality) : 0;
    int own = 0;
    // Entries of the lineup for which the hero has no pet add nothing.
    for (const int entry : CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign))
      if (const PetRecord* placed = PetSystem::getInstance().getPetInfoEntry(entry)) own += placed->combateForce;
    // Even means from one to less than one and a half times the pet's power, reckoned in whole
    // numbers. Against 1000, an own power of 999 is red, 1000 to 1499 is gold, and from 1500 on it
    // is lime.
    const bool isEven = own >= power && own * 2 < power * 3;  // who only watches may lose
    for (const char* line : {"power", "own", "text"}) elem(line).setVisible(pet);
    elem("power").setTitle(Localize_cns("PET_POWER", power));
    elem("power").setTitleColour(colourNamed(own < power ? "red" : isEven ? "gold" : "lime"));
    elem("own").setTitle(Localize_cns("RECRUIT_OWN_POWER", own));
    // How hard it will be, the colour tells, too.
    const bool isOwned = PetSystem::getInstance().getPetInfoEntry(hoop.petToShow);
    // The first case that fits wins: no challenge left goes before a pet already owned, and that
    // before any word on strength.
    elem("text").setTitle(Localize_cns(hoop.freeBattleCount <= 0 ? "RECRUIT_TOMORROW"
                                       : isOwned                 ? "RECRUIT_TEXT_OWNED"
                                       : own < power             ? "RECRUIT_TOO_STRONG"
                                       : isEven                  ? "RECRUIT_EVEN"
                                                                 : "RECRUIT_TEXT"));
  }

  // Whoever has tapped for free has looked at the pets, and not at what the next one costs.
  void onTurn() {
    const auto turn = [] { Send<C2G_PET_RECRUIT_TURN>(); };
    // A free turn is sent at once. A paid one needs enough diamonds first, and then goes through
    // askPrice, which is handed the same request to send.
    if (hoop.freeHoopCount > 0) return turn();
    if (canPay({{DIAMONDS, hoop.turnCost}}))
      askPrice(Localize_cns("RECRUIT_ASK", hoop.turnCost), RECRUITING.at(hoop.turnCost), {turn, this});
  }
  // The message names no pet, so the choice of the opponent is left to the server.
  void onChallenge() { Send<C2G_PET_RECRUIT_CHALLENGE>(); }

  G2C_PET_ENTER_HOOP hoop;
};

REGISTER_WND(SelectPetToChallengeFrame);
const RegisterMenuButton WILD_PETS({.menu = "SpaceTimeFrame",
                                    .name = "recruit",
                                    .titleKey = "RECRUIT_TITLE",
                                    .image = "touXiang_pet131",
                                    .order = 1,
                                    .window = "SelectPetToChallengeFrame"});
// A notice brings no offer along, so a window that was hidden starts empty and asks for the pet
// itself.
const NoticeJump FROM_A_NOTICE(PET_RECRUIT, "", [] { showSelectPetToChallengeFrame(); });

}  // namespace

void showSelectPetToChallengeFrame(const G2C_PET_ENTER_HOOP& hoop) {
  windowOf<SelectPetToChallengeFrame>().setQuickRecruitArgs(hoop);
}
