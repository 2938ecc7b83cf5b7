/*
 * Raises a player's dragon from an egg and wakes and feeds its souls, all paid with items from the
 * bag. An egg hatches when its time has come or when it has been fed full; later food brings
 * stars, and after the last star a level. Requests change the record through small steps that tell
 * whether they succeeded, and the one-key requests repeat such a step until something new is
 * reached. Then the whole dragon or all souls are sent, whether or not anything changed. The
 * values of both are added to the hero's gear.
 */
#include "realm/dragon/Dragon.h"

#include "game/net/Dragon.h"
#include "realm/Corrected.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

const DragonTables& tables() { return DragonTables::get(); }

// HATCH sets btime a full hatchTime ahead and grow() moves it to the present, so no egg has longer
// than hatchTime to wait.
const Corrected HATCHING(+[](HolyDragon& own, int64_t now) {
  noLater(own.dragon.btime, now + opDragonConfig::hatchTime);
});

bool hatches(Session& session) {
  DragonRecord& dragon = session.part<HolyDragon>().dragon;
  // Level 0 is an egg. Once it has hatched the level keeps this from happening twice, so it may be
  // called at any time.
  if (!dragon.hatchFlag || dragon.level || dragon.btime > session.realm.now()) return false;
  dragon.level = 1;  // what it has eaten counts for its first star
  dragon.evoloveFlag = 1;
  return true;
}

// The player may be anywhere as the egg hatches. He sees it change when he comes to look.
const Beat LIVE(+[](Session& session) {
  // The evoloveFlag stays set here and is cleared by sendDragon(), so the next answer still
  // carries it.
  if (hatches(session)) session.send(G2C_DRAGON_INFO{session.part<HolyDragon>().dragon});
});

void sendDragon(Session& session) {
  hatches(session);
  DragonRecord& dragon = session.part<HolyDragon>().dragon;
  session.send(G2C_DRAGON_INFO{dragon});
  dragon.evoloveFlag = 0;  // told once
}

void sendSouls(Session& session) { session.send(G2C_DRAGON_PEARL_DATA{session.part<HolyDragon>().souls}); }

const Welcome GREET(+[](Session& session) {
  sendDragon(session);
  sendSouls(session);
});
const Gated<C2G_DRAGON_START_HATCH, C2G_DRAGON_DEVELOP, C2G_DRAGON_ONE_KEY_DEVELOP, C2G_DRAGON_PUNCH_SKILL_HOLE,
            C2G_DRAGON_PEARL_ACTIVATE, C2G_DRAGON_PEARL_ACTIVATE_ONE_KEY, C2G_DRAGON_PEARL_LEVEL_UP,
            C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY>
    GATE(GuideFuncDefine::FIELD_FUNC_DRAGON);

const Asked<C2G_DRAGON_INFO> INFO(&sendDragon);
const Asked<C2G_DRAGON_PEARL_DATA> SOULS(&sendSouls);

const Answer HATCH(+[](Session& session, const C2G_DRAGON_START_HATCH&) {
  DragonRecord& dragon = session.part<HolyDragon>().dragon;
  // The flag is tested before the item is taken, so asking again for an egg that is already
  // hatching costs nothing.
  if (dragon.hatchFlag || !takeOf(session, opDragonConfig::hatchItemId, 1)) return;
  dragon.hatchFlag = 1;
  dragon.btime = session.realm.now() + opDragonConfig::hatchTime;
  sendDragon(session);
});

// One item is worth a step of growth. What is over at a new star counts for the next one. An egg that is full hatches.
bool grow(Session& session) {
  DragonRecord& dragon = session.part<HolyDragon>().dragon;
  const DragonConfig* step = tables().growth(dragon.level, dragon.starLevel);
  // The item is taken as the last condition; a dragon that can't grow uses none up.
  if (!dragon.hatchFlag || !step || dragon.level >= opDragonConfig::topLevel || !takeOf(session, step->item, 1))
    return false;
  dragon.value += opDragonConfig::perItem;
  // If a step needs 100 and an item gives 10, a value of 95 becomes 105: the step is done and 5
  // stay for the next one.
  if (dragon.value < step->valueLimit) return true;
  dragon.value -= step->valueLimit;
  if (!dragon.level) {
    // A full egg is not given its level here. Its time is set to now, and the next hatches(),
    // which sendDragon() calls, does the rest.
    dragon.btime = session.realm.now();
  } else if (tables().growth(dragon.level, dragon.starLevel + 1)) {
    ++dragon.starLevel;
  } else {
    ++dragon.level;
    dragon.starLevel = 0;
    dragon.evoloveFlag = 1;
  }
  return true;
}

const Answer DEVELOP(+[](Session& session, const C2G_DRAGON_DEVELOP&) {
  grow(session);
  sendDragon(session);
});

const Answer DEVELOP_ON(+[](Session& session, const C2G_DRAGON_ONE_KEY_DEVELOP&) {
  const DragonRecord& dragon = session.part<HolyDragon>().dragon;
  // The time belongs to the stage because a full egg changes neither level nor star in grow(),
  // just btime. Without it the feeding would go on past that point.
  const auto stage = [&] { return std::tuple(dragon.level, dragon.starLevel, dragon.btime); };
  const auto before = stage();
  const auto hasMore = [&] {
    const DragonConfig* step = tables().growth(dragon.level, dragon.starLevel);
    return step && session.part<Bag>().count(step->item) > 0;
  };
  // Stops at the first new stage, at a refusal, or when the bag has no more of the item that the
  // present step asks for.
  while (grow(session) && stage() == before && hasMore()) {
  }
  sendDragon(session);
});

const Answer SLOT(+[](Session& session, const C2G_DRAGON_PUNCH_SKILL_HOLE&) {
  DragonRecord& dragon = session.part<HolyDragon>().dragon;
  // One slot is there without payment, so skillSlot counts those that were opened. With skillSlot
  // 0 the row for 1 is charged, and afterwards slots 1 and 2 can be used.
  const DragonSkillHoleConfig* price = valueAt(tables().skillSlots, dragon.skillSlot + 1);
  const bool opens =
      price && !price->itemList.empty() && takeOf(session, price->itemList[0].entry, price->itemList[0].count);
  dragon.skillSlot += opens;
  sendDragon(session);
  session.send(G2C_DRAGON_PUNCH_SKILL_HOLE{opens});
});

const Answer SKILL(+[](Session& session, const C2G_DRAGON_SKILL_SET& message) {
  DragonRecord& dragon = session.part<HolyDragon>().dragon;
  const DragonSkillConfig* skill = findBy(tables().skills, &DragonSkillConfig::Id, message.index);
  const bool isSet = findBy(dragon.skillList, &DragonSkill::skill, message.index);
  if (message.btype == "cancel") {
    std::erase_if(dragon.skillList, [&](const DragonSkill& set) { return set.skill == message.index; });
  } else if (skill && !isSet) {
    // Level goes before star: a dragon of level 3 with no star may learn what asks for level 2 and
    // star 5.
    if (std::tuple(dragon.level, dragon.starLevel) < std::tuple(skill->level(), skill->star()))
      return session.result(RESULT_DRAGON_YOUNG);
    // Finds the lowest free slot. With skillSlot 2 there are slots 1 to 3; if 1 and 3 are in use,
    // the skill gets 2.
    int slot = 1;
    while (slot <= dragon.skillSlot + 1 && dragon.skillIn(slot)) ++slot;
    if (slot > dragon.skillSlot + 1) return session.result(RESULT_DRAGON_SLOTS);
    dragon.skillList.push_back({slot, message.index});
  }
  session.send(G2C_DRAGON_SKILL_SET{dragon.skillList});
});

// --- souls

bool wake(Session& session, const std::string& name) {
  std::vector<DragonSoul>& souls = session.part<HolyDragon>().souls;
  const DragonPearl* soul = tables().soul(name);
  if (session.part<Hero>().level < DragonTables::levelLimit) return false;
  // A soul that is unknown, awake already or not yet allowed is turned down before anything is
  // paid.
  if (!soul || findBy(souls, &DragonSoul::soul, name) || !tables().mayWake(*soul, souls)) return false;
  const auto [item, count] = DragonTables::cost(*soul, true);
  if (!takeOf(session, item, count)) return false;
  souls.push_back({name, 1, 0});
  return true;
}

bool feed(Session& session, const std::string& name) {
  const DragonPearl* soul = tables().soul(name);
  DragonSoul* own = findBy(session.part<HolyDragon>().souls, &DragonSoul::soul, name);
  // A soul with no further level is refused here, before the item is taken.
  if (!soul || !own || !tables().soulLevel(name, own->level + 1)) return false;
  const auto [item, count] = DragonTables::cost(*soul, false);
  if (!takeOf(session, item, count)) return false;
  own->exp += opDragonConfig::perItem;
  const int limit = tables().soulLevel(name, own->level)->valueLimit;
  // One item brings one level at most; what is over counts for the next. With a limit of 50, an
  // exp of 55 leaves 5.
  if (own->exp < limit) return true;
  own->exp -= limit;
  ++own->level;
  return true;
}

// Feeds a soul until it has a new level or the items are used up.
void feedOn(Session& session, const std::string& name) {
  const DragonPearl* soul = tables().soul(name);
  const DragonSoul* own = findBy(session.part<HolyDragon>().souls, &DragonSoul::soul, name);
  if (!soul || !own) return;
  // The level is copied, as feed() changes it through the same record that own points to. That
  // pointer stays good because feeding adds no soul.
  const int level = own->level, item = DragonTables::cost(*soul, false).item;
  while (feed(session, name) && own->level == level && session.part<Bag>().count(item) > 0) {
  }
}

const Answer WAKE(+[](Session& session, const C2G_DRAGON_PEARL_ACTIVATE& message) {
  wake(session, message.btype);
  sendSouls(session);
});
const Answer WAKE_AND_FEED(+[](Session& session, const C2G_DRAGON_PEARL_ACTIVATE_ONE_KEY& message) {
  const DragonPearl* soul = tables().soul(message.btype);
  // Waking and feeding have separate costs, so the item for feeding is looked for after the waking
  // was paid.
  if (wake(session, message.btype) && session.part<Bag>().count(DragonTables::cost(*soul, false).item) > 0)
    feedOn(session, message.btype);
  sendSouls(session);
});
const Answer FEED(+[](Session& session, const C2G_DRAGON_PEARL_LEVEL_UP& message) {
  feed(session, message.btype);
  sendSouls(session);
});
const Answer FEED_ON(+[](Session& session, const C2G_DRAGON_PEARL_LEVEL_UP_ONE_KEY& message) {
  feedOn(session, message.btype);
  sendSouls(session);
});

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  const HolyDragon& own = session.part<HolyDragon>();
  gear.add(tables().values(own.dragon, own.souls));
});

}  // namespace
}  // namespace realm
