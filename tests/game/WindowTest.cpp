/*
 * Drives the window manager with small windows that write down what happens to them, and compares
 * loads, shows, hides and unloads with what load modes, parents, the show stack and faults should
 * give. The windows are registered under their names, and the tests reach them through WngMrg by
 * those names. The diary and the name of the faulty step are shared by the whole file, so the
 * fixture empties the diary before each test, and a test that sets a fault has to leave it empty
 * again.
 */
#include "engine/device/Device.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/SettingAside.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "tests/game/TestGame.h"

namespace {

// Windows that tell what happens to them. Their names begin with Test: all others belong to the client.
std::vector<std::string> diary;

// Shows and hides go on to BaseWnd, but the entry is made first, so whatever the base sets off in
// turn stands after it in the diary.
class PlainWnd : public BaseWnd {
  void onLoad() override { diary.push_back("load " + classname()); }
  void onUnLoad() override { diary.push_back("unload " + classname()); }
  void onShow() override {
    diary.push_back("show " + classname());
    BaseWnd::onShow();
  }
  void onHide() override {
    diary.push_back("hide " + classname());
    BaseWnd::onHide();
  }
};
class TestShy : public BaseWnd {
  void onLoad() override {}
  void onShow() override { hideWnd(); }
};

// Hides before its base has shown it, as one does that finds nothing to show.
struct TestShySlide : SlideWnd {
  void onLoad() override {}
  void onShow() override {
    hideWnd();
    SlideWnd::onShow();
  }
};
// A load mode belongs to the registration, so the same behaviour needs a second type to be tried
// with recycling.
struct TestShyRecycled : TestShySlide {};

// Raises a fault where it is told to, and works again after it.
std::string faulty;
struct TestFaulty : BaseWnd {
  void onLoad() override {
    if (faulty == "load") throw Fault("load");
  }
  void onShow() override {
    BaseWnd::onShow();
    // The base has already shown the window by now, so the manager has to take back a show that is
    // half done.
    if (faulty == "show") throw Fault("show");
  }
};

struct TestPage : BaseCtrlWnd {
  explicit TestPage(Control& frame) : BaseCtrlWnd(frame, "page", {0, 0, 100, 100}) {}
  void onLoad() override {
    CreateElem({label("name", "ht_24_lc", {0, 0, 10, 10})});
    // The label already exists when this is thrown. If the broken load were not cleared up, the
    // next one would add a second label beside it.
    if (faulty == "load") throw Fault("load");
  }
  void onShow() override {
    if (faulty == "show") throw Fault("show");
  }
};

// The window to which it leads as it hides brings it up again.
struct TestReturning : TestPage {
  using TestPage::TestPage;
  void onHide() override {
    // The flag is cleared before the page is shown again, so just the first hide leads back and
    // the second one lasts.
    if (std::exchange(isSentBack, false)) showWnd();
  }
  bool isSentBack = true;
};

class TestAsking : public BaseWnd {
  void onLoad() override {}
  void onHide() override {
    if (WngMrg::getInstance().isVisible("TestB")) diary.push_back("TestB is there");
    BaseWnd::onHide();
  }
};

struct TestChoosing : BaseWnd {
  void onLoad() override {}
  // Each entry marks one moment at which the choices are given up, so counting the entries tells
  // whether and how often that happened.
  void forget() override { diary.push_back("forget"); }
};

struct TestForgetting : TestChoosing {
  void onLoad() override { beginsAnew = true; }
};

struct TestA : PlainWnd {};
struct TestB : PlainWnd {};
struct TestC : PlainWnd {};
REGISTER_WND(TestA);
// A recycled window is unloaded as soon as it hides, while TestA above, registered without
// options, stays loaded.
REGISTER_WND(TestB, {.mode = LOAD_RECYCLE});
REGISTER_WND(TestC, {.mode = LOAD_RECYCLE_STATE, .table = LOGIN_WNDS});
REGISTER_WND(TestShy);
REGISTER_WND(TestShySlide);
REGISTER_WND(TestShyRecycled, {.mode = LOAD_RECYCLE});
REGISTER_WND(TestFaulty);
const WndRelation SHY("TestShy", {.Mutex = {"SecondMenuButton"}}, {.Mutex = {"SecondMenuButton"}});
REGISTER_WND(TestAsking);
REGISTER_WND(TestChoosing);
REGISTER_WND(TestForgetting);

struct WindowTest : testing::Test, TestGame {
  WindowTest() { diary.clear(); }
  WngMrg& windows = WngMrg::getInstance();
  // The name has to be a registered one, as the result is dereferenced at once. The window need
  // not have been shown before.
  BaseWnd& wnd(const char* name) { return *windows.getWindow(name); }
};

TEST_F(WindowTest, LoadModesDecideWhatAHideKeeps) {
  windows.showWindow("TestA");
  windows.hideWindow("TestA");
  windows.showWindow("TestB");
  windows.hideWindow("TestB");
  EXPECT_EQ(diary, (std::vector<std::string>{"load TestA", "show TestA", "hide TestA", "load TestB", "show TestB",
                                             "hide TestB", "unload TestB"}));
  windows.showWindow("TestC");
  // The event carries the state that ends. TestC belongs to LOGIN_WNDS, so the end of GAME_WNDS
  // leaves it up, and the end of its own table unloads it.
  FireEvent(PRECEDURE_DEACTIVE, {.state = GAME_WNDS});
  EXPECT_TRUE(windows.isVisible("TestC"));
  FireEvent(PRECEDURE_DEACTIVE, {.state = LOGIN_WNDS});
  EXPECT_EQ(diary.back(), "unload TestC");
}

TEST_F(WindowTest, AChildWindowReturnsToItsParent) {
  windows.showWindow("TestA");
  // The push hides TestA and makes it the parent of TestB, which is how popShowWnd knows where to
  // return.
  wnd("TestA").pushShowWnd("TestB", true);
  EXPECT_FALSE(windows.isVisible("TestA"));
  EXPECT_EQ(wnd("TestB").getRelateParent(), &wnd("TestA"));
  wnd("TestB").popShowWnd();
  EXPECT_TRUE(windows.isVisible("TestA"));
  EXPECT_FALSE(windows.isVisible("TestB"));

  // TestA is still up and becomes the parent once more, this time without being hidden. A plain
  // hide of the child then differs from popShowWnd: both windows go, instead of one coming back.
  windows.showWindow("TestB", "TestA");
  windows.hideWindow("TestB");  // takes its relatives along
  EXPECT_FALSE(windows.isVisible("TestA"));
}

TEST_F(WindowTest, ALoopOfParentsIsRefusedAndLeavesTheWindowsUsable) {
  windows.showWindow("TestA");
  windows.showWindow("TestB", "TestA");
  faultsExpected = true;
  // This would make each window the parent of the other. The fault ends inside engine.call, so the
  // test goes on and can count it.
  engine.call("loop", [&] { windows.showWindow("TestA", "TestB"); });
  EXPECT_EQ(faults.size(), 1u);
  // The refused link leaves no trace: the chain of parents still ends at TestA, and the hide and
  // show below find their way through it.
  EXPECT_EQ(wnd("TestA").getRelateParent(), nullptr);
  windows.hideWindow("TestB");
  windows.showWindow("TestA");
  EXPECT_TRUE(windows.isVisible("TestA"));
}

TEST_F(WindowTest, TheShowStackBringsBackTheOldOrder) {
  windows.showWindow("TestB");
  windows.showWindow("TestA");
  windows.pushShowStatck();
  EXPECT_FALSE(windows.isVisible("TestA"));
  diary.clear();
  windows.popShowStatck();
  // TestB is recycled, so the push unloaded it and it has to load again, while TestA is just
  // shown. They return in the order in which they were first opened.
  EXPECT_EQ(diary, (std::vector<std::string>{"load TestB", "show TestB", "show TestA"}));
  windows.pushShowStatck();
  windows.removeShowStatck(wnd("TestA"));
  windows.popShowStatck();
  EXPECT_FALSE(windows.isVisible("TestA"));
  windows.popShowStatck();  // nothing is left to bring back
}

TEST_F(WindowTest, WhatIsChosenLastsUntilTheWindowHasClosedForGood) {
  constexpr int KEPT = 0, FORGOTTEN = 1;
  BaseWnd& window = wnd("TestChoosing");
  const auto expectAfter = [&](const char* what, int times) {
    // The diary is taken away as it is counted, so each check sees what has happened since the
    // last one.
    EXPECT_EQ(std::ranges::count(std::exchange(diary, {}), "forget"), times) << what;
  };
  const auto open = [&] {
    window.showWnd();
    diary.clear();
  };
  open();
  windows.pushShowStatck();
  windows.pushShowStatck();  // a battle within a story
  windows.popShowStatck();
  windows.popShowStatck();
  EXPECT_TRUE(window.isVisible());
  expectAfter("a battle", KEPT);
  window.hideWnd();
  expectAfter("closing", FORGOTTEN);

  open();
  windows.pushShowStatck();
  // Off the stack, the window has no way back, so its choices end here and not at the pop that
  // follows.
  windows.removeShowStatck(window);
  expectAfter("a battle that it does not outlast", FORGOTTEN);
  windows.popShowStatck();

  open();
  window.pushShowWnd("TestB", true);
  wnd("TestB").popShowWnd();
  expectAfter("a window that leads back", KEPT);
  window.pushShowWnd("TestB", true);
  // Hiding the child this way does not bring its parent back, so the parent, hidden since the
  // push, now counts as closed.
  wnd("TestB")._hideWnd();
  expectAfter("a window that leads elsewhere", FORGOTTEN);

  open();
  {
    // While this object lives, hiding a window on its list does not count as closing it. It ends
    // before the battle, yet the choices have to last until comeBack.
    const SettingAside setsAside({"TestChoosing"});
    window.hideWnd();
  }
  windows.pushShowStatck();  // a battle on the way
  windows.popShowStatck();
  window.comeBack();
  expectAfter("a way that leads back", KEPT);
}

TEST_F(WindowTest, ABattleEndsTheChoicesOfAWindowThatBeginsAnew) {
  wnd("TestForgetting").showWnd();
  windows.pushShowStatck();
  // The choices go with the push itself, although the pop brings the window back. TestChoosing,
  // which does not set beginsAnew, keeps them through the same steps.
  EXPECT_EQ(std::exchange(diary, {}), std::vector<std::string>{"forget"});
  windows.popShowStatck();
  EXPECT_TRUE(windows.isVisible("TestForgetting"));
}

TEST_F(WindowTest, AWindowThatHidesInItsOwnShowTriggersNoRule) {
  windows.showWindow("SecondMenuButton");
  windows.showWindow("TestShy");
  EXPECT_FALSE(windows.isVisible("TestShy"));
  // The rule between the two windows must not cost the button its place for a window that never
  // came up.
  EXPECT_TRUE(windows.isVisible("SecondMenuButton"));
}

TEST_F(WindowTest, AWindowThatHidesInItsOwnShowLeavesNothingBehind) {
  // Each name comes twice, because the second show meets whatever the first one left behind, and
  // the time that passes in between lets a slide begun by mistake run on.
  for (const char* name : {"TestShySlide", "TestShyRecycled", "TestShySlide", "TestShyRecycled"}) {
    windows.showWindow(name);
    EXPECT_FALSE(windows.isVisible(name));
    EXPECT_FALSE(shows(name));
    engine.pass(0.3);
  }
}

TEST_F(WindowTest, AWindowIsThereAgainAfterAFault) {
  faultsExpected = true;
  for (const char* where : {"load", "show"}) {
    SCOPED_TRACE(where);
    faulty = where;
    engine.call("show", [&] { windows.showWindow("TestFaulty"); });
    EXPECT_EQ(faults.back(), where);
    EXPECT_FALSE(windows.isVisible("TestFaulty"));
    faulty.clear();
    // The second round needs no new load, as TestFaulty stays loaded after its hide, so there the
    // fault in the show stands alone.
    windows.showWindow("TestFaulty");
    EXPECT_TRUE(shows("TestFaulty"));
    windows.hideWindow("TestFaulty");
  }
}

TEST_F(WindowTest, APageIsThereAgainAfterAFault) {
  faultsExpected = true;
  Frame& frame = engine.gui.makeFrame("f");
  const Own<TestPage> page = make<TestPage>(frame);
  // The empty name raises no fault, so the third round has to succeed. It also leaves nothing set
  // for later tests.
  for (const char* where : {"load", "show", ""}) {
    faulty = where;
    engine.call("show", [&] { page->showWnd(); });
    EXPECT_EQ(frame.child("page")->isVisible(), faulty.empty()) << where;
  }
  EXPECT_EQ(frame.child("page")->children().size(), 1u);
}

TEST_F(WindowTest, APageThatComesUpAgainWhileItHidesIsThereAndHears) {
  Frame& frame = engine.gui.makeFrame("f");
  const Own<TestReturning> page = make<TestReturning>(frame);
  page->showWnd();
  for (const bool isThere : {true, false}) {
    // The page comes up again inside this call, and what is left of the hide must not undo that,
    // neither in the page nor in its frame.
    page->hideWnd();
    EXPECT_EQ(page->isVisible(), isThere);
    EXPECT_EQ(page->isShown(), isThere);
    EXPECT_EQ(frame.child("page")->isVisible(), isThere);
  }
}

TEST_F(WindowTest, WindowsMayAskForEachOtherWhenAllOfThemEnd) {
  windows.showWindow("TestB");
  windows.showWindow("TestAsking");
  Run::replace(engine);
  // TestAsking hears its hide once, and at that moment the manager still answers and TestB is
  // still up.
  EXPECT_EQ(std::count(diary.begin(), diary.end(), "TestB is there"), 1);
}

TEST_F(WindowTest, AWindowWithTextSitsOnTheKeyboard) {
  windows.showWindow("ChangeNameFrame");
  const float middle = at("ChangeNameFrame").y();
  engine.device.onKeyboardShown(480);
  // The keyboard's upper edge is at 480, so the window's lower edge has to lie exactly there.
  EXPECT_FLOAT_EQ(at("ChangeNameFrame").place().bottom(), 480);
  engine.device.onKeyboardHidden();
  EXPECT_FLOAT_EQ(at("ChangeNameFrame").y(), middle);
}

TEST_F(WindowTest, UnknownNamesAreLoggedAndHarmless) {
  EXPECT_FALSE(windows.isVisible("NobodyFrame"));
  windows.showWindow("NobodyFrame");
  // The failed lookup and the failed show each have their own line, and the text must match the
  // manager's message letter for letter, odd spelling included.
  EXPECT_TRUE(logged("WngMrg.getWindow NobodyFrame info not exsit"));
  EXPECT_TRUE(logged("WngMrg.showWindow NobodyFrame"));
}

}  // namespace
