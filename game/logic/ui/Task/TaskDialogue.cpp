// Somebody on the map speaks of a quest: he offers it, waits for it, or pays for it.

#include "game/logic/ui/Task/TaskDialogue.h"

#include "engine/stage/Stage.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/task/TaskExecutor.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fight/FightAwardFrame.h"
#include "game/logic/ui/Task/TaskWay.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Holds only two ids, the speaker's and the quest's; the quest itself is looked up anew in
// TaskSystem's list each time, and talk() is null once it has left that list. onGo() sends the
// player's answer, and TASK_TALKS_UPDATE then lets onTalks() redraw, pass on to another quest or
// close.
struct TaskDialogue final : BaseWnd {
  // Both ids are set before the window is shown, because hasSubject() and refresh() look the quest
  // up by them.
  void talkWithNpc(int64_t npc, int task) {
    npcId = npc;
    taskId = task;
    showAnew();
  }

  const TaskTalk* talk() const { return findBy(TaskSystem::getInstance().getTaskList(), &TaskTalk::taskId, taskId); }
  bool hasSubject() const override { return talk(); }

  // The dialogue lies low enough for the two who talk to be seen above it.
  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template15", Rect{8, 508, 624, 444});
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    elem("close_btn").on(MOUSE_UP, {&TaskDialogue::closeWnd, this});
    elem("close_btn").setPos(494, 340);
    CreateElem({
        figure("figure", {10, 66, 150, 200}),
        panel("speech_bg", "duiHuaKuang", {166, 62, 440, 150}),
        richText("speech", {184, 78, 404, 110}),
        label("name", "ht_22_lc_stroke", {24, 270, 576, 30}).colour("gold"),
        richText("goal", {24, 302, 576, 30}),
        control<IconRow<ItemIcon>>("prizes", {246, 204, 304, 64}),
        control<UIPetIconBox>("pet", {246, 204, 64, 64}),
        label("experience", "ht_20_lc_stroke", {440, 220, 170, 32}).colour("lime"),
        button("go", "anNiu15_default", {208, 344, 225, 86}, &TaskDialogue::onGo).inFont("ht_28_cc_stroke"),
    });
    elem("speech_bg").draws().front()->mirrored = true;  // it points to who speaks
    elem("speech").on(GuiEvent::TranslateWord,
                      {[](const GuiArgs& args) { *args.reply = executeGetReplaceWord(args.text); }});
    whileShown(TASK_TALKS_UPDATE, &TaskDialogue::onTalks);
    whileShown(TASK_PAID, &TaskDialogue::onPaid);
    whileShown(MAP_ENTER, &TaskDialogue::hideWnd);
  }

  // talk() is followed unchecked here, so the quest must still be in the list, as hasSubject() and
  // onTalks() test.
  void refresh() override {
    const TaskTalk& shown = *talk();
    const TaskConfig& task = TaskSystem::config(shown);
    const NpcConfig& npc = *TaskSystem::npc(npcId);
    auto& viewer = elem<ActorViewer>("figure");
    viewer.clear();
    viewer.add(npc.art).scale = 1.4f;
    elem("title").setTitle(npc.name);
    // The quest is not done yet, or somebody else waits for it.
    const bool waits = shown.npcId != npcId || shown.status == TASK_UNDER_WAY;
    // The first case wins: a quest that is done but goes on with somebody else still gets the
    // waiting words here, and thanks come only from the right one. The last case is left for a
    // quest that is not offered yet.
    AddRdContent(elem<RichDisplayer>("speech"),
                 waits                          ? task.waits
                 : shown.status == TASK_DONE    ? task.thanks
                 : shown.status == TASK_OFFERED ? task.asks
                                                : npc.says,
                 {.defalut_font = "ht_20_lc", .default_color = "black"});
    elem("name").setTitle(task.name);
    AddRdContent(elem<RichDisplayer>("goal"), goalText(shown), {.defalut_font = "ht_20_lc"});
    elem("pet").setVisible(task.pet);
    if (task.pet) elem<UIPetIconBox>("pet").setPetIcon(task.pet);
    // A pet takes the first place, 64 wide, and the prizes move 80 to the right, which leaves a
    // gap of 16.
    elem("prizes").setPos(task.pet ? 326 : 246, elem("prizes").y());
    elem<IconRow<ItemIcon>>("prizes").show(task.prize);
    elem("experience").setPos(440, task.prize.size() > 2 ? 270 : 220);  // lower where many prizes need its place
    elem("experience").setTitle(Localize_cns("TASK_EXPERIENCE", task.experience));
    elem("go").setVisible(shown.status != TASK_LATER);
    // The text follows the same order as onGo(): accept, then claim from this speaker, and else go
    // off to a fight or another place.
    elem("go").setTitle(Localize_cns(shown.status == TASK_OFFERED ? "TASK_ACCEPT"
                                     : !waits                     ? "TASK_EDIT_ACCEPT"
                                     : task.isFight()             ? "FIGHT_CAMPAIGN_START"
                                                                  : "TASK_PANEL_QIANWANG"));
  }

  void onGo() {
    // A copy, so that what follows does not depend on the list behind talk() once the window is
    // hidden.
    const TaskTalk now = *talk();
    if (now.status == TASK_OFFERED) return Send<C2G_TASK_ACCEPT>({.taskId = taskId});
    if (now.status == TASK_DONE && now.npcId == npcId) return Send<C2G_TASK_FINISH>({.taskId = taskId});
    hideWnd();
    followTask(now);
  }

  // Whoever has been paid hears what else there is.
  void onTalks() {
    if (talk()) return refresh();
    // The quest has left the list, so the first other one of this speaker takes its place; if that
    // one ranks below TASK_OFFERED, the dialogue closes.
    const auto others = TaskSystem::getInstance().getTaskTalkList(npcId);
    if (others.empty() || others[0].status < TASK_OFFERED) return hideWnd();
    taskId = others[0].taskId;
    refresh();
  }

  // Reads the quest from its configuration by the id in the message, so it need not be in the list
  // any more. Without a movie the dialogue stays open for onTalks(); with one it makes way first.
  void onPaid(const G2C_TASK_PAID& paid) {
    const TaskConfig& task = TaskSystem::config({.taskId = paid.taskId});
    showAwardInfo(Localize_cns("TASK_EXPERIENCE", task.experience), "lime", GameMap::getInstance().hero());
    if (task.movie.empty()) return;
    hideWnd();
    MovieSystem::getInstance().beginPlay(task.movie);
  }

  int64_t npcId = 0;
  int taskId = 0;
};

REGISTER_WND(TaskDialogue, {.mode = LOAD_RECYCLE, .stopsHero = true});

}  // namespace

void talkWithNpc(int64_t npc, int task) { windowOf<TaskDialogue>().talkWithNpc(npc, task); }
