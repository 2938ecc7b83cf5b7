/*
 * Asks a yes-or-no question about one item and calls the handler that fits the answer. The
 * caller's entry, text and handlers are stored in the window before showWnd, because refresh draws
 * from them. The modal screen event counts as a no, just like the cancel button.
 */
#include "game/logic/ui/EquipMake/ResolveSureFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

struct ResolveSureFrame final : BaseWnd {
  void onLoad() override {
    buildPlate({400, 400});
    elem("bg").setImage("tips");
    CreateElem({
        control<ItemIcon>("icon", {150, 40, 100, 100}).untouched(),
        richText("question", {30, 160, 340, 130}),
        button("sure_btn", "anNiu2_default", {24, 306, 170, 70}, &ResolveSureFrame::onsure)
            .says("TASK_EDIT_NODE_OPTION_CONFIRM"),
        button("cancel", "anNiu7_default", {206, 306, 170, 70}, &ResolveSureFrame::oncancel).says("CANCEL"),
    });
    elem<RichDisplayer>("question").setCentred(true, true);
    mRootFrame->on(GuiEvent::ModalScreen, {&ResolveSureFrame::oncancel, this});
  }

  void refresh() override {
    // With an entry of 0 the question stands without an item.
    entry ? elem<ItemIcon>("icon").show(entry) : elem<ItemIcon>("icon").clear();
    AddRdContent(elem<RichDisplayer>("question"), question, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  }

  void onsure() { answer(yes); }
  void oncancel() { answer(no); }
  // Takes the handler by value and hides the window first: the handler may ask its next question
  // in this same window, which overwrites yes and no and shows it again.
  void answer(const Handler<> handler) {
    refuseHaste();
    hideWnd();
    handler();
  }

  int entry = 0;
  std::string question;
  Handler<> yes, no;
};

REGISTER_WND(ResolveSureFrame);

}  // namespace

void showResolveSureFrame(int entry, const std::string& question, Handler<> yes, Handler<> no) {
  auto& window = windowOf<ResolveSureFrame>();
  window.entry = entry;
  window.question = question;
  window.yes = std::move(yes);
  window.no = std::move(no);
  window.showWnd();
}
