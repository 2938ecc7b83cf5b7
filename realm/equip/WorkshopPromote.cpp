// Promotes gear, casts its base value anew, and advances it to the next legend. What a roll brings waits on the piece
// until the player keeps or drops it.

#include <algorithm>

#include "game/net/Equip.h"
#include "game/net/Item.h"
#include "realm/equip/Workshop.h"
#include "realm/gem/ElementStones.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"

namespace realm {
namespace {

// --- promote: for powder, or for materials

const ItemRecord* promotable(Session& session, int64_t id) {
  // Callers get null both for a piece that legendPiece does not yield and for one enhanced too
  // little, so they just stop without an answer.
  const ItemRecord* piece = legendPiece(session, id);
  return piece && piece->enhance_level >= PROMOTE_LEVEL ? piece : nullptr;
}

// Charges powder alone or materials alone, never both. The materials are copied from the rules
// before they are multiplied, so the price table stays as it is: 2 of a material for 3 times makes
// 6.
Cost promoteCost(int payment, int times = 1) {
  const PromotionCost& price = equipRules().promotePrice();
  if (payment == PAY_POWDER) return {.powder = price.powder * times};
  Cost cost{.materials = price.material};
  for (Prize& material : cost.materials) material.count *= times;
  return cost;
}

// The messages that keep or drop a waiting roll are not named in this gate.
const Gated<C2G_EQUIP_PROMATE, C2G_EQUIP_PROMATE_ONE_KEY> PROMOTE_GATE(GuideFuncDefine::FIELD_FUNC_PROMOTE);
const Gated<C2G_EQUIP_ADVANCE> ADVANCE_GATE(GuideFuncDefine::FIELD_FUNC_ADVANCE);
const Gated<C2G_EQUIP_CAST, C2G_EQUIP_ITEM_BASE_ABILITY> CAST_GATE(GuideFuncDefine::FIELD_FUNC_RECAST);

// The plus turns the lambda into a plain function pointer, so handlers written this way cannot
// capture anything and must reach their state through the session.
const Answer PROMOTE(+[](Session& session, const C2G_EQUIP_PROMATE& message) {
  const ItemRecord* piece = promotable(session, message.equipId);
  // A roll that still waits would be overwritten by the new one, so the player has to keep or drop
  // it first.
  if (!piece || piece->equip_build.tempPromote.isThere()) return;
  Cost cost = promoteCost(message.materialType);
  // Has to come before doWork, which is handed the cost as it stands after this call. The answer
  // also decides how the roll below is made.
  const bool blessed = addWater(session, message.holyWaterId, GAIZAOSHENGSHUI, cost);
  const auto roll = [&](ItemRecord& promoted) {
    promoted.equip_build.tempPromote = equipRules().rollPromote(promoted.entry, blessed, session.realm.random.row());
  };
  if (doWork(session, message.equipId, cost, roll)) countWork(session, "NCGZ");
});

int affordable(Session& session, int payment) {
  const Cost price = promoteCost(payment);
  // Without a powder price the count starts at the cap, and the materials lower it. With 50 powder
  // at 20 each it is 2; with 7 of a material at 3 each it is 2 as well.
  int times = price.powder ? int(session.part<Bag>().money(POWDER) / price.powder) : MOST_PROMOTIONS;
  for (const Prize& material : price.materials)
    times = std::min(times, session.part<Bag>().count(material.entry) / material.count);
  return std::clamp(times, 1, MOST_PROMOTIONS);  // whoever cannot pay for one is told so
}

// Rolls until the target is there or the price runs out. The best roll waits, be it the one that has waited already.
const Answer PROMOTE_UNTIL(+[](Session& session, const C2G_EQUIP_PROMATE_ONE_KEY& message) {
  const ItemRecord* piece = promotable(session, message.equipId);
  if (!piece) return;
  // The lower target lies one grade under red. Any target type other than TARGET_RED falls back to
  // it.
  const int target = message.targetType == TARGET_RED ? RED_PROMOTION : RED_PROMOTION - 1;
  const int most = affordable(session, message.materialType);
  if (equipRules().isPerfect(piece->equip_build.finalPromote)) return session.result(RESULT_WORK_GOOD_ENOUGH);
  // Starting from the waiting roll means a worse series cannot replace it. If it already meets the
  // target, nothing is rolled or paid.
  PromoteWord best = piece->equip_build.tempPromote;
  if (equipRules().promoteGrade(best) >= target) return session.result(RESULT_WORK_WAITS);
  int times = 0;
  // Nothing is paid inside the loop; the rolls are only counted. Since affordable gives at least 1
  // and the best is still below the target here, at least one roll is made.
  while (times < most && equipRules().promoteGrade(best) < target) {
    const PromoteWord word = equipRules().rollPromote(piece->entry, false, session.realm.random.row());
    // The pair compares the grade first and the value second, so grade 3 with value 10 beats grade
    // 2 with value 90. On a tie the earlier roll stays.
    const auto worth = [](const PromoteWord& roll) { return std::pair(equipRules().promoteGrade(roll), roll.value); };
    if (worth(word) > worth(best)) best = word;
    ++times;
  }
  // Charges for the rolls made, not for the most that were possible: if the seventh of 50 reaches
  // the target, seven prices are due. Until this succeeds the best roll lives only in this
  // function, so a refusal leaves the piece as it was.
  if (!doWork(session, message.equipId, promoteCost(message.materialType, times),
              [&](ItemRecord& promoted) { promoted.equip_build.tempPromote = best; }))
    return;
  countWork(session, "NCGZ", times);
  const bool isReached = equipRules().promoteGrade(best) >= target;
  session.result(isReached ? RESULT_TRIES : RESULT_TRIES_IN_VAIN, {std::to_string(times)});
});

const Answer KEEP_PROMOTION(+[](Session& session, const C2G_EQUIP_PROMATE_CHOOSE& message) {
  doWork(session, message.equipId, {}, [](ItemRecord& piece) {
    // The waiting place is emptied in any case, but an empty roll must not wipe out the promotion
    // in force. A repeated message therefore changes nothing.
    const PromoteWord word = std::exchange(piece.equip_build.tempPromote, {});
    if (word.isThere()) piece.equip_build.finalPromote = word;
  });
});

const Answer DROP_PROMOTION(+[](Session& session, const C2G_EQUIP_PROMATE_CANCEL& message) {
  doWork(session, message.equipId, {}, [](ItemRecord& piece) { piece.equip_build.tempPromote = {}; });
});

// --- cast the base value anew

double bestCast(const ItemRecord& piece) {
  // The factor that lifts the legend's value to the top of its range: a high of 200 over a value
  // of 100 gives 2. The legend is dereferenced unchecked, so the piece must have come through
  // legendPiece.
  return equipRules().baseRange(piece.entry).high / equipRules().legend(piece.entry)->value;
}

// Tells the player why a cast is refused, so callers just return. A cast_value of 0 means that
// nothing waits.
bool mayCast(Session& session, const ItemRecord& piece) {
  const EquipBuild& build = piece.equip_build;
  if (build.cast_value) return session.result(RESULT_WORK_WAITS), false;
  if (build.baseFactorValue >= bestCast(piece)) return session.result(RESULT_WORK_GOOD_ENOUGH), false;
  return true;
}

const Answer CAST(+[](Session& session, const C2G_EQUIP_CAST& message) {
  const ItemRecord* piece = legendPiece(session, message.itemUID);
  if (!piece || !mayCast(session, *piece)) return;
  const WorkPrice* price = equipRules().recastPrice(piece->entry);
  if (!price) return;
  const auto roll = [&](ItemRecord& cast) {
    cast.equip_build.cast_value = equipRules().rollFactor(cast.entry, session.realm.random.row());
    // Sent from within the roll, so the client hears of a cast only when doWork runs the roll.
    session.send(G2C_EQUIP_CAST{});
  };
  if (doWork(session, message.itemUID, {.coins = price->funds, .materials = price->material}, roll))
    countWork(session, "NCCZ");
});

const Answer KEEP_CAST(+[](Session& session, const C2G_EQUIP_CAST_CHOOSE& message) {
  doWork(session, message.itemUID, {}, [&](ItemRecord& piece) {
    // Taking the factor out and leaving 0 frees the piece for the next cast. With nothing waiting
    // the base factor stays, yet the reply still goes out.
    const double factor = std::exchange(piece.equip_build.cast_value, 0);
    if (factor) piece.equip_build.baseFactorValue = factor;
    session.send(G2C_EQUIP_CAST_CHOOSE{});
  });
});

const Answer DROP_CAST(+[](Session& session, const C2G_EQUIP_CAST_CANCEL& message) {
  doWork(session, message.itemUID, {}, [&](ItemRecord& piece) {
    piece.equip_build.cast_value = 0;
    session.send(G2C_EQUIP_CAST_CHOOSE{});
  });
});

const Answer CAST_BEST(+[](Session& session, const C2G_EQUIP_ITEM_BASE_ABILITY& message) {
  const ItemRecord* piece = legendPiece(session, message.itemUID);
  if (!piece) return;
  // Also turns away a piece that is already at its best, before any water is asked for.
  if (!mayCast(session, *piece)) return;
  doWork(session, message.itemUID, {.materials = {{CAST_WATER, 1}}},
         [best = bestCast(*piece)](ItemRecord& cast) { cast.equip_build.baseFactorValue = best; });
});

// --- advance. The new piece keeps all of the old one but its extra words. A feather makes the new words better.

const Answer ADVANCE(+[](Session& session, const C2G_EQUIP_ADVANCE& message) {
  const ItemRecord* piece = legendPiece(session, message.equipId);
  const AdvanceStep* step = piece ? equipRules().advanceStep(piece->entry) : nullptr;
  if (!step || piece->enhance_level < ADVANCE_LEVEL) return;
  // A waiting result was rolled for the old entry and would otherwise travel along with the piece,
  // whose entry and words are replaced below.
  if (piece->equip_build.waits()) return session.result(RESULT_WORK_WAITS);
  if (piece->isWorn() && itemTemplates().at(piece->entry).type == ITEM_TYPE_MASK) return;
  Cost cost{.powder = EquipRules::advancePowder(*step, isWorkWeek(session, "SZJX")), .materials = step->item};
  const bool blessed = addWater(session, message.uid, ADVANCE_FEATHER, cost);
  // Filled in by the callback, hence captured by reference, and good for use only after doWork has
  // succeeded.
  int64_t id = 0;
  const auto become = [&](ItemRecord& advanced) {
    id = advanced.id = session.part<Bag>().newId();
    // The entry has to change first, because the quality and the new words are both looked up by
    // it.
    advanced.entry = step->destItemEntry;
    advanced.equip_quality = itemTemplates().at(advanced.entry).quality;
    advanced.equip_build.wordTable = equipRules().rollWords(advanced.entry, {}, blessed, session.realm.random.row());
    // Points at a word that was refined earlier, and those words have just been replaced.
    advanced.equip_build.rebuild_index = 0;
  };
  if (!doWork(session, message.equipId, cost, become)) return;
  // The stone is bound to the id of the piece, and the piece has a new one now, so it must be
  // moved or it would stay with the old id.
  moveElementStone(session, message.equipId, id);
  sendItems(session, {message.equipId});
  session.send(G2C_EQUIP_ADVANCE{id});
});

}  // namespace
}  // namespace realm
