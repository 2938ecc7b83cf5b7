/*
 * Raises, feeds, calls and rewards pets in the realm, mostly by sending the player's requests and
 * comparing the records of the session before and after. No client takes part until the last test,
 * which hands records straight to PetSystem. What a request costs is checked along with what it
 * brings, so one that is refused must leave both pet and bag alone. The tests build on the sample
 * player's pets and goods, and add to the bag what else they need.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/logic/pet/PetSystem.h"
#include "game/net/Pet.h"
#include "realm/campaign/Campaign.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/SpecialItems.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/TestGame.h"

namespace {

constexpr int STAG = 115, OWL = 108, BEAR = 102, WOLF = 120, WOLF_SOUL = 51001, BERRIES = 40353, CAKE = 40351;

struct PetTest : testing::Test {
  // Only for pets that are already in the company; the wolf is not there until it has been called.
  PetRecord& pet(int entry) { return *player.session->part<realm::Company>().find(entry); }
  realm::Bag& bag() { return player.session->part<realm::Bag>(); }
  Player player;
};

TEST_F(PetTest, EatsOnlyWhatItLearnsFromAndStaysBelowItsHero) {
  player.session->part<realm::Hero>().level = 13;
  bag().put(PET_BISCUIT, 100);
  const int before = bag().count(PET_BISCUIT);
  // A hundred biscuits are offered, but only as many are taken as lead to the hero's level 13,
  // which is fewer than 20. One more is then refused, and a negative number must not add any to
  // the bag.
  player.send(C2G_PET_FEED{OWL, 100});
  const int eaten = before - bag().count(PET_BISCUIT);
  EXPECT_EQ(pet(OWL).level, 13);
  EXPECT_GT(eaten, 0);
  EXPECT_LT(eaten, 20);
  player.send(C2G_PET_FEED{OWL, 1});
  EXPECT_EQ(player.refusal(), RESULT_PET_FULL);
  player.send(C2G_PET_FEED{OWL, -5});
  EXPECT_EQ(before - bag().count(PET_BISCUIT), eaten);
}

// On the first evening a battle teaches it as much as its hero. Later it falls behind, and biscuits help.
TEST_F(PetTest, LearnsFromBattlesWhatItsLevelIsWorth) {
  realm::Session& session = *player.session;
  session.part<realm::Lineups>().of(BattleQueueType::Campaign).pets = {BEAR};
  session.part<realm::Hero>().level = 60;
  // Gives the pet's share of the experience that the hero earns in the same battle. The bear is
  // the only pet in the lineup, so its entry is the first.
  const auto lesson = [&](int level) {
    pet(BEAR).level = level;
    FightResult::CommonList list;
    realm::reward(session, realm::campaignStages().at(1030), list);
    EXPECT_GT(list.petExp.at(0).gained, 0);
    // Without the conversion a share of one fifth would be cut to 0 by integer division.
    return double(list.petExp.at(0).gained) / list.plrExp;
  };
  EXPECT_EQ(lesson(25), 1);
  EXPECT_NEAR(lesson(30), 0.2, 0.05);
  EXPECT_LT(lesson(60), 0.05);
}

TEST_F(PetTest, ItsBondOpensTheSlotsOfMagicStones) {
  bag().put(CAKE, 40);
  player.send(C2G_PET_RAISE{STAG, PetGrowth::Bond});  // it likes berries
  EXPECT_EQ(pet(STAG).linkageLevel, 1);
  const int force = pet(BEAR).combateForce;
  // The steps cost 3, 6, 9 and 12 cakes, 30 of the 40. The fifth request finds ten left, which do
  // not suffice, so the bond stays at 4 and nothing more is taken.
  for (int bond = 1; bond <= 5; ++bond) player.send(C2G_PET_RAISE{BEAR, PetGrowth::Bond});
  EXPECT_EQ(pet(BEAR).linkageLevel, 4);
  EXPECT_GT(pet(BEAR).combateForce, force);
  EXPECT_EQ(pet(BEAR).magicStoneActiveList, std::vector<int32_t>(4, Active));
  EXPECT_EQ(bag().count(CAKE), 40 - 3 - 6 - 9 - 12);
  bag().put(BERRIES, 15);
  player.send(C2G_PET_RAISE{STAG, PetGrowth::Bond});
  EXPECT_EQ(pet(STAG).magicStoneActiveList, (std::vector<int32_t>{Active, 64011, Active, UnActive}));
}

TEST_F(PetTest, GrowsAsMuchAsItsCardSays) {
  player.session->part<realm::Hero>().sacrifice = 20;  // which strengthens each point of its own
  // Reads the pet from the last list sent to the player, so it is the force he is shown that gets
  // compared. A copy is returned, because the list itself is local.
  const auto seen = [&] {
    const auto pets = player.last<G2C_PETS>().pets;
    return *findBy(pets, &PetRecord::entry, BEAR);
  };
  bag().put(CAKE, 40);
  bag().put(realm::petTemplates().at(BEAR).charm, 40);
  // Nothing has been asked yet, so the list is sent by hand to have a state to start from.
  realm::sendPets(*player.session);
  const PetRecord first = seen();
  player.send(C2G_PET_BREAK_THROUGH{BEAR});
  const PetRecord second = seen();
  // The gain is foretold from the record before the step, and the difference in force must agree
  // with it within 2. The bond below is measured from the second record in the same way.
  EXPECT_NEAR(second.combateForce - first.combateForce, gainOfStar(first), 2);
  player.send(C2G_PET_RAISE{BEAR, PetGrowth::Bond});
  EXPECT_NEAR(seen().combateForce - second.combateForce,
              gainOf(*nextGrowth(PetGrowth::Bond, BEAR, second.linkageLevel), second), 2);
}

TEST_F(PetTest, IsAsStrongInTheEndWheneverItWasWoken) {
  Player late;
  const auto wake = [](Player& hero) {
    realm::Bag& bag = hero.session->part<realm::Bag>();
    for (const int gift : {CAKE, realm::petTemplates().at(BEAR).charm, 60001}) bag.put(gift, 40);
    // Three rounds lead to star 3 and bond 3; the bonds take 3 + 6 + 9 = 18 of the 40 cakes.
    for (int i = 0; i < 3; ++i) hero.send(C2G_PET_BREAK_THROUGH{BEAR}), hero.send(C2G_PET_RAISE{BEAR, PetGrowth::Bond});
    hero.send(C2G_PET_RAISE{BEAR, PetGrowth::Awakening});
  };
  const auto feed = [](Player& hero) {
    hero.session->part<realm::Hero>().level = 70;
    hero.session->part<realm::Bag>().put(PET_BISCUIT, 500);
    hero.send(C2G_PET_FEED{BEAR, 500});
  };
  // Both heroes do the same things in opposite order, so a bonus that depended on the level at the
  // time of waking would show as a difference in force.
  wake(player), feed(player);
  feed(late), wake(late);
  const PetRecord &early = pet(BEAR), &other = *late.session->part<realm::Company>().find(BEAR);
  EXPECT_EQ(std::tuple(early.level, early.star, early.linkageLevel, early.activeLevel), std::tuple(70, 3, 3, 1));
  EXPECT_NEAR(early.combateForce, other.combateForce, 5);
}

TEST_F(PetTest, AwakensForSixThingsOrNone) {
  const int iron = bag().count(60001);
  player.send(C2G_PET_RAISE{BEAR, PetGrowth::Awakening});
  EXPECT_EQ(pet(BEAR).activeLevel, 1);
  EXPECT_EQ(bag().count(60001), iron - 6);
  // What is refused costs nothing: neither the level nor the iron may change.
  player.send(C2G_PET_RAISE{BEAR, PetGrowth::Awakening});  // there is not enough iron left
  EXPECT_EQ(pet(BEAR).activeLevel, 1);
  EXPECT_EQ(bag().count(60001), iron - 6);
}

TEST_F(PetTest, ComesOnceWhenItsSoulsCall) {
  const int souls = bag().count(WOLF_SOUL);
  player.send(C2G_PET_CALL{WOLF});
  // Five souls are paid for the first call alone. Calling the wolf again, or the bear, who is
  // already there, takes none.
  player.send(C2G_PET_CALL{WOLF});
  player.send(C2G_PET_CALL{BEAR});
  EXPECT_EQ(pet(WOLF).level, 1);
  EXPECT_EQ(bag().count(WOLF_SOUL), souls - 5);
}

// Each pet is compared with all others, so a host's endless list would hold up the player.
TEST(Pets, OfEachKindThereIsOne) {
  const TestGame game;
  // All 60,000 records are of one kind. Were they kept, comparing each with all others would take
  // about 1.8 billion comparisons of pairs; a single one may remain.
  PetSystem::getInstance().receive(std::vector<PetRecord>(60'000, {.entry = STAG}));
  EXPECT_EQ(PetSystem::getInstance().getPetInfoList().size(), 1u);
}

}  // namespace
