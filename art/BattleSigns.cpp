// The board along the foot of a battle, with what lies over its cards: the light of an ultimate that waits, and the red
// of a wound. Also the boards that name skills, and the hourglass.

#include <cstdlib>

#include "art/Palette.h"

namespace art {
namespace {

// The picture's number in its animation, from 0.
float moment(const Sketch& s) {
  const size_t digit = s.name.find_last_not_of("0123456789");
  return digit + 1 < s.name.size() ? float(std::atoi(s.name.c_str() + digit + 1) - 1) : 0;
}

// The board's upper part lies behind the cards, its lower one behind their bars.
constexpr Colour BOARD{42, 42, 74, 244}, BOARD_MIDDLE{26, 26, 50, 244}, BOARD_FOOT{18, 18, 36, 244};
void cardBoard(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), {BOARD, BOARD_MIDDLE}, {0, 0, s.w, s.h});
  s.paint.fill(box(s.inset(-1)), {GOLD, DEEP_GOLD}, {0, 0, s.w, 2.5f});
}
void barBoard(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), {BOARD_MIDDLE, BOARD_FOOT}, {0, 0, s.w, s.h});
  s.paint.fill(box(s.inset(-1)), {DEEP_GOLD, darker(DEEP_GOLD, 0.4f)}, {0, s.h - 2, s.w, 2});
}

// The board beside the head of whoever casts the skill. The frame of that head closes it at the left.
void skillBoard(const Sketch& s) {
  constexpr float ROUND = 4, BEHIND = 20;
  const Shape plate = box({-BEHIND, 0.5f, s.w + BEHIND - 0.5f, s.h - 1}, ROUND);
  s.paint.fill(outline(plate, 2.5f), {GOLD, DEEP_GOLD});
}

// A frame of light with sparks that run around it.
void readyLight(const Sketch& s) {
  const float edge = s.w * 0.09f, turn = moment(s) / 8;
  const Shape frame = box(s.inset(edge), edge);
  s.paint.fill([&](Point p) { return (std::abs(frame(p)) - edge * 0.2f) / (edge * 0.8f); }, Colour{255, 180, 50, 200});
  s.paint.fill(outline(frame, 3), {Colour{255, 250, 200, 255}, GOLD});
  for (int spark = 0; spark < 4; ++spark) {
    const float way = turn + float(spark);  // a side each
    const float side = way - float(int(way)), far = s.w - 2 * edge;
    const Point corners[] = {{edge + side * far, edge},
                             {edge + far, edge + side * far},
                             {edge + far - side * far, edge + far},
                             {edge, edge + far - side * far}};
    const Point at = corners[int(way) % 4];
    s.paint.fill(circle(at, edge * 0.8f), {Colour{255, 255, 255, 255}, Colour{255, 214, 90, 255}});
  }
}

void wound(const Sketch& s) {
  const Shape whole = box(s.inset(0), s.unit * 0.2f);
  const float deep = s.unit * 0.7f;
  s.paint.fill([&](Point p) { return std::max(whole(p), 0.f) + (-whole(p) / deep) * 0.8f; }, Colour{230, 20, 20, 255});
  s.paint.fill(whole, Colour{220, 20, 20, 70});
}

void hourglass(const Sketch& s) {
  const float run = moment(s) / 4;
  for (float y : {-0.9f, 0.9f}) s.paint.fill(stroke(s.at(-0.55f, y), s.at(0.55f, y), s.unit * 0.2f), {GOLD, DEEP_GOLD});
  s.paint.fill(s.shape({{-0.5f, -0.8f}, {0.5f, -0.8f}, {0.08f, 0}, {0.5f, 0.8f}, {-0.5f, 0.8f}, {-0.08f, 0}}),
               Colour{196, 226, 250, 255});
  const Colour sand{240, 170, 60, 255};
  const float top = -0.7f + 0.55f * run, half = 0.46f * -top;
  s.paint.fill(s.shape({{-half, top}, {half, top}, {0, -0.02f}}), sand);
  s.paint.fill(s.shape({{0, 0.66f - 0.45f * run}, {0.4f, 0.78f}, {-0.4f, 0.78f}}), sand);
  s.paint.fill(stroke(s.at(0, 0), s.at(0, 0.7f), s.unit * 0.06f), sand);
}

const RegisterMotifs BATTLE_SIGNS({{"zhujiemian", readyLight},
                                   {"hongxue", wound},
                                   {"hourglass", hourglass},
                                   {"cardboard", cardBoard},
                                   {"barboard", barBoard},
                                   {"skillboard", skillBoard}});

}  // namespace
}  // namespace art
