// Stand-in art: what a picture's name asks for, painted until real art takes its place.

#include <algorithm>
#include <map>

#include "engine/core/Text.h"
#include "engine/draw/Motifs.h"

namespace engine {
namespace {

using Families = std::map<std::string, std::vector<Motif>, std::less<>>;
Families& families() {
  static Families all;
  return all;
}

// In a program without art every picture is a plate in a colour of its own.
void plate(const Sketch& s) {
  const Colour colour = hue(s.random(0), 0.4f, 0.8f);
  s.paint.fill(box(s.inset(0.5f), s.unit / 4), {lighter(colour, 0.2f), darker(colour, 0.2f)});
}

uint32_t pressed(uint32_t pixel) {
  const auto channel = [&](int shift) { return ((pixel >> shift & 0xFF) * 3 / 4) << shift; };
  return (pixel & 0xFF000000) | channel(0) | channel(8) | channel(16);
}

}  // namespace

RegisterMotifs::RegisterMotifs(std::initializer_list<Motif> motifs, std::string_view family) {
  auto& known = families()[std::string(family)];
  known.insert(known.end(), motifs);
  std::sort(known.begin(), known.end(), [](const Motif& a, const Motif& b) { return a.word < b.word; });
}

const std::vector<Motif>& motifsOf(std::string_view family) {
  static const std::vector<Motif> none;
  const auto known = families().find(family);
  return known == families().end() ? none : known->second;
}

// Of two words of one length the last decides: it tells what the thing is, and those before it what it is like.
const Motif* findMotif(std::string_view words, std::string_view family) {
  const std::string text = "<" + std::string(words) + ">";
  const Motif* best = nullptr;
  std::pair<size_t, size_t> weight;
  for (const Motif& motif : motifsOf(family)) {
    const size_t place = text.rfind(motif.word);
    if (place == text.npos || (best && std::pair(motif.word.size(), place) <= weight)) continue;
    best = &motif;
    weight = {motif.word.size(), place};
  }
  return best;
}

Shape Sketch::shape(std::initializer_list<Point> corners) const {
  std::vector<Point> placed;
  for (Point p : corners) placed.push_back(at(p.x, p.y));
  return polygon(std::move(placed));
}

// Some words lead to others, and whoever delivers a list may let them lead back.
void Sketch::show(std::string_view words, std::string_view family) const {
  constexpr int DEEPEST = 5;
  static thread_local int depth = 0;
  const struct Step {
    Step() { ++depth; }
    ~Step() { --depth; }
  } step;
  const Motif* motif = depth <= DEEPEST ? findMotif(words, family) : nullptr;
  (motif ? motif->paint : plate)(*this);
}

unsigned seedOf(std::string_view name) {
  unsigned hash = 2166136261u;
  for (unsigned char sign : name) hash = (hash ^ sign) * 16777619u;
  hash = (hash ^ hash >> 16) * 0x85EBCA6Bu;  // names that differ in their last digit alone must look different
  hash = (hash ^ hash >> 13) * 0xC2B2AE35u;
  return hash ^ hash >> 16;
}

Bitmap paintStandIn(const Painting& painting, const Lettering& letters) {
  static const Lettering mute = [](std::string_view, Size, float) { return Bitmap(); };
  const std::string whole = lowerCase(painting.name);
  const bool down = whole.ends_with("_down") || whole.ends_with("_pressed"), dull = whole.ends_with("_disable");
  std::string_view name = whole;  // the states of one picture share its look
  for (std::string_view state : {"_default", "_down", "_pressed", "_disable"})
    if (name.ends_with(state)) name.remove_suffix(state.size());
  Painter painter(std::max(painting.w, 1), std::max(painting.h, 1));
  const float wide = painter.w(), high = painter.h();
  const Sketch sketch{painting.motif.empty() ? whole : lowerCase(painting.motif),
                      std::string(name),
                      painting.says,
                      painting.use,
                      letters ? letters : mute,
                      painter,
                      seedOf(name),
                      wide,
                      high,
                      {wide / 2, high / 2},
                      std::min(wide, high) / 2};
  sketch.show(sketch.words);
  if (!sketch.word.empty()) sketch.show(sketch.words, "letters");
  Bitmap bitmap = painter.take();
  if (down || dull)
    for (uint32_t& pixel : bitmap.pixels) pixel = down ? pressed(pixel) : greyed(pixel);
  return bitmap;
}

}  // namespace engine
