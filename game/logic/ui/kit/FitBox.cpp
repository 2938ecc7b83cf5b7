#include "game/logic/ui/kit/FitBox.h"

#include <algorithm>

void fitBoxAround(engine::Control& box, engine::Control& part, float height) {
  const float top = part.y(), bottom = top + part.h(), more = height - part.h();
  if (more == 0) return;
  for (const auto& other : box.children()) {
    // A part without a height lies at its own lower end, like what stands below it, and must not be moved.
    const bool isPart = other.get() == &part;
    if (!isPart && other->y() >= bottom)
      other->setPos(other->x(), other->y() + more);
    else if (isPart || (other->y() <= top && other->y() + other->h() >= bottom))
      other->setSize(other->w(), other->h() + more);
  }
  box.setSize(box.w(), box.h() + more);
}

void fitBox(engine::Control& box, engine::RichDisplayer& text, float least, float most) {
  constexpr float EDGE = 2;
  fitBoxAround(box, text, std::clamp(text.textSize().h + EDGE, least, most));
  text.showFirstRow();
}
