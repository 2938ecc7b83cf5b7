#pragma once

#include <string>

#include "game/logic/ui/BaseWnd.h"

class ConfirmFrame;

enum ConfirmType { CONFIRM_DIALOG_YES_OR_NO = 1, CONFIRM_DIALOG_YES = 2, CONFIRM_DIALOG_FOR_RECHARGE = 3 };

// Names a question that the player may silence for the rest of the day. Each feature declares its own.
struct ConfirmFrom {
  const char* tag = nullptr;
};

// A question to the player. Its answer is a handler, best a lambda that carries the question's subject; when its object
// is gone by then, nobody is called.
struct ConfirmRequest {
  ConfirmType dialogType = CONFIRM_DIALOG_YES_OR_NO;
  std::string msg;
  Handler<bool> answer;
  ConfirmFrom from;
  float subHeight = 0;                  // how much lower the box is made
  Handler<ConfirmFrame&> onDialogShow;  // may retitle the buttons
};

// The game's one confirm dialog. MsgSystem owns it and hands it one question at a time.
class ConfirmFrame : public BaseWnd {
 public:
  void setMsgData(ConfirmRequest request) { msgData = std::move(request); }
  const ConfirmRequest& request() const { return msgData; }
  Handler<bool> onAnswer;  // after the dialog has hidden

  void setMsgText(const std::string& text);
  void setOkText(const std::string& text) { elem("ok").setTitle(text); }
  void setCancelText(const std::string& text) { elem("cancel").setTitle(text); }
  void setOkImage(const std::string& image) { elem("ok").setImage(image); }
  void setCancelImage(const std::string& image) { elem("cancel").setImage(image); }
  void setOkWH(float w, float h) { elem("ok").setSize(w, h); }
  void setCancelWH(float w, float h) { elem("cancel").setSize(w, h); }
  void setOkXY(float x, float y) { elem("ok").setPos(x, y); }
  void setCancelXY(float x, float y) { elem("cancel").setPos(x, y); }

  // The tags that were silenced, each with the server time at which it was.
  static bool isSilencedToday(ConfirmFrom from);
  static void silenceToday(ConfirmFrom from);

 protected:
  void onLoad() override;
  void onShow() override;

 private:
  void refreshUI();
  void resetSizePos(float subHeight);
  void OnClickOK();
  void OnClickCancel();
  void answer(bool yes);

  ConfirmRequest msgData;
};
