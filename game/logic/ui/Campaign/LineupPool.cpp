/*
 * Sorts the hero's pets into those a lineup may take and those it may not, and guards the ways to
 * the features beside a lineup. poolOf walks the pets once, strongest first, and fills cells and
 * candidates in step, while free gets just the pets that nothing holds. The whyNo functions give a
 * reason or an empty WhyNot. The functions that ask or open call them first, so a shut feature
 * ends in its reason.
 */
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

// Tuples compare from left to right: quality 4 with force 100 comes before quality 3 with force
// 900. The entry comes last, so that pets equal in all else still have a fixed order.
bool isStronger(const PetRecord& a, const PetRecord& b) {
  return std::tuple(a.quality, a.combateForce, a.level, a.entry) >
         std::tuple(b.quality, b.combateForce, b.level, b.entry);
}

}  // namespace

LineupPool poolOf(BattleQueueType type, Lineup& lineup, const engine::Query<PetState, int>& stateOf) {
  const Lineup& reserves = CampaignSystem::getInstance().getAltemate(type);
  const CombinedSkillSystem& skills = CombinedSkillSystem::getInstance();
  std::vector<int> majors;
  // Gathered before the walk, so that each pet below needs a mere lookup.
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
      // 0 marks a free place, so the others keep theirs: {5, 0, 7} with 5 barred becomes {0, 0,
      // 7}. This writes into the caller's lineup.
      std::replace(lineup.begin(), lineup.end(), entry, 0);
      candidate.message = major ? Localize_cns("COMBINED_TIPS16") : state.message;
      // A major stays enabled in the reserves' window, with a sign and a message; a pet barred by
      // its state does not.
      candidate.enable = major;
      if (major) candidate.sign = Localize_cns("ALTEMATE_TIPS3");
      cell.grey = true;
      cell.refusal = candidate.message;
    } else if (contains(lineup, entry)) {
      cell.chosen = true;
      candidate.sign = Localize_cns("ALTEMATE_TIPS5");
      candidate.message = Localize_cns("ALTEMATE_TIPS6");
    } else if (contains(reserves, entry)) {
      // Only the cell turns grey here. The candidate keeps its defaults, as the pet already is a
      // reserve.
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
  // poolOf may empty places, hence the copy above. The test for a 0 comes first and spares a full
  // lineup the walk.
  return contains(lineup, 0) && !poolOf(type, lineup, LineupCallbacks().generalStateCallback).free.empty();
}

static WhyNot whyShut(const char* function, int fromLevel, const char* key) {
  // The higher level counts and goes into the message: 30 from the caller and 25 from the function
  // give 30.
  const int level = std::max(fromLevel, functionOf(function).level);
  const bool isOpen = GetHeroProperty(HERO_LEVEL) >= level && GuideSystem::getInstance().isFuncOpen(function);
  return isOpen ? WhyNot() : WhyNot(key, level);
}

WhyNot whyNoCombined(int fromLevel) {
  // A team bars the feature whatever the hero's level, so it is asked about first.
  if (TeamSystem::getInstance().isHaveTeam()) return "COMBINED_TIPS18";
  return whyShut(GuideFuncDefine::FIELD_FUNC_COMBINED, fromLevel, "COMBINED_TIPS17");
}
WhyNot whyNoReserves() {
  if (TeamSystem::getInstance().isHaveTeam()) return "ALTEMATE_TIPS10";
  return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_RESERVES) ? nullptr : "ALTEMATE_TIPS9";
}
WhyNot whyNoFormations(int fromLevel) {
  if (IsInGlobalActvity()) return "GLOBAL_LADDER_TIPS29";
  return whyShut(GuideFuncDefine::FIELD_FUNC_FORMATION, fromLevel, "FORMATION_TITLE_OPEN_TIPS");
}

void askForCombined(Handler<> go, int fromLevel) {
  // With a reason, go is dropped uncalled.
  if (const WhyNot why = whyNoCombined(fromLevel)) return why.tell();
  ask(Localize_cns("COMBINED_TIPS20"), ENTER_COMBINED, std::move(go));
}

void askForReserves(Handler<> go) {
  if (const WhyNot why = whyNoReserves()) return why.tell();
  ask(Localize_cns("ALTEMATE_TIPS8"), ENTER_ALTEMATE, std::move(go));
}

void openFormations(int fromLevel) {
  if (const WhyNot why = whyNoFormations(fromLevel)) return why.tell();
  showFormationFrame();
}
