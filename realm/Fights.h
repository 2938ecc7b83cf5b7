#pragma once

#include "game/net/Fight.h"
#include "game/net/Formation.h"
#include "realm/Lineups.h"
#include "rules/battle/Battle.h"
#include "rules/battle/CampaignConfig.h"

namespace realm {

const BattleTables& battleTables();
const std::map<int, CampaignStage>& campaignStages();

// A battle that does not run yet: the hero stands at the left with that lineup, and commands.
BattleRecord musterHero(Session& session, opFightType type, BattleQueueType queue);
void musterEnemies(BattleRecord& record, const CampaignStage& stage);
struct Person;
void musterPerson(BattleRecord& record, fightSide side, const Person& person, int level, int force);  // of each pet

// Begins a battle before the player's eyes. When it has ended, `settle` changes the account and says what the result
// screen shows; the player is told of the changes when he has left that screen. A lost connection changes nothing of
// that: the battle is fought to its end without him. False while another battle runs.
using Settle = FightResult (*)(Session&, const BattleRecord&);
bool beginFight(Session& session, BattleRecord begun, Settle settle);
// What else there is to say when the player has left the result.
std::vector<std::function<void(Session&)>>& afterFight(Session& session);

void sendGoal(Session& session);             // the one that runs, if any
int reachGoal(Session& session, int stage);  // gives its prize when there is one; the diamonds of it

inline constexpr size_t REPLAYS_KEPT = 10;
int lastReplay(Session& session);                              // the number of the player's last battle
int keepReplay(Session& session, const BattleRecord& record);  // of one that he did not watch

FormationState formationInUse(Session& session);
std::vector<BattleLeader::Assist> assistsOf(Session& session, const Lineups::Mode& mode);

// The replays that a player may ask for, beside his own last ones.
struct FirstPass {
  StageFirst first;
  std::string packed;
  FIELDS(first, packed)
};
const FirstPass* firstPassOf(Session& session, int stage);  // nothing while nobody has passed it
void noteFirstPass(Session& session, int stage, const BattleRecord& record);

}  // namespace realm
