/*
 * Enhances gear and adds stars to it, and holds the steps that the other works share. A request
 * finds its piece, reads the next step from the rules and builds a cost; doWork then takes the
 * price, changes the piece in the bag, scores it anew and sends it. Pointers to a piece do not
 * outlast the payment, so whatever is needed afterwards is copied before or looked up again by id.
 * The week's activity plays two parts: its flags enter into the price of a work, and they decide
 * whether countWork counts it in WorkCounts.
 */
#include "realm/equip/Workshop.h"

#include <algorithm>

#include "game/net/Equip.h"
#include "game/net/Item.h"
#include "realm/aims/Deeds.h"
#include "realm/item/Bag.h"
#include "realm/pay/Pay.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

// How often each work was done while its week counted it.
struct WorkCounts {
  static constexpr auto NAME = "workCounts";
  engine::Value counts = engine::Value::record({});  // by the week's flag
  int64_t since = 0;                                 // when that week began
  FIELDS(counts, since)
};

// Every week of the workshop counts from 0.
WorkCounts& workCounts(Session& session) {
  // Use this instead of the stored part itself, since it is what notices a new week.
  WorkCounts& known = session.part<WorkCounts>();
  const auto activities = activitiesOf(session);
  const RechargeActivity* week = findBy(activities, &RechargeActivity::name, "weekActivity");
  // Another beginning replaces the whole record, so the counts of all flags go together. While no
  // such activity is found, the old counts stay.
  if (week && known.since != week->begin) known = {.since = week->begin};
  return known;
}

void sendWorkCount(Session& session, const std::string& flag) {
  session.send(G2C_GLOBAL_CELEBRATE_ONE_YEAR2{flag, int32_t(workCounts(session).counts[flag].whole())});
}

// No piece is enhanced above its hero or the pet that wears it.
int highestLevel(Session& session, const ItemRecord& piece) {
  const int hero = session.part<Hero>().level;
  // Only a piece worn by a pet has a wearer here; if the pet is not found, the hero's level alone
  // counts. With a hero of 80, a pet of 60 limits the piece to 60 and a pet of 90 to 80, unless
  // MOST_ENHANCED is lower.
  const PetRecord* wearer =
      piece.store == ItemRecord::WORN_BY_PET ? session.part<Company>().find(piece.equip_owner) : nullptr;
  return std::min(wearer ? std::min(wearer->level, hero) : hero, MOST_ENHANCED);
}

Cost costOf(const EnhanceStep& step, bool week) {
  Cost cost{.coins = EquipRules::enhanceFunds(step, week)};
  // A step with entry 0 needs no material and costs coins alone.
  if (step.materialList.entry) cost.materials.push_back(step.materialList);
  return cost;
}

// The gear of spirits and mounts can be enhanced before that of pets can.
void raise(Session& session, int64_t id, int level, const Cost& cost) {
  // The check depends on the piece, so it stands here and not in a gate for the whole message as
  // with the stars.
  if (legendPiece(session, id) && !mayUse(session, GuideFuncDefine::FIELD_FUNC_ENHANCE)) return;
  int levels = 0;
  // The exchange hands back the old level while it sets the new one: from 12 to 15 makes 3 levels
  // for the deed. After a refused payment nothing is told.
  if (!doWork(session, id, cost,
              [&](ItemRecord& piece) { levels = level - std::exchange(piece.enhance_level, level); }))
    return;
  tell(session, Deed::Enhancement, levels);
  // Found anew by its id, because the payment may have moved the items. It must be there, since
  // doWork has just changed it.
  session.result(RESULT_ENHANCED, {std::to_string(gearPiece(session, id)->entry), std::to_string(level)});
}

const Gated<C2G_EQUIP_ADD_STAR> STARS_GATE(GuideFuncDefine::FIELD_FUNC_EQUIPSTAR);

const Answer ENHANCE(+[](Session& session, const C2G_ITEM_EQUIP_STRENGTHEN& message) {
  const ItemRecord* piece = gearPiece(session, message.itemUID);
  if (!piece) return session.result(RESULT_ITEM_GONE);
  const EnhanceStep* step = equipRules().enhanceStep(piece->entry, piece->enhance_level);
  if (!step) return;
  // The limit is tested before anything is paid; a piece already above it, for instance on a pet
  // of lower level, keeps its level but gets no further.
  if (piece->enhance_level >= highestLevel(session, *piece)) return session.result(RESULT_WORK_LEVEL);
  raise(session, piece->id, piece->enhance_level + 1, costOf(*step, isWorkWeek(session, "QHZB")));
});

// Enhances a piece by as many levels as the purse and the bag allow.
const Answer ENHANCE_ALL(+[](Session& session, const C2G_EQUIP_ALL_ENHANCE& message) {
  const ItemRecord* piece = gearPiece(session, message.itemUID);
  if (!piece) return session.result(RESULT_ITEM_GONE);
  // The plan only reads the purse and the bag. The whole climb is then paid as one cost, so it
  // happens in full or not at all.
  const EnhancePlan plan = equipRules().planEnhancing(
      piece->entry, piece->enhance_level, highestLevel(session, *piece), session.part<Bag>().money(COINS),
      [&](int entry) { return session.part<Bag>().count(entry); }, isWorkWeek(session, "QHZB"));
  if (plan.level == piece->enhance_level) return session.result(RESULT_ITEM_LACKING);
  Cost cost{.coins = plan.funds};
  // A plan names one material at most; with a count of 0 the list stays empty and only coins are
  // taken.
  if (plan.count) cost.materials = {{plan.material, plan.count}};
  raise(session, piece->id, plan.level, cost);
});

// The price is gone whether the star holds or not.
const Answer ADD_STAR(+[](Session& session, const C2G_EQUIP_ADD_STAR& message) {
  const ItemRecord* piece = legendPiece(session, message.itemId);
  const StarStep* step = piece ? equipRules().starStep(piece->equip_star) : nullptr;
  if (!step || piece->enhance_level < step->enhanceLevel) return;
  // The rate is in percent: at 35 the rolls 0 to 34 hold and 35 to 99 fail.
  const bool holds = int(session.realm.random() % 100) < step->rate;
  const Cost cost{.coins = EquipRules::starFunds(*step, isWorkWeek(session, "JXXT")),
                  .powder = step->powder,
                  .materials = step->material};
  // The bool adds 1 or 0, so a failed star goes through the same payment, scoring and sending as
  // one that holds.
  if (!doWork(session, message.itemId, cost, [holds](ItemRecord& star) { star.equip_star += holds; })) return;
  session.result(holds ? RESULT_STAR_ADDED : RESULT_STAR_FAILED,
                 {std::to_string(legendPiece(session, message.itemId)->entry)});
});

}  // namespace

const EquipRules& equipRules() {
  static const EquipRules rules;
  return rules;
}

// The build follows from the entry and the lower 32 bits of the seed. The score is worked out from
// the build and has to come second.
void forge(ItemRecord& piece, int64_t seed) {
  EquipRules::Random random{uint32_t(seed)};
  piece.equip_build = equipRules().newBuild(piece.entry, random);
  piece.equip_score = equipRules().score(piece.piece());
}

const ItemRecord* gearPiece(Session& session, int64_t id) {
  const ItemRecord* piece = session.part<Bag>().find(id);
  return piece && equipRules().legend(piece->entry) ? piece : nullptr;
}

// Grades above LEGEND_GRADES belong to what spirits and mounts wear; gearPiece accepts those too.
const ItemRecord* legendPiece(Session& session, int64_t id) {
  const ItemRecord* piece = gearPiece(session, id);
  return piece && equipRules().legend(piece->entry)->equipStar <= LEGEND_GRADES ? piece : nullptr;
}

// The piece is looked for before the payment, so a wrong id costs nothing. The work runs only once
// the price is paid.
bool doWork(Session& session, int64_t id, const Cost& cost, const std::function<void(ItemRecord& piece)>& work,
            const Why& why) {
  if (!gearPiece(session, id) || !pay(session, cost, why)) return false;
  // The work may give the piece another id, as fusing does. From here on the returned piece
  // counts, not `id`.
  ItemRecord& piece = session.part<Bag>().change(id, work, why);
  piece.equip_score = equipRules().score(piece.piece());
  sendItems(session, {piece.id});
  return true;
}

// The id must name an item of the wanted entry; otherwise the cost stays as it was. The water is
// then paid by entry, together with the rest, and not taken here.
bool addWater(Session& session, int64_t id, int entry, Cost& cost) {
  const ItemRecord* water = session.part<Bag>().find(id);
  if (!water || water->entry != entry) return false;
  cost.materials.push_back({entry, 1});
  return true;
}

// False without the weekly activity, and also when none of its tiers carries the flag.
bool isWorkWeek(Session& session, std::string_view flag) {
  const auto activities = activitiesOf(session);
  const RechargeActivity* week = findBy(activities, &RechargeActivity::name, "weekActivity");
  return week && findBy(week->tiers, &RechargeActivity::Tier::falg, flag);
}

void countWork(Session& session, const std::string& flag, int times) {
  if (!isWorkWeek(session, flag)) return;
  // workCounts clears an earlier week first: 5 from last week and 2 now make 2, not 7.
  engine::Value& count = workCounts(session).counts.names()[flag];
  count = count.whole() + times;
  sendWorkCount(session, flag);
}

namespace {

const Answer COUNT(+[](Session& session, const C2G_GLOBAL_CELEBRATE_ONE_YEAR2& message) {
  // Answers for any flag, favoured this week or not.
  sendWorkCount(session, message.name);
});

}  // namespace
}  // namespace realm
