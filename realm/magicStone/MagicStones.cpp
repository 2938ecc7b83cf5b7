/*
 * Keeps the rooms of the magic stones and all that is done with them: feeding them energy, forging
 * their levels, setting stones into pets, and waking or smelting stones. The level belongs to the
 * room, and the stones take theirs from it through stoneLevel, so a room that rises lifts all its
 * stones at once. Energy softens failed tries, as it brings back the materials. Whether a stone is
 * awake depends on its level and on marks in the hero's save record, and that decides if it may be
 * set and if it gives anything.
 */
#include "realm/magicStone/MagicStones.h"

#include <algorithm>
#include <set>

#include "game/net/MagicStone.h"
#include "game/net/Strength.h"
#include "realm/calendar/Calendar.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/SuccessBonus.h"
#include "rules/Tables.h"

namespace realm {
namespace {

const engine::Value& awakeStones(Session& session) { return session.part<Hero>().saveRecord[AWAKE_STONES]; }
bool isAwake(Session& session, int stone) {
  return stoneTables().isAwake(stone, stoneLevel(session, stone), awakeStones(session));
}

const Gated<C2G_MAGIC_STONE_ACTIVE, C2G_MAGIC_STONE_ADD_ENERGY, C2G_MAGIC_STONE_FORGE, C2G_MAGIC_STONE_SMELT> GATE(
    GuideFuncDefine::FIELD_FUNC_MODAOSHI);

// --- the rooms

// Levels once began at 0, with stones that were as good as at 1.
const Beginning FIRST_LEVELS(
    +[](MagicRooms& rooms) {
      for (int32_t& level : rooms.levels) level = std::max(level, 1);
    },
    "magicRoomLevels");

const Answer LEVELS(+[](Session& session, const C2G_MAGIC_STONE_INSTRUCT&) {
  session.send(G2C_MAGIC_STONE_INSTRUCT{session.part<MagicRooms>().levels});
});

const Answer ENERGY(+[](Session& session, const C2G_MAGIC_STONE_ENERGY&) {
  session.send(G2C_MAGIC_STONE_ENERGY{session.part<MagicRooms>().energy});
});

// All pieces are fed or none, and each only once.
const Answer FEED(+[](Session& session, const C2G_MAGIC_STONE_ADD_ENERGY& message) {
  const std::set<int64_t> ids(message.ItemList.begin(), message.ItemList.end());
  int64_t energy = 0;
  for (const int64_t id : ids) {
    const ItemRecord* item = session.part<Bag>().find(id);
    const ItemTemplate* ref = item ? valueAt(itemTemplates(), item->entry) : nullptr;
    // One wrong piece ends the request with an empty answer before any piece is taken.
    if (!ref || ref->type != ITEM_TYPE_ACTIVE_ITEM) return session.send(G2C_MAGIC_STONE_ADD_ENERGY{});
    // A whole stack is fed: 3 pieces with an effect of 20 bring 60.
    energy += ref->effects[0].whole() * item->count;
  }
  if (ids.empty()) return;
  // Every id was found in the loop above and occurs once in the set, so the lookup is used
  // unchecked.
  for (const int64_t id : ids) take(session, id, session.part<Bag>().find(id)->count);
  int32_t& total = session.part<MagicRooms>().energy;
  // The sum is made in 64 bits and stops at the largest 32-bit number instead of wrapping.
  total = int32_t(std::min<int64_t>(total + energy, INT32_MAX));
  session.send(G2C_MAGIC_STONE_ADD_ENERGY{1});
  session.send(G2C_MAGIC_STONE_ENERGY{total});
});

// The stones of a room grow with it.
void ripen(Session& session, int room) {
  std::vector<int64_t> grown;
  for (ItemRecord& item : session.part<Bag>().all()) {
    if (stoneTables().kindOf(item.entry) != room) continue;
    // The level comes from the room, so the room must have risen before this is called.
    item.enhance_level = stoneLevel(session, item.entry);
    grown.push_back(item.id);
  }
  if (!grown.empty()) sendItems(session, grown);
}

// When a try fails, the energy of the stones brings back what it has used up, but for the coins.
void saveMaterial(Session& session, const GemExpConfig& step) {
  int32_t& energy = session.part<MagicRooms>().energy;
  const int needed = energyOfATry(step.type);
  // Energy pays for the whole try or for nothing. With too little, the materials stay lost.
  if (energy < needed) return;
  energy -= needed;
  award(session, step.material);
  session.send(G2C_MAGIC_STONE_ENERGY{energy});
  session.result(RESULT_STONE_ENERGY);
}

const Answer FORGE(+[](Session& session, const C2G_MAGIC_STONE_FORGE& message) {
  if (!stoneTables().kinds.contains(message.roomToUpdate)) return;
  // The rooms stand in the list from FIRST_MAGIC_STONE on, and the check above keeps other numbers
  // out. It is a reference, so raising it changes the kept room.
  int32_t& level = session.part<MagicRooms>().levels.at(size_t(message.roomToUpdate - FIRST_MAGIC_STONE));
  // The row for the next level holds the cost of reaching it. At the top there is none, and the
  // request ends unpaid.
  const GemExpConfig* step = valueAt(stoneTables().rooms, message.roomToUpdate, level + 1);
  if (!step || !pay(session, {.coins = step->funds, .materials = step->material})) return;
  const int rate = step->successRate(isWorkWeek(session, "MDJL"), isBonusTime(session, opActiitiesIndex::MagicStone));
  // The roll is 0 to 99, so a rate of 30 wins with 0 to 29, and 100 cannot fail.
  const bool rises = int(session.realm.random() % 100) < rate;
  level += rises;
  session.send(G2C_MAGIC_STONE_INSTRUCT{session.part<MagicRooms>().levels});
  // ripen reads the level that was raised above, and saveMaterial gives back the same material
  // that pay has taken.
  rises ? ripen(session, message.roomToUpdate) : saveMaterial(session, *step);
  session.send(G2C_MAGIC_STONE_FORGE{rises});
});

const Gift GIFT(+[](Session& session, int pet, GearValues& gear) {
  const PetRecord* record = session.part<Company>().find(pet);
  if (!record) return;
  for (const int stone : record->magicStoneActiveList) {
    const int level = stoneLevel(session, stone);
    // Values up to Active tell the state of a slot, and higher ones are the entry of the stone in
    // it. An empty or closed slot thus gives nothing.
    const GemConfigEffects* effect = stone > Active ? stoneTables().effectOf(stone, level) : nullptr;
    if (effect && isAwake(session, stone)) gear.add(effect->attribute, effect->valueAt(level));
  }
});

// --- the slots of the pets. One stone serves all pets that the hero sets it into.

const Answer SET(+[](Session& session, const C2G_MAGIC_STONE_ACTIVE& message) {
  PetRecord* pet = session.part<Company>().find(message.PetId);
  const ItemRecord* stone = session.part<Bag>().find(message.ItemId);
  const int kind = stone ? stoneTables().kindOf(stone->entry) : 0;
  // A kind below the first wraps round to a huge slot, which the size test below refuses.
  const auto slot = size_t(kind - FIRST_MAGIC_STONE);
  if (!pet || !kind || slot >= pet->magicStoneActiveList.size()) return;
  // A slot below Active is not open yet. One that holds a stone passes, and the new stone replaces
  // it.
  if (pet->magicStoneActiveList[slot] < Active || !isAwake(session, stone->entry)) return;
  pet->magicStoneActiveList[slot] = stone->entry;
  sendPets(session);
});

// --- what wakes stones

const ItemAction WAKE("unlockStone", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  const std::string stone = std::to_string(item.effects[0].whole());
  // Asked before spending, so that the item is not used up on a stone that already has its mark.
  if (awakeStones(session)[stone].whole() == 1) return session.result(RESULT_STONE_AWAKE, {stone});
  // One item wakes one stone, so a request to use several at once is refused.
  if (count != 1 || !spend(session, id, count)) return;
  session.part<Hero>().saveRecord.names()[AWAKE_STONES].names()[stone] = 1;
  sendHero(session);
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
});

constexpr int SMELT_RATE = 50;  // percent

const Answer SMELT(+[](Session& session, const C2G_MAGIC_STONE_SMELT& message) {
  const MagicStoneSmeltConfig* recipe = valueAt(stoneTables().smelts, message.godGemEntry);
  if (!recipe || isAwake(session, recipe->entryId)) return;
  // The sleeping stone itself must be in the bag, and the stones of the recipe must all be awake.
  // These tests come before the payment.
  if (!session.part<Bag>().count(recipe->entryId))
    return session.result(RESULT_STONE_MISSING, {std::to_string(recipe->entryId)});
  if (!std::ranges::all_of(recipe->stoneList, [&](int stone) { return isAwake(session, stone); })) return;
  if (!pay(session, {.materials = recipe->material})) return;
  // In the work week 50 doubles to 100, and every roll succeeds.
  const int rate = isWorkWeek(session, "MDRL") ? 2 * SMELT_RATE : SMELT_RATE;
  const bool succeeds = int(session.realm.random() % 100) < rate;
  session.send(G2C_MAGIC_STONE_SMELT{succeeds});
  // Success does not set the mark of the stone here: it hands over the item that the stone names
  // at level 1. A failure brings nothing back.
  if (succeeds) gain(session, stoneTables().effectOf(recipe->entryId, 1)->unlockItem, 1);
});

// --- the sample

const Sample ROOMS(+[](MagicRooms& rooms) { rooms.levels = {9, 7, 4, 2}; });

// The levels follow those that ROOMS sets, 9, 7 and 4, since a stone is as high as its room.
const Sample STONES(
    +[](Bag& bag) {
      constexpr struct {
        int entry, level;
      } OWNED[] = {{64001, 9}, {64002, 9}, {64003, 9}, {64004, 9}, {64011, 7}, {64013, 7}, {64014, 7}, {64021, 4}};
      for (const auto& [entry, level] : OWNED) bag.put(entry, 1).enhance_level = level;
    },
    "magicStones");

}  // namespace

const MagicStoneTables& stoneTables() {
  // Built on the first call and shared by all later ones.
  static const MagicStoneTables tables;
  return tables;
}

int stoneLevel(Session& session, int entry) {
  const int kind = stoneTables().kindOf(entry);
  // The entry of something else has kind 0 and counts as level 1. A room still at 0 is read as 1
  // too.
  return kind ? std::max(session.part<MagicRooms>().levels.at(size_t(kind - FIRST_MAGIC_STONE)), 1) : 1;
}

}  // namespace realm
