#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"

#include "game/net/GameNetDispatcher.h"

namespace {

template <class Message>
void keep(const Message& message) {
  BraveTrialsSystemSystem::getInstance().receive(message);
}
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_INFO, keep);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_TEAM, keep);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_BOSSHP, keep);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_HPRP, keep);
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_POINT, keep);

void onStart(const G2C_DRAGON_QUEST_START& message) { FireEvent(BRAVE_START_INFO, message); }
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_START, onStart);
void onEvent(const G2C_DRAGON_QUEST_EVENT& message) { FireEvent(BRAVE_SHENDING_INFO, message); }
ON_SERVER_MESSAGE(G2C_DRAGON_QUEST_EVENT, onEvent);

}  // namespace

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
void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_HPRP& health) {
  health_.clear();
  for (const auto& [pet, hp] : health.pets) health_[pet] = hp;
}
void BraveTrialsSystemSystem::receive(const G2C_DRAGON_QUEST_POINT& points) {
  points_ = points;
  FireEvent(BRAVE_SHOP_INFO, points);
}
