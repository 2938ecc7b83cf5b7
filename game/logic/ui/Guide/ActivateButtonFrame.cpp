/*
 * Announces a newly opened function in a modal window with two turning rings, its picture and its
 * text. showActBtnFrame() decides whether there is anything to show and stores the function;
 * showing the window records it as told and starts the rings, and hiding stops them. The rings
 * live from onLoad() to onUnLoad().
 */
#include "game/logic/ui/Guide/ActivateButtonFrame.h"

#include "game/logic/guide/FuncInfoConfig.h"
#include "game/logic/guide/Lessons.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "launch/framework/Log.h"
#include "rules/Functions.h"

namespace {

struct ActivateButtonFrame final : BaseWnd {
  void showActBtnFrame(const std::string& function) {
    // A name that the rules do not know is dropped without being recorded.
    if (functionOf(function).Id.empty()) return;
    const FuncInfoConfig* info = funcInfo(function);
    // Without an entry of type 1 there is nothing to show, but the function is still recorded, so
    // it is not left waiting for its announcement.
    if (!info || info->type != 1) {
      Log::Error("ActivateButtonFrame.refreshFrame the funcIndex %s is nil", function);
      return Lessons::getInstance().SetRoleFunctionSetting(function);
    }
    curFuncIndex = function;
    showWnd();
  }
  // refresh() dereferences the entry without a test and relies on this condition.
  bool hasSubject() const override { return funcInfo(curFuncIndex); }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, 535, 680, 52.5f, 40, "tips");  // the menu below stays in sight
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    mRootFrame->on(GuiEvent::Back, {&ActivateButtonFrame::hideWnd, this});
    CreateElem({
        label("title_top", "ht_33_cc_stroke", {0, 20, 535, 50}).says("BUTTON_ACTIVE_TITLE").colour("gold"),
        panel("line", "tips_hengTiao", {30, 80, 475, 4}),
        picture("array1", "guangQuan_02", {28.5f, 45, 478, 510}).untouched(),
        picture("array2", "guangQuan", {70, 102.5f, 395, 395}).untouched(),
        picture("icon", "", {175, 190, 185, 185}).untouched(),
        panel("jieshao_bg1", "tips_xinXiDi03", {20, 373, 494, 186}),
        panel("jieshao_bg2", "tips_wuPinDiTiao", {24, 430, 486, 116}),
        label("title", "ht_24_cc", {97, 382, 340, 40}).onPicture("jueXingBiaoTi"),
        richText("jieshao_rd", {32, 438, 470, 100}).untouched(),
        richText("way", {32, WAY, 470, 34}).untouched(),
        button("go", "anNiu15_default", {150, 565, 236, 80}, &ActivateButtonFrame::hideWnd)
            .says("SURE", "ht_28_cc_stroke"),
    });
    rings = {make<SpinAction>(elem("array1"), ROUND), make<SpinAction>(elem("array2"), ROUND, -360)};
  }
  // The rings act on elements of this window, so they are released together with it.
  void onUnLoad() override { rings = {}; }

  void onShow() override {
    BaseWnd::onShow();
    // Recorded as soon as the window shows, not when the button is pressed, so the way it is
    // closed makes no difference.
    Lessons::getInstance().SetRoleFunctionSetting(curFuncIndex);
    for (auto& ring : rings) ring->run();
  }
  void onHide() override {
    for (auto& ring : rings) ring->stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    const FuncInfoConfig& info = *funcInfo(curFuncIndex);
    elem("icon").setImage(info.imageName);
    elem("title").setTitle(info.name);
    auto& text = elem<RichDisplayer>("jieshao_rd");
    AddRdContent(text, info.introduce, {.defalut_font = "ht_24_lc", .no_change_font = true});
    AddRdContent(elem<RichDisplayer>("way"), info.tips, {.defalut_font = "ht_20_lc", .default_color = "gold"});
    // Measured after the text is set. The introduction starts at 438 and the line at 508, so the
    // line shows while the text is at most 70 high.
    elem("way").setVisible(text.y() + text.textSize().h <= WAY);  // a long introduction takes its room
  }

  static constexpr int ROUND = 7000;
  static constexpr float WAY = 508;  // where it is told where the new feature is
  std::string curFuncIndex;
  std::array<Own<SpinAction>, 2> rings;
};

REGISTER_WND(ActivateButtonFrame);

}  // namespace

void showActBtnFrame(const std::string& function) { windowOf<ActivateButtonFrame>().showActBtnFrame(function); }
