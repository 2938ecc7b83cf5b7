/*
 * Shows a question from the table with its two answers in a random order, and sends the chosen one
 * to the server. The order is held in one number, which refresh uses to label the buttons and the
 * click handlers use to turn a button back into an answer. Labels and handlers must therefore
 * change together.
 */
#include "game/logic/ui/BraveTrials/BTNPCDialogueFrame.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/BraveTrials.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/BraveTrials.h"
#include "rules/Tables.h"

namespace {

// A question with two answers, which change places from time to time.
struct BTNPCDialogueFrame final : SlideWnd {
  void setinfo(int question) {
    index = question;
    showWnd();
  }
  const DragonQuestQuestion* question() const {
    return findBy(tableRows<DragonQuestQuestion>("BraveTrials/DragonQuestQuestion.csv"), &DragonQuestQuestion::Id,
                  index);
  }
  bool hasSubject() const override { return question() != nullptr; }

  void onLoad() override {
    buildDialog("", {630, 545});
    CreateElem({
        richText("question", {60, 60, 510, 160}),
        button("row1", "anNiu15_default", {60, 244, 510, 80}, &BTNPCDialogueFrame::onclickfight),
        button("row2", "anNiu15_default", {60, 340, 510, 80}, &BTNPCDialogueFrame::onclickMoney),
    });
  }

  void onShow() override {
    // Drawn once for each show and before the base class goes on with it. Drawn in refresh, the
    // answers could change places under the player's finger.
    num = 1 + int(Engine::current().random() % 2);
    SlideWnd::onShow();
  }
  void refresh() override {
    const DragonQuestQuestion& asked = *question();
    AddRdContent(elem<RichDisplayer>("question"), asked.readme, {.defalut_font = "ht_20_lc"});
    elem("row1").setTitle(num == 1 ? asked.answer1 : asked.answer2);
    elem("row2").setTitle(num == 1 ? asked.answer2 : asked.answer1);
  }

  void onclickfight() { answer(num); }
  void onclickMoney() { answer(3 - num); }
  // The server gets the answer's number in the table, not the button's. With num at 2 the first
  // button shows answer2 and sends 2, and the second sends 3 - 2 = 1, which is answer1.
  void answer(int chosen) {
    Send<C2G_DRAGON_QUEST_EVENT_QUESTION>({.index = chosen});
    slideOut();
  }

  int index = 0;
  int num = 1;  // the answer that the first button shows
};

REGISTER_WND(BTNPCDialogueFrame);

}  // namespace

void showBTNPCDialogueFrame(int question) { windowOf<BTNPCDialogueFrame>().setinfo(question); }
