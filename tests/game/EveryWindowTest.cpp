#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "game/logic/activity/Stay.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/ui/TabRow.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/game/TextsOfOthers.h"

namespace {

const std::string STORIES = engine::dataFolder() + "../tests/stories/";

std::vector<std::string> windowsOfTheClient() {
  std::vector<std::string> names;
  for (const auto& [name, wndClass] : WndsMap::all())
    if (!name.starts_with("Test")) names.push_back(name);
  return names;
}

// All windows share one client, so that pictures are painted only once; each begins a new run in it. The client has the
// texts of others: whatever they do not know is our own.
struct EveryWindow : testing::TestWithParam<std::string> {
  static void SetUpTestSuite() {
    folder = std::make_unique<TestFolder>();
    texts = std::make_unique<TextsOfOthers>();
    player = std::make_unique<story::Player>(texts->folder.path, folder->path);
  }
  static void TearDownTestSuite() {
    player.reset();
    texts.reset();
    folder.reset();
  }

  // At midnight, or when a festival has moved the clock on, much of what a new hero finds would be over or still shut.
  void SetUp() override {
    if (player->realm.now() / realm::DAY == story::Player::START / realm::DAY) return;
    TearDownTestSuite();
    SetUpTestSuite();
  }

  // Opens the window and closes it, until the map lies free again, and then once more. If more is left then, further
  // times tell whether it comes from the window or only from the map, where something has begun meanwhile.
  void comeAndGo(bool mustShow, const std::function<void(bool again)>& open) {
    constexpr int MOST_TIMES = 5;
    player->errors.clear();
    std::pair<size_t, size_t> before, left;
    const auto grows = [&] { return left.first > before.first || left.second > before.second; };
    for (int time = 1; time <= 2 || (time <= MOST_TIMES && grows()); ++time) {
      open(time > 1);
      if (mustShow) EXPECT_TRUE(player->isSeen(GetParam()));
      for (const auto& [control, text] : player->read(GetParam()))
        EXPECT_FALSE(story::showsCode(text)) << control << ": " << text;
      if (Control* frame = player->engine.gui.frame(GetParam())) {
        lookForCutTexts(*frame);
        std::vector<Rect> grounds;
        lookForGrounds(*frame, grounds);
        for (const char* name : {"close_btn", "return"})
          if (const Control* out = frame->child(name); out && out->isShown()) lookForWayOut(*frame, *out);
        lookForCoveredButtons(*frame);
      }
      if (time == 1 && player->isShown(GetParam())) outlastBreak();
      inside([&](WngMrg& windows) {
        if (const Stay* stay = currentStay(); stay && stay->leave) stay->leave();  // or its room comes back
        forgetStay();
        windows.hideWindow(GetParam());
      });
      EXPECT_FALSE(player->isShown(GetParam()));
      const bool goesOn = GetParam() == "ChampionFrame";  // its opening is seen once, and ends behind what covers it
      inside([&](WngMrg& windows) {
        EXPECT_LE(player->engine.scheduledFor(*windows.getWindow(GetParam())), goesOn)
            << "timers go on while it is hidden";
      });
      inside([&](WngMrg& windows) {
        windows.hideOtherWndExceptKeyWnd("");
        windows.getWindow(GetParam())->reloadWnd();
        FightSystem::getInstance().forceEndFight();  // the blows of one that runs have timers of their own
      });
      before = std::exchange(left, {player->engine.scheduled(), countHearers()});
    }
    // What ends by itself meanwhile, as a timer of the map does, is none of the window's.
    EXPECT_LE(left.first, before.first) << "timers";
    EXPECT_LE(left.second, before.second) << "subscriptions";
    EXPECT_EQ(player->errors, std::vector<std::string>());
  }

  // Nobody reads the end of a text that is higher than its place and cannot be moved. Where there is "more", he is
  // told. The strip over the map shows the end, and lets go of the beginning.
  static void lookForCutTexts(Control& control) {
    constexpr float BELOW_THE_LETTERS = 5;
    if (!control.isVisible()) return;
    if (auto* text = dynamic_cast<RichDisplayer*>(&control);
        text && text->h() > 0 && !text->touches() && text->name() != "chatRd" && !control.parent()->child("more"))
      EXPECT_LT(text->textSize().h, text->h() + BELOW_THE_LETTERS) << text->name() << ": " << text->plainText();
    for (const auto& part : control.children()) lookForCutTexts(*part);
  }

  // Plain letters cannot be read on whatever lies below the window. Those with an outline can.
  static void lookForGrounds(const Control& control, std::vector<Rect>& grounds) {
    if (!control.isVisible()) return;
    const Point corner = control.toScreen({0, 0});
    const auto isPicture = [&](const auto& draw) {
      const bool isOwn = draw->kind == Draw::Kind::WidgetImage || draw->kind == Draw::Kind::WidgetScaled;
      return !(isOwn ? control.image() : draw->image).empty();
    };
    if (std::ranges::any_of(control.draws(), isPicture))
      grounds.push_back({corner.x, corner.y, control.w(), control.h()});
    const Point middle = control.toScreen({control.w() / 2, control.h() / 2});
    const bool isInSight = player->engine.gui.root().place().contains(middle);
    if (isInSight && !control.title().empty() && control.font().find("stroke") == control.font().npos)
      EXPECT_TRUE(std::ranges::any_of(grounds, [&](const Rect& ground) { return ground.contains(middle); }))
          << control.name() << " has no ground: " << control.title();
    for (const auto& part : control.children()) lookForGrounds(*part, grounds);
  }

  static void lookForWayOut(const Control& frame, const Control& out) {
    const Control* ground = frame.child("bg");  // of a screen it may be larger than the frame
    EXPECT_LE(out.place().bottom(), std::max(frame.h(), ground ? ground->place().bottom() : 0))
        << "the way out hangs below it";
    for (const auto& [name, quarters] : buttonsOver(out)) ADD_FAILURE() << "the way out lies under " << name;
  }

  // A button that is new to a window lies over none of those that were there. What has no picture of its own may lie
  // under the area that takes its touches, and a badge over a corner.
  static void lookForCoveredButtons(const Control& control) {
    if (!control.isShown()) return;
    for (const auto& part : control.children()) lookForCoveredButtons(*part);
    if (!dynamic_cast<const Button*>(&control) || control.image().empty()) return;
    for (const auto& [name, quarters] : buttonsOver(control))
      EXPECT_LT(quarters, 2) << control.name() << " lies under " << name;
  }
  // Those beside it that take the touches meant for it, and in how many of its quarters.
  static std::map<std::string, int> buttonsOver(const Control& control) {
    std::map<std::string, int> over;
    for (const float x : {0.25f, 0.75f})
      for (const float y : {0.25f, 0.75f}) {
        const Control* there = player->engine.gui.at(control.toScreen({control.w() * x, control.h() * y}));
        if (dynamic_cast<const Button*>(there) && there != &control && there->parent() == control.parent())
          ++over[there->name()];
      }
    return over;
  }

  struct Reader : WndContent {
    static bool isForgetful(const WndContent& window) { return window.*&Reader::beginsAnew; }
  };

  // A battle or a story hides a window for a while: the tabs that the player has chosen are still chosen, unless the
  // window begins anew each time.
  void outlastBreak() {
    for (const auto& target : player->inReach()) {
      const auto* tab = dynamic_cast<const engine::CheckBox*>(target.control);
      if (!tab || tab->isChecked() || tab->isGrey() || !target.name.starts_with(GetParam()) || !rowOf(*tab)) continue;
      player->tap(target.at);
      break;
    }
    player->wait(2);
    const auto chosen = chosenTabs();
    if (!player->isShown(GetParam())) return;
    inside([](WngMrg& windows) { windows.pushShowStatck(); });
    inside([](WngMrg& windows) { windows.popShowStatck(); });
    if (!player->isShown(GetParam())) return;
    inside([&](WngMrg& windows) {
      if (!Reader::isForgetful(*windows.getWindow(GetParam()))) EXPECT_EQ(chosenTabs(), chosen) << "after a battle";
    });
  }
  static const TabRow* rowOf(const engine::Control& tab) {
    const engine::Control* around = tab.parent();
    while (around && !dynamic_cast<const TabRow*>(around)) around = around->parent();
    return dynamic_cast<const TabRow*>(around);
  }
  static std::map<std::string, int> chosenTabs() {
    std::map<std::string, int> chosen;
    const std::function<void(const engine::Control&)> gather = [&](const engine::Control& control) {
      if (const auto* row = dynamic_cast<const TabRow*>(&control)) chosen[row->name()] = row->chosen();
      for (const auto& child : control.children()) gather(*child);
    };
    if (const engine::Control* frame = player->engine.gui.frame(GetParam())) gather(*frame);
    return chosen;
  }

  static void inside(const std::function<void(WngMrg&)>& act) {
    player->engine.call("test", [&] { act(WngMrg::getInstance()); });
    player->wait(1);
  }

  static inline std::unique_ptr<TestFolder> folder;
  static inline std::unique_ptr<TextsOfOthers> texts;
  static inline std::unique_ptr<story::Player> player;
};

TEST_P(EveryWindow, ComesAndGoes) {
  {
    SCOPED_TRACE("as a player finds it");
    player->account() = {};
    comeAndGo(true, [](bool again) { story::openWindow(*player, GetParam(), STORIES, again); });
  }
  // A window that needs something to show may stay away, but never stumbles.
  SCOPED_TRACE("by its name alone, for somebody who owns nothing");
  player->account() = {};
  player->account().begun = true;
  comeAndGo(!story::hasOpening(GetParam(), STORIES), [](bool again) { story::showWindow(*player, GetParam(), again); });
}

INSTANTIATE_TEST_SUITE_P(All, EveryWindow, testing::ValuesIn(windowsOfTheClient()),
                         [](const auto& window) { return window.param; });

}  // namespace
