/*
 * Opens a scrolling grid of emotes and hands the key of the tapped one to the handler given last.
 * The free function at the end passes place and handler on to the window, which loads its controls
 * before it is placed and shown. A tap hides the window and only then tells the handler.
 */
#include "game/logic/ui/Chat/ChatInsertFaceFrame.h"

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/chat/EmoteGrid.h"

namespace {

// The emotes of a chat. All windows with something to write share it.
struct ChatInsertFaceFrame final : BaseWnd {
  void showFaceTable(bool grows, std::optional<Point> at, Handler<int> picked) {
    selectCallBack = std::move(picked);
    loadWnd();
    if (at) mRootFrame->setPos(at->x, at->y);
    showWnd();
    // Comes before the early return, so that an opening without growth keeps no action from an
    // earlier one.
    frameAction.reset();
    if (!grows) return;
    const Control* source = Engine::current().gui.root().find("ChatInChannelFrame/biaoQing");
    // Without that button in the tree the frame itself serves as the source, so the reference is
    // valid either way.
    frameAction = make<FrameExplodeAction>(*mRootFrame, source ? *source : *mRootFrame,
                                           Handler<>(&ChatInsertFaceFrame::hideWnd, this));
    frameAction->showAction();
  }

  void onLoad() override {
    constexpr Rect ALL{0, 0, 508, 320};
    SetFrameSize2(*mRootFrame, ALL.w, ALL.h, 60, 320, "Face");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true, CHAT_INSERT_FACE);
    SetDoModelAutoClose(true);
    bAutoReshow = false;  // without the line that it writes into
    CreateElem({panel("faceBG1", "biaoQingDiKuang", ALL), scroll("face_table", ALL)});
    elem<Scroll>("face_table").setContentSize(Size{ALL.w, ALL.h});
    createEmotes(elem<Scroll>("face_table"), {.cell = {32, 32}, .step = 54, .first = {22, 22}},
                 {&ChatInsertFaceFrame::onClickAnim, this});
  }

  void onHide() override {
    frameAction.reset();
    BaseWnd::onHide();
  }

  void onClickAnim(int key) {
    if (!selectCallBack) return;  // nobody writes
    // Hidden first, since a handler that opens the window again would otherwise see it closed at
    // once.
    hideWnd();
    selectCallBack(key);
  }

  Handler<int> selectCallBack;
  Own<FrameExplodeAction> frameAction;
};

REGISTER_WND(ChatInsertFaceFrame);

}  // namespace

void showChatInsertFaceFrame(bool grows, std::optional<Point> at, Handler<int> picked) {
  windowOf<ChatInsertFaceFrame>().showFaceTable(grows, at, std::move(picked));
}
