// The quests at the edge of the map: a tap leads to where one goes on.

#include <algorithm>

#include "game/logic/scene/GameMap.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Task/TaskWay.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr Size ROW{236, 66};
constexpr float GAP = 4, FOOT = 798, HEAD = 34;  // the second: above the chat
constexpr size_t MOST = 2;

// As many as there is room for; who is offered or has begun nothing sees nothing.
class TraceWnd : public BaseWnd {
 protected:
  bool hasSubject() const override { return GameMap::getInstance().isTown(); }

  void buildTrace(float foot, size_t most, const char* titleKey) {
    foot_ = foot;
    most_ = most;
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        button("all", "mapPlate", {0, 0, ROW.w, HEAD - 2}, &TraceWnd::showAll).says(titleKey, "ht_18_cc_stroke"),
        scroll("scroll", {0, HEAD, ROW.w, ROW.h}),
    });
    rows.create(elem<Scroll>("scroll"), {.row = ROW, .gap = GAP},
                {
                    panel("plate", "mapPlate", {0, 0, ROW.w, ROW.h}).untouched(),
                    picture("mark", "", {4, 16, 34, 34}).untouched(),
                    richText("text", {42, 3, ROW.w - 46, ROW.h - 4}).untouched(),
                },
                {&TraceWnd::fill, this});
    rows.on("", {&followTask});
    refreshOn(TASK_TALKS_UPDATE);
  }

  void refresh() override {
    std::vector<TaskTalk> shown = tasksInOrder();
    std::erase_if(
        shown, [this](const TaskTalk& talk) { return talk.status == TASK_LATER || !traces(TaskSystem::config(talk)); });
    shown.resize(std::min(shown.size(), most_));
    const float height = float(shown.size()) * (ROW.h + GAP);
    elem("scroll").setSize(ROW.w, height);
    SetFrameSize(*mRootFrame, ROW.w, HEAD + height, 4, foot_ - HEAD - height);
    for (const char* part : {"all", "scroll"}) elem(part).setVisible(!shown.empty());
    rows.show(std::move(shown));
  }
  virtual bool traces(const TaskConfig& task) const = 0;

 private:
  void fill(ElemList& row, const TaskTalk& talk) {
    row.get("mark").setImage(markTransfer(talk.status));
    AddRdContent(row.get<RichDisplayer>("text"),
                 "#gold" + (XmlConverter::TOKEN_END + TaskSystem::config(talk).name) + "#br#rf" + nextStep(talk),
                 {.defalut_font = "ht_16_lc"});
  }

  void showAll() { WngMrg::getInstance().showWindow("TaskFrame"); }

  RecordList<TaskTalk> rows;
  size_t most_ = 0;
  float foot_ = 0;
};

struct TaskTraceFrame final : TraceWnd {
  void onLoad() override { buildTrace(FOOT, MOST, "TASK_TITLE"); }
  bool traces(const TaskConfig& task) const override { return !task.pet; }
};
struct PetTaskTraceFrame final : TraceWnd {
  void onLoad() override { buildTrace(FOOT - HEAD - float(MOST) * (ROW.h + GAP), 1, "TASK_PETS"); }
  bool traces(const TaskConfig& task) const override { return task.pet; }
};

REGISTER_WND(TaskTraceFrame, {.autoshow = true, .asksToGoHome = true});
REGISTER_WND(PetTaskTraceFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
