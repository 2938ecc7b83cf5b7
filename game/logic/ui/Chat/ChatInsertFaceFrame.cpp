#include "game/logic/ui/Chat/ChatInsertFaceFrame.h"

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/chat/EmoteGrid.h"

namespace {

// The emotes of a chat. All windows with something to write share it.
struct ChatInsertFaceFrame final : BaseWnd {
  void showFaceTable(const Control& source, Point at, Handler<int> picked) {
    selectCallBack = std::move(picked);
    loadWnd();
    mRootFrame->setPos(at.x, at.y);
    showWnd();
    frameAction.reset();
    frameAction = make<FrameExplodeAction>(*mRootFrame, source, Handler<>(&ChatInsertFaceFrame::hideWnd, this));
    frameAction->showAction();
  }

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 508, 320, 60, 320, "biaoQingDiKuang");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true, CHAT_INSERT_FACE);
    SetDoModelAutoClose(true);
    createEmotes(*mRootFrame, {.cell = 32, .step = 54, .first = {22, 22}}, {&ChatInsertFaceFrame::onClickAnim, this});
  }

  void onHide() override {
    frameAction.reset();
    mRootFrame->child(EMOTE_MARK)->setVisible(false);
    BaseWnd::onHide();
  }

  void onClickAnim(int key) {
    hideWnd();
    selectCallBack(key);
  }

  Handler<int> selectCallBack;
  Own<FrameExplodeAction> frameAction;
};

REGISTER_WND(ChatInsertFaceFrame);

}  // namespace

void showChatInsertFaceFrame(Control& source, Point at, Handler<int> picked) {
  windowOf<ChatInsertFaceFrame>().showFaceTable(source, at, std::move(picked));
}
