/*
 * Sends workshop requests as a player would and checks what an advance carries over to the new
 * piece, and that work still waiting for a decision is neither replaced nor lost.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Equip.h"
#include "game/net/Login.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int COMET_ARMOUR = 3103;
const PromoteWord KEPT{.attribute = 1, .value = 30}, ROLLED{.attribute = 2, .value = 40};

struct WorkshopTest : testing::Test, Player {
  WorkshopTest() {
    session->part<realm::Hero>().level = 90;
    id = firstOf(session->part<realm::Bag>(), COMET_ARMOUR).id;
    build().finalPromote = KEPT;
  }
  // Looks the piece up by id at each call, so it follows an advance as soon as id is set to the
  // new piece.
  EquipBuild& build() { return session->part<realm::Bag>().find(id)->equip_build; }
  int64_t id = 0;
};

TEST_F(WorkshopTest, AnAdvancedPieceKeepsItsPromotionAndItsCast) {
  build().baseFactorValue = 0.9;
  send(C2G_EQUIP_ADVANCE{id, 0});
  const int64_t advanced = last<G2C_EQUIP_ADVANCE>().newItem;
  ASSERT_TRUE(session->part<realm::Bag>().find(advanced));
  id = advanced;
  EXPECT_EQ(build().finalPromote.value, KEPT.value);
  EXPECT_EQ(build().baseFactorValue, 0.9);
}

TEST_F(WorkshopTest, WhateverWaitsForTheHeroIsNotLost) {
  const auto wait = {+[](EquipBuild& b) { b.tempPromote = ROLLED; }, +[](EquipBuild& b) { b.cast_value = 0.7; },
                     +[](EquipBuild& b) { b.rebuild_value = {{}}; }};
  for (const auto leave : wait) {
    // Begins each round with nothing waiting, so the refusal can come just from the one thing left
    // below.
    build() = {.finalPromote = KEPT};
    leave(build());
    heard.clear();
    send(C2G_EQUIP_ADVANCE{id, 0});
    EXPECT_EQ(last<G2C_RESULT>().code, RESULT_WORK_WAITS);
    send(C2G_EQUIP_ITEM_BASE_ABILITY{id});
    EXPECT_TRUE(build().waits());
  }
  build() = {.baseFactorValue = 0.5, .cast_value = 0.7};
  // With a cast of 0.7 waiting, the request must leave the factor at 0.5.
  send(C2G_EQUIP_ITEM_BASE_ABILITY{id});
  EXPECT_EQ(build().baseFactorValue, 0.5);
}

}  // namespace
