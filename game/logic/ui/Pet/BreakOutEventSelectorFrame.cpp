#include "game/logic/pet/PetEvents.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Pet/PetTalkWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int MOST_ANSWERS = 3;

class BreakOutEventSelectorFrame final : public PetTalkWnd, public wnd::BreakOutEventSelectorFrame {
  void setPetEvent(int petEntry, int eventId) override {
    pet = petEntry;
    event = eventId;
  }
  const PetInteractEventLibConfig* config() const { return PetEvents::getInstance().question(event); }
  bool hasSubject() const override { return config(); }

  void onLoad() override {
    build(660);
    for (int i = 0; i < MOST_ANSWERS; ++i) {
      const std::string name = "answer" + std::to_string(i + 1);
      CreateElem({{.index_type = BUTTON, .name = name, .font = "ht_24_cc_stroke", .image = "anNiu2_default", .x = 110, .y = 310 + 80 * float(i), .w = 360, .h = 70}});
      elem(name).on(MOUSE_UP, {[this, i] { choose(i); }, this});
    }
  }

  void onShow() override {
    talk(pet, config()->text);
    for (size_t i = 0; i < MOST_ANSWERS; ++i) {
      Control& button = elem("answer" + std::to_string(i + 1));
      button.setVisible(i < config()->answers.size());
      if (button.isVisible()) button.setTitle(config()->answers[i]);
    }
    SlideWnd::onShow();
  }

  void choose(int answer) {
    if (size_t(answer) < config()->replies.size()) MsgSystem::AddTagTips(config()->replies[size_t(answer)]);
    Send<C2G_PET_BREAK_OUT_ANSWER>({.answer = answer});
    slideOut();
  }

  int pet = 0, event = 0;
};

REGISTER_WND(BreakOutEventSelectorFrame, {.path = "Pet/BreakOutEventSelectorFrame", .mode = LOAD_RECYCLE});

}  // namespace
