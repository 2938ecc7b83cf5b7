#include <gtest/gtest.h>

#include "game/logic/ui/kit/FitBox.h"
#include "tests/game/TestGame.h"

namespace {

// A part that is shown now and then leaves no trace of it, however often a player comes back.
TEST(FitBoxTest, APartComesAndGoesAsOftenAsItLikes) {
  constexpr float PART = 92;
  TestGame game;
  Control& box = game.engine.gui.makeFrame("window");
  box.setSize(560, 560);
  const auto add = [&box](const char* name, float y, float height) -> Control& {
    Control& control = box.add<Control>(name);
    control.setPos(20, y);
    control.setSize(520, height);
    return control;
  };
  Control &above = add("above", 100, 200), &part = add("part", 326, PART), &below = add("below", 326 + PART, 78);
  for (int visit = 0; visit < 5; ++visit) {
    fitBoxAround(box, part, 0);
    EXPECT_EQ(std::tuple(box.h(), part.y(), below.y(), above.h()), std::tuple(560 - PART, 326.f, 326.f, 200.f));
    fitBoxAround(box, part, PART);
    EXPECT_EQ(std::tuple(box.h(), part.h(), below.y(), above.h()), std::tuple(560.f, PART, 326 + PART, 200.f));
  }
}

}  // namespace
