/*
 * Text is followed from its mark-up to the sprites on the screen. XmlConverter cuts a message into
 * runs, each with a font name, a colour and perhaps a link; RichText breaks the runs into rows,
 * and Fonts turns names into fonts, measures and makes sprites. The tests enter this path at each
 * of these steps, and mostly compare widths with other measured widths, so that they hold
 * whichever fonts the system has.
 */
#include <ctime>
#include <filesystem>

#include "engine/core/Text.h"
#include "engine/draw/Pictures.h"
#include "engine/text/RichText.h"
#include "game/logic/text/XmlConverter.h"
#include "tests/TestClient.h"

using namespace engine;

namespace {

struct TextTest : testing::Test, TestEngine {
  Fonts& fonts = engine.fonts;
  // One run with a link, laid out at the given width. Whether words are kept whole has to be set
  // before the rows are made.
  RichText layOut(const std::string& text, float width, bool wrapWords = true) {
    RichText rich;
    rich.wrapWords = wrapWords;
    rich.add({{.text = text, .font = "ht_20_lc", .link = "link"}});
    rich.layOut(fonts, engine.pictures, width);
    return rich;
  }
};

TEST_F(TextTest, AFontIsMadeFromItsName) {
  struct Case {
    const char* name;
    float size;
    Along across, down;
    float stroke;
    const char* strokeColour;
    float lower;
  };
  using enum Along;
  // A stroke without a number is 1 wide when it ends the name, and 2 when a colour follows it. The
  // colour may have a "u" before it, and the number after Y may stand behind another underscore. A
  // name that can't be read gives size 20, centred both ways, with no stroke.
  const Case cases[] = {
      {"ht_24_cc", 24, Centre, Centre, 0, "black", 0},
      {"ht_18_lt", 18, Start, Start, 0, "black", 0},
      {"ht_18_rt", 18, End, Start, 0, "black", 0},
      {"HT_24_rb_stroke_saddlebrown_Y10", 24, End, End, 2, "saddlebrown", 10},
      {"ht_20_cc_stroke", 20, Centre, Centre, 1, "black", 0},
      {"ht_20_lc_stroke_2_ublack", 20, Start, Centre, 2, "black", 0},
      {"ht_18_cc_stroke_1_ublack", 18, Centre, Centre, 1, "black", 0},
      {"ht_40_cc_stroke2_ublack", 40, Centre, Centre, 2, "black", 0},
      {"ht_24_cc_stroke_ublack_Y14", 24, Centre, Centre, 2, "black", 14},
      {"ht_20_cc_Y_4", 20, Centre, Centre, 0, "black", 4},
      {"nonsense", 20, Centre, Centre, 0, "black", 0},
  };
  for (const Case& wanted : cases) {
    const Font& font = fonts.named(wanted.name);
    EXPECT_EQ(font.size, wanted.size) << wanted.name;
    EXPECT_EQ(font.across, wanted.across) << wanted.name;
    EXPECT_EQ(font.down, wanted.down) << wanted.name;
    EXPECT_EQ(font.stroke, wanted.stroke) << wanted.name;
    EXPECT_EQ(font.strokeColour, findColour(wanted.strokeColour)) << wanted.name;
    EXPECT_EQ(font.offset, (Point{0, wanted.lower})) << wanted.name;
  }
  // Names that differ only in their case share one font, at one address.
  EXPECT_EQ(&fonts.named("ht_24_RB_stroke_saddlebrown_y10"), &fonts.named("HT_24_rb_stroke_saddlebrown_Y10"));
}

TEST_F(TextTest, AValueHasSomeAirBehindItsCaption) {
  // What the joined text is wider than its two parts measured alone: the air put between them.
  const auto airBefore = [&](const std::string& value, const std::string& caption) {
    const Font& font = fonts.named("ht_20_lc");
    return fonts.width(font, caption + value) - fonts.width(font, caption) - fonts.width(font, value);
  };
  EXPECT_GT(airBefore("324", "Score:"), 2);
  EXPECT_GT(airBefore("(+7)", "Luck"), 2);
  EXPECT_GT(airBefore("Attack +10%", "Lv.1:"), 2);
  EXPECT_GT(airBefore("+20", "Attack"), 2);
  EXPECT_GT(airBefore("Home", "1."), 2);
  // The air is the same whichever letter follows, though a T may be set closer than an H.
  EXPECT_NEAR(airBefore("The", "1."), airBefore("Home", "1."), 0.1);
  // No air where the sign may belong to a number, a time or an address, as in 1.5, 12:30 or a
  // port, nor where the value brings its own blank.
  EXPECT_LT(airBefore("5", "1."), 2);
  EXPECT_LT(airBefore("30", "12:"), 2);
  EXPECT_LT(airBefore(" 324", "Score:"), 2);
  EXPECT_LT(airBefore("//example.org", "http:"), 2);
  EXPECT_LT(airBefore("4700", "Realm: example.org:"), 2);
  // Caption and value are often two runs of different looks. The air between them has to be the
  // same as within one run, or the text would change its width with its colours.
  for (const auto& [caption, value] : {std::pair("Score:", "324"), {"1.", "Home"}, {"+187", "(max. 304)"}}) {
    RichText coloured;
    coloured.add({{.text = caption, .font = "ht_20_lc"}, {.text = value, .font = "ht_20_lc"}});
    coloured.layOut(fonts, engine.pictures, 200);
    EXPECT_NEAR(coloured.rows()[0].width, layOut(std::string(caption) + value, 200).rows()[0].width, 0.1);
  }
}

// A server may send such a text, and the game stands still until it is laid out.
TEST_F(TextTest, AVeryLongTextIsLaidOutInNoTime) {
  // This counts the processor's time, not the time on the wall, so a busy machine doesn't fail the
  // test.
  const std::clock_t begin = std::clock();
  size_t letters = 0;
  const auto text = layOut(std::string(32'000, 'x'), 400);
  for (const auto& row : text.rows()) letters += row.sprites.size();
  // One sprite for each x, so no letter is lost or doubled where a row breaks.
  EXPECT_EQ(letters, 32'000u);
  EXPECT_LT((std::clock() - begin) / CLOCKS_PER_SEC, 10);
}

TEST_F(TextTest, NamesOfPlayersFromAllOfEuropeCanBeRead) {
  const Font& font = fonts.named("ht_20_lc");
  for (const char* letter : {"Ł", "ś", "č", "ğ", "ı", "ő", "ώ", "é", "Я"})
    EXPECT_FALSE(fonts.letters(font, letter).pixels.empty()) << letter;
}

TEST_F(TextTest, SignsWithoutAPictureLeaveNoBoxes) {
  const Font& font = fonts.named("ht_20_lc");
  // Only "a" and "b" give sprites. The emoji must go as a whole, with its joiners and its skin
  // tone, and leave no width behind, so each text measures like "a b".
  for (const char* text : {"a b", "a😀 b", "😀a b", "a b👨‍👩‍👧", "a 👍🏽b"}) {
    std::vector<Sprite> sprites;
    fonts.line(sprites, font, text, {0, 0}, {});
    EXPECT_EQ(sprites.size(), 2u) << text;
    EXPECT_NEAR(fonts.width(font, text), fonts.width(font, "a b"), 0.5) << text;
  }
}

TEST(Signs, StayWhole) {
  // One sign to the eye, but several code points: the family is three people with two joiners, 3 *
  // 4 + 2 * 3 = 18 bytes, and the accented e is a letter and a mark, 3 bytes.
  const std::string family = "👨‍👩‍👧", accented = "e\u0301", thai = "ที่";
  for (const std::string& sign : {std::string("é"), family, accented, thai, std::string("👍🏽")}) {
    EXPECT_EQ(wholeSignLength(sign + "a"), sign.size()) << sign;
    // The "a" takes one byte, so in all these rooms the sign lacks at least one byte and has to be
    // left out whole. One byte more, and it fits.
    for (size_t room = 1; room <= sign.size(); ++room)
      EXPECT_EQ(firstSigns("a" + sign + "b", room), "a") << sign << " " << room;
    EXPECT_EQ(firstSigns("a" + sign + "b", 1 + sign.size()), "a" + sign);
  }
  // The man takes 4 bytes and the joiner 3; the woman would need 4 more, and 7 + 4 is over 8. So
  // the cut falls between code points, never inside one.
  EXPECT_EQ(firstSigns(family, 8), "👨\u200D") << "one that is longer than all the room";
}

TEST_F(TextTest, LettersComeFromTheFontThatShipsAndElseFromTheSystem) {
  const std::string noto = "/usr/share/fonts/truetype/noto/NotoSerif-Regular.ttf", file = folder.path + "shipped.ttf";
  if (!std::filesystem::exists(noto)) GTEST_SKIP() << "no " << noto;
  std::filesystem::copy_file(noto, file);
  const Font& font = fonts.named("ht_24_lc");
  // Measured before the file is opened, so these are the widths of the system's letters.
  const float latin = fonts.width(font, "Sword"), chinese = fonts.width(font, "长剑");
  fonts.open(file);
  // Letters are still measured after this, so opening the file must have taken all that is needed
  // from it.
  std::filesystem::resize_file(file, 0);  // an artist is just copying another one there
  EXPECT_NE(fonts.width(font, "Sword"), latin);
  // The opened font has no Chinese letters, so these still come from the system.
  EXPECT_EQ(fonts.width(font, "长剑"), chinese);
  EXPECT_EQ(fonts.width(fonts.named("ht_24_lc_system"), "Sword"), latin) << "which no delivered file changes";
}

TEST_F(TextTest, LettersLookAsInTheFontThatWasOpenedLast) {
  const std::string folder = "/usr/share/fonts/truetype/noto/";
  std::vector<Sprite> letters;
  for (const char* file : {"NotoSerif-Regular.ttf", "NotoSerif-Bold.ttf"}) {  // which number their letters alike
    if (!std::filesystem::exists(folder + file)) GTEST_SKIP() << "no " << file;
    fonts.open(folder + file);
    fonts.line(letters, fonts.named("ht_40_lc"), "I", {}, {});
  }
  EXPECT_GT(letters.at(1).from.w, letters.at(0).from.w);
}

// The same name is read on dark panels and on the light paper of bubbles.
TEST_F(TextTest, ColoursCanBeReadWhereTheyStand) {
  // How bright the first run is once the parser has fitted its colour to the ground it stands on.
  const auto brightness = [](const FontRecord& font, const char* text) {
    const Colour colour = XmlConverter::parseText(text, font).at(0).colour;
    return greyLevel(colour.r, colour.g, colour.b);
  };
  // The same four texts have to come out light on a panel and dark in a bubble; only in_bubble
  // differs between the two checks.
  for (const char* text : {"text", "#redtext", "#ublacktext", "#cyan_20_stroke_ublacktext"}) {
    EXPECT_GT(brightness({.default_color = "ublack"}, text), 120) << text;
    EXPECT_LT(brightness({.default_color = "ublack", .in_bubble = true}, text), 90) << text;
  }
}

TEST_F(TextTest, ASizeMayStandOnEitherSideOfTheStroke) {
  // The 20 replaces the 24 of the default font, while its alignment, lc, is kept.
  for (const char* style : {"#green_20_stroke", "#green20stroke", "#greenstroke20"})
    EXPECT_EQ(XmlConverter::parseText(std::string(style) + " x1", {.defalut_font = "ht_24_lc"}).at(0).font,
              "ht_20_lc_stroke")
        << style;
}

TEST_F(TextTest, ThreeScriptsAreMeasuredAndDrawn) {
  const Font& font = fonts.named("ht_24_lc");
  for (const char* text : {"Sword", "长剑", "ดาบ", "a 剑 ดา b"}) {
    std::vector<Sprite> sprites;
    fonts.line(sprites, font, text, {0, 0}, {});
    EXPECT_GT(fonts.width(font, text), 20) << text;
    EXPECT_GE(sprites.size(), 2u) << text;
  }
  EXPECT_FLOAT_EQ(fonts.width(font, ""), 0);
  // A tone mark stands on its letter and takes no room of its own.
  EXPECT_NEAR(fonts.width(font, "ก่"), fonts.width(font, "ก"), 0.5);
}

TEST_F(TextTest, ALargeWindowGetsMorePixelsInTheSamePlace) {
  const Font& font = engine.fonts.named("ht_24_lc");
  const auto letter = [&] {
    std::vector<Sprite> sprites;
    engine.fonts.line(sprites, font, "M", {10, 10}, font.colour);
    return sprites.at(0);
  };
  const Sprite small = letter();
  // The first sprite has to be taken before this. Afterwards the part cut from the picture has
  // twice the pixels each way, while its place on the screen stays, but for rounding to whole
  // pixels.
  engine.fonts.setDensity(2);
  const Sprite large = letter();
  EXPECT_NEAR(large.from.w, 2 * small.from.w, 3);
  EXPECT_NEAR(large.from.h, 2 * small.from.h, 3);
  EXPECT_NEAR(large.place.x, small.place.x, 1);
  EXPECT_NEAR(large.place.y, small.place.y, 1);
  EXPECT_NEAR(large.place.w, small.place.w, 1.5);
  EXPECT_NEAR(large.place.h, small.place.h, 1.5);
}

TEST_F(TextTest, RowsBreakBetweenWordsAndAnywhereInChinese) {
  const RichText english = layOut("one two three four", 80);
  ASSERT_GE(english.rows().size(), 2u);
  for (const auto& row : english.rows()) {
    EXPECT_LE(row.width, 85);
    ASSERT_FALSE(row.links.empty());
  }
  EXPECT_GT(layOut("中文没有空格也要换行", 80).rows().size(), 1u);
  EXPECT_GT(layOut("wordwithoutanyplacetobreak", 80).rows().size(), 1u);
  EXPECT_EQ(layOut("fits", 80).rows().size(), 1u);
  EXPECT_EQ(layOut("two\nrows", 80).rows().size(), 2u);
  const float word = fonts.width(fonts.named("ht_20_lc"), "exactly");
  EXPECT_FLOAT_EQ(layOut("exactly right", word + 1).rows()[0].width, word);  // the blank behind it needs no room
  const Font& font = fonts.named("ht_20_lc");
  RichText coloured;
  coloured.wrapWords = true;
  coloured.add({{.text = "exactly", .font = "ht_20_lc"}, {.text = " right", .font = "ht_20_lc"}});
  // There is room for " rig" but not for " right", so the second run has to begin a new row, and
  // its blank is dropped there.
  coloured.layOut(fonts, engine.pictures, word + fonts.width(font, " rig"));
  EXPECT_FLOAT_EQ(coloured.rows().at(1).width, fonts.width(font, "right"));  // no row begins with a blank
  const std::string sentence = "你好，再见";
  // Two signs would fit, but then the comma would begin the next row. So only the first stays,
  // which is 3 bytes in UTF-8.
  EXPECT_EQ(fonts.fitting(font, sentence, fonts.width(font, "你好") + 1, true), 3u);  // no row begins with a comma
  EXPECT_EQ(layOut("", 80).rows().size(), 0u);
  // Each row has to take at least one letter, or the layout would never get to the end.
  EXPECT_GT(layOut("x", 0).rows().size(), 0u);  // no width at all still ends
}

TEST_F(TextTest, AWordOfAnotherColourKeepsTheSignsThatEndIt) {
  struct Case {
    std::string before, after;
    std::vector<std::string> rows;
    // The default is read from the member before, so it has to be declared after it.
    std::string room = before;  // the rows are as wide as this
  };
  // In the first case the room is just that of "Use Old book". The question mark doesn't fit, so
  // "book" goes down with it, although it is in another run. A blank before the sign parts the
  // two, and then the sign goes down alone. In Chinese only the last sign goes along.
  const Case cases[] = {
      {"Use Old book", "?", {"Use Old ", "book?"}},
      {"Use Old book", "...", {"Use Old ", "book..."}},
      {"Use Old book", "? Yes.", {"Use Old ", "book? Yes."}, "Use Old book"},
      {"Use Old book", "?", {"Use Old book?"}, "Use Old book?"},
      {"exactly", "?", {"exactly?"}},  // no word is torn for them
      {"Look", "????", {"Look", "????"}},
      {"Use Old book ", "?", {"Use Old book ", "?"}},
      {"使用旧书", "?", {"使用旧", "书?"}},
  };
  const Font& font = fonts.named("ht_20_lc");
  const auto check = [&](std::vector<RichRun> runs, float width, const std::vector<std::string>& rows) {
    RichText rich;
    rich.wrapWords = true;
    rich.add(std::move(runs));
    rich.layOut(fonts, engine.pictures, width);
    // A wrong number of rows ends only this call, before the rows are indexed; the next cases
    // still run.
    ASSERT_EQ(rich.rows().size(), rows.size());
    for (size_t i = 0; i < rows.size(); ++i)
      EXPECT_NEAR(rich.rows()[i].width, fonts.width(font, rows[i]), 1) << rows[i];
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.before + each.after);
    check({{.text = each.before, .font = "ht_20_lc"}, {.text = each.after, .font = "ht_20_lc"}},
          fonts.width(font, each.room) + 1, each.rows);
  }
  const RichRun picture{.kind = RichRun::Kind::Icon, .text = "", .size = {60, 20}};
  RichText icon;
  icon.wrapWords = true;
  icon.add({picture, {.text = "?", .font = "ht_20_lc"}});
  icon.layOut(fonts, engine.pictures, 61);
  EXPECT_EQ(icon.rows().size(), 2u);  // nothing stands beyond the edge behind a picture
}

// A link's name is typed by players: whatever stands in it, it is neither mark-up nor another link.
TEST_F(TextTest, LinksInMessagesAreReadByTheirParser) {
  const std::string mark = "\x03";
  // Of "2;7;name" the 7 becomes the target and all behind the second semicolon the words shown.
  // For any other link it returns nothing, and the parser of the message then has to show it as
  // text.
  const LinkParser parser = [](const std::string& link) -> std::optional<TextLink> {
    if (!link.starts_with("2;")) return std::nullopt;
    return TextLink{"item " + link.substr(2, 1), link.substr(4), "orange"};
  };
  // The first link holds mark-up, a doubled # and bars, all of which have to stay as typed. The
  // second doesn't begin with "2;", so it is refused and joins the "a" before it. The line break
  // is the third run.
  const auto runs = XmlConverter::parseText(
      "#lime" + mark + "2;7;#red##|x|" + mark + "a" + mark + "#red9" + mark + "#br", {.link_parser = parser});
  ASSERT_EQ(runs.size(), 3u);
  EXPECT_EQ(runs[0].text, "#red##|x|");
  EXPECT_EQ(runs[0].link, "item 7");
  EXPECT_EQ(runs[0].colour, colourNamed("orange"));
  EXPECT_EQ(runs[1].text, "a#red9");  // refused: plain text, in the colour before the link
  EXPECT_EQ(runs[1].colour, colourNamed("lime"));
  EXPECT_TRUE(runs[1].link.empty());
  // Escaping takes the marks away. Had they stayed, the parser would have made a link that reads
  // "me".
  const auto name = XmlConverter::parseText(XmlConverter::escape(mark + "2;7;me" + mark), {.link_parser = parser});
  EXPECT_EQ(name.at(0).text, "2;7;me");
}

TEST_F(TextTest, PlaceholderWordsAreLookedUpAndNeverMarkUp) {
  RichDisplayer& displayer = engine.gui.root().add<RichDisplayer>("tip");
  // The reply looks like mark-up on purpose. Shown as plain signs it is as wide as "##red", where
  // the doubled # stands for one; read as a colour it would have no width.
  displayer.on(GuiEvent::TranslateWord,
               {[](const GuiArgs& args) { *args.reply = args.text == "hero" ? "#red" : "?"; }});
  displayer.setSize(600, 30);
  const auto width = [&](const std::string& text) {
    AddRdContent(displayer, text);
    return displayer.textSize().w;
  };
  EXPECT_FLOAT_EQ(width("#{hero}"), width("##red"));
  EXPECT_EQ(XmlConverter::parseText(XmlConverter::escape("#{hero}")).at(0).text, "#{hero}");
}

}  // namespace
