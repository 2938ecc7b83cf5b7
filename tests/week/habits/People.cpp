// How he meets others.

#include "engine/core/Format.h"
#include "engine/gui/Gui.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

// He asks one after the other whether they teach him.
void attendSchool(Newcomer& wren) {
  constexpr double THEY_ANSWER = 6;
  constexpr int TEACHERS = 5;
  wren.press("/be_pupil");
  wren.player.wait(2);
  for (int asked = 0; asked < TEACHERS && !wren.find("/respect"); ++asked) {
    wren.press("/teacherList");
    wren.player.wait(1);
    const auto teacher = wren.button(Localize_cns("TEACHER_STUDENT_TITILE13"));
    if (!teacher) return wren.complain("finds no teacher");
    wren.press(*teacher);
    wren.player.wait(THEY_ANSWER);
    wren.press("/myTeacher");
    wren.player.wait(1);
  }
  wren.press("/respect");
}

// Somebody whose name he has read on the map; flowers make him a better friend.
void befriend(Newcomer& wren) {
  constexpr double SHE_ANSWERS = 6;
  if (wren.find("/be_pupil") || wren.find("/teacherList")) return attendSchool(wren);
  wren.press("/haoyou_windowcheckBox3");
  const auto name = wren.find("/input_edit");
  if (!name) return wren.complain("cannot look for friends");
  wren.press(*name);
  if (dynamic_cast<const Edit&>(*name->control).text().empty()) wren.player.engine.gui.type("Bryony");
  wren.press("/searchBtn");
  wren.press("ConfirmFrame/wnd/ok");
  wren.player.wait(SHE_ANSWERS);
  if (const auto bouquet = wren.findInBag("Bouquet")) wren.press(*bouquet), wren.press("/choose_btn");
}

// Whoever would be his friend, or have him in a group, is welcome.
void agree(Newcomer& wren) {
  constexpr int MOST = 5;
  for (int asked = 0; asked < MOST && wren.press("/agree"); ++asked) {
  }
}

// The flowers are in his bag, but he has to know somebody first.
void giveFlowers(Newcomer& wren) {
  wren.home();
  wren.press("SecondMenuButton/more_btn");
  wren.press("SecondMenuFrame/social");
  wren.press("/haoyou");
  befriend(wren);
}

void chat(Newcomer& wren) {
  constexpr double A_BREATH = 60;
  for (const char* words : {"Good morning!", "Who comes to the trials?", "Good night!"}) {
    wren.player.type("ChatInChannelFrame/input_edit", words);
    wren.press("/btn_send");
    wren.pause(A_BREATH);
  }
}

void joinLegion(Newcomer& wren) { wren.press("/row1/join"); }

// He fights in the first camps of the legion's dungeon until he is tired, and then against their lord.
void clearCamps(Newcomer& wren) {
  constexpr int CAMPS = 12;
  const auto fight = [&wren](const std::string& camp) {
    if (!wren.press("LegionPangaeaFrame/" + camp) || !wren.press("/fight")) return false;
    wren.press("EmbattleFrame/sure_btn");
    const bool hasBegun = FightSystem::getInstance().isFight();
    if (hasBegun) wren.watch();
    wren.press("/close_btn");
    return hasBegun;
  };
  for (int camp = 1; camp <= CAMPS && fight(format("camp%d", camp)); ++camp) {
  }
  fight("boss");
}

void buildFarm(Newcomer& wren) {
  wren.press("NationWarChooseBuildFrame/build4");
  wren.press("NationWarBuildInfoFrame/build");
}

void harvest(Newcomer& wren) { wren.press("NationWarBuildInfoFrame/collect"); }

const Habit FRIENDS("FriendsFrame", &befriend);
const Habit REQUESTS("FriendsFrame", &agree, Habit::AT_A_DOT);
const Habit FLOWERS("ItemBeiBaoFrame", &giveFlowers);
const Habit CHAT("ChatInChannelFrame", &chat);
const Habit LEGION("LegionFrame", &joinLegion);
const Habit CAMPS("LegionPangaeaFrame", &clearCamps, Habit::AT_A_DOT);
const Habit FARM("NationWarChooseBuildFrame", &buildFarm, Habit::AT_A_DOT);
const Habit HARVEST("NationWarBuildInfoFrame", &harvest, Habit::AT_A_DOT);

}  // namespace
