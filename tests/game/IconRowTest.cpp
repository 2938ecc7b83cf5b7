/*
 * The tests lay out rows of icons in a frame of known size and read back what each cell shows and
 * where it stands. A row is filled by show and may be filled again, so several tests call it twice
 * and check that nothing of the first filling is left. Cells are reached by path below
 * "window/row", which is why the rows are made under these names.
 */
#include <gtest/gtest.h>

#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "tests/game/TestGame.h"

namespace {

constexpr Prize ITEM{40001, 3}, DIAMONDS{50002, 50};

template <class Cell>
IconRow<Cell>& rowIn(TestGame& game, Size size) {
  auto& row = game.engine.gui.makeFrame("window").add<IconRow<Cell>>("row");
  row.setSize(size.w, size.h);
  return row;
}

// An item, or coins and diamonds as a line, and never what stood there before.
TEST(IconRowTest, ACellIsFilledAnew) {
  TestGame game;
  auto& prizes = rowIn<PrizeCell>(game, {320, 100});
  // Gives whether the icon and whether the line of text is shown. A hidden cell ends both checks
  // early, so its line is not looked up.
  const auto shown = [&](const std::string& cell) {
    const std::string path = "window/row/" + cell;
    return std::pair(game.shows(path) && game.shows(path + "/item"),
                     game.shows(path) && !dynamic_cast<RichDisplayer&>(game.at(path + "/item_rd")).plainText().empty());
  };
  constexpr std::pair AS_ITEM{true, false}, AS_LINE{false, true}, NOTHING{false, false};
  prizes.show({DIAMONDS, ITEM, DIAMONDS});
  EXPECT_EQ(std::tuple(shown("item1"), shown("item2"), shown("item3")), std::tuple(AS_LINE, AS_ITEM, AS_LINE));
  prizes.show({ITEM});
  EXPECT_EQ(std::tuple(shown("item1"), shown("item2"), shown("item3")), std::tuple(AS_ITEM, NOTHING, NOTHING));
  prizes.show({ITEM, ITEM, ITEM, DIAMONDS});
  EXPECT_EQ(std::tuple(shown("item3"), prizes.shown()), std::tuple(AS_ITEM, 3));  // no more than fit
}

// A cell and its gap take 110, and 3 * 80 + 2 * 30 = 300 fills the width. The two cells left over
// take 190, so they begin at (300 - 190) / 2 = 55, and a single one at (300 - 80) / 2 = 110.
TEST(IconRowTest, FurtherLinesWhereThereIsRoom) {
  TestGame game;
  auto& icons = rowIn<ItemIcon>(game, {300, 190});
  icons.side = 80;
  icons.gap = 30;
  icons.centred = true;
  icons.show(std::vector<Prize>(5, ITEM));
  const auto at = [&](size_t cell) { return std::pair(icons.cell(cell).x(), icons.cell(cell).y()); };
  EXPECT_EQ(at(0), std::pair(0.f, 0.f));
  EXPECT_EQ(at(2), std::pair(220.f, 0.f));
  EXPECT_EQ(at(3), std::pair(55.f, 110.f));  // the rest stands in the middle
  icons.show({ITEM});
  EXPECT_EQ(at(0), std::pair(110.f, 0.f));
  EXPECT_FALSE(icons.cell(1).isVisible());
}

TEST(IconRowTest, WhatSomethingTakesStandsThereInWholeLetters) {
  TestGame game;
  auto& row = game.engine.gui.makeFrame("window").add<MaterialRow>("row");
  row.setSize(400, 120);
  row.hint = MaterialRow::Hint::Below;
  // One row is shown again under each font, so its line must follow a change of font.
  for (const char* font : {"ht_18_cc_stroke", "ht_24_cc", "ht_18_cc_stroke"}) {
    row.countFont = font;
    row.show({ITEM});
    auto& line = dynamic_cast<RichDisplayer&>(game.at("window/row/need_item_wnd1/item_count"));
    EXPECT_GE(line.h(), line.textSize().h) << font;
    EXPECT_GE(game.at("window/row/need_item_wnd1/buy_tips").y(), line.place().bottom()) << font;
  }
}

}  // namespace
