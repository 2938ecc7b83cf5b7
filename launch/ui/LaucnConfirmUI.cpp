/*
 * Shows the launcher's questions as modal windows. open() puts a new dialog into a shared list
 * that owns it, fills its window and returns a reference; the buttons lead to close(), which takes
 * the dialog off the list and passes on the answer. The reference is therefore good only until the
 * question is answered.
 */
#include "launch/ui/LaucnConfirmUI.h"

#include <algorithm>

#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/ui/WayHome.h"

namespace {

constexpr float WIDTH = 410, HEIGHT = 290;

struct Dialogs : Singleton<Dialogs> {
  std::vector<Own<LaucnConfirmUI>> open;
};

}  // namespace

// The order matters: createLayout() makes the controls that the texts go into, and refreshUI()
// then shows those that the type needs.
LaucnConfirmUI& LaucnConfirmUI::open(LaunchDialog type, const std::string& message, const std::string& okTitle,
                                     const std::string& cancelTitle, Handler<bool> answer, const std::string& purpose) {
  LaucnConfirmUI& dialog = *Dialogs::getInstance().open.emplace_back(make<LaucnConfirmUI>());
  dialog.dialogType = type;
  dialog.purpose_ = purpose;
  dialog.callback = std::move(answer);
  dialog.createLayout();
  auto& text = dialog.mElemList.get<RichDisplayer>("text");
  text.add({{.text = message, .font = "ht_18_lt", .colour = Colour{}}});
  text.showLastRow();
  dialog.mElemList.get("ok").setTitle(okTitle);
  dialog.mElemList.get("cancel").setTitle(cancelTitle);
  dialog.refreshUI();
  // A guest gets the way home as an extra button, unless the cancel button already bears those
  // words.
  if (isGuest() && cancelTitle != shippedText("LAUNCH_OWN_REALM")) dialog.offerOwnRealm();
  return dialog;
}

bool LaucnConfirmUI::isOpen(const std::string& purpose) {
  const auto& open = Dialogs::getInstance().open;
  return std::any_of(open.begin(), open.end(), [&](const auto& dialog) { return dialog->purpose_ == purpose; });
}

void LaucnConfirmUI::createLayout() {
  // The running number keeps the window names of several open dialogs apart.
  Frame& frame = Engine::current().gui.makeFrame("LaunchSceneUI_" + std::to_string(++survivors().dialogs));
  mRootFrame = &frame;
  SetFrameSize(frame, WIDTH, HEIGHT, 0, 0, "_tips");
  frame.centre();
  frame.setLayer(Layer::Effect);  // above the title, too, which may come before the answer
  frame.setModal(true);
  CreateElem(
      {
          richText("text", {55, 50, 300, 130}).inFont("ht_18_lt").colour("yellow"),
          button("cancel", "_anNiu7", {20, 180, 150, 50}, &LaucnConfirmUI::OnClickCancel).text("cancel", "ht_18_cc"),
          button("ok", "_anNiu7", {230, 180, 150, 50}, &LaucnConfirmUI::OnClickOK).text("ok", "ht_18_cc"),
      },
      frame, mElemList, this);
  mElemList.get<RichDisplayer>("text").setCentred(true, true);
}

void LaucnConfirmUI::offerOwnRealm() {
  CreateElem(wayHome("home", shippedText("LAUNCH_OWN_REALM"), wayHomeBelow(*mRootFrame), &LaucnConfirmUI::onHome),
             *mRootFrame, mElemList, this);
}

void LaucnConfirmUI::onHome() { changeRealm(); }

// With two buttons they stand at 40 and 220. A single OK is centred: 150 wide, it stands at (410 -
// 150) / 2 = 130. A plain message shows neither, so the Return key is not taken.
void LaucnConfirmUI::refreshUI() {
  Control &ok = mElemList.get("ok"), &cancel = mElemList.get("cancel");
  cancel.setVisible(dialogType == LAUNCH_DIALOG_YES_OR_NO);
  ok.setVisible(dialogType != LAUNCH_DIALOG_MSG);
  cancel.setPos(40, cancel.y());
  ok.setPos(dialogType == LAUNCH_DIALOG_YES ? (WIDTH - ok.w()) / 2 : 220, ok.y());
  if (ok.isVisible()) key_.take(ok);
}

// Erasing gives up the owner of this dialog, so no member may be touched afterwards. That is why
// the handler is copied to a local and the focus given back first. The handler runs last, when the
// list no longer holds this question, and may open the next one.
void LaucnConfirmUI::close(bool yes) {
  const Handler<bool> answer = callback;
  key_.giveBack();
  std::erase_if(Dialogs::getInstance().open, [this](const auto& dialog) { return dialog.get() == this; });
  answer(yes);
}

void LaucnConfirmUI::destory() {
  if (mRootFrame) ReleaseWindow(*mRootFrame);
  Object::destory();
}
