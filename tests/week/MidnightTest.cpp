#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include "engine/files/DataFolder.h"
#include "game/logic/activity/Instances.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Deal.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Mentor.h"
#include "game/net/NationMap.h"
#include "realm/festival/Festivals.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/ChaosWorld.h"
#include "rules/HomePage.h"
#include "rules/NationMap.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/week/Anew.h"
#include "tests/week/Explorer.h"

namespace {

const std::string STORIES = engine::dataFolder() + "../tests/stories/";
constexpr int64_t HOUR = 3600, MIDNIGHT = (story::Player::START / 86400 + 1) * 86400;
constexpr int64_t MONDAY = MIDNIGHT + (11 - MIDNIGHT / 86400 % 7) % 7 * 86400;  // the first day of all was a Thursday

// These windows stay where the player reads, or shuffle, or show what a story has told them.
const std::set<std::string> KEEP_THEIR_PAGE{"BTNPCDialogueFrame", "LoginAwardFrame", "NewsFrame",
                                            "PlayerReturnRewardFrame", "SevenDayAimFrame"};

// These show what they have asked for at their opening, or some minutes ago. The chat opens where the hero was
// challenged.
const std::set<std::string> ASK_ONCE{
    "ActivityLottoFrame",    "AllActivityFrame",           "ChatInChannelFrame", "KillRankListFrame",
    "LegionPangaeaDPSFrame", "LegionPangaeaRankFrame",     "LuckyCatFrame",      "MyRelicFrame",
    "MonAggressRankFrame",   "NationWarPlatformInfoFrame", "NationWarRankFrame", "NationWarBuildInfoFrame",
    "RechargeMissionFrame"};

using Texts = std::map<std::string, std::string>;

class Midnight : public testing::Test {
 protected:
  Texts read(const std::string& window) { return readStill(player_, window); }

  Texts openAnew(const std::string& window) {
    try {
      story::openWindow(player_, window, STORIES, true);
    } catch (const story::Failure&) {  // what it shows is used up
    }
    player_.wait(1);
    return read(window);
  }

  void closeAll() {
    player_.engine.call("test", [] {
      WngMrg::getInstance().hideOtherWndExceptKeyWnd("");
      FightSystem::getInstance().forceEndFight();
    });
    player_.wait(0.5);
  }

  void loginAt(int64_t moment) {
    player_.engine.clock.stop(moment);
    player_.account() = {};
    player_.account().load(evening_);
    player_.startGame();
  }

  static std::vector<std::string> windows() {
    std::vector<std::string> names;
    for (const auto& [name, wndClass] : WndsMap::all())
      if (!name.starts_with("Test") && wndClass.row.table != LOGIN_WNDS && !KEEP_THEIR_PAGE.contains(name))
        names.push_back(name);
    return names;
  }

  std::map<std::string, Texts> lookEverywhereAt(int64_t moment) {
    loginAt(moment);
    std::vector<std::string> names = windows();
    std::ranges::stable_partition(names, [](const std::string& window) {  // a story may change what other windows show
      return !std::filesystem::exists(STORIES + "open/" + window + ".story");
    });
    std::map<std::string, Texts> all;
    for (const std::string& window : names) {
      all[window] = openAnew(window);
      closeAll();
    }
    return all;
  }

  // An explorer tries everything, and ends next to nothing. So whoever adds a limit of the day uses it up here: a limit
  // that is missing goes unseen.
  void useUpTheDay() {
    constexpr int SOUL = 51001, A_DAY = 10, PRICE = 3000;
    using moves = NationMapRules;
    player_.account().part<realm::Bag>().earn(COINS, A_DAY * PRICE);
    player_.account().part<realm::Bag>().earn(DIAMONDS, moves::buyLimit * moves::price);
    player_.engine.call("test", [] { Send<C2G_ITEM_TRADE_SALE>({SOUL, A_DAY}); });
    player_.wait(0.5);
    for (int move = 0; move < moves::buyLimit; ++move) {
      player_.engine.call("test", [] { Send<C2G_GUOZHAN_BUY_POINT>(); });
      player_.wait(0.5);
    }
    for (const char* window : {"TimeBoxEquipLottoFrame", "HomePage"}) {  // the explorer may not have come there
      openAnew(window);
      closeAll();
    }
    evening_ = player_.account().save();
    const auto set = [this](const char* part, const char* field, int value) {
      ASSERT_TRUE(evening_[part][field].isNumber()) << part << " has no " << field;
      evening_.names()[part].names()[field] = value;
    };
    set("arenaOfHero", "times", 0);
    set("league", "left", 0);
    set("chaosWheel", "turns", configRobber::draws);
    set("homeGifts", "count", HOME_GIFTS);
    ASSERT_EQ(evening_["nationDay"]["bought"].whole(), moves::buyLimit);
  }

  void stay(int64_t seconds, int64_t last = 4) {
    constexpr int64_t BEAT = realm::LATEST_BEAT - 1;
    for (int64_t left = seconds - last; left > 0; left -= BEAT) {
      player_.skip(double(BEAT));
      player_.realm.beat();
    }
    player_.wait(double(last));
  }

  // What a window says after so many seconds otherwise than to whoever comes to the game a moment later.
  std::string staleAfter(int64_t seconds, int64_t begin, const std::string& window, int64_t last = 4) {
    loginAt(begin);
    openAnew(window);
    stay(seconds, last);
    const Texts open = read(window);
    player_.startGame();
    const Texts anew = openAnew(window);
    std::string stale;
    if (open.empty() || anew.empty()) return stale;  // it has closed itself
    for (const auto& [control, text] : open)
      if (const auto there = anew.find(control); there == anew.end() || there->second != text)
        stale += control + " says \"" + text + "\"\n";
    return stale;
  }

  void expectAllKeepUp(int64_t midnight) {
    player_.engine.clock.stop(midnight - 12 * HOUR);
    constexpr int A_FULL_DAY = 2000;  // presses
    Explorer explorer(player_);
    explorer.beginWithEverything();
    explorer.explore(A_FULL_DAY);
    useUpTheDay();

    const auto today = lookEverywhereAt(midnight - HOUR), tomorrow = lookEverywhereAt(midnight + HOUR);
    for (const auto& [window, texts] : today) {
      if (texts == tomorrow.at(window)) continue;  // no day matters there
      const std::string stale = staleAfter(4, midnight - 3, window);
      // A window that is stale at other hours, too, shows what others do, and not a day that has begun.
      const bool isMidnightsWork = !stale.empty() && staleAfter(4, midnight - HOUR - 3, window).empty() &&
                                   staleAfter(4, midnight, window).empty();
      if (isMidnightsWork) ADD_FAILURE() << stale;
    }
  }

  const TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  engine::Value evening_;  // the account at the end of a full day
};

// A new day shows at once, on the screen that is open. So does a new week.
TEST_F(Midnight, EachWindowKeepsUp) { expectAllKeepUp(MIDNIGHT); }
TEST_F(Midnight, EachWindowKeepsUpAsAWeekBegins) { expectAllKeepUp(MONDAY); }

// Whoever plays on through a day and a night sees the red dots that somebody sees who comes just then.
TEST_F(Midnight, EachDotKeepsUp) {
  constexpr int64_t TEACHER = 900023, NOON = MIDNIGHT - 12 * HOUR;
  constexpr int GROWN_UP = 100;
  const auto send = [this](const auto& message) {
    player_.engine.call("test", [&] { Send(message); });
    player_.wait(5);
  };
  const auto dots = [this] {
    std::set<std::string> keys;
    player_.wait(1);
    player_.engine.call("test", [&] {
      for (const auto& [key, waits] : Waits::all())
        if (waits()) keys.insert(key);
    });
    return keys;
  };
  player_.engine.clock.stop(NOON);
  player_.startGame();
  send(C2G_TEACHER_CANBESTUDENT{});
  send(C2G_TEACHER_ASK{TEACHER});
  send(C2G_TEACHER_MOLEST{TEACHER});
  player_.account().part<realm::Hero>().level = GROWN_UP;
  evening_ = player_.account().save();
  loginAt(NOON);
  player_.wait(2);
  player_.engine.call("test", [] {
    GetActivity<RuinZone>().look();
    GetActivity<KnightCopy>().look();
  });

  std::set<std::string> changed;
  std::set<std::string> before = dots();
  for (int64_t time = NOON + HOUR / 2; time < NOON + 24 * HOUR; time += HOUR) {
    loginAt(time);
    stay(HOUR);
    const std::set<std::string> now = dots();
    evening_ = player_.account().save();
    loginAt(time + HOUR);
    EXPECT_EQ(now, dots()) << "after " << (time - NOON) / HOUR << " hours";
    std::ranges::set_symmetric_difference(before, now, std::inserter(changed, changed.end()));
    before = now;
  }
  for (const char* key : {"teacherGreeting", "legion_dungeon"}) EXPECT_TRUE(changed.contains(key)) << key;
  for (const char* key : {"dead_fieldWeek", "knightsWeek"}) EXPECT_FALSE(before.contains(key)) << key;
}

// The windows are tried in parts, for it takes long.
constexpr int PARTS = 8;
class Meanwhile : public Midnight, public testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(All, Meanwhile, testing::Range(0, PARTS));

// What others do meanwhile shows on an open window, too. Figures that move all the time differ now and then, and so do
// windows that are never the same: what stands still differs whenever it is left open for long.
TEST_P(Meanwhile, EachWindowFollowsOthers) {
  constexpr int64_t EVENING = MIDNIGHT - 2 * HOUR;
  constexpr int64_t LONG = 20 * 60, MOMENT = 4, PATIENCE = 11;  // some ask every ten seconds
  player_.engine.clock.stop(EVENING);
  Explorer(player_).beginWithEverything();
  evening_ = player_.account().save();
  const std::vector<std::string> all = windows();
  for (size_t i = size_t(GetParam()); i < all.size(); i += PARTS) {
    if (ASK_ONCE.contains(all[i])) continue;
    const std::string stale = staleAfter(LONG, EVENING, all[i]);
    const bool isOthersWork = !stale.empty() && !staleAfter(LONG + 17, EVENING, all[i], PATIENCE).empty() &&
                              staleAfter(MOMENT, EVENING, all[i]).empty();
    if (isOthersWork) ADD_FAILURE() << stale;
  }
}

}  // namespace
