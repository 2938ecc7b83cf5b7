// What he does for his hero, his companion spirit and his luck.

#include <algorithm>
#include <functional>

#include "engine/device/Device.h"
#include "game/logic/text/Localize.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

using Target = Newcomer::Target;

// He makes stones of the shards that his goals have given, and uses them at once.
void makeStones(Newcomer& wren) {
  for (const char* kind : {"/menu1", "/menu2"}) {
    wren.press(kind);
    if (!wren.player.isShown("NewPlayerAimFrame/stone_btn/btnTips")) continue;
    wren.press("/stone_btn");
    if (wren.press("DealItemFrame/sure_btn")) wren.press("/stone_btn");
    wren.press("ConfirmFrame/wnd/ok");
  }
  wren.press("/menu1");  // where the days are
}

void chooseNumbers(Newcomer& wren) {
  wren.note("chooses his lucky numbers");
  for (const char* lucky : {"/number3", "/number7", "/number8", "/number11", "/number19", "/number24", "/number30"}) {
    wren.press(lucky);
    wren.press("ConfirmFrame/wnd/ok");
  }
}

// His spirit gets all that it may eat, and a skill for each free place.
void careSpirit(Newcomer& wren) {
  constexpr int PAGES = 3;
  wren.press("/useAll");
  if (wren.player.isShown("FunTipsFrame")) {
    const auto bag = wren.find("/go_btn");
    const bool holdsFood = bag && bag->control->parent()->find("title")->title() == "Your bag";
    if (holdsFood) wren.press(*bag), wren.act();
    wren.press("FunTipsFrame/close_btn");
  }
  const auto isFree = [](const Target& slot) { return slot.control->image() == "jiaHao"; };
  for (const char* tab : {"/menu1", "/menu3"}) {
    wren.press(tab);
    auto slots = wren.inReach("");
    std::erase_if(slots, std::not_fn(isFree));
    for (const Target& slot : slots) {
      wren.press(slot);
      auto use = wren.button(Localize_cns("USE"));
      for (int page = 0; page < PAGES && !use; ++page) wren.scroll(), use = wren.button(Localize_cns("USE"));
      if (use) wren.press(*use);
      wren.press("FairySkillListFrame/return");
    }
  }
}

void ride(Newcomer& wren) { wren.press("MountsFrame/ride"); }

void sacrifice(Newcomer& wren) {
  constexpr int MOST = 20;
  for (int tries = 0; tries < MOST && wren.player.isShown("SacrificeFrame/raise_btn/btnTips"); ++tries) {
    wren.press("/raise_btn");
    wren.press("OnSacrificeFrame/sure_btn");
    wren.press("OnSacrificeFrame/close_btn");
  }
}

// A dot on a tab tells that one of its events calls, but not which: he looks into all.
void lookIntoCalendar(Newcomer& wren) {
  constexpr int PAGES = 6;
  for (const char* tab : {"/checkBox1", "/checkBox2"}) {
    wren.press(tab);
    std::set<std::string> known;
    for (int page = 0; page < PAGES;) {
      const auto events = wren.inReach("/go_btn");
      const auto next = std::ranges::find_if(events, [&known](const Target& event) {
        return known.insert(event.control->parent()->find("title")->title()).second;
      });
      if (next == events.end()) {
        wren.scroll();
        ++page;
        continue;
      }
      wren.press(*next);
      if (wren.player.window() == "OrdinaryActivityFrame") continue;  // he is too young for it
      wren.player.ask(wren.player.engine.device.onBack);
      wren.look();
    }
  }
}

const Habit GOALS("NewPlayerAimFrame", &makeStones, Habit::AT_A_DOT);
const Habit NUMBERS("LuckLotteryFrame", &chooseNumbers, Habit::AT_A_DOT);
const Habit SPIRIT("FairyListFrame", &careSpirit, Habit::AT_A_DOT);
const Habit MOUNT("MountsFrame", &ride, Habit::AT_A_DOT);
const Habit CIRCLE("SacrificeFrame", &sacrifice, Habit::AT_A_DOT);
const Habit CALENDAR("OrdinaryActivityFrame", &lookIntoCalendar, Habit::AT_A_DOT);

}  // namespace
