#pragma once

#include <string>

#include "engine/gui/Control.h"

using namespace engine;

// A number in the pictures of its digits ("num5_"), in place of the one before. Gives its size.
inline Size DrawImageBoxNumberString(Control& box, const std::string& digits, int64_t number) {
  Draw& draw = box.addDraw(Draw::Kind::Digits, digits, true);
  draw.digits = std::to_string(number);
  draw.changed();
  return draw.ownSize();
}

// The same in the middle of the box, as large as its digits are.
inline void drawNumberInMiddle(Control& box, const std::string& digits, int64_t number) {
  const Size size = DrawImageBoxNumberString(box, digits, number);
  Draw& draw = *box.draws().back();
  draw.whole = false;
  draw.area = {(box.w() - size.w) / 2, (box.h() - size.h) / 2, size.w, size.h};
}
