/*
 * Stores what the server tells of a run through the trials and passes it on as events. Most
 * messages replace one stored part and then fire; the start and the shending event are only
 * announced, with nothing kept. A team's begin also marks the hero as inside through setInside.
 */
#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"

namespace {

const Stay IN_TRIALS{{"BraveTrialsMainFrame"}};

void onTeamBegins(const G2C_DRAGON_QUEST_TEAM_BEGIN&) { BraveTrialsSystemSystem::setInside(true); }
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_TEAM_BEGIN, onTeamBegins);

// Takes the first member for the captain, so the team must not be empty. His name is escaped to
// keep markup signs in it plain text.
const RegisterTeamCall CALL(ConfigTeamStatus::ACTIVITY_TRIALS, [](const TeamPlace& door) {
  const TeamMember& captain = TeamSystem::getInstance().getTeamInfo().front();
  return Localize_cns("BRAVETRIALS_CALL", XmlConverter::escape(captain.name), door.id);
});

}  // namespace

ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_INFO, passTo<BraveTrialsSystemSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_TEAM, passTo<BraveTrialsSystemSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_BOSSHP, passTo<BraveTrialsSystemSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_HPRP, passTo<BraveTrialsSystemSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_POINT, passTo<BraveTrialsSystemSystem>);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_START, announce<BRAVE_START_INFO>);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_EVENT, announce<BRAVE_SHENDING_INFO>);

void BraveTrialsSystemSystem::setInside(bool on) { noteStay(IN_TRIALS, on); }

// points_ stays, as the points can still be spent after the run; no event is fired.
void BraveTrialsSystemSystem::destory() {
  run_.reset();
  team_.reset();
  boss_.reset();
  health_.clear();
}

void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_INFO& run) {
  run_ = run;
  FireEvent(BRAVE_MAIN_INFO, run);
}
void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_TEAM& team) {
  team_ = team;
  FireEvent(BRAVE_TEAM_INFO, team);
}
void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_BOSSHP& boss) {
  boss_ = boss;
  FireEvent(BRAVE_BOSSHP_INFO, boss);
}
// Replaces the whole list and fires nothing, so readers must fetch it by getHpInfo when they need
// it.
void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_HPRP& health) { health_ = health.pets; }
void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_POINT& points) {
  points_ = points;
  FireEvent(BRAVE_SHOP_INFO, points);
}
