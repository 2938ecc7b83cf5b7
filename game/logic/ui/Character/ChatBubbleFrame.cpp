/*
 * Shows one message in a bubble fitted to its text, and follows it with a timer that keeps it on
 * the screen, fades it and hides it. setShowMsg measures the text, sizes the frame around it and
 * restarts the count; onVpTickEvent does the rest, and hiding in whatever way stops the timer.
 */
#include "game/logic/ui/Character/ChatBubbleFrame.h"

#include <algorithm>

#include "game/logic/chat/ChatLinks.h"
#include "game/logic/task/TaskExecutor.h"
#include "game/logic/text/XmlConverter.h"

namespace {

constexpr double SHOW_MS = 6000, HOLD_MS = 5500;
constexpr float WIDTH = 200, WRAP = 170, LEAST = 60, EDGES = 85, ABOVE_THE_FEET = 200;
constexpr float HEAD = 100, MENU = 850;  // above the feet, and down the screen

// Where the upper edge of the screen would cut the bubble off, it comes down, at most to the head. Over somebody below
// the screen it would lie on the menu, and hides.
void keepInView(Control& bubble) {
  // The earlier lowering is taken out first, so that each call starts from the natural place and
  // shifts do not add up. With the natural top at -30 the offset becomes -170; at -150 the clamp
  // stops it at -100.
  const float lowered = bubble.offset().y + ABOVE_THE_FEET, top = bubble.toScreen({}).y - lowered;
  bubble.setOffset({0, std::clamp(-top, 0.f, ABOVE_THE_FEET - HEAD) - ABOVE_THE_FEET});
  bubble.setVisible(top + bubble.h() < MENU);
}

}  // namespace

void ChatBubbleFrame::onLoad() {
  SetFrameSize(*mRootFrame, 210, 143, 0, 0, "NPCduiHuaKuang");
  mRootFrame->setLayer(Layer::Top);
  mRootFrame->setPassesTouches(true);
  CreateElem({richText("displayer", {18, 25, WRAP, LEAST})});
  elem("displayer").on(GuiEvent::TranslateWord, {&ChatBubbleFrame::OnDialogTranslateWord, this});
}

void ChatBubbleFrame::setShowMsg(const std::string& content, bool typed) {
  if (content.empty()) return hideWnd();
  showWnd();
  auto& text = elem<RichDisplayer>("displayer");
  // Back to the full wrapping width, since the last message left the control shrunk to its own
  // size and the new one would break its lines there.
  text.setSize(WRAP, LEAST);
  const FontRecord font{.defalut_font = "ht_20_cc", .default_color = "black"};
  text.clear();
  text.add(typed ? chatRuns(content, font) : XmlConverter::parseText(content, font));
  const Size size = text.textSize();
  if (size.w <= 0) return hideWnd();
  const float height = std::max(size.h, LEAST);
  text.setSize(size.w + 5, height + 10);
  mRootFrame->setSize(WIDTH, height + EDGES);
  mRootFrame->setAnchor({0.5f, 1}, {0.5f, 1}, {0, -ABOVE_THE_FEET});
  keepInView(*mRootFrame);
  mRootFrame->setAlpha(255);
  // A new message during the fade starts over at full strength, and a timer that still runs is
  // kept.
  tick = 0;
  if (!timer.isLive()) timer.start(0, {&ChatBubbleFrame::onVpTickEvent, this});
}

void ChatBubbleFrame::OnDialogTranslateWord(const GuiArgs& args) { *args.reply = executeGetReplaceWord(args.text); }

void ChatBubbleFrame::onVpTickEvent(double milliseconds) {
  tick += milliseconds;
  if (tick >= SHOW_MS) return hideWnd();
  keepInView(*mRootFrame);
  // At 5750 ms this is 255 * 250 / 500, about half.
  if (tick > HOLD_MS) mRootFrame->setAlpha(float(255 * (SHOW_MS - tick) / (SHOW_MS - HOLD_MS)));
}

void ChatBubbleFrame::onHide() {
  timer.stop();
  BaseWnd::onHide();
}
