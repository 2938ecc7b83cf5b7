/*
 * Floats short texts over the game in a ring of five strips. AddNewMsg builds the strips if need
 * be, ShowMsg fills the slot after the last one used, and arrange stacks them all anew. A single
 * tick counts down the time of the strips, starts their fades and stops when none is busy. A strip
 * with time left is being read, one with an actionId is fading, and one with neither is hidden.
 */
#include "game/logic/ui/Common/TagTips.h"

#include <algorithm>

#include "game/logic/task/TaskExecutor.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "launch/ui/ui_util.h"

namespace {

constexpr float WIDTH = 620, LOWEST_HEIGHT = 40, LOWEST = -110, STEP = 45;
constexpr float ONE_ROW = 50;  // the height of such a strip, whose edge may lie under the next one
constexpr double SHOWN_MS = 1800;
constexpr int FADE_MS = 200, TICK_MS = 100;

}  // namespace

void TagTips::AddNewMsg(const std::string& text, bool once) {
  if (!isAlive()) return;  // told by something that ends with the game
  CreateFrame();
  for (Strip& strip : frameList)
    if (once && strip.says == text) hide(strip);
  ShowMsg(text);
  if (!tick.isLive()) tick.start(TICK_MS, &TagTips::OnVpTickEvent, this);
}

void TagTips::CreateFrame() {
  if (frameList[0].frame) return;
  for (int i = 0; i < MaxCount; ++i) {
    Frame& frame = Engine::current().gui.makeFrame("TagTips" + std::to_string(i + 1));
    frame.setVisible(false);
    frame.setLayer(Layer::Effect);
    frame.setPassesTouches(true);
    SetFrameSize(frame, WIDTH, LOWEST_HEIGHT, 0, 0, "gongGaoLanDiTiao");
    RichDisplayer& msg = frame.add<RichDisplayer>("msg");
    msg.setPos(10, 7);
    msg.on(GuiEvent::TranslateWord, {[](const GuiArgs& args) { *args.reply = executeGetReplaceWord(args.text); }});
    msg.setCentred(true, true);
    frameList[i].frame = &frame;
  }
  RegisterEvent(UI_SHOW, &TagTips::onShown, this);
}

void TagTips::ShowMsg(const std::string& text) {
  // The index begins at 4, so the first text goes to slot 0, and the sixth takes slot 0 over
  // again.
  lastIndex = (lastIndex + 1) % MaxCount;
  Strip& strip = frameList[lastIndex];
  // The slot may still be showing or fading an older text. Its fade has to go, or its end would
  // hide the new one.
  hide(strip);
  strip.says = text;

  auto& msg = static_cast<RichDisplayer&>(*strip.frame->child("msg"));
  msg.setSize(WIDTH - 15, LOWEST_HEIGHT);
  AddRdContent(msg, withLinks(text), {.defalut_font = "ht_24_cc", .no_change_font = true, .link_parser = noticeLink});
  msg.showLastRow();
  // A text 60 high gives a strip of 80; one of 15 stays at 40.
  const float height = std::max(msg.textSize().h + 20, LOWEST_HEIGHT);
  msg.setSize(WIDTH - 15, height);
  strip.frame->setSize(WIDTH, height);
  strip.frame->setAlpha(255);
  strip.during = SHOWN_MS;
  strip.frame->setVisible(true);
  toFront();
  arrange();
}

// The newest text stands lowest. The others stand above it, further apart where one has several lines.
void TagTips::arrange() {
  // Walks back from the newest: with lastIndex 1 the order is 1, 0, 4, 3, 2. Two strips of 40
  // would need 40 between their centres, so STEP puts them at -110 and -155. With one of 80 the
  // distance is 60, more than ONE_ROW, and the next stands at -170.
  float y = LOWEST, below = 0;
  for (int up = 0; up < MaxCount; ++up) {
    Frame& frame = *frameList[size_t(lastIndex + MaxCount - up) % MaxCount].frame;
    if (const float apart = (below + frame.h()) / 2; up) y -= apart > ONE_ROW ? apart : STEP;
    below = frame.h();
    frame.setAnchor({0.5f, 0.5f}, {0.5f, 0.5f}, {0, y});
  }
}

// What opens meanwhile does not cover what the player has just been told. Only a question has to be read at once.
void TagTips::onShown(const UIShowEvent& shown) {
  if (shown.window->classname() != "ConfirmFrame") toFront();
}

void TagTips::toFront() {
  for (const Strip& strip : frameList)
    if (strip.frame->isVisible()) strip.frame->toFront();
}

void TagTips::OnVpTickEvent(double elapsed) {
  bool busy = false;
  for (Strip& strip : frameList) {
    // The time left passes zero just once, so a strip gets one fade. From then on its actionId
    // keeps it busy until hide clears it.
    if (strip.during > 0 && (strip.during -= elapsed) <= 0) {
      Controller fade = CreateControllerAlpha(strip.frame.get(), 0, FADE_MS);
      strip.actionId = fade.id;
      // The reference to the strip stays good because frameList is an array whose elements do not
      // move.
      fade.animation->onEnd = {[this, &strip] { hide(strip); }, this};
    }
    busy |= strip.during > 0 || strip.actionId;
  }
  if (!busy) tick.stop();
}

// Works on a strip that is hidden already, but needs its frame, so CreateFrame has to come first.
void TagTips::hide(Strip& strip) {
  if (strip.actionId) RemoveController(strip.frame.get(), strip.actionId);
  strip.actionId = 0;
  strip.during = 0;
  strip.frame->setVisible(false);
}

void TagTips::onClear() {
  tick.stop();
  // The strips are built together, so the first one speaks for all. Without a tip so far there is
  // nothing to hide.
  if (!frameList[0].frame) return;
  for (Strip& strip : frameList) hide(strip);
}

void TagTips::destory() {
  UnRegisterEvent(UI_SHOW, &TagTips::onShown, this);
  for (Strip& strip : frameList)
    if (strip.frame) ReleaseWindow(*strip.frame);
  Object::destory();
}
