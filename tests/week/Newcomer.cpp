/*
 * Plays the game through its screen as a newcomer would: it looks for controls within reach, taps
 * them, and asks the registered habits what to do in particular windows. A press() ends in look(),
 * which waits, clears pop-ups and gathers tips and errors, so that trouble is charged to the step
 * that caused it. The rounds over red dots and goals come back to the map through home(), which
 * also empties path_, the trail that complaints quote. Whatever goes wrong is collected in stuck
 * by complain(), which throws once the list is long. sleep() moves the clock to the next evening,
 * and today() and minutesPlayed() are reckoned from that clock and begun_.
 */
#include "tests/week/Newcomer.h"

#include <algorithm>
#include <cstdlib>
#include <map>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/gui/Gui.h"
#include "game/logic/activity/Aims.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/text/Localize.h"
#include "realm/aims/Deeds.h"
#include "realm/people/Honours.h"
#include "rules/Honour.h"
#include "tests/week/Habit.h"

using namespace engine;

namespace {

// Seconds that look() gives the screen to answer a press.
constexpr double MOMENT = 0.6;
constexpr const char* KINDS[] = {"menu1", "menu2"};  // of his goals
constexpr auto DIARY = "NEWCOMER_DIARY";  // a folder: he tells all he does, and takes pictures where he gets stuck

// A button may carry its words itself or in a child called "title". With neither, the result is
// empty.
std::string wordsOf(const Control& control) {
  const Control* title = control.title().empty() ? control.child("title") : &control;
  return title ? title->title() : "";
}

// A hidden control hides all that is in it, so its branch is skipped. A dot may be the control's
// own image or one of several pictures drawn on it; in both cases the middle of the control is
// noted, in screen coordinates.
void findRedDots(const Control& control, std::vector<Point>& dots) {
  if (!control.isVisible()) return;
  const bool drawn = std::ranges::any_of(control.draws(), [](const auto& draw) { return draw->image == "TanHao2"; });
  if (drawn || control.image() == "TanHao2" || control.image() == "hongDian")
    dots.push_back(control.toScreen({control.w() / 2, control.h() / 2}));
  for (const auto& child : control.children()) findRedDots(*child, dots);
}

Point middleOf(const Control& control) { return control.toScreen({control.w() / 2, control.h() / 2}); }

// The map is made at its first use, so a Habit that is constructed before main() finds it ready,
// in whatever order the source files are initialized.
std::map<std::pair<std::string, Habit::When>, const Habit*>& habits() {
  static std::map<std::pair<std::string, Habit::When>, const Habit*> all;
  return all;
}

}  // namespace

// Only the address is kept, so a Habit has to outlive all lookups. For the same window and
// occasion the first one registered stays, since emplace does not replace.
Habit::Habit(const char* window, void (*act)(Newcomer&), When when) : act(act) {
  habits().emplace(std::pair(window, when), this);
}
// A window without a habit for WHEN_SENT falls back on the one for AT_A_DOT, but not the other way
// round, so the recursion ends after one step. Null means that there is neither.
const Habit* Habit::of(const std::string& window, When when) {
  const auto habit = habits().find({window, when});
  if (habit != habits().end()) return habit->second;
  return when == WHEN_SENT ? of(window, AT_A_DOT) : nullptr;
}

// The clock is moved from the player's usual start to the wanted one before the game starts, so
// that the hero is created at that moment.
Newcomer::Newcomer(const std::string& name, int64_t begins) : begun_(begins) {
  player.skip(double(begins - story::Player::START));
  player.isGuided = true;
  player.startGame(false);
  player.type("LoginRoleSpecFrame/name", name);
  press("LoginRoleSpecFrame/create");
  press("LoginRoleListFrame/enter");
  followGuide();
}

// Goes on with a saved realm. The hero's creation time becomes begun_, so that today() counts on
// from his real first day, and the clock is set one day after the realm was last played. The
// accounts have to be loaded before the game starts and he logs in.
Newcomer::Newcomer(const SavedRealm& saved) {
  constexpr int64_t NIGHT = 86400;
  const Value realm = readJson(readFile(saved.file).value()).value();
  begun_ = realm[story::Player::ACCOUNT]["hero"]["createTime"].whole();
  for (const auto& [name, account] : realm.names()) player.realm.accounts()[name].load(account);
  player.skip(double(realm[""]["lastPlayed"]["time"].whole() + NIGHT - story::Player::START));
  player.isGuided = true;
  player.startGame(false);
  press("LoginRoleListFrame/enter");
  player.wait(2);
  home();
}

// He does what the guide says until it lets him go. Then the map is his.
void Newcomer::followGuide() {
  constexpr int PATIENCE = 60;
  player.wait(2);
  for (int steps = 0; steps < PATIENCE; ++steps) {
    // The story's frame is tapped before the guide's when both are shown.
    const char* next = player.isShown("DramaTipsFrame") ? "DramaTipsFrame" : "GuideMaskFrame";
    if (FightSystem::getInstance().isFight())
      watch();
    else if (player.isShown(next))
      tapAt(next);
    else if (player.window().empty())
      return;
    else
      look();  // a pet has joined him
    player.wait(2);
  }
  complain("the guide does not let him go");
}

// --- what he sees and touches

bool Newcomer::bearsRedDot(const Control& control) {
  constexpr float NEAR = 32;
  if (const Control* own = control.child("btnTips"); own && own->isShown()) return true;  // wherever it sits
  // Dots may hang anywhere in the window, so the search starts from its outermost control, the one
  // right below the root. The control asked about must itself lie below the root.
  const Control* frame = &control;
  while (frame->parent()->parent()) frame = frame->parent();
  std::vector<Point> dots;
  findRedDots(*frame, dots);
  // A dot belongs to the control whose top right corner it sits on. With the corner at (200, 100),
  // a dot centred at (180, 110) counts, and one at (168, 100) does not, as the distance must be
  // less than 32 both ways.
  const Point corner = control.toScreen({control.w(), 0});
  return std::ranges::any_of(
      dots, [&](Point dot) { return std::abs(dot.x - corner.x) < NEAR && std::abs(dot.y - corner.y) < NEAR; });
}

std::vector<Newcomer::Target> Newcomer::inReach(const std::string& ending) const {
  auto targets = player.inReach();
  std::erase_if(targets, [&](const Target& target) { return !target.name.ends_with(ending); });
  return targets;
}

std::optional<Newcomer::Target> Newcomer::find(const std::string& ending) const {
  const auto targets = inReach(ending);
  return targets.empty() ? std::nullopt : std::optional(targets.front());
}

// Grey buttons are passed over, and the words have to match entirely.
std::optional<Newcomer::Target> Newcomer::button(const std::string& words) const {
  for (const Target& target : player.inReach())
    if (!target.control->isGrey() && wordsOf(*target.control) == words) return target;
  return std::nullopt;
}

// A prize to touch: the control is called "take", with a number or without.
std::optional<Newcomer::Target> Newcomer::glowing() const {
  for (const Target& target : player.inReach()) {
    // The 5 is the length of "/take"; nothing but digits may follow. So "/take" and "/take12" are
    // prizes, and "/takeAll" is not.
    const size_t last = target.name.rfind("/take");
    if (last != std::string::npos && target.name.find_first_not_of("0123456789", last + 5) == std::string::npos)
      return target;
  }
  return std::nullopt;
}

std::optional<Newcomer::Target> Newcomer::chest() const {
  for (const Target& target : player.inReach())
    if (target.control->image().starts_with("aimChestReady")) return target;
  return std::nullopt;
}

// The red dot that lies in front. A row is known by its title: another one may stand in its place the next time.
std::optional<Newcomer::Target> Newcomer::redDot(const std::set<std::string>& seen) const {
  auto targets = player.inReach();
  // The longer name is what callers remember in their sets. Pressing still works with it, since a
  // press goes by the target's position.
  for (Target& target : targets)
    if (const Control* row = target.control->parent(); row->name().starts_with("row") && row->child("title"))
      target.name += " of " + row->child("title")->title();
  const auto found = std::find_if(targets.rbegin(), targets.rend(), [&](const Target& target) {
    return !seen.contains(target.name) && bearsRedDot(*target.control);
  });
  return found == targets.rend() ? std::nullopt : std::optional(*found);
}

// Looks further for a red dot: in the calendar it may stand below, and among the offers further along their strip.
std::optional<Newcomer::Target> Newcomer::redDotBehind(const std::set<std::string>& seen) {
  // In windows other than these two the search ends with what is in view. After each page the dots
  // are looked for afresh, as the controls have moved.
  constexpr int PAGES = 8;
  auto dot = redDot(seen);
  for (int page = 0; page < PAGES && !dot; ++page) {
    if (player.window() == "OrdinaryActivityFrame")
      scroll();
    else if (player.window() == "AllActivityFrame")
      player.swipe({600, 130}, {400, 130}), player.wait(1.5);
    else
      break;
    dot = redDot(seen);
  }
  return dot;
}

// False means that no such control was in reach and nothing was touched. Callers use this to try
// one way after another, or to press something that is only sometimes there.
bool Newcomer::press(const std::string& ending) {
  const auto target = find(ending);
  if (target) press(*target);
  return bool(target);
}

void Newcomer::tapAt(const char* frame) { player.tap(middleOf(player.control(frame))); }

void Newcomer::press(const Target& target) {
  path_ += (path_.empty() ? "" : " > ") + target.name;
  player.press(target.at);
  look();
}

void Newcomer::look() {
  player.wait(MOMENT);
  if (player.isShown("HeroLevelUpFrame")) player.tap({320, 900}), player.wait(MOMENT);
  // These presses call look() again, which takes note of the tips by then on the screen, so the
  // outer call does not tell them twice.
  if (player.isShown("ActivateButtonFrame")) press("ActivateButtonFrame/go");
  if (player.isShown("ActivityLottoPetFrame")) player.wait(2), press("ActivityLottoPetFrame/btnForClose");
  // A tip stays on the screen for several looks. It is told only if it was not there at the last
  // look; once it has gone, the same words count as new.
  std::set<std::string> tips;
  for (const auto& [strip, tip] : player.tips()) tips.insert(tip);
  for (const std::string& tip : tips) {
    if (tips_.contains(tip)) continue;
    note("is told: " + tip);
    if (tip == Localize_cns("WINDOW_NOT_OPEN")) complain("sent to a closed door");
  }
  tips_ = tips;
  for (const std::string& error : player.errors) complain("an error: " + error);
  player.errors.clear();
}

void Newcomer::scroll() {
  constexpr double UNTIL_IT_RESTS = 1.5;
  player.swipe({300, 600}, {300, 400});
  player.wait(UNTIL_IT_RESTS);
}

void Newcomer::home() {
  constexpr int PATIENCE = 15;
  // Going back may end in a fight, a question or another window, so it is tried again until no
  // window is left.
  for (int i = 0; i < PATIENCE && !player.window().empty(); ++i) {
    if (FightSystem::getInstance().isFight()) watch();
    player.ask(player.engine.device.onBack);
    look();
    if (player.isShown("ConfirmFrame")) press("ConfirmFrame/wnd/ok");  // he is sure to leave
  }
  if (!player.window().empty()) complain("there is no way back to the map from " + player.window());
  // Cleared only after the complaint above, which still quotes the way he came.
  path_.clear();
}

// Pages are spent only when nothing is waiting: with 2, he scrolls twice past empty views and
// returns at the third. Scrolls count towards the 40 rounds as well as presses.
void Newcomer::claim(int pages) {
  constexpr int MOST = 40;
  press("FriendsFrame/getEmailBtn");
  for (int count = 0; count < MOST; ++count) {
    auto waiting = glowing();
    if (!waiting) waiting = button(Localize_cns("LINGQU"));
    if (!waiting) waiting = chest();
    if (!waiting && pages-- <= 0) return;
    waiting ? press(*waiting) : scroll();
  }
  complain("the same is claimed again and again");
}

// --- what he does on his own

// Some windows ask for more than a tap on "Claim".
void Newcomer::takeWhatWaits(int pages) {
  if (player.window() != "ChooseCallPetFrame") claim(pages);  // there he has to choose before
  // The window is asked for again, since claiming may have led to another one.
  if (const Habit* habit = Habit::of(player.window(), Habit::AT_A_DOT)) habit->act(*this);
}

void Newcomer::act() {
  const Habit* habit = Habit::of(player.window(), Habit::WHEN_SENT);
  habit ? habit->act(*this) : note("looks around in " + player.window());
}

// Each red dot leads to something, and is gone then.
void Newcomer::followRedDots() {
  constexpr int PATIENCE = 30;          // behind one button several may wait
  constexpr int OFTEN = 12, PAGES = 8;  // then it may stand further down
  std::map<std::string, int> trips;
  std::set<std::string> givenUp;
  std::set<std::string> looked;  // events: in the calendar their dots stay until he has used up the day
  // Dots are counted by name over all trips. On trips 1 to 12 he takes what is in view, on 13 to
  // 30 he also scrolls up to 8 pages, and at the 31st he complains and leaves that dot alone,
  // without which the loop would not end.
  while (const auto first = redDot(givenUp)) {
    note("follows the red dot at " + first->name);
    press(*first);
    if (++trips[first->name] > PATIENCE) {
      complain("the red dot stays at " + first->name);
      givenUp.insert(first->name);
      home();
      continue;
    }
    const int pages = trips[first->name] > OFTEN ? PAGES : 0;
    takeWhatWaits(pages);
    // Within one trip each dot is followed once. Only those of the calendar are remembered for
    // later trips; others may be followed again after he has been home.
    std::set<std::string> seen = looked;
    seen.insert(first->name);
    for (auto next = redDotBehind(seen); next && !player.window().empty(); next = redDotBehind(seen)) {
      note("  and at " + next->name);
      seen.insert(next->name);
      if (next->name.starts_with("OrdinaryActivityFrame/scroll")) looked.insert(next->name);
      press(*next);
      takeWhatWaits(pages);
    }
    home();
  }
}

// Logs in anew, so that the dots come from a fresh start, and complains of each that is left.
// Nothing is pressed but the menu button, whose dot may stand for several inside; the growing set
// of names ends the loop.
void Newcomer::judgeDots() {
  player.startGame(false);
  press("LoginRoleListFrame/enter");
  player.wait(2);
  home();
  const auto dot = redDot({});
  if (dot && dot->name.ends_with("/more_btn")) press(*dot);
  for (std::set<std::string> seen; const auto again = redDot(seen); seen.insert(again->name))
    complain("has a red dot again at " + again->name);
  home();
}

void Newcomer::openGoals(bool ofTheDay, const char* kind) {
  home();
  const bool isFound = press("/sevenDay_btn") || (press("/more_btn") && press("SecondMenuFrame/goals"));
  if (!isFound) return complain("does not find his goals");
  // If another goal heads the list, he stays where he is and claims nothing here; followNext()
  // then works on the list in view.
  if (ofTheDay) {  // the first of the week is to reach those of its days, and is gone with the last of them
    const auto days = find("/fast_btn");
    if (!days || titleOf(*days) != "Claim the rewards of all seven days") return;
    press(*days);
  }
  if (!press(std::string("/") + kind)) complain(std::string("does not find the goals ") + kind);
  claim();
}

// The button must sit two levels below its row, which has to have a "content" child.
std::string Newcomer::titleOf(const Target& button) {
  return button.control->parent()->parent()->child("content")->title();
}

// The next goal of the list in view; false: there is none.
bool Newcomer::followNext(std::set<std::string>& followed) {
  std::optional<Target> goal;
  for (int page = 0; page < 3 && !goal; ++page) {
    // Once a goal is chosen, the test of goal comes first and nothing more is inserted, so the
    // others stay open for the next call. The chosen one is marked before it is pressed, and so is
    // not tried again if it leads nowhere.
    for (const Target& way : inReach("/fast_btn"))
      if (!goal && followed.insert(titleOf(way)).second) goal = way;
    if (!goal) scroll();
  }
  if (!goal) return false;
  // A way that works changes the window. If it is the same after the press, that is a complaint
  // and no habit is used.
  const std::string from = player.window();
  note("follows: " + titleOf(*goal));
  press(*goal);
  player.window() == from ? complain("cannot follow his goal") : act();
  return true;
}

// He follows each goal once a day.
void Newcomer::followGoals() {
  std::set<std::string> followed;
  // Following a goal leads him away, so the list is opened anew for each one, until followNext()
  // finds none. The set is shared by all the lists: a title that stands in two of them is followed
  // once.
  for (const bool ofTheDay : {false, true})
    for (const char* kind : KINDS) do
        openGoals(ofTheDay, kind);
      while (followNext(followed));
  home();
}

void Newcomer::followDailyGoals() {
  std::set<std::string> followed;
  // Each turn begins on the map again, because the last goal has led him elsewhere.
  do {
    home();
    if (!press("/dayAim_btn") && !(press("SecondMenuButton/more_btn") && press("/goals")))
      return complain("does not find the goals of the day");
    claim();
  } while (followNext(followed));
  home();
}

// Whatever the week has asked of him he can have done at its end.
void Newcomer::judgeGoals() {
  for (const char* kind : KINDS) {
    openGoals(true, kind);
    for (int day = 1; day <= 7; ++day) {
      if (const auto tab = button(Localize_cns("SEVEN_DAY_TITLE", day))) press(*tab);
      claim();
      // What still shows a way to go after claiming counts as not done.
      for (const Target& way : inReach("/fast_btn")) complain(format("day %d: ", day) + titleOf(way));
    }
  }
  home();
}

// Time that passes here is also added to paused_, so that it does not count as play.
void Newcomer::pause(double seconds) {
  player.engine.clock.advance(seconds);
  paused_ += seconds;
}

int Newcomer::minutesPlayed() const {
  // After two nights of 86400 seconds and a clock that is 176400 seconds on, 3600 are left, which
  // makes 60 minutes. Nights before a saved realm was loaded are not in paused_, so there only the
  // difference between two calls tells how long he played.
  return int((double(player.engine.clock.calendarSeconds() - begun_) - paused_) / 60);
}

// What reads "30/30" has given something, or it waits with a red dot.
void Newcomer::judgeCounts() {
  // Takes the first session of the realm, so somebody has to be logged in.
  realm::Session& session = **player.realm.players.begin();
  for (const Honour& honour : honours())
    if (realm::amountOf(session, honour.deed) >= honour.amount &&
        !contains(session.part<realm::EarnedHonour>().earned, honour.Id))
      complain("has no title for this: " + honour.des);
  // A quest that still counts as under way although its count is full has missed its end.
  for (const TaskTalk& talk : TaskSystem::getInstance().getTaskList())
    if (const TaskConfig& task = TaskSystem::config(talk); talk.status == TASK_UNDER_WAY && talk.count >= task.needed())
      complain("is not thanked for " + task.name);
  for (int day = 0; day <= 7; ++day)
    for (const WeekAims::Aim& aim : GetActivity<WeekAims>().aimsOf(day))
      if (aim.record.reached >= aim.record.needed && !aim.record.finished)
        complain(format("day %d: his goal %d is reached and gives nothing", day, aim.record.index));
}

void Newcomer::sleep() {
  constexpr double NIGHT = 86400;
  // Judged before the clock moves, while the counts of this day still stand.
  judgeCounts();
  defeats_ = 0;
  pause(NIGHT);
  player.wait(2);
  look();
}

// --- what he tells

int Newcomer::today() const {
  constexpr int64_t DAY = 86400;
  // Days run from the moment he began and not from midnight: 86399 seconds later it is still day
  // 1, and one second more makes it day 2.
  return int(1 + (player.engine.clock.calendarSeconds() - begun_) / DAY);
}

std::string Newcomer::now() const { return format("day %d, level %d: ", today(), GetHeroProperty(HERO_LEVEL)); }

void Newcomer::complain(const std::string& what) {
  constexpr long PATIENCE = 20;
  stuck += now() + what + (path_.empty() ? "" : ", after " + path_) + "\n";
  // Counted after the new line is added, so the first picture is stuck1.png.
  const auto places = std::ranges::count(stuck, '\n');
  note("STUCK: " + what);
  if (const char* folder = std::getenv(DIARY))
    writePng(format("%s/stuck%d.png", folder, places), player.engine.picture());
  // The exception carries the whole list, and comes after the note and the picture, so the last
  // place is recorded too.
  if (places == PATIENCE) throw story::Failure(stuck);  // he gives up
}

// Silent unless the diary is asked for; complaints are kept in stuck either way.
void Newcomer::note(const std::string& what) const {
  if (std::getenv(DIARY)) std::printf("%s%s\n", now().c_str(), what.c_str());
}
