/*
 * Keeps the levels of the stone rooms and the energy as the server reports them, and answers
 * questions about the stones in the bag. Levels and energy arrive in separate messages, each with
 * its own event. The stones themselves are not stored here but read from ItemSystem on each call,
 * and the tables tell which room they belong to and what they give. Whether a stone is awake
 * depends also on the hero's saved record AWAKE_STONES.
 */
#include "game/logic/equip/MagicStones.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "game/net/MagicStone.h"
#include "game/net/Strength.h"
#include "rules/Tables.h"

namespace {

void onLevels(const G2C_MAGIC_STONE_INSTRUCT& message) { MagicStones::getInstance().receive(message.allLevel); }
ON_SERVER_MESSAGE(G2C_MAGIC_STONE_INSTRUCT, onLevels);

void onEnergy(const G2C_MAGIC_STONE_ENERGY& message) { MagicStones::getInstance().receiveEnergy(message.energy); }
ON_SERVER_MESSAGE(G2C_MAGIC_STONE_ENERGY, onEnergy);

void onForged(const G2C_MAGIC_STONE_FORGE& message) { tip(message.falg == 1 ? "GEN_TIPS23" : "GEN_TIPS22"); }
ON_SERVER_MESSAGE(G2C_MAGIC_STONE_FORGE, onForged);

void onSmelted(const G2C_MAGIC_STONE_SMELT& message) {
  // Only a failure is told here, while forging gives a tip either way.
  if (message.falg != 1) tip("GEM_STOVE_FAILED");
}
ON_SERVER_MESSAGE(G2C_MAGIC_STONE_SMELT, onSmelted);

}  // namespace

void MagicStones::ask() { Send<C2G_MAGIC_STONE_INSTRUCT>({}); }

void MagicStones::wake(int unlockItem) {
  const Item* item = ItemSystem::getInstance().getItemLogicInfoByEntry(unlockItem);
  // used_ remembers the id of the item sent last, so that several callers waiting for the same
  // item send a single request.
  if (item && becomes(used_, item->data.id)) Send<C2G_ITEM_USE>({.id = item->data.id, .count = 1});
}

void MagicStones::receive(std::vector<int32_t> levels) {
  levels_ = std::move(levels);
  FireEvent(MAGIC_STONE_LEVEL_UPDATE, {*levels_});
}

void MagicStones::receiveEnergy(int energy) {
  energy_ = energy;
  FireEvent(GEM_POWER_VALUE_UPDATE);
}

int MagicStones::levelOf(int room) const {
  // Rooms are numbered from FIRST_MAGIC_STONE, the list from 0. A room below the first becomes a
  // huge number as size_t, so the one comparison below refuses it as well as a room past the end.
  const auto number = size_t(room - FIRST_MAGIC_STONE);
  return levels_ && number < levels_->size() ? (*levels_)[number] : 0;
}

std::vector<Item*> MagicStones::stonesOf(int room) const {
  std::vector<Item*> stones;
  const MagicStoneInstructConfig* kind = valueAt(tables_.kinds, room);
  if (!kind) return stones;
  // The position in the room's own list. Only stones that passed the filter below are sorted, so
  // each of them is found there.
  const auto place = [kind](const Item* stone) {
    return std::ranges::find(kind->magicStone, stone->data.entry) - kind->magicStone.begin();
  };
  for (Item* stone : ItemSystem::getInstance().getStore(Gem))
    if (contains(kind->magicStone, stone->data.entry)) stones.push_back(stone);
  std::ranges::stable_sort(stones, {},
                           [&](const Item* stone) { return std::pair(place(stone), -stone->data.enhance_level); });
  return stones;
}

const Item* MagicStones::bestOf(int entry) const {
  const Item* best = nullptr;
  // Among equal levels the first stone in the store stays.
  for (const Item* stone : ItemSystem::getInstance().getStore(Gem))
    if (stone->data.entry == entry && (!best || stone->data.enhance_level > best->data.enhance_level)) best = stone;
  return best;
}

bool MagicStones::isAwake(const Item& stone) const {
  return tables_.isAwake(stone.data.entry, stone.data.enhance_level, getSaveRecord(AWAKE_STONES));
}

bool MagicStones::hasAwake(int room) const {
  return std::ranges::any_of(stonesOf(room), [this](const Item* stone) { return isAwake(*stone); });
}

int MagicStones::unlockItem(const Item& stone) const {
  const GemConfigEffects* effect = tables_.effectOf(stone.data.entry, stone.data.enhance_level);
  // Without a row for this entry and level there is no item to wait for either, hence 0 for both
  // cases.
  return effect ? effect->unlockItem : 0;
}

std::string MagicStones::GetShortTips(const Item& stone) const {
  const GemConfigEffects* effect = tables_.effectOf(stone.data.entry, stone.data.enhance_level);
  if (!effect || !effect->attribute) return stone.ref->description;  // a host's table may not tell what it gives
  const bool awake = isAwake(stone);
  return XmlConverter::coloured(awake ? "lime" : "gray",
                                Localize_cns(awake ? "MAGIC_STONE_GIVES" : "MAGIC_STONE_SLEEPS",
                                             ItemSystem::getInstance().attribute(effect->attribute).name,
                                             effect->valueAt(stone.data.enhance_level)));
}
