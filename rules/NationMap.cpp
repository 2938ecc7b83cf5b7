/*
 * Cuts the drawn world into pages and answers from them what lies at a point, where it stands on
 * its page and what a march to it costs. A WarPoint holds column and row in the world, but area
 * and number in the city; cellOf turns either into a cell of a page, and gridAt reads the kind of
 * that cell. The lists of points and cities come from walking the cells through gridAt. A city's
 * place in its list makes its server number, so the drawing decides the numbering.
 */
#include "rules/NationMap.h"

#include <algorithm>
#include <cmath>

namespace {

struct Line {
  std::string row;
  FIELDS(row)
};

// A drawn map: each sign is a cell.
NationPage drawn(const char* file) {
  // By the first character of each sign; one that is drawn but not in grids.csv makes at() throw.
  std::map<char, int> signs;
  for (const NationGrid& grid : tableRows<NationGrid>("NationMap/grids.csv")) signs[grid.sign.at(0)] = grid.Id;
  NationPage cells;
  for (const Line& line : tableRows<Line>(file)) {
    std::vector<int>& row = cells.emplace_back();
    for (const char sign : line.row) row.push_back(signs.at(sign));
  }
  return cells;
}

const std::vector<NationPage>& pages() {
  return ofTables([] {
    const NationPage world = drawn("NationMap/world.csv");
    // The shortest row sets the width, so no page reads past a row's end. pageOf counts
    // PAGES_ACROSS pages side by side, so this has to be 48 to 59 cells.
    const size_t width = world.empty() ? 0 : std::ranges::min(world, {}, &std::vector<int>::size).size();
    std::vector<NationPage> cut;
    for (size_t top = 0; top + PAGE_CELLS <= world.size(); top += PAGE_CELLS)  // the rest makes no page
      for (size_t left = 0; left + PAGE_CELLS <= width; left += PAGE_CELLS) {
        NationPage& page = cut.emplace_back();
        for (size_t row = top; row < top + PAGE_CELLS; ++row)
          page.emplace_back(world[row].begin() + long(left), world[row].begin() + long(left) + PAGE_CELLS);
      }
    return cut;
  });
}

struct CityPlace {
  int area = 0, number = 0;
  FIELDS(area, number)
  auto operator<=>(const CityPlace&) const = default;
};
struct CityRow {
  int row = 0;
  std::vector<CityPlace> cells;
  FIELDS(row, cells)
};

// How the cells of the city are called, both ways.
struct CityPlaces {
  std::map<std::pair<int, int>, CityPlace> at;  // by row and column
  std::map<CityPlace, NationCell> cells;
};
const CityPlaces& cityPlaces() {
  return ofTables([] {
    CityPlaces all;
    for (const CityRow& row : tableRows<CityRow>("NationMap/CITY_PUZZLE.csv"))
      for (int column = 1; column <= int(row.cells.size()); ++column) {
        const CityPlace& place = row.cells[size_t(column) - 1];
        all.at[{row.row, column}] = place;
        all.cells[place] = {row.row, column};
      }
    return all;
  });
}

}  // namespace

const NationGrid& nationGrid(int id) {
  return ofTables([] { return rowsBy(&NationGrid::Id, tableRows<NationGrid>("NationMap/grids.csv")); }).at(id);
}

struct BrickProduce {
  int map = 0, level = 0, value = 0;  // the map is a WarPointKind
  FIELDS(map, level, value)
  static constexpr int PLACES[] = {1, 2, 3};
};
// Types above CITY, such as HOME and PALACE, take the city's rows, the others the world's; a level
// without a row makes 0.
int NationGrid::produce() const {
  const WarPointKind map = type > CITY ? CITY_POINT : WORLD_POINT;
  for (const BrickProduce& row : tableRows<BrickProduce>("NationMap/BRICK_PRODUCE.csv"))
    if (row.map == map && row.level == level) return row.value;
  return 0;
}

const NationPage& cityPage() {
  return ofTables([] { return drawn("NationMap/city.csv"); });
}
const NationPage* worldPage(int page) {
  return page >= 1 && page <= worldPages() ? &pages()[size_t(page) - 1] : nullptr;
}
int worldPages() { return int(pages().size()); }

// World point a = 14, b = 3 gives row 3, column 2. An unknown city place gives row 0, which gridAt
// takes for nothing.
NationCell cellOf(const WarPoint& point) {
  if (point.kind == WORLD_POINT) return {(point.b - 1) % PAGE_CELLS + 1, (point.a - 1) % PAGE_CELLS + 1};
  const NationCell* cell = valueAt(cityPlaces().cells, CityPlace{point.a, point.b});
  return cell ? *cell : NationCell{};
}

// Undoes pageOf and cellOf: page 6, row 3, column 2 gives a = 5 % 4 * 12 + 2 = 14 and b = 5 / 4 *
// 12 + 3 = 15.
WarPoint worldPointAt(int page, NationCell cell) {
  return {WORLD_POINT, (page - 1) % PAGES_ACROSS * PAGE_CELLS + cell.column,
          (page - 1) / PAGES_ACROSS * PAGE_CELLS + cell.row};
}

std::optional<WarPoint> cityPointAt(NationCell cell) {
  const CityPlace* place = valueAt(cityPlaces().at, std::pair(cell.row, cell.column));
  if (!place) return {};
  return WarPoint{CITY_POINT, place->area, place->number};
}

const NationGrid* gridAt(const WarPoint& point) {
  const bool inCity = point.kind == CITY_POINT;
  if (!inCity && point.kind != WORLD_POINT) return nullptr;
  // Past the right edge a point would land a row of pages further down: a = 49, b = 1 gives page
  // 5. Too great a b needs no check, since worldPage then finds nothing.
  if (!inCity && (point.a < 1 || point.b < 1 || point.a > PAGES_ACROSS * PAGE_CELLS)) return nullptr;
  const NationPage* page = inCity ? &cityPage() : worldPage(pageOf(point));
  const auto [row, column] = cellOf(point);
  return page && row ? &nationGrid(page->at(size_t(row) - 1).at(size_t(column) - 1)) : nullptr;
}

const std::vector<WarPoint>& allPoints(WarPointKind kind) {
  const auto& all = ofTables([] {
    std::array<std::vector<WarPoint>, 2> points;
    const auto add = [&](const WarPoint& point) {
      const NationGrid* grid = gridAt(point);
      if (grid->level && grid->type != NationGrid::HOME) points[size_t(point.kind) - 1].push_back(point);
    };
    // These points are made from cells that exist, so gridAt finds each and add needs no check for
    // null.
    for (int row = 1; row <= PAGE_CELLS; ++row)
      for (int column = 1; column <= PAGE_CELLS; ++column) {
        if (const auto point = cityPointAt({row, column})) add(*point);
        for (int page = 1; page <= worldPages(); ++page) add(worldPointAt(page, {row, column}));
      }
    return points;
  });
  return all.at(size_t(kind) - 1);
}

WarPoint nationHome() {
  for (int row = 1; row <= PAGE_CELLS; ++row)
    for (int column = 1; column <= PAGE_CELLS; ++column)
      if (const auto point = cityPointAt({row, column}); point && gridAt(*point)->type == NationGrid::HOME)
        return *point;
  return {};
}

// The order is page, row, column. Each cell of type CITY counts as a server, so a wider city may
// bear that type only in its upper left cell.
const std::vector<WarPoint>& nationCities() {
  return ofTables([] {
    std::vector<WarPoint> found;
    for (int page = 1; page <= worldPages(); ++page)
      for (int row = 1; row <= PAGE_CELLS; ++row)
        for (int column = 1; column <= PAGE_CELLS; ++column)
          if (const WarPoint point = worldPointAt(page, {row, column}); gridAt(point)->type == NationGrid::CITY)
            found.push_back(point);
    if (found.empty()) found.push_back({WORLD_POINT, 1, 1});  // marches begin somewhere
    return found;
  });
}

// A city of area 32 with its corner at a = 10, b = 5 covers a from 10 to 12 and b from 5 to 6.
std::optional<int> cityServerAt(const WarPoint& point) {
  const auto& cities = nationCities();
  const auto city = std::ranges::find_if(cities, [&](const WarPoint& corner) {
    const NationGrid* grid = gridAt(corner);
    const int right = point.a - corner.a, down = point.b - corner.b;
    return grid && point.kind == corner.kind && right >= 0 && right < grid->width() && down >= 0 &&
           down < grid->height();
  });
  if (city == cities.end()) return {};
  return FIRST_NATION_SERVER + int(city - cities.begin());
}

namespace {

double distance(const WarPoint& from, const WarPoint& to) { return std::hypot(from.a - to.a, from.b - to.b); }

}  // namespace

// Gives an index, not a server number; of two cities equally far the first wins.
int nearestServer(const WarPoint& point) {
  const auto& cities = nationCities();
  return int(std::ranges::min_element(cities, {}, [&](const WarPoint& city) { return distance(city, point); }) -
             cities.begin());
}

MarchCost calculateNeedMoveValueByType(MarchStart from, const WarPoint& start, const WarPoint& aim) {
  constexpr double A_POINT = 6, A_CELL = 90;  // cells; seconds
  if (aim.kind == CITY_POINT) return {1, 0};  // just around the corner
  const double far = distance(start, aim);
  // A distance of 15 costs 1 + int(2.5) = 3 points, from a stronghold (3 + 1) / 2 = 2, and takes
  // 60 + 1350 = 1410 seconds.
  const int points = 1 + int(far / A_POINT);
  return {from == FROM_STRONGHOLD ? (points + 1) / 2 : points, 60 + int64_t(far * A_CELL)};
}
