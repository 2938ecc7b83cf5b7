/*
 * Holds what the server tells of the hero's formations beside the table of their levels, and works
 * out from both which one he may begin or raise. An info message replaces the whole state, while a
 * success message only fires an event. The red dot puts the same questions to the listed types.
 */
#include "game/logic/formation/FormationSystem.h"

#include <algorithm>

#include "game/logic/equip/EquipMakeSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

void onInfo(const G2C_WAR_FORMATION_INFO& message) { FormationSystem::getInstance().setFormationInfo(message); }
ON_SERVER_MESSAGE(G2C_WAR_FORMATION_INFO, onInfo);

void onSuccess(const G2C_WAR_FORMATION_SUCCESS& message) {
  FireEvent(message.unlocked ? FORMATION_UNLOCK_SUCCESS : FORMATION_UPDATE_SUCCESS);
}
ON_SERVER_MESSAGE(G2C_WAR_FORMATION_SUCCESS, onSuccess);

const Waits STEP(FORMATION_TIPS, [] {
  const FormationSystem& formations = FormationSystem::getInstance();
  return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_FORMATION) &&
         std::ranges::any_of(formations.types(),
                             [&](int type) { return formations.mayBegin(type) || formations.mayRaise(type); });
});

}  // namespace

FormationSystem::FormationSystem()
    : config_(rowsBy(&WarFormation::type, &WarFormation::level,
                     tableRows<WarFormation>("Formation/WarFormationConfig.csv"))) {}

std::vector<int> FormationSystem::types() const {
  std::vector<int> types;
  // The sort below reads the order from the row of level 0, so a type without that row has to stay
  // out.
  for (const auto& [type, levels] : config_)
    if (levels.contains(0)) types.push_back(type);
  std::stable_sort(types.begin(), types.end(),
                   [this](int a, int b) { return formation(a, 0)->order < formation(b, 0)->order; });
  return types;
}

const WarFormation* FormationSystem::formation(int type, int level) const { return valueAt(config_, type, level); }

const FormationState* FormationSystem::getFormationInfo(int type) const {
  return findBy(info_.formationInfo, &FormationState::type, type);
}

bool FormationSystem::mayBegin(int type) const {
  const FormationState* state = getFormationInfo(type);
  if (!state || info_.formationUsed) return false;
  if (state->level) return true;
  // A level above 0 in any formation rules out a first one: with levels 0, 0 and 2, only the third
  // may begin.
  const bool knowsAny = std::ranges::any_of(info_.formationInfo, &FormationState::level);
  return !knowsAny && canStep(*state);
}

bool FormationSystem::mayRaise(int type) const {
  const FormationState* state = getFormationInfo(type);
  return state && type == info_.formationUsed && canStep(*state);
}

// The price stands in the row of the present level: going from 2 to 3 reads cost and
// sacrifieceLevel from row 2, while row 3 only has to exist.
bool FormationSystem::canStep(const FormationState& from) const {
  const WarFormation* now = formation(from.type, from.level);
  return now && formation(from.type, from.level + 1) && EquipMakeSystem::GetSkill() >= now->sacrifieceLevel &&
         ItemSystem::getInstance().ItemCount(now->cost().entry) >= now->cost().count;
}

void FormationSystem::setFormationInfo(G2C_WAR_FORMATION_INFO info) {
  info_ = std::move(info);
  // If the table ends at level 5, a 7 becomes 5, and canStep then finds no row 6.
  for (FormationState& state : info_.formationInfo)  // a newer server may have more levels
    if (const auto* levels = valueAt(config_, state.type))
      state.level = std::clamp(state.level, 0, levels->rbegin()->first);
  FireEvent(FORMATION_INFO);
}
