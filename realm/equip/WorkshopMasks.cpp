// Forges a mask into that of the next stage, and joins masks into the last one.

#include <algorithm>
#include <set>

#include "game/net/EquipSkill.h"
#include "game/net/Forge.h"
#include "realm/equip/EquipSkills.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "rules/Tables.h"
#include "rules/equip/MaskConfig.h"

namespace realm {
namespace {

constexpr int LEAST_HEAT = 20, MOST_HEAT = 40;  // of a try

// Each try makes the forge stronger, until a mask comes out of it.
struct MaskForge {
  static constexpr auto NAME = "maskForge";
  // One value for the account, not one for each mask: what failed tries with one mask have built
  // up serves the next mask too.
  int strength = 0;
  FIELDS(strength)
};

void sendStrength(Session& session) { session.send(G2C_ITEM_MASK_FORGE_VALUE{session.part<MaskForge>().strength}); }

// Gives nothing for a mask that is worn, too little enhanced or no mask at all, so callers test
// just the pointer.
const ItemRecord* freeMask(Session& session, int64_t id, int level) {
  const ItemRecord* mask = legendPiece(session, id);
  return mask && !mask->isWorn() && mask->enhance_level >= level &&
                 itemTemplates().at(mask->entry).type == ITEM_TYPE_MASK
             ? mask
             : nullptr;
}

// Needs a piece that freeMask or legendPiece has let through; for other items there may be no
// legend row.
int stageOf(const ItemRecord& mask) { return equipRules().legend(mask.entry)->stage; }

// Entry and quality change together, so that the mask never keeps the quality of its former stage.
void become(ItemRecord& mask, int entry) {
  mask.entry = entry;
  mask.equip_quality = itemTemplates().at(entry).quality;
}

const Gated<C2G_ITEM_MASK_FORGE> FORGE_GATE(GuideFuncDefine::FIELD_FUNC_MASKFORGE);
const Gated<C2G_ITEM_MASK_FUSE> FUSE_GATE(GuideFuncDefine::FIELD_FUNC_MASKFUSE);

const Asked<C2G_ITEM_REQUEST_MASK_FORGE_VALUE> STRENGTH(&sendStrength);

// Compares skills of any kind: from 1 for the weakest of its kind to 2 for the strongest; 0: no skill.
double worthOf(const SpecialSkill& skill) {
  const SkillKind* kind = findBy(tableRows<SkillKind>(SKILL_KINDS), &SkillKind::kind, skill.kind);
  // In a range from 10 to 30 a value of 20 is worth 1.5. Where min and max are equal, the inner
  // max avoids a division by zero and the worth is 1.
  return kind ? 1 + double(skill.value - kind->min) / std::max(kind->max - kind->min, 1) : 0;
}

const Answer FORGE(+[](Session& session, const C2G_ITEM_MASK_FORGE& message) {
  static const auto steps = rowsBy(&MaskAdvanceConfig::stage, tableRows<MaskAdvanceConfig>(MASK_STEPS));
  const ItemRecord* mask = freeMask(session, message.itemId, MASK_FORGE_LEVEL);
  const MaskAdvanceConfig* step = mask ? valueAt(steps, stageOf(*mask)) : nullptr;
  if (!step) return;
  if (mask->equip_build.waits()) return session.result(RESULT_WORK_WAITS);
  Cost cost{.powder = step->powder().count, .materials = {step->material()}};
  int& strength = session.part<MaskForge>().strength;
  // Sure when even the weakest try reaches the top: with 85 and a maximum of 100, 85 + 20 is
  // enough.
  const bool isSure = strength + LEAST_HEAT >= step->maxValue;  // without water, too: then he keeps it
  if (message.waterFlag && !isSure) cost.materials.push_back({MASK_WATER, 1});
  // 20 to 40 without water, 40 to 80 with it.
  const int gained =
      std::uniform_int_distribution(LEAST_HEAT, MOST_HEAT)(session.realm.random.row()) * (message.waterFlag ? 2 : 1);
  const int tried = std::min(strength + gained, step->maxValue);
  // The chance is tried out of maxValue: a strength of 30 and a gain of 25 make 55 of 100. At the
  // maximum each draw holds.
  const bool holds = std::uniform_int_distribution(1, step->maxValue)(session.realm.random.row()) <= tried;
  const auto work = [&](ItemRecord& forged) {
    // A failed try changes nothing on the mask, yet doWork takes the price all the same.
    if (holds) become(forged, step->targetID);
  };
  if (!doWork(session, message.itemId, cost, work)) return;
  // Written only after the payment, so a try that could not be paid adds no strength. Success
  // starts again from 0, failure keeps what was gained.
  strength = holds ? 0 : tried;
  sendStrength(session);
  session.send(G2C_ITEM_MASK_FORGE{holds, message.itemId});
  if (!holds) session.result(RESULT_MASK_FORGE_FAILED);
});

const Answer FUSE(+[](Session& session, const C2G_ITEM_MASK_FUSE& message) {
  const std::vector<int64_t>& named = message.UID;
  // One mask named twice would otherwise pass as two.
  if (std::set(named.begin(), named.end()).size() != named.size()) return;
  EquipSkills& skills = session.part<EquipSkills>();
  std::vector<EquipPiece> masks;
  int stage = 0;
  for (int64_t id : named) {
    const ItemRecord* mask = freeMask(session, id, MASK_FUSE_LEVEL);
    // A mask above MASK_FUSE_STAGE is fused alone, one of exactly that stage needs a second. Two
    // masks can therefore only both be of that stage.
    const bool alone = mask && stageOf(*mask) > MASK_FUSE_STAGE;
    if (!mask || mask->entry == FUSED_MASK || stageOf(*mask) < MASK_FUSE_STAGE || named.size() != (alone ? 1u : 2u) ||
        std::ranges::any_of(mask->gems, [](int gem) { return gem != 0; }))
      return;
    // An unanswered roll would be lost with its mask, so the player has to decide on it first.
    if (mask->equip_build.waits() || skills.of(id).tempSkillEffect.isThere()) return session.result(RESULT_WORK_WAITS);
    masks.push_back(mask->piece());
    // The last value serves for all, since two masks that get this far are of the same stage.
    stage = stageOf(*mask);
  }
  if (masks.empty()) return;
  // `best` is a place in masks. It fits `named` as well, because the loop has filled masks in the
  // same order and left out none.
  const auto [best, merged] = equipRules().mergeMasks(masks);
  const int64_t id = named[best];
  const Cost cost{.materials = {{MASK_CLAY, maskFusePrice(masks.size(), stage)}}};
  const auto work = [&merged](ItemRecord& mask) {
    become(mask, FUSED_MASK);
    // The remaining mask takes the merged level and star, not its own.
    mask.enhance_level = merged.level;
    mask.equip_star = merged.star;
  };
  if (!doWork(session, id, cost, work)) return;
  for (int64_t other : named) {  // the better special skill stays as well
    if (other == id) continue;
    // A copy, because the next call of `of` may move the records. On equal worth the remaining
    // mask keeps its own skill.
    const PieceSkill theirs = skills.of(other);
    if (PieceSkill& own = skills.of(id); worthOf(theirs.skillEffect) > worthOf(own.skillEffect))
      own.skillEffect = theirs.skillEffect;
    // The other mask goes only after the payment has succeeded and its skill has been compared.
    take(session, other, 1);
  }
  session.send(G2C_EQUIP_SKILLS{{skills.of(id)}});
  session.send(G2C_ITEM_MASK_FUSE{id});
  session.result(RESULT_MASKS_FUSED);
});

}  // namespace
}  // namespace realm
