#include <gtest/gtest.h>

#include "game/net/BraveTrials.h"
#include "game/net/CampWar.h"
#include "game/net/Fight.h"
#include "realm/braveTrials/Trials.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/Wounded.h"

namespace {

// The hero has two of the lamp's three gifts already, as often as they count.
TEST(BraveTrials, ALampGivesWhatStillHelps) {
  Player player;
  const auto run = engine::readJson(R"({"runs": true, "run": {"currentevent": "lamp", "state":
                                        [{"index": 1, "number": 3}, {"index": 3, "number": 3}]}})");
  for (int lamp = 0; lamp < 20; ++lamp) {
    engine::Value stored = player.session->account->save();
    stored.names()["braveTrials"] = *run;
    player.session->account->load(std::move(stored));
    player.heard.clear();
    player.send(C2G_DRAGON_QUEST_EVENT_LAMP{});
    EXPECT_EQ(player.last<G2C_DRAGON_QUEST_EVENT>().eventInfo, 2);
  }
}

// Who stands in for the wounded does so there alone: the campaign's lineup is lent, and no mine is left to them.
TEST(BraveTrials, GiveTheCampaignItsLineupBack) {
  using enum BattleQueueType;
  Player player;
  openAllFeatures(*player.session);
  realm::Lineups& lineups = player.session->part<realm::Lineups>();
  const std::vector<int32_t> before = lineups.of(Campaign).pets, other{108, 122, 0, 0, 0, 0};
  player.send(C2G_CAMPAIGN_ARRAY{RelicMineDefence, before});
  for (const bool closesTheGame : {false, true}) {
    SCOPED_TRACE(closesTheGame);
    player.send(C2G_DRAGON_QUEST_SELECT{.index = 1});
    player.send(C2G_CAMPAIGN_ARRAY{Campaign, other});
    player.send(C2G_ZHENXING_LEAVE{});  // a captain has called him away from there, and his client takes leave
    EXPECT_EQ(lineups.of(Campaign).pets, other);
    EXPECT_EQ(lineups.of(RelicMineDefence).pets, before);
    closesTheGame ? player.session->end() : player.send(C2G_DRAGON_QUEST_LEAVE{});
    EXPECT_EQ(lineups.of(Campaign).pets, before);
    EXPECT_EQ(lineups.of(RelicMineDefence).pets, before);
  }
}

TEST(BraveTrials, WoundsStayUntilTheNextFight) {
  Player player;
  openAllFeatures(*player.session);
  player.send(C2G_DRAGON_QUEST_SELECT{.index = 1});
  realm::Trials& trials = player.session->part<realm::Trials>();
  trials.run.currentevent = BraveEvent::MONSTER;
  trials.pets = WOUNDS;
  player.send(C2G_DRAGON_QUEST_EVENT_MONSTER{});
  expectWounded(player.last<G2C_FIGHT_BEGIN>().record);
  player.send(C2G_FIGHT_FAST_END{});
  EXPECT_TRUE(trials.pets.empty() || findBy(trials.pets, &realm::WoundedPet::entry, WHOLE)) << "he has fought, too";
}

}  // namespace
