#include <gtest/gtest.h>

#include <variant>

#include "engine/core/Format.h"
#include "engine/files/DataFolder.h"
#include "game/logic/activity/AnswerQuestion.h"
#include "game/logic/activity/BossEvents.h"
#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/FogForest.h"
#include "game/logic/activity/Instances.h"
#include "game/logic/activity/LegionWar.h"
#include "game/logic/activity/LightTemple.h"
#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/activity/UnionPVE.h"
#include "game/logic/activity/UnionWar.h"
#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/net/CampWar.h"
#include "game/net/Chat.h"
#include "game/net/Duel.h"
#include "game/net/HorseRun.h"
#include "game/net/SkyTower.h"
#include "game/net/Team.h"
#include "realm/map/Map.h"
#include "rules/Calendar.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/game/WayHome.h"

namespace {

void enterChaos() {
  GetActivity<BrokenHistory>().saveActivityData({.area = FIRST_BROKEN_AREA, .kind = ROBBER_MATERIAL, .room = 1});
  GetActivity<BrokenHistory>().requestEnterRobber();
}

void endBattle() { FightSystem::getInstance().forceEndFight(); }  // if there is one

// Something that a hero takes part in: what he does long before, when it is held, and how he comes there.
struct Place {
  const char* window;
  void (*enter)();
  const char* calendar = "";
  int seconds = 0;  // from the beginning, or where the calendar does not know
  void (*signUp)() = nullptr;
  bool holds = false;  // nothing else begins meanwhile
  friend void PrintTo(const Place& place, std::ostream* out) { *out << place.window; }
};
const Place PLACES[] = {
    {"BossSKillFrame", [] { bossBattle(WORLD_BOSS).ask(BOSS_ENTER); }, "ZHONGJIMOLONG", 5},
    {"MonAggressFrame", [] { bossBattle(MONSTER_SIEGE).ask(BOSS_ENTER); }, "MOWUGONGCHENG", 5},
    {"CryptolaliaConditionMainFrame", [] { bossBattle(SECRET_LAND).ask(BOSS_ENTER); }, "SECRETLAND", 5},
    {"LightTempleBottomFrame", &LightTemple::requestStart, "SHENDIAN", 5},
    {"FogForestMenuFrame", &FogForest::requestStart},
    {"AnswerQuestionFrame", [] { GetActivity<AnswerQuestion>().beginStart(); }, "DATI", 5},
    {"PuzzlePalaceMainFrame", &PuzzlePalace::sendMsgToStart, "PUZZLEPALACE", 5},
    {"CampWarFrame", [] { Send<C2G_ZHENXING_ENTER>({NVWANG}); }, "ZHENYING", 5},
    {"AbsoZoneHouseFrame", [] { GetActivity<AbsoZone>().orders.enter(); }, "DEADFIELD", 5},
    {"RuinZoneHouseFrame", [] { GetActivity<RuinZone>().orders.enter(); }},
    {"KnightHouseFrame", [] { GetActivity<KnightCopy>().orders.enter(); }},
    {"SkyTowerMapFrame", [] { Send<C2G_DAILY_ENTER_FLOOR>(); }},
    {"LeaveButtonFrame", &enterChaos, "", 0, nullptr, true},
    {"LegionPKChatFrame", [] { Send<C2G_CHANNEL_FIGHT>(); }},
    {"BraveTrialsMainFrame",
     [] {
       Send<C2G_DRAGON_QUEST_SELECT>({1});
       BraveTrialsSystemSystem::setInside(true);
     }},
    {"HorseRunMainFrame",
     [] {
       Send<C2G_RUNRUNRUN_ENTER_MATCH>({1, {1}});
     },
     "", 341'230, [] { Send<C2G_RUNRUNRUN_APPLY>(); }},
    {"LegionTroopsMenuFrame", [] { UnionPVE::sendMsgToEnterMix(1); }, "", 5, &UnionPVE::sendMsgToCreate},
    {"LegionWarfareMainFrame", [] { legionWar(false).sendMsgToEnterMap(); }, "", 337'900,
     [] { legionWar(false).sendMsgToApplyWar(); }},
    {"UnionWarActivityFrame", [] { allianceWar(false).ask(UnionWarAsk::Lobby); }, "", 166'800,
     [] { allianceWar(false).ask(UnionWarAsk::Apply); }},
    {"UnionWarMainFrame", [] { allianceWar(false).ask(UnionWarAsk::EnterMap); }, "", 170'400,
     [] { allianceWar(false).ask(UnionWarAsk::Apply); }},
};

constexpr int SOLD_AT_THE_MARKET = 40001;

// What comes between. He is still there afterwards, unless something calls him away, or it may have ended.
enum Leads { STAYS, CALLS, ENDS };
struct Way {
  using Step = std::variant<const char*, void (*)()>;  // as a story tells it, or what no story can
  const char* name;
  std::vector<Step> steps;
  Leads leads = STAYS;
  friend void PrintTo(const Way& way, std::ostream* out) { *out << way.name; }
};
const Way WAYS[] = {
    {"icon", {"open ItemBeiBaoFrame", "wait 4", "shown ItemBeiBaoFrame"}},
    {"letter", {"open FriendsFrame", "wait 1"}},
    {"market",
     {+[] { showHowToGet(SOLD_AT_THE_MARKET); }, "wait 0.5", "press FunTipsFrame/Market/go_btn", "wait 4",
      "shown GoodBuyFrame"}},
    {"news", {"notice \"Join the //1;4;sky tower// today\"", "wait 12", "press PublicNoticeFrame/content"}},
    {"battle", {"fight 1049", "wait 3", "fought"}},
    {"invitation", {"neighbour Hazel C2G_TEAM_INVITE {\"id\": $hero}", "wait 0.3", "press ConfirmFrame/ok"}},
    {"duel", {+[] { Send<C2G_CHANNEL_FIGHT>(); }, "wait 5"}},
    {"otherStay", {&FogForest::requestStart, "wait 1"}, CALLS},
    {"captain",
     {"neighbour Hazel C2G_TEAM_INVITE {\"id\": $hero}", "wait 0.3", "press ConfirmFrame/ok",
      "neighbour Hazel C2G_TEAM_SET_STATUS {\"teamState\": 1}", +[] { Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::READY}); },
      "wait 0.3", "neighbour Hazel C2G_DAILY_ENTER_FLOOR", "neighbour Hazel C2G_DAILY_FIGHT", "wait 4", &endBattle,
      "wait 9", +[] { Send<C2G_TEAM_LEAVE>(); }},
     CALLS},
    {"midnight", {"time 86400", "wait 2"}, ENDS},
    {"end", {"time 20000", "wait 2"}, ENDS},
    {"login", {"game"}, ENDS},
};

class StayTest : public testing::TestWithParam<std::tuple<Place, Way>> {
 protected:
  void inside(const std::function<void()>& act) { player_.engine.call("test", act); }
  void play(const char* line) { story::playLine(player_, line); }
  void play(void (*act)()) { inside(act); }

  void arriveAt(const Place& place) {
    for (const char* line : {"hero level 60", "passed 1096", "item 40008 9", "game", "developer"}) play(line);
    play("neighbour Hazel C2G_CHANNEL_SEND {\"channel\": 1, \"data\": \"@openfunc all\"}");
    if (place.signUp) inside(place.signUp);
    player_.wait(1);
    int seconds = place.seconds;
    if (*place.calendar) seconds += calendarRow(place.calendar).until(player_.realm.localTime());
    play(engine::format("time %d", seconds).c_str());
    player_.wait(1);
    inside(place.enter);
    player_.wait(5);
    home_.closeWindows();
  }

  void expectOneStay() {
    const std::string window = home_.stay();
    const auto& players = player_.realm.players;
    const auto self = std::ranges::find(players, story::Player::ACCOUNT, &realm::Session::name);
    EXPECT_EQ(!window.empty(), self != players.end() && realm::stayOf(**self))
        << "the realm knows it otherwise: " << window;
    for (const Place& place : PLACES)
      if (place.window != window) EXPECT_FALSE(player_.isShown(place.window)) << "beside " << window;
    EXPECT_TRUE(home_.isThere()) << (window.empty() ? "in the town" : "out of " + window);
  }

  const TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  const WayHome home_{player_};
};

// Whatever comes between, the hero is in one thing or in none, sees it, and finds the way out.
TEST_P(StayTest, NothingLocksTheHeroIn) {
  const auto& [place, way] = GetParam();
  arriveAt(place);
  ASSERT_EQ(home_.stay(), place.window);
  for (const Way::Step& step : way.steps) std::visit([this](auto each) { play(each); }, step);
  player_.wait(1);
  home_.closeWindows();
  expectOneStay();
  if (way.leads == STAYS || (way.leads == CALLS && place.holds)) EXPECT_EQ(home_.stay(), place.window);
}

INSTANTIATE_TEST_SUITE_P(All, StayTest, testing::Combine(testing::ValuesIn(PLACES), testing::ValuesIn(WAYS)),
                         [](const auto& test) {
                           return std::string(std::get<0>(test.param).window) + "_" + std::get<1>(test.param).name;
                         });

}  // namespace
