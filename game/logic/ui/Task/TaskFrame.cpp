// All quests that somebody speaks of.

#include "game/logic/task/TaskSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Task/TaskWay.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr Size ROW{590, 176};

// Shows tasksInOrder() as rows and keeps no state but the list on show. Each TASK_TALKS_UPDATE
// reads the quests anew, so what can be claimed moves to the top by itself.
struct TaskFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("TASK_TITLE", Layer::Top);
    CreateElem({scroll("scroll", {25, 76, 590, 780})});
    rows.create(elem<Scroll>("scroll"), {.row = ROW, .none = "TASKS_NONE"},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, ROW.w, ROW.h}),
                    picture("mark", "", {14, 12, 44, 44}),
                    label("name", "ht_22_lc_stroke", {68, 8, 320, 32}).colour("gold"),
                    label("npc", "ht_18_rc", {390, 8, 184, 32}).colour("navajowhite"),
                    richText("goal", {68, 40, 506, 28}),
                    control<IconRow<ItemIcon>>("prizes", {68, 82, 352, 76}),
                    control<UIPetIconBox>("pet", {68, 82, 76, 76}).untouched(),
                    label("experience", "ht_20_lc_stroke", {310, 104, 110, 32}).colour("lime"),
                    button("go", "anNiu2_default", {428, 92, 146, 66}).says("TASK_PANEL_QIANWANG"),
                },
                {&TaskFrame::fill, this});
    rows.on("go", {&TaskFrame::onGo, this});
    refreshOn(TASK_TALKS_UPDATE);
  }

  void refresh() override { rows.show(tasksInOrder()); }

  // Sets position, visibility and text for both cases of each choice, so the outcome does not
  // depend on what the row showed before. The pet's icon alone is left as it is when there is no
  // pet, since it is hidden then.
  void fill(ElemList& row, const TaskTalk& talk) {
    const TaskConfig& task = TaskSystem::config(talk);
    row.get("mark").setImage(markTransfer(talk.status));
    row.get("name").setTitle(task.name);
    row.get("npc").setTitle(TaskSystem::npc(talk.npcId)->name);
    AddRdContent(row.get<RichDisplayer>("goal"), goalText(talk), {.defalut_font = "ht_18_lc"});
    auto& prizes = row.get<IconRow<ItemIcon>>("prizes");
    prizes.show(task.prize);
    // With a pet the prizes start 92 further right: its box is 76 wide and a gap of 16 follows.
    prizes.setPos(task.pet ? 160 : 68, prizes.y());
    row.get("pet").setVisible(task.pet);
    if (task.pet) row.get<UIPetIconBox>("pet").setPetIcon(task.pet);
    const bool many = task.prize.size() > 2;  // they need the place of the experience
    // With three prizes or more the experience moves to the right, just above the button.
    row.get("experience").setPos(many ? 446 : 310, many ? 64 : 104);
    row.get("experience").setTitle(Localize_cns("TASK_EXPERIENCE", task.experience));
    row.get("go").setVisible(talk.status != TASK_LATER);
  }

  // Hides the list first, because the quest may lead to a window of its own or to somebody on the
  // map.
  void onGo(const TaskTalk& talk) {
    hideWnd();
    followTask(talk);
  }

  RecordList<TaskTalk> rows;
};

REGISTER_WND(TaskFrame, {.mode = LOAD_RECYCLE});
const WndRelation WITHOUT_THE_MENU("TaskFrame", {.Mutex = {"SecondMenuButton"}}, {.Mutex = {"SecondMenuButton"}});

}  // namespace
