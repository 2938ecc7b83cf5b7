/*
 * Checks how the strength of a role and of a pet is scored by axis, how scores are written as
 * shares, and how the radar draws them. The scoring tests build item and role records by hand,
 * pass them to the two evaluate functions and read single axes of the result. Where resonance is
 * tested, a set that scores is changed a little at a time, so that a different result can be put
 * down to that change.
 */
#include <gtest/gtest.h>

#include "game/logic/equip/Workshop.h"
#include "game/logic/strength/Strength.h"
#include "game/logic/ui/Strength/RadarPane.h"
#include "tests/game/TestGame.h"

namespace {

// Places in the result of calculateRoleEvaluate, so the order must stay the same as there. PetAxis
// does this for calculatePetEvaluate.
enum Axis { STONES, FORMATION, WINGS, MOUNT, SPIRIT_GEAR, SPIRIT };
enum PetAxis { LEVEL, STARS, BOND, GEAR, RESONANCE, AWAKENING };

// The entries of a piece rise with its grade: SWORD is the first grade, SWORD + 3 the fourth.
constexpr int FOX = 101, LUMI = 601, SWORD = 3001, ARMOUR = 3101, HELMET = 3201, BOOTS = 3301, MASK = 3401;

struct StrengthTest : testing::Test, TestGame {
  static ItemRecord worn(int store, int owner, int entry, int level) {
    return {.entry = entry, .store = store, .equip_owner = owner, .enhance_level = level};
  }
  static ItemRecord onFox(int entry, int level) { return worn(ItemRecord::WORN_BY_PET, FOX, entry, level); }
  // The pet is the same each time, so only the pieces can change the score.
  static double gear(const std::vector<ItemRecord>& pieces, PetAxis axis) {
    return calculatePetEvaluate({.entry = FOX, .level = 20, .star = 2}, pieces)[axis];
  }
};

TEST_F(StrengthTest, ARoleCountsWhatItHas) {
  EXPECT_EQ(calculateRoleEvaluate({}), Forces{});
  RoleStrength role{
      .magicStones = {5, 4},
      .fazhenLevel = 4,
      .litNodes = 2,
      .formationLevel = 3,
      .wing = {.level = 6, .refinelv = 2, .totems = {3, 4, 5}, .skillList = {7, 0}, .advancedSkillList = {9}},
      .mountProperties = 5,
      .mountSkills = 1,
      .fairy = {.entryId = LUMI, .level = 30, .skillList = {1, 0, 2}, .pearlList = {{.level = 4}, {.level = -1}}}};
  const Forces forces = calculateRoleEvaluate(role);
  EXPECT_EQ(forces[STONES], 9);
  EXPECT_EQ(forces[FORMATION], 20 + 15);
  // Fractions such as 1.2 are not exact in binary, so this sum is compared with a small tolerance;
  // the whole numbers around it are compared exactly.
  EXPECT_DOUBLE_EQ(forces[WINGS], 6 + 1.2 + 2 + 2);
  EXPECT_EQ(forces[MOUNT], 6);
  EXPECT_EQ(forces[SPIRIT], 36);
}

TEST_F(StrengthTest, AMountResonatesWhenItWearsAllFour) {
  RoleStrength role;
  for (int entry : {2605, 2705, 2805}) role.gear.push_back(worn(ItemRecord::WORN_BY_RIDE, 0, entry, 80));
  EXPECT_EQ(calculateRoleEvaluate(role)[MOUNT], 0);
  role.gear.push_back(worn(ItemRecord::WORN_BY_RIDE, 0, 2903, 40));
  EXPECT_EQ(calculateRoleEvaluate(role)[MOUNT], 2) << "the poorest piece decides";
}

TEST_F(StrengthTest, GearCountsOnlyForItsWearer) {
  RoleStrength role{.fairy = {.entryId = LUMI}};
  // The second piece is in the right store but belongs to another fairy, so only one of the two
  // tens counts.
  role.gear = {worn(ItemRecord::WORN_BY_FAIRY, LUMI, 2103, 10), worn(ItemRecord::WORN_BY_FAIRY, LUMI + 1, 2203, 10)};
  EXPECT_EQ(calculateRoleEvaluate(role)[SPIRIT_GEAR], 10);
  // Three pieces of level 30, of which only the sword is on this pet: 30 levels at 0.3 make 9.
  // Neither another pet's armour nor the helmet that nobody wears adds to it.
  EXPECT_EQ(gear({onFox(SWORD, 30), worn(ItemRecord::WORN_BY_PET, FOX + 1, ARMOUR, 30), worn(0, 0, HELMET, 30)}, GEAR),
            9);
}

TEST_F(StrengthTest, PetsGearResonates) {
  const std::vector<ItemRecord> four{onFox(SWORD, 45), onFox(ARMOUR, 38), onFox(HELMET, 30), onFox(BOOTS, 50)};
  const double byLevel = 3, byGrade = 1;
  EXPECT_EQ(gear(four, RESONANCE), byLevel + byGrade);
  // The mask takes the place of the boots. There are still four pieces, but both the share by
  // level and the share by grade are gone.
  EXPECT_EQ(gear({four[0], four[1], four[2], onFox(MASK, 90)}, RESONANCE), 0) << "a mask takes no part";

  struct {
    const char* what;
    // In the order of the pieces in four: sword, armour, helmet, boots.
    std::vector<int> promotions;  // rolls; 0 for none
    double more;
  } const CASES[] = {
      {"one grade", {25, 30, 0, 0}, 2}, {"two grades", {15, 25, 0, 0}, 0}, {"the poorest", {1, 2, 3, 4}, 0}};
  for (const auto& [what, promotions, more] : CASES) {
    // A new copy for each case, so that no promotion is carried over. Only the first case earns
    // more: 3 + 1 + 2 = 6, while the others stay at 4.
    auto pieces = four;
    for (size_t i = 0; i < 4; ++i)
      if (promotions[i]) pieces[i].equip_build.finalPromote = {1, promotions[i]};
    EXPECT_EQ(gear(pieces, RESONANCE), byLevel + byGrade + more) << what;
  }

  ItemRecord refined = onFox(SWORD + 2, 1);
  refined.equip_build.wordTable = {{1, 1, 9}, {2, 1, 8}, {3, 1, 10}};
  EXPECT_EQ(gear({refined}, RESONANCE), 1) << "alone, too";
  refined.equip_build.wordTable[1].value = 5;
  EXPECT_EQ(gear({refined}, RESONANCE), 0);
  // The weak word is made strong again first, so that only the lower grade can be why the next
  // score is 0.
  refined.equip_build.wordTable[1].value = 10;
  refined.entry = SWORD + 1;
  EXPECT_EQ(gear({refined}, RESONANCE), 0) << "words count from the third grade on";
}

TEST_F(StrengthTest, GearCountsByItsGrade) {
  // Divided by 100 these are the points for a level: 0.3 in the first grade, 1.5 in the fourth.
  const double ofHundredLevels[] = {30, 50, 100, 150};
  for (int grade = 1; grade <= 4; ++grade)
    EXPECT_DOUBLE_EQ(gear({onFox(SWORD + grade - 1, 100)}, GEAR), ofHundredLevels[grade - 1]) << grade;
}

TEST_F(StrengthTest, GemsResonateByTheirPoorest) {
  // Takes the first gem in the rules that has this level, or 0 if there is none.
  const auto gemOf = [](int level) {
    for (const auto& [entry, gem] : equipRules().gems.gems)
      if (gem.level == level) return entry;
    return 0;
  };
  struct {
    std::vector<int> levels;
    // Two gems give nothing, even at level 9. The last two cases differ in the sixth gem alone:
    // level 5 gives 1, level 2 only 0.5.
    double score;
  } const CASES[] = {{{9, 9}, 0}, {{2, 9, 3, 8, 7}, 1.5}, {{9, 9, 8, 8, 7, 5}, 1}, {{9, 9, 8, 8, 7, 2}, 0.5}};
  for (const auto& [levels, score] : CASES) {
    ItemRecord sword = onFox(SWORD, 1);
    for (const int level : levels) sword.gems.push_back(gemOf(level));
    EXPECT_EQ(gear({sword}, RESONANCE), score) << levels.size() << " gems, the last of level " << levels.back();
  }
}

TEST_F(StrengthTest, TheTotalAddsWhatIsWritten) {
  Forces scores, maximum;
  // Each 10.04 is written as 10.0, and six of those make 60.0. Adding the unrounded scores would
  // give 60.24, written as 60.2.
  scores.fill(10.04);
  maximum.fill(100);
  EXPECT_EQ(sharesOf(scores, maximum).each[0], "10.0");
  EXPECT_EQ(sharesOf(scores, maximum).total, "60.0");
  scores[WINGS] = 250;
  EXPECT_EQ(sharesOf(scores, maximum).each[WINGS], "250.0") << "the best may be surpassed";
}

TEST_F(StrengthTest, AFigureGrowsFromTheMiddleToItsCorners) {
  const auto owned = engine::make<RadarPane>("radar");
  RadarPane& radar = *owned;
  radar.build(ROLE_RADAR, "");
  radar.show(RadarPane::OWN, roleMaxScore());
  // Takes the start of each line in the chart, which gives one point for each corner of the
  // figure.
  const auto corners = [&radar] {
    std::vector<Point> points;
    for (const auto& draw : radar.child("chart")->draws())
      if (draw->kind == Draw::Kind::Line) points.push_back(draw->from);
    return points;
  };
  // No time has passed since show, so all the corners still lie on one point.
  const std::vector<Point> middle(FORCE_AXES, {142, 115});
  EXPECT_EQ(corners(), middle);
  // The figure grows with the engine's clock. After 0.6 seconds the best scores have reached the
  // outer corners.
  engine.pass(0.6);
  const std::vector<Point> best{{105, 52}, {178, 52}, {214, 114}, {178, 177}, {106, 177}, {70, 115}};
  EXPECT_EQ(corners(), best);
}

}  // namespace
