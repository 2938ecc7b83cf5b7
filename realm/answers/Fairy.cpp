/*
 * Looks after the fairies that accompany a hero: gives him a first one, lets it follow or stay,
 * and feeds it. The handlers change the records in the session's `Fairies` part and then call
 * `sendFairies`, which works out the properties and sends the whole list. `newFairy` makes a
 * record with its lists at full length, and `fairyTables` supplies the levels and attributes used
 * here.
 */
#include <algorithm>

#include "realm/Bag.h"
#include "realm/Fairies.h"
#include "realm/Hero.h"
#include "realm/Tables.h"

namespace realm {
namespace {

constexpr int FIRST_KIND = 601;

constexpr struct {
  int entry, count;
} SAMPLE_GOODS[] = {
    {FAIRY_FOOD, 40},        // nectar
    {REFORM_ITEM, 9},        // morning dew
    {FREE_LOCK_ITEM, 1},     // a ribbon
    {40131, 20},             // pages of lore
    {40132, 8},              // awls
    {40133, 4},              // seals
    {40134, 30},             // pearl dust
    {40135, 12},             // tide stones
    {40136, 2},              // holy water
    {40137, 1},              // a spirit knot
    {PEARL_ONE_KEY_ITEM, 3}  // diver's charms
};

// --- the companion itself

const Answer ASKED(+[](Session& session, const C2G_FAIRIES&) { sendFairies(session); });

const Answer SET_STATE(+[](Session& session, const C2G_FAIRY_SET_STATE& message) {
  FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId);
  // The client may ask for these two states alone; another value, or a fairy he does not own, is
  // passed over without an answer.
  if (!fairy || (message.goalState != follow && message.goalState != unfollow)) return;
  fairy->state = message.goalState;
  sendFairies(session);
});

// It eats no more than it needs to be grown up.
const Answer DEVELOP(+[](Session& session, const C2G_FAIRY_DEVELOP& message) {
  FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId);
  if (!fairy) return;
  const auto& levels = fairyTables().levels;
  for (const auto& [id, count] : message.itemList) {
    const ItemRecord* food = session.part<Bag>().find(id);
    // An entry that is not fairy food, or asks for more than the stack holds, is refused by
    // itself; the rest of the list is still eaten.
    if (!food || !contains(std::vector{FAIRY_FOOD, FAIRY_TOP_FOOD}, food->entry) || count < 1 || count > food->count) {
      session.result(RESULT_ITEM_LACKING);
      continue;
    }
    const int gain = int(itemTemplates().at(food->entry).effects[size_t(0)].whole());
    int eaten = 0;
    // Food is eaten one piece at a time, so that it stops at the piece that brings the top level.
    // Experience counts within a level: with 40 points, a gain of 50 and a level that needs 60,
    // the fairy rises and keeps 30. The inner loop lets one piece carry it over several levels.
    while (eaten < count && fairy->level < opFairyConfig::MaxLevel) {
      ++eaten;
      fairy->xp += gain;
      while (fairy->level < opFairyConfig::MaxLevel && fairy->xp >= levels.at(fairy->level).exp)
        fairy->xp -= levels.at(fairy->level++).exp;
    }
    // There is no further level to save for, so what is left over is dropped.
    if (fairy->level >= opFairyConfig::MaxLevel) fairy->xp = 0;
    // Just the eaten pieces leave the bag: if ten are offered and three suffice, seven stay.
    // `food` must not be used after this, as `take` removes a stack that is used up.
    if (eaten) take(session, id, eaten);
  }
  sendFairies(session);
});

const Welcome GREET([](Session& session) {
  Fairies& own = session.part<Fairies>();
  if (own.fairies.empty()) own.fairies.push_back(newFairy(FIRST_KIND, 1));  // everybody has one
  sendFairies(session);
});

const Beginning GOODS(
    +[](Bag& bag) {
      // `put` needs no session and sends nothing, which suits a bag that is being filled at the
      // beginning.
      for (const auto& [entry, count] : SAMPLE_GOODS) put(bag, entry, count);
    },
    "fairyGoods");

const Beginning SAMPLE(+[](Fairies& own) {
  FairyRecord& fairy = own.fairies.emplace_back(newFairy(FIRST_KIND, 34));
  fairy.xp = 120;
  fairy.skillList = {7011, 7022, 7031, 0, 7051, 7041, 0, 0, 0, 0};
  fairy.pearlList = {{{1, 6}, 4, 72, 35}, {{3}, 3, 44, 80}, {{4}, 3, 88, 10}, {{5}, 3, 97, 0}};
  own.skills = {
      .holeCount = 3, .fairySkillList = {{1, 7022}, {2, 7041}, {3, 7061}}, .fairySkillLevel = {{7021, 2}, {7071, 3}}};
});

}  // namespace

const FairyTables& fairyTables() {
  static const FairyTables tables =
      FairyTables::read([]<class Row>(const char* file) { return shippedRows<Row>(file); });
  return tables;
}

FairyRecord newFairy(int entryId, int level) {
  FairyRecord fairy{.id = entryId, .entryId = entryId, .level = level};
  // Each field starts with a grow value of 1, and the two lists get their full length so that
  // their places can be addressed by index.
  for (objectField field : FAIRY_FIELDS) fairy.propertyGrowValue.push_back({field, 1});
  fairy.skillList.resize(FAIRY_SLOTS);
  fairy.pearlList.resize(FAIRY_PEARLS);
  return fairy;
}

void sendFairies(Session& session) {
  Fairies& own = session.part<Fairies>();
  const int heroLevel = session.part<Hero>().level;
  for (FairyRecord& fairy : own.fairies) {
    // Emptied first, or each sending would add the properties once more. They depend on the hero's
    // level as well as the fairy's, so they are worked out for each sending.
    fairy.baseProperty.clear();
    for (objectField field : FAIRY_FIELDS)
      fairy.baseProperty.push_back(
          {field, double(fairyTables().attribute(fairy.level, heroLevel, fairy.ratio(field)))});
  }
  session.send(G2C_FAIRIES{own.fairies});
}

}  // namespace realm
