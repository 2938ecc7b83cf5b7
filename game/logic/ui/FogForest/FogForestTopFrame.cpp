/*
 * Shows over the maze how far the hero has come, the riddle of the layer, the numbers of its doors
 * and the chests along the way. refresh paints all this from the record, while a timer moves the
 * door numbers with the map. During a jump the record may already be that of the next layer, so
 * isOnWay holds back the new riddle and the doors until the arrival. At the end the file adds the
 * entrance to the maze to a menu, with a sign for chests that wait.
 */
#include "game/logic/activity/FogForest.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/FogForest/ForestPrizeFrames.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The length of the track also places the chests on it, so the two must change together.
constexpr float TRACK = 460;
constexpr int FRAME_MS = 16;

// The layer of the maze, its riddle, and how far it is to the next reward.
struct FogForestTopFrame final : HudWnd {
  bool hasSubject() const override { return forest().isStart(); }

  void onLoad() override {
    // The layers are appended below; without this a second load would double the chests.
    prizeKey.clear();
    buildHud({
        panel("track", "miWuSenLin_bg2", {140, 44, TRACK, 30}),
        label("layer_title", "ht_20_cc_stroke", {4, 20, 90, 26}).says("FOG_FOREST_LAYER").colour("gold").untouched(),
        area("layer", {20, 46, 60, 44}).untouched(),
        button("rules", "TKZTshuoMing", {88, 36, 46, 46}, &FogForestTopFrame::onRules),
        button("task", "anNiu2_default", {380, 164, 250, 56}, &FogForestTopFrame::onTask).inFont("ht_18_cc_stroke"),
        control<UIChatViewer>("chat", {5, 170, 360, 44}),
        panel("riddle_bg", "tips", {0, 226, 640, 86}).untouched(),
        richText("riddle", {16, 234, 608, 70}).untouched(),
        label("door", "ht_40_cc_stroke", {20, 398, 80, 54}).repeated(3, 3, {260, 0}).colour("lime").untouched(),
    });
    SetFrameSize(*mRootFrame, 640, 386, 0, 40);
    moveWithNotice(*mRootFrame, 8);
    bar = CreateNormalImagePtr(elem("track"), "miWuSenLin_bg3");
    elem<RichDisplayer>("riddle").setCentred(true, true);
    // The list must be complete before the chests are made, since its size is their number.
    for (const ForestConfig& layer : forestLayers())
      if (!layer.externalPrize[0].isNothing()) prizeKey.push_back(layer.layer);
    CreateElem({
        button("marker", "baoXiang", {0, 0, 48, 48}, &FogForestTopFrame::onMarker)
            .repeated(int(prizeKey.size()), int(prizeKey.size()), {0, 0}),
        label("marker_layer", "ht_18_cc_stroke", {-8, 46, 64, 24}).in("marker").untouched(),
        rowOf(ANIM_BOX, "glow", {-16, -16, 80, 80}).in("marker").untouched(),
    });
    for (size_t i = 0; i < prizeKey.size(); ++i) {
      // Controls in a row are named from 1, while prizeKey counts from 0.
      const std::string number = std::to_string(i + 1);
      // 116 is the start of the track at 140 less half a chest of 48. If there were 20 layers, the
      // chest of layer 5 would stand at 116 + 460 * 5 / 20 = 231, with its middle at a quarter of
      // the track.
      elem("marker" + number).setPos(116 + TRACK * float(prizeKey[i]) / float(forestLayers().size()), 72);
      elem("marker_layer" + number).setTitle(std::to_string(prizeKey[i]));
      // The glow plays from the start; refresh merely shows or hides it.
      elem<AnimBox>("glow" + number).play("guideFang");
    }
    refreshOn(FOG_FOREST_UPDATE);
    whileShown(JUMP_TO_NEXT_LAYER_NOW, &FogForestTopFrame::onJump);
    whileShown(FINISH_PLAYING_JUMP_EFFECT, &FogForestTopFrame::onArrival);
    whileShown(RECV_ZERO_ERROR_PASS, &FogForestTopFrame::onZeroError);
  }

  void onShow() override {
    // The arrival is heard only while the window is shown. If it was hidden during a jump, the
    // doors would stay away without this.
    isOnWay = false;
    HudWnd::onShow();
    placing.start(FRAME_MS, &FogForestTopFrame::placeMarks, this, true);
  }
  void onHide() override {
    placing.stop();
    HudWnd::onHide();
  }

  // A mark stays above its door while the hero walks and the map moves.
  void placeMarks() {
    for (const MapPerson& door : GameMap::getInstance().people()) {
      // A door is found by its name on the map, "1" to "3"; other people there have no mark and
      // are passed over.
      Control* mark = mElemList.find("door" + door.name);
      if (!mark) continue;
      // The place goes from the map to the screen and then into this frame, where the marks are
      // laid out.
      const Point foot = Engine::current().stage.toScreen({float(door.x), float(door.y)});
      const Point at = getRootFrame()->fromScreen(foot);
      const Control& riddle = elem("riddle_bg");  // no number stands behind it
      // The mark is centred on the door and raised by 72, but not into the riddle, whose lower
      // edge is 226 + 86 = 312: a door at 350 would give 278 and gets 312. Without a riddle the
      // limit is the upper edge of the frame.
      mark->setPos(at.x - mark->w() / 2, std::max(at.y - 72, riddle.isVisible() ? riddle.y() + riddle.h() : 0));
    }
  }

  // The next riddle shows with the next layer, and so do its doors.
  void onJump() {
    // Without the effect on the screen there is no arrival to wait for, and the new layer shows at
    // once.
    isOnWay = WngMrg::getInstance().isVisible("SceneChangeEffectFrame");
    refresh();
  }
  void onArrival() {
    isOnWay = false;
    refresh();
  }

  static FogForest& forest() { return GetActivity<FogForest>(); }

  void refresh() override {
    const ForestRecord& record = forest().record();
    DrawImageBoxNumberString(elem("layer"), "num8_", record.layer);
    setBar(*bar, record.layer, opFogForestConfig::maxLayer);
    for (int door = 1; door <= 3; ++door) {
      elem("door" + std::to_string(door)).setTitle(std::to_string(door));
      // A door has its number while it is in the list of the layer and the hero is not on his way.
      elem("door" + std::to_string(door)).setVisible(!isOnWay && contains(record.doorList, door));
    }
    const ForestTaskConfig* task = findBy(forestTasks(), &ForestTaskConfig::Id, record.taskId);
    elem("task").setVisible(record.taskId);
    // An unknown task gives layer 0 in the title; with no task at all the button is hidden anyway.
    elem("task").setTitle(Localize_cns("NO_ERROR_TO_GOAL", task ? task->layer : 0));
    // The last riddle is kept during the jump, although the record may hold the next one.
    if (!isOnWay) question = record.questionId;
    const auto* riddle = findBy(forestQuestions(), &ForestQuestionLibConfig::Id, question);
    // A question that is not in the library hides the text and its panel together.
    for (const char* part : {"riddle_bg", "riddle"}) elem(part).setVisible(riddle);
    if (riddle) {
      AddRdContent(elem<RichDisplayer>("riddle"), "#GANTANHAO" + riddle->content,
                   {.defalut_font = "ht_20_cc_stroke_ublack", .default_color = "navajowhite"});
      elem<RichDisplayer>("riddle").showLastRow();
    }
    // State 1 means that the prize can be fetched; onMarker goes by the same number.
    for (size_t i = 0; i < prizeKey.size(); ++i)
      elem("glow" + std::to_string(i + 1)).setVisible(forest().prizeState(prizeKey[i]) == 1);
  }

  void onMarker(const GuiArgs& args) {
    const int layer = prizeKey[size_t(args.index)];
    // A chest that can be fetched is asked for at once; any other opens the window that tells what
    // it is worth.
    if (forest().prizeState(layer) == 1) return Send<C2G_FOG_FOREST_GET_PRIZE>({layer});
    showExternalPrizeFrame(layer);
  }
  void onTask() { showAreaPrizeFrame(); }
  void onRules() { showRules("FogForest"); }
  void onZeroError(const ZeroErrorPass& pass) {
    MsgSystem::AddDialogMsgList({.dialogType = CONFIRM_DIALOG_YES,
                                 .msg = Localize_cns("ZERO_ERROR_PASS", pass.layer, pass.point),
                                 .outlastsBattle = true});
  }

  TimerOwner placing;
  Ref<Draw> bar;
  std::vector<int> prizeKey;  // the layers that are worth something
  int question = 0;
  bool isOnWay = false;  // to the next layer
};

REGISTER_WND(FogForestTopFrame);
// The sign in the menu stands while at least one prize in the record has state 1.
const Waits CHEST("fogForest", [] {
  return findBy(GetActivity<FogForest>().record().prizes, &ForestPrizeState::state, 1) != nullptr;
});
// A touch in the menu only asks for the start, because the window has no subject until the maze
// has begun.
const RegisterMenuButton FOREST({.menu = "SecondMenuFrame",
                                 .name = "fogForest",
                                 .titleKey = "FOG_FOREST",
                                 .image = "menu_fogForest",
                                 .order = 13,
                                 .window = "FogForestTopFrame",
                                 .function = "FIELD_FUNC_FOREST",
                                 .tips = "fogForest",
                                 .open = [] { FogForest::requestStart(); }});

}  // namespace
