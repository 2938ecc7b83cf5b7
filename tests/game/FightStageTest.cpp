/*
 * Lets a battle run on the client's stage and checks from its moments that a player can follow the
 * picture. An observer takes hold of each figure as its fighter enters, compares places on the
 * screen as later moments are heard, and forgets whoever falls. One test lets the battle go on for
 * a while, the other breaks it off while somebody is away from his place.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/files/DataFolder.h"
#include "engine/stage/Stage.h"
#include "game/logic/fight/FightShow.h"
#include "game/logic/fight/FightSystem.h"
#include "rules/battle/Muster.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

constexpr float NEARLY = 5;

// Sees a battle as its player does: who stands where, and on whom a number comes up.
struct Onlooker : Object {
  struct Seen {
    Ref<Control> body;  // around his figure
    Point home;
    Point at() const { return body->toScreen({body->w() / 2, body->h()}); }
    bool isHome() const { return std::hypot(at().x - home.x, at().y - home.y) < NEARLY; }
  };
  std::map<int, Seen> fighters;
  BattleEvent cast;
  int blows = 0, numbers = 0;

  Onlooker() { RegisterEvent(COMBAT_MOMENT, &Onlooker::hear, this); }

  void hear(const FightMoment& moment) {
    const BattleEvent& event = moment.event;
    if (event.what == BattleMoment::Enter) {
      // The figure is found as the newest child of the stage's view, so it must be looked up
      // before anything else is added there. Its home can be measured only once the body is set.
      Seen& seen = fighters[event.target] = {Engine::current().stage.view().children().back().get()};
      seen.home = seen.at();
    } else if (event.what == BattleMoment::Fall) {
      fighters.erase(event.target);
    } else if (event.what == BattleMoment::Cast) {
      cast = event;
    } else if (cast.actor && event.time == cast.time + cast.left) {
      // A cast at time 100 with 30 left is checked at the first moment of time 130 that gets to
      // this branch. The exchange empties the actor, so further moments of the same time don't
      // count the blow again.
      expectToStandOut(std::exchange(cast.actor, 0));
    }
    if (event.what == BattleMoment::Hurt) expectNumberOn(event.target);
  }

  void expectAllHome(int but = 0) const {
    for (const auto& [id, seen] : fighters)
      if (id != but) EXPECT_TRUE(seen.isHome()) << id << " is out at " << seen.at().x;
  }

  // None of his own side stands as near to the enemy as he does, and none of the others in front of him.
  void expectToStandOut(int actor) {
    constexpr float APART = 50, ROW = 60;
    if (!fighters.contains(actor)) return;
    ++blows;
    expectAllHome(actor);
    const fightSide side = GetFightActor(actor)->getSide();
    const Point place = fighters[actor].at();
    for (const auto& [id, seen] : fighters) {
      const Point other = seen.at();
      if (id == actor) continue;
      // The sign turns the axis for the right side, whose enemy stands at smaller x: an actor at
      // 300 with a mate at 400 gives (300 - 400) * -1 = 100, which is more than APART.
      if (GetFightActor(id)->getSide() == side)
        EXPECT_GT((place.x - other.x) * (side == FIGHT_LEFT ? 1 : -1), APART) << actor << " acts behind " << id;
      else if (std::abs(place.y - other.y) < ROW)
        EXPECT_GT(place.y, other.y) << id << " hides " << actor;
    }
  }

  void expectNumberOn(int struck) {
    if (!fighters.contains(struck)) return;
    ++numbers;
    const Control& number = *fighters[struck].body->child("CharacterFightFrame")->children().back();
    const Point at = number.toScreen({number.w() / 2, number.h() / 2});
    const auto distance = [at](const auto& fighter) {
      const Control& body = *fighter.second.body;
      const Point middle = body.toScreen({body.w() / 2, body.h() / 2});
      return std::hypot(middle.x - at.x, middle.y - at.y);
    };
    // Measured from middle to middle, the number has to be nearer to the struck than to anybody
    // else who still stands.
    EXPECT_EQ(std::ranges::min_element(fighters, {}, distance)->first, struck);
  }
};

struct FightStageTest : testing::Test {
  FightStageTest() {
    player.startGame();
    onlooker = make<Onlooker>();
  }
  void begin(int force) {
    BattleRecord begun{.type = FIGHT_TYPE_TASK, .seed = 3};
    int pos = 0;
    for (const int pet : {101, 118, 115, 124, 131, 133}) {
      ++pos;
      for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT})
        place(begun, side, pos, *fighterOf(GetBattleTables(), pet, 20, side == FIGHT_LEFT ? force : 2000));
    }
    player.engine.call("test", [&] { FightSystem::getInstance().beginClientFight(begun, {}); });
  }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  Own<Onlooker> onlooker;
};

// Six against six, of whom some strike at close quarters, some shoot, and one heals.
TEST_F(FightStageTest, OneSeesWhoActsAndWhoIsStruck) {
  begin(2000);
  player.wait(40);
  // Without these counts the test would pass even if no moment had been heard.
  EXPECT_GT(onlooker->blows, 30);
  EXPECT_GT(onlooker->numbers, 30);
}

TEST_F(FightStageTest, NobodyStaysOutWhenTheBattleIsCutShort) {
  begin(9000);
  const auto isOut = [](const auto& fighter) { return !fighter.second.isHome(); };
  // Looks up to 200 times, 0.02 seconds apart, for the first who has left his place.
  for (int i = 0; i < 200 && std::ranges::none_of(onlooker->fighters, isOut); ++i) player.wait(0.02);
  ASSERT_TRUE(std::ranges::any_of(onlooker->fighters, isOut));
  player.engine.call("test", [] { FightSystem::getInstance().forceEndFight(); });
  player.wait(0.5);
  EXPECT_TRUE(player.isShown("FightPrizeFrame"));
  onlooker->expectAllHome();
}

}  // namespace
