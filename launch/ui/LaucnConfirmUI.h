#pragma once

#include <string>

#include "launch/ui/AnswerKey.h"
#include "launch/ui/ui_util.h"

enum LaunchDialog : int { LAUNCH_DIALOG_YES_OR_NO = 1, LAUNCH_DIALOG_YES = 2, LAUNCH_DIALOG_MSG = 3 };

// The launcher's own question, from before there are windows. Any number may be open, each above the one before.
class LaucnConfirmUI : public Object {
 public:
  static LaucnConfirmUI& open(LaunchDialog type, const std::string& message, const std::string& okTitle,
                              const std::string& cancelTitle, Handler<bool> answer, const std::string& purpose = {});
  static bool isOpen(const std::string& purpose);

  static constexpr auto LEAVE = "exit";  // the purpose of the question whether to leave the game

 protected:
  void destory() override;

 private:
  void createLayout();
  void refreshUI();
  void OnClickOK(const GuiArgs& args) {
    if (!key_.isHasty(args)) close(true);
  }
  void OnClickCancel() { close(false); }
  void offerOwnRealm();
  void onHome();
  void close(bool yes);

  LaunchDialog dialogType = LAUNCH_DIALOG_YES_OR_NO;
  std::string purpose_;
  Handler<bool> callback;
  Ref<Frame> mRootFrame;
  AnswerKey key_;
  ElemList mElemList;
};
