#pragma once

// The map of the nation war: one world that all servers share, and a city for each. The client and the realm both know
// where what lies, what a way costs, and who may march there.

#include <algorithm>
#include <array>
#include <optional>
#include <string>
#include <vector>

#include "rules/NationWar.h"

struct NationMapRules {
  static constexpr int level = 35;                 // of heroes who may enter
  static constexpr int buyLimit = 12, price = 50;  // moves a day, and the diamonds for one
  static constexpr int raids = 5;                  // a day on each map
  static constexpr int strongLevel = 4, strongPrice = 300, strongDefenders = 6;  // strongholds cost shells
  static constexpr int64_t strongBuild = 2 * 3600;
  static constexpr int defenders = 3, helpers = 3;  // of a point; in a mass attack
  static constexpr int points = 20;                 // that one hero may hold
  static constexpr int64_t peace = 30 * 60;         // after a point was taken

  static constexpr auto buyPoint = "guozhanBuyPoint";  // the hero's record of how many he has bought today
};

// An attack goes at once, or waits so long for others who join.
enum NationAttack : int32_t { ATTACK_NOW = 1, ATTACK_SOON, ATTACK_LATER, ATTACK_LAST };
constexpr int64_t gatherTime(NationAttack attack) {
  constexpr int64_t MINUTES[] = {0, 0, 10, 30, 60};
  return 60 * MINUTES[attack];
}

inline constexpr int PAGE_CELLS = 12, PAGES_ACROSS = 4;

// What a cell of a map may be.
struct NationGrid {
  static constexpr int CITY = 50, HOME = 60, PALACE = 61;  // types: of a server; of the hero; of the city's king
  int Id = 0;
  std::string sign;                     // in the drawn maps
  int area = 11;                        // a digit each for how many cells it is wide and high
  std::vector<std::string> image = {};  // up to three, one upon the other
  int type = 0, level = 0;
  std::string refusal;  // why nobody marches there; empty: everybody may
  FIELDS(Id, sign, area, image, type, level, refusal)

  int width() const { return std::clamp(area / 10, 1, PAGE_CELLS); }
  int height() const { return std::clamp(area % 10, 1, PAGE_CELLS); }
  int produce() const;  // in eight hours; then its store is full
  // The king's legion makes a fifth more, and has room for it.
  int hourly(bool isKings = false) const { return produce() / 8 * (isKings ? 6 : 5) / 5; }
  int store(bool isKings = false) const { return hourly(isKings) * 8; }
};
const NationGrid& nationGrid(int id);

inline constexpr WarPoint NATION_PALACE{CITY_POINT, 0, 0};  // of the city's king

// A point as one number, for the texts of the server.
constexpr int numberOf(const WarPoint& point) { return point.kind * 10000 + point.a * 100 + point.b; }
constexpr WarPoint pointOfNumber(int number) {
  return {WarPointKind(number / 10000), number / 100 % 100, number % 100};
}

// Whose a cell is, and where his land ends: the owner on the left, upper, right and lower side, FREE where it goes on.
// As a number it has a decimal digit for each.
enum NationGround : int { FREE, OWN, ALLIED, HOSTILE, AT_PEACE };
struct NationSides {
  NationGround ground = FREE;
  std::array<NationGround, 4> edges{};

  constexpr int code() const {
    int code = ground;
    for (const NationGround edge : edges) code = code * 10 + edge;
    return code;
  }
  static constexpr NationSides of(int code) {
    const auto digit = [code](int unit) {
      const int found = code / unit % 10;
      return found >= FREE && found <= AT_PEACE ? NationGround(found) : FREE;
    };
    return {digit(10000), {digit(1000), digit(100), digit(10), digit(1)}};
  }
};

// Pages of 12 x 12 cells; rows, columns and pages count from 1. The city has one page, the world four side by side.
using NationPage = std::vector<std::vector<int>>;  // the kinds of its cells
const NationPage& cityPage();
const NationPage* worldPage(int page);  // nothing: there is none
int worldPages();

constexpr int pageOf(const WarPoint& point) {
  return (point.b - 1) / PAGE_CELLS * PAGES_ACROSS + (point.a - 1) / PAGE_CELLS + 1;
}
struct NationCell {
  int row = 0, column = 0;
  bool operator==(const NationCell&) const = default;
};
NationCell cellOf(const WarPoint& point);  // on its page
WarPoint worldPointAt(int page, NationCell cell);
std::optional<WarPoint> cityPointAt(NationCell cell);
const NationGrid* gridAt(const WarPoint& point);            // nothing outside the maps
const std::vector<WarPoint>& allPoints(WarPointKind kind);  // that can be taken
WarPoint nationHome();                                      // the hero's house in the city, which nobody can take

constexpr int FIRST_NATION_SERVER = 1001;  // its number; players know it by the last digits: "S1"
inline std::string serverLabel(int server) { return "S" + std::to_string((FIRST_NATION_SERVER + server) % 1000) + " "; }
// The cities of the servers on the world map, in the order of the servers.
const std::vector<WarPoint>& nationCities();
std::optional<int> cityServerAt(const WarPoint& point);  // its number
int nearestServer(const WarPoint& point);                // which of them: 0 is the first

struct MarchCost {
  int32_t moveValue = 0;
  int64_t seconds = 0;
  FIELDS(moveValue, seconds)
};
enum MarchStart : int { FROM_CITY = 1, FROM_STRONGHOLD };  // the second saves half of the points
MarchCost calculateNeedMoveValueByType(MarchStart from, const WarPoint& start, const WarPoint& aim);
