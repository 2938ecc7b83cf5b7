// What a hero who has come far with the circle of sacrifice leaves behind him: a print for each level, with a sign for
// every ten of them, and a colour for each within.

#include "art/Moment.h"

namespace art {
namespace {

using Sign = void (*)(const Moment&, Colour);

// So many drops around the middle, lying on the ground.
void petals(const Moment& m, int count, float length, float wide, Colour colour) {
  for (int i = 0; i < count; ++i) {
    const float turn = 2 * PI * (float(i) + 0.5f) / float(count), x = std::sin(turn), y = std::cos(turn) * 0.6f;
    const auto at = [&](float far, float aside) {
      return Point{x * far * length + y * aside, 0.4f + y * far * length - x * aside * 0.6f};
    };
    m.shape({at(0.2f, 0), at(0.6f, wide), at(1, 0), at(0.6f, -wide)}, colour);
  }
}

void paw(const Moment& m, Colour colour) {
  m.ball({0, 0.56f}, 0.3f, colour);
  for (float x : {-0.48f, -0.17f, 0.17f, 0.48f}) m.ball({x, 0.2f + 0.5f * x * x}, 0.13f, colour);
}
void leaves(const Moment& m, Colour colour) { petals(m, 3, 0.9f, 0.3f, colour); }
void flower(const Moment& m, Colour colour) {
  petals(m, 6, 0.85f, 0.26f, colour);
  m.ball({0, 0.4f}, 0.16f, {255, 236, 130, 255});
}
void fire(const Moment& m, Colour colour) {
  for (float x : {-0.5f, 0.5f, 0.f})
    m.tongue({x, 0.8f}, 0.26f, (x == 0 ? 1.3f : 0.8f) * std::min(1.f, 0.4f + m.part * 2),
             std::sin(m.part * 14 + x * 9) * 0.12f, colour);
}
void star(const Moment& m, Colour colour) {
  petals(m, 8, 0.95f, 0.14f, colour);
  m.sparks({0, 0.4f}, 8, 0.5f + 0.5f * m.part, {255, 255, 255, 255});
}
void sun(const Moment& m, Colour colour) {
  star(m, GOLD);
  fire(m, colour);
}

void print(const Sketch& s) {
  constexpr Sign SIGNS[] = {paw, leaves, flower, fire, star, sun};
  constexpr size_t WORD = std::string_view("traceprint").size();
  const int level = std::atoi(s.words.c_str() + s.words.find("traceprint") + WORD);
  const Moment m(s);
  const Colour colour = hue(float(level % 10) / 10, 0.75f, 1);
  m.light({0, 0.4f}, 0.9f, faded(colour, 0.5f));
  SIGNS[std::clamp(level / 10, 0, int(std::size(SIGNS)) - 1)](m, colour);
}

const RegisterMotifs TRAILS({{"traceprint", print}}, "effect");

}  // namespace
}  // namespace art
