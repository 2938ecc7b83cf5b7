#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "engine/files/DataFolder.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "realm/item/Bag.h"
#include "rules/Calendar.h"
#include "rules/Festival.h"
#include "rules/SpecialItems.h"
#include "rules/Tables.h"
#include "tests/TestFolder.h"
#include "tests/week/Explorer.h"

namespace {

// A copy of the program is dear under the sanitizers, and the explorers make thousands.
#if defined(__SANITIZE_ADDRESS__)
constexpr bool COPIES_ARE_CHEAP = false;
#elif defined(__has_feature)
constexpr bool COPIES_ARE_CHEAP = !__has_feature(address_sanitizer);
#else
constexpr bool COPIES_ARE_CHEAP = true;
#endif

// No screen leads to these: they serve callers to come, more servers than one, or a player who has just updated.
const std::set<std::string> NOT_OFFERED{
    "ComboBoxFrame",           "EquipReplaceAttributeFrame", "FightTeamPopFrame",         "FriendTaskFrame",
    "GemGongMingPreviewFrame", "LoginServerSpecFrame",       "NationWarLegionPointFrame", "NationWarPlayerInfoFrame",
    "NationWarPointInfoFrame", "ResolveSureFrame",           "UpdateNoticeFrame"};

// What a story comes to without opening it by its name.
void readStory(const std::filesystem::path& file, std::set<std::string>& windows) {
  std::ifstream lines(file);
  const std::string opens = file.parent_path().filename() == "open" ? file.stem().string() : "";
  std::set<std::string> opened;
  for (std::string line; std::getline(lines, line);) {
    std::istringstream words(line);
    std::string word, control;
    words >> word >> control;
    std::erase(control, '"');
    const std::string window = control.substr(0, control.find('/'));
    if (word == "open") opened.insert(window);
    if (!opened.contains(window)) windows.insert(window);
  }
  if (!opened.contains(opens)) windows.insert(opens);
}

class Reach : public testing::Test {
 protected:
  void explore() {
    Explorer explorer(player_);
    explorer.looksTwice = COPIES_ARE_CHEAP;
    explorer.explore();
    EXPECT_EQ(explorer.deadEnds, "");
    windows_.merge(explorer.windows);
  }

  const TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  std::set<std::string> windows_;
};

// Three players press whatever they see: one who is new, one to whom half of it is open, and one who has everything. A
// window that none of them finds wants a story that shows the way, or a way.
TEST_F(Reach, APlayerFindsEveryWindow) {
  player_.startGame(false);
  player_.type("LoginRoleSpecFrame/name", "Wren");
  player_.press("LoginRoleSpecFrame/create");
  player_.wait(0.5);
  player_.press("LoginRoleListFrame/enter");
  player_.wait(0.5);
  explore();

  Explorer(player_).beginAt(55, 0, 1060);
  explore();
  Explorer(player_).beginWithEverything();
  explore();

  for (const auto& entry : std::filesystem::recursive_directory_iterator(engine::dataFolder() + "../tests/stories"))
    if (entry.path().extension() == ".story") readStory(entry.path(), windows_);
  for (const std::string& name : std::set(windows_)) windows_.insert("Global" + name);  // the same buttons lead there
  for (const auto& [name, wndClass] : WndsMap::all())
    if (!name.starts_with("Test") && !NOT_OFFERED.contains(name)) EXPECT_TRUE(windows_.contains(name)) << name;
}

// Whoever has spent all his money reads at each button what he is short of.
TEST_F(Reach, ThePoorReadWhatTheyLack) {
  Explorer explorer(player_);
  explorer.buysDiamonds = false;
  explorer.beginAt(55, 0, 1060);
  auto& bag = player_.account().part<realm::Bag>();
  for (const int currency : {DIAMONDS, COINS}) bag.earn(currency, -bag.money(currency));
  player_.startGame();
  explorer.explore();
  EXPECT_EQ(explorer.deadEnds, "");
}

// A hero of some evenings looks at all that the calendar shows, whether it is open to him or not.
TEST_F(Reach, NoDoorOfTheCalendarOnlyLooksOpen) {
  Explorer explorer(player_);
  explorer.beginAt(20, 0, 1040);
  for (const CalendarRow& row : tableRows<CalendarRow>("Activity/calendar.csv")) {
    if (row.window.empty()) continue;
    player_.engine.call("test", [&] {
      WngMrg::getInstance().hideOtherWndExceptKeyWnd("");
      if (!showActivityFrame(row.window)) openWindow(row.window);
    });
    player_.wait(1);
    explorer.tryEach();
  }
  EXPECT_EQ(explorer.deadEnds, "");
}

// What is grey there for what he lacks shows that in red.
TEST_F(Reach, NoDoorOfAFestivalOnlyLooksOpen) {
  constexpr std::pair<const char*, const char*> FESTIVALS[] = {{"springFestival", "SpringFestivalFrame"},
                                                               {"springFestival", "SprFesWishGiftFrame"},
                                                               {"spring", "ChunFenFrame"},
                                                               {"children", "TWChildrenDayFrame"},
                                                               {"nationalDay", "NationalDayFrame"},
                                                               {"midAutumn", "MidAutumnFestivalFrame"},
                                                               {"halloween", "HalloweenFrame"},
                                                               {"singlesDay", "LonelyDayFrame"},
                                                               {"christmas", "ChristmasDayFrame"},
                                                               {"newYear", "NewYearDayFrame"}};
  constexpr int64_t DAY = 86400, EVENING = 20 * 3600;
  for (const auto& [key, window] : FESTIVALS) {
    const auto now = int64_t(player_.engine.clock.calendarSeconds());
    int64_t evening = now / DAY * DAY + EVENING;
    while (!festivalAt(key, evening, 0)) evening += DAY;
    player_.skip(double(evening - now));
    Explorer explorer(player_);
    explorer.beginAt(55, 0, 1060);
    player_.wait(1);
    player_.engine.call("test", [&, name = window] { openWindow(name); });
    player_.wait(1);
    EXPECT_TRUE(player_.isShown(window)) << window;
    explorer.tryEach();
    EXPECT_EQ(explorer.deadEnds, "") << window;
  }
}

}  // namespace
