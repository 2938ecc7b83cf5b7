// What talking to others is shown by: the microphone, a voice, and the strip of lines along the map.

#include "art/Palette.h"

namespace art {
namespace {

void microphone(const Sketch& s, Colour head, float size = 1) {
  const float unit = s.unit * size;
  const auto at = [&](float x, float y) { return s.at(x * size, y * size); };
  s.paint.fill(box({at(-0.3f, 0).x, at(0, -0.82f).y, unit * 0.6f, unit * 1.02f}, unit * 0.3f),
               {lighter(head, 0.3f), darker(head, 0.1f)});
  for (float y : {-0.5f, -0.3f, -0.1f})
    s.paint.fill(stroke(at(-0.14f, y), at(0.14f, y), unit * 0.05f), darker(head, 0.45f));
  const Shape ring = outline(circle(at(0, -0.1f), unit * 0.48f), unit * 0.11f);
  const float middle = at(0, -0.08f).y;  // the ring's lower half holds the head
  s.paint.fill([&](Point p) { return std::max(ring(p), middle - p.y); }, GOLD);
  s.paint.fill(stroke(at(0, 0.4f), at(0, 0.66f), unit * 0.12f), GOLD);
  s.paint.fill(stroke(at(-0.3f, 0.7f), at(0.3f, 0.7f), unit * 0.12f), GOLD);
}

void speak(const Sketch& s) { microphone(s, CREAM); }

void speakButton(const Sketch& s) {
  disc(s, {74, 110, 170, 255});
  microphone(s, CREAM, 0.72f);
}

void keysButton(const Sketch& s) {
  disc(s, {74, 110, 170, 255});
  s.paint.fill(box({s.at(-0.62f, 0).x, s.at(0, -0.42f).y, s.unit * 1.24f, s.unit * 0.84f}, s.unit * 0.12f), CREAM);
  for (float y : {-0.22f, 0.02f})
    for (int i = 0; i < 5; ++i) s.paint.fill(circle(s.at(-0.42f + 0.21f * float(i), y), s.unit * 0.07f), NAVY);
  s.paint.fill(stroke(s.at(-0.26f, 0.25f), s.at(0.26f, 0.25f), s.unit * 0.11f), NAVY);
}

void cancelled(const Sketch& s) {
  microphone(s, {150, 150, 160, 255});
  s.paint.fill(stroke(s.at(-0.66f, -0.66f), s.at(0.66f, 0.66f), s.unit * 0.17f), RED);
}

// Each picture of its animation has one bar more.
void soundWave(const Sketch& s) {
  const int bars = s.name.back() - '0';
  for (int i = 0; i < 4; ++i) {
    const float x = -0.7f + 0.45f * float(i), high = 0.2f + 0.17f * float(i);
    s.paint.fill(stroke(s.at(x, -high), s.at(x, high), s.unit * 0.17f),
                 i < bars ? Colour{140, 224, 120, 255} : Colour{255, 255, 255, 50});
  }
}

void refusal(const Sketch& s) { s.paint.fill(box(s.inset(0.5f), s.h / 2), {lighter(RED, 0.1f), darker(RED, 0.3f)}); }

// A voice that sounds away from its speaker, who is at the left or the right.
void voiceIcon(const Sketch& s) {
  const float way = s.says("right") ? -1.f : 1.f;
  const Point mouth = s.at(-0.7f * way, 0);
  const Colour ink{206, 104, 24, 255};  // seen on paper as in a dark bubble
  s.paint.fill(circle(mouth, s.unit * 0.2f), ink);
  for (float far : {0.6f, 1.05f, 1.5f}) {
    const Shape ring = outline(circle(mouth, s.unit * far), s.unit * 0.17f);
    s.paint.fill([&](Point p) { return std::max(ring(p), (std::abs(p.y - mouth.y) - (p.x - mouth.x) * way) * 0.7f); },
                 ink);
  }
}

// A breath of shade behind what is said over the map, whose letters have an outline. It fades to the right and below.
void mapStrip(const Sketch& s) {
  constexpr float DARK = 84, EDGE = 0.1f, RIGHT = 0.6f;
  const float middle = std::floor(s.h / 2);
  for (int x = 0; x < int(s.w); ++x) {
    const float part = (float(x) + 0.5f) / s.w, seen = std::min({(1 - part) / RIGHT, part / EDGE, 1.f});
    const Colour shade{10, 16, 24, uint8_t(DARK * seen)}, gone{10, 16, 24, 0};
    s.paint.fill(box(s.inset(-1)), shade, {float(x), 0, 1, middle});
    s.paint.fill(box(s.inset(-1)), {shade, gone}, {float(x), middle, 1, s.h - middle});
  }
}

// The plate behind what is said to all servers. Its foot lies clear of the lines below.
void allServers(const Sketch& s) {
  const Rect plate{1, 1, s.w - 2, s.h - 9};
  s.paint.fill(box(plate, s.h / 3), {Colour{32, 74, 110, 235}, Colour{16, 34, 66, 235}});
  s.paint.fill(outline(box(plate, s.h / 3), 2), {Colour{150, 230, 250, 255}, Colour{60, 130, 180, 255}});
}

// A gleam that runs across that plate.
void sheen(const Sketch& s) {
  const float part = float(s.name.back() - '0') / 9, x = s.w * (1.2f * part - 0.1f), wide = s.h * 1.6f;
  s.paint.fill([&](Point p) { return std::abs(p.x + p.y * 0.7f - x) / wide - 0.1f; }, Colour{190, 245, 255, 170});
}

const RegisterMotifs SHEEN({{"sheen", sheen}}, "effect");
const RegisterMotifs TALK({
    {"anniu_luyin", speakButton},
    {"anniu_jianpan", keysButton},
    {"luyin", speak},
    {"luyin_quxiao", cancelled},
    {"yinbo", soundWave},
    {"voice_icon", voiceIcon},
    {"liaotiandi", mapStrip},
    {"kuafuliaotiantextbg", allServers},
    {"quxiaofasongdi", refusal},
});

}  // namespace
}  // namespace art
