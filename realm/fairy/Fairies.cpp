/*
 * Keeps an account's companion spirits: feeding, reforming their growth ratios, and handing their
 * values to the fight. Handlers change the records in the Fairies part of the session and then
 * call sendFairies, which recomputes the attributes before sending. Those attributes are derived
 * from the spirit's level, the hero's level and the growth ratios, so they must be refreshed
 * before use. A reform is done in two steps: the rolled ratios wait in remakeProperty until they
 * are taken over or dropped, and no other reform starts in between. The tables and the makers of
 * new spirits at the end also serve the code for skills and pearls.
 */
#include "realm/fairy/Fairies.h"

#include <algorithm>
#include <set>

#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/magicEquip/MagicEquip.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr int FIRST_KIND = 601;

constexpr struct {
  int entry, count;
} SAMPLE_GOODS[] = {
    {FAIRY_FOOD, 40},     // nectar
    {REFORM_ITEM, 9},     // morning dew
    {FREE_LOCK_ITEM, 1},  // a ribbon
    {FAIRY_LORE, 20},
    {FAIRY_AWL, 8},
    {FAIRY_SEAL, 4},
    {PEARL_DUST, 30},
    {40135, 12},             // tide stones
    {40136, 2},              // holy water
    {40137, 1},              // a spirit knot
    {PEARL_ONE_KEY_ITEM, 3}  // diver's charms
};

// The hero may have risen since the last call, so both sending and the gift to the fight go
// through this first.
void updateProperties(Session& session) {
  for (FairyRecord& fairy : session.part<Fairies>().fairies) realm::updateProperties(fairy, session.part<Hero>().level);
}

// --- the companion itself

const Asked<C2G_FAIRIES> ASKED(&sendFairies);

const Answer SET_STATE(+[](Session& session, const C2G_FAIRY_SET_STATE& message) {
  FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId);
  // The state comes from the client, so values other than these two are refused and not stored.
  if (!fairy || (message.goalState != follow && message.goalState != unfollow)) return;
  fairy->state = message.goalState;
  sendFairies(session);
});

// A spirit eats no more than it needs to be grown up.
void feed(Session& session, FairyRecord& fairy, const std::vector<FairyFood>& bottles) {
  const auto& levels = fairyTables().levels;
  const int before = fairy.level;
  for (const auto& [id, count] : bottles) {
    const ItemRecord* food = session.part<Bag>().find(id);
    // A bad entry is reported and skipped; the other bottles in the list are still fed.
    if (!food || !contains(std::vector{FAIRY_FOOD, FAIRY_TOP_FOOD}, food->entry) || count < 1) {
      session.result(RESULT_ITEM_LACKING);
      continue;
    }
    const int gain = int(itemTemplates().at(food->entry).effects[0].whole());
    const int there = std::min(count, food->count);  // some may have been fed since the client counted them
    int eaten = 0;
    // Bottles are eaten one by one so that those left over when the top level is reached stay in
    // the bag.
    while (eaten < there && fairy.level < opFairyConfig::MaxLevel) {
      ++eaten;
      fairy.xp += gain;
      // One bottle may bring several levels. With 90 xp, a gain of 100 and 60 needed for each
      // level, 190 xp make three levels and leave 10. The loop also ends when the table has no row
      // for the level.
      while (const auto* next = fairy.level < opFairyConfig::MaxLevel ? valueAt(levels, fairy.level) : nullptr) {
        if (fairy.xp < next->exp) break;
        fairy.xp -= next->exp;
        ++fairy.level;
      }
    }
    // No level is left to spend it on, so the rest is dropped.
    if (fairy.level >= opFairyConfig::MaxLevel) fairy.xp = 0;
    // Charges what was eaten, which can be less than the client asked for; a grown-up spirit eats
    // nothing and costs nothing.
    if (eaten) take(session, id, eaten);
  }
  sendFairies(session);
  if (fairy.level > before) session.result(RESULT_FAIRY_GROWN, {std::to_string(fairy.level)});
}

const Answer DEVELOP(+[](Session& session, const C2G_FAIRY_DEVELOP& message) {
  if (FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId)) feed(session, *fairy, message.itemList);
});

// Food that is used in the bag is for the spirit that goes with the hero.
const ItemAction FEED("feedSpirit", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  auto& all = session.part<Fairies>().fairies;
  const auto following = std::ranges::find(all, follow, &FairyRecord::state);
  // If none follows, the first spirit is fed instead. Having no spirit at all is answered like a
  // full one.
  const auto hungry = following == all.end() ? all.begin() : following;
  if (hungry == all.end() || hungry->level >= opFairyConfig::MaxLevel) return session.result(RESULT_FAIRY_FULL);
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
  feed(session, *hungry, {{id, count}});
});

// --- another nature

double rollRatio(Session& session, const FairyReform& config) {
  int all = 0;
  for (const auto& entry : config.ratios) all += int(entry.at(0));
  // Draws by weight. With weights 70, 20 and 10 a draw of 75 leaves 5 after the first, falls below
  // zero at the second, and so picks that one. The lower bound of 1 avoids a division by zero when
  // there are no weights; the ratio is then 1.
  int drawn = int(session.realm.random() % unsigned(std::max(all, 1)));
  for (const auto& entry : config.ratios)
    if ((drawn -= int(entry.at(0))) < 0) return entry.at(1);
  return 1;
}

const Answer REFORM(+[](Session& session, const C2G_FAIRY_REFORM& message) {
  FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId);
  if (!fairy || !fairy->remakeProperty.empty()) return;
  // The set removes duplicates, so a field that is sent twice is neither counted nor paid for
  // twice.
  const std::set<int> locked(message.lockList.begin(), message.lockList.end());
  if (locked.size() > MOST_REFORM_LOCKS) return;
  if (fairy->isPerfect(fairyTables())) return session.result(RESULT_WORK_GOOD_ENOUGH);
  const Bag& bag = session.part<Bag>();
  // Checked before the diamonds are paid, because the result of taking the item below is not
  // looked at.
  if (bag.count(REFORM_ITEM) < 1) return session.result(RESULT_ITEM_LACKING);
  // Free lock items go first and diamonds cover the rest: 3 locks with 1 such item cost 2 times
  // ReformGold.
  const int free = std::min(int(locked.size()), bag.count(FREE_LOCK_ITEM));
  if (!pay(session, {.diamonds = (int(locked.size()) - free) * opFairyConfig::ReformGold})) return;
  takeOf(session, REFORM_ITEM, 1);
  takeOf(session, FREE_LOCK_ITEM, free);
  // Locked fields get no entry here, and that is how they keep their old ratio when the reform is
  // taken over.
  for (objectField field : FAIRY_FIELDS)
    if (const auto* config = valueAt(fairyTables().reforms, fairy->entryId, field); config && !locked.contains(field))
      fairy->remakeProperty.push_back({field, rollRatio(session, *config)});
  sendFairies(session);
});

const Answer REFORM_SURE(+[](Session& session, const C2G_FAIRY_REFORM_SURE& message) {
  FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId);
  if (!fairy) return;
  // Replaces just the fields that were rolled. With nothing waiting the loop does nothing, so a
  // repeated message is harmless.
  for (const FairyValue& rolled : fairy->remakeProperty)
    if (FairyValue* ratio = findBy(fairy->propertyGrowValue, &FairyValue::field, rolled.field)) *ratio = rolled;
  fairy->remakeProperty.clear();
  sendFairies(session);
});

const Answer REFORM_CANCEL(+[](Session& session, const C2G_FAIRY_REFORM_CANCEL& message) {
  FairyRecord* fairy = session.part<Fairies>().find(message.fairyEntryId);
  if (!fairy) return;
  fairy->remakeProperty.clear();
  sendFairies(session);
});

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  updateProperties(session);
  const Fairies& own = session.part<Fairies>();
  // Ids without a row, such as the 0 of an empty slot, give nothing.
  const auto learned = [&](int skill) {
    if (const FairySkillConfig* config = valueAt(fairyTables().skills, skill))
      gear.add(config->attribute, config->value);
  };
  for (const FairyRecord& fairy : own.fairies) {
    if (fairy.state != follow) return;  // it has stayed at home
    gear.add(fairy.gifts());
    for (int skill : fairy.skillList) learned(skill);
    addGear(session, MagicKind::Fairy, fairy.entryId, gear);
    // The table numbers pearls from 1 while the list starts at 0, hence the added 1.
    for (size_t i = 0; i < fairy.pearlList.size(); ++i) {
      const FairyPearl& pearl = fairy.pearlList[i];
      for (int word : pearl.words) gear.add(word, fairyTables().pearlValue(int(i) + 1, pearl.level, word, pearl.value));
    }
  }
  for (const FairyHole& hole : own.skills.fairySkillList) learned(hole.skillId);
});

const Welcome GREET([](Session& session) {
  Fairies& own = session.part<Fairies>();
  if (own.fairies.empty()) own.fairies.push_back(newFairy(FIRST_KIND, 1));  // everybody has one
  sendFairies(session);
  if (own.recast.index) session.send(own.recast);  // it is paid for, and nobody has decided
});

const Sample GOODS(
    +[](Bag& bag) {
      for (const auto& [entry, count] : SAMPLE_GOODS) bag.put(entry, count);
    },
    "fairyGoods");

const Sample SAMPLE(+[](Fairies& own) {
  FairyRecord& fairy = own.fairies.emplace_back(newFairy(FIRST_KIND, 34));
  fairy.xp = 120;
  fairy.state = unfollow;
  fairy.propertyGrowValue = {
      {UNIT_FIELD_STRENGTH, 1.12}, {UNIT_FIELD_INTELLECT, 0.94}, {UNIT_FIELD_AGILITY, 1.36}, {UNIT_FIELD_POWER, 1.08}};
  fairy.skillList = {7011, 7022, 7031, 0, 7051, 7041, 0, 0, 0, 0};
  fairy.pearlList = {{{1, 6}, 4, 72, 35}, {{3}, 3, 44, 80}, {{4}, 3, 88, 10}, {{5}, 3, 97, 0}};
  own.skills = {
      .holeCount = 3, .fairySkillList = {{1, 7022}, {2, 7041}, {3, 7061}}, .fairySkillLevel = {{7021, 2}, {7071, 3}}};
});

}  // namespace

// Built on the first call and shared from then on, so references into it stay good while the
// server runs.
const FairyTables& fairyTables() {
  static const FairyTables tables;
  return tables;
}

// The lists get their full length at once: setting a skill writes straight to its slot, and the
// length of the pearl list decides which pearl numbers are valid. Each ratio starts at 1.
FairyRecord newFairy(int entryId, int level) {
  FairyRecord fairy{.id = entryId, .entryId = entryId, .level = level};
  for (objectField field : FAIRY_FIELDS) fairy.propertyGrowValue.push_back({field, 1});
  fairy.skillList.resize(FAIRY_SLOTS);
  fairy.pearlList.resize(FAIRY_PEARLS);
  return fairy;
}

void updateProperties(FairyRecord& fairy, int heroLevel) {
  // Without this each refresh would append another set of values.
  fairy.baseProperty.clear();
  for (objectField field : FAIRY_FIELDS)
    fairy.baseProperty.push_back({field, double(fairyTables().attribute(fairy.level, heroLevel, fairy.ratio(field)))});
}

void sendFairies(Session& session) {
  updateProperties(session);
  session.send(G2C_FAIRIES{session.part<Fairies>().fairies});
}

}  // namespace realm
