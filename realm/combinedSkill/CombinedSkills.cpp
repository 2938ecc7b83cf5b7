/*
 * Lets a hero put combined skills into his lineups and strengthen them, and tells battles what
 * they bring. Requests first pass learned(), which turns away skills that he does not have yet.
 * Which skills are in use is kept for each battle queue in Lineups, while their levels, progress
 * and rests belong to the account in Skills, so a stronger skill is stronger in every lineup.
 * majorsOf() and assistsOf() read both for other code.
 */
#include "realm/combinedSkill/CombinedSkills.h"

#include "game/net/CombinedSkill.h"
#include "realm/Corrected.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/CombinedSkillConfig.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int64_t REST = 600;  // seconds after an attempt

// How strong the combined skills of an account are.
struct Skills {
  static constexpr auto NAME = "combinedSkills";
  std::vector<G2C_ASSIST_SKILL_INFO> strong;
  FIELDS(strong)

  G2C_ASSIST_SKILL_INFO& of(int32_t skill) {
    for (auto& info : strong)
      if (info.skillId == skill) return info;
    // A skill gets its record when it is first asked for. The reference holds only until another
    // one is added.
    return strong.emplace_back(G2C_ASSIST_SKILL_INFO{.skillId = skill});
  }
};

const Corrected RESTS(+[](Skills& skills, int64_t now) {
  // No attempt sets a later end than this, so a longer rest can only come from a clock that was
  // ahead.
  for (auto& info : skills.strong) noLater(info.endTime, now + REST);
});

const CombinedSkill* skillOf(int id) {
  static const auto skills = rowsBy(&CombinedSkill::Id, tableRows<CombinedSkill>("Skill/CombinedSkillConfig.csv"));
  return valueAt(skills, id);
}
// Null beyond the highest level in the table, by which strengthening knows where to stop.
const CombinedSkillLevel* levelOf(int skill, int level) {
  static const auto levels = rowsBy(&CombinedSkillLevel::skillId, &CombinedSkillLevel::level,
                                    tableRows<CombinedSkillLevel>("Skill/CombinedSkillUpgradeConfig.csv"));
  return valueAt(levels, skill, level);
}

// Nothing for a skill that the hero has not learned.
const CombinedSkill* learned(Session& session, int id) {
  const CombinedSkill* skill = skillOf(id);
  const bool open = skill && isFuncOpen(session, GuideFuncDefine::FIELD_FUNC_COMBINED) &&
                    contains(session.part<Lineups>().passed, skill->stage);
  return open ? skill : nullptr;
}

// The hero's pet that counts as this one.
const PetRecord* ownedVariant(Session& session, int pet) {
  for (int variant : variantsOf(pet))
    if (const PetRecord* owned = session.part<Company>().find(variant)) return owned;
  return nullptr;
}

bool mayUse(Session& session, const CombinedSkill& skill, const Lineups::Mode& mode) {
  for (int pet : skill.pets) {
    const PetRecord* owned = ownedVariant(session, pet);
    if (!owned || owned->star < skill.PetLimit) return false;
    // Only the skill's first pet must stay out of the lineup and its reserves; the others may
    // fight in it.
    if (pet == skill.pets[0] && (contains(mode.pets, owned->entry) || contains(mode.reserves, owned->entry)))
      return false;
  }
  return true;
}

void sendUsed(Session& session, BattleQueueType queue) {
  session.send(G2C_COMBINED_SKILLS{queue, session.part<Lineups>().of(queue).skills});
}

const Answer CHECK(+[](Session& session, const C2G_ROLE_CHECK_COMBINED_SKILL& message) {
  if (isBattleQueue(message.queueType)) sendUsed(session, message.queueType);
});

const Answer USE(+[](Session& session, const C2G_ROLE_USE_COMBINED_SKILL& message) {
  const CombinedSkill* skill = learned(session, message.skillId);
  if (!skill || !isBattleQueue(message.queueType)) return;
  Lineups::Mode& mode = session.part<Lineups>().of(message.queueType);
  // The same request puts a skill in and takes it out. Taking out needs no check, so a skill whose
  // pets no longer suffice can still be removed.
  if (std::erase(mode.skills, skill->Id) == 0) {
    if (!mayUse(session, *skill, mode)) return session.result(RESULT_SKILL_REFUSED);
    if (mode.skills.size() >= mostCombined) return session.result(RESULT_SKILL_MANY);
    mode.skills.push_back(skill->Id);
  }
  sendUsed(session, message.queueType);
  noteHelp(session, message.queueType);
});

const Answer INFO(+[](Session& session, const C2G_ASSIST_SKILL_INFO& message) {
  if (learned(session, message.skillId)) session.send(session.part<Skills>().of(message.skillId));
});

const Answer STRENGTHEN(+[](Session& session, const C2G_ASSIST_SKILL_LEVEL_UP& message) {
  if (!learned(session, message.skillId)) return;
  G2C_ASSIST_SKILL_INFO& info = session.part<Skills>().of(message.skillId);
  const CombinedSkillLevel* now = levelOf(info.skillId, info.level);
  if (!now || !levelOf(info.skillId, info.level + 1) || info.endTime > session.realm.now()) return;
  // Paying comes after the other checks, so a refused attempt costs nothing.
  if (!pay(session, {.materials = now->costs()})) return;
  // From 25 to 54 points.
  const int gain = 25 + int(session.realm.random() % 30);
  info.rate += gain;
  info.endTime = session.realm.now() + REST;
  if (info.rate >= now->levelUpSche) {
    // What goes beyond the goal is lost: with a goal of 100, a rate of 80 and a gain of 40 make a
    // new level and a rate of 0, not 20. The rest applies all the same.
    info.rate = 0;
    ++info.level;
    session.result(RESULT_SKILL_STRONGER, {std::to_string(info.level)});
  } else {
    session.result(RESULT_SKILL_PROGRESS, {std::to_string(gain)});
  }
  session.send(info);
});

const Answer HURRY(+[](Session& session, const C2G_ASSIST_SKILL_REDU_CD& message) {
  if (!learned(session, message.skillId)) return;
  G2C_ASSIST_SKILL_INFO& info = session.part<Skills>().of(message.skillId);
  const int64_t left = info.endTime - session.realm.now();
  // Without a rest to shorten, nothing is paid.
  if (left <= 0 || !pay(session, {.diamonds = costOfWaiting(left)})) return;
  info.endTime = 0;
  session.send(info);
});

}  // namespace

std::vector<int32_t> majorsOf(Session& session, const Lineups::Mode& mode) {
  std::vector<int32_t> majors;
  for (int32_t id : mode.skills)
    if (const CombinedSkill* skill = skillOf(id))
      if (const PetRecord* major = ownedVariant(session, skill->pets[0])) majors.push_back(major->entry);
  return majors;
}

// The skills that a lineup brings into a battle: one use each, and those that its level adds.
std::vector<BattleLeader::Assist> assistsOf(Session& session, const Lineups::Mode& mode) {
  std::vector<BattleLeader::Assist> assists;
  for (const int32_t id : mode.skills) {
    // A skill that was never strengthened gets its record here, with the level that a new one has.
    // If the table lacks that level, one use remains.
    const CombinedSkillLevel* level = levelOf(id, session.part<Skills>().of(id).level);
    if (assists.size() < mostCombined) assists.push_back({id, 1 + (level ? level->updateValue.limitUse : 0)});
  }
  return assists;
}

}  // namespace realm
