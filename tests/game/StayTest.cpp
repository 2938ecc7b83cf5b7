/*
 * Pairs each place a hero can be in with each thing that may come between, and checks afterwards
 * that the client's windows and the realm agree on where he is. A test prepares the hero, moves
 * the clock to when the place is held, walks in, closes what lies over it, plays the interruption
 * and closes windows again. Both tables are made of steps, which are either story lines or
 * functions run inside the engine. What must hold at the end depends on whether the interruption
 * lets him stay, calls him away or may end the place.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>
#include <variant>

#include "engine/core/Format.h"
#include "engine/files/DataFolder.h"
#include "game/logic/activity/FogForest.h"
#include "game/logic/activity/UnionPVE.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/net/Chat.h"
#include "game/net/HorseRun.h"
#include "game/net/Team.h"
#include "realm/map/Map.h"
#include "rules/Calendar.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/game/WayHome.h"

namespace {

void endBattle() { FightSystem::getInstance().forceEndFight(); }  // if there is one

using Step = std::variant<const char*, std::function<void()>>;  // as a story tells it, or what no story can

// Something that a hero takes part in: how he comes there from the map, when it is held, and what he does long before.
struct Place {
  const char* window;
  std::vector<Step> way;
  // A key for calendarRow. Left empty, seconds alone sets the clock.
  const char* calendar = "";
  int seconds = 0;  // from the beginning, or where the calendar does not know
  // Run before the clock moves, so that he is already entered when the time comes.
  void (*signUp)() = nullptr;
  // Even a way marked CALLS must then leave him here.
  bool holds = false;        // nothing else begins meanwhile
  // The name of a Way, which counts as CALLS for this place whatever its own row says. The empty
  // default matches no row of WAYS.
  const char* leftFor = "";  // a way that leads out of this one alone
  // GoogleTest finds this by the argument's type and prints the window's name in its messages
  // instead of the object's bytes.
  friend void PrintTo(const Place& place, std::ostream* out) { *out << place.window; }
};

// Both names are kept as pointers until the steps are played, so pass string literals or something
// else that outlives the table. CampWarWindow needs the second argument because its button is
// spelt enter_btn.
std::vector<Step> fromCalendar(const char* pane, const char* enter = "press ActivityFrame/Enter_btn") {
  // The window is looked up when the step runs; while the table is being built there is none yet.
  return {"open OrdinaryActivityFrame", "wait 0.6",
          [pane] { showActivityFrame(pane, WngMrg::getInstance().getWindow("OrdinaryActivityFrame")); }, "wait 1",
          enter};
}

// Fields left out keep their defaults. Large figures are plain seconds: 341'230 is 3 days, 22
// hours, 47 minutes and 10 seconds. The two UnionWar rows lie an hour apart, 166'800 and 170'400,
// and the later one walks on through the window of the earlier.
const Place PLACES[] = {
    {"FinalBossLeaveButtonFrame", fromCalendar("FinalBossWindow"), "ZHONGJIMOLONG", 5},
    {"MonAggressFrame", fromCalendar("MonAggressWindow"), "MOWUGONGCHENG", 5},
    {"CryptolaliaConditionMainFrame", fromCalendar("CryptolaliaConditionWindow"), "SECRETLAND", 5},
    {"LightTempleBottomFrame", fromCalendar("LightTempleWindow"), "SHENDIAN", 5},
    {"FogForestMenuFrame", {"press SecondMenuButton/more_btn", "wait 0.5", "press SecondMenuFrame/fogForest"}},
    {"AnswerQuestionFrame", fromCalendar("AnswerQuestionWindow"), "DATI", 5},
    {"PuzzlePalaceMainFrame", fromCalendar("PuzzlePalaceWindow"), "PUZZLEPALACE", 5},
    {"CampWarFrame", fromCalendar("CampWarWindow", "press ActivityFrame/enter_btn"), "ZHENYING", 5},
    {"AbsoZoneHouseFrame", {"open AbsoZoneFrame", "wait 0.6", "press AbsoZoneFrame/enter"}, "DEADFIELD", 5},
    {"RuinZoneHouseFrame", {"open RuinZoneFrame", "wait 0.6", "press RuinZoneFrame/enter"}},
    {"KnightHouseFrame", {"open KnightCopyFrame", "wait 0.6", "press KnightCopyFrame/enter"}},
    {.window = "SkyTowerMapFrame",
     .way = {"open SkyTowerFrame", "wait 0.6", "press SkyTowerFrame/start", "wait 3", "press CampaignInfoFrame/return"},
     .leftFor = "invitation"},  // a team sets out together
    {"LeaveButtonFrame",
     {"open BrokenHistroyFrame", "wait 0.6", "press BrokenHistroyFrame/map_HDSJ50016", "wait 0.6",
      "press BrokenHistroyHintFrame/enter", "wait 0.6", "press BrokenHistroyActivityListFrame/row1/enter", "wait 0.6",
      "press EmbattleFrame/sure_btn"},
     "",
     0,
     nullptr,
     true},
    {"LegionPKChatFrame",
     {"press MiniChatFrame/chat_btn", "wait 0.6", "press ChatInChannelFrame/channel3",
      "press ChatInChannelFrame/legion_pk"}},
    {"BraveTrialsMainFrame",
     {"open BraveTrialsBeforeFrame", "wait 0.6", "press BraveTrialsBeforeFrame/banner1",
      "press BraveTrialsBeforeFrame/alone_btn"}},
    {"HorseRunMainFrame",
     {"open HorseRunBeforeFrame", "wait 1", [] { Send<C2G_RUNRUNRUN_ENTER_MATCH>({1, {1}}); }},
     "",
     341'230,
     [] { Send<C2G_RUNRUNRUN_APPLY>(); }},
    {"LegionTroopsMenuFrame",
     {"open LegionTroopsFrame", "wait 0.6", "press LegionTroopsFrame/route1", "wait 0.3",
      "press LegionToopsPreviewFrame/come_btn", "press ConfirmFrame/ok"},
     "",
     5,
     &UnionPVE::sendMsgToCreate},
    {"LegionWarfareMainFrame",
     {"open LegionWarfareStartFrame", "wait 0.6", "press LegionWarfareStartFrame/enter"},
     "",
     337'900},
    {"UnionWarActivityFrame",
     {"open UnionWarActivityInfoFrame", "wait 1", "press UnionWarActivityInfoFrame/enter"},
     "",
     166'800},
    {"UnionWarMainFrame",
     {"open UnionWarActivityInfoFrame", "wait 1", "press UnionWarActivityInfoFrame/enter", "wait 1",
      "press UnionWarActivityFrame/enter", "wait 0.6", "press EmbattleFrame/sure_btn"},
     "",
     170'400},
};

constexpr int SOLD_AT_THE_MARKET = 40001;
// play knows this step by its address and not by its letters, so a way has to list AGREE itself to
// be treated as an invitation.
constexpr const char* AGREE = "press ConfirmFrame/ok";  // to an invitation, where teams may come

// What comes between. He is still there afterwards, unless something calls him away, or it may have ended.
enum Leads { STAYS, CALLS, ENDS };
struct Way {
  // Becomes part of a test's name, so it may hold only letters, digits and underscores. A place's
  // leftFor must spell it the same way.
  const char* name;
  std::vector<Step> steps;
  Leads leads = STAYS;
  friend void PrintTo(const Way& way, std::ostream* out) { *out << way.name; }
};
// A row without a third value is STAYS, the strictest kind: the place must still be there and at
// most one window may be left to close. The captain's row ends the fight and leaves the team
// itself, so that neither is still going on when the test looks.
const Way WAYS[] = {
    {"icon", {"open ItemBeiBaoFrame", "wait 4", "shown ItemBeiBaoFrame"}},
    {"letter", {"open FriendsFrame", "wait 1"}},
    {"market",
     {[] { showHowToGet(SOLD_AT_THE_MARKET); }, "wait 0.5", "press FunTipsFrame/Market/go_btn", "wait 4",
      "shown GoodBuyFrame"}},
    {"news",
     {&MsgSystem::onClear, "notice \"Join the //1;4;sky tower// today\"", "wait 3", "press PublicNoticeFrame/content"}},
    {"battle", {"fight 1049", "wait 3", "fought"}},
    {"invitation", {"neighbour Hazel C2G_TEAM_INVITE {\"id\": $hero}", "wait 0.3", AGREE}},
    {"duel", {[] { Send<C2G_CHANNEL_FIGHT>(); }, "wait 5"}},
    {"otherStay", {&FogForest::requestStart, "wait 1"}, CALLS},
    {"climb", {"open SkyTowerFrame", "wait 0.6", "press SkyTowerFrame/start", "wait 3"}, CALLS},
    {"captain",
     {"neighbour Hazel C2G_TEAM_INVITE {\"id\": $hero}", "wait 0.3", AGREE,
      "neighbour Hazel C2G_TEAM_SET_STATUS {\"teamState\": 1}", [] { Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::READY}); },
      "wait 0.3", "neighbour Hazel C2G_DAILY_ENTER_FLOOR", "neighbour Hazel C2G_DAILY_FIGHT", "wait 4", &endBattle,
      "wait 9", [] { Send<C2G_TEAM_LEAVE>(); }},
     CALLS},
    {"midnight", {"time 86400", "wait 2"}, ENDS},
    {"end", {"time 20000", "wait 2"}, ENDS},
    {"login", {"game"}, ENDS},
};

class StayTest : public testing::TestWithParam<std::tuple<Place, Way>> {
 protected:
  void inside(const std::function<void()>& act) { player_.engine.call("test", act); }
  // Plays the steps in order. No invitation reaches a hero whose stay is for him alone, so at
  // AGREE it only checks that no question is shown and presses nothing; the steps after it are
  // still played.
  void play(const std::vector<Step>& steps) {
    for (const Step& step : steps)
      if (const auto* line = std::get_if<const char*>(&step); line && *line == AGREE && isAlone())
        EXPECT_FALSE(player_.isShown("ConfirmFrame")) << "he could not come back with a team";
      else if (line)
        story::playLine(player_, *line);
      else
        inside(std::get<1>(step));
  }

  // Asks the realm, not the client. His session must exist, so call it while he is logged in. A
  // hero who is in no stay does not count as alone.
  bool isAlone() {
    const auto self = std::ranges::find(player_.realm.players, story::Player::ACCOUNT, &realm::Session::name);
    const realm::Stay* stay = realm::stayOf(**self);
    return stay && stay->alone;
  }

  // Order matters here: the sign-up comes before the clock is moved, and the way in comes after
  // it, when the place is open.
  void arriveAt(const Place& place) {
    play({"hero level 60", "passed 1096", "item 40008 9", "game", "developer",
          "neighbour Hazel C2G_CHANNEL_SEND {\"channel\": 1, \"data\": \"@openfunc all\"}"});
    if (place.signUp) inside(place.signUp);
    player_.wait(1);
    // The place's seconds are added to what the calendar says. If the row is 600 seconds away and
    // the place says 5, the clock line gets 605, a little after the start.
    int seconds = place.seconds;
    if (*place.calendar) seconds += calendarRow(place.calendar).until(player_.realm.localTime());
    story::playLine(player_, engine::format("time %d", seconds));
    player_.wait(1);
    play(place.way);
    player_.wait(5);
  }

  // An empty window name means that he is in nothing, and then the window of no place at all may
  // be shown.
  void expectOneStay() {
    const std::string window = home_.stay();
    const auto& players = player_.realm.players;
    const auto self = std::ranges::find(players, story::Player::ACCOUNT, &realm::Session::name);
    // Holds when both sides say yes or both say no. A hero missing from the realm's players counts
    // as having no stay, and is not looked into.
    EXPECT_EQ(!window.empty(), self != players.end() && realm::stayOf(**self))
        << "the realm knows it otherwise: " << window;
    for (const Place& place : PLACES)
      if (place.window != window) EXPECT_FALSE(player_.isShown(place.window)) << "beside " << window;
    EXPECT_TRUE(home_.isThere()) << (window.empty() ? "in the town" : "out of " + window);
  }

  // The order of these members matters: the player works in the folder's path and home_ is built
  // on the player. They are destroyed the other way round, so the folder goes last.
  const TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  const WayHome home_{player_};
};

// Whatever comes between, the hero is in one thing or in none, sees it, and finds the way out.
TEST_P(StayTest, NothingLocksTheHeroIn) {
  const auto& [place, way] = GetParam();
  arriveAt(place);
  // Without having arrived, nothing below would say anything about this place, so the test stops
  // here.
  ASSERT_EQ(home_.stay(), place.window);
  // This also clears the ground for the count below: what is closed the second time was opened by
  // the way alone.
  EXPECT_THAT(home_.closeWindows(), testing::IsEmpty()) << "what led there lies over it";
  play(way.steps);
  player_.wait(1);
  const std::vector<std::string> closed = home_.closeWindows();
  expectOneStay();
  // The std::string makes this compare letters, where two plain pointers would compare addresses.
  // For SkyTowerMapFrame the invitation turns from STAYS into CALLS; elsewhere it remains STAYS.
  const Leads leads = way.name == std::string(place.leftFor) ? CALLS : way.leads;
  if (leads == STAYS) EXPECT_THAT(closed, testing::SizeIs(testing::Le(1))) << "more than what has come between";
  // LeaveButtonFrame holds, so it must outlast even a climb. Other places may be left for a CALLS
  // way, and for ENDS nothing is asked beyond expectOneStay.
  if (leads == STAYS || (leads == CALLS && place.holds)) EXPECT_EQ(home_.stay(), place.window);
}

INSTANTIATE_TEST_SUITE_P(All, StayTest, testing::Combine(testing::ValuesIn(PLACES), testing::ValuesIn(WAYS)),
                         [](const auto& test) {
                           // Gives names such as FogForestMenuFrame_letter. The first part has to
                           // be a std::string, since two plain pointers cannot be added.
                           return std::string(std::get<0>(test.param).window) + "_" + std::get<1>(test.param).name;
                         });

}  // namespace
