// The three heroes to choose from, and whom they meet.

#include <algorithm>
#include <bit>

#include "art/figures/Person.h"

namespace art {
namespace {

// Describes people as plain data, with clothes, hair and tools given as Piece values. Known people
// stand in a fixed table that findPerson searches by art number; stranger makes up a Person from a
// seed instead. It keeps no state and uses no outside chance, so the same seed gives the same
// looks again. Its result carries art 0, a number no row of the table has, so it cannot be found
// there.
constexpr bool MAN = false, WOMAN = true;
constexpr Colour BLUE{60, 120, 190, 255}, GREEN{70, 140, 80, 255}, HAZEL{130, 84, 40, 255}, GREY{100, 116, 130, 255},
    VIOLET{120, 80, 170, 255}, AMBER{230, 170, 60, 255};
constexpr Colour CHESTNUT{122, 70, 36, 255}, COPPER{208, 96, 40, 255}, RAVEN{50, 44, 62, 255}, BLOND{240, 196, 96, 255},
    SILVER{212, 214, 224, 255}, WHITE{250, 248, 244, 255}, LINEN{246, 236, 214, 255}, LEATHER{130, 82, 50, 255},
    SUN{250, 206, 96, 255};
constexpr Colour AZURE{66, 112, 186, 255}, PLUM{116, 74, 176, 255}, SLATE{96, 100, 150, 255}, WINE{150, 60, 110, 255},
    PETROL{40, 92, 110, 255}, MEADOW{120, 190, 120, 255}, MOSS{96, 150, 70, 255}, ROSE{240, 120, 150, 255},
    SCARLET{204, 52, 48, 255}, IRON{150, 156, 172, 255};

// A row holds the number, then body, head, clothes and things carried. Places are counted, not
// named: nullptr keeps an empty one so that what follows stays in its own, as with a cape worn
// without anything in the other hand. Empty places at the end may be left out.
const Person PEOPLE[] = {
    {1,
     {MAN, 1.06f, 1.1f, FAIR},
     {BOLD, BLUE, CHESTNUT, tousled, spikes},
     {tunic, AZURE, LEATHER, SCARLET, AZURE},
     {longSword, nullptr, cape, scarf}},
    {2,
     {WOMAN, 1.04f, 0.96f, TAN},
     {CHEERFUL, GREEN, COPPER, ponytail, parted},
     {jerkin, MOSS, LEATHER, SUN, LINEN},
     {bow, nullptr, quiver, strap}},
    {3,
     {WOMAN, 1, 0.94f, BROWN},
     {SLY, VIOLET, RAVEN, mane, fringe, pointedHat},
     {robe, PLUM, darker(PLUM, 0.4f), SUN, PLUM},
     {starStaff, book}},
    {901,  // Maren, who knows everybody
     {WOMAN, 0.86f, 1, PALE},
     {KIND, GREY, SILVER, bun, parted},
     {gown, SLATE, LINEN, {176, 70, 90, 255}, SLATE},
     {crook, lantern, nullptr, shawl}},
    {907,  // Tobin, the smith
     {MAN, 1, 1.4f, TAN},
     {CHEERFUL, HAZEL, {90, 48, 30, 255}, cropped, nullptr, kerchief, fullBeard},
     {apron, LINEN, LEATHER, SCARLET, TAN},
     {hammer}},
    {911,  // Perrin, the trader
     {MAN, 0.96f, 1.22f, FAIR},
     {SLY, HAZEL, {70, 44, 34, 255}, cropped, nullptr, feather, goatee},
     {coat, WINE, SUN, {90, 190, 170, 255}, WINE},
     {purse, nullptr, pack}},
    {913,  // Linnet, the friend of all pets
     {WOMAN, 0.94f, 0.94f, FAIR},
     {MERRY, GREEN, BLOND, braids, fringe, wreath},
     {gown, MEADOW, WHITE, ROSE, WHITE},
     {flute, basket}},
    {916,  // Captain Brand
     {MAN, 1.1f, 1.24f, DARK},
     {STERN, HAZEL, SILVER, cropped, nullptr, openHelmet, moustache},
     {harness, SCARLET, GREY, SCARLET, IRON},
     {halberd, shield}},
    {921,  // Oswin, the cook
     {MAN, 0.92f, 1.36f, PALE},
     {MERRY, BLUE, COPPER, cropped, nullptr, cookHat, moustache},
     {apron, SCARLET, WHITE, AZURE, WHITE},
     {ladle}},
    {3095,  // who gives away money trees
     {WOMAN, 0.98f, 1, OLIVE},
     {CHEERFUL, HAZEL, RAVEN, braids, fringe, strawHat},
     {apron, MOSS, SUN, SCARLET, MOSS},
     {sapling, basket}},
    {3096,  // who brings the spring
     {WOMAN, 1, 0.94f, PALE},
     {MERRY, HAZEL, RAVEN, bun, parted, wreath},
     {gown, SCARLET, SUN, ROSE, SCARLET},
     {flute, lantern}},
    {3097,  // who lives on the moon
     {WOMAN, 1.04f, 0.92f, PALE},
     {DREAMY, VIOLET, SILVER, mane, parted},
     {robe, {170, 190, 236, 255}, SLATE, WHITE, {170, 190, 236, 255}},
     {starStaff, lantern, nullptr, shawl}},
    {3098,  // who beats the drum
     {MAN, 1.04f, 1.04f, BROWN},
     {BOLD, HAZEL, RAVEN, curls, fringe, feather},
     {coat, SCARLET, WHITE, SUN, SCARLET},
     {banner}},
    {4021,  // who asks the questions of the brave trials
     {WOMAN, 1.06f, 0.96f, DARK},
     {DREAMY, AMBER, RAVEN, hoodBehind, parted, hoodFront},
     {robe, PETROL, AMBER, SUN, PETROL},
     {crook, lantern}},
    {18010,  // who runs in where a list is empty
     {MAN, 0.84f, 0.96f, OLIVE},
     {MERRY, GREEN, CHESTNUT, curls, fringe, kerchief},
     {jerkin, LINEN, MOSS, SUN, LINEN},
     {flute, basket, nullptr, scarf}},
};

}  // namespace

// Goes through the table from the top, so of two rows with one number the first would win. The
// pointer leads into the table and stays good while the program runs; an unknown number gives
// nullptr, which callers must expect.
const Person* findPerson(int art) {
  const auto found = std::ranges::find(PEOPLE, art, &Person::art);
  return found == std::end(PEOPLE) ? nullptr : &*found;
}

Person stranger(unsigned seed) {
  // Takes eight bits from the given place on, wrapping round the end of the seed, and gives 0 up
  // to 255/256, never 1. For seed 0xABCD, roll(4) reads 0xBC, which is 188/256 or about 0.73.
  // Shifts less than eight apart share bits, so such traits are not independent.
  const auto roll = [seed](int shift) { return float(std::rotr(seed, shift) & 0xFF) / 256; };
  // As roll stays below 1, the index stays below the size: six entries give at most 5.97, cut to
  // 5. The list must not be empty.
  const auto pick = [&](int shift, const auto& list) { return list[size_t(roll(shift) * float(std::size(list)))]; };
  struct Cut {
    Piece behind, hair;
  };
  constexpr Colour SKINS[] = {PALE, FAIR, TAN, OLIVE, BROWN, DARK}, EYES[] = {BLUE, GREEN, HAZEL, GREY},
                   HAIRS[] = {CHESTNUT, COPPER, RAVEN, BLOND, SILVER, {90, 48, 30, 255}};
  constexpr Look LOOKS[] = {BOLD, CHEERFUL, MERRY, SLY, STERN, DREAMY};
  // Hair behind and in front is paired so that one roll picks two parts that belong together.
  constexpr Cut HIS[] = {{cropped, spikes}, {tousled, spikes}, {cropped, parted}, {curls, fringe}, {nullptr, tufts}},
                HERS[] = {{bob, fringe}, {mane, parted}, {ponytail, fringe}, {braids, parted}, {bun, fringe}};
  // Repeated nullptr entries set the odds of going without: three in seven for a hat, two in five
  // for a beard.
  constexpr Piece HATS[] = {nullptr, nullptr, nullptr, wideBrim, kerchief, strawHat, feather},
                  BEARDS[] = {nullptr, nullptr, moustache, goatee, fullBeard}, SUITS[] = {tunic, jerkin, coat, robe},
                  GOWNS[] = {gown, jerkin, robe}, TOOLS[] = {longSword, crook, bow, hammer, starStaff};
  const bool isWoman = roll(4) > 0.5f;
  const Cut cut = isWoman ? pick(13, HERS) : pick(13, HIS);
  const Colour cloth = hue(roll(0), 0.6f, 0.75f);
  // Height runs from 0.92 to just under 1.1. The same cloth goes in twice so that both parts
  // match, and just the first tool place is filled.
  return {
      0,
      {isWoman, 0.92f + 0.18f * roll(2), isWoman ? 0.96f : 1 + 0.3f * roll(12), pick(5, SKINS)},
      {pick(15, LOOKS), pick(20, EYES), pick(9, HAIRS), cut.behind, cut.hair, pick(17, HATS),
       isWoman ? nullptr : pick(22, BEARDS)},
      {isWoman ? pick(25, GOWNS) : pick(25, SUITS), cloth, hue(roll(6), 0.45f, 0.6f), hue(roll(28), 0.6f, 0.9f), cloth},
      {pick(11, TOOLS)}};
}

}  // namespace art
