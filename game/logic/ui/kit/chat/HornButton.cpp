/*
 * Shows how many horns the hero has on the face of a button, and asks whoever has none whether he
 * wants to buy one. count() takes the text and the grey state from the bag and the open functions
 * as they are at that moment. Nothing here listens for changes, so the button stays blank until
 * the first count() and needs another after each change.
 */
#include "game/logic/ui/kit/chat/HornButton.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Deal/GoodBuyFrame.h"
#include "game/net/Chat.h"

HornButton::HornButton(std::string name) : Button(std::move(name)), text_(add<RichDisplayer>("server_send_text")) {
  text_.setCentred(true, false);
  // The text lies over the button and must not catch the touches meant for it.
  text_.setTouches(TOUCH_NONE);
}

// The text takes its width from the button, which has its size only now and not in the
// constructor.
void HornButton::placed() {
  text_.setPos(0, 16);
  text_.setSize(w(), 40);
}

void HornButton::count() {
  // Whoever has none is offered one where the market is open.
  setGrey(hasHorn() ? refusal() != nullptr : !GuideSystem::getInstance().isWindowOpen("GoodBuyFrame"));
  // With 3 horns the line is white and tells 3; with none it is red and tells 0.
  const int horns = ItemSystem::getInstance().ItemCount(CHAT_HORN);
  AddRdContent(
      text_,
      "#XIAO_LABA " + std::string(horns ? "#white" : "#red") + Localize_cns("KUAFU_SEND_BUTTON", horns) + "#LABA_SEND",
      {.defalut_font = "ht_20_cc_stroke_ublack", .default_color = "red", .no_change_font = true});
}

const char* HornButton::refusal() {
  return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_HORN) ? nullptr : "SEND_FAIL_NOT_ENOUGH_LV";
}
bool HornButton::hasHorn() { return ItemSystem::getInstance().ItemCount(CHAT_HORN) > 0; }

void HornButton::offerHorn() {
  const char* why = refusal();  // told before what keeps him from the market: he wants to speak, not to shop
  // With the market closed, the hero's own refusal is the tip he gets. Without one, the flag is
  // true and no tip is given here.
  if (!GuideSystem::getInstance().isWindowOpen("GoodBuyFrame", !why)) return why ? tip(why) : void();
  MsgSystem::AddDialogMsgList({.msg = Localize_cns("IS_BUY_LABA"),
                               .answer = {[](bool yes) {
                                            if (yes) buyAtMarket(CHAT_HORN);
                                          },
                                          this},
                               .onDialogShow = {[](ConfirmFrame& question) {
                                 question.setOkText(Localize_cns("CONFIRM_INFO"));
                                 question.setCancelText(Localize_cns("CANCEL"));
                               }}});
}
