#pragma once

#include <optional>
#include <random>
#include <vector>

#include "game/net/Luck.h"
#include "realm/Realm.h"
#include "rules/Luck.h"

namespace realm {

// What every game of luck stands on: when it is on, what its draws cost, and who draws. Whatever is drawn is the
// player's at once, so that nothing is lost when he leaves before his client has shown it.

// Registers what a game tells of its terms, beside its prices and the board that bears its name.
struct LuckTerms {
  using Tell = void (*)(LuckRun& run);
  LuckTerms(std::string game, Tell tell) { all().emplace(std::move(game), tell); }
  static std::map<std::string, Tell>& all();
};

std::optional<LuckRun> luckRun(Session& session, std::string_view game);  // without terms; nothing while it is off
// The rules of a game. Nothing when the player may not play now; then he has been told why.
const LuckGame* mayPlay(Session& session, std::string_view game);
const LuckGame* mayDraw(Session& session, std::string_view game);      // the same, and its board has prizes
int freeDraws(Session& session, const LuckGame& game);                 // how many are left today
bool payDraws(Session& session, const LuckGame& game, int draws = 1);  // the free ones first; false: he is told

std::vector<Prize> drawFrom(Session& session, std::string_view board, int draws = 1);
// Pays for so many draws of a game and makes them; none when the player was refused.
std::vector<Prize> playBoard(Session& session, std::string_view game, int draws);
// The player gets what he has drawn without a word: his client shows it in its own time.
void keepDrawn(Session& session, const std::vector<Prize>& prizes);
// A client turns its wheel first, and then says C2G_LUCK_READ. Whoever is cut off before reads at his return what he
// has drawn last.
void noteUnread(Session& session, std::vector<Prize> prizes);

// The latest winners of all servers, the newest first. Others win by the clock, one of the `prizes` every so many
// seconds, and each game knows how; players here are among them once they are noted.
using HowWon = int32_t (*)(const LuckPrize& prize, std::mt19937& dice);
int32_t onceOrTen(const LuckPrize& prize, std::mt19937& dice);
std::vector<LuckWinner> luckWinners(Session& session, std::string_view game, const std::vector<LuckPrize>& prizes,
                                    int seconds, HowWon how = &onceOrTen);
void noteWinner(Session& session, std::string_view game, const Prize& prize, int kind = 1);

}  // namespace realm
