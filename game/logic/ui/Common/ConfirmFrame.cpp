#include "game/logic/ui/Common/ConfirmFrame.h"

#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

namespace {

constexpr float BOX_WIDTH = 450, BOX_HEIGHT = 340;
constexpr float MASK_ALPHA = 76;
constexpr auto SILENCED = "todayNoNotify";

Value silenced() { return readJson(Config::getInstance().getRoleSetting("string", SILENCED)).value_or(Value()); }

}  // namespace

void ConfirmFrame::onLoad() {
  mRootFrame->setSize(640, 960);
  mRootFrame->setLayer(Layer::Effect);
  CreateElem({
      {.index_type = PLAIN_WINDOW, .name = "mask", .rect_color = Colour{0, 0, 0, 255}, .x = 0, .y = 0, .w = 640, .h = 960},
      {.index_type = PLAIN_WINDOW, .name = "wnd", .x = 95, .y = 310, .w = BOX_WIDTH, .h = BOX_HEIGHT},
      {.index_type = LABEL, .name = "bg", .parent = "wnd", .x = 0, .y = 0, .w = BOX_WIDTH, .h = BOX_HEIGHT},
      {.index_type = RICH_DISPLAYER, .name = "text", .parent = "wnd", .font = "ht_24_lc", .x = 55, .y = 50, .w = 340, .h = 130},
      {.index_type = BUTTON, .name = "cancel", .parent = "wnd", .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{},
       .image = "anNiu7_default", .x = 20, .y = 220, .w = 150, .h = 77, .event_name = MOUSE_UP, .fun_index = &ConfirmFrame::OnClickCancel},
      {.index_type = BUTTON, .name = "ok", .parent = "wnd", .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{},
       .image = "anNiu7_default", .x = 230, .y = 220, .w = 150, .h = 77, .event_name = MOUSE_UP, .fun_index = &ConfirmFrame::OnClickOK},
      {.index_type = PLAIN_WINDOW, .name = "doNotAskToday", .parent = "wnd", .x = 120, .y = 130, .w = 210, .h = 55},
      {.index_type = CHECK_BOX, .name = "gouXuan", .parent = "doNotAskToday", .image = "gouxuan_tab", .x = 0, .y = 0, .w = 56, .h = 55},
      {.index_type = LABEL, .name = "toDayTips", .parent = "doNotAskToday", .font = "ht_24_lc", .color = Colour{},
       .titleKey = "TODAY_NO_TIPS", .x = 60, .y = 0, .w = 150, .h = 55},
  });
  elem("mask").setAlpha(MASK_ALPHA);
  elem<RichDisplayer>("text").setCentred(true, true);
  CreateCrossScaleImagePtr(elem("wnd"), "JGGtongYongHeiDi");
  CreateCrossScaleImagePtr(elem("bg"), "tips");
}

void ConfirmFrame::onShow() {
  BaseWnd::onShow();
  refreshUI();
  msgData.onDialogShow(*this);
}

void ConfirmFrame::refreshUI() {
  const bool recharge = msgData.dialogType == CONFIRM_DIALOG_FOR_RECHARGE;
  const float subHeight = recharge ? 0 : msgData.subHeight;
  resetSizePos(subHeight);
  setMsgText(msgData.msg);
  elem("doNotAskToday").setVisible(msgData.from.tag);
  elem<CheckBox>("gouXuan").setChecked(false);

  setOkText(Localize_cns(recharge ? "CHONG_ZHI" : "SURE"));
  setCancelText(recharge ? "" : Localize_cns("CANCEL"));
  setOkImage("anNiu7_default");
  setCancelImage(recharge ? "anNiu6_default" : "anNiu7_default");
  elem("cancel").setVisible(msgData.dialogType != CONFIRM_DIALOG_YES);
  switch (msgData.dialogType) {
    case CONFIRM_DIALOG_YES_OR_NO:
      setCancelXY(50, 220 - subHeight);
      setOkXY(250, 220 - subHeight);
      break;
    case CONFIRM_DIALOG_YES: setOkXY((BOX_WIDTH - 150) / 2, 220 - subHeight); break;
    case CONFIRM_DIALOG_FOR_RECHARGE:
      setOkWH(208, 75);
      setOkXY(60, 220);
      setCancelWH(107, 88);
      setCancelXY(300, 210);
      break;
  }
}

void ConfirmFrame::resetSizePos(float subHeight) {
  const float height = BOX_HEIGHT - subHeight;
  elem("wnd").setSize(BOX_WIDTH, height);
  elem("wnd").setPos(95, (960 - height) / 2);
  elem("bg").setSize(BOX_WIDTH, height);
  elem("text").setSize(340, (msgData.from.tag ? 80 : 130) - subHeight);  // clear of the check box
  elem("doNotAskToday").setPos(120, 130 - subHeight);
  setOkWH(150, 77);
  setCancelWH(150, 77);
}

void ConfirmFrame::setMsgText(const std::string& text) {
  auto& displayer = elem<RichDisplayer>("text");
  AddRdContent(displayer, text, {.no_change_font = true});
  displayer.showLastRow();
}

void ConfirmFrame::OnClickOK() {
  if (msgData.from.tag && elem<CheckBox>("gouXuan").isChecked()) silenceToday(msgData.from);
  answer(true);
}

void ConfirmFrame::OnClickCancel() { answer(false); }

void ConfirmFrame::answer(bool yes) {
  hideWnd();
  onAnswer(yes);
}

bool ConfirmFrame::isSilencedToday(ConfirmFrom from) {
  if (!from.tag) return false;
  const Value at = silenced()[from.tag];
  return at.isNumber() && isSameServerDay(at.whole(), GetServerTime());
}

void ConfirmFrame::silenceToday(ConfirmFrom from) {
  Value tags = silenced();
  tags.names()[from.tag] = GetServerTime();
  Config::getInstance().setRoleSetting("string", SILENCED, writeJson(tags));
}
