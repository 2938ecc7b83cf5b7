/*
 * Turns what an NPC has to offer into a row of up to five picture buttons over his head. refresh()
 * gathers the entries into dataList and fits the row to them; a click, or talk(), then looks the
 * entry up by its number and opens a dialogue or a window. The buttons are made once in onLoad, so
 * their numbers and the places in dataList have to agree. A helper control within the row shifts
 * it away from offers at the screen's edge.
 */
#include "game/logic/ui/Character/NpcHeadFrame.h"

#include <algorithm>

#include "game/logic/scene/MovieSystem.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Task/TaskDialogue.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr size_t BUTTON_MAX = 5;
constexpr float WIDTH = 68, HEIGHT = 71, GAP = 10, NAME_HEIGHT = 24;

std::string nameOf(size_t number) { return "button" + std::to_string(number + 1); }

// Offers stand at the right edge of the screen. A row that the walking hero brings beneath them steps aside.
class StepsAside final : public Control {
 public:
  // Has nothing to draw; it lives in the row to get update() calls, and moves its parent.
  explicit StepsAside(std::string name) : Control(std::move(name)) { animate(true); }
  void update(float) override {
    Control& row = *parent();
    const Control& npc = *row.parent();
    const Control& root = Engine::current().gui.root();
    // Worked out from the NPC and not from the row's present place. Otherwise a row that has
    // stepped aside would no longer overlap, jump back, and overlap again.
    const Point above = npc.toScreen({npc.w() / 2, -NAME_HEIGHT});
    const Rect place{above.x - row.w() / 2, above.y - row.h(), row.w(), row.h()};
    float by = 0;
    for (const char* name : {"MainMenuPushFrame1", "MainMenuPushFrame2", "MainMenuPushFrame3"}) {
      const Control* offer = root.child(name);
      const bool isBelow = offer && offer->isVisible() && above.x < root.w() && place.right() > offer->x() &&
                           place.y < offer->place().bottom() && place.bottom() > offer->y();
      // The widest step wins. With the row's right edge at 600 and an offer starting at 560, the
      // row moves 40 to the left.
      if (isBelow) by = std::max(by, place.right() - offer->x());
    }
    if (row.offset().x != -by) row.setOffset({-by, -NAME_HEIGHT});
  }
};

}  // namespace

void NpcHeadFrame::setNpcOwner(int64_t npc) {
  // The frame is named after the NPC, so the id has to be known before the frame is made.
  npcOwner = npc;
  setRootFrameName("npc" + std::to_string(npc));
}

void NpcHeadFrame::onLoad() {
  mRootFrame->setLayer(Layer::Bottom);
  mRootFrame->setTouches(TOUCH_NONE);
  for (size_t i = 0; i < BUTTON_MAX; ++i) {
    auto& button = mRootFrame->add<Button>(nameOf(i));
    button.setPos((WIDTH + GAP) * float(i), 0);
    button.setSize(WIDTH, HEIGHT);
    button.on(MOUSE_UP, {[this, i] { onClickButton(i); }, this});
  }
  mRootFrame->add<StepsAside>("aside");
  refreshOn(MOVIE_BEGIN, MOVIE_END);
}

// Quests come first, those that matter most before the others.
std::vector<NpcHeadFrame::Entry> NpcHeadFrame::entries() const {
  std::vector<Entry> all;
  for (const TaskTalk& talk : TaskSystem::getInstance().getTaskTalkList(npcOwner))
    all.push_back({.image = markTransfer(talk.status), .window = "", .task = talk.taskId});
  for (const TalkOption& option : TaskSystem::getOpTalkList(npcOwner))
    all.push_back({.image = option.image, .window = option.window});
  // Options come last, so they are the first to be cut when there are more than five.
  if (all.size() > BUTTON_MAX) all.resize(BUTTON_MAX);
  return all;
}

void NpcHeadFrame::refresh() {
  dataList = entries();
  if (dataList.empty()) return hideWnd();
  // Made transparent during a movie and not hidden; the refresh at MOVIE_END brings it back.
  mRootFrame->setAlpha(MovieSystem::getInstance().isPlayingMovie() ? 0 : 255);
  const float count = float(dataList.size());
  // Three buttons take 3 * 68 + 2 * 10 = 224.
  mRootFrame->setSize(WIDTH * count + GAP * (count - 1), HEIGHT);
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1}, {0, -NAME_HEIGHT});
  for (size_t i = 0; i < BUTTON_MAX; ++i) {
    Control& button = *mRootFrame->child(nameOf(i));
    button.setVisible(i < dataList.size());
    if (button.isVisible()) button.setImage(dataList[i].image);
  }
}

bool NpcHeadFrame::talk() {
  // Quests lead the list, so a first entry without a task means that there is none.
  if (dataList.empty() || !dataList.front().task) return false;
  onClickButton(0);
  return true;
}

void NpcHeadFrame::onClickButton(size_t number) {
  const NpcConfig* npc = TaskSystem::npc(npcOwner);
  if (npc && npc->talkInTeam && TeamSystem::getInstance().isCaptain()) Send<C2G_TASK_TEAM_TALK>({.npcId = npcOwner});
  // A copy, because refresh() replaces dataList and a reference into it would not survive that
  // while the dialogue opens.
  const Entry entry = dataList.at(number);
  if (entry.task)
    talkWithNpc(npcOwner, entry.task);
  else
    openWindow(entry.window);
}
