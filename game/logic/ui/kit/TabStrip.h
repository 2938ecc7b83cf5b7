#pragma once

#include "launch/ui/ui_util.h"

// Lets a strip of tabs scroll sideways between two arrows, each of which leads on by one tab.
inline void addArrows(Control& window, Scroll& strip, float tab) {
  constexpr Size ARROW{36, 40};
  constexpr float GAP = 8;
  strip.setAcross(true);
  strip.setBar({});
  for (const float way : {-1.f, 1.f}) {
    Control& arrow = window.add<ImageBox>(way < 0 ? "up_btn" : "next_btn");
    CreateWidgetImagePtr(arrow, "YaoQingJianTou").mirrored = way < 0;
    arrow.setSize(ARROW.w, ARROW.h);
    arrow.setPos(way < 0 ? strip.x() - GAP - ARROW.w : strip.place().right() + GAP,
                 strip.y() + (strip.h() - ARROW.h) / 2);
    arrow.on(MOUSE_UP, {[&strip, way, tab] { strip.setOffset(strip.nextOffset() + way * tab, true); }, &strip});
  }
}
