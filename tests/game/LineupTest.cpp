/*
 * Drives the lineup editor through its window to check what its callers hear, and a realm session
 * to check how one mode borrows the lineup of another. The LineupTest fixture runs code inside the
 * engine, presses buttons and collects in heard what the callbacks report. The LentLineup tests do
 * without windows: they send messages or call realm functions, then read the session's Lineups.
 */
#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Arena.h"
#include "game/net/CombinedSkill.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/lineup/Lineups.h"
#include "story/Player.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

using BattleQueueType::Campaign, BattleQueueType::Champion;

// A caller of the lineup editor that notes what it is told.
struct LineupTest : testing::Test {
  LineupTest() {
    player.startGame();
    inside([] { SetHeroProperties(Value::record({{"level", 70}})); });
  }
  void inside(const std::function<void()>& act) {
    player.engine.call("test", act);
    player.wait(0.4);
  }
  void press(const char* control) {
    player.press(std::string("EmbattleFrame/") + control);
    player.wait(0.4);
  }
  // The name is copied into both callbacks, for they are called after this has returned. The
  // expectation inside holds the editor to calling back before it closes.
  LineupCallbacks noting(const std::string& who) {
    return {.confirmCallback = {[this, who](BattleQueueType, const Lineup& pets, bool leaves) {
              heard.push_back(who + (leaves ? " leaves with " : " confirms ") + std::to_string(pets[0]));
              EXPECT_TRUE(player.isShown("EmbattleFrame"));
            }},
            .returnCallback = {[this, who](BattleQueueType) { heard.push_back(who + " returns"); }}};
  }
  bool isSaid(const std::string& text) { return player.tip(text) != 0; }
  using Heard = std::vector<std::string>;

  // Members are built in this order and go in reverse, so the folder is there before the player
  // takes its path and until the player has gone.
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  Heard heard;
};

// The showing in the middle has no caller, and its return must not reach the first one, whose
// callbacks ended with its confirmation.
TEST_F(LineupTest, TheCallerHearsOfItsOwnShowingAlone) {
  inside([&] { showEmbattleFrame(Campaign, noting("battle")); });
  press("sure_btn");
  EXPECT_EQ(heard, Heard{"battle confirms 101"});
  EXPECT_FALSE(player.isShown("EmbattleFrame"));
  EXPECT_TRUE(getCurPetArrayList().empty());

  inside([&] { showEmbattleFrame(); });
  press("return");
  inside([&] { showEmbattleFrame(Campaign, noting("other")); });
  press("return");
  EXPECT_EQ(heard, (Heard{"battle confirms 101", "other returns"}));
}

TEST_F(LineupTest, ACallersOwnLineupIsEditedInPlaceAndNeverStored) {
  const auto mine = std::make_shared<Lineup>(Lineup{0, 122, 0, 101, 0, 0});
  // The list is sorted at once through the shared pointer: 122 and 101 move up from the second and
  // fourth places, with 101 in front.
  inside([&] { showEmbattleFrame(mine, noting("duel"), "Three rounds"); });
  EXPECT_EQ(*mine, (Lineup{101, 122, 0, 0, 0, 0}));  // in the order in which they hit
  // This takes 122 out. The question of the reserve button, answered with ok, tells the caller
  // with leaves set; sure_btn later tells it again without.
  press("pet2");
  press("reserve_btn");
  player.press("ConfirmFrame/ok");
  player.wait(0.4);
  player.press("AltemateFrame/return");
  player.wait(0.4);
  press("sure_btn");
  EXPECT_TRUE(player.sent.empty());
  EXPECT_EQ(heard, (Heard{"duel leaves with 101", "duel confirms 101"}));
  EXPECT_EQ(*mine, (Lineup{101, 0, 0, 0, 0, 0}));

  inside([&] { showEmbattleFrame(mine, noting("late"), {}, true); });  // a refresh of what is not shown
  EXPECT_FALSE(player.isShown("EmbattleFrame"));
}

// Two modes must never get each other's pets.
TEST_F(LineupTest, AnotherModeReadsItsOwnLineup) {
  const auto mine = std::make_shared<Lineup>(Lineup{122, 0, 0, 0, 0, 0});
  inside([&] { showEmbattleFrame(mine, noting("duel"), "Three rounds"); });
  // The duel's editor is still open, so its list and its text must both give way: 101 stands first
  // instead of 122.
  inside([&] { showEmbattleFrame(Campaign, noting("battle")); });
  EXPECT_EQ(getCurPetArrayList()[0], 101);
  EXPECT_EQ(player.shownText("EmbattleFrame/info"), "");
  inside([&] { showEmbattleFrame(Champion, noting("arena")); });
  // Round brackets make six empty places, not a list with a 6 in it.
  EXPECT_EQ(getCurPetArrayList(), Lineup(6));
  press("sure_btn");
  EXPECT_TRUE(isSaid("Place at least one pet."));
  EXPECT_EQ(heard, Heard{});
  EXPECT_EQ(*mine, (Lineup{122, 0, 0, 0, 0, 0}));
}

TEST_F(LineupTest, ACallerHidesAndBarsPetsAndMayRefuse) {
  LineupCallbacks calls = noting("battle");
  bool ready = false;
  calls.clickConfirmCallback = [&] { return ready; };
  calls.generalStateCallback = [](int pet) {
    return PetState{.visible = pet != 108, .enable = pet != 101, .message = "Too tired"};
  };
  // Barring 101 takes it out of the lineup, which leaves 136 as the first pet to be confirmed.
  // ready is captured by reference, so the open editor sees it change.
  inside([&] { showEmbattleFrame(Campaign, calls); });
  EXPECT_EQ(getEmbattlePetIcon(108), nullptr);
  const Lineup& lineup = getCurPetArrayList();
  EXPECT_EQ(std::count(lineup.begin(), lineup.end(), 101), 0);
  press("sure_btn");
  EXPECT_TRUE(player.isShown("EmbattleFrame"));
  ready = true;
  press("sure_btn");
  EXPECT_EQ(heard, Heard{"battle confirms 136"});

  // This caller closes the editor itself, so its own note is the one that is added and no
  // confirmation follows. who lives in the callback and is read after the hide, which the callback
  // must therefore survive.
  calls.clickConfirmCallback = [this, who = std::string("a caller that goes on by itself")] {
    WngMrg::getInstance().hideWindow("EmbattleFrame");
    heard.push_back(who);
    return true;
  };
  inside([&] { showEmbattleFrame(Campaign, calls); });
  press("sure_btn");
  EXPECT_EQ(heard.size(), 2u);
  EXPECT_TRUE(player.sent.empty());
}

// Who waits as a reserve of another mode does not stand there, too, when it borrows the lineup of the campaign.
TEST_F(LineupTest, ABorrowedLineupHasNobodyTwice) {
  realm::Lineups& lineups = player.account().part<realm::Lineups>();
  lineups.of(Champion).reserves = {122, 0};
  // This marks the reserves as the mode's own, so that the campaign's do not take their place. 122
  // is then left out of the borrowed pets, and its place stays 0.
  lineups.of(Champion).hasOwnHelp = true;
  inside([] { Send<C2G_FIGHT_CHAMPION_INFO>({}); });
  EXPECT_EQ(lineups.of(Champion).pets, (std::vector<int32_t>{101, 136, 0, 138, 140, 0}));
}

// A mode that its player has never thought about fights with all that he has chosen for the campaign.
TEST(LentLineup, BringsItsReservesAndSkillsUntilHeChoosesOthers) {
  ::Player player;
  openAllFeatures(*player.session);
  realm::Lineups& lineups = player.session->part<realm::Lineups>();
  using Pets = std::vector<int32_t>;
  player.send(C2G_CAMPAIGN_SET_ALTEMATE{Campaign, {108, 0}});
  player.send(C2G_FIGHT_CHAMPION_INFO{});
  EXPECT_EQ(lineups.of(Champion).reserves, Pets({108, 0}));
  player.send(C2G_CAMPAIGN_SET_ALTEMATE{Campaign, {}});
  EXPECT_EQ(lineups.of(Champion).reserves, Pets({0, 0}));

  // From here the reserves are the mode's own while its pets are still borrowed, so 108 is dropped
  // from the campaign's three and the rest is filled up to six places.
  player.send(C2G_CAMPAIGN_SET_ALTEMATE{Champion, {108, 0}});
  player.send(C2G_CAMPAIGN_ARRAY{Campaign, {101, 122, 108}});
  EXPECT_EQ(lineups.of(Champion).reserves, Pets({108, 0}));
  EXPECT_EQ(lineups.of(Champion).pets, Pets({101, 122, 0, 0, 0, 0})) << "nobody stands there twice";
}

// To look at a lineup and confirm it is no choice: it would be the same one for ever.
TEST(LentLineup, FollowsTheCampaignsThoughHeHasConfirmedIt) {
  ::Player player;
  realm::Lineups& lineups = player.session->part<realm::Lineups>();
  const std::vector<int32_t> first = lineups.of(Campaign).pets, next{101, 122, 0, 0, 0, 0}, own{136, 0, 0, 0, 0, 0};
  constexpr auto DEFENCE = BattleQueueType::RelicMineDefence;
  // What is confirmed equals what the campaign lends, so the mode goes on following. own differs
  // from it and stays when the campaign changes again.
  player.send(C2G_CAMPAIGN_ARRAY{DEFENCE, first});
  player.send(C2G_CAMPAIGN_ARRAY{Campaign, next});
  EXPECT_EQ(lineups.of(DEFENCE).pets, next);
  player.send(C2G_CAMPAIGN_ARRAY{DEFENCE, own});
  player.send(C2G_CAMPAIGN_ARRAY{Campaign, first});
  EXPECT_EQ(lineups.of(DEFENCE).pets, own);
}

// The player's window shows his pets by reach, whatever order they have had until then.
TEST(LentLineup, IsNoChoiceOfHisOwnBecauseHisWindowHasSortedIt) {
  using Pets = std::vector<int32_t>;
  // The campaign has 122, 101, 102, 138. Sorting by reach puts 101 in front and keeps 122 before
  // 102, which reach equally far, so the first case is no choice. The third lacks 138. The lent
  // case comes first, while the mode has not chosen yet.
  const struct {
    Pets confirmed;
    bool isLent;
  } CASES[] = {
      {{101, 122, 102, 138, 0, 0}, true},
      {{101, 102, 122, 138, 0, 0}, false},  // two of one reach have changed places
      {{101, 122, 102, 0, 0, 0}, false},
  };
  ::Player player;
  realm::Lineups& lineups = player.session->part<realm::Lineups>();
  player.send(C2G_CAMPAIGN_ARRAY{Campaign, {122, 101, 102, 138}});
  for (const auto& [confirmed, isLent] : CASES) {
    player.send(C2G_CAMPAIGN_ARRAY{Champion, confirmed});
    EXPECT_EQ(lineups.of(Champion).pets, confirmed);
    EXPECT_EQ(lineups.of(Champion).lent, isLent) << testing::PrintToString(confirmed);
  }
}

TEST(LentLineup, IsGivenBackWithItsSkills) {
  ::Player player;
  realm::Session& session = *player.session;
  realm::Lineups::Mode& lineup = session.part<realm::Lineups>().of(Champion);
  realm::lendLineup(session, Champion);
  realm::borrowLineup(session, Champion);
  // A change made while the lineup is borrowed goes when it is returned, and the client is told of
  // the skills again.
  lineup.skills = {1};
  realm::noteHelp(session, Champion);
  realm::returnLineups(session);
  EXPECT_TRUE(lineup.skills.empty());
  EXPECT_FALSE(lineup.hasOwnHelp);
  EXPECT_EQ(player.last<G2C_COMBINED_SKILLS>().queueType, Champion);
}

TEST_F(LineupTest, ACallerThatIsGoneIsNotAsked) {
  Own<engine::Object> caller = engine::make<engine::Object>();
  const auto ask = [](auto...) -> bool { throw engine::Fault("the caller is gone"); };
  inside([&] {
    const LineupCallbacks callbacks{
        .generalStateCallback = {[=](int) { return PetState{.visible = ask()}; }, caller.get()},
        .clickConfirmCallback = {ask, caller.get()}};
    // The caller goes before the editor asks anything. Both callbacks name it as their owner and
    // must be passed over, or ask would throw.
    caller.reset();
    showEmbattleFrame(Campaign, callbacks);
  });
  press("sure_btn");
  EXPECT_EQ(player.errors, std::vector<std::string>());
}

TEST_F(LineupTest, ACallbackMayHideTheEditorOrShowItForTheNext) {
  for (const bool hides : {true, false}) {
    heard.clear();
    inside([&] {
      // Closing after the confirmation must leave open what the callback has shown, with or
      // without a hide before it. pets is read last, when another mode is shown, and must still be
      // the confirmed list.
      showEmbattleFrame(Campaign, {.confirmCallback = {[&](BattleQueueType, const Lineup& pets, bool) {
                                     if (hides) WngMrg::getInstance().hideWindow("EmbattleFrame");
                                     showEmbattleFrame(Champion, noting("next"));
                                     heard.push_back(std::to_string(pets[0]));
                                   }}});
    });
    press("sure_btn");
    EXPECT_EQ(heard, Heard{"101"});
    EXPECT_TRUE(player.isShown("EmbattleFrame"));
    press("return");
    EXPECT_EQ(heard, (Heard{"101", "next returns"}));
  }
}

// The battle of the first caller still starts.
TEST_F(LineupTest, ACallerMayComeWhileTheEditorSlidesOut) {
  inside([&] { showEmbattleFrame(Campaign, noting("battle")); });
  // Not the fixture's press(), which would wait 0.4 seconds and let the editor slide out first.
  player.press("EmbattleFrame/sure_btn");
  inside([&] { showEmbattleFrame(Champion, noting("arena")); });
  EXPECT_EQ(heard, Heard{"battle confirms 101"});
  EXPECT_TRUE(player.isShown("EmbattleFrame"));
  press("return");
  EXPECT_EQ(heard, (Heard{"battle confirms 101", "arena returns"}));
}

TEST_F(LineupTest, AnotherScreenShowsItPlainlyAndComesBack) {
  inside([] {
    CampaignSystem::getInstance().setArrayType(Champion);
    WngMrg::getInstance().showWindow("SubordinateInfoFrame");
    WngMrg::getInstance().getWindow("SubordinateInfoFrame")->pushShowWnd("EmbattleFrame", true);
  });
  EXPECT_FALSE(player.isShown("SubordinateInfoFrame"));
  // Nobody stands in this mode's lineup yet, and an empty one cannot be confirmed.
  press("row1");
  press("sure_btn");
  EXPECT_TRUE(player.isShown("SubordinateInfoFrame"));
  EXPECT_TRUE(CampaignSystem::getInstance().isExsitArray(Champion));
}

// The places may change while the finger carries a pet.
TEST_F(LineupTest, ADragEndsWhenItsPetHasGone) {
  inside([&] { showEmbattleFrame(); });
  const auto middle = [&](const char* name) {
    const engine::Control& control = player.control(name);
    return control.toScreen({control.w() / 2, control.h() / 2});
  };
  engine::Gui& gui = player.engine.gui;
  gui.press(middle("EmbattleFrame/pet1"));
  gui.move(middle("EmbattleFrame/pet2"));
  // The drag began with 101 at the first place, where 136 stands now. The release must move
  // nobody, so the places stay as delivered.
  player.deliver("G2C_CAMPAIGN_ARRAY", R"({"queueType": 1, "pets": [136, 101, 0, 0, 0, 0]})");
  gui.release(middle("EmbattleFrame/pet2"));
  EXPECT_EQ(getCurPetArrayList(), (Lineup{136, 101, 0, 0, 0, 0}));
}

TEST_F(LineupTest, AQuestionOfTheEditorGoesWithIt) {
  inside([&] { showEmbattleFrame(); });
  // The question waits in ConfirmFrame and must close unanswered with the editor.
  press("reserve_btn");
  inside([] { WngMrg::getInstance().hideWindow("EmbattleFrame"); });
  EXPECT_FALSE(player.isShown("ConfirmFrame"));
  EXPECT_TRUE(player.sent.empty());
}

}  // namespace
