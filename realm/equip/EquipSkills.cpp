// Gives the highest legend gear other special skills. A new one waits until the player keeps or drops it.

#include "realm/equip/EquipSkills.h"

#include <algorithm>

#include "game/net/EquipSkill.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// Caps what one request of the kind REFINE_ALL can try, and so what it can cost.
constexpr int MOST_AT_ONCE = 50;

// The map is built on the first call and kept, so pointers and references into it stay good.
const std::map<int, SkillKind>& kinds() {
  static const auto kinds = rowsBy(&SkillKind::kind, tableRows<SkillKind>(SKILL_KINDS));
  return kinds;
}

// The kind is drawn first, whatever the width of its range, then a whole value from min to max,
// both included. A map has no index, so std::next walks to the drawn place.
SpecialSkill rollSkill(Session& session) {
  const SkillKind& kind = std::next(kinds().begin(), int(session.realm.random() % kinds().size()))->second;
  return {kind.kind, std::uniform_int_distribution(kind.min, kind.max)(session.realm.random.row())};
}

// Pieces that the hero has no more leave nothing behind.
const Welcome SKILLS(+[](Session& session) {
  // Records are cleared before the list goes out. This is also where the empty ones go that `of`
  // has added for ids the bag does not hold.
  std::vector<PieceSkill>& skills = session.part<EquipSkills>().skills;
  std::erase_if(skills, [&](const PieceSkill& piece) { return !session.part<Bag>().find(piece.itemId); });
  session.send(G2C_EQUIP_SKILLS{skills});
});

// legendPiece lets through grades up to LEGEND_GRADES; here only that very grade will do. It has
// also found the legend row already, so the second lookup can be followed without a test.
bool mayHaveSkill(Session& session, int64_t id) {
  const ItemRecord* piece = legendPiece(session, id);
  return piece && equipRules().legend(piece->entry)->equipStar == LEGEND_GRADES && piece->enhance_level >= SKILL_LEVEL;
}

// The best skill waits for the player's answer, be it the one that has waited already.
void refine(Session& session, int64_t id, int most) {
  if (!mayHaveSkill(session, id)) return;
  const auto gradeOf = [](const SpecialSkill& skill) {
    return skill.isThere() ? kinds().at(skill.kind).gradeOf(skill.value) : 0;
  };
  PieceSkill& piece = session.part<EquipSkills>().of(id);
  SpecialSkill best = piece.tempSkillEffect;
  int times = 0;
  // A waiting skill that is already EXCELLENT allows no try at all: times stays 0, nothing is
  // paid, and the player is told that it waits.
  while (times < most && gradeOf(best) < EquipRules::EXCELLENT) {
    const SpecialSkill skill = rollSkill(session);
    // The first roll is taken whatever its grade if nothing waits. After that only a higher grade
    // replaces the best; of two equal grades the earlier stays, even if the later has the higher
    // value.
    if (gradeOf(skill) > gradeOf(best) || !best.isThere()) best = skill;
    ++times;
  }
  if (times == 0) return session.result(RESULT_WORK_WAITS);
  const Prize price = equipRules().skillPrice();
  // Only the tries made are paid for: 7 tries at 3 each take 21. The rolls come before the
  // payment, but `best` is a local copy until then, so a refused payment leaves the waiting skill
  // as it was.
  if (!doWork(session, id, {.materials = {{price.entry, price.count * times}}}, [](ItemRecord&) {})) return;
  piece.tempSkillEffect = best;
  session.send(G2C_EQUIP_SKILLS{{piece}});
  if (most > 1) session.result(RESULT_TRIES, {std::to_string(times)});
}

const Gated<C2G_EQUIP_SPECIAL_SKILL_REFINE, C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY> GATE(
    GuideFuncDefine::FIELD_FUNC_FUSE);

const Answer REFINE(+[](Session& session, const C2G_EQUIP_SPECIAL_SKILL_REFINE& message) {
  // A single try does nothing while a skill waits; REFINE_ALL goes on from the waiting one
  // instead.
  if (!session.part<EquipSkills>().of(message.itemId).tempSkillEffect.isThere()) refine(session, message.itemId, 1);
});

const Answer REFINE_ALL(+[](Session& session, const C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY& message) {
  const Prize price = equipRules().skillPrice();
  // The inner max keeps a price of 0 from dividing by zero. With 200 in the bag and a price of 3,
  // 66 tries are affordable and 50 are allowed.
  const int affordable = session.part<Bag>().count(price.entry) / std::max(1, int(price.count));
  refine(session, message.itemId, std::clamp(affordable, 1, MOST_AT_ONCE));  // whoever cannot pay for one is told so
});

void decide(Session& session, int64_t id, bool keeps) {
  if (!mayHaveSkill(session, id)) return;
  PieceSkill& piece = session.part<EquipSkills>().of(id);
  // The waiting skill is removed with either answer, which frees the piece for the next try.
  // Dropping it leaves the skill in use untouched.
  const SpecialSkill skill = std::exchange(piece.tempSkillEffect, {});
  if (keeps && skill.isThere()) piece.skillEffect = skill;
  session.send(G2C_EQUIP_SKILLS{{piece}});
}

const Answer KEEP(+[](Session& session, const C2G_EQUIP_SKILL_REFINE_CONFIRM& message) {
  decide(session, message.itemId, true);
});
const Answer DROP(+[](Session& session, const C2G_EQUIP_SKILL_REFINE_CANCEL& message) {
  decide(session, message.itemId, false);
});

}  // namespace

// An unknown id gets an empty record, so a caller need not test for one. Adding it may move the
// vector, and references from earlier calls are then no longer valid.
PieceSkill& EquipSkills::of(int64_t itemId) {
  PieceSkill* known = findBy(skills, &PieceSkill::itemId, itemId);
  return known ? *known : skills.emplace_back(PieceSkill{.itemId = itemId});
}

// Replaces the skill in use at once, without a price, a check of the piece or the player's answer.
// A skill that waits stays.
void giveSkill(Session& session, int64_t itemId) {
  PieceSkill& piece = session.part<EquipSkills>().of(itemId);
  piece.skillEffect = rollSkill(session);
  session.send(G2C_EQUIP_SKILLS{{piece}});
}

// Searches without `of`, so that asking adds no record. A piece without a record or with a kind
// that the table lacks gives 0.
SkillGift giftOfSkill(Session& session, int64_t itemId) {
  const PieceSkill* piece = findBy(session.part<EquipSkills>().skills, &PieceSkill::itemId, itemId);
  const SkillKind* kind = piece ? valueAt(kinds(), piece->skillEffect.kind) : nullptr;
  return kind ? SkillGift{kind->attribute, piece->skillEffect.value} : SkillGift{};
}

}  // namespace realm
