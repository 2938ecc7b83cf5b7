// The windows that show what MsgSystem is told. Each is made when it is first needed.

#include <deque>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Common/CharacterTipsFrame.h"
#include "game/logic/ui/Common/ConfirmAwardFrame.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Common/IconMsgFrame.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Common/PushEventFrame.h"
#include "game/logic/ui/Common/TagTips.h"

namespace {

class MsgFrames : public Singleton<MsgFrames> {
 public:
  void ask(ConfirmRequest request) {
    if (dialog().isVisible())
      confirmDialogMsgList.push_back(std::move(request));
    else
      open(std::move(request));
  }

  IconMsgFrame& icons() { return made(icons_, "IconMsgFrame"); }
  MainMenuPushEventFrame& pushes() { return made(pushes_, "MainMenuPushEventFrame"); }
  PublicNoticeFrame& notices() { return made(notices_, "PublicNoticeFrame"); }
  PushEventFrame& offers() {
    if (!offers_) offers_ = make<PushEventFrame>();
    return *offers_;
  }

  void clear() {
    if (notices_) notices_->clearMsg();
    if (icons_) icons_->clearMsg();
    if (pushes_) pushes_->clearMsg();
    offers_.reset();
    TagTips::getInstance().onClear();
  }

 private:
  template <class T>
  static T& made(Own<T>& frame, const char* name) {
    if (!frame) frame = BaseWnd::create<T>(name);
    return *frame;
  }

  ConfirmFrame& dialog() {
    if (!dialog_) made(dialog_, "ConfirmFrame").onAnswer = {&MsgFrames::onAnswer, this};
    return *dialog_;
  }

  void open(ConfirmRequest request) {
    dialog().setMsgData(std::move(request));
    dialog().showWnd();
  }

  void onAnswer(bool result) {
    const Handler<bool> answer = dialog().request().answer;  // the answer may ask the next question
    Engine::current().call("answer", [&] { answer(result); });
    if (dialog().isVisible() || confirmDialogMsgList.empty()) return;
    ConfirmRequest next = std::move(confirmDialogMsgList.front());
    confirmDialogMsgList.pop_front();
    open(std::move(next));
  }

  void destory() override {
    offers_.reset();
    dialog_.reset();
    icons_.reset();
    pushes_.reset();
    notices_.reset();
    Object::destory();
  }

  Own<ConfirmFrame> dialog_;
  Own<IconMsgFrame> icons_;
  Own<MainMenuPushEventFrame> pushes_;
  Own<PublicNoticeFrame> notices_;
  Own<PushEventFrame> offers_;
  std::deque<ConfirmRequest> confirmDialogMsgList;  // the oldest first
};

MsgFrames& frames() { return MsgFrames::getInstance(); }

}  // namespace

void MsgSystem::AddTagTips(const std::string& text) { TagTips::getInstance().AddNewMsg(text); }

void MsgSystem::AddDialogMsgList(ConfirmRequest request) { frames().ask(std::move(request)); }

void MsgSystem::ConfirmDialog(const std::string& text, Handler<bool> answer, ConfirmFrom from, float subHeight) {
  if (ConfirmFrame::isSilencedToday(from)) return answer(true);
  AddDialogMsgList({CONFIRM_DIALOG_YES_OR_NO, text, std::move(answer), from, subHeight, {}});
}

void MsgSystem::ConfirmDialog_YES(const std::string& text, Handler<bool> answer, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_YES, text, std::move(answer), {}, subHeight, {}});
}

void MsgSystem::ConfirmDialog_RECHARGE(const std::string& text, Handler<bool> answer, float subHeight) {
  AddDialogMsgList({CONFIRM_DIALOG_FOR_RECHARGE, text, std::move(answer), {}, subHeight, {}});
}

void MsgSystem::onClear() { frames().clear(); }

void MsgSystem::AddPubilcMsg(const std::string& text, int count, int priority) {
  frames().notices().addNewMsg(text, count, priority);
}

int MsgSystem::AddIconMsg(const std::string& title, Handler<> open, Layer layer) {
  return frames().icons().addNewMsg(title, std::move(open), layer);
}
void MsgSystem::RemoveIconMsg(int id) { frames().icons().removeMsg(id); }
void MsgSystem::reShowIconMsg() { frames().icons().resetShowWnd(); }

MainMenuPushEventFrame& MsgSystem::getPushMsgFrame() { return frames().pushes(); }
int MsgSystem::AddPushMsg(PushIcon icon) { return getPushMsgFrame().addNewMsg(std::move(icon)); }
void MsgSystem::RemovePushMsg(int id) { getPushMsgFrame().removeMsg(id); }
void MsgSystem::refreshPushMsgByID(int id, const std::function<void(Frame&)>& update) {
  getPushMsgFrame().refreshMsgByID(id, update);
}
PushEventFrame& MsgSystem::getPushEventMsg() { return frames().offers(); }

void MsgSystem::AddCharacterTipsFrame(const std::string& title, const std::string& content) {
  showCharacterTipsFrame(title, content);
}
void MsgSystem::AddAwardMsg(const std::string& type, int diamonds, int stage, const std::vector<Prize>& items) {
  showConfirmAwardFrame(type, diamonds, stage, items);
}
