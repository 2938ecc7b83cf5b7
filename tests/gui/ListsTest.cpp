/*
 * Touches trees, drop menus, scroll bars and text fields at fixed points and checks what they
 * select, cover or report. Lines are told by their index, which hear() gathers from the events
 * into one vector in the order they come.
 */
#include "engine/gui/Lists.h"
#include "tests/gui/GuiTest.h"

namespace {

struct ListsTest : GuiTest {
  void hear(Control& control, GuiEvent event) {
    control.on(event, {[this](const GuiArgs& args) { heard.push_back(args.index); }});
  }
  // Ten equal moves carry the finger from press to release, with no time passing between them.
  void drag(Point from, Point to) {
    engine.gui.press(from);
    for (int i = 1; i <= 10; ++i) {
      const float part = float(i) / 10;
      engine.gui.move({from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
    }
    engine.gui.release(to);
  }
  std::vector<int> heard;
};

TEST_F(ListsTest, ABranchOpensAtATouchAndClosesWithAllBeneathIt) {
  Tree& tree = control<Tree>(engine.gui.root(), "tree", {0, 0, 200, 300});
  tree.setItems("ht_20_lc", {200, 40});
  const int pets = tree.addLine("Pets");
  tree.addLine("Gear");
  tree.addLine("Fox", tree.addLine("Forest", pets));
  hear(tree, GuiEvent::CheckChange);
  tap({100, 60});  // the gear
  tap({100, 20});
  tap({100, 60});  // the forest has taken its place
  tap({100, 100});
  EXPECT_EQ(heard, (std::vector<int>{1, 0, 2, 3}));
  tap({100, 20});
  tap({100, 60});
  EXPECT_EQ(tree.selected(), 1);
}

TEST_F(ListsTest, ADropMenuLiesOverWhatStandsBelowItWhileItIsOpen) {
  DropMenu& menu = control<DropMenu>(engine.gui.root(), "menu", {0, 0, 200, 40});
  Button& below = control<Button>(engine.gui.root(), "below", {0, 40, 200, 200});
  menu.setBackground("tips");  // else one reads through its lines what stands there
  menu.addLine("Near");
  menu.addLine("Far");
  hear(menu, GuiEvent::CheckChange);
  tap({100, 20});
  std::vector<Sprite> painted;
  menu.child("panel")->paint(painted);
  EXPECT_FALSE(painted.empty());
  // The open list hangs over the button here; y 100 is its second line, index 1.
  tap({100, 100});
  EXPECT_EQ(menu.title(), "Far");
  EXPECT_EQ(heard, std::vector<int>{1});
  EXPECT_EQ(engine.gui.at({100, 100}), &below);
}

TEST_F(ListsTest, AScrollBarGoesByStepsAndWithTheFinger) {
  ScrollBar& bar = control<ScrollBar>(engine.gui.root(), "bar", {0, 0, 20, 160});
  bar.setSteps(10);
  hear(bar, GuiEvent::SliderMove);
  tap({10, 10});  // it stands at its beginning
  tap({10, 150});
  EXPECT_EQ(heard, std::vector<int>{1});
  drag({10, 40}, {10, 400});
  EXPECT_EQ(bar.value(), 10);
}

TEST_F(ListsTest, SeveralLinesAreTypedIntoWhereTheFingerPoints) {
  MultiLineEdit& edit = control<MultiLineEdit>(engine.gui.root(), "edit", {0, 0, 300, 100});
  tap({10, 10});
  engine.gui.type("first\nlast");
  // Right of the first line's last letter, so the sign goes to the end of that line.
  tap({290, 5});
  engine.gui.type("!");
  EXPECT_EQ(edit.text(), "first!\nlast");
  std::vector<Sprite> look;
  edit.paint(look);
  EXPECT_EQ(look.size(), 10u) << "its letters and the cursor";
}

}  // namespace
