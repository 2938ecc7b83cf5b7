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

const Waits FIRST_ONE(FORMATION_TIPS, [] {
  const FormationSystem& formations = FormationSystem::getInstance();
  return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_FORMATION) &&
         std::ranges::any_of(formations.types(), [&](int type) { return formations.mayBegin(type); });
});

}  // namespace

FormationSystem::FormationSystem()
    : config_(rowsBy(&WarFormation::type, &WarFormation::level,
                     tableRows<WarFormation>("Formation/WarFormationConfig.csv"))) {}

std::vector<int> FormationSystem::types() const {
  std::vector<int> types;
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
  const bool knowsAny = std::ranges::any_of(info_.formationInfo, &FormationState::level);
  const WarFormation* locked = formation(type, 0);
  return !knowsAny && locked && EquipMakeSystem::GetSkill() >= locked->sacrifieceLevel &&
         ItemSystem::getInstance().ItemCount(locked->cost().entry) >= locked->cost().count;
}

void FormationSystem::setFormationInfo(G2C_WAR_FORMATION_INFO info) {
  info_ = std::move(info);
  FireEvent(FORMATION_INFO);
}
