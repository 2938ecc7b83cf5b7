/*
 * Queues the skills that are cast and shows them as boards at the left edge. A cast opens the
 * window, and from then on a timer does all the work: it removes boards that have had their time,
 * fades those near their end, lets the next one in, and hides the window when nothing waits and
 * nothing is shown.
 */
#include <algorithm>
#include <deque>

#include "game/logic/fight/FightEvents.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

// With a STEP of 85 the three places are at 175, 90 and 5, which fit into the window's height of
// 255.
constexpr float WIDTH = 160, BOARD = 80, STEP = BOARD + 5, FOOT = 175;
constexpr int MOST = 3, TICK_MS = 100, SLIDE_MS = 200;
constexpr double MAX_STAY_TIME = 2000, FADE_MS = 500;

// Boards at the left edge that name the skills as they are cast, the newest at the foot.
struct FightSkillBoardFrame final : BaseWnd {
  struct Board {
    Ref<Control> control;
    Own<MoveAction> move;
    double begun = 0;
    int step = 0;  // above the foot
  };

  void init() override { RegisterEvent(COMBAT_SKILL_CAST, &FightSkillBoardFrame::onShowSkill, this); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, WIDTH, 255, 0, 300);
    mRootFrame->setPassesTouches(true);
  }
  void onShow() override {
    // The clock starts anew with each showing. This works because onHide has emptied curBoardList,
    // so no board keeps a begun from an earlier count.
    nowTime = 0;
    BaseWnd::onShow();
    ticks.start(TICK_MS, &FightSkillBoardFrame::tick, this, true);
  }
  void onHide() override {
    ticks.stop();
    boardList.clear();
    while (!curBoardList.empty()) clearBoardData();
    BaseWnd::onHide();
  }

  void onShowSkill(const SkillShow& skill) {
    if (!SkillSystem::getInstance().isSkillShowBoard(skill.skillId)) return;
    boardList.push_back(skill);
    showWnd();
  }

  // Time advances by what the timer reports. Boards that are too old go before the fading and
  // before the count against MOST, so a place that has just come free can be filled in the same
  // tick.
  void tick(double milliseconds) {
    nowTime += milliseconds;
    if (boardList.empty() && curBoardList.empty()) return hideWnd();
    while (!curBoardList.empty() && nowTime - curBoardList.front().begun >= MAX_STAY_TIME) clearBoardData();
    for (const Board& board : curBoardList)
      board.control->setAlpha(float(255 * std::min(1.0, (board.begun + MAX_STAY_TIME - nowTime) / FADE_MS)));
    // Asking the newest board is enough, because the older ones were sent upwards in the same tick
    // in which it entered, for the same time.
    const bool slides = !curBoardList.empty() && curBoardList.back().move->isRunning();
    if (boardList.empty() || curBoardList.size() >= MOST || slides) return;
    // Those present move up before the new one is added, so it does not move with them and finds
    // the foot empty.
    for (Board& board : curBoardList) moveWindowUp(board);
    enter(boardList.front());
    boardList.pop_front();
  }

  void enter(const SkillShow& skill) {
    // Takes the lowest number that no board on the screen bears, since all parts are found by
    // name. If 1 has gone while 2 and 3 remain, the next board is 1 again.
    int free = 1;
    while (mRootFrame->child("skillBoard" + std::to_string(free))) ++free;
    const std::string name = "skillBoard" + std::to_string(free);
    const SkillSystem& skills = SkillSystem::getInstance();
    CreateElem({
        area(name, {-WIDTH, FOOT, WIDTH, BOARD}).filled({0, 0, 0, 255}),
        picture(name + "rim", "skillBoard", {BOARD, 0, WIDTH - BOARD, BOARD}).in(name),
        picture(name + "icon", PetSystem::getPetIconImage(skill.entryId), {0, 0, BOARD, BOARD}).in(name),
        label(name + "id", "ht_12_lc_stroke", {86, 7, 40, 20}).in(name).colour("darksalmon"),
        picture(name + "skill", skills.getSkillIcon(skill.skillId), {130, 6, 24, 24}).in(name),
        richText(name + "name", {85, 32, 73, 44}).in(name),  // a long one takes two lines
    });
    elem(name + "id").setTitle(std::to_string(skill.skillId));
    elem(name + "id").setAlpha(150);  // it matters least
    AddRdContent(elem<RichDisplayer>(name + "name"), "#gold" + skills.getSkillName(skill.skillId),
                 {.defalut_font = "ht_14_lc"});
    Board& board = curBoardList.emplace_back();
    board.control = &elem(name);
    board.begun = nowTime;
    move(board, {{-WIDTH, FOOT}, {0, FOOT}});
  }
  // Starts from where the board now stands. The first call raises step to 1 and leads to 175 - 85
  // = 90, the second leads to 5.
  void moveWindowUp(Board& board) {
    const float from = board.control->y();
    move(board, {{0, from}, {0, FOOT - STEP * float(++board.step)}});
  }
  static void move(Board& board, Way way) {
    board.move = make<MoveAction>(*board.control, SLIDE_MS, way);
    board.move->run();
  }
  // Needs a list that is not empty. The move is released before its control is removed, because it
  // was made to work on that control.
  void clearBoardData() {  // of the oldest
    curBoardList.front().move.reset();
    curBoardList.front().control->remove();
    curBoardList.pop_front();
  }

  std::deque<SkillShow> boardList;  // those that wait
  std::deque<Board> curBoardList;   // the oldest first
  double nowTime = 0;
  TimerOwner ticks;
};

REGISTER_WND(FightSkillBoardFrame, {.init = true});

}  // namespace
