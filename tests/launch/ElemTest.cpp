/*
 * Builds controls from tables of elements and from a tab row, and checks how they are repeated,
 * named, coloured and fitted to their room. A table goes through CreateElem under the root, which
 * fills an ElemList; tests look controls up there by name and, for repeated ones, by an index from
 * 0.
 */
#include "launch/define.h"
#include "launch/ui/TabRow.h"
#include "launch/ui/ui_util.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct Shop : Object {
  void onBuy(const GuiArgs& args) { bought.push_back(args.index); }
  std::vector<int> bought;
};

struct ElemTest : testing::Test, TestEngine {
  ElemTest() { Run::replace(engine); }
};

TEST_F(ElemTest, WhatIsInARepeatedControlStandsInEachAndTellsWhich) {
  const Own<Shop> shop = make<Shop>();
  ElemList elems;
  CreateElem({panel("card", "tips", {10, 20, 100, 80}).repeated(3, 2, {110, 90}),
              picture("goods", "gem_#", {0, 0, 40, 40}).in("card"),
              button("buy", "", {0, 50, 40, 20}, &Shop::onBuy).in("card"),
              checkBox("mark", "", {200, 0, 20, 20}).repeated(2, 1, {0, 30}),
              button("back", "", {0, 300, 40, 20}, &Shop::onBuy)},
             engine.gui.root(), elems, shop.get());

  // Three cards, two to a row, with steps of 110 and 90: card 2 begins the second row at 10 and 20
  // + 90 = 110.
  EXPECT_EQ(elems.get("card", 2).offset(), (Point{10, 110}));
  EXPECT_EQ(elems.get("goods", 1).parent(), &elems.get("card", 1));
  // The index counts from 0, but the # in the picture's name is filled from 1, so card 1 gets
  // gem_2.
  EXPECT_EQ(elems.get("goods", 1).image(), "gem_2");
  for (const int card : {2, 0}) elems.get("buy", card).raise(MOUSE_UP);
  EXPECT_EQ(shop->bought, (std::vector<int>{2, 0}));
  EXPECT_FALSE(elems.find("buy4"));
}

TEST_F(ElemTest, ALongNameGetsSmallerUntilAllOfItCanBeRead) {
  constexpr float ROOM = 170;
  ElemList elems;
  CreateElem({label("name", "ht_24_lc_stroke", {0, 0, ROOM, 30}).fits()}, engine.gui.root(), elems, nullptr);
  Control& name = elems.get("name");
  name.setTitle("东方不败的小狐狸精灵");
  const Font font = engine.fonts.named(name.font());
  // Ten full-width characters at size 24 need about 240, so a smaller font has to be chosen. The
  // stroke adds to the width on both sides.
  EXPECT_LE(engine.fonts.width(font, name.title()) + 2 * font.stroke, ROOM);
  EXPECT_GE(font.size, 14);
  name.setTitle("Ann");
  EXPECT_EQ(name.font(), "ht_24_lc_stroke");
}

TEST_F(ElemTest, WordsOfALongerLanguageGetSmallerByAThirdAtMost) {
  ElemList elems;
  CreateElem({label("title", "ht_24_lc", {0, 0, 120, 30})}, engine.gui.root(), elems, nullptr);
  Control& title = elems.get("title");
  title.setTitle("Belohnungen");
  EXPECT_LE(engine.fonts.width(engine.fonts.named(title.font()), title.title()), 120);
  title.setTitle("Belohnungen der Woche und des Tages");
  // A third off 24 is 16, and there the shrinking stops even if the words are still too wide.
  EXPECT_EQ(title.font(), "ht_16_lc");
}

TEST_F(ElemTest, NamesStandOnceButInTools) {
  ElemList elems;
  const ElemTable twice{area("same", {0, 0, 9, 9}), area("same", {9, 0, 9, 9})};
  EXPECT_THROW(CreateElem(twice, engine.gui.root(), elems, nullptr), Fault);
  launcher().GAME_MODE = GAME_TOOL;
  CreateElem(twice, engine.gui.root(), elems, nullptr);
  EXPECT_FLOAT_EQ(elems.get("same").x(), 9);
}

TEST_F(ElemTest, TabsThatStandThereTakeALookAtOnce) {
  TabRow& menu = engine.gui.root().add<TabRow>("menu");
  menu.setSize(600, 56);
  menu.show({{"Ours"}, {"Theirs", true, true}}, 1);
  // The look comes after the tabs, and tabs already shown must take it on. Tab numbers begin at 1.
  menu.setLook({"anNiu_tab", "ht_24_cc_stroke_saddlebrown", "ht_24_cc_stroke_ublack", "darksalmon"});
  const Control& strip = *menu.child("strip");
  EXPECT_EQ(strip.child("menu1")->titleColour(), colourNamed("darksalmon"));
  EXPECT_EQ(menu.chosen(), 1);
  EXPECT_TRUE(strip.child("menu2")->child("btnTips")->isVisible());
}

}  // namespace
