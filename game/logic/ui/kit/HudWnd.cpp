#include "game/logic/ui/kit/HudWnd.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"

void HudWnd::buildHud(const ElemTable& controls) {
  SetFrameSize(*mRootFrame, 640, 960, 0, 0);
  mRootFrame->setLayer(Layer::Bottom);
  mRootFrame->setTouches(TOUCH_NONE);
  CreateElem(controls);
}

void HudWnd::moveWithNotice(WngMrg::Names controls) {
  moving_.clear();
  for (const auto name : controls) {
    Control& control = elem(std::string(name));
    moving_.emplace_back(&control, Point{control.x(), control.y()});
  }
  whileShown(NOTICE_FRAME_SHOW, &HudWnd::arrange);
  whileShown(NOTICE_FRAME_HIDE, &HudWnd::arrange);
}

void HudWnd::onShow() {
  arrange();
  BaseWnd::onShow();
}

void HudWnd::arrange() {
  constexpr float NOTICE = 50;
  const float lower = ChannelMrg::getInstance().IsPublicNoticeOn() ? NOTICE : 0;
  for (const auto& [control, at] : moving_)
    if (control) control->setPos(at.x, at.y + lower);
}
