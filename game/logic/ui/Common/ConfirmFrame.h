#pragma once

#include <string>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/ui/AnswerKey.h"

// The game's one confirm dialog. MsgFrames owns it and hands it one question at a time.
class ConfirmFrame : public BaseWnd {
 public:
  void setMsgData(ConfirmRequest request) { msgData = std::move(request); }
  Handler<bool> onAnswer;  // after the dialog has hidden
  Handler<> onWithdrawn;   // after it has hidden without an answer

  void setMsgText(const std::string& text);
  void setOkText(const std::string& text) { elem("ok").setTitle(text); }
  void setCancelText(const std::string& text) { elem("cancel").setTitle(text); }
  void setOkImage(const std::string& image) { elem("ok").setImage(image); }
  void setCancelImage(const std::string& image) { elem("cancel").setImage(image); }
  void setOkWH(float w, float h) { elem("ok").setSize(w, h); }
  void setCancelWH(float w, float h) { elem("cancel").setSize(w, h); }
  void setOkXY(float x, float y) { elem("ok").setPos(x, y); }
  void setCancelXY(float x, float y) { elem("cancel").setPos(x, y); }

  // The tags that were silenced, each with the server time at which it was, and with the price that was agreed to.
  static bool isSilencedToday(ConfirmFrom from);
  static void silenceToday(ConfirmFrom from);

 protected:
  void onLoad() override;
  void onShow() override;
  void onHide() override;

 private:
  void refresh() override;
  void resetSizePos(float subHeight);
  void OnClickOK(const GuiArgs& args);
  void OnClickCancel();
  void OnClickWords();
  void onBack();
  void answer(bool yes);

  ConfirmRequest msgData;
  AnswerKey key;
};

// Asks at once, and not again while it stands open. Another question waits until this one is answered.
void askFirst(ConfirmRequest request);

bool isPlayerAsked();  // something that a battle would end
bool isDialogOpen();   // whatever it says

// The hero has turned to that player himself: what that one asks him then comes, however often he has said no before.
void hearAgain(const std::string& player);
