/*
 * Finds a game by its key, and gathers the cells of one board.
 */
#include "rules/Luck.h"

const LuckGame& luckGame(std::string_view key) {
  static const LuckGame NONE;
  const auto game = std::ranges::find(luckGames(), key, &LuckGame::key);
  return game == luckGames().end() ? NONE : *game;
}

std::vector<LuckPrize> luckBoard(std::string_view board) {
  std::vector<LuckPrize> cells;
  std::ranges::copy_if(tableRows<LuckPrize>("Luck/boards/"), std::back_inserter(cells),
                       [&](const LuckPrize& prize) { return prize.board == board; });
  // Rows with the same cell keep their table order; an unknown board stays empty, and drawnBy
  // throws on that.
  std::ranges::stable_sort(cells, {}, &LuckPrize::cell);
  return cells;
}
