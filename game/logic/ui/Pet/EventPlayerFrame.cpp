#include "game/logic/pet/PetEvents.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Pet/PetTalkWnd.h"
#include "game/logic/ui/kit/PrizeRow.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class EventPlayerFrame final : public PetTalkWnd, public wnd::EventPlayerFrame {
  void setPetEvent(int petEntry, int eventId) override {
    pet = petEntry;
    event = eventId;
  }
  void showEventPlayerFrame(int petEntry, int eventId) override {
    setPetEvent(petEntry, eventId);
    showWnd();
  }
  const PetPushEventConfig* config() const { return PetEvents::getInstance().wish(event); }
  bool hasSubject() const override { return config(); }

  void onLoad() override {
    build(600);
    CreateElem({
        {.index_type = LABEL, .name = "for", .font = "ht_20_lc", .color = colourNamed("navajowhite"), .titleKey = "PET_WISH_FOR", .x = 180, .y = 310, .w = 360, .h = 30},
        {.index_type = BUTTON, .name = "give_btn", .font = "ht_24_cc_stroke", .titleKey = "PET_WISH_GIVE", .image = "anNiu2_default", .x = 90, .y = 496, .w = 200, .h = 80, .event_name = MOUSE_UP, .fun_index = &EventPlayerFrame::onGive},
    });
    elem("close_btn").setPos(400, 492);
    AddElem<CostTile>(*mRootFrame, mElemList, "cost", {50, 350, 96, 96});
    AddElem<PrizeRow>(*mRootFrame, mElemList, "prizes", {180, 350, 360, 96});
    whileShown(ITEM_UPDATE, &EventPlayerFrame::refresh);
    whileShown(PET_EVENT_UPDATE, &EventPlayerFrame::onFulfilled);
  }

  void onShow() override {
    refresh();
    SlideWnd::onShow();
  }

  void refresh() {
    talk(pet, config()->text);
    const auto wanted = prizesOf(config()->condition);
    if (!wanted.empty()) elem<CostTile>("cost").setCost(wanted[0].entry, wanted[0].count);
    elem<PrizeRow>("prizes").show(prizesOf(config()->prizes));
  }

  void onGive() {
    if (!elem<CostTile>("cost").isEnough()) return MsgSystem::AddTagTips(Localize_cns("PET_WISH_LACKING"));
    Send<C2G_PET_PUSH_EVENT_FINISH>();
  }
  void onFulfilled() {
    if (PetEvents::getInstance().pushEvent.eventId != event) slideOut();
  }

  int pet = 0, event = 0;
};

REGISTER_WND(EventPlayerFrame, {.path = "Pet/EventPlayerFrame", .mode = LOAD_RECYCLE});

}  // namespace
