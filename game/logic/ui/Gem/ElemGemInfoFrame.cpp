/*
 * Shows the title and effect text of one element stone in a modal box, which closes on its button
 * or on a ModalScreen event. The stone is built from type, subtype and level alone, so it need not
 * be one that the hero owns. It is kept while the box is in use and dropped in forget().
 */
#include "game/logic/ui/Gem/ElemGemInfoFrame.h"

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct ElemGemInfoFrame final : SlideWnd {
  void showElemGemInfo(const ElemGem& stone) {
    // A call made while the box is up is ignored, so the stone in view stays.
    if (isVisible()) return;
    elemGem = stone;
    showWnd();
  }
  // refresh() dereferences the optional without a test and relies on this.
  bool hasSubject() const override { return elemGem.has_value(); }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, 500, 400, 0, 0, "tips");
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    mRootFrame->on(GuiEvent::ModalScreen, {&ElemGemInfoFrame::onClickSure, this});
    CreateElem({
        richText("content", {40, 50, 420, 210}),
        button("sure", "anNiu7_default", {155, 290, 190, 78}, &ElemGemInfoFrame::onClickSure).says("SURE"),
    });
    beginsAnew = true;
  }

  void refresh() override {
    std::string text = "#orange28_stroke" + elemGemTitle(*elemGem) + Localize_cns("MAOHAO") + "#br";
    // Without an effect for this subtype and level, the text ends after the title line.
    if (const ElemGemAttr* effect = ElemGemSystem::getInstance().effect(elemGem->subType, elemGem->level))
      text += "#nor" + effect->tips;
    AddRdContent(elem<RichDisplayer>("content"), text, {.defalut_font = "ht_24_lc_stroke", .default_color = "white"});
  }

  void forget() override { elemGem.reset(); }
  void onClickSure() { closeWnd(); }

  std::optional<ElemGem> elemGem;
};

REGISTER_WND(ElemGemInfoFrame);

}  // namespace

void showElemGemInfoFrame(int type, int subType, int level) {
  windowOf<ElemGemInfoFrame>().showElemGemInfo({.type = type, .subType = subType, .level = level});
}
