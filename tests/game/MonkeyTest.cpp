#include <gtest/gtest.h>

#include <set>
#include <string_view>

#include "engine/core/Format.h"
#include "engine/gui/Gui.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "tests/game/PlayedByChance.h"
#include "tests/game/WayHome.h"

namespace {

using engine::format, engine::Point;

constexpr int STEPS = 150;
constexpr unsigned GAMES = 12;
constexpr const char* TEXTS[] = {
    "Robin", "7", "99999999999999999999", "#redRed#rf", "//1;3;x//", "%s%n", "\u0e44\u0e17\u0e22 \u65c5\u9014", "<a"};

// Rooms that a player sees only when he is about to fight. Their way out leads out of that, so nobody opens them
// elsewhere.
const std::set<std::string_view> ROOMS{"CampWarFrame", "LegionVsFrame", "GlobalLegionVsFrame", "GlobalLadderHouseFrame",
                                       "WaitFightVideoFrame"};

// Plays without sense.
class Monkey : PlayedByChance {
 public:
  explicit Monkey(unsigned seed) : PlayedByChance(seed) {
    for (const auto& [name, wndClass] : WndsMap::all())
      if (wndClass.row.table != LOGIN_WNDS && !name.starts_with("Test") && !ROOMS.contains(name))
        windows_.push_back(name);
    for (const auto& [id, kind] : MessageKinds::all())
      if (kind.name.starts_with("G2C_")) messages_.push_back(kind.name);
    for (const char* line : {"hero level 70", "hero gold 50000", "game"}) act(line);
  }

  void step() {
    if (!upTo(49) && player_.isConnected()) return hearNews(anyMessage());
    act(think());
  }

  // A battle ends some day, a scene on the map by itself, and whoever is at the title begins anew.
  void findHome() {
    act("wait 3");
    player_.engine.call("test", [&] { closeOpened(); });
    if (!plays()) return;
    act("server G2C_FIGHT_RESULT {\"atOnce\": true}");  // also of a battle that the realm knows nothing of
    act("wait 60");
    const WayHome home(player_, [this](const std::string& line) { act(line); });
    for (int i = 0; i < 2; ++i) {  // the battle's end brings them back, or the way out of its result does
      player_.engine.call("test", [&] { closeOpened(); });
      home.closeWindows();
    }
    for (const char* choice : {"EquipPromoteFrame/cancel_btn", "EquipPromoteFrame/keep_btn",
                               "FairyRemakeFrame/cancel_btn", "FairyRemakeFrame/sure_btn"}) {
      if (!player_.isShown(choice)) continue;  // it waits until the player has chosen, and asks before the worse choice
      player_.press(choice);
      home.closeWindows();
    }
    if (asks([] { return IsInGlobalActvity(); })) {  // the way home is a question there
      act("back");
      act("press ConfirmFrame/ok");
      act("wait 3");
      home.closeWindows();
    }
    if (asks(&isAwaited)) {  // whoever is called says that he stays behind
      for (int i = 0; i < 2 && !player_.isShown("ConfirmFrame"); ++i) act("back");  // his team may be in front
      act("press ConfirmFrame/ok");
      act("wait 1");
      home.closeWindows();
    }
    if (!plays()) return;  // whoever does not wait in the queue is back at the title
    if (home.stay().find("Warfare") != std::string::npos) return;  // a tournament keeps whoever is still in it
    if (!home.isThere()) throw story::Failure("there is no way home from " + player_.window());
  }

 private:
  bool asks(bool (*question)()) {  // of the client
    bool answer = false;
    player_.engine.call("test", [&] { answer = question(); });
    return answer;
  }
  bool plays() {
    return player_.isConnected() &&
           asks([] { return PrecedureManager::getInstance().getCurrentPrecedureId() == PRECEDURE_GAME; });
  }
  bool fights() {
    return asks([] { return FightSystem::getInstance().isFight(); });
  }
  static bool isAwaited() {  // where a window asks him
    const TeamSystem& team = TeamSystem::getInstance();
    return (WngMrg::getInstance().isVisible("SkyTowerFrame") && team.isAwaited(ConfigTeamStatus::ACTIVITY_1)) ||
           (WngMrg::getInstance().isVisible("BrokenHistroyFrame") && team.isAwaited(ConfigTeamStatus::ACTIVITY_2));
  }

  std::string opening(const std::string& window) {
    if (!player_.isShown(window)) opened_.push_back(window);
    return "open " + window;
  }
  // The windows that it has opened by their names: nobody else comes to them like that.
  void closeOpened() {
    if (FightSystem::getInstance().isFight()) return;  // whose result may be such a window, and is closed by its player
    for (const std::string& name : opened_) {
      BaseWnd& window = *WngMrg::getInstance().getWindow(name);
      if (!window.info()->autoshow && !WngMrg::getInstance().belongsToStay(window)) window.hideWnd();
    }
  }

  std::string think() {
    const int mood = upTo(99);
    const Point at = aim();
    if (mood < 4 && !fights()) return opening(oneOf(windows_));
    if (mood < 8 && player_.isConnected()) return repeated(anyMessage());
    if (mood < 9 && player_.isConnected()) return "server gone";
    if (mood < 10) return format("time %d", upTo(100'000));
    if (mood < 11) return "game";  // from the start
    if (mood < 12) return "back";
    if (mood < 15) return format("write \"%s\"", oneOf(TEXTS));
    if (mood < 17 && plays()) return fights() ? "peace" : "fight 1001";
    if (mood < 26) return format("swipe %d %d %d %d", at.x, at.y, upTo(640), upTo(960));
    if (mood < 35) return format("wait %d", upTo(5));
    return format("tap %d %d", at.x, at.y);
  }

  // At the title screen nobody is told that he is in the game.
  std::string anyMessage() {
    std::string message = oneOf(messages_);
    return message == "G2C_ENTER_GAME" && !plays() ? "G2C_ANSWERED" : message;
  }
  // What the server has said last of that kind.
  static engine::Value lastOf(const std::string& message) {
    return MessageFactory::getInstance().getMessage(message)->fields();
  }
  static std::string repeated(const std::string& message) {
    return "server " + message + " " + writeJson(lastOf(message));
  }
  void hearNews(const std::string& message) {
    engine::Value fields = lastOf(message);
    const auto numbers = numbersIn(fields);
    if (!numbers.empty()) *oneOf(numbers) = oneOf(STRANGE);
    hearStrange(message, fields);
  }

  // Mostly at something that takes a touch.
  Point aim() {
    const auto targets = upTo(9) ? player_.inReach() : std::vector<story::Player::Target>();
    return targets.empty() ? Point{float(upTo(639)), float(upTo(959))} : oneOf(targets).at;
  }

  std::vector<std::string> windows_, messages_, opened_;
};

TEST(Monkey, BreaksNothing) {
  playGames(GAMES, [](unsigned seed) {
    Monkey monkey(seed);
    for (int i = 0; i < STEPS; ++i) monkey.step();
    monkey.findHome();
  });
}

}  // namespace
