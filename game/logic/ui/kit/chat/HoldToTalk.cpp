/*
 * Records speech while a button is held and hands it on when the recorder stops. begin() opens a
 * talk and its overlay, slide() switches between sending and cancelling, and release() only asks
 * the recorder to stop. onStopped() then closes the talk and decides whether to send. talk_ is
 * filled from begin() until then.
 */
#include "game/logic/ui/kit/chat/HoldToTalk.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/text/Localize.h"
#include "launch/ui/ui_util.h"

namespace {

constexpr float WAVE_SECONDS = 0.15f;
constexpr Size BOX{400, 270};

// Tells the player that he is heard, or that letting go cancels.
Frame& UI_CreateVoiceWnd(Rect overlay, const std::string& tips) {
  const Point at{(overlay.w - BOX.w) / 2, (overlay.h - BOX.h) / 2};  // of the box
  Frame& frame = Engine::current().gui.makeFrame("VoiceInputFrame");
  frame.setLayer(Layer::Modal);
  // The finger is still on the button below, whose moves must get through the overlay.
  frame.setPassesTouches(true);
  SetFrameSize(frame, overlay.w, overlay.h, overlay.x, overlay.y);
  ElemList elems;
  CreateElem(
      {
          area("shade", {0, 0, overlay.w, overlay.h}).filled({0, 0, 0, 110}),
          panel("bg", "heiDi", {at.x, at.y, BOX.w, BOX.h}),
          picture("title", "luYin_huaTong", {at.x + 90, at.y + 30, 110, 130}),
          rowOf(ANIM_BOX, "anim", {at.x + 210, at.y + 45, 100, 100}),
          picture("title_cancel", "luYin_quXiao", {at.x + 140, at.y + 35, 120, 120}),
          picture("text", "", {at.x + 20, at.y + 178, BOX.w - 40, 40}).inFont("ht_20_cc_stroke"),
          label("change_channel_tips", "ht_18_cc", {0, at.y + 178 + 30, 640, 30}).text(tips).colour("navajowhite"),
      },
      frame, elems, nullptr);
  elems.get<AnimBox>("anim").play("yinBo", true, WAVE_SECONDS);
  return frame;
}

}  // namespace

HoldToTalk::HoldToTalk(std::string name) : Button(std::move(name)) {
  on(GuiEvent::LongPress, {&HoldToTalk::begin, this});
  on(GuiEvent::MouseMove, {&HoldToTalk::slide, this});
  // Listens at the root window, since the finger may be lifted away from the button.
  RegisterEvent(ROOTWINDOW_MOUSE_UP, &HoldToTalk::release, this);
  RegisterEvent(SYSTEM_RECORD_STOP, &HoldToTalk::onStopped, this);
}

void HoldToTalk::destory() {
  // talk_ is emptied first, so a stop event from this call finds no talk.
  if (std::exchange(talk_, {})) GameSound::stopRecord();  // nobody sends it
  if (overlay_) overlay_->remove();
  Button::destory();
}

void HoldToTalk::update(float) {
  if (!talk_) return animate(false);
  // A held talk is cancelled when the button is hidden or no longer down. After release only
  // hiding cancels it, until the record arrives.
  if (isShown() && (down_ || !talk_->held)) return;
  talk_->cancelled = true;
  release();
}

void HoldToTalk::begin(const GuiArgs& touch) {
  if (!GameSound::isRecordSupport()) return tip("CHAT_VOICE_TIPS5");
  GameSound::startRecord();  // it ends a recording whose release was lost
  // Filled after startRecord(), so that the end of an older recording is not taken for this
  // talk's.
  talk_ = {.listener = rules_.listener(), .from = touch.at.y};
  rest_ = image();
  if (!rules_.held.empty()) setImage(rules_.held);
  overlay_ = &UI_CreateVoiceWnd(rules_.overlay, rules_.tips);
  show(false);
  animate(true);
}

void HoldToTalk::slide(const GuiArgs& touch) {
  if (!talk_ || !talk_->held) return;
  // Upwards means smaller y: from 500 with cancelAbove 80, the talk is cancelled above 420 and
  // resumes when the finger comes back.
  const bool cancelled = touch.at.y < talk_->from - rules_.cancelAbove;
  if (cancelled != talk_->cancelled) show(cancelled);
}

void HoldToTalk::show(bool cancelled) {
  talk_->cancelled = cancelled;
  for (const char* part : {"title", "anim"}) overlay_->child(part)->setVisible(!cancelled);
  overlay_->child("title_cancel")->setVisible(cancelled);
  Control& text = *overlay_->child("text");
  text.setImage(cancelled ? "quXiaoFaSongDi" : "");
  text.setTitle(Localize_cns(cancelled ? "CHAT_VOICE_TIPS4" : "CHAT_VOICE_TIPS3"));
}

void HoldToTalk::release() {
  if (!talk_) return;
  talk_->held = false;
  GameSound::stopRecord();
}

void HoldToTalk::onStopped(const VoiceRecord& record) {
  if (!talk_) return;
  // Taken out before sending, so a second stop event does nothing.
  const Talk talk = *std::exchange(talk_, {});
  if (overlay_) overlay_->remove();
  setImage(rest_);
  // Still held means the recorder stopped without a release; the player is told, and the record is
  // sent unless cancelled or empty.
  if (talk.held) tip("CHAT_VOICE_OVER_MAX_TIME");
  if (!talk.cancelled && !record.recordBuffer.empty()) rules_.send(talk.listener, record);
}
