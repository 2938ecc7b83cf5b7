/*
 * Sends a hero's requests to a realm and checks riding, mount gear, resonance and wings. Results
 * are read from the session's bag and hero or from the messages that the player has heard.
 * Resonance and wings are tested on the rules directly, without a request.
 */
#include <gtest/gtest.h>

#include "game/net/Mounts.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/mounts/Mounts.h"
#include "realm/role/Hero.h"
#include "rules/Wings.h"
#include "rules/equip/EquipRules.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int LANCE = 2603, SADDLE = 2703, BRIDLE = 2803, SHOES = 2903, SPARK = 2103, SWORD = 3003;

// bag and hero refer to parts of the player's session, so player has to be declared before them.
struct MountsTest : testing::Test {
  Player player;
  realm::Bag& bag = player.session->part<realm::Bag>();
  realm::Hero& hero = player.session->part<realm::Hero>();
  double attack() { return realm::gearOf(*player.session, 0).with(ATTACK, 0); }
};

TEST_F(MountsTest, AHeroRidesWhatHasJoinedHim) {
  constexpr int PONY = 1, ELK = 2;
  hero.level = 34;
  // At level 34 the elk is refused and nothing is ridden. The pony is accepted, and 0 means to
  // dismount.
  player.send(C2G_RIDE_USE{ELK});
  EXPECT_EQ(realm::mountInUse(*player.session), 0);
  player.send(C2G_RIDE_USE{PONY});
  EXPECT_EQ(realm::mountInUse(*player.session), PONY);
  player.send(C2G_RIDE_USE{0});
  EXPECT_EQ(realm::mountInUse(*player.session), 0);
}

TEST_F(MountsTest, HeHearsWhoJoinsHim) {
  hero.level = 19;
  player.realm.players.insert(player.session.get());
  // This beat sees him at 19, and what it says is cleared away. The rise to 20 is then told at one
  // beat and not repeated at the next.
  player.realm.beat();
  player.heard.clear();
  hero.level = 20;
  player.realm.beat();
  EXPECT_TRUE(player.heard.contains(messageIdOf<G2C_RESULT>));
  player.heard.clear();
  player.realm.beat();
  EXPECT_FALSE(player.heard.contains(messageIdOf<G2C_RESULT>));
}

TEST_F(MountsTest, MountsShareTheirGear) {
  empty(bag);
  hero.level = 19;
  const int64_t lance = bag.put(LANCE, 1).id, spark = bag.put(SPARK, 1).id;
  player.send(C2G_RIDE_ON_EQUIP{lance});
  EXPECT_FALSE(bag.find(lance)->isWorn()) << "there is no mount yet";
  hero.level = 30;
  const int before = attack();
  player.send(C2G_RIDE_ON_EQUIP{lance});
  player.send(C2G_RIDE_ON_EQUIP{spark});
  EXPECT_TRUE(bag.find(lance)->isWorn());
  EXPECT_FALSE(bag.find(spark)->isWorn()) << "that is for spirits";
  EXPECT_GT(attack(), before);
  player.send(C2G_RIDE_OFF_EQUIP{lance});
  EXPECT_EQ(attack(), before);
}

TEST_F(MountsTest, ThePoorestOfFourPiecesDecidesWhatResonates) {
  const EquipRules& rules = realm::equipRules();
  std::vector<EquipPiece> worn{{LANCE, 40}, {SADDLE, 80}, {BRIDLE, 85}};
  EXPECT_EQ(rules.resonance(resonateRideEnhanceLevel, worn), 0) << "one is missing";
  // The lowest level counts: 39 gives nothing, 40 gives 10 and 60, and 80 gives 25 and 140. The
  // higher tier replaces the lower one and is not added to it.
  worn.push_back({SHOES, 39});
  EXPECT_TRUE(rules.resonanceValues({resonateRideEnhanceLevel}, worn).empty());
  worn.back().level = 90;
  EXPECT_EQ(rules.resonanceValues({resonateRideEnhanceLevel}, worn), (Bonuses{{2, 10}, {3, 60}}));
  worn.front().level = 80;
  EXPECT_EQ(rules.resonanceValues({resonateRideEnhanceLevel}, worn), (Bonuses{{2, 25}, {3, 140}}))
      << "a tier's bonus is whole";
  std::vector<EquipPiece> promoted(4, {SWORD, 50});
  EXPECT_EQ(rules.resonance(resonatePromote, promoted), 0);
}

TEST_F(MountsTest, WingsGrowWithTheirHero) {
  EXPECT_EQ(wingsAt(19).level, 0);
  EXPECT_TRUE(giftsOfWings(wingsAt(19)).empty() || giftsOfWings(wingsAt(19)).at(1) == 0);
  const WingRecord young = wingsAt(41), old = wingsAt(100);
  EXPECT_EQ(young.refinelv, 0);
  EXPECT_TRUE(young.totems.empty());
  EXPECT_EQ(old.level, 11);
  EXPECT_EQ(old.totems, std::vector<int32_t>(WING_TOTEMS, 5));
  // 360 is 240 and half of that again.
  EXPECT_EQ(wingLook(old).strength, 360) << "refined, half as much again";
}

}  // namespace
