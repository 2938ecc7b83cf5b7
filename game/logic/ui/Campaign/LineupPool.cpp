#include "game/logic/ui/Campaign/LineupPool.h"

#include <algorithm>
#include <tuple>

#include "game/logic/global/CrossServer.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Campaign/FormationFrame.h"

namespace {

constexpr ConfirmFrom ENTER_COMBINED{"ENTER_COMBINED"}, ENTER_ALTEMATE{"ENTER_ALTEMATE"};

bool isStronger(const PetRecord& a, const PetRecord& b) {
  return std::tuple(a.quality, a.combateForce, a.level, a.entry) >
         std::tuple(b.quality, b.combateForce, b.level, b.entry);
}

}  // namespace

LineupPool poolOf(BattleQueueType type, Lineup& lineup, const engine::Query<PetState, int>& stateOf) {
  const Lineup& reserves = CampaignSystem::getInstance().getAltemate(type);
  const CombinedSkillSystem& skills = CombinedSkillSystem::getInstance();
  std::vector<int> majors;
  for (int skill : skills.getSkillUsed(type)) majors.push_back(skills.getSkillMajor(skill));
  LineupPool pool;
  for (const PetRecord& pet : PetSystem::getInstance().getPetInfoListBySort(&isStronger)) {
    const int entry = pet.entry;
    const PetState state = stateOf(entry).value_or(PetState{});
    if (!state.visible) continue;
    PetCell cell{.pet = entry, .caption = state.caption};
    ReserveCandidate candidate{.entry = entry};
    const bool major = contains(majors, entry);
    if (major || !state.enable) {
      std::replace(lineup.begin(), lineup.end(), entry, 0);
      candidate.message = major ? Localize_cns("COMBINED_TIPS16") : state.message;
      candidate.enable = major;
      if (major) candidate.sign = Localize_cns("ALTEMATE_TIPS3");
      cell.grey = true;
      cell.refusal = candidate.message;
    } else if (contains(lineup, entry)) {
      cell.chosen = true;
      candidate.sign = Localize_cns("ALTEMATE_TIPS5");
      candidate.message = Localize_cns("ALTEMATE_TIPS6");
    } else if (contains(reserves, entry)) {
      cell.grey = true;
      cell.caption = Localize_cns("ALTEMATE_TIPS2");
      cell.refusal = Localize_cns("ALTEMATE_TIPS7");
    } else {
      pool.free.push_back(entry);
    }
    pool.cells.push_back(std::move(cell));
    pool.candidates.push_back(std::move(candidate));
  }
  return pool;
}

bool hasRoom(BattleQueueType type) {
  Lineup lineup = CampaignSystem::getInstance().getCampaignArray(type);
  return contains(lineup, 0) && !poolOf(type, lineup, LineupCallbacks().generalStateCallback).free.empty();
}

bool isOpenFrom(const char* function, int level) {
  return GetHeroProperty(HERO_LEVEL) >= level && GuideSystem::getInstance().isFuncOpen(function);
}

void askForCombined(Handler<> go, int fromLevel) {
  if (TeamSystem::getInstance().isHaveTeam()) return tip("COMBINED_TIPS18");
  const int level = std::max(fromLevel, functionOf(GuideFuncDefine::FIELD_FUNC_COMBINED).level);
  if (!isOpenFrom(GuideFuncDefine::FIELD_FUNC_COMBINED, level)) return tip("COMBINED_TIPS17", level);
  ask(Localize_cns("COMBINED_TIPS20"), ENTER_COMBINED, std::move(go));
}

void askForReserves(Handler<> go) {
  if (TeamSystem::getInstance().isHaveTeam()) return tip("ALTEMATE_TIPS10");
  if (!GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_RESERVES)) return tip("ALTEMATE_TIPS9");
  ask(Localize_cns("ALTEMATE_TIPS8"), ENTER_ALTEMATE, std::move(go));
}

void openFormations(int fromLevel) {
  if (IsInGlobalActvity()) return tip("GLOBAL_LADDER_TIPS29");
  const int level = std::max(fromLevel, functionOf(GuideFuncDefine::FIELD_FUNC_FORMATION).level);
  if (!isOpenFrom(GuideFuncDefine::FIELD_FUNC_FORMATION, level)) return tip("FORMATION_TITLE_OPEN_TIPS", level);
  showFormationFrame();
}
