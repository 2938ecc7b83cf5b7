#include "game/logic/activity/LuckGames.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onGames(const G2C_LUCK_GAMES& message) { LuckGames::getInstance().receive(message.games); }
ON_SERVER_MESSAGE(G2C_LUCK_GAMES, onGames);
void onDraw(const G2C_ACTIVITY_WELFARE_LOTTERY& message) { FireEvent(ACTIVITY_LOTTO_ONCE, message); }
ON_SERVER_MESSAGE(G2C_ACTIVITY_WELFARE_LOTTERY, onDraw);
void onWinners(const G2C_WELFARE_SERVERS_LOTTERY_INFO& message) { FireEvent(ACTIVITY_LOTTO_SEVERINFO, message); }
ON_SERVER_MESSAGE(G2C_WELFARE_SERVERS_LOTTERY_INFO, onWinners);

}  // namespace

LuckGames::LuckGames() { RegisterEvent(HERO_INFO_UPDATE, &LuckGames::showDots, this); }

const LuckRun* LuckGames::find(std::string_view game) const {
  const LuckRun* run = next(game);
  return run && GetServerTime() >= run->stime ? run : nullptr;
}

const LuckRun* LuckGames::next(std::string_view game) const {
  const auto run = std::ranges::find(runs_, game, &LuckRun::key);
  return run != runs_.end() && GetServerTime() < run->etime ? &*run : nullptr;
}

int LuckGames::freeDraws(std::string_view game) const {
  const LuckGame& rules = luckGame(game);
  return std::max(0, rules.free - int(getSaveRecord(rules.record).whole()));
}

void LuckGames::receive(std::vector<LuckRun> runs) {
  runs_ = std::move(runs);
  showDots();
  FireEvent(PUSH_ACTIVITY_REFRESH);
}

void LuckGames::showDots() {
  GuideSystem& guide = GuideSystem::getInstance();
  for (const LuckGame& game : luckGames()) {
    if (!game.free) continue;
    const std::string dot = LUCK_DOTS + game.key;
    find(game.key) && freeDraws(game.key) && guide.isFuncOpen(LUCK_FUNCTION) ? guide.showBtnTips(dot)
                                                                             : guide.clearBtnTips(dot);
  }
}
