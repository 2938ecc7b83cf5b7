/*
 * Puts gems and element stones into equipment by client messages and compares bag, purse and
 * sockets before and after. The fixture uses an armour and gems that the player already owns, so
 * most counts are relative to what he held at the start. Money is set to exact sums, which shows
 * both the price of a deed and that one coin or diamond too few stops it. One test needs no player
 * and asks the rules directly which steps a set of gems reaches.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/ElemGem.h"
#include "game/net/Equip.h"
#include "game/net/Gem.h"
#include "game/net/Item.h"
#include "game/net/Login.h"
#include "realm/equip/Workshop.h"
#include "realm/gem/ElementStones.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/ElementStones.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int SAPPHIRE = 61002, GARNET = 62101, HEART = 63401, COMET_SWORD = 3003, AURORA_ARMOUR = 3104;

struct GemTest : testing::Test, Player {
  GemTest() {
    // The level and the 100 diamonds are fixed here, so that later sums can be written as exact
    // numbers.
    session->part<realm::Hero>().level = 90;
    setMoney(session->part<realm::Bag>(), DIAMONDS, 100);
    armour = idOf(AURORA_ARMOUR);
  }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  // Takes the first item of that entry, so the player must own one.
  int64_t idOf(int entry) { return firstOf(bag(), entry).id; }
  int64_t diamonds() { return session->part<realm::Bag>().money(DIAMONDS); }
  void set(int entry, int socket) { send(C2G_EQUIP_SET_STONE{armour, idOf(entry), socket}); }
  // Sockets are counted from 1 and the list from 0, so socket 1 is gems[0]. Socket 0, or one
  // beyond the end of the list, gives 0 just like an empty one.
  int gemIn(int socket) {
    const auto& gems = bag().find(armour)->gems;
    return socket > 0 && size_t(socket) <= gems.size() ? gems[size_t(socket - 1)] : 0;
  }
  int64_t armour = 0;
};

TEST_F(GemTest, ASocketTakesOnlyWhatFitsAndOnlyWhenItIsOpen) {
  // Each gem has a socket that takes it, 1 for the sapphire and 7 for the heart. The others are of
  // the wrong kind or not open, and 0 is no socket at all.
  constexpr struct {
    int gem, socket;
    bool fits;
  } CASES[] = {{SAPPHIRE, 1, true}, {SAPPHIRE, 5, false}, {SAPPHIRE, 7, false}, {SAPPHIRE, 8, false},
               {HEART, 2, false},   {HEART, 0, false},    {HEART, 7, true}};
  // The cases share one armour. They do not disturb one another, because only the first and the
  // last put a gem in, and in different sockets.
  for (const auto& [gem, socket, fits] : CASES) {
    const int held = bag().count(gem);
    set(gem, socket);
    EXPECT_EQ(gemIn(socket) == gem, fits) << gem << " " << socket;
    // fits counts as 1 or 0: a gem that goes in leaves the bag, a refused one stays.
    EXPECT_EQ(bag().count(gem), held - fits) << gem << " " << socket;
  }
}

TEST_F(GemTest, AGemThatMakesRoomComesBackForDiamonds) {
  const int held = bag().count(SAPPHIRE), score = bag().find(armour)->equip_score;
  set(SAPPHIRE, 1);
  // Filling an empty socket is free; the price is for taking a gem out.
  EXPECT_EQ(diamonds(), 100);
  EXPECT_GT(bag().find(armour)->equip_score, score);
  set(GARNET, 1);
  // The garnet pushes the sapphire out. That costs one fee, and the sapphire is back in the bag,
  // so the count is what it was at first.
  EXPECT_EQ(diamonds(), 100 - OffRmbGold);
  EXPECT_EQ(bag().count(SAPPHIRE), held);
  // With one diamond less than the fee, replacing the gem, taking it out and taking all out must
  // each fail and leave the garnet where it is.
  setMoney(session->part<realm::Bag>(), DIAMONDS, OffRmbGold - 1);
  set(SAPPHIRE, 1);
  send(C2G_EQUIP_OFF_STONE{armour, 1});
  send(C2G_EQUIP_OFF_STONE_ALL{armour});
  EXPECT_EQ(gemIn(1), GARNET);
  EXPECT_EQ(bag().count(SAPPHIRE), held);
}

TEST_F(GemTest, AllGemsAreJoinedAsLongAsTheCoinsLast) {
  const int held = bag().count(SAPPHIRE);
  setMoney(session->part<realm::Bag>(), COINS, 1100);  // for two of them
  send(C2G_EQUIP_STONE_COMPOUNDS_ALL{SAPPHIRE});
  // One merge takes three gems and 500 coins. The 1100 coins pay for two, which uses 6 gems and
  // leaves 100, so the order is carried out in part and not refused as a whole.
  EXPECT_EQ(bag().count(SAPPHIRE), held - 6);
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), 100);
  // The remaining 100 coins do not pay for a single merge either.
  send(C2G_EQUIP_STONE_COMPOUNDS{SAPPHIRE});
  EXPECT_EQ(bag().count(SAPPHIRE), held - 6);
}

// A merge that fails leaves some of its gems. They are not tried again: the player has agreed to a sum.
TEST_F(GemTest, MergingAllCostsWhatTheMergesWouldIfAllWorked) {
  constexpr int SAPPHIRE_9 = 62009, SAPPHIRE_10 = 62010, GEMS = 30;
  // The price comes from the rules, for merging gems of this entry.
  const StoneCompounds& merge = realm::equipRules().gems.compounds.at(SAPPHIRE_9);
  bag().put(SAPPHIRE_9, GEMS);
  setMoney(bag(), COINS, 1000000);
  send(C2G_EQUIP_STONE_COMPOUNDS_ALL{SAPPHIRE_9});
  // Thirty gems make ten merges, and all ten are paid for, however many of them fail.
  EXPECT_EQ(bag().money(COINS), 1000000 - GEMS / 3 * merge.funds);
  const int made = bag().count(SAPPHIRE_10), broken = GEMS / 3 - made;
  // A success uses three gems and a failure only one. With 7 made and 3 broken, 21 and 3 are gone
  // and 6 are left.
  EXPECT_EQ(bag().count(SAPPHIRE_9), GEMS - 3 * made - broken);
  // The player is told how many merges have failed.
  EXPECT_EQ(last<G2C_RESULT>().arguments, std::vector{std::to_string(broken)});
}

// Six gems are measured by the sixth, but never give less than the best three of them.
TEST(GemRules, GemsReachTheStepsOfTheirWeakest) {
  const GemRules& gems = realm::equipRules().gems;
  const auto reached = [&gems](const std::vector<int>& levels) {
    std::vector<int32_t> set;
    // Levels start at 1 and the list of gems of a kind at 0.
    for (const int level : levels) set.push_back(gems.ofKind(ITEM_SUB_TYPE_EQUIP_NDEF_STONE)[size_t(level - 1)]->entry);
    const auto steps = gems.reached(set);
    // Shortens the answer to the kind of the first step and the number of steps; no step at all
    // gives 0 and 0.
    return std::pair(steps.empty() ? 0 : steps.front()->kind, int(steps.size()));
  };
  using Steps = std::pair<int, int>;
  // Here the sixth gem has level 6 and carries two steps of the set of six. With a 2 in its place
  // that set gives nothing, so the best three count, 9, 9 and 8, for four steps. In the next line
  // the third best is a 7, for three steps. Two gems are too few for any.
  EXPECT_EQ(reached({9, 9, 8, 8, 7, 6}), Steps(resonateStoneEx, 2));
  EXPECT_EQ(reached({9, 9, 8, 8, 7, 2}), Steps(resonateStone, 4));
  EXPECT_EQ(reached({9, 8, 7, 3, 2}), Steps(resonateStone, 3));
  EXPECT_EQ(reached({9, 9}), Steps(0, 0));
}

// The stone follows its weapon when that becomes another one, and stays with the hero when it is gone.
TEST_F(GemTest, AnElementStoneIsNeverLostWithItsWeapon) {
  const int64_t weapon = bag().put(COMET_SWORD, 1).id;
  bag().find(weapon)->enhance_level = 70;
  send(C2G_ITEM_ELEMENT_STONE_INFO{});
  const std::string stone = last<G2C_ITEM_ELEMENT_STONE_INFO>().elemGems.front().uId;
  // Asks the game anew each time and returns a copy, since the list it searches ends with the
  // call.
  const auto now = [&] {
    send(C2G_ITEM_ELEMENT_STONE_INFO{});
    auto stones = last<G2C_ITEM_ELEMENT_STONE_INFO>().elemGems;
    return *findBy(stones, &ElemGem::uId, stone);
  };
  send(C2G_ITEM_ELEMENT_STONE_INLAY{stone, idOf(3001)});  // too poor a weapon
  EXPECT_FALSE(now().inlay);
  send(C2G_ITEM_ELEMENT_STONE_INLAY{stone, weapon});
  EXPECT_EQ(now().equipId, weapon);
  EXPECT_FALSE(realm::elementValues(*session, weapon).empty());
  // Splitting a stone that is set in a weapon must do nothing; the stone is still found in the
  // lines below.
  send(C2G_ITEM_ELEMENT_STONE_SPLIT{{stone}});
  send(C2G_EQUIP_ADVANCE{weapon, 0});
  // Advancing gives the weapon a new id, and the stone has to point to that one.
  const int64_t advanced = last<G2C_EQUIP_ADVANCE>().newItem;
  EXPECT_EQ(now().equipId, advanced);
  // The weapon goes without any request about the stone, which must then be listed as free.
  realm::take(*session, advanced, 1);
  EXPECT_FALSE(now().inlay);
}

TEST_F(GemTest, RawElementsStayShutWhileThereIsNoRoomForThem) {
  // More than the player could carry even if he had no element stones yet, so using them all has
  // to be refused.
  constexpr int MOST = ELEMENTS * opElementStone::carryLimit;
  const int64_t raw = bag().put(RAW_ELEMENT, MOST + 1).id;
  send(C2G_ITEM_USE{raw, MOST + 1});
  // The refusal names the number that still has room. If that were 45 of 51, using 45 must work
  // and leave 6.
  const int room = std::stoi(last<G2C_RESULT>().arguments.at(0));
  EXPECT_EQ(refusal(), RESULT_ELEMENT_STONES_FULL);
  EXPECT_EQ(bag().count(RAW_ELEMENT), MOST + 1);
  send(C2G_ITEM_USE{raw, room});
  EXPECT_EQ(bag().count(RAW_ELEMENT), MOST + 1 - room) << "as many as he was told";
}

}  // namespace
