#include <gtest/gtest.h>

#include <sstream>

#include "engine/files/DataFolder.h"
#include "game/logic/ui/WngMrg.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "story/Story.h"
#include "tests/Branch.h"
#include "tests/TestFolder.h"
#include "tests/week/Anew.h"
#include "tests/week/Explorer.h"

namespace {

const std::string STORIES = engine::dataFolder() + "../tests/stories/";

// These windows show what they have asked for at their opening.
const std::set<std::string> ASK_ONCE{"NationWarFightQueueInfoFrame", "OutModel_LegionRankFrame"};

// The windows are tried in parts, for it takes long.
constexpr int PARTS = 8;
class Gains : public testing::TestWithParam<int> {
 protected:
  // The hero gains levels, diamonds bought, stages, money and things, all at once.
  void gain() {
    constexpr int VIP = 12, STAGE = 1096, FIRST_THING = 10000, MANY = 50;
    realm::Session& session = *realm::sessionOf(player_.realm, player_.accountName);
    session.part<realm::Hero>().level = TOP_LEVEL;
    session.part<realm::Hero>().VIP_level = VIP;
    session.part<realm::Lineups>().comeTo(STAGE);
    session.send(session.part<realm::Lineups>().record());
    std::vector<Prize> all{{COINS, 9000000}, {DIAMONDS, 90000}, {STAMINA, 500}, {POWDER, 9000}};
    for (const auto& [entry, item] : realm::itemTemplates())
      if (entry > FIRST_THING && item.type != ITEM_TYPE_CURRENCY && !item.isEquip()) all.push_back({entry, MANY});
    realm::award(session, all);
    realm::sendHero(session);
    player_.wait(3);
  }

  // What the window says though it is no longer true, by control.
  std::map<std::string, std::string> falseIn(const std::string& window, bool gains) {
    std::istringstream told(branch([&] {
      try {
        story::openWindow(player_, window, STORIES, true);
      } catch (const story::Failure&) {  // it is not open to him yet
      }
      if (gains) gain();
      std::string lines;
      for (const std::string& line : falseTexts(player_)) lines += line + "\n";
      if (!lines.empty()) throw story::Failure(lines);
    }));
    std::map<std::string, std::string> lines;
    for (std::string line; std::getline(told, line);)
      if (!line.empty()) lines[line.substr(0, line.find(" says "))] = line;
    return lines;
  }

  const TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
};
INSTANTIATE_TEST_SUITE_P(All, Gains, testing::Range(0, PARTS));

// What comes while a window is open shows there at once, and opens what it should. What is false even without it, a
// story has told.
TEST_P(Gains, EachWindowShowsThem) {
  std::vector<std::string> names;
  for (const auto& [name, wndClass] : WndsMap::all())
    if (!name.starts_with("Test") && wndClass.row.table != LOGIN_WNDS && !ASK_ONCE.contains(name))
      names.push_back(name);
  Explorer(player_).beginAt(40, 0, 1060);
  for (size_t i = size_t(GetParam()); i < names.size(); i += PARTS) {
    const auto stale = falseIn(names[i], true);
    const auto before = stale.empty() ? stale : falseIn(names[i], false);
    for (const auto& [control, line] : stale)
      if (!before.contains(control)) ADD_FAILURE() << names[i] << ": " << line;
  }
}

}  // namespace
