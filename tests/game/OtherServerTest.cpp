#include <gtest/gtest.h>

#include <regex>

#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/scene/InputLock.h"
#include "game/logic/ui/WngMrg.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

const std::string STORIES = engine::dataFolder() + "../tests/stories/";

using Texts = std::map<std::string, std::string>;

// These windows show what others begin, and nobody can ask for that; or what the menu before them has asked.
const std::set<std::string> NEWS{"BreakOutEventSelectorFrame", "ChatInChannelFrame",        "EventPlayerFrame",
                                 "ElemGemAttributeFrame",      "ElemGemResolveFrame",       "LegionPKChatFrame",
                                 "LegionWarfareChampionFrame", "NationWarResExchangeFrame", "OutModel_LegionScroeFrame",
                                 "SouMateSkillFrame"};

std::vector<std::string> windowsOfTheGame() {
  std::vector<std::string> names;
  for (const auto& [name, wndClass] : WndsMap::all())
    if (!name.starts_with("Test") && wndClass.row.table != LOGIN_WNDS) names.push_back(name);
  return names;
}

// A server that somebody else has written: it only answers, and may not know what is marked as ours.
struct OtherServer : testing::TestWithParam<std::string> {
  static void SetUpTestSuite() {
    folder = std::make_unique<TestFolder>();
    player = std::make_unique<story::Player>(engine::dataFolder(), folder->path);
  }
  static void TearDownTestSuite() {
    player.reset();
    folder.reset();
  }

  // Gives what can be read in the window, but for red dots, which are news, too, and the time that passes.
  Texts open(bool isTerse, bool knowsOurs = true) {
    player->isTerse = isTerse;
    player->knowsOurs = knowsOurs;
    player->account() = {};
    player->realm.random = {};
    player->engine.random = std::mt19937{7};
    player->errors.clear();
    story::openWindow(*player, GetParam(), STORIES);
    player->wait(1.5);
    Texts texts = player->read(GetParam());
    std::erase_if(texts, [](const auto& control) {
      return control.first.ends_with("/btnTips") || std::regex_search(control.second, CLOCK);
    });
    return texts;
  }
  // A battle goes on with what the server tells of it.
  static bool isKept() {
    bool isKept = false;
    player->engine.call("test", [&] {
      isKept = !FightSystem::getInstance().isFight() && (isInputLocked() || player->isShown("MsgWaitingFrame"));
    });
    return isKept;
  }

  // What the player has asked since he did something, though this server does not know it.
  static size_t askedInVain() {
    return size_t(std::ranges::count_if(player->sent, [](const auto& sent) {
      return std::ranges::any_of(MessageKinds::all(), [&](const auto& kind) {
        return kind.second.name == sent.name && kind.second.make(kind.first)->isOurs();
      });
    }));
  }

  static inline const std::regex CLOCK{"[0-9]:[0-9]{2}"};
  static inline std::unique_ptr<TestFolder> folder;
  static inline std::unique_ptr<story::Player> player;
};

TEST_P(OtherServer, IsAskedForAllThatAWindowShows) {
  if (NEWS.contains(GetParam())) return;
  const Texts usual = open(false), answered = open(true);
  if (usual == answered) return;
  const Texts again = open(false);
  for (const auto& [control, text] : usual)
    if (const auto same = again.find(control); same != again.end() && same->second == text) {
      const auto found = answered.find(control);
      EXPECT_EQ(found == answered.end() ? "nothing" : found->second, text) << control;
    }
}

// Whatever is pressed there: a server that does not know what is asked keeps nobody, and is not asked for ever.
TEST_P(OtherServer, MayKnowNothingOfOurs) {
  if (GetParam() == "MsgWaitingFrame") return;
  constexpr size_t PRESSED = 12;
  try {
    open(true, false);
  } catch (const story::Failure&) {  // there may be nothing to show
  }
  if (const size_t asked = askedInVain(); asked && asked == player->sent.size()) {
    player->sent.clear();
    player->wait(7);
    EXPECT_EQ(askedInVain(), 0u) << "it asks again and again";
  }
  std::vector<std::string> pressed;
  const auto targets = player->inReach();
  for (const auto& [name, control, at] : targets)
    if (name.starts_with(GetParam() + "/") && pressed.size() < PRESSED) {
      pressed.push_back(name);
      player->tap(at);
      player->wait(0.2);
      player->tap(at);
    }
  player->wait(2);
  EXPECT_FALSE(isKept()) << testing::PrintToString(pressed);
}

INSTANTIATE_TEST_SUITE_P(All, OtherServer, testing::ValuesIn(windowsOfTheGame()),
                         [](const auto& window) { return window.param; });

// Doors, orders and purchases, on slow lines too: whoever taps again pays once there, too.
struct OtherServerStories : testing::TestWithParam<std::string> {};

TEST_P(OtherServerStories, EndWell) {
  const TestFolder folder;
  const auto prepare = [](story::Player& player) { player.knowsOurs = false; };
  const auto ending = story::playStory(STORIES + GetParam() + ".story", engine::dataFolder(), folder.path, prepare);
  EXPECT_EQ(ending.failure, "");
}

INSTANTIATE_TEST_SUITE_P(All, OtherServerStories,
                         testing::Values("arenaSlow", "combinedSlow", "dragon", "emptyLists", "enterInTunnel",
                                         "forgotten", "freeDrawSlow", "ladderBuyFive", "ladderSlow", "ladderSpent",
                                         "legionWarOfServersSlow", "lineupSlow", "luckHasty", "market", "nationDoor",
                                         "orders", "ruinZoneSlow", "skyTowerSlow", "slowDragon", "slowSpirit",
                                         "slowTaps", "slowWorkshop", "tapsOnAndOn", "teamSkill", "tunnel",
                                         "wheelBoardsSlow"),
                         [](const auto& story) { return story.param; });

}  // namespace
