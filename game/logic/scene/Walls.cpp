/*
 * Finds ways around rectangular walls. The constructors gather a map's walls, take their reachable
 * corners as nodes and link those that see each other. way() joins both ends to this graph and
 * searches it, and before() picks a place to stand outside a wall. The tests for walls shrink each
 * of them by HAIR, so that its own corners and edges count as open ground.
 */
#include "game/logic/scene/Walls.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <queue>

#include "rules/MapConfig.h"
#include "rules/Tables.h"

using namespace engine;

namespace {

constexpr float HAIR = 0.5f;  // whoever walks along a wall does not touch it
constexpr float EDGE = 40;    // of the map

struct Wall {
  std::string ground;
  int32_t x = 0, y = 0, w = 0, h = 0;
  int32_t every = 0;  // the height of a ground that repeats downwards
  FIELDS(ground, x, y, w, h, every)
};

float between(Point a, Point b) { return std::hypot(b.x - a.x, b.y - a.y); }

bool isIn(const Rect& wall, Point at) {
  return at.x > wall.x + HAIR && at.x < wall.right() - HAIR && at.y > wall.y + HAIR && at.y < wall.bottom() - HAIR;
}

// Looks which part of the way lies between the wall's sides, and which between its upper and its lower edge.
bool crosses(const Rect& wall, Point a, Point b) {
  float begin = 0, end = 1;
  const auto cut = [&](float at, float way, float low, float high) {
    // A way parallel to the other axis would divide by zero here: it lies between the two sides
    // all along or not at all.
    if (way == 0) return low < at && at < high;
    // From x 0 to 100, a wall with x 20 and w 20 takes the part from 0.205 to 0.395 of the way.
    // The second call narrows the same span by y, and if nothing is left of it, the wall is not
    // crossed.
    const float one = (low - at) / way, other = (high - at) / way;
    begin = std::max(begin, std::min(one, other));
    end = std::min(end, std::max(one, other));
    return begin < end;
  };
  return cut(a.x, b.x - a.x, wall.x + HAIR, wall.right() - HAIR) &&
         cut(a.y, b.y - a.y, wall.y + HAIR, wall.bottom() - HAIR);
}

}  // namespace

Walls::Walls(int map) {
  const MapConfig& place = mapConfig(map);
  std::vector<Rect> walls;
  for (const Wall& wall : tableRows<Wall>("Map/walls.csv")) {
    if (wall.ground != place.ground) continue;
    // A ground that does not repeat gets a step that ends the loop after one turn, even from a
    // negative y: with height 1000 and y -50 the step is 1050, and the next y is 1000. The step
    // must stay above zero, or the loop would only end at MOST.
    const int64_t every = wall.every > 0 ? wall.every : place.height + std::abs(int64_t(wall.y));
    for (int64_t y = wall.y; y < place.height && walls.size() < MOST; y += every)
      walls.push_back({float(wall.x), float(y), float(wall.w), float(wall.h)});
  }
  *this = Walls(std::move(walls), {float(place.width), float(place.height)});
}

Walls::Walls(std::vector<Rect> walls, Size map) : walls_(std::move(walls)) {
  if (walls_.size() > MOST) walls_.resize(MOST);
  // Corners closer to the map's edge than EDGE, or inside another wall, do not become nodes, so no
  // way turns there.
  const float right = map.w - EDGE, bottom = map.h - EDGE;
  for (const Rect& wall : walls_)
    for (const float x : {wall.x, wall.right()})
      for (const float y : {wall.y, wall.bottom()})
        if (x >= EDGE && x <= right && y >= EDGE && y <= bottom && !at({x, y})) corners_.push_back({x, y});
  steps_.resize(corners_.size());
  for (size_t i = 0; i < corners_.size(); ++i)
    for (size_t j = 0; j < i; ++j) {
      if (!isOpen(corners_[i], corners_[j])) continue;
      const float length = between(corners_[i], corners_[j]);
      steps_[i].push_back({j, length});
      steps_[j].push_back({i, length});
    }
}

const Rect* Walls::at(Point place) const {
  const auto found = std::ranges::find_if(walls_, [&](const Rect& wall) { return isIn(wall, place); });
  return found == walls_.end() ? nullptr : &*found;
}

bool Walls::isOpen(Point from, Point to) const {
  // A wall that holds one of the two ends does not block, so that one can step out of it or into
  // it.
  return std::ranges::none_of(
      walls_, [&](const Rect& wall) { return crosses(wall, from, to) && !isIn(wall, from) && !isIn(wall, to); });
}

// The shortest way around the walls leads over their corners, and Dijkstra's algorithm finds it. It begins at the end,
// so that each corner knows where the way goes on.
std::vector<Point> Walls::way(Point from, Point to) const {
  if (isOpen(from, to)) return {to};
  constexpr float FAR = std::numeric_limits<float>::max();
  // Marks a corner from which the way goes straight to its goal. 64 walls have at most 256
  // corners, with indexes 0 to 255, so 256 is never one of them; this relies on the constructor
  // cutting the walls to MOST.
  constexpr size_t END = MOST * 4;
  std::vector<float> left(corners_.size(), FAR);
  std::vector<size_t> next(corners_.size(), END);
  std::priority_queue<std::pair<float, size_t>, std::vector<std::pair<float, size_t>>, std::greater<>> nearest;
  const auto reach = [&](size_t corner, float length, size_t by) {
    if (length >= left[corner]) return;
    left[corner] = length;
    next[corner] = by;
    nearest.emplace(length, corner);
  };
  for (size_t i = 0; i < corners_.size(); ++i)
    if (isOpen(corners_[i], to)) reach(i, between(corners_[i], to), END);
  while (!nearest.empty()) {
    const auto [length, corner] = nearest.top();
    nearest.pop();
    // The queue cannot change an entry, so a corner reached again by a shorter way is in it twice;
    // the longer entry is stale.
    if (length > left[corner]) continue;
    for (const Step& step : steps_[corner]) reach(step.corner, length + step.length, corner);
  }
  size_t first = END;
  float shortest = FAR;
  for (size_t i = 0; i < corners_.size(); ++i) {
    // isOpen() looks at the walls one by one, so it comes last, for those corners that would
    // shorten the way.
    if (left[i] == FAR || between(from, corners_[i]) + left[i] >= shortest || !isOpen(from, corners_[i])) continue;
    shortest = between(from, corners_[i]) + left[i];
    first = i;
  }
  std::vector<Point> way;
  // Without a usable corner first is still END, and the way consists of its goal alone.
  for (size_t i = first; i != END; i = next[i]) way.push_back(corners_[i]);
  way.push_back(to);
  return way;
}

// Where one can stand who wants to go to a place within a wall. At a house that is its front, unless the map ends
// there.
Point Walls::before(Point place, const Rect& within) const {
  if (!at(place)) return place;
  const auto isFree = [&](Point p) {
    return p.x >= within.x && p.x <= within.right() && p.y >= within.y && p.y <= within.bottom() && !at(p);
  };
  // Moves down from wall to wall. A wall's lower edge is outside it thanks to HAIR, so y grows
  // with each step and the loop ends.
  Point front = place;
  while (const Rect* wall = at(front)) front.y = wall->bottom();
  if (isFree(front)) return front;
  // When the front is not free, the corners compete with the points level with the place on each
  // wall's four sides, and the nearest free one wins. If none is free, the place itself is
  // returned.
  std::vector<Point> places = corners_;
  for (const Rect& wall : walls_)
    for (const Point side :
         {Point{wall.x, place.y}, {wall.right(), place.y}, {place.x, wall.y}, {place.x, wall.bottom()}})
      places.push_back(side);
  std::erase_if(places, std::not_fn(isFree));
  const auto nearest = std::ranges::min_element(places, {}, [&](Point p) { return between(place, p); });
  return nearest == places.end() ? place : *nearest;
}
