/*
 * Small checks of a whole engine without a display: when a frame counts as changed, when an actor
 * reports the end of its action, and in which order the engine is taken down. Time moves only
 * through pass, which takes seconds.
 */
#include "engine/draw/Pictures.h"
#include "engine/stage/Stage.h"
#include "tests/TestClient.h"

using namespace engine;

TEST(Screen, IsDrawnAnewOnlyAfterAChange) {
  TestEngine test;
  Frame& frame = test.engine.gui.makeFrame("frame");
  test.engine.picture();
  test.engine.pass(1);
  EXPECT_FALSE(test.engine.gui.isChanged());
  frame.setPos(10, 10);
  EXPECT_TRUE(test.engine.gui.isChanged());
}

TEST(Actor, TellsOnceThatItsActionHasEndedAlsoWithoutArt) {
  TestEngine test;
  Frame& frame = test.engine.gui.makeFrame("frame");
  Actor& actor = frame.add<ActorViewer>("viewer").add(7);
  int ends = 0;
  actor.onEnd = {[&] { ++ends; }};
  actor.play("attack");
  test.engine.pass(3);
  EXPECT_EQ(ends, 0);  // it loops
  // Played once this time, so three seconds bring exactly one end.
  actor.play("attack", false);
  test.engine.pass(3);
  EXPECT_EQ(ends, 1);
}

TEST(Engine, ReleasesItsClientWhileTheRoomsStillStand) {
  struct Client : Object {
    explicit Client(bool& found) : found(found) {}
    void destory() override { found = Engine::current().gui.frame("frame") != nullptr; }
    bool& found;
  };
  // Lives outside the block, since the client writes to it while the engine is going down.
  bool found = false;
  {
    TestEngine test;
    test.engine.gui.makeFrame("frame");
    test.engine.client = make<Client>(found);
  }
  EXPECT_TRUE(found);
}
