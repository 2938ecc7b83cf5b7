#include "game/logic/ui/Character/ChatBubbleFrame.h"

#include <algorithm>

#include "game/logic/text/XmlConverter.h"

namespace {

constexpr double SHOW_MS = 6000, HOLD_MS = 5500;
constexpr float WRAP = 170, LEAST = 30, GAP = 18, ABOVE = 20;

}  // namespace

void ChatBubbleFrame::onLoad() {
  SetFrameSize(*mRootFrame, WRAP + 2 * GAP, 90, 0, 0, "NPCduiHuaKuang_tipsbg");
  mRootFrame->setLayer(Layer::Top);
  mRootFrame->setPassesTouches(true);
  CreateElem({richText("displayer", {GAP, GAP, WRAP, LEAST})});
}

void ChatBubbleFrame::setShowMsg(const std::string& content) {
  if (content.empty()) return hideWnd();
  showWnd();
  auto& text = elem<RichDisplayer>("displayer");
  text.setSize(WRAP, LEAST);
  AddRdContent(text, content, {.defalut_font = "ht_18_lc", .default_color = "black"});
  const Size size = text.textSize();
  if (size.w <= 0) return hideWnd();
  const float height = std::max(size.h, LEAST);
  text.setSize(WRAP, height);
  mRootFrame->setSize(WRAP + 2 * GAP, height + 2 * GAP);
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1}, {0, -ABOVE});
  mRootFrame->setAlpha(255);
  tick = 0;
  if (!timer.isLive()) timer.start(0, {&ChatBubbleFrame::onVpTickEvent, this});
}

void ChatBubbleFrame::onVpTickEvent(double milliseconds) {
  tick += milliseconds;
  if (tick >= SHOW_MS) return hideWnd();
  if (tick > HOLD_MS) mRootFrame->setAlpha(float(255 * (SHOW_MS - tick) / (SHOW_MS - HOLD_MS)));
}

void ChatBubbleFrame::onHide() {
  timer.stop();
  BaseWnd::onHide();
}
