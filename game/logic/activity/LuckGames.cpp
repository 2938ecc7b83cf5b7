/*
 * Knows which games of luck are on, from the list of runs that the server sends, and sets their
 * red dots by it. A new list replaces the old one, whose runs move to over_, so that terms() can
 * still answer for a game that has gone. Results of single draws are not kept but passed on as
 * events.
 */
#include "game/logic/activity/LuckGames.h"

#include "engine/Engine.h"
#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/LuckyNumbers.h"

namespace {

void onGames(const G2C_LUCK_GAMES& message) { LuckGames::getInstance().receive(message.games); }
ON_SERVER_MESSAGE(G2C_LUCK_GAMES, onGames);
void onDailyDraw(const G2C_DAILY_LOTTERY_QUERY& message) { LuckGames::getInstance().openDailyDraw(message.canLottery); }
ON_SERVER_MESSAGE(G2C_DAILY_LOTTERY_QUERY, onDailyDraw);

// What only the window of a game wants to know.
ON_SERVER_MESSAGE(G2C_ACTIVITY_WELFARE_LOTTERY, announce<ACTIVITY_LOTTO_ONCE>);
ON_SERVER_MESSAGE(G2C_WELFARE_SERVERS_LOTTERY_INFO, announce<ACTIVITY_LOTTO_SEVERINFO>);
ON_SERVER_MESSAGE(G2C_LOTTERY_EQUIP, announce<EQUIP_LOTTO_ONCE>);
ON_SERVER_MESSAGE(G2C_DAILY_LOTTERY_LOTTERY, announce<DAILY_LOTTERY_PRIZE>);
ON_SERVER_MESSAGE(G2C_LUCKY_CANDY_QUERY, announce<LUCKY_CANDY_BOXES>);
ON_SERVER_MESSAGE(G2C_LUCKY_CANDY_RECORD, announce<LUCKY_CANDY_WINNERS>);
ON_SERVER_MESSAGE(G2C_LUCKY_CANDY_LOTTERY, announce<LUCKY_CANDY_PRIZE>);
ON_SERVER_MESSAGE(G2C_GOLDEN_EGGS_ACTIVITY, announce<GOLDEN_EGGS_RECORD>);
ON_SERVER_MESSAGE(G2C_GOLDEN_EGGS_GET_DATA, announce<ZA_JIN_DAN_GET_PRIZE>);

}  // namespace

std::string periodText(const LuckRun& run) {
  const auto write = [](int64_t time) {
    const std::tm at = onDevice(time);
    return format("%d-%d-%d %d:%d", at.tm_year + 1900, at.tm_mon + 1, at.tm_mday, at.tm_hour, at.tm_min);
  };
  return Localize_cns("SOLT_MACHINE_TEXT8", write(run.stime), write(run.etime));
}

// The free draws hang on the hero's record, so the dots are set anew when his data change.
LuckGames::LuckGames() { RegisterEvent(HERO_INFO_UPDATE, &LuckGames::showDots, this); }

const LuckRun* LuckGames::find(std::string_view game) const {
  const LuckRun* run = next(game);
  return run && GetServerTime() >= run->stime ? run : nullptr;
}

const LuckRun* LuckGames::next(std::string_view game) const {
  const auto run = std::ranges::find(runs_, game, &LuckRun::key);
  // Added as 0 or 1: with an etime of 1000, a game is still on at 1000, but the wheel and the eggs
  // are over.
  const bool lastsOut = game != WELFARE_WHEEL && game != GOLDEN_EGGS;  // the last second counts, too
  return run != runs_.end() && GetServerTime() < run->etime + lastsOut ? &*run : nullptr;
}

// The reference, like the pointers from find() and next(), must not be kept across receive(),
// which replaces the runs. A game never heard of gets the empty NONE.
const LuckRun& LuckGames::terms(std::string_view game) const {
  static const LuckRun NONE;
  const auto known = std::ranges::find(runs_, game, &LuckRun::key);
  const LuckRun* over = valueAt(over_, game);
  return known != runs_.end() ? *known : over ? *over : NONE;
}

int64_t LuckGames::playedUntil(const LuckRun& run) {
  constexpr int64_t HOUR = 3600, DAY = 24 * HOUR;
  if (run.key != LUCKY_NUMBERS) return run.etime;
  const int64_t last = run.etime - 1;
  const std::tm at = Engine::current().clock.local(last);
  // Goes back from the last second to the latest drawing hour. If that hour were 20, a last second
  // of 23:59:59 would go back 14399 seconds to 20:00, and one at 10:00 would go back to 20:00 the
  // day before. Adding DAY keeps the sum from falling below zero.
  return last - (at.tm_hour * HOUR + at.tm_min * 60 + at.tm_sec + DAY - LOTTERY_HOUR * HOUR) % DAY;
}

bool LuckGames::isPlayed(std::string_view game) const {
  const LuckRun* run = find(game);
  return run && GetServerTime() < playedUntil(*run);
}

int LuckGames::freeDraws(std::string_view game) const {
  return std::max(0, terms(game).free - int(getSaveRecord(luckGame(game).record).whole()));
}

void LuckGames::receive(std::vector<LuckRun> runs) {
  // Runs of games that the rules do not list are dropped first, so they never reach over_ either.
  std::erase_if(runs, [](const LuckRun& run) { return !findBy(luckGames(), &LuckGame::key, run.key); });
  // An old run is moved even when the new list has the same game; terms() looks at runs_ first.
  for (LuckRun& run : std::exchange(runs_, std::move(runs))) over_[run.key] = std::move(run);
  showDots();
  FireEvent(PUSH_ACTIVITY_REFRESH);
}

void LuckGames::showDots() {
  GuideSystem& guide = GuideSystem::getInstance();
  const bool mayPlay = guide.isFuncOpen(LUCK_FUNCTION);
  for (const LuckGame& game : luckGames()) {
    if (game.key == LUCKY_NUMBERS) continue;  // LuckyNumbers shows that dot itself
    // The daily draw goes by what the server has said of it, not by a count of free draws.
    const bool waits = game.key == DAILY_DRAW ? canLottery : freeDraws(game.key) > 0;
    guide.setBtnTips(LUCK_DOTS + game.key, mayPlay && waits && find(game.key));
  }
}

void LuckGames::openDailyDraw(bool isOpen) {
  canLottery = isOpen;
  showDots();
  FireEvent(DAILY_LOTTERY_STATE);
}
