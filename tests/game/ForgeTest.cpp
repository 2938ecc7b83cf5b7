/*
 * Plays one hero through the workshop: items and prices go into his bag, a client message is sent,
 * and the bag and the last answers show what came of it. The fixture starts from an empty bag, so
 * every count in a test is exact. Refused requests come first in several tests, where an unchanged
 * count of the material proves that they cost nothing. Pieces are followed by their id, because
 * the game may change the entry behind an id or use the piece up. Work on a skill has two stages:
 * a new skill waits and counts for nothing until the player confirms it.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/EquipSkill.h"
#include "game/net/Forge.h"
#include "game/net/Login.h"
#include "realm/equip/EquipSkills.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/Functions.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"
#include "rules/equip/ForgeConfig.h"
#include "rules/equip/FuseConfig.h"
#include "rules/equip/MaskConfig.h"
#include "tests/game/RealmPlayer.h"

namespace {

// Neighbouring entries are steps of one line: the forge turns mask 3404 into 3405, and fusing
// turns sword 3004 into 3005.
constexpr int COMET_MASK = 3403, AURORA_MASK = 3404, ECLIPSE_MASK = 3405, AURORA_SWORD = 3004, ZENITH_SWORD = 3005,
              SUN_BOOTS = 1305, EMBERS = 60006;

// The references below are bound to parts of the session before the constructor body runs, so the
// body can already use them although they are declared after it.
struct ForgeTest : testing::Test, Player {
  ForgeTest() {
    empty(bag);
    hero.level = 90;
    setMoney(bag, POWDER, 1'000'000);
  }
  // Overwrites what the bag has made with fixed values, so that two pieces differ only where a
  // test makes them differ. It hands out the id and no reference, since the tests look the piece
  // up again after the game has worked on it.
  int64_t piece(int entry, int level = 85) {
    ItemRecord& made = bag.put(entry, 1);
    made.enhance_level = level;
    made.equip_star = FUSE_STARS;
    made.equip_build.finalPromote = {.attribute = 1, .value = 60};
    return made.id;
  }
  // Gives 0 for a piece that is gone, so a comparison with an entry fails plainly and no null
  // record is read.
  int entryOf(int64_t id) { return bag.find(id) ? bag.find(id)->entry : 0; }

  realm::Bag& bag = session->part<realm::Bag>();
  realm::Hero& hero = session->part<realm::Hero>();
};

// A recipe that names what nobody can have would wait for ever. Whoever hears of the workshop knows some at once.
TEST_F(ForgeTest, EveryRecipeCanBeForged) {
  const int opens = functionOf(GuideFuncDefine::FIELD_FUNC_GONGFANG).level;
  // The easiest recipe must not ask for more than the level at which the workshop opens, or a
  // newcomer would find nothing there to make.
  EXPECT_LE(std::ranges::min(tableRows<ForgeRecipe>(FORGE_RECIPES), {}, &ForgeRecipe::level).level, opens);
  for (const ForgeRecipe& recipe : tableRows<ForgeRecipe>(FORGE_RECIPES)) {
    // Nothing may be left over from the recipe before, as the check for a single item in the bag
    // relies on it.
    empty(bag);
    for (const Prize& material : recipe.material()) bag.put(material.entry, material.count);
    // One level short, the refusal depends on what is missing. Suppose the workshop opens at 30: a
    // recipe of level 40 is tried at 39 and fails on the item's level, but one of level 30 is
    // tried at 29, where the workshop itself is still shut.
    hero.level = recipe.level - 1;
    send(C2G_ITEM_EQUIP_MAKE{recipe.Id, {}, recipe.quality});
    EXPECT_EQ(last<G2C_RESULT>().code, recipe.level > opens ? RESULT_ITEM_LEVEL : RESULT_FEATURE_LEVEL);
    hero.level = recipe.level;
    send(C2G_ITEM_EQUIP_MAKE{recipe.Id, {}, recipe.quality});
    // The materials were put in just once, before the refused attempt. That this second attempt
    // succeeds also shows that the refusal has taken none of them.
    ASSERT_EQ(bag.all().size(), 1u) << recipe.Id << ": the materials are used up";
    EXPECT_EQ(entryOf(last<G2C_ITEM_EQUIP_MAKE>().itemId), recipe.Id);
  }
  empty(bag);
  // With no materials at all, the request must not leave anything in the bag.
  send(C2G_ITEM_EQUIP_MAKE{SUN_BOOTS, {}, 5});
  EXPECT_TRUE(bag.all().empty());
}

TEST_F(ForgeTest, AMaskComesOutOfTheForgeInTheEnd) {
  // Beside the mask that will do, there is one a level too low and one that is about to be worn by
  // a pet. Together with a sword, which is no mask, they are all turned away below without costing
  // an ember.
  const int64_t mask = piece(AURORA_MASK), low = piece(COMET_MASK, MASK_FORGE_LEVEL - 1), worn = piece(COMET_MASK);
  bag.find(worn)->store = ItemRecord::WORN_BY_PET;
  bag.put(EMBERS, 1000);
  for (int64_t id : {low, worn, piece(AURORA_SWORD)}) send(C2G_ITEM_MASK_FORGE{id, 0});
  EXPECT_EQ(bag.count(EMBERS), 1000);
  int tries = 0, strength = 0;
  // The result is left to chance, so the loop needs a bound. Thirty tries at 8 embers take 240 at
  // most, and the 1000 in the bag cannot run out first.
  while (entryOf(mask) == AURORA_MASK && tries < 30) {
    send(C2G_ITEM_MASK_FORGE{mask, 0});
    ++tries;
    const int now = last<G2C_ITEM_MASK_FORGE_VALUE>().value;
    // A failed try has to raise the value, which is what brings the mask out in the end. Only the
    // try that succeeds may show a lower one, because the value then starts again at 0.
    EXPECT_TRUE(now > strength || entryOf(mask) == ECLIPSE_MASK);
    strength = now;
  }
  EXPECT_EQ(entryOf(mask), ECLIPSE_MASK);
  EXPECT_EQ(last<G2C_ITEM_MASK_FORGE_VALUE>().value, 0);
  EXPECT_EQ(bag.find(mask)->enhance_level, 85);
  // Each try costs 8, whether it succeeds or not: after 5 tries 960 are left.
  EXPECT_EQ(bag.count(EMBERS), 1000 - 8 * tries);
}

TEST_F(ForgeTest, MasksAreJoinedAsTheirStagesAllow) {
  // Exactly enough for the two joinings that succeed further down, the pair and the single eclipse
  // mask. The refused ones before them must therefore leave all 11.
  bag.put(MASK_CLAY, 11);
  const int64_t first = piece(AURORA_MASK, 90), second = piece(AURORA_MASK), low = piece(AURORA_MASK, 79),
                gems = piece(AURORA_MASK), eclipse = piece(ECLIPSE_MASK);
  bag.find(gems)->gems = {61001};
  // In turn: one mask of a stage that needs two, the same mask given twice, a partner of too low a
  // level, a partner with a gem in it, masks of two different stages, and no mask at all.
  for (const auto& masks : {std::vector{first}, {first, first}, {first, low}, {first, gems}, {first, eclipse}, {}})
    send(C2G_ITEM_MASK_FUSE{masks});
  EXPECT_EQ(bag.count(MASK_CLAY), 11);
  // The better bonuses decide which of the two masks lives on. They are given to the second, so
  // that simply keeping the first would be noticed.
  const std::vector<RolledWord> good{{1, LUCK, 10}, {2, ATTACK, 10}, {3, LUCK, 9}}, poor{{1, LUCK, 1}};
  bag.find(first)->equip_build.wordTable = poor;
  bag.find(second)->equip_build.wordTable = good;
  bag.find(second)->equip_star = 7;
  auto& skills = session->part<realm::EquipSkills>();
  const SkillKind kind = tableRows<SkillKind>(SKILL_KINDS).front();
  // The better skill is put on the other mask, and only as a waiting one. Bonuses and skill thus
  // come from different masks.
  skills.of(second).skillEffect = {kind.kind, kind.min};
  skills.of(first).tempSkillEffect = {kind.kind, kind.max};
  send(C2G_ITEM_MASK_FUSE{{first, second}});
  // A skill that still waits for its decision blocks the joining. Confirming makes it the mask's
  // own, and the same request then goes through.
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_WORK_WAITS);
  send(C2G_EQUIP_SKILL_REFINE_CONFIRM{first});
  send(C2G_ITEM_MASK_FUSE{{first, second}});
  const ItemRecord* merged = bag.find(second);
  ASSERT_TRUE(merged) << "its bonuses are the better ones";
  EXPECT_FALSE(bag.find(first));
  // The best of both is gathered under the second id: level 90 comes from the first mask, where
  // the second had 85, and the 7 stars come from the second.
  EXPECT_EQ(std::tuple(merged->entry, merged->enhance_level, merged->equip_star), std::tuple(FUSED_MASK, 90, 7));
  EXPECT_EQ(merged->equip_build.wordTable.size(), good.size());
  const PieceSkill told = last<G2C_EQUIP_SKILLS>().skills.at(0);
  EXPECT_EQ(std::pair(told.itemId, told.skillEffect.value), std::pair(second, kind.max)) << "the better skill stays";
  // At this stage a mask goes on alone, without a partner.
  send(C2G_ITEM_MASK_FUSE{{eclipse}});
  EXPECT_EQ(entryOf(eclipse), FUSED_MASK);
  EXPECT_EQ(bag.count(MASK_CLAY), 0);
  // With no clay left a wrong charge could not show, so there is some again.
  bag.put(MASK_CLAY, 10);
  send(C2G_ITEM_MASK_FUSE{{eclipse}});
  EXPECT_EQ(bag.count(MASK_CLAY), 10) << "there is nothing above it";
}

TEST_F(ForgeTest, ANewSkillWaitsForItsPlayer) {
  const int64_t sword = piece(AURORA_SWORD), low = piece(AURORA_SWORD, SKILL_LEVEL - 1);
  // The price is read from the rules, so the counts below hold whatever it is: the bag gets enough
  // for 40 attempts.
  const auto [material, count, quality] = realm::equipRules().skillPrice();
  bag.put(material, count * 40);
  // Looks the record up afresh each time, so that every check sees what the last message has left
  // there.
  const auto skill = [&]() -> PieceSkill& { return session->part<realm::EquipSkills>().of(sword); };
  for (int64_t id : {low, int64_t(999999)}) send(C2G_EQUIP_SPECIAL_SKILL_REFINE{id});
  EXPECT_EQ(bag.count(material), count * 40);
  // The second request meets a skill that still waits and is refused. Only one price is paid, and
  // 39 of 40 remain.
  for (int i = 0; i < 2; ++i) send(C2G_EQUIP_SPECIAL_SKILL_REFINE{sword});
  EXPECT_EQ(bag.count(material), count * 39) << "the first one has to be decided";
  // A waiting skill gives the sword nothing yet.
  EXPECT_EQ(realm::giftOfSkill(*session, sword).value, 0);
  // A copy, because confirming moves the value out of the waiting place and it is still needed for
  // comparison.
  const SpecialSkill waits = skill().tempSkillEffect;
  send(C2G_EQUIP_SKILL_REFINE_CONFIRM{sword});
  EXPECT_EQ(realm::giftOfSkill(*session, sword).value, waits.value);
  // Many attempts with one message also end with a single waiting skill, and the answer that comes
  // last speaks of the tries.
  send(C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY{sword});
  EXPECT_TRUE(skill().tempSkillEffect.isThere());
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_TRIES);
  send(C2G_EQUIP_SKILL_REFINE_CANCEL{sword});
  // After the cancel there is nothing to take over, so this confirm must leave the skill from
  // before as it was.
  send(C2G_EQUIP_SKILL_REFINE_CONFIRM{sword});
  EXPECT_EQ(skill().skillEffect.value, waits.value) << "nothing waits any more";
}

TEST_F(ForgeTest, TwoPiecesBecomeAStrongerOne) {
  const int64_t main = piece(AURORA_SWORD, 90), deputy = piece(AURORA_SWORD), helmet = piece(3204),
                low = piece(AURORA_SWORD, FUSE_LEVEL - 1), worn = piece(AURORA_SWORD);
  bag.find(worn)->store = ItemRecord::WORN_BY_PET;
  // Partners that are refused: the piece itself, a piece of another kind, one below the level for
  // fusing, one that a pet wears, and none at all without a twin to stand in.
  for (int64_t other : {main, helmet, low, worn, int64_t(0)}) send(C2G_EQUIP_FUSE{main, other, 0});
  ASSERT_EQ(entryOf(main), AURORA_SWORD);
  // Level and base value are split between the two, 90 with 0.7 and 85 with 0.99. The new sword
  // must show 90 and at least 0.99, so it cannot be a plain copy of either.
  bag.find(main)->equip_build.baseFactorValue = 0.7;
  bag.find(deputy)->equip_build.baseFactorValue = 0.99;
  send(C2G_EQUIP_FUSE{main, deputy, 0});
  // The result has an id of its own, and both old ids are gone from the bag afterwards.
  const int64_t fused = last<G2C_EQUIP_FUSE>().newItem;
  ASSERT_EQ(entryOf(fused), ZENITH_SWORD);
  EXPECT_EQ(bag.find(fused)->enhance_level, 90);
  EXPECT_GE(bag.find(fused)->equip_build.baseFactorValue, 0.99) << "the better base value stays";
  // The fused sword has a skill that already counts, without refining or confirming.
  EXPECT_GT(realm::giftOfSkill(*session, fused).value, 0);
  EXPECT_FALSE(bag.find(main) || bag.find(deputy));

  // A twin item takes the place of the second sword: the deputy is 0, the twin goes into the third
  // field and is used up.
  const int64_t next = piece(AURORA_SWORD), twin = bag.put(FUSE_TWIN, 1).id;
  send(C2G_EQUIP_FUSE{next, 0, twin});
  EXPECT_EQ(entryOf(last<G2C_EQUIP_FUSE>().newItem), ZENITH_SWORD);
  EXPECT_EQ(bag.count(FUSE_TWIN), 0);
}

}  // namespace
