// Fuses two pieces of one kind into a stronger one.

#include <algorithm>

#include "game/net/Forge.h"
#include "realm/equip/EquipSkills.h"
#include "realm/equip/Workshop.h"
#include "realm/gem/ElementStones.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "rules/Tables.h"
#include "rules/equip/FuseConfig.h"

namespace realm {
namespace {

// A worn piece has to be taken off first; this holds for the main piece and the deputy alike.
const ItemRecord* fusible(Session& session, int64_t id) {
  const ItemRecord* piece = legendPiece(session, id);
  return piece && !piece->isWorn() && mayFuse(equipRules(), piece->piece()) ? piece : nullptr;
}

bool hasGems(const ItemRecord& piece) {
  return std::ranges::any_of(piece.gems, [](int gem) { return gem != 0; });
}

const Gated<C2G_EQUIP_FUSE> GATE(GuideFuncDefine::FIELD_FUNC_FUSE);

// The new piece comes as enhanced as the main one was. What is rolled is rolled anew, but the base value gets no lower
// by it.
const Answer FUSE(+[](Session& session, const C2G_EQUIP_FUSE& message) {
  static const auto fusions = rowsBy(&EquipFuseConfig::mainId, tableRows<EquipFuseConfig>(FUSIONS));
  const ItemRecord* main = fusible(session, message.MainEquipId);
  if (!main) return;
  const EquipFuseConfig* fusion = valueAt(fusions, main->entry);
  if (!fusion) return session.result(RESULT_WORK_FUSES_NO_MORE);
  const ItemRecord* deputy = fusible(session, message.deputyEquipId);
  Cost cost;
  // Water takes the place of the second piece, and a deputy named along with it is then neither
  // checked nor used up. Without water the deputy must be another piece of the same entry, free of
  // gems.
  if (!addWater(session, message.useItemID, FUSE_TWIN, cost)) {
    if (!deputy || deputy == main || deputy->entry != main->entry || hasGems(*deputy)) return;
    if (deputy->equip_build.waits()) return session.result(RESULT_WORK_WAITS);
  }
  if (main->equip_build.waits()) return session.result(RESULT_WORK_WAITS);
  double base = main->equip_build.baseFactorValue;
  // No materials means no water, so the deputy has passed its checks and is not null. With 1.1 and
  // 1.3 on the two pieces and 1.2 rolled, the new one gets 1.3.
  if (cost.materials.empty()) base = std::max(base, deputy->equip_build.baseFactorValue);
  int64_t id = 0;
  const auto become = [&](ItemRecord& fused) {
    id = fused.id = session.part<Bag>().newId();
    fused.entry = fusion->fuseEntryId;
    // newBuild replaces the whole build, so the promotion is set aside first and put back after
    // it. The entry must be the new one by then.
    const PromoteWord promotion = fused.equip_build.finalPromote;
    fused.equip_build = equipRules().newBuild(fused.entry, session.realm.random.row());
    fused.equip_build.baseFactorValue = std::max(fused.equip_build.baseFactorValue, base);
    fused.equip_build.finalPromote = promotion;
  };
  if (!doWork(session, message.MainEquipId, cost, become)) return;
  // The stone is kept under the piece's id and has to follow it to the new one.
  moveElementStone(session, message.MainEquipId, id);
  // doWork has sent the piece under its new id; the old id, which no piece has now, is sent as
  // well.
  sendItems(session, {message.MainEquipId});
  // Used up only now that the fusion is done, and by its id, as the pointer may be stale.
  if (cost.materials.empty()) take(session, message.deputyEquipId, 1);
  giveSkill(session, id);
  session.send(G2C_EQUIP_FUSE{id});
});

}  // namespace
}  // namespace realm
