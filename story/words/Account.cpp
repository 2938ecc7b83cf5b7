// Words that set up the account on the realm's side.

#include <algorithm>

#include "engine/core/Find.h"
#include "realm/campaign/Campaign.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/deal/NpcShop.h"
#include "realm/festival/Festivals.h"
#include "realm/fogForest/FogForest.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "rules/Festival.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

// As in the other tables, each entry registers its word by being constructed. These words write
// straight into the parts of the account or the realm, so no message passes between game and
// server on their way.
const story::Word WORDS[] = {
    {"item",
     [](Player& p, Line& l) {
       const int entry = l.whole(), count = l.whole();
       const ItemTemplate* item = engine::valueAt(realm::itemTemplates(), entry);
       // Some currencies have no template of their own; isPaidWith lets these through, and they
       // are earned like the others. An entry that is neither an item nor a currency fails below.
       const bool isMoney = item ? item->type == ITEM_TYPE_CURRENCY : realm::isPaidWith(entry);
       story::expect(item || isMoney, "there is no such item");
       auto& bag = p.account().part<realm::Bag>();
       if (isMoney)
         bag.earn(entry, count);
       else
         bag.put(entry, count);
     }},
    {"pet",
     [](Player& p, Line& l) {
       const int entry = l.whole();
       const PetTemplate* pet = engine::valueAt(realm::petTemplates(), entry);
       auto& company = p.account().part<realm::Company>();
       story::expect(pet, "there is no such pet");
       // Records of the same pet go first, so the new one replaces them and the word can be used
       // again for the same entry.
       std::erase_if(company.pets, [entry](const PetRecord& had) { return had.entry == entry; });
       company.pets.push_back(realm::newPet(*pet, l.whole()));
     }},
    {"keeps",  // what the realm keeps of the player in one of its parts
     [](Player& p, Line& l) {
       const std::string part = l.word();
       engine::Value all = p.account().save();
       const auto changed = engine::readJson(l.rest());
       story::expect(changed.has_value(), "what it keeps is not JSON");
       // A part that has nothing saved yet needs an empty record to put the names into.
       if (all[part].isNothing()) all.names()[part] = engine::Value::record({});
       // Only the outermost names are merged, and each value replaces the old one whole. If the
       // part has {"a": 1, "b": {"x": 1, "y": 2}}, then {"b": {"x": 3}} keeps a but loses y.
       for (const auto& [name, value] : changed->names()) all.names()[part].names()[name] = value;
       p.account().load(std::move(all));
     }},
    {"robbed",
     [](Player& p, Line& l) {
       auto& killers = p.account().part<realm::ChaosHero>().killers;
       killers.push_back(
           {.id = l.whole(), .time = int64_t(p.engine.clock.calendarSeconds()), .area = 50014, .room = 2});
     }},
    {"forest",
     [](Player& p, Line& l) {
       auto& forest = p.account().part<realm::Forest>();
       forest.day = p.realm.today();
       forest.best = forest.record.layer = l.whole();
       forest.record.finish = 1;
       forest.record.skill1 = 1;
     }},
    {"passed",
     [](Player& p, Line& l) {
       const int stage = l.whole();
       story::expect(realm::campaignStages().contains(stage), "there is no such stage");
       p.account().part<realm::Lineups>().comeTo(stage);
     }},
    {"time", [](Player& p, Line& l) { p.skip(l.whole()); }},
    {"online",
     [](Player& p, Line& l) {
       // Long times are cut into steps just below LATEST_BEAT, with a beat after each, so that no
       // gap between beats reaches that limit. If a step were 60, 150 seconds would pass as 60, 60
       // and 30.
       constexpr int64_t BEAT = realm::LATEST_BEAT - 1;
       for (int64_t left = l.whole(); left > 0; left -= BEAT) {
         p.skip(double(std::min(left, BEAT)));
         p.realm.beat();
       }
     }},
    {"zone", [](Player& p, Line& l) { p.engine.clock.stop(Player::START, int(l.whole())); }},
    {"playMoney", [](Player& p, Line& l) { p.realm.playMoney = uint32_t(l.whole()); }},
    {"room", [](Player& p, Line& l) { p.realm.room = size_t(l.whole()); }},
    {"festival",
     [](Player& p, Line& l) {
       constexpr int64_t DAY = 86400, EVENING = 20 * 3600;
       const std::string key = l.word();
       const int64_t now = p.engine.clock.calendarSeconds();
       int64_t day = now / DAY;
       // Tries the start of each day, from today up to 366 days ahead, and stops at the first that
       // has the festival.
       for (int tries = 0; !festivalAt(key, day * DAY, 0) && tries < 366; ++tries) ++day;
       story::expect(festivalAt(key, day * DAY, 0).has_value(), "there is no such festival");
       // If it is on already, the clock stays. Otherwise it goes to eight in the evening of the
       // day found: from ten in the morning to a festival two days later that is 172800 + 72000 -
       // 36000 = 208800 seconds.
       if (!festivalAt(key, now, 0)) p.skip(double(day * DAY + EVENING - now));
     }},
};

}  // namespace
