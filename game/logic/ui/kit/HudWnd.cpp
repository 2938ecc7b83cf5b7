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
    moving_.push_back({&control, {control.x(), control.y()}, {}});
  }
  whileShown(NOTICE_FRAME_SHOW, &HudWnd::slide);
  whileShown(NOTICE_FRAME_HIDE, &HudWnd::slide);
}

void HudWnd::onShow() {
  arrange();
  BaseWnd::onShow();
}

Point HudWnd::placeOf(const Moving& moving) {
  constexpr float NOTICE = 63;
  return {moving.at.x, moving.at.y + (ChannelMrg::getInstance().IsPublicNoticeOn() ? NOTICE : 0)};
}
void HudWnd::arrange() {
  for (Moving& moving : moving_) {
    moving.way.reset();
    if (moving.control) moving.control->setPos(placeOf(moving).x, placeOf(moving).y);
  }
}
void HudWnd::slide() {
  constexpr int SLIDE_MS = 200;
  for (Moving& moving : moving_) {
    if (!moving.control) continue;
    const Point from{moving.control->x(), moving.control->y()};
    moving.way = make<MoveAction>(*moving.control, SLIDE_MS, Way{from, placeOf(moving)});
    moving.way->run();
  }
}
