/*
 * Tells in two windows what the maze asks for and what it gives: one for the open task, one for
 * reaching a layer. Both are built and filled through ForestPrizeWnd and differ in where the words
 * and the state come from. The functions at the end set the subject before they show the window,
 * since hasSubject depends on it.
 */
#include "game/logic/ui/FogForest/ForestPrizeFrames.h"

#include "game/logic/activity/FogForest.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

FogForest& forest() { return GetActivity<FogForest>(); }

// What something in the maze asks for, and what it gives.
struct ForestPrizeWnd : SlideWnd {
  void build(const char* title) {
    buildScreen(title, {.layer = Layer::Top, .size = {640, 420}});
    CreateElem({
        panel("condition_bg", "tips", {30, 62, 580, 144}),
        richText("condition", {44, 70, 552, 128}),
        panel("award", "wuPinhengTiao", {40, 212, 560, 90}),
        panel("icon_bg", "kuang_1", {54, 220, 74, 74}),
        picture("icon", "jinBi_forest", {58, 224, 66, 66}),
        label("points", "ht_22_lc_stroke", {140, 232, 220, 50}).colour("gold"),
        picture("done", "chengJiuWanCheng", {490, 218, 78, 78}),
        button("get", "anNiu2_default", {452, 224, 136, 64}).says("LINGQU"),
    });
    elem<RichDisplayer>("condition").setCentred(true, true);
  }
  // The mark of completion and the button lie on the same spot, so at most one of `done` and
  // `claimable` may be true. Both are false while the goal is still ahead.
  void tell(const std::string& condition, int points, bool done, bool claimable) {
    AddRdContent(elem<RichDisplayer>("condition"), condition, {.defalut_font = "ht_24_cc", .default_color = "ublack"});
    elem<RichDisplayer>("condition").showLastRow();
    elem("points").setTitle(Localize_cns("FOG_FOREST_POINTS", points));
    elem("done").setVisible(done);
    elem("get").setVisible(claimable);
  }
};

struct AreaPrizeFrame final : ForestPrizeWnd {
  bool hasSubject() const override { return taskId; }
  void onLoad() override { build("AREA_AWARD"); }
  void refresh() override {
    const ForestRecord& record = forest().record();
    const ForestTaskConfig* task = findBy(forestTasks(), &ForestTaskConfig::Id, taskId);
    // A task for layer 10 is finished once the hero is in layer 10 without a mistake. A single
    // mistake rules that out, however far he gets.
    const bool finished = task && !record.wrongTimes && record.layer >= task->layer;
    const std::string failed =
        !finished && record.wrongTimes ? "#navajowhite_24" + Localize_cns("FOG_TASK_FAILED") + "#rf" : "";
    // Nothing is fetched here, so the button stays hidden and needs no handler. An unknown task
    // shows no words of its own and 0 points.
    tell((task ? task->read : "") + failed, task ? task->point : 0, finished, false);
  }
  int taskId = 0;
};
REGISTER_WND(AreaPrizeFrame);

struct ExternalPrizeFrame final : ForestPrizeWnd {
  bool hasSubject() const override { return prizeIndex; }
  void onLoad() override {
    build("FOG_FOREST_PROGRESS_PRIZE");
    // The button is connected here and not in build, as the other window has no use for it.
    elem("get").on(MOUSE_UP, {&ExternalPrizeFrame::onLingQu, this});
    refreshOn(FOG_FOREST_UPDATE);
  }
  void refresh() override {
    const ForestConfig* layer = findBy(forestLayers(), &ForestConfig::layer, prizeIndex);
    const std::optional<int> state = forest().prizeState(prizeIndex);
    // State 1 can be fetched and 0 is done. A layer without a state equals neither, so neither the
    // button nor the mark shows.
    tell(Localize_cns("GET_PRIZE_WHEN_ARRIVED", prizeIndex), layer ? layer->points() : 0, state == 0, state == 1);
  }
  // The window stays open; the next update of the maze turns the button into the mark.
  void onLingQu() { Send<C2G_FOG_FOREST_GET_PRIZE>({prizeIndex}); }
  int prizeIndex = 0;
};
REGISTER_WND(ExternalPrizeFrame);

}  // namespace

void showAreaPrizeFrame() {
  auto& window = windowOf<AreaPrizeFrame>();
  // The task is noted at the opening, so the window keeps to it even if the record moves on to
  // another.
  window.taskId = forest().record().taskId;
  window.showWnd();
}

void showExternalPrizeFrame(int layer) {
  auto& window = windowOf<ExternalPrizeFrame>();
  window.prizeIndex = layer;
  window.showWnd();
}
