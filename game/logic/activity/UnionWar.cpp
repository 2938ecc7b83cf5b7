/*
 * Keeps what the server tells of the two alliance wars, the one at home and the one across
 * servers, and works out times from it. News that both wars share carry a `global` flag, by which
 * `allianceWar` picks the state to fill; the match, the tree, the winners and being out belong to
 * the war across servers alone, and being bound to the one at home. After storing, the handlers
 * fire events that don't say which war changed. The time queries combine the stored stage with the
 * server's clock, the calendar and the hero's save record.
 */
#include "game/logic/activity/UnionWar.h"

#include <algorithm>

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/Stay.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/role/RoleSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Calendar.h"

namespace {

// At home, and across servers.
const Stay IN_LOBBY[]{{{"UnionWarActivityFrame"}}, {{"GlobalUnionWarActivityFrame"}}},
    AT_WAR[]{{{"UnionWarMainFrame"}}, {{"GlobalUnionWarMainFrame"}}};

void onWar(const G2C_UNION_WAR& message) {
  allianceWar(message.global).war = message;
  // The flag serves as index, false for 0 and true for 1, so both arrays must keep the home frame
  // first.
  noteStay(AT_WAR[message.global], message.inside);
  noteStay(IN_LOBBY[message.global], message.waits);
  FireEvent(UNION_WAR);
  // Across servers, an empty `myUnion` while he neither waits nor fights means that he has no part
  // in the war any more. All three are needed, or he could be sent home from the lobby or the
  // battlefield.
  const bool isBeaten = message.global && message.myUnion.empty() && !message.waits && !message.inside;
  if (isBeaten && IsInGlobalActvity(GLOBAL_UNION))  // nothing keeps him there any more
    FightSystem::getInstance().addEndFightHandler([] { CrossServer::getInstance().goHome(); });
}
ON_SERVER_MESSAGE(G2C_UNION_WAR, onWar);

void onFlags(const G2C_UNION_WAR_FLAGS& message) {
  allianceWar(message.global).flags = message.flags;
  FireEvent(UNION_WAR_FLAGS);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_FLAGS, onFlags);

void onScores(const G2C_UNION_WAR_SCORES& message) {
  AllianceWar& war = allianceWar(message.global);
  // A table of both sides and a list of his own side are kept apart, each by tab, so an answer for
  // one tab leaves the others as they were.
  if (message.both)
    war.scores[message.tab] = message;
  else
    war.ownScores[message.tab] = message.list;
  FireEvent(UNION_WAR_SCORES);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_SCORES, onScores);

void onGame(const G2C_UNION_WAR_GAME& message) {
  GetActivity<GlobalUnionWar>().game = message;
  FireEvent(UNION_WAR_GAME);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_GAME, onGame);

void onOut(const G2C_UNION_WAR_OUT& message) {
  GetActivity<GlobalUnionWar>().isOut = message.out;
  FireEvent(UNION_WAR_GAME);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_OUT, onOut);

void onBound(const G2C_UNION_WAR_BOUND& message) {
  GetActivity<UnionWar>().isBound = message.bound;
  FireEvent(UNION_WAR);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_BOUND, onBound);

void onTree(const G2C_UNION_WAR_TREE& message) {
  GetActivity<GlobalUnionWar>().tree = message.places;
  FireEvent(UNION_WAR_TREE);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_TREE, onTree);

void onWinner(const G2C_UNION_WAR_WINNER& message) {
  GetActivity<GlobalUnionWar>().winner = message.legions;
  FireEvent(UNION_WAR_WINNER);
}
ON_SERVER_MESSAGE(G2C_UNION_WAR_WINNER, onWinner);

void onServer(const G2C_UNION_WAR_SERVER& message) { followTo<C2G_UNION_WAR>(message, GLOBAL_UNION); }
ON_SERVER_MESSAGE(G2C_UNION_WAR_SERVER, onServer);

// The champion across servers can be praised for days, so the call to do so stands at the door of the alliances and not
// in the calendar.
const Waits PRAISE(PRAISE_TIPS, [] {
  const auto& game = GetActivity<GlobalUnionWar>().game;
  // `game` is empty until the server first tells of the match, so it has to be tested before
  // `praise` is read.
  return game && game->praise && GetHeroProperty(HERO_LEGION) && RoleSystem::chenkFunctionIsOpen("unionPVPServer");
});

// A time already past counts as 0, so callers never see a negative wait.
int64_t secondsUntil(const Value& time) { return std::max<int64_t>(time.whole() - GetServerTime(), 0); }

}  // namespace

bool AllianceWar::isInside() const { return isIn(AT_WAR[global]); }
// At home the calendar and the clock tell the next stage, too: the battle ends with an hour, and the champions begin
// five minutes later.
int64_t AllianceWar::nextStage() const {
  if (!war) return 0;
  // A time from the server wins over the reckoning below. Across servers it is returned even when
  // it is 0, since the home calendar doesn't hold there.
  if (war->state.next || global) return war->state.next;
  const int64_t now = GetServerTime();
  const std::tm clock = Engine::current().clock.local(now);
  // The start of the current hour: at 20:17:30 this takes off 1050 seconds and gives 20:00:00. The
  // first stage then ends at 21:00, and the preparation of the second leads on to 20:05.
  const int64_t hour = now - secondOf(clock) % UnionWarPlan::HOUR;
  if (getStatus() == opUnionConfig::STAGE_APPLY_END) {
    const CalendarRow& row = calendarRow(opUnionConfig::calendar);
    // While the calendar row is held, this goes back to the moment it began, so the result can lie
    // in the past; otherwise it goes forward to its next beginning.
    return now + (row.isHeld(clock) ? -row.since(clock) : secondsUntil(row));
  }
  return getStatus() == opUnionConfig::STAGE_ONE           ? hour + UnionWarPlan::HOUR
         : getStatus() == opUnionConfig::STAGE_TWO_PREPARE ? hour + 5 * 60
                                                           : 0;
}
int AllianceWar::getCoolDown(const UnionWarItemConfig& item) const {
  // The save record holds the moment at which the item is ready again, not a duration. The key is
  // made with `global`, so the war has its say in which entry is read.
  return int(secondsUntil(getSaveRecord(opUnionConfig::itemCD)[std::to_string(item.key(global))]));
}
int64_t AllianceWar::getWait() const { return secondsUntil(getSaveRecord(opUnionConfig::wait)); }

// Both activities live as long as `GetActivity` keeps them, and the reference is to their shared
// `AllianceWar` part; what belongs to one war alone has to be reached through its own type.
AllianceWar& allianceWar(bool global) {
  if (global) return GetActivity<GlobalUnionWar>();
  return GetActivity<UnionWar>();
}
