/*
 * Draws samples of the engine's texts, controls, pictures and figures on sheets and writes them as
 * PNG files. A sheet is a title with a list of functions, which run in order on one Leaf; it
 * remembers where the next sample goes, so a function carries on where the one before stopped. The
 * frame belongs to the gui and outlives the Leaf: the picture is taken when the Leaf is gone, and
 * then the frame is removed, as the next sheet makes one of the same name. The icon needs no
 * frame: its pixels are copied straight from a page of pictures.
 */
#include "main/Gallery.h"

#include <array>
#include <filesystem>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "engine/stage/Stage.h"

using namespace engine;

namespace {

// A row has 592 to fill: seven samples of 70 with six gaps of 16 take 586, and an eighth would
// make it 672.
constexpr float MARGIN = 24, WIDTH = 640 - 2 * MARGIN;

// Puts samples into rows below headings, each with its name underneath.
class Leaf {
 public:
  Leaf(Engine& engine, const std::string& title) : frame_(engine.gui.makeFrame("gallery")) {
    frame_.setSize(640, 960);
    frame_.addDraw(Draw::Kind::NineSlice, "mianBanDi");
    Control& strip = frame_.add<Label>("title");
    strip.setPos(140, 6);
    strip.setSize(360, 56);
    strip.addDraw(Draw::Kind::NineSlice, "biaoTiTiao");
    write(strip, title, "ht_28_cc_stroke_saddlebrown", colourNamed("navajowhite"));
  }

  // Closes the row above, if it holds anything, with 12 to spare, so a part need not end its last
  // row itself. The first heading finds a height of 0 and stays at 72; its samples start at 104.
  void heading(const std::string& text) {
    y_ += rowHeight_ + (rowHeight_ > 0 ? 12.f : 0.f);
    Control& line = place(frame_.add<Label>(next()), {MARGIN, y_, WIDTH, 26});
    write(line, text, "ht_20_lc_stroke_saddlebrown", colourNamed("gold"));
    y_ += 32;
    startRow();
  }

  // Rows are broken by hand, since sample() does not wrap. After buttons 52 high with captions, y_
  // grows by 72 + 8 = 80. An empty row still moves it by 8.
  void row() {
    y_ += rowHeight_ + 8;
    startRow();
  }

  template <class T = Control>
  T& sample(const std::string& caption, float w, float h) {
    T& control = frame_.add<T>(next());
    place(control, {x_, y_, w, h});
    if (!caption.empty()) {
      // A caption is at least 84 wide and centred: below a sample of 58 it begins 13 further left.
      // It does not move x_, so a caller who wants room for it has to skip() that.
      const float wide = std::max(w, 84.f);
      Control& words = place(frame_.add<Label>(next()), {x_ + (w - wide) / 2, y_ + h + 1, wide, 18});
      write(words, caption, "ht_14_cc", colourNamed("wheat"));
    }
    x_ += w + GAP;
    // The tallest sample decides where the next row starts. A caption counts as 20: 1 of space, 18
    // of height and 1 to spare.
    rowHeight_ = std::max(rowHeight_, h + (caption.empty() ? 0 : 20));
    return control;
  }

  void skip(float w) { x_ += w; }

  // Static and apart from sample(), as it also serves controls inside a sample, such as tab items
  // and scroll lines. Each call adds another title draw unless the control is a Button, so write a
  // label once.
  static void write(Control& control, const std::string& text, const std::string& font, Colour colour = {}) {
    control.setFont(font);
    control.setTitleColour(colour);
    control.setTitle(text);
    if (!dynamic_cast<Button*>(&control)) control.addDraw(Draw::Kind::Title);
  }

 private:
  static constexpr float GAP = 16;
  static Control& place(Control& control, Rect at) {
    control.setPos(at.x, at.y);
    control.setSize(at.w, at.h);
    return control;
  }
  // Headings and captions take their names from the same counter, so names within a frame stay
  // unique, but the number is not that of the sample.
  std::string next() { return "sample" + std::to_string(++samples_); }
  void startRow() {
    x_ = MARGIN;
    rowHeight_ = 0;
  }

  Frame& frame_;
  // The corner of the next sample, and the height of the row so far. The title strip ends at 6 +
  // 56 = 62, so 72 is clear of it.
  float x_ = MARGIN, y_ = 72, rowHeight_ = 0;
  int samples_ = 0;
};

Draw& image(Control& control, const std::string& name, Draw::Kind kind = Draw::Kind::Image) {
  return control.addDraw(kind, name);
}

void texts(Leaf& leaf) {
  leaf.heading("Text");
  constexpr std::array<std::array<const char*, 3>, 3> LINES = {{
      {"Six heroes stand ready.", "ht_24_lc_stroke_saddlebrown", "white"},
      {"六位英雄已经准备好了。", "ht_24_lc_stroke_navy", "gold"},
      {"วีรบุรุษทั้งหกพร้อมแล้ว", "ht_24_lc_stroke_darkgreen", "palegreen"},
  }};
  for (const auto& [text, font, colour] : LINES) {
    Leaf::write(leaf.sample<Label>("", 290, 30), text, font, colourNamed(colour));
    // Two texts of 290 fill a row; the third then shares the next one with the rich text. This
    // compares pointers, not letters, which works because `text` is an element of LINES itself.
    if (text == LINES[1][0]) leaf.row();
  }
  auto& rich = leaf.sample<RichDisplayer>("", 290, 66);
  rich.setWrapWords(true);
  rich.add({{.text = "Rich text holds ", .font = "ht_18_lc"},
            {.text = "links", .font = "ht_18_lc", .colour = colourNamed("deepskyblue"), .link = "help"},
            {.text = ", icons ", .font = "ht_18_lc"},
            {.kind = RichRun::Kind::Icon, .text = "jinBi", .size = {22, 22}},
            {.text = " and several colours, ", .font = "ht_18_lc"},
            {.text = "wrapped between words.", .font = "ht_18_lc", .colour = colourNamed("orange")}});
}

void buttons(Leaf& leaf) {
  leaf.heading("Controls");
  const auto button = [&](const std::string& caption, const std::string& picture) -> Button& {
    auto& made = leaf.sample<Button>(caption, 132, 52);
    made.setImage(picture);
    Leaf::write(made, "Fight", "ht_22_cc_stroke_saddlebrown");
    return made;
  };
  button("button", "anNiu1");
  // Nothing presses this button: it gets the picture of the held state as its ordinary one.
  button("held", "anNiu1_down");
  button("second kind", "anNiu2");
  button("disabled", "anNiu1").setEnabled(false);
  leaf.row();

  // The box is 44 wide and its caption 84, so the words reach 20 to the left; this keeps them
  // within the margin. The 24 after each box makes steps of 44 + 16 + 24 = 84, so the captions
  // just touch.
  leaf.skip(20);
  for (bool on : {false, true}) {
    auto& box = leaf.sample<CheckBox>(on ? "checked" : "check box", 44, 44);
    box.setImage("gouXuan");
    box.setChecked(on);
    leaf.skip(24);
  }
  for (const char* text : {"", "Rosalind"}) {
    auto& edit = leaf.sample<Edit>(*text ? "edit" : "empty edit", 170, 40);
    image(edit, "shuRuTiao", Draw::Kind::NineSlice);
    edit.setFont("ht_20_lc_X12");
    edit.setPlaceholder("Your name");
    edit.setText(text);
  }
  // Needed here because controls() goes on without a heading, which would have closed the row.
  leaf.row();
}

void controls(Leaf& leaf) {
  auto& slider = leaf.sample<Slider>("slider", 180, 32);
  slider.setValue(60);
  auto& bar = leaf.sample<ImageBox>("filling bar", 180, 28);
  image(bar, "jinDuTiaoKuang");
  // Only the inner picture is cut to 70 percent; the one added before it stays whole.
  image(bar, "jinDuTiaoNei").shownAcross = 0.7f;
  auto& tab = leaf.sample<Tab>("tab group", 190, 40);
  for (int i = 0; i < 3; ++i) {
    auto& item = tab.add<CheckBox>("item" + std::to_string(i));
    // Three items of 62 in steps of 64 end at 190, the width of the tab group.
    item.setPos(float(i) * 64, 0);
    item.setSize(62, 40);
    item.setImage("anNiuBiaoQian");
    Leaf::write(item, std::array{"All", "Bag", "Shop"}[i], "ht_18_cc_stroke_saddlebrown");
    tab.addItem(item);
  }
  tab.select(1);
  leaf.row();

  auto& scroll = leaf.sample<Scroll>("scroll widget", 180, 100);
  image(scroll, "diKuang", Draw::Kind::NineSlice);
  // Six lines of 30 make 180 in a box of 100, so there is something to scroll. The offset of 18
  // stops within the first line.
  for (int i = 0; i < 6; ++i) {
    auto& line = scroll.add<Label>("line" + std::to_string(i));
    line.setPos(12, float(i) * 30);
    line.setSize(156, 30);
    Leaf::write(line, "Line " + std::to_string(i + 1), "ht_18_lc");
  }
  scroll.setOffset(18);
  auto& page = leaf.sample<Page>("page widget", 180, 100);
  image(page, "diKuang", Draw::Kind::NineSlice);
  for (int i = 0; i < 2; ++i) Leaf::write(page.addPage(), "Page " + std::to_string(i + 1), "ht_24_cc");
  page.show(1);
  leaf.sample<AnimBox>("animation", 90, 100).play("zhuanDong");
}

void draws(Leaf& leaf) {
  leaf.heading("Draws");
  image(leaf.sample("plain", 72, 72), "wuQi_jian");
  image(leaf.sample("mirrored", 72, 72), "wuQi_jian").mirrored = true;
  image(leaf.sample("flipped", 72, 72), "wuQi_jian").flipped = true;
  auto& turned = leaf.sample("turned", 72, 72);
  image(turned, "wuQi_jian");
  turned.setRotation(30);
  auto& grey = leaf.sample("greyed", 72, 72);
  image(grey, "wuQi_jian");
  grey.setGrey(true);
  auto& faded = leaf.sample("faded", 72, 72);
  image(faded, "wuQi_jian");
  faded.setAlpha(110);
  leaf.row();

  image(leaf.sample("nine-slice", 160, 84), "tips", Draw::Kind::NineSlice);
  image(leaf.sample("tiled", 128, 84), "xingXing", Draw::Kind::Tiled);
  auto& clip = leaf.sample("clipped", 84, 84);
  clip.setClipsChildren(true);
  clip.addDraw(Draw::Kind::Rectangle).colour = {0, 0, 0, 90};
  auto& part = clip.add<Label>("part");
  // The child spans -30 to 114 in a box of 84, so it sticks out by 30 on every side and the
  // clipping has something to cut.
  part.setPos(-30, -30);
  part.setSize(144, 144);
  image(part, "dunPai");
  auto& lines = leaf.sample("lines", 150, 84);
  // A fan of nine lines from the lower left corner: their ends run from (0, 32) to (150, 0), and
  // their size from 1 to 5.
  for (int i = 0; i <= 8; ++i) {
    Draw& line = lines.addDraw(Draw::Kind::Line);
    line.from = {0, 84};
    line.to = {float(i) * 150 / 8, float(8 - i) * 4};
    line.size = 1 + float(i) / 2;
    line.colour = colourNamed(i % 2 ? "gold" : "tomato");
  }
}

void art(Leaf& leaf) {
  leaf.heading("Stand-in art");
  constexpr std::array<std::array<const char*, 2>, 14> THINGS = {{{"coins", "jinBi"},
                                                                  {"diamonds", "zuanShi"},
                                                                  {"star", "xingXing"},
                                                                  {"heart", "xinXin"},
                                                                  {"lock", "suo"},
                                                                  {"close", "guanBi"},
                                                                  {"back", "fanHui"},
                                                                  {"potion", "yaoShui"},
                                                                  {"scroll", "juanShu"},
                                                                  {"shield", "dunPai"},
                                                                  {"ring", "jieZhi"},
                                                                  {"chest", "baoXiang"},
                                                                  {"bag", "beiBao"},
                                                                  {"gem", "baoShi"}}};
  for (size_t i = 0; i < THINGS.size(); ++i) {
    if (i == 7) leaf.row();
    image(leaf.sample(THINGS[i][0], 70, 64), THINGS[i][1]);
  }
  leaf.row();
  for (int i = 1; i <= 7; ++i) {
    auto& hero = leaf.sample("hero " + std::to_string(i), 70, 70);
    image(hero, "pinZhiKuang" + std::to_string(i));
    Draw& head = image(hero, "touXiang" + std::to_string(i));
    head.whole = false;
    // Leaves an edge of 6 for the frame below it: 6 + 58 + 6 = 70.
    head.area = {6, 6, 58, 58};
  }
}

void actions(Leaf& leaf) {
  leaf.heading("Figures and what they do");
  constexpr std::array ACTIONS = {"idle", "run", "attack", "shoot", "cast", "hit", "fall", "cheer"};
  for (int art : {1, 124}) {
    for (const char* action : ACTIONS) {
      Actor& actor = leaf.sample<ActorViewer>(action, 58, 88).add(art);
      actor.scale = 0.62f;
      actor.play(action, false);
      // A picture stands still, so the action is moved on by hand: by 0.65 for "fall", which is
      // ACTIONS[6], and by 0.2 for the others. Whoever reorders the list has to change that index
      // too.
      actor.update(action == ACTIONS[6] ? 0.65f : 0.2f);
    }
    leaf.row();
  }
}

// Small figures in rows, with their numbers.
void cast(Leaf& leaf, const std::vector<int>& arts) {
  for (size_t i = 0; i < arts.size(); ++i) {
    // Eight figures of 58 take 576 of the 592. The break comes before the ninth, not after the
    // eighth, so the last row stays open even when it is full, and the caller has to end it.
    if (i > 0 && i % 8 == 0) leaf.row();
    leaf.sample<ActorViewer>(std::to_string(arts[i]), 58, 88).add(arts[i]).scale = 0.66f;
  }
}

void people(Leaf& leaf) {
  leaf.heading("People");
  cast(leaf, {1, 2, 3, 901, 907, 911, 913, 916, 921, 3095, 3096, 3097, 3098, 4021, 18010});
}

void pets(Leaf& leaf) {
  leaf.heading("Pets");
  std::vector<int> arts;
  for (int art = 101; art <= 140; ++art) arts.push_back(art);
  cast(leaf, arts);
  // The forty figures fill five rows exactly; without this call the next ones would go on to the
  // right of the fifth.
  leaf.row();
  cast(leaf, {18011, 18030, 9101, 9102, 9103, 9104, 9105});
  leaf.row();
  for (int art : {101, 108, 122, 129, 138, 140}) image(leaf.sample("portrait", 58, 58), "pet_" + std::to_string(art));
}

void monsters(Leaf& leaf) {
  leaf.heading("Monsters, and three bosses");
  std::vector<int> arts;
  // The last digit follows from the tens: 3010 gives 3010 + 301 % 4 = 3011, then come 3022, 3033
  // and 3040. That makes 24 figures, or three full rows.
  for (int art = 3010; art <= 3240; art += 10) arts.push_back(art + art / 10 % 4);
  cast(leaf, arts);
  leaf.row();
  // Three bosses and four portraits share one row: 3 * 86 + 4 * 58 + 6 * 16 = 586.
  for (int art : {3019, 3069, 3109}) leaf.sample<ActorViewer>(std::to_string(art), 86, 128).add(art).scale = 0.66f;
  for (int art : {3041, 3073, 3100, 3109})
    image(leaf.sample("portrait", 58, 58), "touXiang_monster" + std::to_string(art));
}

void effects(Leaf& leaf) {
  leaf.heading("Effects");
  constexpr std::array EFFECTS = {"blade", "arrow", "flame",  "frost", "lightning", "heal",  "shield", "poison",
                                  "stun",  "rage",  "summon", "wind",  "stone",     "water", "curse",  "burst"};
  for (size_t i = 0; i < EFFECTS.size(); ++i) {
    if (i == 8) leaf.row();
    // An effect is played by its name on an actor, just as a figure plays an action; the art is 0
    // here.
    Actor& actor = leaf.sample<ActorViewer>(EFFECTS[i], 58, 62).add(0, true);
    actor.scale = 0.5f;
    actor.play(EFFECTS[i], false);
    actor.update(0.3f);
  }
}

void numbers(Leaf& leaf) {
  leaf.heading("Numbers of a battle");
  for (const char* digits : {"num2_", "num3_", "num5_", "num_crit_"}) {
    Draw& draw = leaf.sample(digits, 126, 40).addDraw(Draw::Kind::Digits, digits);
    // The fourth character is a 3 in "num3_" alone, so that set shows the plus and the others the
    // minus.
    draw.digits = digits[3] == '3' ? "+275" : "-864";
  }
}

void lands(Leaf& leaf) {
  leaf.heading("Lands");
  for (const std::string kind : {"battleGround_", "chapterMap_"})
    for (int i = 1; i <= 10; ++i) {
      image(leaf.sample(kind + std::to_string(i), 104, 156), kind + std::to_string(i));
      // This also breaks after the tenth, so the second kind begins on a row of its own.
      if (i % 5 == 0) leaf.row();
    }
}

// Two sides of six, as a fight shows them.
void battle(Leaf& leaf) {
  auto& ground = leaf.sample<ActorViewer>("", 592, 868);
  image(ground, "battleGround_1");
  constexpr std::array SIDES = {std::array{101, 115, 108, 113, 129, 140},
                                std::array{3010, 3021, 3040, 3062, 3072, 3109}};
  for (size_t side = 0; side < 2; ++side)
    for (size_t i = 0; i < 6; ++i) {
      Actor& actor = ground.add(SIDES[side][i]);
      // A whole division: 0 for the first three of a side, 1 for the others, who stand 140 further
      // out and 40 lower. So the left side has x 222 and 82, the right one 370 and 510.
      const float row = float(i / 3);
      actor.at = {side ? 370 + row * 140 : 222 - row * 140, 400 + 170 * float(i % 3) + row * 40};
      actor.direction = side ? 6 : 2;
      // Adding the side shifts the list by one, so the sides do not mirror each other: the first
      // on the left attacks while the first on the right is idle.
      actor.play(std::array{"attack", "idle", "cast", "idle", "hit", "idle"}[(i + side) % 6], false);
      actor.update(0.3f);
    }
  // These are the places of two figures, worked out from the sums above: the first on the right,
  // and the fifth on the left at 222 - 140 and 400 + 170 + 40. Change them together.
  ground.flash("flame", {370, 400}).update(0.3f);
  ground.flash("heal", {82, 610}).update(0.3f);
}

struct Sheet {
  const char* title;
  std::vector<void (*)(Leaf&)> parts;
};

}  // namespace

std::string writeGallery(const std::string& file, const std::string& bundle, const std::string& writable) {
  Engine engine({.bundle = bundle, .writable = writable});
  engine.pictures.loadAllAreas("pictures/");
  std::string failure;
  // The loop does not stop at a failure: the remaining sheets are still tried, and the last
  // failure is the one told.
  engine.onFault = [&](const std::string& what) { failure = what; };
  const std::vector<Sheet> sheets = {{"Text and controls", {texts, buttons, controls, actions}},
                                     {"Pictures", {draws, art, people}},
                                     {"Pets", {pets, numbers}},
                                     {"Monsters", {monsters, effects}},
                                     {"Lands", {lands}},
                                     {"A battle", {battle}}};
  for (size_t i = 0; i < sheets.size(); ++i) {
    engine.call("gallery", [&] {
      Leaf leaf(engine, sheets[i].title);
      for (const auto part : sheets[i].parts) part(leaf);
    });
    std::filesystem::path name(file);
    // For out/all.png the second sheet becomes out/all-2.png; the first keeps the name as given.
    if (i > 0) name.replace_filename(name.stem().string() + "-" + std::to_string(i + 1) + name.extension().string());
    if (!writePng(name.string(), engine.picture())) failure = "cannot write " + name.string();
    engine.gui.frame("gallery")->remove();
  }
  return failure;
}

std::string writeIcon(const std::string& file, const std::string& bundle, const std::string& writable) {
  constexpr float SIDE = 128;
  Engine engine({.bundle = bundle, .writable = writable});
  engine.pictures.loadAllAreas("pictures/");
  const Region icon = engine.pictures.region("appLogo", {Wanted::Use::Icon, SIDE, SIDE});
  // SIDE is only the size asked for; the file gets the size that the region has.
  Bitmap picture{icon.w, icon.h, {}};
  for (int y = 0; y < icon.h; ++y)
    for (int x = 0; x < icon.w; ++x)
      picture.pixels.push_back(engine.pictures.page(icon.page).at(icon.x + x, icon.y + y));
  return writePng(file, picture) ? "" : "cannot write " + file;
}
