/*
 * Lays out the confirm dialog for the request in msgData and reports what the player does with it.
 * refresh fits the box to the text, arranges the buttons by the dialog type and lastly lets the
 * request's onDialogShow adjust them. A yes or no leaves through answer, which hides the dialog
 * before it calls onAnswer; back on a question with noActs ends in onWithdrawn instead. A tick at
 * the check box is stored in the role's settings, where isSilencedToday finds it.
 */
#include "game/logic/ui/Common/ConfirmFrame.h"

#include <algorithm>

#include "game/logic/role/Config.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

namespace {

constexpr float BOX_WIDTH = 450, BOX_HEIGHT = 340, MOST_GROWTH = 560;
constexpr float MASK_ALPHA = 76;
constexpr auto SILENCED = "todayNoNotify";

// A setting that can't be read as JSON counts as one without tags.
Value silenced() { return readJson(Config::getInstance().getRoleSetting("string", SILENCED)).value_or(Value()); }
// Time and price lie side by side in one object: the tag "x" has its time under "x" and its price
// under "x price".
std::string priceOf(ConfirmFrom from) { return std::string(from.tag) + " price"; }

}  // namespace

void ConfirmFrame::onLoad() {
  mRootFrame->setSize(640, 960);
  mRootFrame->setLayer(Layer::Effect);
  CreateElem({
      area("mask", {0, 0, 640, 960}).filled(Colour{0, 0, 0, 255}),
      area("wnd", {95, 310, BOX_WIDTH, BOX_HEIGHT}),
      panel("bg", "tips", {0, 0, BOX_WIDTH, BOX_HEIGHT}).in("wnd"),
      richText("text", {55, 50, 340, 130}).in("wnd"),
      button("cancel", "anNiu7_default", {20, 220, 150, 77}, &ConfirmFrame::OnClickCancel)
          .in("wnd")
          .inFont("ht_24_cc_stroke_saddlebrown"),
      button("ok", "anNiu7_default", {230, 220, 150, 77}, &ConfirmFrame::OnClickOK)
          .in("wnd")
          .inFont("ht_24_cc_stroke_saddlebrown"),
      area("doNotAskToday", {120, 130, 210, 55}).in("wnd").on(MOUSE_UP, &ConfirmFrame::OnClickWords),
      checkBox("gouXuan", "gouxuan_tab", {0, 0, 56, 55}).in("doNotAskToday"),
      label("toDayTips", "ht_24_lc", {64, 0, 146, 55}).in("doNotAskToday").says("TODAY_NO_TIPS").untouched(),
  });
  mRootFrame->on(GuiEvent::Back, {&ConfirmFrame::onBack, this});
  elem("mask").setAlpha(MASK_ALPHA);
  elem<RichDisplayer>("text").setCentred(true, true);
  CreateCrossScaleImagePtr(elem("wnd"), "JGGtongYongHeiDi");
}

void ConfirmFrame::onShow() {
  BaseWnd::onShow();
  // The dialog is used again for other questions, and a tick left from the last one must not
  // silence the next.
  elem<CheckBox>("gouXuan").setChecked(false);
  StateManager::getInstance().stopHero();
  key.take(elem("ok"));
}
void ConfirmFrame::onHide() {
  key.giveBack();
  BaseWnd::onHide();
}

void ConfirmFrame::refresh() {
  const bool recharge = msgData.dialogType == CONFIRM_DIALOG_FOR_RECHARGE;
  // What is taken off the height of the box: a positive value makes it lower, a negative one
  // higher.
  float subHeight = recharge ? 0 : msgData.subHeight;
  resetSizePos(subHeight);
  setMsgText(msgData.msg);
  // A long question gets a higher box.
  const float missing = elem<RichDisplayer>("text").textSize().h - elem("text").h();
  // If 100 are missing, a subHeight of 0 becomes -100: the box grows from 340 to 440 and the
  // buttons move from 220 to 320. Without a subHeight of its own the box reaches at most 340 + 560
  // = 900 and stays within the 960 of the screen.
  if (missing > 0) resetSizePos(subHeight -= std::min(missing, MOST_GROWTH));
  elem("doNotAskToday").setVisible(msgData.from.tag);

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
      // Only this type has buttons of other sizes. resetSizePos has set the common ones before, so
      // nothing of this is left for the next question.
      setOkWH(208, 75);
      setOkXY(60, 220 - subHeight);
      setCancelWH(107, 88);
      setCancelXY(300, 210 - subHeight);
      break;
  }
  // Comes last, so that the changes the request makes to the dialog are not overwritten by the
  // layout above.
  msgData.onDialogShow(*this);
}

void ConfirmFrame::resetSizePos(float subHeight) {
  const float height = BOX_HEIGHT - subHeight;
  elem("wnd").setSize(BOX_WIDTH, height);
  elem("wnd").setPos(95, (960 - height) / 2);
  elem("bg").setSize(BOX_WIDTH, height);
  // The text begins at 50, so with a height of 80 it ends at 130, just where the check box begins.
  // Both move by the same subHeight.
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

void ConfirmFrame::OnClickOK(const GuiArgs& args) {
  // A yes that comes too hastily is not taken: the dialog stays open and the player is told.
  if (key.isHasty(args)) return tellOfHaste();
  refuseHaste();
  // Stored only with a yes; a tick followed by cancel has no effect.
  if (msgData.from.tag && elem<CheckBox>("gouXuan").isChecked()) silenceToday(msgData.from);
  answer(true);
}

// A touch at the words beside the box ticks it, too.
void ConfirmFrame::OnClickWords() {
  auto& box = elem<CheckBox>("gouXuan");
  box.setChecked(!box.isChecked());
}

void ConfirmFrame::OnClickCancel() { answer(false); }

// The key back means no, or the yes of a question that only tells something.
void ConfirmFrame::onBack() {
  // Where noActs is set, back closes the dialog without any answer, so the request's handler hears
  // nothing.
  if (!msgData.noActs) return msgData.dialogType == CONFIRM_DIALOG_YES ? OnClickOK({}) : OnClickCancel();
  hideWnd();
  onWithdrawn();
}

void ConfirmFrame::answer(bool yes) {
  refuseHaste();
  // Hidden before the handler runs, because MsgFrames opens the next question only when the dialog
  // is not visible.
  hideWnd();
  onAnswer(yes);
}

// The month counts, too: else a tick on the 5th would pay unasked on every 5th.
bool ConfirmFrame::isSilencedToday(ConfirmFrom from) {
  if (!from.tag) return false;
  const Value tags = silenced(), at = tags[from.tag];
  // A yes holds up to the price it was given for: after 100, a price of 80 passes unasked, while
  // 120 is asked again. A tag without a stored time is not silenced.
  return at.isNumber() && isSameServerDay(at.whole(), GetServerTime()) && from.price <= tags[priceOf(from)].whole();
}

void ConfirmFrame::silenceToday(ConfirmFrom from) {
  // The whole object is read and written back, so that the other tags keep their entries.
  Value tags = silenced();
  tags.names()[from.tag] = GetServerTime();
  tags.names()[priceOf(from)] = from.price;
  Config::getInstance().setRoleSetting("string", SILENCED, writeJson(tags));
}
