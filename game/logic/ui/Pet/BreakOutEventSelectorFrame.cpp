/*
 * Lets a pet ask the hero a question and sends the chosen answer to the server. PetEvents holds
 * the event; the map offer at the end is open while that event has a question, and a click passes
 * its pet and number to the window. The window finds the question by the event number, so
 * setPetEvent has to come before showing.
 */
#include "game/logic/ui/Pet/BreakOutEventSelectorFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/ui/Pet/PetTalkWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int MOST_ANSWERS = 3;

struct BreakOutEventSelectorFrame final : PetTalkWnd {
  void setPetEvent(int petEntry, int eventId) {
    pet = petEntry;
    event = eventId;
  }
  const PetInteractEventLibConfig* config() const { return PetEvents::getInstance().question(event); }
  bool hasSubject() const override { return config(); }

  void onLoad() override {
    buildDialog("MENU_PETS", {580, 660}, Layer::Top);
    buildTalk();
    CreateElem({button("answer", "anNiu2_default", {110, 310, 360, 70}, &BreakOutEventSelectorFrame::onAnswer)
                    .repeated(MOST_ANSWERS, 1, {0, 80})});
  }

  void refresh() override {
    talk(pet, config()->text);
    // All buttons exist from the start and the spare ones are hidden. With two answers, buttons 0
    // and 1 get a title and button 2 is hidden without reading answers[2], which does not exist.
    for (size_t i = 0; i < MOST_ANSWERS; ++i) {
      Control& button = elem("answer", i);
      button.setVisible(i < config()->answers.size());
      if (button.isVisible()) button.setTitle(config()->answers[i]);
    }
  }

  // The index of the button is sent as the answer, so the buttons must keep the order of the
  // configured answers.
  void onAnswer(const GuiArgs& args) {
    Send<C2G_PET_BREAK_OUT_ANSWER>({.answer = args.index});
    const auto& replies = config()->replies;
    // There may be fewer replies than answers; an answer without one is still sent, only no reply
    // appears.
    if (size_t(args.index) < replies.size()) MsgSystem::AddTagTips(replies[size_t(args.index)]);
    slideOut();
  }

  int pet = 0, event = 0;
};

REGISTER_WND(BreakOutEventSelectorFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});

const G2C_PET_BREAK_OUT_EVENT& told() { return PetEvents::getInstance().breakOutEvent; }
// Whether the offer is open is asked anew through PetEvents, so it goes by the event held at that
// moment.
const RegisterMapOffer OFFER({.key = "breakOutEvent",
                              .button = "push_bg",
                              .image = "huDongShiJian",
                              .says = "MAP_PET_ASKS",
                              .size = {99, 96},
                              .priority = 5,
                              .isOpen = [] { return PetEvents::getInstance().question(told().eventId) != nullptr; },
                              .click = [] { showBreakOutEventSelectorFrame(told().petEntry, told().eventId); },
                              .inEveryMode = true,
                              .isDue = [] { return true; }});

}  // namespace

void showBreakOutEventSelectorFrame(int pet, int eventId) {
  windowOf<BreakOutEventSelectorFrame>().setPetEvent(pet, eventId);
  windowOf<BreakOutEventSelectorFrame>().showWnd();
}
