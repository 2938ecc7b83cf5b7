#include <algorithm>
#include <array>
#include <cmath>

#include "art/Palette.h"

namespace art {
namespace {

void panel(const Sketch& s) {
  const float round = std::min(14.f, s.unit / 2);
  s.paint.fill(box(s.inset(0.5f), round), {Colour{40, 42, 66, 255}, Colour{24, 24, 42, 255}});
  s.paint.fill(outline(box(s.inset(0.5f), round), 2.5f), {GOLD, DEEP_GOLD});
  s.paint.fill(outline(box(s.inset(4.5f), round - 3), 1), Colour{GOLD.r, GOLD.g, GOLD.b, 90});
}

// Whatever lies on a ground leaves a shadow below it, and its upper edge catches the light.
void sheet(const Sketch& s, Fill fill, Fill edge, float width) {
  constexpr float SHADOW = 3.5f;
  const float round = std::min(12.f, s.unit / 2);
  const Rect at{1, 1, s.w - 2, s.h - 2 - SHADOW};
  const Shape plate = box(at, round);
  s.paint.fill(without(box({at.x, at.y + SHADOW, at.w, at.h}, round), plate), Colour{0, 0, 0, 110});
  s.paint.fill(plate, fill, at);
  s.paint.fill(outline(plate, width), edge, at);
  s.paint.fill(box({at.x + round, at.y + width, at.w - 2 * round, 1}), Colour{255, 255, 255, 40});
}

constexpr Colour BRIGHT_EDGE{240, 204, 126, 255}, DARK_EDGE{120, 84, 44, 255};

// A card takes the colour of the ground.
void card(const Sketch& s) {
  sheet(s, {Colour{24, 20, 34, 140}, Colour{12, 9, 20, 180}}, {BRIGHT_EDGE, DARK_EDGE}, 1.6f);
}

// What something will be, beside what it is.
void nextCard(const Sketch& s) {
  s.paint.fill(outline(box(s.inset(0), std::min(14.f, s.unit / 2)), 3), Colour{150, 250, 120, 60});
  sheet(s, {Colour{38, 74, 44, 255}, Colour{18, 40, 30, 255}}, {Colour{190, 250, 130, 255}, Colour{70, 150, 56, 255}},
        2);
}

void leather(const Sketch& s) {
  sheet(s, {Colour{94, 63, 42, 255}, Colour{58, 38, 27, 255}}, {BRIGHT_EDGE, DARK_EDGE}, 3);
  if (s.unit < 24) return;
  for (const float x : {9.f, s.w - 9})
    for (const float y : {9.f, s.h - 12.5f})
      s.paint.fill(circle({x, y}, 2.5f), {CREAM, DEEP_GOLD}, {x - 3, y - 3, 6, 6});
}

// A part that lies deeper than the ground.
void deep(const Sketch& s) {
  const Shape hole = box(s.inset(0.5f), std::min(10.f, s.unit / 2));
  s.paint.fill(hole, {Colour{12, 11, 20, 228}, Colour{24, 20, 32, 216}});
  s.paint.fill(outline(hole, 1.5f), {Colour{0, 0, 0, 170}, Colour{GOLD.r, GOLD.g, GOLD.b, 150}});
}

// Where something can lie, and nothing does yet.
void socket(const Sketch& s) {
  const float round = std::min(12.f, s.unit * 0.3f);
  const Shape hole = box(s.inset(1), round);
  s.paint.fill(hole, {Colour{4, 4, 12, 150}, Colour{34, 32, 54, 130}});
  s.paint.fill(outline(hole, 1.5f), {Colour{GOLD.r, GOLD.g, GOLD.b, 60}, Colour{GOLD.r, GOLD.g, GOLD.b, 130}});
}

// Behind white words over a land. It has no edge.
void softShade(const Sketch& s) {
  const Rect dark = s.inset(s.unit * 0.5f);
  for (int step = 0; step < std::min(int(s.unit * 0.5f), 100); ++step)
    s.paint.fill(box({dark.x - float(step), dark.y - float(step), dark.w + 2 * float(step), dark.h + 2 * float(step)},
                     s.unit * 0.3f + float(step)),
                 Colour{12, 10, 20, 9});
}

// Behind letters at the foot of a framed picture: it rises out of the dark, within the frame.
void captionShade(const Sketch& s) {
  constexpr float FRAME = 4, ROUND = 5;
  constexpr Colour DARK{10, 8, 18, 215};
  const float rise = std::round(s.h * 0.45f);
  const Shape foot = box({FRAME, -ROUND, s.w - 2 * FRAME, s.h - FRAME + ROUND}, ROUND);
  s.paint.fill(foot, {Colour{DARK.r, DARK.g, DARK.b, 0}, DARK}, {0, 0, s.w, rise});
  s.paint.fill(foot, DARK, {0, rise, s.w, s.h - rise});
}

// Behind words that lie on a picture.
void wordsPlate(const Sketch& s) { s.paint.fill(box(s.inset(0.5f), s.unit / 2), Colour{10, 8, 18, 190}); }

// Behind every second entry of a text that is a table.
void band(const Sketch& s) { s.paint.fill(box(s.inset(0), std::min(6.f, s.unit / 2)), Colour{0, 0, 0, 70}); }

// Light, for dark letters.
void paper(const Sketch& s) {
  const float round = std::min(12.f, s.unit / 2);
  s.paint.fill(box(s.inset(0.5f), round), {CREAM, Colour{232, 208, 160, 255}});
  s.paint.fill(outline(box(s.inset(0.5f), round), 2.5f), {DEEP_GOLD, WOOD});
}

// What somebody says: the corner at its upper right points at the speaker, or at the upper left.
template <bool LEFT>
void speech(const Sketch& s) {
  constexpr float TAIL = 22;
  const auto words = box({0.5f, 0.5f, s.w - TAIL, s.h - 1}, std::min(12.f, s.unit / 2));
  const auto tail = polygon({{s.w - TAIL - 6, 8}, {s.w - 1, 4}, {s.w - TAIL - 6, 22}});
  const Shape bubble = [=, width = s.w](Point p) {
    if (LEFT) p.x = width - p.x;
    return std::min(words(p), tail(p));
  };
  s.paint.fill(bubble, {CREAM, Colour{232, 208, 160, 255}});
  s.paint.fill(outline(bubble, 2.5f), {DEEP_GOLD, WOOD});
}

// Around something that stays in view.
void openFrame(const Sketch& s) {
  const auto edge = box(s.inset(4), 14);
  s.paint.fill(outline(edge, 8), Colour{GOLD.r, GOLD.g, GOLD.b, 70});
  s.paint.fill(outline(edge, 3.5f), {CREAM, GOLD});
}

void stripOf(const Sketch& s, uint8_t alpha, float beside = 0.5f) {
  const auto whole = box({beside, 0.5f, s.w - 2 * beside, s.h - 1}, std::min(s.h / 2, 16.f));
  s.paint.fill(whole, {Colour{20, 24, 44, alpha}, Colour{44, 52, 84, alpha}});
  s.paint.fill(outline(whole, 1.5f), {GOLD, DEEP_GOLD});
}

void strip(const Sketch& s) { stripOf(s, 214); }
void menuBar(const Sketch& s) { stripOf(s, 250); }  // names on the map behind it would mix with those of its buttons

// A great title, in a place that has room for the longest: as wide as its words, so that it covers nobody beside it.
void honour(const Sketch& s) {
  const float words = float(s.letters(s.word, {s.w, s.h * 0.66f}, 0).w) + s.h;
  stripOf(s, 214, std::max(0.5f, (s.w - words) / 2));
}

void titleStrip(const Sketch& s) {
  const Colour colour = number(s) ? darker(ownColour(s), 0.2f) : Colour{170, 104, 48, 255};
  const float cut = s.h / 3;
  const auto plate = polygon({{0.5f, 0.5f}, {s.w - 0.5f, 0.5f}, {s.w - cut, s.h - 1}, {cut, s.h - 1}});
  s.paint.fill(plate, {colour, darker(colour, 0.45f)});
  s.paint.fill(outline(plate, 2.5f), {GOLD, DEEP_GOLD});
}

void frame(const Sketch& s) {
  Colour colour = GOLD;
  constexpr std::array<std::pair<std::string_view, Colour>, 11> QUALITIES = {{
      {"white", {220, 214, 200, 255}},
      {"bai", {220, 214, 200, 255}},
      {"green", {90, 190, 80, 255}},
      {"lv", {90, 190, 80, 255}},
      {"blue", {70, 140, 230, 255}},
      {"lan", {70, 140, 230, 255}},
      {"purple", {170, 90, 220, 255}},
      {"zi", {170, 90, 220, 255}},
      {"orange", {244, 150, 40, 255}},
      {"cheng", {244, 150, 40, 255}},
      {"red", {224, 60, 60, 255}},
  }};
  for (const auto& [word, quality] : QUALITIES)
    if (s.says(word)) colour = quality;
  const float round = s.unit * 0.2f, width = std::max(3.f, s.unit * 0.12f);
  if (s.says("_c_")) colour = {96, 190, 255, 255};  // chosen
  if (!s.says("kong")) s.paint.fill(box(s.inset(1), round), {Colour{30, 34, 56, 120}, Colour{14, 16, 30, 120}});
  s.paint.fill(outline(box(s.inset(0.5f), round), width), {lighter(colour, 0.35f), darker(colour, 0.35f)});
  s.paint.fill(outline(box(s.inset(0.5f), round), 1), darker(colour, 0.6f));
}

void barTrough(const Sketch& s) {
  s.paint.fill(box(s.inset(0.5f), s.h / 2), {NIGHT, NAVY});
  s.paint.fill(outline(box(s.inset(0.5f), s.h / 2), std::max(2.f, s.h * 0.1f)), {GOLD, DEEP_GOLD});
}

// Closes a bar whose fill stops before its ends.
void barCap(const Sketch& s) {
  const Shape cap = box(s.inset(0.5f), s.w * 0.45f);
  s.paint.fill(cap, {lighter(GOLD, 0.2f), DEEP_GOLD});
  s.paint.fill(outline(cap, 1.5f), darker(DEEP_GOLD, 0.4f));
  s.paint.fill(circle(s.centre, s.w * 0.18f), {CREAM, GOLD});
}

void barFill(const Sketch& s) {
  const Colour colour = s.says("hong") || s.says("red") || s.says("xue") ? RED
                        : s.says("lan") || s.says("blue")                ? Colour{60, 140, 230, 255}
                                                                         : Colour{92, 164, 48, 255};
  s.paint.fill(box(s.inset(0), s.h * 0.3f), {lighter(colour, 0.12f), darker(colour, 0.3f)});  // white figures lie on it
  s.paint.fill(box({2, 2, s.w - 4, s.h * 0.2f}, s.h * 0.1f), Colour{255, 255, 255, 70});
}

// Over a bar, however far that is filled.
void barSheen(const Sketch& s) {
  s.paint.fill(box({2, 1, s.w - 4, s.h * 0.45f}, s.h * 0.2f), Colour{255, 255, 255, 70});
}

void shade(const Sketch& s) { s.paint.fill(box(s.inset(0)), Colour{0, 0, 0, 128}); }

// Behind words at the foot of a map: what stands above them is in the light.
void goalShade(const Sketch& s) {
  constexpr Colour NONE{8, 12, 20, 0}, FULL{8, 12, 20, 150};
  constexpr float FROM = 16, TO = 44;
  s.paint.fill(box(s.inset(-1)), {NONE, FULL}, {0, FROM, s.w, TO - FROM});
  s.paint.fill(box(s.inset(-1)), FULL, {0, TO, s.w, s.h - TO});
}

// Around the game, where the window is wider or higher.
void surround(const Sketch& s) { s.paint.fill(box(s.inset(0)), {NAVY, NIGHT}); }

// What a picture shows whose name says nothing.
void untold(const Sketch& s) {
  switch (s.use) {
    case Wanted::Use::Panel: return panel(s);
    case Wanted::Use::Button: return s.show(s.w > s.h * 1.4f ? "button" : s.words, s.w > s.h * 1.4f ? "" : "thing");
    case Wanted::Use::CheckBox: return s.show("check");
    case Wanted::Use::Bar: return barFill(s);
    case Wanted::Use::Figure: return s.show("figure_");
    default: break;
  }
  if (s.w >= 480 && s.h >= 600) return s.show("scenery");
  if (s.w > s.h * 2.2f) return strip(s);
  s.words.ends_with("di") ? panel(s) : s.show(s.words, "thing");
}

// Behind the name of something of that quality, between two points. An ordinary one is plainer.
void qualityPlate(const Sketch& s) {
  constexpr std::array<std::pair<std::string_view, Colour>, 4> QUALITIES = {{{"lv", {66, 130, 60, 255}},
                                                                             {"lan", {50, 100, 170, 255}},
                                                                             {"zi", {120, 62, 160, 255}},
                                                                             {"jin", {180, 104, 34, 255}}}};
  Colour colour{92, 92, 102, 255};
  for (const auto& [word, quality] : QUALITIES)
    if (s.words.ends_with(word)) colour = quality;
  const float point = s.h * 0.4f, edge = s.h * 0.14f;
  const auto plate = polygon({{point, edge},
                              {s.w - point, edge},
                              {s.w - 1, s.h / 2},
                              {s.w - point, s.h - edge},
                              {point, s.h - edge},
                              {1, s.h / 2}});
  s.paint.fill(plate, {darker(colour, 0.25f), darker(colour, 0.65f)});
  s.paint.fill(outline(plate, s.says("02") ? 1.5f : 3), {GOLD, DEEP_GOLD});
}

const RegisterMotifs PANELS({
    {"pinzhi", qualityPlate},
    {"", untold},
    {"xinxidi", card},
    {"wupinhengtiao", card},
    {"wupinhengtiao_next", nextCard},
    {"textband", band},
    {"captionshade", captionShade},
    {"wordsplate", wordsPlate},
    {"softshade", softShade},
    {"mianban", panel},
    {"heidi", deep},
    {"socket", socket},
    {"heidi50%", shade},
    {"goalshade", goalShade},
    {"bg", panel},
    {"tips", leather},
    {"tipsbg", paper},
    {"duihua", paper},
    {"haoyouxinxikuang", paper},
    {"duihuaziji", speech<false>},
    {"duihuawanjia01", speech<true>},
    {"tiao", strip},
    {"chenghao_", honour},
    {"ditiao_mianban", menuBar},
    {"gonggaodi", strip},
    {"xinxindi", strip},
    {"biaoti", titleStrip},
    {"title", titleStrip},
    {"kuang", frame},
    {"biankuangdi", surround},
    {"openframe", openFrame},
    {"case", frame},
    {"loadingbg", barTrough},
    {"loading", barFill},
    {"jindutiao", barTrough},
    {"jingdutiao", barTrough},
    {"tiaonei", barFill},
    {"jindutiaonei", barFill},
    {"jingdutiaonei", barFill},
    {"barsheen", barSheen},
    {"barcap", barCap},
});

}  // namespace
}  // namespace art
