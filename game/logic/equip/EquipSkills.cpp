/*
 * Keeps the special skills of single pieces as the server sends them, and describes them with the
 * help of the table of skill kinds. A skill's kind leads to its row there, which gives its name,
 * its attribute and the grade of its value; the grade in turn picks the colour.
 */
#include "game/logic/equip/EquipSkills.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/EquipSkill.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

void onSkills(const G2C_EQUIP_SKILLS& message) { EquipSkills::getInstance().receive(message.skills); }
ON_SERVER_MESSAGE(G2C_EQUIP_SKILLS, onSkills);

}  // namespace

EquipSkills::EquipSkills() : kinds_(rowsBy(&SkillKind::kind, tableRows<SkillKind>(SKILL_KINDS))) {}

PieceSkill EquipSkills::of(int64_t itemId) const {
  // A piece without an entry still gets an answer that carries its id, so callers need no check
  // for null.
  const PieceSkill* found = valueAt(skills_, itemId);
  return found ? *found : PieceSkill{.itemId = itemId};
}

int EquipSkills::gradeOf(const SpecialSkill& skill) const {
  const SkillKind* kind = valueAt(kinds_, skill.kind);
  return kind ? kind->gradeOf(skill.value) : 0;
}

std::string EquipSkills::getEquipSkillEffectDes(const SpecialSkill& skill) const {
  // The grade is the index here, so gradeOf must stay within 0 to 3. Grade 0, which an unknown
  // kind gets too, shares its colour with grade 1.
  constexpr const char* COLOURS[] = {"cyan", "cyan", "magenta", "orange"};
  return skill.isThere() ? XmlConverter::coloured(COLOURS[gradeOf(skill)], wordsOf(skill)) : "";
}

std::string EquipSkills::wordsOf(const SpecialSkill& skill) const {
  const SkillKind* kind = valueAt(kinds_, skill.kind);
  if (!kind) return "";
  return format("%s: %s +%d", kind->name, ItemSystem::getInstance().attribute(kind->attribute).name, skill.value);
}

std::string EquipSkills::possible(const char* before) const {
  std::string lines;
  for (const auto& [number, kind] : kinds_)
    lines += format("%s#GANTANHAO%s: %s %d~%d#br", before, kind.name,
                    ItemSystem::getInstance().attribute(kind.attribute).name, kind.min, kind.max);
  return lines;
}

void EquipSkills::receive(const std::vector<PieceSkill>& skills) {
  // Pieces that the message does not name keep their skills; those that it names have theirs
  // replaced.
  for (const PieceSkill& piece : skills) skills_[piece.itemId] = piece;
  FireEvent(EQUIP_SKILLS_UPDATE);
}
