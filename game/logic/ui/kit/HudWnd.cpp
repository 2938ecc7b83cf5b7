/*
 * Spreads a window's root over the whole 640 x 960 screen without taking touches, and puts a frame
 * behind by raising its layer mates.
 */
#include "game/logic/ui/kit/HudWnd.h"

void HudWnd::buildHud(const ElemTable& controls) {
  SetFrameSize(*mRootFrame, 640, 960, 0, 0);
  mRootFrame->setLayer(Layer::Bottom);
  mRootFrame->setTouches(TOUCH_NONE);
  CreateElem(controls);
}

void sendToBack(Frame& frame) {
  // Gathered before any is raised, so that the loop does not walk a list whose order changes.
  // Raised in their old order, they keep it among themselves.
  std::vector<Ref<Control>> others;
  for (const auto& child : Engine::current().gui.root().children()) {
    const auto* other = dynamic_cast<const Frame*>(child.get());
    if (other && other != &frame && other->layer() == frame.layer()) others.emplace_back(child.get());
  }
  for (const Ref<Control>& other : others) other->toFront();
}
