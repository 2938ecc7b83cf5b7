/*
 * Drives the chat's item picker, its insert panel and the duels that are offered through the chat.
 * The item tests hand messages straight to the item and pet systems, open the windows on the test
 * engine and judge by the widgets that show. DuelTest sends a player's messages to a realm and
 * judges by the latest answer of a type, or by its never having been heard. Nothing moves by
 * itself: the engine goes on with engine.pass(), the realm with wait().
 */
#include <algorithm>
#include <set>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Chat/ChatInsertFrame.h"
#include "game/logic/ui/Chat/ItemSelectPages.h"
#include "game/net/Chat.h"
#include "game/net/Duel.h"
#include "game/net/Fight.h"
#include "game/net/Item.h"
#include "realm/people/People.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/TestGame.h"

namespace {

constexpr int NECTAR = 40125, THREAD = 60021;

struct ItemSelectTest : testing::Test, TestGame {
  Own<ItemSelectPage> open(SelectPageKind kind) {
    auto page = make<ItemSelectPage>(engine.gui.root(), std::move(kind), Handler<const ChatLink&>());
    page->showWnd();
    return page;
  }
  // Gives the numbers of the visible rows in the order of the scroll's children, so "row12"
  // becomes 12. Children with other names are passed over; what follows "row" must be a number, or
  // std::stoi throws.
  std::vector<int> visible(const std::string& page) const {
    std::vector<int> cells;
    for (const auto& row : dynamic_cast<Scroll&>(at(page + "/Scroll")).content().children())
      if (row->isVisible() && row->name().starts_with("row")) cells.push_back(std::stoi(row->name().substr(3)));
    return cells;
  }
};

TEST_F(ItemSelectTest, BoundGoodsStandBehindTheSameOnesThatAreFree) {
  // The free one arrives second, so the order of arrival alone would put id 1 in front.
  ItemSystem::getInstance().receive({.changed = {{.id = 1, .entry = NECTAR, .statue = 1}, {.id = 2, .entry = NECTAR}}});
  const auto goods = itemDaoJuFrame().gather(0);
  ASSERT_EQ(goods.size(), 2u);
  EXPECT_EQ(goods[0].second, 2);
}

TEST_F(ItemSelectTest, MaterialsComeInFromTheEndOfEachLine) {
  G2C_ITEMS six;
  for (int id = 1; id <= 6; ++id) six.changed.push_back({.id = id, .entry = THREAD});
  ItemSystem::getInstance().receive(six);
  const auto page = open(itemSuCaiFrame());
  std::vector<std::vector<int>> steps{visible("sucai_wnd")};
  // The first picture is taken before any time passes, the other five 0.05 seconds apart. Four
  // rows make a line: it fills from 4 down to 1, and only then does the second line begin, with 6
  // before 5.
  while (steps.size() < 6) {
    engine.pass(0.05);
    steps.push_back(visible("sucai_wnd"));
  }
  EXPECT_EQ(steps,
            (std::vector<std::vector<int>>{{4}, {3, 4}, {2, 3, 4}, {1, 2, 3, 4}, {1, 2, 3, 4, 6}, {1, 2, 3, 4, 5, 6}}));
}

TEST_F(ItemSelectTest, TheInsertPanelFillsALineUpToItsLimits) {
  PetSystem::getInstance().receive({{.entry = 101}});
  auto& line = engine.gui.root().add<Edit>("line");
  showChatInsertFrame(line);
  tapOn("ChatInsertFrame/miniFrame_biaoqing/biaoqing_animbox_12");
  EXPECT_EQ(line.text(), "#12");
  tapOn("ChatInsertFrame/opt_chongwu");
  // One tap more than the ten links that fit. Each link has a sign at both ends, so twenty signs
  // mean that the eleventh was refused.
  for (int i = 0; i < 11; ++i) tapOn("ChatInsertFrame/miniFrame_chongwu/row1/insert");
  const std::string text = line.text();
  EXPECT_EQ(std::ranges::count(text, Edit::LINK_SIGN), 2 * 10);
  // "#12" takes places 0 to 2 and the opening sign place 3, so the link's body runs from 4 to the
  // next sign.
  EXPECT_TRUE(ChatLink::read(text.substr(4, text.find(Edit::LINK_SIGN, 4) - 4)));
}

struct DuelTest : testing::Test, Player {
  DuelTest() {
    realm.now = [this] { return now; };
    wait(1);
  }
  // Goes second by second, the clock before the beat, so that the realm misses no moment at which
  // something is due.
  void wait(int seconds) {
    while (seconds-- > 0) {
      ++now;
      realm.beat();
    }
  }
  LegionPkInfo duel() { return last<G2C_CHANNEL_FIGHT_INFO>().info; }
  int64_t now = 1000;
};

TEST_F(DuelTest, OnlyAChallengeThatStandsCanBeTakenUp) {
  send(C2G_CHANNEL_FIGHT_LINK_YES{.playerId = 900001});
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_CHANNEL_FIGHT_INFO>));
  wait(600);
  const ChatLine challenge = last<G2C_CHANNEL_MSG>().packet;
  ASSERT_TRUE(challenge.legionPK);
  send(C2G_CHANNEL_FIGHT_LINK_YES{.playerId = challenge.roleId});
  EXPECT_EQ(duel().otherInfo.id, challenge.roleId);
  EXPECT_EQ(duel().myInfo.id, realm::heroId(*session));
  send(C2G_CHANNEL_RECARD_SEND{FACTION});  // what nobody else can take up is not for those who come later
  EXPECT_EQ(std::ranges::count(last<G2C_CHANNEL_RECARD>().lines, true, &ChatLine::legionPK), 0);
}

TEST_F(DuelTest, NotAlwaysTheSameOneTakesAChallengeUp) {
  std::set<int64_t> opponents;
  for (int call = 0; call < 12; ++call) {
    send(C2G_CHANNEL_FIGHT{});
    wait(10);
    opponents.insert(duel().otherInfo.id);
    // Declining clears the duel, so that the next call has to find an opponent anew.
    send(C2G_CHANNEL_FIGHT_LINK_NO{});
  }
  EXPECT_GT(opponents.size(), 1u);
  EXPECT_LE(opponents.size(), 3u) << "they are his equals";
}

TEST_F(DuelTest, NobodyFightsWhoIsNotReady) {
  send(C2G_CHANNEL_FIGHT{});
  wait(15);
  EXPECT_TRUE(duel().otherInfo.ready);
  send(C2G_CHANNEL_FIGHT_READY{});
  EXPECT_TRUE(duel().myInfo.ready);
  // Both are ready by now, and he withdraws before the fight begins. The thirty seconds after it
  // show that no start was left pending.
  wait(2);
  send(C2G_CHANNEL_FIGHT_LINK_NO{});
  EXPECT_EQ(duel().myInfo.id, 0);
  wait(30);
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_FIGHT_BEGIN>));
  send(C2G_CHANNEL_FIGHT{});
  // This time he never says that he is ready, and the duel goes away without his declining it.
  wait(120);
  EXPECT_EQ(duel().myInfo.id, 0);
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_FIGHT_BEGIN>));
}

}  // namespace
