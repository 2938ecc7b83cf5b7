#include "game/logic/ui/Guide/DramaTipsFrame.h"

#include <cstdlib>

#include "engine/stage/Stage.h"
#include "game/logic/role/Hero.h"
#include "game/logic/task/TaskExecutor.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Guide/GuideOverlay.h"
#include "launch/define.h"

namespace {

struct DramaTipsFrame final : GuideOverlay {
  void setTipsData(const DramaTipsStep& newStep) {
    step = newStep;
    curIndex = 0;
  }
  bool hasSubject() const override { return !step.content.empty(); }
  bool isHero() const { return step.headID == "player"; }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 370, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    CreateElem({
        panel("dramaBg", "rw_diuHuaKuang", {0, 117, 640, 260}).untouched(),
        picture("head", "", {0, 0, 474, 362}).untouched(),
        figure("actor_view", {0, 0, 474, 362}).untouched(),
        area("contentBg", {0, 0, 1, 1}).untouched(),
        panel("plate", "rw_anNiu", {-98, -17, 200, 46}).in("contentBg").untouched(),
        label("name", "ht_24_cc_stroke_2_ublack", {-170, -10, 344, 33}).in("contentBg").untouched(),
        richText("content", {0, 0, 250, 180}).untouched(),
    });
    elem("content").on(GuiEvent::TranslateWord,
                       {[](const GuiArgs& args) { *args.reply = executeGetReplaceWord(args.text); }});
    for (const GuiEvent touch : {GuiEvent::MouseUp, GuiEvent::ModalScreen})
      mRootFrame->on(touch, {&DramaTipsFrame::onClickTips, this});
  }

  void onShow() override {
    appear(step.guideType);
    mRootFrame->setPassesTouches(!step.clickClose);
    refresh();
  }
  void onHide() override {
    closing.stop();
    disappear();
    elem<ActorViewer>("actor_view").clear();
  }

  void refresh() override {
    showSpeaker();
    layOut();
    auto& words = elem<RichDisplayer>("content");
    AddRdContent(
        words, step.content.at(curIndex),
        {.defalut_font = step.font, .default_color = "black", .no_change_font = true, .no_change_color = true});
    words.showLastRow();
    mRootFrame->setPos(0, step.window_y);
  }

  void showSpeaker() {
    const float side = step.rightType ? 166 : 0;
    elem("head").setPos(side, 0);
    elem("actor_view").setPos(side, 0);
    auto& figure = elem<ActorViewer>("actor_view");
    figure.clear();
    const bool asFigure = launcher().GAME_FRESH && !isHero();
    if (asFigure) {
      Actor& speaker = figure.add(std::atoi(step.headID.c_str()));
      speaker.at = {figure.w() / 2 + (step.rightType ? 120 : -120), figure.h() / 2 + 150};
      speaker.direction = step.rightType ? 5 : 3;  // towards his words
      speaker.scale = 2;
    }
    elem("head").setImage(isHero() || asFigure ? "" : "bust_" + step.headID);
    for (const char* part : {"head", "dramaBg", "plate"})
      for (const auto& draw : elem(part).draws()) {
        draw->mirrored = step.rightType;
        draw->changed();
      }
    elem("name").setTitle(isHero() ? GetHeroProperty(HERO_NAME) : Localize_cns("GUIDE_NPC_NAME"));
  }

  void layOut() {
    const auto lay = [this](Point name, Point inside, Rect text) {
      elem("contentBg").setPos(name.x, name.y);
      elem("name").setPos(inside.x, inside.y);
      elem("plate").setPos(inside.x + 72, inside.y - 7);  // around the name
      elem("content").setPos(text.x, text.y);
      elem("content").setSize(text.w, text.h);
    };
    if (isHero())
      lay({100, 25}, {60, 80}, {38, 210, 564, 140});
    else if (step.rightType)
      lay({170, 115}, {-170, -10}, {22, 168, 230, 260});
    else
      lay({472, 115}, {-170, -10}, {380, 168, 250, 260});
  }

  void onClickTips() {
    if (!step.clickClose) return;
    if (curIndex + 1 == step.content.size()) return closing.start(1, {[this](double) { hideWnd(); }, this});
    ++curIndex;
    refresh();
  }

  DramaTipsStep step;
  size_t curIndex = 0;
  TimerOwner closing;
};

REGISTER_WND(DramaTipsFrame);

}  // namespace

void showDramaTips(const DramaTipsStep& step) {
  auto& box = windowOf<DramaTipsFrame>();
  box.hideWnd();
  box.setTipsData(step);
  box.showWnd();
}
