/*
 * Shows what a pet wishes for and what it gives in return, and lets the hero hand the item over.
 * The map offer at the end opens the window with the pet and event held in PetEvents. Giving only
 * sends a request; the award appears when an update brings a different event. For that comparison
 * the window keeps the number of the event it was opened with.
 */
#include "game/logic/ui/Pet/EventPlayerFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Fight/FightAwardFrame.h"
#include "game/logic/ui/Pet/PetTalkWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct EventPlayerFrame final : PetTalkWnd {
  void showEventPlayerFrame(int petEntry, int eventId) {
    pet = petEntry;
    event = eventId;
    showAnew();
  }
  const PetPushEventConfig* config() const { return PetEvents::getInstance().wish(event); }
  bool hasSubject() const override { return config(); }

  void onLoad() override {
    buildDialog("MENU_PETS", {580, 600}, {"PET_WISH_GIVE", &EventPlayerFrame::onGive}, Layer::Top);
    buildTalk();
    CreateElem({
        label("costs", "ht_20_cc", {40, 312, 116, 30}).says("PET_WISH_COST").colour("navajowhite"),
        control<CostTile>("cost", {50, 350, 96, 96}),
        picture("arrow", "onwards", {176, 374, 48, 48}),
        label("for", "ht_20_lc", {252, 312, 280, 30}).says("PET_WISH_FOR").colour("navajowhite"),
        control<IconRow<ItemIcon>>("prizes", {252, 350, 300, 96}),
    });
    elem("arrow").setRotation(-90);
    // Items decide whether the cost can be paid, so the tile is filled again when they change. The
    // end of the wish is reported separately, by PET_EVENT_UPDATE.
    refreshOn(ITEM_UPDATE);
    whileShown(PET_EVENT_UPDATE, &EventPlayerFrame::onFulfilled);
  }

  void refresh() override {
    talk(pet, config()->text);
    const auto wanted = config()->condition;
    // There is a single tile for the cost, so the first condition is the one shown, and onGive
    // goes by that tile.
    if (!wanted.empty()) elem<CostTile>("cost").setCost(wanted[0].entry, wanted[0].count);
    elem<IconRow<ItemIcon>>("prizes").show(config()->prizes);
  }

  // If the item is lacking, the ways to get it are shown and nothing is sent. The request carries
  // no event number, and the window stays open until onFulfilled sees the event change.
  void onGive() {
    if (const auto& cost = elem<CostTile>("cost"); !cost.isEnough()) {
      showHowToGet(cost.entry());
      return tip("PET_WISH_LACKING");
    }
    Send<C2G_PET_PUSH_EVENT_FINISH>();
  }
  void onFulfilled() {
    // An update that still names the event on show does not mean that the wish is fulfilled. With
    // event 12 on show, another 12 is ignored, while any other number brings up the award.
    if (PetEvents::getInstance().pushEvent.eventId == event) return;
    std::string earned;
    // The prizes are found through the window's own event number, so they are still those of the
    // old wish although PetEvents has moved on.
    for (const Prize& prize : config()->prizes)
      earned += ItemSystem::getInstance().getItemName(prize.entry) + " " + countText(prize.count) + "  ";
    showAwardInfo(earned, "gold", GameMap::getInstance().hero());
    slideOut();
  }

  int pet = 0, event = 0;
};

REGISTER_WND(EventPlayerFrame, {.mode = LOAD_RECYCLE});

const G2C_PET_PUSH_EVENT& told() { return PetEvents::getInstance().pushEvent; }
// Serves the offer twice, for its image and for whether it is due. The offer is thus open as long
// as there is a wish, but due only once the wish can be fulfilled.
bool canFulfil() { return PetEvents::getInstance().canFulfil(told().eventId); }
const RegisterMapOffer OFFER({.key = "pushEvent",
                              .button = "push_bg",
                              .image = "huDongShiJian",
                              .says = "MAP_PET_WISH",
                              .size = {99, 96},
                              .priority = 5,
                              .isOpen = [] { return PetEvents::getInstance().wish(told().eventId) != nullptr; },
                              .click = [] { showEventPlayerFrame(told().petEntry, told().eventId); },
                              .imageNow = [] { return canFulfil() ? "huDongShiJianWanCheng" : "huDongShiJian"; },
                              .inEveryMode = true,
                              .isDue = &canFulfil});

}  // namespace

void showEventPlayerFrame(int pet, int eventId) { windowOf<EventPlayerFrame>().showEventPlayerFrame(pet, eventId); }
