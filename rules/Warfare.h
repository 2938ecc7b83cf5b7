#pragma once

// The tournaments. Whoever loses a match is out, until one is left. There is one for single fighters, one for teams of
// three, and one with the best single fighters of all servers.

#include <array>
#include <cstdint>

#include "rules/Calendar.h"

enum WarfareKind : int { WARFARE_SOLO, WARFARE_TEAM, WARFARE_GLOBAL, WARFARE_KINDS };
enum WUDOU_STAGE : int { BAOMING = 1, BAOMINGJIESHU, BISAI, JIESHU, QUXIAO };

// The last of them is the first to be fought; each halves the field. They are the levels of a Bracket.
enum MATCH_ROUND : int { MATCH2 = 2, MATCH3, MATCH4, MATCH5, MATCH6, MATCH7, MATCH8 };

struct ConfigWuDou {
  static constexpr const char *calendar = "DOUJI", *globalCalendar = "DOUJISERVER";  // their rows there
  static constexpr int limitLevel = 30;
  static constexpr int64_t closing = 600;             // seconds between the end of sign-up and the first game
  static constexpr int64_t game = 150, prepare = 30;  // seconds of a game; the second are its first ones
  static constexpr int64_t rest = 3 * 3600;           // seconds from the last game until the next sign-up
  static constexpr int stake = 20000;                 // coins of a bet
  static constexpr int mostStakes = 5;                // that a right bet brings at most
  static constexpr size_t favourites = 16;            // on whom people bet
};

constexpr MATCH_ROUND firstRoundOf(WarfareKind kind) { return kind == WARFARE_SOLO ? MATCH7 : MATCH6; }
constexpr int teamSizeOf(WarfareKind kind) { return kind == WARFARE_TEAM ? 3 : 1; }
constexpr int gamesOf(int round) { return round <= MATCH4 ? 3 : 1; }  // whoever wins most of them goes on
constexpr int gamesOf(WarfareKind kind) {
  int games = 0;
  for (int round = firstRoundOf(kind); round >= MATCH2; --round) games += gamesOf(round);
  return games;
}

struct WarfareState {
  WUDOU_STAGE stage = BAOMING;
  int32_t round = 0, game = 0;  // a MATCH_ROUND, and which of its games, from 0 on; while matches run
  int64_t next = 0;             // when the stage ends, or the game
  FIELDS(stage, round, game, next)
  bool operator==(const WarfareState&) const = default;

  int64_t begins() const { return next - ConfigWuDou::game + ConfigWuDou::prepare; }  // the fight of this game

  static WarfareState at(WarfareKind kind, int64_t start, int64_t now) {
    using op = ConfigWuDou;
    if (now < start - op::closing) return {BAOMING, 0, 0, start - op::closing};
    if (now < start) return {BAOMINGJIESHU, 0, 0, start};
    int64_t end = start;
    for (int round = firstRoundOf(kind); round >= MATCH2; --round)
      for (int game = 0; game < gamesOf(round); ++game)
        if (now < (end += op::game)) return {BISAI, round, game, end};
    return {JIESHU, 0, 0, end + op::rest};
  }
};

CalendarRow timesOf(WarfareKind kind);  // as if it were alone in the calendar

inline constexpr std::array WARFARE_SHOPS{24, 25, 26};  // what the points of each kind buy
