// The quests at the edge of the map: a tap leads to where one goes on.

#include <algorithm>

#include "game/logic/scene/GameMap.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Task/TaskWay.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr Size ROW{244, 50};
constexpr float GAP = 4;
constexpr float FOOT = 798;  // above the chat
constexpr float HEAD = 34;

// The quests that the map shows: as many as there is room for.
std::vector<TaskTalk> tracedTasks(bool ofPets) {
  std::vector<TaskTalk> tasks = tasksInOrder();
  std::erase_if(tasks, [ofPets](const TaskTalk& talk) {
    return talk.status == TASK_LATER || bool(TaskSystem::config(talk).pet) != ofPets;
  });
  // The order comes before the cut, so what can be claimed or is under way keeps its place; at
  // most one pet quest or two others remain.
  tasks.resize(std::min<size_t>(tasks.size(), ofPets ? 1 : 2));
  return tasks;
}
// Two quests need 34 + 2 * (50 + 4) = 142; without any the height is 0, not even the head.
float heightOf(const std::vector<TaskTalk>& tasks) {
  return tasks.empty() ? 0 : HEAD + float(tasks.size()) * (ROW.h + GAP);
}

// One window for either kind of quest: the constructor fixes the kind, and the two types below
// differ in nothing else. refresh() cuts and measures the list, then fill() writes a row for a
// quest that is left.
class TraceWnd : public BaseWnd {
 protected:
  explicit TraceWnd(bool ofPets) : ofPets_(ofPets) {}
  bool hasSubject() const override { return GameMap::getInstance().isTown(); }

  void onLoad() override {
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        button("all", "mapPlate", {0, 0, ROW.w, HEAD - 2}, &TraceWnd::showAll)
            .says(ofPets_ ? "TASK_PETS" : "TASK_TITLE", "ht_18_cc_stroke"),
        scroll("scroll", {0, HEAD, ROW.w, ROW.h}),
    });
    rows.create(elem<Scroll>("scroll"), {.row = ROW, .gap = GAP},
                {
                    panel("plate", "mapPlate", {0, 0, ROW.w, ROW.h}).untouched(),
                    picture("mark", "", {4, 8, 34, 34}).untouched(),
                    richText("text", {42, 3, ROW.w - 46, ROW.h - 4}).untouched(),
                },
                {&TraceWnd::fill, this});
    rows.on("", {&followTask});
    refreshOn(TASK_TALKS_UPDATE);
  }

  // The pets' quests stand upon the others.
  void refresh() override {
    std::vector<TaskTalk> tasks = tracedTasks(ofPets_);
    // The foot of the pets' window is the top of the other one, measured here from the same list
    // and not read from that window, so it does not matter which of the two refreshes first. With
    // two quests below, 798 - 142 = 656 is the foot, and one pet quest of height 88 begins at 568.
    const float height = heightOf(tasks), foot = ofPets_ ? FOOT - heightOf(tracedTasks(false)) : FOOT;
    SetFrameSize(*mRootFrame, ROW.w, height, 4, foot - height);
    elem("scroll").setSize(ROW.w, height - HEAD);
    for (const char* part : {"all", "scroll"}) elem(part).setVisible(!tasks.empty());
    rows.show(std::move(tasks));
  }

 private:
  void fill(ElemList& row, const TaskTalk& talk) {
    row.get<RichDisplayer>("text").setCentred(false, true);
    row.get("mark").setImage(markTransfer(talk.status));
    // What is under way needs both lines for its goal.
    const std::string name = talk.status == TASK_UNDER_WAY
                                 ? ""
                                 : "#gold" + (XmlConverter::TOKEN_END + TaskSystem::config(talk).name) + "#br#rf";
    // Here nextStep() is the goal for a quest under way, and whom to talk to for one offered or
    // done; quests for later were sorted out by tracedTasks().
    AddRdContent(row.get<RichDisplayer>("text"), name + nextStep(talk), {.defalut_font = "ht_16_lc"});
  }

  void showAll() { openWindow("TaskFrame"); }

  RecordList<TaskTalk> rows;
  const bool ofPets_;
};

struct TaskTraceFrame final : TraceWnd {
  TaskTraceFrame() : TraceWnd(false) {}
};
struct PetTaskTraceFrame final : TraceWnd {
  PetTaskTraceFrame() : TraceWnd(true) {}
};

REGISTER_WND(TaskTraceFrame, {.autoshow = true, .asksToGoHome = true});
REGISTER_WND(PetTaskTraceFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
