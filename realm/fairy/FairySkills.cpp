/*
 * Manages the skills of the companions: which sit in their slots, how far they have grown, and
 * which fill the punched holes. Clients name a skill by the id of its first level, while slots,
 * holes and locks store the id of the level it has grown to, so ids are translated before they are
 * stored or compared. Growth, holes and locks belong to the account and are shared by its
 * companions; slots belong to each one. Levelling a skill fills all holes anew except the locked
 * ones, whereas punching fills just what is empty.
 */
#include <algorithm>

#include "realm/fairy/Fairies.h"
#include "realm/item/Bag.h"

namespace realm {
namespace {

void sendSkills(Session& session) { session.send(G2C_FAIRY_SKILL_LEVEL_UP_DATA{session.part<Fairies>().skills}); }

// The first level's skill, when a companion of that level can learn it.
const FairySkillConfig* learnable(int skillId, int level) {
  const FairySkillConfig* skill = valueAt(fairyTables().skills, skillId);
  return skill && skill->first && level >= skill->limit ? skill : nullptr;
}

// Gives 0 when there is no companion.
int highestLevel(const Fairies& own) {
  int highest = 0;
  for (const FairyRecord& fairy : own.fairies) highest = std::max(highest, int(fairy.level));
  return highest;
}

// Slots with a row in the table have to be opened; the others are free if they are among the main
// slots. Numbers below 1 without a row are refused, which matters because SET subtracts 1 to get
// an index.
bool isSlotOpen(const FairyRecord& fairy, int slot) {
  const FairySlotConfig* further = valueAt(fairyTables().slots, slot);
  return further ? fairy.isOpen(*further) : slot >= 1 && slot <= FAIRY_MAIN_SLOTS;
}

const Answer SET(+[](Session& session, const C2G_FAIRY_SET_SKILL& message) {
  Fairies& own = session.part<Fairies>();
  FairyRecord* fairy = own.find(message.fairyEntryId);
  if (!fairy || !isSlotOpen(*fairy, message.pos)) return;
  if (message.skillId && !learnable(message.skillId, fairy->level)) return;
  // An id of 0 empties the slot.
  const int skill = message.skillId ? own.skills.grown(fairyTables(), message.skillId) : 0;
  // Has to run before the slot is written, or it would erase the new entry too. Moving a skill
  // from slot 2 to slot 5 leaves 0 in slot 2.
  std::ranges::replace(fairy->skillList, skill, 0);  // it sits in one slot at a time
  fairy->skillList[size_t(message.pos - 1)] = skill;
  sendFairies(session);
});

const Welcome GREET(&sendSkills);  // also what is on offer elsewhere may be of no use to a spirit
const Asked<C2G_FAIRY_SKILL_LEVEL_UP_DATA> ASKED(&sendSkills);

// Fills the holes with skills by chance, but for those whose skills stay.
void fillHoles(Session& session, std::vector<FairyHole> staying) {
  Fairies& own = session.part<Fairies>();
  std::vector<int> others;
  for (const auto& [id, skill] : fairyTables().skills) {
    // Holes store grown ids, so the comparison with those that stay needs the grown id as well;
    // learnable needs the first one.
    const int grown = own.skills.grown(fairyTables(), id);
    if (learnable(id, highestLevel(own)) && !findBy(staying, &FairyHole::skillId, grown)) others.push_back(grown);
  }
  // After the shuffle skills are taken from the back, so no skill lands in two holes. Holes stay
  // empty when the skills run out.
  std::ranges::shuffle(others, session.realm.random.row());
  for (int hole = 1; hole <= own.skills.holeCount && !others.empty(); ++hole) {
    if (FairySkills::skillIn(staying, hole)) continue;
    staying.push_back({hole, others.back()});
    others.pop_back();
  }
  // Replaces the whole list, so a skill that the caller did not pass as staying is lost unless it
  // is drawn again.
  own.skills.fairySkillList = std::move(staying);
}

const Answer LEVEL_UP(+[](Session& session, const C2G_FAIRY_SKILL_LEVEL_UP& message) {
  Fairies& own = session.part<Fairies>();
  const FairySkillConfig* skill = learnable(message.skillId, highestLevel(own));
  const FairySkillLvUpConfig* way = valueAt(fairyTables().skillLevels, message.skillId);
  const FairySkillLevel* known = findBy(own.skills.fairySkillLevel, &FairySkillLevel::skillId, message.skillId);
  // A skill without a record counts as level 1, so records begin with the first rise.
  const int level = known ? known->level : 1;
  // The payment stands last, so a refusal by an earlier test costs nothing. With three levels
  // listed, a skill at level 3 is refused.
  if (!skill || !way || size_t(level) >= way->levels.size() || !takeOf(session, way->cost.entry, way->cost.count))
    return session.send(G2C_FAIRY_SKILL_LEVEL_UP{});
  // The list starts at 0 and levels at 1: for ids 501, 502, 503 a skill at level 1 goes from 501
  // to 502.
  const int before = way->levels[size_t(level - 1)], after = way->levels[size_t(level)];
  std::erase_if(own.skills.fairySkillLevel, [&](const auto& other) { return other.skillId == message.skillId; });
  own.skills.fairySkillLevel.push_back({message.skillId, level + 1});
  // Slots and locks hold the id of the old level and must be switched, or they would go on giving
  // its value. The hole list needs no such step, as fillHoles rebuilds it from the locks, which
  // therefore have to be switched first.
  for (FairyRecord& fairy : own.fairies) std::ranges::replace(fairy.skillList, before, after);
  for (FairyHole& locked : own.skills.lockSkillList)
    if (locked.skillId == before) locked.skillId = after;
  fillHoles(session, own.skills.lockSkillList);  // whoever learns tries out something else
  sendFairies(session);
  sendSkills(session);
  session.send(G2C_FAIRY_SKILL_LEVEL_UP{1});
  session.result(RESULT_FAIRY_SKILL, {skill->name, std::to_string(level + 1)});
});

const Answer PUNCH(+[](Session& session, const C2G_FAIRY_PUNCH_HOLE&) {
  FairySkills& skills = session.part<Fairies>().skills;
  // The price is looked up by the holes there are now; no row means that no more can be punched.
  const FairySkillHoleConfig* price = valueAt(fairyTables().holes, skills.holeCount);
  if (!price || !takeOf(session, price->cost.entry, price->cost.count)) return session.send(G2C_FAIRY_PUNCH_HOLE{});
  ++skills.holeCount;
  fillHoles(session, skills.fairySkillList);  // who has learned all there is would never fill it otherwise
  sendSkills(session);
  session.send(G2C_FAIRY_PUNCH_HOLE{1});
});

// One skill at least stays free.
const Answer LOCK(+[](Session& session, const C2G_FAIRY_SKILL_LOCK& message) {
  FairySkills& skills = session.part<Fairies>().skills;
  std::vector<FairyHole> locked;
  // Accepts a lock only if that skill really sits in that hole, and each hole once, so the price
  // counts true locks alone.
  for (const FairyHole& wanted : message.lockList)
    if (wanted.skillId && FairySkills::skillIn(skills.fairySkillList, wanted.hole) == wanted.skillId &&
        !findBy(locked, &FairyHole::hole, wanted.hole))
      locked.push_back(wanted);
  const FairyLockConfig* price = valueAt(fairyTables().locks, int(locked.size()));
  // Locks in force must be lifted before others are set. With 3 skills in the holes at most 2 can
  // be locked.
  if (!skills.lockSkillList.empty() || !price || locked.size() >= skills.fairySkillList.size()) return;
  if (!takeOf(session, price->cost.entry, price->cost.count)) return;
  skills.lockSkillList = locked;
  sendSkills(session);
});

const Answer UNLOCK(+[](Session& session, const C2G_FAIRY_SKILL_UNLOCK&) {
  // Nothing is paid back, and the skills stay in their holes until the next level-up draws anew.
  session.part<Fairies>().skills.lockSkillList.clear();
  sendSkills(session);
});

const ItemAction OPEN_SLOT("fairySlot", [](Session& session, const ItemTemplate& item, int64_t id, int) {
  Fairies& own = session.part<Fairies>();
  const int slot = int(item.effects[0].whole());
  if (own.fairies.empty()) return;
  std::vector<int32_t>& held = own.fairies[0].skillHoldList;
  // Tested before the item is spent, so a slot that is already open costs nothing.
  if (contains(held, slot)) return session.result(RESULT_FAIRY_SLOT_OPEN);
  if (!spend(session, id, 1)) return;
  held.push_back(slot);
  sendFairies(session);
  session.result(RESULT_FAIRY_SLOT);
});

}  // namespace
}  // namespace realm
