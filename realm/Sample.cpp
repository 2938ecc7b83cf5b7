// What the sample player owns: something of each kind that a screen shows, and no more, so that a new item or pet in
// the tables changes nothing here. A story that needs more brings it itself.

#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr int GEAR[] = {
    1005, 1105, 1205, 1305, 1405,  // the Sun set
    1004, 1104, 1204, 1304, 1404,  // the Dusk set
    1001, 1002, 1003,              // poorer swords
};

constexpr struct {
  int entry, count;
} GOODS[] = {
    {STAMINA_POTION, 8},   // 20 stamina each
    {40004, 8},            // purses of coins
    {NAME_LETTER, 2},      // of a new name
    {CHEST, 8},            // of choice
    {40030, 12},           // torn pages, which make books
    {STAR_SPLINTERS, 65},  // which make star stones
    {STAR_STONE, 8},       // which wake most pets' stars
    {40050, 8},            // bouquets, for friends
    {40060, 8},            // broken lamps, of no use
    {40201, 8},            // fox charms
    {40245, 3},            // horns
    {PET_BISCUIT, 8},      // which make a pet grow
    {51001, 8},            // souls of a wolf
    {60001, 8},            // iron
    {60002, 8},            // moon silver
    {61001, 8},            // rubies
    {61003, 8},            // emeralds
};

constexpr struct {
  int entry, level;
} PETS[] = {
    {101, 17},    // Ash Fox
    {102, 24},    // Briar Bear
    {103, 31},    // Cinder Imp
    {105, 18},    // Ember Drake
    {108, 12},    // Hollow Owl
    {111, 33},    // Kelp Nix
    {115, 34},    // Oak Stag
    {122, 29},    // Velvet Bat
    {125, 23},    // Zephyr Colt
    {129, 24},    // Dusk Knight
    {130, 31},    // Echo Monk
    {133, 25},    // Honey Badger
    {134, 32},    // Ivory Tusk
    {135, 12},    // Jasper Lizard
    {136, 19},    // Kite Dancer
    {137, 26},    // Lantern Moth
    {138, 33},    // Marble Lion
    {139, 13},    // North Wind
    {140, 20},    // Opal Serpent
    {18030, 24},  // Grown Moon Sprite
};

// No two pieces are alike.
void giveGear(Bag& bag, int entry) {
  const ItemTemplate& item = itemTemplates().at(entry);
  ItemRecord& piece = bag.put(entry, 1);
  piece.enhance_level = 1 + entry % 7;
  piece.equip_score = plainScore(item) + entry % 50;
  piece.equip_star = item.quality > 3 ? 2 : 0;
  for (int key = 1; key < item.quality; ++key) piece.attributes.push_back({(entry + key) % 5 + 1, key * 4 + entry % 9});
  for (int socket = 2; socket < item.quality; ++socket) piece.gems.push_back(socket == 2 ? 61001 + entry % 3 : 0);
}

const Sample BAG(+[](Bag& bag) {
  bag.earn(DIAMONDS, 1200);
  bag.earn(COINS, 250'000);
  bag.earn(STAMINA, 100);
  bag.earn(POWDER, 3000);
  for (int entry : GEAR) giveGear(bag, entry);
  for (const auto& [entry, count] : GOODS) bag.put(entry, count);
});

// Legend gear for every work of the workshop. What lies in the bag is enhanced too far for the pets to wear.
constexpr struct {
  int entry, level, star, wearer;
} LEGEND_GEAR[] = {
    {3001, 36, 0, 0},   {3101, 35, 2, 0},   {3202, 45, 4, 0},   {3302, 40, 0, 0},   {3103, 60, 3, 0},
    {3203, 62, 0, 0},   {3303, 52, 1, 0},   {3403, 72, 0, 0},   {3104, 65, 6, 0},   {3404, 74, 5, 0},
    {3301, 30, 1, 138}, {3201, 12, 0, 138}, {3403, 28, 0, 138}, {3102, 20, 0, 134},
};

constexpr struct {
  int entry, count;
} WORKSHOP_GOODS[] = {
    {60011, 40}, {60012, 40}, {60013, 60}, {60014, 30}, {60005, 40}, {60006, 20}, {60007, 30}, {60008, 30},
    {40038, 3},  {40053, 1},  {40054, 4},  {40055, 4},  {40085, 2},  {60009, 30}, {40329, 1},
};

const Sample WORKSHOP(
    +[](Bag& bag) {
      int64_t seed = 1033;  // whatever else lies in the bag, they are worth the same
      for (const auto& [entry, level, star, wearer] : LEGEND_GEAR) {
        ItemRecord& piece = bag.put(entry, 1);
        forge(piece, ++seed);
        piece.enhance_level = level;
        piece.equip_star = star;
        piece.store = wearer ? ItemRecord::WORN_BY_PET : 0;
        piece.equip_owner = wearer;
        piece.equip_score = equipRules().score(piece.piece());
      }
      for (const auto& [entry, count] : WORKSHOP_GOODS) bag.put(entry, count);
    },
    "workshop");

// What the companion spirit wears, and what else there is for it and for mounts.
constexpr int LUMI = 601;
constexpr struct {
  int entry, level, wearer;
} MAGIC_GEAR[] = {
    {2103, 12, LUMI}, {2203, 15, LUMI}, {2303, 15, LUMI}, {2403, 20, LUMI}, {2101, 3, 0}, {2102, 1, 0}, {2202, 5, 0},
    {2302, 1, 0},     {2402, 8, 0},     {2602, 6, 0},     {2703, 10, 0},    {2801, 1, 0}, {2902, 1, 0},
};

const Sample SPIRITS(
    +[](Bag& bag) {
      for (const auto& [entry, level, wearer] : MAGIC_GEAR) {
        ItemRecord& piece = bag.put(entry, 1);
        piece.enhance_level = level;
        piece.store = wearer ? ItemRecord::WORN_BY_FAIRY : 0;
        piece.equip_owner = wearer;
        piece.equip_score = equipRules().score(piece.piece());
      }
      for (int thread = 60021; thread <= 60025; ++thread) bag.put(thread, 25);
    },
    "magicGear");

const Sample HERO(+[](Hero& hero) {
  hero.level = 38;
  hero.sacrifice = 12;
  hero.faction = FIRST_LEGION;
});

const Sample COMPANY(+[](Company& company) {
  for (const auto& [entry, level] : PETS) {
    const PetTemplate& pet = petTemplates().at(entry);
    company.pets.emplace_back(newPet(pet, level)).star = pet.Quality / 2;
  }
});

// Two of the pets have slots for magic stones beside the first one.
const Sample SLOTS(
    +[](Company& company) {
      company.find(138)->magicStoneActiveList = {64001, Active, Active, Active};
      company.find(138)->linkageLevel = 3;
      company.find(115)->magicStoneActiveList = {Active, 64011, UnActive, UnActive};
      company.find(115)->linkageLevel = 1;
    },
    "stoneSlots");

}  // namespace
}  // namespace realm
