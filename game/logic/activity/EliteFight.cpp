/*
 * Keeps the news of two elite fights, one on the hero's own server and one across servers, in two
 * objects of the same base. The global flag of a message picks the object through eliteFight, the
 * handler writes the news there, and only then is the event fired, so listeners read fresh data.
 * Requests go the other way with the same flag. Only the fight across servers gets a server stage,
 * and stage() lets that overrule the state told for the fight itself.
 */
#include "game/logic/activity/EliteFight.h"

#include <algorithm>

#include "game/logic/activity/Stay.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Indexed by the global flag, so the own server's fight must stay first (false is 0) and the one
// across servers second (true is 1).
const Stay IN_FIGHT[]{{{"LegionVsFrame"}, [] { eliteFight(false).sendMsgToLeave(); }},
                      {{"GlobalLegionVsFrame"}, [] { eliteFight(true).sendMsgToLeave(); }}};

void onFighters(const G2C_ELITE_FIGHTERS& message) {
  eliteFight(message.global).fighters = message.fighters;
  FireEvent(LEGION_FIGHTS_INFO);
}
ON_SERVER_MESSAGE(G2C_ELITE_FIGHTERS, onFighters);

// The state, the outcome and being out come in separate messages but share one event, so a
// listener cannot tell which of them has changed.
void onState(const G2C_ELITE_STATE& message) {
  eliteFight(message.global).state = message.state;
  FireEvent(LEGION_STATETIME_INFO);
}
ON_SERVER_MESSAGE(G2C_ELITE_STATE, onState);

void onDone(const G2C_ELITE_DONE& message) {
  eliteFight(message.global).done = message;
  FireEvent(LEGION_STATETIME_INFO);
}
ON_SERVER_MESSAGE(G2C_ELITE_DONE, onDone);

void onOut(const G2C_ELITE_OUT& message) {
  eliteFight(message.global).isOut = message.out;
  FireEvent(LEGION_STATETIME_INFO);
}
ON_SERVER_MESSAGE(G2C_ELITE_OUT, onOut);

// ELITE_CHOSEN goes only to those who wait for a choice, ELITE_REFUSED to both events, and each
// other answer only to LEGION_ENTER_RESULT.
void onAnswer(const G2C_ELITE_ANSWER& message) {
  if (message.answer == ELITE_CHOSEN || message.answer == ELITE_REFUSED) FireEvent(LEGION_CHOOSEPLAYER_RESULT, message);
  if (message.answer != ELITE_CHOSEN) FireEvent(LEGION_ENTER_RESULT, message);
  if (message.answer == ELITE_ENTERED || message.answer == ELITE_LEFT)
    noteStay(IN_FIGHT[message.global], message.answer == ELITE_ENTERED);
  // The way home is left with FightSystem as a handler for the end of a fight, not taken right
  // here.
  if (message.answer == ELITE_LEFT && IsInGlobalActvity(GLOBAL_LEGION_FIGHT))  // nothing keeps him there any more
    FightSystem::getInstance().addEndFightHandler([] { CrossServer::getInstance().goHome(); });
}
ON_SERVER_MESSAGE(G2C_ELITE_ANSWER, onAnswer);

void onHimself(const G2C_ELITE_HIMSELF& message) {
  eliteFight(message.global).himself = message;
  FireEvent(LEGION_TOFIGHT_LIST);
}
ON_SERVER_MESSAGE(G2C_ELITE_HIMSELF, onHimself);

void onDuels(const G2C_ELITE_DUELS& message) {
  eliteFight(message.global).duels = message;
  FireEvent(LEGION_COMBAT_RESULT);
}
ON_SERVER_MESSAGE(G2C_ELITE_DUELS, onDuels);

void onScore(const G2C_ELITE_SCORE& message) {
  for (const bool global : {false, true}) eliteFight(global).score = message.points;
  FireEvent(LEGION_SCORE_INFO);
}
ON_SERVER_MESSAGE(G2C_ELITE_SCORE, onScore);

void onServerStage(const G2C_FACELITESERVER_QUERY_STAGEEX& message) {
  eliteFight(true).server = message;
  FireEvent(LEGION_STATETIME_INFO);
}
ON_SERVER_MESSAGE(G2C_FACELITESERVER_QUERY_STAGEEX, onServerStage);

void onServerInfo(const G2C_FACELITESERVER_SERVERINFO& message) {
  followTo<C2G_FACELITESERVER_SERVERINFO>(message, GLOBAL_LEGION_FIGHT);
}
ON_SERVER_MESSAGE(G2C_FACELITESERVER_SERVERINFO, onServerInfo);

void onLegions(const G2C_FACELITESERVER_APPLY_LIST& message) {
  eliteFight(true).legions = message.legions;
  FireEvent(LEGION_FIGHTS_INFO);
}
ON_SERVER_MESSAGE(G2C_FACELITESERVER_APPLY_LIST, onLegions);

}  // namespace

// Notes the leaving without waiting for the server; the ELITE_LEFT answer notes it once more in
// onAnswer.
void EliteFight::sendMsgToLeave() const {
  ask(ELITE_LEAVE);
  noteStay(IN_FIGHT[global], false);
}

// Whom the player saw at the place is sent before whom he puts there, so the choice follows the
// sight it rests on.
void EliteFight::sendMsgToChoosePlayer(int pos, int64_t id, int64_t seen) const {
  Send<C2G_ELITE_SEEN>({global, pos, seen});
  Send<C2G_ELITE_CHOOSE>({global, pos, id});
}

void EliteFight::sendMsgSureBuff(const std::vector<int32_t>& buffs) {
  Send<C2G_ELITE_BUFFS>({global, buffs});
  // Before the server has told of the hero there is no record to change, and the choice is only
  // sent.
  if (himself) himself->buffs = buffs;  // whoever looks at his buffs again before the answer finds his choice
}

// Without a server stage the told stage counts, or STAGE_NONE if there is none. With one,
// STAGEEX_GAMESTART lifts the result to at least STAGE_ONE, so a told STAGE_NONE becomes STAGE_ONE
// while a later stage stays; this relies on the stages being declared in order.
EliteStage EliteFight::stage() const {
  const EliteStage told = state ? state->stage : STAGE_NONE;
  if (!server) return told;
  if (server->stageex == STAGEEX_GAMESTART) return std::max(told, STAGE_ONE);
  return server->stageex == STAGEEX_APPLY ? STAGE_APPLY : STAGE_NONE;
}

EliteFight& eliteFight(bool global) {
  if (global) return GetActivity<GlobalLegionFight>();
  return GetActivity<LegionAbility>();
}
