#include "game/logic/ui/kit/HudWnd.h"

void HudWnd::buildHud(const ElemTable& controls) {
  SetFrameSize(*mRootFrame, 640, 960, 0, 0);
  mRootFrame->setLayer(Layer::Bottom);
  mRootFrame->setTouches(TOUCH_NONE);
  CreateElem(controls);
}
